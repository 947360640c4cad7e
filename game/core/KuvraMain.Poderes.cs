/*
 * Keeps the player's power cards running during a match. ActualizarPoderes counts the slot timers
 * down, reads each slot's key and hands a press to ActivarPorIndice, which refuses it or spends a
 * use and starts the timers. Lasting effects are never switched off by hand: the multipliers,
 * PoderEnUso and BocadoDoble are worked out from the slots whose activoT is still above zero. The
 * "rayos" card instead starts a coroutine that picks its prey bolt by bolt. Ids, texts and timings
 * share the order of one catalogue, so one index serves them all.
 */
namespace Kuvra;

// Power cards: what they do, when they may be used, and the lightning that some of them throw.
public partial class KuvraMain
{
    const float IMAN = 1.65f, TURBO = 1.6f;   // times the reach, times the speed
    const int RAYOS = 5;
    const float ENTRE_RAYOS = 0.38f;          // seconds
    const float ALCANCE_RAYO = 38f;           // metres

    public readonly List<PoderSlot> slots = [];
    /// <summary>
    /// Index of the slot whose key was refused last; -1 until that happens.
    /// </summary>
    public int slotDenegado = -1;
    public float slotDenegadoT;
    public float radioMult = 1f, velMult = 1f, drenajeMult = 1f, alimentoMult = 1f;
    public float escudoProb;
    public string toastPoderTitulo = "", toastPoderDesc = "";
    public float toastPoderT;

    public static readonly Key[] TECLAS_PODER = [Key.Q, Key.E];

    /// <summary>A power of the catalogue with its texts in the current language.</summary>
    public struct Poder
    {
        public string id, titulo, desc;
    }

    /// <summary>A held card, bound to a key for this match. One use and it is gone.</summary>
    public sealed class PoderSlot
    {
        public string id = "";
        public Key tecla;
        /// <summary>
        /// Seconds. cd and dur are the full lengths; a use copies them into cdRestante and activoT,
        /// which then run down.
        /// </summary>
        public float cd, cdRestante, dur, activoT;
        public int nivelStack = 1, usos = 1, usosRestantes = 1;
        public string teclaTxt => Input.Label(tecla);
    }

    /// <summary>
    /// The order matters: PODER_IDS, PODERES and the cards offered as a prize refer to entries by
    /// position. A duration of 0 means that PoderEnUso never reports the card.
    /// </summary>
    static readonly (string id, float cd, float dur)[] CATALOGO =
    [
        // id       cooldown and duration, seconds
        ("turbo",   10f, 5f),
        ("iman",    12f, 6f),
        ("rayos",   18f, 0f),
        ("escudo",  15f, 7f),
        ("gigante", 20f, 5f),
        ("ayuda",    0f, 12f),
    ];

    /// <summary>
    /// Has to stay below CATALOGO: static fields are initialised in the order of the text, and this
    /// one reads it.
    /// </summary>
    public static readonly string[] PODER_IDS = [.. CATALOGO.Select(p => p.id)];

    static Poder[] poderesCache = [];
    static int poderesVer;

    public static Poder[] PODERES
    {
        get
        {
            // Rebuilt only when the language version has changed, so the HUD can ask often without
            // translating again.
            if (poderesVer == Idioma.Version) return poderesCache;
            poderesVer = Idioma.Version;
            return poderesCache = [.. PODER_IDS.Select(id => new Poder
            {
                id = id,
                titulo = Idioma.T($"main.poder.{id}.titulo"),
                desc = Idioma.T($"main.poder.{id}.desc"),
            })];
        }
    }

    public static bool EsPoderConocido(string? id) => Array.IndexOf(PODER_IDS, id) >= 0;
    /// <summary>
    /// An unknown id falls back to itself as title, here and below to a cooldown of 20 s and a
    /// duration of 0.
    /// </summary>
    public static string TituloPoder(string id) => Array.IndexOf(PODER_IDS, id) is >= 0 and var i ? PODERES[i].titulo : id;
    public static float CooldownDe(string id) => Array.IndexOf(PODER_IDS, id) is >= 0 and var i ? CATALOGO[i].cd : 20f;
    public static float DuracionDe(string id) => Array.IndexOf(PODER_IDS, id) is >= 0 and var i ? CATALOGO[i].dur : 0f;

    /// <summary>The held cards in words.</summary>
    public static string TextoInventario()
    {
        List<string> cartas = Campania.Cartas();
        if (cartas.Count == 0) return Idioma.T("main.premio.ninguna");
        string texto = Idioma.F("main.premio.llevas", TituloPoder(cartas[0]));
        for (int i = 1; i < cartas.Count; i++) texto += Idioma.F("main.premio.mas", TituloPoder(cartas[i]));
        return texto;
    }

    void SetToast(string id, float t)
    {
        // An unknown id leaves the previous toast standing.
        if (!EsPoderConocido(id)) return;
        Poder p = PODERES[Array.IndexOf(PODER_IDS, id)];
        toastPoderTitulo = p.titulo;
        toastPoderDesc = p.desc.Replace('\n', ' ');
        toastPoderT = t;
    }

    public bool PoderEnUso(string id)
    {
        for (int i = 0; i < slots.Count; i++)
            if (slots[i].activoT > 0f && slots[i].id == id) return true;
        return false;
    }

    /// <summary>Each bite counts twice.</summary>
    public bool BocadoDoble => PoderEnUso("ayuda");

    void ActualizarPoderes(float dt)
    {
        for (int i = 0; i < slots.Count; i++)
        {
            // Timers run before the key is read, so a press in the frame in which the cooldown
            // ends already counts.
            Descontar(ref slots[i].cdRestante, dt);
            Descontar(ref slots[i].activoT, dt);
            if (Input.WentDown(slots[i].tecla)) ActivarPorIndice(i);
        }
        // Rebuilt from nothing on each call, after the keys: a card played in this frame works at
        // once, and a value written here from elsewhere lasts only until the next call.
        radioMult = PoderEnUso("iman") ? IMAN : 1f;
        velMult = PoderEnUso("turbo") ? TURBO : 1f;
        escudoProb = PoderEnUso("escudo") ? 1f : 0f;
        alimentoMult = 1f;
    }

    public void ActivarPorIndice(int i)
    {
        if (estado != Estado.Juego || victoria || pausado || EnMudanza || i < 0 || i >= slots.Count) return;
        PoderSlot slot = slots[i];
        // Tested before the cooldown: a card with a single use answers its second press with
        // "already used", and the cooldown only holds back slots that have uses left.
        if (slot.usosRestantes <= 0)
        {
            AudioKuvra.Zap(0.3f, 0.45f);
            (slotDenegado, slotDenegadoT) = (i, 0.3f);
            Anunciar(Idioma.F("main.poder.yausado", slot.teclaTxt), 1.8f);
            return;
        }
        if (slot.cdRestante > 0f)
        {
            AudioKuvra.Zap(0.35f, 0.55f);
            (slotDenegado, slotDenegadoT) = (i, 0.3f);
            SetToast(slot.id, 2f);
            return;
        }

        slot.usosRestantes--;
        TutorialKuvra.NotificarPoder();
        // The card leaves the campaign's hand with its last use, but the slot stays in the list so
        // that its effect can run out.
        if (slot.usosRestantes <= 0) Campania.ConsumirCarta(slot.id);
        slot.cdRestante = slot.cd;
        slot.activoT = slot.dur;
        SetToast(slot.id, 2.5f);
        // Only what happens at the moment of use. "turbo", "iman" and "escudo" get their effect
        // from ActualizarPoderes, "ayuda" through BocadoDoble.
        switch (slot.id)
        {
            case "ayuda":
                AudioKuvra.Ding(0.9f, 1.35f);
                flash = 0.35f;
                Anunciar(Idioma.T("main.poder.ayuda.activa"), 2.2f, prioritario: true);
                break;
            case "rayos": Run(RayosTormenta()); break;
            case "iman": AudioKuvra.Whoosh(0.5f); break;
            case "turbo": AudioKuvra.Whoosh(0.6f); break;
            case "gigante":
                AudioKuvra.Whoosh(0.8f);
                camara.Sacudir(0.7f);
                AgregarPopup(Aca + 5f * Vector3.UnitY, Idioma.T("main.popup.colosal"), new(1f, 0.75f, 0.25f));
                break;
        }
        AudioKuvra.Ding();
        camara.KickFov(3f);
    }

    // ── lightning ───────────────────────────────────────────────────────────
    IEnumerator<Wait> RayosTormenta()
    {
        for (int i = 0; i < RAYOS; i++)
        {
            // Asked again before each bolt, since the match can end during a pause; first and last
            // are 4 × 0.38 = 1.52 s apart.
            if (estado != Estado.Juego || victoria || EnMudanza) yield break;
            Vector3 destino;
            if (MejorObjetivoRayo() is { } presa)
            {
                // Read first, because breaking the prey destroys its node.
                destino = presa.Node.Position;
                // Swallowed whole, the prey is counted under its own tipo; in pieces it would
                // count only as "Pedacito".
                if (EsItemCriticoDeLista(presa.tipo)) presa.Absorber(tornado.Node); else DespedazarEdificio(presa);
            }
            else destino = Aca + new Vector3(Rng.Range(-8f, 8f), 0f, Rng.Range(-8f, 8f));
            LanzarRayoEn(destino);
            camara.Sacudir(0.75f);
            AudioKuvra.Trueno(0.4f);
            yield return Wait.Seconds(ENTRE_RAYOS);
        }
    }

    /// <summary>Worth much and near; anything large comes before everything middling.</summary>
    Succionable? MejorObjetivoRayo()
    {
        Vector3 aca = Aca;
        string? prohibido = Campania.Actual.prohibidoTipo;
        Succionable? mejor = null;
        float mejorValor = 0f;
        foreach (Succionable s in Succionable.Todos)
        {
            if (s.clase < 3 || s.absorbido || !s.Alive()) continue;
            if (s.EsBotin || s.tipo is "Obelisco" or "Pedacito" || s.tipo == prohibido) continue;   // the loot has to stay whole
            float d = Vector3.Distance(s.Node.Position, aca);
            if (d > ALCANCE_RAYO) continue;
            // The 4 keeps the division finite at no distance and tempers nearness: 100 points at 6
            // m equal 300 at 26 m, both 10.
            float valor = s.puntos / (d + 4f);
            bool grande = s.clase >= 4, mejorGrande = mejor is { clase: >= 4 };
            // Within the same size group the higher value wins and a tie keeps the earlier one;
            // across groups clase 4 and up wins whatever the value, so a 2 there beats a 9 of
            // clase 3.
            if (mejor != null && (grande == mejorGrande ? valor <= mejorValor : mejorGrande)) continue;
            mejor = s;
            mejorValor = valor;
        }
        return mejor;
    }

    /// <summary>Breaks an object into cubes that fly into the player's storm one by one.</summary>
    void DespedazarEdificio(Succionable s)
    {
        var pintura = s.Node.GetBelow<MeshDrawer>()?.Material;
        Color color = pintura.Alive() && pintura.Has("_BaseColor") ? pintura.BaseColor : new(0.85f, 0.8f, 0.72f);
        Material material = Fabrica.Lit(color);
        Vector3 aca = s.Node.Position;
        // Clase 3 with 100 points gives 12 cubes of 8, 96 in all. The floor of 2 lifts cheap prey:
        // 10 points become 24. Each cube also counts as a bite of its own for the chain.
        int n = 2 * s.clase + 6, vale = Math.Max(2, s.puntos / n);
        for (int j = 0; j < n; j++)
        {
            // Evenly spaced round the circle, then turned by a random bit so that the ring doesn't
            // show.
            float a = Calc.TAU * j / n + Rng.Below1() * 0.8f;
            var lugar = aca + new Vector3(Calc.Cos(a) * Rng.Range(1f, 3.4f), Rng.Range(0.6f, 4.5f), Calc.Sin(a) * Rng.Range(1f, 3.4f));
            var giro = new Vector3(Rng.Below1() * 360f, Rng.Below1() * 360f, 0f);
            Node cubo = Fabrica.Prim(Shape.Cube, "Pedacito", null, material, lugar, giro, new Vector3(Rng.Range(0.45f, 0.85f)));
            var pedacito = cubo.Add<Succionable>();
            // Set before Absorber, as Tragado scores the cube by these values; clase 1 also keeps
            // later bolts from aiming at it.
            pedacito.tipo = "Pedacito";
            pedacito.puntos = vale;
            pedacito.clase = 1;
            pedacito.Absorber(tornado.Node);
        }
        Explotar(aca + 2f * Vector3.UnitY, color, 30);
        // The object itself never reaches Tragado: only its cubes score.
        s.Node.Destroy();
    }
}

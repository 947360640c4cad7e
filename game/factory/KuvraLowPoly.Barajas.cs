/*
 * Picks catalogue models for buildings, shops, houses and cabins and places them under a parent
 * node. ReiniciarBarajas stores the town's seed and empties the shared decks and memories, so it
 * has to run before the first placement. Buildings and shops take the next card of their deck;
 * houses and cabins go through Vivienda, which draws with ElegirSinRepetir. As this state moves on
 * from call to call, a town comes out the same only if its placements run in the same order. A
 * false or null result means that nothing was placed.
 */
namespace Kuvra;

/// <summary>
/// Which model of the catalogue goes where. Buildings and shops are dealt from decks that the town's seed shuffles, so
/// every kind comes up before any comes again; houses are drawn, but never one like the last.
/// </summary>
public static partial class KuvraLowPoly
{
    public static readonly string[] TIPOS_CASA_BLENDER = ["casa_cartoon", "casa_galeria", "casa_mirador", "casa_chalet"];
    public static readonly string[] TIPOS_CABANIA_BLENDER = ["cabania_alpina", "cabania_tronco", "cabania_piedra", "cabania_campo"];
    public static readonly string[] CIVICOS_BLENDER = ["municipalidad", "escuela", "hospital", "bomberos", "banco", "cine"];
    public static readonly string[] REPETIBLES_URBANOS = ["hotel", "balcones", "esquinero", "obra", "torre", "oficinas"];
    public static readonly string[] REPETIBLES_RURALES = ["hotel", "balcones", "esquinero", "obra"];
    public static readonly string[] COMERCIOS_BLENDER = ["comercio", "farmacia", "cafeteria", "restaurante", "heladeria", "libreria"];
    public static readonly string[] TIPOS_GRANERO_BLENDER = ["granero", "establo", "tambo"];

    static int semBarajas;
    static readonly List<string> barajaEdif = new(24), barajaCom = new(8);
    /// <summary>
    /// pos is the next card to deal and vuelta the number of decks dealt, which enters the shuffle
    /// seed so that each round is shuffled anew.
    /// </summary>
    static int posEdif, vueltaEdif, posCom, vueltaCom;
    static string? edifPrevio1, edifPrevio2;

    /// <summary>Barns are dealt in turn by their maker.</summary>
    public static int turnoGranero;
    static string? casaPrevia, cabPrevia;
    static int casaVarPrevia = -1, cabVarPrevia = -1;

    public static bool PerfilRuralBlender => GeneradorPueblo.Perfil is PerfilPueblo.Rural or PerfilPueblo.Loma or PerfilPueblo.Bosque;

    /// <summary>At the start of every town, before any model is placed.</summary>
    public static void ReiniciarBarajas(int semPueblo)
    {
        semBarajas = semPueblo;
        barajaEdif.Clear();
        barajaCom.Clear();
        posEdif = vueltaEdif = posCom = vueltaCom = turnoGranero = 0;
        edifPrevio1 = edifPrevio2 = casaPrevia = cabPrevia = null;
        casaVarPrevia = cabVarPrevia = -1;
    }

    public static void Barajar(List<string> l, int sem)
    {
        for (int i = l.Count - 1; i > 0; i--)
        {
            // Swaps from the end down, each card with one at or before it. j must land in 0..i, so
            // Mezclar may not give a negative number here.
            int j = Mezclar(unchecked(sem * 7919 + i * 104729)) % (i + 1);
            (l[i], l[j]) = (l[j], l[i]);
        }
    }

    static List<string> Barajados(string[] tipos, int sem)
    {
        var l = new List<string>();
        // Kinds that the catalogue lacks are left out, so the list can be empty and callers have
        // to check for that.
        foreach (string tipo in tipos)
            if (HayTipoBlender(tipo)) l.Add(tipo);
        Barajar(l, sem);
        return l;
    }

    /// <summary>Draws a kind and a variant. After some tries another variant of the last kind will do, then anything.</summary>
    public static bool ElegirSinRepetir(string[] tipos, int seed, ref string? previo, ref int varPrevia, out string? tipo, out int variante)
    {
        tipo = null;
        variante = 0;
        for (int i = 0; ; i++)
        {
            // One hash serves twice: its remainder by 997 picks the kind, its quotient the
            // variant. With h = 10000, four kinds at hand and three variants, 30 % 4 takes the
            // third kind and 10 % 3 variant index 1.
            int h = Mezclar(unchecked(seed * 7349 + i * 977 + semBarajas * 131));
            string? t = TipoDisponible(tipos, h % 997);
            if (t == null) return false;
            tipo = t;
            variante = h / 997 % Math.Max(VariantesBlender(t), 1);
            // Tries 0 to 3 accept only another kind than the last, 4 to 6 also the last kind in
            // another variant, and try 7 whatever came, so the loop ends even with a single model.
            if (t != previo || (i >= 4 && variante != varPrevia) || i >= 7) break;
        }
        (previo, varPrevia) = (tipo, variante);
        return true;
    }

    /// <summary>A town's first deck starts with its civic buildings; they do not come back.</summary>
    public static string? SiguienteEdificio()
    {
        if (posEdif >= barajaEdif.Count)
        {
            barajaEdif.Clear();
            if (vueltaEdif == 0) barajaEdif.AddRange(Barajados(CIVICOS_BLENDER, unchecked(semBarajas * 31 + 1)));
            // The profile is read at each new deck, not at the reset, so it must be set before the
            // first building is asked for.
            string[] repetibles = PerfilRuralBlender ? REPETIBLES_RURALES : REPETIBLES_URBANOS;
            barajaEdif.AddRange(Barajados(repetibles, unchecked(vueltaEdif * 17 + semBarajas * 131 + 5)));
            posEdif = 0;
            vueltaEdif++;
            if (barajaEdif.Count == 0) return null;
        }
        // Never one of the last two, as long as there is another
        int cual = posEdif;
        while (cual < barajaEdif.Count - 1 && (barajaEdif[cual] == edifPrevio1 || barajaEdif[cual] == edifPrevio2)) cual++;
        (barajaEdif[posEdif], barajaEdif[cual]) = (barajaEdif[cual], barajaEdif[posEdif]);
        // The card passed over stays in the deck for later. If A B C are left and the last two
        // were A and B, C goes out and B A remain. The final card goes out even if it repeats.
        string tipo = barajaEdif[posEdif++];
        (edifPrevio2, edifPrevio1) = (edifPrevio1, tipo);
        return tipo;
    }

    public static int PisosDe(string tipo, float height)
    {
        // The count includes the ground floor. A height of five storeys gives 5 for a hotel, 3 for
        // a bank and 2 for both in a rural profile; a height of two still gives a torre 4.
        int n = Calc.Clamp(Calc.Round(height / PISO_EDIFICIO), 2, 6);
        if (Array.IndexOf(CIVICOS_BLENDER, tipo) >= 0) n = Math.Min(n, 3);
        else if (tipo is "torre" or "oficinas") n = Math.Max(n, 4);
        return PerfilRuralBlender ? 2 : n;
    }

    public static float MirarCamara(float rotacionCalle, int sorteo, Node? parent) => GiroCamara(rotacionCalle, sorteo, parent);

    /// <summary>Turns a model within the street grid so that its front looks at the player; one in four stays as it is.</summary>
    public static float GiroCamara(float rotLocal, int sorteo, Node? parent)
    {
        if ((sorteo & 3) == 0 || !EdificiosBlender) return rotLocal;
        float p = parent.Alive() ? parent.Euler.Y : 0f, w = Calc.Repeat(p + rotLocal, 360f), mejor = float.MinValue, giro = w;
        for (int k = 0; k < 4; k++)
        {
            float h = Calc.Repeat(MathF.Round(w / 90f) * 90f + 90f * k, 360f);
            float frente = -MathF.Cos((h - CamaraKuvra.YAW_MUNDO) * Calc.RAD);
            // frente is 1 when the front looks straight at the camera and -1 when it looks away.
            // The bonus of 10 puts headings that face the camera first; among those a quarter turn
            // costs 0.4, so of two at 0.71 the one nearer to the old heading wins.
            float puntaje = frente + (frente > 0.2f ? 10f : 0f) - 0.4f * MathF.Abs(Calc.DeltaAngle(w, h)) / 90f;
            if (puntaje > mejor) (mejor, giro) = (puntaje, h);
        }
        return giro - p;
    }

    // ── placing ─────────────────────────────────────────────────────────────
    public static bool EdificioBlender(Node? parent, Vector3 pos, int seed, float height, out Node? go)
    {
        go = null;
        if (!EdificiosBlender || SiguienteEdificio() is not { } tipo) return false;
        // The card is already spent here: if no mesh comes of it, the next call goes on with the
        // following card.
        int variante = Mezclar(unchecked(seed * 13 + 7)) % Math.Max(VariantesBlender(tipo), 1);
        if (MallaApilada(tipo, variante, PisosDe(tipo, height) - 1) is not { } malla) return false;   // the base is the first storey
        go = Place("Edificio", parent, pos, malla).Tragable("Edificio");
        go.LocalRotation = Turn.Yaw(MirarCamara(0f, Mezclar(seed), parent));
        return true;
    }

    public static bool ComercioBlender(Node? parent, Vector3 pos, int seed, out Node? go)
    {
        go = null;
        if (!EdificiosBlender) return false;
        if (posCom >= barajaCom.Count)
        {
            barajaCom.Clear();
            barajaCom.AddRange(Barajados(COMERCIOS_BLENDER, unchecked(vueltaCom * 13 + semBarajas * 57 + 3)));
            if (barajaCom.Count == 0) return false;
            posCom = 0;
            vueltaCom++;
        }
        // Nothing compares this with the last shop, so the end of one deck and the start of the
        // next can be the same kind.
        string tipo = barajaCom[posCom++];
        if (MallaApilada(tipo, Mezclar(unchecked(seed * 29 + 11)) % Math.Max(VariantesBlender(tipo), 1), 0) is not { } malla) return false;
        go = Place("Comercio", parent, pos, malla).Tragable("Kiosco");
        return true;
    }

    /// <summary>
    /// Houses and cabins each pass their own memory by reference, so neither affects what the other
    /// draws next. The mesh is returned because callers need its bounds.
    /// </summary>
    static Mesh? Vivienda(string[] tipos, Node? parent, Vector3 pos, float rotation, int seed, int reparto, float scale,
        ref string? previa, ref int varPrevia, out Node? go)
    {
        go = null;
        if (!EdificiosBlender || !ElegirSinRepetir(tipos, seed, ref previa, ref varPrevia, out string? tipo, out int variante)) return null;
        if (MallaApilada(tipo!, variante, 0) is not { } malla) return null;
        go = Place("Casa", parent, pos, malla).Tragable("Casa");
        // The mask clears the sign, and the division keeps the turn from hanging on the seed's own
        // lowest bits. Seed 12 gives 4 with reparto 3, which keeps the rotation, and 2 with
        // reparto 5, which lets it turn.
        go.LocalRotation = Turn.Yaw(MirarCamara(rotation, (seed & int.MaxValue) / reparto, parent));
        go.LocalScale = new(scale);
        return malla;
    }

    public static bool CasaBlender(Node? parent, Vector3 pos, float rotation, int seed, float scale, out Node? go)
    {
        Mesh? malla = Vivienda(TIPOS_CASA_BLENDER, parent, pos, rotation, seed, reparto: 3, scale, ref casaPrevia, ref casaVarPrevia, out go);
        if (malla == null) return false;
        Paredon(go!, malla.Bounds, seed & int.MaxValue, madera: false);
        return true;
    }

    public static bool CabaniaBlender(Node? parent, Vector3 pos, float rotation, int seed, float scale, out Node? go)
    {
        Mesh? malla = Vivienda(TIPOS_CABANIA_BLENDER, parent, pos, rotation, seed, reparto: 5, scale, ref cabPrevia, ref cabVarPrevia, out go);
        if (malla == null) return false;
        // Loma and Bosque count as rural for the decks, but their cabins go without this.
        if (GeneradorPueblo.Perfil == PerfilPueblo.Rural) Paredon(go!, malla.Bounds, seed & int.MaxValue, madera: true);
        return true;
    }

    public static Node? CabaniaDelBosque(Node? parent, Vector3 pos, float rotY, int semilla) =>
        CabaniaBlender(parent, pos, rotY, semilla, 1f, out Node? go) ? go : null;
}

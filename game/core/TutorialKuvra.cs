namespace Kuvra;

/// <summary>
/// The hints of the first towns: ten steps, one at a time on screen, each remembered for ever once it is done. Never
/// blocks anything. Its phases run on the unscaled clock.
/// </summary>
public static class TutorialKuvra
{
    // Seconds
    const float ENTRA = 0.26f, GRITA = 0.9f, SALE = 0.25f;   // how long these phases last
    const float ENTRE_PASOS = 0.8f;
    const float FANTASMA = 3f;                               // a pill that was tapped away stays as a shadow
    const float SACUDIDA = 0.4f;

    public enum Tipo { Gesto, Mundo, Senal, Boton, Alerta }
    public enum Ancla { Ninguna, Pad, Tornado, Objetivo, Cuota, Timer, Rafaga, Terremoto, Slot0, Prohibido }
    public enum Fase { Entrando, Visible, Fantasma, Grito, Saliendo }

    /// <summary>One step. A mission asks the player to do something; the others only tell. Some have a text of their own for keys.</summary>
    public sealed class Def(string id, Tipo tipo, Ancla ancla, float maxSeg, float gracia, bool esMision, bool tienePc, string? tipoMundo)
    {
        public readonly string id = id, pref = "kuvra_tut2_" + id, kTxt = "tut2." + id, kPc = $"tut2.{id}.pc", kGrito = $"tut2.{id}.grito";
        public readonly string? tipoMundo = tipoMundo;       // what it points at; "@cuota" and "@prohibido" stand for the town's own
        public readonly Tipo tipo = tipo;
        public readonly Ancla ancla = ancla;
        public readonly float maxSeg = maxSeg, gracia = gracia;   // seconds on screen, and before a tap counts
        public readonly bool esMision = esMision, tienePc = tienePc;
    }

    public static readonly Def[] DEFS =
    [
        //  id              kind         stands by        max s grace                                    points at
        new("n1.mover",     Tipo.Gesto,  Ancla.Pad,       20f,  3f,   esMision: true,  tienePc: true,    null),
        new("n1.aspirar",   Tipo.Mundo,  Ancla.Tornado,   30f,  3f,   esMision: true,  tienePc: false,   "Tacho"),
        new("n1.objetivo",  Tipo.Senal,  Ancla.Objetivo,   3f,  0f,   esMision: false, tienePc: false,   null),
        new("n1.crecer",    Tipo.Mundo,  Ancla.Cuota,     30f,  3f,   esMision: true,  tienePc: false,   "@cuota"),
        new("n1.fin",       Tipo.Senal,  Ancla.Tornado,    2f,  0f,   esMision: false, tienePc: false,   null),
        new("n1.tiempo",    Tipo.Senal,  Ancla.Timer,      3f,  0f,   esMision: false, tienePc: false,   null),
        new("n2.rafaga",    Tipo.Boton,  Ancla.Rafaga,    20f,  3f,   esMision: true,  tienePc: true,    null),
        new("n2.prohibido", Tipo.Alerta, Ancla.Prohibido, 12f,  3f,   esMision: true,  tienePc: false,   "@prohibido"),
        new("n3.terremoto", Tipo.Boton,  Ancla.Terremoto, 20f,  3f,   esMision: true,  tienePc: true,    null),
        new("nx.carta",     Tipo.Boton,  Ancla.Slot0,      8f,  3f,   esMision: true,  tienePc: true,    null),
    ];

    /// <summary>The first town's lesson, drawn as a row of dots.</summary>
    public static readonly string[] CADENA_N1 = ["n1.mover", "n1.aspirar", "n1.objetivo", "n1.crecer", "n1.fin"];

    static readonly bool[] hecho = new bool[DEFS.Length];
    static readonly bool[] vistoSesion = new bool[DEFS.Length];   // tapped away in this match
    static bool cargado;

    // ── the step on screen ──────────────────────────────────────────────────
    public static bool HayPaso;
    public static Def? Activo;
    public static Fase FaseAct;
    public static float Desde, FaseDesde, FantasmaHasta;
    public static string Texto = "";
    public static string? Grito;
    static int idiomaVer = -1;

    /// <summary>What it points at, and how far the player has come.</summary>
    public static Succionable? ObjMundo;
    public static string? ProgTxt;
    static int progHecho = -1, progPide = -1;

    static Def? pendiente;
    static float ultimoCierre = -10f;

    // ── small effects that the HUD draws ────────────────────────────────────
    public static string Toast = "";
    public static float ToastT, SacudidaT, FestejoCuotaT, FestejoTildeT;

    /// <summary>Where the HUD drew the pill, in pixels from the bottom left; no width when there is none.</summary>
    public static Rect PildoraPx;

    /// <summary>The match clock stands still in this frame.</summary>
    public static bool CongelaReloj;
    static bool grandeAvisadoPartida;

    /// <summary>
    /// A card blocks the game: time stands still, also after a pause, and no new pause begins. None of the ten lessons needs one.
    /// </summary>
    public static bool EnCartel { get => EscalaTiempo.Cartel; set => EscalaTiempo.Cartel = value; }

    // ── queries ─────────────────────────────────────────────────────────────
    public static int Idx(string? id)
    {
        for (int i = 0; i < DEFS.Length; i++)
            if (DEFS[i].id == id) return i;
        return -1;
    }

    public static bool Hecho(string? id) => Idx(id) is >= 0 and var i && hecho[i];

    /// <summary>On screen and still to be done.</summary>
    public static bool EsActivo(string? id) => HayPaso && Activo?.id == id && FaseAct is not (Fase.Grito or Fase.Saliendo);

    public const int PASO_POR_VENIR = 0, PASO_EN_CURSO = 1, PASO_HECHO = 2;

    public static int EstadoCadena(string? id) => Hecho(id) ? PASO_HECHO : HayPaso && Activo?.id == id ? PASO_EN_CURSO : PASO_POR_VENIR;

    public static bool Nivel1Completo
    {
        get
        {
            foreach (string id in CADENA_N1)
                if (!Hecho(id)) return false;
            return true;
        }
    }

    public static string? TipoMundoActivo => HayPaso ? Activo?.tipoMundo : null;

    // ── asking for a step, finishing it ─────────────────────────────────────
    public static void Cargar()
    {
        for (int i = 0; i < DEFS.Length; i++) hecho[i] = Prefs.GetInt(DEFS[i].pref) == 1;
        cargado = true;
    }

    /// <summary>The first request waits; later ones are asked again anyway.</summary>
    public static void Pedir(string id)
    {
        if (!cargado) Cargar();
        int i = Idx(id);
        if (i < 0 || hecho[i] || vistoSesion[i] || (HayPaso && Activo == DEFS[i])) return;
        pendiente ??= DEFS[i];
    }

    public static void Activar(Def d)
    {
        int i = Idx(d.id);
        if (i < 0 || hecho[i] || vistoSesion[i]) return;
        HayPaso = true;
        Activo = d;
        Desde = Clock.UnscaledNow;
        Pasar(Fase.Entrando);
        Grito = ProgTxt = null;
        ObjMundo = null;
        progHecho = progPide = -1;
        FantasmaHasta = float.MaxValue;
        ResolverTexto();
        if (d.tipo is Tipo.Alerta or Tipo.Senal) AudioKuvra.Ding(0.35f, 1.1f);
    }

    static void Pasar(Fase fase)
    {
        FaseAct = fase;
        FaseDesde = Clock.UnscaledNow;
        if (fase == Fase.Fantasma) Texto = "";   // or it would come back for a moment when the shadow leaves
    }

    static void ResolverTexto()
    {
        if (Activo is not { } d) return;
        idiomaVer = Idioma.Version;
        string clave = d.tienePc && !KuvraMain.EsTactil ? d.kPc : d.kTxt;
        Texto = d.id == "n2.prohibido"
            ? Idioma.F(clave, Campania.Actual.prohibidoTipo is { } tipo ? Idioma.Plural(tipo, 2).ToUpperInvariant() : "")
            : Idioma.T(clave);
    }

    static void Anotar(int i)
    {
        hecho[i] = true;
        Prefs.Set(DEFS[i].pref, 1);   // saved with the next save of anything
    }

    public static void MarcarHecho(string id)
    {
        int i = Idx(id);
        if (i < 0 || hecho[i]) return;
        Anotar(i);
        if (pendiente == DEFS[i]) pendiente = null;
        if (EsActivo(id)) Pasar(Fase.Saliendo);
    }

    /// <summary>The player did it: a step on screen says so before it leaves.</summary>
    public static void Completar(string id)
    {
        if (!EsActivo(id)) { MarcarHecho(id); return; }
        Anotar(Idx(id));
        if (id == "n1.crecer") FestejoCuotaT = 1.2f;
        else if (Activo!.esMision && id != "n1.mover")
        {
            AudioKuvra.Ding(0.7f, 1.6f);
            string grito = Idioma.T(Activo.kGrito);
            Grito = grito.Length == 0 || grito[0] == '¿' ? null : grito;   // no text, no shout
            if (Grito != null) { Pasar(Fase.Grito); return; }
        }
        Pasar(Fase.Saliendo);
    }

    /// <summary>A tap on the pill. A mission first turns into a shadow of itself; a second tap sends it away.</summary>
    public static void CerrarPorToque()
    {
        if (!HayPaso || Activo is not { } d || FaseAct is Fase.Grito or Fase.Saliendo) return;
        float ahora = Clock.UnscaledNow;
        if (ahora - Desde < d.gracia) return;
        int i = Idx(d.id);
        vistoSesion[i] = true;
        if (d.esMision && d.tipo != Tipo.Alerta)
        {
            if (FaseAct == Fase.Fantasma) { FantasmaHasta = ahora; return; }
            FantasmaHasta = ahora + FANTASMA;
            Pasar(Fase.Fantasma);
            return;
        }
        if (!d.esMision) Anotar(i);
        Pasar(Fase.Saliendo);
    }

    public static void SaltarTodo()
    {
        for (int i = 0; i < DEFS.Length; i++) Anotar(i);
        Prefs.Save();
        Soltar();
        ToastT = 0f;
        AudioKuvra.Ding(0.4f, 1.1f);
    }

    /// <summary>The match is over for it. What is done stays done.</summary>
    public static void Abortar()
    {
        Soltar();
        grandeAvisadoPartida = false;
        Toast = "";
        ToastT = SacudidaT = FestejoCuotaT = FestejoTildeT = 0f;
        Array.Clear(vistoSesion);
        ultimoCierre = -10f;
    }

    static void Soltar()
    {
        HayPaso = CongelaReloj = false;
        Activo = pendiente = null;
        Grito = null;
        ObjMundo = null;
    }

    public static void SetProgreso(string tipo, int hechoN, int pide)
    {
        if (ProgTxt != null && hechoN == progHecho && pide == progPide) return;
        (progHecho, progPide) = (hechoN, pide);
        ProgTxt = Idioma.F("tut2.prog", Idioma.Tipo(tipo).ToUpperInvariant(), hechoN, pide);
    }

    // ── a frame ─────────────────────────────────────────────────────────────
    public static void Tick(float dtU)
    {
        if (!cargado) Cargar();
        if (ToastT > 0f && Grito == null) DecirToast(dtU);
        if (SacudidaT > 0f) SacudidaT -= dtU;
        if (FestejoTildeT > 0f) FestejoTildeT -= dtU;
        if (FestejoCuotaT > 0f && (FestejoCuotaT -= dtU) <= 0f)
        {
            FestejoTildeT = 0.8f;
            AudioKuvra.Ding(0.7f, 1.6f);
        }

        if (HayPaso) TickPaso();
        else if (pendiente is { } sigue && Clock.UnscaledNow - ultimoCierre >= ENTRE_PASOS && HaySilencio())
        {
            pendiente = null;
            Activar(sigue);
        }
    }

    /// <summary>One thing at a time: it hears a shout out, and a lesson waits for it with all of its time.</summary>
    static void DecirToast(float dtU)
    {
        ToastT -= dtU;
        if (!EsActivo(Activo?.id)) return;
        Desde += dtU;
        FaseDesde += dtU;
    }

    /// <summary>Nothing important is being announced, and the town is not just changing.</summary>
    static bool HaySilencio() => ToastT <= 0f && (KuvraMain.I is not { } m || ((!m.AnuncioOcupado || !m.anuncioPrio) && !m.EnMudanza));

    static void TickPaso()
    {
        if (Idioma.Version != idiomaVer) ResolverTexto();
        Def d = Activo!;
        float ahora = Clock.UnscaledNow, enFase = ahora - FaseDesde;
        switch (FaseAct)
        {
            case Fase.Entrando:
                if (enFase > ENTRA) Pasar(Fase.Visible);
                break;
            case Fase.Visible:
                if (ahora - Desde <= d.maxSeg) break;
                if (d.tipo == Tipo.Alerta) Completar(d.id);
                else if (!d.esMision) MarcarHecho(d.id);
                else
                {
                    FantasmaHasta = float.MaxValue;
                    Pasar(Fase.Fantasma);
                }
                break;
            case Fase.Fantasma:
                if (ahora >= FantasmaHasta) Pasar(Fase.Saliendo);
                break;
            case Fase.Grito:
                if (enFase > GRITA) Pasar(Fase.Saliendo);
                break;
            case Fase.Saliendo:
                if (enFase <= SALE) break;
                HayPaso = false;
                Activo = null;
                Grito = null;
                ObjMundo = null;
                ultimoCierre = ahora;
                break;
        }
    }

    // ── what others report ──────────────────────────────────────────────────
    /// <summary>Completes a step on screen; one that never came up counts as known from the given town on.</summary>
    static void Lograr(string id, int desdePueblo)
    {
        if (EsActivo(id)) Completar(id);
        else if (Campania.actual >= desdePueblo) MarcarHecho(id);
    }

    public static void NotificarTragado(string tipo)
    {
        if (tipo == "Tacho" && EsActivo("n1.aspirar")) Completar("n1.aspirar");
    }

    public static void NotificarNivel(int nivel)
    {
        if (nivel >= 2) Lograr("n1.crecer", desdePueblo: 0);
    }

    public static void NotificarRafaga() => Lograr("n2.rafaga", desdePueblo: 1);
    public static void NotificarTerremoto() => Lograr("n3.terremoto", desdePueblo: 2);
    public static void NotificarPoder() => Lograr("nx.carta", desdePueblo: 0);

    public static void NotificarProhibido()
    {
        if (!EsActivo("n2.prohibido")) return;
        SacudidaT = SACUDIDA;
        Desde = Clock.UnscaledNow;
    }

    /// <summary>No lesson is about two storms meeting.</summary>
    public static void NotificarChoque() { }

    /// <summary>The small storm met something big for the first time: time to tell how it grows.</summary>
    public static void AvisarMuyGrande()
    {
        if (grandeAvisadoPartida || KuvraMain.I is not { nivel: 1 } m || Campania.modoDevastacion || Campania.actual != 0) return;
        if (!Hecho("n1.aspirar") || Hecho("n1.crecer")) return;
        grandeAvisadoPartida = true;
        Toast = Idioma.T("tut2.n1.grande");
        ToastT = 1.5f;
        SacudidaT = SACUDIDA;
        AudioKuvra.Tick();
        m.camara.Sacudir(0.25f);
        Pedir("n1.crecer");
    }
}

namespace Kuvra;

/// <summary>
/// The match: its whole state, how a level is set up, and the way in for everybody else through <see cref="I"/>.
/// Lives exactly as long as its scene. One concern a file; this one holds what they share.
/// A field whose name ends in T holds seconds.
/// </summary>
public partial class KuvraMain : Behaviour
{
    /// <summary>The four states of a match, as <see cref="estado"/> holds them.</summary>
    public static class Estado
    {
        public const int Menu = 0, Intro = 1, Juego = 2, Final = 3;
    }

    public const float FUERZA_MAX = 100f;

    // ── the match ───────────────────────────────────────────────────────────
    public int estado = Estado.Intro;
    public Tornado tornado = null!;          // none until the level is set up
    public CamaraKuvra camara = null!;       // none until the level is set up
    public int nivel = 1;                    // how far the storm has grown

    /// <summary>The owner of the time scale follows it: nobody else has to.</summary>
    public bool pausado { get => EscalaTiempo.Pausa; set => EscalaTiempo.Pausa = value; }

    // ── intro ───────────────────────────────────────────────────────────────
    public float introT;
    public bool introListo;                  // the player has asked to start
    public float introDespegue;              // introT at that moment
    public bool saltarIntroRapido;

    // ── clock ───────────────────────────────────────────────────────────────
    public float juegoT;                     // played so far
    public float tiempoRestante = 150f;
    public float tiempoPico;                 // the most that the clock has shown
    public float tiempoExtraDado;
    public int ultimoSegundoTick = -1;

    // ── score and what was swallowed ────────────────────────────────────────
    public int puntos;
    public int combo;                        // bites in the chain
    public float comboTimer;                 // seconds until it breaks
    public int multiplicador = 1, mejorMultiplicador = 1;
    public readonly Dictionary<string, int> tragadosPorTipo = [];
    public int totalTragados, vecinosTragados, vehiculosTragados, casasTragadas, camionetasTragadas;
    public string mayorObjeto = "-";
    public int mayorPuntos;

    // ── the goal ────────────────────────────────────────────────────────────
    public bool objetivoCumplido;
    public float fraccionTiempoAlObjetivo;   // share of the town's time that was left then
    public bool mitadAnunciada, casiAnunciado;
    public int etapaActual, etapaBase, etapaComboPico;
    public int prohibidosTragados;
    public readonly Dictionary<string, bool> criticoCache = [];
    public float criticoCacheT;

    // ── the obelisk and ancestral mode ──────────────────────────────────────
    public bool seLlevoElObelisco;
    public float tiempoDelObelisco = -1f;
    public bool ancestralActivo;
    public float ancestralRestante, rayoTimer;

    // ── loot ────────────────────────────────────────────────────────────────
    public bool disputaActiva;
    public float disputaT;
    public EstadoBotin botinEstadoRonda;
    public bool botinRecuperadoRonda;
    public int monedasBotinRonda;
    public float avisoCandadoT;              // somebody pulled at the padlock; the HUD warns earlier, by a notice of its own
    public bool avisoCandadoDado;

    // ── strength and what ails the storm ────────────────────────────────────
    public float fuerza = FUERZA_MAX, fuerzaMinima = FUERZA_MAX;
    public float latidoTimer;
    public float calambreT, mojadoT, disfrazT, azucarT;
    public int sondasTotales;                // hits by probes, boss lightning and thrown houses
    public float casazoGraciaHasta;

    // ── the blow ────────────────────────────────────────────────────────────
    public float soplidoCooldown, soplidoDenegadoT;
    public int contadorSoplidos, vuelcos;

    // ── alert and enemies ───────────────────────────────────────────────────
    public float calor;                      // bites raise it, time cools it
    public int alerta;                       // its whole steps
    public bool sirenaAnunciada;
    public readonly List<CazatormentaNPC> cazadores = [];
    public TornadoRival? rival;
    public float spawnRivalT;
    public bool acosadorInvocado, bossYaInvocado;

    // ── power cards in play, and what they change ───────────────────────────
    public readonly List<PoderSlot> slots = [];
    public int slotDenegado = -1;
    public float slotDenegadoT;
    public float radioMult = 1f, velMult = 1f, drenajeMult = 1f, alimentoMult = 1f;
    public float escudoProb;

    // ── missions ────────────────────────────────────────────────────────────
    public Mision misionActual = new(default, null, 0, "");
    public bool misionActiva;
    public int misionProgreso, misionBase, racha;
    public float misionCooldown = 10f;
    public float misionSinProgreso, misionNuevaT, misionFlashT;
    public int misionIdiomaVer, misionNivelAviso = -1;   // language and level for which its text was made
    public int tutorialPaso;                             // the next of the teaching missions
    public readonly List<float> tiemposDeTrago = [];

    // ── tutorial ────────────────────────────────────────────────────────────
    public Vector3 tutSpawn;
    public float tutMovAcum, tutGraciaReloj, tutScanT;
    public float tutFallbackCrecerT = -1f;

    // ── devastation tour ────────────────────────────────────────────────────
    public int oleada = 1;
    public float oleadaT = OLEADA_SEG, bateriaTickT = 3f;
    public bool nivelMaximoAvisado;
    public int pueblosArrasados, aspirablesIniciales;
    public float chequeoArrasadoT = 2f;
    public float mudanzaT;
    public bool mudanzaRegenerada, mudanzaDisparada;
    public int jefesDeLaParada;
    public float jefesRespiroT = -1f;
    public bool jefesInvocados, jefesVencidos, jefesAvisados, huboJefesEnLaPartida;

    // ── how it ends ─────────────────────────────────────────────────────────
    public bool victoria, victoriaSinFiesta;
    public float victoriaT, fuegosT;
    public bool derrota, derrotaPorCasazo;
    public string motivoDerrota = "";
    public int fraseDerrotaIdx = -1;
    public float finalT;                     // since the results began
    public int estrellasGanadas, monedasRonda;
    public bool fueRecord, fueRecordPueblos;

    // ── reward cards ────────────────────────────────────────────────────────
    public bool premioActivo, premioAbierto, premioResuelto;
    public int premioPaso = PREMIO_ELIGE;
    public readonly int[] cartas = new int[3];           // those on offer, by their place in the catalogue
    public int premioNueva = -1, cartaElegida = -1;      // places among those three
    public string premioTexto = "";
    public float cartasT, evaporandoT;

    // ── the party at the end of the campaign ────────────────────────────────
    public bool finFiesta;
    public Camera? camCine;
    public float fiestaConfettiT;
    public float fiestaAng = -1.9f;          // radians

    // ── what the HUD calls out ──────────────────────────────────────────────
    public string anuncio = "";
    public float anuncioT;
    public float anuncioDur = 2f;
    public bool anuncioPrio;
    public float flash;
    public readonly List<Popup> popups = [];
    public float avisoTiempoExtra;
    public string textoTiempoExtra = "";
    public string toastPoderTitulo = "", toastPoderDesc = "";
    public float toastPoderT;
    public readonly float[] chipPopT = new float[8];

    // ── bursts and debris ───────────────────────────────────────────────────
    public Particles? explosionCompartida;
    public readonly List<Node> poolEscombros = [];
    public int poolEscombroIdx;

    // ── light and picture of the scene, filled when the light is built ──────
    public Light? solEscena, luzCielo;
    public Material? cieloEscena;
    public DepthOfField? dofEscena;
    public Bloom? bloomEscena;
    public ColorAdjustments? colorEscena;
    public ShadowsMidtonesHighlights? smhEscena;
    public WhiteBalance? wbEscena;
    public Vignette? vinetaDinamica;
    public float vinetaBase = 0.3f, vinetaTick;

    // ── the look of all scenes; the lighting panel changes it ───────────────
    /// <summary>How strongly the world bends, and how deep it may sink.</summary>
    public static float CURVA_FUERZA = 0.0032f, CURVA_MAX = 60f;

    public static float LUZ_CIELO_INT = 0.32f, LUZ_CIELO_ELEV = 22f;
    public static Color LUZ_CIELO_COLOR = new(0.78f, 0.84f, 1f);
    public static int RECETA_LUZ = 4;
    public static bool RECETA_AUTO = true;
    public static Texture? cookieSol;

    // ── what else outlives a scene ──────────────────────────────────────────
    static KuvraMain? vivo;

    /// <summary>The live match, or none.</summary>
    public static KuvraMain? I => vivo.Alive() ? vivo : null;

    /// <summary>The next scene is a retry: its intro starts the level by itself.</summary>
    public static bool esReintento;

    // ── queries ─────────────────────────────────────────────────────────────
    public bool JuegoActivo => estado == Estado.Juego;
    public static bool EsTactil => App.IsMobile || ControlTactil.Activo;
    public static bool EsCelu => App.IsPhone;
    public bool Disfrazado => disfrazT > 0f;

    /// <summary>How many of the town's ordinary things still stand.</summary>
    public int AspirablesVivos()
    {
        int vivos = 0;
        foreach (Succionable s in Succionable.Todos)
            if (s.Alive() && !s.absorbido && s.EsCosaQuieta) vivos++;
        return vivos;
    }

    /// <summary>Where the player's storm stands.</summary>
    Vector3 Aca => tornado.Node.Position;
}

namespace Kuvra;

/// <summary>
/// The match: its whole state, how a level is set up, and the way in for everybody else through <see cref="I"/>.
/// Lives exactly as long as its scene. One concern a file; this one holds what they share.
/// </summary>
public partial class KuvraMain : Behaviour
{
    /// <summary>The four states of a match, as <see cref="estado"/> holds them.</summary>
    public static class Estado
    {
        public const int Menu = 0, Intro = 1, Juego = 2, Final = 3;
    }

    /// <summary>A text that floats up from a place in the world for 1.2 seconds.</summary>
    public struct Popup
    {
        public Vector3 pos;
        public string txt;
        public float t;       // age in seconds
        public Color col;
    }

    // ── the match ───────────────────────────────────────────────────────────
    public int estado = Estado.Intro;
    public Tornado tornado = null!;          // none until the level is set up
    public TornadoRival? rival;
    public CamaraKuvra camara = null!;       // none until the level is set up
    public bool bossYaInvocado;
    public int puntos;
    public int nivel = 1;
    public int combo;
    public int multiplicador = 1;
    public float comboTimer;
    public int totalTragados, vecinosTragados;
    public string mayorObjeto = "-";
    public int mayorPuntos;
    public int vehiculosTragados, casasTragadas, camionetasTragadas;
    public int sondasTotales;                // hits by probes, boss lightning and thrown houses
    public float tiempoDelObelisco = -1f;
    public bool objetivoCumplido;
    public int estrellasGanadas, monedasRonda;
    public bool victoria;
    public float victoriaT;
    public float fraccionTiempoAlObjetivo;

    // ── loot ────────────────────────────────────────────────────────────────
    public bool disputaActiva;
    public float disputaT;
    public EstadoBotin botinEstadoRonda;
    public bool botinRecuperadoRonda;
    public int monedasBotinRonda;
    public float avisoCandadoT;              // somebody pulled at the padlock; the HUD warns earlier, by a notice of its own
    public bool avisoCandadoDado;
    public float spawnRivalT;
    public bool victoriaSinFiesta;
    public float disputaAbiertaEn = -1f;

    public bool mitadAnunciada, casiAnunciado;
    public readonly List<PoderSlot> slots = [];

    // ── tutorial ────────────────────────────────────────────────────────────
    public Vector3 tutSpawn;
    public float tutMovAcum, tutGraciaReloj, tutScanT;
    public float tutFallbackCrecerT = -1f;

    public bool fueRecord, fueRecordPueblos;
    public float fuerzaMinima = 100f;
    public int mejorMultiplicador = 1;
    public int contadorSoplidos;
    public int tutorialPaso;
    public float tiempoRestante = 150f;

    // ── intro ───────────────────────────────────────────────────────────────
    public float introT;
    public bool introListo;
    public float introDespegue;
    public bool saltarIntroRapido;

    public int etapaActual, etapaBase, etapaComboPico;
    public int prohibidosTragados;
    public string motivoDerrota = "";
    public float finalT;
    public bool ancestralActivo;
    public float ancestralRestante;
    public bool seLlevoElObelisco;

    // ── the party at the end of the campaign ────────────────────────────────
    public bool finFiesta;
    public Camera? camCine;
    public float fiestaConfettiT;
    public float fiestaAng = -1.9f;          // radians

    public float avisoTiempoExtra;
    public string textoTiempoExtra = "";
    public float crecimiento;                // for the balance report only

    // ── what the HUD calls out ──────────────────────────────────────────────
    public string anuncio = "";
    public float anuncioT;
    public float anuncioDur = 2f;
    public bool anuncioPrio;
    public float flash;
    public readonly List<Popup> popups = [];

    // ── strength and what ails the storm ────────────────────────────────────
    public float fuerza = 100f;
    public bool derrota, derrotaPorCasazo;
    public bool acosadorInvocado;
    public float latidoTimer;
    public float juegoT;
    public float calambreT, mojadoT, disfrazT, azucarT;
    public float soplidoCooldown;

    /// <summary>The owner of the time scale follows it: nobody else has to.</summary>
    public bool pausado { get => EscalaTiempo.Pausa; set => EscalaTiempo.Pausa = value; }
    public float soplidoDenegadoT;
    public int slotDenegado = -1;
    public float slotDenegadoT;
    public string toastPoderTitulo = "", toastPoderDesc = "";
    public float toastPoderT;
    public readonly float[] chipPopT = new float[8];
    public float fuegosT;
    public float misionNuevaT;

    // ── for the balance report, arrays by level ─────────────────────────────
    public float drenTotal, maxDt;
    public int sondasRecibidas;
    public readonly float[] segNivelAlcanzado = new float[6], tBanda = new float[6];
    public readonly int[] crudoBanda = new int[6], multSumBanda = new int[6], bocadosBanda = new int[6],
        comboMaxBanda = new int[6], tachosBanda = new int[6];
    public float tiempoExtraDado;
    public float tiempoPico;

    // ── alert ───────────────────────────────────────────────────────────────
    public int alerta;
    public float calor;
    public readonly List<CazatormentaNPC> cazadores = [];
    public bool sirenaAnunciada;

    // ── devastation tour ────────────────────────────────────────────────────
    public int oleada = 1;
    public float oleadaT = 40f;
    public bool nivelMaximoAvisado;
    public int pueblosArrasados, aspirablesIniciales;
    public float chequeoArrasadoT = 2f;
    public float mudanzaT;
    public bool mudanzaRegenerada, mudanzaDisparada;
    public int jefesDeLaParada;
    public float jefesRespiroT = -1f;
    public bool jefesInvocados, jefesVencidos, jefesAvisados, huboJefesEnLaPartida;

    // ── light and picture of the scene, filled when the light is built ──────
    public Light? solEscena;
    public DepthOfField? dofEscena;
    public Light? luzCielo;
    public Material? cieloEscena;
    public Bloom? bloomEscena;
    public ColorAdjustments? colorEscena;
    public ShadowsMidtonesHighlights? smhEscena;
    public WhiteBalance? wbEscena;

    // ── missions ────────────────────────────────────────────────────────────
    public Mision misionActual = new(default, null, 0, "");
    public bool misionActiva;
    public int misionProgreso, racha;
    public float misionCooldown = 10f;
    public float misionSinProgreso, misionFlashT;
    public readonly Dictionary<string, int> tragadosPorTipo = [];
    public int misionBase, misionIdiomaVer, vuelcos;
    public readonly List<float> tiemposDeTrago = [];

    // ── reward cards ────────────────────────────────────────────────────────
    public bool premioActivo, premioAbierto, premioResuelto;
    public int premioPaso;
    public int premioNueva = -1;
    public string premioTexto = "";
    public float cartasT, evaporandoT;
    public int cartaElegida = -1;
    public readonly int[] cartas = new int[3];

    // ── what powers change ──────────────────────────────────────────────────
    public float radioMult = 1f, velMult = 1f, drenajeMult = 1f, alimentoMult = 1f;
    public float escudoProb;

    public Particles? explosionCompartida;
    public Vignette? vinetaDinamica;
    public float vinetaBase = 0.3f;
    public float vinetaTick;
    public int ultimoSegundoTick = -1;
    public readonly List<Node> poolEscombros = [];
    public int poolEscombroIdx;
    public float rayoTimer;
    public readonly Dictionary<string, bool> criticoCache = [];
    public float criticoCacheT;
    public int misionNivelAviso = -1;
    public float bateriaTickT = 3f;
    public float casazoGraciaHasta;
    public int fraseDerrotaIdx = -1;

    // ── what outlives a scene ───────────────────────────────────────────────
    static KuvraMain? vivo;

    /// <summary>The live match, or none.</summary>
    public static KuvraMain? I => vivo.Alive() ? vivo : null;

    public static readonly Key[] TECLAS_PODER = [Key.Q, Key.E];
    public static string[] TECLAS_TXT => Array.ConvertAll(TECLAS_PODER, Input.Label);
    public static readonly float[] DIETA = [1f, 0.35f, 0.15f, 0.05f];
    public static string debugFin = "";

    /// <summary>How strongly the world bends, and how deep it may sink. The lighting panel changes them.</summary>
    public static float CURVA_FUERZA = 0.0032f, CURVA_MAX = 60f;

    public static float LUZ_CIELO_INT = 0.32f, LUZ_CIELO_ELEV = 22f;
    public static Color LUZ_CIELO_COLOR = new(0.78f, 0.84f, 1f);
    public static int RECETA_LUZ = 4;
    public static bool RECETA_AUTO = true;
    public static Texture? cookieSol;

    /// <summary>The next scene is a retry: its intro starts the level by itself.</summary>
    public static bool esReintento;

    public static readonly Color[] coloresEscombro =
        [new(0.7f, 0.5f, 0.35f), new(0.85f, 0.45f, 0.4f), new(0.6f, 0.6f, 0.65f), new(0.9f, 0.8f, 0.6f)];

    // ── queries ─────────────────────────────────────────────────────────────
    public bool JuegoActivo => estado == Estado.Juego;
    public static bool EsTactil => App.IsMobile || ControlTactil.Activo;
    public static bool EsCelu => App.IsPhone;
    public bool Disfrazado => disfrazT > 0f;

    /// <summary>What still stands and stays where it is.</summary>
    public int AspirablesVivos()
    {
        int vivos = 0;
        foreach (Succionable s in Succionable.Todos)
            if (s.Alive() && !s.absorbido && s.EsCosaQuieta) vivos++;
        return vivos;
    }

    /// <summary>Where the player's storm stands.</summary>
    Vector3 Aca => tornado.Node.Position;
    int Banda => Calc.Clamp(nivel, 1, 5);
}

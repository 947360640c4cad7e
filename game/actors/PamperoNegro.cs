namespace Kuvra;

/// <summary>A boss storm: a guardian of the obelisk, or one of a band.</summary>
public partial class PamperoNegro : Behaviour
{
    public const int F_PRESENTACION = 0, F_CARRERA = 1, F_INVOCACION = 2, F_DUELO = 3, F_CAIDA = 4;
    public const float VIDA_MAX = 100f;

    /// <summary>Those that live, in order of their coming.</summary>
    public static readonly List<PamperoNegro> Vivos = [];

    /// <summary>The player carries a swallowed house that the next blow will throw.</summary>
    public static bool municionJugador;

    public int fase;
    public float vidaMax = VIDA_MAX, vida = VIDA_MAX;
    public float golpeFlashT;                                   // 0.45 after every hit
    public float vidaFracSuave = 1f;                            // health as the boss bar shows it; the HUD eases it
    public float escala = 0.15f;                                // the camera frames it by this
    public bool agresivo = true;                                // a member of a band may chase and throw
    public readonly Succionable?[] marcadas = new Succionable?[7];   // prey marked in the race

    // ── the one that counts ─────────────────────────────────────────────────
    public static PamperoNegro? Primario => Vivos.Count > 0 ? Vivos[0] : null;
    public static PamperoNegro? I => Primario;
    public string nombre => "";
    public float VidaFrac => Calc.Clamp01(vida / vidaMax);
    public float EscalaPublica => escala;

    // ── how they come ───────────────────────────────────────────────────────
    public static PamperoNegro? Invocar(KuvraMain m) => null;
    public static PamperoNegro? InvocarMini(KuvraMain m, int idx) => null;
    public static PamperoNegro? InvocarAsalto(KuvraMain m, int i, float vidaMiembro) => null;
    public static PamperoNegro? InvocarBanda(KuvraMain m, int i, int total, float vidaMiembro, float vel, float casazoCd, float escala, int monedas, bool gira, int estilo) => null;
    public void Envalentonar(int caidos) { }

    // ── the obelisk and the fight ───────────────────────────────────────────
    public static void VedarObelisco() { }
    public static void LiberarObelisco() { }
    public static void ResetPelea() { }
    public static void ResetMunicion() { }

    // ── what the player does to them ────────────────────────────────────────
    public static void CargarMunicionJugador(string tipo, int clase) { }

    /// <summary>True: the blow became a throw.</summary>
    public static bool LanzarCasaDelJugador() => false;

    /// <summary>Size class of the carried house, 0 when there is none.</summary>
    public static int MunicionClase => 0;
    public static bool MunicionJugadorLista => municionJugador;
    public static void SoplidoGlobal(KuvraMain m, Vector3 centro, float radio) { }

    /// <summary>A swallow of this boss has ended.</summary>
    public void PresaRobada(Succionable s) { }
}

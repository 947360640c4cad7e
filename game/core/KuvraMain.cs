namespace Kuvra;

/// <summary>
/// The match, and the way in for everybody else through <see cref="I"/>. Lives exactly as long as its scene. One concern a
/// file, with the state that belongs to it; this one holds what they share. A field whose name ends in T holds seconds.
/// </summary>
public partial class KuvraMain : Behaviour
{
    /// <summary>The four states of a match, as <see cref="estado"/> holds them.</summary>
    public static class Estado
    {
        public const int Menu = 0, Intro = 1, Juego = 2, Final = 3;
    }

    public const float FUERZA_MAX = 100f;

    static KuvraMain? vivo;

    /// <summary>The live match, or none.</summary>
    public static KuvraMain? I => vivo.Alive() ? vivo : null;

    // ── the match ───────────────────────────────────────────────────────────
    public int estado = Estado.Intro;
    public Tornado tornado = null!;          // none until the level is set up
    public CamaraKuvra camara = null!;       // none until the level is set up
    public int nivel = 1;                    // how far the storm has grown

    /// <summary>The owner of the time scale follows it: nobody else has to.</summary>
    public bool pausado { get => EscalaTiempo.Pausa; set => EscalaTiempo.Pausa = value; }

    // ── clock ───────────────────────────────────────────────────────────────
    public float juegoT;                     // played so far
    public float tiempoRestante = 150f;
    public float tiempoPico;                 // the most that the clock has shown

    // ── score ───────────────────────────────────────────────────────────────
    public int puntos;
    public int combo;                        // bites in the chain
    public float comboTimer;                 // seconds until it breaks
    public int multiplicador = 1;
    public int monedasRonda;                 // coins

    // ── strength, what ails the storm, and what drives it ───────────────────
    public float fuerza = FUERZA_MAX, fuerzaMinima = FUERZA_MAX;
    public float calambreT, mojadoT, disfrazT, azucarT;
    public bool ancestralActivo;
    public float ancestralRestante;

    // ── how it goes ─────────────────────────────────────────────────────────
    public bool objetivoCumplido, seLlevoElObelisco;
    public bool victoria, derrota;
    public float flash;                      // how brightly the picture lights up; it fades by itself

    // ── queries ─────────────────────────────────────────────────────────────
    public bool JuegoActivo => estado == Estado.Juego;
    public static bool EsTactil => App.IsMobile || ControlTactil.Activo;
    public static bool EsCelu => App.IsPhone;
    public bool Disfrazado => disfrazT > 0f;

    /// <summary>Where the player's storm stands.</summary>
    Vector3 Aca => tornado.Node.Position;
}

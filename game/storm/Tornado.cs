namespace Kuvra;

/// <summary>The player's storm: a living whirlwind with a face. This file holds its state and its frame.</summary>
public partial class Tornado : Behaviour
{
    public enum Expresion { Normal, Contento, Preocupado, Enojado, Endemoniado }

    /// <summary>Storm bodies are stacks of solid slabs; also asked by the rival, the stalker and the bosses.</summary>
    public static readonly bool CUERPO_SOLIDO = true;

    // ── what it is ──────────────────────────────────────────────────────────
    public int nivel = 1;                 // growth, 1 to 5
    public bool activo;                   // takes input, moves and sucks; the match controller decides
    public bool ancestral;                // after the obelisk: swallows everything, shows a rainbow
    public Vector3 velocidad;             // metres per second; its height counts for nothing

    // ── size ────────────────────────────────────────────────────────────────
    public float escalaObjetivo = 1f;     // what the level asks for
    public float escalaBase = 1f;         // follows it smoothly
    public float escalaActual = 1f;       // what is seen: the smoothed one times the level pop
    public float popNivelT;               // seconds left of the level pop

    // ── gust, edge, suction ─────────────────────────────────────────────────
    public float rafagaT, rafagaCD;       // seconds left of the gust, and until the next one
    public int rafagasUsadas;
    public float reboteCD;                // seconds until the edge throws it back again
    public float tickSuccion;             // seconds until it reaches out again

    public bool EnRafaga => rafagaT > 0f;
    public float RadioSuccion => 0f;
    public static bool EsProhibido(string? tipo) => false;
}

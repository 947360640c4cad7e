/*
 * Holds the colours and the seeded generator that the decoration shares, and plants trees with
 * them. A tree's species is either drawn from a seed or fixed by the caller; then its size and
 * variant are drawn, unless the block builder takes over with the same generator. Results depend
 * on the order of draws, so an extra draw changes whatever follows it.
 */
namespace Kuvra;

/// <summary>Street and park decoration that draws from its own small generator instead of the town's random stream.</summary>
public static partial class DecoUrbana
{
    /// <summary>
    /// ArbolVariado relies on ARB_PINO_ALTO being the highest number, with the other species
    /// filling 0 to 4 below it.
    /// </summary>
    public const int ARB_COPA = 0, ARB_ALAMO = 1, ARB_REDONDO = 2, ARB_PINO = 3, ARB_OTONIO = 4, ARB_PINO_ALTO = 5;

    public static readonly Color
        TIERRA = new(0.42f, 0.3f, 0.22f),
        LADRILLO = new(0.72f, 0.38f, 0.3f),
        METAL = new(0.26f, 0.28f, 0.32f),
        METAL_CLARO = new(0.62f, 0.65f, 0.7f),
        CALIDO = new(1f, 0.86f, 0.58f),
        MADERA = new(0.72f, 0.54f, 0.38f),
        BLANCO = new(0.96f, 0.96f, 0.94f),
        CESPED = Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.22f),
        BALDOSA = new(0.8f, 0.78f, 0.72f),
        POLVO = new(0.78f, 0.42f, 0.28f);

    public static readonly Color[] FLORES =
        [new(0.95f, 0.35f, 0.45f), new(0.95f, 0.72f, 0.28f), new(0.72f, 0.45f, 0.88f), new(0.98f, 0.95f, 0.58f)];
    /// <summary>
    /// The swing uses entry 0 and the carousel's seats entry 3, so the order matters and there must
    /// be at least four.
    /// </summary>
    public static readonly Color[] VIVOS = [Paleta.Coral, Paleta.Lavanda, Paleta.Turquesa, Paleta.Naranja];

    public static int contCopaDeco;

    /// <summary>A generator of one number: the same seed gives the same park everywhere.</summary>
    public sealed class Az(int semilla)
    {
        /// <summary>
        /// The seed is scrambled and stepped once, so neighbouring seeds such as semilla + 1 and
        /// semilla + 2 do not start from neighbouring states. Overflow wraps on purpose, and
        /// negative seeds are accepted.
        /// </summary>
        public uint e = unchecked((((uint)semilla * 1103515245u + 12345u) ^ 0x9E3779B9u) * 1664525u + 1013904223u);

        public uint Sig() => e = unchecked(e * 1664525u + 1013904223u);
        public Color Uno(Color[] colores) => colores[Sig() % (uint)colores.Length];

        /// <summary>From a up to, not including, b.</summary>
        public float Flt(float a, float b) => a + (b - a) * ((Sig() & 0xFFFFFF) / 16777216f);

        /// <summary>Likewise; an empty range takes no draw.</summary>
        public int Ent(int a, int b) => b - a <= 0 ? a : a + (int)(Sig() % (uint)(b - a));
    }

    // ── trees ───────────────────────────────────────────────────────────────
    public static void ArbolVariado(Node padre, Vector3 pos, int semilla)
    {
        var r = new Az(semilla);
        // Twelve equal outcomes give each of the six species two: 10 and 11 are the tall pine, and
        // the rest wrap by five, so 7 becomes 2, ARB_REDONDO.
        int v = r.Ent(0, 12);
        ConstruirArbol(padre, pos, v >= 10 ? ARB_PINO_ALTO : v % ARB_PINO_ALTO, r);
    }

    public static void ConstruirArbol(Node padre, Vector3 pos, int especie, Az r)
    {
        if (!KuvraLowPoly.Activo) { ArbolDeBloques(padre, pos, especie, r); return; }
        // The scale is drawn before the variant; swapping the two draws changes the trees of every
        // seed.
        float escala = (r.Sig() % 3) switch { 0 => 0.66f, 1 => 0.88f, _ => 1.1f };
        KuvraLowPoly.Tree(padre, pos, especie, (int)(r.Sig() % 100), escala);
    }

    /// <summary>A straight row of poplars.</summary>
    public static void Alameda(Node padre, Vector3 desde, Vector3 hasta, int n)
    {
        if (n <= 0) return;
        // The seed comes from the end points and the count, so the same row always gets the same
        // trees without a seed argument.
        var r = new Az(unchecked(Calc.Round(desde.X * 13f + desde.Z * 7f + hasta.X * 3f + hasta.Z) + n * 31));
        for (int i = 0; i < n; i++)
            ConstruirArbol(padre, desde + (hasta - desde) * (n == 1 ? 0.5f : i / (float)(n - 1)), ARB_ALAMO, r);
    }
}

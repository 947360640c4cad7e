namespace Kuvra;

// The five kinds of mountains; towns take them in turn.
public static partial class KuvraLowPoly
{
    internal const int ALPES = 0, SIERRAS = 1, MESETAS = 2, QUEBRADA = 3, GRANITO = 4;

    public static readonly string[] NombresRegiones = ["Alpes", "Sierras verdes", "Mesetas de arenisca", "Cordillera quebrada", "Valle de granito"];
    public static readonly Color[] RocaRegion =
        [new(0.65f, 0.68f, 0.77f), new(0.66f, 0.65f, 0.55f), new(0.82f, 0.62f, 0.43f), new(0.61f, 0.54f, 0.68f), new(0.69f, 0.70f, 0.73f)];
    public static readonly Color[] VerdeRegion =
        [new(0.34f, 0.65f, 0.48f), new(0.38f, 0.76f, 0.39f), new(0.62f, 0.70f, 0.42f), new(0.35f, 0.66f, 0.48f), new(0.42f, 0.73f, 0.52f)];

    /// <summary>Height of the 13 landscape rings, the innermost first, in metres: apron, hills, valley, high range, rim.</summary>
    public static readonly float[][] AlturasRegiones =
    [
        [-0.1f, 0.35f,  8f, 14f, 22f, 32f, 40f, 3f, 9f, 42f, 70f, 88f, 10f],   // alps
        [-0.1f, 0.35f,  5f,  8f, 12f, 16f, 18f, 4f, 9f, 20f, 30f, 34f, 10f],   // green hills
        [-0.1f, 0.35f, 12f, 20f, 21f, 21f, 22f, 3f, 8f, 40f, 42f, 43f, 10f],   // table lands
        [-0.1f, 0.35f,  7f, 15f, 24f, 20f, 35f, 3f, 8f, 32f, 60f, 72f, 10f],   // broken range
        [-0.1f, 0.35f,  6f, 12f, 18f, 24f, 27f, 3f, 8f, 28f, 44f, 52f, 10f],   // granite
    ];

    public static int RegionDeNivel(int nivel) => Calc.Repeat(nivel, NombresRegiones.Length);
    public static Color ColorRocaDeNivel(int nivel) => RocaRegion[RegionDeNivel(nivel)];
    public static Color ColorPastoDeNivel(int nivel) => VerdeRegion[RegionDeNivel(nivel)];

    /// <summary>The snow line in metres; where none lies it is out of reach.</summary>
    public static float NieveRegion(int region) => region switch { ALPES => 43f, QUEBRADA => 57f, _ => 10000f };

    /// <summary>Outline of a mountain: how high it stands where its shape says <paramref name="h"/>. Alps and broken ranges may rise above 1.</summary>
    public static float FormaCumbre(float h, int region)
    {
        h = MathF.Max(h, 0f);
        float a = MathF.Min(h, 1f);
        return region switch
        {
            SIERRAS => 0.72f * Calc.Sin(a * Calc.PI / 2f),     // rounded hills
            MESETAS => MathF.Min(1.8f * h, 0.7f),              // flat tops
            QUEBRADA => MathF.Pow(h, 1.35f),                   // sharp peaks
            GRANITO => 0.87f * (3f * a * a - 2f * a * a * a),  // domes
            _ => MathF.Pow(h, 1.12f),
        };
    }

    /// <summary>Turns a painted mountain into flat faces of rock and snow. Light paint means snow.</summary>
    public static Mesh RockSurface(Mesh source) => Armar(source.Name + "_rocaUV", g =>
    {
        const float CLARO = 0.83f;   // display colour, every channel
        Vector3[] v = source.Positions;
        bool pintada = source.Colors.Length == v.Length;
        foreach (int[] t in source.Submeshes)
            for (int i = 0; i + 2 < t.Length; i += 3)
            {
                Color c = Color.White;
                if (pintada)
                {
                    c = source.Colors[t[i]];
                    c = new(Color.ToDisplay(c.R), Color.ToDisplay(c.G), Color.ToDisplay(c.B), c.A);
                }
                g.Surface = c.R > CLARO && c.G > CLARO && c.B > CLARO ? Superficie.Liso : Superficie.Roca;
                g.Tri(v[t[i]], v[t[i + 1]], v[t[i + 2]], c);
            }
    });
}

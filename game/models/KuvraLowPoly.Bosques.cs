namespace Kuvra;

// The forests on the mountains around the town.
public static partial class KuvraLowPoly
{
    /// <summary>Trees on the slopes, gathered by their direction from the town and merged into one mesh for each.</summary>
    public sealed class BosqueFondo
    {
        const int SECTORES = 8;
        public readonly List<(Mesh mesh, Matrix4x4 place)>[] grupos = new List<(Mesh, Matrix4x4)>[SECTORES];

        public BosqueFondo()
        {
            for (int i = 0; i < SECTORES; i++) grupos[i] = new(128);
        }

        public void Plantar(Node raiz, Vector3 pos, int species, int seed, float scale)
        {
            Mesh arbol = MallaArbolLejos(Calc.Repeat(species, ESPECIES_ARBOL), seed & 3, seed, out _);
            Matrix4x4 lugar = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(GiroArbol(seed));
            lugar.Translation = pos;
            grupos[Sector(raiz.PointToWorld(pos))].Add((arbol, lugar));
        }

        internal static int Sector(Vector3 mundo)
        {
            float angulo = MathF.Atan2(mundo.Z, mundo.X);
            if (angulo < 0f) angulo += Calc.TAU;
            return Calc.Clamp((int)(SECTORES * angulo / Calc.TAU), 0, SECTORES - 1);
        }

        /// <param name="sombra">Receives shadows. None casts any: see the landscape.</param>
        public void Hornear(Node raiz, string nombre, bool sombra)
        {
            // Half a million vertices: the sectors are merged side by side.
            var mallas = new Mesh[SECTORES];
            Parallel.For(0, SECTORES, i => mallas[i] = Mesh.Merge($"{nombre}_{i}", grupos[i]));
            for (int i = 0; i < SECTORES; i++)
            {
                if (grupos[i].Count == 0) continue;
                Fabrica.Vacio(mallas[i].Name, raiz, Vector3.Zero).Add<MeshDrawer>().With(mallas[i], SurfaceMaterial, ShadowMode.Off).ReceiveShadows = sombra;
                grupos[i].Clear();
            }
        }
    }

    /// <summary>One belt of forest.</summary>
    /// <param name="Intentos">Tries to plant a tree, by region.</param>
    /// <param name="Onda">Of seed and direction from the town; a clearing lies where its sine is below <paramref name="Claro"/>.</param>
    /// <param name="Desde">Metres beyond the town square at which the belt begins.</param>
    /// <param name="Escala">Of the smallest trees; they come in so many <paramref name="Pasos"/>.</param>
    /// <param name="Hundido">Metres that a trunk is sunk into the slope.</param>
    sealed record Cordon(
        string Objeto, string Malla, int Semilla, int SemillaArbol, bool Sombra,
        int[] Intentos, Func<float, float, float> Onda, float Claro,
        float Desde, float Ancho, float Escala, float PorPaso, int Pasos, float Hundido);

    static readonly Cordon[] CORDONES =
    [
        new(Objeto: "BosquesDeMontana", Malla: "BosqueMontana", Semilla: 0x1C97, SemillaArbol: 0, Sombra: true,
            Intentos: [650, 850, 340, 650, 650], Onda: (s, t) => 0.1f * s + 7f * t, Claro: -0.8f,
            Desde: 30f, Ancho: 43f, Escala: 1.05f, PorPaso: 0.17f, Pasos: 4, Hundido: 0.05f),
        new(Objeto: "BosquesDelSegundoCordon", Malla: "BosqueSegundoCordon", Semilla: 0x23BF, SemillaArbol: 900, Sombra: false,
            Intentos: [700, 900, 280, 700, 700], Onda: (s, t) => 0.13f * s + 5f * t + 1.1f, Claro: -0.86f,
            Desde: 132f, Ancho: 40f, Escala: 1.6f, PorPaso: 0.22f, Pasos: 5, Hundido: 0.08f),
    ];

    const float LIMITE_ARBOLES = 48f;   // metres: above it the slopes are bare

    static void PlantarCordones(Node parent, Mesh terreno, float halfSize, int seed, int region)
    {
        Vector3[] v = terreno.Positions;
        int[] t = terreno.Triangles;
        var bosques = new List<(Cordon, Node, BosqueFondo)>();
        foreach (Cordon c in CORDONES)
        {
            Node raiz = Fabrica.Vacio(c.Objeto, parent, Vector3.Zero);
            var bosque = new BosqueFondo();
            var azar = new LocalRandom(seed ^ c.Semilla);
            for (int i = 0; i < c.Intentos[region]; i++)
            {
                Vector2 rumbo = RumboCuadrado(azar, out float angulo);
                if (Calc.Sin(c.Onda(seed, angulo)) < c.Claro) continue;
                Vector2 p = rumbo * (halfSize + c.Desde + c.Ancho * azar.NextFloat());
                if (EnCascada(p, halfSize)) continue;

                float escala = c.Escala + c.PorPaso * (i % c.Pasos);
                float y = ApoyoEnLadera(v, t, p.X, p.Y, escala);
                if (!(y <= LIMITE_ARBOLES)) continue;   // also without a footing

                bool redondo = c == CORDONES[1] ? i % 4 == 0
                    : region == SIERRAS ? i % 4 != 0
                    : y < 12f ? i % 3 != 0 : i % 3 == 0;   // conifers take over higher up
                bosque.Plantar(raiz, new(p.X, y - c.Hundido, p.Y), redondo ? ROBLE : PINO, i + c.SemillaArbol, escala);
            }
            bosques.Add((c, raiz, bosque));
        }
        foreach (var (c, raiz, bosque) in bosques) bosque.Hornear(raiz, c.Malla, c.Sombra);
    }

    /// <summary>The spot lies on the rock or in the channel of one of the four waterfalls, where a tree would stand in the water.</summary>
    static bool EnCascada(Vector2 p, float halfSize)
    {
        for (int n = 0; n < LugarCascada.LADOS; n++)
        {
            Vector2 q = LugarCascada.VistoDesde(n, p, halfSize);
            float medioAncho = LugarCascada.AnchoRoca(n) / 2f;
            if (q.Y is >= 19f and < 48f && MathF.Abs(q.X) < medioAncho + 6f) return true;
            if (q.Y is >= 48f and <= 64f && MathF.Abs(q.X) < 5f) return true;
        }
        return false;
    }
}

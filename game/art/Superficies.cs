using System.Runtime.CompilerServices;

namespace Kuvra;

/// <summary>
/// What the ground, roads and boards look like: small pictures that repeat without a seam, painted in code under the asset
/// paths at which the factory looks for them. They are multiplied with the colour of their material, so what comes in many
/// colours (boards, paving) is painted nearly white. Glowing kiosk panes look better than painted ones: there is none here.
/// </summary>
static class Superficies
{
    const int LADO = 256;

    static readonly (string nombre, Action<Lienzo> pintar)[] TODAS =
    [
        ("pasto", Pasto), ("tierra", Tierra), ("tierra_camino", Camino), ("asfalto", Asfalto), ("vereda", Vereda), ("adoquin", Adoquin),
        ("madera", Madera), ("hojas", Hojarasca), ("trigo", Trigo), ("siembra", Siembra),
        ("corteza", Corteza), ("hojas_copa", Copa), ("agujas", Agujas), ("chapa", Chapa),
    ];

    [ModuleInitializer]
    internal static void Registrar()
    {
        // In the last of the folders that the factory looks through, so that a file in any of them comes first.
        Assets.Register("Texturas/agua", Olas);
        foreach (var (nombre, pintar) in TODAS)
        {
            var pintada = new Lazy<Texture>(() =>
            {
                var lienzo = new Lienzo(LADO);
                pintar(lienzo);
                return lienzo.Textura(nombre);
            });
            Assets.Register("Texturas/" + nombre, () => pintada.Value);
            if (nombre == "pasto") Assets.Register("Texturas/cesped", () => pintada.Value);   // one picture serves both
        }
    }

    // ── ground ──────────────────────────────────────────────────────────────
    /// <summary>6 m: four mown stripes, soft patches, blades.</summary>
    static void Pasto(Lienzo l)
    {
        l.Llenar(new(0.645f, 0.84f, 0.82f));
        l.Cada((x, y) => 1f + 0.025f * Lienzo.Escalon(MathF.Sin(y * 2f * Calc.TAU) * 6f));
        l.Manchas(14, 0.05f, 11);
        l.Manchas(37, 0.05f, 12);
        l.Trazos(900, 0.022f, 0.004f, 90f, 25f, 0.10f, 13);
    }

    /// <summary>6 m of warm earth with pebbles.</summary>
    static void Tierra(Lienzo l)
    {
        l.Llenar(new(0.78f, 0.69f, 0.60f));
        l.Manchas(4, 0.14f, 21);
        l.Manchas(13, 0.10f, 22);
        l.Piedras(70, 0.006f, 0.016f, 0.14f, 23);
    }

    /// <summary>The same, trodden down.</summary>
    static void Camino(Lienzo l)
    {
        l.Llenar(new(0.80f, 0.74f, 0.68f));
        l.Manchas(4, 0.06f, 26);
        l.Manchas(11, 0.06f, 27);
        l.Piedras(45, 0.006f, 0.014f, 0.12f, 28);
    }

    /// <summary>10 m: worn patches and a little grit.</summary>
    static void Asfalto(Lienzo l)
    {
        l.Llenar(new(0.97f, 0.96f, 0.98f));
        l.Manchas(4, 0.06f, 31);
        l.Manchas(11, 0.06f, 32);
        l.Manchas(60, 0.07f, 33);
    }

    /// <summary>3 m: slabs of one metre.</summary>
    static void Vereda(Lienzo l)
    {
        l.Llenar(new(0.99f, 0.98f, 0.96f));
        l.Losas(3, 3, false, 0.022f, 0.20f, 0.07f, 41);
        l.Manchas(12, 0.05f, 42);
    }

    /// <summary>2.5 m of setts in running bond.</summary>
    static void Adoquin(Lienzo l)
    {
        l.Llenar(new(0.97f, 0.94f, 0.92f));
        l.Losas(6, 10, true, 0.09f, 0.26f, 0.16f, 51);
        l.Manchas(9, 0.05f, 52);
    }

    static void Hojarasca(Lienzo l)
    {
        l.Llenar(new(0.86f, 0.88f, 0.92f));
        l.Manchas(5, 0.16f, 61);
        l.Trazos(420, 0.022f, 0.010f, 0f, 180f, 0.20f, 62);
    }

    // ── fields ──────────────────────────────────────────────────────────────
    /// <summary>8 m of ripe wheat in rows.</summary>
    static void Trigo(Lienzo l)
    {
        l.Llenar(new(0.97f, 0.82f, 0.47f));
        l.Cada((x, y) => 1f - 0.16f * MathF.Pow(0.5f + 0.5f * MathF.Cos(x * 16f * Calc.TAU), 3f));
        l.Manchas(6, 0.10f, 71);
        l.Trazos(1300, 0.026f, 0.004f, 90f, 18f, 0.17f, 72);
    }

    /// <summary>8 m of furrows with young green on top.</summary>
    static void Siembra(Lienzo l)
    {
        l.Llenar(new(0.60f, 0.50f, 0.42f));
        l.Cada((x, y) => 1f + 0.16f * MathF.Sin(x * 10f * Calc.TAU));
        l.Manchas(9, 0.10f, 81);
        l.Matas(10, 26, 0.018f, new(0.42f, 0.70f, 0.38f), 82);
    }

    // ── wood, leaves, metal ─────────────────────────────────────────────────
    static void Madera(Lienzo l)
    {
        l.Llenar(new(0.99f, 0.97f, 0.94f));
        l.Losas(1, 5, false, 0.05f, 0.34f, 0.12f, 91);
        l.Vetas(3, 42, 0.12f, 92);
    }

    static void Corteza(Lienzo l)
    {
        l.Llenar(new(0.62f, 0.46f, 0.34f));
        l.Vetas(26, 4, 0.34f, 101);
        l.Vetas(60, 9, 0.14f, 102);
    }

    static void Copa(Lienzo l)
    {
        l.Llenar(new(0.94f, 0.95f, 0.88f));
        l.Manchas(6, 0.16f, 111);
        l.Trazos(520, 0.03f, 0.013f, 0f, 180f, 0.15f, 112);
    }

    static void Agujas(Lienzo l)
    {
        l.Llenar(new(0.55f, 0.74f, 0.50f));
        l.Manchas(6, 0.14f, 121);
        l.Trazos(900, 0.04f, 0.005f, 90f, 30f, 0.20f, 122);
    }

    static void Chapa(Lienzo l)
    {
        l.Llenar(new(0.97f, 0.98f, 1f));
        l.Cada((x, y) => 1f - 0.22f * (0.5f + 0.5f * MathF.Cos(x * 12f * Calc.TAU)));
        l.Manchas(5, 0.05f, 131);
    }

    // ── water ───────────────────────────────────────────────────────────────
    /// <summary>3.2 m of glints that lie over water: white, and clear between the crests.</summary>
    static Texture Olas()
    {
        const int CRESTAS = 4;
        var tex = new Texture("agua", LADO, LADO);
        for (int j = 0; j < LADO; j++)
            for (int i = 0; i < LADO; i++)
            {
                // Whole numbers of waves only, so that the edges join.
                float x = Calc.TAU * i / LADO, y = Calc.TAU * j / LADO;
                float cresta = MathF.Sin(CRESTAS * y + 1.1f * MathF.Sin(2f * x + y) + 0.5f * MathF.Sin(3f * x - 2f * y));
                float tramo = MathF.Sin(2f * x + 3f * y) + 0.6f * MathF.Sin(3f * x - 5f * y);   // a crest shines only here and there
                tex.Set(i, j, Color.White.WithAlpha((cresta - 0.8f) * 8f * Calc.Clamp01(tramo)));
            }
        return tex;
    }

    /// <summary>A square of paint whose edges join. Places and sizes are shares of its side.</summary>
    sealed class Lienzo(int lado)
    {
        readonly Vector3[] c = new Vector3[lado * lado];

        public static float Escalon(float x) => Calc.Clamp(x, -1f, 1f);
        static float Azar(int x, int y, int semilla) => KuvraLowPoly.Mezclar(unchecked(x * 73856093 ^ y * 19349663 ^ semilla * 83492791)) / (float)int.MaxValue;

        public void Llenar(Color color) => Array.Fill(c, new Vector3(color.R, color.G, color.B));

        public void Cada(Func<float, float, float> brillo)
        {
            for (int y = 0; y < lado; y++)
                for (int x = 0; x < lado; x++)
                    c[y * lado + x] *= brillo((x + 0.5f) / lado, (y + 0.5f) / lado);
        }

        /// <summary>Soft noise with so many cells across and up.</summary>
        void Ruido(int ancho, int alto, float fuerza, int semilla)
        {
            for (int y = 0; y < lado; y++)
            {
                float fy = (y + 0.5f) / lado * alto;
                int y0 = (int)fy, y1 = (y0 + 1) % alto;
                float ty = Suave(fy - y0);
                for (int x = 0; x < lado; x++)
                {
                    float fx = (x + 0.5f) / lado * ancho;
                    int x0 = (int)fx, x1 = (x0 + 1) % ancho;
                    float tx = Suave(fx - x0);
                    float abajo = Calc.LerpFree(Azar(x0, y0, semilla), Azar(x1, y0, semilla), tx), arriba = Calc.LerpFree(Azar(x0, y1, semilla), Azar(x1, y1, semilla), tx);
                    c[y * lado + x] *= 1f + fuerza * 2f * (Calc.LerpFree(abajo, arriba, ty) - 0.5f);
                }
            }
            static float Suave(float t) => t * t * (3f - 2f * t);
        }

        public void Manchas(int celdas, float fuerza, int semilla) => Ruido(celdas, celdas, fuerza, semilla);
        public void Vetas(int ancho, int alto, float fuerza, int semilla) => Ruido(ancho, alto, fuerza, semilla);

        /// <summary>Colours what lies near a point; the rest of the picture goes on at the other edge.</summary>
        void Tocar(float x, float y, float radio, Func<float, float, Vector3, Vector3> pinta)
        {
            int r = (int)(radio * lado) + 1, cx = (int)(x * lado), cy = (int)(y * lado);
            for (int j = -r; j <= r; j++)
                for (int i = -r; i <= r; i++)
                {
                    int p = Calc.Repeat(cy + j, lado) * lado + Calc.Repeat(cx + i, lado);
                    c[p] = pinta((cx + i + 0.5f) / lado - x, (cy + j + 0.5f) / lado - y, c[p]);
                }
        }

        /// <summary>Blades and leaves: pointed strokes, half of them lighter, half darker.</summary>
        public void Trazos(int cuantos, float largo, float ancho, float grados, float abre, float fuerza, int semilla)
        {
            for (int k = 0; k < cuantos; k++)
            {
                float a = (grados + abre * (2f * Azar(k, 3, semilla) - 1f)) * Calc.RAD, dx = MathF.Cos(a), dy = MathF.Sin(a);
                float l = largo * (0.6f + 0.8f * Azar(k, 4, semilla)), tono = 1f + fuerza * (2f * Azar(k, 5, semilla) - 1f);
                Tocar(Azar(k, 1, semilla), Azar(k, 2, semilla), l, (x, y, antes) =>
                {
                    float a_ = (x * dx + y * dy) / l, b = MathF.Abs(x * dy - y * dx) / ancho;
                    float dentro = Calc.Clamp01((1f - a_ * a_ - b) * 2f);
                    return antes * (1f + (tono - 1f) * dentro);
                });
            }
        }

        /// <summary>Pebbles, light above and dark below.</summary>
        public void Piedras(int cuantas, float desde, float hasta, float fuerza, int semilla)
        {
            for (int k = 0; k < cuantas; k++)
            {
                float r = desde + (hasta - desde) * Azar(k, 3, semilla);
                Tocar(Azar(k, 1, semilla), Azar(k, 2, semilla), r, (x, y, antes) =>
                {
                    float d = (x * x + 1.6f * y * y) / (r * r);
                    return d >= 1f ? antes : antes * (1f + fuerza * Calc.Clamp01((1f - d) * 3f) * Escalon(y / r * 2f + 0.5f));
                });
            }
        }

        /// <summary>Slabs, setts or boards, each of its own tone, with dark joints of a share of their size.</summary>
        public void Losas(int columnas, int filas, bool corridas, float junta, float oscura, float tono, int semilla)
        {
            for (int y = 0; y < lado; y++)
            {
                float fy = (y + 0.5f) / lado * filas;
                int fila = (int)fy;
                for (int x = 0; x < lado; x++)
                {
                    float fx = (x + 0.5f) / lado * columnas + (corridas && (fila & 1) == 1 ? 0.5f : 0f);
                    int columna = (int)fx % columnas;
                    float u = fx - MathF.Floor(fx), v = fy - fila;
                    float borde = MathF.Min(MathF.Min(v, 1f - v) / filas, columnas == 1 ? 1f : MathF.Min(u, 1f - u) / columnas) * filas;
                    float k = 1f + tono * (Azar(columna, fila, semilla) - 0.5f);
                    c[y * lado + x] *= k * (1f - oscura * Calc.Clamp01(1.5f - borde / junta));
                }
            }
        }

        /// <summary>Tufts in rows.</summary>
        public void Matas(int filas, int porFila, float radio, Color color, int semilla)
        {
            var verde = new Vector3(color.R, color.G, color.B);
            for (int f = 0; f < filas; f++)
                for (int k = 0; k < porFila; k++)
                {
                    int id = f * porFila + k;
                    float r = radio * (0.6f + 0.7f * Azar(id, 1, semilla)), tono = 0.85f + 0.3f * Azar(id, 2, semilla);
                    Tocar((f + 0.25f + 0.08f * (Azar(id, 3, semilla) - 0.5f)) / filas, (k + 0.5f * Azar(id, 4, semilla)) / porFila, r, (x, y, antes) =>
                        Vector3.Lerp(antes, verde * tono, Calc.Clamp01((1f - (x * x + y * y) / (r * r)) * 2.5f)));
                }
        }

        public Texture Textura(string nombre)
        {
            var tex = new Texture(nombre, lado, lado);
            for (int y = 0; y < lado; y++)
                for (int x = 0; x < lado; x++)
                {
                    Vector3 p = c[y * lado + x];
                    tex.Set(x, y, new(p.X, p.Y, p.Z));
                }
            return tex;
        }
    }
}

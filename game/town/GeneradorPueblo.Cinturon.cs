namespace Kuvra;

// Landscape around the town square: hills with their forests, a river ring, and four waterfalls that feed it. No draws.
public static partial class GeneradorPueblo
{
    // The river, metres beyond the town square
    const float RIO_DESDE = 10.9f, RIO_HASTA = 19f;
    const float RIO_ALTO = -0.4f, LECHO_ALTO = -0.8f;

    public static void ConstruirCinturon(Node mundo)
    {
        if (!KuvraLowPoly.Activo) { CinturonDeBloques(mundo); return; }
        KuvraLowPoly.Landscape(mundo, MITAD, semPueblo, -1, true);
        AguaPaisajeLowPoly(mundo);
    }

    /// <summary>A flat square frame of four boxes.</summary>
    public static void AnilloCuadrado(Node padre, string nombre, float rInt, float rExt, float y, float grosor, Material mat)
    {
        var anillo = Fabrica.Vacio(nombre, padre, new(0f, y, 0f));
        float c = (rInt + rExt) / 2f, ancho = rExt - rInt;
        Losa(anillo, "N", mat, new(0f, 0f, c), new(2f * rExt, grosor, ancho));
        Losa(anillo, "S", mat, new(0f, 0f, -c), new(2f * rExt, grosor, ancho));
        Losa(anillo, "E", mat, new(c, 0f, 0f), new(ancho, grosor, 2f * rInt));
        Losa(anillo, "O", mat, new(-c, 0f, 0f), new(ancho, grosor, 2f * rInt));
    }

    public static void AnilloAgua(Node padre, float rInt, float rExt, float y)
    {
        var agua = Fabrica.Vacio("RioAgua", padre, new(0f, y, 0f));
        Material mat = MaterialDeAgua(new(0.36f, 0.78f, 0.94f, 0.58f));
        AguaMallas.Configurar(mat, true);
        Lamina("Rio", agua, AguaMallas.Rio(rInt, rExt, 0f, 2.5f, 4, 8f), mat);
    }

    /// <summary>A fresh copy of the water material, or a plain transparent one.</summary>
    static Material MaterialDeAgua(Color sinSemilla) =>
        Assets.Load<Material>("MatsBase/base_agua") is { } semilla && semilla.Alive() ? new Material(semilla) : Fabrica.Transp(sinSemilla);

    static void Lamina(string nombre, Node padre, Mesh malla, Material mat) =>
        new Node(nombre, padre).Add<MeshDrawer>().With(malla, mat, ShadowMode.Off).ReceiveShadows = false;

    public static void AguaPaisajeLowPoly(Node mundo)
    {
        var raiz = Fabrica.Vacio("AguaMontanas", mundo, Vector3.Zero);
        AnilloCuadrado(raiz, "LechoRio", MITAD + RIO_DESDE, MITAD + RIO_HASTA, LECHO_ALTO, 0.12f, Fabrica.Lit(new(0.21f, 0.45f, 0.46f)));
        if (raiz.Child("LechoRio") is { } lecho)
        {
            var piezas = new List<MeshDrawer>();
            lecho.CollectTree(piezas);
            foreach (MeshDrawer d in piezas) d.ReceiveShadows = false;
        }
        AnilloAgua(raiz, MITAD + RIO_DESDE, MITAD + RIO_HASTA, RIO_ALTO);

        if (mundo.Child("LomasLowPoly")?.Get<MeshDrawer>()?.Mesh is not { } lomas) return;
        // The height query remembers its index by this very array: read it once.
        Vector3[] v = lomas.Positions;
        int[] t = lomas.Triangles;
        for (int n = 0; n < 4; n++) new Cascada(raiz, n, v, t).Construir();
    }

    /// <summary>One waterfall in a frame of its own: x runs across, y up, z outwards from the town.</summary>
    sealed class Cascada
    {
        readonly Node raiz;
        readonly int n;
        readonly Vector3[] v;
        readonly int[] t;
        readonly Quaternion q;
        readonly float corrida, w0, w1, w2, w3, M = MITAD;
        readonly float H;              // height of the rock's top
        readonly float alturaFuente;   // of the hillside where the stream begins
        readonly Vector3 derecha, alPueblo;

        public Cascada(Node raiz, int n, Vector3[] v, int[] t)
        {
            (this.raiz, this.n, this.v, this.t) = (raiz, n, v, t);
            int k = n % 2;
            corrida = k == 0 ? 0.43f * M : -0.37f * M;
            q = Turn.Yaw(90f * n);
            derecha = q.Apply(Vector3.UnitX);
            alPueblo = q.Apply(-Vector3.UnitZ);
            w0 = 18f + 2f * k; w1 = 6f + k; w2 = 8.5f + k; w3 = 11f + 1.2f * k;
            Vector3 fuente = P(0f, 0f, M + 62f);
            alturaFuente = Suelo(fuente.X, fuente.Z);
            H = Calc.Clamp(alturaFuente + 0.3f - 2.5f, 14f, 26f);
        }

        Vector3 P(float x, float y, float z) => q.Apply(new Vector3(corrida + x, y, z));
        float Suelo(float x, float z) => KuvraLowPoly.HeightOnLandscape(v, t, x, z);

        /// <summary>The highest ground under the middle half of the stream.</summary>
        float SueloAlAncho(Vector3 p)
        {
            Vector3 lado = derecha * 1.5f;
            return MathF.Max(Suelo(p.X, p.Z), MathF.Max(Suelo(p.X + lado.X, p.Z + lado.Z), Suelo(p.X - lado.X, p.Z - lado.Z)));
        }

        public void Construir()
        {
            // Landscape throws no shadows: under the low sun this rock alone would darken a quarter of the first town.
            KuvraLowPoly.Place("PromontorioCascada", raiz, Vector3.Zero, Roca()).Get<MeshDrawer>()!.Shadows = ShadowMode.Off;
            Mesh agua = Agua();
            // An opaque body behind the translucent sheet, so that no rock shines through the falls.
            KuvraLowPoly.Place("VolumenAguaCascada", raiz, q.Apply(new Vector3(0f, 0f, 0.1f)) - new Vector3(0f, 0.03f, 0f), agua)
                .Get<MeshDrawer>()!.With(agua, Fabrica.Lit(new(0.52f, 0.8f, 0.9f)), ShadowMode.Off);
            new Node("CascadaLadera", raiz).Add<MeshDrawer>().With(agua, CascadaAguaViva.MatAgua(semPueblo + 31 * n), ShadowMode.Off);
            Efectos();
        }

        Mesh Roca()
        {
            Color clara = KuvraLowPoly.ColorRocaDeNivel(Campania.actual), oscura = (clara * 0.58f).WithAlpha(1f), media = Color.Lerp(clara, oscura, 0.45f);
            Color pasto = KuvraLowPoly.ColorPastoDeNivel(Campania.actual);
            var g = new KuvraLowPoly.Geometry { Surface = Superficie.Agreste };

            // Three steps with their dark lips, and a shoulder on either side
            Caja(0f, (H - 1f) / 2f, 39.4f, w0, H + 1f, 13.2f, clara);
            Caja(0f, (0.6f * H - 1f) / 2f, 29.05f, w0 + 2f, 0.6f * H + 1f, 7.5f, media);
            Caja(0f, (0.28f * H - 1f) / 2f, 22.55f, w0 + 3.5f, 0.28f * H + 1f, 5.5f, oscura);
            Caja(0f, 0.8f * H - 0.5f, 33.11f, 0.42f * w0, 0.4f * H + 1f, 0.7f, oscura);   // 4 cm proud of the rock, or they flicker
            Caja(0f, 0.44f * H - 0.5f, 25.61f, 0.52f * w0, 0.32f * H + 1f, 0.7f, oscura);
            Caja(-w0 / 2f - 1.6f, (0.82f * H - 1f) / 2f, 40.4f, 4f, 0.82f * H + 1f, 11.2f, media, new(0f, -12f, 4f));
            Caja(w0 / 2f + 1.8f, (0.74f * H - 1f) / 2f, 39.9f, 4.2f, 0.74f * H + 1f, 11.7f, media, new(0f, 11f, -4f));
            Caja(-w0 / 2f - 2.2f, (0.54f * H - 1f) / 2f, 29.05f, 3.2f, 0.54f * H + 1f, 8.5f, oscura, new(0f, 18f, 0f));
            Caja(w0 / 2f + 2.4f, (0.48f * H - 1f) / 2f, 29.35f, 3f, 0.48f * H + 1f, 8f, oscura, new(0f, -16f, 0f));

            // A ridge that carries the stream where the valley behind lies lower
            Caja(0f, (H - 1f) / 2f, 54f, 7f, H + 1f, 17f, media);

            // Boulders; the last two stand in the river
            Piedra(1, 6, -w0 / 2f + 2f, H + 1.2f, 43f, 4.5f, 2.6f, 4f, clara);
            Piedra(2, 5, w0 / 2f - 2.5f, H + 1f, 40f, 3.8f, 2.2f, 3.4f, media);
            Piedra(3, 6, -w0 / 2f - 1f, 0.6f * H + 1f, 27.3f, 3.6f, 2f, 3.2f, media);
            Piedra(4, 5, w0 / 2f + 0.5f, 0.28f * H + 0.9f, 22f, 3.4f, 1.9f, 3f, oscura);
            Piedra(5, 6, -w0 / 2f - 3.5f, 0.6f, 16.5f, 4.2f, 2.4f, 3.6f, clara);
            Piedra(6, 5, w0 / 2f + 3.8f, 0.4f, 17f, 3.4f, 1.8f, 3f, oscura);

            // Grass on top. The stream runs over the first piece, which therefore lies a little deeper.
            g.Surface = Superficie.Pasto;
            Caja(0f, H - 0.03f, 39.8f, 0.96f * w0, 0.26f, 12.4f, pasto);
            Caja(0f, H - 0.03f, 54f, 6.6f, 0.2f, 16.6f, pasto);
            Caja(-w0 / 2f - 1.6f, 0.82f * H + 0.12f, 40.4f, 3.6f, 0.22f, 10.8f, pasto, new(0f, -12f, 0f));
            Caja(w0 / 2f + 1.8f, 0.74f * H + 0.12f, 39.9f, 3.8f, 0.22f, 11.3f, pasto, new(0f, 11f, 0f));
            return g.Finish("LP_cascada_roca_v2_" + n);

            void Caja(float x, float y, float z, float sx, float sy, float sz, Color col, Vector3 giro = default) =>
                g.Box(P(x, y, M + z), new(sx, sy, sz), col, q * Turn.Euler(giro));
            void Piedra(int semilla, int lados, float x, float y, float z, float rx, float ry, float rz, Color col) =>
                g.Crown(P(x, y, M + z), new(rx, ry, rz), col, 7 * n + semilla, lados, false);
        }

        Mesh Agua()
        {
            const int TRAMOS = 14;
            var m = new CascadaAguaViva.MallaCascada();
            Vector3 fuente = P(0f, 0f, M + 62f) with { Y = alturaFuente + 0.3f }, tope = P(0f, 0f, M + 45.6f);
            Vector3 punto = fuente;
            float ancho = 3.5f, uv = 6f;

            // The stream comes down the hillside,
            for (int i = 1; i <= TRAMOS; i++)
            {
                float u = i / (float)TRAMOS;
                Vector3 p = Calc.Lerp(fuente, tope, u);
                // ...over every ridge in its way, and at last down to the pool on the rock.
                float suelo = SueloAlAncho(p) + 0.25f;
                p.Y = MathF.Max(suelo, H + 0.16f);
                if (u > 0.72f) p.Y = MathF.Max(suelo, Calc.Lerp(p.Y, H + 0.16f, (u - 0.72f) / 0.28f));
                Hasta(1, p, 5f * (0.7f + 0.3f * u), i == 1 ? 0f : 0.75f, 0.8f, 0f);
            }
            // Then it falls in three steps: pool or run, lip, fall.
            Hasta(2, P(0f, H + 0.18f, M + 32.95f), w1, 0.85f, 0.9f, 0f);
            Hasta(2, P(0f, H - 0.5f, M + 32.1f), w1 + 0.6f, 1f, 1f, 0.25f);
            Hasta(10, P(0f, 0.6f * H + 0.25f, M + 32.1f), w2, 1f, 1f, 0.9f);
            Hasta(2, P(0f, 0.6f * H + 0.2f, M + 25.45f), 1.1f * w2, 0.9f, 0.9f, 0f);
            Hasta(2, P(0f, 0.6f * H - 0.45f, M + 24.6f), w2 + 0.8f, 1f, 1f, 0.25f);
            Hasta(8, P(0f, 0.28f * H + 0.25f, M + 24.6f), w3, 1f, 1f, 0.9f);
            Hasta(2, P(0f, 0.28f * H + 0.2f, M + 19.95f), 1.1f * w3, 0.9f, 0.9f, 0f);
            Hasta(2, P(0f, 0.28f * H - 0.4f, M + 19.1f), w3 + 1f, 1f, 1f, 0.25f);
            Hasta(6, P(0f, -0.28f, M + 19.1f), w3 + 2.8f, 1f, 1f, 0.8f);
            return m.Finish("LP_cascada_aguaviva_" + n);

            void Hasta(int segs, Vector3 p, float a, float alfaIni, float alfaFin, float comba)
            {
                Vector3 antes = derecha * (ancho / 2f), ahora = derecha * (a / 2f);
                uv = m.Lamina(punto + antes, punto - antes, p + ahora, p - ahora, segs, uv, alfaIni, alfaFin, alPueblo, comba);
                (punto, ancho) = (p, a);
            }
        }

        void Efectos()
        {
            EspumaCascada.Crear(raiz, P(0f, 0.6f * H + 0.35f, M + 31.2f), P(0f, H + 0.4f, M + 32.4f), semPueblo + 17 * n, null, null);
            EspumaCascada.Crear(raiz, P(0f, 0.28f * H + 0.35f, M + 23.6f), P(0f, 0.6f * H + 0.4f, M + 24.9f), semPueblo + 17 * n + 5, null, null);
            EspumaCascada.Crear(raiz, P(0f, -0.23f, M + 17.6f), P(0f, 0.28f * H + 0.4f, M + 19.4f), semPueblo + 17 * n + 9, null, null);

            // Well before the sheets, which bulge: what rises behind them is lost.
            CascadaAguaViva.Rocio(raiz, P(0f, 0.6f * H + 0.3f, M + 30f), w2, 0.7f, semPueblo + 13 * n);
            CascadaAguaViva.Rocio(raiz, P(0f, 0.28f * H + 0.3f, M + 22.5f), w3, 0.85f, semPueblo + 13 * n + 1);
            CascadaAguaViva.Rocio(raiz, P(0f, -0.18f, M + 17f), w3 + 2f, 1.15f, semPueblo + 13 * n + 2);

            CascadaAguaViva.Espuma("EspumaRepisa", raiz, P(0f, 0.6f * H + 0.3f, M + 31.4f), 90f * n, w2 + 1.6f, 0.9f);
            CascadaAguaViva.Espuma("EspumaRepisa", raiz, P(0f, 0.28f * H + 0.3f, M + 23.9f), 90f * n, w3 + 1.6f, 1f);
            CascadaAguaViva.Espuma("EspumaPie", raiz, P(0f, -0.3f, M + 18.3f), 90f * n, w3 + 3.2f, 1.1f);
            Material poza = Fabrica.TranspTex(Fabrica.TexturaBocanada(), new(0.85f, 0.97f, 1f, 0.72f));
            Fabrica.PrimSinSombra(Shape.Quad, "PozaCascada", raiz, poza, P(0f, -0.24f, M + 17.4f), new(90f, 90f * n, 0f), new(w3 + 11f, 10f, 1f));
            AnillosPoza.Crear(raiz, P(0f, -0.22f, M + 17.2f), q, 0.3f * w3, 0.62f * w3, 3, semPueblo + 5 * n);
        }
    }
}

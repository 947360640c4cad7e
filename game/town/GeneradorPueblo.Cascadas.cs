namespace Kuvra;

// The four waterfalls that feed the river: a stream down the hillside, then three falls over a stepped rock. No draws.
public static partial class GeneradorPueblo
{
    /// <summary>One waterfall in a frame of its own: x runs across, y up, z outwards from the edge of the town.</summary>
    sealed class Cascada
    {
        const float Z_FUENTE = 62f;   // where the stream begins

        readonly Node raiz;
        readonly int n;
        readonly Vector3[] verticesLomas;
        readonly int[] triangulosLomas;
        readonly Quaternion giro;
        readonly Vector3 derecha, alPueblo;
        readonly float alturaFuente;

        // The rock, and the heights of its three steps
        readonly float anchoRoca, alto, medio, bajo;

        // Widths of the water where it leaves each step
        readonly float aguaAlta, aguaMedia, aguaBaja;

        public Cascada(Node raiz, int n, Vector3[] verticesLomas, int[] triangulosLomas)
        {
            (this.raiz, this.n, this.verticesLomas, this.triangulosLomas) = (raiz, n, verticesLomas, triangulosLomas);
            giro = Turn.Yaw(90f * n);
            derecha = giro.Apply(Vector3.UnitX);
            alPueblo = giro.Apply(-Vector3.UnitZ);

            int impar = n % 2;   // those are a little wider
            anchoRoca = LugarCascada.AnchoRoca(n);
            (aguaAlta, aguaMedia, aguaBaja) = (6f + impar, 8.5f + impar, 11f + 1.2f * impar);

            alturaFuente = Suelo(P(0f, 0f, Z_FUENTE));
            alto = Calc.Clamp(alturaFuente + 0.3f - 2.5f, 14f, 26f);
            (medio, bajo) = (0.6f * alto, 0.28f * alto);
        }

        /// <summary>From the waterfall's frame to the world.</summary>
        Vector3 P(float x, float y, float z) => giro.Apply(new Vector3(LugarCascada.Corrida(n, MITAD) + x, y, MITAD + z));

        float Suelo(Vector3 p) => KuvraLowPoly.HeightOnLandscape(verticesLomas, triangulosLomas, p.X, p.Z);

        /// <summary>The highest ground under the middle half of the stream.</summary>
        float SueloAlAncho(Vector3 p)
        {
            Vector3 lado = derecha * 1.5f;
            return MathF.Max(Suelo(p), MathF.Max(Suelo(p + lado), Suelo(p - lado)));
        }

        public void Construir()
        {
            // Landscape throws no shadows: under the low sun this rock alone would darken a quarter of the first town.
            KuvraLowPoly.Place("PromontorioCascada", raiz, Vector3.Zero, Roca()).Get<MeshDrawer>()!.Shadows = ShadowMode.Off;
            Mesh agua = Agua();
            // An opaque body behind the translucent sheet, so that no rock shines through the falls.
            KuvraLowPoly.Place("VolumenAguaCascada", raiz, giro.Apply(new Vector3(0f, 0f, 0.1f)) - new Vector3(0f, 0.03f, 0f), agua)
                .Get<MeshDrawer>()!.With(agua, Fabrica.Lit(new(0.52f, 0.8f, 0.9f)), ShadowMode.Off);
            new Node("CascadaLadera", raiz).Add<MeshDrawer>().With(agua, CascadaAguaViva.MatAgua(semPueblo + 31 * n), ShadowMode.Off);
            Efectos();
        }

        Mesh Roca()
        {
            Color clara = KuvraLowPoly.ColorRocaDeNivel(Campania.actual), oscura = (clara * 0.58f).WithAlpha(1f);
            Color media = Color.Lerp(clara, oscura, 0.45f), pasto = KuvraLowPoly.ColorPastoDeNivel(Campania.actual);
            float w = anchoRoca, h = alto, der = w / 2f, izq = -der;
            var g = new KuvraLowPoly.Geometry { Surface = Superficie.Agreste };

            //    x   top    z       width     depth  colour
            Pilar(0f, alto,  39.4f,  w,        13.2f, clara);    // top step
            Pilar(0f, medio, 29.05f, w + 2f,   7.5f,  media);    // middle step
            Pilar(0f, bajo,  22.55f, w + 3.5f, 5.5f,  oscura);   // low step

            // Dark lips, 4 cm proud of the rock, or they flicker
            Caja(new(0f, 0.80f * h - 0.5f, 33.11f), new(0.42f * w, 0.40f * h + 1f, 0.7f), oscura);
            Caja(new(0f, 0.44f * h - 0.5f, 25.61f), new(0.52f * w, 0.32f * h + 1f, 0.7f), oscura);

            //    x           top        z       width  depth  colour  turned
            Pilar(izq - 1.6f, 0.82f * h, 40.4f,  4f,    11.2f, media,  new(0f, -12f, 4f));   // upper shoulders
            Pilar(der + 1.8f, 0.74f * h, 39.9f,  4.2f,  11.7f, media,  new(0f, 11f, -4f));
            Pilar(izq - 2.2f, 0.54f * h, 29.05f, 3.2f,  8.5f,  oscura, new(0f, 18f, 0f));    // lower shoulders
            Pilar(der + 2.4f, 0.48f * h, 29.35f, 3f,    8f,    oscura, new(0f, -16f, 0f));
            Pilar(0f,         alto,      54f,    7f,    17f,   media);                       // ridge under the stream

            //     seed  sides  centre                                radii
            Piedra(1,    6,     new(izq + 2.0f, alto  + 1.2f, 43.0f), new(4.5f, 2.6f, 4.0f), clara);    // boulders on the top step
            Piedra(2,    5,     new(der - 2.5f, alto  + 1.0f, 40.0f), new(3.8f, 2.2f, 3.4f), media);
            Piedra(3,    6,     new(izq - 1.0f, medio + 1.0f, 27.3f), new(3.6f, 2.0f, 3.2f), media);    // on the middle one
            Piedra(4,    5,     new(der + 0.5f, bajo  + 0.9f, 22.0f), new(3.4f, 1.9f, 3.0f), oscura);   // on the low one
            Piedra(5,    6,     new(izq - 3.5f,         0.6f, 16.5f), new(4.2f, 2.4f, 3.6f), clara);    // in the river
            Piedra(6,    5,     new(der + 3.8f,         0.4f, 17.0f), new(3.4f, 1.8f, 3.0f), oscura);

            // Grass. It lies a little deeper where the stream runs over it.
            g.Surface = Superficie.Pasto;
            //   centre                                     size                          colour  turned
            Caja(new(0f, h - 0.03f, 39.8f),                 new(0.96f * w, 0.26f, 12.4f), pasto);                       // top step
            Caja(new(0f, h - 0.03f, 54f),                   new(6.6f, 0.2f, 16.6f),       pasto);                       // ridge
            Caja(new(izq - 1.6f, 0.82f * h + 0.12f, 40.4f), new(3.6f, 0.22f, 10.8f),      pasto,  new(0f, -12f, 0f));   // shoulders
            Caja(new(der + 1.8f, 0.74f * h + 0.12f, 39.9f), new(3.8f, 0.22f, 11.3f),      pasto,  new(0f, 11f, 0f));
            return g.Finish("LP_cascada_roca_v2_" + n);

            void Caja(Vector3 c, Vector3 tam, Color col, Vector3 euler = default) =>
                g.Box(P(c.X, c.Y, c.Z), tam, col, giro * Turn.Euler(euler));

            // From 1 m under the ground up to its top
            void Pilar(float x, float tope, float z, float ancho, float fondo, Color col, Vector3 euler = default) =>
                Caja(new(x, (tope - 1f) / 2f, z), new(ancho, tope + 1f, fondo), col, euler);

            void Piedra(int semilla, int lados, Vector3 c, Vector3 radios, Color col) =>
                g.Crown(P(c.X, c.Y, c.Z), radios, col, 7 * n + semilla, lados, conifer: false);
        }

        Mesh Agua()
        {
            const int TRAMOS = 14;
            var m = new CascadaAguaViva.MallaCascada();
            Vector3 fuente = P(0f, 0f, Z_FUENTE) with { Y = alturaFuente + 0.3f }, tope = P(0f, 0f, 45.6f);
            Vector3 punto = fuente;
            float ancho = 3.5f, uv = 6f;

            // The stream comes down the hillside over every ridge in its way, and at last down to the pool on the rock.
            for (int i = 1; i <= TRAMOS; i++)
            {
                float u = i / (float)TRAMOS;
                Vector3 p = Calc.Lerp(fuente, tope, u);
                float suelo = SueloAlAncho(p) + 0.25f;
                p.Y = MathF.Max(suelo, alto + 0.16f);
                if (u > 0.72f) p.Y = MathF.Max(suelo, Calc.Lerp(p.Y, alto + 0.16f, (u - 0.72f) / 0.28f));
                Hasta(1, p, 5f * (0.7f + 0.3f * u), alfaIni: i == 1 ? 0f : 0.75f, alfaFin: 0.8f, comba: 0f);
            }

            //    cuts  ends at                       width             alpha  to    bulge
            Hasta(2,    P(0f, alto  + 0.18f, 32.95f), aguaAlta,         0.85f, 0.9f, 0f);      // top pool
            Hasta(2,    P(0f, alto  - 0.50f, 32.10f), aguaAlta + 0.6f,  1f,    1f,   0.25f);   // lip
            Hasta(10,   P(0f, medio + 0.25f, 32.10f), aguaMedia,        1f,    1f,   0.9f);    // first fall
            Hasta(2,    P(0f, medio + 0.20f, 25.45f), 1.1f * aguaMedia, 0.9f,  0.9f, 0f);      // run
            Hasta(2,    P(0f, medio - 0.45f, 24.60f), aguaMedia + 0.8f, 1f,    1f,   0.25f);   // lip
            Hasta(8,    P(0f, bajo  + 0.25f, 24.60f), aguaBaja,         1f,    1f,   0.9f);    // second fall
            Hasta(2,    P(0f, bajo  + 0.20f, 19.95f), 1.1f * aguaBaja,  0.9f,  0.9f, 0f);      // run
            Hasta(2,    P(0f, bajo  - 0.40f, 19.10f), aguaBaja + 1f,    1f,    1f,   0.25f);   // lip
            Hasta(6,    P(0f,        -0.28f, 19.10f), aguaBaja + 2.8f,  1f,    1f,   0.8f);    // fall into the river
            return m.Finish("LP_cascada_aguaviva_" + n);

            void Hasta(int segs, Vector3 p, float anchoFin, float alfaIni, float alfaFin, float comba)
            {
                Vector3 antes = derecha * (ancho / 2f), ahora = derecha * (anchoFin / 2f);
                uv = m.Lamina(punto + antes, punto - antes, p + ahora, p - ahora, segs, uv, alfaIni, alfaFin, alPueblo, comba);
                (punto, ancho) = (p, anchoFin);
            }
        }

        /// <summary>Each table has a row for each fall, from the top down.</summary>
        void Efectos()
        {
            //     foot of the fall             its lip                     seed
            Hervor(P(0f, medio + 0.35f, 31.2f), P(0f, alto  + 0.4f, 32.4f), 0);
            Hervor(P(0f, bajo  + 0.35f, 23.6f), P(0f, medio + 0.4f, 24.9f), 5);
            Hervor(P(0f,        -0.23f, 17.6f), P(0f, bajo  + 0.4f, 19.4f), 9);

            // Well before the sheets, which bulge: what rises behind them is lost.
            //    place                       width          force  seed
            Rocio(P(0f, medio + 0.3f, 30.0f), aguaMedia,     0.7f,  0);
            Rocio(P(0f, bajo  + 0.3f, 22.5f), aguaBaja,      0.85f, 1);
            Rocio(P(0f,       -0.18f, 17.0f), aguaBaja + 2f, 1.15f, 2);

            //     name            place                       width             height
            Espuma("EspumaRepisa", P(0f, medio + 0.3f, 31.4f), aguaMedia + 1.6f, 0.9f);
            Espuma("EspumaRepisa", P(0f, bajo  + 0.3f, 23.9f), aguaBaja + 1.6f,  1f);
            Espuma("EspumaPie",    P(0f,        -0.3f, 18.3f), aguaBaja + 3.2f,  1.1f);

            Material poza = Fabrica.TranspTex(Fabrica.TexturaBocanada(), new(0.85f, 0.97f, 1f, 0.72f));
            Fabrica.PrimSinSombra(Shape.Quad, "PozaCascada", raiz, poza, P(0f, -0.24f, 17.4f),
                euler: new(90f, 90f * n, 0f), escala: new(aguaBaja + 11f, 10f, 1f));
            AnillosPoza.Crear(raiz, P(0f, -0.22f, 17.2f), giro, rMin: 0.3f * aguaBaja, rMax: 0.62f * aguaBaja, n: 3, semPueblo + 5 * n);

            void Hervor(Vector3 pie, Vector3 labio, int semilla) =>
                EspumaCascada.Crear(raiz, pie, labio, semPueblo + 17 * n + semilla, chorroA: null, chorroB: null);
            void Rocio(Vector3 pos, float ancho, float fuerza, int semilla) =>
                CascadaAguaViva.Rocio(raiz, pos, ancho, fuerza, semPueblo + 13 * n + semilla);
            void Espuma(string nombre, Vector3 pos, float ancho, float altura) =>
                CascadaAguaViva.Espuma(nombre, raiz, pos, 90f * n, ancho, altura);
        }
    }
}

namespace Kuvra;

// The belt around the block-built town: a river behind the lawn, then rows of mesas, each higher than the one before, with
// trees on top, a waterfall on every side, and the streets that run into tunnels.
public static partial class GeneradorPueblo
{
    /// <summary>The rows from the river outwards, metres.</summary>
    static readonly (float bajo, float alto, float celda)[] FILAS_CINTURON =
    [
        // top: lowest, highest; length of a cell
        ( 3.3f,  4.1f,  5.5f),
        ( 6.0f,  9.5f,  8.0f),
        (10.5f, 15.5f,  9.5f),
        (17.0f, 25.0f, 12.0f),
    ];

    const float ESTRATO = 1.7f;                                       // height of a layer of rock
    const float CAUDAL_Y = -0.42f, FONDO_RIO = -0.62f;                // river: surface and bed
    const float ANCHO_SALTO = 5f, ANCHO_SALTO_ROCA = 11f;             // waterfall and its rock
    static readonly float[] ALTOS_SALTO = [3.9f, 8.5f, 14f];          // steps of a waterfall by row

    static void CinturonDeBloques(Node mundo)
    {
        Node raiz = Fabrica.Vacio("Cinturon", mundo, Vector3.Zero);
        var copas = MaterialesDeCopa();
        for (int lado = 0; lado < 4; lado++)
        {
            var l = new LadoCinturon(lado);
            string clave = $"cinturon_{Calc.Round(4f * MITAD)}_{Calc.Round(10f * AnchoVial)}_{string.Join('_', l.Salidas)}_{lado}_";
            for (int fila = 0; fila < FILAS_CINTURON.Length; fila++)
            {
                int f = fila;
                Mesh mesetas = MallasDelPueblo.DeBloques(clave + f, b => l.Armar(b, f));
                PiezaBloques("Mesetas", raiz, Vector3.Zero, Vector3.Zero, mesetas, Fabrica.MatAtlas(), sombra: false);
            }
            l.Plantar(raiz, copas);
            l.Cascada(raiz);
        }

        float orilla = MITAD + 1.8f, roca = BocaTunelCalle + 0.4f;
        AnilloCuadrado(raiz, "LechoRio", orilla, roca, FONDO_RIO, 0.12f, Fabrica.Lit(new(0.21f, 0.45f, 0.46f)));
        AnilloCuadrado(raiz, "Muelle", MITAD + 1.7f, MITAD + 2.15f, -0.47f, 1f, Fabrica.Lit(new(0.72f, 0.69f, 0.62f)));
        AnilloAgua(raiz, orilla, roca, CAUDAL_Y);
        PuentesDeCalles(mundo);
    }

    /// <summary>A number that belongs to a cell of the belt.</summary>
    public static int HashCelda(int fila, int idx) => Calc.Abs(unchecked((idx * 73856093) ^ (fila * 19349663)));

    /// <summary>Ten greens, then two pink and two violet crowns; forest towns have needles instead of the greens.</summary>
    static Material[] MaterialesDeCopa()
    {
        Color[] agujas =
        [
            new(0.18f, 0.42f, 0.3f), new(0.24f, 0.5f, 0.33f), new(0.15f, 0.35f, 0.27f),
            new(0.21f, 0.46f, 0.31f), new(0.28f, 0.54f, 0.3f), new(0.13f, 0.32f, 0.24f),
        ];
        var verdes = verdesArbol.Select((verde, k) => Perfil == P_BOSQUE ? Agujas(agujas[k % agujas.Length]) : MatCopa(verde));
        return [.. verdes, .. copasRosa.Select(MatCopa), .. copasVioleta.Select(MatCopa)];

        static Material Agujas(Color c) => Fabrica.TexIA("agujas").Alive() ? Fabrica.LitIA("agujas", c, 1.5f, 1.5f) : MatCopa(c);
    }

    /// <summary>One side of the belt in a frame of its own: x along it, y up, z outwards from the middle of the town.</summary>
    sealed class LadoCinturon
    {
        readonly int lado;
        readonly Quaternion q;                              // from its frame to the town's
        readonly float salto;                               // where the waterfall comes down
        public readonly List<float> Salidas = [];           // streets that leave the town here
        readonly List<(Vector3 pos, int h)> arboles = [];   // tops that have room for a tree

        public LadoCinturon(int lado)
        {
            this.lado = lado;
            q = Turn.Yaw(90f * lado);
            // In the middle of a block, where no street comes out
            salto = LugarCascada.Corrida(lado, MITAD);
            salto = radioActual == 0 ? MathF.Sign(salto) * 15f : PASO * Calc.Round(salto / PASO);
            foreach (float c in CallesCoords)
                if (SaleCalle(q.Apply(new Vector3(c, 0f, MITAD)))) Salidas.Add(c);
            for (int fila = 0; fila < FILAS_CINTURON.Length; fila++) PorCelda(fila, Apuntar);
        }

        /// <summary>From the front of a row to the front of the next one.</summary>
        static (float desde, float hasta) Fondo(int fila)
        {
            float frente = MITAD + GapFila(fila) - (fila == 0 ? 4.75f : 4.25f);
            return (frente, fila == FILAS_CINTURON.Length - 1 ? frente + 14f : MITAD + GapFila(fila + 1) - 4.25f);
        }

        static float Alto(int fila, int h)
        {
            var (bajo, alto, _) = FILAS_CINTURON[fila];
            return bajo + (alto - bajo) * (h % 100) / 99f;
        }

        // ── where rock stands ───────────────────────────────────────────────
        /// <summary>Cuts what streets and waterfall leave of a row into cells of similar length.</summary>
        /// <param name="hacer">Gets the row, the cell's hash, and the x where it begins and ends.</param>
        void PorCelda(int fila, Action<int, int, float, float> hacer)
        {
            var (desde, hasta) = Fondo(fila);
            // Each side ends where the next one begins: the corners belong to one side only.
            float a = -hasta, fin = desde;
            var cortes = new List<(float desde, float hasta)>();
            if (fila < ALTOS_SALTO.Length) cortes.Add((salto - ANCHO_SALTO_ROCA / 2f, salto + ANCHO_SALTO_ROCA / 2f));
            float boca = AnchoVial / 2f + 2.65f;
            foreach (float c in Salidas)
                if (fila == 0) cortes.Add((c - boca, c + boca));
            cortes.Sort();
            int idx = 1000 * lado;
            foreach (var (c0, c1) in cortes)
            {
                Tramo(a, c0);
                a = c1;
            }
            Tramo(a, fin);

            void Tramo(float a0, float a1)
            {
                if (a1 - a0 < 0.3f) return;
                int n = Math.Max(1, Calc.Round((a1 - a0) / FILAS_CINTURON[fila].celda));
                for (int i = 0; i < n; i++, idx++)
                    hacer(fila, HashCelda(fila, idx), Calc.Lerp(a0, a1, i / (float)n), Calc.Lerp(a0, a1, (i + 1f) / n));
            }
        }

        void Apuntar(int fila, int h, float a0, float a1)
        {
            // The train needs the first row for itself.
            if (fila == 0 || h % 100 > 62) return;
            var (desde, hasta) = Fondo(fila);
            float x = Calc.Lerp(a0, a1, 0.3f + h % 13 / 30f), z = Calc.Lerp(desde, hasta, 0.3f + h % 7 / 15f);
            arboles.Add((q.Apply(new Vector3(x, Alto(fila, h), z)), h));
        }

        // ── rock ────────────────────────────────────────────────────────────
        public void Armar(Bloques b, int fila)
        {
            PorCelda(fila, (f, h, a0, a1) => Meseta(b, f, h, a0, a1));
            if (fila < ALTOS_SALTO.Length) RocaDelSalto(b, fila);
            if (fila > 0) return;
            // Behind the tunnels, up to the second row
            float frente = BocaTunelCalle + 7.2f, fin = Fondo(1).desde;
            foreach (float c in Salidas)
                Caja(b, new(c, 1.9f, (frente + fin) / 2f), new(AnchoVial + 5.3f, 4.2f, fin - frente + 0.3f), Roca(3), tapa: Verdor(0.18f));
        }

        /// <summary>The stone of the tunnels, dull enough for a whole hillside in the evening sun.</summary>
        static Color Roca(int h) => Paleta.Mix(PiedraTono(h), new(0.5f, 0.38f, 0.36f), 0.36f);

        /// <summary>Layers of rock that stand out and back in turn, under a slab of grass.</summary>
        void Meseta(Bloques b, int fila, int h, float a0, float a1)
        {
            var (desde, hasta) = Fondo(fila);
            // Whatever the row before hides need not be there.
            float alto = Alto(fila, h), pie = fila == 0 ? -0.8f : FILAS_CINTURON[fila - 1].bajo - 0.6f;
            float medio = (a0 + a1) / 2f, largo = a1 - a0, cara = desde + (fila == 0 ? 0f : h % 5 * 0.28f);
            int capas = Math.Max(1, Calc.Round((alto - pie) / ESTRATO));
            float grueso = (alto - pie) / capas;
            for (int k = 0; k < capas; k++)
            {
                float frente = cara - (((k + h) & 1) == 0 ? 0.22f : -0.12f);
                Color roca = Tono(Roca(h / 7 + k), 0.92f + h % 4 * 0.03f);
                Caja(b, new(medio, pie + (k + 0.5f) * grueso, (frente + hasta) / 2f), new(largo + 0.04f, grueso, hasta - frente + 0.5f), roca);
            }
            Color pasto = Verdor(0.16f + h % 6 * 0.035f);
            float borde = cara - 0.42f;
            Caja(b, new(medio, alto + 0.12f + h % 3 * 0.012f, (borde + hasta) / 2f), new(largo, 0.4f, hasta - borde + 0.5f), pasto);

            if (fila > 0 && h % 13 == 3)   // a pillar that the weather has left
                Caja(b, new(medio, alto + 1.6f, cara + 2.6f), new(2.6f, 3.2f, 2.4f), Roca(h), tapa: Paleta.Claro(pasto, 0.06f));
            else if (fila > 0 && h % 3 == 0)   // a boulder
                Caja(b, new(a0 + 0.3f * largo, alto + 0.6f, cara + 1.2f), new(1.3f, 0.7f, 1.1f), Roca(h + 1));
            else if (h % 3 == 1)   // a bush
                Caja(b, new(a0 + 0.7f * largo, alto + 0.55f, cara + 0.7f), new(1.2f, 0.65f, 0.9f), Verdor(0.42f));
        }

        void Caja(Bloques b, Vector3 centro, Vector3 tam, Color color, Color? tapa = null)
        {
            b.Caja(q.Apply(centro), q, tam, color);
            if (tapa is not { } pasto) return;
            b.Caja(q.Apply(centro with { Y = centro.Y + tam.Y / 2f + 0.1f }), q, new(tam.X + 0.3f, 0.3f, tam.Z + 0.3f), pasto);
        }

        // ── trees ───────────────────────────────────────────────────────────
        public void Plantar(Node raiz, Material[] copas)
        {
            foreach (var (pos, h) in arboles)
            {
                if (Perfil == P_BOSQUE || h % 2 == 0)
                {
                    PinoSuelto(raiz, pos, h, sombra: false).LocalScale *= 1.25f;
                    continue;
                }
                int cual = h / 11 % 100;
                Material copa = copas[cual < 84 ? cual % 10 : 10 + cual % 4];   // most are green, the rest in bloom
                Node arbol = Fabrica.Vacio("ArbolCinturon", raiz, pos);
                arbol.LocalScale = new(1.1f + h % 5 * 0.1f);
                arbol.Bloque("Tronco", Fabrica.LitIA("corteza", DecoUrbana.TRONCO, 0.45f, 1f), 0, 0.9, 0, 0.5, 1.9, 0.5);
                for (int i = 0; i < 2; i++)   // from afar two balls are enough
                {
                    var bola = RACIMOS_ARBOL[h / 3 % RACIMOS_ARBOL.Length][i];
                    Vector3 tam = new Vector3(1f, 0.86f, 1f) * (bola.tam * (1.25f - 0.2f * i));
                    Follaje(Fabrica.CuboR("Copa" + i, arbol, new(bola.x, bola.y, bola.z), tam, copa, ShadowMode.Off));
                }
            }
        }

        // ── waterfall ───────────────────────────────────────────────────────
        void RocaDelSalto(Bloques b, int fila)
        {
            var (desde, hasta) = Fondo(fila);
            float alto = ALTOS_SALTO[fila], pie = fila == 0 ? -0.8f : ALTOS_SALTO[fila - 1] - 0.4f;
            float medio = (desde + hasta) / 2f, fondo = hasta - desde + 0.5f;
            Caja(b, new(salto, (alto + pie) / 2f, medio + 0.25f), new(ANCHO_SALTO_ROCA + 0.05f, alto - pie, fondo), Roca(fila));
            const float ORILLA = (ANCHO_SALTO_ROCA - ANCHO_SALTO) / 2f;
            for (int s = -1; s <= 1; s += 2)
            {
                float xOrilla = salto + s * (ANCHO_SALTO + ORILLA) / 2f, xPenia = salto + s * (ANCHO_SALTO / 2f + 0.5f);
                Caja(b, new(xOrilla, alto + 0.2f, medio + 0.1f), new(ORILLA, 0.5f, fondo + 0.3f), Verdor(0.22f));    // bank of the stream
                Caja(b, new(xPenia, alto - 0.5f, desde - 0.25f), new(1.2f, 2f, 1.1f),             Roca(fila + 2));   // rock beside the lip
            }
        }

        public void Cascada(Node raiz)
        {
            Material quieta = Fabrica.Lit(new(0.5f, 0.8f, 0.9f));
            Node cascada = Fabrica.Vacio("Cascada" + lado, raiz, Vector3.Zero);
            cascada.LocalRotation = q;
            var viva = new CascadaAguaViva.MallaCascada();
            float uv = 6f;
            for (int fila = ALTOS_SALTO.Length - 1; fila >= 0; fila--)
            {
                var (desde, hasta) = Fondo(fila);
                float alto = ALTOS_SALTO[fila], abajo = fila == 0 ? CAUDAL_Y : ALTOS_SALTO[fila - 1] + 0.1f;
                float caida = alto + 0.14f - abajo, frente = desde - 0.62f, zArroyo = (desde + hasta) / 2f - 0.2f;
                //             name          material x      y                   z              width               height depth
                cascada.Bloque("Arroyo",     quieta,  salto, alto + 0.06f,       zArroyo,       ANCHO_SALTO,        0.16,  hasta - desde + 0.3f);
                cascada.Bloque("CuerpoAgua", quieta,  salto, abajo + caida / 2f, desde - 0.28f, ANCHO_SALTO - 0.1f, caida, 0.3);

                Material[] chorros =
                    [MatChorroCascada(ANCHO_SALTO, caida, alfa: 0.95f, escala: 1f), MatChorroCascada(ANCHO_SALTO, caida, alfa: 0.6f, escala: 1.8f)];
                for (int k = 0; k < chorros.Length; k++)
                    Fabrica.PrimSinSombra(Shape.Cube, "Chorro", cascada, chorros[k],
                        new(salto, abajo + caida / 2f, desde - 0.5f - 0.06f * k), Vector3.Zero, new(ANCHO_SALTO - 0.3f * k, caida, 0.03f));
                Vector3 pie = q.Apply(new Vector3(salto, abajo + 0.1f, desde - 1.3f)), labio = q.Apply(new Vector3(salto, alto + 0.1f, frente));
                EspumaCascada.Crear(cascada, pie, labio, semPueblo + 13 * lado + fila + 7, chorros[0], chorros[1]);
                // Along the top, where the highest stream fades in; then down, ever thinner, so that the jets show through
                float lomo = alto + 0.17f, alfaInicio = fila == ALTOS_SALTO.Length - 1 ? 0f : 0.7f;
                Tramo(y0: lomo, z0: hasta,  y1: lomo,          z1: frente, segs: 2, alfa0: alfaInicio, alfa1: 0.9f,  comba: 0f);
                Tramo(y0: lomo, z0: frente, y1: abajo + 0.05f, z1: frente, segs: 8, alfa0: 0.9f,       alfa1: 0.35f, comba: 0.35f);

                CascadaAguaViva.Espuma("Espuma", cascada, new(salto, abajo + 0.07f, desde - 1.2f), 0f, ANCHO_SALTO + 0.8f, 0.6f);
                CascadaAguaViva.Rocio(raiz, q.Apply(new Vector3(salto, abajo + 0.2f, desde - 1f)), ANCHO_SALTO, 0.7f, semPueblo + 13 * lado + fila);
            }
            Lamina("AguaViva", cascada, viva.Finish("CascadaBloques_" + lado), CascadaAguaViva.MatAgua(semPueblo + 31 * lado));

            void Tramo(float y0, float z0, float y1, float z1, int segs, float alfa0, float alfa1, float comba)
            {
                const float W = ANCHO_SALTO / 2f - 0.05f;
                uv = viva.Lamina(new(salto + W, y0, z0), new(salto - W, y0, z0), new(salto + W, y1, z1), new(salto - W, y1, z1),
                    segs, uv, alfa0, alfa1, -Vector3.UnitZ, comba);
            }
        }
    }
}

namespace Kuvra;

// The belt around the block-built town: a river behind the lawn, then rows of mesas, each higher than the one before, with
// trees on top, a waterfall on every side, and the streets that run into tunnels.
public static partial class GeneradorPueblo
{
    // Rows from the river outwards: lowest and highest top, and length of a cell, metres
    static readonly (float bajo, float alto, float celda)[] FILAS_CINTURON = [(3.3f, 4.1f, 5.5f), (6f, 9.5f, 8f), (10.5f, 15.5f, 9.5f), (17f, 25f, 12f)];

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
                PiezaBloques("Mesetas", raiz, Vector3.Zero, Vector3.Zero, mesetas, Fabrica.MatAtlas(), false);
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
        ReadOnlySpan<Color> agujas = [new(0.18f, 0.42f, 0.3f), new(0.24f, 0.5f, 0.33f), new(0.15f, 0.35f, 0.27f), new(0.21f, 0.46f, 0.31f), new(0.28f, 0.54f, 0.3f), new(0.13f, 0.32f, 0.24f)];
        var mats = new List<Material>();
        for (int k = 0; k < verdesArbol.Length; k++)
            mats.Add(Perfil != P_BOSQUE ? MatCopa(verdesArbol[k])
                : Fabrica.TexIA("agujas").Alive() ? Fabrica.LitIA("agujas", agujas[k % 6], 1.5f, 1.5f) : MatCopa(agujas[k % 6]));
        foreach (Color c in copasRosa) mats.Add(MatCopa(c));
        foreach (Color c in copasVioleta) mats.Add(MatCopa(c));
        return [.. mats];
    }

    /// <summary>One side of the belt in a frame of its own: x along it, y up, z outwards from the middle of the town.</summary>
    sealed class LadoCinturon
    {
        readonly int lado;
        readonly Quaternion q;
        readonly float salto;            // where the waterfall comes down
        public readonly List<float> Salidas = [];   // streets that leave the town here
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
            return (frente, fila == 3 ? frente + 14f : MITAD + GapFila(fila + 1) - 4.25f);
        }

        float Alto(int fila, int h)
        {
            var (bajo, alto, _) = FILAS_CINTURON[fila];
            return bajo + (alto - bajo) * (h % 100) / 99f;
        }

        // ── where rock stands ───────────────────────────────────────────────
        /// <summary>Cuts what streets and waterfall leave of a row into cells of similar length.</summary>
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
                for (int i = 0; i < n; i++, idx++) hacer(fila, HashCelda(fila, idx), Calc.Lerp(a0, a1, i / (float)n), Calc.Lerp(a0, a1, (i + 1f) / n));
            }
        }

        void Apuntar(int fila, int h, float a0, float a1)
        {
            // The train needs the first row for itself.
            if (fila == 0 || h % 100 > 62) return;
            var (desde, hasta) = Fondo(fila);
            arboles.Add((q.Apply(new Vector3(Calc.Lerp(a0, a1, 0.3f + h % 13 / 30f), Alto(fila, h), Calc.Lerp(desde, hasta, 0.3f + h % 7 / 15f))), h));
        }

        // ── rock ────────────────────────────────────────────────────────────
        public void Armar(Bloques b, int fila)
        {
            PorCelda(fila, (f, h, a0, a1) => Meseta(b, f, h, a0, a1));
            if (fila < ALTOS_SALTO.Length) RocaDelSalto(b, fila);
            if (fila > 0) return;
            // Behind the tunnels, up to the second row
            float frente = BocaTunelCalle + 7.2f, ancho = AnchoVial + 5.3f;
            foreach (float c in Salidas) Caja(b, c, 1.9f, (frente + Fondo(1).desde) / 2f, ancho, 4.2f, Fondo(1).desde - frente + 0.3f, Roca(3), Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.18f));
        }

        /// <summary>The stone of the tunnels, dull enough for a whole hillside in the evening sun.</summary>
        static Color Roca(int h) => Paleta.Mix(PiedraTono(h), new(0.5f, 0.38f, 0.36f), 0.36f);

        /// <summary>Layers of rock that stand out and back in turn, under a slab of grass.</summary>
        void Meseta(Bloques b, int fila, int h, float a0, float a1)
        {
            var (desde, hasta) = Fondo(fila);
            // Whatever the row before hides need not be there.
            float alto = Alto(fila, h), pie = fila == 0 ? -0.8f : FILAS_CINTURON[fila - 1].bajo - 0.6f, medio = (a0 + a1) / 2f, largo = a1 - a0;
            float retiro = fila == 0 ? 0f : h % 5 * 0.28f;
            int n = Math.Max(1, Calc.Round((alto - pie) / ESTRATO));
            float e = (alto - pie) / n;
            for (int k = 0; k < n; k++)
            {
                float sale = ((k + h) & 1) == 0 ? 0.22f : -0.12f, frente = desde + retiro - sale;
                Color roca = Tono(Roca(h / 7 + k), 0.92f + h % 4 * 0.03f);
                Caja(b, medio, pie + (k + 0.5f) * e, (frente + hasta) / 2f, largo + 0.04f, e, hasta - frente + 0.5f, roca);
            }
            Color pasto = Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.16f + h % 6 * 0.035f);
            float borde = desde + retiro - 0.42f;
            Caja(b, medio, alto + 0.12f + h % 3 * 0.012f, (borde + hasta) / 2f, largo, 0.4f, hasta - borde + 0.5f, pasto);

            // Here and there a boulder, a bush, or a pillar that the weather has left
            if (fila > 0 && h % 13 == 3) Caja(b, medio, alto + 1.6f, desde + retiro + 2.6f, 2.6f, 3.2f, 2.4f, Roca(h), Paleta.Claro(pasto, 0.06f));
            else if (h % 3 == 0 && fila > 0) Caja(b, a0 + 0.3f * largo, alto + 0.6f, desde + retiro + 1.2f, 1.3f, 0.7f, 1.1f, Roca(h + 1));
            else if (h % 3 == 1) Caja(b, a0 + 0.7f * largo, alto + 0.55f, desde + retiro + 0.7f, 1.2f, 0.65f, 0.9f, Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.42f));
        }

        void Caja(Bloques b, float x, float y, float z, float ancho, float alto, float fondo, Color c, Color? tapa = null)
        {
            b.Caja(q.Apply(new Vector3(x, y, z)), q, new(ancho, alto, fondo), c);
            if (tapa is { } t) b.Caja(q.Apply(new Vector3(x, y + alto / 2f + 0.1f, z)), q, new(ancho + 0.3f, 0.3f, fondo + 0.3f), t);
        }

        // ── trees ───────────────────────────────────────────────────────────
        public void Plantar(Node raiz, Material[] copas)
        {
            foreach (var (pos, h) in arboles)
            {
                if (Perfil == P_BOSQUE || h % 2 == 0)
                {
                    PinoSuelto(raiz, pos, h, false).LocalScale *= 1.25f;
                    continue;
                }
                int cual = h / 11 % 100;
                Material copa = copas[cual < 84 ? cual % 10 : 10 + cual % 4];
                Node arbol = Fabrica.Vacio("ArbolCinturon", raiz, pos);
                arbol.LocalScale = new(1.1f + h % 5 * 0.1f);
                arbol.Bloque("Tronco", Fabrica.LitIA("corteza", DecoUrbana.TRONCO, 0.45f, 1f), 0, 0.9, 0, 0.5, 1.9, 0.5);
                Vector4[] racimo = RACIMOS_ARBOL[h / 3 % 4];
                for (int e = 0; e < 2; e++)
                    Follaje(Fabrica.CuboR("Copa" + e, arbol, new(racimo[e].X, racimo[e].Y, racimo[e].Z), new Vector3(1f, 0.86f, 1f) * (racimo[e].W * (1.25f - 0.2f * e)), copa, ShadowMode.Off));
            }
        }

        // ── waterfall ───────────────────────────────────────────────────────
        void RocaDelSalto(Bloques b, int fila)
        {
            var (desde, hasta) = Fondo(fila);
            float alto = ALTOS_SALTO[fila], pie = fila == 0 ? -0.8f : ALTOS_SALTO[fila - 1] - 0.4f, medio = (desde + hasta) / 2f, fondo = hasta - desde + 0.5f;
            Caja(b, salto, (alto + pie) / 2f, medio + 0.25f, ANCHO_SALTO_ROCA + 0.05f, alto - pie, fondo, Roca(fila));
            // Banks to the left and right of the stream
            for (int s = -1; s <= 1; s += 2)
            {
                float ancho = (ANCHO_SALTO_ROCA - ANCHO_SALTO) / 2f;
                Caja(b, salto + s * (ANCHO_SALTO + ancho) / 2f, alto + 0.2f, medio + 0.1f, ancho, 0.5f, fondo + 0.3f, Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.22f));
                Caja(b, salto + s * (ANCHO_SALTO / 2f + 0.5f), alto - 0.5f, desde - 0.25f, 1.2f, 2f, 1.1f, Roca(fila + 2));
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
                float alto = ALTOS_SALTO[fila], abajo = fila == 0 ? CAUDAL_Y : ALTOS_SALTO[fila - 1] + 0.1f, caida = alto + 0.14f - abajo, frente = desde - 0.62f;
                cascada.Bloque("Arroyo", quieta, salto, alto + 0.06f, (desde + hasta) / 2f - 0.2f, ANCHO_SALTO, 0.16, hasta - desde + 0.3f);
                cascada.Bloque("CuerpoAgua", quieta, salto, abajo + caida / 2f, desde - 0.28f, ANCHO_SALTO - 0.1f, caida, 0.3);
                Material[] chorros = [MatChorroCascada(ANCHO_SALTO, caida, 0.95f, 1f), MatChorroCascada(ANCHO_SALTO, caida, 0.6f, 1.8f)];
                for (int k = 0; k < chorros.Length; k++)
                    Fabrica.PrimSinSombra(Shape.Cube, "Chorro", cascada, chorros[k],
                        new(salto, abajo + caida / 2f, desde - 0.5f - 0.06f * k), Vector3.Zero, new(ANCHO_SALTO - 0.3f * k, caida, 0.03f));
                Vector3 pie = q.Apply(new Vector3(salto, abajo + 0.1f, desde - 1.3f)), labio = q.Apply(new Vector3(salto, alto + 0.1f, frente));
                EspumaCascada.Crear(cascada, pie, labio, semPueblo + 13 * lado + fila + 7, chorros[0], chorros[1]);
                Tramo(alto + 0.17f, hasta, alto + 0.17f, frente, 2, fila == 2 ? 0f : 0.7f, 0.9f, 0f);
                Tramo(alto + 0.17f, frente, abajo + 0.05f, frente, 8, 0.9f, 0.35f, 0.35f);   // ever thinner: the jets show through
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

    // ── what carries the train ──────────────────────────────────────────────
    /// <summary>Sleepers, a pair of posts under every third piece of track, and four towers of stone.</summary>
    static void PilaresDeBloques(Bloques b)
    {
        const float ALTO = 4.2f, DEBAJO = 0.83f;   // of a post, and from the rails down to its top
        float P = PerimetroAnilloTren();
        int n = ArcosVia();
        for (int i = 0; i < n; i++)
        {
            var c = new Cuerda(i, n, P);
            for (int k = 0; k < 4; k++) b.Caja(c.Medio + (k - 1.5f) * c.Largo / 4f * c.Adelante - new Vector3(0f, 0.2f, 0f), c.Giro, new(3.6f, 0.2f, 0.34f), (k & 1) == 0 ? TABLA : VIGA);
        }
        b.Tile(Celda.Tablas);
        for (int i = 0; i < n; i += 3)
        {
            var c = new Cuerda(i, n, P);
            for (int s = -1; s <= 1; s += 2) b.Caja(c.Medio + 2.05f * s * c.Lateral - new Vector3(0f, DEBAJO + ALTO / 2f, 0f), c.Giro, new(0.5f, ALTO, 0.5f), VIGA);
        }
        b.Tile(Celda.Sillares);
        for (int k = 0; k < 4; k++)
        {
            var c = new Cuerda((int)(n * (k + 0.5f) / 4f), n, P);
            for (int s = -1; s <= 1; s += 2)
            {
                b.Caja(c.Medio + 3.1f * s * c.Lateral - new Vector3(0f, 1.9f, 0f), c.Giro, new(1.3f, 6.6f, 1.3f), uHormigon);
                b.Caja(c.Medio + 3.1f * s * c.Lateral + new Vector3(0f, 1.5f, 0f), c.Giro, new(1.6f, 0.3f, 1.6f), Tono(uHormigon, 0.85f));
            }
        }
        b.TileOff();
    }
}

/*
 * Plants the greenery of the town in three passes: beds along the outline of the rectangles in
 * BloqueosPeaton, clusters and grass scattered over the blocks, and a few separate bushes of leaf
 * cards. The first two write boxes into a shared Bloques, while the cards go straight onto the
 * world node. Where a plant stands and how it looks comes from HashFlor over its position and
 * index, not from a running random stream, so a skipped plant leaves the others as they were.
 * BloqueosPeaton has to be filled beforehand, since the beds and the card bushes follow that list.
 */
namespace Kuvra;

// Gardens of the block-built town: flowers, bushes and grass of small boxes, all in one mesh.
public static partial class GeneradorPueblo
{
    const float CANTERO_MIN = 1.5f, CANTERO_MAX = 16f;   // sides of what gets flowers around it
    const int ARBUSTOS_MAX = 10;                         // of leaf cards
    const int FLOR_AL_AZAR = -1, FLOR_HUESO = 4;         // in place of a colour of the palette, and its white one

    /// <summary>
    /// The order counts: FLOR_HUESO is an index into this array, so the bone white entry has to
    /// stay at place 4. A change of length also shifts the colours that h picks.
    /// </summary>
    public static readonly Color[] FLORES_PALETA =
        [Paleta.Coral, Paleta.Crema, Paleta.Mix(Paleta.Coral, Paleta.Magenta, 0.5f), Paleta.Claro(Paleta.Violeta, 0.18f), Paleta.Hueso, Paleta.Naranja];
    public static readonly Color[] VERDES_ARBUSTO =
        [Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.25f), Paleta.Menta, Paleta.VerdeAgua, Paleta.Mix(Paleta.Menta, Paleta.Crema, 0.3f)];

    static readonly Color TALLO_CAJA = Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.5f);

    static void SembrarFloresDeBloques(Node mundo, int radio)
    {
        // Written only inside the builder below, so the log shows 0 if DeBloques returns a mesh
        // without running it.
        int plantadas = 0;
        // A town of the tour may share seed and size with one of the campaign, but not its houses and water.
        string gira = Campania.modoDevastacion ? "_gira" : "";
        Mesh malla = MallasDelPueblo.DeBloques($"flores2_{semPueblo}_{radio}{gira}", b => plantadas = FloresDeBorde(b) + FloresDeCampo(b, radio));
        Log.Info($"[FLORES] plantadas={plantadas} verts={malla.VertexCount} bloqueos={BloqueosPeaton.Count} radio={radio} perfil={Perfil}");
        PiezaBloques("Flores", mundo, Vector3.Zero, Vector3.Zero, malla, Fabrica.MatAtlas(), sombra: false);

        // Looks at every third rectangle. The limit counts bushes really placed, so a rejected
        // spot doesn't use up one of the ten.
        for (int i = 0, puestos = 0; i < BloqueosPeaton.Count && puestos < ARBUSTOS_MAX; i += 3)
        {
            RectSuelo r = BloqueosPeaton[i];
            int h = HashFlor(r.ZMax + 1.7f * r.XMin, 9.1f, i);
            if (!EsCantero(r) || h % 3 != 0) continue;
            // h % 5 picks one of five even points from 0.6 before the left edge to 0.6 past the
            // right one, and an odd h takes the ZMax side. With Ancho 4 and h 42, x is XMin - 0.6
            // + 2.6, the middle of the side, and z is ZMin - 0.7.
            float x = r.XMin - 0.6f + (r.Ancho + 1.2f) * 0.25f * (h % 5), z = (h & 1) != 0 ? r.ZMax + 0.7f : r.ZMin - 0.7f;
            if (!Sembrable(x, z)) continue;
            ArbustoCards(mundo, new(x, 0f, z), h % 4 * 0.12f + 0.8f, h);
            puestos++;
        }
    }

    /// <summary>
    /// Both sides must lie within the limits, ends included: something 0.4 by 10 gets no bed,
    /// however long it is.
    /// </summary>
    static bool EsCantero(RectSuelo r) => r.Ancho is >= CANTERO_MIN and <= CANTERO_MAX && r.Fondo is >= CANTERO_MIN and <= CANTERO_MAX;
    /// <summary>
    /// Keeps the last 2 metres before MITAD bare on all four sides of the town.
    /// </summary>
    static bool Sembrable(float x, float z) => MathF.Abs(x) <= MITAD - 2f && MathF.Abs(z) <= MITAD - 2f && !EsAguaEnMundo(x, z);

    /// <summary>Along a path half a metre around everything that stands in the way.</summary>
    static int FloresDeBorde(Bloques b)
    {
        int plantadas = 0;
        for (int indice = 0; indice < BloqueosPeaton.Count; indice++)
        {
            RectSuelo r = BloqueosPeaton[indice];
            if (!EsCantero(r)) continue;
            float ancho = r.Ancho, fondo = r.Fondo;
            // About one plant for every 1.8 metres of width plus depth. A 4 by 4 bed works out at
            // 4.4 and gets 4; from roughly 16 metres together the cap of 9 holds.
            int cuantas = Calc.Clamp(Calc.Round(0.55f * (ancho + fondo)), 3, 9);
            for (int i = 0; i < cuantas; i++)
            {
                int h = HashFlor(r.XMin + r.ZMin, 3.7f * i, indice);
                // Splits the outline into cuantas equal stretches and puts plant i at 0 to 0.6 of
                // its own, so the plants stay in order and andado stays below the full perimeter.
                // The cases below unroll that distance side by side. In a 4 by 4 bed with 4
                // plants, i = 1 and h % 7 = 3 give 16 * 1.3 / 4 = 5.2, which is 1.2 along the
                // second side: XMax + 0.5, ZMin + 1.2.
                float andado = 2f * (ancho + fondo) * (h % 7 * 0.1f + i) / cuantas;
                var (x, z) = andado < ancho ? (r.XMin + andado, r.ZMin - 0.5f)
                    : andado < ancho + fondo ? (r.XMax + 0.5f, r.ZMin + andado - ancho)
                    : andado < 2f * ancho + fondo ? (r.XMax - (andado - ancho - fondo), r.ZMax + 0.5f)
                    : (r.XMin - 0.5f, r.ZMax - (andado - 2f * ancho - fondo));
                if (!Sembrable(x, z)) continue;
                // Three values of h in four make a flower. The lowest two bits are spent on that
                // choice, so h / 4 goes on to decide the looks.
                if ((h & 3) != 0) Flor(b, x, z, h / 4, FLOR_AL_AZAR);
                else Arbusto(b, x, z, h / 4);
                plantadas++;
            }
        }
        return plantadas;
    }

    /// <summary>Clusters on the blocks, in some parts of the town more than in others.</summary>
    static int FloresDeCampo(Bloques b, int radio)
    {
        int plantadas = 0;
        for (int gx = -radio; gx <= radio; gx++)
            for (int gz = -radio; gz <= radio; gz++)
            {
                if ((gx, gz) == (0, 0) || ZonaDe(gx, gz, radio) is Z_CANCHA or Z_AGUA or Z_CLUB) continue;
                float cx = PASO * gx, cz = PASO * gz;
                // The noise is read at 0.021 of the position, so nearby blocks tend to agree and
                // lush ones lie in patches. A lush block tries 3 to 5 clusters; another tries one
                // and, further down, three loose tufts that aren't counted.
                bool frondosa = Noise.At(0.021f * cx + 11f, 0.021f * cz + 3f) >= 0.35f;
                int matas = frondosa ? HashFlor(cx, cz, 5) % 3 + 3 : 1;
                for (int k = 0; k < matas; k++)
                {
                    int h = HashFlor(cx + 31.7f * k, cz - 23.3f * k, k);
                    var (x, z) = EnManzana(cx, cz, h);
                    if (LugarDeFlor(x, z, margen: 0.6f)) plantadas += MataDeFlores(b, x, z, h, frondosa);
                }
                if (frondosa) continue;
                for (int k = 0; k < 3; k++)
                {
                    int h = HashFlor(cx - 12.9f * k, cz + 7.7f * k, k + 40);
                    var (x, z) = EnManzana(cx, cz, h);
                    if (LugarDeFlor(x, z, margen: 0.3f)) PastoAlto(b, x, z, h);
                }
            }
        return plantadas;

        // Takes two pairs of decimal digits of h, one per axis, and spreads them from -7.5 to 7.35
        // around the middle of the block. For h 2575 the pairs are 75 and 25, so the point is cx +
        // 3.75, cz - 3.75.
        static (float, float) EnManzana(float cx, float cz, int h) =>
            (cx + (h % 100 / 100f - 0.5f) * 15f, cz + (h / 100 % 100 / 100f - 0.5f) * 15f);
    }

    /// <summary>
    /// margen is the clearance asked of EnBloqueo: 0.6 for the middle of a cluster, whose plants
    /// spread out from it, and 0.3 for a single flower or a loose tuft.
    /// </summary>
    static bool LugarDeFlor(float x, float z, float margen) => !EnBloqueo(x, z, margen) && Sembrable(x, z);

    /// <summary>One cluster: maybe a bush, a tuft of grass, and flowers around them. Returns how many it planted, the grass aside.</summary>
    static int MataDeFlores(Bloques b, float x, float z, int h, bool frondosa)
    {
        int plantadas = 0;
        if (frondosa && h % 5 <= 1)
        {
            Arbusto(b, x, z, h / 7);
            plantadas++;
        }
        PastoAlto(b, x + 0.35f, z - 0.28f, h / 3);
        // Industrial towns stop at bush and grass, so the result here is 0 or 1.
        if (Perfil == P_INDUSTRIAL) return plantadas;

        int flores = frondosa ? h % 4 + 3 : 2;
        for (int j = 0; j < flores; j++)
        {
            // Each flower gets a number of its own for place and shape. It is tested again because
            // it stands off from the middle that the caller tested.
            int hFlor = HashFlor(3.1f * x + 7.7f * j, 1.7f * z, j + 13);
            Vector3 p = EnRedondo(hFlor % 8 * 0.09f + 0.45f, hFlor % 12 * 30f, 0f) + new Vector3(x, 0f, z);
            if (!LugarDeFlor(p.X, p.Z, margen: 0.3f)) continue;
            // The usual colour hangs on h, the number of the whole cluster, so its flowers match;
            // those whose hFlor ends in two zero bits turn bone white instead.
            Flor(b, p.X, p.Z, hFlor / 5, (hFlor & 3) != 0 ? h % FLORES_PALETA.Length : FLOR_HUESO);
            plantadas++;
        }
        return plantadas;
    }

    // ── plants ──────────────────────────────────────────────────────────────
    /// <param name="colIdx">Below 0 the number h decides the colour, too.</param>
    public static void Flor(Bloques b, float x, float z, int h, int colIdx)
    {
        // h must not be negative when it picks the colour, as the remainder would then be a
        // negative index. A colIdx past the end wraps round.
        Color c = FLORES_PALETA[(colIdx < 0 ? h : colIdx) % FLORES_PALETA.Length];
        // Stems run from 0.16 to 0.384 and heads from 0.1 to 0.196. For h 100 the stem is 0.37,
        // the head 0.172 and the turn 60 degrees, and h % 3 = 1 picks the bud below.
        float tallo = h % 17 * 0.014f + 0.16f, g = h % 13 * 0.008f + 0.1f, rumbo = h % 24 * 15f;   // g: size of the head
        //     centre                            turn                                        size
        b.Caja(new(x, tallo / 2f, z),            new Vector3(0f, rumbo, (h % 9 - 4) * 1.6f), new(0.05f, tallo, 0.05f), TALLO_CAJA);                // stem
        b.Caja(new(x + 0.07f, 0.45f * tallo, z), new Vector3(0f, rumbo, -34f),               new(0.14f, 0.03f, 0.07f), Tono(TALLO_CAJA, 1.15f));   // leaf

        switch (h % 3)
        {
            case 0:
                Corola(sube: 0.06f,  giro: 0f,  new(0.7f * g, 0.09f, 0.7f * g), Tono(c, 0.8f));   // cup of an open flower
                // Two strips crossed at right angles give four petals, each strip reaching out on
                // both sides of the cup.
                Corola(sube: 0.055f, giro: 0f,  new(2.1f * g, 0.06f, 0.8f * g), c);               // its petals
                Corola(sube: 0.055f, giro: 90f, new(2.1f * g, 0.06f, 0.8f * g), c);
                break;
            case 1:
                Corola(sube: 0.65f * g, giro: 0f, new(0.85f * g, 1.3f * g, 0.85f * g), c);                // bud
                Corola(sube: 1.28f * g, giro: 0f, new(0.6f * g, 0.22f * g, 0.6f * g),  Tono(c, 1.25f));   // its tip
                break;
            default:
                Corola(sube: 0.5f * g, giro: 45f, new(g, 0.9f * g, g),                 c);               // cube flower
                Corola(sube: g,        giro: 0f,  new(0.35f * g, 0.3f * g, 0.35f * g), Tono(c, 1.3f));   // its cap
                break;
        }

        // sube counts from the top of the stem to the middle of the part. The stem's lean, at most
        // 6.4 degrees, is left out of the sum, so the head sits straight above the root.
        void Corola(float sube, float giro, Vector3 tam, Color color) =>
            b.Caja(new(x, tallo + sube, z), new Vector3(0f, rumbo + giro, 0f), tam, color);
    }

    /// <summary>
    /// Three to six overlapping boxes on a trunk, with berries for two values of h in five. Widths
    /// run from 0.42 to 0.992, and the height is 0.55 to 0.85 of the width. h 51 gives width 0.55,
    /// height 0.3575, no lobes and three berries. h must not be negative, since it also indexes the
    /// greens.
    /// </summary>
    public static void Arbusto(Bloques b, float x, float z, int h)
    {
        b.Caja(new(x, 0.06f, z), new(0.09f, 0.14f, 0.09f), new(0.42f, 0.3f, 0.2f));   // trunk
        Color verde = VERDES_ARBUSTO[h % VERDES_ARBUSTO.Length];
        float ancho = h % 23 * 0.026f + 0.42f, alto = ancho * (h % 7 * 0.05f + 0.55f), rumbo = h % 36 * 10f;
        //    centre                     size
        Bulto(new(0f, 0.52f, 0f),        new(1f, 1f, h % 5 * 0.06f + 0.85f), tono: 1f,    giro: 0f);    // body
        Bulto(new(0f, 0.52f, 0f),        new(0.82f, 0.92f, 0.82f),           tono: 1.04f, giro: 45f);   // cross body
        Bulto(new(0.08f, 0.95f, -0.06f), new(0.5f, 0.34f, 0.5f),             tono: 1.18f, giro: 20f);   // crown
        if (h % 3 > 0)
        {
            Bulto(new(0.42f, 0.3f, -0.24f), new(0.55f, 0.55f, 0.5f), tono: 1.1f,  giro: 35f);   // side lobes
            Bulto(new(0.42f, 0.3f, -0.24f), new(0.45f, 0.5f, 0.42f), tono: 0.98f, giro: 80f);
        }
        if (h % 3 == 2)
            Bulto(new(-0.34f, 0.32f, 0.26f), new(0.48f, 0.48f, 0.44f), tono: 0.88f, giro: -28f);   // back lobe

        int bayas = h % 5 <= 1 ? h % 2 + 2 : 0;
        for (int i = 0; i < bayas; i++)
        {
            // A step of 2.4 radians, about 137.5 degrees, keeps two or three berries well apart
            // round the bush.
            float angulo = 0.7f * h + 2.4f * i, radio = 0.3f * ancho;
            Vector3 centro = new(x + radio * Calc.Cos(angulo), alto * ((i & 1) * 0.2f + 0.85f), z + radio * Calc.Sin(angulo));
            // h % 5 is already 0 or 1 here, so h / 5 is what still varies; the berries of one bush
            // share their colour.
            b.Caja(centro, new((i & 1) * 0.02f + 0.075f, 0.08f, 0.075f), FLORES_PALETA[h / 5 % FLORES_PALETA.Length]);
        }

        // Centre and size are shares of the bush's own width and height.
        void Bulto(Vector3 centro, Vector3 tam, float tono, float giro)
        {
            Vector3 escala = new(ancho, alto, ancho);
            // rumbo turns each box about its own middle, while the offsets stay along x and z, so
            // the lobes keep to the same sides whatever the heading.
            b.Caja(new Vector3(x, 0f, z) + centro * escala, new Vector3(0f, rumbo + giro, 0f), tam * escala, Tono(verde, tono));
        }
    }

    /// <summary>A tuft of three blades.</summary>
    public static void PastoAlto(Bloques b, float x, float z, int h)
    {
        Color verde = Verdor(h % 3 * 0.06f + 0.4f);
        for (int i = 0; i < 3; i++)
        {
            // The factors 1, 13, 7 and 5 leave different remainders for the three blades, so no
            // two in a tuft share height, offset in z, turn or lean. Heights run from 0.32 to
            // 0.495.
            float alto = (h + i) % 6 * 0.035f + 0.32f;
            Vector3 centro = new((i - 1) * 0.09f + x, alto / 2f, ((h + 13 * i) % 5 - 2) * 0.045f + z);
            Vector3 euler = new(0f, (h + 7 * i) % 12 * 30f, ((h + 5 * i) % 9 - 4) * 3.5f);
            b.Caja(centro, euler, new(0.07f, alto, 0.07f), Tono(verde, 0.92f + 0.07f * i));
        }
    }
}

/*
 * Turns a height, and for the tower a seed, into cached meshes of tall town buildings. The public
 * methods put the numbers that a shape depends on into the key for Cached and pass along a builder
 * that fills a Geometry, so a builder must not depend on anything its key leaves out. The builders
 * hand lists of Trozo rows to Geometry.Poner; a Sup row sets the surface for the rows after it, so
 * their order matters. The tower needs a second mesh for its glass, which has a material of its
 * own.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// Office tower, building site, and the neon sign of the hotel.
public static partial class KuvraLowPoly
{
    static Material? vidrioArquitectonico;

    static Material VidrioArquitectonico()
    {
        // The static field can outlast the material it refers to, so Alive is asked rather than a
        // plain null test, and a lost material is made anew.
        if (vidrioArquitectonico.Alive()) return vidrioArquitectonico;
        var m = new Material(Fabrica.Lit(Color.White)) { Name = "VidrioArquitectonico", Smoothness = 0.25f, Metallic = 0f };
        m.SetTexture("_BaseMap", Texture.White);
        m.SetFloat("_ReflectiveGlass", 1f);
        return vidrioArquitectonico = m;
    }

    // ── office tower ────────────────────────────────────────────────────────
    const int CON_PILASTRAS = 1, VERDOSA = 2;   // variants; the first has nothing of its own

    public static Node GlassBuilding(Node parent, Vector3 pos, int seed, float height)
    {
        // Masking off the sign bit keeps the variant within 0 to 2 for negative seeds too. Six
        // seeds in a row share a variant: 0 to 5 give 0, 6 to 11 give 1, 12 to 17 give 2, and 18
        // starts again at 0.
        int pisos = Pisos(height, PISO_EDIFICIO, minimo: 2, maximo: 7), variante = (seed & int.MaxValue) / 6 % 3;
        Node torre = Place("Edificio", parent, pos, Cached($"LP_oficina_estructura_{pisos}_{variante}", g => ArmarTorre(g, pisos, variante)));
        // Frame and glass are built from the same storey count and variant, so the panes meet the
        // beams and mullions; change the two keys together.
        Mesh cortina = Cached($"LP_oficina_vidrio_{pisos}_{variante}", g => ArmarCortina(g, pisos, variante));
        AgroPieza("MuroCortinaVidriado", torre, cortina, VidrioArquitectonico());
        return torre.Tragable("Edificio");
    }

    static void ArmarTorre(Geometry g, int pisos, int variante)
    {
        // The height is a whole number of storeys, not the height asked for, so the last floor
        // beam lies exactly at h, where the roof slab begins.
        float h = pisos * PISO_EDIFICIO;
        // An empty list makes the pilaster row below add nothing for the other variants.
        double[] pilastras = variante == CON_PILASTRAS ? [-1.6, 1.6] : [];
        // Rows inside Cuatro are written for the +z side only and serve all four sides. The plant
        // room reaches from h + 0.17 to h + 1.17, so its foot is sunk into the slab, which ends at
        // h + 0.3.
        g.Poner(
        [
            Sup(Superficie.Liso),
            //                                 centre                                    size
            Cubo(                              0,             0.18,               0,     5.15,  0.36, 5.15,  Trim * 0.8f),               // base
            Cubo(                              0,             h + 0.15,           0,     5.2,   0.3,  5.2,   Iron),                      // roof slab
            Cubo(                              0.5,           h + 0.67,          -0.5,   2,     1,    2,     Rgb(0.59, 0.63, 0.63)),     // plant room
            .. Cuatro(_ =>
            [
                .. Serie(7, j => [Cubo(        0.8 * (j - 3), h / 2,              2.49,  0.065, h,    0.09,  Rgb(0.37, 0.43, 0.44))]),   // mullions
                .. Serie(pisos + 1, j => [Cubo(0,             PISO_EDIFICIO * j,  2.49,  4.95,  0.1,  0.1,   Iron)]),                    // floor beams
                .. Cada(pilastras, x => [Cubo( x,             h / 2,              2.57,  0.14,  h,    0.23,  Trim)]),                    // pilasters
                Cubo(                          2.47,          h / 2,              2.47,  0.12,  h,    0.12,  Iron),                      // corner post
            ]),
            Cubo(                              0,             2.28,               2.88,  2.65,  0.12, 1.1,   Iron),                      // canopy
            Cubo(                              0,             1.12,               2.51,  1.35,  2.18, 0.1,   Glass * 0.72f),             // door
            Cubo(                              0,             1.12,               2.59,  0.07,  2.16, 0.06,  Trim),                      // door bar
        ]);
    }

    /// <summary>The curtain wall: paler towards the top, and no pane quite like its neighbour.</summary>
    static void ArmarCortina(Geometry g, int pisos, int variante)
    {
        Color tinte = variante == VERDOSA ? Rgb(0.38, 0.56, 0.57) : Rgb(0.34, 0.51, 0.63), cielo = Rgb(0.71, 0.78, 0.8);
        g.Poner(
        [
            Sup(Superficie.Liso),
            .. Cuatro(k => Serie(pisos, j => Serie(6, i =>
            {
                // A sine of storey, bay and side stands in for chance: it shifts the brightness by
                // at most 0.045 either way and gives the same panes at each rebuild, with no
                // random draw.
                float n = 0.045f * Calc.Sin(0.8f * j + 1.7f * i + k);
                // The shift has alpha 0, so the tint's own alpha stays. The share of sky grows
                // with the storey: of five storeys the lowest gets 0 and the top one 0.22 * 4 / 5
                // = 0.176.
                Color pano = Color.Lerp(tinte + new Color(n, n, n, 0f), cielo, 0.22f * j / pisos);
                // Panes are centred between the mullions, which stand at -2.4, -1.6 and so on to
                // 2.4: the first pane is at -2, and 0.735 is the 0.8 spacing less a mullion's
                // 0.065. A new spacing has to be changed in both builders.
                return [Cubo(0.8 * i - 2, PISO_EDIFICIO * j + 1.28, 2.435,  0.735, 2.48, 0.045,  pano)];   // pane
            }))),
        ]);
    }

    // ── building site ───────────────────────────────────────────────────────
    public static Node Construction(Node parent, Vector3 pos, int seed, float height)
    {
        // The storey count is all that the mesh depends on, so it alone completes the key.
        int pisos = Pisos(height, porPiso: 2.8f, minimo: 3, maximo: 6);
        return Place("Edificio", parent, pos, Cached("LP_obra_" + pisos, g => ArmarObra(g, pisos))).Tragable("Edificio");
    }

    static void ArmarObra(Geometry g, int pisos)
    {
        const double PISO_OBRA = 2.5;
        Color hormigon = Rgb(0.64, 0.64, 0.60), ladrillo = Rgb(0.67, 0.40, 0.28), amarillo = Rgb(0.88, 0.65, 0.22);
        // Runs once more than there are storeys, because the last pass lays only the top slab.
        for (int i = 0; i <= pisos; i++)
        {
            double a = PISO_OBRA * i;
            g.Surface = Superficie.Yeso;
            g.Poner(Cubo(0, a + 0.13, 0,  4.9, 0.26, 4.9,  hormigon));   // slab
            // Six pillars a storey, three on each long side; the ones under the top slab also get
            // a starter bar.
            if (i < pisos) g.Poner(Cada([-2.1, 0, 2.1], x => Par(s => Pilar(x, a, 2.1 * s, ultimo: i == pisos - 1))));
            if (i <= 1) g.Poner(Cubo(-1.9, a + 0.85, 0,  0.22, 1.45, 4,  ladrillo));   // side wall
            if (i == 0) g.Poner(Cubo(0.8, 0.62, -2.15,  2.3, 0.98, 0.2,  ladrillo));   // back wall
        }
        // Each storey starts by going back to the smooth surface, since the one before it ended on
        // wood for its plank.
        g.Poner(Serie(pisos, i =>   // scaffold
        {
            double a = PISO_OBRA * i;
            return
            [
                Sup(Superficie.Liso),
                //             sides  centre / from               size / to                 radius
                .. Par(s => [Tubo(6,   2.48 * s, a,        2.65,  2.48 * s, a + 2.5, 2.65,  0.035,  Iron)]),                  // uprights
                Tubo(             6,  -2.48,     a,        2.65,  2.48,     a + 2.5, 2.65,  0.028,  Iron),                    // brace
                Sup(Superficie.Madera),
                Cubo(                  0,        a + 0.45, 2.58,  4.9,      0.1,     0.45,          Rgb(0.66, 0.49, 0.31)),   // plank
            ];
        }));

        double tope = PISO_OBRA * pisos + 2;
        // Enough diagonals for the last to start below the jib. Three storeys give tope = 9.5 and
        // 9 / 0.65 = 13.85, hence 14 pieces, the last running from 8.95 to 9.55.
        int diagonales = (int)Math.Ceiling((tope - 0.5) / 0.65);
        g.Poner(
        [
            Sup(Superficie.Liso),
            //                             sides  centre / from                  size / to                     radius
            .. Serie(5, j => [Cubo(                0.35, 0.17 + 0.18 * j,  0.9,   1.45, 0.16,            0.85,         ladrillo)]),   // brick stack
            .. Cada([-1.7, -1.25], x => [Tubo(6,   x,    0,               -1.6,   x,    tope,           -1.6,  0.045,  amarillo)]),   // crane masts
            .. Serie(diagonales, i => [Tubo(  6,  -1.7,  0.5 + 0.65 * i,  -1.6,  -1.25, 1.1 + 0.65 * i, -1.6,  0.03,   amarillo)]),   // lattice
            Tubo(                             6,  -2.3,  tope,            -1.6,   2.25, tope,           -1.6,  0.09,   amarillo),     // jib
            Tubo(                             6,   1.8,  tope,            -1.6,   1.8,  tope - 2,       -1.6,  0.018,  Iron),         // hook cable
        ]);

        // The pillar spans y + 0.1 to y + 2.6, so both ends are buried in the slabs. The bar on
        // the last storey rises to y + 3.1 and shows 0.34 above the top slab, which ends at y +
        // 2.76. The bar needs another surface, so the list ends by restoring plaster for the
        // pillars and the slab that follow.
        Trozo[] Pilar(double x, double y, double z, bool ultimo)
        {
            Trozo pilar = Cubo(x, y + 1.35, z,  0.28, 2.5, 0.28,  hormigon);
            Trozo hierro = Tubo(4,  x, y + 2.5, z,  x, y + 3.1, z,  0.025,  Rgb(0.40, 0.34, 0.26));   // starter bar
            return ultimo ? [pilar, Sup(Superficie.Liso), hierro, Sup(Superficie.Yeso)] : [pilar];
        }
    }

    // ── hotel ───────────────────────────────────────────────────────────────
    /// <summary>Strokes (x, y to x, y) of the letters, half as wide as high.</summary>
    static readonly Vector4[][] HOTEL =
    [
        [new(0f, 0f, 0f, 1f), new(0.5f, 0f, 0.5f, 1f), new(0f, 0.5f, 0.5f, 0.5f)],                        // H
        [new(0f, 0f, 0f, 1f), new(0f, 1f, 0.5f, 1f), new(0.5f, 1f, 0.5f, 0f), new(0.5f, 0f, 0f, 0f)],     // O
        [new(0f, 1f, 0.5f, 1f), new(0.25f, 0f, 0.25f, 1f)],                                               // T
        [new(0f, 0f, 0f, 1f), new(0f, 1f, 0.5f, 1f), new(0f, 0.5f, 0.4f, 0.5f), new(0f, 0f, 0.5f, 0f)],   // E
        [new(0f, 0f, 0f, 1f), new(0f, 0f, 0.5f, 0f)],                                                     // L
    ];

    /// <summary>A sign on the roof that reads the same from both sides, and an entrance.</summary>
    public static void HotelDetails(Node parent, float height) =>
        Place("HOTEL", parent, Vector3.Zero, Cached($"LP_hotel_cartel_doble_{height}", g => ArmarHotel(g, height)));

    static void ArmarHotel(Geometry g, float height)
    {
        Color tabla = Rgb(0.61, 0.23, 0.19), neon = Rgb(1, 0.18, 0.61);
        // The board reaches from height + 0.6 to height + 1.8, which leaves 0.2 above and below
        // the letters. The sign surface is switched on only after the board, so that just the
        // strokes get it.
        g.Poner(
            Sup(Superficie.Liso),
            Cubo(0, height + 1.2, 1.55,  4.3, 1.2, 0.2,  tabla),   // board
            Sup(Superficie.Letrero));
        for (int i = 0; i < HOTEL.Length; i++)
            foreach (Vector4 t in HOTEL[i])
                for (int cara = -1; cara <= 1; cara += 2)
                {
                    // Seen from the front (+z) x runs to the left.
                    double x = 0.76 * i - 1.8, y = height + 0.8, z = 1.55 + 0.14 * cara;
                    // Each stroke is laid on both faces, with x negated on the front, so the word
                    // starts at x = 1.8 there and at -1.8 on the back. The tubes' axes lie 0.14
                    // from the board's middle and its faces 0.1, so a radius of 0.045 just touches
                    // the board.
                    g.Poner(Tubo(6,  -cara * (x + t.X), y + 0.8 * t.Y, z,  -cara * (x + t.Z), y + 0.8 * t.W, z,  0.045,  neon));   // stroke
                }
        // Leaves the sign surface before the entrance is added. These pieces stand at fixed
        // heights from the ground, whatever the height of the roof.
        g.Poner(
        [
            Sup(Superficie.Liso),
            //                sides  centre / from                 size / to              radius
            Cubo(                    0,               2.5,  2.85,  3.7,      0.22, 1.25,         tabla),                  // canopy
            .. Par(s => [Tubo(   6,  1.65 * s,        0,    3.25,  1.65 * s, 2.4,  3.25,  0.07,  Trim)]),                 // posts
            .. Serie(7, i => [Cubo(  0.48 * i - 1.45, 2.36, 3.41,  0.1,      0.1,  0.05,         Rgb(1, 0.88, 0.48))]),   // lamps
        ]);
    }
}

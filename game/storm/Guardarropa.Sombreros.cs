/*
 * Builds the hats as tables of simple solids, one method per hat, and each call returns a newly
 * made array that depends on nothing but constants. Rows have the same columns as the accessories:
 * shape, repetition, centre, size, turn in degrees, colour, name. The hats stand on a level near y
 * = 0 and grow upwards, with their front towards +z. Corro repeats a row around the vertical axis,
 * with a start angle and sometimes a step, so a row's centre and turn describe the copy before it
 * is swung round. Joined pieces are placed by hand to overlap, so moving one usually means moving
 * its neighbours.
 */
using static Kuvra.Utileria;

namespace Kuvra;

static partial class Guardarropa
{
    /// <summary>
    /// The seams are thin balls centred on the crown's own centre and slightly larger than it (1.96
    /// against 1.90 high, 3.46 against 3.40 deep), so just 0.03 shows above the cloth. Each one
    /// runs over the whole crown, from one side to the other, so four of them in steps of 45
    /// degrees are enough for eight seams.
    /// </summary>
    public static Parte[] SombreroGorrita()
    {
        Color azul = new(0.2f, 0.3f, 0.55f);
        // A positive turn about x lowers the front of a piece, as in the peak's 6, and a negative
        // one leans its top back, as in the patch's -18, which follows the dome. The logo shares
        // that -18 so that it stays flat on the patch.
        return
        [
            //  shape       times             centre           size                turn          colour  name
            new(Bola(8, 5), Uno,              0, 0.62, 0.00,   3.40, 1.90, 3.40,     0, 0,  0,   ROJO,   "Copa"),
            new(Bola(6, 5), Corro(4, 0, 45),  0, 0.62, 0.00,   0.20, 1.96, 3.46,     0, 0,  0,   BORDO,  "Costura"),
            new(Bola(6, 4), Uno,              0, 1.66, 0.00,   0.50, 0.32, 0.50,     0, 0,  0,   azul,   "Boton"),
            new(Prisma(12), Uno,              0, 0.26, 1.75,   3.00, 0.20, 3.20,     6, 0,  0,   BORDO,  "Visera"),
            new(Caja,       Uno,              0, 0.85, 1.60,   1.10, 0.75, 0.14,   -18, 0,  0,   CREMA,  "Parche"),
            new(Caja,       Uno,              0, 0.88, 1.68,   0.36, 0.36, 0.12,   -18, 0, 45,   azul,   "Logo"),
        ];
    }

    /// <summary>
    /// The crown widens upwards: the cone's second number is the ratio of top to bottom, so 2.80 *
    /// 1.18 = 3.30, and the lid of 3.36 just covers it. That flare is about 4 degrees from the
    /// vertical, hence the turn of 4 on the shines and their move from z = 1.48 to 1.55 higher up.
    /// The buckle's dark centre is a box that stands 0.04 in front of the gold one, not a real
    /// hole.
    /// </summary>
    public static Parte[] SombreroGalera() =>
    [
        //  shape           times           centre           size                turn       colour  name
        new(Prisma(12),     Uno,            0, 0.12, 0.00,   5.10, 0.24, 5.10,   0, 0, 0,   NEGRO,  "AlaBase"),
        new(Aro(12, 0.86),  Uno,            0, 0.28, 0.00,   5.20, 0.26, 5.20,   0, 0, 0,   GRIS,   "AlaLabio"),
        new(Cono(12, 1.18), Uno,            0, 1.90, 0.00,   2.80, 3.40, 2.80,   0, 0, 0,   NEGRO,  "Copa"),
        new(Prisma(12),     Uno,            0, 3.66, 0.00,   3.36, 0.20, 3.36,   0, 0, 0,   GRIS,   "Tapa"),
        new(Prisma(12),     Uno,            0, 0.72, 0.00,   3.05, 0.70, 3.05,   0, 0, 0,   ROJO,   "Cinta"),
        new(Caja,           Uno,            0, 0.72, 1.52,   0.80, 0.70, 0.14,   0, 0, 0,   ORO,    "Hebilla"),
        new(Caja,           Uno,            0, 0.72, 1.58,   0.42, 0.34, 0.10,   0, 0, 0,   NEGRO,  "HebillaHueco"),
        new(Caja,           Corro(2, -45),  0, 2.00, 1.48,   0.24, 1.35, 0.10,   4, 0, 0,   GRIS,   "Brillo"),
        new(Caja,           Corro(2, -45),  0, 3.10, 1.55,   0.24, 0.40, 0.10,   4, 0, 0,   GRIS,   "BrilloAlto"),
    ];

    /// <summary>
    /// The drooping brim is three flat discs, each 0.14 lower and 1.1 wider than the one before.
    /// They are thicker than the step, so they overlap by 0.07 and 0.05 and leave no gap; a larger
    /// step needs thicker discs.
    /// </summary>
    public static Parte[] SombreroGaucho()
    {
        Color marron = new(0.5f, 0.33f, 0.17f), oscuro = new(0.36f, 0.23f, 0.12f), cuero = new(0.8f, 0.6f, 0.34f);
        // The braid is two rings of five boxes. Five copies are 72 degrees apart, so the red ring
        // starts at 36, halfway between the light ones, and leans the other way. The hanging strap
        // is two boxes whose ends meet near (2.5, -0.82), where the knot covers the bend.
        return
        [
            //  shape         times          centre               size                turn         colour  name
            new(Prisma(12),   Uno,           0.00,  0.44, 0.00,   3.60, 0.22, 3.60,   0, 0,   0,   marron, "Ala0"),
            new(Prisma(12),   Uno,           0.00,  0.30, 0.00,   4.70, 0.20, 4.70,   0, 0,   0,   oscuro, "Ala1"),
            new(Prisma(12),   Uno,           0.00,  0.16, 0.00,   5.80, 0.18, 5.80,   0, 0,   0,   marron, "Ala2"),
            new(Prisma(10),   Uno,           0.00,  1.05, 0.00,   2.70, 1.40, 2.70,   0, 0,   0,   marron, "Copa"),
            new(Aro(10, 0.8), Uno,           0.00,  1.78, 0.00,   2.80, 0.20, 2.80,   0, 0,   0,   oscuro, "CopaBorde"),
            new(Caja,         Corro(5),      0.00,  0.80, 1.34,   0.90, 0.34, 0.24,   0, 0,  14,   cuero,  "TrenzaClara"),
            new(Caja,         Corro(5, 36),  0.00,  0.80, 1.34,   0.90, 0.34, 0.24,   0, 0, -14,   ROJO,   "TrenzaRoja"),
            new(Caja,         Uno,           2.35, -0.35, 0.50,   0.14, 1.00, 0.14,   0, 0,  14,   cuero,  "Tiento0"),
            new(Caja,         Uno,           2.62, -1.25, 0.50,   0.13, 0.90, 0.13,   0, 0,   8,   cuero,  "Tiento1"),
            new(Bola(6, 4),   Uno,           2.48, -0.82, 0.50,   0.34, 0.30, 0.34,   0, 0,   0,   NEGRO,  "Nudo"),
        ];
    }

    /// <summary>
    /// Six points stand 60 degrees apart, and their gems come from three pairs that start at 0, 60
    /// and 120, so that opposite points carry the same colour. If the number of points changes,
    /// these start angles must change too.
    /// </summary>
    public static Parte[] SombreroCorona()
    {
        Color verde = new(0.15f, 0.65f, 0.35f), azul = new(0.2f, 0.4f, 0.9f);
        // The points lean out by 10 degrees, which brings their tips to about y = 2.34 and z =
        // 1.85; the gems at 2.45 and 1.87 sit on them. The lower rubies share the angles of their
        // settings and reach further out, to z = 2.01 against 1.85.
        return
        [
            //  shape         times           centre           size                turn         colour     name
            new(Aro(12, 0.8), Uno,            0, 0.16, 0.00,   4.00, 0.45, 4.00,    0, 0,  0,   BLANCO,    "Reborde"),
            new(Prisma(12),   Uno,            0, 0.66, 0.00,   3.60, 0.90, 3.60,    0, 0,  0,   ORO,       "Aro"),
            new(Bola(8, 4),   Uno,            0, 1.15, 0.00,   2.90, 1.60, 2.90,    0, 0,  0,   BORDO,     "Terciopelo"),
            new(Cono(4, 0.1), Corro(6),       0, 1.70, 1.74,   1.70, 1.30, 0.45,   10, 0,  0,   ORO,       "Pico"),
            new(Bola(6, 4),   Corro(2),       0, 2.45, 1.87,   0.50, 0.50, 0.50,    0, 0,  0,   ROJO,      "Rubi"),
            new(Bola(6, 4),   Corro(2, 60),   0, 2.45, 1.87,   0.50, 0.50, 0.50,    0, 0,  0,   verde,     "Esmeralda"),
            new(Bola(6, 4),   Corro(2, 120),  0, 2.45, 1.87,   0.50, 0.50, 0.50,    0, 0,  0,   azul,      "Zafiro"),
            new(Caja,         Corro(3),       0, 0.76, 1.78,   0.58, 0.58, 0.14,    0, 0, 45,   ORO_VIEJO, "Engarce"),
            new(Bola(6, 4),   Corro(3),       0, 0.76, 1.86,   0.55, 0.55, 0.30,    0, 0,  0,   ROJO,      "RubiFrente"),
        ];
    }

    /// <summary>
    /// The second, lower ball is shifted to +x and reaches 1.15 + 1.35 = 2.50, past the disc's
    /// 2.25, so the beret sags to one side.
    /// </summary>
    public static Parte[] SombreroBoina()
    {
        Color vino = new(0.66f, 0.18f, 0.26f), oscuro = new(0.46f, 0.11f, 0.18f);
        // The stitches are offset along x, not z, so that their long side runs out from the middle
        // like spokes, and -14 drops the outer end with the curve of the cloth. Three light ones
        // and three dark ones that start at 60 alternate every 60 degrees. The stalk begins at y =
        // 1.08, below the disc's top at 1.21, so it does not float.
        return
        [
            //  shape        times          centre           size                turn         colour  name
            new(Bola(10, 5), Uno,           0.00, 0.58, 0,   4.50, 1.25, 4.50,   0, 0,   0,   vino,   "Disco"),
            new(Bola(8, 4),  Uno,           1.15, 0.30, 0,   2.70, 0.85, 3.10,   0, 0,   0,   vino,   "Caida"),
            new(Prisma(12),  Uno,           0.00, 0.00, 0,   3.30, 0.45, 3.30,   0, 0,   0,   oscuro, "Borde"),
            new(Caja,        Corro(3),      1.05, 1.06, 0,   1.50, 0.07, 0.12,   0, 0, -14,   CREMA,  "CosturaClara"),
            new(Caja,        Corro(3, 60),  1.05, 1.06, 0,   1.50, 0.07, 0.12,   0, 0, -14,   oscuro, "CosturaOscura"),
            new(Caja,        Uno,           0.00, 1.30, 0,   0.20, 0.45, 0.20,   0, 0,   0,   oscuro, "Rabito"),
            new(Bola(6, 4),  Uno,           0.00, 1.58, 0,   0.36, 0.28, 0.36,   0, 0,   0,   CREMA,  "Nudito"),
        ];
    }

    /// <summary>
    /// Stacked from the base up, with each piece sunk into the next: the gourd ends at y = 2.55 and
    /// the neck starts at 2.00. The herb is 2.00 wide, more than the metal rim's hole (0.75 * 2.50
    /// = 1.88), so no gap opens around it, and its dome rises to 3.30, above the rim's 3.04.
    /// </summary>
    public static Parte[] SombreroMate()
    {
        Color calabaza = new(0.62f, 0.39f, 0.18f), tallada = new(0.42f, 0.26f, 0.12f);
        Color yerba = new(0.3f, 0.52f, 0.18f), palito = new(0.5f, 0.7f, 0.26f);
        // The straw is two boxes with a slight bend. The first, at -26, starts inside the herb
        // near (0.25, 2.79) and ends near (0.99, 4.31); the second, at -20, starts just below that
        // and ends near (1.31, 5.17), where the mouthpiece sits. Changing a length or a turn
        // shifts these ends, so the next centre must be worked out again.
        return
        [
            //  shape          times      centre              size                turn            colour    name
            new(Bola(10, 6),   Uno,       0.00, 1.25, 0.00,   3.40, 2.60, 3.40,     0,  0,   0,   calabaza, "Panza"),
            new(Cono(10, 0.9), Uno,       0.00, 2.40, 0.00,   2.40, 0.80, 2.40,     0,  0,   0,   calabaza, "Cuello"),
            new(Prisma(8),     Uno,       0.00, 0.12, 0.00,   1.90, 0.32, 1.90,     0,  0,   0,   tallada,  "Base"),
            new(Aro(10, 0.75), Uno,       0.00, 2.82, 0.00,   2.50, 0.44, 2.50,     0,  0,   0,   METAL,    "Virola"),
            new(Prisma(10),    Uno,       0.00, 1.25, 0.00,   3.46, 0.22, 3.46,     0,  0,   0,   METAL,    "Faja"),
            new(Bola(8, 4),    Uno,       0.00, 2.90, 0.00,   2.00, 0.80, 2.00,     0,  0,   0,   yerba,    "Yerba"),
            new(Caja,          Corro(5),  0.00, 3.20, 0.52,   0.34, 0.20, 0.34,    17, 31,   0,   palito,   "Palito"),
            new(Caja,          Uno,       0.62, 3.55, 0.00,   0.22, 1.70, 0.22,     0,  0, -26,   METAL,    "Bombilla0"),
            new(Caja,          Uno,       1.14, 4.70, 0.00,   0.20, 1.00, 0.20,     0,  0, -20,   METAL,    "Bombilla1"),
            new(Bola(6, 4),    Uno,       1.32, 5.18, 0.00,   0.40, 0.28, 0.40,     0,  0,   0,   ORO,      "Boquilla"),
            new(Caja,          Corro(5),  0.00, 1.78, 1.46,   0.42, 0.42, 0.14,   -22,  0,  45,   tallada,  "Tallado"),
        ];
    }

    /// <summary>
    /// The ribs are larger than the dome, 0.08 higher and 0.20 deeper at the front and back, so
    /// they show as ridges. Start -30 and step 30 put them at -30, 0 and 30 degrees, bunched along
    /// the front-to-back line and not spread around the whole circle.
    /// </summary>
    public static Parte[] SombreroCasco()
    {
        Color naranja = new(1f, 0.55f, 0.1f), oscuro = new(0.8f, 0.4f, 0.06f);
        // The rivets' z of 1.78 is half the band's width of 3.56, so they sit half sunk in its
        // surface; resize the two together.
        return
        [
            //  shape       times               centre              size                turn           colour   name
            new(Prisma(12), Uno,                0.00, 0.22, 0.00,   4.20, 0.44, 4.20,     0, 0,   0,   oscuro,  "Ala"),
            new(Bola(8, 5), Uno,                0.00, 0.85, 0.00,   3.50, 2.20, 3.50,     0, 0,   0,   naranja, "Cupula"),
            new(Bola(6, 5), Corro(3, -30, 30),  0.00, 0.85, 0.00,   0.24, 2.36, 3.90,     0, 0,   0,   oscuro,  "Nervadura"),
            new(Prisma(12), Uno,                0.00, 0.60, 0.00,   3.56, 0.52, 3.56,     0, 0,   0,   BLANCO,  "Franja"),
            new(Caja,       Uno,                0.00, 0.32, 2.15,   2.40, 0.18, 1.00,    12, 0,   0,   naranja, "Visera"),
            new(Bola(6, 4), Corro(6),           0.00, 0.60, 1.78,   0.16, 0.16, 0.16,     0, 0,   0,   METAL,   "Remache"),
            new(Caja,       Uno,                0.00, 1.15, 1.70,   0.50, 0.50, 0.12,   -14, 0,  45,   ORO,     "Logo"),
            new(Caja,       Par,                1.72, 0.28, 0.00,   0.24, 0.55, 0.90,     0, 0, -10,   oscuro,  "Orejera"),
        ];
    }

    /// <summary>
    /// The crooked tip is three cones, each leaning more: 0, -10 and -36 degrees. Every base is
    /// sunk in the cone below and close to its top width: 3.00 * 0.62 = 1.86 under a base of 1.92.
    /// The last cone's tip comes out near (1.06, 4.46), under the gold ball. Tilting one cone moves
    /// all that stands on it.
    /// </summary>
    public static Parte[] SombreroBruja()
    {
        // The crescent depends on this violet being the hat's own colour: a smaller violet ball,
        // shifted by (0.16, 0.10) and a little further out, covers part of the gold one and passes
        // for cloth. Recolour the cone and that ball together.
        Color violeta = new(0.42f, 0.19f, 0.64f), oscuro = new(0.26f, 0.11f, 0.42f), lila = new(0.62f, 0.4f, 0.82f);
        // Ornaments take the slope of what they lie on. The brim rises about 18 degrees towards
        // the middle, so the stars are laid flat with 90 + 18 = 108; the lowest cone leans in
        // about 17, hence the -17 of the moon and the patch. The start angles 50, 30 and -100 keep
        // them clear of the buckle at the front.
        return
        [
            //  shape           times            centre              size                turn           colour   name
            new(Cono(12, 0.55), Uno,             0.00, 0.25, 0.00,   5.60, 0.40, 5.60,     0, 0,   0,   violeta, "Ala"),
            new(Aro(12, 0.9),   Uno,             0.00, 0.08, 0.00,   5.80, 0.20, 5.80,     0, 0,   0,   oscuro,  "AlaBorde"),
            new(Cono(10, 0.62), Uno,             0.00, 1.30, 0.00,   3.00, 1.90, 3.00,     0, 0,   0,   violeta, "Tramo0"),
            new(Cono(10, 0.52), Uno,             0.12, 2.75, 0.00,   1.92, 1.40, 1.92,     0, 0, -10,   violeta, "Tramo1"),
            new(Cono(10, 0.12), Uno,             0.62, 3.85, 0.00,   1.10, 1.50, 1.10,     0, 0, -36,   violeta, "Tramo2"),
            new(Bola(6, 4),     Uno,             1.10, 4.48, 0.00,   0.45, 0.45, 0.45,     0, 0,   0,   ORO,     "Punta"),
            new(Cono(10, 0.89), Uno,             0.00, 0.74, 0.00,   3.10, 0.60, 3.10,     0, 0,   0,   oscuro,  "Cinta"),
            new(Caja,           Uno,             0.00, 0.76, 1.44,   0.85, 0.72, 0.14,   -15, 0,   0,   ORO,     "Hebilla"),
            new(Caja,           Uno,             0.00, 0.78, 1.50,   0.44, 0.34, 0.10,   -15, 0,   0,   oscuro,  "HebillaHueco"),
            new(Caja,           Corro(3, 50),    0.00, 0.30, 2.15,   0.40, 0.40, 0.10,   108, 0,  45,   ORO,     "Estrella"),
            new(Bola(8, 4),     Corro(1, 30),    0.00, 1.70, 1.08,   0.66, 0.66, 0.16,   -17, 0,   0,   ORO,     "Luna"),
            new(Bola(8, 4),     Corro(1, 30),    0.16, 1.80, 1.10,   0.50, 0.50, 0.16,   -17, 0,   0,   violeta, "LunaMordida"),
            new(Caja,           Corro(1, -100),  0.00, 1.55, 1.10,   0.62, 0.62, 0.10,   -17, 0,   8,   lila,    "Parche"),
        ];
    }

    public static Parte[] SombreroChef()
    {
        Color pliegue = new(0.78f, 0.8f, 0.88f);
        // The tube widens from 2.80 to 3.22 over a height of 1.5, about 8 degrees on each side,
        // and the pleats lean out by the same 8 to follow it. The six lobes are 2.00 wide but
        // their centres are only 1.35 apart, so they merge into one puffed ring, which also hides
        // the joint between tube and globe.
        return
        [
            //  shape           times       centre           size               turn        colour   name
            new(Prisma(12),     Uno,        0, 0.50, 0.00,   3.10, 1.0, 3.10,   0, 0,  0,   BLANCO,  "Banda"),
            new(Cono(12, 1.15), Uno,        0, 1.70, 0.00,   2.80, 1.5, 2.80,   0, 0,  0,   BLANCO,  "Tubo"),
            new(Caja,           Corro(12),  0, 1.70, 1.46,   0.16, 1.5, 0.16,   8, 0,  0,   pliegue, "Pliegue"),
            new(Bola(9, 6),     Uno,        0, 3.40, 0.00,   3.20, 2.2, 3.20,   0, 0, -6,   BLANCO,  "Globo"),
            new(Bola(8, 5),     Corro(6),   0, 2.95, 1.35,   2.00, 1.8, 2.00,   0, 0,  0,   BLANCO,  "Lobulo"),
        ];
    }

    /// <summary>
    /// Each of the three brim sides is a middle panel with two narrower ones at 33 degrees to its
    /// sides, which fakes a curve. Leaning back 22 degrees, a panel's top edge comes to y = 1.75
    /// and z = 1.48, and the gold trim follows that edge with the same angles. The balls at 60
    /// cover the corners, halfway between 33 and 120 - 33 = 87. The crossbones are one row at x =
    /// 0: Par mirrors its turn of 22, and the knuckles sit at the ends, near (0.70, 0.78) and
    /// (0.70, 0.22).
    /// </summary>
    public static Parte[] SombreroPirata() =>
    [
        //  shape       times           centre                size                turn           colour  name
        new(Bola(8, 4), Uno,             0.00, 1.05,  0.00,   3.20, 2.10, 3.20,     0,  0,  0,   NEGRO,  "Copa"),
        new(Prisma(10), Uno,             0.00, 0.16,  0.00,   3.60, 0.40, 3.60,     0,  0,  0,   GRIS,   "Base"),

        new(Caja,       Corro(3),        0.00, 1.00,  1.78,   2.15, 1.62, 0.20,   -22,  0,  0,   NEGRO,  "Ala"),
        new(Caja,       Corro(3, 33),    0.00, 1.00,  1.78,   1.45, 1.62, 0.20,   -22,  0,  0,   NEGRO,  "AlaDer"),
        new(Caja,       Corro(3, -33),   0.00, 1.00,  1.78,   1.45, 1.62, 0.20,   -22,  0,  0,   NEGRO,  "AlaIzq"),
        new(Caja,       Corro(3),        0.00, 1.78,  1.48,   2.20, 0.18, 0.26,   -22,  0,  0,   ORO,    "Rib"),
        new(Caja,       Corro(3, 33),    0.00, 1.78,  1.48,   1.50, 0.18, 0.26,   -22,  0,  0,   ORO,    "RibDer"),
        new(Caja,       Corro(3, -33),   0.00, 1.78,  1.48,   1.50, 0.18, 0.26,   -22,  0,  0,   ORO,    "RibIzq"),
        new(Bola(6, 4), Corro(3, 60),    0.00, 1.70,  1.58,   0.30, 0.30, 0.30,     0,  0,  0,   ORO,    "Esquina"),

        new(Bola(6, 4), Uno,             0.00, 1.22,  2.02,   0.95, 0.85, 0.34,     0,  0,  0,   CREMA,  "Craneo"),
        new(Bola(6, 4), Par,             0.34, 1.05,  2.10,   0.30, 0.24, 0.20,     0,  0,  0,   CREMA,  "Pomulo"),
        new(Caja,       Uno,             0.00, 0.72,  2.10,   0.50, 0.24, 0.26,     0,  0,  0,   CREMA,  "Mandibula"),
        new(Caja,       Par,             0.11, 0.84,  2.20,   0.10, 0.14, 0.10,     0,  0,  0,   NEGRO,  "Diente"),
        new(Caja,       Par,             0.22, 1.28,  2.20,   0.20, 0.24, 0.08,     0,  0,  0,   NEGRO,  "Ojo"),
        new(Caja,       Uno,             0.00, 1.05,  2.22,   0.11, 0.11, 0.08,     0,  0, 45,   NEGRO,  "Nariz"),
        new(Caja,       Par,             0.00, 0.50,  2.10,   1.50, 0.15, 0.16,   -22,  0, 22,   CREMA,  "Tibia"),
        new(Bola(6, 4), Par,             0.72, 0.78,  2.02,   0.26, 0.26, 0.26,     0,  0,  0,   CREMA,  "NudilloAlto"),
        new(Bola(6, 4), Par,             0.72, 0.24,  2.22,   0.26, 0.26, 0.26,     0,  0,  0,   CREMA,  "NudilloBajo"),

        new(Caja,       Uno,            -1.60, 1.75, -0.60,   0.20, 1.40, 0.35,     0, 20, 28,   ROJO,   "Pluma0"),
        new(Bola(6, 4), Uno,            -1.98, 2.50, -0.78,   0.45, 0.72, 0.50,     0,  0,  0,   ROJO,   "Pluma1"),
        new(Bola(6, 4), Uno,            -1.82, 2.15, -0.70,   0.38, 0.52, 0.42,     0,  0,  0,   BORDO,  "Pluma2"),
        new(Bola(6, 4), Uno,            -2.12, 2.82, -0.85,   0.30, 0.42, 0.34,     0,  0,  0,   BORDO,  "Pluma3"),
        new(Bola(6, 4), Uno,             1.85, 0.35, -0.95,   0.30, 0.34, 0.12,     0,  0,  0,   ORO,    "Arete"),
    ];
}

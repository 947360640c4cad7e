/*
 * Builds the face accessories as tables of simple solids, one method per accessory, and each call
 * returns a newly made array. A row gives the shape, how it is repeated, its centre, its size, its
 * turn in degrees, a colour and a name. The methods share no state and can be called in any order.
 * All positions use one frame: +z comes out of the face, and the pieces sit near z = 2, so layers
 * that must show need slightly larger z than what they cover.
 */
using static Kuvra.Utileria;

namespace Kuvra;

static partial class Guardarropa
{
    /// <summary>
    /// Size is applied before the turn, so a ring's thin second size becomes its depth once it is
    /// turned 90 about x, and its third size becomes its height. The glass is 2.05 wide, between
    /// the ring's hole (0.82 * 2.25 = 1.85) and its outside, so its edge stays hidden in the frame.
    /// </summary>
    public static Parte[] AccesorioSol()
    {
        Color vidrio = new(0.08f, 0.08f, 0.1f), reflejo = new(0.7f, 0.78f, 0.9f);
        // The glints use Fila and not Par because a mirrored pair would put them on opposite sides
        // of the lenses. The step 2.24 is twice the lens offset 1.12: -1.36 + 2.24 = 0.88, and
        // both copies lie 0.24 to the left of their lens. Change the offset and the step together.
        return
        [
            //  shape          times              centre               size                turn          colour   name
            new(Aro(12, 0.82), Par,                1.12, 0.00, 2.20,   2.25, 0.24, 2.25,   90,  0,  0,   ORO,     "Marco"),
            new(Bola(12, 6),   Par,                1.12, 0.00, 2.24,   2.05, 0.50, 2.05,   90,  0,  0,   vidrio,  "Vidrio"),
            new(Caja,          Fila(2, 2.24, 0),  -1.36, 0.32, 2.47,   0.85, 0.16, 0.06,    0,  0, 45,   reflejo, "Reflejo"),
            new(Caja,          Fila(2, 2.24, 0),  -1.20, 0.08, 2.50,   0.40, 0.10, 0.06,    0,  0, 45,   reflejo, "Reflejito"),
            new(Caja,          Par,                2.15, 0.25, 1.35,   0.16, 0.20, 1.60,    0, 14,  0,   ORO,     "Patilla"),
            new(Caja,          Uno,                0.00, 0.30, 2.28,   0.55, 0.22, 0.16,    0,  0,  0,   ORO,     "Puente"),
        ];
    }

    public static Parte[] AccesorioNerd()
    {
        Color marron = new(0.42f, 0.26f, 0.12f), oscuro = new(0.2f, 0.14f, 0.08f);
        // The rings stay open, with no glass row. The plaster spans z 2.31 to 2.41 while the
        // bridge ends at 2.34, so it is sunk a little and still shows.
        return
        [
            //  shape          times   centre              size                turn          colour  name
            new(Aro(14, 0.76), Par,    1.15, 0.00, 2.20,   2.40, 0.28, 2.45,   90,  0,  0,   marron, "Marco"),
            new(Caja,          Par,    2.20, 0.35, 1.35,   0.18, 0.22, 1.70,    0, 14,  0,   oscuro, "Patilla"),
            new(Caja,          Uno,    0.00, 0.35, 2.25,   0.60, 0.24, 0.18,    0,  0,  0,   marron, "Puente"),
            new(Caja,          Uno,    0.00, 0.35, 2.36,   0.52, 0.34, 0.10,    0,  0, 24,   CREMA,  "Curita"),
        ];
    }

    public static Parte[] AccesorioAntifaz()
    {
        Color violeta = new(0.42f, 0.19f, 0.64f), oscuro = new(0.26f, 0.11f, 0.42f);
        // The eye rings overlap at the middle (1.14 - 1.25 = -0.11) and the centre plate covers
        // the join. The jewel's back, 2.20 - 0.06, meets the plate's front, 2.04 + 0.10, exactly
        // at 2.14. The turn of -58 leans each point outwards, to about x = 3.2.
        return
        [
            //  shape          times   centre              size                turn           colour   name
            new(Aro(14, 0.66), Par,    1.14, 0.00, 2.02,   2.50, 0.30, 2.60,   90,  0,   0,   violeta, "Cuenca"),
            new(Caja,          Uno,    0.00, 0.10, 2.04,   0.62, 1.30, 0.20,    0,  0,   0,   violeta, "Centro"),
            new(Cono(4, 0.05), Par,    2.55, 0.62, 1.92,   1.60, 1.50, 0.30,    0,  0, -58,   violeta, "Punta"),
            new(Caja,          Par,    2.20, 0.10, 1.20,   0.14, 0.50, 1.50,    0, 14,   0,   oscuro,  "Cinta"),
            new(Bola(6, 4),    Par,    2.36, 0.50, 2.12,   0.34, 0.34, 0.20,    0,  0,   0,   ORO,     "Remache"),
            new(Caja,          Uno,    0.00, 0.30, 2.20,   0.34, 0.34, 0.12,    0,  0,  45,   ORO,     "Joya"),
        ];
    }

    public static Parte[] AccesorioBigote()
    {
        Color marron = new(0.36f, 0.22f, 0.1f), oscuro = new(0.24f, 0.14f, 0.07f);
        // The turns -12, 16 and 55 make each half dip and then curl up; the last piece ends near
        // (2.39, -0.87), beside the small ring. The shine repeats the x and the turn of "Centro",
        // so move them together.
        return
        [
            //  shape        times   centre               size                turn          colour  name
            new(Bola(8, 5),  Par,    0.72, -1.55, 2.20,   1.70, 0.90, 0.55,    0, 0, -12,   marron, "Centro"),
            new(Bola(8, 5),  Par,    1.55, -1.58, 2.14,   1.35, 0.60, 0.42,    0, 0,  16,   marron, "Medio"),
            new(Bola(6, 4),  Par,    2.15, -1.22, 2.06,   0.85, 0.36, 0.30,    0, 0,  55,   marron, "Punta"),
            new(Aro(8, 0.4), Par,    2.20, -0.86, 2.04,   0.60, 0.20, 0.60,   90, 0,   0,   marron, "Rulo"),
            new(Caja,        Par,    0.72, -1.40, 2.44,   0.60, 0.10, 0.06,    0, 0, -12,   oscuro, "Brillo"),
            new(Bola(6, 4),  Uno,    0.00, -1.40, 2.20,   0.50, 0.55, 0.40,    0, 0,   0,   oscuro, "Nudo"),
        ];
    }

    /// <summary>
    /// The turn of 90 points each wing's narrow end inwards, to x = 0.90 - 0.80 = 0.10, where the
    /// knot (half width 0.30) hides it. The tails turn by 22 so that their lower ends spread while
    /// the upper ones stay inside the knot.
    /// </summary>
    public static Parte[] AccesorioMonio() =>
    [
        //  shape          times   centre               size                turn        colour  name
        new(Cono(4, 0.25), Par,    0.90, -2.10, 1.72,   1.60, 1.60, 0.70,   0, 0, 90,   ROJO,   "Ala"),
        new(Bola(6, 4),    Par,    1.35, -1.84, 1.92,   0.24, 0.24, 0.12,   0, 0,  0,   CREMA,  "Lunar"),
        new(Bola(6, 4),    Par,    1.30, -2.38, 1.90,   0.22, 0.22, 0.12,   0, 0,  0,   CREMA,  "Lunar2"),
        new(Bola(6, 4),    Par,    0.82, -2.10, 1.94,   0.20, 0.20, 0.12,   0, 0,  0,   CREMA,  "Lunar3"),
        new(Caja,          Uno,    0.00, -2.10, 1.80,   0.60, 0.70, 0.50,   0, 0,  0,   BORDO,  "Nudo"),
        new(Caja,          Par,    0.36, -2.75, 1.66,   0.42, 0.95, 0.20,   0, 0, 22,   BORDO,  "Colita"),
    ];

    public static Parte[] AccesorioParche()
    {
        Color cicatriz = new(0.8f, 0.5f, 0.45f);
        // One eye only, so nothing is mirrored, and the patch, skull and scars all centre on x =
        // 1.10: the scars fall at 0.75, 1.10 and 1.45, the skull's eyes at 0.91 and 1.29. Front
        // faces step forward from 2.30 to 2.39, 2.49 and 2.51, which keeps each layer visible. The
        // buckle has the upper strap's turn of -24 and lies on its line.
        return
        [
            //  shape       times              centre                size                turn           colour    name
            new(Prisma(14), Uno,                1.10,  0.00, 2.24,   2.15, 0.12, 2.30,   90,  0,   0,   GRIS,     "ParcheBorde"),
            new(Prisma(14), Uno,                1.10,  0.00, 2.32,   1.90, 0.14, 2.05,   90,  0,   0,   NEGRO,    "Parche"),
            new(Caja,       Uno,               -0.35,  1.10, 2.10,   2.10, 0.22, 0.12,    0,  0, -24,   NEGRO,    "CorreaArr"),
            new(Caja,       Uno,                2.30, -0.40, 1.70,   1.30, 0.22, 0.12,    0, 60, -10,   NEGRO,    "CorreaLat"),
            new(Caja,       Fila(3, 0.35, 0),   0.75, -1.30, 2.22,   0.40, 0.10, 0.08,    0,  0,  70,   cicatriz, "Cicatriz"),
            new(Bola(8, 4), Uno,                1.10,  0.14, 2.42,   0.90, 0.80, 0.14,    0,  0,   0,   CREMA,    "Calaverita"),
            new(Caja,       Uno,                1.10, -0.34, 2.42,   0.50, 0.26, 0.10,    0,  0,   0,   CREMA,    "CalaMandibula"),
            new(Caja,       Fila(2, 0.38, 0),   0.91,  0.14, 2.48,   0.20, 0.24, 0.06,    0,  0,   0,   NEGRO,    "CalaOjo"),
            new(Caja,       Uno,               -0.10,  1.00, 2.16,   0.34, 0.34, 0.12,    0,  0, -24,   METAL,    "Hebilla"),
        ];
    }

    public static Parte[] AccesorioMonoculo()
    {
        Color vidrio = new(0.85f, 0.92f, 0.98f);
        // The two link rows interlock: the second starts half a step after the first (0.05, -0.28,
        // -0.1) and swaps the x and z sizes, like chain links a quarter turn apart. The last old
        // link lands at (2.30, -2.30, 1.65), just above the end ball. A new step needs a new half
        // step and a new place for that ball.
        return
        [
            //  shape         times                       centre               size                turn         colour     name
            new(Aro(16, 0.8), Uno,                        1.10,  0.00, 2.20,   2.35, 0.26, 2.45,   90, 0,  0,   ORO,       "Aro"),
            new(Caja,         Uno,                        0.70,  0.56, 2.36,   0.45, 0.12, 0.06,    0, 0, 45,   vidrio,    "Brillo"),
            new(Caja,         Uno,                        1.55, -0.55, 2.36,   0.28, 0.09, 0.06,    0, 0, 45,   vidrio,    "Brillo2"),
            new(Bola(6, 4),   Uno,                        1.10,  1.30, 2.30,   0.30, 0.30, 0.24,    0, 0,  0,   vidrio,    "Perla"),
            new(Bola(6, 4),   Fila(3, 0.1, -0.56, -0.2),  2.05, -0.90, 2.15,   0.22, 0.34, 0.16,    0, 0, 10,   ORO,       "Eslabon"),
            new(Bola(6, 4),   Fila(3, 0.1, -0.56, -0.2),  2.10, -1.18, 2.05,   0.16, 0.34, 0.22,    0, 0, 10,   ORO_VIEJO, "EslabonViejo"),
            new(Bola(8, 5),   Uno,                        2.36, -2.65, 1.58,   0.45, 0.45, 0.45,    0, 0,  0,   ORO,       "Remate"),
        ];
    }
}

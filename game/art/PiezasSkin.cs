/*
 * Ties each name to the frame that shows its picture and to a function that builds it. Reading the
 * table draws nothing: the work starts when an entry's function is called. Some pictures come
 * whole from IconosPueblo and IconosCartoon, and the others are put together here from shapes
 * around the origin, with y growing downwards.
 */
using static Kuvra.Formas;

namespace Kuvra;

/// <summary>Single pictures that the widget kit asks for by name.</summary>
static class PiezasSkin
{
    static readonly Color TINTA = Juguete.TINTA, ACERO = new(0.74f, 0.82f, 0.90f), MADERA = new(0.93f, 0.60f, 0.31f);
    static readonly Color AGUA = new(0.36f, 0.74f, 0.96f), LECHE = new(1f, 0.97f, 0.88f);

    /// <summary>
    /// Both chests have a frame of 92 by 92, so one can take the other's place without a change of
    /// scale; the open one starts 4 units higher.
    /// </summary>
    public static readonly (string nombre, Rect marco, Func<Juguete> hacer)[] TODAS =
    [
        ("cofre_cerrado", new(-46f, -42f, 92f, 92f), () => IconosPueblo.Cofre(abierto: false)),
        ("cofre_abierto", new(-46f, -46f, 92f, 92f), () => IconosPueblo.Cofre(abierto: true)),
        ("calavera",      new(-50f, -48f, 100f, 100f), IconosCartoon.Calavera),
        ("moneda",        new(-50f, -48f, 100f, 100f), IconosCartoon.Moneda),
        ("rayo",          new(-50f, -48f, 100f, 100f), Rayo),
        ("gota",          new(-50f, -48f, 100f, 100f), Gota),
        ("escudo",        new(-50f, -48f, 100f, 100f), Escudo),
        ("martillo",      new(-45f, -51f, 90f, 103.6f), Martillo),   // its width is 0.868 of its height
    ];

    /// <summary>White: it is tinted when it is drawn.</summary>
    static Juguete Rayo() => new Juguete().Poner(IconosCartoon.Chispa(), Color.White, 0f);

    static Juguete Gota() => new Juguete()
        .Poner(Trazo("M0,-38 C12,-18 27,-6 27,11 C27,26 15,35 0,35 C-15,35 -27,26 -27,11 C-27,-6 -12,-18 0,-38 Z"), AGUA, 1.3f)
        .Pintar(Ovalo(-10f, 8f, 4f, 9f, 16f), new(0.85f, 0.97f, 1f));

    static Juguete Escudo() => new Juguete()
        .Poner(CartasPoder.Escudo(), LECHE, 1.2f)
        .Poner(CartasPoder.Blason(), new(0.16f, 0.70f, 0.78f))
        .Pintar(Estrella(0f, 0f, 13f, 1.5f), LECHE);

    /// <summary>
    /// The handle starts at y = -10, 3 units inside the head, so no gap shows between them. The
    /// left end of the head stands 8 units higher than the right one.
    /// </summary>
    static Juguete Martillo() => new Juguete()
        .Poner(Caja(-6f, -10f, 12f, 50f, 5f, 8f), MADERA, 0.9f)
        .Poner(Caja(-32f, -35f, 62f, 28f, 6f, 8f), ACERO, 1.2f)
        .Poner(Caja(-35f, -41f, 14f, 33f, 5f, 8f), new(0.56f, 0.66f, 0.80f), 0.8f)
        .Poner(Caja(19f, -33f, 14f, 33f, 5f, 8f), new(0.56f, 0.66f, 0.80f), 0.8f)
        .Pintar(Caja(-6f, -28f, 11f, 13f, 2f, 8f), TINTA.Claro(0.35f));
}

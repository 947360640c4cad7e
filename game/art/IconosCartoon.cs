using SkiaSharp;
using static Kuvra.Formas;

namespace Kuvra;

/// <summary>
/// The sixteen signs of the interface in one square sheet, four to a row. Each stands with its visual middle where the widget
/// kit expects it, as large as its cell allows.
/// </summary>
static class IconosCartoon
{
    const int CELDA = 256;   // texels; the largest lid shows an icon at 250 pixels on a 4K screen

    static readonly Color
        YEMA   = new(1f, 0.78f, 0.2f),      ROJO  = new(0.96f, 0.38f, 0.33f),   LECHE = new(1f, 0.97f, 0.88f),
        VERDE  = new(0.33f, 0.82f, 0.4f),   CIELO = new(0.62f, 0.88f, 1f),      ACERO = new(0.66f, 0.76f, 0.86f),
        AMBAR  = new(0.95f, 0.64f, 0.12f),  TIERRA = new(0.76f, 0.5f, 0.32f),   ROCA  = new(0.84f, 0.6f, 0.4f),
        PASTO  = new(0.47f, 0.82f, 0.4f),   TINTA = Juguete.TINTA;

    // scale of the picture; how far it is lifted, because it hangs below its own origin
    static readonly (float escala, float sube, Func<Juguete> hacer)[] TODOS =
    [
        (0.88f, 2f, Reloj),     (0.90f, 3f, Rayo),      (0.88f, 4f, Viento),    (0.88f, 8f, Terremoto),
        (1.00f, 0f, Moneda),    (0.97f, 0f, Estrella),  (1.00f, 0f, Candado),   (0.97f, 0f, Alerta),
        (1.14f, 0f, Tilde),     (1.00f, 0f, Calavera),  (0.97f, 0f, Corona),    (1.00f, 0f, Trofeo),
        (1.10f, 0f, Izquierda), (1.10f, 0f, Derecha),   (1.10f, 0f, Cruz),      (1.10f, 0f, Pausa),
    ];

    /// <summary>
    /// Drawings count 100 units to a cell, and CELDA / 100 = 2.56 turns these into texels, so the
    /// sheet is 1024 texels square. Another CELDA changes the sharpness, not the layout.
    /// </summary>
    public static Texture Hoja() => Cuadro.Pintar("iconos_cartoon", 4 * CELDA, 4 * CELDA, CELDA / 100f, lienzo =>
    {
        for (int i = 0; i < TODOS.Length; i++)
        {
            var (escala, sube, hacer) = TODOS[i];
            // The remainder gives the column and the whole quotient the row: entry 6, the padlock,
            // goes to column 2 of row 1, both counted from 0. The lift is in the picture's own
            // units, hence the factor: the earthquake's 8 at scale 0.88 raises it by 7.04 units of
            // the cell.
            float x = 100f * (i % 4 + UiPack.ICO_CX[i]), y = 100f * (i / 4 + UiPack.ICO_CY[i]) - sube * escala;
            lienzo.En(x, y, escala, 0f, hacer().Dibujar);
        }
    });

    /// <summary>The dent in which a star will lie, placed as the star in its cell.</summary>
    public static Texture EstrellaHueca() => Cuadro.Pintar("estrella_hueca", CELDA, CELDA, CELDA / 100f, lienzo =>
        lienzo.En(100f * UiPack.ICO_CX[UiPack.ICO_ESTRELLA], 100f * UiPack.ICO_CY[UiPack.ICO_ESTRELLA], TODOS[UiPack.ICO_ESTRELLA].escala, 0f, l =>
        {
            // Only the scale of the star's entry is used for this placing, not its lift. That fits
            // as long as the lift is 0; with another value the dent and the star would part.
            SKPath hueco = Puntas();
            // Drawn before the fill, which covers the inner half of the line; 3.5 units stay
            // visible outside as a translucent rim.
            l.Linea(hueco, new(0.05f, 0.26f, 0.30f, 0.3f), 7f);
            l.Llenar(hueco, new Color(0.92f, 0.82f, 0.58f));   // a promise of gold
            // The clip keeps the shadow inside the star. As the outline is moved down by 3.5, its
            // band of 8 reaches 7.5 inwards from a level upper edge but only 0.5 from a lower one,
            // and dark at the top reads as sunken.
            l.Dentro(hueco, d => d.Linea(hueco.Movida(0f, 3.5f), new(0.45f, 0.30f, 0.15f, 0.55f), 8f, 2.4f));
        }));

    // ── gauges and powers ───────────────────────────────────────────────────
    static Juguete Reloj() => new Juguete()
        .Poner(Tubo("M-16,22 L-21,31 M16,22 L21,31", 7f), ACERO, 0f)
        .Poner(Caja(-5f, -42f, 10f, 14f, 4f), ACERO, 0.6f)
        .Poner(Ovalo(-19f, -25f, 11f, 9f, -38f), YEMA, 0.8f)
        .Poner(Ovalo(19f, -25f, 11f, 9f, 38f), YEMA, 0.8f)
        .Poner(Circulo(0f, 0f, 28f), ROJO)
        .Poner(Circulo(0f, 0f, 19.5f), LECHE, 0f)
        .Pintar(Tubo("M0,0 L0,-12 M0,0 L8.5,5", 5f), TINTA)
        .Pintar(Circulo(0f, 0f, 3.6f), ROJO);

    /// <summary>
    /// Seven corners, x and y in turn after the corner radius. Rayo is built on this outline, so a
    /// change here changes both.
    /// </summary>
    public static SKPath Chispa() => Poligono(3.2f, 6f, -37f, -22f, 5f, -5f, 5f, -12f, 35f, 23f, -9f, 6f, -9f, 17f, -37f);
    public static Juguete Rayo() => new Juguete().Poner(Chispa(), YEMA, 1.2f);

    /// <summary>
    /// The curls are arcs with the large flag set and the sweep flag clear, so they take the long
    /// way round, anticlockwise. Their ends must stay closer than the diameter, here 15.6 against
    /// 21 and 18.4 against 24, or the radius gets scaled up.
    /// </summary>
    static Juguete Viento() => new Juguete()
        .Poner(Tubo("M-35,-8 L-8,-8 A10.5,10.5 0 1 0 -18,-20", 9f), CIELO, 0.8f)
        .Poner(Tubo("M-29,7 L22,7 A12,12 0 1 0 10,-7", 9f), LECHE, 0.8f)
        .Poner(Tubo("M-20,22 L12,22", 8.5f), CIELO, 0.8f);

    static Juguete Terremoto()
    {
        // Two blocks whose facing edges zigzag alike, which leaves a crack: at y 18 the left one
        // ends at -5 and the right one begins at 5.
        SKPath izq = Poligono(3f, -37f, 0f, -3f, 0f, 4f, 10f, -5f, 18f, 1f, 32f, -31f, 32f, -37f, 26f);
        SKPath der = Poligono(3f, 13f, -5f, 37f, -1f, 37f, 25f, 31f, 32f, 11f, 32f, 5f, 18f, 15f, 9f);
        // The turf is the block itself cut with a broad box, so it keeps the rounded corners and
        // stops at the crack. The left box ends at y 8 and that block's top is at 0, which makes
        // the turf 8 deep.
        return new Juguete()
            .Poner(izq, TIERRA)
            .Poner(der, TIERRA)
            .Pintar(izq.En(Caja(-40f, -6f, 80f, 14f)), PASTO)
            .Pintar(der.En(Caja(-40f, -12f, 80f, 19f)), PASTO)
            .Poner(Poligono(3f, -26f, -22f, -14f, -27f, -7f, -17f, -15f, -10f, -25f, -12f), ROCA, 0.7f)
            .Poner(Poligono(3.4f, 2f, -35f, 15f, -38f, 22f, -28f, 14f, -19f, 3f, -23f), ROCA, 0.8f);
    }

    // ── rewards and warnings ────────────────────────────────────────────────
    public static Juguete Moneda() => new Juguete()
        .Poner(Circulo(0f, 0f, 32f), YEMA, 1.1f)
        .Pintar(Circulo(0f, 0f, 24.5f), new(0.9f, 0.6f, 0.1f))   // a groove: dark above, the light face a little lower
        .Pintar(Circulo(0f, 1.2f, 23.2f), new(1f, 0.86f, 0.36f))
        .Pintar(Tubo("M-14,-10 L14,-10 M-10,0 L11,0 M-5,10 L6,10", 6.4f), new(0.84f, 0.53f, 0.07f))   // a small whirlwind
        .Pintar(Ovalo(-13f, -21f, 8f, 3.4f, -32f), new(1f, 0.97f, 0.8f));

    /// <summary>
    /// The centre is at y 3 because such a star reaches 36 up but only 36 * cos 36° = 29.1 down; it
    /// then spans about -33 to 32. The class name is needed, since Estrella alone would mean the
    /// method below.
    /// </summary>
    static SKPath Puntas() => Formas.Estrella(0f, 3f, 36f, 5.5f, 0.54f);

    static Juguete Estrella() => new Juguete()
        .Poner(Puntas(), YEMA, 1.25f)
        .Pintar(Ovalo(-9f, -6f, 4f, 6.5f, 32f), new(1f, 0.96f, 0.74f));

    /// <summary>
    /// The shackle comes first so that the body, whose top is at -7, hides its ends at -4. Its arc
    /// joins points 28 apart with a radius of 14, exactly half a circle.
    /// </summary>
    static Juguete Candado() => new Juguete()
        .Poner(Tubo("M-14,-4 L-14,-15 A14,14 0 0 1 14,-15 L14,-4", 10f), ACERO, 0.8f)
        .Poner(Caja(-26f, -7f, 52f, 39f, 9f), YEMA, 1.2f)
        .Pintar(Juntas(Circulo(0f, 9f, 6f), Poligono(1.5f, -3f, 10f, 3f, 10f, 5f, 22f, -5f, 22f)), TINTA);

    static Juguete Alerta() => new Juguete()
        .Poner(Poligono(9f, 0f, -39f, 38f, 27f, -38f, 27f), new(1f, 0.8f, 0.2f), 1.2f)
        .Pintar(Poligono(3f, -6f, -16f, 6f, -16f, 4f, 6f, -4f, 6f), TINTA)
        .Pintar(Circulo(0f, 15f, 5f), TINTA);

    static Juguete Tilde() => new Juguete()
        .Poner(Tubo("M-24,3 L-7,19 L25,-18", 15f), VERDE, 1.1f);

    /// <summary>
    /// The sockets mirror each other, but the glints do not: both lie 2.5 to the right of their
    /// socket's middle and 3.5 above it, as if lit from one side.
    /// </summary>
    public static Juguete Calavera() => new Juguete()
        .Poner(Juntas(Ovalo(0f, -6f, 31f, 28f), Caja(-17f, 8f, 34f, 24f, 8f)), new(1f, 0.98f, 0.93f), 1.2f)
        .Pintar(Ovalo(-12f, -3f, 8.6f, 9.8f, 12f), TINTA)
        .Pintar(Ovalo(12f, -3f, 8.6f, 9.8f, -12f), TINTA)
        .Pintar(Poligono(1.5f, 0f, 7f, 4.5f, 14f, -4.5f, 14f), TINTA)
        .Pintar(Tubo("M-6,22 L-6,31 M6,22 L6,31", 3.6f), TINTA)
        .Pintar(Circulo(-9.5f, -6.5f, 2.6f), LECHE)
        .Pintar(Circulo(14.5f, -6.5f, 2.6f), LECHE);

    static Juguete Corona() => new Juguete()
        .Poner(Poligono(3.5f, -27f, 26f, -33f, -14f, -15f, 1f, 0f, -25f, 15f, 1f, 33f, -14f, 27f, 26f), YEMA, 1.2f)
        .Poner(Circulo(-32f, -16f, 5.5f), ROJO, 0.6f)
        .Poner(Circulo(0f, -27f, 6f), new(0.2f, 0.8f, 0.84f), 0.6f)
        .Poner(Circulo(32f, -16f, 5.5f), ROJO, 0.6f)
        .Pintar(Caja(-25f, 13f, 50f, 5f, 2f), new(0.85f, 0.54f, 0.08f))
        .Pintar(Ovalo(0f, 4f, 5f, 6f), ROJO);

    /// <summary>
    /// Handles and stem go down before the bowl, which hides where they join it. The stem runs from
    /// 8 to 24, behind the bowl's bottom at 13 and the base's top at 20.
    /// </summary>
    static Juguete Trofeo() => new Juguete()
        .Poner(Tubo("M-19,-22 L-31,-22 Q-33,-2 -14,0 M19,-22 L31,-22 Q33,-2 14,0", 7f), AMBAR, 0.5f)
        .Poner(Caja(-6f, 8f, 12f, 16f, 2f), AMBAR, 0.5f)
        .Poner(Trazo("M-22,-33 L22,-33 C23,-2 14,13 0,13 C-14,13 -23,-2 -22,-33 Z"), YEMA, 1.2f)
        .Poner(Caja(-19f, 20f, 38f, 14f, 4.5f), new(0.16f, 0.62f, 0.68f), 0.9f)
        .Pintar(Formas.Estrella(0f, -13f, 11.5f, 1.5f), LECHE);

    // ── signs on round buttons: thicker, because they are small and pale ────
    static Juguete Signo() => new() { Grosor = 7f };

    /// <summary>
    /// Mirrored about x = 0 instead of drawn again, so the two arrows stay alike when Flecha
    /// changes.
    /// </summary>
    static Juguete Izquierda() => Signo().Poner(Flecha().Espejo(), LECHE);
    static Juguete Derecha() => Signo().Poner(Flecha(), LECHE);
    static SKPath Flecha() => Poligono(5f, 33f, 0f, -1f, 31f, -1f, 14f, -30f, 14f, -30f, -14f, -1f, -14f, -1f, -31f);

    /// <summary>
    /// The same box about 0, 0, turned 45 degrees either way. United, the bars form one shape
    /// without inner edges where they cross.
    /// </summary>
    static Juguete Cruz() => Signo()
        .Poner(Juntas(Caja(-34f, -8.5f, 68f, 17f, 6f, 45f), Caja(-34f, -8.5f, 68f, 17f, 6f, -45f)), LECHE);

    static Juguete Pausa() => Signo()
        .Poner(Caja(-26f, -28f, 19f, 56f, 6f), LECHE)
        .Poner(Caja(7f, -28f, 19f, 56f, 6f), LECHE);
}

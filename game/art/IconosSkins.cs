/*
 * Paints the shop picture of a hat or extra: a teal square with a glow, and on it a toy built from
 * two colours. Pintar takes the builder from prenda.icono, gives it both colours after Aclarada
 * has lifted the dark ones, and draws the Juguete that comes back. The builders below chain Poner
 * and Pintar on a fresh Juguete, so moving a line changes what covers what. Their coordinates lie
 * around the origin with y downwards, which is why Pintar moves the canvas first.
 */
using SkiaSharp;
using static Kuvra.Formas;

namespace Kuvra;

/// <summary>
/// Hats and extras of the workshop, in the colours of their options. The shop shows them without blending, so each fills its
/// square with the teal of the box in which it lies.
/// </summary>
static class IconosSkins
{
    const int LADO = 224;   // texels; shown at up to 200 pixels on a 4K screen

    static readonly Color TINTA = Juguete.TINTA, NIEVE = new(1f, 0.98f, 0.95f), VIDRIO = new(0.75f, 0.945f, 1f);

    public static Texture Pintar(string nombre, Skins.Opcion prenda) =>
        Cuadro.Pintar(nombre, LADO, LADO, LADO / 100f, lienzo =>
        {
            // The last step is the teal itself at alpha 0, so the glow runs out into the
            // background without a rim at radius 50.
            Color[] halo = [new(0.55f, 0.86f, 0.86f, 0.75f), new(0.3f, 0.68f, 0.70f, 0.5f), UiPack.Teal.WithAlpha(0f)];
            lienzo.Llenar(Caja(-1f, -1f, 102f, 102f), UiPack.Teal);
            lienzo.LlenarBrillando(Circulo(50f, 50f, 50f), 50f, 50f, 50f, halo);
            lienzo.Translate(50f, 49f);
            lienzo.Scale(0.93f);
            // prenda.icono must be set: the ! only quiets the compiler, and a null would throw
            // once the painting runs.
            prenda.icono!(Aclarada(prenda.a), Aclarada(prenda.b)).Dibujar(lienzo);
        });

    /// <summary>Black cloth would drown in its outline.</summary>
    static Color Aclarada(Color c)
    {
        // Goes by the strongest channel, so a strong red is not black. From 1/2.2, about 0.45,
        // upwards this is 0 and a share of 0.04 is left; pure black gives 1 and a share of 0.36,
        // which makes it about (0.20, 0.22, 0.27).
        float negrura = Calc.Clamp01(1f - 2.2f * MathF.Max(c.R, MathF.Max(c.G, c.B)));
        return Color.Lerp(c, new(0.55f, 0.60f, 0.75f), 0.32f * negrura + 0.04f);
    }

    static Juguete Nuevo() => Juguete.DelPueblo();

    // ── hats ────────────────────────────────────────────────────────────────
    public static Juguete Gorrita(Color a, Color b) => Nuevo()
        .Poner(Trazo("M8,6 C24,-2 42,4 43,15 C30,20 14,20 4,18 Z"), b, 0.8f)
        .Poner(Trazo("M-34,16 C-38,-28 22,-34 25,12 C8,18 -14,20 -34,16 Z"), a, 1.3f)
        .Pintar(Tubo("M-8,-20 C0,-10 3,2 3,15", 2.6f), b)
        .Poner(Ovalo(-8f, -21f, 5.5f, 3.6f), b, 0.4f);

    public static Juguete Galera(Color a, Color b)
    {
        // Serves twice, as crown and as source of the band. The band's box is 60 wide and the
        // crown only about 42 there, so the band relies on copa.En to stay within it.
        SKPath copa = Trazo("M-20,20 L-25,-32 Q0,-40 25,-32 L20,20 Z");
        return Nuevo()
            .Poner(Ovalo(0f, 21f, 40f, 10f), a, 0.8f)
            .Poner(copa, a, 1.2f)
            .Pintar(copa.En(Caja(-30f, 3f, 60f, 13f)), b);
    }

    /// <summary>
    /// The chin strap goes first: its ends at y 16 then vanish under the brim, which reaches down
    /// to about 23 there.
    /// </summary>
    public static Juguete Gaucho(Color a, Color b)
    {
        SKPath copa = Trazo("M-21,14 L-19,-18 Q0,-26 19,-18 L21,14 Z");
        return Nuevo()
            .Poner(Tubo("M-17,16 C-14,40 14,40 17,16", 3f), b, 0f)
            .Poner(Ovalo(0f, 13f, 43f, 11f), a, 0.9f)
            .Poner(copa, a, 1.1f)
            .Pintar(copa.En(Caja(-30f, 2f, 60f, 10f)), b);
    }

    /// <summary>
    /// The leading 3.5 of the polygon is no coordinate; seven x, y pairs follow. The three balls
    /// sit on its tips, so move both together.
    /// </summary>
    public static Juguete Corona(Color a, Color b) => Nuevo()
        .Poner(Poligono(3.5f, -29f, 27f, -35f, -14f, -16f, 2f, 0f, -27f, 16f, 2f, 35f, -14f, 29f, 27f), a, 1.2f)
        .Poner(Circulo(-34f, -16f, 5.5f), b, 0.6f)
        .Poner(Circulo(0f, -29f, 6f), b, 0.6f)
        .Poner(Circulo(34f, -16f, 5.5f), b, 0.6f)
        .Pintar(Caja(-26f, 14f, 52f, 5f, 2f), a * new Color(0.8f, 0.66f, 0.5f))
        .Pintar(Ovalo(0f, 5f, 5f, 6f), b);

    public static Juguete Boina(Color a, Color b) => Nuevo()
        .Poner(Tubo("M0,-18 L4,-30", 5f), b, 0f)
        .Poner(Caja(-25f, 8f, 50f, 13f, 5f), b, 0.6f)
        .Poner(Trazo("M-38,4 C-42,-16 -16,-26 6,-23 C30,-20 44,-4 38,8 C32,16 -30,18 -38,4 Z"), a, 1.3f);

    /// <summary>
    /// The straw is drawn twice: whole behind the gourd, then its lower part again over rim and
    /// filling, so that it seems to stand inside. Both pieces follow nearly the same line and must
    /// be changed together.
    /// </summary>
    public static Juguete Mate(Color a, Color b) => Nuevo()
        .Poner(Tubo("M2,-6 L15,-36 L29,-38", 5.5f), b, 0.5f)
        .Poner(Trazo("M-23,-8 C-40,20 -20,38 0,38 C20,38 40,20 23,-8 Z"), a, 1.3f)
        .Poner(Ovalo(0f, -8f, 25f, 8f), b, 0.6f)
        .Pintar(Ovalo(0f, -8f, 18f, 4.6f), new(0.50f, 0.72f, 0.30f))
        .Pintar(Tubo("M2,-7 L7,-18", 5.5f), b);

    public static Juguete Casco(Color a, Color b) => Nuevo()
        .Poner(Trazo("M-32,14 C-32,-34 32,-34 32,14 Z"), a, 1.3f)
        .Poner(Trazo("M-7,14 L-7,-24 Q0,-30 7,-24 L7,14 Z"), b, 0.6f)
        .Poner(Caja(-41f, 11f, 82f, 11f, 5f), a, 0.9f);

    /// <summary>
    /// The buckle shares the band's colour, and only the outline from Poner sets it apart; the
    /// small box in a makes it look hollow.
    /// </summary>
    public static Juguete Bruja(Color a, Color b)
    {
        SKPath cono = Trazo("M-22,20 C-16,-4 -12,-30 20,-42 C12,-30 12,-10 22,20 Z");
        return Nuevo()
            .Poner(Ovalo(0f, 21f, 43f, 10f), a, 0.8f)
            .Poner(cono, a, 1.1f)
            .Pintar(cono.En(Caja(-30f, 5f, 60f, 11f)), b)
            .Poner(Caja(-7f, 3f, 14f, 15f, 3f), b, 0.4f)
            .Pintar(Caja(-3.4f, 6.6f, 6.8f, 7.8f, 1.5f), a);
    }

    public static Juguete Chef(Color a, Color b) => Nuevo()
        .Poner(Juntas(Circulo(-19f, -10f, 17f), Circulo(19f, -10f, 17f), Circulo(0f, -20f, 18f), Caja(-22f, -12f, 44f, 34f, 3f)), a, 1.3f)
        .Pintar(Tubo("M-9,-2 L-8,10 M9,-2 L8,10", 3f), b)
        .Poner(Caja(-25f, 15f, 50f, 15f, 4f), a, 0.7f);

    public static Juguete Pirata(Color a, Color b) => Nuevo()
        .Poner(Trazo("M-44,18 C-40,-2 -26,-32 0,-32 C26,-32 40,-2 44,18 C24,8 -24,8 -44,18 Z"), a, 1.2f)
        .Pintar(Tubo("M-39,12 C-22,4 22,4 39,12", 4f), b)
        .Pintar(Juntas(Circulo(0f, -13f, 9f), Caja(-5f, -9f, 10f, 9f, 3f)), NIEVE)   // skull
        .Pintar(Ovalo(-3.6f, -12f, 2.6f, 3f), TINTA)
        .Pintar(Ovalo(3.6f, -12f, 2.6f, 3f), TINTA);

    // ── extras ──────────────────────────────────────────────────────────────
    public static Juguete Sol(Color a, Color b) => Nuevo()
        .Poner(Tubo("M-8,-5 L8,-5", 6f), UiPack.Oro, 0.3f)
        .Poner(Circulo(-22f, 0f, 19f), UiPack.Oro, 0.8f)
        .Poner(Circulo(22f, 0f, 19f), UiPack.Oro, 0.8f)
        .Pintar(Circulo(-22f, 0f, 14.5f), a)
        .Pintar(Circulo(22f, 0f, 14.5f), a)
        .Pintar(Tubo("M-29,1 L-22,-7 M15,1 L22,-7", 3.6f), b.Claro(0.5f));

    public static Juguete Nerd(Color a, Color b) => Nuevo()
        .Poner(Tubo("M-8,-3 Q0,-9 8,-3", 6f), a, 0.3f)
        .Poner(Circulo(-22f, 0f, 19f), a, 0.8f)
        .Poner(Circulo(22f, 0f, 19f), a, 0.8f)
        .Pintar(Circulo(-22f, 0f, 12.5f), VIDRIO)
        .Pintar(Circulo(22f, 0f, 12.5f), VIDRIO)
        .Pintar(Tubo("M-27,3 L-20,-6 M17,3 L24,-6", 3.6f), Color.White)
        .Poner(Caja(-5f, -7f, 10f, 9f, 2f), NIEVE, 0f);   // mended with tape

    public static Juguete Antifaz(Color a, Color b) => Nuevo()
        .Poner(Tubo("M-34,-6 L-45,-12 M34,-6 L45,-12", 4f), b, 0f)
        .Poner(Trazo("M0,-10 C12,-22 36,-20 40,-8 C42,8 30,20 16,18 C8,17 6,9 0,9 C-6,9 -8,17 -16,18 C-30,20 -42,8 -40,-8 C-36,-20 -12,-22 0,-10 Z"),
            a.Claro(0.12f), 1.2f)
        .Pintar(Ovalo(-19f, 0f, 11f, 7.5f, 10f), NIEVE)
        .Pintar(Ovalo(19f, 0f, 11f, 7.5f, -10f), NIEVE);

    /// <summary>
    /// Espejo supplies the left half of the shape, but the curls are written out for both sides, so
    /// change them in pairs.
    /// </summary>
    public static Juguete Bigote(Color a, Color b)
    {
        SKPath lado = Trazo("M0,-8 C10,-18 24,-12 28,-2 C32,6 40,4 42,-6 C46,10 34,20 20,18 C10,17 2,12 0,4 Z");
        return Nuevo()
            .Poner(lado.Espejo(), a, 1.2f)
            .Poner(lado, a, 1.2f)
            .Pintar(Tubo("M8,-4 C16,-8 22,0 27,6 M-8,-4 C-16,-8 -22,0 -27,6", 2.6f), b);
    }

    public static Juguete Monio(Color a, Color b)
    {
        SKPath ala = Trazo("M4,0 C14,-18 30,-24 40,-20 C43,-8 43,8 40,20 C30,24 14,18 4,0 Z");
        var j = Nuevo().Poner(ala.Espejo(), a, 1.2f).Poner(ala, a, 1.2f);
        // Three places give six dots, one on each wing per turn. Pintar adds to j itself, so its
        // result can be dropped.
        foreach (var (x, y) in ((float, float)[])[(21f, 0f), (33f, -10f), (33f, 10f)])
            j.Pintar(Circulo(x, y, 3.8f), b).Pintar(Circulo(-x, y, 3.8f), b);
        // The wings start at x 4 and -4; the knot, from -9 to 9, closes that gap and must come
        // last.
        return j.Poner(Caja(-9f, -11f, 18f, 22f, 6f), a, 0.9f);
    }

    public static Juguete Parche(Color a, Color b) => Nuevo()
        .Poner(Tubo("M-42,-24 L42,-12", 5f), b, 0.3f)
        .Poner(Trazo("M-23,-18 C-10,-22 14,-20 25,-12 C27,8 16,28 0,28 C-18,27 -26,4 -23,-18 Z"), a, 1.2f)
        .Pintar(Tubo("M-12,-6 L-4,-8", 4f), Color.White.WithAlpha(0.55f));

    /// <summary>
    /// The glass is 1.5 smaller than the disc in b and lies 1 lower, so the visible ring is 2.5
    /// thick at the top and 0.5 at the bottom.
    /// </summary>
    public static Juguete Monoculo(Color a, Color b) => Nuevo()
        .Poner(Tubo("M18,14 C34,20 22,36 36,40", 3.4f), b, 0f)
        .Poner(Circulo(-4f, -4f, 29f), a, 1.1f)
        .Pintar(Circulo(-4f, -4f, 20.5f), b)
        .Pintar(Circulo(-4f, -3f, 19f), VIDRIO)
        .Pintar(Tubo("M-13,2 L2,-14 M-5,6 L7,-7", 4f), Color.White);
}

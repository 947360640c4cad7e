using SkiaSharp;
using static Kuvra.Formas;

namespace Kuvra;

/// <summary>
/// Power cards, 63 x 100: a cream frame, one strong colour, pale rays, one symbol. The symbol floats over two hills, on which
/// the reward screen writes the power's name. Whoever draws a card rounds its corners.
/// </summary>
static class CartasPoder
{
    public const float PROPORCION = 0.63f;
    public const float NOMBRE_Y = 0.805f;   // share of the height at which there is room for a name

    const float TEXELES = 7f;   // for each of the 100 units; the largest card is 700 pixels high on a 4K screen
    const float SYM_X = 31.5f, SYM_Y = 36f;

    static readonly Color LECHE = new(1f, 0.97f, 0.88f), YEMA = new(1f, 0.80f, 0.26f), ROJO = new(0.96f, 0.36f, 0.33f);

    public static readonly (string id, Color color, Action<SKCanvas> simbolo)[] TODAS =
    [
        ("turbo",   new(1.00f, 0.50f, 0.24f), Turbo),
        ("iman",    new(0.24f, 0.62f, 0.95f), Iman),
        ("rayos",   new(0.56f, 0.42f, 0.93f), Rayos),
        ("escudo",  new(0.20f, 0.76f, 0.58f), Poncho),
        ("gigante", new(0.97f, 0.45f, 0.62f), Gigante),
        ("ayuda",   new(1.00f, 0.72f, 0.18f), Repetir),
    ];

    const int ANCHO = (int)(63f * TEXELES), ALTO = (int)(100f * TEXELES);

    public static Texture Pintar(string id, Color color, Action<SKCanvas> simbolo) => Cuadro.Pintar("carta_" + id, ANCHO, ALTO, TEXELES, lienzo =>
    {
        lienzo.Llenar(Caja(-1f, -1f, 65f, 102f), LECHE);
        lienzo.Dentro(Caja(2.6f, 2.6f, 57.8f, 94.8f, 3.2f), l =>
        {
            Color hondo = color * new Color(0.82f, 0.74f, 0.86f);
            l.LlenarBajando(Caja(0f, 0f, 63f, 100f), 0f, 100f, color.Claro(0.35f), color, hondo);
            SKPath rayos = Abanico(new(SYM_X, SYM_Y), lejos: 90f, cuantos: 12, i => i * MathF.PI / 6f, abre: 0.13f);
            l.Llenar(rayos, Color.White.WithAlpha(0.2f));
            l.Llenar(Ovalo(8f, 104f, 52f, 35f), hondo.WithAlpha(0.55f));    // two hills to stand on
            l.Llenar(Ovalo(56f, 106f, 50f, 33f), hondo * new Color(0.86f, 0.8f, 0.9f, 0.6f));
            l.Llenar(Ovalo(SYM_X, 65f, 15f, 2.6f), (hondo * new Color(0.6f, 0.5f, 0.7f)).WithAlpha(0.4f));
        });
        lienzo.Linea(Caja(2.6f, 2.6f, 57.8f, 94.8f, 3.2f), (color * new Color(0.6f, 0.5f, 0.6f)).WithAlpha(0.55f), 0.9f);
        lienzo.En(SYM_X, SYM_Y, 0.55f, 0f, simbolo);
    });

    /// <summary>Cards are often tiny: fewer, thicker lines.</summary>
    static Juguete Nuevo() => new() { Contorno = 5.5f, Costura = 3f, Grosor = 4f };

    static void Turbo(SKCanvas l) => Nuevo()
        .Poner(Poligono(4f, -34f, -30f, -14f, -30f, 10f, 0f, -14f, 30f, -34f, 30f, -12f, 0f), LECHE, 1.2f)
        .Poner(Poligono(4f, -5f, -30f, 15f, -30f, 39f, 0f, 15f, 30f, -5f, 30f, 17f, 0f), YEMA, 1.2f)
        .Dibujar(l);

    static void Iman(SKCanvas l)
    {
        SKPath iman = Tubo("M-20,30 L-20,-6 A20,20 0 0 1 20,-6 L20,30", 19f);
        l.RotateDegrees(-14f);
        l.Scale(0.92f);
        Nuevo()
            .Poner(iman, ROJO, 1.3f)
            .Pintar(iman.En(Caja(-40f, 18f, 80f, 30f)), LECHE)
            .Pintar(Tubo("M-25,-8 A25,25 0 0 1 -10,-26", 4f), new(1f, 0.78f, 0.74f))
            .Dibujar(l);
    }

    static void Rayos(SKCanvas l)
    {
        l.En(-25f, 10f, 0.52f, 14f, IconosCartoon.Rayo().Dibujar);
        l.En(26f, 12f, 0.52f, -10f, IconosCartoon.Rayo().Dibujar);
        l.En(0f, -1f, 1.08f, 0f, IconosCartoon.Rayo().Dibujar);
    }

    public static SKPath Escudo() => Trazo("M0,-40 C12,-31 24,-29 35,-29 C37,4 26,28 0,41 C-26,28 -37,4 -35,-29 C-24,-29 -12,-31 0,-40 Z");
    public static SKPath Blason() => Trazo("M0,-28 C9,-22 17,-20 24,-20 C25,3 18,19 0,29 C-18,19 -25,3 -24,-20 C-17,-20 -9,-22 0,-28 Z");

    /// <summary>A shield in the stripes of a poncho.</summary>
    static void Poncho(SKCanvas l)
    {
        SKPath campo = Blason();
        Nuevo()
            .Poner(Escudo(), LECHE, 1.2f)
            .Poner(campo, ROJO)
            .Pintar(campo.En(Caja(-30f, -12f, 60f, 22f)), new(0.16f, 0.48f, 0.62f))
            .Pintar(campo.En(Tubo("M-28,3 L-20,-6 L-12,3 L-4,-6 L4,3 L12,-6 L20,3 L28,-6", 5f)), YEMA)
            .Dibujar(l);
    }

    static void Gigante(SKCanvas l)
    {
        l.Translate(0f, 42f);
        l.Scale(0.82f);
        Heroe.Quieto(l, anillos: 9, tinta: 4f);
    }

    /// <summary>A plate, and the same again.</summary>
    static void Repetir(SKCanvas l)
    {
        Nuevo()
            .Poner(Circulo(0f, 0f, 36f), LECHE, 1.2f)
            .Pintar(Circulo(0f, 0f, 27f), new(0.80f, 0.88f, 0.92f))
            .Pintar(Circulo(0f, 1.5f, 25.5f), new(1f, 0.99f, 0.95f))
            .Dibujar(l);
        l.En(0f, -1f, 0.62f, 0f, IconosPueblo.Solo("Casa").Dibujar);
        new Juguete { Contorno = 6f, Costura = 5f, Grosor = 5f }
            .Poner(FuenteInterfaz.Letras("x2", 44f).Movida(15f, 26f), YEMA, 0.7f)
            .Dibujar(l);
    }
}

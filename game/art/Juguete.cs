using SkiaSharp;

namespace Kuvra;

/// <summary>
/// A picture of thick, outlined pieces, like a toy cut from foam. Pieces lie in a field of 100 with the origin in the middle;
/// what is added later lies on top. Two to eight plain round shapes say more than a drawing: it is shown at 32 pixels, too.
/// </summary>
sealed class Juguete
{
    /// <summary>Outline of every picture. There is no black in this game.</summary>
    public static readonly Color TINTA = new(0.07f, 0.16f, 0.25f);

    readonly record struct Silueta(SKPath Forma, Color Color, float Relieve, bool EsMancha);

    readonly List<Silueta> detras = [], piezas = [];

    public float Contorno = 5f;      // ink beyond the whole picture
    public float Costura = 2.6f;     // ink beyond each piece; thinner, so that the pieces stay together
    public float Grosor = 3.5f;      // how far the ink hangs down: the side of the toy

    /// <summary>Things of the town are shown larger than icons, so their lines are thinner.</summary>
    public static Juguete DelPueblo() => new() { Contorno = 4.2f, Costura = 2.4f, Grosor = 3f };

    /// <summary>A piece with its own outline. Relief 0 is flat; large round pieces take more than 1.</summary>
    public Juguete Poner(SKPath forma, Color color, float relieve = 1f)
    {
        piezas.Add(new(forma, color, relieve, EsMancha: false));
        return this;
    }

    /// <summary>A flat mark on top: a light spot, an eye, a window, a letter.</summary>
    public Juguete Pintar(SKPath forma, Color color)
    {
        piezas.Add(new(forma, color, Relieve: 0f, EsMancha: true));
        return this;
    }

    /// <summary>Light that falls behind everything, without an outline.</summary>
    public Juguete Alumbrar(SKPath forma, Color color)
    {
        detras.Add(new(forma, color, Relieve: 0f, EsMancha: true));
        return this;
    }

    public void Dibujar(SKCanvas lienzo)
    {
        foreach (Silueta p in detras) lienzo.Llenar(p.Forma, p.Color);
        foreach (Silueta p in piezas)
        {
            if (p.EsMancha) continue;
            lienzo.Engordar(p.Forma, TINTA, Contorno);
            lienzo.Engordar(p.Forma.Movida(0f, Grosor), TINTA, Contorno);
        }
        foreach (Silueta p in piezas)
        {
            if (!p.EsMancha) lienzo.Linea(p.Forma, TINTA, 2f * Costura);
            lienzo.Llenar(p.Forma, p.Color);
            if (p.Relieve > 0f) DibujarRelieve(lienzo, p);
        }
    }

    /// <summary>Light falls from above, a little from the left: what a moved copy leaves free is shade or light.</summary>
    static void DibujarRelieve(SKCanvas lienzo, Silueta p)
    {
        lienzo.Save();
        lienzo.ClipPath(p.Forma, SKClipOperation.Intersect, antialias: true);
        Afuera(-0.9f, -3.6f, p.Color.Sombra());
        Afuera(0.6f, 2.2f, p.Color.Claro(0.55f));
        lienzo.Restore();

        void Afuera(float x, float y, Color color)
        {
            using SKPath movida = p.Forma.Movida(x * p.Relieve, y * p.Relieve);
            movida.FillType = movida.FillType is SKPathFillType.EvenOdd ? SKPathFillType.InverseEvenOdd : SKPathFillType.InverseWinding;
            lienzo.Llenar(movida, color);
        }
    }
}

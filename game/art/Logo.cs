using SkiaSharp;
using static Kuvra.Formas;

namespace Kuvra;

/// <summary>The name in five fat letters on a bent line, as thick as everything else. Its letters are 100 high as fonts count.</summary>
static class Logo
{
    /// <summary>What the picture shows, around the middle of the letters.</summary>
    public static readonly Rect MARCO = new(-224f, -72f, 448f, 166f);

    // gap to the next letter, place on the bent line, turn, height
    static readonly (string letra, float hueco, float y, float grados, float estira)[] LETRAS =
    [
        ("K", 4.5f,  2.5f, -7f, 1.06f),
        ("U", 0.5f, -1.5f, -3f, 1f),
        ("V", 2.5f, -3.5f,  1f, 1f),
        ("R", 7.0f, -1.5f,  4f, 1f),
        ("A", 0.0f,  2.5f,  7f, 1.06f),
    ];

    public static void Dibujar(SKCanvas lienzo)
    {
        const float GORDO = 2.4f;
        SKPath nombre = Nombre(), letras = Juntas(Tubo(nombre, 2f * GORDO), nombre);

        // From back to front: soft shadow, blue block, cream border with its own side, a thin warm edge.
        lienzo.Engordar(nombre.Movida(0f, 14f), new(0.25f, 0.05f, 0.25f, 0.45f), GORDO + 10f, 6.4f);
        Bloque(new(0.08f, 0.26f, 0.43f), GORDO + 9.5f, 9f, 3);
        Bloque(new(0.86f, 0.70f, 0.50f), GORDO + 4.5f, 2.2f, 1);
        lienzo.Engordar(nombre, new(1f, 0.97f, 0.88f), GORDO + 4.5f);
        lienzo.Engordar(nombre.Movida(0f, 1.2f), new(0.80f, 0.30f, 0.10f), GORDO + 0.6f);

        SKRect caja = nombre.Bounds;
        lienzo.LlenarBajando(letras, caja.Top - GORDO, caja.Bottom + GORDO, new(1f, 0.93f, 0.42f), new(1f, 0.78f, 0.22f), new(1f, 0.52f, 0.20f));
        lienzo.Dentro(letras, l => l.Llenar(Armar(p =>
        {
            // Light on the upper half, down to a gentle hill.
            float orilla = caja.MidY - 2f;
            p.MoveTo(caja.Left - 20f, caja.Top - 20f);
            p.LineTo(caja.Right + 20f, caja.Top - 20f);
            p.LineTo(caja.Right + 20f, orilla);
            p.QuadTo(caja.MidX, orilla - 14f, caja.Left - 20f, orilla);
            p.Close();
        }), Color.White.WithAlpha(0.38f)));

        // The round outline hides that a block is only a few layers.
        void Bloque(Color color, float borde, float hondo, int capas)
        {
            for (int i = capas; i >= 0; i--) lienzo.Engordar(nombre.Movida(0f, hondo * i / capas), color, borde);
        }
    }

    static SKPath Nombre()
    {
        using SKFont fuente = FuenteInterfaz.Tamano(100f);
        float x = -0.5f * LETRAS.Sum(l => fuente.MeasureText(l.letra) + l.hueco);
        return Armar(nombre =>
        {
            foreach (var (letra, hueco, y, grados, estira) in LETRAS)
            {
                float ancho = fuente.MeasureText(letra);
                using SKPath forma = fuente.GetTextPath(letra, new SKPoint(0f, 0f));
                SKMatrix lugar = SKMatrix.CreateTranslation(-forma.Bounds.MidX, -forma.Bounds.MidY)
                    .PostConcat(SKMatrix.CreateScale(1f, estira))
                    .PostConcat(SKMatrix.CreateRotationDegrees(grados))
                    .PostConcat(SKMatrix.CreateTranslation(x + ancho / 2f, y));
                nombre.AddPath(forma, in lugar);
                x += ancho + hueco;
            }
        });
    }
}

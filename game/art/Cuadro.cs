using SkiaSharp;

namespace Kuvra;

/// <summary>Turns a drawing into a texture of any size: a drawing has units, a texture has texels.</summary>
static class Cuadro
{
    public static unsafe Texture Pintar(string nombre, int ancho, int alto, float texelesPorUnidad, Action<SKCanvas> dibujar)
    {
        var t = new Texture(nombre, ancho, alto) { Repeat = false };
        fixed (byte* texeles = t.Pixels)
        {
            var hoja = new SKImageInfo(ancho, alto, SKColorType.Rgba8888, SKAlphaType.Premul);
            using (var superficie = SKSurface.Create(hoja, (nint)texeles, ancho * 4))
            {
                // Textures keep the bottom row first.
                superficie.Canvas.Translate(0f, alto);
                superficie.Canvas.Scale(texelesPorUnidad, -texelesPorUnidad);
                dibujar(superficie.Canvas);
            }
            Separar((uint*)texeles, ancho * alto);
        }
        return t;
    }

    /// <summary>The same picture out of focus. A blur of so many texels; edges go on as they end.</summary>
    public static Texture Difuminar(Texture t, float texeles)
    {
        using SKImage nitida = SKImage.FromPixelCopy(new SKImageInfo(t.Width, t.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), t.Pixels);
        return Pintar(t.Name, t.Width, t.Height, 1f, lienzo =>
        {
            using var suave = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(texeles, texeles, SKShaderTileMode.Clamp) };
            lienzo.Scale(1f, -1f, 0f, t.Height / 2f);   // its rows are turned already
            lienzo.DrawImage(nitida, 0f, 0f, SKSamplingOptions.Default, suave);
        });
    }

    /// <summary>The drawing leaves colours multiplied by alpha; a texture keeps both apart.</summary>
    static unsafe void Separar(uint* texeles, int cuantos)
    {
        for (int i = 0; i < cuantos; i++)
        {
            uint c = texeles[i], a = c >> 24;
            if (a is 0 or 255) continue;
            uint Canal(int bits) => Math.Min(255u, ((c >> bits & 255) * 255 + a / 2) / a) << bits;
            texeles[i] = Canal(0) | Canal(8) | Canal(16) | a << 24;
        }
    }
}

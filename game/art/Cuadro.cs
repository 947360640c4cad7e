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

using SkiaSharp;

namespace Kuvra;

/// <summary>
/// The verbs of drawing: fill, line, light from above, a place on the sheet. Pictures are made once, into a texture, so shapes
/// and shaders are left to the garbage collector.
/// </summary>
static class Pincel
{
    public static SKColorF Sk(this Color c) => new(c.R, c.G, c.B, c.A);
    public static Color Claro(this Color c, float cuanto) => Color.Lerp(c, Color.White.WithAlpha(c.A), cuanto);

    /// <summary>The shaded side: darker and a little violet, never grey.</summary>
    public static Color Sombra(this Color c) => c * new Color(0.80f, 0.70f, 0.74f);

    public static void Llenar(this SKCanvas lienzo, SKPath forma, Color color, float difuso = 0f)
    {
        using var tinta = new SKPaint { IsAntialias = true, ColorF = color.Sk(), MaskFilter = Difuso(difuso) };
        lienzo.DrawPath(forma, tinta);
    }

    /// <summary>Along the edge of a shape, half of the width outside.</summary>
    public static void Linea(this SKCanvas lienzo, SKPath forma, Color color, float ancho, float difuso = 0f)
    {
        using var pluma = Pluma(ancho);
        pluma.ColorF = color.Sk();
        pluma.MaskFilter = Difuso(difuso);
        lienzo.DrawPath(forma, pluma);
    }

    /// <summary>The shape, fatter by a border on every side.</summary>
    public static void Engordar(this SKCanvas lienzo, SKPath forma, Color color, float borde, float difuso = 0f)
    {
        using var pluma = Pluma(2f * borde);
        pluma.ColorF = color.Sk();
        pluma.Style = SKPaintStyle.StrokeAndFill;
        pluma.MaskFilter = Difuso(difuso);
        lienzo.DrawPath(forma, pluma);
    }

    public static SKPaint Pluma(float ancho) => new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        StrokeWidth = ancho,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };

    static SKMaskFilter? Difuso(float radio) => radio > 0f ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, radio) : null;

    // ── colours that change over a shape ────────────────────────────────────
    /// <summary>From top to bottom, evenly spread. Drawn row by row: flat colours are many times faster here than a shader.</summary>
    public static void LlenarBajando(this SKCanvas lienzo, SKPath forma, float arriba, float abajo, params ReadOnlySpan<Color> colores)
    {
        float fila = 1f / MathF.Abs(lienzo.TotalMatrix.ScaleY);
        SKRect caja = forma.Bounds;
        using var tinta = new SKPaint();
        lienzo.Save();
        lienzo.ClipPath(forma, SKClipOperation.Intersect, antialias: true);
        SKRect visible = lienzo.LocalClipBounds;
        int hasta = (int)MathF.Ceiling(MathF.Min(caja.Bottom, visible.Bottom) / fila);
        for (int i = (int)MathF.Floor(MathF.Max(caja.Top, visible.Top) / fila); i < hasta; i++)
        {
            tinta.ColorF = Entre(colores, ((i + 0.5f) * fila - arriba) / (abajo - arriba)).Sk();
            lienzo.DrawRect(new SKRect(caja.Left, i * fila, caja.Right, (i + 1) * fila), tinta);
        }
        lienzo.Restore();
    }

    /// <summary>The colour at a share of the way along evenly spread ones.</summary>
    public static Color Entre(ReadOnlySpan<Color> colores, float donde)
    {
        float paso = Calc.Clamp01(donde) * (colores.Length - 1);
        int i = Math.Min((int)paso, colores.Length - 2);
        return Color.Lerp(colores[i], colores[i + 1], paso - i);
    }

    /// <summary>From the middle outwards. For small pictures.</summary>
    public static void LlenarBrillando(this SKCanvas lienzo, SKPath forma, float x, float y, float radio, params Color[] colores)
    {
        SKColor[] anillos = Array.ConvertAll(colores, c => (SKColor)c.Sk());
        using var tinta = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new SKPoint(x, y), radio, anillos, SKShaderTileMode.Clamp),
        };
        lienzo.DrawPath(forma, tinta);
    }

    // ── where it lands ──────────────────────────────────────────────────────
    /// <summary>Draws around a new origin, turned clockwise and scaled.</summary>
    public static void En(this SKCanvas lienzo, float x, float y, float escala, float grados, Action<SKCanvas> dibujar)
    {
        lienzo.Save();
        lienzo.Translate(x, y);
        lienzo.RotateDegrees(grados);
        lienzo.Scale(escala);
        dibujar(lienzo);
        lienzo.Restore();
    }

    public static void Dentro(this SKCanvas lienzo, SKPath forma, Action<SKCanvas> dibujar)
    {
        lienzo.Save();
        lienzo.ClipPath(forma, SKClipOperation.Intersect, antialias: true);
        dibujar(lienzo);
        lienzo.Restore();
    }
}

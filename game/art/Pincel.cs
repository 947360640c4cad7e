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
    public static Color Tenue(this Color c, float alfa) => c.WithAlpha(c.A * alfa);

    /// <summary>The shaded side: darker and a little violet, never grey.</summary>
    public static Color Sombra(this Color c) => c * new Color(0.80f, 0.70f, 0.74f);

    public static void Llenar(this SKCanvas lienzo, SKPath forma, Color color, float difuso = 0f)
    {
        using var tinta = new SKPaint { IsAntialias = true, ColorF = color.Sk(), MaskFilter = Difuso(difuso) };
        lienzo.DrawPath(forma, tinta);
    }

    public static void Llenar(this SKCanvas lienzo, SKPath forma, SKShader colores)
    {
        using var tinta = new SKPaint { IsAntialias = true, Shader = colores };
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
    /// <summary>From top to bottom, evenly spread.</summary>
    public static SKShader Bajando(float arriba, float abajo, params Color[] colores) => BajandoPor(null, arriba, abajo, colores);

    /// <summary>Each colour at its share of the way.</summary>
    public static SKShader BajandoPor(float[]? lugares, float arriba, float abajo, params Color[] colores) =>
        SKShader.CreateLinearGradient(new SKPoint(0f, arriba), new SKPoint(0f, abajo), Todos(colores), lugares, SKShaderTileMode.Clamp);

    /// <summary>From the middle outwards.</summary>
    public static SKShader Brillando(float x, float y, float radio, params Color[] colores) =>
        SKShader.CreateRadialGradient(new SKPoint(x, y), radio, Todos(colores), SKShaderTileMode.Clamp);

    static SKColor[] Todos(Color[] colores) => Array.ConvertAll(colores, c => (SKColor)c.Sk());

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
        lienzo.ClipPath(forma, SKClipOperation.Intersect, true);
        dibujar(lienzo);
        lienzo.Restore();
    }
}

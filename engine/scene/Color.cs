/*
 * Arithmetic on immutable colours: the operators and Lerp work channel by channel on the numbers
 * as they stand, without converting between display and linear values. Linear light is a separate
 * step through ToLinear, where the static overload holds the curve for one channel and the
 * instance method adds the handling of values above 1. FromHsv and ToHsv measure hue in turns, so
 * 0.5 is cyan.
 */
namespace Kuvra.Engine;

/// <summary>Four floats. Display colour (sRGB) as an author writes it, unless a member says linear. May exceed 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1f)
{
    public static readonly Color White = new(1f, 1f, 1f), Black = new(0f, 0f, 0f), Clear = new(0f, 0f, 0f, 0f);

    /// <summary>Scales all four channels.</summary>
    public static Color operator *(Color c, float k) => new(c.R * k, c.G * k, c.B * k, c.A * k);
    public static Color operator *(float k, Color c) => c * k;
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    public static Color operator +(Color a, Color b) => new(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A);

    public static Color Lerp(Color a, Color b, float k)
    {
        k = Calc.Clamp01(k);
        return new(a.R + (b.R - a.R) * k, a.G + (b.G - a.G) * k, a.B + (b.B - a.B) * k, a.A + (b.A - a.A) * k);
    }

    public Color WithAlpha(float a) => new(R, G, B, a);

    /// <summary>To linear light. Above 1 the brightest channel is taken out first, so that lamps keep their hue.</summary>
    public Color ToLinear()
    {
        // The floor of 1 leaves ordinary colours undivided. (2, 1, 0) gives m = 2, converts (1,
        // 0.5, 0) to about (1, 0.214, 0) and returns (2, 0.428, 0).
        float m = MathF.Max(1f, MathF.Max(R, MathF.Max(G, B)));
        return new(ToLinear(R / m) * m, ToLinear(G / m) * m, ToLinear(B / m) * m, A);
    }

    public static float ToLinear(float c) => c <= 0.04045f ? c / 12.92f : MathF.Pow((c + 0.055f) / 1.055f, 2.4f);
    public static float ToDisplay(float c) => c <= 0.0031308f ? c * 12.92f : 1.055f * MathF.Pow(c, 1f / 2.4f) - 0.055f;

    /// <summary>Hue, saturation and value, each 0..1.</summary>
    public static Color FromHsv(float h, float s, float v, float a = 1f)
    {
        if (s <= 0f) return new(v, v, v, a);
        h = Calc.Repeat(h, 1f) * 6f;
        // The remainder folds a product of exactly 6 back to sector 0.
        int sector = (int)h % 6;
        float f = h - MathF.Floor(h), p = v * (1f - s), q = v * (1f - s * f), t = v * (1f - s * (1f - f));
        return sector switch
        {
            0 => new(v, t, p, a),
            1 => new(q, v, p, a),
            2 => new(p, v, t, a),
            3 => new(p, q, v, a),
            4 => new(t, p, v, a),
            _ => new(v, p, q, a),
        };
    }

    public (float H, float S, float V) ToHsv()
    {
        float max = MathF.Max(R, MathF.Max(G, B)), min = MathF.Min(R, MathF.Min(G, B)), d = max - min;
        // Grey has no hue, and d = 0 would divide by zero below.
        if (d <= 0f) return (0f, 0f, max);
        // Reds leaning to blue come out negative and are wrapped: (1, 0, 0.5) gives -0.5, then
        // about 0.917.
        float h = max == R ? (G - B) / d : max == G ? 2f + (B - R) / d : 4f + (R - G) / d;
        return (Calc.Repeat(h / 6f, 1f), d / max, max);
    }

    public static implicit operator Vector4(Color c) => new(c.R, c.G, c.B, c.A);
}

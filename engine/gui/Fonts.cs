using SkiaSharp;

namespace Kuvra.Engine;

/// <summary>One sign of one font, in units of the text size. Index 0 is a sign that nobody has: it takes room and shows nothing.</summary>
readonly record struct Glyph(int Face, ushort Index, int Sign, float Advance);

/// <summary>
/// Finds every sign along a chain: the style's font, "ui_font", "ui_font_cjk", then whatever the system has. A few signs
/// that most fonts lack, or draw too thin, are shapes of our own.
/// </summary>
public static class Fonts
{
    public const string MAIN = "ui_font", EASTERN = "ui_font_cjk";

    sealed class Face(SKTypeface typeface)
    {
        public readonly SKTypeface Typeface = typeface;
        public readonly SKFont Em = Outlines(typeface, 1000f);   // at this size all measures are in thousandths
    }

    /// <summary>The fonts that a style may ask for, with the signs found so far.</summary>
    internal sealed class Chain
    {
        internal readonly List<int> Faces = [];
        internal readonly Dictionary<int, Glyph> Glyphs = [];
        internal readonly Dictionary<(ushort, ushort), float> Kerning = [];

        /// <summary>Height of a capital, and distance between two lines, in units of the text size.</summary>
        internal float CapHeight = 0.714f, LineHeight = 1.3f;
    }

    const int OWN_SHAPE = -1, NOTHING = -2;
    static readonly List<Face> faces = [];
    static readonly Dictionary<string, int> byPath = [];
    static readonly Dictionary<string, Chain> chains = [];
    static string language = "";

    /// <summary>Grows when signs may look different from before.</summary>
    internal static int Version { get; private set; }

    /// <summary>Two letters, such as "ja" or "zh": decides which forms shared Chinese characters take in system fonts.</summary>
    public static string Language
    {
        get => language;
        set
        {
            if (language == value) return;
            language = value;
            Forget();
        }
    }

    /// <summary>Looks for all fonts anew. For fonts that are registered or loaded late.</summary>
    public static void Forget()
    {
        chains.Clear();
        byPath.Clear();
        Version++;
    }

    internal static Chain ChainOf(string font)
    {
        if (chains.TryGetValue(font, out var known)) return known;
        var chain = new Chain();
        foreach (string path in new[] { font, MAIN, EASTERN })
            if (FaceOf(path) is var face && face >= 0 && !chain.Faces.Contains(face)) chain.Faces.Add(face);
        if (chain.Faces.Count == 0 && SKTypeface.FromFamilyName(null, SKFontStyle.Bold) is { } any) chain.Faces.Add(Add(any));
        if (chain.Faces.Count > 0)
        {
            var m = faces[chain.Faces[0]].Em.Metrics;
            if (m.CapHeight > 0f) chain.CapHeight = m.CapHeight / 1000f;
            chain.LineHeight = (m.Descent - m.Ascent + m.Leading) / 1000f;
        }
        return chains[font] = chain;
    }

    static int FaceOf(string path)
    {
        if (byPath.TryGetValue(path, out int known)) return known;
        int face = -1;
        if (Assets.Load<byte[]>(path) is { } file)
        {
            using var data = SKData.CreateCopy(file);
            if (SKTypeface.FromData(data) is { } typeface) face = Add(typeface);
            else Log.Warning($"{path} is no font that can be read; the next one of the chain is used.");
        }
        return byPath[path] = face;
    }

    static int Add(SKTypeface typeface)
    {
        faces.Add(new Face(typeface));
        return faces.Count - 1;
    }

    static SKFont Outlines(SKTypeface typeface, float size) => new(typeface, size) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };

    /// <summary>Some font of the chain, or the system, has the sign.</summary>
    public static bool Has(int sign, string font = MAIN) => Find(ChainOf(font), sign).Face != NOTHING;

    internal static Glyph Find(Chain chain, int sign)
    {
        if (chain.Glyphs.TryGetValue(sign, out var known)) return known;
        return chain.Glyphs[sign] = Search(chain, sign);
    }

    static Glyph Search(Chain chain, int sign)
    {
        if (GlyphShapes.AdvanceOf(sign) is > 0f and var own) return new(OWN_SHAPE, 0, sign, own);
        foreach (int face in chain.Faces)
            if (faces[face].Em.GetGlyph(sign) is > 0 and var index) return Of(face, index, sign);

        string[] languages = language.Length > 0 ? [language] : [];
        var found = SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, languages, sign);
        if (found != null)
        {
            int face = faces.FindIndex(f => f.Typeface.FamilyName == found.FamilyName && f.Typeface.FontWeight == found.FontWeight);
            if (face < 0) face = Add(found);
            if (!chain.Faces.Contains(face)) chain.Faces.Add(face);   // asking the system takes a millisecond; its next sign will be here too
            if (faces[face].Em.GetGlyph(sign) is > 0 and var index) return Of(face, index, sign);
        }
        return new(NOTHING, 0, sign, 0.5f);
    }

    static Glyph Of(int face, ushort index, int sign)
    {
        Span<ushort> one = [index];
        Span<float> width = stackalloc float[1];
        faces[face].Em.GetGlyphWidths(one, width, default);
        return new(face, index, sign, width[0] / 1000f);
    }

    /// <summary>How much closer two neighbours stand than their widths say, in units of the text size.</summary>
    internal static float Kerning(Chain chain, Glyph left, Glyph right)
    {
        if (left.Face != right.Face || left.Face < 0) return 0f;
        var pair = (left.Index, right.Index);
        if (left.Face != chain.Faces[0]) return 0f;
        if (chain.Kerning.TryGetValue(pair, out float known)) return known;
        var typeface = faces[left.Face].Typeface;
        Span<ushort> glyphs = [left.Index, right.Index];
        Span<int> adjust = stackalloc int[1];
        return chain.Kerning[pair] = typeface.GetKerningPairAdjustments(glyphs, adjust) ? adjust[0] / (float)Math.Max(1, typeface.UnitsPerEm) : 0f;
    }

    /// <summary>Whether a sign comes from a font that is not bold by itself.</summary>
    internal static bool IsLight(Glyph glyph) => glyph.Face >= 0 && faces[glyph.Face].Typeface.FontWeight < 600;

    /// <summary>The outline at a size, standing on the base line at the origin, or none.</summary>
    internal static SKPath? Outline(Glyph glyph, float size)
    {
        if (glyph.Face == OWN_SHAPE) return GlyphShapes.Draw(glyph.Sign, size);
        if (glyph.Face < 0) return null;
        using var font = Outlines(faces[glyph.Face].Typeface, size);
        return font.GetGlyphPath(glyph.Index);
    }
}

/// <summary>Signs that we draw ourselves, as tall as capitals.</summary>
static class GlyphShapes
{
    const float MIDDLE = 0.357f;   // half a capital's height, in units of the text size

    public static float AdvanceOf(int sign) => sign switch
    {
        '★' => 1.0f,
        '●' or '○' => 0.86f,
        '▼' or '▶' => 0.84f,
        _ => 0f,
    };

    public static SKPath Draw(int sign, float size)
    {
        using var path = new SKPathBuilder();
        float x = AdvanceOf(sign) * 0.5f * size, y = -MIDDLE * size;
        switch (sign)
        {
            case '★': Star(path, x, y + 0.03f * size, 0.47f * size); break;
            case '●': path.AddCircle(x, y, 0.34f * size, SKPathDirection.Clockwise); break;
            case '○':
                path.AddCircle(x, y, 0.34f * size, SKPathDirection.Clockwise);
                path.AddCircle(x, y, 0.22f * size, SKPathDirection.CounterClockwise);
                break;
            case '▼': path.AddPoly([new(x - 0.36f * size, y - 0.28f * size), new(x + 0.36f * size, y - 0.28f * size), new(x, y + 0.34f * size)], true); break;
            case '▶': path.AddPoly([new(x - 0.28f * size, y - 0.36f * size), new(x + 0.34f * size, y), new(x - 0.28f * size, y + 0.36f * size)], true); break;
        }
        return path.Detach();
    }

    /// <summary>Five points with blunt tips and full flanks, so that it reads at the size of small print.</summary>
    static void Star(SKPathBuilder path, float x, float y, float radius)
    {
        Span<SKPoint> corners = stackalloc SKPoint[10];
        for (int i = 0; i < 10; i++)
        {
            float r = i % 2 == 0 ? radius : radius * 0.5f, a = i * Calc.PI / 5f;
            corners[i] = new(x + r * Calc.Sin(a), y - r * Calc.Cos(a));
        }
        for (int i = 0; i < 10; i++)
        {
            SKPoint before = corners[(i + 9) % 10], tip = corners[i], after = corners[(i + 1) % 10];
            if (i % 2 == 0)
            {
                const float BLUNT = 0.16f;
                var from = new SKPoint(tip.X + (before.X - tip.X) * BLUNT, tip.Y + (before.Y - tip.Y) * BLUNT);
                if (i == 0) path.MoveTo(from); else path.LineTo(from);
                path.QuadTo(tip, new(tip.X + (after.X - tip.X) * BLUNT, tip.Y + (after.Y - tip.Y) * BLUNT));
            }
            else path.LineTo(tip);
        }
        path.Close();
    }
}

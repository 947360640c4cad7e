using System.Globalization;
using SkiaSharp;

namespace Kuvra.Engine;

/// <summary>A glyph as it lies in the atlas, and its place in pixels from the start of its line on the base line.</summary>
readonly record struct Sprite(short X, short Y, short Width, short Height, short U, short V, short Color);

/// <summary>A text in one font, measured and broken into lines once. Size and colour are free.</summary>
sealed class TextLayout
{
    public readonly record struct Place(Glyph Glyph, float X, short Color);
    public readonly record struct Line(int First, int Count, float Width);

    public required Fonts.Chain Chain;
    public required bool Bold;
    public required Place[] Places;
    public required Line[] Lines;

    /// <summary>Of the markup, without alpha.</summary>
    public required Color[] Colors;

    /// <summary>The longest line, in units of the text size.</summary>
    public required float Width;
    public int LastUsed;

    // The scale of the last picture: a label that stands still gets glyphs drawn for exactly its size.
    public float Scale;
    public int ScaleFrame = -2;
    public float SettledScale;

    /// <summary>The same text at the few sizes that it is shown in.</summary>
    public readonly List<Sprites> Sizes = new(1);

    public sealed class Sprites
    {
        public float Pixels, Edge;
        public int Generation;
        public required Sprite[] All;
    }
}

/// <summary>Keeps texts measured and their glyphs in the atlas, as long as somebody shows them.</summary>
static class Texts
{
    const int MANY = 1500;          // texts before old ones are let go
    const int OLD = 600;            // frames without being shown
    const int MANY_SIZES = 16;

    readonly record struct Key(string Text, string Font, bool Bold, bool Rich);

    readonly record struct SpriteKey(Glyph Glyph, int Size, int Phase, int Edge);
    readonly record struct GlyphSpot(AtlasSpot Spot, short Left, short Top);

    static readonly Dictionary<Key, TextLayout> layouts = [];
    static readonly Dictionary<SpriteKey, GlyphSpot> glyphs = [];
    static int frame, fontVersion, manyGlyphs = MANY;

    public static void BeginFrame()
    {
        frame++;
        if (fontVersion != Fonts.Version)
        {
            fontVersion = Fonts.Version;
            layouts.Clear();
        }
        if (glyphs.Count > manyGlyphs)
        {
            foreach (var (key, glyph) in glyphs)
                if (!Atlas.Holds(glyph.Spot.Y, glyph.Spot.Generation)) glyphs.Remove(key);
            manyGlyphs = Math.Max(MANY, 2 * glyphs.Count);
        }
        if (layouts.Count <= MANY) return;
        foreach (var (key, layout) in layouts)
            if (frame - layout.LastUsed > OLD) layouts.Remove(key);
        if (layouts.Count > 2 * MANY) layouts.Clear();
    }

    public static TextLayout Layout(string text, TextStyle style)
    {
        var key = new Key(text, style.Font, style.Bold, style.RichText);
        if (!layouts.TryGetValue(key, out var layout)) layouts[key] = layout = Make(key);
        layout.LastUsed = frame;
        return layout;
    }

    // ── layout ──────────────────────────────────────────────────────────────
    // Kept, because a clock and a counter are new texts again and again.
    static readonly List<TextLayout.Place> places = [];
    static readonly List<TextLayout.Line> lines = [];
    static readonly List<Color> colors = [];

    static TextLayout Make(Key key)
    {
        var (text, font, bold, rich) = key;
        var chain = Fonts.ChainOf(font);
        places.Clear();
        lines.Clear();
        colors.Clear();
        float x = 0f, longest = 0f;
        int first = 0;
        short color = -1;
        Glyph before = default;
        bool follows = false;

        void EndLine()
        {
            lines.Add(new(first, places.Count - first, x));
            longest = MathF.Max(longest, x);
            first = places.Count;
            x = 0f;
            follows = false;
        }

        for (int i = 0; i < text.Length; i++)
        {
            char c = text[i];
            if (c == '\r') continue;
            if (c == '\n') { EndLine(); continue; }
            if (rich && c == '<' && Tag(text, i, out int end, out Color? named))
            {
                color = -1;
                if (named is { } chosen) { color = (short)colors.Count; colors.Add(chosen); }
                i = end;
                continue;
            }
            int sign = c;
            if (char.IsHighSurrogate(c) && i + 1 < text.Length && char.IsLowSurrogate(text[i + 1])) sign = char.ConvertToUtf32(c, text[++i]);
            Glyph glyph = Fonts.Find(chain, sign);
            if (follows) x += Fonts.Kerning(chain, before, glyph);
            places.Add(new(glyph, x, color));
            x += glyph.Advance;
            before = glyph;
            follows = true;
        }
        EndLine();
        return new() { Chain = chain, Bold = bold, Places = [.. places], Lines = [.. lines], Colors = [.. colors], Width = longest };
    }

    /// <summary>Reads "&lt;color=#RRGGBB&gt;" and "&lt;/color&gt;". Any other "&lt;" is plain text.</summary>
    static bool Tag(string text, int at, out int end, out Color? color)
    {
        const string OPEN = "<color=#", CLOSE = "</color>";
        color = null;
        end = at + CLOSE.Length - 1;
        if (string.CompareOrdinal(text, at, CLOSE, 0, CLOSE.Length) == 0) return true;
        end = text.IndexOf('>', at);
        if (end < 0 || string.CompareOrdinal(text, at, OPEN, 0, OPEN.Length) != 0) return false;
        var digits = text.AsSpan(at + OPEN.Length, end - at - OPEN.Length);
        if (digits.Length is not (6 or 8)) return false;
        if (!uint.TryParse(digits[..6], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint rgb)) return false;
        color = new Color((rgb >> 16) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);
        return true;
    }

    // ── pictures of glyphs ──────────────────────────────────────────────────
    /// <summary>
    /// The size, in pixels per unit, at which glyphs should be drawn. A text that keeps its scale for two frames gets
    /// its own, and is sharp; one that grows or shrinks reuses the picture it has.
    /// </summary>
    public static float ScaleFor(TextLayout layout, float scale)
    {
        if (layout.ScaleFrame != frame)
        {
            // But for rounding: what beats all but stands still at each turn, and would get new letters every time.
            bool still = layout.ScaleFrame >= frame - 1 && MathF.Abs(layout.Scale - scale) < 1e-6f * scale;
            if (still) layout.SettledScale = usualScale = scale;
            layout.Scale = scale;
            layout.ScaleFrame = frame;
        }
        // New on the screen, and perhaps popping in: most texts end up at the scale that others have.
        float drawnAt = layout.SettledScale > 0f ? layout.SettledScale : usualScale > 0f ? usualScale : scale;
        while (scale >= 1.5f * drawnAt) drawnAt *= 1.5f;    // in steps, or a large one that never rests would be drawn in each frame
        return drawnAt;
    }

    static float usualScale;

    public static Sprite[] SpritesFor(TextLayout layout, float pixels, float edge)
    {
        for (int i = 0; i < layout.Sizes.Count; i++)
            if (layout.Sizes[i].Pixels == pixels && layout.Sizes[i].Edge == edge)
            {
                if (StillDrawn(layout.Sizes[i])) return layout.Sizes[i].All;
                layout.Sizes.RemoveAt(i);
                break;
            }
        if (layout.Sizes.Count >= MANY_SIZES) layout.Sizes.RemoveAt(0);
        Sprite[] all = Draw(layout, pixels, edge);
        var made = new TextLayout.Sprites { Pixels = pixels, Edge = edge, Generation = Atlas.Lacks ? 0 : Atlas.Generation, All = all };
        layout.Sizes.Add(made);
        return made.All;
    }

    static bool StillDrawn(TextLayout.Sprites text)
    {
        bool all = true;
        foreach (ref readonly Sprite s in text.All.AsSpan()) all &= Atlas.Shows(s.V, text.Generation);
        return all;
    }

    static Sprite[] Draw(TextLayout layout, float pixels, float edge)
    {
        // Small print shows every quarter of a pixel between its letters; large print does not.
        int phases = pixels < 24f ? 4 : pixels < 48f ? 2 : 1;
        var sprites = new Sprite[layout.Places.Length];
        for (int i = 0; i < sprites.Length; i++)
        {
            var (glyph, x, color) = layout.Places[i];
            int steps = (int)MathF.Floor(x * pixels * phases + 0.5f), whole = (int)MathF.Floor(steps / (float)phases);
            // Light fonts are thickened, so that they stand beside the heavy one.
            float grown = edge + (layout.Bold && Fonts.IsLight(glyph) ? 0.0225f * pixels : 0f);
            var key = new SpriteKey(glyph, (int)MathF.Round(pixels * 16f), steps - whole * phases, (int)(grown * 8f + 0.5f));
            if (!glyphs.TryGetValue(key, out var g) || !Atlas.Shows(g.Spot.Y, g.Spot.Generation))
                glyphs[key] = g = Draw(glyph, pixels, key.Phase / (float)phases, grown);
            sprites[i] = new((short)(whole + g.Left), g.Top, (short)g.Spot.Width, (short)g.Spot.Height, (short)g.Spot.X, (short)g.Spot.Y,
                edge > 0f ? (short)-1 : color);
        }
        return sprites;
    }

    /// <param name="edge">The glyph grows by so many pixels on every side.</param>
    static GlyphSpot Draw(Glyph glyph, float pixels, float shift, float edge)
    {
        using var outline = Fonts.Outline(glyph, pixels);
        if (outline == null || outline.IsEmpty) return default;
        var box = outline.Bounds;
        box.Inflate(edge, edge);
        int left = (int)MathF.Floor(box.Left + shift) - 1, top = (int)MathF.Floor(box.Top) - 1;
        int width = (int)MathF.Ceiling(box.Right + shift) + 1 - left, height = (int)MathF.Ceiling(box.Bottom) + 1 - top;
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true, StrokeWidth = 2f * edge, StrokeJoin = SKStrokeJoin.Round };
        if (edge > 0f) paint.Style = SKPaintStyle.StrokeAndFill;
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(shift - left, -top);
        canvas.DrawPath(outline, paint);
        canvas.Flush();
        var spot = Atlas.Reserve(width, height, letter: true);
        if (spot.Width > 0) Atlas.Fill(spot, System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan()));
        return new(spot, (short)left, (short)top);
    }
}

using System.Runtime.InteropServices;

namespace Kuvra.Engine;

/// <summary>One corner of a rectangle on the screen. Lengths in window pixels; the shader works out roundness and border.</summary>
[StructLayout(LayoutKind.Sequential)]
struct GuiVertex
{
    public Vector2 Position;    // from the top left of the window
    public Vector2 Local;       // from the middle of the shape, along its own sides
    public Vector2 Texel;
    public Vector2 Half;        // half the sides
    public ushort RadiusA, RadiusB, RadiusC, RadiusD;   // sixteenths of a pixel: top left, top right, bottom right, bottom left
    public uint Color;
    public ushort Border;       // sixteenths of a pixel, FILLED for none
    public byte Textured;
    public byte Softness;       // half-pixels to either side of the edge, 0 for a sharp one

    public const ushort FILLED = ushort.MaxValue;
}

/// <summary>Neighbours in drawing order that share a texture and a clipping rectangle.</summary>
struct GuiBatch
{
    public Texture? Texture;    // none is the atlas
    public bool Blend;
    public Rect Clip;           // window pixels; zero width is the whole window
    public int First, Count;    // quads
}

// The vertex buffer behind the shapes, pictures and texts.
public static partial class Gui
{
    static GuiVertex[] vertices = new GuiVertex[4096];
    static GuiBatch[] batches = new GuiBatch[64];
    static int quadCount, batchCount;
    static Rect clip;

    internal static ReadOnlySpan<GuiVertex> Vertices => vertices.AsSpan(0, quadCount * 4);
    internal static ReadOnlySpan<GuiBatch> Batches => batches.AsSpan(0, batchCount);

    /// <summary>Shapes, pictures and glyphs of the last repaint.</summary>
    public static int QuadCount => quadCount;
    public static int DrawCount => batchCount;

    static void BeginBuffer()
    {
        quadCount = 0;
        Array.Clear(batches, 0, batchCount);   // lets go of the textures
        batchCount = 0;
        clip = default;
        HidesWorld = false;
        Atlas.BeginFrame();
        Texts.BeginFrame();
    }

    /// <summary>
    /// Draws only inside a rectangle of the current transform, and inside the one that held before, which comes back as
    /// the result for <see cref="SetClip"/>. Sides stay upright, so this is not for turned pieces.
    /// </summary>
    public static Rect Clip(Rect r)
    {
        Rect before = clip;
        Vector2 a = ToPixels(r.X, r.Y), b = ToPixels(r.Right, r.Bottom);
        float left = MathF.Max(0f, MathF.Min(a.X, b.X)), top = MathF.Max(0f, MathF.Min(a.Y, b.Y)), right = MathF.Max(a.X, b.X), bottom = MathF.Max(a.Y, b.Y);
        if (before.Width > 0f)
        {
            left = MathF.Max(left, before.X);
            top = MathF.Max(top, before.Y);
            right = MathF.Min(right, before.Right);
            bottom = MathF.Min(bottom, before.Bottom);
        }
        // Never zero wide: that would mean the whole window.
        clip = new(left, top, MathF.Max(0.01f, right - left), MathF.Max(0f, bottom - top));
        return before;
    }

    /// <summary>Puts back what <see cref="Clip"/> returned.</summary>
    public static void SetClip(Rect before) => clip = before;

    /// <summary>Room for one quad. A shape without a texture fits into any batch.</summary>
    static Span<GuiVertex> NewQuad(bool textured, Texture? texture, bool blend)
    {
        ref GuiBatch last = ref batches[Math.Max(0, batchCount - 1)];
        bool fits = batchCount > 0 && last.Clip == clip && (!textured || (last.Texture == texture && last.Blend == blend));
        if (!fits)
        {
            if (batchCount == batches.Length) Array.Resize(ref batches, batches.Length * 2);
            batches[batchCount++] = new GuiBatch { Texture = texture, Blend = blend, Clip = clip, First = quadCount };
        }
        batches[batchCount - 1].Count++;
        if ((quadCount + 1) * 4 > vertices.Length) Array.Resize(ref vertices, vertices.Length * 2);
        return vertices.AsSpan(quadCount++ * 4, 4);
    }

    /// <summary>Pixels per unit along x and y of the current transform.</summary>
    static Vector2 PixelsPerUnit() => new(
        MathF.Sqrt(Matrix.M11 * Matrix.M11 + Matrix.M12 * Matrix.M12),
        MathF.Sqrt(Matrix.M21 * Matrix.M21 + Matrix.M22 * Matrix.M22));

    static Vector2 ToPixels(float x, float y) => new(
        x * Matrix.M11 + y * Matrix.M21 + Matrix.M41,
        x * Matrix.M12 + y * Matrix.M22 + Matrix.M42);

    static uint Pack(Color c)
    {
        c *= Tint;
        return Byte(c.R) | Byte(c.G) << 8 | Byte(c.B) << 16 | Byte(c.A) << 24;
        static uint Byte(float x) => x <= 0f ? 0u : x >= 1f ? 255u : (uint)(x * 255f + 0.5f);
    }

    static void AddShape(Rect r, Color top, Color foot, Vector4 radii, float border, float blur)
    {
        uint above = Pack(top), below = top == foot ? above : Pack(foot);
        if (above >> 24 == 0 && below >> 24 == 0) return;
        Vector2 scale = PixelsPerUnit();
        if (!Visible(r.Inset(-2f * blur), scale)) return;
        AddRounded(NewQuad(false, null, true), r, scale, above, below, radii, border, 2f * blur, default, default, 0);
    }

    static void AddImage(Rect r, Texture texture, Rect uv, Color c, float radius, bool blend)
    {
        uint color = Pack(c);
        if (color >> 24 == 0) return;
        Vector2 scale = PixelsPerUnit();
        if (!Visible(r, scale)) return;

        // Texels of the shown part from its upper left corner, rows counted from the top.
        var from = new Vector2(uv.X, 1f - uv.Y - uv.Height);
        var size = new Vector2(uv.Width, uv.Height);
        bool inside = MathF.Min(uv.X, uv.Right) > -0.001f && MathF.Max(uv.X, uv.Right) < 1.001f && uv.Y > -0.001f && uv.Bottom < 1.001f;
        float texelsPerPixel = MathF.Min(
            texture.Width * MathF.Abs(uv.Width) / MathF.Max(0.5f, r.Width * scale.X),
            texture.Height * MathF.Abs(uv.Height) / MathF.Max(0.5f, r.Height * scale.Y));
        if (inside && Pictures.TryGet(texture, texelsPerPixel, blend, out var spot))
        {
            var all = new Vector2(spot.Width, spot.Height);
            AddRounded(NewQuad(true, null, true), r, scale, color, color, new(radius), 0f, 0f, new Vector2(spot.X, spot.Y) + from * all, size * all, 255);
        }
        else
        {
            // A texture of its own keeps its rows from the bottom.
            var all = new Vector2(texture.Width, texture.Height);
            AddRounded(NewQuad(true, texture, blend), r, scale, color, color, new(radius), 0f, 0f,
                new Vector2(uv.X, uv.Y + uv.Height) * all, new Vector2(uv.Width, -uv.Height) * all, 255);
        }
    }

    static void AddNineSlice(Rect r, Texture texture, Rect uv, Vector2 patch, float corner, Color c)
    {
        uint color = Pack(c);
        Vector2 scale = PixelsPerUnit();
        if (color >> 24 == 0 || !Visible(r, scale)) return;

        corner = MathF.Min(corner, 0.5f * MathF.Min(r.Width, r.Height));
        var half = new Vector2(r.Width * 0.5f * scale.X, r.Height * 0.5f * scale.Y);
        var cornerPixels = new Vector2(MathF.Max(0.5f, corner * scale.X), MathF.Max(0.5f, corner * scale.Y));
        float texelsPerPixel = MathF.Min(texture.Width * uv.Width * patch.X / cornerPixels.X, texture.Height * uv.Height * patch.Y / cornerPixels.Y);
        Vector2 from, size;   // texels of the part, from its upper left corner
        bool shared = Pictures.TryGet(texture, texelsPerPixel, true, out var spot);
        if (shared)
        {
            from = new(spot.X + uv.X * spot.Width, spot.Y + (1f - uv.Y - uv.Height) * spot.Height);
            size = new(uv.Width * spot.Width, uv.Height * spot.Height);
        }
        else
        {
            from = new(uv.X * texture.Width, (uv.Y + uv.Height) * texture.Height);
            size = new(uv.Width * texture.Width, -uv.Height * texture.Height);
        }

        // Places along each side, in pixels from the middle, with one more at both ends for the smooth edge, and the share
        // of the picture that lies there. All nine quads know the whole shape, so only its own edge is smoothed.
        Vector2 beyond = patch / cornerPixels;
        ReadOnlySpan<float> x = [-half.X - 1f, -half.X + cornerPixels.X, half.X - cornerPixels.X, half.X + 1f];
        ReadOnlySpan<float> y = [-half.Y - 1f, -half.Y + cornerPixels.Y, half.Y - cornerPixels.Y, half.Y + 1f];
        ReadOnlySpan<float> u = [-beyond.X, patch.X, 1f - patch.X, 1f + beyond.X];
        ReadOnlySpan<float> v = [-beyond.Y, patch.Y, 1f - patch.Y, 1f + beyond.Y];
        Vector2 center = r.Center;
        var corners = new GuiVertex { Half = half, Color = color, Border = GuiVertex.FILLED, Textured = 255 };
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                if (x[column + 1] - x[column] < 0.01f || y[row + 1] - y[row] < 0.01f) continue;
                var quad = NewQuad(true, shared ? null : texture, true);
                for (int i = 0; i < 4; i++)
                {
                    int across = column + (i is 1 or 2 ? 1 : 0), down = row + (i >= 2 ? 1 : 0);
                    corners.Local = new(x[across], y[down]);
                    corners.Position = ToPixels(center.X + x[across] / scale.X, center.Y + y[down] / scale.Y);
                    corners.Texel = from + size * new Vector2(u[across], v[down]);
                    quad[i] = corners;
                }
            }
    }

    static bool Visible(Rect r, Vector2 scale)
    {
        if (!(r.Width > 0f && r.Height > 0f && scale.X > 0f && scale.Y > 0f)) return false;
        Vector2 center = ToPixels(r.X + r.Width * 0.5f, r.Y + r.Height * 0.5f);
        float reach = (r.Width * scale.X + r.Height * scale.Y) * 0.5f + 1f;
        return center.X + reach > 0f && center.Y + reach > 0f && center.X - reach < Screen.Width && center.Y - reach < Screen.Height;
    }

    static void AddRounded(Span<GuiVertex> quad, Rect r, Vector2 scale, uint above, uint below, Vector4 radii, float border, float softness,
        Vector2 texel, Vector2 texels, byte textured)
    {
        var half = new Vector2(r.Width * 0.5f * scale.X, r.Height * 0.5f * scale.Y);
        float unit = MathF.Min(scale.X, scale.Y), roundest = MathF.Min(half.X, half.Y);
        var v = new GuiVertex
        {
            Half = half,
            RadiusA = Sixteenths(MathF.Min(radii.X * unit, roundest)), RadiusB = Sixteenths(MathF.Min(radii.Y * unit, roundest)),
            RadiusC = Sixteenths(MathF.Min(radii.Z * unit, roundest)), RadiusD = Sixteenths(MathF.Min(radii.W * unit, roundest)),
            Border = border > 0f ? Sixteenths(border * unit) : GuiVertex.FILLED,
            Textured = textured,
            Softness = (byte)MathF.Min(255f, softness * unit * 2f + 0.5f),
        };
        // One pixel more on every side, for the smooth edge, and room for a soft one.
        float grow = 1f + v.Softness * 0.5f, growX = grow / scale.X, growY = grow / scale.Y;
        for (int i = 0; i < 4; i++)
        {
            float sideX = i is 1 or 2 ? 1f : -1f, sideY = i >= 2 ? 1f : -1f;
            v.Position = ToPixels(r.X + r.Width * 0.5f * (1f + sideX) + growX * sideX, r.Y + r.Height * 0.5f * (1f + sideY) + growY * sideY);
            v.Local = new(sideX * (half.X + grow), sideY * (half.Y + grow));
            v.Texel = new(
                texel.X + texels.X * (0.5f + 0.5f * sideX * (half.X + grow) / half.X),
                texel.Y + texels.Y * (0.5f + 0.5f * sideY * (half.Y + grow) / half.Y));
            v.Color = i >= 2 ? below : above;
            quad[i] = v;
        }
    }

    static ushort Sixteenths(float pixels) => pixels <= 0f ? (ushort)0 : pixels >= 4095f ? (ushort)65534 : (ushort)(pixels * 16f + 0.5f);

    // ── text ────────────────────────────────────────────────────────────────
    static float MeasureText(string text, TextStyle style) => text.Length == 0 ? 0f : Texts.Layout(text, style).Width * style.Size;

    static void AddText(Rect r, string text, TextStyle style, Color top, Color foot, float edge)
    {
        uint plain = Pack(top), below = top == foot ? plain : Pack(foot);
        if (plain >> 24 == 0 || !(style.Size > 0f)) return;
        Vector2 scale = PixelsPerUnit();
        TextLog?.Add((text, ToPixels(r), style.Size * scale.Y));
        if (scale.X <= 0f || scale.Y <= 0f) return;
        var layout = Texts.Layout(text, style);

        float left = r.X + style.Margin.X, right = r.Right - style.Margin.Z;
        float middle = (r.Y + style.Margin.Y + r.Bottom - style.Margin.W) * 0.5f;
        float lineHeight = layout.Chain.LineHeight * style.Size;
        // Capitals stand exactly in the middle: most of the interface is written in them.
        float baseLine = middle + (layout.Chain.CapHeight * style.Size - (layout.Lines.Length - 1) * lineHeight) * 0.5f;

        float drawnAt = Texts.ScaleFor(layout, scale.Y), pixels = drawnAt * style.Size;
        if (!(pixels is > 0.5f and < 1000f)) return;
        Sprite[] sprites = Texts.SpritesFor(layout, pixels, edge * drawnAt);
        float capital = layout.Chain.CapHeight * pixels;
        // Upright text at its own size lands on whole pixels; anything else is a moving picture of it.
        bool sharp = Matrix.M12 == 0f && Matrix.M21 == 0f && Matrix.M11 > 0f
            && MathF.Abs(scale.X - drawnAt) < 0.0001f * drawnAt && MathF.Abs(scale.Y - drawnAt) < 0.0001f * drawnAt;
        float unit = 1f / drawnAt;
        Vector2 alongX = new Vector2(Matrix.M11, Matrix.M12) * unit, alongY = new Vector2(Matrix.M21, Matrix.M22) * unit;
        if (sharp) { alongX = Vector2.UnitX; alongY = Vector2.UnitY; }

        for (int l = 0; l < layout.Lines.Length; l++, baseLine += lineHeight)
        {
            var line = layout.Lines[l];
            float width = line.Width * style.Size;
            float x = style.Align switch { TextAlign.Left => left, TextAlign.Right => right - width, _ => (left + right - width) * 0.5f };
            Vector2 origin = ToPixels(x, baseLine);
            if (sharp) origin = new(MathF.Round(origin.X), MathF.Round(origin.Y));
            for (int i = line.First; i < line.First + line.Count; i++)
            {
                ref readonly Sprite s = ref sprites[i];
                if (s.Width == 0) continue;
                uint above = plain, under = plain;
                if (s.Color >= 0) above = under = Pack(layout.Colors[s.Color].WithAlpha(top.A));
                else if (below != plain)
                {
                    above = Pack(Color.Lerp(top, foot, 1f + s.Y / capital));
                    under = Pack(Color.Lerp(top, foot, 1f + (s.Y + s.Height) / capital));
                }
                AddGlyph(origin + alongX * s.X + alongY * s.Y, alongX * s.Width, alongY * s.Height, s, above, under);
            }
        }
    }

    static void AddGlyph(Vector2 corner, Vector2 across, Vector2 down, in Sprite s, uint above, uint below)
    {
        var quad = NewQuad(true, null, true);
        // Far inside a large square, so that only the texture shapes it.
        var v = new GuiVertex { Half = new(100f), Color = above, Border = GuiVertex.FILLED, Textured = 255 };
        v.Position = corner;
        v.Texel = new(s.U, s.V);
        quad[0] = v;
        v.Position = corner + across;
        v.Texel.X = s.U + s.Width;
        quad[1] = v;
        v.Color = below;
        v.Position = corner + across + down;
        v.Texel.Y = s.V + s.Height;
        quad[2] = v;
        v.Position = corner + down;
        v.Texel.X = s.U;
        quad[3] = v;
    }
}

namespace Kuvra.Engine;

/// <summary>
/// A picture as plain data: 8-bit RGBA, row 0 at the bottom. The renderer makes its own copy when it first shows it: finish the
/// pixels before.
/// </summary>
public sealed class Texture : EngineObject
{
    public static readonly Texture White = new("white", 4, 4) { Pixels = [.. Enumerable.Repeat((byte)255, 64)] };

    public Texture(string name, int width, int height)
    {
        Name = name;
        Width = width;
        Height = height;
        Pixels = new byte[width * height * 4];
    }

    public int Width { get; }
    public int Height { get; }
    public byte[] Pixels;

    /// <summary>The renderer's copy on the card.</summary>
    internal TextureCopy? Copy;

    /// <summary>Display colour, converted to light when it is read. False for data such as water streaks.</summary>
    public bool Srgb = true;
    public bool Mipmaps = true;
    public bool Repeat = true;
    public bool Smooth = true;

    public void Set(int x, int y, Color c)
    {
        int i = (y * Width + x) * 4;
        Pixels[i] = Byte(c.R); Pixels[i + 1] = Byte(c.G); Pixels[i + 2] = Byte(c.B); Pixels[i + 3] = Byte(c.A);
    }

    public Color Get(int x, int y)
    {
        int i = (y * Width + x) * 4;
        return new(Pixels[i] / 255f, Pixels[i + 1] / 255f, Pixels[i + 2] / 255f, Pixels[i + 3] / 255f);
    }

    Vector4? mean;

    /// <summary>The light that it shows from far away.</summary>
    internal Vector4 Mean
    {
        get
        {
            if (mean is { } known) return known;
            Vector4 sum = default;
            for (int i = 0; i + 3 < Pixels.Length; i += 4)
                sum += new Vector4(LIGHT[Pixels[i]], LIGHT[Pixels[i + 1]], LIGHT[Pixels[i + 2]], Pixels[i + 3] / 255f);
            mean = sum = Vector4.Max(sum / (Width * Height), new(0.01f));
            return sum;
        }
    }

    static readonly float[] LIGHT = [.. Enumerable.Range(0, 256).Select(i => Color.ToLinear(i / 255f))];

    static byte Byte(float x) => (byte)MathF.Round(Calc.Clamp01(x) * 255f);

    /// <summary>What a picture in a file may have. A larger one would use up the memory, a longer one stays black on some cards.</summary>
    internal const int MOST_PIXELS = 32 << 20, LONGEST_SIDE = 8192;

    /// <summary>Reads PNG, JPEG or WebP. None when the bytes are no picture, or only the beginning of one.</summary>
    /// <exception cref="InvalidDataException">It is too large.</exception>
    public static Texture? Decode(string name, byte[] file)
    {
        using var codec = SkiaSharp.SKCodec.Create(new MemoryStream(file));
        if (codec == null) return null;
        var (width, height) = (codec.Info.Width, codec.Info.Height);
        if (Math.Max(width, height) > LONGEST_SIDE || (long)width * height > MOST_PIXELS)
            throw new InvalidDataException($"A picture of {width} x {height} pixels is too large.");
        using var bitmap = new SkiaSharp.SKBitmap();
        var info = new SkiaSharp.SKImageInfo(width, height, SkiaSharp.SKColorType.Rgba8888, SkiaSharp.SKAlphaType.Premul);
        bool whole = bitmap.TryAllocPixels(info) && codec.GetPixels(info, bitmap.GetPixels()) == SkiaSharp.SKCodecResult.Success;
        return whole ? FromBitmap(name, bitmap) : null;
    }

    /// <summary>Copies a Skia bitmap, whose first row is the top one.</summary>
    public static Texture FromBitmap(string name, SkiaSharp.SKBitmap bitmap)
    {
        var texture = new Texture(name, bitmap.Width, bitmap.Height) { Repeat = false };
        var info = new SkiaSharp.SKImageInfo(bitmap.Width, bitmap.Height, SkiaSharp.SKColorType.Rgba8888, SkiaSharp.SKAlphaType.Unpremul);
        using var straight = new SkiaSharp.SKBitmap(info);
        using (var image = SkiaSharp.SKImage.FromBitmap(bitmap)) image.ReadPixels(info, straight.GetPixels(), straight.RowBytes, 0, 0);
        ReadOnlySpan<byte> rows = straight.GetPixelSpan();
        int row = bitmap.Width * 4;
        for (int y = 0; y < bitmap.Height; y++)
            rows.Slice(y * straight.RowBytes, row).CopyTo(texture.Pixels.AsSpan((bitmap.Height - 1 - y) * row));
        return texture;
    }
}

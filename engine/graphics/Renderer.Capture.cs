using Silk.NET.OpenGL;
using SkiaSharp;

namespace Kuvra.Engine;

// The frame as a picture, for tests and tools.
public sealed unsafe partial class Renderer
{
    /// <summary>The frame as the scene stands now. Draws it once more, so that it does not matter whether it was shown.</summary>
    public SKBitmap Capture()
    {
        Draw();
        int w = Screen.Width, h = Screen.Height;
        var pixels = new byte[w * h * 4];
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* p = pixels) gl.ReadPixels(0, 0, (uint)w, (uint)h, PixelFormat.Rgba, PixelType.UnsignedByte, p);
        var bitmap = new SKBitmap(new SKImageInfo(w, h, SKColorType.Rgba8888, SKAlphaType.Opaque));
        Span<byte> rows = bitmap.GetPixelSpan();
        for (int y = 0; y < h; y++) pixels.AsSpan((h - 1 - y) * w * 4, w * 4).CopyTo(rows[(y * bitmap.RowBytes)..]);
        return bitmap;
    }

    /// <summary>The same as a PNG file.</summary>
    public void SavePicture(string path)
    {
        using SKBitmap bitmap = Capture();
        using SKData png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using FileStream file = File.Create(path);
        png.SaveTo(file);
    }
}

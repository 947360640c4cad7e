using SkiaSharp;

namespace Kuvra.Tools;

static class Pictures
{
    /// <summary>Writes a picture and says so. The exit code of a command that ends with it.</summary>
    public static int Save(this SKBitmap picture, string file, string whatIsOnIt)
    {
        using (SKData data = picture.Encode(SKEncodedImageFormat.Png, 90))
        using (FileStream stream = File.Create(file)) data.SaveTo(stream);
        Console.WriteLine($"{file}: {whatIsOnIt}");
        return 0;
    }
}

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

    /// <summary>Screens of the interface side by side: those whose names start with one of --only.</summary>
    /// <param name="show">Brings the screen of a name up in the window.</param>
    public static int Screens(Options options, string missing, IEnumerable<string> all, Action<string, Window> show)
    {
        var (width, height) = options.Size("size", 1920, 1080);
        string[] only = options.Text("only", "").Split(','), names = [.. all.Where(n => only.Any(n.StartsWith))];
        int columns = Math.Min(options.Int("columns", 2), names.Length), rows = (names.Length + columns - 1) / Math.Max(1, columns);
        if (names.Length == 0) { Console.WriteLine($"There are: {string.Join(", ", all)}."); return 1; }
        float scale = options.Float("scale", 0.5f);
        int w = (int)(width * scale), h = (int)(height * scale);

        using var window = new Window("Kuvra", width, height, offscreen: true);
        using var renderer = new Renderer(window);
        using var sheet = new SKBitmap(columns * w, rows * h);
        using var canvas = new SKCanvas(sheet);
        for (int i = 0; i < names.Length; i++)
        {
            show(names[i], window);
            FrameLoop.Step(Stage.DT, window, renderer);
            Console.WriteLine($"{names[i]}: {Gui.QuadCount} shapes in {Gui.DrawCount} draws");
            using SKBitmap picture = renderer.Capture();
            float x = i % columns * w, y = i / columns * h;
            canvas.DrawBitmap(picture, new SKRect(x, y, x + w, y + h), new SKSamplingOptions(SKCubicResampler.Mitchell));
        }
        return sheet.Save(options.Text("out", missing), $"{names.Length} pictures");
    }
}

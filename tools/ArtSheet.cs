/*
 * Loads the interface pictures whose path matches the filter and lays them out in a grid, each
 * with its name and the processor time its loading took. Run places every cell and calls ToImage
 * once and Fit four times for it: large on a chosen ground, then small on all three. With the
 * option "live" it hands over to ArtScreen instead.
 */
using SkiaSharp;

namespace Kuvra.Tools;

/// <summary>Every drawn picture of the interface, large and at 32 pixels on the three grounds of the game: cream, teal and pink.</summary>
static class ArtSheet
{
    const int GAP = 8, LABEL = 16, SMALL = 32;
    static readonly SKColor[] GROUNDS = [new(255, 246, 222), new(23, 107, 117), new(250, 153, 168)];

    public static int Run(Options options)
    {
        if (options.Has("live")) return ArtScreen.Run(options, options.Text("out", "cover.png"));
        Arranque.Preparar();
        (Screen.Width, Screen.Height) = options.Size("screen", Screen.Width, Screen.Height);   // large pictures are drawn for the window
        // Splitting an empty text gives one empty string, which every path contains, so without
        // the option all pictures are shown.
        string[] only = options.Text("only", "").Split(',');
        int cell = options.Int("cell", 150), columns = options.Int("columns", 10);
        string[] paths = [.. Arte.Rutas.Where(path => only.Any(o => path.Contains(o, StringComparison.OrdinalIgnoreCase)))];
        if (paths.Length == 0) { Console.WriteLine("No picture has that in its path."); return 1; }

        int height = LABEL + cell + 2 * GAP + SMALL;
        // The number of rows is rounded up: 23 pictures in 10 columns take 3 rows. The extra GAP
        // closes the right and lower edges.
        using var sheet = new SKBitmap(columns * (cell + GAP) + GAP, (paths.Length + columns - 1) / columns * (height + GAP) + GAP);
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(SKTypeface.Default, 11f);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.Clear(new SKColor(60, 52, 70));
        long bytes = 0;
        double total = 0;
        for (int i = 0; i < paths.Length; i++)
        {
            TimeSpan before = Environment.CpuUsage.TotalTime;   // other programs may be busy, too
            Texture? texture = Assets.Load<Texture>(paths[i]);
            double ms = (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
            total += ms;
            int x = GAP + i % columns * (cell + GAP), y = GAP + i / columns * (height + GAP);
            canvas.DrawText($"{Path.GetFileName(paths[i])} {ms:0} ms", x, y + 11, SKTextAlign.Left, font, ink);
            // The label is already drawn, so a picture that fails to load leaves its name over an
            // empty cell.
            if (texture == null) continue;
            bytes += texture.Pixels.Length;
            using SKImage image = ToImage(texture);
            Fit(canvas, image, new SKRect(x, y + LABEL, x + cell, y + LABEL + cell), GROUNDS[options.Int("ground", 0)]);
            for (int g = 0; g < GROUNDS.Length; g++)
            {
                // The three grounds share the width of the cell, and each small picture is centred
                // in its third.
                float left = x + g * (cell / 3f), top = y + LABEL + cell + GAP;
                canvas.DrawRect(left, top - 2, cell / 3f, SMALL + 4, new SKPaint { Color = GROUNDS[g] });
                float middle = left + cell / 6f;
                // The strip has just been painted, a little taller than the picture, so Fit gets a
                // transparent ground here.
                Fit(canvas, image, new SKRect(middle - SMALL / 2f, top, middle + SMALL / 2f, top + SMALL), SKColors.Transparent);
            }
        }
        return sheet.Save(options.Text("out", "art.png"), $"{paths.Length} pictures, {bytes >> 20} MB, {total:0} ms of processor time");
    }

    static void Fit(SKCanvas canvas, SKImage image, SKRect into, SKColor ground)
    {
        canvas.DrawRect(into, new SKPaint { Color = ground });
        // The smaller ratio keeps the whole picture inside without distortion: 200 x 100 in a cell
        // of 150 becomes 150 x 75, centred.
        float k = Math.Min(into.Width / image.Width, into.Height / image.Height), w = image.Width * k, h = image.Height * k;
        canvas.DrawImage(image, SKRect.Create(into.MidX - w / 2f, into.MidY - h / 2f, w, h), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    /// <summary>Textures keep the bottom row first.</summary>
    static SKImage ToImage(Texture texture)
    {
        int row = texture.Width * 4;
        var turned = new byte[texture.Pixels.Length];
        // Row y goes to Height - 1 - y, as Skia expects the top row first: of three rows, 0 and 2
        // change places.
        for (int y = 0; y < texture.Height; y++) texture.Pixels.AsSpan(y * row, row).CopyTo(turned.AsSpan((texture.Height - 1 - y) * row));
        return SKImage.FromPixelCopy(new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), turned);
    }
}

/*
 * Fills a grid with pictures taken at even steps of game time. In the usual mode one match is
 * loaded and Play alternates the scripted player and the frame loop between pictures; with
 * --openings each picture loads its own town, and the player is not used.
 */
using SkiaSharp;

namespace Kuvra.Tools;

/// <summary>
/// A stretch of a match as a strip of pictures, played by the scripted player: for what only shows in motion. Or the first moment
/// of town after town, with hands off the keys.
/// </summary>
static class Reel
{
    public static int Run(Options options)
    {
        var (width, height) = options.Size("size", 640, 360);
        bool openings = options.Has("openings");
        int pictures = options.Int("pictures", openings ? Campania.CANT_PUEBLOS : 12);
        // Rounds up, so a last row that is only partly filled has room: 13 pictures in 4 columns
        // make 16 / 4 = 4 rows.
        int columns = options.Int("columns", 4), rows = (pictures + columns - 1) / columns;
        float every = options.Float("every", 0.25f);
        using var window = new Window("Kuvra", width, height, offscreen: true);
        using var renderer = new Renderer(window, options.Plan);
        using var strip = new SKBitmap(columns * width, rows * height);
        using var canvas = new SKCanvas(strip);

        var player = new Player();
        void Play(float seconds)
        {
            for (int i = Calc.Round(seconds / Stage.DT); i > 0; i--)
            {
                // The player comes first, because a frame acts on the keys pressed before it.
                player.Steer();
                FrameLoop.Step(Stage.DT, window);
            }
        }

        if (!openings)
        {
            Stage.Load(options);
            Stage.StartPlaying(() => FrameLoop.Step(Stage.DT, window));
            // The assignment inside the call gives the match and its storm the same level.
            if (options.Has("level")) KuvraMain.I!.tornado.SubirNivel(KuvraMain.I.nivel = options.Int("level", 1));
            Play(options.Float("from", 5f));
        }
        for (int i = 0; i < pictures; i++)
        {
            if (openings)
            {
                Stage.Load(i + 1, options.Text("lang", "en"), startAtOnce: true);
                Stage.StartPlaying(() => FrameLoop.Step(Stage.DT));
                Stage.Pass(every);
            }
            else Play(every);
            using SKBitmap picture = renderer.Capture();
            // Picture 5 of 4 columns lands in column 1, row 1, counted from zero.
            canvas.DrawBitmap(picture, i % columns * width, i / columns * height, SKSamplingOptions.Default);
        }
        return strip.Save(options.Text("out", "reel.png"), $"{pictures} pictures");
    }
}

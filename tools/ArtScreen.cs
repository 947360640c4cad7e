/*
 * Draws the live cover into a window off the screen for some frames, so that its animation has
 * moved on, then saves the last picture and prints the interface's shapes and draws. Run loads a
 * scene with nothing but Page, which paints the still picture first and the moving parts over it.
 */
namespace Kuvra.Tools;

/// <summary>The cover without its buttons, to look at what moves there.</summary>
static class ArtScreen
{
    public static int Run(Options options, string file)
    {
        var (width, height) = options.Size("live", 1920, 1080);
        using var window = new Window("Kuvra", width, height, offscreen: true);
        using var renderer = new Renderer(window);
        Arranque.Preparar();
        Prefs.Open(null);
        Scene.Load(() => new Node("cover").Add<Page>());
        for (int i = 0; i < options.Int("frames", 20); i++) FrameLoop.Step(Stage.DT, window, renderer);
        renderer.SavePicture(file);
        Console.WriteLine($"{file}: {Gui.QuadCount} shapes in {Gui.DrawCount} draws");
        return 0;
    }

    sealed class Page : Behaviour
    {
        protected override void OnGui()
        {
            // Layout units in which the shorter side is 1080: a window of 3840 x 2160 has unit 2
            // and measures 1920 x 1080 here.
            float unit = MathF.Min(Screen.Width, Screen.Height) / 1080f, w = Screen.Width / unit, h = Screen.Height / unit;
            bool tall = h > w;
            Gui.Matrix = Matrix4x4.CreateScale(unit, unit, 1f);
            Texture stage = Arte.Grande(tall ? "Texturas/UI/caratula_v" : "Texturas/UI/caratula")!;
            // The larger ratio makes the picture cover the whole window; what is too much hangs
            // over evenly at the sides, or at the bottom.
            float k = MathF.Max(w / stage.Width, h / stage.Height);
            Gui.Image(new(0.5f * (w - k * stage.Width), 0f, k * stage.Width, k * stage.Height), stage);
            PortadaViva.Dibujar(tall ? new(0f, 268f, w, h - 268f - 540f) : new(0f, 0f, w, 836f));
        }
    }
}

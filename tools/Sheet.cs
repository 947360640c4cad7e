/*
 * Draws each chosen model alone on an empty stage, from two opposite sides, into a tile with its
 * name above. Run prepares the window, the scene and the sheet; DrawModel then builds a model,
 * measures it with BoundsOf, moves the shared main camera to fit and copies the captured picture.
 * The models take turns in one scene, so each must be gone before the next is built.
 */
using SkiaSharp;

namespace Kuvra.Tools;

/// <summary>
/// Every model from two sides in one picture, each cut to its own size, under the light of the game. Wrong windings,
/// holes and flicker show at once.
/// </summary>
static class Sheet
{
    const int LABEL = 18;
    static int CELL = 220;

    public static int Run(Options options)
    {
        string[] only = options.Text("only", "").Split(',');
        CELL = options.Int("cell", CELL);
        var models = Modelos.Todos.Where(m => only.Any(o => m.nombre.StartsWith(o, StringComparison.OrdinalIgnoreCase))).ToArray();
        // Rounds up: 7 models in 6 columns need 12 / 6 = 2 rows. Without models there would be
        // none, hence the return before a bitmap is made.
        int columns = options.Int("columns", 6), rows = (models.Length + columns - 1) / columns;
        if (models.Length == 0) { Console.WriteLine($"No model starts so."); return 1; }

        // Two cells wide and one high, which DrawModel relies on: it cuts a quarter off each side
        // and keeps a square of one cell.
        using var window = new Window("Kuvra", CELL * 2, CELL, offscreen: true, resizable: false);
        using var renderer = new Renderer(window);
        Arranque.Preparar();
        Prefs.Open(null);
        Scene.Load(Stand);
        Scene.Frame(Stage.DT);

        using var sheet = new SKBitmap(columns * CELL * 2, rows * (CELL + LABEL));
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(SKTypeface.Default, 13f);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.Clear(new SKColor(40, 36, 48));
        for (int i = 0; i < models.Length; i++)
        {
            int x = i % columns * CELL * 2, y = i / columns * (CELL + LABEL);
            // A model that fails is reported by name, and the rest of the sheet is still drawn.
            try { DrawModel(models[i].hacer, renderer, window, canvas, x, y + LABEL); }
            catch (Exception e) { Console.WriteLine($"{models[i].nombre}: {e.GetType().Name}: {e.Message}"); }
            canvas.DrawText(models[i].nombre, x + 6, y + 14, SKTextAlign.Left, font, ink);
        }
        return sheet.Save(options.Text("out", "sheet.png"), $"{models.Length} models");
    }

    /// <summary>A camera, the evening light, a floor that is not there: only the model shows.</summary>
    internal static void Stand()
    {
        var match = new Node("Kuvra").Add<KuvraMain>();
        match.Enabled = false;
        match.ConstruirAmbiente();
        var camera = new Node("Camera").Add<Camera>();
        camera.FieldOfView = 30f;
        BentWorld.Set(Vector3.Zero, 0f, 60f);
        ScreenPasses.SetActive("MaquetaTiltShift", false);
    }

    /// <summary>The box around all that a node shows, if it shows anything.</summary>
    internal static Bounds? BoundsOf(Node stand)
    {
        var drawers = new List<MeshDrawer>();
        stand.CollectTree(drawers);
        Bounds? all = null;
        // The first drawer sets the box and the others widen it; starting from an empty box would
        // drag the origin into it. Without a visible mesh the result stays null, and DrawModel
        // takes no picture.
        foreach (var d in drawers)
            if (d.Running && d.Mesh.Alive()) all = all is { } b ? b.With(d.WorldBounds) : d.WorldBounds;
        return all;
    }

    static void DrawModel(Action<Node> make, Renderer renderer, Window window, SKCanvas canvas, int x, int y)
    {
        var stand = new Node("Stand");
        make(stand);
        FrameLoop.Step(Stage.DT, window, renderer);
        if (BoundsOf(stand) is { } bounds)
        {
            Camera camera = Camera.Main!;
            for (int side = 0; side < 2; side++)
            {
                Vector3 from = side == 0 ? new(-0.75f, 0.45f, -1f) : new(0.75f, 0.45f, 1f);
                // Half the field of view of 30 degrees has a sine of 0.259, so a ball around the
                // model just fits at 3.86 times its radius; 0.95 brings the eye a little closer,
                // to 3.67.
                float distance = bounds.Extents.Length() / MathF.Sin(camera.FieldOfView * 0.5f * Calc.RAD) * 0.95f;
                // Both planes follow the distance, so tiny and huge models fit between them: at 10
                // metres they lie at 0.5 and 110.
                camera.Near = MathF.Max(0.01f, distance * 0.05f);
                camera.Far = distance * 6f + 50f;
                camera.Node.Position = bounds.Center + Vector3.Normalize(from) * distance;
                camera.Node.Rotation = Turn.Look(bounds.Center - camera.Node.Position);
                // A step of no time draws the new view without moving the model on, so both sides
                // show the same moment.
                FrameLoop.Step(0f, window, renderer);
                using SKBitmap picture = renderer.Capture();
                // The window is twice as wide as a cell: its middle is the picture.
                var middle = new SKRect(picture.Width / 4f, 0, picture.Width * 3 / 4f, picture.Height);
                canvas.DrawBitmap(picture, middle, new SKRect(x + side * CELL, y, x + (side + 1) * CELL, y + CELL), new SKSamplingOptions(SKFilterMode.Linear));
            }
        }
        stand.DestroyNow();
    }
}

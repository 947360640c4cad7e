/*
 * Films one subject in a running match and saves the pictures as one image. Run loads a town
 * offscreen, lets it play undrawn for a while, then picks the subject by node name through Find,
 * or takes a fixed point from the options. A loop then steps the game, places the camera with Aim,
 * draws again and pastes the picture into the strip. A name that Find does not meet ends the run
 * with 1.
 */
using SkiaSharp;

namespace Kuvra.Tools;

/// <summary>Something that moves, as a series of pictures from one place: walking, flying, falling water.</summary>
static class Film
{
    const float GETS_NOTICED = 0.5f;   // seconds

    public static int Run(Options options)
    {
        var (width, height) = options.Size("size", 420, 320);
        int count = options.Int("count", 12), columns = options.Int("columns", 6);
        float every = options.Float("every", 0.1f), distance = options.Float("distance", 5f), up = options.Float("up", 0.5f);
        using var window = new Window("Kuvra", width, height, offscreen: true, resizable: false);
        using var renderer = new Renderer(window);
        Stage.Load(options);
        Stage.StartPlaying(() => FrameLoop.Step(Stage.DT));
        for (float t = 0f; t < options.Float("seconds", 1f); t += Stage.DT) FrameLoop.Step(Stage.DT);

        // The storm would swallow what we watch: it waits where it is told to.
        Tornado storm = KuvraMain.I!.tornado;
        Camera camera = Camera.Main!;
        camera.Node.Get<CamaraKuvra>()!.Enabled = false;
        ScreenPasses.SetActive("MaquetaTiltShift", false);
        string name = options.Text("of", "Vecino");
        // A point given as look wins over the name: seen then stays null, and what follows has to
        // cope with that.
        Node? seen = options.Point("look") == null ? Find(name, options.Int("number", 0)) : null;
        if (seen == null && options.Point("look") == null) { Console.WriteLine($"This town has no {name}."); return 1; }
        var parts = new List<MeshDrawer>();
        seen?.CollectTree(parts);
        bool bends = parts.TrueForAll(part => part.Bend > 0f);

        // The game hides what is far from its eye, and takes a moment to notice that we have come near.
        Aim();
        Stage.Pass(GETS_NOTICED);
        if (options.Has("storm"))
            storm.Node.Position = (seen?.Position ?? options.Point("look")!.Value).Flat() + new Vector3(options.Float("storm", 12f), 0f, 0f);

        if (options.Has("throw")) seen?.Get<PersonaNPC>()?.SalirVolando(new(5f, 7f, 0f));

        // Rows are rounded up: 13 pictures in 6 columns give (13 + 5) / 6 = 3 rows.
        using var strip = new SKBitmap(columns * width, (count + columns - 1) / columns * height);
        using var canvas = new SKCanvas(strip);
        for (int i = 0; i < count; i++)
        {
            // One step fewer than the interval holds, as the drawn step below is its last. For an
            // interval of five steps four run here; the half step taken off keeps rounding from
            // adding another.
            for (float t = Stage.DT; t < every - Stage.DT / 2f; t += Stage.DT) FrameLoop.Step(Stage.DT);
            FrameLoop.Step(Stage.DT, window, renderer);
            // Aimed after the step, to fit where the subject is now. With still the camera keeps
            // its place from the first picture.
            if (i == 0 || !options.Has("still")) Aim();
            FrameLoop.ShowNow(static () => { });   // again, from here and without the interface
            using SKBitmap picture = renderer.Capture();
            canvas.DrawBitmap(picture, i % columns * width, i / columns * height, SKSamplingOptions.Default);
        }
        return strip.Save(options.Text("out", "film.png"), $"{count} pictures, {every} s apart");

        void Aim()
        {
            if (options.Point("look") is { } place)
            {
                camera.Node.Position = options.Point("eye") ?? default;
                camera.Node.Rotation = Turn.Look(place - camera.Node.Position);
            }
            else if (seen.Alive())
            {
                Vector3 to = (bends ? BentWorld.Bend(seen.Position) : seen.Position) + new Vector3(0f, up, 0f);
                camera.Node.Position = to + Vector3.Normalize(new Vector3(-0.75f, 0.45f, -1f)) * distance;
                camera.Node.Rotation = Turn.Look(to - camera.Node.Position);
            }
        }
    }

    static Node? Find(string name, int number)
    {
        var found = new List<Node>();
        foreach (Node root in Scene.Roots) Walk(root);
        // Numbers past the end wrap round: with 3 found, number 4 gives the second.
        return found.Count == 0 ? null : found[number % found.Count];

        void Walk(Node node)
        {
            if (node.Name == name && node.Active) found.Add(node);
            foreach (Node child in node) Walk(child);
        }
    }
}

using SkiaSharp;

namespace Kuvra.Tools;

/// <summary>
/// What the levels of detail leave of a model. It is drawn as software OpenGL draws it in the game, 720 lines at 54 degrees,
/// and again through a longer lens; that picture is made as small as the first, and both are softened by a pixel.
/// What is all stalks thinner than a pixel, like maize from far away, falls a little short at full detail too.
/// </summary>
public sealed class Outlines : IDisposable
{
    public static readonly float[] DISTANCES = [28f, 55f, 100f];    // metres
    public const float LEAST_KEPT = 0.85f, MOST_ADDED = 0.25f, MOST_SHIFT = 0.2f;
    const int SMALLEST = 14;            // pixels; of anything smaller no outline can be told
    const int ZOOM = 4, WIDEST = 200;   // the longer lens, and how many pixels around the model are drawn at most
    const float MAIN_COLOR = 0.06f;     // share of a model from which a colour counts
    const float WHITE_SHOWN = 0.88f;    // at least, after the tone curve
    static readonly float[] LIGHT = [.. Enumerable.Range(0, 256).Select(value => Color.ToLinear(value / 255f))];
    static readonly float PIXEL = 2f * MathF.Tan(27f * Calc.RAD) / 720f;    // metres, a metre away

    /// <param name="Kept">Share of the true outline that is drawn.</param>
    /// <param name="Added">What is drawn beside it, as a share of it.</param>
    /// <param name="Shift">How far the worst of its main colours is off, where black to white is 1.</param>
    public sealed record Sight(string Model, float Distance, float Kept, float Added, float Shift, Vector4[,] Drawn, Vector4[,] True)
    {
        /// <summary>Above 1 the model has fallen apart.</summary>
        public float Harm => MathF.Max((1f - Kept) / (1f - LEAST_KEPT), MathF.Max(Added / MOST_ADDED, Shift / MOST_SHIFT));

        /// <summary>Share that is drawn of the top fifth of the outline: a head, a crown, a wheel.</summary>
        public float TopKept
        {
            get
            {
                float all = True.Cast<Vector4>().Sum(pixel => pixel.W), top = 0f, drawn = 0f;
                for (int y = 0; top < all / 5f; y++)
                    for (int x = 0; x < True.GetLength(0); x++) (top, drawn) = (top + True[x, y].W, drawn + Drawn[x, y].W);
                return drawn / top;
            }
        }

        public override string ToString() => $"{Model} at {Distance} m: keeps {Kept:P0}, adds {Added:P0}, colours off by {Shift:0.00}";
    }

    readonly Window window = new("Kuvra", WIDEST * ZOOM, WIDEST * ZOOM, offscreen: true, resizable: false);
    readonly Renderer renderer;
    readonly int savings;

    /// <param name="savings">So many steps of a slow machine.</param>
    public Outlines(int savings = 0)
    {
        this.savings = savings;
        renderer = new Renderer(window, RenderPlan.Software);
        Arranque.Preparar();
        Prefs.Open(null);
        Scene.Load(Sheet.Stand);
        FrameLoop.Step(Stage.DT);
        (Ambience.SkyMaterial, Ambience.Fog) = (null, false);
        (Camera.Main!.PostProcessing, Camera.Main.EdgeSmoothing) = (false, false);
        foreach (Light light in Light.All) light.Shadows = false;
    }

    public static int Run(Options options)
    {
        string[] only = options.Text("only", "").Split(',');
        using var outlines = new Outlines(options.Int("slow", 0));
        var names = Modelos.Todos.Select(m => m.nombre).Where(name => only.Any(o => name.StartsWith(o, StringComparison.OrdinalIgnoreCase)));
        Sight[] sights = [.. names.SelectMany(outlines.Of).OrderByDescending(sight => sight.Harm)];
        if (sights.Length == 0) throw new WrongOption("No model starts so.");
        Sight[] worst = [.. sights.Take(options.Int("worst", 40))];
        foreach (Sight sight in worst) Console.WriteLine($"{(sight.Harm > 1f ? "BROKEN " : "")}{sight}");
        int broken = sights.Count(sight => sight.Harm > 1f);
        using SKBitmap sheet = Pairs(worst);
        string verdict = $"{broken} of {sights.Length} views are broken; the least that one keeps is {sights.Min(s => s.Kept):P0}";
        return sheet.Save(options.Text("out", "outlines.png"), verdict);
    }

    /// <summary>A model of the contact sheet from every distance at which it is large enough.</summary>
    /// <param name="name">Its name there.</param>
    public List<Sight> Of(string name)
    {
        var stand = new Node("Stand");
        Modelos.Todos.First(m => m.nombre == name).hacer(stand);
        FrameLoop.Step(Stage.DT);
        var sights = new List<Sight>();
        if (Sheet.BoundsOf(stand) is { } bounds)
            foreach (float distance in DISTANCES)
            {
                float pixel = distance * PIXEL;
                if (MathF.Max(bounds.Size.Y, MathF.Max(bounds.Size.X, bounds.Size.Z)) < SMALLEST * pixel) continue;
                Node eye = Camera.Main!.Node;
                eye.Position = bounds.Center + Vector3.Normalize(new(-0.75f, 0.45f, -1f)) * distance;
                eye.Rotation = Turn.Look(bounds.Center - eye.Position);
                int side = Math.Min(WIDEST, (int)(bounds.Size.Length() / pixel / 6f + 2f) * 6);
                Camera.Main.FieldOfView = 2f * MathF.Atan(side * PIXEL / 2f) / Calc.RAD;
                sights.Add(Compare(name, distance, Draw(side, 1, savings), Draw(side, ZOOM, 0)));
            }
        stand.DestroyNow();
        return sights;
    }

    /// <summary>Colour over black, and how much of each pixel is covered: that much less of a white ground shows.</summary>
    Vector4[,] Draw(int side, int zoom, int saved)
    {
        (Screen.Width, Screen.Height, renderer.Savings) = (side * zoom, side * zoom, saved);
        Ambience.FogColor = Color.Black;
        using SKBitmap onBlack = renderer.Capture();
        Ambience.FogColor = Color.White;
        using SKBitmap onWhite = renderer.Capture();
        ReadOnlySpan<byte> dark = onBlack.GetPixelSpan(), light = onWhite.GetPixelSpan();
        var picture = new Vector4[side, side];
        for (int y = 0, at = 0; y < side * zoom; y++)
            for (int x = 0; x < side * zoom; x++, at += 4)
            {
                // Where a small scene is drawn larger, its light is mixed and not its display values.
                float covered = Calc.Clamp01(1f - (LIGHT[light[at]] - LIGHT[dark[at]]) / WHITE_SHOWN);
                picture[x / zoom, y / zoom] += new Vector4(dark[at], dark[at + 1], dark[at + 2], covered * 255f) / (255f * zoom * zoom);
            }
        return picture;
    }

    static Vector4[,] Soften(Vector4[,] picture)
    {
        int side = picture.GetLength(0);
        var soft = new Vector4[side, side];
        for (int y = 1; y < side - 1; y++)
            for (int x = 1; x < side - 1; x++)
                for (int i = 0; i < 9; i++) soft[x, y] += picture[x + i % 3 - 1, y + i / 3 - 1] / 9f;
        return soft;
    }

    static Sight Compare(string name, float distance, Vector4[,] drawn, Vector4[,] truth)
    {
        Vector4[,] softDrawn = Soften(drawn), softTruth = Soften(truth);
        float whole = 0f, kept = 0f, added = 0f;
        var colors = new (float cover, Vector3 off)[27];    // dark, middle or bright in each of red, green and blue
        for (int y = 0; y < drawn.GetLength(0); y++)
            for (int x = 0; x < drawn.GetLength(0); x++)
            {
                Vector4 seen = softDrawn[x, y], should = softTruth[x, y], sharp = truth[x, y];
                whole += should.W;
                kept += MathF.Min(seen.W, should.W);
                added += MathF.Max(seen.W - should.W, 0f);
                if (sharp.W < 0.5f) continue;
                Vector3 thirds = Vector3.Min(sharp.AsVector3() / sharp.W * 3f, new(2f));
                ref var color = ref colors[(int)thirds.X * 9 + (int)thirds.Y * 3 + (int)thirds.Z];
                color = (color.cover + sharp.W, color.off + (seen - should).AsVector3() * sharp.W);
            }
        float shift = colors.Max(color => color.cover < MAIN_COLOR * whole ? 0f : color.off.Length() / color.cover / MathF.Sqrt(3f));
        return new(name, distance, kept / whole, added / whole, shift, drawn, truth);
    }

    /// <summary>Each view as it should be, and beside it as it is.</summary>
    static SKBitmap Pairs(Sight[] sights)
    {
        const int CELL = 150, LABEL = 16, COLUMNS = 5;
        var sheet = new SKBitmap(COLUMNS * CELL * 2, (sights.Length + COLUMNS - 1) / COLUMNS * (CELL + LABEL));
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(SKTypeface.Default, 12f);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.Clear(SKColors.Black);
        for (int i = 0; i < sights.Length; i++)
        {
            int left = i % COLUMNS * CELL * 2, top = i / COLUMNS * (CELL + LABEL), side = sights[i].True.GetLength(0);
            canvas.DrawText($"{sights[i].Model}, {sights[i].Distance} m: {sights[i].Kept:P0}", left + 4, top + 12, SKTextAlign.Left, font, ink);
            for (int y = 0; y < CELL; y++)
                for (int x = 0; x < CELL * 2; x++)
                {
                    Vector4 c = (x < CELL ? sights[i].True : sights[i].Drawn)[x % CELL * side / CELL, y * side / CELL];
                    Vector3 shown = Vector3.Min(c.AsVector3() + new Vector3(0.8f, 0.72f, 0.75f) * (1f - c.W), Vector3.One) * 255f;
                    sheet.SetPixel(left + x, top + LABEL + y, new SKColor((byte)shown.X, (byte)shown.Y, (byte)shown.Z));
                }
        }
        return sheet;
    }

    public void Dispose()
    {
        renderer.Dispose();
        window.Dispose();
    }
}

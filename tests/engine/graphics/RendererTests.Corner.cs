using SkiaSharp;
using Xunit;

namespace Kuvra.Tests;

// A corner of a town against the evening sun, in two pictures a moment apart.
public sealed partial class RendererTests
{
    const float STREET = 6f, WALL = 10f, NEAR = 30f, FAR = 420f;    // metres from the eye's side of the corner towards the sun
    static readonly float[] PANES = [-3f, -1.5f, 0f, 1.5f, 3f];     // windows along the wall

    /// <summary>Only relations are asked for: how exactly a driver rounds, or which colours the evening has, does not matter.</summary>
    [Theory, MemberData(nameof(Plans))]
    public void A_corner_of_the_town_has_light_shade_falling_water_and_air(RenderPlan plan)
    {
        const float MOMENT = 0.05f;     // seconds
        var match = new Node("Kuvra").Add<KuvraMain>();
        match.Enabled = false;          // its light, but no town
        match.ConstruirAmbiente();
        BentWorld.Set(Vector3.Zero, 0f, 60f);

        // x runs to the right, z towards the sun.
        Vector3 rays = match.solEscena!.Node.Forward;
        Quaternion corner = Turn.Look(-rays with { Y = 0f });
        Vector3 At(float x, float y, float z) => corner.Apply(new(x, y, z));
        Node somebody = BuildCorner(corner);

        using var window = new Window("test", 480, 270, offscreen: true);
        using var renderer = new Renderer(window, plan);
        Camera camera = Eye(At(0f, 3f, -4f), At(0f, 3f, WALL), 60f);
        (camera.Far, camera.PostProcessing) = (900f, false);
        Snapshot WithSomebodyAt(float x)
        {
            somebody.Position = At(x, 0f, STREET);
            FrameLoop.Step(MOMENT, window, renderer);
            using SKBitmap picture = renderer.Capture();
            return new(camera, picture);
        }
        WithSomebodyAt(0f);             // shadows of what stands still are kept from now on
        Snapshot before = WithSomebodyAt(0f), after = WithSomebodyAt(1f);

        var wrong = new List<string>();
        void Brighter(string one, float light, string other, float dark, float atLeast)
        {
            if (!(light > atLeast * dark)) wrong.Add($"{one} shows {light:0.#}, {other} {dark:0.#}");
        }

        Brighter("the brightest window", PANES.Max(x => before.At(At(x - 5.8f, 4f, WALL - 0.25f))), "the wall in the shade",
            before.At(At(-6f, 1.5f, WALL - 0.16f)), atLeast: 1.2f);
        for (int x = 0; x < 2; x++)     // the shadow walks along
        {
            float ShadowOf(float side) => (x == 0 ? before : after).At(At(side, 0.9f, STREET) - rays * (0.9f / rays.Y));
            Brighter("sunny ground", ShadowOf(1 - x), $"the shadow of somebody at {x} m", ShadowOf(x), atLeast: 1.1f);
        }
        float Tower(float z) => before.At(At(0.1f * z, 0.035f * z, 0.95f * z));
        Brighter("a dark tower in the haze", Tower(FAR), "one nearby", Tower(NEAR), atLeast: 3f);
        Vector3 sun = camera.Node.Position - 100f * rays, beside = At(7f, 0f, 0f);
        Brighter("the sun", before.At(sun), "the sky beside it", MathF.Max(before.At(sun + beside), before.At(sun - beside)), atLeast: 1.08f);

        float[][] boards = before.Between(At(-9f, 2.8f, WALL - 0.15f), At(-3f, 0.8f, WALL - 0.15f));
        float up = LargestStep(boards.Select(row => row.Average())), along = LargestStep(boards[0].Select((_, x) => boards.Average(row => row[x])));
        Brighter("a joint between two boards", up, "any upright line in the wall", along, atLeast: 5f);

        Vector3 from = At(4.5f, 4.5f, WALL), to = At(8.5f, 1.5f, WALL);
        float[][] water = before.Between(from, to);
        int fallen = Enumerable.Range(-20, 41).MinBy(lower => after.Between(from, to, lower).Zip(water, Difference).Sum());
        if (fallen < 3) wrong.Add($"the water has fallen by {fallen} pixels");
        Assert.True(wrong.Count == 0, string.Join("\n", wrong));

        static float Difference(float[] a, float[] b) => a.Zip(b, (p, q) => (p - q) * (p - q)).Sum();
    }

    /// <summary>A wooden wall with windows, a waterfall, a dark tower near and one far, and somebody, whom it gives.</summary>
    static Node BuildCorner(Quaternion corner)
    {
        Vector3 At(float x, float y, float z) => corner.Apply(new(x, y, z));
        void Stand(string name, Vector3 place, Action<KuvraLowPoly.Geometry> build) =>
            KuvraLowPoly.Place(name, null, place, KuvraLowPoly.Armar(name, build)).LocalRotation = corner * Turn.Yaw(180f);

        Piece(Shape.Plane, Vector3.Zero, new(6f, 1f, 6f), new Material(Shader.Find("Kuvra/VoxelVC")!) { Smoothness = 0f });
        Stand("house", At(-6f, 2.5f, WALL), g =>
        {
            g.Surface = Superficie.Madera;
            g.Box(default, new(8f, 5f, 0.3f), Color.White);     // panes are painted pale: beside a dark wall they would seem to shine
            foreach (float x in PANES) KuvraLowPoly.Window(g, new(x, 1.3f, 0.15f), 0.8f, 1.2f, Quaternion.Identity, shutters: false);
        });
        foreach (float z in (float[])[NEAR, FAR]) Stand("tower", At(0.1f * z, 0f, z), g => g.Box(default, new(0.1f * z), new(0.1f, 0.1f, 0.1f)));

        var water = new CascadaAguaViva.MallaCascada();
        water.Lamina(At(4f, 6f, WALL), At(9f, 6f, WALL), At(4f, 0f, WALL), At(9f, 0f, WALL), 4, 0f, 1f, 1f, default, 0f);
        new Node("fall").Add<MeshDrawer>().With(water.Finish("fall"), CascadaAguaViva.MatAgua(1), ShadowMode.Off);

        var somebody = new Node("somebody");
        KuvraLowPoly.Human(somebody, Color.White, Color.White, 0);
        return somebody;
    }

    /// <summary>How bright a picture is, from 0 to 255, at places of the world.</summary>
    sealed class Snapshot(Camera camera, SKBitmap picture)
    {
        readonly int width = picture.Width, height = picture.Height;
        readonly float[] grey = [.. picture.Pixels.Select(c => (c.Red + c.Green + c.Blue) / 3f)];

        (int x, int y) Pixel(Vector3 place) => camera.ToScreen(place) is var p ? ((int)p.X, height - 1 - (int)p.Y) : default;

        public float At(Vector3 place) => Pixel(place) is var (x, y) ? grey[y * width + x] : 0f;

        /// <summary>Row by row from an upper left to a lower right place, or so many rows lower.</summary>
        public float[][] Between(Vector3 from, Vector3 to, int lower = 0)
        {
            var ((left, top), (right, foot)) = (Pixel(from), Pixel(to));
            return [.. Enumerable.Range(top + lower, foot - top).Select(y => grey[(y * width + left)..(y * width + right)])];
        }
    }

    static float LargestStep(IEnumerable<float> values) => values.Zip(values.Skip(1), (a, b) => MathF.Abs(a - b)).Max();
}

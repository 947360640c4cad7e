using SkiaSharp;
using Xunit;

namespace Kuvra.Tests;

/// <summary>Looks at real pictures from a window that nobody sees.</summary>
public sealed partial class RendererTests : IDisposable
{
    // The game's module registers the shaders when it is first used. Some of these tests also borrow the light of a match,
    // and a mesh or a material.
    static RendererTests() => System.Runtime.CompilerServices.RuntimeHelpers.RunModuleConstructor(typeof(Program).Module.ModuleHandle);

    readonly Color sky = Ambience.Sky, equator = Ambience.Equator, ground = Ambience.Ground;
    readonly bool fog = Ambience.Fog;
    readonly (int samples, int lights, int map, float distance, bool soft, bool mirrors) quality =
        (Quality.Samples, Quality.LightsPerObject, Quality.ShadowMapSize, Quality.ShadowDistance, Quality.SoftShadows, Quality.RealtimeReflections);

    public RendererTests()
    {
        Scene.Clear();
        Gui.RunFrame();   // or the last screen of an earlier test lies on the picture
        Ambience.Fog = false;
        Ambience.SkyMaterial = null;
        Shader.SetKeyword("KUVRA_REFLECTIONS", false);
        Shader.SetGlobal("_KuvraReflejos", 0f);
        BentWorld.Set(Vector3.Zero, 0f, 60f);
    }

    public void Dispose()
    {
        Scene.Clear();
        (Ambience.Sky, Ambience.Equator, Ambience.Ground, Ambience.Fog) = (sky, equator, ground, fog);
        (Quality.Samples, Quality.LightsPerObject, Quality.ShadowMapSize, Quality.ShadowDistance, Quality.SoftShadows, Quality.RealtimeReflections) = quality;
        BentWorld.Set(Vector3.Zero, 0f, 60f);
    }

    static Camera Eye(Vector3 at, Vector3 to, float fieldOfView = 40f)
    {
        var camera = Camera.Main ?? new Node("eye").Add<Camera>();
        (camera.Near, camera.Far, camera.FieldOfView) = (0.3f, 300f, fieldOfView);
        camera.Node.Position = at;
        camera.Node.Rotation = Turn.Look(to - at, MathF.Abs(Vector3.Normalize(to - at).Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY, Quaternion.Identity);
        return camera;
    }

    static Node Piece(Shape shape, Vector3 at, Vector3 scale, Material material) =>
        new Node(shape.ToString(), null, at) { LocalScale = scale }.Add<MeshDrawer>().With(Shapes.Of(shape), material).Node;

    static void Sun(float pitch, float yaw, Color color, float intensity, bool shadows = false)
    {
        var light = new Node("light") { LocalEuler = new(pitch, yaw, 0f) }.Add<Light>();
        (light.Kind, light.Color, light.Intensity, light.Shadows, light.ShadowStrength) = (LightKind.Sun, color, intensity, shadows, 0.88f);
    }

    /// <summary>Mean of the middle of the picture, back from display values to light.</summary>
    static Vector3 Middle(Renderer renderer)
    {
        using SKBitmap picture = renderer.Capture();
        Vector3 sum = default;
        int n = 0, w = picture.Width, h = picture.Height;
        for (int y = h * 2 / 5; y < h * 3 / 5; y++)
            for (int x = w * 2 / 5; x < w * 3 / 5; x++, n++)
            {
                SKColor c = picture.GetPixel(x, y);
                sum += new Vector3(Color.ToLinear(c.Red / 255f), Color.ToLinear(c.Green / 255f), Color.ToLinear(c.Blue / 255f));
            }
        return sum / n;
    }

    public static TheoryData<RenderPlan> Plans => [RenderPlan.Software, RenderPlan.Card];

    /// <summary>
    /// The light that a match sets up, against values worked out by hand: six lights, three ambient colours, a shadow that
    /// leaves 12 % of the sun. A wrong angle, sign or colour conversion, in the game or in the renderer, shows here first.
    /// </summary>
    [Theory, MemberData(nameof(Plans))]
    public void White_things_get_the_light_of_the_evening(RenderPlan plan)
    {
        const float ALBEDO = 0.4f;   // stays below the bend of the tone curve
        CamaraKuvra.YAW_MUNDO = 45f;
        var match = new Node("Kuvra").Add<KuvraMain>();
        match.Enabled = false;       // its light, but no town
        match.ConstruirAmbiente();
        BentWorld.Set(Vector3.Zero, 0f, 60f);

        float grey = Color.ToDisplay(ALBEDO);
        var white = new Material(Shader.Find("Kuvra/VoxelVC")!) { BaseColor = new(grey, grey, grey), Smoothness = 0f };
        Piece(Shape.Plane, Vector3.Zero, new(6f, 1f, 6f), white);
        Piece(Shape.Cube, new(0f, 2f, 0f), new(4f, 4f, 4f), white);
        Piece(Shape.Cube, new(20f, 4f, 0f), new(1f, 8f, 12f), white);      // shades the ground to its west
        Piece(Shape.Cube, new(13f, 1f, -4f), new(2f, 2f, 2f), white);      // and this box

        (string what, Vector3 at, Vector3 to, Vector3 light)[] views =
        [
            ("ground in the sun", new(0f, 6f, -12f), new(0f, 0f, -12f), new(0.980f, 0.802f, 0.721f)),
            ("ground in the shadow", new(16f, 6f, -2f), new(16f, 0f, -2f), new(0.460f, 0.469f, 0.550f)),
            ("south wall", new(0f, 2f, -8f), new(0f, 2f, 0f), new(0.551f, 0.501f, 0.511f)),
            ("west wall", new(-8f, 2f, 0f), new(0f, 2f, 0f), new(0.358f, 0.384f, 0.485f)),
            ("east wall in the sun", new(28f, 4f, 0f), new(20f, 4f, 0f), new(1.786f, 1.223f, 0.739f)),
            ("east wall in the shadow", new(18f, 1f, -4f), new(14f, 1f, -4f), new(0.649f, 0.497f, 0.364f)),
        ];
        using var window = new Window("test", 120, 120, offscreen: true);
        using var renderer = new Renderer(window, plan);
        foreach (var (what, at, to, light) in views)
        {
            Eye(at, to, fieldOfView: 20f).PostProcessing = false;
            Vector3 seen = Middle(renderer) / ALBEDO;
            Vector3 off = (seen - light) / light;
            Assert.True(MathF.Max(MathF.Abs(off.X), MathF.Max(MathF.Abs(off.Y), MathF.Abs(off.Z))) < 0.02f, $"{what}: {seen:0.000} instead of {light:0.000}");
        }
    }

    /// <summary>Rings and markers are projected on this side, the town on the card: both must bend alike.</summary>
    [Fact]
    public void A_bent_thing_stands_where_the_processor_says()
    {
        BentWorld.Set(new(5f, 0f, -3f), 0.0032f, 60f);
        var glow = new Material(Shader.Find("Kuvra/VoxelVC")!) { BaseColor = Color.Black, EmissionColor = new(0f, 1f, 0f) };
        glow.SetKeyword("_EMISSION", true);
        using var window = new Window("test", 400, 300, offscreen: true);
        using var renderer = new Renderer(window, RenderPlan.Software);
        Camera camera = Eye(new(0f, 14f, -20f), new(0f, 0f, 20f), 60f);
        camera.PostProcessing = false;
        foreach (Vector3 place in (Vector3[])[new(0f, 1f, 0f), new(25f, 2f, 30f), new(-30f, 0.5f, 60f), new(40f, 3f, 100f)])
        {
            var node = new Node("ball", null, place) { LocalScale = new(2f) };
            node.Add<MeshDrawer>().With(Shapes.Of(Shape.Sphere), glow);
            using SKBitmap picture = renderer.Capture();
            Vector2 sum = default;
            int n = 0;
            for (int y = 0; y < picture.Height; y++)
                for (int x = 0; x < picture.Width; x++)
                    if (picture.GetPixel(x, y) is { Green: > 90, Red: < 90 }) { sum += new Vector2(x + 0.5f, picture.Height - y - 0.5f); n++; }
            Vector3 expected = camera.ToScreen(BentWorld.Bend(place));
            Assert.True(n > 0, $"{place} is not in the picture; it should be at {expected}");
            Assert.True(Vector2.Distance(sum / n, new(expected.X, expected.Y)) < 1.2f, $"{place} is drawn at {sum / n}, not at {expected}");
            node.DestroyNow();
        }
    }

    /// <summary>A black steel box between six coloured walls shows on each side the wall that it faces.</summary>
    [Fact]
    public void Metal_mirrors_what_stands_around_it()
    {
        Ambience.Sky = Ambience.Equator = Ambience.Ground = Color.Black;
        Shader.SetGlobal("_KuvraReflejos", 1f);
        Shader.SetKeyword("KUVRA_REFLECTIONS", true);
        (Vector3 side, Color color)[] walls =
        [
            (Vector3.UnitX, new(1f, 0f, 0f)), (-Vector3.UnitX, new(0f, 1f, 0f)), (Vector3.UnitY, new(0f, 0f, 1f)),
            (-Vector3.UnitY, new(1f, 1f, 0f)), (Vector3.UnitZ, new(0f, 1f, 1f)), (-Vector3.UnitZ, new(1f, 0f, 1f)),
        ];
        foreach (var (side, color) in walls)
            Piece(Shape.Cube, side * 20f, new Vector3(30f) - Vector3.Abs(side) * 29f, new Material(Shader.Find("Kuvra/UnlitCurvo")!) { BaseColor = color });
        Piece(Shape.Cube, Vector3.Zero, new(4f), new Material(Shader.Find("Kuvra/VoxelVC")!) { BaseColor = Color.Black, Metallic = 1f, Smoothness = 1f });
        var probe = new Node("probe").Add<ReflectionProbe>();
        probe.Capture();

        using var window = new Window("test", 200, 200, offscreen: true);
        using var renderer = new Renderer(window, RenderPlan.Card);
        foreach (var (side, color) in walls)
        {
            Eye(side * 10f, Vector3.Zero, 20f);
            FrameLoop.Run(8, 1f / 60f, window, renderer);      // the capture takes six
            Vector3 seen = Middle(renderer);
            for (int channel = 0; channel < 3; channel++)
                Assert.True(seen[channel] > 0.3f == ((Vector4)color)[channel] > 0.5f, $"towards {side}: {seen} instead of {color}");
        }
    }

    /// <summary>A window dragged to nothing or across all screens, a scene without an eye: the picture goes on, without a word.</summary>
    [Fact]
    public void Odd_windows_and_a_missing_camera_do_not_stop_the_picture()
    {
        Piece(Shape.Cube, Vector3.Zero, Vector3.One, new Material(Shader.Find("Kuvra/VoxelVC")!));
        using var window = new Window("test", 200, 200, offscreen: true);
        using var renderer = new Renderer(window);
        var told = new List<string>();
        Log.Written += told.Add;
        FrameLoop.Run(2, 1f / 60f, window, renderer);       // no camera yet
        Eye(new(0f, 0f, -4f), Vector3.Zero);
        foreach (var (width, height) in new[] { (1, 1), (2600, 1500), (200, 200) })
        {
            (Screen.Width, Screen.Height) = (width, height);
            FrameLoop.Run(2, 1f / 60f, window, renderer);
        }
        Log.Written -= told.Add;
        Assert.Empty(told);
        Assert.True(Middle(renderer).LengthSquared() > 0f);
    }
}

using SkiaSharp;
using Xunit;

namespace Kuvra.Tests;

/// <summary>What the game can ask of the renderer must be seen in the picture, also when it asks in mid-play.</summary>
public sealed partial class RendererTests
{
    /// <summary>White on the left half; the right one lacks the light of one channel.</summary>
    static Texture Halves(string name, int channel)
    {
        var texture = new Texture(name, 64, 64);
        Array.Fill<byte>(texture.Pixels, 255);
        for (int i = 0; i < 64 * 64; i++)
            if (i % 64 >= 32) texture.Pixels[i * 4 + channel] = 0;
        return texture;
    }

    /// <summary>One sheet that faces the eye, of one surface.</summary>
    static Mesh Sheet(Superficie surface)
    {
        var g = new KuvraLowPoly.Geometry { Surface = surface };
        g.Quad(new(-2f, -2f, 0f), new(-2f, 2f, 0f), new(2f, 2f, 0f), new(2f, -2f, 0f), Color.White);
        return g.Finish("sheet" + surface);
    }

    /// <summary>Brightness along the middle row of the picture, as light.</summary>
    static float[] Row(Renderer renderer)
    {
        using SKBitmap picture = renderer.Capture();
        var row = new float[picture.Width];
        for (int x = 0; x < row.Length; x++) row[x] = Color.ToLinear(picture.GetPixel(x, picture.Height / 2).Green / 255f);
        return row;
    }

    /// <summary>
    /// The shared material of the town has a pattern for lawns, one for rough ground and a picture for all the rest. A
    /// pattern leaves the mean colour as it is.
    /// </summary>
    [Theory, MemberData(nameof(Plans))]
    public void Each_surface_shows_its_own_picture(RenderPlan plan)
    {
        Ambience.Sky = Ambience.Equator = Ambience.Ground = new(0.2f, 0.2f, 0.2f);
        var town = new Material(Shader.Find("Kuvra/LowPolySurface")!) { Smoothness = 0f };
        using var window = new Window("test", 300, 300, offscreen: true);
        using var renderer = new Renderer(window, plan);
        Eye(new(0f, 0f, -4f), Vector3.Zero, 20f).PostProcessing = false;
        var drawer = new Node("sheet").Add<MeshDrawer>();

        // The left and the right side of a sheet whose picture changes in the middle.
        (Vector3 left, Vector3 right) Seen(Superficie surface)
        {
            drawer.With(Sheet(surface), town);
            using SKBitmap picture = renderer.Capture();
            Vector3 At(int x) =>
                picture.GetPixel(x, 150) is var c ? new(Color.ToLinear(c.Red / 255f), Color.ToLinear(c.Green / 255f), Color.ToLinear(c.Blue / 255f)) : default;
            return (At(60), At(240));
        }
        Superficie[] surfaces = [Superficie.Pasto, Superficie.Agreste, Superficie.Yeso];
        var plain = surfaces.Select(Seen).ToArray();
        (string map, float gain)[] maps = [("_GrassMap", 2f), ("_EarthMap", 2f), ("_BaseMap", 1f)];
        for (int i = 0; i < 3; i++) town.SetTexture(maps[i].map, Halves(maps[i].map, i));
        for (int i = 0; i < 3; i++)
        {
            var (left, right) = Seen(surfaces[i]);
            for (int channel = 0; channel < 3; channel++)
            {
                // x grows to the right, and the picture starts again at 0: white there, the dark half on the left.
                float dark = channel == i ? 0f : 1f, bright = channel == i ? maps[i].gain : 1f;
                if (surfaces[i] == Superficie.Yeso) Assert.True(MathF.Min(left[channel], right[channel]) < dark * 0.22f + 0.01f, $"surface 0: {left} {right}");
                else Assert.True(MathF.Abs(left[channel] - dark * plain[i].left[channel]) < 0.03f
                    && MathF.Abs(right[channel] - bright * plain[i].right[channel]) < 0.05f,
                    $"surface {surfaces[i]}: {left} {right}, without a picture {plain[i]}");
            }
        }
        town.SetTexture("_GrassMap", null);
        Assert.True(Vector3.Distance(Seen(Superficie.Pasto).left, plain[0].left) < 0.02f, "a lawn without a pattern takes the picture of the walls");
    }

    /// <summary>Roofs are sheets that face the sun, without an underside: they must throw a shadow all the same.</summary>
    [Theory, MemberData(nameof(Plans))]
    public void A_sheet_that_faces_the_sun_throws_a_shadow(RenderPlan plan)
    {
        Material white = GroundAtNoon();
        Piece(Shape.Plane, new(0f, 4f, 0f), new(0.4f), white);
        using var window = new Window("test", 60, 60, offscreen: true);
        using var renderer = new Renderer(window, plan);
        Eye(new(0f, 2f, -6f), Vector3.Zero, 10f).PostProcessing = false;
        float under = Middle(renderer).Y;
        Eye(new(10f, 6f, 0f), new(10f, 0f, 0f), 10f);
        float beside = Middle(renderer).Y;
        Eye(new(0f, 9f, 0f), new(0f, 4f, 0f), 10f);
        float above = Middle(renderer).Y;
        Assert.True(beside > 0.4f, $"lit ground: {beside}");
        Assert.True(under < 0.15f * beside, $"under the sheet: {under}");
        Assert.True(MathF.Abs(above - beside) < 0.02f, $"the sheet shades itself: {above}");
    }

    /// <summary>Beyond the distance that the game asks for there are no shadows; nearer they stay.</summary>
    [Theory, MemberData(nameof(Plans))]
    public void Shadows_end_at_the_distance_asked_for(RenderPlan plan)
    {
        Material white = GroundAtNoon();
        Piece(Shape.Cube, new(0f, 9f, 0f), new(8f, 1f, 8f), white);
        using var window = new Window("test", 60, 60, offscreen: true);
        using var renderer = new Renderer(window, plan);
        Eye(new(0f, 5f, -24f), Vector3.Zero, 5f).PostProcessing = false;
        Quality.ShadowDistance = 100f;
        float near = Middle(renderer).Y;
        Quality.ShadowDistance = 20f;
        float far = Middle(renderer).Y;
        Assert.True(near < 0.1f && far > 0.4f, $"{near} within the distance, {far} beyond it");
    }

    /// <summary>Soft edges are a ramp five texels wide, hard ones blend two at most. The size of the map changes in mid-play.</summary>
    [Fact]
    public void The_edge_of_a_shadow_is_as_soft_as_asked()
    {
        Material white = GroundAtNoon();
        Piece(Shape.Cube, new(-20f, 9f, 0f), new(40f, 1f, 60f), white);
        using var window = new Window("test", 400, 20, offscreen: true);
        using var renderer = new Renderer(window, RenderPlan.Card);
        Eye(new(0f, 7f, 0f), Vector3.Zero, 2f).PostProcessing = false;      // 4.9 metres wide

        float Ramp()
        {
            float[] row = Row(renderer);
            float lit = row.Max(), dark = row.Min();
            Assert.True(dark < 0.15f * lit, $"no edge in the picture: {dark} to {lit}");
            for (int x = 1; x < row.Length; x++) Assert.True((row[x] - row[x - 1]) * MathF.Sign(row[^1] - row[0]) > -0.02f, $"the ramp turns back at {x}");
            return row.Count(v => v > dark + 0.03f * (lit - dark) && v < lit - 0.03f * (lit - dark));
        }
        Quality.ShadowMapSize = 256;
        Quality.SoftShadows = true;
        float soft = Ramp();
        Quality.SoftShadows = false;
        float hard = Ramp();
        Quality.SoftShadows = true;
        Quality.ShadowMapSize = 1024;
        float fine = Ramp();
        Assert.True(soft > 2.5f * hard, $"soft {soft} pixels, hard {hard}");
        Assert.True(MathF.Abs(soft / fine - 4f) < 0.8f, $"{soft} pixels with a coarse map, {fine} with one four times as fine");
    }

    [Theory, MemberData(nameof(Plans))]
    public void A_piece_is_lit_by_as_many_lamps_as_asked(RenderPlan plan)
    {
        Ambience.Sky = Ambience.Equator = Ambience.Ground = Color.Black;
        Piece(Shape.Cube, Vector3.Zero, new(2f), new Material(Shader.Find("Kuvra/VoxelVC")!) { Smoothness = 0f });
        foreach (var (away, color) in new[] { (4f, new Color(1f, 0f, 0f)), (5f, new Color(0f, 1f, 0f)), (6f, new Color(0f, 0f, 1f)) })
        {
            var lamp = new Node("lamp", null, new(0f, 0f, -away)).Add<Light>();
            (lamp.Color, lamp.Intensity, lamp.Range) = (color, 4f, 20f);
        }
        using var window = new Window("test", 60, 60, offscreen: true);
        using var renderer = new Renderer(window, plan);
        Eye(new(0f, 0f, -8f), Vector3.Zero, 10f).PostProcessing = false;
        for (int most = 0; most <= 3; most++)
        {
            Quality.LightsPerObject = most;
            Vector3 seen = Middle(renderer);
            for (int i = 0; i < 3; i++) Assert.True(seen[i] > 0.02f == i < most, $"{most} lamps: {seen}");
        }
    }

    /// <summary>The last light goes out: nothing of it may stay behind.</summary>
    [Theory, MemberData(nameof(Plans))]
    public void Without_a_light_it_is_dark(RenderPlan plan)
    {
        Ambience.Sky = Ambience.Equator = Ambience.Ground = Color.Black;
        Sun(90f, 0f, Color.White, 0.5f, shadows: true);
        Piece(Shape.Plane, Vector3.Zero, Vector3.One, new Material(Shader.Find("Kuvra/VoxelVC")!) { Smoothness = 0f });
        using var window = new Window("test", 60, 60, offscreen: true);
        using var renderer = new Renderer(window, plan);
        Eye(new(0f, 5f, 0f), Vector3.Zero, 10f).PostProcessing = false;
        Assert.True(Middle(renderer).Y > 0.4f);
        Light.All[0].Enabled = false;
        Assert.True(Middle(renderer).Y < 0.01f, "the sun still shines");
    }

    /// <summary>Several samples a pixel blend the edge of a slanted thing; with one it is all or nothing.</summary>
    [Fact]
    public void Samples_follow_the_game()
    {
        var glow = new Material(Shader.Find("Kuvra/VoxelVC")!) { BaseColor = Color.Black, EmissionColor = Color.White };
        glow.SetKeyword("_EMISSION", true);
        Piece(Shape.Cube, Vector3.Zero, new(4f), glow);
        using var window = new Window("test", 200, 60, offscreen: true);
        using var renderer = new Renderer(window, RenderPlan.Card);
        Camera camera = Eye(new(0f, 0f, -10f), Vector3.Zero);
        (camera.PostProcessing, camera.EdgeSmoothing) = (false, false);
        camera.Node.Rotation *= Turn.Euler(0f, 0f, 7f);

        int Blended()
        {
            using SKBitmap picture = renderer.Capture();
            int n = 0;
            for (int y = 0; y < picture.Height; y++)
                for (int x = 0; x < picture.Width; x++)
                    if (picture.GetPixel(x, y).Green is > 60 and < 225) n++;
            return n;
        }
        Ambience.FogColor = Color.Black;
        Quality.Samples = 8;
        int many = Blended();
        Quality.Samples = 1;
        int one = Blended();
        Assert.True(many > 20 && one == 0, $"{many} blended pixels with 8 samples, {one} with one");
    }

    /// <summary>A small steel plate under a far ceiling whose middle alone is white.</summary>
    static Node SteelUnderASpot()
    {
        Ambience.Sky = Ambience.Equator = Ambience.Ground = Color.Black;
        Shader.SetGlobal("_KuvraReflejos", 1f);
        Shader.SetKeyword("KUVRA_REFLECTIONS", true);
        Ambience.FogColor = Color.Black;
        Piece(Shape.Cube, new(0f, 10.5f, 0f), new(4f, 1f, 4f), new Material(Shader.Find("Kuvra/UnlitCurvo")!));
        var plate = new Node("plate") { LocalScale = new(0.05f) };
        plate.Add<MeshDrawer>().With(Shapes.Of(Shape.Plane),
            new Material(Shader.Find("Kuvra/VoxelVC")!) { BaseColor = Color.Black, Metallic = 1f, Smoothness = 1f });
        return plate;
    }

    /// <summary>
    /// What a probe has seen hangs on the walls of its room: beside the probe the white spot of the ceiling is mirrored under
    /// an angle, as in a real room, and not as if it were endlessly far away.
    /// </summary>
    [Fact]
    public void Reflections_keep_their_place_in_the_room()
    {
        Node plate = SteelUnderASpot();
        var probe = new Node("probe").Add<ReflectionProbe>();
        probe.BoxSize = new(20f);
        probe.Capture();
        using var window = new Window("test", 60, 60, offscreen: true);
        using var renderer = new Renderer(window, RenderPlan.Card);
        plate.Position = new(6f, 0f, 0f);
        Eye(new(6.01f, 2f, 0f), plate.Position, 5f);
        FrameLoop.Run(8, 1f / 60f, window, renderer);
        float above = Middle(renderer).Y;                    // straight up from here the ceiling is dark
        Eye(plate.Position + new Vector3(6f, 10f, 0f) * 0.15f, plate.Position, 5f);
        float spot = Middle(renderer).Y;                     // mirrored: towards the middle of the ceiling
        Assert.True(above < 0.1f && spot > 0.3f, $"straight up {above}, towards the spot {spot}");
        probe.BoxSize = new(1e6f);
        Assert.True(Middle(renderer).Y < 0.1f, "the size of the room makes no difference");
    }

    /// <summary>Before a capture and without real-time reflections steel shows the sky; without reflections at all it is black.</summary>
    [Fact]
    public void Without_a_capture_steel_mirrors_the_sky()
    {
        SteelUnderASpot();
        var sky = new Material(Shader.Find("Kuvra/CieloAtardecer")!);
        void Paint(Color c)
        {
            foreach (string band in (string[])["_Cenit", "_Medio", "_Horizonte", "_Suelo"]) sky.SetColor(band, c);
            sky.SetFloat("_Tormenta", 0f);
            sky.SetFloat("_Rayos", 0f);
        }
        Paint(new(0f, 1f, 0f));
        Ambience.SkyMaterial = sky;
        Ambience.RefreshEnvironment();
        using var window = new Window("test", 60, 60, offscreen: true);
        using var renderer = new Renderer(window, RenderPlan.Card);
        Eye(new(1f, 1f, 0f), Vector3.Zero, 2f);
        Vector3 Seen()
        {
            FrameLoop.Run(8, 1f / 60f, window, renderer);
            return Middle(renderer);
        }
        Vector3 first = Seen();
        Assert.True(first.Y > 0.3f && first.X < 0.1f, $"a green sky: {first}");

        Paint(new(1f, 0f, 0f));
        Assert.True(Vector3.Distance(Seen(), first) < 0.02f, "nobody asked for a new sky");
        Ambience.RefreshEnvironment();
        Vector3 second = Seen();
        Assert.True(second.X > 0.3f && second.Y < 0.1f, $"a red sky: {second}");

        // From above, a captured plate shows the white spot.
        var probe = new Node("probe").Add<ReflectionProbe>();
        probe.BoxSize = new(20f);
        probe.Capture();
        Eye(new(0.01f, 2f, 0f), Vector3.Zero, 2f);
        Quality.RealtimeReflections = false;
        Assert.True(Seen().Y < 0.1f, "a capture although none was wanted");
        Quality.RealtimeReflections = true;
        Assert.True(Seen().Y > 0.3f, "no capture");
        Shader.SetKeyword("KUVRA_REFLECTIONS", false);
        Assert.True(Seen().Length() < 0.01f, "reflections that are switched off");
    }

    /// <summary>A value that is not overridden leaves the picture alone; the sliders of the light panel rely on all of these.</summary>
    [Fact]
    public void Effects_count_while_they_are_overridden()
    {
        Ambience.Sky = Ambience.Equator = Ambience.Ground = new(0.2f, 0.2f, 0.2f);
        Piece(Shape.Cube, Vector3.Zero, new(4f), new Material(Shader.Find("Kuvra/VoxelVC")!) { Smoothness = 0f });
        PostProfile profile = new Node("PostFX").Add<PostVolume>().Profile;
        var color = profile.Add<ColorAdjustments>();
        var tone = profile.Add<ToneCurve>();
        using var window = new Window("test", 60, 60, offscreen: true);
        using var renderer = new Renderer(window, RenderPlan.Card);
        Eye(new(0f, 0f, -8f), Vector3.Zero, 10f);
        float plain = Middle(renderer).Y;

        color.Exposure.Value = 1f;
        Assert.Equal(plain, Middle(renderer).Y, 0.005f);
        color.Exposure.Override(1f);
        Assert.Equal(2f * plain, Middle(renderer).Y, 0.01f);
        color.Exposure.Override(2.2f);
        float curved = Middle(renderer).Y;
        tone.On = false;
        Assert.True(curved < Middle(renderer).Y - 0.02f, "the tone curve cannot be switched off");
        color.On = false;
        Assert.Equal(plain, Middle(renderer).Y, 0.005f);
    }

    /// <summary>What is out of focus blurs, the more the wider the lens; at any graphics level, as long as it is switched on.</summary>
    [Fact]
    public void A_wide_lens_blurs_what_is_out_of_focus()
    {
        Ambience.Sky = Ambience.Equator = Ambience.Ground = new(0.5f, 0.5f, 0.5f);
        Ambience.FogColor = Color.Black;
        Piece(Shape.Cube, new(-20f, 0f, 20f), new(40f), new Material(Shader.Find("Kuvra/VoxelVC")!) { Smoothness = 0f });
        var focus = new Node("PostFX").Add<PostVolume>().Profile.Add<DepthOfField>();
        focus.FocalLength.Override(95f);
        focus.FocusDistance.Override(1f);
        using var window = new Window("test", 800, 600, offscreen: true);
        using var renderer = new Renderer(window, RenderPlan.Card);
        Eye(new(0f, 0f, -20f), new(0f, 0f, 20f), 40f).EdgeSmoothing = false;
        int Ramp() => Row(renderer).Count(v => v is > 0.02f and < 0.45f);
        Shader.SetKeyword("MAQ_LITE", true);
        focus.Aperture.Override(4f);
        int narrow = Ramp();
        focus.Aperture.Override(1.5f);
        int wide = Ramp();
        focus.On = false;
        int off = Ramp();
        Shader.SetKeyword("MAQ_LITE", false);
        Assert.True(off <= 2 && narrow > off + 3 && wide > narrow * 1.5f, $"{off} blurred pixels without, {narrow} at f/4, {wide} at f/1.5");
    }

    /// <summary>Most pictures that the passes draw into are made anew for another size of the window, in the middle of a frame.</summary>
    [Theory, MemberData(nameof(Plans))]
    public void A_window_of_another_size_shows_the_same_glow_at_once(RenderPlan plan)
    {
        Ambience.Sky = Ambience.Equator = Ambience.Ground = new(0.5f, 0.5f, 0.5f);
        Piece(Shape.Cube, Vector3.Zero, new(4f), new Material(Shader.Find("Kuvra/VoxelVC")!));
        var glow = new Node("PostFX").Add<PostVolume>().Profile.Add<Bloom>();
        glow.Threshold.Override(0.3f);
        glow.Intensity.Override(1f);
        using var window = new Window("test", 400, 300, offscreen: true);
        using var renderer = new Renderer(window, plan);
        Eye(new(0f, 0f, -10f), Vector3.Zero);
        renderer.Draw();
        (Screen.Width, Screen.Height) = (380, 280);
        using SKBitmap first = renderer.Capture(), second = renderer.Capture();
        Assert.Equal(0, first.Bytes.Zip(second.Bytes).Count(p => p.First != p.Second));
    }

    /// <summary>
    /// Shader files get lost or edited. Each fault is one line in the log that names the file, and the picture goes on: plain,
    /// but everything stands where it should.
    /// </summary>
    [Theory]
    [InlineData("water", "solid"), InlineData("solid", "screen"), InlineData("screen", "sky")]
    [InlineData("sky", "shadow"), InlineData("shadow", "unlit"), InlineData("common", "")]
    [InlineData("water", "common"), InlineData("water", "solid", "void many() { one = two; three = four; }"), InlineData("water", "screen", null)]
    public void Lost_and_broken_shader_files_leave_a_picture(string lost, string broken, string? fault = "vec3 unfinished = ;")
    {
        string folder = Directory.CreateTempSubdirectory("kuvra").FullName, shaders = Path.Combine(folder, "shaders");
        Directory.CreateDirectory(shaders);
        foreach (string file in Directory.GetFiles(Path.Combine(Assets.Folder, "shaders"))) File.Copy(file, Path.Combine(shaders, Path.GetFileName(file)));
        File.Delete(Path.Combine(shaders, lost + ".glsl"));
        if (fault == null) File.WriteAllText(Path.Combine(shaders, broken + ".glsl"), "");
        else if (broken != "") File.AppendAllText(Path.Combine(shaders, broken + ".glsl"), $"\n{fault}\n");
        var told = new List<string>();
        Log.Written += told.Add;
        try { Assets.From(folder, Draw); }
        finally
        {
            Log.Written -= told.Add;
            Directory.Delete(folder, recursive: true);
        }
        Assert.Single(told, line => line.Contains(lost + ".glsl"));
        if (broken != "") Assert.Single(told, line => line.Contains(broken + ".glsl"));
        Assert.Equal(broken == "" ? 1 : 2, told.Count);
        Assert.DoesNotContain(told, line => line.Contains('\n'));

        static void Draw()
        {
            Ambience.SkyMaterial = new Material(Shader.Find("Kuvra/CieloAtardecer")!);
            Ambience.Sky = Ambience.Equator = Ambience.Ground = new(0.5f, 0.5f, 0.5f);
            Sun(40f, 30f, Color.White, 0.5f, shadows: true);
            Piece(Shape.Cube, new(-2f, 0f, 0f), new(2f), new Material(Shader.Find("Kuvra/VoxelVC")!) { BaseColor = new(0f, 0f, 1f) });
            Piece(Shape.Cube, new(2f, 0f, 0f), new(2f), new Material(Shader.Find("Kuvra/UnlitCurvo")!) { BaseColor = new(0f, 0f, 1f) });
            Piece(Shape.Cube, new(0f, 0f, 0f), new(1f), new Material(Shader.Find("Kuvra/Agua")!));
            using var window = new Window("test", 160, 60, offscreen: true);
            using var renderer = new Renderer(window, RenderPlan.Card);
            Eye(new(0f, 0f, -10f), Vector3.Zero, 30f);
            FrameLoop.Run(3, 1f / 60f, window, renderer);
            using SKBitmap picture = renderer.Capture();
            SKColor left = picture.GetPixel(58, 30), right = picture.GetPixel(102, 30), above = picture.GetPixel(80, 3);
            foreach (SKColor cube in (SKColor[])[left, right]) Assert.True(cube.Blue > 60 && cube.Blue > cube.Red + 30, $"a blue cube shows as {cube}");
            for (int i = 0; i < 4; i++)     // corners that faces share hold no colour of their own
                Assert.InRange(picture.GetPixel(i % 2 == 0 ? 48 : 62, i < 2 ? 22 : 38).Blue - left.Blue, -8, 8);
            Assert.True(above.Red > 60 && above.Red > above.Blue, $"the evening sky shows as {above}");
        }
    }

    /// <summary>Only a window that somebody sees warms up by itself, so no other test meets what every player's start does.</summary>
    [Theory, MemberData(nameof(Plans))]
    public void The_warm_up_has_nothing_to_complain_of(RenderPlan plan)
    {
        using var window = new Window("test", 60, 60, offscreen: true);
        using var renderer = new Renderer(window, plan);
        var told = new List<string>();
        Log.Written += told.Add;
        try { renderer.WarmUp(); }
        finally { Log.Written -= told.Add; }
        Assert.Empty(told);
    }

    [Theory, InlineData(SKEncodedImageFormat.Png), InlineData(SKEncodedImageFormat.Jpeg)]
    public void A_picture_that_is_cut_off_is_no_picture(SKEncodedImageFormat format)
    {
        using var noise = new SKBitmap(64, 64, isOpaque: true);
        new Random(1).NextBytes(noise.GetPixelSpan());
        using SKData data = noise.Encode(format, 90);
        byte[] file = data.ToArray();
        Assert.NotNull(Texture.Decode("whole", file));
        Assert.Null(Texture.Decode("half", file[..(file.Length / 2)]));
    }

    [Theory, InlineData(""), InlineData("no picture")]
    public void A_broken_picture_file_reads_as_none(string content)
    {
        string folder = Directory.CreateTempSubdirectory("kuvra").FullName;
        File.WriteAllText(Path.Combine(folder, "cover.png"), content);
        try { Assets.From(folder, () => Assert.Null(Assets.Load<Texture>("cover"))); }
        finally { Directory.Delete(folder, recursive: true); }
    }

    /// <summary>Among some ten thousand objects two have the same hash code.</summary>
    [Fact]
    public void Pictures_with_one_hash_code_are_not_mixed_up()
    {
        var byHash = new Dictionary<int, Texture>();
        Texture green;
        do green = new Texture("twin", 1, 1); while (byHash.TryAdd(green.GetHashCode(), green));
        Texture red = byHash[green.GetHashCode()];
        foreach (var (picture, color, x) in new[] { (red, new Color(1f, 0f, 0f), -2f), (green, new Color(0f, 1f, 0f), 2f) })
        {
            picture.Set(0, 0, color);
            var look = new Material(Shader.Find("Kuvra/UnlitCurvo")!);
            look.SetTexture("_BaseMap", picture);
            Piece(Shape.Cube, new(x, 0f, 0f), new(2f), look);
        }
        using var window = new Window("test", 160, 60, offscreen: true);
        using var renderer = new Renderer(window, RenderPlan.Software);
        Eye(new(0f, 0f, -10f), Vector3.Zero, 30f);
        using SKBitmap seen = renderer.Capture();
        SKColor left = seen.GetPixel(58, 30), right = seen.GetPixel(102, 30);
        Assert.True(left is { Red: > 200, Green: < 30 } && right is { Red: < 30, Green: > 200 }, $"{left} beside {right}");
    }

    /// <summary>Panes of one look share a draw, but not when something has to be drawn between them.</summary>
    [Theory, MemberData(nameof(Plans))]
    public void A_puff_between_two_panes_stays_behind_the_nearer(RenderPlan plan)
    {
        Material clear = Assets.Load<Material>("MatsBase/base_transp")!;
        Piece(Shape.Quad, new(0f, 0f, 2f), new(4f), new Material(clear) { BaseColor = new(0f, 0f, 1f) });
        Piece(Shape.Quad, new(0f, 0f, -2f), new(4f), new Material(clear) { BaseColor = new(0f, 1f, 0f, 0.5f) });
        var puffs = new Node("puffs").Add<Particles>();
        (puffs.Material, puffs.Local) = (clear, true);
        puffs.Emit(Vector3.Zero, Vector3.Zero, 4f, 1f, new(1f, 0f, 0f));
        using var window = new Window("test", 60, 60, offscreen: true);
        using var renderer = new Renderer(window, plan);
        Eye(new(0f, 0f, -10f), Vector3.Zero, 10f).PostProcessing = false;
        Vector3 seen = Middle(renderer);
        Assert.True(Vector3.Distance(seen, new(0.5f, 0.5f, 0f)) < 0.03f, $"red through green shows as {seen}");
    }

    /// <summary>Shadows of still things are stored. The light panel can turn them off while the storm goes on eating.</summary>
    [Fact]
    public void What_has_gone_while_shadows_were_off_throws_none()
    {
        Material white = GroundAtNoon();
        Piece(Shape.Cube, new(0f, 9f, 0f), new(8f, 1f, 8f), white);
        using var window = new Window("test", 60, 60, offscreen: true);
        using var renderer = new Renderer(window, RenderPlan.Software);
        Eye(new(0f, 5f, -24f), Vector3.Zero, 5f).PostProcessing = false;
        Assert.True(Middle(renderer).Y < 0.1f, "no shadow to begin with");
        Light.All[0].ShadowStrength = 0f;
        Scene.FindRoot("Cube")!.DestroyNow();
        renderer.Draw();
        Light.All[0].ShadowStrength = 0.88f;
        Assert.True(Middle(renderer).Y > 0.4f, "the shadow has stayed");
    }

    /// <summary>Stored shadows follow the action in parts, while things come and go. In the end they are what a single frame would draw.</summary>
    [Theory, MemberData(nameof(Plans))]
    public void Shadows_that_came_in_parts_are_whole(RenderPlan plan)
    {
        Ambience.Sky = Ambience.Equator = Ambience.Ground = new(0.2f, 0.2f, 0.2f);
        Sun(40f, 30f, new(1f, 0.8f, 0.6f), 0.6f, shadows: true);
        var white = new Material(Shader.Find("Kuvra/VoxelVC")!);
        Piece(Shape.Plane, default, new(40f), white);
        Node[] posts = [.. Enumerable.Range(0, 400).Select(i => Post(i % 20 * 12f - 114f, i / 20 * 12f - 114f))];
        using var window = new Window("test", 320, 180, offscreen: true);
        using var renderer = new Renderer(window, plan);
        Camera eye = Eye(new(0f, 30f, -40f), new(0f, 0f, 20f), 60f);
        renderer.Draw();
        eye.Node.Position += new Vector3(0f, 0f, 16f);
        for (int i = 0; i < 50; i++) Post(i * 4f - 100f, 96f);       // so many that all maps are drawn anew
        for (int picture = 0; picture < 12; picture++)
        {
            renderer.Draw();
            posts[picture * 19 + 170].DestroyNow();
        }
        using SKBitmap grown = renderer.Capture();
        using var another = new Renderer(window, plan);
        using SKBitmap fresh = another.Capture();
        int off = fresh.Bytes.Zip(grown.Bytes).Count(p => Math.Abs(p.First - p.Second) > 8);
        Assert.True(off < 60, $"{off} values differ");      // some edges are rounded otherwise

        Node Post(float x, float z) => Piece(Shape.Cube, new(x, 2f, z), new(1.5f, 4f + MathF.Abs(x % 3f), 1.5f), white);
    }

    /// <summary>Looking against a low sun: each post throws its shadow towards the eye, whichever map has to hold it.</summary>
    [Theory, MemberData(nameof(Plans))]
    public void No_distance_lacks_its_shadows(RenderPlan plan)
    {
        Ambience.Sky = Ambience.Equator = Ambience.Ground = new(0.1f, 0.1f, 0.1f);
        Sun(21f, 180f, Color.White, 1.2f, shadows: true);
        var white = new Material(Shader.Find("Kuvra/VoxelVC")!) { Smoothness = 0f };
        new Node("ground") { LocalScale = new(40f, 1f, 40f) }.Add<MeshDrawer>().With(Shapes.Of(Shape.Plane), white, ShadowMode.Off);
        for (float away = 10f; away < 120f; away += 15f) Piece(Shape.Cube, new(Side(away), 2f, away), new(3f, 4f, 1f), white);
        using var window = new Window("test", 640, 480, offscreen: true);
        using var renderer = new Renderer(window, plan);
        Camera camera = Eye(new(0f, 20f, -16f), new(0f, 0f, 30f), 60f);
        camera.PostProcessing = false;
        using SKBitmap picture = renderer.Capture();
        var seen = new Snapshot(camera, picture);
        for (float away = 10f; away < 120f; away += 15f)
        {
            float shade = seen.At(new(Side(away), 0f, away - 5f)), light = seen.At(new(Side(away) + 3f, 0f, away - 5f));
            Assert.True(shade < 0.7f * light, $"{away} m away the shadow shows {shade}, the ground beside it {light}");
        }

        static float Side(float away) => 0.3f * away - 18f;     // none hides the next one's shadow
    }

    /// <summary>A driver of version 3.3 without the finer things shows the same town.</summary>
    [Theory, MemberData(nameof(Plans))]
    public void A_poor_driver_shows_the_same_picture(RenderPlan plan)
    {
        Ambience.Sky = Ambience.Equator = Ambience.Ground = new(0.2f, 0.2f, 0.2f);
        Sun(40f, 30f, new(1f, 0.8f, 0.6f), 0.6f, shadows: true);
        Ambience.SkyMaterial = new Material(Shader.Find("Kuvra/CieloAtardecer")!);
        var white = new Material(Shader.Find("Kuvra/VoxelVC")!);
        Piece(Shape.Plane, new(0f, -1f, 0f), new(4f), white);
        for (int i = 0; i < 12; i++)    // several looks, meshes and instances
            Piece(i % 2 == 0 ? Shape.Cube : Shape.Sphere, new(i % 4 * 3f - 4.5f, 0f, i / 4 * 3f), new(1.5f),
                i % 3 == 0 ? new Material(white) { BaseColor = new(1f, 0.3f, 0.1f * i) } : white);
        Piece(Shape.Cube, new(0f, 2f, 0f), new(1f), new Material(Assets.Load<Material>("MatsBase/base_transp")!) { BaseColor = new(0f, 1f, 1f, 0.5f) });
        Eye(new(2f, 5f, -14f), Vector3.Zero);

        var pictures = new List<SKBitmap>();
        foreach (DriverGaps gaps in (DriverGaps[])[DriverGaps.None, DriverGaps.FirstInstance, DriverGaps.FloatPictures])
        {
            using var window = new Window("test", 160, 120, offscreen: true);
            using var renderer = new Renderer(window, plan, gaps);
            FrameLoop.Run(2, 1f / 60f, window, renderer);
            pictures.Add(renderer.Capture());
        }
        int Different(SKBitmap a, SKBitmap b, int step) => a.Bytes.Zip(b.Bytes).Count(p => Math.Abs(p.First - p.Second) > step);
        Assert.Equal(0, Different(pictures[0], pictures[1], 1));
        int off = Different(pictures[0], pictures[2], 12);
        Assert.True(off < 160 * 120 / 50, $"{off} values differ without floating-point pictures");
        foreach (SKBitmap p in pictures) p.Dispose();
    }

    /// <summary>A white ground lit from straight above and by nothing else, so that a shadow is nearly black. Gives its material.</summary>
    static Material GroundAtNoon()
    {
        Ambience.Sky = Ambience.Equator = Ambience.Ground = Color.Black;
        Sun(90f, 0f, Color.White, 0.5f, shadows: true);
        var white = new Material(Shader.Find("Kuvra/VoxelVC")!) { Smoothness = 0f };
        new Node("ground") { LocalScale = new(6f, 1f, 6f) }.Add<MeshDrawer>().With(Shapes.Of(Shape.Plane), white, ShadowMode.Off);
        return white;
    }
}

/*
 * Checks how drivers are told apart, how Strain decides what a slow machine gives up, and how the
 * renderer copes with a graphics card. The judging tests feed in plain milliseconds and need
 * neither a window nor a clock. The drawing tests build a scene, open an offscreen Window with a
 * Renderer on RenderPlan.Card, and then look at the picture, SceneSize, Stats or the reported
 * errors.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using Xunit;
using Shader = Kuvra.Engine.Shader;

namespace Kuvra.Tests;

// Drivers and cards other than the one at hand.
public sealed unsafe partial class RendererTests
{
    /// <summary>
    /// LLVM in the name proves nothing by itself: in the last case it belongs to the driver of a
    /// card.
    /// </summary>
    [Theory]
    [InlineData("llvmpipe (LLVM 15.0.6, 256 bits)", RenderPlan.Software)]
    [InlineData("D3D12 (Microsoft Basic Render Driver)", RenderPlan.Software)]
    [InlineData("Apple Software Renderer", RenderPlan.Software)]
    [InlineData("Vulkan 1.3 (SwiftShader Device)", RenderPlan.Software)]
    [InlineData("Some Card (LLVM 15.0.6, DRM 3.49)", RenderPlan.Card)]
    public void Software_is_known_by_its_name(string driver, RenderPlan plan) => Assert.Equal(plan, Driver.PlanFor(driver));

    /// <summary>
    /// A long frame is held against the card only when its own work is long too: at 33.3 ms, 18 of
    /// work are Slow but 9 only Fair. Where the card's time is 0, the frame alone decides.
    /// </summary>
    [Theory]
    //          frame  card  allowed, all in milliseconds
    [InlineData(16.7,  3,    16.7, Strain.Frame.Quick)]     // waits for the display
    [InlineData(33.3,  3,    33.3, Strain.Frame.Quick)]     // for a slow one
    [InlineData(16.7,  15,   16.7, Strain.Frame.Fair)]      // just in time
    [InlineData(33.3,  18,   16.7, Strain.Frame.Slow)]
    [InlineData(20.8,  15,   13.9, Strain.Frame.Slow)]      // three refreshes of 144 instead of two
    [InlineData(33.3,  9,    16.7, Strain.Frame.Fair)]      // the processor's fault
    [InlineData(33.3,  0,    16.7, Strain.Frame.Slow)]      // a driver that does not measure
    [InlineData(16.7,  0,    16.7, Strain.Frame.Quick)]
    public void A_card_is_judged_by_its_work_and_not_by_its_waiting(double frame, double card, double allowed, Strain.Frame verdict) =>
        Assert.Equal(verdict, Strain.OnCard(frame, card, allowed));

    [Theory]
    //          slow frames, then quick ones, so many times
    [InlineData(10,   100,  20, 0)]     // a stutter now and then
    [InlineData(100,  0,    1,  2)]
    [InlineData(2,    1,    60, 1)]     // mostly slow
    [InlineData(50,   700,  1,  0)]     // given up, and taken back
    public void Only_lasting_slowness_costs_something(int slow, int quick, int times, int givenUp)
    {
        var strain = new Strain(4);
        // Rounds of slow frames followed by quick ones, each of 1/60 s; 100 slow ones, 1.7 s, cost
        // two things.
        for (int i = 0; i < times * (slow + quick); i++) strain.After(i % (slow + quick) < slow ? Strain.Frame.Slow : Strain.Frame.Quick, 1 / 60.0);
        Assert.Equal(givenUp, strain.GivenUp);
    }

    /// <summary>Lets a machine draw for so long. It needs so many milliseconds for the full picture, and fewer with each thing given up.</summary>
    static int Draw(Strain strain, double seconds, double full, double saves, Action? each = null)
    {
        int changes = 0, before = strain.GivenUp;
        var random = new Random(1);
        // Time is only added up, nothing waits for it. With full 46, saves 4 and four things given
        // up, a frame takes 30 ms, give or take a tenth.
        for (double t = 0, ms; t < seconds; t += ms / 1000)
        {
            // One frame in fifty stutters.
            ms = (full - saves * strain.GivenUp) * (0.9 + 0.2 * random.NextDouble()) * (random.Next(50) == 0 ? 1.6 : 1);
            strain.After(Strain.InSoftware(ms), ms / 1000);
            if (strain.GivenUp != before) changes++;
            before = strain.GivenUp;
            each?.Invoke();
        }
        return changes;
    }

    [Fact]
    public void Sharpness_comes_back_when_other_work_is_done()
    {
        var strain = new Strain(4);
        Draw(strain, 30, full: 31, saves: 1);
        Assert.Equal(0, strain.GivenUp);
        // Even with all four gone a frame needs 52 ms, so the strain ends at its limit.
        Draw(strain, 15, full: 60, saves: 2);
        Assert.Equal(4, strain.GivenUp);
        Draw(strain, 60, full: 31, saves: 1);
        Assert.Equal(0, strain.GivenUp);

        Draw(strain, 15, full: 60, saves: 2);
        // BeginAnew is more than a reset to zero: these 15 s are forgotten, but what minutes have
        // shown to be needed stays, as the end of A_slow_machine_does_not_flutter asks.
        strain.BeginAnew();
        Assert.Equal(0, strain.GivenUp);        // the next town at once
    }

    /// <summary>
    /// Each thing saves 4 ms, and 30 or 31 ms are quick enough where 34 are not: 39 needs two (35,
    /// then 31), 46 needs four (34 after three).
    /// </summary>
    [Theory]
    //          full picture, ms; things that have to go
    [InlineData(34, 1)]
    [InlineData(39, 2)]
    [InlineData(46, 4)]
    [InlineData(70, 4)]     // and even that is not enough
    public void A_slow_machine_does_not_flutter(double full, int needed)
    {
        var strain = new Strain(4);
        Draw(strain, 30, full, saves: 4);
        int frames = 0, others = 0;
        // Trying to go back is allowed, so a few frames may differ; the 30 s before, in which it
        // settles, are not counted.
        int changes = Draw(strain, 300, full, saves: 4, () => { frames++; if (strain.GivenUp != needed) others++; });
        Assert.True(changes <= 10, $"{changes} changes in five minutes");
        Assert.True(others < frames / 10, $"{others} of {frames} frames were drawn otherwise");
        strain.BeginAnew();
        Assert.Equal(needed, strain.GivenUp);
    }

    static void GreenWall()
    {
        Piece(Shape.Cube, Vector3.Zero, new(4f), new Material(Shader.Find("Kuvra/UnlitCurvo")!) { BaseColor = new(0f, 1f, 0f) });
        Ambience.FogColor = Color.Black;
        Eye(new(0f, 0f, -4f), Vector3.Zero);
    }

    [Fact]
    public void A_slow_card_gives_up_samples_first_and_then_pixels()
    {
        GreenWall();
        Quality.Samples = 4;
        using var window = new Window("test", 300, 120, offscreen: true);
        using var renderer = new Renderer(window, RenderPlan.Card);
        var seen = new List<(int, int, int)>();
        for (int step = 0; step < 8; step++)
        {
            Assert.True(Middle(renderer).Y > 0.5f);
            seen.Add(renderer.SceneSize);
            // Work of 1 ms against next to nothing allowed is slow on any machine. A round may
            // cost only one step, or a size would be missing from the list below.
            for (int i = 0; i < 46; i++) renderer.KeepPace(workMs: 1, frameMs: 1, allowedMs: 1e-9);
        }
        // Samples halve first, then both sides shrink to 4/5, 2/3 and 1/2. There are two rounds
        // more than sizes, so it must also stop there.
        Assert.Equal([(300, 120, 4), (300, 120, 2), (300, 120, 1), (240, 96, 1), (200, 80, 1), (150, 60, 1)], seen.Distinct());
    }

    [Fact]
    public void A_scene_too_large_for_the_driver_is_drawn_smaller_and_says_so_once()
    {
        GreenWall();
        using var window = new Window("test", 64, 64, offscreen: true);
        using var renderer = new Renderer(window, RenderPlan.Card);
        int widest = window.Gl.GetInteger(GetPName.MaxTextureSize);
        var told = new List<string>();
        // Log.Written outlives the test, hence the finally: a handler left behind would go on
        // collecting.
        Log.Written += told.Add;
        try
        {
            for (int more = 2; more < 8; more += 2)     // the window is being dragged
            {
                Screen.Width = widest + more;
                renderer.Draw();
            }
        }
        finally { Log.Written -= told.Add; }
        Assert.Contains("no room", Assert.Single(told));
        // The last width was widest + 6, and half of that is drawn.
        Assert.Equal(widest / 2 + 3, renderer.SceneSize.Width);
        Screen.Width = 64;
        Assert.True(Middle(renderer).Y > 0.5f);
        Assert.True(renderer.SceneSize is (64, 64, > 1));
    }

    /// <summary>A card hands out memory as it was left; software clears it.</summary>
    [Fact]
    public void A_plain_colour_does_not_depend_on_what_the_buffers_held()
    {
        const uint TEXTURE_PLACE = 3;
        GreenWall();
        using var window = new Window("test", 64, 64, offscreen: true);
        using var renderer = new Renderer(window, RenderPlan.Card);
        renderer.Draw();
        GL gl = window.Gl;
        int spoilt = 0;
        // Tries the low names one by one and asks GL what each is. The array wanted has a buffer
        // of tightly packed Vector2 values at TEXTURE_PLACE.
        for (uint array = 1; array < 20; array++)
        {
            if (!gl.IsVertexArray(array)) continue;
            gl.BindVertexArray(array);
            gl.GetVertexAttrib(TEXTURE_PLACE, GLEnum.VertexAttribArrayBufferBinding, out int buffer);
            gl.GetVertexAttrib(TEXTURE_PLACE, GLEnum.VertexAttribArrayStride, out int stride);
            if (buffer == 0 || stride != sizeof(Vector2)) continue;
            gl.BindBuffer(BufferTargetARB.CopyWriteBuffer, (uint)buffer);
            // NaN spreads through whatever is computed with it, so a colour that used these
            // coordinates would be spoilt.
            gl.BufferSubData<float>(BufferTargetARB.CopyWriteBuffer, 0, Enumerable.Repeat(float.NaN, 4096).ToArray());
            spoilt++;
        }
        // Without this the test would pass even if no buffer had been found.
        Assert.Equal(1, spoilt);
        Assert.True(Middle(renderer).Y > 0.5f);
    }

    /// <summary>Some cards lose others for them. A ball has such at its poles, and a bolt folds up the pieces that it does not need.</summary>
    [Fact]
    public void No_card_is_given_triangles_without_area()
    {
        const int BALL = 720, PIECE = 2;
        var bolt = new Mesh("bolt") { Dynamic = true, Positions = new Vector3[8], Triangles = [0, 1, 2, 0, 2, 3, 4, 5, 6, 4, 6, 7] };
        Node ball = Piece(Shape.Sphere, Vector3.Zero, Vector3.One, new Material(Shader.Find("Kuvra/VoxelVC")!));
        new Node("bolt").Add<MeshDrawer>().With(bolt, new Material(Shader.Find("EnergiaTornado")!));
        using var window = new Window("test", 300, 300, offscreen: true);
        using var renderer = new Renderer(window, RenderPlan.Card);
        Eye(new(0f, 0f, -3f), Vector3.Zero);
        // One piece, two, and one again: corners not in use are all zero, which gives two
        // triangles without area. The count must follow each change: 722, 724, 722.
        foreach (int pieces in (int[])[1, 2, 1])
        {
            for (int i = 0; i < 4 * pieces; i++) bolt.Positions[i] = new(i / 4 + (i % 4 is 1 or 2 ? 0.5f : 0f), i % 4 / 2, 0f);
            bolt.Positions.AsSpan(4 * pieces).Clear();
            bolt.RecalculateBounds().Changed();
            renderer.Draw();
            Assert.Equal(BALL + PIECE * pieces, renderer.Stats.Triangles);
        }
    }

    [Theory, InlineData(DriverGaps.None), InlineData(DriverGaps.FirstInstance)]
    public void A_card_draws_a_match_without_an_error(DriverGaps gaps)
    {
        using var window = new Window("test", 320, 180, offscreen: true);
        GL gl = window.Gl;
        Assert.SkipUnless(gl.IsExtensionPresent("KHR_debug"), "This driver does not report its errors as they happen.");
        var errors = new List<string>();
        DebugProc listen = (_, type, _, _, length, text, _) =>
        {
            if (type == GLEnum.DebugTypeError) errors.Add(Marshal.PtrToStringUTF8(text, length));
        };
        gl.Enable(EnableCap.DebugOutput);
        // Reports now come inside the failing call and on its thread, so the list needs no lock
        // and is complete when it is checked.
        gl.Enable(EnableCap.DebugOutputSynchronous);
        gl.DebugMessageCallback(listen, null);

        // A block of its own, so that errors while the renderer is disposed of are heard too.
        using (var renderer = new Renderer(window, RenderPlan.Card, gaps))
        {
            var match = new PartidaDePrueba(nivel: 3, conPueblo: true);
            var player = new Tools.Player();
            for (int picture = 0; picture < 8; picture++)      // the reflections take six
            {
                for (int i = 0; i < 10; i++)
                {
                    player.Steer();
                    match.Avanzar(PartidaDePrueba.DT);
                }
                renderer.Savings = picture;
                FrameLoop.Step(PartidaDePrueba.DT, window, renderer);
            }
            Assert.True(renderer.Stats.Triangles > 10_000);
        }
        Assert.Empty(errors);
        // 1 is no capability, so GL must answer with an error; otherwise an empty list could also
        // mean a deaf callback.
        gl.Enable((EnableCap)1);
        Assert.Single(errors);      // it does listen
        // GL holds only a native pointer, which does not keep the delegate from being collected.
        GC.KeepAlive(listen);
    }
}

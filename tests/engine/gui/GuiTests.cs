/*
 * Tests the immediate GUI: who gets a click, the order of input and drawing, the cost of a
 * repaint, the width of texts and the shapes on the picture. Except where texts are only measured,
 * a test hands Show a delegate with its GUI calls, and Gui.RunFrame runs it for queued input and
 * then for the repaint. Results are read from captured variables, from Gui.QuadCount, or from the
 * pixels of an offscreen Renderer. Scene, Input and Screen are static, so the constructor resets
 * them.
 */
using System.Diagnostics;
using SkiaSharp;
using Xunit;

namespace Kuvra.Tests;

public class GuiTests
{
    // The game's module registers its font when it is first used.
    static GuiTests() => System.Runtime.CompilerServices.RuntimeHelpers.RunModuleConstructor(typeof(Program).Module.ModuleHandle);

    /// <summary>
    /// xUnit makes a new instance for each test case, so this also undoes the 3840 by 2160 screen
    /// that one of them sets.
    /// </summary>
    public GuiTests()
    {
        Scene.Clear();
        Input.Reset();
        (Screen.Width, Screen.Height) = (1280, 720);
    }

    sealed class Page : Behaviour
    {
        public Action Draw = () => { };
        public bool Started;
        protected override void Start() => Started = true;
        protected override void OnGui() => Draw();
    }

    /// <summary>
    /// The page stays until the next Scene.Clear, so pages add up within a test; the one shown
    /// first lies on top.
    /// </summary>
    static Page Show(Action draw)
    {
        var page = new Node("page").Add<Page>();
        page.Draw = draw;
        Scene.Frame(1f / 60f);   // starts it
        return page;
    }

    /// <summary>
    /// Runs a whole GUI frame for the one event, so a press and its release fall into different
    /// frames and the GUI has to remember the pressed control in between.
    /// </summary>
    static void Mouse(GuiEventKind kind, float x, float y)
    {
        Gui.Queue(kind, new(x, y));
        Gui.RunFrame();
    }

    [Theory]
    [InlineData(50, 50, 50, 50, "upper")]       // both lie there: the earlier call wins
    [InlineData(120, 50, 130, 60, "lower")]
    [InlineData(120, 50, 250, 50, "")]          // began on one, ended on the other
    [InlineData(120, 50, 50, 50, "lower")]      // began on the lower one, and it is still under the pointer
    [InlineData(300, 300, 50, 50, "")]          // began on nothing
    [InlineData(120, 50, 300, 300, "")]         // let go on nothing
    public void A_click_belongs_to_the_control_where_it_began(float downX, float downY, float upX, float upY, string expected)
    {
        string clicked = "";
        Show(() =>
        {
            // From x 0 to 100 upper and lower overlap, from 100 to 200 there is only lower, from
            // 200 to 300 only beside. A press at 120 let go at 50 ends where upper would win a new
            // click, yet it still belongs to lower.
            if (Gui.Button(new(0f, 0f, 100f, 100f))) clicked += "upper";
            if (Gui.Button(new(0f, 0f, 200f, 100f))) clicked += "lower";
            if (Gui.Button(new(200f, 0f, 100f, 100f))) clicked += "beside";
        });
        Mouse(GuiEventKind.MouseDown, downX, downY);
        Mouse(GuiEventKind.MouseUp, upX, upY);
        Assert.Equal(expected, clicked);
    }

    [Fact]
    public void Clicks_follow_the_transform_and_survive_new_controls()
    {
        int clicks = 0;
        bool more = false;
        Show(() =>
        {
            // The turn comes first, then the scale: on the screen the second button covers x 580
            // to 620 and y 0 to 400, so (600, 40) and (605, 380) both hit it.
            Gui.Matrix = Gui.RotationAbout(new(300f, 100f), 90f) * Matrix4x4.CreateScale(2f, 2f, 1f);
            if (more && Gui.Button(new(0f, 0f, 10f, 10f))) clicks += 100;
            if (Gui.Button(new(200f, 90f, 200f, 20f))) clicks++;   // lies upright, from y 0 to 200, around x 300
        });
        Mouse(GuiEventKind.MouseDown, 600f, 40f);
        // A press remembered merely as "the first button" would now pass to the newcomer, and the
        // click would be lost.
        more = true;
        Mouse(GuiEventKind.MouseUp, 605f, 380f);
        Assert.Equal(1, clicks);
        Mouse(GuiEventKind.MouseDown, 450f, 200f);   // inside the rectangle as it would lie unturned
        Mouse(GuiEventKind.MouseUp, 450f, 200f);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void What_a_click_makes_has_started_when_the_picture_is_drawn()
    {
        Page? made = null;
        Show(() => { if (Gui.Button(new(0f, 0f, 100f, 100f))) made = new Node("made").Add<Page>(); });
        Mouse(GuiEventKind.MouseDown, 50f, 50f);
        Mouse(GuiEventKind.MouseUp, 50f, 50f);
        // No Scene.Frame has run since the click, so the GUI frame itself has to start the new
        // page. If none was made, the null fails too.
        Assert.True(made?.Started);
    }

    [Fact]
    public void What_lies_on_top_hears_input_first_and_draws_last()
    {
        var order = new List<string>();
        bool swallow = true;
        // Use keeps the press from the hud. The repaint is not used up, so it reaches both pages,
        // in the opposite order: the top page draws last and covers the other.
        Show(() => { order.Add("panel " + Gui.Event.Kind); if (swallow && !Gui.Repainting) Gui.Event.Use(); });
        Show(() => order.Add("hud " + Gui.Event.Kind));
        order.Clear();
        Mouse(GuiEventKind.MouseDown, 5f, 5f);
        Assert.Equal(["panel MouseDown", "hud Repaint", "panel Repaint"], order);
    }

    [Fact]
    public void A_repaint_of_250_shapes_and_600_glyphs_costs_under_a_millisecond_and_no_memory()
    {
        var style = new TextStyle { Size = 24f, RichText = true };
        // Made beforehand, since strings built while drawing would count as memory of the repaint.
        string[] labels = [.. Enumerable.Range(0, 100).Select(i => $"{i:00}abcd")];
        var picture = new Texture("icon", 64, 64);
        Show(() =>
        {
            Gui.Matrix = Matrix4x4.CreateScale(2f / 3f, 2f / 3f, 1f);
            for (int i = 0; i < 100; i++)
            {
                var r = new Rect(10f + i % 10 * 180f, 10f + i / 10 * 100f, 170f, 90f);
                Gui.Fill(r, Color.White, 20f);
                Gui.Outline(r, Color.Black, 4f, 20f);
                if (i % 2 == 0) Gui.Image(r.Inset(20f), picture);
                Gui.Label(r, labels[i], style, Color.Black);
                Gui.Measure(labels[i], style);
            }
        });
        for (int i = 0; i < 100; i++) Gui.RunFrame();   // makes the glyphs, then lets the compiler do its best
        // 100 fills, 100 outlines, 50 images and 100 labels of six glyphs each; Measure adds
        // nothing. This proves that the timing below covers the full load.
        Assert.Equal(850, Gui.QuadCount);

        // Only the fastest of the 200 frames counts, as the system may interrupt the others, but
        // memory is summed over them all.
        double best = double.MaxValue;
        long memory = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 200; i++)
        {
            long start = Stopwatch.GetTimestamp();
            Gui.RunFrame();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        memory = GC.GetAllocatedBytesForCurrentThread() - memory;
        Assert.Equal(0, memory);
        Assert.True(best < 1.0, $"{best} ms");
    }

    [Fact]
    public void Texts_that_change_all_the_time_do_not_pile_up()
    {
        var style = new TextStyle();
        int n = 0;
        Show(() => { for (int i = 0; i < 10; i++) Gui.Label(new(0f, 0f, 500f, 50f), $"n {n++}", style); });
        for (int i = 0; i < 200; i++) Gui.RunFrame();
        GC.Collect();
        long before = GC.GetTotalMemory(true);
        for (int i = 0; i < 4000; i++) Gui.RunFrame();
        // Some 40,000 different strings have been drawn since the first reading; keeping them at
        // 150 bytes each would already reach the limit. Shrinking is allowed, hence the open lower
        // end.
        Assert.InRange(GC.GetTotalMemory(true) - before, long.MinValue, 6_000_000);
    }

    /// <summary>At each turn it all but stands still for a frame.</summary>
    [Theory]
    [InlineData(1f)]
    [InlineData(1.6f)]      // a player may enlarge any part of the screen
    public void A_text_that_beats_keeps_its_letters(float scale)
    {
        var style = new TextStyle { Size = 33f };
        int n = 0;
        Show(() =>
        {
            Gui.Label(new(0f, 400f, 500f, 50f), "at rest", style);
            float beat = scale * (1f + 0.06f * MathF.Sin(n++ / 6f));
            Gui.Matrix = Matrix4x4.CreateScale(beat, beat, 1f);
            Gui.Label(new(0f, 0f, 500f, 50f), "x12", style);
        });
        // A beat takes 2π times 6, about 38 frames, so 60 frames pass through the whole swing of 6
        // % either way. After that no size may need new memory.
        for (int i = 0; i < 60; i++) Gui.RunFrame();
        long memory = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 600; i++) Gui.RunFrame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - memory);
    }

    [Fact]
    public void Nothing_is_left_out_where_pictures_fill_a_large_screen()
    {
        const int MOST = 24, TEXTS = 20;
        (Screen.Width, Screen.Height) = (3840, 2160);
        Texture[] pictures = [.. Enumerable.Range(0, MOST / 2).Select(i => new Texture($"picture {i}", 1000, 800))];
        TextStyle[] styles = [.. Enumerable.Range(0, TEXTS).Select(i => new TextStyle { Size = 20f + 4f * i })];
        int shown = 0;
        Show(() =>
        {
            for (int i = 0; i < shown; i++) Gui.Image(new(100f * i, 50f * i, 1000f, 800f), pictures[i / 2], Color.White, blend: i % 2 == 0);
            for (int i = 0; i < TEXTS; i++) Gui.Label(new(0f, 100f * i, 2000f, 100f), "text", styles[i]);
        });
        // The page reads the captured count, so each round shows one image more. With four glyphs
        // in each of 20 texts, the quads go from 80 to 104.
        for (; shown <= MOST; shown++)
        {
            Gui.RunFrame();
            Assert.Equal(shown + 4 * TEXTS, Gui.QuadCount);
        }
    }

    [Theory]
    [InlineData("a <color=#FFC726>b</color> c", "a b c")]
    [InlineData("< VOLVER", "< VOLVER")]
    [InlineData("1 < 2 > 1", "1 < 2 > 1")]
    [InlineData("<color=#GG0000>x", "<color=#GG0000>x")]
    public void Markup_takes_no_room_and_other_brackets_do(string marked, string shown)
    {
        // Only a valid colour tag may vanish from the width: GG is not hexadecimal, so that tag is
        // measured as ordinary text.
        var rich = new TextStyle { RichText = true };
        Assert.Equal(Gui.Measure(shown, new TextStyle()), Gui.Measure(marked, rich), 3);
    }

    [Fact]
    public void Signs_that_the_font_lacks_come_from_elsewhere_one_by_one()
    {
        var style = new TextStyle { Size = 100f };
        float star = Gui.Measure("★", style), letters = Gui.Measure("AB", style);
        Assert.InRange(star, 80f, 110f);
        // The widths simply add up, so the star's font must not replace the one that the letters
        // use.
        Assert.Equal(letters + star, Gui.Measure("AB★", style), 2);
        using var eastern = SKFontManager.Default.MatchCharacter('竜');
        if (eastern == null) Assert.Skip("This machine has no font with Japanese signs.");
        Assert.Equal(letters + 100f, Gui.Measure("AB竜", style), 0);   // such signs are as wide as the text is high
        // Without tolerance: measuring signs from elsewhere must not have changed the letters' own
        // width.
        Assert.Equal(letters, Gui.Measure("AB", style));
    }

    [Theory]
    [InlineData(1f, 0f)]
    [InlineData(0.667f, 0f)]
    [InlineData(1.37f, 33f)]
    public void Round_shapes_cover_what_they_should_at_any_scale_and_turn(float scale, float degrees)
    {
        using var window = new Window("test", 400, 300, offscreen: true);
        using var renderer = new Renderer(window);
        const float RADIUS = 60f, BORDER = 7f;
        Show(() =>
        {
            Gui.Matrix = Gui.RotationAbout(new(100f, 100f), degrees) * Matrix4x4.CreateScale(scale, scale, 1f);
            Gui.Fill(new(-500f, -500f, 2000f, 2000f), Color.Black);
            Gui.Fill(new(40f, 40f, 2f * RADIUS, 2f * RADIUS), new Color(1f, 0f, 0f), RADIUS);
            Gui.Outline(new(40f, 40f, 2f * RADIUS, 2f * RADIUS), new Color(0f, 1f, 0f), BORDER, RADIUS);
        });
        Gui.RunFrame();
        using SKBitmap picture = renderer.Capture();
        double red = 0, green = 0;
        // Each channel's sum is its area in pixels, with soft edges counted by their share. The
        // black fill keeps the background out of it.
        foreach (SKColor c in picture.Pixels) { red += c.Red / 255.0; green += c.Green / 255.0; }
        // A corner radius of half the side makes a circle, and the border grows inwards from its
        // rim. At scale 1 red is left within radius 53, about 8825 pixels, and green has the ring
        // out to 60, about 2485.
        double inner = Math.PI * Math.Pow((RADIUS - BORDER) * scale, 2), outer = Math.PI * Math.Pow(RADIUS * scale, 2);
        Assert.InRange(red, inner * 0.985, inner * 1.015 + 20);   // the border's soft edges let a little through
        Assert.InRange(green, (outer - inner) * 0.97, (outer - inner) * 1.03);
    }

    [Fact]
    public void More_glyphs_than_fit_at_once_leave_no_wrong_pictures_behind()
    {
        using var window = new Window("test", 400, 300, offscreen: true);
        using var renderer = new Renderer(window);
        TextStyle small = new() { Size = 40f }, large = new() { Size = 40f };
        var picture = new Texture("picture", 40, 40);
        Array.Fill(picture.Pixels, (byte)255);
        bool flood = false;
        Show(() =>
        {
            Gui.Fill(new(0f, 0f, 400f, 300f), Color.Black);
            // Almost invisible, but still drawn, and ahead of the small text, so its 62 glyphs ask
            // for room first.
            if (flood)
                Gui.Label(new(0f, 0f, 400f, 300f), "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789", large, Color.White.WithAlpha(0.01f));
            Gui.Image(new(10f, 10f, 40f, 40f), picture);
            Gui.Label(new(0f, 0f, 400f, 300f), "Kuvra 竜★", small);
        });
        // Folds the pixels into one number that also depends on their order, so a wrong or shifted
        // glyph changes it.
        uint Look()
        {
            FrameLoop.Run(2, 1f / 60f, window, renderer);
            using SKBitmap shown = renderer.Capture();
            uint sum = 17;
            foreach (SKColor c in shown.Pixels) sum = sum * 31 + (uint)c;
            return sum;
        }
        uint before = Look();
        flood = true;
        for (int i = 0; i < 24; i++)
        {
            // A new size each round, from 260 to 421, asks for 62 new glyphs every time.
            large.Size = 260f + 7f * i;
            FrameLoop.Run(2, 1f / 60f, window, renderer);
        }
        flood = false;
        Assert.Equal(before, Look());
    }

    [Theory]
    [InlineData(1f, 0f)]
    [InlineData(0.667f, 0f)]
    [InlineData(1.37f, 7f)]
    public void A_frame_of_nine_pieces_has_no_seams_at_any_scale_and_turn(float scale, float degrees)
    {
        using var window = new Window("test", 400, 300, offscreen: true);
        using var renderer = new Renderer(window);
        var card = new Texture("card", 64, 64) { Pixels = [.. Enumerable.Repeat((byte)255, 64 * 64 * 4)] };
        var r = new Rect(40.3f, 30.7f, 181.1f, 90.3f);
        Show(() =>
        {
            Gui.Matrix = Gui.RotationAbout(r.Center, degrees) * Matrix4x4.CreateScale(scale, scale, 1f);
            Gui.Fill(new(-500f, -500f, 2000f, 2000f), Color.Black);
            // Half-opaque white on black gives 127 or 128. Overlapping pieces would give about 191
            // and a gap something darker, so the narrow range below finds both.
            Gui.NineSlice(r, card, new(0f, 0f, 1f, 1f), new(0.3f, 0.3f), 17f, Color.White.WithAlpha(0.5f));
        });
        Gui.RunFrame();
        using SKBitmap picture = renderer.Capture();
        // Has to be the inverse of the matrix that the page sets. It takes pixel centres back to
        // layout units, where the inset leaves out the partly covered rim.
        Matrix4x4.Invert(Gui.RotationAbout(r.Center, degrees) * Matrix4x4.CreateScale(scale, scale, 1f), out var back);
        for (int y = 0; y < picture.Height; y++)
            for (int x = 0; x < picture.Width; x++)
                if (r.Inset(2f).Contains(Vector2.Transform(new(x + 0.5f, y + 0.5f), back))) Assert.InRange(picture.GetPixel(x, y).Red, 126, 129);
    }
}

/*
 * Tests how a Window turns system events into Input, the device language and a paused picture, and
 * how Pace fits pictures to a display. The keyboard tests press real keys on a VirtualScreen
 * through xdotool and wait with Until; focus and minimising are events put into SDL's queue with
 * Push, which take effect when the window next reads its events.
 */
using SDL;
using Xunit;
using static SDL.SDL3;

namespace Kuvra.Tests;

public sealed unsafe class WindowTests
{
    // Keys by their number on the X server, named as on an American keyboard.
    const int Q = 24, W = 25, E = 26, R = 27, P = 33, A = 38, S = 39, D = 40, SEMICOLON = 47, Z = 52, M = 58, ONE = 10;
    const int UP = 111, LEFT = 113, RIGHT = 114, DOWN = 116, F6 = 72, F10 = 76, F11 = 95, ESCAPE = 9, SPACE = 65;

    /// <summary>
    /// Labels are those of the W, A, S, D, Q and E places, in that order; each key number then has
    /// the exact set of Keys it must hold down. On the French layout the W place types z and means
    /// both W and Z, while the A place types q but means A alone, because Q goes by place.
    /// </summary>
    static readonly Dictionary<string, (string Labels, (int Number, Key[] Means)[] Keys)> LAYOUTS = new()
    {
        ["us"] = ("WASDQE",
        [
            (W, [Key.W]), (A, [Key.A]), (Q, [Key.Q]), (M, [Key.M]), (ESCAPE, [Key.Escape]),
            (UP, [Key.Up]), (LEFT, [Key.Left]), (RIGHT, [Key.Right]), (DOWN, [Key.Down]), (F6, [Key.F6]), (F10, [Key.F10]), (F11, [Key.F11]),
        ]),
        ["fr"] = ("ZQSDAE",
        [
            (W, [Key.W, Key.Z]), (A, [Key.A]), (S, [Key.S]), (D, [Key.D]), (Q, [Key.Q]), (E, [Key.E]),
            (Z, [Key.Other]), (SEMICOLON, [Key.M]), (M, [Key.Other]), (ONE, [Key.D1]),
        ]),
        ["us -variant colemak"] = ("WARSQF", [(S, [Key.R, Key.S]), (D, [Key.D]), (R, [Key.P])]),
        ["fr -variant bepo"] = ("ÉAUIBP", [(E, [Key.E])]),      // its P plays a card, and must not pause as well
        ["ru"] = ("WASDQE", [(W, [Key.W]), (P, [Key.P])]),
    };

    public static TheoryData<string> Layouts => [.. LAYOUTS.Keys];

    /// <summary>
    /// Follows the order of Key's values, so a row above with two meanings must list them in that
    /// order.
    /// </summary>
    static Key[] Held() => Array.FindAll(Enum.GetValues<Key>(), Input.IsHeld);

    /// <summary>
    /// The X server delivers events in its own time, so the window is read again and again on this
    /// thread until the state is reached.
    /// </summary>
    static void Until(Window window, Func<bool> done) =>
        Assert.True(SpinWait.SpinUntil(() => { window.ReadEvents(); return done(); }, TimeSpan.FromMinutes(1)), "The event never came.");

    /// <summary>
    /// SDL queues a copy, so the pointer to the local variable need not outlive the call.
    /// </summary>
    static void Push(SDL_EventType type)
    {
        var e = new SDL_Event { type = (uint)type };
        Assert.True(SDL_PushEvent(&e));
    }

    [Theory, MemberData(nameof(Layouts))]
    public void Keys_that_steer_go_by_their_place_and_the_others_by_their_letter(string layout)
    {
        using var screen = new VirtualScreen(320, 240);
        screen.Run("xdotool", $"key {SPACE}");      // its keyboard takes the server's layout when it is first used
        screen.Run("setxkbmap", layout);
        using var window = new Window("test", 320, 240);
        foreach (var (number, means) in LAYOUTS[layout].Keys)
        {
            // Two digits, because xdotool takes a bare 9 for the key that types 9, while 09 is the
            // number of Escape.
            screen.Run("xdotool", $"keydown {number:00}");
            Until(window, () => Held().Length > 0);
            Assert.Equal(means, Held());
            screen.Run("xdotool", $"keyup {number:00}");
            Until(window, () => Held().Length == 0);
        }
        Assert.Equal(LAYOUTS[layout].Labels, string.Concat(Array.ConvertAll([Key.W, Key.A, Key.S, Key.D, Key.Q, Key.E], Input.Label)));
        Gui.RunFrame();     // takes the queued keys away
    }

    [Fact]
    public void Arrows_steer_until_the_window_loses_the_keyboard()
    {
        using var screen = new VirtualScreen(320, 240);
        using var window = new Window("test", 320, 240);
        screen.Run("xdotool", $"keydown {LEFT} keydown {UP} mousedown 1");
        Until(window, () => (Input.Horizontal, Input.Vertical, Input.MouseHeld()) == (-1f, 1f, true));
        Push(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST);
        window.ReadEvents();
        // The keys and the button are still down on the virtual screen and no release has come, so
        // the window has to let go of them itself.
        Assert.Equal((0f, 0f, false), (Input.Horizontal, Input.Vertical, Input.MouseHeld()));
        Gui.RunFrame();
    }

    [Theory]
    [InlineData("fr_CA.UTF-8", "fr"), InlineData("pt_BR.UTF-8", "pt"), InlineData("zh_TW", "zh"), InlineData("C", "")]
    public void The_window_learns_the_language_of_the_device(string locale, string language)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Elsewhere the system is asked, not the environment.");
        string before = App.DeviceLanguage, realLocale = Environment.GetEnvironmentVariable("LANG") ?? "C";
        try
        {
            // Set through SDL, because .NET on Linux keeps its own copy of the environment that
            // native code does not see. LANGUAGE goes, as it could name other languages.
            SDL_setenv_unsafe("LANG", locale, 1);
            SDL_unsetenv_unsafe("LANGUAGE");
            using var window = new Window("test", 64, 64, offscreen: true);
            Assert.Equal(language, App.DeviceLanguage);
        }
        finally
        {
            SDL_setenv_unsafe("LANG", realLocale, 1);
            App.DeviceLanguage = before;
        }
    }

    [Fact]
    public void A_minimised_window_plays_on_without_drawing()
    {
        using var window = new Window("test", 64, 64, offscreen: true);
        using var renderer = new Renderer(window);
        new Node("eye").Add<Camera>();
        // Takes the events of the window's opening away, so that none of them follows the pushed
        // one.
        window.ReadEvents();
        Push(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED);
        float before = Clock.Now;
        FrameLoop.Run(3, 0.1f, window, renderer);
        Assert.True(Clock.Now > before);
        Assert.Equal(0, renderer.Stats.Draws);
        Push(SDL_EventType.SDL_EVENT_WINDOW_RESTORED);
        FrameLoop.Run(1, 0.1f, window, renderer);
        Assert.NotEqual(0, renderer.Stats.Draws);
    }

    [Theory]
    //          display  refreshes  pictures a second
    [InlineData(0f,      1,         60)]        // it does not say
    [InlineData(30f,     1,         30)]
    [InlineData(59.94f,  1,         59.94)]
    [InlineData(75f,     1,         75)]
    [InlineData(90.02f,  1,         90.02)]     // 45 is as near
    [InlineData(100f,    2,         50)]
    [InlineData(119.88f, 2,         59.94)]
    [InlineData(144f,    2,         72)]
    [InlineData(165f,    3,         55)]
    [InlineData(240f,    4,         60)]
    public void Pictures_come_at_whole_refreshes_near_sixty_a_second(float display, int refreshes, double pictures)
    {
        // At 165 Hz, for example, every third refresh gives 55 pictures a second, where every
        // second one would give 82.5.
        Pace pace = Pace.For(display, 60);
        Assert.Equal(refreshes, pace.Refreshes);
        Assert.Equal(pictures, 1 / pace.Seconds, 0.01);
        // At 60 pictures a second the timer must lie between 16.5 and 16.65 ms, just short of the
        // 16.67 between pictures.
        Assert.InRange(pace.Timer / pace.Seconds, 0.99, 0.999);     // never in the display's way, and near enough without it
    }
}

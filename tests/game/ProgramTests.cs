/*
 * Starts the game as a real process, or calls Program.Main inside the test's own, and judges it by
 * its log, exit code, saved preferences and windows. Each test has a temporary folder for the
 * preferences and the logs beside them, removed in Dispose. RunningGame takes shell commands that
 * set up the environment, and VirtualScreen supplies a display where a window is needed. Says
 * waits for a log line and Ends for the exit code, so tests call them before they look at files or
 * send signals.
 */
using System.Text.RegularExpressions;
using Xunit;

namespace Kuvra.Tests;

/// <summary>The program among others: real processes, locks, signals, screens and drivers.</summary>
public sealed class ProgramTests : IDisposable
{
    /// <summary>
    /// The log line that starts with FIRST_LINE serves as the sign that the game is up; it also
    /// names the version, the draw path and the window's size.
    /// </summary>
    const string UNSEEN = "--offscreen --size 160x90", FIRST_LINE = "OpenGL ";

    readonly string folder = Directory.CreateTempSubdirectory("kuvra").FullName;

    string InFolder(string name) => Path.Combine(folder, name);
    string Saved => InFolder("kuvra.json");

    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>
    /// Ends with a semicolon so that a test can append further exports to it.
    /// </summary>
    static string On(VirtualScreen screen) => $"export DISPLAY={screen.Display} SDL_VIDEO_DRIVER=x11;";

    [Fact]
    public void A_second_start_is_refused_until_the_first_is_gone_however_it_went()
    {
        using var first = new RunningGame(Saved, UNSEEN);
        // The second start must not come before this line, or it could win the race and be the one
        // that runs.
        first.Says(FIRST_LINE);
        using var second = new RunningGame(Saved, UNSEEN + " --frames 1");
        second.Says("running already");
        Assert.Equal(1, second.Ends());
        Assert.StartsWith(FIRST_LINE, File.ReadAllText(InFolder("kuvra.log")));     // still the first one's

        // KILL gives the process no chance to tidy up, so the third start shows that nothing left
        // behind by a dead game blocks the next. Ends waits until it is really gone.
        first.Signal("KILL");
        first.Ends();
        using var third = new RunningGame(Saved, UNSEEN);
        third.Says(FIRST_LINE);
        // The third start has moved the first one's log aside instead of writing over it.
        Assert.StartsWith(FIRST_LINE, File.ReadAllText(InFolder("kuvra.old.log")));
    }

    [Fact]
    public void A_terminal_that_closes_loses_nothing()
    {
        using var game = new RunningGame(Saved, UNSEEN + " --lang it", "export SDL_VIDEO_DRIVER=wayland;");   // which --offscreen overrules
        game.Says(FIRST_LINE);
        game.Signal("HUP");
        // Exit code 0 means the hang-up led to an orderly end, and the language given by --lang
        // must have reached the file by then.
        Assert.Equal(0, game.Ends());
        Prefs.Open(Saved);
        Assert.Equal((int)Idioma.Lang.IT, Prefs.GetInt("kuvra_idioma"));
    }

    /// <summary>The system ends a program whose file grows beyond a limit: in the very middle of the write.</summary>
    [Fact]
    public void A_program_that_dies_while_it_saves_leaves_the_old_values()
    {
        // 8 << 20 is 8388608 bytes, which ulimit gets as 8192 blocks of 1024. The ballast alone
        // has that many characters, so with its key and the coins the file is larger. It is
        // written here, where no limit holds, and only the game's own save runs into it.
        const int LIMIT = 8 << 20;
        Prefs.Open(Saved);
        Prefs.Set("coins", 100);
        Prefs.Set("ballast", new string('x', LIMIT));
        Prefs.Close();

        // The runtime keeps its code in a large file, unless it is told not to; and a driver's store of shaders may be one.
        string limited = $"ulimit -c 0 -f {LIMIT / 1024}; export DOTNET_EnableWriteXorExecute=0 XDG_CACHE_HOME='{InFolder("cache")}';";
        using var game = new RunningGame(Saved, UNSEEN + " --frames 1 --lang it", limited);
        Assert.NotEqual(0, game.Ends());
        // A file cut off at exactly the limit proves that the game died during the write and not
        // earlier. The old coins below then show that the cut file was not the saved one.
        Assert.Contains(new DirectoryInfo(folder).GetFiles(), file => file.Length == LIMIT);
        Prefs.Open(Saved);
        Assert.Equal(100, Prefs.GetInt("coins"));
    }

    [Fact]
    public void Progress_that_cannot_be_saved_is_told_in_one_box_and_the_game_goes_on()
    {
        File.WriteAllText(InFolder("full"), "");   // where the folder should be
        using var screen = new VirtualScreen();
        using var game = new RunningGame(Path.Combine(InFolder("full"), "kuvra.json"), "--size 160x90 --lang it", On(screen));
        game.Says("cannot be written");
        Match Box() => Regex.Match(screen.Run("xwininfo", "-root -children"), @"(0x\w+) ""Kuvra"": \(\)");   // the game's own window has a class
        Assert.True(SpinWait.SpinUntil(() => Box().Success, TimeSpan.FromMinutes(1)));
        // Return goes to the box by its window id, since the game's own window is open on the same
        // screen.
        screen.Run("xdotool", $"windowfocus {Box().Groups[1]} key Return");
        Assert.True(SpinWait.SpinUntil(() => !Box().Success, TimeSpan.FromMinutes(1)));

        game.Signal("TERM");
        Assert.Equal(0, game.Ends());   // a second box would wait for somebody
    }

    /// <summary>The device is a file. As long as its folder is missing, nobody has plugged any headphones in.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_game_can_be_heard(bool pluggedIn)
    {
        string ears = InFolder("ears"), heard = Path.Combine(ears, "heard");
        if (pluggedIn) Directory.CreateDirectory(ears);
        using var screen = new VirtualScreen();
        string device = $"export SDL_AUDIO_DRIVER=disk SDL_AUDIO_DISK_OUTPUT_FILE='{heard}';";
        using var game = new RunningGame(Saved, "--size 160x90 --lang it", On(screen) + device);
        if (!pluggedIn)
        {
            // Only after this complaint does the folder appear, so the game has to find the device
            // by itself while it runs.
            game.Says("No sound device");
            Directory.CreateDirectory(ears);
        }
        // Opened anew, the device would begin its file anew; the game looks after it every three seconds.
        int enough = pluggedIn ? 4 * 2 * sizeof(float) * AudioClip.RATE : 0;
        // With the device there from the start, the file must outgrow what fits between two looks,
        // which it could not if it were begun anew each time. Plugged in later, any length will
        // do. A byte other than zero tells sound from silence.
        Assert.True(SpinWait.SpinUntil(() => new FileInfo(heard) is { Exists: true } file && file.Length > enough
            && File.ReadAllBytes(heard).Any(b => b != 0), TimeSpan.FromMinutes(1)));
    }

    /// <summary>
    /// Sets a score that can be recognised and then throws in its first step, so the score can
    /// reach the file only while the game is stopping.
    /// </summary>
    sealed class Fault : Behaviour
    {
        protected override void Step(float dt)
        {
            KuvraMain.I!.puntos = 50000;
            throw new NotSupportedException("a test");
        }
    }

    [Fact]
    public void A_game_that_has_to_stop_keeps_the_records_of_its_tour()
    {
        static void Break() => new Node("Fault").Add<Fault>();
        (Campania.autoJugar, Campania.modoDevastacion) = (true, true);
        // Main runs in this process, so the flags and this static event reach it. The hook puts a
        // Fault into each scene that loads, and it has to come off again for the later tests.
        Scene.Loaded += Break;
        Assert.Equal(1, Program.Main([.. UNSEEN.Split(' '), "--frames", "9", "--prefs", Saved]));
        Scene.Loaded -= Break;
        Prefs.Open(Saved);
        Assert.Equal(50000, Campania.RecordDevastacion());
    }

    [Fact]
    public void The_log_keeps_off_preferences_that_are_called_like_one()
    {
        // The log lies beside the preferences, kuvra.log next to kuvra.json, so with this name
        // both could claim one file. Coins still at 12 show that the log went elsewhere.
        string prefs = InFolder("x.log");
        File.WriteAllText(prefs, "{ \"coins\": 12 }");
        Assert.Equal(0, Program.Main([.. UNSEEN.Split(' '), "--frames", "1", "--prefs", prefs]));
        Prefs.Open(prefs);
        Assert.Equal(12, Prefs.GetInt("coins"));
    }

    /// <summary>The panel belongs to no scene: nobody but the program brings it along.</summary>
    [Fact]
    public void F10_opens_the_lighting_panel()
    {
        Scene.Find<PanelLuz>()?.Node.DestroyNow();      // of an earlier start
        // Main draws in this process, so the texts it puts on the screen can be collected here and
        // searched afterwards.
        var texts = Gui.TextLog = [];
        Log.Written += Press;
        try
        {
            Assert.Equal(0, Program.Main(["--offscreen", "--size", "640x360", "--frames", "3", "--prefs", Saved]));
            Assert.Contains(texts, t => t.Text.Contains("F10"));
        }
        finally
        {
            // These are static and would otherwise follow the process into its other tests, even
            // when an assertion above fails.
            Log.Written -= Press;
            Gui.TextLog = null;
            Scene.Find<PanelLuz>()?.Node.DestroyNow();
            KuvraMain.RECETA_AUTO = true;
        }

        static unsafe void Press(string line)
        {
            if (!line.StartsWith(FIRST_LINE)) return;   // by then there is a window
            // SDL copies the event into its queue, so a pointer to this local is enough. The game
            // reads it in one of its three frames.
            var key = new SDL.SDL_Event { key = new() { type = SDL.SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL.SDL_Keycode.SDLK_F10, down = true } };
            Assert.True(SDL.SDL3.SDL_PushEvent(&key));
        }
    }

    /// <summary>
    /// The first row takes two thirds of each side, the second stays near 16:9 within a small
    /// screen, and in the third --size wins over both screen and scaling.
    /// </summary>
    [Theory]
    [InlineData(3840, 2160, 2, "", "2560 x 1440")]
    [InlineData(1024, 600, 1, "", "953 x 536")]
    [InlineData(3840, 2160, 2, "--size 400x300", "400 x 300")]
    public void The_first_window_suits_its_screen(int width, int height, int scale, string options, string size)
    {
        using var screen = new VirtualScreen(width, height);
        using var game = new RunningGame(Saved, options, On(screen) + $"export SDL_VIDEO_X11_SCALING_FACTOR={scale};");
        Assert.EndsWith(size, game.Says(FIRST_LINE));
        screen.Run("xdotool", "search --class ^Kuvra$");
    }

    /// <summary>
    /// Without base instance the path falls to Plain, even though the indirect draws are still on
    /// offer.
    /// </summary>
    [Theory]
    [InlineData("", "Lists")]
    [InlineData("-GL_ARB_multi_draw_indirect", "FirstInstance")]
    [InlineData("-GL_ARB_base_instance", "Plain")]
    public void A_driver_of_version_3_3_draws_as_quickly_as_its_extensions_allow(string lacks, string path)
    {
        using var screen = new VirtualScreen();
        // Version 3.3 has neither feature in its core, so the extensions alone decide; a leading
        // minus takes one away.
        string driver = $"export LIBGL_ALWAYS_SOFTWARE=1 MESA_GL_VERSION_OVERRIDE=3.3FC MESA_EXTENSION_OVERRIDE={lacks};";
        using var game = new RunningGame(Saved, "--size 160x90 --plan card", On(screen) + driver);
        Assert.Matches($@"^OpenGL 3\.3.*card plan, samples: [2-8], draw path: {path},", game.Says(FIRST_LINE));
    }

    [Theory]
    [InlineData("MESA_GL_VERSION_OVERRIDE=3.1")]
    [InlineData("GALLIUM_DRIVER=none")]     // broken: X itself complains
    public void A_driver_that_is_too_old_or_broken_is_named_in_the_log_and_in_a_box(string driver)
    {
        using var screen = new VirtualScreen();
        using var game = new RunningGame(Saved, "", On(screen) + $"export LIBGL_ALWAYS_SOFTWARE=1 {driver};");
        game.Says("no OpenGL 3.3");
        Assert.Contains("no OpenGL 3.3", File.ReadAllText(InFolder("kuvra.log")));
        // The game's own window is gone by now.
        Assert.True(SpinWait.SpinUntil(() => screen.Run("xwininfo", "-root -children").Contains("\"Kuvra\""), TimeSpan.FromMinutes(1)));
    }
}

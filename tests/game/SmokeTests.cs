/*
 * Runs the program through Program.Main, as a user starts it, and judges it by exit code and the
 * files it leaves. Since Main returns only when the game ends, the playing is done from inside: a
 * Visitor node, kept across scene loads, starts a match, steers and finally posts a quit event.
 * Other tests check where progress is stored by default and that wrong options give exit code 1.
 */
using Kuvra.Tools;
using SDL;
using Xunit;

namespace Kuvra.Tests;

public class SmokeTests
{
    /// <summary>Picks the first town in the running program, steers until the storm has moved and eaten, and closes the window.</summary>
    sealed class Visitor : Behaviour
    {
        const float GIVES_UP = 60f;     // seconds of the game's own clock
        const float WAY = 5f;           // metres

        readonly Player player = new();
        float waited;
        Vector3? landed;
        public bool Played;

        protected override void Step(float dt)
        {
            // The visitor exists before Main has built a match, and a match can be destroyed under
            // it; in both cases it waits without counting time.
            if (KuvraMain.I is not { } match || !match.Alive()) return;
            // Released in each step before it may be pressed again, so every step of the intro
            // gives a fresh press.
            Input.Release(Key.Return);
            // waited is 0 only until the first step with a live match has been counted, so the
            // town is picked once.
            if (match.estado == KuvraMain.Estado.Menu && waited == 0f) match.ElegirPueblo(0);
            else if (match.estado == KuvraMain.Estado.Intro) Input.Press(Key.Return);
            else player.Steer();
            waited += Clock.UnscaledDt;
            if (match.JuegoActivo)
            {
                Vector3 here = match.tornado.Node.Position.Flat();
                // The first position in active play is kept, and the distance is measured from
                // there, ignoring height.
                landed ??= here;
                // Score and distance must hold in the same step; once true it stays true.
                Played |= match.puntos > 0 && Vector3.Distance(here, landed.Value) > WAY;
            }
            // Giving up closes the window too, so Main returns and the test fails on Played
            // instead of hanging.
            if (Played || waited > GIVES_UP) CloseWindow();
        }

        static unsafe void CloseWindow()
        {
            var quit = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
            SDL3.SDL_PushEvent(&quit);
        }
    }

    /// <summary>
    /// The empty case runs without extra options and expects KuvraLowPoly.Activo on; with --blocks
    /// it must be off.
    /// </summary>
    [Theory]
    [InlineData]
    [InlineData("--blocks")]
    public void Program_plays_and_keeps_its_preferences(params string[] more)
    {
        string folder = Directory.CreateTempSubdirectory("kuvra").FullName, prefs = Path.Combine(folder, "kuvra.json");
        Campania.autoJugar = Campania.modoDevastacion = KuvraMain.esReintento = false;
        var visitor = new Node("visitor").Add<Visitor>();
        // Main loads its own scene, and without this the visitor would go with the old one.
        Scene.Keep(visitor.Node);
        try
        {
            Assert.Equal(0, Program.Main(["--offscreen", "--size", "320x180", "--lang", "en", "--prefs", prefs, .. more]));
            Assert.True(visitor.Played);
            Assert.Equal(more is [], KuvraLowPoly.Activo);
            Assert.Contains("kuvra_idioma", File.ReadAllText(prefs));
            // (?m) lets ^ match at every line, so a warning anywhere in the log fails, while the
            // word inside a line does not. The log lies beside the preferences.
            Assert.DoesNotMatch("(?m)^(Warning|Error)", File.ReadAllText(Path.Combine(folder, "kuvra.log")));
        }
        finally
        {
            visitor.Node.DestroyNow();
            // Static and switched off by the --blocks case, so it is put back for the tests that
            // follow.
            KuvraLowPoly.Activo = true;
            Directory.Delete(folder, true);
        }
    }

    /// <summary>Not in whatever folder he happens to start it from.</summary>
    [Fact]
    public void A_new_user_finds_his_progress_again()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Elsewhere the system makes the folder.");
        // The share folder is only named, not created, so the program has to make the whole path
        // itself.
        string home = Directory.CreateTempSubdirectory("kuvra").FullName, data = Path.Combine(home, "share");
        string? before = Environment.GetEnvironmentVariable("XDG_DATA_HOME");
        try
        {
            Environment.SetEnvironmentVariable("XDG_DATA_HOME", data);
            // No --prefs here: the place must come from XDG_DATA_HOME. One frame is enough, and it
            // ends the run without a visitor.
            Assert.Equal(0, Program.Main(["--offscreen", "--size", "320x180", "--frames", "1", "--lang", "en"]));
            Assert.True(File.Exists(Path.Combine(data, "Kuvra", "kuvra.json")));
        }
        finally
        {
            // The variable belongs to the whole process; a null puts it back to unset.
            Environment.SetEnvironmentVariable("XDG_DATA_HOME", before);
            Directory.Delete(home, true);
        }
    }

    /// <summary>
    /// A missing value, an unusable value and an unknown option must all come back as exit code 1,
    /// not as an exception.
    /// </summary>
    [Theory]
    [InlineData("--size", "big")]
    [InlineData("--size")]
    [InlineData("--lang", "xx")]
    [InlineData("--frames", "0")]
    [InlineData("--prefs", "")]
    [InlineData("--what")]
    public void A_wrong_option_ends_in_words(params string[] args) => Assert.Equal(1, Program.Main(args));
}

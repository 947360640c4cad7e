/*
 * Runs the program through its own entry point inside the test process, once with good options for
 * three offscreen frames and once for each bad set. The exit code tells them apart: 0 for a
 * finished run, 1 for options it refuses.
 */
using Xunit;

namespace Kuvra.Tests;

public class SmokeTests
{
    [Fact]
    public void Program_plays_and_keeps_its_preferences()
    {
        string folder = Directory.CreateTempSubdirectory("kuvra").FullName, prefs = Path.Combine(folder, "kuvra.json");
        try
        {
            Assert.Equal(0, Program.Main(["--offscreen", "--size", "320x180", "--frames", "3", "--lang", "en", "--prefs", prefs]));
            Assert.Contains("kuvra_idioma", File.ReadAllText(prefs));
        }
        finally { Directory.Delete(folder, true); }
    }

    [Theory]
    [InlineData("--size", "big")]
    [InlineData("--size")]
    [InlineData("--lang", "xx")]
    [InlineData("--frames", "0")]
    [InlineData("--what")]
    public void A_wrong_option_ends_in_words(params string[] args) => Assert.Equal(1, Program.Main(args));
}

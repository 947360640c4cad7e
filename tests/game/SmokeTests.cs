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

    /// <summary>Not in whatever folder he happens to start it from.</summary>
    [Fact]
    public void A_new_user_finds_his_progress_again()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Elsewhere the system makes the folder.");
        string home = Directory.CreateTempSubdirectory("kuvra").FullName, data = Path.Combine(home, "share");
        string? before = Environment.GetEnvironmentVariable("XDG_DATA_HOME");
        try
        {
            Environment.SetEnvironmentVariable("XDG_DATA_HOME", data);
            Assert.Equal(0, Program.Main(["--offscreen", "--size", "320x180", "--frames", "1", "--lang", "en"]));
            Assert.True(File.Exists(Path.Combine(data, "Kuvra", "kuvra.json")));
        }
        finally
        {
            Environment.SetEnvironmentVariable("XDG_DATA_HOME", before);
            Directory.Delete(home, true);
        }
    }

    [Theory]
    [InlineData("--size", "big")]
    [InlineData("--size")]
    [InlineData("--lang", "xx")]
    [InlineData("--frames", "0")]
    [InlineData("--what")]
    public void A_wrong_option_ends_in_words(params string[] args) => Assert.Equal(1, Program.Main(args));
}

/*
 * Takes the preferences through saving, closing and opening again, and through files that are
 * broken, held, unreachable, huge or half written. Prefs is static, so each test opens a path in a
 * folder of its own and Dispose lets go of it. The usual path is to set values, Close, which
 * writes them without a separate Save, then Open the same path and read. A broken or huge file is
 * moved aside to a .broken name, while one that could not be reached must stay as it is.
 */
using Xunit;

namespace Kuvra.Tests;

public class PrefsTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so no two tests share a folder.
    /// </summary>
    readonly string folder = Path.Combine(Path.GetTempPath(), "kuvra-prefs-" + Guid.NewGuid().ToString("N"));
    string FilePath => Path.Combine(folder, "kuvra.json");

    public void Dispose()
    {
        // Comes first, so that the static Prefs no longer points into the folder when it is
        // deleted.
        Prefs.Open(null);
        if (Directory.Exists(folder)) Directory.Delete(folder, true);
    }

    [Fact]
    public void Values_come_back_as_they_were()
    {
        Prefs.Open(FilePath);
        Prefs.Set("coins", -7);
        Prefs.Set("yaw", 45f);
        Prefs.Set("tiny", 1.5e-12f);
        Prefs.Set("town", "Ñandú \"el grande\"\n竜");
        Prefs.Set("gone", 1);
        Prefs.Delete("gone");
        Prefs.Close();   // no explicit save: spent coins count on it
        Prefs.Open(FilePath);
        Assert.Equal((-7, 45f, 1.5e-12f, "Ñandú \"el grande\"\n竜", 3),
            (Prefs.GetInt("coins"), Prefs.GetFloat("yaw"), Prefs.GetFloat("tiny"), Prefs.GetString("town"), Prefs.GetInt("gone", 3)));
        Assert.Equal((0, "none"), (Prefs.GetInt("yaw"), Prefs.GetString("coins", "none")));   // of another kind: as if missing
    }

    [Theory]
    [InlineData("")]
    [InlineData("{ \"coins\": 12, ")]
    [InlineData("[1, 2]")]
    [InlineData("\0\0\0\0")]
    public void A_broken_file_is_put_aside_and_the_game_starts_anew(string content)
    {
        Directory.CreateDirectory(folder);
        File.WriteAllText(FilePath, content);
        Prefs.Open(FilePath);
        Assert.Equal(5, Prefs.GetInt("coins", 5));
        Prefs.Set("coins", 6);
        Prefs.Close();
        Assert.Equal(content, File.ReadAllText(FilePath + ".broken"));
        Prefs.Open(FilePath);
        Assert.Equal(6, Prefs.GetInt("coins"));
    }

    [Fact]
    public void A_file_that_somebody_else_holds_is_neither_moved_nor_written_over()
    {
        Prefs.Open(FilePath);
        Prefs.Set("coins", 900);
        Prefs.Close();
        // The hold ends once Open has returned, so the Close below could write again. It must not:
        // a program that never saw the 900 coins would replace them with 1.
        using (new FileStream(FilePath, FileMode.Open, FileAccess.Read, FileShare.None)) Prefs.Open(FilePath);
        Prefs.Set("coins", 1);
        Prefs.Close();
        Prefs.Open(FilePath);
        Assert.Equal(900, Prefs.GetInt("coins"));
        // Neither a .broken copy nor a .new file may be left behind.
        Assert.Equal([FilePath], Directory.GetFiles(folder));
    }

    /// <summary>A link that leads to itself shuts a folder for everybody; rights would not keep out an administrator.</summary>
    [Fact]
    public void A_folder_that_is_shut_for_a_moment_is_not_taken_for_an_empty_one()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Not everybody may make links there.");
        string door = Path.Combine(folder, "door"), behind = Path.Combine(door, "kuvra.json");
        Directory.CreateDirectory(folder);
        File.WriteAllText(FilePath, "{ \"coins\": 900 }");
        File.CreateSymbolicLink(door, door);
        Prefs.Open(behind);
        File.Delete(door);
        // The same path now leads to the real file with 900 coins, so the earlier failure must
        // keep the Close below from writing.
        Directory.CreateSymbolicLink(door, folder);
        Prefs.Set("coins", 1);
        Prefs.Close();
        Prefs.Open(behind);
        Assert.Equal(900, Prefs.GetInt("coins"));
    }

    [Fact]
    public void A_huge_file_is_put_aside_unread()
    {
        Directory.CreateDirectory(folder);
        using (FileStream file = File.Create(FilePath)) file.SetLength(1200L << 20);   // more than a text can hold; a hole takes no room
        Prefs.Open(FilePath);
        Assert.Equal([FilePath + ".broken"], Directory.GetFiles(folder));
    }

    [Fact]
    public void Every_broken_file_is_kept()
    {
        Directory.CreateDirectory(folder);
        foreach (string content in (string[])["{ \"coins\": 900, ", "{"])   // the first holds far more of the player's work
        {
            File.WriteAllText(FilePath, content);
            Prefs.Open(FilePath);
        }
        Assert.Contains("900", File.ReadAllText(FilePath + ".broken"));
        // The second broken file gets a numbered name instead of covering the first.
        Assert.Equal("{", File.ReadAllText(FilePath + ".broken2"));
    }

    [Fact]
    public void A_number_beyond_all_bounds_counts_as_missing()
    {
        Directory.CreateDirectory(folder);
        File.WriteAllText(FilePath, "{ \"yaw\": 1e999, \"coins\": 12 }");   // it would turn the camera to nowhere
        Prefs.Open(FilePath);
        // Only the entry out of range falls back to its default; the rest of the file still
        // counts.
        Assert.Equal((45f, 12), (Prefs.GetFloat("yaw", 45f), Prefs.GetInt("coins")));
    }

    [Fact]
    public void What_a_crash_left_behind_is_in_nobodys_way()
    {
        Prefs.Open(FilePath);
        Prefs.Set("coins", 100);
        Prefs.Close();
        // A torn file under this name must neither be read as the preferences nor stop the next
        // save.
        File.WriteAllText(FilePath + ".new", "{ \"coi");   // as far as the last program got
        Prefs.Open(FilePath);
        Assert.Equal(100, Prefs.GetInt("coins"));
        Prefs.Set("coins", 101);
        // As if it were another user's: it can be taken away, but not written into.
        using (new FileStream(FilePath + ".new", FileMode.Open, FileAccess.Read, FileShare.Delete)) Prefs.Close();
        Prefs.Open(FilePath);
        Assert.Equal(101, Prefs.GetInt("coins"));
    }

    [Fact]
    public void What_could_not_be_written_is_written_later()
    {
        Directory.CreateDirectory(FilePath);   // in the way
        Prefs.Open(FilePath);
        Prefs.Set("coins", 3);
        Prefs.Save();
        Prefs.WriteIfAsked();
        Prefs.Close();
        Directory.Delete(FilePath);
        // The first Close failed on the folder in the way, but the value is still held, and this
        // one writes it.
        Prefs.Close();
        Prefs.Open(FilePath);
        Assert.Equal(3, Prefs.GetInt("coins"));
    }
}

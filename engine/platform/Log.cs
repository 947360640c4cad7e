namespace Kuvra.Engine;

/// <summary>Lines for people, to the console and to a file. Never in a steady frame.</summary>
public static class Log
{
    static readonly Lock gate = new();   // preferences are written by another thread, which may have to complain
    static StreamWriter? file;

    static Log()
    {
        // Names may have accents, whatever the machine's old console thinks of them.
        try { Console.OutputEncoding = new System.Text.UTF8Encoding(false); } catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>Hears every line; for tests.</summary>
    public static event Action<string>? Written;

    /// <summary>The log of the last run stays beside it as ".old.log": whoever starts again after a fault would wipe out its story.</summary>
    public static void Open(string path)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            if (File.Exists(path)) File.Move(path, Path.ChangeExtension(path, ".old.log"), overwrite: true);
            file = new StreamWriter(path, false, new System.Text.UTF8Encoding(false)) { AutoFlush = true };
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Warning($"No log file: {e.Message}"); }
    }

    public static void Close()
    {
        lock (gate)
        {
            file?.Dispose();
            file = null;
        }
    }

    public static void Info(string text) => Write(text);
    public static void Warning(string text) => Write("Warning: " + text);
    public static void Error(string text) => Write("Error: " + text);

    /// <summary>Why the program ends: to the error output.</summary>
    public static void Fatal(string text) => Write(text, Console.Error);

    static void Write(string line, TextWriter? console = null)
    {
        lock (gate)
        {
            try { file?.WriteLine(line); } catch (IOException) { file = null; }
            try { (console ?? Console.Out).WriteLine(line); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }   // nobody reads, or there is no console
        }
        Written?.Invoke(line);
    }
}

namespace Kuvra.Engine;

/// <summary>Lines for people, to the console and to a file. Never in a steady frame.</summary>
public static class Log
{
    static StreamWriter? file;

    /// <summary>Hears every line; for tests.</summary>
    public static event Action<string>? Written;

    public static void Open(string path)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            file = new StreamWriter(path, false, new System.Text.UTF8Encoding(false)) { AutoFlush = true };
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Warning($"No log file: {e.Message}"); }
    }

    public static void Info(string text) => Write(text);
    public static void Warning(string text) => Write("Warning: " + text);
    public static void Error(string text) => Write("Error: " + text);

    static void Write(string line)
    {
        Console.WriteLine(line);
        try { file?.WriteLine(line); } catch (IOException) { file = null; }
        Written?.Invoke(line);
    }
}

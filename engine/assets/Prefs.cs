using System.Text.Json;

namespace Kuvra.Engine;

/// <summary>
/// Small values that outlive the program: whole numbers, floats and texts by key. Writing a value and saving are two
/// things; saves of one frame are gathered into one write off the frame, and the program saves once more when it ends.
/// </summary>
public static class Prefs
{
    const int LARGEST = 16 << 20;           // bytes; a thousand times what all progress takes
    const int TRIES = 15, PAUSE = 100;      // to open a file that somebody else holds; milliseconds between two

    static Dictionary<string, object> values = [];
    static bool changed, wanted;
    static volatile bool failed;   // the last write did not succeed, so the file is still behind
    static Action? tellOfFailure;  // none once it is told
    static Task writing = Task.CompletedTask;

    /// <summary>The file behind the values; none keeps them in memory only.</summary>
    public static string? File { get; private set; }

    /// <summary>
    /// Reads the file. A broken one is put aside under a name of its own, and everything starts at its default. One that
    /// cannot be opened may be sound: it stays as it is, and <see cref="File"/> is none.
    /// </summary>
    /// <param name="whenUnwritable">Called once, between two frames or at the end, after a write that did not succeed.</param>
    public static void Open(string? file, Action? whenUnwritable = null)
    {
        File = file;
        tellOfFailure = whenUnwritable;
        values = [];
        changed = wanted = failed = false;
        if (file == null) return;
        try
        {
            if (SizeOf(file) is not { } size) return;
            if (size > LARGEST) throw new InvalidDataException("It is far too large.");
            values = Parse(ReadPatiently(file));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { LeaveAlone(file, e); }
        catch (Exception e) when (e is JsonException or InvalidOperationException or InvalidDataException)
        {
            if (PutAside(file) is { } aside) Log.Warning($"{file} is broken ({e.Message}). Kept as {aside}; progress and settings start anew.");
            else LeaveAlone(file, e);
        }
    }

    static void LeaveAlone(string file, Exception why)
    {
        File = null;
        Log.Warning($"{file} cannot be read ({why.Message}). It stays as it is, and this time nothing is saved.");
    }

    /// <summary>None only when there surely is no such file. Asked whether it exists, the runtime also says no where it may not look.</summary>
    static long? SizeOf(string file)
    {
        try { return new FileInfo(file).Length; }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException) { return null; }
    }

    /// <summary>A backup or a virus scanner holds a file for a moment only.</summary>
    static string ReadPatiently(string file)
    {
        for (int tries = 1; ; tries++)
        {
            try { return System.IO.File.ReadAllText(file); }
            catch (IOException) when (tries < TRIES) { Thread.Sleep(PAUSE); }
        }
    }

    static Dictionary<string, object> Parse(string text)
    {
        var found = new Dictionary<string, object>();
        using var json = JsonDocument.Parse(text);
        foreach (var p in json.RootElement.EnumerateObject())
        {
            if (p.Value.ValueKind == JsonValueKind.String) found[p.Name] = p.Value.GetString()!;
            else if (p.Value.ValueKind != JsonValueKind.Number) continue;
            else if (p.Value.GetRawText().AsSpan().IndexOfAny('.', 'e', 'E') < 0 && p.Value.TryGetInt32(out int whole)) found[p.Name] = whole;
            else if (p.Value.TryGetSingle(out float real) && float.IsFinite(real)) found[p.Name] = real;
        }
        return found;
    }

    /// <summary>Never over an older one: that may hold far more of the player's work.</summary>
    static string? PutAside(string file)
    {
        string aside = file + ".broken";
        for (int i = 2; System.IO.File.Exists(aside); i++) aside = $"{file}.broken{i}";
        try
        {
            System.IO.File.Move(file, aside);
            return aside;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }
    }

    public static int GetInt(string key, int missing = 0) => values.TryGetValue(key, out var v) && v is int i ? i : missing;
    public static float GetFloat(string key, float missing = 0f) =>
        values.TryGetValue(key, out var v) ? v switch { float f => f, int i => i, _ => missing } : missing;
    public static string GetString(string key, string missing = "") => values.TryGetValue(key, out var v) && v is string s ? s : missing;

    public static void Set(string key, int value) => Write(key, value);
    public static void Set(string key, float value) => Write(key, value);
    public static void Set(string key, string value) => Write(key, value);
    public static void Delete(string key) { if (values.Remove(key)) changed = true; }

    static void Write(string key, object value)
    {
        if (values.TryGetValue(key, out var old) && old.Equals(value)) return;
        values[key] = value;
        changed = true;
    }

    /// <summary>Asks for a write; it happens once at the end of the frame.</summary>
    public static void Save() => wanted = true;

    /// <summary>Called once a frame by the program's loop.</summary>
    public static void WriteIfAsked()
    {
        TellOfFailure();
        if (!wanted || !writing.IsCompleted) return;
        wanted = false;
        if (!(changed || failed) || File == null) return;
        changed = false;
        StartWriting(File, ToJson());
    }

    // On its own: what the task keeps is made as soon as its method begins, and the one above runs in every frame.
    static void StartWriting(string file, string text) => writing = Task.Run(() => WriteFile(file, text));

    /// <summary>Writes everything now and waits: for the end of the program.</summary>
    public static void Close()
    {
        writing.Wait();
        if ((changed || failed) && File != null) WriteFile(File, ToJson());
        changed = wanted = false;
        TellOfFailure();
    }

    /// <summary>Not where it happens: that is another thread, which may show nothing on the screen.</summary>
    static void TellOfFailure()
    {
        if (!failed || tellOfFailure is not { } tell) return;
        tellOfFailure = null;
        tell();
    }

    static string ToJson()
    {
        using var stream = new MemoryStream();
        using (var json = new Utf8JsonWriter(stream, new JsonWriterOptions { Indented = true }))
        {
            json.WriteStartObject();
            foreach (var (key, value) in values.OrderBy(v => v.Key, StringComparer.Ordinal))
            {
                if (value is int i) json.WriteNumber(key, i);
                // A float keeps its point, so that it is read back as one.
                else if (value is float f) { json.WritePropertyName(key); json.WriteRawValue(WithPoint(f)); }
                else json.WriteString(key, (string)value);
            }
            json.WriteEndObject();
        }
        return System.Text.Encoding.UTF8.GetString(stream.ToArray());
    }

    static string WithPoint(float f)
    {
        if (!float.IsFinite(f)) return "0.0";
        string digits = f.ToString(System.Globalization.CultureInfo.InvariantCulture);
        return digits.AsSpan().IndexOfAny('.', 'E') < 0 ? digits + ".0" : digits;
    }

    /// <summary>To a second file first, then renamed: a crash in between leaves the old values whole.</summary>
    static void WriteFile(string file, string text)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            string second = file + ".new";
            System.IO.File.Delete(second);   // what a crash has left may be another user's, and would stop every save
            using (var stream = System.IO.File.Create(second))
            {
                stream.Write(System.Text.Encoding.UTF8.GetBytes(text));
                stream.Flush(flushToDisk: true);   // or a power cut after the renaming leaves an empty file
            }
            System.IO.File.Move(second, file, true);
            failed = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!failed) Log.Warning($"{file} cannot be written: {e.Message}");   // once, however often it is tried again
            failed = true;
        }
    }
}

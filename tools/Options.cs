namespace Kuvra.Tools;

/// <summary>What stands behind a command: "--name value" pairs; a name without a value counts as "true".</summary>
public sealed class Options
{
    readonly Dictionary<string, string> values = [];

    /// <param name="known">The line that explains the command: it names every option that there is.</param>
    public Options(ReadOnlySpan<string> args, string known)
    {
        for (int i = 0; i < args.Length; i++)
        {
            string option = args[i];
            if (!option.StartsWith("--") || !Names(known, option)) throw new WrongOption($"There is no option {option}.");
            bool bare = i + 1 >= args.Length || args[i + 1].StartsWith("--");
            values[option[2..]] = bare ? "true" : args[++i];
        }
    }

    static bool Names(string known, string option)
    {
        for (int at = known.IndexOf(option, StringComparison.Ordinal); at >= 0; at = known.IndexOf(option, at + 1, StringComparison.Ordinal))
            if (at + option.Length == known.Length || !char.IsLetter(known[at + option.Length])) return true;
        return false;
    }

    public bool Has(string name) => values.ContainsKey(name);
    public string Text(string name, string missing) => values.GetValueOrDefault(name, missing);
    public int Int(string name, int missing) => Read(name, missing, int.Parse);
    public float Float(string name, float missing) => Read(name, missing, float.Parse);

    /// <summary>Number of a town of the campaign.</summary>
    public int Town(string name = "town", int missing = 1) =>
        Read(name, missing, text => int.Parse(text) is >= 1 and <= Campania.CANT_PUEBLOS and var n ? n : throw new FormatException());

    /// <summary>Number of a stop of the tour, from 1.</summary>
    public int Stop() => Read("stop", 1, text => int.Parse(text) is >= 1 and var n ? n : throw new FormatException());

    public RenderPlan Plan => Read("plan", RenderPlan.Automatic, text => Enum.Parse<RenderPlan>(text, ignoreCase: true));

    public (int width, int height) Size(string name, int width, int height) =>
        Read(name, (width, height), text => text.Split('x') is [var w, var h] ? (int.Parse(w), int.Parse(h)) : throw new FormatException());

    public Vector3? Point(string name) =>
        Read(name, (Vector3?)null, text => text.Split(',') is [var x, var y, var z] ? new Vector3(float.Parse(x), float.Parse(y), float.Parse(z)) : null);

    /// <summary>Several values with commas between them.</summary>
    public T[] List<T>(string name, Func<string, T> read) => Read(name, [], text => Array.ConvertAll(text.Split(','), part => read(part)));

    T Read<T>(string name, T missing, Func<string, T> read)
    {
        if (!values.TryGetValue(name, out var text)) return missing;
        try { return read(text); }
        catch (Exception e) when (e is FormatException or OverflowException or ArgumentException)
        {
            throw new WrongOption($"--{name} does not know \"{text}\".");
        }
    }
}

/// <summary>A slip of the fingers, not a fault of the program: a line tells what is wrong.</summary>
public sealed class WrongOption(string message) : Exception(message);

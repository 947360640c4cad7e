namespace Kuvra.Engine;

/// <summary>A model or effect that can be made again and again.</summary>
public sealed class Template : EngineObject
{
    readonly Func<Node?, Node> make;
    public Template(string name, Func<Node?, Node> make) => (Name, this.make) = (name, make);
    public Node Make(Node? parent = null) => make(parent);
}

/// <summary>
/// Assets by path and kind. A file beside the program comes before a maker registered in code under the same path.
/// What is missing reads as none, without a message, and is remembered as missing.
/// </summary>
public static class Assets
{
    static readonly Dictionary<(Type, string), Func<object?>> makers = [];
    static Dictionary<(Type, string), object?> loaded = [];

    /// <summary>Readers of files: (kind, file ending, from bytes).</summary>
    static readonly List<(Type kind, string ending, Func<string, byte[], object?> read)> readers =
    [
        (typeof(Texture), ".png", Texture.Decode),
        (typeof(Texture), ".jpg", Texture.Decode),
        (typeof(string), ".txt", ReadText),
        (typeof(string), ".json", ReadText),
        (typeof(byte[]), ".ttf", (_, b) => b),
        (typeof(byte[]), ".otf", (_, b) => b),
        (typeof(byte[]), ".ttc", (_, b) => b),
        (typeof(AudioClip), ".wav", Mixer.ReadWave),
        (typeof(Template), ".glb", ModelFile.Read),
        (typeof(Template), ".gltf", ModelFile.Read),
    ];

    /// <summary>The folder with the files, beside the program.</summary>
    public static string Folder { get; private set; } = Path.Combine(AppContext.BaseDirectory, "assets");

    /// <summary>
    /// While <paramref name="work"/> runs, another folder is looked through anew. Afterwards every asset is the one that it
    /// was before: whoever has kept it still holds the same as everybody else.
    /// </summary>
    public static void From(string folder, Action work)
    {
        var before = (Folder, loaded);
        (Folder, loaded) = (folder, []);
        try { work(); }
        finally { (Folder, loaded) = before; }
    }

    public static void Register<T>(string path, Func<T?> make) where T : class
    {
        makers[(typeof(T), path)] = make;
        loaded.Remove((typeof(T), path));
    }

    public static void RegisterReader<T>(string ending, Func<string, byte[], T?> read) where T : class => readers.Add((typeof(T), ending, read));

    public static T? Load<T>(string path) where T : class
    {
        var key = (typeof(T), path);
        if (loaded.TryGetValue(key, out var known) && known is not EngineObject { Destroyed: true }) return (T?)known;
        var asset = (T?)(FromFile(typeof(T), path) ?? (makers.TryGetValue(key, out var make) ? make() : null));
        loaded[key] = asset;
        return asset;
    }

    /// <summary>All templates in this folder and below it, files and makers, in order of their paths.</summary>
    public static List<Template> LoadFolder(string folder)
    {
        var paths = new SortedSet<string>(StringComparer.Ordinal);
        foreach (var (kind, path) in makers.Keys)
            if (kind == typeof(Template) && path.StartsWith(folder + "/", StringComparison.Ordinal)) paths.Add(path);

        // Whatever is no model has no reader, and loads as none.
        string onDisk = Path.Combine(Folder, folder);
        if (Directory.Exists(onDisk))
            foreach (string file in Directory.EnumerateFiles(onDisk, "*", new EnumerationOptions { RecurseSubdirectories = true }))
                paths.Add(Path.ChangeExtension(Path.GetRelativePath(Folder, file), null).Replace(Path.DirectorySeparatorChar, '/'));
        return [.. paths.Select(Load<Template>).OfType<Template>()];
    }

    /// <summary>Editors may put a mark before the first letter; it is no part of the text.</summary>
    static string ReadText(string path, byte[] file) => System.Text.Encoding.UTF8.GetString(file).TrimStart('\uFEFF');

    static object? FromFile(Type kind, string path)
    {
        foreach (var (of, ending, read) in readers)
        {
            if (of != kind) continue;
            string file = Path.Combine(Folder, path + ending);
            if (!File.Exists(file)) continue;
            try
            {
                if (kind == typeof(Template)) ModelFile.CheckSize(new FileInfo(file).Length);
                if (read(path, File.ReadAllBytes(file)) is { } asset) return asset;
                Log.Warning($"{file} is broken; the game does without it.");
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
            {
                Log.Warning($"{file} cannot be read: {e.Message}");
            }
        }
        return null;
    }
}

namespace Kuvra.Engine;

/// <summary>A switch is a float; anything but 0 turns on a part of the program that others do without.</summary>
public enum PropertyKind { Color, Float, Vector, Texture, Switch }

/// <summary>One input of a shader with its value when nobody sets it. Textures start white.</summary>
public readonly record struct ShaderProperty(string Name, PropertyKind Kind, Vector4 Default = default);

/// <summary>How the renderer treats what a shader draws.</summary>
public enum ShaderFamily { Lit, Surface, Unlit, Sky, Cloud, Waterfall, Water, Energy, Screen }

/// <summary>A drawing program known by its exact name. Holds the list of its inputs; its source belongs to the renderer.</summary>
public sealed class Shader : EngineObject
{
    static readonly Dictionary<string, Shader> known = [];
    static readonly Dictionary<string, Vector4> globals = [];
    static readonly HashSet<string> globalKeywords = [];
    readonly Dictionary<string, ShaderProperty> properties = [];

    public ShaderFamily Family { get; }
    public IEnumerable<ShaderProperty> Properties => properties.Values;

    // ── how the inputs reach the program ────────────────────────────────────
    // An array "set" of vectors. The first three are fixed; then each colour and vector has one of its own, and the
    // floats fill the rest. The program sees them under their names.
    internal const int SET = 12, MAP_SCALE = 0, BASE_COLOR = 1, EMISSION = 2, GRASS_GAIN = 10, EARTH_GAIN = 11;

    // A sky has no use for the fixed three. They hold its view: right and up, as long as half the picture at distance 1, and ahead.
    // Its own inputs begin with its colours from top to bottom.
    internal const int SKY_RIGHT = 0, SKY_UP = 1, SKY_AHEAD = 2, SKY_TOP = 3, SKY_MIDDLE = 4, SKY_LOW = 5, SKY_UNDER = 6;

    static readonly (string name, int slot)[] NAMED_SLOTS =
    [
        ("_BaseMap_ST", MAP_SCALE), ("_BaseColor", BASE_COLOR), ("_EmissionColor", EMISSION), ("_GrassGain", GRASS_GAIN), ("_EarthGain", EARTH_GAIN),
        ("_SkyRight", SKY_RIGHT), ("_SkyUp", SKY_UP), ("_SkyAhead", SKY_AHEAD),
    ];

    static readonly string[] FIXED = ["_BaseColor", "_EmissionColor", "_Metallic", "_Smoothness"];

    /// <summary>Where each input lies: a vector of the set, and its part for a float.</summary>
    readonly List<(ShaderProperty input, int slot, int part)> places = [];

    /// <summary>The lines that give the program these names.</summary>
    internal string Definitions { get; }

    string Define()
    {
        var text = new System.Text.StringBuilder();
        foreach (var (name, slot) in NAMED_SLOTS) text.Append($"#define {name} set[{slot}]\n");
        foreach (var (p, slot, part) in places) text.Append($"#define {p.Name} set[{slot}]{(part < 0 ? "" : "." + "xyzw"[part])}\n");
        return text.ToString();
    }

    internal void Pack(Material m, Vector4[] set)
    {
        set[MAP_SCALE] = Has("_BaseMap") ? m.GetTextureScale("_BaseMap") : new(1f, 1f, 0f, 0f);
        foreach (var (p, slot, part) in places)
            if (p.Kind == PropertyKind.Color) set[slot] = m.GetColor(p.Name).ToLinear();
            else if (part < 0) set[slot] = m.GetVector(p.Name);
            else set[slot][part] = m.GetFloat(p.Name);
    }

    void FindPlaces()
    {
        int slot = EMISSION + 1, floats = 0, floatSlot = 0;
        foreach (ShaderProperty p in properties.Values)
        {
            if (p.Kind == PropertyKind.Texture || FIXED.Contains(p.Name)) continue;
            if (p.Kind is PropertyKind.Color or PropertyKind.Vector) places.Add((p, slot++, -1));
            else
            {
                if (floats % 4 == 0) floatSlot = slot++;
                places.Add((p, floatSlot, floats++ % 4));
            }
            if (slot > SET) throw new InvalidOperationException($"{Name} has more inputs than fit.");
        }
    }

    Shader(string name, ShaderFamily family, ShaderProperty[] inputs)
    {
        Name = name;
        Family = family;
        foreach (var input in inputs) properties[input.Name] = input;
        FindPlaces();
        Definitions = Define();
    }

    public static Shader Register(string name, ShaderFamily family, params ShaderProperty[] inputs) =>
        known[name] = new Shader(name, family, inputs);

    /// <summary>The shader of exactly this name, or none.</summary>
    public static Shader? Find(string name) => known.GetValueOrDefault(name);

    internal static IEnumerable<Shader> All => known.Values;

    public bool Has(string property) => properties.ContainsKey(property);
    public bool TryGet(string property, out ShaderProperty found) => properties.TryGetValue(property, out found);

    /// <summary>Inputs that all shaders share.</summary>
    public static void SetGlobal(string name, Vector4 value) => globals[name] = value;
    public static void SetGlobal(string name, float value) => globals[name] = new(value, 0f, 0f, 0f);
    public static Vector4 Global(string name) => globals.GetValueOrDefault(name);
    public static void SetKeyword(string name, bool on) { if (on) globalKeywords.Add(name); else globalKeywords.Remove(name); }
    public static bool Keyword(string name) => globalKeywords.Contains(name);
}

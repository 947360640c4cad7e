using static Kuvra.Engine.ShaderProperty;

namespace Kuvra.Engine;

/// <summary>A switch is a float; anything but 0 turns on a part of the program that others do without.</summary>
public enum PropertyKind { Color, Float, Vector, Texture, Switch }

/// <summary>One input of a shader with its value when nobody sets it. Textures start white.</summary>
public readonly record struct ShaderProperty(string Name, PropertyKind Kind, Vector4 Default = default)
{
    public static ShaderProperty Col(string name, float r = 1f, float g = 1f, float b = 1f, float a = 1f) => new(name, PropertyKind.Color, new(r, g, b, a));
    public static ShaderProperty Num(string name, float value = 0f) => new(name, PropertyKind.Float, new(value, 0f, 0f, 0f));
    public static ShaderProperty Vec(string name, float x = 0f, float y = 0f, float z = 0f, float w = 0f) => new(name, PropertyKind.Vector, new(x, y, z, w));
    public static ShaderProperty Tex(string name) => new(name, PropertyKind.Texture, Vector4.One);
    public static ShaderProperty Switch(string name) => new(name, PropertyKind.Switch);
}

/// <summary>How the renderer treats what a shader draws, and how that mixes with the world.</summary>
public enum ShaderFamily
{
    // The engine's own programs.
    Lit,            // by sun and lamps
    Surface,        // the same, with patterns for lawns and rough ground
    Unlit,          // plain colour; blends if its material says so

    // Programs that an effect brings.
    Solid,          // hides what lies behind it
    Veil,           // a sheet that blends by its opacity, seen from both sides
    Glow,           // light that adds to what lies behind it and hides as much of that as its opacity says; ribbons and puffs too
    Sky,            // behind everything

    Screen,         // settings of a pass over the whole picture
}

/// <summary>A drawing program known by its exact name, with the list of its inputs.</summary>
public sealed class Shader : EngineObject
{
    static readonly Dictionary<string, Shader> known = [];
    static readonly Dictionary<string, Vector4> globals = [];
    static readonly HashSet<string> globalKeywords = [];
    readonly Dictionary<string, ShaderProperty> properties = [];

    public ShaderFamily Family { get; }

    /// <summary>The file in assets/shaders that holds its source. Several shaders may share one.</summary>
    public string Program { get; }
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

    Shader(string name, ShaderFamily family, string program, ShaderProperty[] inputs)
    {
        Name = name;
        Family = family;
        Program = program;
        foreach (var input in inputs) properties[input.Name] = input;
        FindPlaces();
        Definitions = Define();
    }

    /// <summary>An effect with a program of its own.</summary>
    public static Shader Register(string name, ShaderFamily family, string program, params ShaderProperty[] inputs) =>
        known[name] = new Shader(name, family, program, inputs);

    /// <summary>One of the engine's own programs, under the name that the game has for it.</summary>
    public static Shader Register(string name, ShaderFamily family) => family switch
    {
        ShaderFamily.Lit => Register(name, family, "solid",
        [
            .. PAINT, Num("_WetSurface"), Num("_GrassSurface"), Num("_ReflectiveGlass"),
            Switch("_Trasluz"),     // 1: light shines through, as through thin slabs
        ]),
        ShaderFamily.Surface => Register(name, family, "solid", [.. PAINT, Tex("_GrassMap"), Tex("_EarthMap")]),
        ShaderFamily.Unlit => Register(name, family, "unlit",
            Col("_BaseColor"), Tex("_BaseMap"), Num("_Surface"), Num("_Blend"), Num("_SrcBlend", 1f), Num("_DstBlend"), Num("_ZWrite", 1f),
            Vec("_Desliza")),       // repeats a second by which the picture slides: moving its offset instead makes garbage in every frame
        _ => throw new ArgumentException($"{family} has no program of the engine's own."),
    };

    static readonly ShaderProperty[] PAINT =
    [
        Col("_BaseColor"), Tex("_BaseMap"), Num("_Metallic"), Num("_Smoothness", 0.2f), Col("_EmissionColor", 0f, 0f, 0f),
        Num("_FuerzaVC", 1f),       // weight of the vertex colour
    ];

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

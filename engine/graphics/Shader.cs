namespace Kuvra.Engine;

public enum PropertyKind { Color, Float, Vector, Texture }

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

    Shader(string name, ShaderFamily family, ShaderProperty[] inputs)
    {
        Name = name;
        Family = family;
        foreach (var input in inputs) properties[input.Name] = input;
    }

    public static Shader Register(string name, ShaderFamily family, params ShaderProperty[] inputs) =>
        known[name] = new Shader(name, family, inputs);

    /// <summary>The shader of exactly this name, or none.</summary>
    public static Shader? Find(string name) => known.GetValueOrDefault(name);

    public bool Has(string property) => properties.ContainsKey(property);
    public bool TryGet(string property, out ShaderProperty found) => properties.TryGetValue(property, out found);

    /// <summary>Inputs that all shaders share.</summary>
    public static void SetGlobal(string name, Vector4 value) => globals[name] = value;
    public static void SetGlobal(string name, float value) => globals[name] = new(value, 0f, 0f, 0f);
    public static Vector4 Global(string name) => globals.GetValueOrDefault(name);
    public static void SetKeyword(string name, bool on) { if (on) globalKeywords.Add(name); else globalKeywords.Remove(name); }
    public static bool Keyword(string name) => globalKeywords.Contains(name);
}

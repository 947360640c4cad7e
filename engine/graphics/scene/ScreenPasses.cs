namespace Kuvra.Engine;

/// <summary>The pass that blurs above and below a sharp band, by the names that the game has given to it and to the floats of its material.</summary>
/// <param name="Center">Middle of the sharp band, as a share of the height.</param>
/// <param name="Clear">Half the width of the band.</param>
/// <param name="Radius">Of the blur at the rim, in pixels of a picture of 1080 lines.</param>
/// <param name="Softness">The power by which the radius grows towards the rim.</param>
/// <param name="FewerSamples">A global keyword; while it is on, the blur reads half as often.</param>
public sealed record MiniaturePass(string Name, string Center, string Clear, string Radius, string Softness, string FewerSamples);

/// <summary>Named full-screen passes that the game can switch, such as the miniature blur.</summary>
public static class ScreenPasses
{
    static readonly Dictionary<string, Material> materials = [];
    static readonly HashSet<string> off = [];

    /// <summary>Without one the whole picture stays sharp.</summary>
    public static MiniaturePass? Miniature;

    public static void Register(string name, Material material) => materials[name] = material;
    public static Material? MaterialOf(string name) => materials.GetValueOrDefault(name);
    public static void SetActive(string name, bool on) { if (on) off.Remove(name); else off.Add(name); }
    public static bool IsActive(string name) => materials.ContainsKey(name) && !off.Contains(name);
}

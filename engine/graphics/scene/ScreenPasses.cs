namespace Kuvra.Engine;

/// <summary>Named full-screen passes that the game can switch, such as the miniature blur.</summary>
public static class ScreenPasses
{
    static readonly Dictionary<string, Material> materials = [];
    static readonly HashSet<string> off = [];
    public static void Register(string name, Material material) => materials[name] = material;
    public static Material? MaterialOf(string name) => materials.GetValueOrDefault(name);
    public static void SetActive(string name, bool on) { if (on) off.Remove(name); else off.Add(name); }
    public static bool IsActive(string name) => materials.ContainsKey(name) && !off.Contains(name);
}

namespace Kuvra.Engine;

/// <summary>Light without a place, haze and sky.</summary>
public static class Ambience
{
    /// <summary>Final values, linear: never converted.</summary>
    public static Color Sky = new(0.3f, 0.3f, 0.3f), Equator = new(0.3f, 0.3f, 0.3f), Ground = new(0.3f, 0.3f, 0.3f);

    public static bool Fog = true;
    public static Color FogColor = Color.White;
    public static float FogStart = 180f, FogEnd = 650f;

    public static Material? SkyMaterial;

    /// <summary>The game's names for the global keyword that lets surfaces mirror, and for the global value that says how strongly.</summary>
    public static (string Keyword, string Strength)? ReflectionNames;

    internal static float Reflections => ReflectionNames is var (keyword, strength) && Shader.Keyword(keyword) ? Shader.Global(strength).X : 0f;

    /// <summary>Draws the sky anew into the small cube that shiny surfaces mirror.</summary>
    public static void RefreshEnvironment() => EnvironmentVersion++;
    internal static int EnvironmentVersion { get; private set; }
}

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

    /// <summary>Draws the sky anew into the small cube that shiny surfaces mirror.</summary>
    public static void RefreshEnvironment() => EnvironmentVersion++;
    internal static int EnvironmentVersion { get; private set; }
}

namespace Kuvra.Engine;

public enum LightKind { Sun, Point, Spot }

public sealed class Light : Component
{
    static readonly List<Light> all = [];
    public static IReadOnlyList<Light> All => all;

    public LightKind Kind = LightKind.Point;

    /// <summary>Display colour. Light = linear colour times intensity. A sun shines along the node's +z.</summary>
    public Color Color = Color.White;
    public float Intensity = 1f;
    public float Range = 10f;

    /// <summary>Full opening of a spot, degrees.</summary>
    public float InnerAngle = 20f, OuterAngle = 30f;

    public bool Shadows;
    public float ShadowStrength = 1f, ShadowBias = 1f, ShadowNormalBias = 0.35f;

    internal override void Enter() => all.Add(this);
    internal override void Leave() => all.Remove(this);
}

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

/// <summary>Captures its surroundings when asked, one side a frame; glass, metal and wet road show it.</summary>
public sealed class ReflectionProbe : Component
{
    static readonly List<ReflectionProbe> all = [];
    internal static IReadOnlyList<ReflectionProbe> All => all;

    public int Resolution = 128;
    public float Near = 0.5f, Far = 400f, Intensity = 0.85f;

    /// <summary>The room around the probe: what it sees counts as painted on these walls.</summary>
    public Vector3 BoxSize = new(1000f);
    public void Capture() => Captures++;
    internal int Captures { get; private set; }

    internal override void Enter() => all.Add(this);
    internal override void Leave() => all.Remove(this);
}

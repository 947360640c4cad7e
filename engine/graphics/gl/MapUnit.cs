namespace Kuvra.Engine;

/// <summary>Where programs find their pictures. Those of the screen passes share units with those of the ground.</summary>
static class MapUnit
{
    public const int BASE = 0, OTHER = 1, GLOW = 2, GRASS = 1, EARTH = 2, SHADOW = 3, MIRROR = 4;

    /// <summary>As the shaders call them.</summary>
    public static readonly (string name, int unit)[] NAMED =
    [
        ("baseMap", BASE), ("otherMap", OTHER), ("glowMap", GLOW), ("grassMap", GRASS), ("earthMap", EARTH), ("shadowMap", SHADOW), ("mirrorMap", MIRROR),
    ];
}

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

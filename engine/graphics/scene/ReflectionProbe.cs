namespace Kuvra.Engine;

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

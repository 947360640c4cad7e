namespace Kuvra;

/// <summary>Spins its node about the node's own upright axis: windmills, cranes, loot rings, debris belts.</summary>
public sealed class GiroSimple : Behaviour
{
    /// <summary>Degrees per second; negative spins the other way.</summary>
    public float velocidad = 100f;

    protected override void Step(float dt)
    {
        if (dt > 0f) Node.LocalRotation = Quaternion.Normalize(Node.LocalRotation * Turn.Yaw(velocidad * dt));
    }
}

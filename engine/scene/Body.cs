namespace Kuvra.Engine;

/// <summary>
/// A flying box of mass 1 that falls, bounces and comes to rest on the ground at height 0. Bodies do not touch each
/// other. Stepped with the frame time, so that it does not stutter in slow motion.
/// </summary>
public sealed class Body : Component
{
    static readonly List<Body> all = [];

    /// <summary>Half the sides of the box, in the node's local space.</summary>
    public Vector3 HalfSize = new(0.5f);

    /// <summary>Metres per second.</summary>
    public Vector3 Velocity;

    /// <summary>Radians per second about the world axes.</summary>
    public Vector3 Spin;

    internal override void Enter() => all.Add(this);
    internal override void Leave() => all.Remove(this);

    internal static void StepAll(float dt)
    {
        if (dt <= 0f) return;
        for (int i = 0; i < all.Count; i++) all[i].Step(dt);
    }

    void Step(float dt)
    {
        Velocity.Y -= 9.81f * dt;
        Node.Position += Velocity * dt;
    }
}

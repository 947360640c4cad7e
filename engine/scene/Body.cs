namespace Kuvra.Engine;

/// <summary>
/// A flying box of mass 1 that falls, bounces and comes to rest on the ground at height 0. Bodies do not touch each
/// other. Stepped with the frame time, so that it does not stutter in slow motion.
/// </summary>
public sealed class Body : Component
{
    const float GRAVITY = 9.81f, LONGEST_STEP = 1f / 120f;   // seconds
    const float BOUNCE = 0.3f, FRICTION = 0.7f;
    const float SOFT_LANDING = 1f;      // metres per second; slower contacts do not bounce, or a box would never lie still
    const float DRAG = 0.1f;            // of the spin, each second
    const float SKIN = 0.004f;          // metres; a lying box stays so deep in the ground, or it would lose its hold every other step
    const float STILL = 0.12f, STILL_FOR = 0.25f;   // metres per second at the corners; seconds

    static readonly List<Body> all = [];

    /// <summary>Half the sides of the box, in the node's local space.</summary>
    public Vector3 HalfSize = new(0.5f);

    /// <summary>Metres per second.</summary>
    public Vector3 Velocity;

    /// <summary>Radians per second about the world axes.</summary>
    public Vector3 Spin;

    float still;
    int seenMoves = -1;

    internal override void Enter()
    {
        all.Add(this);
        still = 0f;
    }

    internal override void Leave() => all.Remove(this);

    internal static void StepAll(float dt)
    {
        if (dt <= 0f) return;
        for (int i = 0; i < all.Count; i++) all[i].Step(dt);
    }

    void Step(float dt)
    {
        // At rest until somebody pushes, moves or resizes it.
        if (still >= STILL_FOR && Velocity == Vector3.Zero && Spin == Vector3.Zero && Node.Moves == seenMoves) return;

        Vector3 half = HalfSize * Node.WorldScale, place = Node.Position;
        Quaternion turn = Node.Rotation;
        int parts = Math.Max(1, (int)MathF.Ceiling(dt / LONGEST_STEP));
        int corners = 0;
        for (int i = 0; i < parts; i++) corners = Move(ref place, ref turn, half, dt / parts);

        // On a side, that is: on an edge a box may hesitate for a moment before it falls over.
        bool slow = corners >= 3 && Velocity.Length() + Spin.Length() * half.Length() < STILL;
        still = slow ? still + dt : 0f;
        if (still >= STILL_FOR) Velocity = Spin = Vector3.Zero;
        Node.Position = place;
        Node.Rotation = turn;
        seenMoves = Node.Moves;
    }

    /// <summary>One short step. Gives the number of corners that touch the ground.</summary>
    int Move(ref Vector3 place, ref Quaternion turn, Vector3 half, float dt)
    {
        Velocity.Y -= GRAVITY * dt;
        place += Velocity * dt;
        Spin *= 1f - DRAG * dt;
        var change = new Quaternion(Spin * (0.5f * dt), 0f) * turn;
        turn = Quaternion.Normalize(new(turn.X + change.X, turn.Y + change.Y, turn.Z + change.Z, turn.W + change.W));

        // How hard it is to turn about its own axes, for a mass of 1.
        var inertia = new Vector3(half.Y * half.Y + half.Z * half.Z, half.X * half.X + half.Z * half.Z, half.X * half.X + half.Y * half.Y) / 3f;
        Quaternion back = Quaternion.Inverse(turn);
        Span<Vector3> touching = stackalloc Vector3[8];
        int count = 0;
        float deepest = 0f;
        for (int i = 0; i < 8; i++)
        {
            Vector3 r = Vector3.Transform(new Vector3((i & 1) == 0 ? -half.X : half.X, (i & 2) == 0 ? -half.Y : half.Y, (i & 4) == 0 ? -half.Z : half.Z), turn);
            float height = place.Y + r.Y;
            deepest = MathF.Min(deepest, height);
            if (height <= 0f) touching[count++] = r;
        }
        if (count == 0) return 0;

        Span<float> bounces = stackalloc float[8];
        for (int i = 0; i < count; i++)
        {
            float sinking = Velocity.Y + Vector3.Cross(Spin, touching[i]).Y;
            bounces[i] = sinking < -SOFT_LANDING ? -BOUNCE * sinking : 0f;
        }
        // Corners push one after the other, a few times over, until they agree.
        for (int round = 0; round < 4; round++)
            for (int i = 0; i < count; i++)
            {
                Vector3 r = touching[i], at = Velocity + Vector3.Cross(Spin, r);
                float push = (bounces[i] - at.Y) / Yielding(r, Vector3.UnitY, turn, back, inertia);
                if (push <= 0f) continue;
                Push(r, Vector3.UnitY * push, turn, back, inertia);

                at = (Velocity + Vector3.Cross(Spin, r)).Flat();
                float sliding = at.Length();
                if (sliding < 0.0001f) continue;
                Vector3 against = -at / sliding;
                Push(r, against * MathF.Min(FRICTION * push, sliding / Yielding(r, against, turn, back, inertia)), turn, back, inertia);
            }
        place.Y += MathF.Max(0f, -deepest - SKIN);
        return count;
    }

    /// <summary>How much the speed of a corner changes along a direction for a push of 1 in it.</summary>
    static float Yielding(Vector3 r, Vector3 way, Quaternion turn, Quaternion back, Vector3 inertia) =>
        1f + Vector3.Dot(Vector3.Cross(Turned(Vector3.Cross(r, way), turn, back, inertia), r), way);

    void Push(Vector3 r, Vector3 push, Quaternion turn, Quaternion back, Vector3 inertia)
    {
        Velocity += push;
        Spin += Turned(Vector3.Cross(r, push), turn, back, inertia);
    }

    /// <summary>The change of spin that a twist brings about.</summary>
    static Vector3 Turned(Vector3 twist, Quaternion turn, Quaternion back, Vector3 inertia) =>
        Vector3.Transform(Vector3.Transform(twist, back) / inertia, turn);
}

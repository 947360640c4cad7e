namespace Kuvra.Engine;

/// <summary>Rotations. Degrees; Euler angles (x, y, z) turn about z first, then x, then y. a * b applies b first.</summary>
public static class Turn
{
    public static Quaternion Euler(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(y * Calc.RAD, x * Calc.RAD, z * Calc.RAD);

    public static Quaternion Euler(Vector3 degrees) => Euler(degrees.X, degrees.Y, degrees.Z);
    public static Quaternion Yaw(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * Calc.RAD);
    public static Quaternion About(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), degrees * Calc.RAD);

    /// <summary>Reads Euler angles back, so that one of them can be changed and the others kept. Each in [0, 360).</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        Vector3 forward = Vector3.Transform(Vector3.UnitZ, q);
        float pitch = MathF.Asin(Calc.Clamp(-forward.Y, -1f, 1f));
        float yaw, roll;
        if (MathF.Abs(forward.Y) > 0.99999f)
        {
            // Looking straight up or down: yaw and roll are one turn, so the roll is called 0.
            Vector3 right = Vector3.Transform(Vector3.UnitX, q);
            yaw = MathF.Atan2(-right.Z, right.X);
            roll = 0f;
        }
        else
        {
            yaw = MathF.Atan2(forward.X, forward.Z);
            Vector3 right = Vector3.Transform(Vector3.UnitX, q), up = Vector3.Transform(Vector3.UnitY, q);
            roll = MathF.Atan2(right.Y, up.Y);
        }
        return new Vector3(Positive(pitch), Positive(yaw), Positive(roll));

        static float Positive(float radians)
        {
            float d = radians * Calc.DEG;
            return d < -0.0001f ? d + 360f : MathF.Abs(d) <= 0.0001f ? 0f : d;
        }
    }

    /// <summary>Rotation whose +z looks along <paramref name="forward"/>. A zero direction keeps <paramref name="old"/>.</summary>
    public static Quaternion Look(Vector3 forward, Vector3 up, Quaternion old)
    {
        Vector3 z = forward.Unit();
        if (z == Vector3.Zero) return old;
        Vector3 x = Vector3.Cross(up, z).Unit();
        if (x == Vector3.Zero) x = Vector3.Cross(MathF.Abs(z.Y) > 0.9f ? Vector3.UnitZ * -MathF.Sign(z.Y) : Vector3.UnitY, z).Unit();
        Vector3 y = Vector3.Cross(z, x);
        return Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            x.X, x.Y, x.Z, 0f, y.X, y.Y, y.Z, 0f, z.X, z.Y, z.Z, 0f, 0f, 0f, 0f, 1f)));
    }

    public static Quaternion Look(Vector3 forward) => Look(forward, Vector3.UnitY, Quaternion.Identity);

    /// <summary>Shortest rotation from +y onto a direction. Straight down is half a turn about x; no direction, no rotation.</summary>
    public static Quaternion UpTo(Vector3 direction) => FromTo(Vector3.UnitY, direction);

    public static Quaternion FromTo(Vector3 from, Vector3 to)
    {
        Vector3 a = from.Unit(), b = to.Unit();
        if (a == Vector3.Zero || b == Vector3.Zero) return Quaternion.Identity;
        float dot = Vector3.Dot(a, b);
        if (dot < -0.999999f)
        {
            Vector3 axis = MathF.Abs(a.X) > 0.9f ? Vector3.UnitY : Vector3.UnitX;
            axis = Vector3.Normalize(axis - a * Vector3.Dot(axis, a));
            return new Quaternion(axis, 0f);
        }
        Vector3 cross = Vector3.Cross(a, b);
        return Quaternion.Normalize(new Quaternion(cross, 1f + dot));
    }

    public static Quaternion Slerp(Quaternion a, Quaternion b, float k) => Quaternion.Slerp(a, b, Calc.Clamp01(k));

    public static float Angle(Quaternion a, Quaternion b)
    {
        float dot = MathF.Min(MathF.Abs(Quaternion.Dot(a, b)), 1f);
        return dot > 0.999999f ? 0f : 2f * MathF.Acos(dot) * Calc.DEG;
    }

    /// <summary>Turns towards a rotation by at most so many degrees.</summary>
    public static Quaternion Towards(Quaternion from, Quaternion to, float degrees)
    {
        float angle = Angle(from, to);
        return angle == 0f ? to : Quaternion.Slerp(from, to, MathF.Min(1f, degrees / angle));
    }

    public static Vector3 Apply(this Quaternion q, Vector3 v) => Vector3.Transform(v, q);
}

namespace Kuvra.Engine;

/// <summary>Scalar and vector arithmetic that the whole game shares. Angles in degrees unless a name says otherwise.</summary>
public static class Calc
{
    public const float PI = MathF.PI, TAU = 2f * MathF.PI, RAD = MathF.PI / 180f, DEG = 180f / MathF.PI;

    public static float Clamp01(float x) => x < 0f ? 0f : x > 1f ? 1f : x;
    public static float Clamp(float x, float min, float max) => x < min ? min : x > max ? max : x;
    public static int Clamp(int x, int min, int max) => x < min ? min : x > max ? max : x;

    /// <summary>a + (b - a) k with k held in 0..1.</summary>
    public static float Lerp(float a, float b, float k) => a + (b - a) * Clamp01(k);
    public static float LerpFree(float a, float b, float k) => a + (b - a) * k;
    public static float InverseLerp(float a, float b, float x) => a == b ? 0f : Clamp01((x - a) / (b - a));
    public static Vector3 Lerp(Vector3 a, Vector3 b, float k) => a + (b - a) * Clamp01(k);

    public static float SmoothStep(float from, float to, float x)
    {
        float k = InverseLerp(from, to, x);
        return k * k * (3f - 2f * k);
    }

    // Through double, so that the last bit is the same on every machine: position hashes multiply it up.
    public static float Sin(float radians) => (float)Math.Sin(radians);
    public static float Cos(float radians) => (float)Math.Cos(radians);

    /// <summary>Absolute value that gives 0 for the smallest int instead of an exception.</summary>
    public static int Abs(int x) => x == int.MinValue ? 0 : Math.Abs(x);

    /// <summary>Nearest integer, halves to the even one.</summary>
    public static int Round(float x) => (int)MathF.Round(x);
    public static int Floor(float x) => (int)MathF.Floor(x);
    public static int Ceil(float x) => (int)MathF.Ceiling(x);

    /// <summary>Floored remainder: always in [0, length).</summary>
    public static float Repeat(float x, float length) => Clamp(x - MathF.Floor(x / length) * length, 0f, length);
    public static int Repeat(int x, int length) => (x % length + length) % length;

    /// <summary>Smallest signed turn from one angle to another, -180 to 180.</summary>
    public static float DeltaAngle(float from, float to)
    {
        float d = Repeat(to - from, 360f);
        return d > 180f ? d - 360f : d;
    }

    public static float MoveTowards(float from, float to, float step) => MathF.Abs(to - from) <= step ? to : from + MathF.Sign(to - from) * step;

    /// <summary>Unit vector, or zero when the length is 0.00001 or less.</summary>
    public static Vector3 Unit(this Vector3 v)
    {
        float length = v.Length();
        return length > 0.00001f ? v / length : Vector3.Zero;
    }

    public static Vector2 Unit(this Vector2 v)
    {
        float length = v.Length();
        return length > 0.00001f ? v / length : Vector2.Zero;
    }

    /// <summary>The same vector without its height.</summary>
    public static Vector3 Flat(this Vector3 v) => new(v.X, 0f, v.Z);

    public static float FlatDistance(Vector3 a, Vector3 b)
    {
        float x = a.X - b.X, z = a.Z - b.Z;
        return MathF.Sqrt(x * x + z * z);
    }

    public static float FlatDistanceSquared(Vector3 a, Vector3 b)
    {
        float x = a.X - b.X, z = a.Z - b.Z;
        return x * x + z * z;
    }

    /// <summary>Angle and length interpolated apart. Opposite vectors turn about +y, upright ones about +x; zero vectors fall back to a plain lerp.</summary>
    public static Vector3 Slerp(Vector3 a, Vector3 b, float k)
    {
        k = Clamp01(k);
        float la = a.Length(), lb = b.Length();
        if (la < 0.00001f || lb < 0.00001f) return a + (b - a) * k;
        Vector3 ua = a / la, ub = b / lb;
        float angle = MathF.Acos(Clamp(Vector3.Dot(ua, ub), -1f, 1f));
        if (angle < 0.0001f) return a + (b - a) * k;
        Vector3 axis = Vector3.Cross(ua, ub);
        if (axis.Length() < 0.0001f)
        {
            axis = MathF.Abs(ua.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX;
            axis -= ua * Vector3.Dot(axis, ua);   // at a right angle, or the turn would miss the other vector
        }
        axis = Vector3.Normalize(axis);
        return Vector3.Transform(ua, Quaternion.CreateFromAxisAngle(axis, angle * k)) * (la + (lb - la) * k);
    }

    public static float AngleBetween(Vector3 a, Vector3 b)
    {
        float lengths = a.Length() * b.Length();
        return lengths < 1e-10f ? 0f : MathF.Acos(Clamp(Vector3.Dot(a, b) / lengths, -1f, 1f)) * DEG;
    }

    /// <summary>Signed angle from a to b about an axis: positive turns as yaw does, clockwise seen from above for +y.</summary>
    public static float SignedAngle(Vector3 a, Vector3 b, Vector3 axis) =>
        AngleBetween(a, b) * (Vector3.Dot(axis, Vector3.Cross(a, b)) < 0f ? -1f : 1f);

    /// <summary>Share of the way to its goal that a smooth follower covers in a step, the same at every frame rate.</summary>
    /// <param name="rate">Per second; 3 / rate seconds cover nearly all of it.</param>
    public static float Follow(float rate, float dt) => Clamp01(1f - MathF.Exp(-rate * dt));

    /// <summary>Critically damped follower: reaches the target in about <paramref name="time"/> seconds without overshoot.</summary>
    public static float SmoothDamp(float now, float target, ref float speed, float time, float dt, float maxSpeed = float.PositiveInfinity)
    {
        if (dt <= 0f) return now;
        time = MathF.Max(0.0001f, time);
        float omega = 2f / time, x = omega * dt;
        float exp = 1f / (1f + x + 0.48f * x * x + 0.235f * x * x * x);
        float goal = target, change = Clamp(now - target, -maxSpeed * time, maxSpeed * time);
        target = now - change;
        float temp = (speed + omega * change) * dt;
        speed = (speed - omega * temp) * exp;
        float result = target + (change + temp) * exp;
        if (goal - now > 0f == result > goal)
        {
            result = goal;
            speed = (result - goal) / dt;
        }
        return result;
    }
}

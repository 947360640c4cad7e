namespace Kuvra.Engine;

/// <summary>
/// The ground sinks with the distance from a centre, in every shader by the same formula. This is its twin on the
/// processor: bend every world point before it becomes a place on the screen.
/// </summary>
public static class BentWorld
{
    public static Vector3 Center;
    public static float Strength, Max = 60f;

    /// <summary>
    /// Half side, around the origin, of the square in which things lie on the ground by millimetres. There the renderer
    /// cuts flat pieces finely enough to bend without sinking into each other; beyond, the landscape stays as it is.
    /// </summary>
    public static float FineHalf = 130f;

    /// <summary>Publishes centre and strength and the deepest drop to all shaders.</summary>
    public static void Set(Vector3 center, float strength, float max)
    {
        Center = center;
        Strength = strength;
        Max = max;
    }

    public static float Drop(float x, float z)
    {
        x -= Center.X;
        z -= Center.Z;
        return Max <= 0f ? 0f : Max * (1f - MathF.Exp(-Strength * (x * x + z * z) / Max));
    }

    public static Vector3 Bend(Vector3 p) => p with { Y = p.Y - Drop(p.X, p.Z) };
}

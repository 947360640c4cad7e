/*
 * Keeps an upright box as its two corners and works out middle and sizes from them at each call;
 * changes return a new box.
 */
namespace Kuvra.Engine;

public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) * 0.5f;
    public Vector3 Size => Max - Min;
    public Vector3 Extents => (Max - Min) * 0.5f;
    public Bounds Grown(Vector3 by) => new(Min - by, Max + by);
    public Bounds With(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The upright box around this one after a change of space.</summary>
    public Bounds Through(in Matrix4x4 m)
    {
        Vector3 c = Vector3.Transform(Center, m), e = Extents;
        // Absolute values let the terms add up whatever their signs: a quarter turn about z makes
        // half sides (1, 2, 3) into (2, 1, 3).
        var r = new Vector3(
            MathF.Abs(e.X * m.M11) + MathF.Abs(e.Y * m.M21) + MathF.Abs(e.Z * m.M31),
            MathF.Abs(e.X * m.M12) + MathF.Abs(e.Y * m.M22) + MathF.Abs(e.Z * m.M32),
            MathF.Abs(e.X * m.M13) + MathF.Abs(e.Y * m.M23) + MathF.Abs(e.Z * m.M33));
        return new(c - r, c + r);
    }
}

namespace Kuvra;

/// <summary>A tall building as the camera and the probes see it: an upright cylinder, metres.</summary>
/// <param name="Tope">World height of its top.</param>
public readonly record struct Obstructor(float X, float Z, float Tope, float Radio)
{
    /// <summary>Its middle on the ground.</summary>
    public Vector3 Pie => new(X, 0f, Z);

    /// <summary>Around a building's world box, with a little air above and beside it.</summary>
    public static Obstructor De(Bounds caja) =>
        new(caja.Center.X, caja.Center.Z, caja.Max.Y + 1f, MathF.Max(caja.Extents.X, caja.Extents.Z) + 0.6f);
}

using System.Runtime.Intrinsics;

namespace Kuvra.Engine;

/// <summary>Eight places side by side, to be worked on at once.</summary>
struct EightPlaces
{
    public Vector256<float> X, Y, Z;

    /// <summary>How far each lies along an axis.</summary>
    public readonly Vector256<float> Along(Vector3 axis) => X * axis.X + Y * axis.Y + Z * axis.Z;

    public void Set(int i, Vector3 place) => (X, Y, Z) = (X.WithElement(i, place.X), Y.WithElement(i, place.Y), Z.WithElement(i, place.Z));
}

/// <summary>Eight triangles side by side. What is left over at the end of a list has no size.</summary>
struct EightFaces
{
    public EightPlaces A, B, C;

    public void Set(int i, Vector3 a, Vector3 b, Vector3 c)
    {
        A.Set(i, a);
        B.Set(i, b);
        C.Set(i, c);
    }
}

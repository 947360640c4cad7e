using System.Runtime.CompilerServices;

namespace Kuvra.Engine;

/// <summary>Places and indices of a packed mesh, kept on this side for the <see cref="Sieve"/>, which reads them eight at a time.</summary>
sealed class MeshShape
{
    const int LANES = 8;

    public readonly float[] X, Y, Z;
    public readonly int[] Indices;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public MeshShape(ReadOnlySpan<PackedVertex> vertices, int[] indices)
    {
        (X, Y, Z) = (new float[vertices.Length + LANES], new float[vertices.Length + LANES], new float[vertices.Length + LANES]);
        for (int i = 0; i < vertices.Length; i++) (X[i], Y[i], Z[i]) = (vertices[i].Place.X, vertices[i].Place.Y, vertices[i].Place.Z);
        Indices = indices;
    }
}

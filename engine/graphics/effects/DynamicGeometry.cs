using System.Runtime.InteropServices;

namespace Kuvra.Engine;

/// <summary>One corner of a soft piece: particle, line or trail. The place is a bent world point, the colour a display colour.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct DynamicVertex(Vector3 position, Color color, Vector2 uv)
{
    public Vector3 Position = position;
    public Color Color = color;
    public Vector2 Uv = uv;
}

/// <summary>
/// Quads that are made anew for every picture. Each drawer adds its own in <see cref="Drawer.AddGeometry"/>; the renderer
/// sorts them among the other blended pieces, one draw for each drawer.
/// </summary>
public static class DynamicGeometry
{
    /// <summary>Quads that belong together: one material, one distance.</summary>
    internal struct Batch
    {
        public Material Material;
        public Vector3 Center;
        public int First, Count;   // vertices
    }

    static DynamicVertex[] vertices = new DynamicVertex[4096];
    static Batch[] batches = new Batch[64];
    static int used, batchCount;

    internal static ReadOnlySpan<DynamicVertex> Vertices => vertices.AsSpan(0, used);
    internal static ReadOnlySpan<Batch> Batches => batches.AsSpan(0, batchCount);

    internal static void Clear()
    {
        Array.Clear(batches, 0, batchCount);   // lets go of the materials
        used = batchCount = 0;
    }

    /// <summary>
    /// Room for so many quads of four corners each, in order around; both sides are seen. A triangle is a quad whose last
    /// two corners agree. Fill it before the next call. The centre, unbent, decides what lies in front of what.
    /// </summary>
    public static Span<DynamicVertex> Add(Material material, int quads, Vector3 center)
    {
        int first = used, count = quads * 4;
        if (count <= 0) return [];
        while (used + count > vertices.Length) Array.Resize(ref vertices, vertices.Length * 2);
        if (batchCount == batches.Length) Array.Resize(ref batches, batches.Length * 2);
        used += count;
        batches[batchCount++] = new Batch { Material = material, Center = center, First = first, Count = count };
        return vertices.AsSpan(first, count);
    }
}

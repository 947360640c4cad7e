/*
 * Reads a corner's look out of the mesh, with a default wherever an array is too short, and packs
 * it into the integers of a PackedVertex. The code that writes triangles compares these packed
 * values, so looks that round to the same bits can share a vertex. LooksFlat tells whether one
 * normal and one paint can serve a whole triangle while its corners differ in shade alone.
 */
using System.Runtime.CompilerServices;

namespace Kuvra.Engine;

// The look of a corner, and the bytes that it becomes.
sealed partial class MeshPacker
{
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    Color ColorAt(int i) => i < mesh.Colors.Length ? mesh.Colors[i] : Color.White;
    Vector3 NormalAt(int i) => i < mesh.Normals.Length ? mesh.Normals[i] : Vector3.UnitY;
    Vector2 UvAt(int i) => i < mesh.Uv.Length ? mesh.Uv[i] : default;

    /// <summary>Without a surface a mesh is plain trim.</summary>
    float SurfaceAt(int i) => i < mesh.Uv2.Length ? mesh.Uv2[i].X : Mesh.PLAIN;

    static MeshSurfaces SurfacesOf(Mesh mesh)
    {
        MeshSurfaces found = MeshSurfaces.Trim;
        foreach (Vector2 surface in mesh.Uv2)
        {
            // One such vertex decides for the whole mesh, whatever was found before it.
            if (surface.X is Mesh.GRASS or Mesh.ROUGH) return MeshSurfaces.Ground;
            if (surface.X != Mesh.PLAIN) found = MeshSurfaces.Mixed;
        }
        return found;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static float Brightest(in Color c) => float.MaxNative(c.R, float.MaxNative(c.G, c.B));

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool LooksFlat()
    {
        // The flat way puts a surface where a sheet's paint needs the alpha of each corner.
        if (use == MeshUse.Sheet) return false;
        foreach (int[] triangles in mesh.Submeshes)
            for (int i = 0; i + 2 < triangles.Length; i += 3)
            {
                int a = triangles[i], b = triangles[i + 1], c = triangles[i + 2];
                Vector3 n = NormalAt(a);
                if (Vector3.DistanceSquared(n, NormalAt(b)) > 1e-4f || Vector3.DistanceSquared(n, NormalAt(c)) > 1e-4f) return false;
                if (mesh.Colors.Length == 0) continue;
                Color ca = ColorAt(a), cb = ColorAt(b), cc = ColorAt(c);
                if (ca == cb && cb == cc) continue;
                if (!SameHue(ca, cb) || !SameHue(ca, cc)) return false;
            }
        return true;
    }

    static bool SameHue(in Color a, in Color b)
    {
        float ka = Brightest(a), kb = Brightest(b);
        // Near black the division below would blow up, so both must be about equally dark.
        if (ka <= 1e-4f || kb <= 1e-4f) return MathF.Abs(ka - kb) < 1e-3f;
        // Dividing by the brightest channel takes the shade out: (0.8, 0.4, 0.2) and (0.4, 0.2,
        // 0.1) both give (1, 0.5, 0.25).
        return MathF.Abs(a.R / ka - b.R / kb) < 0.02f && MathF.Abs(a.G / ka - b.G / kb) < 0.02f && MathF.Abs(a.B / ka - b.B / kb) < 0.02f;
    }

    /// <summary>
    /// The byte cast cuts off the sign bits, which would otherwise spill into the neighbours once
    /// shifted: -1 becomes -127, kept as 0x81.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Signed(float x) => (byte)float.ConvertToIntegerNative<int>(MathF.Round(float.ClampNative(x, -1f, 1f) * 127f));

    static uint Facing(Vector3 n) => Signed(n.X) | Signed(n.Y) << 8 | Signed(n.Z) << 16;
    /// <summary>
    /// Spreads 0 to 1 over the whole signed range: 0 gives -127, 0.5 gives 0, 1 gives 127.
    /// </summary>
    static uint Shade(float k) => Signed(Calc.Clamp01(k) * 2f - 1f) << 24;

    public static ulong Halves(float x, float y, float z, float w) =>
        BitConverter.HalfToUInt16Bits((Half)x) | (ulong)BitConverter.HalfToUInt16Bits((Half)y) << 16
        | (ulong)BitConverter.HalfToUInt16Bits((Half)z) << 32 | (ulong)BitConverter.HalfToUInt16Bits((Half)w) << 48;

    /// <summary>One corner as it stands, for meshes that change too often to be packed.</summary>
    public static PackedVertex Plain(Mesh mesh, int i, MeshUse use)
    {
        Color c = i < mesh.Colors.Length ? mesh.Colors[i] : Color.White;
        float last = use == MeshUse.Sheet ? c.A : i < mesh.Uv2.Length ? mesh.Uv2[i].X : Mesh.PLAIN;
        Vector3 normal = i < mesh.Normals.Length ? mesh.Normals[i] : Vector3.UnitY;
        // Full shade, because the paint holds this corner's own colour undivided.
        return new PackedVertex { Place = mesh.Positions[i], Facing = Facing(normal) | Shade(1f), Paint = Halves(c.R, c.G, c.B, last) };
    }
}

using System.Runtime.Intrinsics;

namespace Kuvra.Engine;

[Flags]
enum ItemFlags : byte { None = 0, Casts = 1, Visible = 2, Blends = 4, StoredNear = 8, StoredFar = 16, StoredNext = 32, Hides = 64 }

/// <summary>A piece of a mesh with its place: what is culled, sorted and drawn. Kept small, because every pass walks them all.</summary>
struct Item
{
    public Vector3 Center;
    public float Radius;
    public Vector3 Extent;
    public float Bend;
    public Vector4 LevelPixels;             // metres
    public int Bucket, Material, Record, Next;
    public ItemFlags Flags;

    /// <summary>The simplest level of detail that will do for pixels of so many metres; 0 is the full mesh.</summary>
    public readonly int LevelFor(float pixel) =>
        BitOperations.PopCount(Vector128.LessThanOrEqual(LevelPixels.AsVector128(), Vector128.Create(pixel)).ExtractMostSignificantBits());
}

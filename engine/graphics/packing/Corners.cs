using System.Runtime.CompilerServices;

namespace Kuvra.Engine;

/// <summary>
/// The corners of some triangles, with a number for each place where any of them stands: from there on everything about
/// neighbours is a matter of whole numbers. Simpler levels add places of their own behind the first ones.
/// </summary>
sealed class Corners
{
    /// <summary>Three vertices of the mesh for each triangle.</summary>
    public int[] Vertex = [];

    /// <summary>The place of each corner.</summary>
    public int[] Spot = [];

    public Vector3[] Places = new Vector3[256];
    public int SpotCount, FirstSpots;
    public Vector3 Min, Max;

    int[] table = new int[1024];

    public int Count => Vertex.Length;

    /// <summary>Takes other triangles. The object is used again and again, so that packing makes no garbage.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Take(Vector3[] places, int[] triangles)
    {
        Vertex = triangles;
        if (Spot.Length < triangles.Length) Spot = new int[Math.Max(triangles.Length, Spot.Length * 2)];
        int size = (int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(64, triangles.Length));
        if (table.Length < size) table = new int[size];
        Array.Clear(table, 0, size);
        SpotCount = 0;
        Min = new(float.MaxValue);
        Max = new(float.MinValue);
        for (int i = 0; i < triangles.Length; i++)
        {
            Vector3 p = places[triangles[i]];
            uint h = BitConverter.SingleToUInt32Bits(p.X) * 0x9E3779B1u ^ BitConverter.SingleToUInt32Bits(p.Y) * 0x85EBCA77u
                ^ BitConverter.SingleToUInt32Bits(p.Z) * 0xC2B2AE3Du;
            int at = (int)((h ^ (h >> 15)) & (uint)(size - 1));
            while (table[at] != 0 && Places[table[at] - 1] != p) at = (at + 1) & (size - 1);
            if (table[at] == 0)
            {
                table[at] = AddPlace(p) + 1;
                Min = Vector3.Min(Min, p);
                Max = Vector3.Max(Max, p);
            }
            Spot[i] = table[at] - 1;
        }
        FirstSpots = SpotCount;
    }

    public int AddPlace(Vector3 p)
    {
        if (SpotCount == Places.Length) Array.Resize(ref Places, SpotCount * 2);
        Places[SpotCount] = p;
        return SpotCount++;
    }
}

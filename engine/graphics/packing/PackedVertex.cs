using System.Runtime.InteropServices;

namespace Kuvra.Engine;

/// <summary>24 bytes of a vertex as the card reads them.</summary>
[StructLayout(LayoutKind.Sequential)]
struct PackedVertex
{
    public Vector3 Place;

    /// <summary>Normal in three signed bytes; the fourth is the shade of this corner.</summary>
    public uint Facing;

    /// <summary>Colour in three halves; the fourth is the surface id, or the opacity of a sheet.</summary>
    public ulong Paint;
}

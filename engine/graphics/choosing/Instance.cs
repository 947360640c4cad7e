using System.Runtime.InteropServices;

namespace Kuvra.Engine;

/// <summary>What the card reads for each piece that it draws.</summary>
[StructLayout(LayoutKind.Sequential)]
record struct Instance
{
    public Placement World;
    public ulong Tint;      // base colour
    public ulong Shine;     // emission and bend factor
    public uint Coat;       // metallic, smoothness, wet, takes shadows
    readonly uint unused;
    public ulong Lamps;     // eight numbers, 255 where there are no more

    public const uint SIZE = 80;

    public readonly float Bend => (float)BitConverter.UInt16BitsToHalf((ushort)(Shine >> 48));
}

/// <summary>Three rows that take a local point to the world.</summary>
[StructLayout(LayoutKind.Sequential)]
record struct Placement
{
    public Vector4 X, Y, Z;

    public Placement(in Matrix4x4 m)
    {
        X = new(m.M11, m.M21, m.M31, m.M41);
        Y = new(m.M12, m.M22, m.M32, m.M42);
        Z = new(m.M13, m.M23, m.M33, m.M43);
    }
}

/*
 * Holds the bytes that SendFrame of Passes copies whole into the uniform buffer at binding 0, so a
 * field added, moved or resized here needs the same change in the shader's block, or what follows
 * is read from the wrong place.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Kuvra.Engine;

[InlineArray(4)] struct Vectors4 { Vector4 first; }
[InlineArray(5)] struct Vectors5 { Vector4 first; }
[InlineArray(32)] struct Vectors32 { Vector4 first; }

/// <summary>The values that all programs share through a frame: the block "Frame" of common.glsl, member by member.</summary>
[StructLayout(LayoutKind.Sequential)]
struct FrameBlock
{
    public Matrix4x4 Eye;
    public Vector4 EyePlace, EyeAhead, Bend;
    public Vector4 Fog, FogRange;
    public Vector4 SkyLight, EquatorLight, GroundLight;
    public Vector4 SkyTop, SkyMiddle, SkyLow, SkyUnder, ToSun;
    public Vector4 MainPlace, MainColor, MainCone, MainReach;
    public Matrix4x4 MainView;
    public Vectors4 MapScale, MapShift, MapPlace;
    /// <summary>
    /// Together they fill sixteen bytes, so the next vector starts on a multiple of sixteen.
    /// </summary>
    public float SoftShadows, ShadowMaps, Reflections, MirrorReady;
    public Vector4 RoomMiddle, RoomHalf;
    public Vectors5 FillTo, FillColor;
    public Vectors32 LampPlace, LampColor, LampCone;
}

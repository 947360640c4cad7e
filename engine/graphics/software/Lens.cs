namespace Kuvra.Engine;

/// <summary>How a pass brings the world onto its pixels: the same as its vertex shaders do.</summary>
/// <param name="Bend">As the shaders have it; zero for a light, which sees the world unbent.</param>
/// <param name="Near">Of an eye, in metres. A light has none: its rays run side by side, and it sees both sides of a face.</param>
/// <param name="SetBack">Faces stand back by as much as they fall over so many pixels.</param>
readonly record struct Lens(Matrix4x4 ToClip, int Width, int Height, Vector4 Bend = default, float Near = 0f, float SetBack = 0f)
{
    public bool IsLight => Near == 0f;
}

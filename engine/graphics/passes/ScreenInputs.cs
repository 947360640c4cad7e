using System.Runtime.InteropServices;

namespace Kuvra.Engine;

/// <summary>What the passes of screen.glsl are told; see <see cref="PassInputs{T}"/>. Lengths in pixels are those of a picture of 1080 lines.</summary>
[StructLayout(LayoutKind.Sequential)]
struct ScreenInputs
{
    /// <summary>One step through the picture that is read: a texel, or for the focus a pixel.</summary>
    public Vector2 Step;

    // Miniature blur
    public float TexelsPerPixel, SamplesPerSide;
    public float BandCenter, BandClear;         // shares of the height: the middle of the sharp band, and half its width
    public float BlurRadius, BlurSoftness;      // pixels at the rim, and the power by which they grow

    // Grading
    public float Exposure, Contrast, Saturation, Glow;
    public Vector3 Filter;
    public float Opaque;                        // 1 on the window itself; 0 where alpha carries the brightness to the edges
    public Vector4 Shadows, Midtones, Highlights;   // w is added to all three channels
    public Vector3 VignetteColor;
    public float Vignette, VignetteSoftness;
    public float ToneBend;                      // where the tone curve begins

    /// <summary>Light below it does not glow; 0 after the first step.</summary>
    public float GlowThreshold;

    // Focus
    public float Blades;
    public float FocusDistance, FocusRadius;    // metres; pixels at the most
    public float Near, Far;
}

namespace Kuvra.Engine;

/// <summary>What the last frame cost. Times are milliseconds on the thread that draws.</summary>
public struct FrameStats
{
    public int Draws, Triangles, Instances, ShadowTriangles, BlendedTriangles;
    public double FollowMs, ShadowMs, SolidMs, BlendedMs, ScreenMs, GuiMs;
    public readonly double TotalMs => FollowMs + ShadowMs + SolidMs + BlendedMs + ScreenMs + GuiMs;
}

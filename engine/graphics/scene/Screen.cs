namespace Kuvra.Engine;

/// <summary>The window's inside in pixels. The whole of it is safe to draw on.</summary>
public static class Screen
{
    public static int Width = 1280, Height = 720;
    public static bool Upright => Height > Width;
    public static Rect SafeArea => new(0f, 0f, Width, Height);
}

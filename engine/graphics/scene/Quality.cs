namespace Kuvra.Engine;

/// <summary>What the game asks of the picture. The engine's plan for the machine it finds has the last word.</summary>
public static class Quality
{
    public static float ShadowDistance = 260f, RenderScale = 1f;
    public static int ShadowMapSize = 2048, Samples = 8, LightsPerObject = 8;
    public static bool SoftShadows = true, RealtimeReflections = true;
}

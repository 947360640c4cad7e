namespace Kuvra;

/// <summary>Sliders for light, haze and picture, for whoever tunes them.</summary>
public sealed class PanelLuz : Behaviour
{
    public bool visible, pausa;

    /// <summary>Once, when the program starts.</summary>
    public static void Bootstrap() { }
}

/*
 * Keeps the named colours and blends them: Claro and Oscuro both go through Mix, which limits the
 * share only at the top and hands a negative one on to Color.Lerp.
 */
namespace Kuvra;

/// <summary>The town's colours.</summary>
public static class Paleta
{
    public static readonly Color
        Menta = new(0.545f, 0.831f, 0.51f),
        Lavanda = new(0.541f, 0.631f, 0.796f),
        Violeta = new(0.494f, 0.388f, 0.686f),
        Magenta = new(0.914f, 0.196f, 0.702f),
        Coral = new(0.949f, 0.443f, 0.514f),
        Crema = new(1f, 0.937f, 0.686f),
        Celeste = new(0.588f, 0.902f, 1f),
        Turquesa = new(0.302f, 0.843f, 0.831f),
        Petroleo = new(0.204f, 0.435f, 0.416f),
        VerdeAgua = new(0.502f, 0.757f, 0.714f),
        VerdePal = new(0.706f, 0.831f, 0.812f),
        Hueso = new(0.945f, 0.941f, 0.933f),
        Carbon = new(0.251f, 0.231f, 0.235f),
        Gris = new(0.784f, 0.784f, 0.784f),
        Blanco = new(0.984f, 0.984f, 0.984f),
        Naranja = new(0.945f, 0.522f, 0.125f);

    /// <summary>What is not a number counts as 1.</summary>
    public static Color Mix(Color a, Color b, float t) => Color.Lerp(a, b, t <= 1f ? t : 1f);
    /// <summary>
    /// Blanco is a little below full white, so a pure white gets darker: 1 at k 0.5 gives 0.992.
    /// </summary>
    public static Color Claro(Color c, float k) => Mix(c, Blanco, k);
    /// <summary>
    /// Ends at Carbon, not at black, for k of 1 and more.
    /// </summary>
    public static Color Oscuro(Color c, float k) => Mix(c, Carbon, k);
}

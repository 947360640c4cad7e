namespace Kuvra;

// What stands on each block.
public static partial class GeneradorPueblo
{
    public static int ZonaDe(int gx, int gz, int radio) => Z_CASAS;

    /// <summary>Is a place along a street inside one of its crossings? The first and last cut are the ends of the town.</summary>
    public static bool EnBocacalle(float t, float[] cortes) => false;
}

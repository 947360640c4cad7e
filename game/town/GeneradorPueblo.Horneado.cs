namespace Kuvra;

// Thousands of small static pieces become a few large ones.
public static partial class GeneradorPueblo
{
    /// <summary>A preference of the machine; on unless somebody switched it off.</summary>
    public static bool HORNEAR => Prefs.GetInt("kuvra_hornear", 1) == 1;

    public static void HornearMallas(Node raiz) { }
}

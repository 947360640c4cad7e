namespace Kuvra;

// Streets, sidewalks, kerbs, dashes and zebra crossings.
public static partial class GeneradorPueblo
{
    public static Color TinteTierraCamino() => default;
    public static string TexTierraCamino(bool horizontal) => "tierra";
    public static void ConstruirCalleUnica(Node mundo, Material matCalle, Color tinteVereda, Material matLinea) { }
    public static void Alumbrado(Node mundo, bool soloHorizontal) { }
}

namespace Kuvra;

public static partial class GeneradorPueblo
{
    public static void SembrarFlores(Node mundo, int radio) => SembrarJardinesLowPoly(mundo);
    public static void SembrarJardinesLowPoly(Node mundo) { }
    public static int HashFlor(float x, float z, int extra) => 0;
    public static bool EnBloqueo(float x, float z, float margen) => false;
}

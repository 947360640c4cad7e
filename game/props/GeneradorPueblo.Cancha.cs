namespace Kuvra;

public static partial class GeneradorPueblo
{
    public static void CanchaLowPoly(Node parent, Vector3 center) { }
}

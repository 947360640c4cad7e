namespace Kuvra;

public static partial class KuvraLowPoly
{
    public static Node House(Node parent, Vector3 pos, float rotation, int seed, float scale) => new("Casa", parent, pos);
    public static Node Cabin(Node parent, Vector3 pos, float rotation, int seed, float scale) => new("Casa", parent, pos);
    public static void Window(Geometry g, Vector3 p, float w, float h, Quaternion q, bool shutters) { }
    public static void FranjaCuerpoCasa(Geometry g, float yArriba, float alto, float oscuro, Color pared, int superficie, float baseSomb, float altoSomb) { }
    public static bool SombraActivaPara(int style) => false;
}

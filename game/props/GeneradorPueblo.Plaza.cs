namespace Kuvra;

public static partial class GeneradorPueblo
{
    public static void PlazaLowPoly(Node parent, Vector3 center) { }
    public static void PisoUrbano(Node padre, string nombre, Vector3 pos, float ancho, float largo, string textura) { }
    public static void Fuente(Node padre, Vector3 pos) { }
    public static void CarritoHelados(Node padre, Vector3 pos) { }
}

namespace Kuvra;

public static partial class KuvraLowPoly
{
    public static Material? indMatBocaChimenea;

    public static Node IndPieza(string nombre, Node padre, Vector3 pos, Mesh malla, bool sombra) => new(nombre, padre, pos);
    public static void IndBarra(Geometry g, Vector3 a, Vector3 b, float grosor, Color col) { }
    public static void IndVentana(Geometry g, Vector3 p, float w, float h, Quaternion q) { }
    public static Material IndMatBocaChimenea() => indMatBocaChimenea ??= SurfaceMaterial;

    public static Node GalponLP(Node padre, Vector3 pos) => new("Galpon", padre, pos);
    public static Node ContenedorLP(Node padre, Vector3 pos, float rotY) => new("Contenedor", padre, pos);
    public static Node ChimeneaFabricaLP(Node padre, Vector3 pos) => new("Chimenea", padre, pos);
    public static Node GruaTorreLP(Node padre, Vector3 pos, int semilla, out float topeTorre)
    {
        topeTorre = 0f;
        return new("GruaTorre", padre, pos);
    }
}

namespace Kuvra;

// Traffic lights and street lamps.
public static partial class GeneradorPueblo
{
    public static int lumFrame = -1, lumContador;

    public static void Semaforo(Node parent, Vector3 pos) { }
    public static void MatsSemaforo() { }
    public static Node ColumnaAlumbrado(Node parent, Vector3 pos, bool calleEnX, float off) => new("PosteLuz", parent, pos);
    public static void HazDeLuz(Node parent, Vector3 posFoco) { }
    public static Node MeshLuz(string nombre, Node parent, Vector3 pos, Vector3 escala, Mesh malla, Material mat) => new(nombre, parent, pos);
    public static void CableTramo(Node padre, Vector3 a, Vector3 b, Material mat) { }
}

namespace Kuvra;

// Street furniture from block meshes.
public static partial class GeneradorPueblo
{
    public static void Tacho(Node padre, Vector3 pos) { }
    public static void Buzon(Node padre, Vector3 pos) { }
    public static void Hidrante(Node padre, Vector3 pos) { }
    public static void CartelCalle(Node padre, Vector3 pos, float rotY) { }
    public static void Maceta(Node padre, Vector3 pos, Color flor) { }
}

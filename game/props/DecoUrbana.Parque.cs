namespace Kuvra;

public static partial class DecoUrbana
{
    public static void Parque(Node padre, Vector3 centro, int semilla) { }
    public static void Banco(Node padre, Vector3 pos, float rotY) { }
    public static void Tobogan(Node padre, Vector3 pos, float rotY, Az r) { }
    public static void Hamaca(Node padre, Vector3 pos, float rotY) { }
    public static void Calesita(Node padre, Vector3 pos, Az r) { }
    public static void CanchaTenis(Node padre, Vector3 centro, float rotY) { }
}

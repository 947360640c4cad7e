namespace Kuvra;

// Farm and industrial structures.
public static partial class GeneradorPueblo
{
    public static void Garaje(Node padre, Vector3 pos, float rotY) { }
    public static void Silo(Node padre, Vector3 pos) { }
    public static void Galpon(Node padre, Vector3 pos) { }
    public static void TanqueAgua(Node padre, Vector3 pos) { }
    public static void Molino(Node padre, Vector3 pos) { }
    public static void ChimeneaFabrica(Node padre, Vector3 pos, bool humo) { }
    public static void GruaTorre(Node padre, Vector3 pos, int semilla) { }
    public static void Granero(Node padre, Vector3 pos, float rotY, int semilla) { }
    public static void PilaContenedores(Node padre, Vector3 pos, float rotY, int semilla) { }
    public static void Tranquera(Node padre, Vector3 pos, float rotY) { }
    public static void HumoAlto(Node chimenea) { }
}

namespace Kuvra;

// Planters, park lamps, corner shops.
public static partial class DecoUrbana
{
    public static void Cantero(Node padre, Vector3 pos, float rotY, int semilla) { }
    public static void Luminaria(Node padre, Vector3 pos) { }
    public static void Comercio(Node padre, Vector3 pos, float rotY, int semilla) { }
}

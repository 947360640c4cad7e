namespace Kuvra;

// Blocks of houses, offices and shops.
public static partial class GeneradorPueblo
{
    public static void Plaza(Node parent, Vector3 centro) { }
    public static void ManzanaEdificios(Node parent, Vector3 centro, float altoMin, float altoMax, int semilla) { }
    public static void ManzanaIglesia(Node parent, Vector3 centro) { }
    public static void Cancha(Node parent, Vector3 centro) { }
    public static void ManzanaComercial(Node parent, Vector3 centro, int semilla) { }
    public static void Club(Node parent, Vector3 centro) { }
    public static void ManzanaCasas(Node parent, Vector3 centro, int semilla, bool borde) { }
}

namespace Kuvra;

// Industry, fields, farms and the blocks by the water.
public static partial class GeneradorPueblo
{
    public static void ManzanaIndustrial(Node parent, Vector3 centro, int variante) { }
    public static void Campo(Node parent, Vector3 centro) { }
    public static void Chacra(Node parent, Vector3 centro, int semilla) { }
    public static void Ribera(Node parent, Vector3 centro, int semilla) { }
    public static void Costanera(Node parent, Vector3 centro, int gx, int gz) { }
    public static void Playon(Node parent, Vector3 centro, int semilla) { }
}

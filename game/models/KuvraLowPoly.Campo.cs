namespace Kuvra;

// Windmill and barn.
public static partial class KuvraLowPoly
{
    public static Node MolinoLP(Node parent, Vector3 pos) => new("Molino", parent, pos);
    public static Node GraneroLP(Node parent, Vector3 pos, float rotY, int semilla) => new("Granero", parent, pos);
    public static Mesh? MallaGranero(int semilla) => null;
}

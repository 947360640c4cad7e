namespace Kuvra;

// Landmark kit, church, log cabin.
public static partial class KuvraLowPoly
{
    public static readonly Dictionary<Color, Material> singTintes = [];

    public static void SingCaras(Geometry g, int caras, Vector3 centro, Vector3 tam, Color col) { }
    public static void SingPanel(Geometry g, Vector3 centro, float w, float h, Quaternion q, Color col) { }
    public static void SingOjiva(Geometry g, Vector3 piso, float w, float h, float punta, Quaternion q, Color col) { }
    public static void SingPrisma(Geometry g, int lados, bool tapa, bool piso, Vector3 centroBase, float alto, float rBase, float rTope, Color col, float faseGrados) { }
    public static void SingDisco(Geometry g, int lados, Vector3 centro, float radio, float faseGrados, Color col) { }
    public static Material SingMatTinte(Color col) => SurfaceMaterial;
    public static void SingSinSombra(Node objeto)
    {
        if (objeto.Get<MeshDrawer>() is { } dibujo) dibujo.Shadows = ShadowMode.Off;
    }

    public static Node IglesiaLP(Node parent, Vector3 pos) => new("Iglesia", parent, pos);
    public static Node CabaniaLP(Node parent, Vector3 pos, float rotY, int semilla) => new("Casa", parent, pos);
    public static void SingVentanaCabania(Geometry g, Vector3 centro, Quaternion q, Color marco, Color vidrio) { }
}

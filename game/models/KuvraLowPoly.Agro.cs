namespace Kuvra;

public static partial class KuvraLowPoly
{
    public static Material? agroTinteTorreTanque, agroTinteCuba, agroTinteTapa, agroTinteTorreMolino, agroTinteAspa;
    public static readonly Material?[] tqBlenderMatTorre = new Material?[2], tqBlenderMatCuba = new Material?[2], tqBlenderMatTapa = new Material?[2];

    public static readonly Color[] tqBlenderTinteTorre = [new(0.66f, 0.50f, 0.36f), new(0.58f, 0.62f, 0.68f)];
    public static readonly Color[] tqBlenderTinteCuba = [new(0.47f, 0.68f, 0.91f), new(0.60f, 0.82f, 0.72f)];
    public static readonly Color[] tqBlenderTinteTapa = [new(0.87f, 0.36f, 0.26f), new(0.30f, 0.55f, 0.85f)];

    public static Material AgroTinte(ref Material? slot, string nombre, Color c) => slot ??= SurfaceMaterial;
    public static Color AgroCompensar(Color deseado, Color tinte) => deseado;
    public static Node AgroPieza(string nombre, Node padre, Vector3 pos, Mesh malla, bool sombra) => new(nombre, padre, pos);
    public static void AgroPrisma(Geometry g, int lados, bool tapaArriba, bool tapaAbajo, Vector3 c, float alto, float rBase, float rTope, Color col, float fase) { }
    /// <summary>A square bar between two points.</summary>
    public static void AgroBarra(Geometry g, Vector3 a, Vector3 b, float grosor, Color col)
    {
        float largo = Vector3.Distance(a, b);
        if (largo >= 0.0001f) g.Box((a + b) / 2f, new(grosor, largo, grosor), col, Turn.UpTo(b - a));
    }
    public static void AgroPerfilL(Geometry g, Vector3 a, Vector3 fin, float ala, float esp, float fx, float fz, Color col) { }
    public static void AgroAro(Geometry g, float rIn, float rOut, float y0, float y1, int n, Color col) { }
    public static void AgroCara(Geometry g, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 afuera, Color col) { }
    public static void AgroTri(Geometry g, Vector3 a, Vector3 b, Vector3 c, Vector3 afuera, Color col) { }

    public static Node SiloLP(Node parent, Vector3 pos) => new("Silo", parent, pos);
    public static Node TanqueAguaLP(Node parent, Vector3 pos) => new("TanqueAgua", parent, pos);
    public static bool TanqueAguaBlender(Node t, Vector3 pos) => false;
}

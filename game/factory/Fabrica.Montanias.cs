namespace Kuvra;

/// <summary>Faceted mountains for the horizon.</summary>
public static partial class Fabrica
{
    public static Node MontaniaGO(string nombre, Node? padre, int semilla, int nivel, Vector3 pos, float radio, float alto, Color roca, Color bruma, float falda) =>
        Vacio(nombre, padre, pos);

    public static Mesh MeshMontaniaNatural(int semilla, int seg, int anillos, float radio, float alto, Color roca, float nieve, float mezclaBruma, Color bruma,
        bool conTextura, Vector3 dirSol, float falda) => new("Montania");

    public static float AlturaMacizo(float x, float z, float[] px, float[] pz, float[] ph, float[] pr, int n, float radio) => 0f;
    public static float AlturaEstribaciones(float x, float z, float[] eax, float[] eaz, float[] ebx, float[] ebz, float[] eh, int ne, float ancho) => 0f;
    public static void TriMont(List<Vector3> v, List<Color> col, List<Vector2> uvs, List<int> tris, Vector3 a, Vector3 b, Vector3 c, Vector2 ua, Vector2 ub, Vector2 uc, Color color) { }
    public static Vector2 UvMont(Vector3 p, float alto) => default;
    public static Vector3 DirSolEscena() => default;
    public static float HashM(int a, int b) => 0f;
}

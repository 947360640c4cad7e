namespace Kuvra;

public static partial class KuvraLowPoly
{
    public static readonly Dictionary<Mesh, int> trisArbol = [];
    public static readonly Dictionary<string, List<Mesh>> partesArbol = [];
    public static readonly HashSet<string> avisosArbol = [];

    public static Node Tree(Node parent, Vector3 pos, int species, int seed, float scale) => new("Arbol", parent, pos);
    public static bool ArbolBlender(Node parent, Vector3 pos, int species, int seed, float scale, out Node? go)
    {
        go = null;
        return false;
    }
    public static Mesh MallaArbolLejos(int type, int variant, int seed, out bool deBlender)
    {
        deBlender = false;
        return MallaArbolCodigo(type, variant);
    }
    public static Mesh MallaArbolCodigo(int type, int variant) => new("LP_tree_v1_" + type + "_" + variant);
    public static Mesh? ParteArbol(string tipo, int preferida, string parte, int topeTris, bool exigirLegible) => null;
    public static int TrisDeMalla(Mesh malla) => malla.TriangleCount;
    public static string? TipoArbolBlender(int type, int seed) => null;
    public static uint MezclaArbol(int seed) => 0u;
}

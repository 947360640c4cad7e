using static Kuvra.Trozo;

namespace Kuvra;

// The trees of the town and of the far slopes: from the catalogue where it has light ones, else built here.
public static partial class KuvraLowPoly
{
    const int ROBLE = 0, ABEDUL = 1, MANZANO = 2, PINO = 3, CEREZO = 4, OTRO_PINO = 5, ESPECIES_ARBOL = 6;
    const int TOPE_TRIS_ARBOL = 1800, TOPE_TRIS_LEJOS = 220;   // a forest merges hundreds of far trees

    public static readonly Dictionary<Mesh, int> trisArbol = [];
    public static readonly Dictionary<string, List<Mesh>> partesArbol = [];
    public static readonly HashSet<string> avisosArbol = [];

    public static Node Tree(Node parent, Vector3 pos, int species, int seed, float scale) =>
        ArbolBlender(parent, pos, species, seed, scale, out Node? go)
            ? go!
            : PonerArbol(parent, pos, MallaArbolCodigo(Calc.Repeat(species, ESPECIES_ARBOL), seed & 3), seed, scale);

    public static bool ArbolBlender(Node parent, Vector3 pos, int species, int seed, float scale, out Node? go)
    {
        go = null;
        if (TipoArbolBlender(Calc.Repeat(species, ESPECIES_ARBOL), seed) is not { } tipo) return false;
        if (ParteArbol(tipo, VariantePreferida(seed), "unico", TOPE_TRIS_ARBOL, exigirLegible: false) is not { } malla) return false;
        go = PonerArbol(parent, pos, malla, seed, scale);
        return true;
    }

    static Node PonerArbol(Node parent, Vector3 pos, Mesh malla, int seed, float scale)
    {
        Node arbol = Place("Arbol", parent, pos, malla);
        arbol.LocalScale = new(scale);
        arbol.LocalRotation = GiroArbol(seed);
        return arbol.Tragable("Arbol");
    }

    static Quaternion GiroArbol(int seed) => Turn.Yaw(37f * (seed & 3));

    /// <summary>A tree for the far slopes: the light model of the catalogue, or the code tree.</summary>
    public static Mesh MallaArbolLejos(int type, int variant, int seed, out bool deBlender)
    {
        Mesh? malla = ParteArbol(TipoArbolBlender(type, seed), VariantePreferida(seed), "lejos", TOPE_TRIS_LEJOS, exigirLegible: true);
        deBlender = malla != null;
        return malla ?? MallaArbolCodigo(type, variant);
    }

    public static Mesh MallaArbolCodigo(int type, int variant) => Cached($"LP_tree_v1_{type}_{variant}", g =>
    {
        Color tronco = Rgb(0.36, 0.29, 0.20);
        Color copa = type == CEREZO ? Rgb(1, 0.43, 0.69) : Rgb(0.17 + 0.04 * variant, 0.83 + 0.02 * variant, 0.43);
        g.Poner(
            Sup(Superficie.Liso),
            Cubo(0, 1.25, 0,  0.21, 2.5, 0.23,  tronco));   // trunk
        if (type != ABEDUL) g.Poner(Cubo(0.32, 2.15, 0,  0.13, 1.3, 0.15,  tronco, gz: -32));   // branch: a slim crown would not hold it
        switch (type)
        {
            case ABEDUL:
                g.Poner(Copa(variant, 7,  0, 3.15, 0,  0.78, 2.1, 0.8,  copa));   // crown
                break;
            case PINO or OTRO_PINO:
                for (int i = 0; i < 3; i++)
                {
                    Vector3 centro = V(0.06 * Calc.Sin(variant + i), 2.5 + 0.8 * i, 0), radios = V(1.15 - 0.25 * i, 1.15, 1.15 - 0.25 * i);
                    g.Crown(centro, radios, copa * (0.94f + 0.045f * i), seed: variant + i, sides: 6, conifer: true);
                }
                break;
            default:
                g.Poner(
                    //       seed, sides  centre                                                           radii
                    Copa(    variant, 7,  0,                                 2.9,                   0,     1.25, 1.45, 1.15,  copa),            // crown
                    Copa(variant + 1, 7,  (variant & 1) == 0 ? 0.68 : -0.68, 3.55 + 0.09 * variant, 0.18,  0.88, 0.85, 0.8,   copa * 1.03f));   // top
                break;
        }
    });

    /// <summary>
    /// A part of a catalogue tree that is light enough for its purpose. Too heavy ones are reported once and left out; a
    /// tree without any part left is built in code.
    /// </summary>
    /// <param name="exigirLegible">The mesh will be merged into others. All our meshes allow that.</param>
    public static Mesh? ParteArbol(string? tipo, int preferida, string parte, int topeTris, bool exigirLegible)
    {
        if (tipo == null || !HayTipoBlender(tipo)) return null;
        string clave = tipo + "|" + parte;
        if (!partesArbol.TryGetValue(clave, out var mallas))
        {
            partesArbol[clave] = mallas = [];
            foreach (var (_, partes) in tiposBlender![tipo].variantes.OrderBy(v => v.Key))
            {
                if (!partes.TryGetValue(parte, out var pieza) || !pieza.malla.Alive()) continue;
                int tris = TrisDeMalla(pieza.malla);
                if (tris <= topeTris) mallas.Add(pieza.malla);
                else if (avisosArbol.Add(pieza.malla.Name))
                    Log.Warning($"[ArbolesBlender] se ignora {pieza.malla.Name}: {tris} tris > tope {topeTris} (sale el arbol por codigo)");
            }
        }
        return mallas.Count == 0 ? null : mallas[Calc.Repeat(preferida, mallas.Count)];
    }

    public static int TrisDeMalla(Mesh malla)
    {
        if (!trisArbol.TryGetValue(malla, out int tris)) trisArbol[malla] = tris = malla.TriangleCount;
        return tris;
    }

    /// <summary>Pines come from the catalogue for every second tree only: the code tree beside them keeps a forest lively.</summary>
    public static string? TipoArbolBlender(int type, int seed) => type switch
    {
        ROBLE => "arbol_roble",
        ABEDUL => "arbol_abedul",
        MANZANO => "arbol_manzano",
        PINO or OTRO_PINO => (MezclaArbol(seed) & 1) == 1 ? "arbol_pino" : null,
        CEREZO => "arbol_cerezo",
        _ => null,
    };

    static int VariantePreferida(int seed) => (int)(MezclaArbol(seed) >> 1 & 1);

    public static uint MezclaArbol(int seed)
    {
        unchecked
        {
            uint x = (uint)seed + 2654435769u;
            x = (x ^ (x >> 16)) * 2146121005u;
            x = (x ^ (x >> 15)) * 2221713035u;
            return x ^ (x >> 16);
        }
    }
}

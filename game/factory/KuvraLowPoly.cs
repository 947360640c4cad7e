namespace Kuvra;

/// <summary>
/// The low-poly kit: one material for the whole town, one way of placing a mesh, one mesh cache for the whole run. The
/// model makers are the other files of this class.
/// </summary>
public static partial class KuvraLowPoly
{
    /// <summary>True: the low-poly town. False, set by a start option before the first town: the block-built one.</summary>
    public static bool Activo = true;

    // What may come from the catalogue of imported models
    public static bool EdificiosBlender = true, ArbolesBlender = true, AutosBlender = true;

    /// <summary>Houses get a dark strip below their eaves, those of this style only.</summary>
    public static bool SombraContacto = true;
    public static int SOMBRA_SOLO_ESTILO = 1;

    // Computed, not stored: tables in other files of this class use them, and nothing fixes the order in which those start.
    public static Color Trim => new(0.98f, 0.98f, 1f);

    /// <summary>Whatever has this colour, or a darker or lighter copy, becomes glass.</summary>
    public static Color Glass => new(0.19f, 0.29f, 0.32f);

    /// <summary>Likewise metal.</summary>
    public static Color Iron => new(0.22f, 0.25f, 0.25f);
    public static Color[] Walls => Comun.Paredes;
    public static Color[] Roofs => Comun.Techos;

    static class Comun
    {
        public static readonly Color[] Paredes =
        [
            new(0.91f, 0.86f, 0.73f), new(0.64f, 0.76f, 0.65f), new(0.55f, 0.71f, 0.79f),
            new(0.83f, 0.59f, 0.49f), new(0.80f, 0.77f, 0.71f), new(0.88f, 0.76f, 0.56f),
        ];
        public static readonly Color[] Techos =
        [
            new(0.27f, 0.34f, 0.40f), new(0.57f, 0.32f, 0.25f), new(0.25f, 0.29f, 0.34f),
            new(0.33f, 0.40f, 0.40f), new(0.43f, 0.34f, 0.38f), new(0.30f, 0.38f, 0.43f),
        ];
        public static readonly Dictionary<string, Mesh> Mallas = [];
        public static readonly Stack<Geometry> Libres = [];
    }

    static Material? surfaceMaterial;

    /// <summary>The one material of the low-poly town; each vertex says which surface it is. Copy it for a tinted variant.</summary>
    public static Material SurfaceMaterial
    {
        get
        {
            if (surfaceMaterial.Alive()) return surfaceMaterial;
            var m = new Material(Shader.Find("Kuvra/LowPolySurface")!) { Name = "LP_RevoqueMaderaCubiertaRoca" };
            m.SetTexture("_GrassMap", Fabrica.TexIA("pasto") ?? Texture.White);
            m.SetTexture("_EarthMap", Fabrica.TexIA("tierra") ?? Texture.White);
            m.SetTexture("_BaseMap", Assets.Load<Texture>("Texturas/PulidoMundoV1/arquitectura_atlas")
                ?? Assets.Load<Texture>("Texturas/Lookdev/materiales_lowpoly_v3") ?? Texture.White);
            m.BaseColor = Color.White;
            m.Smoothness = 0.13f;
            return surfaceMaterial = m;
        }
    }

    public static Node Place(string name, Node? parent, Vector3 pos, Mesh? mesh)
    {
        Node n = Fabrica.Vacio(name, parent, pos);
        n.Add<MeshDrawer>().With(mesh, SurfaceMaterial);
        return n;
    }

    /// <summary>The mesh under this key, built on the first request. The key holds everything that shapes it.</summary>
    public static Mesh Cached(string key, Action<Geometry> create)
    {
        if (Comun.Mallas.TryGetValue(key, out var malla) && malla.Alive()) return malla;
        return Comun.Mallas[key] = Armar(key, create);
    }

    /// <summary>A new mesh that no cache holds.</summary>
    public static Mesh Armar(string nombre, Action<Geometry> create)
    {
        // One mesh may ask for another while it is built.
        Geometry g = Comun.Libres.Count > 0 ? Comun.Libres.Pop() : new();
        create(g);
        Mesh malla = g.Finish(nombre);
        g.Vaciar();
        Comun.Libres.Push(g);
        return malla;
    }

    /// <summary>The kit's hash for every seeded choice: a well-mixed number, never negative.</summary>
    public static int Mezclar(int x)
    {
        uint h = (uint)x;
        h ^= h >> 16;
        h *= 0x7FEB352Du;
        h ^= h >> 15;
        h *= 0x846CA68Bu;
        return (int)((h ^ (h >> 16)) & 0x7FFFFFFFu);
    }

    /// <summary>A colour as part of a cache key.</summary>
    internal static string Hex(Color c) => $"{Byte(c.R):X2}{Byte(c.G):X2}{Byte(c.B):X2}";
    static int Byte(float x) => Calc.Round(Calc.Clamp01(x) * 255f);
}

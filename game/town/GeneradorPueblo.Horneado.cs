using System.Text;

namespace Kuvra;

// Thousands of small static pieces become a few large ones. Pieces merge when they lie in one cell of the ground and their
// materials differ in nothing but the colour, which moves into the vertices.
public static partial class GeneradorPueblo
{
    const float CELDA_HORNEADO = 40f;   // metres
    const int YA_GRANDE = 10_000;       // vertices: a forest or a dirt road gains nothing, and would only be there twice
    const int DA_SOMBRA = 1, RECIBE_SOMBRA = 2;
    const int COLA_TRANSPARENTE = 3000;

    /// <summary>Pieces that become one mesh.</summary>
    public sealed class LoteHorneado(string firma, Material representante, int flags, bool fundirColor)
    {
        public readonly string firma = firma;
        public readonly Material representante = representante;
        public readonly int flags = flags;
        public readonly bool fundirColor = fundirColor;
        public readonly List<MeshDrawer> piezas = [];
    }

    /// <summary>Where a batch lies and what it is made of.</summary>
    public readonly record struct ClaveLote(string Firma, int X, int Z, int Flags);

    /// <summary>Flat static pieces that gather under one node; exact names.</summary>
    public static readonly string[] EstaticosCombinables =
    [
        "Pasto", "Horizonte", "Montania", "MontaniaChica", "CalleH", "CalleV", "CalleUnica", "LineaCalle", "VeredaH1", "VeredaH2",
        "VeredaV1", "VeredaV2", "Vereda1", "Vereda2", "Cordon", "SenderoPlaza", "PisoPlaza", "SendaX", "SendaZ", "Cinturon",
    ];

    /// <summary>What the merging of the last town made; freed by the next one.</summary>
    public static readonly List<Mesh> mallasCombinadas = [];
    public static readonly List<Material> materialesHorneados = [];

    static readonly Dictionary<Texture, int> idTexturas = [];
    static readonly Dictionary<Material, int> idMateriales = [];

    /// <summary>Signatures by material: a town shares few of them among thousands of pieces.</summary>
    static readonly Dictionary<Material, (string? firma, bool fundir)> firmas = [];

    /// <summary>A preference of the machine; on unless somebody switched it off.</summary>
    public static bool HORNEAR => Prefs.GetInt("kuvra_hornear", 1) == 1;

    public static bool EsCombinable(string nombre) => Array.IndexOf(EstaticosCombinables, nombre) >= 0;

    /// <summary>Gathers the flat pieces of the town under one node.</summary>
    public static void CompactarEstaticos(Node mundo)
    {
        SoltarHorneado();
        var estatico = Fabrica.Vacio("PuebloEstatico", mundo, Vector3.Zero);
        for (int i = mundo.ChildCount - 1; i >= 0; i--)
            if (mundo[i] != estatico && EsCombinable(mundo[i].Name)) mundo[i].SetParent(estatico, keepWorld: true);
    }

    /// <summary>Frees what merging left of the last town.</summary>
    public static void SoltarHorneado()
    {
        foreach (Mesh m in mallasCombinadas) m.Destroy();
        mallasCombinadas.Clear();
        foreach (Material m in materialesHorneados) m.Destroy();
        materialesHorneados.Clear();
    }

    /// <summary>What must agree for two materials to share a mesh; none when a material cannot be merged at all.</summary>
    public static string? FirmaHorneable(Material m, out bool fundirColor)
    {
        fundirColor = false;
        string shader = m.Shader.Name;
        if (m.Queue >= COLA_TRANSPARENTE)
        {
            if (shader != "Kuvra/UnlitCurvo") return null;
            if (!idMateriales.TryGetValue(m, out int id)) idMateriales[m] = id = idMateriales.Count + 1;
            return "TR|" + shader + "|" + id;
        }
        if (shader is not ("Kuvra/VoxelVC" or "Kuvra/LowPolySurface")) return null;
        if (m.Has("_FuerzaVC") && MathF.Abs(m.GetFloat("_FuerzaVC") - 1f) > 0.001f) return null;

        fundirColor = true;
        var sb = new StringBuilder(shader).Append('|').AppendJoin(',', m.Keywords.Order(StringComparer.Ordinal)).Append("|q").Append(m.Queue);
        foreach (string textura in (ReadOnlySpan<string>)["_BaseMap", "_BumpMap", "_GrassMap", "_EarthMap"])
            AgregarTexFirma(sb, m, textura);
        foreach (string numero in (ReadOnlySpan<string>)["_Metallic", "_Smoothness", "_BumpFuerza"])
            if (m.Has(numero)) sb.Append('|').Append(numero).Append(m.GetFloat(numero).ToString("0.000"));
        // A wet street, a lawn and a mirror are switches of the same shader.
        foreach (string interruptor in (ReadOnlySpan<string>)["_WetSurface", "_GrassSurface", "_ReflectiveGlass"])
            if (m.Has(interruptor)) sb.Append('|').Append(m.GetFloat(interruptor).ToString("0.000"));
        if (m.Has("_EmissionColor")) sb.Append("|e").Append(m.EmissionColor);
        return sb.ToString();
    }

    public static void AgregarTexFirma(StringBuilder sb, Material m, string prop)
    {
        if (!m.Has(prop)) return;
        Texture t = m.GetTexture(prop);
        if (!idTexturas.TryGetValue(t, out int id)) idTexturas[t] = id = idTexturas.Count + 1;
        sb.Append('|').Append(prop).Append(id).Append(m.GetTextureScale(prop));
    }

    public static void RecolectarHorneables(Node nodo, Dictionary<ClaveLote, LoteHorneado> lotes, float celda)
    {
        foreach (Node n in nodo)
        {
            // What moves, can be swallowed or throws particles stays as it is, with all below it.
            if (!n.Active || n.Get<Behaviour>() != null || n.Get<Particles>() != null) continue;
            if (n.Get<MeshDrawer>() is { Enabled: true, Bend: 1f, MoreMaterials.Length: 0 } d
                && d.Mesh.Alive() && d.Material.Alive() && n.Get<Light>() == null)
                Juntar(d, d.Material);
            RecolectarHorneables(n, lotes, celda);
        }

        void Juntar(MeshDrawer d, Material m)
        {
            if (d.Mesh!.VertexCount > YA_GRANDE) return;
            if (!firmas.TryGetValue(m, out var f)) firmas[m] = f = (FirmaHorneable(m, out bool fundir), fundir);
            if (f.firma == null) return;
            Vector3 c = d.WorldBounds.Center;
            int flags = (d.Shadows != ShadowMode.Off ? DA_SOMBRA : 0) | (d.ReceiveShadows ? RECIBE_SOMBRA : 0);
            var clave = new ClaveLote(f.firma, Calc.Floor(c.X / celda), Calc.Floor(c.Z / celda), flags);
            if (!lotes.TryGetValue(clave, out LoteHorneado? lote)) lotes[clave] = lote = new(f.firma, m, flags, f.fundir);
            lote.piezas.Add(d);
        }
    }

    public static void HornearMallas(Node raiz)
    {
        idTexturas.Clear();
        idMateriales.Clear();
        firmas.Clear();
        var lotes = new Dictionary<ClaveLote, LoteHorneado>();
        RecolectarHorneables(raiz, lotes, CELDA_HORNEADO);
        LoteHorneado[] hornear = [.. lotes.Values.Where(l => l.piezas.Count > 1)];

        // World matrices are cached on first use: read them all here, then merge on every core.
        Matrix4x4 aRaiz = raiz.ToLocal;
        var partes = new (Mesh malla, Matrix4x4 lugar, Color tinte)[hornear.Length][];
        for (int k = 0; k < hornear.Length; k++)
        {
            bool fundir = hornear[k].fundirColor;
            Color Tinte(MeshDrawer d) => fundir ? d.Material!.BaseColor.ToLinear() : Color.White;
            partes[k] = [.. hornear[k].piezas.Select(d => (d.Mesh!, d.Node.ToWorld * aRaiz, Tinte(d)))];
        }
        var mallas = new Mesh[hornear.Length];
        Parallel.For(0, hornear.Length, k => mallas[k] = Fundir("LP_horneado_" + k, partes[k]));

        var blancos = new Dictionary<string, Material>();
        int piezas = 0;
        for (int k = 0; k < hornear.Length; k++)
        {
            LoteHorneado lote = hornear[k];
            Material mat = lote.representante;
            if (lote.fundirColor && !blancos.TryGetValue(lote.firma, out mat!))
            {
                mat = new Material(lote.representante) { Name = "MatHorneado_" + blancos.Count, BaseColor = Color.White };
                blancos[lote.firma] = mat;
                materialesHorneados.Add(mat);
            }
            ShadowMode sombra = (lote.flags & DA_SOMBRA) != 0 ? ShadowMode.On : ShadowMode.Off;
            new Node("Horneado_" + k, raiz).Add<MeshDrawer>().With(mallas[k], mat, sombra)
                .ReceiveShadows = (lote.flags & RECIBE_SOMBRA) != 0;
            mallasCombinadas.Add(mallas[k]);
            foreach (MeshDrawer d in lote.piezas) d.DestroyNow();
            piezas += lote.piezas.Count;
        }
        firmas.Clear();   // holds on to no material of this town
        Log.Info($"[PERF] horneado: {piezas} renderers -> {hornear.Length} mallas, {blancos.Count} materiales");
    }

    /// <summary>One mesh from many, each with its tint in the vertex colours.</summary>
    static Mesh Fundir(string nombre, (Mesh malla, Matrix4x4 lugar, Color tinte)[] partes)
    {
        int vertices = 0, indices = 0;
        bool conUv = false, conUv2 = false;
        foreach (var (m, _, _) in partes)
        {
            vertices += m.VertexCount;
            indices += m.TriangleCount * 3;
            conUv |= m.Uv.Length > 0;
            conUv2 |= m.Uv2.Length > 0;
        }
        var p = new Vector3[vertices];
        var n = new Vector3[vertices];
        var c = new Color[vertices];
        var uv = new Vector2[conUv ? vertices : 0];
        var uv2 = new Vector2[conUv2 ? vertices : 0];
        var t = new int[indices];
        int v = 0, i = 0;
        foreach (var (m, lugar, tinte) in partes)
        {
            Matrix4x4.Invert(lugar, out Matrix4x4 inversa);
            Matrix4x4 paraNormales = Matrix4x4.Transpose(inversa);
            bool espejo = lugar.GetDeterminant() < 0f;
            for (int k = 0; k < m.Positions.Length; k++)
            {
                p[v + k] = Vector3.Transform(m.Positions[k], lugar);
                n[v + k] = k < m.Normals.Length ? Vector3.TransformNormal(m.Normals[k], paraNormales).Unit() : Vector3.UnitY;
                Color propio = k < m.Colors.Length ? m.Colors[k] : Color.White;
                c[v + k] = new(propio.R * tinte.R, propio.G * tinte.G, propio.B * tinte.B, propio.A);
            }
            if (m.Uv.Length == m.VertexCount) m.Uv.CopyTo(uv, v);
            if (m.Uv2.Length == m.VertexCount) m.Uv2.CopyTo(uv2, v);
            foreach (int[] lista in m.Submeshes)
                for (int k = 0; k + 2 < lista.Length; k += 3)
                {
                    t[i++] = v + lista[k];
                    t[i++] = v + lista[espejo ? k + 2 : k + 1];
                    t[i++] = v + lista[espejo ? k + 1 : k + 2];
                }
            v += m.VertexCount;
        }
        return new Mesh(nombre) { Positions = p, Normals = n, Colors = c, Uv = uv, Uv2 = uv2, Triangles = t }.RecalculateBounds();
    }
}

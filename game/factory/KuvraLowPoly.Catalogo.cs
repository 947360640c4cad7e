namespace Kuvra;

/// <summary>
/// The optional catalogue of imported models. Their pieces are found by name, TYPE_part_variant, and a whole model is
/// stacked from a base, any number of floors and a roof. Of a piece only the mesh counts: neither its place in the file
/// nor its material. Without a catalogue every maker builds its own mesh.
/// </summary>
public static partial class KuvraLowPoly
{
    public sealed class TipoBlender
    {
        public string nombre = "";

        /// <summary>Variant number, then part name.</summary>
        public readonly Dictionary<int, Dictionary<string, PiezaBlender>> variantes = [];

        /// <summary>Variant numbers in order; they may have gaps.</summary>
        internal int[] orden = [];
    }

    public sealed class PiezaBlender
    {
        public Mesh malla = null!;

        /// <summary>Top of the mesh: where the next part goes.</summary>
        public float alto;
    }

    static Dictionary<string, TipoBlender>? tiposBlender;
    static readonly Dictionary<string, Mesh> cacheApilados = [];
    static readonly List<string> disponiblesTmp = new(8);

    /// <summary>Walks the folders once a run.</summary>
    public static void CargarTiposBlender()
    {
        if (tiposBlender != null) return;
        tiposBlender = [];
        var mallas = new List<MeshDrawer>();
        foreach (string carpeta in (string[])["Modelos/Edificios", "Modelos/Entorno", "Modelos/Vehiculos"])
            foreach (Template plantilla in Assets.LoadFolder(carpeta))
            {
                Node muestra = plantilla.Make();
                mallas.Clear();
                muestra.CollectTree(mallas);
                foreach (MeshDrawer d in mallas)
                    if (d.Mesh.Alive()) Anotar(d.Node.Name, d.Mesh);
                muestra.DestroyNow();
            }
        foreach (TipoBlender tipo in tiposBlender.Values) tipo.orden = [.. tipo.variantes.Keys.Order()];
    }

    /// <summary>Forgets the catalogue and all that was made of it: the next question walks the folders again.</summary>
    public static void ReiniciarCacheBlender()
    {
        tiposBlender = null;
        autosDisponibles = null;
        cacheApilados.Clear();
        partesArbol.Clear();
        MontanasBlender.cache.Clear();
    }

    static void Anotar(string nombre, Mesh malla)
    {
        string[] campos = nombre.Split('_');
        if (campos.Length < 3 || !int.TryParse(campos[^1], out int variante)) return;
        string tipo = string.Join('_', campos[..^2]);
        if (!tiposBlender!.TryGetValue(tipo, out var t)) tiposBlender[tipo] = t = new() { nombre = tipo };
        if (!t.variantes.TryGetValue(variante, out var partes)) t.variantes[variante] = partes = [];
        // Only streets have a material for each triangle list. Of a wheel or a tree, the first list alone would be drawn.
        if (malla.Submeshes.Length > 1 && tipo is not ("calle" or "camino")) malla = Apilar(malla.Name, [(malla, 0f)]) ?? malla;
        partes[campos[^2]] = new() { malla = malla, alto = malla.Bounds.Max.Y };
    }

    static TipoBlender? Tipo(string tipo)
    {
        if (!EdificiosBlender) return null;
        CargarTiposBlender();
        return tiposBlender!.TryGetValue(tipo, out var t) && t.orden.Length > 0 ? t : null;
    }

    public static bool HayTipoBlender(string tipo) => Tipo(tipo) != null;
    public static int VariantesBlender(string tipo) => Tipo(tipo)?.orden.Length ?? 0;

    /// <summary>Any whole number chooses a variant: the index wraps.</summary>
    public static Mesh? ParteBlender(string tipo, int variante, string parte) =>
        Tipo(tipo) is { } t && t.variantes[t.orden[Calc.Repeat(variante, t.orden.Length)]].TryGetValue(parte, out var pieza) ? pieza.malla : null;

    /// <summary>The whole model with so many repeated floors, in one mesh.</summary>
    public static Mesh? MallaApilada(string tipo, int variante, int pisos)
    {
        if (Tipo(tipo) is not { } t) return null;
        int v = t.orden[Calc.Repeat(variante, t.orden.Length)];
        string clave = $"{tipo}_{v}_{pisos}";
        if (cacheApilados.TryGetValue(clave, out var lista) && lista.Alive()) return lista;

        var partes = t.variantes[v];
        var pila = new List<(Mesh malla, float y)>();
        if (partes.TryGetValue("unico", out var unico)) pila.Add((unico.malla, 0f));
        else
        {
            float y = 0f;
            if (partes.TryGetValue("base", out var planta)) Subir(planta);
            if (partes.TryGetValue("piso", out var piso))
                for (int i = 0; i < pisos; i++) Subir(piso);
            if (partes.TryGetValue("techo", out var techo)) Subir(techo);

            void Subir(PiezaBlender pieza)
            {
                pila.Add((pieza.malla, y));
                y += pieza.alto;
            }
        }
        return Apilar("LP_blender_" + clave, pila) is { } malla ? cacheApilados[clave] = malla : null;
    }

    static Mesh? Apilar(string nombre, List<(Mesh malla, float y)> pila)
    {
        int vertices = pila.Sum(p => p.malla.VertexCount);
        if (vertices == 0) return null;
        var todo = new Mesh(nombre)
        {
            Positions = new Vector3[vertices], Normals = new Vector3[vertices], Colors = new Color[vertices],
            Uv = new Vector2[vertices], Uv2 = new Vector2[vertices],
            Triangles = new int[pila.Sum(p => p.malla.TriangleCount) * 3],
        };
        int desde = 0, t = 0;
        foreach (var (m, y) in pila)
        {
            for (int i = 0; i < m.VertexCount; i++)
            {
                todo.Positions[desde + i] = m.Positions[i] + new Vector3(0f, y, 0f);
                todo.Normals[desde + i] = i < m.Normals.Length ? m.Normals[i] : Vector3.UnitY;
                todo.Colors[desde + i] = i < m.Colors.Length ? m.Colors[i] : Color.White;
                todo.Uv[desde + i] = i < m.Uv.Length ? m.Uv[i] : default;
                todo.Uv2[desde + i] = i < m.Uv2.Length ? m.Uv2[i] : new(Mesh.PLAIN, 0f);
            }
            foreach (int[] lista in m.Submeshes)
                foreach (int i in lista) todo.Triangles[t++] = desde + i;
            desde += m.VertexCount;
        }
        return todo.RecalculateBounds();
    }

    public static Mesh? MallaBlender(string tipo, int variante) => HayTipoBlender(tipo) ? MallaApilada(tipo, variante, 0) : null;

    /// <summary>One of those candidates that the catalogue holds.</summary>
    public static string? TipoDisponible(string[] candidatos, int sorteo)
    {
        disponiblesTmp.Clear();
        foreach (string tipo in candidatos)
            if (HayTipoBlender(tipo)) disponiblesTmp.Add(tipo);
        return disponiblesTmp.Count == 0 ? null : disponiblesTmp[sorteo % disponiblesTmp.Count];
    }

    /// <summary>A number that belongs to a place, so that whatever stands there looks the same whenever the town is built.</summary>
    internal static int VarianteEn(Vector3 pos, float kx, float kz) => Calc.Abs(Calc.Round(pos.X * kx + pos.Z * kz));

    /// <summary>The catalogue's model for a place, or the one built in code.</summary>
    static Mesh DelCatalogo(string tipo, int sorteo, Func<Mesh> porCodigo)
    {
        int n = VariantesBlender(tipo);
        return (n > 0 ? MallaBlender(tipo, sorteo % n) : null) ?? porCodigo();
    }
}

namespace Kuvra.Engine;

/// <summary>
/// Triangles as plain data, readable for ever; the renderer makes its own copy on the card. Front faces look to the side
/// to which (q - p) x (r - p) points. Replace a whole array, or change its content and call <see cref="Changed"/>.
/// </summary>
public sealed class Mesh : EngineObject
{
    public Mesh(string name = "") => Name = name;

    public Vector3[] Positions = [];
    public Vector3[] Normals = [];

    /// <summary>Linear light, may exceed 1. Empty counts as white.</summary>
    public Color[] Colors = [];
    public Vector2[] Uv = [];

    /// <summary>x = surface id; solid.glsl names them all.</summary>
    public Vector2[] Uv2 = [];

    /// <summary>The surface id of plain paint, for vertices that have none.</summary>
    public const float PLAIN = 4f;

    /// <summary>The surface ids that get the patterns of the ground.</summary>
    internal const float GRASS = 7f, ROUGH = 8f;

    /// <summary>The triangle lists, one for each material slot.</summary>
    public int[][] Submeshes = [[]];

    /// <summary>The first triangle list.</summary>
    public int[] Triangles { get => Submeshes[0]; set => Submeshes = [value]; }

    public Bounds Bounds;

    /// <summary>Will be rewritten often: it gets no levels of detail, and room to grow, so that changes are sent as they stand.</summary>
    public bool Dynamic;

    /// <summary>Grows with every change of the data.</summary>
    public int Version { get; private set; }

    public int VertexCount => Positions.Length;
    public int TriangleCount { get { int n = 0; foreach (var s in Submeshes) n += s.Length / 3; return n; } }

    /// <summary>What renderers have put on the card for this mesh.</summary>
    internal List<MeshCopy>? Copies;

    /// <summary>Tells the renderer that the arrays hold something new.</summary>
    public void Changed() => Version++;

    public Mesh RecalculateBounds()
    {
        if (Positions.Length == 0) { Bounds = default; return this; }
        Vector3 min = Positions[0], max = min;
        foreach (Vector3 p in Positions) { min = Vector3.Min(min, p); max = Vector3.Max(max, p); }
        Bounds = new(min, max);
        return this;
    }

    /// <summary>Per vertex, over the triangles that share its index, each counted by its area.</summary>
    public Mesh RecalculateNormals()
    {
        var sums = new Vector3[Positions.Length];
        foreach (int[] t in Submeshes)
            for (int i = 0; i + 2 < t.Length; i += 3)
            {
                Vector3 p = Positions[t[i]];
                Vector3 n = Vector3.Cross(Positions[t[i + 1]] - p, Positions[t[i + 2]] - p);
                sums[t[i]] += n; sums[t[i + 1]] += n; sums[t[i + 2]] += n;
            }
        for (int i = 0; i < sums.Length; i++)
        {
            float length = sums[i].Length();
            sums[i] = length > 1e-12f ? sums[i] / length : Vector3.Zero;
        }
        Normals = sums;
        return this;
    }

    public Mesh Copy(string name) => new(name)
    {
        Positions = (Vector3[])Positions.Clone(), Normals = (Vector3[])Normals.Clone(), Colors = (Color[])Colors.Clone(),
        Uv = (Vector2[])Uv.Clone(), Uv2 = (Vector2[])Uv2.Clone(), Submeshes = [.. Submeshes.Select(s => (int[])s.Clone())],
        Bounds = Bounds,
    };

    /// <summary>Merges many meshes into one triangle list; channels that a mesh lacks are filled (white, up, zero).</summary>
    public static Mesh Merge(string name, IReadOnlyList<(Mesh mesh, Matrix4x4 place)> parts)
    {
        int vertices = 0, indices = 0;
        bool colors = false, uv = false, uv2 = false;
        foreach (var (m, _) in parts)
        {
            vertices += m.Positions.Length;
            foreach (var s in m.Submeshes) indices += s.Length;
            colors |= m.Colors.Length > 0; uv |= m.Uv.Length > 0; uv2 |= m.Uv2.Length > 0;
        }
        var all = new Mesh(name)
        {
            Positions = new Vector3[vertices], Normals = new Vector3[vertices], Triangles = new int[indices],
            Colors = colors ? new Color[vertices] : [], Uv = uv ? new Vector2[vertices] : [], Uv2 = uv2 ? new Vector2[vertices] : [],
        };
        int v = 0, t = 0;
        foreach (var (m, place) in parts)
        {
            Matrix4x4.Invert(place, out var inverse);
            var normalPlace = Matrix4x4.Transpose(inverse);
            bool mirrored = place.GetDeterminant() < 0f;
            for (int i = 0; i < m.Positions.Length; i++)
            {
                all.Positions[v + i] = Vector3.Transform(m.Positions[i], place);
                all.Normals[v + i] = i < m.Normals.Length ? Vector3.TransformNormal(m.Normals[i], normalPlace).Unit() : Vector3.UnitY;
                if (colors) all.Colors[v + i] = i < m.Colors.Length ? m.Colors[i] : Color.White;
                if (uv && i < m.Uv.Length) all.Uv[v + i] = m.Uv[i];
                if (uv2 && i < m.Uv2.Length) all.Uv2[v + i] = m.Uv2[i];
            }
            foreach (var s in m.Submeshes)
                for (int i = 0; i + 2 < s.Length; i += 3)
                {
                    all.Triangles[t++] = v + s[i];
                    all.Triangles[t++] = v + s[mirrored ? i + 2 : i + 1];
                    all.Triangles[t++] = v + s[mirrored ? i + 1 : i + 2];
                }
            v += m.Positions.Length;
        }
        return all.RecalculateBounds();
    }
}

/*
 * Builds nodes that carry a mesh, and makes the meshes of cones, rings and curved discs point by
 * point. The mesh-carrying nodes here go through ConMalla, which hangs a MeshDrawer on a new node;
 * PuffGO gets there by way of PrimSinSombra and then adds its billboard behaviour. The round
 * meshes take their points from EnCirculo. Each call to a mesh method builds a new mesh and keeps
 * no copy, so a caller that repeats a shape has to hold on to it.
 */
namespace Kuvra;

/// <summary>The basic pieces of every model: empty nodes, built-in shapes, cones, rings, discs and soft puffs.</summary>
public static partial class Fabrica
{
    public static Node Vacio(string nombre, Node? padre, Vector3 pos) => new(nombre, padre, pos);

    /// <param name="rotY">Heading, in degrees.</param>
    public static Node Vacio(string nombre, Node? padre, Vector3 pos, float rotY) => new(nombre, padre, pos) { LocalEuler = new(0f, rotY, 0f) };

    static Node ConMalla(string nombre, Node? padre, Mesh malla, Material? mat, ShadowMode sombra, Vector3 pos, Vector3 euler, Vector3 escala)
    {
        var n = new Node(nombre, padre, pos) { LocalScale = escala };
        if (euler != Vector3.Zero) n.LocalEuler = euler;
        n.Add<MeshDrawer>().With(malla, mat, sombra);
        return n;
    }

    public static Node Prim(Shape t, string nombre, Node? padre, Material? mat, Vector3 pos, Vector3 euler, Vector3 escala) =>
        ConMalla(nombre, padre, Shapes.Of(t), mat, ShadowMode.On, pos, euler, escala);

    public static Node PrimSinSombra(Shape t, string nombre, Node? padre, Material? mat, Vector3 pos, Vector3 euler, Vector3 escala) =>
        ConMalla(nombre, padre, Shapes.Of(t), mat, ShadowMode.Off, pos, euler, escala);

    /// <summary>
    /// Point i of seg equal steps, starting on +X and turning towards +Z: with seg = 4, i = 1 gives
    /// (0, y, radio). i = seg lands on the start again, but for rounding. A seg of 0 would give
    /// NaN, so Cono and MeshAnillo pass at least 1.
    /// </summary>
    static Vector3 EnCirculo(float radio, float y, int i, int seg)
    {
        float a = Calc.TAU * i / seg;
        return new(radio * MathF.Cos(a), y, radio * MathF.Sin(a));
    }

    /// <summary>An open frustum that shows both its sides.</summary>
    public static Mesh Cono(float radioBase, float radioTope, float alto, int segmentos)
    {
        // One column more than there are sides: the last stands where the first does, so that u
        // can end at 1 there. 8 sides make 9 columns and 18 vertices; zero or fewer leave one
        // column and no triangles.
        int columnas = Math.Max(segmentos, 0) + 1;
        var v = new Vector3[columnas * 2];
        var uv = new Vector2[columnas * 2];
        int[] fuera = new int[(columnas - 1) * 6], todos = new int[(columnas - 1) * 12];
        for (int i = 0; i < columnas; i++)
        {
            float u = segmentos > 0 ? i / (float)segmentos : 0f;
            v[2 * i] = EnCirculo(radioBase, 0f, i, Math.Max(segmentos, 1));
            v[2 * i + 1] = EnCirculo(radioTope, alto, i, Math.Max(segmentos, 1));
            uv[2 * i] = new(u, 0f);
            uv[2 * i + 1] = new(u, 1f);
        }
        for (int i = 0; i < columnas - 1; i++)
        {
            int a = 2 * i;
            // Even indices lie at the foot, odd ones at the top. cara winds outwards, and vuelta
            // takes the same corners the other way round.
            ReadOnlySpan<int> cara = [a, a + 1, a + 2, a + 1, a + 3, a + 2], vuelta = [a + 2, a + 1, a, a + 2, a + 3, a + 1];
            cara.CopyTo(fuera.AsSpan(i * 6));
            cara.CopyTo(todos.AsSpan(i * 12));
            vuelta.CopyTo(todos.AsSpan(i * 12 + 6));
        }
        // Both windings share their vertices: summed up together, the normals would cancel out.
        var malla = new Mesh("Cono") { Positions = v, Uv = uv, Triangles = fuera }.RecalculateNormals().RecalculateBounds();
        // Swapped in only after the normals are done, so the inner faces reuse the outward ones.
        malla.Triangles = todos;
        return malla;
    }

    public static Node ConoGO(string nombre, Node? padre, Vector3 pos, float rBase, float rTope, float alto, int seg, Material? mat) =>
        ConMalla(nombre, padre, Cono(rBase, rTope, alto, seg), mat, ShadowMode.Off, pos, Vector3.Zero, Vector3.One);

    /// <summary>A flat ring that faces up.</summary>
    public static Mesh MeshAnillo(float rInterno, float rExterno, int seg)
    {
        seg = Math.Max(seg, 0);
        var v = new Vector3[2 * seg + 2];
        var uv = new Vector2[2 * seg + 2];
        var t = new int[seg * 6];
        for (int i = 0; i <= seg; i++)
        {
            float u = seg > 0 ? i / (float)seg : 0f;
            v[2 * i] = EnCirculo(rInterno, 0f, i, Math.Max(seg, 1));
            v[2 * i + 1] = EnCirculo(rExterno, 0f, i, Math.Max(seg, 1));
            uv[2 * i] = new(u, 0f);
            uv[2 * i + 1] = new(u, 1f);
            // The last column only closes the seam; no quad follows it.
            if (i == seg) break;
            int a = 2 * i;
            ReadOnlySpan<int> cara = [a, a + 2, a + 1, a + 1, a + 2, a + 3];
            cara.CopyTo(t.AsSpan(i * 6));
        }
        return new Mesh("Anillo") { Positions = v, Uv = uv, Triangles = t }.RecalculateNormals().RecalculateBounds();
    }

    /// <summary>A disc that sinks with the square of the distance from its centre.</summary>
    public static Mesh MeshDiscoCurvo(float radio, int anillos, int seg, float k, float uvEscala)
    {
        // Vertex 0 is the centre and ring r begins at 1 + seg * (r - 1): with seg = 8, ring 2
        // begins at 9. No column is repeated, because uv comes from x and z and has no seam.
        var v = new List<Vector3> { Vector3.Zero };
        var t = new List<int>();
        for (int r = 1; r <= anillos; r++)
        {
            float ro = r * radio / anillos;
            for (int j = 0; j < seg; j++) v.Add(EnCirculo(ro, -k * ro * ro, j, seg));
        }
        // A fan round the centre, whose last triangle wraps to vertex 1: [0, 1, 8] with seg = 8.
        if (anillos > 0)
            for (int j = 1; j <= seg; j++) t.AddRange([0, j == seg ? 1 : j + 1, j]);
        for (int r = 1; r < anillos; r++)
        {
            int a = 1 + seg * (r - 1), b = a + seg;
            for (int j = 0; j < seg; j++)
            {
                int s = j == seg - 1 ? 0 : j + 1;
                t.AddRange([a + j, a + s, b + j, b + j, a + s, b + s]);
            }
        }
        var uv = new Vector2[v.Count];
        for (int i = 0; i < uv.Length; i++) uv[i] = new(v[i].X * uvEscala, v[i].Z * uvEscala);
        return new Mesh("DiscoCurvo") { Positions = [.. v], Uv = uv, Triangles = [.. t] }.RecalculateNormals().RecalculateBounds();
    }

    /// <summary>A soft puff that always looks at the camera. Its material is its own.</summary>
    public static Node PuffGO(string nombre, Node? padre, Vector3 pos, float tam, Color tinte)
    {
        // TranspTex makes a new material at each call, so recolouring one puff leaves the others
        // alone; the blob texture is shared.
        Node puff = PrimSinSombra(Shape.Quad, nombre, padre, TranspTex(TexturaBlob(), tinte), pos, Vector3.Zero, new(tam, 0.62f * tam, 1f));
        puff.Add<BillboardPuff>();
        return puff;
    }
}

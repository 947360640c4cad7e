/*
 * Builds the engine's basic meshes in code and keeps them, so a shape is made at the first request
 * and handed out again afterwards. Of picks a builder, which fills parallel lists of positions,
 * normals and texture places, plus a list of corner indices. Finish turns the lists into a Mesh,
 * has its bounds worked out and lets FaceNormals settle the winding. A builder must therefore get
 * its normals right, while the corners of a triangle may come in either order.
 */
namespace Kuvra.Engine;

public enum Shape { Sphere, Capsule, Cylinder, Cube, Plane, Quad }

/// <summary>The built-in shapes: shared, centred, never changed by anybody.</summary>
public static class Shapes
{
    /// <summary>
    /// Indexed by the number of the Shape, null until that shape is first asked for. A new shape
    /// needs a longer array and its own arm in Of, ahead of the last one, which takes whatever is
    /// left.
    /// </summary>
    static readonly Mesh?[] made = new Mesh?[6];

    /// <summary>Sphere of diameter 1; capsule and cylinder 2 tall, 1 wide; cube of side 1; plane 10 x 10 facing +y; quad 1 x 1 facing -z.</summary>
    public static Mesh Of(Shape shape) => made[(int)shape] ??= shape switch
    {
        Shape.Sphere => Rounded("Sphere", 0f),
        Shape.Capsule => Rounded("Capsule", 0.5f),
        Shape.Cylinder => Cylinder(),
        Shape.Cube => Cube(),
        Shape.Plane => Flat("Plane", new(10f, 0f, 0f), new(0f, 0f, 10f), 10),
        _ => Flat("Quad", new(1f, 0f, 0f), new(0f, 1f, 0f), 1),
    };

    /// <summary>
    /// Stacks rings from the top pole to the bottom one. The upper half is moved up by `straight`
    /// and the lower half down: 0 leaves a ball of radius 0.5, while 0.5 puts the poles at +1 and
    /// -1.
    /// </summary>
    static Mesh Rounded(string name, float straight)
    {
        const int AROUND = 24, RINGS = 16;
        var p = new List<Vector3>(); var n = new List<Vector3>(); var uv = new List<Vector2>(); var t = new List<int>();
        for (int r = 0; r <= RINGS; r++)
        {
            // A capsule has its middle ring twice, once at the end of each half ball.
            for (int copy = 0; copy < (straight > 0f && r == RINGS / 2 ? 2 : 1); copy++)
            {
                float polar = MathF.PI * r / RINGS;
                // Rings 0 to 7 go up and 9 to 16 go down. Ring 8 of a capsule goes both ways, and
                // the band between its two copies becomes the straight wall.
                float lift = r < RINGS / 2 || (r == RINGS / 2 && copy == 0) ? straight : -straight;
                // One point more than there are segments: the last lies on the first but has u = 1
                // instead of 0, or the picture would run backwards across the seam.
                for (int a = 0; a <= AROUND; a++)
                {
                    float angle = Calc.TAU * a / AROUND;
                    var normal = new Vector3(MathF.Sin(polar) * MathF.Cos(angle), MathF.Cos(polar), MathF.Sin(polar) * MathF.Sin(angle));
                    n.Add(normal);
                    p.Add(normal * 0.5f + new Vector3(0f, lift, 0f));
                    uv.Add(new(a / (float)AROUND, 1f - r / (float)RINGS));
                }
            }
        }
        // Taken from the points because a capsule has one row more: 425 / 25 = 17 for the sphere,
        // 450 / 25 = 18 for the capsule.
        int rows = p.Count / (AROUND + 1);
        for (int r = 0; r < rows - 1; r++)
            for (int a = 0; a < AROUND; a++)
            {
                int i = r * (AROUND + 1) + a, j = i + AROUND + 1;
                t.AddRange([i, i + 1, j, i + 1, j + 1, j]);
            }
        return Finish(name, p, n, uv, t);
    }

    static Mesh Cylinder()
    {
        const int AROUND = 24;
        var p = new List<Vector3>(); var n = new List<Vector3>(); var uv = new List<Vector2>(); var t = new List<int>();
        for (int a = 0; a <= AROUND; a++)
        {
            float angle = Calc.TAU * a / AROUND, x = MathF.Cos(angle), z = MathF.Sin(angle);
            // Bottom first, then top, so column a owns the points 2a and 2a + 1.
            for (int end = -1; end <= 1; end += 2)
            {
                p.Add(new(x * 0.5f, end, z * 0.5f)); n.Add(new(x, 0f, z)); uv.Add(new(a / (float)AROUND, end * 0.5f + 0.5f));
            }
            // Points 2a + 2 and 2a + 3 are added in the next pass. The last column only closes the
            // wall, so it starts no cell.
            if (a < AROUND) t.AddRange([2 * a, 2 * a + 1, 2 * a + 2, 2 * a + 1, 2 * a + 3, 2 * a + 2]);
        }
        // The lids need points of their own: their normals go straight up or down, those of the
        // wall outwards.
        for (int end = -1; end <= 1; end += 2)
        {
            int middle = p.Count;
            p.Add(new(0f, end, 0f)); n.Add(new(0f, end, 0f)); uv.Add(new(0.5f, 0.5f));
            for (int a = 0; a <= AROUND; a++)
            {
                float angle = Calc.TAU * a / AROUND, x = MathF.Cos(angle), z = MathF.Sin(angle);
                p.Add(new(x * 0.5f, end, z * 0.5f)); n.Add(new(0f, end, 0f)); uv.Add(new(x * 0.5f + 0.5f, z * 0.5f + 0.5f));
                if (a < AROUND) t.AddRange(end > 0 ? [middle, middle + a + 2, middle + a + 1] : [middle, middle + a + 1, middle + a + 2]);
            }
        }
        return Finish("Cylinder", p, n, uv, t);
    }

    static Mesh Cube()
    {
        var p = new List<Vector3>(); var n = new List<Vector3>(); var uv = new List<Vector2>(); var t = new List<int>();
        Vector3[] normals = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ];
        foreach (Vector3 normal in normals)
        {
            // `up` must not be parallel to the normal, or the cross product would be zero and the
            // face would shrink to a line.
            Vector3 up = normal.Y != 0f ? Vector3.UnitZ : Vector3.UnitY, right = Vector3.Cross(up, normal);
            int s = p.Count;
            foreach (var (u, v) in new[] { (0f, 0f), (0f, 1f), (1f, 1f), (1f, 0f) })
            {
                p.Add(normal * 0.5f + right * (0.5f - u) + up * (v - 0.5f)); n.Add(normal); uv.Add(new(u, v));
            }
            t.AddRange([s, s + 1, s + 2, s, s + 2, s + 3]);
        }
        return Finish("Cube", p, n, uv, t);
    }

    static Mesh Flat(string name, Vector3 right, Vector3 up, int cells)
    {
        var p = new List<Vector3>(); var n = new List<Vector3>(); var uv = new List<Vector2>(); var t = new List<int>();
        Vector3 normal = Vector3.Normalize(Vector3.Cross(up, right));
        for (int j = 0; j <= cells; j++)
            for (int i = 0; i <= cells; i++)
            {
                float u = i / (float)cells, v = j / (float)cells;
                p.Add(right * (u - 0.5f) + up * (v - 0.5f)); n.Add(normal); uv.Add(new(u, v));
                // The last row and column only close the grid: 10 cells a side need 11 x 11
                // points. In the plane's first cell a = 0 and b = 11, which gives the triangles 0,
                // 11, 1 and 1, 11, 12.
                if (i == cells || j == cells) continue;
                int a = j * (cells + 1) + i, b = a + cells + 1;
                t.AddRange([a, b, a + 1, a + 1, b, b + 1]);
            }
        return Finish(name, p, n, uv, t);
    }

    static Mesh Finish(string name, List<Vector3> p, List<Vector3> n, List<Vector2> uv, List<int> t)
    {
        var mesh = new Mesh(name) { Positions = [.. p], Normals = [.. n], Uv = [.. uv], Triangles = [.. t] }.RecalculateBounds();
        FaceNormals(mesh);
        return mesh;
    }

    /// <summary>Turns every triangle to the side of its normals.</summary>
    static void FaceNormals(Mesh mesh)
    {
        int[] t = mesh.Triangles;
        for (int i = 0; i < t.Length; i += 3)
        {
            Vector3 p = mesh.Positions[t[i]], cross = Vector3.Cross(mesh.Positions[t[i + 1]] - p, mesh.Positions[t[i + 2]] - p);
            // The cross product points to the side from which the corners run counterclockwise. If
            // that is against the sum of the three normals, swapping two corners turns the
            // triangle over.
            if (Vector3.Dot(cross, mesh.Normals[t[i]] + mesh.Normals[t[i + 1]] + mesh.Normals[t[i + 2]]) < 0f) (t[i + 1], t[i + 2]) = (t[i + 2], t[i + 1]);
        }
    }
}

using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Kuvra.Engine;

/// <summary>
/// The ground bends at its corners only. Between two of them a flat piece hangs too low, by 7 mm for 3 m, and streets lie
/// barely above the lawn: so the card gets slabs, lawns and paths in cells that fit their size in the world, however
/// finely or coarsely the game has cut them.
/// </summary>
sealed class GroundGrid
{
    const float CELL = 3f;              // metres: streets, which cross 12 mm apart
    const float HIGH_CELL = 6f;         // sidewalks and kerbs, a hand above everything else
    const float LONGEST = 4.2f;         // edges of everything else that lies flat
    const float LONGEST_LAWN = 6f;      // painted ground at height 0 is the lowest: it may sag by 3 cm
    const float LONGEST_UPRIGHT = 8f;   // sides and slopes
    const float FLAT = 0.985f;
    const int MOST_ADDED = 400_000;     // vertices: a mesh of absurd size sags instead of filling the memory

    /// <summary>A vertex that the mesh did not have. It takes all that is not named here from one that it had.</summary>
    readonly record struct NewVertex(Vector3 Place, Vector3 Normal, Color Color, Vector2 Uv, int Like);

    // Used again and again: a scene may have a million corners on the ground.
    Mesh from = null!;
    Vector3 scale;
    float floor;
    readonly List<NewVertex> added = [];        // numbered on from the mesh's own
    readonly List<int> result = [], patch = [], kept = [], numberOf = [];
    readonly FlatPatches patches = new();

    /// <summary>The same surface in fitting cells. The mesh itself stays as it is.</summary>
    public Mesh Fit(Mesh mesh, Vector3 worldScale, float worldFloor, Corners corners)
    {
        if (mesh.Normals.Length != mesh.VertexCount) return mesh;
        (from, scale, floor) = (mesh, worldScale, worldFloor);
        added.Clear();
        middles.Clear();
        Mesh fitted = Finish(Array.ConvertAll(mesh.Submeshes, triangles => Fit(triangles, corners)));
        from = null!;      // or the grid would keep a mesh of the last scene alive
        return fitted;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    int[] Fit(int[] triangles, Corners corners)
    {
        result.Clear();
        corners.Take(from.Positions, triangles);
        patches.Begin(from, corners);
        for (int i = 0; i + 2 < triangles.Length; i += 3)
        {
            int a = triangles[i], b = triangles[i + 1], c = triangles[i + 2];
            if (IsHidden(a, b, c)) continue;
            if (IsLevel(a, b, c)) patches.Add(i); else Split(a, b, c, LONGEST_UPRIGHT);
        }
        while (patches.Next(patch))
        {
            // The picture of a painted patch stands in its corners: it may get more of them, but never others.
            bool plain = IsPlain();
            if (plain && AddRectangle()) continue;
            float longest = !plain && Place(patch[0]).Y <= 0f ? LONGEST_LAWN : LONGEST;
            for (int i = 0; i < patch.Count; i += 3) Split(patch[i], patch[i + 1], patch[i + 2], longest);
        }
        return [.. result];
    }

    /// <summary>A mesh of the vertices that are still in use; where none was added, the old ones serve as they are.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    Mesh Finish(int[][] submeshes)
    {
        var mesh = new Mesh(from.Name)
        {
            Positions = from.Positions, Normals = from.Normals, Colors = from.Colors, Uv = from.Uv, Uv2 = from.Uv2, Submeshes = submeshes, Bounds = from.Bounds,
        };
        if (added.Count == 0) return mesh;

        kept.Clear();
        CollectionsMarshal.SetCount(numberOf, from.VertexCount + added.Count);
        CollectionsMarshal.AsSpan(numberOf).Fill(-1);
        foreach (int[] triangles in submeshes)
            foreach (ref int v in triangles.AsSpan())
            {
                if (numberOf[v] < 0)
                {
                    numberOf[v] = kept.Count;
                    kept.Add(v);
                }
                v = numberOf[v];
            }

        (mesh.Positions, mesh.Normals) = (new Vector3[kept.Count], new Vector3[kept.Count]);
        if (from.Colors.Length > 0) mesh.Colors = new Color[kept.Count];
        if (from.Uv.Length > 0) mesh.Uv = new Vector2[kept.Count];
        if (from.Uv2.Length > 0) mesh.Uv2 = new Vector2[kept.Count];
        for (int i = 0; i < kept.Count; i++)
        {
            NewVertex v = Vertex(kept[i]);
            (mesh.Positions[i], mesh.Normals[i]) = (v.Place, v.Normal);
            if (from.Colors.Length > 0) mesh.Colors[i] = v.Color;
            if (from.Uv.Length > 0) mesh.Uv[i] = v.Uv;
            if (from.Uv2.Length > 0) mesh.Uv2[i] = from.Uv2[v.Like];
        }
        return mesh;
    }

    Vector3 Place(int v) => v < from.VertexCount ? from.Positions[v] : added[v - from.VertexCount].Place;

    NewVertex Vertex(int v) => v >= from.VertexCount ? added[v - from.VertexCount]
        : new(from.Positions[v], from.Normals[v], v < from.Colors.Length ? from.Colors[v] : Color.White, v < from.Uv.Length ? from.Uv[v] : default, v);

    int Add(in NewVertex vertex)
    {
        added.Add(vertex);
        return from.VertexCount + added.Count - 1;
    }

    bool IsLevel(int a, int b, int c)
    {
        float y = from.Positions[a].Y;
        return from.Normals[a].Y >= FLAT && MathF.Abs(from.Positions[b].Y - y) + MathF.Abs(from.Positions[c].Y - y) <= 1e-4f;
    }

    /// <summary>All corners of the patch have one colour and one surface.</summary>
    bool IsPlain()
    {
        int first = patch[0];
        foreach (int v in patch)
            if (from.Colors.Length > 0 && from.Colors[v] != from.Colors[first] || from.Uv2.Length > 0 && from.Uv2[v] != from.Uv2[first]) return false;
        return true;
    }

    /// <summary>Undersides near the ground, and sides too low to be seen: half of all that lies on a street.</summary>
    bool IsHidden(int a, int b, int c)
    {
        const float NEAR_GROUND = 0.5f, LOW = 0.05f;    // metres
        float ya = from.Positions[a].Y * scale.Y, yb = from.Positions[b].Y * scale.Y, yc = from.Positions[c].Y * scale.Y;
        float high = MathF.Max(ya, MathF.Max(yb, yc)), low = MathF.Min(ya, MathF.Min(yb, yc));
        return from.Normals[a].Y < -FLAT && high < NEAR_GROUND || MathF.Abs(from.Normals[a].Y) < 0.1f && high - low < LOW;
    }

    Vector2 Flat(int v) => new(Place(v).X * scale.X, Place(v).Z * scale.Z);
    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>A plain patch that fills a rectangle, turned or not, is laid anew in cells of the right size.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool AddRectangle()
    {
        float surface = 0f;
        for (int i = 0; i < patch.Count; i += 3) surface += MathF.Abs(Cross(Flat(patch[i + 1]) - Flat(patch[i]), Flat(patch[i + 2]) - Flat(patch[i]))) * 0.5f;
        if (surface < 1e-6f) return false;

        // One side of the first triangle runs along the rectangle.
        for (int side = 0; side < 3; side++)
        {
            Vector2 x = (Flat(patch[(side + 1) % 3]) - Flat(patch[side])).Unit(), y = new(-x.Y, x.X);
            Vector2 low = new(float.MaxValue), high = new(float.MinValue);
            foreach (int v in patch)
            {
                Vector2 p = new(Vector2.Dot(Flat(v), x), Vector2.Dot(Flat(v), y));
                low = Vector2.Min(low, p);
                high = Vector2.Max(high, p);
            }
            Vector2 size = high - low;
            if (MathF.Abs(size.X * size.Y - surface) > 0.002f * surface) continue;
            return Lay(x, y, low, size);
        }
        return false;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool Lay(Vector2 x, Vector2 y, Vector2 low, Vector2 size)
    {
        float cell = floor + Place(patch[0]).Y * scale.Y > 0.055f ? HIGH_CELL : CELL;
        int nx = (int)MathF.Ceiling(size.X / cell - 0.01f), ny = (int)MathF.Ceiling(size.Y / cell - 0.01f);
        (nx, ny) = (Math.Clamp(nx, 1, 200), Math.Clamp(ny, 1, 200));
        if (patch.Count / 3 <= 2 && nx * ny == 1) return false;     // it is that already

        // Texture places run evenly over the patch: three corners tell how.
        int a = patch[0], b = patch[1], c = patch[2];
        Vector2 pa = Flat(a), ab = Flat(b) - pa, ac = Flat(c) - pa;
        float turn = Cross(ab, ac);
        bool textured = from.Uv.Length > 0;
        Vector2 Uv(Vector2 p)
        {
            float u = Cross(p - pa, ac) / turn, v = Cross(ab, p - pa) / turn;
            return from.Uv[a] + (from.Uv[b] - from.Uv[a]) * u + (from.Uv[c] - from.Uv[a]) * v;
        }
        if (textured)
            foreach (int v in patch)
                if (v < from.Uv.Length && Vector2.DistanceSquared(Uv(Flat(v)), from.Uv[v]) > 1e-4f) return false;

        int first = from.VertexCount + added.Count;
        NewVertex like = Vertex(a);
        for (int j = 0; j <= ny; j++)
            for (int i = 0; i <= nx; i++)
            {
                Vector2 p = x * (low.X + size.X * i / nx) + y * (low.Y + size.Y * j / ny);
                Add(like with { Place = new(p.X / scale.X, like.Place.Y, p.Y / scale.Z), Uv = textured ? Uv(p) : default });
            }
        for (int j = 0; j < ny; j++)
            for (int i = 0; i < nx; i++)
            {
                int v = first + j * (nx + 1) + i, w = v + nx + 1;
                AddFacingUp(v, w, v + 1);
                AddFacingUp(v + 1, w, w + 1);
            }
        return true;
    }

    void AddFacingUp(int a, int b, int c)
    {
        bool up = Vector3.Cross(Place(b) - Place(a), Place(c) - Place(a)).Y > 0f;
        if (up) AddTriangle(a, b, c); else AddTriangle(a, c, b);
    }

    void AddTriangle(int a, int b, int c)
    {
        result.Add(a);
        result.Add(b);
        result.Add(c);
    }

    // ── anything else: long edges are halved ────────────────────────────────
    readonly Dictionary<long, int> middles = [];

    /// <summary>Whether an edge is halved depends on the edge alone, so neighbours agree and no crack opens.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Split(int a, int b, int c, float longest)
    {
        float ab = Length(a, b), bc = Length(b, c), ca = Length(c, a), most = MathF.Max(ab, MathF.Max(bc, ca));
        if (most <= longest || added.Count > MOST_ADDED)
        {
            AddTriangle(a, b, c);
            return;
        }
        if (most == bc) (a, b, c) = (b, c, a);
        else if (most == ca) (a, b, c) = (c, a, b);
        int m = Middle(a, b);
        Split(a, m, c, longest);
        Split(m, b, c, longest);
    }

    float Length(int a, int b) => Vector2.Distance(Flat(a), Flat(b));

    int Middle(int a, int b)
    {
        long key = (long)Math.Min(a, b) << 32 | (uint)Math.Max(a, b);
        if (middles.TryGetValue(key, out int known)) return known;
        NewVertex p = Vertex(a), q = Vertex(b);
        return middles[key] = Add(new((p.Place + q.Place) * 0.5f, (p.Normal + q.Normal).Unit(), (p.Color + q.Color) * 0.5f, (p.Uv + q.Uv) * 0.5f, p.Like));
    }
}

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

    readonly Mesh from;
    readonly Corners corners;
    readonly Vector3 scale;
    readonly List<Vector3> places = [], normals = [];
    readonly List<Color> colors = [];
    readonly List<Vector2> uvs = [], uv2s = [];

    GroundGrid(Mesh from, Vector3 scale, Corners corners)
    {
        this.from = from;
        this.scale = scale;
        this.corners = corners;
        places.AddRange(from.Positions);
        normals.AddRange(from.Normals);
        colors.AddRange(from.Colors);
        uvs.AddRange(from.Uv);
        uv2s.AddRange(from.Uv2);
    }

    /// <summary>The same surface in fitting cells. The mesh itself stays as it is.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static Mesh Fit(Mesh mesh, Vector3 scale, Corners corners)
    {
        if (mesh.Normals.Length != mesh.VertexCount) return mesh;
        var grid = new GroundGrid(mesh, scale, corners);
        int[][] submeshes = [.. mesh.Submeshes.Select(grid.Fit)];
        return new Mesh(mesh.Name)
        {
            Positions = [.. grid.places], Normals = [.. grid.normals], Colors = [.. grid.colors], Uv = [.. grid.uvs], Uv2 = [.. grid.uv2s],
            Submeshes = submeshes, Bounds = mesh.Bounds,
        };
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    int[] Fit(int[] triangles)
    {
        var result = new List<int>(triangles.Length);
        foreach (List<int> patch in FlatPatches(triangles, result))
        {
            // The picture of a painted patch stands in its corners: it may get more of them, but never others.
            bool plain = IsPlain(patch);
            if (plain && AddRectangle(patch, result)) continue;
            float longest = !plain && places[patch[0]].Y <= 0f ? LONGEST_LAWN : LONGEST;
            for (int i = 0; i < patch.Count; i += 3) Split(patch[i], patch[i + 1], patch[i + 2], longest, result);
        }
        return [.. result];
    }

    /// <summary>All corners have one colour and one surface.</summary>
    bool IsPlain(List<int> patch)
    {
        int first = patch[0];
        foreach (int v in patch)
            if (colors.Count > 0 && colors[v] != colors[first] || uv2s.Count > 0 && uv2s[v] != uv2s[first]) return false;
        return true;
    }

    /// <summary>Triangles that lie flat, by patch of one height whose neighbours agree in colour where they meet; all others go straight into the result.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    List<List<int>> FlatPatches(int[] triangles, List<int> rest)
    {
        corners.Take(from.Positions, triangles);
        var corner = new Dictionary<long, int>();
        var up = new List<int>();
        int Root(int i)
        {
            while (up[i] != i) i = up[i] = up[up[i]];
            return i;
        }
        int Corner(int i)
        {
            long key = (long)corners.Spot[i] << 32 | (uint)(triangles[i] < from.Colors.Length ? from.Colors[triangles[i]].GetHashCode() : 0);
            if (corner.TryGetValue(key, out int known)) return Root(known);
            up.Add(up.Count);
            return corner[key] = up.Count - 1;
        }
        var flat = new List<(int first, int corner)>();
        for (int i = 0; i + 2 < triangles.Length; i += 3)
        {
            int a = triangles[i], b = triangles[i + 1], c = triangles[i + 2];
            float y = from.Positions[a].Y;
            if (IsHidden(a, b, c)) continue;
            if (from.Normals[a].Y < FLAT || MathF.Abs(from.Positions[b].Y - y) + MathF.Abs(from.Positions[c].Y - y) > 1e-4f)
            {
                Split(a, b, c, LONGEST_UPRIGHT, rest);
                continue;
            }
            int root = Corner(i);
            up[Corner(i + 1)] = root;
            up[Corner(i + 2)] = root;
            flat.Add((i, root));
        }
        var patches = new Dictionary<int, List<int>>();
        foreach (var (first, at) in flat)
        {
            ref List<int>? patch = ref CollectionsMarshal.GetValueRefOrAddDefault(patches, Root(at), out _);
            (patch ??= []).AddRange([triangles[first], triangles[first + 1], triangles[first + 2]]);
        }
        return [.. patches.Values];
    }

    /// <summary>Undersides near the ground, and sides too low to be seen: half of all that lies on a street.</summary>
    bool IsHidden(int a, int b, int c)
    {
        const float NEAR_GROUND = 0.5f, LOW = 0.05f;    // metres
        float ya = from.Positions[a].Y * scale.Y, yb = from.Positions[b].Y * scale.Y, yc = from.Positions[c].Y * scale.Y;
        float high = MathF.Max(ya, MathF.Max(yb, yc)), low = MathF.Min(ya, MathF.Min(yb, yc));
        return from.Normals[a].Y < -FLAT && high < NEAR_GROUND || MathF.Abs(from.Normals[a].Y) < 0.1f && high - low < LOW;
    }

    Vector2 Flat(int v) => new(places[v].X * scale.X, places[v].Z * scale.Z);
    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>A plain patch that fills a rectangle, turned or not, is laid anew in cells of the right size.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool AddRectangle(List<int> patch, List<int> result)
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
            return Lay(patch, x, y, low, size, result);
        }
        return false;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool Lay(List<int> patch, Vector2 x, Vector2 y, Vector2 low, Vector2 size, List<int> result)
    {
        float cell = places[patch[0]].Y * scale.Y > 0.055f ? HIGH_CELL : CELL;
        int nx = (int)MathF.Ceiling(size.X / cell - 0.01f), ny = (int)MathF.Ceiling(size.Y / cell - 0.01f);
        (nx, ny) = (Math.Clamp(nx, 1, 200), Math.Clamp(ny, 1, 200));
        if (patch.Count / 3 <= 2 && nx * ny == 1) return false;     // it is that already

        // Texture places run evenly over the patch: three corners tell how.
        int a = patch[0], b = patch[1], c = patch[2];
        Vector2 pa = Flat(a), ab = Flat(b) - pa, ac = Flat(c) - pa;
        float turn = Cross(ab, ac);
        bool textured = uvs.Count > 0;
        Vector2 Uv(Vector2 p)
        {
            float u = Cross(p - pa, ac) / turn, v = Cross(ab, p - pa) / turn;
            return from.Uv[a] + (from.Uv[b] - from.Uv[a]) * u + (from.Uv[c] - from.Uv[a]) * v;
        }
        if (textured)
            foreach (int v in patch)
                if (v < from.Uv.Length && Vector2.DistanceSquared(Uv(Flat(v)), from.Uv[v]) > 1e-4f) return false;

        int first = places.Count;
        for (int j = 0; j <= ny; j++)
            for (int i = 0; i <= nx; i++)
            {
                Vector2 p = x * (low.X + size.X * i / nx) + y * (low.Y + size.Y * j / ny);
                places.Add(new(p.X / scale.X, places[a].Y, p.Y / scale.Z));
                Copy(a, textured ? Uv(p) : default);
            }
        for (int j = 0; j < ny; j++)
            for (int i = 0; i < nx; i++)
            {
                int v = first + j * (nx + 1) + i, w = v + nx + 1;
                AddFacingUp(v, w, v + 1, result);
                AddFacingUp(v + 1, w, w + 1, result);
            }
        return true;
    }

    void AddFacingUp(int a, int b, int c, List<int> result)
    {
        bool up = Vector3.Cross(places[b] - places[a], places[c] - places[a]).Y > 0f;
        result.AddRange(up ? [a, b, c] : [a, c, b]);
    }

    void Copy(int like, Vector2 uv)
    {
        normals.Add(normals[like]);
        if (colors.Count > 0) colors.Add(colors[like]);
        if (uvs.Count > 0) uvs.Add(uv);
        if (uv2s.Count > 0) uv2s.Add(uv2s[like]);
    }

    // ── anything else: long edges are halved ────────────────────────────────
    readonly Dictionary<long, int> middles = [];

    /// <summary>Whether an edge is halved depends on the edge alone, so neighbours agree and no crack opens.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Split(int a, int b, int c, float longest, List<int> result)
    {
        float ab = Length(a, b), bc = Length(b, c), ca = Length(c, a), most = MathF.Max(ab, MathF.Max(bc, ca));
        if (most <= longest || places.Count > 400_000)
        {
            result.AddRange([a, b, c]);
            return;
        }
        if (most == bc) (a, b, c) = (b, c, a);
        else if (most == ca) (a, b, c) = (c, a, b);
        int m = Middle(a, b);
        Split(a, m, c, longest, result);
        Split(m, b, c, longest, result);
    }

    float Length(int a, int b) => Vector2.Distance(Flat(a), Flat(b));

    int Middle(int a, int b)
    {
        long key = (long)Math.Min(a, b) << 32 | (uint)Math.Max(a, b);
        if (middles.TryGetValue(key, out int known)) return known;
        places.Add((places[a] + places[b]) * 0.5f);
        normals.Add((normals[a] + normals[b]).Unit());
        if (colors.Count > 0) colors.Add((colors[a] + colors[b]) * 0.5f);
        if (uvs.Count > 0) uvs.Add((uvs[a] + uvs[b]) * 0.5f);
        if (uv2s.Count > 0) uv2s.Add(uv2s[a]);
        return middles[key] = places.Count - 1;
    }
}

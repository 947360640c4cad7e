using System.Runtime.CompilerServices;

namespace Kuvra.Engine;

// Writes triangles so that they share as many vertices as their looks allow.
sealed partial class MeshPacker
{
    // Vertices of the part in work by place: open lists of those that stand at one spot, each with its shade.
    int[] heads;
    int[] next;
    bool[] taken;
    int headCount, firstOfPart;

    void ForgetVertices()
    {
        (headCount, firstOfPart) = (0, VertexCount);
        MakeHeads();
    }

    /// <summary>Lists for places that have come since.</summary>
    void MakeHeads()
    {
        if (heads.Length < corners.SpotCount) Array.Resize(ref heads, Math.Max(corners.SpotCount, heads.Length * 2));
        if (corners.SpotCount > headCount) Array.Fill(heads, -1, headCount, corners.SpotCount - headCount);
        headCount = corners.SpotCount;
    }

    /// <summary>Writes a level, or else the full part. A triangle that is as it was in the level before is copied from there.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    IndexRun Write(MeshLevels? level)
    {
        int first = IndexCount;
        int[] written = bench.Written;
        if (IndexCount + corners.Count > Indices.Length) Array.Resize(ref Indices, Math.Max(Indices.Length * 2, IndexCount + corners.Count));
        for (int t = 0; t < corners.Count / 3; t++)
        {
            if (level != null && !level.Has(t)) continue;
            if (level != null && !level.Settle(t))
            {
                for (int k = 0; k < 3 && written[t] >= 0; k++) Indices[IndexCount++] = Indices[written[t] + k];
                continue;
            }
            MakeHeads();
            int start = IndexCount;
            if (Flat) WriteFlat(t * 3);
            else WriteSmooth(t * 3);
            written[t] = IndexCount > start ? start : -1;
        }
        return new IndexRun { First = first, Count = IndexCount - first, FirstVertex = firstOfPart, Vertices = VertexCount - firstOfPart };
    }

    /// <summary>On some cards triangles without any make others vanish. At the poles of a ball two corners are a rounding error apart.</summary>
    public static bool HasArea(Vector3 a, Vector3 b, Vector3 c)
    {
        const float THIN = 1e-6f;       // height, as a share of the longest side
        Vector3 ab = b - a, ac = c - a;
        return Vector3.Cross(ab, ac).Length() > THIN * MathF.Max(ab.LengthSquared(), ac.LengthSquared());
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void WriteSmooth(int corner)
    {
        int[] spots = corners.Spot;
        if (!HasArea(corners.Places[spots[corner]], corners.Places[spots[corner + 1]], corners.Places[spots[corner + 2]])) return;
        for (int i = corner; i < corner + 3; i++)
        {
            int at = corners.Vertex[i];
            Color c = ColorAt(at);
            uint facing = Facing(NormalAt(at)) | Shade(1f);
            ulong paint = Halves(c.R, c.G, c.B, use == MeshUse.Sheet ? c.A : SurfaceAt(at));
            Vector2 uv = UvAt(at);
            int k = heads[spots[i]];
            while (k >= 0 && (Vertices[k].Facing != facing || Vertices[k].Paint != paint || HasUv && Uvs[k] != uv)) k = next[k];
            Indices[IndexCount++] = k >= 0 ? k : Add(spots[i], facing, paint, uv, whole: true);
        }
    }

    /// <summary>A triangle in work: its three corners, and the look that one of them will carry.</summary>
    ref struct Face
    {
        public ReadOnlySpan<int> Vertex, Spot;
        public uint Facing, ShadeA, ShadeB, ShadeC;
        public ulong Paint;
        public readonly uint ShadeOf(int k) => k == 0 ? ShadeA : k == 1 ? ShadeB : ShadeC;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void WriteFlat(int i)
    {
        ReadOnlySpan<int> triangles = corners.Vertex, spots = corners.Spot;
        int a = triangles[i], b = triangles[i + 1], c = triangles[i + 2], sa = spots[i], sb = spots[i + 1], sc = spots[i + 2];
        if (sa == sb || sb == sc || sc == sa) return;
        bool moved = Math.Max(sa, Math.Max(sb, sc)) >= corners.FirstSpots;
        Vector3 n = moved ? Vector3.Cross(corners.Places[sb] - corners.Places[sa], corners.Places[sc] - corners.Places[sa]).Unit() : NormalAt(a);

        // The brightest corner gives the colour, the others are so much darker.
        Color ca = ColorAt(a), cb = ColorAt(b), cc = ColorAt(c);
        float ka = Brightest(ca), kb = Brightest(cb), kc = Brightest(cc), most = MathF.Max(ka, MathF.Max(kb, kc)), per = most > 1e-4f ? 1f / most : 0f;
        Color paint = most == ka ? ca : most == kb ? cb : cc;
        var face = new Face
        {
            Vertex = triangles.Slice(i, 3), Spot = spots.Slice(i, 3), Facing = Facing(n), Paint = Halves(paint.R, paint.G, paint.B, SurfaceAt(a)),
            ShadeA = Shade(per > 0f ? ka * per : 1f), ShadeB = Shade(per > 0f ? kb * per : 1f), ShadeC = Shade(per > 0f ? kc * per : 1f),
        };
        ReadOnlySpan<int> following = i + 5 < triangles.Length && NormalAt(triangles[i + 3]) == NormalAt(a) ? spots.Slice(i + 3, 3) : default;
        int last = LastCorner(face, following, out int vertex);
        Indices[IndexCount++] = Any(face, (last + 1) % 3);
        Indices[IndexCount++] = Any(face, (last + 2) % 3);
        Indices[IndexCount++] = vertex;
    }

    /// <summary>Chooses the corner that ends the triangle and carries its look.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    int LastCorner(in Face f, ReadOnlySpan<int> following, out int vertex)
    {
        for (int k = 0; k < 3; k++)
            if ((vertex = Find(f, k)) >= 0) return k;

        // Both halves of a wall should end on a corner that they share: else its light shows the diagonal.
        for (int k = 0; k < 3 && following.Length > 0; k++)
            if (following.Contains(f.Spot[k]))
            {
                vertex = Claim(f, k, make: true);
                return k;
            }

        for (int k = 0; k < 3; k++)
            if ((vertex = Claim(f, k, make: false)) >= 0) return k;
        vertex = Claim(f, 0, make: true);
        return 0;
    }

    bool Stands(int v, uint shade, Vector2 uv) => (Vertices[v].Facing & 0xFF000000u) == shade && (!HasUv || Uvs[v] == uv);

    /// <summary>A vertex at this corner that carries this very look already.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    int Find(in Face f, int k)
    {
        uint facing = f.Facing | f.ShadeOf(k);
        Vector2 uv = UvAt(f.Vertex[k]);
        int v = heads[f.Spot[k]];
        while (v >= 0 && !(taken[v] && Vertices[v].Facing == facing && Vertices[v].Paint == f.Paint && (!HasUv || Uvs[v] == uv))) v = next[v];
        return v;
    }

    /// <summary>A vertex at this corner that carries no look yet, and from now on this one.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    int Claim(in Face f, int k, bool make)
    {
        uint shade = f.ShadeOf(k);
        Vector2 uv = UvAt(f.Vertex[k]);
        int v = heads[f.Spot[k]];
        while (v >= 0 && (taken[v] || !Stands(v, shade, uv))) v = next[v];
        if (v < 0)
        {
            if (!make) return -1;
            return Add(f.Spot[k], f.Facing | shade, f.Paint, uv, whole: true);
        }
        taken[v] = true;
        Vertices[v].Facing = f.Facing | shade;
        Vertices[v].Paint = f.Paint;
        return v;
    }

    /// <summary>Any vertex at this corner: its look does not matter.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    int Any(in Face f, int k)
    {
        uint shade = f.ShadeOf(k);
        Vector2 uv = UvAt(f.Vertex[k]);
        int v = heads[f.Spot[k]];
        while (v >= 0 && !Stands(v, shade, uv)) v = next[v];
        return v >= 0 ? v : Add(f.Spot[k], shade, 0, uv, whole: false);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    int Add(int spot, uint facing, ulong paint, Vector2 uv, bool whole)
    {
        if (VertexCount == Vertices.Length)
        {
            int more = VertexCount * 2;
            Array.Resize(ref Vertices, more);
            Array.Resize(ref next, more);
            Array.Resize(ref taken, more);
            Array.Resize(ref Uvs, more);
        }
        int at = VertexCount++;
        Vertices[at] = new PackedVertex { Place = corners.Places[spot], Facing = facing, Paint = paint };
        taken[at] = whole;
        if (HasUv) Uvs[at] = uv;
        next[at] = heads[spot];
        heads[spot] = at;
        return at;
    }
}

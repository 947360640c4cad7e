using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Kuvra.Engine;

/// <summary>24 bytes of a vertex as the card reads them.</summary>
[StructLayout(LayoutKind.Sequential)]
struct PackedVertex
{
    public Vector3 Place;

    /// <summary>Normal in three signed bytes; the fourth is the shade of this corner.</summary>
    public uint Facing;

    /// <summary>Colour in three halves; the fourth is the surface id, or the opacity of a sheet.</summary>
    public ulong Paint;
}

/// <summary>
/// Which surfaces a mesh has: trim alone, such as people, trees and storms; others as well; or lawn and rough ground among
/// them. Trim needs neither patterns nor reflections, and most triangles are of it.
/// </summary>
enum MeshSurfaces { Trim, Mixed, Ground }

/// <summary>What a mesh is drawn as. Sheets keep their opacity, which has the place of the surface id otherwise.</summary>
enum MeshUse { Solid, Textured, Sheet }

/// <summary>
/// How large a mesh is in the world, where that matters: vast things are culled in pieces, and the ground is cut to bend.
/// All other meshes have one copy for every size, under the default.
/// </summary>
readonly record struct MeshFit(Vector3 Scale, bool Ground);

/// <summary>
/// Turns plain mesh data into what the card reads. In flat-shaded meshes a triangle takes normal and colour from its last
/// corner only, so the other two may be shared with neighbours of any look: that leaves a quarter of the vertex work.
/// </summary>
sealed class MeshPacker
{
    const float TRIM = 4f;              // the surface of whatever has none
    const float CHUNK = 32f;            // metres; larger meshes are culled in pieces of this size
    const int ROOM = 1 << 14;           // vertices and indices to begin with
    const int MOST_KEPT = 1 << 15;      // vertices; room for more is not kept for the next mesh
    const int CHUNK_TRIANGLES = 200;
    const float WORTH_IT = 0.8f;        // a level with a larger share of the triangles of the one before only costs memory

    /// <summary>The sizes of pixel that levels are made for, in metres. At 720 lines the game's camera has them 25, 57, 130 and 280 m away.</summary>
    static readonly float[] LEVEL_PIXELS = [0.035f, 0.08f, 0.18f, 0.4f];

    public PackedVertex[] Vertices;
    public Vector2[] Uvs;
    public int VertexCount;
    public int[] Indices;
    public int IndexCount;
    public readonly List<MeshPart> Parts = [];

    /// <summary>Each triangle has one normal, one surface and one colour, however shaded.</summary>
    public bool Flat { get; private set; }
    public bool HasUv { get; private set; }

    public MeshSurfaces Surfaces { get; private set; }

    /// <summary>Where it was asked for, and the mesh keeps its shape.</summary>
    public MeshShape? Shape { get; }

    readonly Mesh mesh;
    readonly MeshUse use;
    readonly bool levels;
    readonly Vector3 worldScale;

    /// <summary>Room to work in, one for each packer at work and kept: a town brings hundreds of meshes at once.</summary>
    sealed class Bench
    {
        public readonly Corners Corners = new();
        public readonly GroundGrid Ground = new();
        public readonly MeshLevels Levels = new();
        public int[] Heads = [], Written = [], Next = new int[ROOM], Indices = new int[ROOM];
        public PackedVertex[] Vertices = new PackedVertex[ROOM];
        public Vector2[] Uvs = new Vector2[ROOM];
        public bool[] Taken = new bool[ROOM];
    }

    // Not one for each thread: the pool of threads grows to twice the cores, and a bench to several megabytes.
    static readonly ConcurrentQueue<Bench> idle = new();
    readonly Bench bench;
    readonly Corners corners;

    // Vertices of the part in work by place: open lists of those that stand at one spot, each with its shade.
    int[] heads;
    int[] next;
    bool[] taken;

    public MeshPacker(Mesh source, MeshUse use, MeshFit fit, bool keepsShape = false)
    {
        bench = idle.TryDequeue(out Bench? free) ? free : new();
        corners = bench.Corners;
        heads = bench.Heads;
        Vector3 scale = fit.Scale;
        worldScale = scale == default ? Vector3.One : scale;
        float largest = MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        mesh = fit.Ground ? bench.Ground.Fit(source, Vector3.Max(scale, new(1e-3f)), corners) : source;
        this.use = use;
        levels = !source.Dynamic && use != MeshUse.Sheet;
        HasUv = use != MeshUse.Solid;
        Flat = LooksFlat();
        foreach (Vector2 surface in mesh.Uv2)
            if (surface.X is 7f or 8f) { Surfaces = MeshSurfaces.Ground; break; }
            else if (surface.X != TRIM) Surfaces = MeshSurfaces.Mixed;

        (Vertices, Uvs, next, taken, Indices) = (bench.Vertices, bench.Uvs, bench.Next, bench.Taken, bench.Indices);

        for (int s = 0; s < mesh.Submeshes.Length; s++)
        {
            int[] all = mesh.Submeshes[s];
            if (all.Length < 3) continue;
            // A chunk should hold enough triangles to be worth a draw: mountains have few and large ones.
            Vector3 size = mesh.Bounds.Size * scale;
            float side = MathF.Max(CHUNK, MathF.Sqrt(size.X * size.Z * CHUNK_TRIANGLES * 3f / all.Length));
            if (MathF.Max(size.X, size.Z) > 1.8f * side)
                foreach (int[] chunk in Chunks(all, new(side / scale.X, side / scale.Z))) AddPart(s, chunk, largest);
            else AddPart(s, all, largest > 0f ? largest : 1f);
        }
        if (VertexCount <= MOST_KEPT)
            (bench.Heads, bench.Vertices, bench.Uvs, bench.Next, bench.Taken, bench.Indices) = (heads, Vertices, Uvs, next, taken, Indices);
        (Vertices, Uvs, Indices) = (Vertices[..VertexCount], HasUv ? Uvs[..VertexCount] : [], Indices[..IndexCount]);
        idle.Enqueue(bench);
        if (keepsShape && !source.Dynamic) Shape = new(Vertices, Indices);
    }

    /// <summary>Counted first and filled then, so that each chunk is made once.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    int[][] Chunks(int[] all, Vector2 side)
    {
        var numberOf = new Dictionary<(int, int), int>();
        var sizes = new List<int>();
        var chunkOf = new int[all.Length / 3];
        for (int i = 0; i + 2 < all.Length; i += 3)
        {
            Vector3 middle = (mesh.Positions[all[i]] + mesh.Positions[all[i + 1]] + mesh.Positions[all[i + 2]]) / 3f;
            var cell = ((int)MathF.Floor(middle.X / side.X), (int)MathF.Floor(middle.Z / side.Y));
            if (!numberOf.TryGetValue(cell, out int number))
            {
                numberOf[cell] = number = sizes.Count;
                sizes.Add(0);
            }
            chunkOf[i / 3] = number;
            sizes[number] += 3;
        }
        int[][] chunks = [.. sizes.Select(size => new int[size])];
        for (int t = chunkOf.Length - 1; t >= 0; t--) all.AsSpan(t * 3, 3).CopyTo(chunks[chunkOf[t]].AsSpan(sizes[chunkOf[t]] -= 3));
        return chunks;
    }

    void AddPart(int submesh, int[] triangles, float scale)
    {
        corners.Take(mesh.Positions, triangles);
        ForgetVertices();
        var part = new MeshPart { Submesh = submesh, Bounds = new(corners.Min, corners.Max), LevelPixels = new(float.PositiveInfinity) };
        part.Faces = levels ? LargestFaces(triangles, out part.FaceArea) : [];
        Scratch.Fit(ref bench.Written, triangles.Length / 3);
        part.Levels[0] = Write(null);
        if (levels) AddLevels(ref part, scale);
        Parts.Add(part);
    }

    void AddLevels(ref MeshPart part, float scale)
    {
        MeshLevels simple = bench.Levels;
        simple.Take(corners, mesh, use == MeshUse.Textured);
        int last = 0;
        foreach (float metres in LEVEL_PIXELS)
        {
            simple.Coarsen(metres / scale);
            if (simple.Count * 3 > WORTH_IT * part.Levels[last].Count) continue;
            part.LevelPixels[last++] = metres / scale;
            part.Levels[last] = Write(simple);
        }
    }

    EightFaces[] LargestFaces(int[] triangles, out float area)
    {
        const int MOST = 32;
        const float SMALLEST = 3f;      // square metres
        area = 0f;
        Vector3 size = (corners.Max - corners.Min) * worldScale;
        if (MathF.Max(size.X, size.Z) < 2f || size.Y < 1.5f) return [];    // hides nothing
        Span<(float surface, int first)> faces = stackalloc (float, int)[MOST];
        int n = 0;
        for (int i = 0; i < triangles.Length; i += 3)
        {
            Vector3 a = corners.Places[corners.Spot[i]], b = corners.Places[corners.Spot[i + 1]], c = corners.Places[corners.Spot[i + 2]];
            Vector3 cross = Vector3.Cross((b - a) * worldScale, (c - a) * worldScale) * 0.5f;
            float surface = cross.Length();
            if (surface < SMALLEST || cross.Y > 0.97f * surface || n == MOST && faces[MOST - 1].surface >= surface) continue;
            int at = n < MOST ? n++ : MOST - 1;
            while (at > 0 && faces[at - 1].surface < surface) { faces[at] = faces[at - 1]; at--; }
            faces[at] = (surface, i);
        }
        var result = new EightFaces[(n + 7) / 8];
        for (int i = 0; i < n; i++)
        {
            int corner = faces[i].first;
            result[i / 8].Set(i % 8, corners.Places[corners.Spot[corner]], corners.Places[corners.Spot[corner + 1]], corners.Places[corners.Spot[corner + 2]]);
            area += faces[i].surface;
        }
        return result;
    }

    // ── the look of a corner ────────────────────────────────────────────────
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    Color ColorAt(int i) => i < mesh.Colors.Length ? mesh.Colors[i] : Color.White;
    Vector3 NormalAt(int i) => i < mesh.Normals.Length ? mesh.Normals[i] : Vector3.UnitY;
    Vector2 UvAt(int i) => i < mesh.Uv.Length ? mesh.Uv[i] : default;

    /// <summary>Without a surface a mesh is plain trim.</summary>
    float SurfaceAt(int i) => i < mesh.Uv2.Length ? mesh.Uv2[i].X : TRIM;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static float Brightest(in Color c) => float.MaxNative(c.R, float.MaxNative(c.G, c.B));

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool LooksFlat()
    {
        if (use == MeshUse.Sheet) return false;
        foreach (int[] triangles in mesh.Submeshes)
            for (int i = 0; i + 2 < triangles.Length; i += 3)
            {
                int a = triangles[i], b = triangles[i + 1], c = triangles[i + 2];
                Vector3 n = NormalAt(a);
                if (Vector3.DistanceSquared(n, NormalAt(b)) > 1e-4f || Vector3.DistanceSquared(n, NormalAt(c)) > 1e-4f) return false;
                if (mesh.Colors.Length == 0) continue;
                Color ca = ColorAt(a), cb = ColorAt(b), cc = ColorAt(c);
                if (ca == cb && cb == cc) continue;
                if (!SameHue(ca, cb) || !SameHue(ca, cc)) return false;
            }
        return true;
    }

    static bool SameHue(in Color a, in Color b)
    {
        float ka = Brightest(a), kb = Brightest(b);
        if (ka <= 1e-4f || kb <= 1e-4f) return MathF.Abs(ka - kb) < 1e-3f;
        return MathF.Abs(a.R / ka - b.R / kb) < 0.02f && MathF.Abs(a.G / ka - b.G / kb) < 0.02f && MathF.Abs(a.B / ka - b.B / kb) < 0.02f;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Signed(float x) => (byte)float.ConvertToIntegerNative<int>(MathF.Round(float.ClampNative(x, -1f, 1f) * 127f));

    static uint Facing(Vector3 n) => Signed(n.X) | Signed(n.Y) << 8 | Signed(n.Z) << 16;
    static uint Shade(float k) => Signed(Calc.Clamp01(k) * 2f - 1f) << 24;

    public static ulong Halves(float x, float y, float z, float w) =>
        BitConverter.HalfToUInt16Bits((Half)x) | (ulong)BitConverter.HalfToUInt16Bits((Half)y) << 16
        | (ulong)BitConverter.HalfToUInt16Bits((Half)z) << 32 | (ulong)BitConverter.HalfToUInt16Bits((Half)w) << 48;

    /// <summary>One corner as it stands, for meshes that change too often to be packed.</summary>
    public static PackedVertex Plain(Mesh mesh, int i, MeshUse use)
    {
        Color c = i < mesh.Colors.Length ? mesh.Colors[i] : Color.White;
        float last = use == MeshUse.Sheet ? c.A : i < mesh.Uv2.Length ? mesh.Uv2[i].X : TRIM;
        return new PackedVertex { Place = mesh.Positions[i], Facing = Facing(i < mesh.Normals.Length ? mesh.Normals[i] : Vector3.UnitY) | Shade(1f), Paint = Halves(c.R, c.G, c.B, last) };
    }

    // ── writing ─────────────────────────────────────────────────────────────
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
                for (int k = 0; k < 3; k++) Indices[IndexCount++] = Indices[written[t] + k];
                continue;
            }
            MakeHeads();
            written[t] = IndexCount;
            if (Flat) WriteFlat(t * 3);
            else WriteSmooth(t * 3);
        }
        return new IndexRun { First = first, Count = IndexCount - first, FirstVertex = firstOfPart, Vertices = VertexCount - firstOfPart };
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void WriteSmooth(int corner)
    {
        int[] spots = corners.Spot;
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

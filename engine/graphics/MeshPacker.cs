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

/// <summary>What a mesh is drawn as. Sheets keep their opacity, which has the place of the surface id otherwise.</summary>
enum MeshUse { Solid, Textured, Sheet }

/// <summary>
/// How large a mesh is in the world, where that matters: vast things are culled in pieces, and the ground is cut to bend.
/// All other meshes have one copy for every size, under the default.
/// </summary>
readonly record struct MeshFit(Vector3 Scale, bool Ground);

/// <summary>One level of detail: a run of indices.</summary>
struct IndexRun { public int First, Count; }

/// <summary>A piece of a mesh that is culled and drawn by itself.</summary>
struct MeshPart
{
    public int Submesh;
    public Bounds Bounds;
    public IndexRun Full, Middle, Far;

    /// <summary>From so many metres per pixel on, in the mesh's own space, the simpler levels are enough.</summary>
    public float MiddlePixel, FarPixel;
}

/// <summary>
/// Turns plain mesh data into what the card reads. In flat-shaded meshes a triangle takes normal and colour from its last
/// corner only, so the other two may be shared with neighbours of any look: that leaves a quarter of the vertex work.
/// </summary>
sealed class MeshPacker
{
    const float CHUNK = 32f;            // metres; larger meshes are culled in pieces of this size
    const int MIDDLE_TRIANGLES = 130, FAR_TRIANGLES = 20;
    const float MIDDLE_PIXELS = 110f, FAR_PIXELS = 26f;             // sizes on the screen at which levels change
    const float SMOOTH_MIDDLE_PIXELS = 48f, SMOOTH_FAR_PIXELS = 16f;    // round things show their corners sooner

    const float MANY_MIDDLE = 0.05f, MANY_FAR = 0.2f;              // metres per pixel, for what consists of many small things

    public PackedVertex[] Vertices = new PackedVertex[256];
    public Vector2[] Uvs = [];
    public int VertexCount;
    public int[] Indices = new int[512];
    public int IndexCount;
    public readonly List<MeshPart> Parts = [];

    /// <summary>Each triangle has one normal, one surface and one colour, however shaded.</summary>
    public bool Flat { get; private set; }
    public bool HasUv { get; private set; }

    readonly Mesh mesh;
    readonly MeshUse use;
    readonly bool levels;

    // Vertices by place: open lists of those that stand at one point with one shade.
    int[] heads = [];
    int[] next = new int[256];
    bool[] taken = new bool[256];

    public MeshPacker(Mesh source, MeshUse use, MeshFit fit)
    {
        Vector3 scale = fit.Scale;
        float largest = MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        bool large = largest > 0f;
        mesh = fit.Ground ? GroundGrid.Fit(source, Vector3.Max(scale, new(1e-3f))) : source;
        this.use = use;
        levels = !source.Dynamic && use != MeshUse.Sheet;
        HasUv = use != MeshUse.Solid;
        Flat = LooksFlat();
        if (HasUv) Uvs = new Vector2[256];
        heads = new int[(int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(16, mesh.VertexCount))];
        Array.Fill(heads, -1);

        for (int s = 0; s < mesh.Submeshes.Length; s++)
        {
            int[] all = mesh.Submeshes[s];
            if (all.Length < 3) continue;
            Vector3 size = mesh.Bounds.Size * scale;
            if (MathF.Max(size.X, size.Z) > 1.8f * CHUNK)
                foreach (int[] chunk in Chunks(all, new(CHUNK / scale.X, CHUNK / scale.Z))) AddPart(s, chunk, largest);
            else AddPart(s, all, large ? largest : 1f);
        }
    }

    List<int[]> Chunks(int[] all, Vector2 side)
    {
        var cells = new Dictionary<(int, int), List<int>>();
        for (int i = 0; i + 2 < all.Length; i += 3)
        {
            Vector3 middle = (mesh.Positions[all[i]] + mesh.Positions[all[i + 1]] + mesh.Positions[all[i + 2]]) / 3f;
            var key = ((int)MathF.Floor(middle.X / side.X), (int)MathF.Floor(middle.Z / side.Y));
            if (!cells.TryGetValue(key, out var list)) cells[key] = list = [];
            list.Add(all[i]);
            list.Add(all[i + 1]);
            list.Add(all[i + 2]);
        }
        var chunks = new List<int[]>(cells.Count);
        foreach (var list in cells.Values) chunks.Add([.. list]);
        return chunks;
    }

    void AddPart(int submesh, int[] triangles, float scale)
    {
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (int i in triangles)
        {
            min = Vector3.Min(min, mesh.Positions[i]);
            max = Vector3.Max(max, mesh.Positions[i]);
        }
        var part = new MeshPart { Submesh = submesh, Bounds = new(min, max), MiddlePixel = float.MaxValue, FarPixel = float.MaxValue };
        part.Full = part.Middle = part.Far = Write(triangles, mesh.Positions, moved: false);

        int count = triangles.Length / 3;
        if (levels && count > FAR_TRIANGLES)
        {
            // Pieces of a street or fence are many small things: they lose the small ones, by the size of a pixel alone.
            // Anything else changes at a size on the screen that fits its richness: a tower sooner than a dog.
            float diameter = (max - min).Length(), rich = MathF.Sqrt(Calc.Clamp(count / 880f, 1f, 9f));
            Vector3 size = max - min;
            bool many = diameter * scale > 25f && size.Y < 0.6f * MathF.Max(size.X, size.Z);
            part.MiddlePixel = many ? MANY_MIDDLE / scale : diameter / (rich * (Flat ? MIDDLE_PIXELS : SMOOTH_MIDDLE_PIXELS));
            part.FarPixel = many ? MANY_FAR / scale : diameter / (rich * (Flat ? FAR_PIXELS : SMOOTH_FAR_PIXELS));
            int middle = many ? int.MaxValue / 4 : (int)(MIDDLE_TRIANGLES * rich * rich), far = many ? int.MaxValue / 4 : (int)(FAR_TRIANGLES * rich * rich);
            var simple = new MeshLevels(mesh, triangles, part.Bounds);
            if (count > MIDDLE_TRIANGLES / 3 || many) part.Middle = part.Far = Level(simple, part.MiddlePixel, middle, Flat ? 3.2f : 9f, 0.05f, part.Full);
            part.Far = Level(simple, part.FarPixel, far, Flat ? 2.2f : 4f, 0.35f, part.Middle);
        }
        Parts.Add(part);
    }

    IndexRun Level(MeshLevels simple, float pixel, int budget, float cells, float small, IndexRun finer)
    {
        var moved = (Vector3[])mesh.Positions.Clone();
        List<int> kept = simple.Make(pixel, budget, cells, small, moved);
        // A level that saves little only costs memory.
        return kept.Count > finer.Count * 0.8f ? finer : Write(CollectionsMarshal.AsSpan(kept), moved, moved: true);
    }

    // ── the look of a corner ────────────────────────────────────────────────
    Color ColorAt(int i) => i < mesh.Colors.Length ? mesh.Colors[i] : Color.White;
    Vector3 NormalAt(int i) => i < mesh.Normals.Length ? mesh.Normals[i] : Vector3.UnitY;
    Vector2 UvAt(int i) => i < mesh.Uv.Length ? mesh.Uv[i] : default;

    /// <summary>Without a surface a mesh is plain trim.</summary>
    float SurfaceAt(int i) => i < mesh.Uv2.Length ? mesh.Uv2[i].X : 4f;

    static float Brightest(in Color c) => MathF.Max(c.R, MathF.Max(c.G, c.B));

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

    static uint Facing(Vector3 n, float shade) =>
        (byte)(sbyte)MathF.Round(Calc.Clamp(n.X, -1f, 1f) * 127f) | (uint)(byte)(sbyte)MathF.Round(Calc.Clamp(n.Y, -1f, 1f) * 127f) << 8
        | (uint)(byte)(sbyte)MathF.Round(Calc.Clamp(n.Z, -1f, 1f) * 127f) << 16 | (uint)(byte)(sbyte)MathF.Round((Calc.Clamp01(shade) * 2f - 1f) * 127f) << 24;

    public static ulong Halves(float x, float y, float z, float w) =>
        BitConverter.HalfToUInt16Bits((Half)x) | (ulong)BitConverter.HalfToUInt16Bits((Half)y) << 16
        | (ulong)BitConverter.HalfToUInt16Bits((Half)z) << 32 | (ulong)BitConverter.HalfToUInt16Bits((Half)w) << 48;

    // ── writing ─────────────────────────────────────────────────────────────
    IndexRun Write(ReadOnlySpan<int> triangles, Vector3[] places, bool moved)
    {
        int first = IndexCount;
        if (IndexCount + triangles.Length > Indices.Length) Array.Resize(ref Indices, Math.Max(Indices.Length * 2, IndexCount + triangles.Length));
        if (Flat) WriteFlat(triangles, places, moved); else WriteSmooth(triangles, places);
        return new IndexRun { First = first, Count = IndexCount - first };
    }

    void WriteSmooth(ReadOnlySpan<int> triangles, Vector3[] places)
    {
        foreach (int i in triangles)
        {
            Color c = ColorAt(i);
            var v = new PackedVertex { Place = places[i], Facing = Facing(NormalAt(i), 1f), Paint = Halves(c.R, c.G, c.B, use == MeshUse.Sheet ? c.A : SurfaceAt(i)) };
            Vector2 uv = UvAt(i);
            int found = -1;
            for (int k = heads[Slot(v.Place)]; k >= 0 && found < 0; k = next[k])
                if (Vertices[k].Place == v.Place && Vertices[k].Facing == v.Facing && Vertices[k].Paint == v.Paint && (!HasUv || Uvs[k] == uv)) found = k;
            Indices[IndexCount++] = found >= 0 ? found : Add(v, uv, whole: true);
        }
    }

    void WriteFlat(ReadOnlySpan<int> triangles, Vector3[] places, bool moved)
    {
        Span<int> corner = stackalloc int[3];
        Span<uint> shade = stackalloc uint[3];
        for (int i = 0; i + 2 < triangles.Length; i += 3)
        {
            int a = triangles[i], b = triangles[i + 1], c = triangles[i + 2];
            if (places[a] == places[b] || places[b] == places[c] || places[c] == places[a]) continue;
            Vector3 n = moved ? Vector3.Cross(places[b] - places[a], places[c] - places[a]).Unit() : NormalAt(a);

            // The brightest corner gives the colour, the others are so much darker.
            Color ca = ColorAt(a), cb = ColorAt(b), cc = ColorAt(c);
            float ka = Brightest(ca), kb = Brightest(cb), kc = Brightest(cc), most = MathF.Max(ka, MathF.Max(kb, kc));
            Color paint = most == ka ? ca : most == kb ? cb : cc;
            uint facing = Facing(n, 0f) & 0xFFFFFF;
            ulong look = Halves(paint.R, paint.G, paint.B, SurfaceAt(a));
            float per = most > 1e-4f ? 1f / most : 0f;
            shade[0] = Facing(default, most > 1e-4f ? ka * per : 1f);
            shade[1] = Facing(default, most > 1e-4f ? kb * per : 1f);
            shade[2] = Facing(default, most > 1e-4f ? kc * per : 1f);

            int last = LastCorner(triangles, i, places, shade, facing, look, out corner[2]);
            for (int k = 0; k < 2; k++)
            {
                int which = (last + 1 + k) % 3, at = triangles[i + which];
                corner[k] = Any(places[at], shade[which], UvAt(at));
            }
            Indices[IndexCount++] = corner[0];
            Indices[IndexCount++] = corner[1];
            Indices[IndexCount++] = corner[2];
        }
    }

    /// <summary>Chooses the corner that ends the triangle and carries its face.</summary>
    int LastCorner(ReadOnlySpan<int> triangles, int i, Vector3[] places, ReadOnlySpan<uint> shade, uint facing, ulong look, out int vertex)
    {
        for (int k = 0; k < 3; k++)
            if ((vertex = Find(places[triangles[i + k]], shade[k], UvAt(triangles[i + k]), facing, look)) >= 0) return k;

        // Both halves of a wall should end on a corner that they share: else its light shows the diagonal.
        if (i + 5 < triangles.Length && NormalAt(triangles[i + 3]) == NormalAt(triangles[i]))
            for (int k = 0; k < 3; k++)
            {
                Vector3 at = places[triangles[i + k]];
                if (at != places[triangles[i + 3]] && at != places[triangles[i + 4]] && at != places[triangles[i + 5]]) continue;
                vertex = Claim(at, shade[k], UvAt(triangles[i + k]), facing, look, make: true);
                return k;
            }

        for (int k = 0; k < 3; k++)
            if ((vertex = Claim(places[triangles[i + k]], shade[k], UvAt(triangles[i + k]), facing, look, make: false)) >= 0) return k;
        vertex = Claim(places[triangles[i]], shade[0], UvAt(triangles[i]), facing, look, make: true);
        return 0;
    }

    int Slot(Vector3 p)
    {
        uint h = BitConverter.SingleToUInt32Bits(p.X) * 0x9E3779B1u ^ BitConverter.SingleToUInt32Bits(p.Y) * 0x85EBCA77u ^ BitConverter.SingleToUInt32Bits(p.Z) * 0xC2B2AE3Du;
        return (int)((h ^ (h >> 15)) & (uint)(heads.Length - 1));
    }

    bool Stands(int k, Vector3 place, uint shade, Vector2 uv) =>
        Vertices[k].Place == place && (Vertices[k].Facing & 0xFF000000u) == (shade & 0xFF000000u) && (!HasUv || Uvs[k] == uv);

    /// <summary>A vertex at this place that carries this very face already.</summary>
    int Find(Vector3 place, uint shade, Vector2 uv, uint facing, ulong look)
    {
        for (int k = heads[Slot(place)]; k >= 0; k = next[k])
            if (taken[k] && Stands(k, place, shade, uv) && (Vertices[k].Facing & 0xFFFFFF) == facing && Vertices[k].Paint == look) return k;
        return -1;
    }

    /// <summary>A vertex at this place that carries no face yet, and from now on this one.</summary>
    int Claim(Vector3 place, uint shade, Vector2 uv, uint facing, ulong look, bool make)
    {
        int found = -1;
        for (int k = heads[Slot(place)]; k >= 0 && found < 0; k = next[k])
            if (!taken[k] && Stands(k, place, shade, uv)) found = k;
        if (found < 0)
        {
            if (!make) return -1;
            found = Add(new PackedVertex { Place = place }, uv, whole: true);
        }
        taken[found] = true;
        Vertices[found].Facing = facing | (shade & 0xFF000000u);
        Vertices[found].Paint = look;
        return found;
    }

    /// <summary>Any vertex at this place: its face does not matter.</summary>
    int Any(Vector3 place, uint shade, Vector2 uv)
    {
        for (int k = heads[Slot(place)]; k >= 0; k = next[k])
            if (Stands(k, place, shade, uv)) return k;
        return Add(new PackedVertex { Place = place, Facing = shade & 0xFF000000u }, uv, whole: false);
    }

    int Add(in PackedVertex v, Vector2 uv, bool whole)
    {
        if (VertexCount == Vertices.Length)
        {
            int more = VertexCount * 2;
            Array.Resize(ref Vertices, more);
            Array.Resize(ref next, more);
            Array.Resize(ref taken, more);
            if (HasUv) Array.Resize(ref Uvs, more);
        }
        int at = VertexCount++, slot = Slot(v.Place);
        Vertices[at] = v;
        taken[at] = whole;
        if (HasUv) Uvs[at] = uv;
        next[at] = heads[slot];
        heads[slot] = at;
        return at;
    }
}

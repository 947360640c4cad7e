using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Kuvra.Engine;

/// <summary>
/// Which surfaces a mesh has: trim alone, such as people and trees; others as well; or lawn and rough ground among
/// them. Trim needs neither patterns nor reflections, and most triangles are of it.
/// </summary>
enum MeshSurfaces { Trim, Mixed, Ground }

/// <summary>What a mesh is drawn as. Sheets keep their opacity, which has the place of the surface id otherwise.</summary>
enum MeshUse { Solid, Textured, Sheet }

/// <summary>
/// How large a mesh is in the world, where that matters: vast things are culled in pieces, and the ground is cut to bend.
/// All other meshes have one copy for every size, under the default.
/// </summary>
/// <param name="Floor">Height at which the mesh's own 0 lies; only for the ground.</param>
readonly record struct MeshFit(Vector3 Scale, bool Ground, float Floor);

/// <summary>
/// Turns plain mesh data into what the card reads. In flat-shaded meshes a triangle takes normal and colour from its last
/// corner only, so the other two may be shared with neighbours of any look: that leaves a quarter of the vertex work.
/// </summary>
sealed partial class MeshPacker
{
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

    /// <summary>Room to work in, one for each packer at work and kept: a new scene brings hundreds of meshes at once.</summary>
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

    public MeshPacker(Mesh source, MeshUse use, MeshFit fit, bool keepsShape = false)
    {
        bench = idle.TryDequeue(out Bench? free) ? free : new();
        corners = bench.Corners;
        heads = bench.Heads;
        Vector3 scale = fit.Scale;
        worldScale = scale == default ? Vector3.One : scale;
        float largest = MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        mesh = fit.Ground ? bench.Ground.Fit(source, Vector3.Max(scale, new(1e-3f)), fit.Floor, corners) : source;
        this.use = use;
        levels = !source.Dynamic && use != MeshUse.Sheet;
        HasUv = use != MeshUse.Solid;
        Flat = LooksFlat();
        Surfaces = SurfacesOf(mesh);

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
}

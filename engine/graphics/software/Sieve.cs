using System.Runtime.CompilerServices;

namespace Kuvra.Engine;

/// <summary>
/// Leaves of a pass the triangles that own a pixel. Software OpenGL takes every triangle through one thread, at a price that is
/// the same for one that faces away, falls between two pixels or lies behind a wall, and those are nine of ten. Finding them
/// here, on all cores and with nothing but places, costs a fraction of that, and the picture stays what it was.
/// </summary>
sealed class Sieve : IDisposable
{
    public static readonly Rows NO_ROWS = new(short.MaxValue, -1);
    const int PIECES_A_JOB = 16;

    /// <summary>One instance of a call, and its candidates.</summary>
    struct Piece
    {
        public int Call, Instance, First, Count;
        public Rows Rows;
    }

    readonly Crew crew = new();
    readonly Projector[] projectors = [.. Enumerable.Range(0, Crew.HANDS).Select(_ => new Projector())];
    readonly Band[] bands = [.. Enumerable.Range(0, Crew.HANDS).Select(_ => new Band())];
    readonly Action<int, int> project, draw;

    DrawList.Call[] calls = new DrawList.Call[2048];
    InstanceBuffer instances = null!;
    Lens lens;
    Piece[] pieces = new Piece[4096];
    Candidate[] candidates = [];
    Rows[] rows = [];
    bool[] seen = [];
    int[] indices = [];
    int pieceCount, candidateCount, indexCount;

    /// <summary>What the sifted calls draw.</summary>
    public ReadOnlySpan<int> Indices => indices.AsSpan(0, indexCount);

    public Sieve()
    {
        (project, draw) = (Project, Draw);
        MakeRoom(1 << 18);      // enough for the fullest view of the game
    }

    void MakeRoom(int count)
    {
        (candidates, rows) = (GC.AllocateUninitializedArray<Candidate>(count), GC.AllocateUninitializedArray<Rows>(count));
        (seen, indices) = (new bool[count], GC.AllocateUninitializedArray<int>(count * 3));
    }

    /// <summary>Replaces the calls of a list by one for each instance that is seen.</summary>
    public void Sift(DrawList list, InstanceBuffer sorted, in Lens through)
    {
        (instances, lens) = (sorted, through);
        Take(list.Calls);
        while (true)
        {
            candidateCount = 0;
            crew.Do((pieceCount + PIECES_A_JOB - 1) / PIECES_A_JOB, project);
            if (candidateCount <= candidates.Length) break;
            MakeRoom(candidateCount * 3 / 2);
        }
        if (candidateCount > 0) crew.Do((lens.Height + Band.ROWS - 1) / Band.ROWS, draw);
        WriteCalls(list);
    }

    void Take(ReadOnlySpan<DrawList.Call> sorted)
    {
        Scratch.Fit(ref calls, sorted.Length);
        Scratch.Fit(ref pieces, instances.Count);
        sorted.CopyTo(calls);
        int vertices = 0, triangles = 0;
        pieceCount = 0;
        for (int c = 0; c < sorted.Length; c++)
        {
            ref readonly DrawList.Call call = ref sorted[c];
            (vertices, triangles) = (Math.Max(vertices, call.Run.Vertices), Math.Max(triangles, call.IndexCount / 3));
            for (int i = 0; i < call.Instances; i++) pieces[pieceCount++] = new() { Call = c, Instance = call.FirstInstance + i, Rows = NO_ROWS };
        }
        foreach (Projector projector in projectors) projector.MakeRoom(vertices, triangles);
        foreach (Band band in bands) band.Take(lens);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Project(int job, int hand)
    {
        Projector projector = projectors[hand];
        foreach (ref Piece piece in pieces.AsSpan(job * PIECES_A_JOB, Math.Min(PIECES_A_JOB, pieceCount - job * PIECES_A_JOB)))
        {
            if (calls[piece.Call].Shape == null) continue;
            int count = projector.Find(calls[piece.Call], instances.From(piece.Instance)[0], lens), first = Interlocked.Add(ref candidateCount, count) - count;
            if (first + count > candidates.Length) continue;
            projector.Found.AsSpan(0, count).CopyTo(candidates.AsSpan(first));
            int low = NO_ROWS.First, high = NO_ROWS.Last;
            for (int i = 0; i < count; i++)
            {
                Rows reached = rows[first + i] = projector.FoundRows[i];
                seen[first + i] = reached.Last < 0;
                (low, high) = (Math.Min(low, reached.First), Math.Max(high, reached.Last));
            }
            (piece.First, piece.Count, piece.Rows) = (first, count, new((short)low, (short)high));
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Draw(int job, int hand)
    {
        Band band = bands[hand];
        int bottom = job * Band.ROWS;
        band.Begin(bottom);
        foreach (ref readonly Piece piece in pieces.AsSpan(0, pieceCount))
            if (piece.Rows.Last >= bottom && piece.Rows.First < bottom + Band.ROWS) band.Draw(candidates, rows, piece.First, piece.Count, seen);
        band.End(seen);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void WriteCalls(DrawList list)
    {
        list.ClearCalls();
        int count = 0, before = -1;
        foreach (ref readonly Piece piece in pieces.AsSpan(0, pieceCount))
        {
            DrawList.Call call = calls[piece.Call] with { FirstInstance = piece.Instance, Instances = 1 };
            if (call.Shape is { } shape)
            {
                int first = count;
                for (int i = piece.First; i < piece.First + piece.Count; i++)
                {
                    if (!seen[i]) continue;
                    int from = candidates[i].Index;
                    for (int k = 0; k < 3; k++) indices[count++] = shape.Indices[from + k] + call.BaseVertex;
                }
                (call.Sifted, call.FirstIndex, call.IndexCount, call.BaseVertex) = (true, first, count - first, 0);
            }
            if (call.IndexCount == 0) continue;
            call.Joins = call.Sifted && before >= 0 && SameInputs(before, piece.Instance);
            before = call.Sifted ? piece.Instance : -1;
            list.Add(call);
        }
        indexCount = count;
        if (pieceCount > 0) Array.Clear(calls, 0, pieces[pieceCount - 1].Call + 1);     // or they would hold on to meshes
    }

    /// <summary>Whether the shaders are told the same of two pieces. A light asks for their place alone.</summary>
    bool SameInputs(int one, int other)
    {
        ReadOnlySpan<Instance> all = instances.From(0);
        return lens.IsLight ? all[one].World == all[other].World : all[one] == all[other];
    }

    public void Dispose() => crew.Dispose();
}

using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>
/// A mesh as it lies on the card. Only the mesh itself holds it, so when nobody needs the mesh any more, the collector
/// finds this, and its room is given back.
/// </summary>
sealed class MeshCopy
{
    public required MeshStore Store;
    public string Name = "";
    public MeshUse Use;
    public MeshFit Fit;
    public int Version;

    /// <summary>Somebody has asked for it since <see cref="MeshStore.BeginAnew"/>.</summary>
    public bool Wanted = true;
    public MeshPart[] Parts = [];
    public MeshShape? Shape;
    public bool Flat;
    public MeshSurfaces Surfaces;
    public int FirstVertex, VertexRoom, FirstIndex, IndexRoom;

    ~MeshCopy() => Store.GiveBack((FirstVertex, VertexRoom, FirstIndex, IndexRoom));
}

/// <summary>
/// All meshes in one vertex and one index buffer: changing from mesh to mesh is only another offset. Texture places lie
/// in a second vertex buffer under the same numbers, because few meshes need any.
/// </summary>
sealed unsafe class MeshStore : IDisposable
{
    public const int VERTEX = 24, UV = 8;

    readonly GL gl;
    readonly Room vertices = new(1 << 19), indices = new(1 << 21);      // a small scene fits
    readonly ConcurrentQueue<(int, int, int, int)> givenBack = new();
    readonly StreamBuffer<byte> changes;
    bool disposed;

    /// <summary>Copies made for one size in the world. A cloud lasts for the run, but every scene has it in other sizes.</summary>
    readonly List<(WeakReference<Mesh> mesh, WeakReference<MeshCopy> copy)> fitted = [];

    public uint VertexBuffer { get; private set; }
    public uint UvBuffer { get; private set; }
    public uint IndexBuffer { get; private set; }

    /// <summary>Grows when the buffers are replaced by larger ones.</summary>
    public int Version { get; private set; }

    public long Bytes => (long)vertices.Size * (VERTEX + UV) + (long)indices.Size * 4;

    public MeshStore(GL gl, PictureRing pictures)
    {
        this.gl = gl;
        changes = new(gl, pictures);
        (VertexBuffer, UvBuffer, IndexBuffer) = (NewBuffer(vertices.Size * VERTEX), NewBuffer(vertices.Size * UV), NewBuffer(indices.Size * 4));
    }

    uint NewBuffer(long bytes)
    {
        uint buffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.CopyWriteBuffer, buffer);
        gl.BufferData(BufferTargetARB.CopyWriteBuffer, (nuint)bytes, null, BufferUsageARB.StaticDraw);
        return buffer;
    }

    /// <summary>The copy that fits, if there is one and the mesh has not changed since.</summary>
    public MeshCopy? Find(Mesh mesh, MeshUse use, MeshFit fit)
    {
        if (mesh.Copies == null) return null;
        foreach (MeshCopy copy in mesh.Copies)
        {
            if (copy.Store != this || copy.Use != use || copy.Fit != fit) continue;
            copy.Wanted = true;
            return copy.Version == mesh.Version ? copy : null;
        }
        return null;
    }

    /// <summary>Puts packed data on the card and hands the copy to the mesh.</summary>
    public MeshCopy Keep(Mesh mesh, MeshUse use, MeshFit fit, MeshPacker packed)
    {
        mesh.Copies ??= [];
        MeshCopy? copy = mesh.Copies.Find(c => c.Store == this && c.Use == use && c.Fit == fit);
        if (copy == null)
        {
            mesh.Copies.Add(copy = new MeshCopy { Store = this, Name = mesh.Name, Use = use, Fit = fit });
            if (fit != default) fitted.Add((new(mesh), new(copy)));
        }

        int vertexCount = packed.VertexCount, indexCount = packed.IndexCount;
        // What changes often may unfold what has no area now.
        if (mesh.Dynamic) (vertexCount, indexCount) = (Math.Max(vertexCount, mesh.VertexCount), Math.Max(indexCount, 3 * mesh.TriangleCount));
        if (vertexCount > copy.VertexRoom || indexCount > copy.IndexRoom)
        {
            Free((copy.FirstVertex, copy.VertexRoom, copy.FirstIndex, copy.IndexRoom));
            int air = mesh.Dynamic ? 2 : 1;     // to grow in
            (copy.VertexRoom, copy.IndexRoom) = (vertexCount * air, indexCount * air);
            copy.FirstVertex = Take(vertices, copy.VertexRoom);
            copy.FirstIndex = Take(indices, copy.IndexRoom);
        }
        copy.Version = mesh.Version;
        copy.Parts = [.. packed.Parts];
        (copy.Flat, copy.Surfaces, copy.Shape) = (packed.Flat, packed.Surfaces, packed.Shape);
        Span<Vector2> uvs = packed.HasUv ? packed.Uvs.AsSpan(0, packed.VertexCount) : default;
        Write(copy, packed.Vertices.AsSpan(0, packed.VertexCount), uvs, packed.Indices.AsSpan(0, packed.IndexCount), isDrawn: false);
        return copy;
    }

    PackedVertex[] scratch = new PackedVertex[256];
    int[] scratchIndices = new int[512];

    /// <summary>Sends a dynamic mesh anew without packing it, as long as it fits into its old room. False when it does not.</summary>
    public bool Rewrite(Mesh mesh)
    {
        if (mesh.Copies is not [var copy] || copy.Store != this || mesh.Submeshes.Length != 1 || copy.Parts.Length != 1) return false;
        int count = mesh.VertexCount;
        int[] triangles = mesh.Submeshes[0];
        if (copy.Version == mesh.Version) return true;      // another drawer of the same mesh came first
        if (count > copy.VertexRoom || triangles.Length > copy.IndexRoom || copy.Use == MeshUse.Textured) return false;
        if (scratch.Length < count) scratch = new PackedVertex[count * 2];
        Vector3 min = count > 0 ? mesh.Positions[0] : default, max = min;
        for (int i = 0; i < count; i++)
        {
            scratch[i] = MeshPacker.Plain(mesh, i, copy.Use);
            min = Vector3.Min(min, mesh.Positions[i]);
            max = Vector3.Max(max, mesh.Positions[i]);
        }
        if (scratchIndices.Length < triangles.Length) scratchIndices = new int[triangles.Length * 2];
        int indexCount = 0;
        for (int t = 0; t + 2 < triangles.Length; t += 3)
        {
            if (!MeshPacker.HasArea(mesh.Positions[triangles[t]], mesh.Positions[triangles[t + 1]], mesh.Positions[triangles[t + 2]])) continue;
            triangles.AsSpan(t, 3).CopyTo(scratchIndices.AsSpan(indexCount));
            indexCount += 3;
        }
        ReadOnlySpan<Vector2> uvs = copy.Use == MeshUse.Sheet ? UvOf(mesh) : default;
        Write(copy, scratch.AsSpan(0, count), uvs, scratchIndices.AsSpan(0, indexCount), isDrawn: true);
        ref MeshPart part = ref copy.Parts[0];
        part.Levels[0] = new IndexRun { First = 0, Count = indexCount };
        part.Bounds = new(min, max);
        (part.LevelPixels, copy.Shape) = (new(float.PositiveInfinity), null);
        copy.Version = mesh.Version;
        return true;
    }

    Vector2[] zeros = [];

    /// <summary>A sheet is read with texture places even when it has none, and the room that it grows into holds anything.</summary>
    ReadOnlySpan<Vector2> UvOf(Mesh mesh)
    {
        if (mesh.Uv.Length == mesh.VertexCount) return mesh.Uv;
        if (zeros.Length < mesh.VertexCount) zeros = new Vector2[scratch.Length];
        return zeros.AsSpan(0, mesh.VertexCount);
    }

    void Write(MeshCopy copy, ReadOnlySpan<PackedVertex> v, ReadOnlySpan<Vector2> uv, ReadOnlySpan<int> i, bool isDrawn)
    {
        Upload(VertexBuffer, (nint)copy.FirstVertex * VERTEX, MemoryMarshal.AsBytes(v), isDrawn);
        Upload(UvBuffer, (nint)copy.FirstVertex * UV, MemoryMarshal.AsBytes(uv), isDrawn);
        Upload(IndexBuffer, (nint)copy.FirstIndex * 4, MemoryMarshal.AsBytes(i), isDrawn);
    }

    void Upload(uint buffer, nint at, ReadOnlySpan<byte> data, bool isDrawn)
    {
        if (data.IsEmpty) return;
        gl.BindBuffer(BufferTargetARB.CopyWriteBuffer, buffer);
        if (isDrawn)
        {
            // The last picture may still be drawn from this place: the card itself copies the change when its turn has come.
            int from = changes.Send(data);
            gl.CopyBufferSubData(CopyBufferSubDataTarget.ArrayBuffer, CopyBufferSubDataTarget.CopyWriteBuffer, from, at, (nuint)data.Length);
        }
        else gl.BufferSubData(BufferTargetARB.CopyWriteBuffer, at, data);
    }

    /// <summary>Grows once for all that is about to come, and a little more: each time all that is there is copied.</summary>
    public void MakeRoom(int moreVertices, int moreIndices)
    {
        if (vertices.Left < moreVertices) Grow(vertices, moreVertices * 9 / 8 - vertices.Left);
        if (indices.Left < moreIndices) Grow(indices, moreIndices * 9 / 8 - indices.Left);
    }

    int Take(Room room, int count)
    {
        if (count == 0) return 0;
        int at = room.Take(count);
        if (at >= 0) return at;
        Grow(room, Math.Max(count, room.Size / 8));
        return room.Take(count);
    }

    void Grow(Room room, int more)
    {
        int used = room.Used;
        room.Grow(more);
        if (room == vertices) (VertexBuffer, UvBuffer) = (Larger(VertexBuffer, VERTEX), Larger(UvBuffer, UV));
        else IndexBuffer = Larger(IndexBuffer, 4);
        Version++;

        uint Larger(uint old, long bytes)
        {
            uint buffer = NewBuffer(room.Size * bytes);
            gl.BindBuffer(BufferTargetARB.CopyReadBuffer, old);
            gl.CopyBufferSubData(CopyBufferSubDataTarget.CopyReadBuffer, CopyBufferSubDataTarget.CopyWriteBuffer, 0, 0, (nuint)(used * bytes));
            gl.DeleteBuffer(old);
            return buffer;
        }
    }

    /// <summary>Called by the collector's thread, which may not speak to the card.</summary>
    public void GiveBack((int, int, int, int) rooms) { if (!disposed) givenBack.Enqueue(rooms); }

    /// <summary>A place has gone. Copies for one size go with the next <see cref="Collect"/>, unless they are asked for until then.</summary>
    public void BeginAnew()
    {
        foreach (var (_, known) in fitted)
            if (known.TryGetTarget(out MeshCopy? copy)) copy.Wanted = false;
    }

    /// <summary>
    /// Finds all that nobody holds any more, now: a new place then moves into the room of the old one. Left to itself the
    /// collector comes some places later, and the buffers never shrink.
    /// </summary>
    /// <param name="toSystem">Free memory leaves the process, too. Fetching it again costs the next place up to 0.2 s.</param>
    public void Collect(bool toSystem)
    {
        fitted.RemoveAll(static f => !f.mesh.TryGetTarget(out Mesh? mesh) || !f.copy.TryGetTarget(out MeshCopy? copy)
            || !copy.Wanted && mesh.Copies!.Remove(copy));
        if (toSystem) GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true); else GC.Collect();
        GC.WaitForPendingFinalizers();
        FreeGivenBack();
    }

    /// <summary>Frees what the collector has found since the last frame.</summary>
    public void FreeGivenBack()
    {
        while (givenBack.TryDequeue(out var rooms)) Free(rooms);
    }

    void Free((int firstVertex, int vertexRoom, int firstIndex, int indexRoom) r)
    {
        vertices.Free(r.firstVertex, r.vertexRoom);
        indices.Free(r.firstIndex, r.indexRoom);
    }

    public void Dispose()
    {
        disposed = true;
        changes.Dispose();
        gl.DeleteBuffer(VertexBuffer);
        gl.DeleteBuffer(UvBuffer);
        gl.DeleteBuffer(IndexBuffer);
    }
}

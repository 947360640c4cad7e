using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>The indices that make two triangles of every four vertices, for as many quads as were ever asked for.</summary>
sealed unsafe class QuadIndices(GL gl) : IDisposable
{
    const int FEWEST = 1024;
    static ReadOnlySpan<int> Corners => [0, 1, 2, 0, 2, 3];

    readonly uint id = gl.GenBuffer();
    int room;

    /// <summary>Has the bound vertex array read these indices, and at least so many quads of them.</summary>
    public void Bind(int quads)
    {
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, id);
        if (quads <= room) return;
        room = Math.Max(FEWEST, (int)BitOperations.RoundUpToPowerOf2((uint)quads));
        var indices = new int[room * Corners.Length];
        for (int i = 0; i < indices.Length; i++) indices[i] = i / Corners.Length * 4 + Corners[i % Corners.Length];
        gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
    }

    /// <param name="baseVertex">Where quad 0 begins in the vertex buffer.</param>
    public void Draw(int firstQuad, int quads, int baseVertex)
    {
        void* first = (void*)(nint)(firstQuad * Corners.Length * sizeof(int));
        gl.DrawElementsBaseVertex(PrimitiveType.Triangles, (uint)(quads * Corners.Length), DrawElementsType.UnsignedInt, first, baseVertex);
    }

    public void Dispose() => gl.DeleteBuffer(id);
}

using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>
/// Data that is new in every picture, on its way to the card. It goes round in one piece of memory: drivers that have to
/// find new memory for each picture spend more time on that than on all their draws. Draw what was sent before you send more.
/// </summary>
sealed unsafe class StreamBuffer<T>(GL gl, PictureRing pictures) : IDisposable where T : unmanaged
{
    const MapBufferAccessMask FRESH = MapBufferAccessMask.WriteBit | MapBufferAccessMask.InvalidateRangeBit | MapBufferAccessMask.UnsynchronizedBit;

    public readonly uint Id = gl.GenBuffer();
    int room, used, picture;    // elements for each picture

    /// <summary>Sends data and returns the place of its first element. Leaves the buffer bound.</summary>
    public int Send(ReadOnlySpan<T> data)
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, Id);
        if (picture != pictures.Number) (picture, used) = (pictures.Number, 0);
        if (used + data.Length > room)
        {
            // Draws that are under way keep the old memory.
            (room, used) = ((int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(1024, used + data.Length)), 0);
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(room * PictureRing.LENGTH * sizeof(T)), null, BufferUsageARB.StreamDraw);
        }
        int first = pictures.Part * room + used;
        used += data.Length;
        if (data.IsEmpty) return first;
        void* there = gl.MapBufferRange(BufferTargetARB.ArrayBuffer, first * sizeof(T), (nuint)(data.Length * sizeof(T)), FRESH);
        if (there != null) data.CopyTo(new Span<T>(there, data.Length));
        gl.UnmapBuffer(BufferTargetARB.ArrayBuffer);
        return first;
    }

    public void Dispose() => gl.DeleteBuffer(Id);
}

using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>Counts pictures, and knows which of them the card has finished: their memory may be written again.</summary>
sealed class PictureRing(GL gl) : IDisposable
{
    /// <summary>The card may be so many pictures behind.</summary>
    public const int LENGTH = 3;

    readonly nint[] finished = new nint[LENGTH];

    public int Number { get; private set; }
    public int Part => Number % LENGTH;

    /// <summary>A picture is drawn, the next one begins. Waits only for a card that is too far behind.</summary>
    public void Next()
    {
        const ulong PATIENCE = 1_000_000_000;   // nanoseconds
        finished[Part] = gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);
        Number++;
        if (finished[Part] == 0) return;
        gl.ClientWaitSync(finished[Part], SyncObjectMask.Bit, PATIENCE);
        gl.DeleteSync(finished[Part]);
        finished[Part] = 0;
    }

    public void Dispose()
    {
        foreach (nint fence in finished)
            if (fence != 0) gl.DeleteSync(fence);
    }
}

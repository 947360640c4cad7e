namespace Kuvra.Engine;

/// <summary>The instances of a frame, gathered on this side and sent in one go for each pass.</summary>
sealed class InstanceBuffer
{
    Instance[] data = new Instance[4096];
    public int Count { get; private set; }

    public void Clear() => Count = 0;

    public Span<Instance> Grow(int count)
    {
        if (count > data.Length) Array.Resize(ref data, Math.Max(count, data.Length * 2));
        Count = count;
        return data;
    }

    public ReadOnlySpan<Instance> From(int first) => data.AsSpan(first, Count - first);
}

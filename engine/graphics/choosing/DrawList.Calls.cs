namespace Kuvra.Engine;

// One pass: what it picks becomes sorted instances, and the calls that draw them.
sealed partial class DrawList
{
    /// <summary>One draw: a run of indices for a run of instances.</summary>
    public struct Call
    {
        public Pipeline Pipeline;
        public int FirstIndex, IndexCount, BaseVertex, FirstInstance, Instances;
        public bool Mirrored, Lamps;
        public string Name;
        public int Level;

        /// <summary>What the sieve needs to know, where the mesh has it.</summary>
        public MeshShape? Shape;
        public IndexRun Run;

        /// <summary>Its indices are among those of the sieve, and count from the first vertex of all meshes.</summary>
        public bool Sifted;

        /// <summary>Stands like the one before it, and its indices follow on: where the look is the same too, one draw does for both.</summary>
        public bool Joins;
    }

    const int LEVELS = MeshPart.LEVELS;
    const int SLOTS = LEVELS * 2;       // of a bucket in a pass: each level without and with lamps in reach

    // Per bucket and level: how many instances a pass has, where they start, how near the nearest is.
    int[] counts = new int[256 * SLOTS], starts = new int[256 * SLOTS];
    float[] nearest = new float[256 * SLOTS];

    // Those of them that a pass uses, and the order in which it draws them.
    int[] used = new int[512];
    ulong[] usedKeys = new ulong[512];
    int usedCount;
    int[] seen = new int[1024], seenSlot = new int[1024];
    ulong[] seenLamps = new ulong[1024];

    Call[] calls = new Call[4096];
    public int CallCount { get; private set; }
    public ReadOnlySpan<Call> Calls => calls.AsSpan(0, CallCount);

    int picked;

    /// <summary>Metres from the eye at which the patterns of the ground have faded.</summary>
    public float PatternReach = float.MaxValue;

    public void BeginPick()
    {
        picked = usedCount = 0;
        Array.Clear(counts, 0, bucketCount * SLOTS);
    }

    /// <summary>Adds an item to this pass, at one of its levels of detail.</summary>
    public void Pick(int item, int level, LampList? lamps = null, float distance = 0f)
    {
        ref readonly Item it = ref items[item];
        int slot = it.Bucket * SLOTS + level;
        ulong near = ulong.MaxValue;
        if (lamps is { Count: > 0 } && lamps.Nearest(it.Center, it.Radius, out near)) slot += LEVELS;
        if (counts[slot]++ == 0) Use(slot, distance);
        else if (distance < nearest[slot]) nearest[slot] = distance;
        seen[picked] = item;
        seenLamps[picked] = near;
        seenSlot[picked++] = slot;
    }

    void Use(int slot, float distance)
    {
        if (usedCount == used.Length)
        {
            Array.Resize(ref used, usedCount * 2);
            Array.Resize(ref usedKeys, usedCount * 2);
        }
        nearest[slot] = distance;
        used[usedCount++] = slot;
    }

    /// <summary>Writes the picked instances sorted by bucket, and the calls that draw them. Returns the end of the instances.</summary>
    public int Sort(InstanceBuffer into)
    {
        CallCount = 0;
        int at = into.Count;
        for (int i = 0; i < usedCount; i++)
        {
            // Near before far in steps, and within a step by program. A card changes programs at a price and pixels for
            // nothing, so its steps are wide.
            ref readonly Bucket b = ref buckets[used[i] / SLOTS];
            int step = b.Layer > 0 ? b.Layer : (int)(MathF.Log2(nearest[used[i]] + 4f) * plan.DepthSteps);
            bool lamps = used[i] % SLOTS >= LEVELS;
            usedKeys[i] = (ulong)step << 48 | (ulong)(uint)b.Pipeline!.Order << 24 | (lamps ? 1u << 23 : 0u) | (uint)used[i];
        }
        Array.Sort(usedKeys, used, 0, usedCount);
        for (int i = 0; i < usedCount; i++)
        {
            int slot = used[i], count = counts[slot];
            starts[slot] = at;
            AddCall(slot / SLOTS, slot % LEVELS, at, count, slot % SLOTS >= LEVELS);
            at += count;
        }
        Span<Instance> instances = into.Grow(at);
        for (int i = 0; i < picked; i++) Write(seen[i], ref instances[starts[seenSlot[i]]++], seenLamps[i]);
        return at;
    }

    void AddCall(int bucket, int level, int firstInstance, int count, bool lamps)
    {
        ref readonly Bucket b = ref buckets[bucket];
        ref readonly MeshPart part = ref b.Copy!.Parts[b.Part];
        IndexRun run = part.Levels[level];
        if (run.Count == 0) return;
        Pipeline pipeline = b.Pipeline!;
        float away = nearest[bucket * SLOTS + level + (lamps ? LEVELS : 0)];
        if (pipeline.Far != null && away - part.Bounds.Extents.Length() > PatternReach) pipeline = pipeline.Far;
        Add(new Call
        {
            Pipeline = pipeline, Mirrored = b.Mirrored, FirstIndex = b.Copy.FirstIndex + run.First, IndexCount = run.Count,
            BaseVertex = b.Copy.FirstVertex, FirstInstance = firstInstance, Instances = count, Name = b.Copy.Name, Level = level, Lamps = lamps,
            Shape = b.Copy.Shape, Run = run,
        });
    }

    public void Add(in Call call)
    {
        if (CallCount == calls.Length) Array.Resize(ref calls, CallCount * 2);
        calls[CallCount++] = call;
    }

    void Write(int at, ref Instance to, ulong lamps)
    {
        ref readonly Item item = ref items[at];
        ref readonly Record r = ref records[item.Record];
        to.World = r.World;
        materials.Write(item.Material, ref to, item.Bend, r.Receives);
        to.Lamps = lamps;
    }

    /// <summary>Blended pieces are drawn in the order given; neighbours of one look still share a draw, unless something else comes between.</summary>
    public void AddBlended(int item, int level, InstanceBuffer into, bool apart)
    {
        int at = into.Count;
        Write(item, ref into.Grow(at + 1)[at], ulong.MaxValue);
        ref readonly Bucket b = ref buckets[items[item].Bucket];
        if (CallCount > 0 && !apart)
        {
            ref Call last = ref calls[CallCount - 1];
            ref readonly MeshPart part = ref b.Copy!.Parts[b.Part];
            IndexRun run = part.Levels[level];
            if (last.Pipeline == b.Pipeline && last.BaseVertex == b.Copy.FirstVertex && last.FirstIndex == b.Copy.FirstIndex + run.First
                && last.Mirrored == b.Mirrored && last.FirstInstance + last.Instances == at)
            {
                last.Instances++;
                return;
            }
        }
        AddCall(items[item].Bucket, level, at, 1, lamps: false);
    }

    public void ClearCalls() => CallCount = 0;
}

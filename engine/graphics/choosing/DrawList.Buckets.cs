namespace Kuvra.Engine;

// Which pieces can share a draw.
sealed partial class DrawList
{
    /// <summary>Pieces of one look and one mesh: they fall into one draw.</summary>
    struct Bucket
    {
        public MeshCopy? Copy;
        public int Part, Users, Layer;
        public Pipeline? Pipeline;
        public bool Mirrored;
    }

    Bucket[] buckets = new Bucket[256];
    int bucketCount, freeBucket = -1;
    readonly Dictionary<(MeshCopy, int, Pipeline, bool), int> bucketOf = [];

    /// <summary>
    /// What lies flat is drawn after what stands on it, the uppermost first: streets hide the lawn under them, and what is
    /// hidden costs nothing.
    /// </summary>
    static int LayerOf(in Bounds box)
    {
        float width = MathF.Max(box.Size.X, box.Size.Z);    // metres
        return box.Max.Y < 1.5f && box.Size.Y < 0.3f * width && width > 5f ? 5000 - (int)Calc.Clamp(box.Max.Y * 100f, -4000f, 4000f) : 0;
    }

    int TakeBucket(MeshCopy copy, int part, Pipeline pipeline, in Matrix4x4 world)
    {
        bool mirrored = world.GetDeterminant() < 0f;
        if (bucketOf.TryGetValue((copy, part, pipeline, mirrored), out int at))
        {
            buckets[at].Users++;
            return at;
        }
        if (freeBucket >= 0)
        {
            at = freeBucket;
            freeBucket = buckets[at].Part;
        }
        else
        {
            if (bucketCount == buckets.Length)
            {
                Array.Resize(ref buckets, bucketCount * 2);
                Array.Resize(ref counts, bucketCount * 2 * SLOTS);
                Array.Resize(ref starts, bucketCount * 2 * SLOTS);
                Array.Resize(ref nearest, bucketCount * 2 * SLOTS);
            }
            at = bucketCount++;
        }
        int layer = LayerOf(copy.Parts[part].Bounds.Through(world));
        buckets[at] = new Bucket { Copy = copy, Part = part, Pipeline = pipeline, Mirrored = mirrored, Users = 1, Layer = layer };
        return bucketOf[(copy, part, pipeline, mirrored)] = at;
    }

    void ReleaseBucket(int at)
    {
        ref Bucket b = ref buckets[at];
        if (--b.Users > 0) return;
        bucketOf.Remove((b.Copy!, b.Part, b.Pipeline!, b.Mirrored));
        b = new Bucket { Part = freeBucket };
        freeBucket = at;
    }
}

using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Kuvra.Engine;

/// <summary>What the card reads for each piece that it draws.</summary>
[StructLayout(LayoutKind.Sequential)]
struct Instance
{
    public Placement World;
    public ulong Tint;      // base colour
    public ulong Shine;     // emission and bend factor
    public uint Coat;       // metallic, smoothness, -, takes shadows
    readonly uint unused;
    public ulong Lamps;     // eight numbers, 255 where there are no more

    public const uint SIZE = 80;

    public readonly float Bend => (float)BitConverter.UInt16BitsToHalf((ushort)(Shine >> 48));
}

/// <summary>Three rows that take a local point to the world.</summary>
[StructLayout(LayoutKind.Sequential)]
struct Placement
{
    public Vector4 X, Y, Z;

    public Placement(in Matrix4x4 m)
    {
        X = new(m.M11, m.M21, m.M31, m.M41);
        Y = new(m.M12, m.M22, m.M32, m.M42);
        Z = new(m.M13, m.M23, m.M33, m.M43);
    }
}

[Flags]
enum ItemFlags : byte { None = 0, Casts = 1, Visible = 2, Blends = 4, StoredNear = 8, StoredFar = 16, Hides = 32 }

/// <summary>A piece of a mesh with its place: what is culled, sorted and drawn. Kept small, because every pass walks them all.</summary>
struct Item
{
    public Vector3 Center;
    public float Radius;
    public Vector3 Extent;
    public float Bend;
    public Vector4 LevelPixels;             // metres
    public int Bucket, Material, Record, Next;
    public ItemFlags Flags;

    /// <summary>The simplest level of detail that will do for pixels of so many metres; 0 is the full mesh.</summary>
    public readonly int LevelFor(float pixel) =>
        BitOperations.PopCount(Vector128.LessThanOrEqual(LevelPixels.AsVector128(), Vector128.Create(pixel)).ExtractMostSignificantBits());
}

/// <summary>
/// The scene as the renderer sees it: flat arrays that follow the drawers. Each frame only compares what may have changed;
/// passes then pick what they see and write instances sorted by mesh and program.
/// </summary>
sealed class DrawList(MeshStore meshes, MaterialTable materials, FramePlan plan)
{
    struct Record
    {
        public MeshDrawer? Drawer;
        public Mesh? Mesh;
        public Material? Material;
        public Material[]? More;
        public int MeshVersion, Moves, FirstItem, Seen, LastMove;
        public ShadowMode Shadows;
        public float Bend;
        public bool Receives;
        public Placement World;
    }

    /// <summary>Pieces of one look and one mesh: they fall into one draw.</summary>
    struct Bucket
    {
        public MeshCopy? Copy;
        public int Part, Users, Layer;
        public Pipeline? Pipeline;
        public bool Mirrored;
    }

    /// <summary>
    /// What lies flat is drawn after what stands on it, the uppermost first: streets hide the lawn under them, and what is
    /// hidden costs nothing.
    /// </summary>
    static int LayerOf(in Bounds box)
    {
        float width = MathF.Max(box.Size.X, box.Size.Z);    // metres
        return box.Max.Y < 1.5f && box.Size.Y < 0.3f * width && width > 5f ? 5000 - (int)Calc.Clamp(box.Max.Y * 100f, -4000f, 4000f) : 0;
    }

    const int LEVELS = MeshPart.LEVELS;
    const int SLOTS = LEVELS * 2;       // of a bucket in a pass: each level without and with lamps in reach

    Record[] records = new Record[1024];
    Item[] items = new Item[1024];
    Bucket[] buckets = new Bucket[256];
    int recordCount, itemCount, bucketCount, frame;
    int freeRecord = -1, freeBucket = -1;
    readonly Dictionary<(MeshCopy, int, Pipeline, bool), int> bucketOf = [];
    readonly List<MeshDrawer> unready = [];

    // Per bucket and level: how many instances a pass has, where they start, how near the nearest is.
    int[] counts = new int[256 * SLOTS], starts = new int[256 * SLOTS];
    float[] nearest = new float[256 * SLOTS];

    // Those of them that a pass uses, and the order in which it draws them.
    int[] used = new int[512];
    ulong[] usedKeys = new ulong[512];
    int usedCount;
    int[] seen = new int[1024], seenSlot = new int[1024];
    ulong[] seenLamps = new ulong[1024];

    public ReadOnlySpan<Item> Items => items.AsSpan(0, itemCount);
    public int Frame => frame;

    /// <summary>How many drawers came in this frame: a new town, or a few crumbs.</summary>
    public int Arrivals { get; private set; }

    /// <summary>Places whose stored shadows are wrong now: something left, or began to move.</summary>
    public readonly List<(Vector3 center, float radius, ItemFlags maps)> Disturbed = [];

    // ── following the scene ─────────────────────────────────────────────────
    const int NEW_PLACE = 300;      // drawers that go or come in one frame: a whole town
    bool placeGone;                 // and the next has not come yet: a loading picture may stand between them

    /// <summary>The next town comes behind a loading picture.</summary>
    public bool HasTime;

    public void Follow()
    {
        frame++;
        meshes.FreeGivenBack();
        materials.Refresh();
        var all = Engine.Drawers.Meshes;
        for (int i = 0; i < all.Count; i++)
        {
            MeshDrawer d = all[i];
            int at = d.RecordOwner == this ? d.Record : -1;
            if (at >= 0)
            {
                ref Record r = ref records[at];
                r.Seen = frame;
                if (r.Mesh == d.Mesh && r.Material == d.Material && r.More == d.MoreMaterials && r.Shadows == d.Shadows && r.Bend == d.Bend && r.Receives == d.ReceiveShadows
                    && (r.Mesh == null || (r.MeshVersion == r.Mesh.Version && !r.Mesh.Destroyed)) && !Outdated(r))
                {
                    if (r.Moves != d.Node.Moves) Move(ref r);
                    continue;
                }
                // Lightning and the like change their shape in every frame: their data is written in place.
                if (d.Mesh is { Dynamic: true, Destroyed: false } && r.Mesh == d.Mesh && r.Material == d.Material && r.Shadows == d.Shadows && r.Bend == d.Bend && r.Receives == d.ReceiveShadows
                    && !Outdated(r) && meshes.Rewrite(d.Mesh))
                {
                    r.MeshVersion = d.Mesh.Version;
                    Move(ref r);
                    continue;
                }
            }
            unready.Add(d);
        }
        int left = 0;
        for (int i = 0; i < recordCount; i++)
        {
            if (records[i].Drawer is not { } drawer || records[i].Seen == frame) continue;
            if (drawer.Destroyed) left++;
            Remove(i);
        }

        Arrivals = unready.Count;
        placeGone |= left > NEW_PLACE;
        if (unready.Count > 0) Prepare(newPlace: placeGone && unready.Count > NEW_PLACE);
    }

    /// <summary>A material took another shader, texture or keyword, or is gone.</summary>
    bool Outdated(in Record r)
    {
        if (!materials.AnyChanged) return false;
        for (int i = r.FirstItem; i >= 0; i = items[i].Next)
            if (materials.Changed(items[i].Material)) return true;
        return false;
    }

    readonly Dictionary<(Mesh mesh, MeshUse use, MeshFit fit), MeshPacker?> missing = [];

    /// <summary>New and changed drawers. Many at once are packed on all cores: a new town has hundreds of meshes.</summary>
    void Prepare(bool newPlace)
    {
        if (newPlace)
        {
            placeGone = false;
            meshes.BeginAnew();
        }
        foreach (MeshDrawer d in unready)
        {
            if (!d.Mesh.Alive()) continue;
            if (d.Mesh.Dynamic) meshes.Rewrite(d.Mesh);      // an arc that flickers back on keeps its old room
            MeshFit fit = FitOf(d);
            for (int s = 0; s < d.Mesh.Submeshes.Length; s++)
            {
                if (MaterialOf(d, s) is not { } m || !m.Alive()) continue;
                MeshUse use = MaterialTable.UseOf(m);
                if (meshes.Find(d.Mesh, use, fit) == null) missing[(d.Mesh, use, fit)] = null;
            }
        }
        if (newPlace) meshes.Collect(toSystem: HasTime);
        if (missing.Count > 4) PackTogether();
        foreach (var (key, packed) in missing) meshes.Keep(key.mesh, key.use, key.fit, packed ?? new MeshPacker(key.mesh, key.use, key.fit, plan.FindsHidden));
        missing.Clear();

        foreach (MeshDrawer d in unready)
        {
            if (d.RecordOwner == this) Remove(d.Record);
            Add(d);
        }
        unready.Clear();
    }

    /// <summary>The largest first and one after the other, or in the end all cores wait for one that has begun a large one last.</summary>
    void PackTogether()
    {
        var largestFirst = missing.Keys.OrderByDescending(key => key.mesh.TriangleCount).ToArray();
        var cores = new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount };
        Parallel.ForEach(Partitioner.Create(largestFirst, EnumerablePartitionerOptions.NoBuffering), cores, key =>
        {
            var packed = new MeshPacker(key.mesh, key.use, key.fit, plan.FindsHidden);
            lock (missing) missing[key] = packed;
        });
        meshes.MakeRoom(missing.Values.Sum(m => m!.VertexCount), missing.Values.Sum(m => m!.IndexCount));
    }

    static Material? MaterialOf(MeshDrawer d, int submesh) =>
        submesh == 0 ? d.Material : submesh - 1 < d.MoreMaterials.Length ? d.MoreMaterials[submesh - 1] : null;

    static MeshFit FitOf(MeshDrawer d)
    {
        const float WIDE = 6f, VAST = 25f, NEAR_GROUND = 1f;    // metres
        if (d.Mesh!.Dynamic) return default;
        Vector3 s = d.Node.WorldScale, size = d.Mesh.Bounds.Size * s;
        float width = MathF.Max(size.X, size.Z);
        if (width < WIDE) return default;
        Bounds box = d.WorldBounds;
        float reach = MathF.Max(MathF.Max(box.Max.X, box.Max.Z), -MathF.Min(box.Min.X, box.Min.Z));
        // A slab that reaches beyond the fine square, such as a river's bed, has far fewer cells when it is laid anew.
        bool near = reach < BentWorld.FineHalf || box.Size.Y < NEAR_GROUND && reach < 2f * BentWorld.FineHalf;
        bool vast = width > VAST, ground = d.Bend != 0f && near && box.Min.Y < NEAR_GROUND && (vast || box.Max.Y < NEAR_GROUND);
        if (!ground && !vast) return default;
        return new(new(MathF.Round(s.X * 64f) / 64f, MathF.Round(s.Y * 64f) / 64f, MathF.Round(s.Z * 64f) / 64f), ground);
    }

    void Add(MeshDrawer d)
    {
        int at = freeRecord;
        if (at >= 0) freeRecord = records[at].FirstItem;
        else
        {
            if (recordCount == records.Length) Array.Resize(ref records, recordCount * 2);
            at = recordCount++;
        }
        d.Record = at;
        d.RecordOwner = this;
        records[at] = new Record
        {
            Drawer = d, Mesh = d.Mesh, Material = d.Material, More = d.MoreMaterials, Shadows = d.Shadows, Bend = d.Bend, Receives = d.ReceiveShadows,
            MeshVersion = d.Mesh?.Version ?? 0, Seen = frame, FirstItem = -1, LastMove = -1000,
        };
        ref Record r = ref records[at];
        if (d.Mesh.Alive())
            for (int s = 0; s < d.Mesh.Submeshes.Length; s++)
            {
                Material? m = MaterialOf(d, s);
                if (!m.Alive()) continue;
                int material = materials.Take(m);
                MeshUse use = MaterialTable.UseOf(m);
                if (meshes.Find(d.Mesh, use, FitOf(d)) is { } copy)
                    for (int p = 0; p < copy.Parts.Length; p++)
                        if (copy.Parts[p].Submesh == s) AddItem(at, ref r, copy, p, m, material);
                materials.Release(material);
            }
        Place(ref r);
    }

    void AddItem(int record, ref Record r, MeshCopy copy, int part, Material m, int material)
    {
        if (itemCount == items.Length)
        {
            Array.Resize(ref items, itemCount * 2);
            Array.Resize(ref seen, itemCount * 2);
            Array.Resize(ref seenSlot, itemCount * 2);
            Array.Resize(ref seenLamps, itemCount * 2);
        }
        materials.Take(m);
        Pipeline pipeline = materials.PipelineOf(material, copy);
        ItemFlags flags = pipeline.Blends ? ItemFlags.Blends : ItemFlags.None;
        if (r.Shadows != ShadowMode.Off && !pipeline.Blends) flags |= ItemFlags.Casts;
        if (r.Shadows != ShadowMode.Only) flags |= ItemFlags.Visible;
        if ((flags & ItemFlags.Visible) != 0 && !pipeline.Blends && copy.Parts[part].Faces.Length > 0) flags |= ItemFlags.Hides;
        items[itemCount] = new Item
        {
            Record = record, Next = r.FirstItem, Material = material, Flags = flags,
            Bucket = TakeBucket(copy, part, pipeline, r.Drawer!.Node.ToWorld),
        };
        r.FirstItem = itemCount++;
    }

    /// <summary>The large faces of a piece, which hide things, with its place and bend.</summary>
    public (EightFaces[] faces, Placement world, float bend) FacesOf(int item)
    {
        ref readonly Bucket b = ref buckets[items[item].Bucket];
        return (b.Copy!.Parts[b.Part].Faces, records[items[item].Record].World, items[item].Bend);
    }

    public float FaceAreaOf(int item)
    {
        ref readonly Bucket b = ref buckets[items[item].Bucket];
        return b.Copy!.Parts[b.Part].FaceArea;
    }

    void Remove(int at)
    {
        ref Record r = ref records[at];
        Disturb(ref r);
        while (r.FirstItem >= 0)
        {
            int i = r.FirstItem;
            r.FirstItem = items[i].Next;
            materials.Release(items[i].Material);
            ReleaseBucket(items[i].Bucket);
            itemCount--;
            if (i == itemCount) continue;
            // The last item moves into the gap; whoever points at it must know.
            items[i] = items[itemCount];
            ref Record owner = ref records[items[i].Record];
            if (owner.FirstItem == itemCount) owner.FirstItem = i;
            else
                for (int k = owner.FirstItem; k >= 0; k = items[k].Next)
                    if (items[k].Next == itemCount) { items[k].Next = i; break; }
        }
        r.Drawer!.Record = -1;
        r.Drawer.RecordOwner = null;
        r = new Record { FirstItem = freeRecord };
        freeRecord = at;
    }

    void Move(ref Record r)
    {
        Disturb(ref r);
        r.LastMove = frame;
        Place(ref r);
    }

    /// <summary>What stood in a stored shadow map has to leave it.</summary>
    void Disturb(ref Record r)
    {
        for (int i = r.FirstItem; i >= 0; i = items[i].Next)
        {
            ItemFlags stored = items[i].Flags & (ItemFlags.StoredNear | ItemFlags.StoredFar);
            if (stored == 0) continue;
            items[i].Flags &= ~stored;
            Disturbed.Add((items[i].Center, items[i].Radius, stored));
        }
    }

    void Place(ref Record r)
    {
        Node node = r.Drawer!.Node;
        ref readonly Matrix4x4 m = ref node.ToWorld;
        r.Moves = node.Moves;
        r.World = new Placement(m);
        float scale = MathF.Sqrt(MathF.Max(new Vector3(m.M11, m.M12, m.M13).LengthSquared(),
            MathF.Max(new Vector3(m.M21, m.M22, m.M23).LengthSquared(), new Vector3(m.M31, m.M32, m.M33).LengthSquared())));
        for (int i = r.FirstItem; i >= 0; i = items[i].Next)
        {
            ref Item item = ref items[i];
            ref readonly Bucket bucket = ref buckets[item.Bucket];
            ref readonly MeshPart part = ref bucket.Copy!.Parts[bucket.Part];
            Bounds box = part.Bounds.Through(m);
            item.Center = box.Center;
            item.Extent = box.Extents;
            item.Radius = item.Extent.Length();
            item.Bend = r.Bend;
            item.LevelPixels = part.LevelPixels * scale;
        }
    }

    // ── buckets ─────────────────────────────────────────────────────────────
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
        buckets[at] = new Bucket { Copy = copy, Part = part, Pipeline = pipeline, Mirrored = mirrored, Users = 1, Layer = LayerOf(copy.Parts[part].Bounds.Through(world)) };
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

    // ── passes ──────────────────────────────────────────────────────────────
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

        /// <summary>Its indices are among those of the sieve.</summary>
        public bool Sifted;
    }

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
        if (pipeline.Far != null && nearest[bucket * SLOTS + level + (lamps ? LEVELS : 0)] - part.Bounds.Extents.Length() > PatternReach) pipeline = pipeline.Far;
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
    public Pipeline PipelineOf(int item) => buckets[items[item].Bucket].Pipeline!;
    public void Store(int item, ItemFlags map) => items[item].Flags |= map;
    public void Unstore(ItemFlags map) { for (int i = 0; i < itemCount; i++) items[i].Flags &= ~map; }

    /// <summary>Has stood still long enough to be drawn into a stored shadow map. What is new counts as still.</summary>
    public bool IsStill(int item) => frame - records[items[item].Record].LastMove > 120;
}

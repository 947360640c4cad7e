using System.Runtime.InteropServices;

namespace Kuvra.Engine;

/// <summary>
/// The scene as the renderer sees it: flat arrays that follow the drawers. Each frame only compares what may have changed;
/// passes then pick what they see and write instances sorted by mesh and program.
/// </summary>
sealed partial class DrawList(MeshStore meshes, MaterialTable materials, FramePlan plan)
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

    const int SETTLED = 120, LONG_AGO = 1000;       // frames since a move

    Record[] records = new Record[1024];
    Item[] items = new Item[1024];
    int recordCount, itemCount, frame;
    int freeRecord = -1;
    readonly List<MeshDrawer> unready = [];

    public ReadOnlySpan<Item> Items => items.AsSpan(0, itemCount);
    public int Frame => frame;

    /// <summary>How many drawers came in this frame: a whole new place, or a few crumbs.</summary>
    public int Arrivals { get; private set; }

    /// <summary>Places whose stored shadows are wrong now: something left, or began to move.</summary>
    public readonly List<(Vector3 center, float radius, ItemFlags maps)> Disturbed = [];

    // ── following the scene ─────────────────────────────────────────────────
    const int NEW_PLACE = 300;      // drawers that go or come in one frame
    bool placeGone;                 // and the next has not come yet: a loading picture may stand between them

    /// <summary>The next place comes behind a loading picture.</summary>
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
                bool sameLook = r.Mesh == d.Mesh && r.Material == d.Material && r.Shadows == d.Shadows && r.Bend == d.Bend
                    && r.Receives == d.ReceiveShadows && !Outdated(r);
                if (sameLook && r.More == d.MoreMaterials && (r.Mesh == null || r.MeshVersion == r.Mesh.Version && !r.Mesh.Destroyed))
                {
                    if (r.Moves != d.Node.Moves) Move(ref r);
                    continue;
                }
                // What changes its shape in every frame is written in place.
                if (sameLook && d.Mesh is { Dynamic: true, Destroyed: false } && meshes.Rewrite(d.Mesh))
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
            MeshVersion = d.Mesh?.Version ?? 0, Seen = frame, FirstItem = -1, LastMove = -LONG_AGO,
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
            ItemFlags stored = items[i].Flags & (ItemFlags.StoredNear | ItemFlags.StoredFar | ItemFlags.StoredNext);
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

    // ── what the passes ask and note ────────────────────────────────────────
    public Pipeline PipelineOf(int item) => buckets[items[item].Bucket].Pipeline!;
    public void Store(int item, ItemFlags map) => items[item].Flags |= map;
    public void Unstore(ItemFlags map) { for (int i = 0; i < itemCount; i++) items[i].Flags &= ~map; }

    /// <summary>The next map takes the place of this one, also for what has left its place since.</summary>
    public void StoreNextAs(ItemFlags map)
    {
        for (int i = 0; i < itemCount; i++) items[i].Flags = Renamed(items[i].Flags);
        foreach (ref var place in CollectionsMarshal.AsSpan(Disturbed)) place.maps = Renamed(place.maps);

        ItemFlags Renamed(ItemFlags f) => f & ~(map | ItemFlags.StoredNext) | ((f & ItemFlags.StoredNext) != 0 ? map : ItemFlags.None);
    }

    /// <summary>Has stood still long enough to be drawn into a stored shadow map. What is new counts as still.</summary>
    public bool IsStill(int item) => frame - records[items[item].Record].LastMove > SETTLED;
}

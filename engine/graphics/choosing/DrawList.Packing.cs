using System.Collections.Concurrent;

namespace Kuvra.Engine;

// New and changed drawers: their meshes go onto the card.
sealed partial class DrawList
{
    readonly Dictionary<(Mesh mesh, MeshUse use, MeshFit fit), MeshPacker?> missing = [];

    /// <summary>Many at once are packed on all cores: a new place has hundreds of meshes.</summary>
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
        foreach (var (key, packed) in missing)
            meshes.Keep(key.mesh, key.use, key.fit, packed ?? new MeshPacker(key.mesh, key.use, key.fit, plan.FindsHidden));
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
        return new(new(MathF.Round(s.X * 64f) / 64f, MathF.Round(s.Y * 64f) / 64f, MathF.Round(s.Z * 64f) / 64f), ground,
            ground ? MathF.Round(d.Node.Position.Y * 500f) / 500f : 0f);
    }
}

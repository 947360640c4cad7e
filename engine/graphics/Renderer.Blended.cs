namespace Kuvra.Engine;

// What lets light through: meshes, particles and trails in one order.
public sealed partial class Renderer
{
    // Blended pieces by queue, then far to near; a key holds both.
    // An item is a piece with its level, or below 0 a batch of soft quads.
    ulong[] blendedKeys = new ulong[256];
    int[] blendedItems = new int[256];
    int blendedCount;

    void AddBlended(int what, int queue, float distance2)
    {
        if (blendedCount == blendedKeys.Length)
        {
            Array.Resize(ref blendedKeys, blendedCount * 2);
            Array.Resize(ref blendedItems, blendedCount * 2);
        }
        blendedKeys[blendedCount] = (ulong)(uint)queue << 32 | ~BitConverter.SingleToUInt32Bits(distance2);
        blendedItems[blendedCount++] = what;
    }

    void DrawBlended(Camera camera)
    {
        DynamicGeometry.Clear();
        var soft = Drawers.Soft;
        for (int i = 0; i < soft.Count; i++) soft[i].AddGeometry(camera);
        var batches = DynamicGeometry.Batches;
        for (int i = 0; i < batches.Length; i++)
            AddBlended(-1 - i, batches[i].Material.Queue, Vector3.DistanceSquared(BentWorld.Bend(batches[i].Center), view.Eye));
        if (blendedCount == 0) return;
        Array.Sort(blendedKeys, blendedItems, 0, blendedCount);

        DrawState.Blended.Set(gl);
        passes.SendSoft(DynamicGeometry.Vertices);
        passes.Instances.Clear();
        list.ClearCalls();
        for (int i = 0; i < blendedCount; i++)
        {
            var (item, level) = Math.DivRem(blendedItems[i], MeshPart.LEVELS);
            if (blendedItems[i] >= 0) list.AddBlended(item, level, passes.Instances, apart: i > 0 && blendedItems[i - 1] < 0);
        }
        passes.Send(list);

        // Meshes and soft quads in one order: runs of meshes between the quads.
        int call = 0, instance = 0;
        for (int i = 0; i < blendedCount;)
        {
            if (blendedItems[i] < 0)
            {
                ref readonly var batch = ref batches[-1 - blendedItems[i]];
                passes.DrawSoft(materials.SoftPipelineOf(batch.Material), batch.Material, batch.First, batch.Count);
                i++;
                continue;
            }
            while (i < blendedCount && blendedItems[i] >= 0) { i++; instance++; }
            int first = call;
            while (call < list.CallCount && list.Calls[call].FirstInstance < instance) call++;
            passes.DrawCalls(list, first, call);
        }
    }
}

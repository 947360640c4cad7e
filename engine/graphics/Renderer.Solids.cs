using Silk.NET.OpenGL;

namespace Kuvra.Engine;

// Finds what is in view, draws the solid pieces and sets the blended ones aside.
public sealed partial class Renderer
{
    const float PATTERN = 0.08f;        // metres: the grain of the ground's patterns, as in solid.glsl

    /// <summary>None while warming up: those pieces hide each other, and each has to be drawn.</summary>
    Lens? SolidLens => warming ? null : new(frame.Eye, scene.Width, scene.Height, frame.Bend, view.Near);

    void DrawSolids()
    {
        DrawState.Solid.Set(gl);
        gl.ClearColor(frame.Fog.X, frame.Fog.Y, frame.Fog.Z, 1f);     // seen where there is no sky
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        passes.BindMap(MapUnit.SHADOW, shadows.Texture);
        mirror?.Bind(MapUnit.MIRROR);

        list.BeginPick();
        list.PatternReach = 0.5f * PATTERN / frame.EyeAhead.W;
        PickVisible();
        passes.Sort(list, SolidLens);
        passes.DrawCalls(list, 0, list.CallCount);
    }

    Sighting[] inView = new Sighting[1024];

    /// <summary>
    /// Everything in view, at the level of detail that its size on the screen asks for. In software without what walls
    /// hide; a card draws that sooner than it is found here.
    /// </summary>
    void PickVisible()
    {
        blendedCount = 0;
        var items = list.Items;
        if (inView.Length < items.Length) inView = new Sighting[items.Length * 2];
        occlusion.Begin(view);
        int count = 0;
        for (int i = 0; i < items.Length; i++)
        {
            ref Sighting seen = ref inView[count];
            if ((items[i].Flags & ItemFlags.Visible) == 0 || !view.Sees(items[i], ref seen)) continue;
            seen.Item = i;
            count++;
            if (plan.FindsHidden && (items[i].Flags & ItemFlags.Hides) != 0) occlusion.Offer(i, list.FaceAreaOf(i), seen.At.Z);
        }
        occlusion.Draw(list);

        float pixel = frame.EyeAhead.W;
        foreach (ref readonly Sighting seen in inView.AsSpan(0, count))
        {
            int i = seen.Item;
            ref readonly Item item = ref items[i];
            float away = seen.At.Length(), metres = view.Nearest(seen) * pixel;
            if (item.Radius < metres * 0.5f || occlusion.Hides(seen) && !IsOverlay(i)) continue;      // hardly a pixel, or none
            int level = item.LevelFor(metres);
            if ((item.Flags & ItemFlags.Blends) == 0) list.Pick(i, level, lamps, away);
            else AddBlended(i * MeshPart.LEVELS + level, list.PipelineOf(i).Queue, away * away);
        }
    }

    bool IsOverlay(int item) => (list.Items[item].Flags & ItemFlags.Blends) != 0 && list.PipelineOf(item).Queue >= Material.OVERLAY;

    /// <summary>What the solid pieces in view are made of, the most triangles first: for the benchmark.</summary>
    public List<(string mesh, int level, int pieces, int triangles)> Heaviest()
    {
        ReadFrame(Camera.Main!, scene.Width, scene.Height);
        list.BeginPick();
        PickVisible();
        passes.Sort(list, SolidLens);
        var found = new Dictionary<(string, int), (int, int)>();
        foreach (ref readonly DrawList.Call call in list.Calls)
        {
            var (pieces, triangles) = found.GetValueOrDefault((call.Name, call.Level));
            found[(call.Name, call.Level)] = (pieces + call.Instances, triangles + call.IndexCount / 3 * call.Instances);
        }
        return [.. found.Select(f => (f.Key.Item1, f.Key.Item2, f.Value.Item1, f.Value.Item2)).OrderByDescending(f => f.Item4)];
    }
}

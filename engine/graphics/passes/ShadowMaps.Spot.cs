namespace Kuvra.Engine;

// A spot light: one map through its cone.
sealed partial class ShadowMaps
{
    void DrawSpot(ref FrameBlock f, Light spot, DrawList list)
    {
        const float NEAR = 0.4f;
        float far = MathF.Max(spot.Range, 1f), k = 1f / MathF.Tan(MathF.Min(spot.OuterAngle, 160f) * 0.5f * Calc.RAD) * 0.5f;
        Vector3 at = ToLight(spot.Node.Position);
        // Place in the map: (x k + z / 2) / z and so on, depth from 0 at the near end to 1 at the far one.
        float a = far / (far - NEAR), b = -far * NEAR / (far - NEAR);
        Vector3 x = right * k + along * 0.5f, y = up * k + along * 0.5f, z = along * a;
        f.MainView = new Matrix4x4(x.X, y.X, z.X, along.X, x.Y, y.Y, z.Y, along.Y, x.Z, y.Z, z.Z, along.Z,
            -at.X * k - at.Z * 0.5f, -at.Y * k - at.Z * 0.5f, -at.Z * a + b, -at.Z);
        f.MainReach.Z = 0.02f;
        float width = maps.Length > 2 ? size * 2f : size;
        (f.MapScale[0], f.MapShift[0], f.MapPlace[0]) = (Vector4.One, default, new(size / width, 0.5f, 0f, 0f));
        (f.MapScale[1], f.MapShift[1]) = (default, default);    // beside the map everything lies at the lamp, where nothing shades it
        f.ShadowMaps = 1f;
        passes.SendFrame(ref f);

        Bind(frame, 0, 0, clear: true);
        list.BeginPick();
        var items = list.Items;
        Vector3 place = spot.Node.Position;
        for (int i = 0; i < items.Length; i++)
        {
            float reach = far + items[i].Radius;
            if ((items[i].Flags & ItemFlags.Casts) != 0 && Vector3.DistanceSquared(items[i].Center, place) < reach * reach) list.Pick(i, level: 0);
        }
        float back = bias * a * NEAR / (far * far * 0.25f);    // metres, as deep as they are half way
        DrawDepth(list, new(Vector3.One, new(0f, 0f, back)), lens: null);
        list.Disturbed.Clear();
    }
}

namespace Kuvra.Engine;

/// <summary>The lamps of this frame in the order of the shaders' list, and which of them reach a piece.</summary>
sealed class LampList
{
    const int MOST = 32;
    readonly Vector4[] lamps = new Vector4[MOST];   // place and range
    readonly Light?[] sources = new Light?[MOST];
    public int Count { get; private set; }

    /// <summary>A spot counts four times: without that what it points at gets less light than the room.</summary>
    const float SPOT = 4f;

    /// <summary>Fills the frame's light: the one with shadows, the fill lights without, and up to 32 lamps near the eye.</summary>
    public Light? Fill(ref FrameBlock f, Vector3 eye)
    {
        Light? main = null;
        var all = Light.All;
        for (int i = 0; i < all.Count; i++)
            if (all[i] is { Intensity: > 0f } l && l.Kind != LightKind.Point && Rank(l) > (main == null ? 0 : Rank(main))) main = l;

        int fills = 0;
        Count = 0;
        for (int i = 0; i < all.Count; i++)
        {
            Light l = all[i];
            if (l == main || l.Intensity <= 0f) continue;
            if (l.Kind != LightKind.Sun) AddLamp(l, eye);
            else if (fills < 5)
            {
                f.FillTo[fills] = new(-l.Node.Forward, 0f);
                f.FillColor[fills++] = l.Color.ToLinear() * l.Intensity;
            }
        }
        for (; fills < 5; fills++) f.FillColor[fills] = default;
        for (int i = 0; i < Count; i++) WriteLamp(ref f, i, sources[i]!);
        if (main != null) WriteMain(ref f, main);
        else (f.MainPlace, f.MainColor) = (Vector4.UnitY, default);
        return main;
    }

    /// <summary>A sun with shadows comes first, then a spot with shadows, then any sun.</summary>
    static int Rank(Light l) => l.Kind == LightKind.Sun ? (l.Shadows ? 3 : 1) : l.Shadows ? 2 : 0;

    void AddLamp(Light l, Vector3 eye)
    {
        Vector3 place = l.Node.Position;
        if (Count == MOST)
        {
            // The farthest one makes room.
            int farthest = 0;
            float most = 0f;
            for (int i = 0; i < MOST; i++)
            {
                float d = Vector3.DistanceSquared(new(lamps[i].X, lamps[i].Y, lamps[i].Z), eye);
                if (d > most) (farthest, most) = (i, d);
            }
            if (Vector3.DistanceSquared(place, eye) >= most) return;
            lamps[farthest] = new(place, l.Range);
            sources[farthest] = l;
            return;
        }
        lamps[Count] = new(place, l.Range);
        sources[Count++] = l;
    }

    static void WriteLamp(ref FrameBlock f, int i, Light l)
    {
        bool spot = l.Kind == LightKind.Spot;
        Vector4 color = l.Color.ToLinear() * (l.Intensity * (spot ? SPOT : 1f));
        f.LampPlace[i] = new(l.Node.Position, 1f / MathF.Max(l.Range, 0.01f));
        f.LampColor[i] = color with { W = spot ? Cosine(MathF.Min(l.InnerAngle, l.OuterAngle - 0.5f)) : -2f };
        f.LampCone[i] = new(l.Node.Forward, spot ? Cosine(l.OuterAngle) : -3f);
    }

    static float Cosine(float opening) => MathF.Cos(opening * 0.5f * Calc.RAD);

    static void WriteMain(ref FrameBlock f, Light l)
    {
        bool spot = l.Kind == LightKind.Spot;
        Vector4 color = l.Color.ToLinear() * (l.Intensity * (spot ? SPOT : 1f));
        f.MainPlace = spot ? new(l.Node.Position, 1f) : new(-l.Node.Forward, 0f);
        f.MainColor = color with { W = l.Shadows ? l.ShadowStrength : 0f };
        f.MainCone = new(l.Node.Forward, spot ? Cosine(l.OuterAngle) : -3f);
        f.MainReach = new(spot ? Cosine(MathF.Min(l.InnerAngle, l.OuterAngle - 0.5f)) : -2f, 1f / MathF.Max(l.Range, 0.01f), 0f, l.ShadowNormalBias);
        if (!spot && l.Shadows) f.ToSun = new(-l.Node.Forward, 1f);     // a fill light in its place is no sun in the sky
    }

    /// <summary>The nearest that reach a ball, up to eight: eight numbers, 255 where there are no more. False when none does.</summary>
    public bool Nearest(Vector3 center, float radius, out ulong found)
    {
        found = ulong.MaxValue;
        Span<float> distance = stackalloc float[8];
        int n = 0, most = Math.Clamp(Quality.LightsPerObject, 0, 8);
        for (int i = 0; i < Count; i++)
        {
            float d = Vector3.DistanceSquared(new(lamps[i].X, lamps[i].Y, lamps[i].Z), center), reach = lamps[i].W + radius;
            if (d >= reach * reach) continue;
            int at = n < most ? n++ : most;
            while (at > 0 && distance[at - 1] > d)
            {
                if (at < most)
                {
                    distance[at] = distance[at - 1];
                    found = found & ~(0xFFul << at * 8) | (found >> (at - 1) * 8 & 0xFF) << at * 8;
                }
                at--;
            }
            if (at >= most) continue;
            distance[at] = d;
            found = found & ~(0xFFul << at * 8) | (ulong)i << at * 8;
        }
        return n > 0;
    }
}

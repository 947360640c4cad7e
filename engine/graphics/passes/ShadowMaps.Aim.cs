namespace Kuvra.Engine;

// Where the maps of a sun look, and how the shaders find their way into them.
sealed partial class ShadowMaps
{
    // The near map lies ahead of the middle of the action, and is made anew when that has gone a step.
    const float STEP = 12f, AHEAD = 28f;    // metres
    const float LEAP = 2f * STEP;           // after one, the old map is of no use
    const float TALLEST = 34f;              // metres; higher up the map of the whole scene serves
    const float LANDSCAPE = 60f;            // metres of radius; that map is not widened for what is larger
    const int LOOK_AGAIN = 64;              // frames after which it is asked whether it still fits

    /// <summary>Decides what a map sees. A stored one keeps its view as long as it will do, and until the next one is whole.</summary>
    void Aim(ref Map map, int index, DrawList list, Camera camera)
    {
        if (map.Upkeep == Upkeep.EachFrame)
        {
            FollowEye(ref map, index, camera);
            return;
        }
        if (index == renewed) return;
        Map next = map;
        bool looksElsewhere = map.Reach == 0f ? AimAtAll(ref next, list, camera.Node.Position) : AimAtAction(ref next, camera);
        if (!looksElsewhere) return;
        if (!next.Valid) map = next;
        else if (renewed < 0) BeginNext(next, index, list);
    }

    /// <summary>The ball around a slice of the view keeps its size when the camera turns.</summary>
    void FollowEye(ref Map map, int index, Camera camera)
    {
        float near = index == 0 ? camera.Near : maps[index - 1].Reach, far = map.Reach;
        float aspect = Screen.Width / (float)Screen.Height;
        float k = MathF.Tan(camera.FieldOfView * 0.5f * Calc.RAD) * MathF.Sqrt(1f + aspect * aspect);
        float middle = MathF.Min((near + far) * 0.5f * (1f + k * k), far);
        // In steps: the field of view breathes.
        float radius = MathF.Ceiling(MathF.Sqrt((far - middle) * (far - middle) + far * far * k * k) * 0.5f) * 2f;
        Vector3 c = ToLight(camera.Node.Position + camera.Node.Forward * middle);
        map.Low = c - new Vector3(radius);
        map.High = c + new Vector3(radius);
        Snap(ref map);
    }

    /// <summary>False when the map will do as it is.</summary>
    bool AimAtAction(ref Map map, Camera camera)
    {
        Vector3 eye = camera.Node.Position, ahead = camera.Node.Forward.Flat().Unit();
        Vector3 action = BentWorld.Strength > 0f ? BentWorld.Center.Flat() : eye.Flat() + ahead * 12f;
        Vector3 center = action + ahead * AHEAD;
        float away2 = Vector3.DistanceSquared(center, map.Center);
        if (map.Valid && !map.Stale && away2 < STEP * STEP) return false;
        map.Valid &= away2 < LEAP * LEAP;
        map.Center = center;
        Cover(ref map, center, map.Reach);
        return true;
    }

    /// <summary>The ground within a circle and what stands on it: with a low sun a flat strip.</summary>
    void Cover(ref Map map, Vector3 center, float radius)
    {
        Vector3 c = ToLight(center);
        float lean = MathF.Sqrt(MathF.Max(0f, 1f - up.Y * up.Y));
        map.Low = c - new Vector3(radius, radius * lean, radius + 10f);
        map.High = c + new Vector3(radius, radius * lean + TALLEST * up.Y, radius + 10f);
        Snap(ref map);
    }

    /// <summary>False when the map will do as it is.</summary>
    bool AimAtAll(ref Map map, DrawList list, Vector3 eye)
    {
        if (map.Valid && !map.Stale && list.Frame % LOOK_AGAIN != 0) return false;
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (ref readonly Item item in list.Items)
        {
            if ((item.Flags & ItemFlags.Casts) == 0 || item.Radius > LANDSCAPE) continue;
            if (Vector3.DistanceSquared(item.Center, eye) > Quality.ShadowDistance * Quality.ShadowDistance) continue;
            Vector3 c = ToLight(item.Center);
            low = Vector3.Min(low, c - new Vector3(item.Radius));
            high = Vector3.Max(high, c + new Vector3(item.Radius));
        }
        if (low.X > high.X) (low, high) = (-Vector3.One, Vector3.One);
        high.Z += TOWARDS_SUN;   // the ground beyond the last caster
        // Still good as long as it covers everything and is not much too large.
        bool fits = Inside(low, map) && Inside(high, map) && (map.High - map.Low).X < (high - low).X * 1.5f;
        if (map.Valid && fits) return map.Stale;
        Vector3 air = (high - low) * 0.08f;
        map.Low = low - air;
        map.High = high + air;
        return true;
    }

    static bool Inside(Vector3 p, in Map m) => p.X >= m.Low.X && p.Y >= m.Low.Y && p.X <= m.High.X && p.Y <= m.High.Y && p.Z <= m.High.Z;

    /// <summary>Whole texels, so that edges do not swim when the map follows.</summary>
    void Snap(ref Map map)
    {
        Vector3 texel = (map.High - map.Low) / size;
        Vector3 moved = new(MathF.Floor(map.Low.X / texel.X) * texel.X, MathF.Floor(map.Low.Y / texel.Y) * texel.Y, map.Low.Z);
        map.High += moved - map.Low;
        map.Low = moved;
    }

    void WriteViews(ref FrameBlock f)
    {
        ref Map first = ref maps[0];
        Vector3 scale = Vector3.One / (first.High - first.Low);
        // Row vectors: the columns are the axes of the light.
        f.MainView = mainView = new Matrix4x4(
            right.X * scale.X, up.X * scale.Y, along.X * scale.Z, 0f,
            right.Y * scale.X, up.Y * scale.Y, along.Y * scale.Z, 0f,
            right.Z * scale.X, up.Z * scale.Y, along.Z * scale.Z, 0f,
            -first.Low.X * scale.X, -first.Low.Y * scale.Y, -first.Low.Z * scale.Z, 1f);
        f.MainReach.Z = (first.High.X - first.Low.X) / size;
        float width = maps.Length > 2 ? size * 2f : size, height = size * 2f;
        for (int i = 0; i < maps.Length; i++)
        {
            var (s, shift) = View(maps[i]);
            f.MapScale[i] = new(s, 0f);
            f.MapShift[i] = new(shift, 0f);
            f.MapPlace[i] = new(size / width, size / height, maps[i].X / width, maps[i].Y / height);
        }
        f.ShadowMaps = maps.Length;
    }

    /// <summary>From the first map's place, 0 to 1, to this one's.</summary>
    (Vector3 scale, Vector3 shift) View(in Map map)
    {
        Vector3 first = maps[0].High - maps[0].Low, own = map.High - map.Low;
        return (first / own, (maps[0].Low - map.Low) / own);
    }
}

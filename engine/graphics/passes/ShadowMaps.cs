using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>
/// Depth as the main light sees it, in several maps side by side in one texture. Shadows of still things are stored and
/// only touched up where something has left its place; what moves is drawn anew.
/// </summary>
sealed unsafe class ShadowMaps : IDisposable
{
    enum Upkeep { EachFrame, StillAndMoving, StillOnly }

    /// <summary>A map sees a box of the light's own space: x right, y up, z along the light, in metres.</summary>
    struct Map
    {
        public Upkeep Upkeep;
        public ItemFlags Stored;
        public int X, Y;                // in the shared texture, pixels
        public Vector3 Low, High;       // what it sees
        public Vector3 Center;          // around which it was made
        public bool Valid;
        public float Reach;             // metres from the eye, or around the storm
    }

    // The near map follows the storm and is made anew when it has gone this far.
    const float STEP = 12f, AHEAD = 28f;
    const int MANY = 40;                // so many new things at once, and the stored shadows are drawn anew
    const float BLURRED = 2f;           // texels that the filter smears: casters need be no truer than that
    const float TALLEST = 34f;          // metres; higher up the town map serves
    const float TOWARDS_SUN = 50f;      // casters outside the map: shadows are 2.6 times as long as things are tall

    readonly GL gl;
    readonly Passes passes;
    readonly bool fine;
    readonly GpuProgram program;
    readonly Map[] maps;
    readonly int size, asked;
    readonly uint texture, frame;
    readonly uint stillTexture, stillFrame;
    readonly Vector4[] set = new Vector4[2];

    // What is lit must not shade itself: casters stand back by the steepness of their faces, as far as the filter reads.
    const float SOFT_REACH = 3f, REACH = 1.5f;      // texels
    float Reach => fine ? SOFT_REACH : REACH;

    Matrix4x4 mainView;
    Quaternion facing;
    float bias;
    Vector3 right, up, along;
    Light? light;

    public uint Texture => texture;

    /// <summary>The game has asked for another size since: these maps have had their time.</summary>
    public bool Outgrown => asked != Quality.ShadowMapSize;

    public ShadowMaps(GL gl, Passes passes, ProgramStore programs, FramePlan plan)
    {
        this.gl = gl;
        this.passes = passes;
        fine = plan.FineShadows;
        program = programs.Get("shadow", "MESH");
        asked = Quality.ShadowMapSize;
        size = fine ? Math.Clamp(asked, 256, 4096) : 1024;
        maps = !fine
            ? [new Map { Upkeep = Upkeep.StillAndMoving, Stored = ItemFlags.StoredNear, Reach = 62f }, new Map { Upkeep = Upkeep.StillOnly, Stored = ItemFlags.StoredFar, Y = size }]
            : [new Map { Reach = 18f }, new Map { Reach = 50f, X = size }, new Map { Upkeep = Upkeep.StillOnly, Stored = ItemFlags.StoredNear, Reach = 110f, Y = size }, new Map { Upkeep = Upkeep.StillOnly, Stored = ItemFlags.StoredFar, X = size, Y = size }];
        (texture, frame) = Make(maps.Length > 2 ? size * 2 : size, size * 2);
        if (!fine) (stillTexture, stillFrame) = Make(size, size);
    }

    (uint, uint) Make(int width, int height)
    {
        uint t = gl.GenTexture(), f = gl.GenFramebuffer();
        gl.BindTexture(TextureTarget.Texture2D, t);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, (uint)width, (uint)height, 0, PixelFormat.DepthComponent, PixelType.UnsignedInt, null);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)TextureCompareMode.CompareRefToTexture);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareFunc, (int)DepthFunction.Lequal);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, f);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, t, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
        gl.ClearDepth(1.0);
        gl.Disable(EnableCap.ScissorTest);
        gl.DepthMask(true);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        return (t, f);
    }

    // ── the frame ───────────────────────────────────────────────────────────
    public void Draw(ref FrameBlock f, Light? main, DrawList list, Camera camera)
    {
        f.Counts.Y = 0f;
        if (main is not { Shadows: true } || main.ShadowStrength <= 0f || program.Stopgap)
        {
            light = null;       // nobody keeps up what is stored meanwhile
            list.Disturbed.Clear();
            f.MainColor.W = 0f;
            f.MainView = default;
            f.MainView.M44 = 1f;
            f.MapPlace[0] = default;
            return;
        }
        if (main != light || main.Node.Rotation != facing || main.ShadowBias != bias || main.Kind == LightKind.Spot)
        {
            // Another light or another direction: nothing stored is of use.
            light = main;
            facing = main.Node.Rotation;
            bias = main.ShadowBias;
            along = main.Node.Forward;
            right = main.Node.Right;
            up = main.Node.Up;
            for (int i = 0; i < maps.Length; i++) maps[i].Valid = false;
        }
        if (main.Kind == LightKind.Spot)
        {
            DrawSpot(ref f, main, list);
            return;
        }

        gl.Enable(EnableCap.DepthClamp);     // casters between the map and the sun still count
        if (list.Arrivals > MANY)
            for (int i = 0; i < maps.Length; i++) maps[i].Valid = false;
        for (int i = 0; i < maps.Length; i++) Aim(ref maps[i], i, list, camera);
        WriteViews(ref f);
        passes.SendFrame(ref f);
        for (int i = 0; i < maps.Length; i++) Update(ref maps[i], list);
        list.Disturbed.Clear();
        gl.Disable(EnableCap.DepthClamp);
    }

    Vector3 ToLight(Vector3 p) => new(Vector3.Dot(p, right), Vector3.Dot(p, up), Vector3.Dot(p, along));

    /// <summary>Decides what a map sees. A stored one keeps its view as long as it will do.</summary>
    void Aim(ref Map map, int index, DrawList list, Camera camera)
    {
        Vector3 eye = camera.Node.Position, ahead = camera.Node.Forward;
        if (map.Upkeep == Upkeep.StillOnly && map.Reach == 0f)
        {
            if (map.Valid && list.Frame % 64 != 0) return;
            AimAtTown(ref map, list, eye);
        }
        else if (map.Upkeep != Upkeep.EachFrame)
        {
            Vector3 storm = BentWorld.Strength > 0f ? BentWorld.Center.Flat() : eye.Flat() + ahead.Flat().Unit() * 12f;
            Vector3 center = storm + ahead.Flat().Unit() * AHEAD;
            if (map.Valid && Vector3.DistanceSquared(center, map.Center) < STEP * STEP) return;
            map.Valid = false;
            map.Center = center;
            Cover(ref map, center, map.Reach);
        }
        else
        {
            // The ball around a slice of the view keeps its size when the camera turns.
            float near = index == 0 ? camera.Near : maps[index - 1].Reach, far = map.Reach;
            float k = MathF.Tan(camera.FieldOfView * 0.5f * Calc.RAD) * MathF.Sqrt(1f + Screen.Width / (float)Screen.Height * (Screen.Width / (float)Screen.Height));
            float middle = MathF.Min((near + far) * 0.5f * (1f + k * k), far);
            float radius = MathF.Ceiling(MathF.Sqrt((far - middle) * (far - middle) + far * far * k * k) * 0.5f) * 2f;     // in steps: the field of view breathes
            Vector3 c = ToLight(eye + ahead * middle);
            map.Low = c - new Vector3(radius);
            map.High = c + new Vector3(radius);
            Snap(ref map);
        }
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

    void AimAtTown(ref Map map, DrawList list, Vector3 eye)
    {
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (ref readonly Item item in list.Items)
        {
            if ((item.Flags & ItemFlags.Casts) == 0 || item.Radius > 60f || Vector3.DistanceSquared(item.Center, eye) > Quality.ShadowDistance * Quality.ShadowDistance) continue;
            Vector3 c = ToLight(item.Center);
            low = Vector3.Min(low, c - new Vector3(item.Radius));
            high = Vector3.Max(high, c + new Vector3(item.Radius));
        }
        if (low.X > high.X) (low, high) = (-Vector3.One, Vector3.One);
        high.Z += TOWARDS_SUN;   // the ground beyond the last house
        // Still good as long as it covers everything and is not much too large.
        if (map.Valid && Inside(low, map) && Inside(high, map) && (map.High - map.Low).X < (high - low).X * 1.5f) return;
        map.Valid = false;
        Vector3 air = (high - low) * 0.08f;
        map.Low = low - air;
        map.High = high + air;
    }

    static bool Inside(Vector3 p, in Map m) => p.X >= m.Low.X && p.Y >= m.Low.Y && p.X <= m.High.X && p.Y <= m.High.Y && p.Z <= m.High.Z;

    /// <summary>Whole texels, so that edges do not swim when the map follows.</summary>
    void Snap(ref Map map)
    {
        Vector3 texel = (map.High - map.Low) / size, moved = new(MathF.Floor(map.Low.X / texel.X) * texel.X, MathF.Floor(map.Low.Y / texel.Y) * texel.Y, map.Low.Z);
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
        f.Counts.Y = maps.Length;
    }

    /// <summary>From the first map's place, 0 to 1, to this one's.</summary>
    (Vector3 scale, Vector3 shift) View(in Map map)
    {
        Vector3 first = maps[0].High - maps[0].Low, own = map.High - map.Low;
        return (first / own, (maps[0].Low - map.Low) / own);
    }

    void Update(ref Map map, DrawList list)
    {
        switch (map.Upkeep)
        {
            case Upkeep.EachFrame:
                Bind(frame, map.X, map.Y, clear: true);
                DrawInto(map, list, Which.All);
                break;
            case Upkeep.StillOnly:
                Store(ref map, list, frame, map.X, map.Y);
                break;
            case Upkeep.StillAndMoving:
                Store(ref map, list, stillFrame, 0, 0);
                gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, stillFrame);
                gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, frame);
                gl.BlitFramebuffer(0, 0, size, size, map.X, map.Y, map.X + size, map.Y + size, (uint)ClearBufferMask.DepthBufferBit, BlitFramebufferFilter.Nearest);
                Bind(frame, map.X, map.Y, clear: false);
                DrawInto(map, list, Which.Moving);
                break;
        }
    }

    /// <summary>Draws the still things anew: all of them when the map looks elsewhere, else where something has left.</summary>
    void Store(ref Map map, DrawList list, uint target, int x, int y)
    {
        if (!map.Valid)
        {
            map.Valid = true;
            list.Unstore(map.Stored);
            Bind(target, x, y, clear: true);
            DrawInto(map, list, Which.Still);
            return;
        }
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var (center, radius, stored) in list.Disturbed)
        {
            if ((stored & map.Stored) == 0) continue;
            Vector3 c = ToLight(center);
            low = Vector3.Min(low, c - new Vector3(radius));
            high = Vector3.Max(high, c + new Vector3(radius));
        }
        if (low.X > high.X) return;

        Vector3 size1 = (map.High - map.Low) / size;
        int x0 = Math.Clamp((int)((low.X - map.Low.X) / size1.X) - 1, 0, size), y0 = Math.Clamp((int)((low.Y - map.Low.Y) / size1.Y) - 1, 0, size);
        int x1 = Math.Clamp((int)((high.X - map.Low.X) / size1.X) + 2, 0, size), y1 = Math.Clamp((int)((high.Y - map.Low.Y) / size1.Y) + 2, 0, size);
        if (x1 <= x0 || y1 <= y0) return;
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(x + x0, y + y0, (uint)(x1 - x0), (uint)(y1 - y0));
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.Viewport(x, y, (uint)size, (uint)size);
        gl.DepthMask(true);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        Map part = map;
        part.Low = new(map.Low.X + x0 * size1.X, map.Low.Y + y0 * size1.Y, map.Low.Z);
        part.High = new(map.Low.X + x1 * size1.X, map.Low.Y + y1 * size1.Y, map.High.Z);
        Pick(part, list, Which.Stored);
        DrawPicked(map, list);
        gl.Disable(EnableCap.ScissorTest);
    }

    void Bind(uint target, int x, int y, bool clear)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.Viewport(x, y, (uint)size, (uint)size);
        gl.DepthMask(true);
        if (!clear) return;
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(x, y, (uint)size, (uint)size);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        gl.Disable(EnableCap.ScissorTest);
    }

    enum Which { All, Still, Moving, Stored }

    void DrawInto(in Map map, DrawList list, Which which)
    {
        Pick(map, list, which);
        DrawPicked(map, list);
    }

    void Pick(in Map map, DrawList list, Which which)
    {
        float texel = (map.High.X - map.Low.X) / size;
        list.BeginPick();
        var items = list.Items;
        for (int i = 0; i < items.Length; i++)
        {
            ref readonly Item item = ref items[i];
            if ((item.Flags & ItemFlags.Casts) == 0) continue;
            bool stored = (item.Flags & map.Stored) != 0;
            if (which == Which.Moving && stored || which == Which.Stored && !stored) continue;
            float r = item.Radius;
            if (r < texel) continue;
            Vector3 c = ToLight(item.Center);
            if (c.X + r < map.Low.X || c.X - r > map.High.X || c.Y + r < map.Low.Y || c.Y - r > map.High.Y || c.Z - r > map.High.Z || c.Z + r < map.Low.Z - TOWARDS_SUN) continue;
            if (which == Which.Still)
            {
                if (!list.IsStill(i)) continue;
                list.Store(i, map.Stored);
            }
            list.Pick(i, item.LevelFor(texel * BLURRED));
        }
    }

    void DrawPicked(in Map map, DrawList list)
    {
        var (scale, shift) = View(map);
        float texel = (map.High.X - map.Low.X) / size;
        shift.Z += bias * texel / (map.High.Z - map.Low.Z);
        set[0] = new(scale, 0f);
        set[1] = new(shift, 0f);
        Matrix4x4 toClip = mainView * Matrix4x4.CreateScale(scale * 2f) * Matrix4x4.CreateTranslation(shift * 2f - Vector3.One);
        DrawDepth(list, new Lens(toClip, size, size, SetBack: Reach));
    }

    void DrawDepth(DrawList list, Lens? lens)
    {
        passes.Sort(list, lens);
        gl.Enable(EnableCap.PolygonOffsetFill);
        gl.PolygonOffset(Reach, 1f);
        passes.DrawDepth(program, set, list);
        gl.Disable(EnableCap.PolygonOffsetFill);
    }

    // ── a spot light: one map through its cone ──────────────────────────────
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
        f.Counts.Y = 1f;
        passes.SendFrame(ref f);

        Bind(frame, 0, 0, clear: true);
        list.BeginPick();
        var items = list.Items;
        Vector3 place = spot.Node.Position;
        for (int i = 0; i < items.Length; i++)
            if ((items[i].Flags & ItemFlags.Casts) != 0 && Vector3.DistanceSquared(items[i].Center, place) < (far + items[i].Radius) * (far + items[i].Radius)) list.Pick(i, 0);
        set[0] = Vector4.One;
        set[1] = new(0f, 0f, bias * a * NEAR / (far * far * 0.25f), 0f);    // metres, as deep as they are half way
        DrawDepth(list, null);
        list.Disturbed.Clear();
    }

    public void Dispose()
    {
        gl.DeleteTexture(texture);
        gl.DeleteFramebuffer(frame);
        if (stillTexture == 0) return;
        gl.DeleteTexture(stillTexture);
        gl.DeleteFramebuffer(stillFrame);
    }
}

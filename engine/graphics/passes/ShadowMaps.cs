using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>
/// Depth as the main light sees it, in several maps side by side in one texture. Shadows of still things are stored and
/// only touched up where something has left its place; what moves is drawn anew.
/// </summary>
sealed partial class ShadowMaps : IDisposable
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
        public bool Stale;              // good enough until it is drawn anew
        public float Reach;             // metres from the eye, or around the middle of the action; 0 for the whole scene
    }

    /// <summary>What shadow.glsl is told; see <see cref="PassInputs{T}"/>.</summary>
    struct Inputs(Vector3 scale, Vector3 shift)
    {
        public Vector4 Scale = new(scale, 0f), Shift = new(shift, 0f);
    }

    const int MANY = 40;                // so many new things at once, and the stored shadows are drawn anew
    const int WHOLE_PLACE = 300;        // and without the old ones meanwhile
    const float BLURRED = 2f;           // texels that the filter smears: casters need be no truer than that
    const float TOWARDS_SUN = 50f;      // casters outside the map: shadows are 2.6 times as long as things are tall

    readonly GL gl;
    readonly Passes passes;
    readonly bool fine;
    readonly GpuProgram program;
    readonly Map[] maps;
    readonly int size, asked;
    readonly uint texture, frame;
    readonly uint stillTexture, stillFrame, nextTexture, nextFrame;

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
        program = programs.Get<Inputs>("shadow", "MESH");
        asked = Quality.ShadowMapSize;
        size = fine ? Math.Clamp(asked, 256, 4096) : 1024;
        maps = fine ? FourMaps(size) : TwoMaps(size);
        (texture, frame) = Make(maps.Length > 2 ? size * 2 : size, size * 2);
        if (!fine) (stillTexture, stillFrame) = Make(size, size);
        (nextTexture, nextFrame) = Make(size, size);
    }

    static Map[] TwoMaps(int size) =>
    [
        new() { Upkeep = Upkeep.StillAndMoving, Stored = ItemFlags.StoredNear, Reach = 62f },
        new() { Upkeep = Upkeep.StillOnly,      Stored = ItemFlags.StoredFar,  Y = size },
    ];

    static Map[] FourMaps(int size) =>
    [
        new() { Upkeep = Upkeep.EachFrame, Reach = 18f },
        new() { Upkeep = Upkeep.EachFrame, Reach = 50f,  X = size },
        new() { Upkeep = Upkeep.StillOnly, Reach = 110f, Y = size,           Stored = ItemFlags.StoredNear },
        new() { Upkeep = Upkeep.StillOnly,               X = size, Y = size, Stored = ItemFlags.StoredFar },
    ];

    (uint, uint) Make(int width, int height)
    {
        uint t = gl.GenTexture(), f = gl.GenFramebuffer();
        gl.BindTexture(TextureTarget.Texture2D, t);
        BoundTexture.Reserve(gl, width, height, InternalFormat.DepthComponent24);
        BoundTexture.SetReading(gl, smooth: true);
        BoundTexture.Set(gl, TextureParameterName.TextureCompareMode, (int)TextureCompareMode.CompareRefToTexture);
        BoundTexture.Set(gl, TextureParameterName.TextureCompareFunc, (int)DepthFunction.Lequal);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, f);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, t, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
        gl.Disable(EnableCap.ScissorTest);
        DrawState.Solid.Set(gl);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        return (t, f);
    }

    // ── the frame ───────────────────────────────────────────────────────────
    public void Draw(ref FrameBlock f, Light? main, DrawList list, Camera camera)
    {
        f.ShadowMaps = 0f;
        if (main is not { Shadows: true } || main.ShadowStrength <= 0f || program.Stopgap)
        {
            light = null;       // nobody keeps up what is stored meanwhile
            renewed = -1;
            list.Disturbed.Clear();
            f.MainColor.W = 0f;
            f.MainView = default;
            f.MainView.M44 = 1f;
            f.MapPlace[0] = default;
            return;
        }
        DrawState.Solid.Set(gl);
        if (main != light || main.Node.Rotation != facing || main.ShadowBias != bias || main.Kind == LightKind.Spot)
        {
            // Another light or another direction: nothing stored is of use.
            light = main;
            facing = main.Node.Rotation;
            bias = main.ShadowBias;
            along = main.Node.Forward;
            right = main.Node.Right;
            up = main.Node.Up;
            Forget();
        }
        if (main.Kind == LightKind.Spot)
        {
            DrawSpot(ref f, main, list);
            return;
        }

        gl.Enable(EnableCap.DepthClamp);     // casters between the map and the sun still count
        if (renewed >= 0 && nextPart == PARTS) TakeNext(list);
        if (list.Arrivals > WHOLE_PLACE) Forget();
        else if (list.Arrivals > MANY)
            for (int i = 0; i < maps.Length; i++) maps[i].Stale = true;
        for (int i = 0; i < maps.Length; i++) Aim(ref maps[i], i, list, camera);
        WriteViews(ref f);
        passes.SendFrame(ref f);
        for (int i = 0; i < maps.Length; i++) Update(ref maps[i], list);
        if (renewed >= 0) DrawNext(list);
        list.Disturbed.Clear();
        gl.Disable(EnableCap.DepthClamp);
    }

    void Forget()
    {
        renewed = -1;
        for (int i = 0; i < maps.Length; i++) maps[i].Valid = false;
    }

    Vector3 ToLight(Vector3 p) => new(Vector3.Dot(p, right), Vector3.Dot(p, up), Vector3.Dot(p, along));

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
                Copy(stillFrame, frame, map.X, map.Y);
                Bind(frame, map.X, map.Y, clear: false);
                DrawInto(map, list, Which.Moving);
                break;
        }
    }

    void Copy(uint from, uint to, int x, int y)
    {
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to);
        gl.BlitFramebuffer(0, 0, size, size, x, y, x + size, y + size, (uint)ClearBufferMask.DepthBufferBit, BlitFramebufferFilter.Nearest);
    }

    /// <summary>Draws the still things anew: all of them when the map looks elsewhere, else where something has left.</summary>
    void Store(ref Map map, DrawList list, uint target, int x, int y)
    {
        if (!map.Valid)
        {
            (map.Valid, map.Stale) = (true, false);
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

        Vector3 texel = (map.High - map.Low) / size;
        int x0 = Math.Clamp((int)((low.X - map.Low.X) / texel.X) - 1, 0, size), y0 = Math.Clamp((int)((low.Y - map.Low.Y) / texel.Y) - 1, 0, size);
        int x1 = Math.Clamp((int)((high.X - map.Low.X) / texel.X) + 2, 0, size), y1 = Math.Clamp((int)((high.Y - map.Low.Y) / texel.Y) + 2, 0, size);
        if (x1 <= x0 || y1 <= y0) return;
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(x + x0, y + y0, (uint)(x1 - x0), (uint)(y1 - y0));
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.Viewport(x, y, (uint)size, (uint)size);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        Map part = map;
        part.Low = new(map.Low.X + x0 * texel.X, map.Low.Y + y0 * texel.Y, map.Low.Z);
        part.High = new(map.Low.X + x1 * texel.X, map.Low.Y + y1 * texel.Y, map.High.Z);
        Pick(part, list, Which.Stored);
        DrawPicked(map, list);
        gl.Disable(EnableCap.ScissorTest);
    }

    // ── the next map ────────────────────────────────────────────────────────
    // Drawn in one go, a stored map would take as long as half a frame. So the next one comes in parts, beside the old one.
    const int PARTS = 4;
    const int BLOCK = 32;               // items that stay together: neighbours may share a draw

    Map next;
    int renewed = -1, nextPart;         // the map whose place it will take, and the part that is due

    void BeginNext(in Map map, int index, DrawList list)
    {
        (next, renewed, nextPart) = (map, index, 0);
        next.Stored = ItemFlags.StoredNext;
        list.Unstore(next.Stored);
        Bind(nextFrame, 0, 0, clear: true);
    }

    void DrawNext(DrawList list)
    {
        Store(ref next, list, nextFrame, 0, 0);     // what has left since the last part
        Bind(nextFrame, 0, 0, clear: false);
        DrawInto(next, list, Which.Still);
        nextPart++;
    }

    bool IsDue(int item) => nextPart == PARTS - 1 || item / BLOCK % PARTS == nextPart;

    void TakeNext(DrawList list)
    {
        ref Map map = ref maps[renewed];
        list.StoreNextAs(map.Stored);
        (next.Stored, next.Stale) = (map.Stored, false);
        map = next;
        if (map.Upkeep == Upkeep.StillAndMoving) Copy(nextFrame, stillFrame, 0, 0);
        else Copy(nextFrame, frame, map.X, map.Y);
        renewed = -1;
    }

    void Bind(uint target, int x, int y, bool clear)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.Viewport(x, y, (uint)size, (uint)size);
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
            if (c.X + r < map.Low.X || c.X - r > map.High.X || c.Y + r < map.Low.Y || c.Y - r > map.High.Y) continue;
            if (c.Z - r > map.High.Z || c.Z + r < map.Low.Z - TOWARDS_SUN) continue;
            if (which == Which.Still)
            {
                if (!list.IsStill(i) || map.Stored == ItemFlags.StoredNext && (stored || !IsDue(i))) continue;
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
        Matrix4x4 toClip = mainView * Matrix4x4.CreateScale(scale * 2f) * Matrix4x4.CreateTranslation(shift * 2f - Vector3.One);
        DrawDepth(list, new(scale, shift), new Lens(toClip, size, size, SetBack: Reach));
    }

    void DrawDepth(DrawList list, in Inputs inputs, Lens? lens)
    {
        passes.Sort(list, lens);
        gl.Enable(EnableCap.PolygonOffsetFill);
        gl.PolygonOffset(Reach, 1f);
        passes.DrawDepth(program, PassInputs<Inputs>.AsSet(inputs), list);
        gl.Disable(EnableCap.PolygonOffsetFill);
    }

    public void Dispose()
    {
        foreach (uint t in (uint[])[texture, stillTexture, nextTexture]) gl.DeleteTexture(t);       // 0 counts as none
        foreach (uint f in (uint[])[frame, stillFrame, nextFrame]) gl.DeleteFramebuffer(f);
    }
}

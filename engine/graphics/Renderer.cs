using System.Diagnostics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Kuvra.Engine;

/// <summary>What poor drivers lack. Taken away from a good one, it shows what their players see.</summary>
[Flags] public enum DriverGaps { None = 0, FloatPictures = 1, FirstInstance = 2 }

/// <summary>Draws the scene as the main camera sees it, then the interface, into the window. Showing it is the caller's business.</summary>
public sealed unsafe partial class Renderer : IDisposable
{
    readonly GL gl;
    readonly FramePlan plan;
    readonly PictureRing pictures;
    readonly ProgramStore programs;
    readonly MeshStore meshes;
    readonly TextureStore textures;
    readonly MaterialTable materials;
    readonly DrawList list;
    readonly Passes passes;
    ShadowMaps shadows;
    readonly PostChain post;
    readonly GuiRenderer gui;
    readonly SceneTarget scene;
    readonly CardClock? cardClock;
    readonly Mirror? mirror;        // software OpenGL mirrors the computed sky alone
    readonly Action<Vector3, Vector3, Vector3> drawSky;
    readonly LampList lamps = new();
    readonly Occlusion occlusion = new();
    FrameBlock frame;

    public FrameStats Stats { get; private set; }

    /// <summary>Off, software OpenGL is given the triangles that own no pixel too: the same picture, much later.</summary>
    public bool Sifts { get => passes.Sifts; set => passes.Sifts = value; }

    /// <summary>How large the buffers are that hold all meshes on the card.</summary>
    public long MeshBytes => meshes.Bytes;

    /// <summary>See <see cref="FrameLoop.LetGo"/>.</summary>
    internal void LetGo(bool hasTime)
    {
        list.HasTime = hasTime;
        list.Follow();
        meshes.Collect(toSystem: false);
    }

    public Renderer(Window window, RenderPlan wish = RenderPlan.Automatic, DriverGaps gaps = DriverGaps.None)
    {
        gl = window.Gl;
        plan = FramePlan.For(wish, window.Renderer);
        if (plan.KeepsMemory) KeepMemory();

        pictures = new PictureRing(gl);
        programs = new ProgramStore(gl);
        meshes = new MeshStore(gl, pictures);
        textures = new TextureStore(gl, plan);
        materials = new MaterialTable(programs, plan.ShaderWord);
        list = new DrawList(meshes, materials, plan);
        passes = new Passes(gl, pictures, meshes, textures, plan, gaps);
        shadows = new ShadowMaps(gl, passes, programs, plan);

        InternalFormat light = BestPicture(gaps);
        scene = new SceneTarget(gl, light);
        if (!plan.OnProcessor) cardClock = new CardClock(gl);
        post = new PostChain(gl, passes, programs, light, plan);
        if (plan.MirrorsTown) mirror = new Mirror(gl, light);
        drawSky = DrawSky;
        gui = new GuiRenderer(gl, pictures);
    }

    /// <summary>How this machine draws, for the log.</summary>
    public string Describe() => $"{(plan.OnProcessor ? "software" : "card")} plan, samples: {Samples}, draw path: {passes.Path}";

    /// <summary>Without floating-point numbers bright things lose their colour, but everything stays visible.</summary>
    InternalFormat BestPicture(DriverGaps gaps)
    {
        if (!gaps.HasFlag(DriverGaps.FloatPictures))
            foreach (InternalFormat format in (InternalFormat[])[InternalFormat.Rgba16f, InternalFormat.R11fG11fB10f])
                if (Works(format)) return format;
        Log.Warning("This driver cannot draw floating-point pictures; colours stay within 0 to 1.");
        return Works(InternalFormat.Rgb10A2) ? InternalFormat.Rgb10A2 : InternalFormat.Rgba8;
    }

    bool Works(InternalFormat format)
    {
        using var test = new Target(gl, format, depth: true);
        test.Resize(4, 4);
        return !test.Failed;
    }

    /// <summary>Takes over what the game has asked for since the last frame.</summary>
    void FollowQuality()
    {
        if (!shadows.Outgrown) return;
        shadows.Dispose();
        shadows = new ShadowMaps(gl, passes, programs, plan);
    }

    [DllImport("libc")] static extern int mallopt(int what, int value);

    /// <summary>The C library would hand the driver's memory back and fetch it again in every frame.</summary>
    static void KeepMemory()
    {
        const int TRIM_THRESHOLD = -1;
        if (!OperatingSystem.IsLinux()) return;
        try { mallopt(TRIM_THRESHOLD, 1 << 30); }
        catch (Exception e) when (e is EntryPointNotFoundException or DllNotFoundException) { }   // another C library
    }

    // ── a frame ─────────────────────────────────────────────────────────────
    long phase;

    double Lap()
    {
        long now = Stopwatch.GetTimestamp();
        double ms = Stopwatch.GetElapsedTime(phase, now).TotalMilliseconds;
        phase = now;
        return ms;
    }

    public void Draw()
    {
        phase = Stopwatch.GetTimestamp();
        passes.Stats = default;
        int width = Screen.Width, height = Screen.Height;
        ref FrameStats stats = ref passes.Stats;

        textures.FreeGivenBack();
        list.Follow();
        drewWorld = false;
        if ((!Gui.HidesWorld || warming) && Camera.Main is { } camera)
        {
            drewWorld = true;
            FitScene(width, height);
            FollowQuality();
            cardClock?.Start();
            if (mirror?.NextSide() is { } side) CaptureSide(side);
            Light? main = ReadFrame(camera, scene.Width, scene.Height);
            stats.FollowMs = Lap();

            shadows.Draw(ref frame, main, list, camera);
            passes.SendFrame(ref frame);
            stats.ShadowMs = Lap();
            stats.ShadowTriangles = stats.Triangles;

            if (skyPipeline != null) mirror?.FollowSky(drawSky);
            scene.Bind();
            Clear();
            DrawSolids();
            DrawSky();
            stats.SolidMs = Lap();
            int solid = stats.Triangles;

            DrawBlended(camera);
            scene.Resolve();
            stats.BlendedMs = Lap();
            stats.BlendedTriangles = stats.Triangles - solid;

            post.Draw(scene.Picture, camera, width, height);
            cardClock?.Stop();
            stats.ScreenMs = Lap();
        }
        else
        {
            // No eye: the interface alone, on the colour of the air.
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
            gl.Viewport(0, 0, (uint)width, (uint)height);
            gl.ClearColor(Ambience.FogColor.R, Ambience.FogColor.G, Ambience.FogColor.B, 1f);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }
        gl.ActiveTexture(TextureUnit.Texture0);
        gui.Draw(width, height);
        pictures.Next();
        stats.GuiMs = Lap();
        Stats = stats;
    }

    /// <summary>What the reflections see to one side, under the shadows of the last frame.</summary>
    void CaptureSide(Camera side)
    {
        int pixels = ReflectionProbe.All[^1].Resolution;
        ReadFrame(side, pixels, pixels);
        passes.SendFrame(ref frame);
        Clear();
        DrawSolids();
        DrawSky();
        mirror!.KeepSide();
        passes.Stats = default;
    }

    void Clear()
    {
        gl.ColorMask(true, true, true, true);
        gl.DepthMask(true);
        gl.ClearColor(frame.Fog.X, frame.Fog.Y, frame.Fog.Z, 1f);     // seen where there is no sky
        gl.ClearDepth(1.0);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    // ── what the shaders know ───────────────────────────────────────────────
    View view;

    Light? ReadFrame(Camera camera, int width, int height)
    {
        float aspect = width / (float)height;
        frame.Bend = new(BentWorld.Center.X, BentWorld.Center.Z, BentWorld.Max > 0f ? BentWorld.Strength : 0f, BentWorld.Max);
        view = new View(camera, aspect, frame.Bend);

        frame.Eye = camera.View * camera.Projection(aspect);
        frame.EyePlace = new(view.Eye, Clock.Now);
        frame.EyeAhead = new(view.Ahead, 2f * view.TanY / height);
        frame.Counts.X = Quality.SoftShadows ? 1f : 0f;
        frame.Counts.Z = Shader.Keyword("KUVRA_REFLECTIONS") ? (mirror?.Strength ?? 0f) * Shader.Global("_KuvraReflejos").X : 0f;
        frame.Counts.W = frame.Counts.Z > 0f ? 1f : 0f;
        if (mirror != null) (frame.RoomMiddle, frame.RoomHalf) = mirror.Room;

        frame.Fog = Ambience.FogColor.ToLinear();
        frame.Fog.W = Ambience.Fog ? 1f : 0f;
        frame.FogRange = new(Ambience.FogStart, 1f / MathF.Max(Ambience.FogEnd - Ambience.FogStart, 1f), Ambience.Fog ? 1f : 0f, 10f / MathF.Max(Quality.ShadowDistance, 1f));
        (frame.SkyLight, frame.EquatorLight, frame.GroundLight) = (Ambience.Sky, Ambience.Equator, Ambience.Ground);
        ReadSky();

        frame.ToSun = new(0f, 1f, 0f, 0f);
        return lamps.Fill(ref frame, view.Eye);
    }

    readonly Vector4[] skySet = new Vector4[Shader.SET];
    Material? skyMaterial;
    int skyVersion;
    Pipeline? skyPipeline;

    void ReadSky()
    {
        Material? m = Ambience.SkyMaterial;
        if (!m.Alive()) m = null;
        if (m != null && m == skyMaterial && m.Version == skyVersion) return;
        skyMaterial = m;
        skyVersion = m?.Version ?? 0;
        Shader? shader = m?.Shader.Family == ShaderFamily.Sky ? m.Shader : null;
        shader?.Pack(m!, skySet);
        if (shader != skyPipeline?.Shader) skyPipeline = shader == null ? null : new Pipeline { Program = programs.Get("sky", "", shader), Map = Texture.White, Set = skySet, Shader = shader };
        // A sky begins with its colours from top to bottom: zenith, middle, horizon, below.
        (frame.SkyTop, frame.SkyMiddle, frame.SkyLow, frame.SkyUnder) = shader != null ? (skySet[3], skySet[4], skySet[5], skySet[6])
            : (Ambience.FogColor.ToLinear(), Ambience.FogColor.ToLinear(), Ambience.FogColor.ToLinear(), Ambience.FogColor.ToLinear());
    }

    // ── passes ──────────────────────────────────────────────────────────────
    const float PATTERN = 0.08f;        // metres: the grain of the ground's patterns, as in solid.glsl

    /// <summary>None while warming up: those pieces hide each other, and each has to be drawn.</summary>
    Lens? SolidLens => warming ? null : new(frame.Eye, scene.Width, scene.Height, frame.Bend, view.Near);

    void DrawSolids()
    {
        gl.Enable(EnableCap.DepthTest);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.Disable(EnableCap.Blend);
        passes.BindMap(3, shadows.Texture);
        mirror?.Bind(4);

        list.BeginPick();
        list.PatternReach = 0.5f * PATTERN / frame.EyeAhead.W;
        PickVisible();
        passes.Sort(list, SolidLens);
        passes.DrawCalls(list, 0, list.CallCount);
    }

    // Blended pieces by queue, then far to near; a key holds both.
    ulong[] blendedKeys = new ulong[256];
    int[] blendedItems = new int[256];
    int blendedCount;

    Sighting[] inView = new Sighting[1024];

    /// <summary>
    /// Everything in view, at the level of detail that its size on the screen asks for. In software without what houses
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

    void DrawSky()
    {
        if (skyPipeline == null) return;
        gl.DepthFunc(DepthFunction.Lequal);
        gl.DepthMask(false);
        DrawSky(view.Right * view.TanX, view.Up * view.TanY, view.Ahead);
    }

    void DrawSky(Vector3 right, Vector3 up, Vector3 ahead)
    {
        (skySet[0], skySet[1], skySet[2]) = (new(right, 0f), new(up, 0f), new(ahead, 0f));
        passes.DrawScreen(skyPipeline!.Program, skySet);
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

        gl.Enable(EnableCap.Blend);
        gl.DepthMask(false);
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
        gl.Disable(EnableCap.Blend);
        gl.DepthFunc(DepthFunction.Lequal);
    }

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

    // ── pictures ────────────────────────────────────────────────────────────
    /// <summary>The frame as the scene stands now. Draws it once more, so that it does not matter whether it was shown.</summary>
    public SKBitmap Capture()
    {
        Draw();
        int w = Screen.Width, h = Screen.Height;
        var pixels = new byte[w * h * 4];
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* p = pixels) gl.ReadPixels(0, 0, (uint)w, (uint)h, PixelFormat.Rgba, PixelType.UnsignedByte, p);
        var bitmap = new SKBitmap(new SKImageInfo(w, h, SKColorType.Rgba8888, SKAlphaType.Opaque));
        Span<byte> rows = bitmap.GetPixelSpan();
        for (int y = 0; y < h; y++) pixels.AsSpan((h - 1 - y) * w * 4, w * 4).CopyTo(rows[(y * bitmap.RowBytes)..]);
        return bitmap;
    }

    /// <summary>The same as a PNG file.</summary>
    public void SavePicture(string path)
    {
        using SKBitmap bitmap = Capture();
        using SKData png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using FileStream file = File.Create(path);
        png.SaveTo(file);
    }

    public void Dispose()
    {
        foreach (IDisposable part in (IDisposable[])[gui, post, scene, shadows, passes, textures, meshes, programs, pictures]) part.Dispose();
        cardClock?.Dispose();
        mirror?.Dispose();
    }
}

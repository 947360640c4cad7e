using System.Diagnostics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>What poor drivers lack. Taken away from a good one, it shows what their players see.</summary>
[Flags] public enum DriverGaps { None = 0, FloatPictures = 1, FirstInstance = 2 }

// The way of a mesh to the screen:
//
//   MeshDrawer       gives a node a mesh and a material; both are plain data
//   DrawList         follows all drawers; what is new or has changed goes through the next three
//   MeshPacker       turns the mesh into what the card reads, and adds simpler levels of detail
//   MeshStore        keeps it in the buffers that all meshes share
//   MaterialTable    finds program, textures and settings for the material: a Pipeline
//   PickVisible      takes what is in view, at the level that its size on the screen asks for; what blends is set aside
//   DrawList.Sort    puts equal pieces side by side, so that one call draws them all
//   Passes           sends their places and colours, and draws
//
// Draw() has the passes in their order. FramePlan says what software OpenGL does differently from a card; what only that
// needs lies in software/, and the picture is the same without it.

/// <summary>Draws the scene as the main camera sees it, then the interface, into the window. Showing it is the caller's business.</summary>
public sealed partial class Renderer : IDisposable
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
        strain.BeginAnew();
        if (hasTime) Atlas.MakeRoom();
        list.HasTime = hasTime;
        list.Follow();
        meshes.Collect(toSystem: false);
    }

    public Renderer(Window window, RenderPlan wish = RenderPlan.Automatic, DriverGaps gaps = DriverGaps.None)
    {
        gl = window.Gl;
        plan = FramePlan.For(wish, window.Renderer);
        if (plan.KeepsMemory) KeepMemory();
        strain = new Strain((plan.OnProcessor ? SAVINGS_SMALL.Length : CARD_SAVINGS.Length) - 1);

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
        if (plan.MirrorsScene) mirror = new Mirror(gl, light);
        drawSky = DrawSky;
        gui = new GuiRenderer(gl, pictures);
    }

    /// <summary>No graphics card draws, and all cores are busy with it.</summary>
    public bool OnProcessor => plan.OnProcessor;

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
        DrawSolids();
        DrawSky();
        mirror!.KeepSide();
        passes.Stats = default;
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
        frame.SoftShadows = Quality.SoftShadows ? 1f : 0f;
        frame.Reflections = (mirror?.Strength ?? 0f) * Ambience.Reflections;
        frame.MirrorReady = frame.Reflections > 0f ? 1f : 0f;
        if (mirror != null) (frame.RoomMiddle, frame.RoomHalf) = mirror.Room;

        frame.Fog = Ambience.FogColor.ToLinear();
        frame.Fog.W = Ambience.Fog ? 1f : 0f;
        float fogLength = MathF.Max(Ambience.FogEnd - Ambience.FogStart, 1f);
        frame.FogRange = new(Ambience.FogStart, 1f / fogLength, Ambience.Fog ? 1f : 0f, 10f / MathF.Max(Quality.ShadowDistance, 1f));
        (frame.SkyLight, frame.EquatorLight, frame.GroundLight) = (Ambience.Sky, Ambience.Equator, Ambience.Ground);
        ReadSky();

        frame.ToSun = new(0f, 1f, 0f, 0f);
        return lamps.Fill(ref frame, view.Eye);
    }

    public void Dispose()
    {
        foreach (IDisposable part in (IDisposable[])[gui, post, scene, shadows, passes, textures, meshes, programs, pictures]) part.Dispose();
        cardClock?.Dispose();
        mirror?.Dispose();
    }
}

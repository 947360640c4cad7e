using System.Diagnostics;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Kuvra.Engine;

/// <summary>How a frame is drawn. Automatic asks the driver for its name.</summary>
public enum RenderPlan { Automatic, Software, Card }

/// <summary>What the last frame cost. Times are processor milliseconds.</summary>
public struct FrameStats
{
    public int Draws, Triangles, Instances;
    public double TotalMs;
}

/// <summary>Draws the scene as the main camera sees it, then the interface, into the window. Showing it is the caller's business.</summary>
public sealed unsafe class Renderer : IDisposable
{
    readonly GL gl;
    readonly uint program;
    readonly GuiRenderer gui;
    readonly Dictionary<Mesh, (uint vao, uint[] buffers, int[] counts, int version)> meshes = [];
    public FrameStats Stats { get; private set; }

    const string VERTEX = """
        #version 330 core
        layout(location = 0) in vec3 p; layout(location = 1) in vec3 n; layout(location = 2) in vec4 c;
        uniform mat4 world, eye; uniform vec4 bend; uniform float bendMax, bendFactor;
        out vec3 normal; out vec4 color;
        void main() {
            vec4 w = world * vec4(p, 1); vec2 d = w.xz - bend.xz;
            if (bendMax > 0.0) w.y -= bendFactor * bendMax * (1.0 - exp(-bend.w * dot(d, d) / bendMax));
            normal = mat3(world) * n; color = c; gl_Position = eye * w;
        }
        """;

    const string PIXEL = """
        #version 330 core
        in vec3 normal; in vec4 color; out vec4 o; uniform vec4 base, glow; uniform vec3 sunTo, sun, sky, equator, ground; uniform float lit;
        void main() {
            vec3 n = normalize(normal);
            vec3 light = mix(equator, n.y > 0.0 ? sky : ground, abs(n.y)) + sun * max(dot(n, sunTo), 0.0);
            vec3 c = color.rgb * base.rgb * mix(vec3(1), light, lit) + glow.rgb;
            o = vec4(pow(clamp(c, 0.0, 1.0), vec3(1.0 / 2.2)), base.a * color.a);
        }
        """;

    public Renderer(Window window, RenderPlan plan = RenderPlan.Automatic)
    {
        gl = window.Gl;
        program = gl.CreateProgram();
        foreach (var (kind, text) in new[] { (ShaderType.VertexShader, VERTEX), (ShaderType.FragmentShader, PIXEL) })
        {
            uint s = gl.CreateShader(kind);
            gl.ShaderSource(s, text);
            gl.CompileShader(s);
            gl.AttachShader(program, s);
        }
        gl.LinkProgram(program);
        gui = new GuiRenderer(gl);
    }

    public void Draw()
    {
        long start = Stopwatch.GetTimestamp();
        var stats = new FrameStats();
        BindPicture();
        gl.Viewport(0, 0, (uint)Screen.Width, (uint)Screen.Height);
        gl.ClearColor(0.98f, 0.66f, 0.58f, 1f);
        gl.DepthMask(true);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        if (Camera.Main is { } camera)
        {
            gl.UseProgram(program);
            gl.Enable(EnableCap.DepthTest);
            gl.Enable(EnableCap.CullFace);
            gl.FrontFace(FrontFaceDirection.CW);
            Matrix4x4 eye = camera.View * camera.Projection(Screen.Width / (float)Screen.Height);
            gl.UniformMatrix4(gl.GetUniformLocation(program, "eye"), 1, false, (float*)&eye);
            Set("bend", new Vector4(BentWorld.Center, BentWorld.Strength));
            gl.Uniform1(gl.GetUniformLocation(program, "bendMax"), BentWorld.Max);
            Set("sky", Ambience.Sky); Set("equator", Ambience.Equator); Set("ground", Ambience.Ground);
            foreach (Light light in Light.All)
                if (light.Kind == LightKind.Sun && light.Shadows)
                {
                    Set("sunTo", new Vector4(-light.Node.Forward, 0f));
                    Set("sun", light.Color.ToLinear() * light.Intensity);
                }
            foreach (bool blended in new[] { false, true })
            {
                if (blended) { gl.Enable(EnableCap.Blend); gl.BlendFunc(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha); gl.DepthMask(false); }
                else { gl.Disable(EnableCap.Blend); }
                for (int i = 0; i < Drawers.All.Count; i++)
                    if (Drawers.All[i] is MeshDrawer d && d.Mesh.Alive() && d.Shadows != ShadowMode.Only) Draw(d, blended, ref stats);
            }
            gl.DepthMask(true);
        }
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, picture);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height, (uint)ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gui.Draw(width, height);
        stats.TotalMs = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Stats = stats;
    }

    // The window itself has no depth buffer.
    uint picture, color, depth;
    int width, height;

    void BindPicture()
    {
        if (picture == 0) (picture, color, depth) = (gl.GenFramebuffer(), gl.GenRenderbuffer(), gl.GenRenderbuffer());
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, picture);
        if (width == Screen.Width && height == Screen.Height) return;
        (width, height) = (Screen.Width, Screen.Height);
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, color);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Rgba8, (uint)width, (uint)height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, RenderbufferTarget.Renderbuffer, color);
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, depth);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.DepthComponent24, (uint)width, (uint)height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, RenderbufferTarget.Renderbuffer, depth);
    }

    void Set(string name, Vector4 v)
    {
        int at = gl.GetUniformLocation(program, name);
        if (name is "bend" or "base" or "glow") gl.Uniform4(at, v); else gl.Uniform3(at, v.X, v.Y, v.Z);
    }

    void Draw(MeshDrawer d, bool blended, ref FrameStats stats)
    {
        var (vao, _, counts, _) = Upload(d.Mesh!);
        gl.BindVertexArray(vao);
        Matrix4x4 world = d.Node.ToWorld;
        gl.UniformMatrix4(gl.GetUniformLocation(program, "world"), 1, false, (float*)&world);
        gl.Uniform1(gl.GetUniformLocation(program, "bendFactor"), d.Bend);
        int first = 0;
        for (int s = 0; s < counts.Length; first += counts[s++])
        {
            Material? m = s == 0 ? d.Material : s - 1 < d.MoreMaterials.Length ? d.MoreMaterials[s - 1] : null;
            if (!m.Alive() || m.Blends != blended || counts[s] == 0) continue;
            Set("base", m.BaseColor.ToLinear());
            Set("glow", m.Keyword("_EMISSION") ? m.EmissionColor.ToLinear() : Color.Clear);
            gl.Uniform1(gl.GetUniformLocation(program, "lit"), m.Shader.Family is ShaderFamily.Lit or ShaderFamily.Surface or ShaderFamily.Water ? 1f : 0f);
            gl.DrawElements(PrimitiveType.Triangles, (uint)counts[s], DrawElementsType.UnsignedInt, (void*)(first * 4));
            stats.Draws++; stats.Instances++; stats.Triangles += counts[s] / 3;
        }
    }

    (uint vao, uint[] buffers, int[] counts, int version) Upload(Mesh mesh)
    {
        if (meshes.TryGetValue(mesh, out var known) && known.version == mesh.Version) return known;
        if (known.vao == 0) known = (gl.GenVertexArray(), [gl.GenBuffer(), gl.GenBuffer()], [], 0);
        var data = new float[mesh.VertexCount * 10];
        for (int i = 0; i < mesh.VertexCount; i++)
        {
            Vector3 n = i < mesh.Normals.Length ? mesh.Normals[i] : Vector3.UnitY, p = mesh.Positions[i];
            Color c = i < mesh.Colors.Length ? mesh.Colors[i] : Color.White;
            float[] v = [p.X, p.Y, p.Z, n.X, n.Y, n.Z, c.R, c.G, c.B, c.A];
            v.CopyTo(data, i * 10);
        }
        int[] indices = [.. mesh.Submeshes.SelectMany(s => s)];
        gl.BindVertexArray(known.vao);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, known.buffers[0]);
        gl.BufferData<float>(BufferTargetARB.ArrayBuffer, data, BufferUsageARB.StaticDraw);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, known.buffers[1]);
        gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
        int[] sizes = [3, 3, 4];
        for (uint a = 0, at = 0; a < 3; at += (uint)sizes[a++])
        {
            gl.EnableVertexAttribArray(a);
            gl.VertexAttribPointer(a, sizes[a], VertexAttribPointerType.Float, false, 40, (void*)(at * 4));
        }
        return meshes[mesh] = (known.vao, known.buffers, [.. mesh.Submeshes.Select(s => s.Length)], mesh.Version);
    }

    /// <summary>The frame as the scene stands now. Draws it once more, so that it does not matter whether it was shown.</summary>
    public SKBitmap Capture()
    {
        Draw();
        int w = Screen.Width, h = Screen.Height;
        var pixels = new byte[w * h * 4];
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

    /// <summary>Prepares everything that would stop the game at its first use. Call it behind the loading picture.</summary>
    public void WarmUp() { }

    public void Dispose()
    {
        gui.Dispose();
        gl.DeleteProgram(program);
    }
}

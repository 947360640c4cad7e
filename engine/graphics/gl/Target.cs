using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>A picture to draw into. It keeps its size until another is asked for.</summary>
sealed unsafe class Target(GL gl, InternalFormat format, bool depth = false, int samples = 0, bool smooth = true) : IDisposable
{
    uint frame, color, depthTexture;
    public int Width { get; private set; }
    public int Height { get; private set; }
    public uint Color => color;
    public uint Depth => depthTexture;
    public uint Frame => frame;

    /// <summary>The driver cannot draw into this kind of picture, or has no room for it.</summary>
    public bool Failed { get; private set; }

    public void Resize(int width, int height)
    {
        width = Math.Max(1, width);
        height = Math.Max(1, height);
        if (width == Width && height == Height) return;
        Free();
        (Width, Height) = (width, height);
        gl.ActiveTexture(TextureUnit.Texture0 + MapUnit.BASE);      // every pass binds that one anew; others may hold what is read next
        frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        if (format != 0)
        {
            color = Make(format, FramebufferAttachment.ColorAttachment0, between: smooth);
            gl.ClearColor(0f, 0f, 0f, 1f);
            gl.Clear(ClearBufferMask.ColorBufferBit);   // what was never drawn must at least be a number
        }
        if (depth) depthTexture = Make(InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment, between: false);
        Failed = RanOutOfMemory() || gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer) != GLEnum.FramebufferComplete;
    }

    /// <summary>A driver may call a picture complete for which it has found no memory.</summary>
    bool RanOutOfMemory()
    {
        const int KINDS = 8;   // a driver keeps one error of each kind
        bool ranOut = false;
        for (int i = 0; i < KINDS && gl.GetError() is var error and not GLEnum.NoError; i++) ranOut |= error == GLEnum.OutOfMemory;
        return ranOut;
    }

    uint Make(InternalFormat kind, FramebufferAttachment place, bool between)
    {
        uint id = gl.GenTexture();
        if (samples > 0)
        {
            gl.BindTexture(TextureTarget.Texture2DMultisample, id);
            gl.TexImage2DMultisample(TextureTarget.Texture2DMultisample, (uint)samples, kind, (uint)Width, (uint)Height, true);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, place, TextureTarget.Texture2DMultisample, id, 0);
            return id;
        }
        gl.BindTexture(TextureTarget.Texture2D, id);
        BoundTexture.Reserve(gl, Width, Height, kind);
        BoundTexture.SetReading(gl, between);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, place, TextureTarget.Texture2D, id, 0);
        return id;
    }

    public void Bind()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    void Free()
    {
        if (frame != 0) gl.DeleteFramebuffer(frame);
        if (color != 0) gl.DeleteTexture(color);
        if (depthTexture != 0) gl.DeleteTexture(depthTexture);
        frame = color = depthTexture = 0;
    }

    public void Dispose() => Free();
}

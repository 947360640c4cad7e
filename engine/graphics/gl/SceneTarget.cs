using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>
/// What the scene is drawn into, with as many samples and pixels as are asked for. Where the driver cannot give them it
/// takes fewer samples, then fewer pixels, and says so.
/// </summary>
sealed class SceneTarget(GL gl, InternalFormat format) : IDisposable
{
    const int SMALLEST = 64;   // pixels along the longer side; what fails at this size fails for another reason

    readonly int mostSamples = Driver.MostSamples(gl);
    Target? sampled;
    (int Width, int Height, int Samples) asked, got;
    (int Halvings, int Samples) told;

    /// <summary>One sample a pixel: the finished scene, after <see cref="Resolve"/>.</summary>
    public readonly Target Picture = new(gl, format, depth: true);

    public int Width => Picture.Width;
    public int Height => Picture.Height;
    public int Samples => got.Samples;

    /// <summary>What the driver says that it can give of so many samples.</summary>
    public int Offered(int samples) => Math.Max(1, Math.Min(samples, mostSamples));

    public void Fit(int width, int height, int samples)
    {
        var wanted = (Math.Max(1, width), Math.Max(1, height), Offered(samples));
        if (wanted == asked) return;
        got = asked = wanted;
        int halvings = 0;
        while (!Make() && (got.Samples > 1 || Math.Max(got.Width, got.Height) > SMALLEST))
        {
            if (got.Samples > 1) got.Samples /= 2;
            else (got.Width, got.Height, halvings) = (got.Width / 2, got.Height / 2, halvings + 1);
        }

        // A window that is dragged has a new size in every frame.
        if (got != asked && told != (halvings, got.Samples))
            Log.Warning($"The driver has no room for a scene of {asked.Width} x {asked.Height} with {asked.Samples} samples a pixel. "
                + $"It is drawn at {Width} x {Height} with {got.Samples}.");
        told = got == asked ? default : (halvings, got.Samples);
    }

    bool Make()
    {
        sampled?.Dispose();
        sampled = null;
        Picture.Resize(got.Width, got.Height);
        if (Picture.Failed || got.Samples == 1) return !Picture.Failed;
        sampled = new Target(gl, format, depth: true, got.Samples);
        sampled.Resize(got.Width, got.Height);
        return !sampled.Failed;
    }

    public void Bind() => (sampled ?? Picture).Bind();

    public void Resolve()
    {
        if (sampled == null) return;
        const uint BOTH = (uint)(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, sampled.Frame);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, Picture.Frame);
        gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, BOTH, BlitFramebufferFilter.Nearest);
    }

    public void Dispose()
    {
        sampled?.Dispose();
        Picture.Dispose();
    }
}

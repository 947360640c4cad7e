using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>A texture as it lies on the card. Held by the texture alone, so that both go together.</summary>
sealed class TextureCopy(TextureStore store, uint id)
{
    public readonly TextureStore Store = store;
    public readonly uint Id = id;

    /// <summary>As it was sent; nothing before that.</summary>
    public bool? Repeat;

    ~TextureCopy() => Store.GiveBack(Id);
}

sealed class TextureStore(GL gl, FramePlan plan) : IDisposable
{
    const int SLANTED_READS = 4;

    // Sharper textures on slanted ground. Software drivers offer it too, but may spin on a single pixel for minutes,
    // so the driver decides here, not the frame plan.
    readonly bool slanted = gl.IsExtensionPresent("GL_EXT_texture_filter_anisotropic") && gl.GetStringS(StringName.Renderer)?.Contains("pipe") != true;
    readonly ConcurrentQueue<uint> givenBack = new();
    readonly List<WeakReference<TextureCopy>> all = [];
    bool disposed;

    public void Bind(int unit, Texture texture)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        TextureCopy? copy = texture.Copy;
        if (copy == null || copy.Store != this)
        {
            copy = texture.Copy = new TextureCopy(this, gl.GenTexture());
            all.Add(new(copy));
        }
        gl.BindTexture(TextureTarget.Texture2D, copy.Id);
        if (copy.Repeat == texture.Repeat) return;
        copy.Repeat = texture.Repeat;

        bool roots = texture.Srgb && plan.OnProcessor;
        InternalFormat format = texture.Srgb && !roots ? InternalFormat.Srgb8Alpha8 : InternalFormat.Rgba8;
        BoundTexture.Upload<byte>(gl, texture.Width, texture.Height, roots ? RootsOf(texture.Pixels) : texture.Pixels, texture.Mipmaps, format);
        TextureMinFilter small = plan.BlendsTexels ? TextureMinFilter.LinearMipmapLinear : TextureMinFilter.LinearMipmapNearest;
        BoundTexture.SetReading(gl, texture.Smooth, texture.Repeat, texture.Mipmaps ? small : null);
        if (slanted && texture.Mipmaps) BoundTexture.Set(gl, TextureParameterName.TextureMaxAnisotropy, SLANTED_READS);
    }

    static readonly byte[] ROOTS = [.. Enumerable.Range(0, 256).Select(value => (byte)MathF.Round(MathF.Sqrt(Color.ToLinear(value / 255f)) * 255f))];

    /// <summary>Display colours as the square roots of their light, for colorAt in the shaders.</summary>
    static byte[] RootsOf(byte[] pixels)
    {
        const int ALPHA = 3;
        var roots = new byte[pixels.Length];
        for (int i = 0; i < pixels.Length; i++) roots[i] = i % 4 == ALPHA ? pixels[i] : ROOTS[pixels[i]];
        return roots;
    }

    public void GiveBack(uint id) { if (!disposed) givenBack.Enqueue(id); }

    public void FreeGivenBack()
    {
        if (givenBack.IsEmpty) return;
        while (givenBack.TryDequeue(out uint id)) gl.DeleteTexture(id);
        all.RemoveAll(static reference => !reference.TryGetTarget(out _));
    }

    public void Dispose()
    {
        FreeGivenBack();
        disposed = true;
        foreach (var reference in all)
            if (reference.TryGetTarget(out TextureCopy? copy)) gl.DeleteTexture(copy.Id);
    }
}

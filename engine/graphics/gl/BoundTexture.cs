using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>Fills and sets up the flat texture that is bound.</summary>
static unsafe class BoundTexture
{
    /// <summary>Four bytes a texel, the bottom row first.</summary>
    public static void Upload<T>(GL gl, int width, int height, ReadOnlySpan<T> texels, bool mipmaps, InternalFormat format = InternalFormat.Rgba8)
        where T : unmanaged
    {
        gl.TexImage2D(TextureTarget.Texture2D, 0, format, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, texels);
        if (mipmaps) gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    /// <summary>Room to draw into, with anything in it.</summary>
    public static void Reserve(GL gl, int width, int height, InternalFormat format)
    {
        bool depth = format == InternalFormat.DepthComponent24;
        var (channels, type) = depth ? (PixelFormat.DepthComponent, PixelType.UnsignedInt) : (PixelFormat.Rgba, PixelType.UnsignedByte);
        gl.TexImage2D(TextureTarget.Texture2D, 0, format, (uint)width, (uint)height, 0, channels, type, null);
    }

    /// <param name="smooth">Reads between texels.</param>
    /// <param name="small">How it is read where it is seen small, if it has mipmaps.</param>
    public static void SetReading(GL gl, bool smooth, bool repeat = false, TextureMinFilter? small = null)
    {
        int wrap = (int)(repeat ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        Set(gl, TextureParameterName.TextureMinFilter, (int)(small ?? (smooth ? TextureMinFilter.Linear : TextureMinFilter.Nearest)));
        Set(gl, TextureParameterName.TextureMagFilter, (int)(smooth ? TextureMagFilter.Linear : TextureMagFilter.Nearest));
        Set(gl, TextureParameterName.TextureWrapS, wrap);
        Set(gl, TextureParameterName.TextureWrapT, wrap);
    }

    public static void Set(GL gl, TextureParameterName what, int value) => gl.TexParameter(TextureTarget.Texture2D, what, value);
}

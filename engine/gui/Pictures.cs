using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Kuvra.Engine;

/// <summary>
/// Copies of textures in the <see cref="Atlas"/>, each at the size in which the screen shows it: halved until a texel is
/// about a pixel. Large ones stay outside and are drawn from a texture of their own.
/// </summary>
static class Pictures
{
    /// <summary>Longest side, in texels, that still goes into the atlas.</summary>
    const int LONGEST_SIDE = 1024;
    const int LEVELS = 6;

    /// <summary>For each level, blended ones first and then opaque ones.</summary>
    static readonly ConditionalWeakTable<Texture, AtlasSpot[]> known = [];

    /// <summary>False when the atlas has no room for the texture.</summary>
    public static bool TryGet(Texture texture, float texelsPerPixel, bool blend, out AtlasSpot spot)
    {
        int level = 0, width = texture.Width, height = texture.Height;
        while (texelsPerPixel > 1.5f && level < LEVELS - 1 && width > 1 && height > 1)
        {
            texelsPerPixel *= 0.5f;
            width = (width + 1) / 2;
            height = (height + 1) / 2;
            level++;
        }
        spot = default;
        if (width > LONGEST_SIDE || height > LONGEST_SIDE) return false;

        if (!known.TryGetValue(texture, out var copies)) known.Add(texture, copies = new AtlasSpot[2 * LEVELS]);
        ref AtlasSpot place = ref copies[blend ? level : LEVELS + level];
        if (!Atlas.Shows(place.Y, place.Generation))
        {
            place = Atlas.Reserve(width + 2, height + 2, letter: false);
            if (place.Width == 0) return false;
            Atlas.Fill(place, Framed(texture, level, blend));
        }
        spot = new(place.X + 1, place.Y + 1, place.Width - 2, place.Height - 2);
        return true;
    }

    /// <summary>With its outermost texels repeated once around it; otherwise the edges fade into the gap.</summary>
    static uint[] Framed(Texture texture, int level, bool blend)
    {
        var inner = Shrink(texture, level, blend, out int w, out int h);
        int width = w + 2, height = h + 2;
        var framed = new uint[width * height];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                framed[y * width + x] = inner[Math.Clamp(y - 1, 0, h - 1) * w + Math.Clamp(x - 1, 0, w - 1)];
        return framed;
    }

    /// <summary>The top row first, colours multiplied by alpha, halved so many times.</summary>
    internal static uint[] Shrink(Texture texture, int level, bool blend, out int width, out int height)
    {
        width = texture.Width;
        height = texture.Height;
        var texels = new uint[width * height];
        var source = MemoryMarshal.Cast<byte, uint>(texture.Pixels);
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                uint c = source[(height - 1 - y) * width + x];
                texels[y * width + x] = blend ? Multiplied(c) : c | 0xFF000000u;
            }
        for (; level > 0; level--)
        {
            int w = (width + 1) / 2, h = (height + 1) / 2;
            var half = new uint[w * h];
            for (int y = 0; y < h; y++)
                for (int x = 0; x < w; x++)
                {
                    int x0 = 2 * x, x1 = Math.Min(x0 + 1, width - 1), y0 = 2 * y * width, y1 = Math.Min(2 * y + 1, height - 1) * width;
                    half[y * w + x] = Mean(texels[y0 + x0], texels[y0 + x1], texels[y1 + x0], texels[y1 + x1]);
                }
            texels = half;
            width = w;
            height = h;
        }
        return texels;
    }

    static uint Multiplied(uint c)
    {
        uint a = c >> 24;
        if (a == 255) return c;
        uint r = ((c & 255) * a + 127) / 255, g = ((c >> 8 & 255) * a + 127) / 255, b = ((c >> 16 & 255) * a + 127) / 255;
        return r | g << 8 | b << 16 | a << 24;
    }

    static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint EVEN = 0x00FF00FF;
        uint low = (a & EVEN) + (b & EVEN) + (c & EVEN) + (d & EVEN) + 0x00020002;
        uint high = (a >> 8 & EVEN) + (b >> 8 & EVEN) + (c >> 8 & EVEN) + (d >> 8 & EVEN) + 0x00020002;
        return low >> 2 & EVEN | (high >> 2 & EVEN) << 8;
    }
}

/*
 * Each whole-number grid corner hashes to one of eight gradient directions, and At blends the
 * contributions of the four corners around a point. No state is kept, so equal coordinates give
 * equal values.
 */
namespace Kuvra.Engine;

/// <summary>Smooth two-dimensional gradient noise at any real coordinates: mean 0.5, held in 0..1, now and then below 0.2 and above 0.9.</summary>
public static class Noise
{
    public static float At(float x, float y)
    {
        // Floor, not a plain cast, which rounds towards zero: x = -0.3 belongs to cell -1 with
        // offset 0.7.
        float fx = MathF.Floor(x), fy = MathF.Floor(y);
        int ix = (int)fx, iy = (int)fy;
        x -= fx;
        y -= fy;
        float u = Fade(x), v = Fade(y);
        float low = Mix(Corner(ix, iy, x, y), Corner(ix + 1, iy, x - 1f, y), u);
        float high = Mix(Corner(ix, iy + 1, x, y - 1f), Corner(ix + 1, iy + 1, x - 1f, y - 1f), u);
        return Calc.Clamp01(0.5f + Mix(low, high, v));
    }

    /// <summary>
    /// Flat at both 0 and 1, so neighbouring cells join without a visible crease.
    /// </summary>
    static float Fade(float t) => t * t * t * (t * (t * 6f - 15f) + 10f);
    static float Mix(float a, float b, float k) => a + (b - a) * k;

    static float Corner(int x, int y, float dx, float dy)
    {
        uint h = unchecked((uint)x * 0x8DA6B343u ^ (uint)y * 0xD8163841u);
        h = (h ^ (h >> 15)) * 0x2C1B3C6Du;
        h = (h ^ (h >> 12)) * 0x297A2D39u;
        h ^= h >> 15;
        // Eight directions of unit length.
        const float D = 0.70710678f;
        return (h & 7) switch
        {
            0 => dx, 1 => -dx, 2 => dy, 3 => -dy,
            4 => D * (dx + dy), 5 => D * (dx - dy), 6 => D * (dy - dx), _ => -D * (dx + dy),
        };
    }
}

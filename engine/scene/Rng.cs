namespace Kuvra.Engine;

/// <summary>
/// The one random stream of the game. The order of draws decides a world, so every call below takes exactly one draw,
/// also for an empty range, except where a name says more. Our own generator: the same seed gives the same world on
/// every machine and version.
/// </summary>
public static class Rng
{
    /// <summary>The whole state. Compare it before and after a build step to find a draw too many.</summary>
    public static ulong State { get; set; } = 0x9E3779B97F4A7C15UL;

    /// <summary>How many draws were taken since the program started.</summary>
    public static long Draws { get; private set; }

    public static void Seed(int seed) => State = Mix(unchecked((ulong)seed) + 0x9E3779B97F4A7C15UL);

    static uint Next()
    {
        Draws++;
        State += 0x9E3779B97F4A7C15UL;
        return (uint)(Mix(State) >> 32);
    }

    internal static ulong Mix(ulong z)
    {
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9UL;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EBUL;
        return z ^ (z >> 31);
    }

    /// <summary>0 to 1, both ends included.</summary>
    public static float Unit() => (Next() >> 8) / 16777215f;

    /// <summary>0 to 1 without 1: for "below a probability", so that a chance of 1 always hits.</summary>
    public static float Below1() => (Next() >> 8) / 16777216f;

    /// <summary>True with the given probability.</summary>
    public static bool Chance(float probability) => Below1() < probability;

    /// <summary>a to b, both ends included.</summary>
    public static float Range(float a, float b) => a + (b - a) * Unit();

    /// <summary>Whole number from a up to, not including, b.</summary>
    public static int Range(int a, int b)
    {
        uint draw = Next();
        return b <= a ? a : a + (int)((ulong)draw * (ulong)((long)b - a) >> 32);
    }

    // The following take several draws and are never used while a world is built.
    public static Vector3 InBall()
    {
        while (true)
        {
            var v = new Vector3(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
            if (v.LengthSquared() <= 1f) return v;
        }
    }

    public static Vector2 InCircle()
    {
        while (true)
        {
            var v = new Vector2(Range(-1f, 1f), Range(-1f, 1f));
            if (v.LengthSquared() <= 1f) return v;
        }
    }

    public static Quaternion AnyTurn() => Turn.Euler(Range(0f, 360f), Range(0f, 360f), Range(0f, 360f));
}

/// <summary>A seeded generator of its own, for choices that must not touch the shared stream.</summary>
public sealed class LocalRandom(int seed)
{
    ulong state = Rng.Mix(unchecked((ulong)seed) * 0xD1342543DE82EF95UL + 0x2545F4914F6CDD1DUL);

    uint Draw()
    {
        state += 0x9E3779B97F4A7C15UL;
        return (uint)(Rng.Mix(state) >> 32);
    }

    /// <summary>A real in [0, 1).</summary>
    public double NextDouble() => Draw() / 4294967296.0;
    public float NextFloat() => (Draw() >> 8) / 16777216f;
    public float Range(float a, float b) => a + (b - a) * NextFloat();

    /// <summary>A whole number in [0, n).</summary>
    public int Next(int n) => n <= 0 ? 0 : (int)((ulong)Draw() * (ulong)n >> 32);
    public int Next(int a, int b) => a + Next(b - a);
}

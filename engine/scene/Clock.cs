using System.Diagnostics;

namespace Kuvra.Engine;

/// <summary>All clocks count from program start and never restart. Every value is constant within a frame.</summary>
public static class Clock
{
    /// <summary>A frame never counts for more than this; otherwise a long load skips whole animations.</summary>
    public const float LONGEST_FRAME = 0.1f;

    static double now, unscaledNow, realNow;
    static readonly long started = Stopwatch.GetTimestamp();
    static bool afterLoad = true;

    /// <summary>1 in play, 0.15 in slow motion, 0 in a pause. One place of the game writes it.</summary>
    public static float Scale { get; set; } = 1f;

    public static float Dt { get; private set; }
    public static float UnscaledDt { get; private set; }
    public static float Now => (float)now;
    public static float UnscaledNow => (float)unscaledNow;

    /// <summary>Real seconds since the program started, never capped.</summary>
    public static float RealNow => (float)realNow;

    /// <summary>Counts frames; constant through the whole build of a scene.</summary>
    public static int Frame { get; private set; }

    /// <summary>The next frame counts as one sixtieth of a second, however long the load took.</summary>
    public static void ForgiveNextFrame() => afterLoad = true;

    /// <summary>Starts a frame that took so many real seconds.</summary>
    public static void Advance(float seconds)
    {
        Frame++;
        UnscaledDt = afterLoad ? MathF.Min(seconds, 1f / 60f) : MathF.Min(seconds, LONGEST_FRAME);
        afterLoad = false;
        Dt = UnscaledDt * Scale;
        now += Dt;
        unscaledNow += UnscaledDt;
        realNow = Stopwatch.GetElapsedTime(started).TotalSeconds;
    }
}

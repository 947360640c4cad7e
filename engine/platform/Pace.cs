namespace Kuvra.Engine;

/// <summary>How often a picture is shown: after so many refreshes of the display, which take so many seconds.</summary>
public readonly record struct Pace(int Refreshes, double Seconds)
{
    // A display is never quite as quick as it says. A timer of the very same length would now and then make a picture miss it.
    const double HEAD_START = 0.995;

    /// <summary>The whole number of refreshes that comes nearest to the wanted rate; of two as near, the quicker.</summary>
    /// <param name="displayRate">Refreshes a second; 0 when the display does not say.</param>
    public static Pace For(float displayRate, int wantedRate)
    {
        wantedRate = Math.Max(1, wantedRate);
        if (displayRate < 1f) return new(1, 1.0 / wantedRate);
        int refreshes = Math.Max(1, (int)Math.Ceiling(Math.Round(displayRate) / wantedRate - 0.5));
        return new(refreshes, refreshes / (double)displayRate);
    }

    /// <summary>
    /// Seconds for the timer. Where showing a picture waits for the display, the timer has always run out before; where it
    /// does not, the timer keeps the pace. So nobody has to find out which of the two this driver does.
    /// </summary>
    public double Timer => Seconds * HEAD_START;
}

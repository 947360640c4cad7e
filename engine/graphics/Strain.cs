namespace Kuvra.Engine;

/// <summary>
/// Judges frames, and says how many things the picture should do without. Nobody can tell beforehand what a richer picture would
/// take; so when all is calm, one step back is tried, and ever more rarely where that was in vain.
/// </summary>
/// <param name="most">So much can be given up.</param>
public sealed class Strain(int most)
{
    /// <summary>Quick leaves time for a richer picture, as far as one can tell; fair is just in time.</summary>
    public enum Frame { Quick, Fair, Slow }

    // So many slow frames more than others
    const int STUTTER = 10;             // are no fault of the picture,
    const int PATIENCE = 45;            // and so many cost it something;
    const int ON_TRIAL = 15;            // or so many, right after a step back

    // Seconds
    const double CALM = 10;             // until the first step back is tried
    const double TRIAL = 1;
    const double LASTING = 60;          // what stands for so long is what the machine can do; all else may be other programs' work

    // Software: milliseconds of work a frame
    const double SLOW = 33;

    // A card: shares of the time that a frame has. No step takes less than half of the work away, so none comes back in vain.
    const double LATE = 1.15, BUSY = 0.8, IDLE = 0.4;

    int givenUp, usual, slowFrames;
    double calm, wait = CALM, sinceStep;
    bool cameBack;                      // with the last step

    /// <summary>How many things the picture does without.</summary>
    public int GivenUp { get => givenUp; set => givenUp = Math.Clamp(value, 0, most); }

    public static Frame InSoftware(double workMs) => workMs > SLOW ? Frame.Slow : Frame.Quick;

    /// <summary>Slow is a frame that came late while the card was busy: a lighter picture helps against nothing else.</summary>
    /// <param name="frameMs">The whole frame, its wait for the display included.</param>
    /// <param name="cardMs">The card's own work; 0 where the driver does not measure it.</param>
    public static Frame OnCard(double frameMs, double cardMs, double allowedMs)
    {
        bool late = frameMs > LATE * allowedMs;
        if (cardMs <= 0) return late ? Frame.Slow : Frame.Quick;
        if (cardMs < IDLE * allowedMs) return Frame.Quick;
        return late && cardMs > BUSY * allowedMs ? Frame.Slow : Frame.Fair;
    }

    /// <summary>Another place is another load. It begins with what the machine can usually do.</summary>
    public void BeginAnew()
    {
        wait = CALM;
        Step(usual);
        cameBack = false;
    }

    /// <summary>Takes a frame into account that lasted so many seconds.</summary>
    public void After(Frame frame, double seconds)
    {
        slowFrames = frame == Frame.Slow ? Math.Min(slowFrames, PATIENCE) + 1 : Math.Max(0, slowFrames - 1);
        if (slowFrames > STUTTER) calm = 0;
        else if (frame == Frame.Quick) calm += seconds;
        sinceStep += seconds;
        if (sinceStep > LASTING) usual = givenUp;

        bool onTrial = cameBack && sinceStep < TRIAL;
        if (slowFrames > (onTrial ? ON_TRIAL : PATIENCE) && givenUp < most)
        {
            if (cameBack && sinceStep < LASTING) wait *= 2;
            Step(givenUp + 1);
            if (onTrial) usual = givenUp;
        }
        else if (calm > wait && givenUp > 0)
        {
            usual = Math.Min(usual, givenUp);
            Step(givenUp - 1);
        }
    }

    void Step(int to)
    {
        cameBack = to < givenUp;
        GivenUp = to;
        (slowFrames, calm, sinceStep) = (0, 0, 0);
    }
}

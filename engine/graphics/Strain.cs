namespace Kuvra.Engine;

/// <summary>Judges frames, and says when the picture should give something up and when it may have it back.</summary>
public sealed class Strain
{
    public enum Frame { Quick, Fair, Slow }

    const int PATIENCE = 45, DOUBT = 600;       // frames until something is given up, and until it comes back

    // Software: milliseconds of work a frame
    const double SLOW = 33, QUICK = 18;

    // A card: shares of the time that a frame has. No step takes less than half of the work away, so none comes back in vain.
    const double LATE = 1.15, BUSY = 0.8, IDLE = 0.4;

    int slowFrames, quickFrames;

    public static Frame InSoftware(double workMs) => workMs > SLOW ? Frame.Slow : workMs < QUICK ? Frame.Quick : Frame.Fair;

    /// <summary>Slow is a frame that came late while the card was busy: a lighter picture helps against nothing else.</summary>
    /// <param name="frameMs">The whole frame, its wait for the display included.</param>
    /// <param name="cardMs">The card's own work; 0 where the driver does not measure it.</param>
    public static Frame OnCard(double frameMs, double cardMs, double allowedMs)
    {
        bool late = frameMs > LATE * allowedMs;
        if (cardMs <= 0) return late ? Frame.Slow : Frame.Fair;
        if (cardMs < IDLE * allowedMs) return Frame.Quick;
        return late && cardMs > BUSY * allowedMs ? Frame.Slow : Frame.Fair;
    }

    /// <summary>1: give up one thing more. -1: take one back. Mostly 0.</summary>
    public int After(Frame frame)
    {
        slowFrames = frame == Frame.Slow ? slowFrames + 1 : Math.Max(0, slowFrames - 1);
        quickFrames = frame == Frame.Quick ? quickFrames + 1 : 0;
        int step = slowFrames > PATIENCE ? 1 : quickFrames > DOUBT ? -1 : 0;
        if (step != 0) slowFrames = quickFrames = 0;
        return step;
    }
}

namespace Kuvra.Tools;

/// <summary>What the mixer's meter says about a stretch of a match: loudness, the limiter's share, signals that drowned.</summary>
public sealed class Heard
{
    const float AT_WORK = 0.944f;     // half a decibel: nobody hears less, and the limiter's way back has no end
    const double DROWNED = 0.25;      // power of a signal beside that of all else: 6 dB below
    const float SILENCE = 0.001f;
    const int PAUSE = 4;              // blocks of silence between two signals

    readonly Loudness sound = new();
    KWeighting signalEar = new(), restEar = new();
    double signal, rest;
    int blocks, limited, silent = PAUSE;

    public int Signals { get; private set; }
    public int Hidden { get; private set; }
    public double Lufs => sound.Lufs;

    /// <summary>What came out of the mixer.</summary>
    public void Add(ReadOnlySpan<float> output) => sound.Add(output);

    /// <summary>A block as <see cref="Mixer.Metered"/> tells it.</summary>
    public void Add(ReadOnlySpan<float> signals, ReadOnlySpan<float> all, float limiter)
    {
        blocks++;
        if (limiter < AT_WORK) limited++;

        double loud = 0, others = 0;
        float peak = 0f;
        for (int i = 0; i < all.Length; i++)
        {
            double s = signalEar.Next(signals[i]), r = restEar.Next(all[i] - signals[i]);
            loud += s * s;
            others += r * r;
            peak = MathF.Max(peak, MathF.Abs(signals[i]));
        }
        silent = peak > SILENCE ? 0 : silent + 1;
        if (silent < PAUSE)
        {
            signal += loud;
            rest += others;
        }
        else if (signal > 0)
        {
            Signals++;
            if (signal < DROWNED * rest) Hidden++;
            (signal, rest) = (0, 0);
        }
    }

    public override string ToString() =>
        $"{(Lufs > Loudness.SILENT ? $"{Lufs:0.0}" : "–"),6} LUFS, peak {sound.Peak,5:0.0} dB, limiter {100f * limited / Math.Max(1, blocks),3:0} %, "
        + $"{Hidden} of {Signals} signals hidden";
}

namespace Kuvra.Tools;

/// <summary>How loud something sounds to people, measured as broadcasters do (ITU-R BS.1770, one channel).</summary>
public sealed class Loudness
{
    const int HOP = AudioClip.RATE / 10, WINDOW = 4;    // a window of 0.4 s begins every 0.1 s
    public const double SILENT = -70;                   // LUFS; windows below do not count
    const double SOFTER = -10;                          // nor do those so far below the rest, in LU

    readonly List<double> hops = [];                    // the sum of squares of each
    readonly TruePeak peak = new();
    KWeighting ear = new();
    double squares;
    int samples;

    public void Add(ReadOnlySpan<float> sound)
    {
        peak.Add(sound);
        foreach (float s in sound)
        {
            double heard = ear.Next(s);
            squares += heard * heard;
            if (++samples < HOP) continue;
            hops.Add(squares);
            (squares, samples) = (0, 0);
        }
    }

    /// <summary>Loudness in LUFS, without the pauses. Below -70 there is nothing to hear.</summary>
    public double Lufs => Mean(Mean(SILENT) + SOFTER);

    /// <summary>In dB of full scale: also between two samples, where a player of the sound has to draw the wave.</summary>
    public double Peak => 20 * Math.Log10(peak.Highest + 1e-10);

    /// <summary>Loudness of all windows that are louder than this.</summary>
    double Mean(double gate)
    {
        double sum = 0;
        int windows = 0;
        for (int i = WINDOW; i <= hops.Count; i++)
        {
            double power = 0;
            for (int k = i - WINDOW; k < i; k++) power += hops[k] / (WINDOW * HOP);
            if (Of(power) <= Math.Max(gate, SILENT)) continue;
            sum += power;
            windows++;
        }
        return Of(sum / Math.Max(1, windows));
    }

    static double Of(double power) => -0.691 + 10 * Math.Log10(power + 1e-20);
}

/// <summary>What the head and the ear make of a sound: treble gains 4 dB, the lowest bass is lost.</summary>
public struct KWeighting()
{
    Section head = Section.Shelf(1681.97445, 0.70717524, 3.99984385), ear = Section.HighPass(38.1354709, 0.50032704);

    public double Next(double sample) => ear.Next(head.Next(sample));

    /// <summary>A filter of second order.</summary>
    struct Section
    {
        double b0, b1, b2, a1, a2, z1, z2;

        static double Bend(double hz) => Math.Tan(Math.PI * hz / AudioClip.RATE);

        public static Section Shelf(double hz, double q, double db)
        {
            double k = Bend(hz), high = Math.Pow(10, db / 20), middle = Math.Pow(high, 0.499666774), a0 = 1 + k / q + k * k;
            return new()
            {
                b0 = (high + middle * k / q + k * k) / a0, b1 = 2 * (k * k - high) / a0, b2 = (high - middle * k / q + k * k) / a0,
                a1 = 2 * (k * k - 1) / a0, a2 = (1 - k / q + k * k) / a0,
            };
        }

        public static Section HighPass(double hz, double q)
        {
            double k = Bend(hz), a0 = 1 + k / q + k * k;
            return new() { b0 = 1, b1 = -2, b2 = 1, a1 = 2 * (k * k - 1) / a0, a2 = (1 - k / q + k * k) / a0 };
        }

        public double Next(double x)
        {
            double y = b0 * x + z1;
            z1 = b1 * x - a1 * y + z2;
            z2 = b2 * x - a2 * y;
            return y;
        }
    }
}

/// <summary>The highest point of the wave through the samples, looked up at three places between each two.</summary>
public sealed class TruePeak
{
    const int REACH = 12, PLACES = 4;   // neighbours on either side; the last place is a sample itself

    static readonly float[][] weights = [.. Enumerable.Range(1, PLACES - 1).Select(p => Weights(p / (double)PLACES))];
    readonly float[] last = new float[2 * REACH + 4096];

    public float Highest { get; private set; }

    /// <summary>The ideal curve through samples is a sum of sin(x)/x; a bell keeps it short.</summary>
    static float[] Weights(double at)
    {
        var w = new float[2 * REACH];
        for (int i = 0; i < w.Length; i++)
        {
            double x = Math.PI * (i - REACH + 1 - at);
            w[i] = (float)(Math.Sin(x) / x * (0.5 + 0.5 * Math.Cos(x / REACH)));
        }
        return w;
    }

    static float Between(ReadOnlySpan<float> samples, float[] weights)
    {
        float sum = 0f;
        for (int i = 0; i < weights.Length; i++) sum += samples[i] * weights[i];
        return sum;
    }

    public void Add(ReadOnlySpan<float> sound)
    {
        const int KEPT = 2 * REACH - 1;
        while (sound.Length > 0)
        {
            var part = sound[..Math.Min(sound.Length, last.Length - KEPT)];
            part.CopyTo(last.AsSpan(KEPT));
            for (int i = 0; i < part.Length; i++)
            {
                Highest = MathF.Max(Highest, MathF.Abs(part[i]));
                foreach (float[] w in weights)
                    Highest = MathF.Max(Highest, MathF.Abs(Between(last.AsSpan(i, w.Length), w)));
            }
            last.AsSpan(part.Length, KEPT).CopyTo(last);
            sound = sound[part.Length..];
        }
    }
}

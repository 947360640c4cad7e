namespace Kuvra.Engine;

/// <summary>What may step back for what: while something sounds, the ranks before it are turned down.</summary>
public enum Rank { Background, Effect, Signal }

/// <summary>Hears every block: its signals, all that sounds, and how far the limiter has turned that down.</summary>
public delegate void Meter(ReadOnlySpan<float> signals, ReadOnlySpan<float> all, float limiter);

// Many sounds at once stay clear when the lesser ones make room.
public static partial class Mixer
{
    /// <param name="Leaves">Factor for all ranks before it while it sounds.</param>
    /// <param name="Takes">Seconds until they have stepped back.</param>
    /// <param name="Returns">Seconds until they are back.</param>
    /// <param name="Loud">Peak from which on they step back all the way; for less they do so less.</param>
    readonly record struct Room(float Leaves, float Takes, float Returns, float Loud);

    static readonly Room[] ROOMS =
    [
        default,                                                        // nothing stands before the background
        new(Leaves: 0.5f, Takes: 0.02f, Returns: 1.0f, Loud: 0.10f),    // effect: 6 dB
        new(Leaves: 0.4f, Takes: 0.01f, Returns: 0.2f, Loud: 0.02f),    // signal: 8 dB; with more, each tick of a clock would cut a hole
    ];

    // Crowds: the more effects have just been heard, the softer the next ones start. Only the next ones: what sounds
    // already stays as it is, and what starts in one frame keeps its proportions.
    const float CROWD_PASSES = 1f;                    // seconds
    const float CROWD_FROM = 0.003f;                  // mean square: so much is no crowd yet
    const float CROWD_MOST = 5f * CROWD_FROM;         // takes 7 dB

    static readonly float[][] ranks = [new float[BLOCK], new float[BLOCK], new float[BLOCK]];
    static readonly float[] room = [1f, 1f, 1f];   // what each rank leaves just now
    static float crowd;   // mean square of the last effects

    /// <summary>For tools, on the mixing thread.</summary>
    public static Meter? Metered;

    static float InTheCrowd => MathF.Sqrt(CROWD_FROM / MathF.Max(CROWD_FROM, crowd));

    /// <summary>Puts the block together, from the background to the front.</summary>
    static void JoinRanks()
    {
        ranks[0].CopyTo(block, 0);
        for (int r = 1; r < ranks.Length; r++)
        {
            float[] rank = ranks[r];
            var (leaves, takes, returns, loud) = ROOMS[r];
            float from = room[r], to = Calc.Lerp(1f, leaves, Peak(rank) / loud);
            room[r] = Calc.MoveTowards(from, to, (1f - leaves) * BLOCK / ((to < from ? takes : returns) * AudioClip.RATE));
            float step = (room[r] - from) / BLOCK;
            for (int i = 0; i < BLOCK; i++) block[i] = block[i] * (from + step * (i + 1)) + rank[i];
        }

        float squares = 0f;
        foreach (float s in ranks[(int)Rank.Effect]) squares += s * s;
        crowd = MathF.Min(CROWD_MOST, crowd + (squares / BLOCK - crowd) * BLOCK / (CROWD_PASSES * AudioClip.RATE));
    }

    static float Peak(float[] samples)
    {
        float peak = 0f;
        foreach (float s in samples) peak = MathF.Max(peak, MathF.Abs(s));
        return peak;
    }

    static void ForgetRanks()
    {
        Array.Fill(room, 1f);
        crowd = 0f;
    }
}

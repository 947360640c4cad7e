namespace Kuvra.Engine;

/// <summary>What a voice is told to do: play these samples, or nothing any more.</summary>
/// <param name="LetsEnd">What it plays once may sound to its end.</param>
readonly record struct VoiceOrder(Voice Voice, Rank Rank, float[]? Samples, float Volume, float Pitch, int LoopEnd, bool LetsEnd = false);

/// <summary>
/// Adds up all voices. The sound device's own thread asks for samples; the game only leaves orders in a ring that needs
/// no lock. Without a device nothing is computed until somebody asks with <see cref="Render"/>: a tool that writes a file in
/// game time, or a test.
/// </summary>
public static partial class Mixer
{
    const int BLOCK = 64;            // samples that are mixed at once
    const int FADE = 220;            // 5 ms
    const float LOUDEST = 0.8f;      // beyond this the limiter turns the whole down; between two samples a wave may rise higher
    const float RECOVERY = BLOCK / (0.25f * AudioClip.RATE);   // of the way back to full, each block

    struct Sound
    {
        public Voice? Voice;         // none: it has been taken over, and the sound ends by itself
        public Rank Rank;
        public float[] Samples;
        public double At;
        public float Pitch, Volume, Gain;
        public int LoopEnd, FadeLeft;
        public bool Heard, Fades;

        public readonly float Wished => MathF.Max(0f, Voice!.Volume) * Voice.Level * Volume;
    }

    // ── orders: the game writes, the mixing thread reads ────────────────────
    static readonly VoiceOrder[] orders = new VoiceOrder[256];
    static int written, read;
    static volatile bool listening;

    internal static void Send(in VoiceOrder order)
    {
        int at = written;
        if (at - Volatile.Read(ref read) >= orders.Length) return;   // the device hangs; silence is right
        orders[at % orders.Length] = order;
        Volatile.Write(ref written, at + 1);
        if (!listening) Obey();   // nobody else does, and an order that waits keeps its voice's whole scene in memory
    }

    static void Obey()
    {
        int end = Volatile.Read(ref written);
        for (int i = read; i < end; i++)
        {
            Obey(orders[i % orders.Length]);
            orders[i % orders.Length] = default;
        }
        Volatile.Write(ref read, end);
    }

    // ── mixing ──────────────────────────────────────────────────────────────
    static readonly Sound[] sounds = new Sound[128];
    static int count;
    static readonly float[] block = new float[BLOCK], ready = new float[BLOCK];
    static int readyLeft;
    static float gain = 1f;

    static void Obey(in VoiceOrder order)
    {
        for (int i = count - 1; i >= 0; i--)
        {
            ref Sound s = ref sounds[i];
            if (s.Voice != order.Voice) continue;
            bool cutsOff = !order.LetsEnd && (s.Rank != Rank.Signal || order.Samples == null);   // another sound spares a signal
            s.Fades = cutsOff || s.LoopEnd > 0;
            if (s.Fades && !s.Heard) { RemoveAt(i); continue; }
            s.Voice = null;   // and with it keeps its speed: the voice may already have another
            s.FadeLeft = FADE;
        }
        if (order.Samples == null) return;
        if (count == sounds.Length) RemoveAt(Math.Max(0, Array.FindIndex(sounds, static s => s.Voice == null)));   // no loop that is to stay
        ref Sound next = ref sounds[count++];
        next = new Sound { Voice = order.Voice, Rank = order.Rank, Samples = order.Samples, Pitch = order.Pitch, LoopEnd = order.LoopEnd };
        next.Volume = order.Rank == Rank.Effect ? order.Volume * InTheCrowd : order.Volume;
        next.Gain = next.Wished;
    }

    /// <summary>What was to play once while nobody listened would be heard all at once.</summary>
    static void ForgetEffects()
    {
        Obey();
        for (int i = count - 1; i >= 0; i--)
            if (sounds[i].LoopEnd == 0) RemoveAt(i);
    }

    static void RemoveAt(int i)
    {
        sounds[i] = sounds[--count];
        sounds[count] = default;
    }

    /// <summary>Fills a buffer with what comes next.</summary>
    internal static void Fill(Span<float> output)
    {
        while (output.Length > 0)
        {
            if (readyLeft == 0) MixBlock();
            int n = Math.Min(readyLeft, output.Length);
            ready.AsSpan(BLOCK - readyLeft, n).CopyTo(output);
            output = output[n..];
            readyLeft -= n;
        }
    }

    /// <summary>
    /// Mixes the next block and hands out the one before it. Knowing one block ahead, the limiter is down before a loud
    /// one arrives and never clips.
    /// </summary>
    static void MixBlock()
    {
        Obey();
        float from = gain, needed = Needed(block);
        block.CopyTo(ready, 0);

        foreach (float[] rank in ranks) Array.Clear(rank);
        for (int i = count - 1; i >= 0; i--)
            if (!Add(ref sounds[i], ranks[(int)sounds[i].Rank])) RemoveAt(i);
        JoinRanks();

        gain = MathF.Min(from + (1f - from) * RECOVERY, MathF.Min(needed, Needed(block)));
        for (int i = 0; i < BLOCK; i++) ready[i] *= from + (gain - from) * (i + 1) / BLOCK;
        readyLeft = BLOCK;
        Metered?.Invoke(ranks[(int)Rank.Signal], block, gain);
    }

    static float Needed(float[] samples) => Peak(samples) is > LOUDEST and var peak ? LOUDEST / peak : 1f;

    /// <summary>Adds one sound to the block of its rank. False when it is over.</summary>
    static bool Add(ref Sound s, float[] to)
    {
        s.Heard = true;
        if (s.Voice != null) s.Pitch = s.Voice.Pitch;
        float pitch = Calc.Clamp(s.Pitch, 0.01f, 8f);
        float step = s.Voice != null ? (s.Wished - s.Gain) / BLOCK : 0f;
        int end = s.LoopEnd > 0 ? s.LoopEnd : s.Samples.Length;
        for (int i = 0; i < BLOCK; i++)
        {
            if (s.At >= end)
            {
                if (s.LoopEnd == 0) return false;
                s.At -= end;
            }
            float level = s.Gain += step;
            if (s.Fades)
            {
                if (--s.FadeLeft < 0) return false;
                level *= s.FadeLeft / (float)FADE;
            }
            to[i] += level * Sample(s, end);
            s.At += pitch;
        }
        return true;
    }

    /// <summary>Between two samples, on a smooth curve through their neighbours.</summary>
    static float Sample(in Sound s, int end)
    {
        int i = (int)s.At;
        float t = (float)(s.At - i), b = s.Samples[i];
        if (t == 0f) return b;
        float a = Neighbour(s, i - 1, end), c = Neighbour(s, i + 1, end), d = Neighbour(s, i + 2, end);
        return b + 0.5f * t * (c - a + t * (2f * a - 5f * b + 4f * c - d + t * (3f * (b - c) + d - a)));
    }

    static float Neighbour(in Sound s, int i, int end)
    {
        if ((uint)i < (uint)end) return s.Samples[i];
        if (s.LoopEnd == 0) return 0f;
        return s.Samples[i < 0 ? i + end : i - end < end ? i - end : 0];
    }

    // ── without a device ────────────────────────────────────────────────────
    /// <summary>The next seconds as samples. Only while no device plays.</summary>
    public static float[] Render(float seconds)
    {
        if (listening) throw new InvalidOperationException("The sound device takes the samples.");
        var samples = new float[(int)(seconds * AudioClip.RATE)];
        Fill(samples);
        return samples;
    }

    /// <summary>Forgets all sounds, as if the program had just started.</summary>
    public static void Reset()
    {
        if (listening) return;
        Obey();
        Array.Clear(sounds);
        Array.Clear(block);
        count = readyLeft = 0;
        gain = 1f;
        ForgetRanks();
    }
}

namespace Kuvra.Engine;

/// <summary>Mono samples, 44,100 a second, -1 to 1.</summary>
public sealed class AudioClip : EngineObject
{
    public const int RATE = 44100;
    public AudioClip(string name, float[] samples) { Name = name; Samples = samples; }
    public float[] Samples { get; }
    public float Seconds => Samples.Length / (float)RATE;

    /// <summary>Where a loop turns back to the start, in samples; 0 is the end of the clip.</summary>
    public int LoopEnd;
}

/// <summary>
/// One voice of the mixer. None is placed in space. It belongs to a node and goes with it; calls between two scenes are
/// silent. A voice that is taken over fades its old sound within 5 ms, or lets it end if it was a signal. When its scene
/// goes, what plays once still ends by itself: the click of a button that leads to another scene would be cut off.
/// </summary>
public sealed class Voice : Component
{
    public AudioClip? Clip;
    public bool Loop;

    /// <summary>Counts at once, also for what is playing.</summary>
    public float Volume = 1f;

    /// <summary>What the mix gives to all that this voice plays, beside its volume.</summary>
    public float Level = 1f;

    /// <summary>Counts from the next sound on.</summary>
    public Rank Rank = Rank.Effect;

    /// <summary>Playback speed, 0.45 to 1.9. Counts at once, also for what is playing.</summary>
    public float Pitch = 1f;

    float endsAt = -1f;

    public bool Playing => Running && Clock.UnscaledNow < endsAt;

    /// <summary>Plays <see cref="Clip"/> from the start.</summary>
    public void Play() => Play(Clip, 1f, Loop);

    /// <summary>Plays another clip once. Its volume comes on top of the voice's own.</summary>
    public void PlayOnce(AudioClip? clip, float volume) => Play(clip, volume, false);

    void Play(AudioClip? clip, float volume, bool loop)
    {
        if (!Running) return;
        if (!clip.Alive() || clip.Samples.Length == 0) { Stop(); return; }
        endsAt = loop ? float.PositiveInfinity : Clock.UnscaledNow + clip.Seconds / MathF.Max(0.01f, Pitch);
        int loopEnd = !loop ? 0 : clip.LoopEnd > 0 ? Math.Min(clip.LoopEnd, clip.Samples.Length) : clip.Samples.Length;
        Mixer.Send(new(this, Rank, clip.Samples, volume, Pitch, loopEnd));
    }

    public void Stop() => Release(letsEnd: false);

    internal override void Leave() => Release(letsEnd: true);

    void Release(bool letsEnd)
    {
        if (endsAt < 0f) return;
        endsAt = -1f;
        Mixer.Send(new(this, Rank, null, 0f, 1f, 0, letsEnd));
    }
}

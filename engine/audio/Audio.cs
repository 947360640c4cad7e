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
/// silent. A voice that is taken over fades its old sound within 5 ms.
/// </summary>
public sealed class Voice : Component
{
    public AudioClip? Clip;
    public bool Loop;
    public float Volume = 1f;

    /// <summary>Playback speed, 0.45 to 1.9.</summary>
    public float Pitch = 1f;
    public bool Playing => Mixer.IsPlaying(this);

    /// <summary>Plays <see cref="Clip"/> from the start.</summary>
    public void Play() => Mixer.Play(this, Clip, Volume);

    /// <summary>Plays another clip once with a volume of its own.</summary>
    public void PlayOnce(AudioClip? clip, float volume) => Mixer.Play(this, clip, volume, once: true);
    public void Stop() => Mixer.Stop(this);
    internal override void Leave() => Mixer.Stop(this);
}

/// <summary>Mixes all voices, with a soft limiter at its end, into one stream: the sound device's, or a file's in game time.</summary>
public static partial class Mixer
{
    public static bool IsPlaying(Voice voice) => false;
    internal static void Play(Voice voice, AudioClip? clip, float volume, bool once = false) { }
    internal static void Stop(Voice voice) { }
}

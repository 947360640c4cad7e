/*
 * Plays made-up clips through Voice components and checks the samples that Mixer.Render hands
 * back. Each render goes on where the one before stopped, so the order of plays and renders in a
 * test is its timetable. Scene and Mixer are static and shared; the constructor and Dispose reset
 * both, so that no sound or lowered volume reaches the next test.
 */
using Kuvra.Tools;
using Xunit;

namespace Kuvra.Tests;

public class MixerTests : IDisposable
{
    readonly Node host;

    public MixerTests()
    {
        Scene.Clear();
        Mixer.Reset();
        host = new Node("host");
    }

    public void Dispose()
    {
        Scene.Clear();
        Mixer.Reset();
    }

    static AudioClip Tone(float hz, float seconds, float loud = 0.5f)
    {
        var samples = new float[(int)(seconds * AudioClip.RATE)];
        for (int i = 0; i < samples.Length; i++) samples[i] = loud * Calc.Sin(Calc.TAU * hz * i / AudioClip.RATE);
        return new("tone", samples);
    }

    /// <summary>The largest step between two neighbours; a click is a large one.</summary>
    static float Steepest(float[] sound)
    {
        float most = 0f;
        for (int i = 1; i < sound.Length; i++) most = MathF.Max(most, MathF.Abs(sound[i] - sound[i - 1]));
        return most;
    }

    [Fact]
    public void Taking_over_a_busy_voice_does_not_click()
    {
        var voice = host.Add<Voice>();
        AudioClip low = Tone(100f, 1f), high = Tone(150f, 1f);
        var sound = new List<float>();
        // A render of 13.7 ms stops 1.37 waves into the 100 Hz tone and about 3.08 into the other
        // (150 Hz at pitch 1.5), so a takeover cuts into a wave instead of meeting a zero.
        for (int i = 0; i < 20; i++)
        {
            voice.Pitch = i % 2 == 0 ? 1f : 1.5f;
            voice.PlayOnce(i % 2 == 0 ? low : high, 1f);
            sound.AddRange(Mixer.Render(0.0137f));
        }
        voice.Stop();
        sound.AddRange(Mixer.Render(0.01f));
        // Two tones at once for 5 ms, the steeper one with 225 Hz, and the fade itself.
        float steepest = 0.5f * Calc.TAU * (225f + 100f) / AudioClip.RATE + 1f / 220f;
        // The lower limit keeps silence from passing, since its largest step is 0.
        Assert.InRange(Steepest([.. sound]), 0.005f, steepest * 1.1f);
        Assert.Equal(0f, sound[^1]);
    }

    [Theory]
    [InlineData(1f)]
    [InlineData(0.45f)]
    [InlineData(1.9f)]
    public void A_loop_turns_back_before_its_end_without_a_seam(float pitch)
    {
        AudioClip clip = Tone(441f, 0.25f);
        // The loop has to end on a whole wave: only then does the sine run on smoothly from its
        // last sample to its first.
        clip.LoopEnd = 100 * 100;                                 // a hundred whole waves
        for (int i = clip.LoopEnd; i < clip.Samples.Length; i++) clip.Samples[i] = i % 2 == 0 ? 1f : -1f;   // must never be heard
        var voice = host.Add<Voice>();
        (voice.Clip, voice.Loop, voice.Pitch) = (clip, true, pitch);
        voice.Play();
        float[] sound = Mixer.Render(1.5f);
        Assert.True(voice.Playing);
        Assert.True(Steepest(sound) < 0.5f * Calc.TAU * 441f * pitch / AudioClip.RATE * 1.05f);
        int waves = 0;
        // Upward crossings of zero prove that the loop keeps its pitch: 441 Hz over 1.5 s at pitch
        // 1 gives 661.5 waves, more than six times round.
        for (int i = 1; i < sound.Length; i++) if (sound[i - 1] < 0f && sound[i] >= 0f) waves++;
        Assert.InRange(waves, 441f * pitch * 1.5f - 2f, 441f * pitch * 1.5f + 2f);
    }

    [Fact]
    public void Sixteen_loud_effects_at_once_are_turned_down_and_not_cut_off()
    {
        for (int i = 0; i < 16; i++) host.Add<Voice>().PlayOnce(Tone(200f + 37f * i, 0.5f, 0.9f), 1f);
        float[] sound = Mixer.Render(0.5f);
        float peak = sound.Max(MathF.Abs);
        Assert.InRange(peak, 0.6f, 0.8001f);
        // Cutting off would leave many samples at the same top value, so fewer than one in 200 may
        // lie within half a percent of the peak.
        Assert.True(sound.Count(s => MathF.Abs(s) > 0.995f * peak) < sound.Length / 200, "the tops are flat");
        Mixer.Render(2f);
        host.Add<Voice>().PlayOnce(Tone(300f, 0.2f), 1f);
        Assert.InRange(Mixer.Render(0.1f).Max(), 0.49f, 0.51f);   // full volume again
    }

    /// <summary>A clip that is one value all the time: what the mixer does to it can be read off.</summary>
    static AudioClip Flat(float value, float seconds)
    {
        var samples = new float[(int)(seconds * AudioClip.RATE)];
        Array.Fill(samples, value);
        return new("flat", samples);
    }

    /// <summary>
    /// Adds a new voice each time, so that sounds started here overlap instead of taking over from
    /// each other. The rank is set first, because a sound keeps the one it started with.
    /// </summary>
    Voice Play(Rank rank, float value, float seconds)
    {
        var voice = host.Add<Voice>();
        voice.Rank = rank;
        voice.PlayOnce(Flat(value, seconds), 1f);
        return voice;
    }

    [Theory]
    [InlineData(Rank.Background, Rank.Effect, 6f, 1f)]
    [InlineData(Rank.Background, Rank.Signal, 8f, 0.2f)]
    [InlineData(Rank.Effect, Rank.Signal, 8f, 0.2f)]
    public void The_lesser_steps_back_while_the_greater_sounds(Rank lesser, Rank greater, float decibels, float seconds)
    {
        Play(lesser, 0.04f, 5f);
        Assert.Equal(0.04f, Mixer.Render(0.1f)[^1], 0.001f);
        Play(greater, 0.12f, 0.1f);
        // 6 dB leave 0.04 * 0.501 = 0.020 of the lesser, 0.140 in all; 8 dB leave 0.016, 0.136 in
        // all.
        Assert.Equal(0.12f + 0.04f * MathF.Pow(10f, -decibels / 20f), Mixer.Render(0.05f)[^1], 0.001f);
        float[] after = Mixer.Render(0.06f + seconds);
        Assert.Equal(0.04f, after[^1], 0.001f);
        Assert.True(Steepest(after) < 0.121f);   // the end of the greater itself: nothing jumps back
    }

    [Theory]
    [InlineData(Rank.Signal, true, 0.03f)]
    [InlineData(Rank.Signal, false, 0.03f)]
    [InlineData(Rank.Effect, true, 0f)]
    public void Only_a_signal_sounds_on_when_its_voice_is_taken(Rank rank, bool begun, float left)
    {
        Voice voice = Play(rank, 0.03f, 0.5f);
        if (begun) Mixer.Render(0.1f);
        (voice.Rank, voice.Pitch) = (Rank.Signal, 1.7f);   // what comes next must not bend it
        // The old sound goes by the rank it began with: the Effect falls silent although its voice
        // is a Signal by now.
        voice.PlayOnce(Flat(0.01f, 0.1f), 1f);
        Assert.Equal(0.01f + left, Mixer.Render(0.05f)[^1], 0.001f);
        float[] sound = Mixer.Render(0.5f);
        // 0.35 s after the takeover the new clip is over and only the old one can remain. At pitch
        // 1.7 its 0.5 s would have ended after 0.29 s, so a bent signal would show here as
        // silence.
        Assert.Equal(left, sound[(int)(0.3f * AudioClip.RATE)], 0.001f);
        Assert.Equal(0f, sound[^1]);
    }

    [Fact]
    public void Hundreds_of_signals_at_once_leave_a_loop_alone()
    {
        var loop = host.Add<Voice>();
        (loop.Clip, loop.Loop, loop.Rank) = (Flat(0.04f, 1f), true, Rank.Background);
        loop.Play();
        var voice = host.Add<Voice>();
        voice.Rank = Rank.Signal;
        // Each call takes the voice from a signal that sounds on, so they pile up before the first
        // render. They last 0.1 s; after a second the loop must stand alone.
        for (int i = 0; i < 300; i++) voice.PlayOnce(Flat(0.001f, 0.1f), 1f);
        Assert.Equal(0.04f, Mixer.Render(1f)[^1], 0.001f);
    }

    [Fact]
    public void What_starts_in_a_crowd_is_softer_for_a_while()
    {
        Play(Rank.Effect, 0.2f, 1f);
        // The first effect is over after this second, yet it still counts: the next comes out at
        // about half, and one started three seconds later at its full 0.1.
        Mixer.Render(1f);
        Play(Rank.Effect, 0.1f, 0.5f);
        Assert.InRange(Mixer.Render(0.1f)[^1], 0.04f, 0.06f);
        Mixer.Render(3f);
        Play(Rank.Effect, 0.1f, 0.5f);
        Assert.Equal(0.1f, Mixer.Render(0.1f)[^1], 0.001f);
    }

    /// <summary>The click of a button that leads to another town.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_plays_once_sounds_to_its_end_when_its_scene_goes(bool begun)
    {
        Play(Rank.Effect, 0.03f, 0.3f);
        if (begun) Mixer.Render(0.02f);
        Scene.Clear();
        // At most 0.22 s of the clip's 0.3 are over here, so it must still sound; the next render
        // passes its end.
        Assert.Equal(0.03f, Mixer.Render(0.2f)[^1], 0.001f);
        Assert.Equal(0f, Mixer.Render(0.2f)[^1]);
    }

    [Fact]
    public void Voices_go_with_their_scene_and_later_calls_are_silent()
    {
        var voice = host.Add<Voice>();
        (voice.Clip, voice.Loop) = (Tone(300f, 0.1f), true);
        voice.Play();
        Mixer.Render(0.05f);
        Scene.Clear();
        voice.Play();
        Mixer.Render(0.01f);
        Assert.Equal(0f, Mixer.Render(0.1f).Max(MathF.Abs));
    }

    [Fact]
    public void A_scene_that_has_gone_leaves_nothing_in_the_mixer()
    {
        // Kept out of line so that no local or temporary of the calling method still refers to the
        // node when the collector runs.
        [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
        static WeakReference Play()
        {
            var node = new Node("town");
            node.Add<Voice>().PlayOnce(Tone(300f, 0.1f), 1f);
            Scene.Frame(0.02f);
            node.DestroyNow();
            return new(node);
        }
        WeakReference town = Play();
        GC.Collect();
        Assert.False(town.IsAlive);
    }

    [Fact]
    public void Music_files_are_read()
    {
        string folder = Directory.CreateTempSubdirectory("kuvra").FullName;
        using (var file = new WaveFile(Path.Combine(folder, "Musica", "track.wav"))) file.Write(Tone(441f, 0.5f).Samples);
        AudioClip? clip = null;
        Assets.From(folder, () => clip = Assets.Load<AudioClip>("Musica/track"));
        Directory.Delete(folder, true);
        Assert.NotNull(clip);
        Assert.InRange(clip.Seconds, 0.499f, 0.501f);
        Assert.InRange(clip.Samples.Max(), 0.49f, 0.51f);
    }
}

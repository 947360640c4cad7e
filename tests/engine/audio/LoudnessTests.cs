using Kuvra.Tools;
using Xunit;

namespace Kuvra.Tests;

/// <summary>The meter by which the mix is judged, against the numbers of its standard.</summary>
public class LoudnessTests
{
    static float[] Sine(float hz, float seconds, float loud = 1f, float phase = 0f)
    {
        var samples = new float[(int)(seconds * AudioClip.RATE)];
        for (int i = 0; i < samples.Length; i++) samples[i] = loud * (float)Math.Sin(2 * Math.PI * hz * i / AudioClip.RATE + phase);
        return samples;
    }

    // A full-scale sine on one channel; at 997 Hz the standard gives the result, elsewhere the response of its printed filter.
    [Theory]
    [InlineData(30f, -12.01)]
    [InlineData(100f, -4.84)]
    [InlineData(997f, -3.01)]
    [InlineData(2000f, -0.63)]
    [InlineData(8000f, 0.34)]
    public void It_hears_every_pitch_as_the_standard_does(float hz, double lufs)
    {
        var meter = new Loudness();
        meter.Add(Sine(hz, 3f));
        Assert.Equal(lufs, meter.Lufs, 0.05);
    }

    [Fact]
    public void Pauses_and_quiet_passages_do_not_count()
    {
        var meter = new Loudness();
        foreach (float loud in (float[])[0f, 0.01f, 0.1f, 0.01f, 0f]) meter.Add(Sine(997f, 10f, loud));
        Assert.Equal(-23.01, meter.Lufs, 0.2);
    }

    [Fact]
    public void It_finds_the_peak_that_lies_between_two_samples()
    {
        float[] sound = Sine(AudioClip.RATE / 4f, 0.1f, phase: MathF.PI / 4f);   // every sample is 3 dB below the top of the wave
        var meter = new Loudness();
        meter.Add(sound);
        Assert.Equal(0.707f, sound.Max(), 0.001f);
        Assert.Equal(0.0, meter.Peak, 0.3);
    }
}

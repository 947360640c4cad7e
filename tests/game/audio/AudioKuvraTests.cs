/*
 * Listens to the game's sound without a sound card: AudioKuvra builds clips and voices on a host
 * node, Mixer.Render yields the samples, and the tests measure peaks, loudness, pitch or the state
 * of the voices. Scene and mixer are static, so both are emptied before and after each test. Tests
 * that call effects by themselves run AudioKuvra.Init first, since it creates the voices. Several
 * checks rely on exact sample positions or on the order of the voices, and must change along with
 * them.
 */
using System.Reflection;
using Kuvra.Tools;
using Xunit;

namespace Kuvra.Tests;

public class AudioKuvraTests : IDisposable
{
    /// <summary>
    /// xUnit makes one instance per test, so this clears what earlier tests, of other classes too,
    /// have left playing.
    /// </summary>
    public AudioKuvraTests()
    {
        Scene.Clear();
        Mixer.Reset();
    }

    public void Dispose()
    {
        Scene.Clear();
        Mixer.Reset();
    }

    [Fact]
    public void All_clips_are_made_once_and_can_be_heard_without_clipping()
    {
        // Clips are static and outlive a test. Without the wind clip, the next Init has to make
        // them afresh.
        AudioKuvra.clipViento?.Destroy();   // as if the program had just started
        AudioKuvra.Init(new Node("first"));
        AudioClip? wind = AudioKuvra.clipViento;
        long draws = Rng.Draws;
        AudioKuvra.Init(new Node("second"));
        // Making the clips draws random numbers, so an unchanged count shows that the second Init
        // made nothing again.
        Assert.Equal(draws, Rng.Draws);
        Assert.Same(wind, AudioKuvra.clipViento);

        foreach (var (_, clip) in Measures.Clips())
        {
            // The peak is the largest absolute sample; the loudness is the root of the mean
            // square, which a single spike hardly raises.
            float peak = clip.Samples.Max(MathF.Abs), loud = MathF.Sqrt(clip.Samples.Average(s => s * s));
            Assert.True(peak is > 0.1f and < 2f && loud > 0.03f, $"{clip.Name}: peak {peak}, loudness {loud}");   // the mixer's limiter takes what is above 1
        }
        // The wind must come back to its first value at this very sample, so a change to its
        // length or its seam shows up here.
        Assert.Equal(wind!.Samples[165_375], wind.Samples[0]);
        Assert.Equal(0f, AudioKuvra.clipLadrido!.Samples[5_557..6_880].Max(MathF.Abs));
        // Together with the line above, this fixes where the pause in the bark begins: sample 5
        // 556 still sounds, 5 557 is silent.
        Assert.NotEqual(0f, AudioKuvra.clipLadrido.Samples[5_556]);
    }

    /// <summary>Its notes follow each other without a pause, and each ends in mid-wave.</summary>
    [Fact]
    public void The_mission_jingle_does_not_click_between_its_notes()
    {
        AudioKuvra.Init(new Node("host"));
        float[] s = AudioKuvra.clipMision!.Samples;
        float steepest = 0f;
        // A click is a jump between two neighbouring samples, so the largest such difference is
        // searched for. The lower bound of 0.05 keeps a silent clip from passing.
        for (int i = 1; i < s.Length; i++) steepest = MathF.Max(steepest, MathF.Abs(s[i] - s[i - 1]));
        Assert.InRange(steepest, 0.05f, 0.1f);   // no steeper than its highest tones
    }

    /// <summary>
    /// Effects are found by reflection, so a new public static void method is tested without being
    /// listed. The full signature serves as the key, because it also tells overloads apart.
    /// </summary>
    public static TheoryData<string> Effects() => [.. typeof(AudioKuvra).GetMethods(BindingFlags.Public | BindingFlags.Static)
        .Where(m => m.ReturnType == typeof(void) && m.Name is not (nameof(AudioKuvra.Init) or nameof(AudioKuvra.NivelViento)) && !m.Name.StartsWith("Musica"))
        .Select(m => m.ToString()!)];

    /// <summary>Every call by itself, half loud where the caller says how loud.</summary>
    [Theory]
    [MemberData(nameof(Effects))]
    [InlineData("Void Pop(Int32)", 4)]   // what is large has a pop of its own
    public void Every_effect_can_be_heard(string call, int size = 3)
    {
        AudioKuvra.Init(new Node("host"));
        Mixer.Reset();   // no wind and no music
        MethodInfo effect = typeof(AudioKuvra).GetMethods().Single(m => m.ToString() == call);
        // Arguments are chosen by parameter name: clase gets the size, vol one half, all others 1
        // as a float. A renamed parameter, or a new one that is not a float, needs its own case
        // here. The cast to object keeps the int from being turned into a float.
        effect.Invoke(null, [.. effect.GetParameters().Select(p => p.Name switch { "clase" => size, "vol" => 0.5f, _ => (object)1f })]);
        var heard = new Loudness();
        heard.Add(Mixer.Render(1f));
        Assert.InRange(heard.Lufs, -40.0, -20.0);
    }

    public static TheoryData<string, Action> Warnings() => new()
    {
        { "the clock", AudioKuvra.Tick },
        { "lightning", AudioKuvra.AvisoRayos },
        { "a house is swung", AudioKuvra.AvisoCasa },
        { "a house comes down", AudioKuvra.CasaCae },
        { "the loot is open", AudioKuvra.BotinAbierto },
    };

    [Theory]
    [MemberData(nameof(Warnings))]
    public void A_warning_stands_out_over_twenty_pops_a_second(string of, Action warn)
    {
        AudioKuvra.Init(new Node("host"));
        AudioKuvra.NivelViento(5, ancestral: false);
        var heard = new Heard();
        Mixer.Metered = heard.Add;
        // Twenty pops a second at one in three frames means 60 frames a second, so 1200 frames are
        // 20 seconds.
        for (int frame = 0; frame < 1200; frame++)
        {
            // The size runs through 1 to 5 again and again: frame 0 gives 1, frame 3 gives 2,
            // frame 15 gives 1 again.
            if (frame % 3 == 0) AudioKuvra.Pop(1 + frame / 3 % 5);
            // Frames 10, 130 and so on up to 1090 make ten warnings. None of them is divisible by
            // three, so a warning never starts in the same frame as a pop.
            if (frame % 120 == 10) warn();
            Mixer.Render(Stage.DT);
        }
        Mixer.Metered = null;
        // The name stands on both sides only so that a failure says which warning it was.
        Assert.Equal((of, 10), (of, heard.Signals));
        Assert.InRange(heard.Hidden, 0, 2);   // chance may put the loudest pops on one of them
    }

    /// <summary>Whoever sets his volume by the cover must not get a blast.</summary>
    [Fact]
    public void Play_is_about_as_loud_as_the_cover()
    {
        Loudness cover = new(), play = new();
        void Listen(Loudness to, float seconds)
        {
            var player = new Player();
            for (float t = 0f; t < seconds; t += Stage.DT)
            {
                // Steering, game and mixer advance by the same step in this order, so the sound
                // measured belongs to the frame just played.
                player.Steer();
                FrameLoop.Step(Stage.DT);
                to.Add(Mixer.Render(Stage.DT));
            }
            // Loudness alone would not show that the music is missing, so a voice with audible
            // music is asked for as well.
            var voices = new List<Voice>();
            KuvraMain.I!.Node.Collect(voices);
            Assert.Contains(voices, v => v is { Playing: true, Volume: > 0f, Level: > 0f } && v.Clip == AudioKuvra.clipMusica);
        }
        Stage.Load(5, "en", startAtOnce: false);
        Listen(cover, 5f);
        KuvraMain.I!.ElegirPueblo(4);
        // The way from the cover into play is listened to with a meter that is thrown away, so it
        // counts for neither side.
        Stage.StartPlaying(() => Listen(new(), Stage.DT));
        Listen(play, 40f);
        // Play has to get as far as level 3, or the comparison would rest on a quiet beginning.
        Assert.True(KuvraMain.I.nivel >= 3);
        Assert.InRange(play.Lufs - cover.Lufs, -6.0, 6.0);
    }

    /// <summary>Tuning: a melody that runs for 17 seconds must not drift.</summary>
    [Theory]
    [InlineData(2, 329.63f)]
    [InlineData(58, 329.63f)]
    public void Music_stays_in_tune_to_its_end(int step, float hz)
    {
        AudioKuvra.Init(new Node("host"));
        const int STEP = 11812;
        // Cuts 6000 samples out of one note, leaving out its first 500 with the attack. Step 58
        // begins at sample 685 096, so a small error in pitch or timing would have added up by
        // then.
        float[] s = AudioKuvra.clipMusica!.Samples[(step * STEP + 500)..(step * STEP + 6500)];
        double best = 0, at = 0;
        // Tries frequencies within 3 % of the expected one, a quarter of a hertz apart, and keeps
        // the strongest.
        for (double f = hz * 0.97; f < hz * 1.03; f += 0.25)
        {
            double re = 0, im = 0;
            for (int i = 0; i < s.Length; i++)
            {
                // The window w fades the cut to zero at its start and end; a hard edge would smear
                // the energy over neighbouring frequencies.
                double w = 0.5 - 0.5 * Math.Cos(2 * Math.PI * i / s.Length), a = 2 * Math.PI * f * i / AudioClip.RATE;
                re += w * s[i] * Math.Cos(a);
                im += w * s[i] * Math.Sin(a);
            }
            if (re * re + im * im > best) (best, at) = (re * re + im * im, f);
        }
        // 1.5 Hz at 329.63 Hz is about 8 cents, less than a tenth of a semitone.
        Assert.InRange(at, hz - 1.5, hz + 1.5);
    }

    [Fact]
    public void Long_sounds_keep_their_pitch_and_do_not_cut_off_short_ones()
    {
        var host = new Node("host");
        AudioKuvra.Init(host);
        var voices = new List<Voice>();
        host.Collect(voices);
        // The order matters below and in the next test: voice 0 is the wind, 1 to 16 play short
        // sounds, 17 to 19 long ones, and 20 is the music.
        Assert.Equal(21, voices.Count);
        int Busy(int from, int count) => voices.Skip(from).Take(count).Count(v => v.Playing);
        AudioKuvra.Zap(0.5f, 1.7f);
        for (int i = 0; i < 5; i++) AudioKuvra.Trueno(0.5f);
        // Five thunders share three long voices, so all three are busy, while the zap keeps its
        // own among the sixteen.
        Assert.Equal((1, 3), (Busy(1, 16), Busy(17, 3)));
        Assert.Contains(voices, v => v.Pitch == 1.7f);
        Assert.All(voices.Skip(17).Take(3), v => Assert.Equal(1f, v.Pitch));
        // The voices go with the scene, but the static methods can still be called and must then
        // simply do nothing.
        Scene.Clear();
        AudioKuvra.Pop(5);            // between two scenes: silence, no error
        AudioKuvra.NivelViento(3, true);
        AudioKuvra.MusicaMenu();
    }

    [Fact]
    public void Music_that_is_playing_is_not_started_again()
    {
        var host = new Node("host");
        AudioKuvra.Init(host);
        var voices = new List<Voice>();
        host.Collect(voices);
        AudioKuvra.MusicaMenu();
        AudioKuvra.NivelViento(6, true);
        // Rounded to four places, so that float noise does not decide an exact comparison.
        Assert.Equal((1.63f, 0.278f), (MathF.Round(voices[0].Pitch, 4), MathF.Round(voices[0].Volume, 4)));
        Assert.Equal((1.12f, 0.26f), (voices[20].Pitch, MathF.Round(voices[20].Volume, 4)));
        // Asking for the tune that is already playing must change nothing; the loot music is a
        // different clip, so it does start afresh.
        AudioKuvra.MusicaMenu();
        Assert.Equal(1.12f, voices[20].Pitch);   // a restart would set it to 1
        AudioKuvra.MusicaBotin();
        Assert.Equal(1f, voices[20].Pitch);
    }
}

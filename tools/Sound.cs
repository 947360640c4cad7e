/*
 * Plays one match with a scripted player, writes what the mixer renders to a WAV file, and prints
 * a line of measurements for each part of it. Run names the parts in order and hands each to Play,
 * which steps the game one frame at a time, renders that frame's sound and passes it to the file
 * and the meters. When the name changes, EndPart prints the part just finished. With the clips
 * option no match is loaded, and SaveClips writes the single clips instead.
 */
namespace Kuvra.Tools;

/// <summary>What a match sounds like, from the cover to the results: a file to listen to, and a line for each part of it.</summary>
static class Sound
{
    const float MENU = 4f, RESULTS = 14f;   // seconds
    /// <summary>
    /// Refilled at each change of part, so the first and last entries belong to the frame in which
    /// the part began.
    /// </summary>
    static readonly List<Voice> voices = [];

    public static int Run(Options options)
    {
        if (options.Has("clips")) return SaveClips(options.Text("clips", "clips"));
        string file = options.Text("out", "match.wav");
        using var to = new WaveFile(file);
        var player = new Player();
        // EndPart replaces now for each part, while play gathers over the whole run, but only
        // while the match is active.
        Heard now = new(), play = new();
        // Counts from the cover, menus included: of an "until" of 400 seconds, the cover and the
        // intro have already used 8.
        float time = 0f;
        // Head and tail are taken when a part begins and printed when it ends, beside measurements
        // of the whole part.
        string part = "", head = "", tail = "";

        void EndPart()
        {
            if (part != "") Console.WriteLine($"{head}{now}; {tail}");
            now = new();
        }

        // Rounds to whole frames: 4 seconds are 240, and Stage.DT is just one, which lets the
        // loops below test the match again after each frame.
        void Play(float seconds, Func<string> what)
        {
            for (int i = Calc.Round(seconds / Stage.DT); i > 0; i--)
            {
                player.Steer();
                FrameLoop.Step(Stage.DT);
                if (what() is var name && name != part)
                {
                    // Must come before part, head and tail change, because it prints the old ones.
                    EndPart();
                    part = name;
                    voices.Clear();
                    KuvraMain.I!.Node.Collect(voices);   // the wind comes first, the music last
                    head = $"{time,6:0.0} s  {name,-10}";
                    tail = $"wind {voices[0].Pitch:0.00} x, volume {voices[0].Volume:0.000}, music {voices[^1].Pitch:0.00} x, {voices[^1].Volume:0.00}";
                }
                float[] sound = Mixer.Render(Stage.DT);
                to.Write(sound);
                now.Add(sound);
                if (KuvraMain.I is { JuegoActivo: true }) play.Add(sound);
                time += Stage.DT;
            }
        }

        // Reads the variable now at each call, so the figures go to the new part as soon as
        // EndPart has replaced it.
        Mixer.Metered = (signals, all, limiter) =>
        {
            now.Add(signals, all, limiter);
            if (KuvraMain.I is { JuegoActivo: true }) play.Add(signals, all, limiter);
        };
        int town = options.Town();
        Stage.Load(town, "en", startAtOnce: false);
        Play(MENU, () => "cover");
        if (options.Has("tour")) KuvraMain.I!.IniciarDevastacion(); else KuvraMain.I!.ElegirPueblo(town - 1);
        Play(MENU, () => "intro");
        while (KuvraMain.I is { JuegoActivo: false }) { KuvraMain.I.PedirIniciarNivel(); Play(Stage.DT, () => "landing"); }
        while (KuvraMain.I is { JuegoActivo: true } match && time < options.Float("until", 400f)) Play(Stage.DT, () => $"level {match.nivel}");
        if (KuvraMain.I is { JuegoActivo: true } late && options.Has("stars")) Shot.EndMatch(late, options);
        Play(RESULTS, () => KuvraMain.I is { estado: KuvraMain.Estado.Final } end ? end.finFiesta ? "party" : "results" : "the end");
        // No further change of name follows the last part, so it has to be ended by hand.
        EndPart();
        Console.WriteLine($"          all play  {play}\n{file}: {time:0} seconds");
        return 0;
    }

    /// <summary>Every clip in a file of its own.</summary>
    static int SaveClips(string folder)
    {
        int number = 0;
        foreach (var (name, clip) in Measures.Clips())
        {
            using var to = new WaveFile(Path.Combine(folder, name + ".wav"));
            to.Write(clip.Samples);
            number++;
        }
        Console.WriteLine($"{folder}: {number} clips");
        return 0;
    }
}

/// <summary>A WAV file, mono, 16 bits, whose lengths are put in when it is closed.</summary>
public sealed class WaveFile : IDisposable
{
    readonly BinaryWriter to;
    int samples;

    public WaveFile(string path)
    {
        // The full path is taken first because a bare "match.wav" has no folder, and
        // CreateDirectory refuses an empty name.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        to = new BinaryWriter(File.Create(path));
        WriteHeader();
    }

    /// <summary>
    /// Runs twice, first with zero samples to hold the place, then from Dispose with the real
    /// count. Both headers are 44 bytes, so the second covers the first exactly. For 800 samples
    /// the lengths are 1636 and 1600.
    /// </summary>
    void WriteHeader()
    {
        int bytes = samples * 2;
        to.Write("RIFF"u8);
        to.Write(36 + bytes);            // all that follows
        to.Write("WAVEfmt "u8);
        to.Write(16);                    // bytes of the format
        to.Write((short)1);              // plain samples
        to.Write((short)1);              // channels
        to.Write(AudioClip.RATE);
        to.Write(AudioClip.RATE * 2);    // bytes a second
        to.Write((short)2);              // bytes a sample
        to.Write((short)16);             // bits a sample
        to.Write("data"u8);
        to.Write(bytes);
    }

    public void Write(ReadOnlySpan<float> more)
    {
        // The clamp keeps the cast within 16 bits: 1.7 becomes 32767, -1 becomes -32767.
        foreach (float s in more) to.Write((short)MathF.Round(Calc.Clamp(s, -1f, 1f) * 32767f));
        samples += more.Length;
    }

    public void Dispose()
    {
        to.Seek(0, SeekOrigin.Begin);
        WriteHeader();
        to.Dispose();
    }
}

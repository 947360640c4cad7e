using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Kuvra.Engine;

// Where the sound goes: a device, a file in game time, or nowhere.
public static unsafe partial class Mixer
{
    static SDL_AudioStream* stream;
    static WaveFile? recording;
    static double owed;

    /// <summary>Plays on the device that the system prefers. Without one the game is silent and says so once.</summary>
    public static bool OpenDevice()
    {
        if (stream != null) return true;
        QuietDriver();
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 1, freq = AudioClip.RATE };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &OnNeeded, 0);
        if (stream == null)
        {
            Log.Info($"No sound device, so the game is silent: {SDL_GetError()}");
            return false;
        }
        listening = true;
        SDL_ResumeAudioStreamDevice(stream);
        return true;
    }

    public static void CloseDevice()
    {
        if (stream == null) return;
        SDL_DestroyAudioStream(stream);   // waits for a running callback
        stream = null;
        listening = false;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    [DllImport("libasound.so.2")] static extern int snd_lib_error_set_handler(delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler);
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])] static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }

    /// <summary>Without a sound card Linux's driver fills the console by itself; the one line below says enough.</summary>
    static void QuietDriver()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { snd_lib_error_set_handler(&Ignore); }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException) { }
    }

    /// <summary>On the device's own thread.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void OnNeeded(nint user, SDL_AudioStream* to, int bytes, int total)
    {
        Span<float> some = stackalloc float[512];
        for (int left = (bytes + 3) / 4; left > 0; left -= some.Length)
        {
            var part = some[..Math.Min(left, some.Length)];
            Fill(part);
            fixed (float* p = part) SDL_PutAudioStreamData(to, (nint)p, part.Length * sizeof(float));
        }
    }

    /// <summary>Writes the sound of the coming frames to a WAV file, each frame as long as the game counts it. None ends it.</summary>
    public static void Record(string? path)
    {
        recording?.Dispose();
        recording = path == null ? null : new WaveFile(path);
        owed = 0;
    }

    /// <summary>Called at the end of each frame.</summary>
    internal static void EndFrame()
    {
        if (recording == null || listening) return;
        owed += Clock.UnscaledDt * (double)AudioClip.RATE;
        int samples = (int)owed;
        owed -= samples;
        Span<float> some = stackalloc float[512];
        for (; samples > 0; samples -= some.Length)
        {
            var part = some[..Math.Min(samples, some.Length)];
            Fill(part);
            recording.Write(part);
        }
    }

    /// <summary>Reads any WAV file, made mono and 44,100 a second. For optional music. None when it is no sound.</summary>
    internal static AudioClip? ReadWave(string name, byte[] file)
    {
        SDL_AudioSpec from, to = new() { format = SDL_AUDIO_F32, channels = 1, freq = AudioClip.RATE };
        byte* data, converted;
        uint length;
        int convertedLength;
        fixed (byte* bytes = file)
            if (!SDL_LoadWAV_IO(SDL_IOFromConstMem((nint)bytes, (nuint)file.Length), true, &from, &data, &length)) return null;
        bool good = SDL_ConvertAudioSamples(&from, data, (int)length, &to, &converted, &convertedLength);
        SDL_free(data);
        if (!good) return null;
        var samples = new ReadOnlySpan<float>(converted, convertedLength / sizeof(float)).ToArray();
        SDL_free(converted);
        return new AudioClip(name, samples);
    }
}

/// <summary>A WAV file, mono, 16 bits, whose lengths are put in when it is closed.</summary>
public sealed class WaveFile : IDisposable
{
    readonly BinaryWriter to;
    int samples;

    public WaveFile(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        to = new BinaryWriter(File.Create(path));
        WriteHeader();
    }

    void WriteHeader()
    {
        int bytes = samples * 2;
        to.Write("RIFF"u8); to.Write(36 + bytes); to.Write("WAVEfmt "u8);
        to.Write(16); to.Write((short)1); to.Write((short)1); to.Write(AudioClip.RATE); to.Write(AudioClip.RATE * 2); to.Write((short)2); to.Write((short)16);
        to.Write("data"u8); to.Write(bytes);
    }

    public void Write(ReadOnlySpan<float> more)
    {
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

using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Kuvra.Engine;

// The sound device, and sound from files.
public static unsafe partial class Mixer
{
    static SDL_AudioStream* stream;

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

    /// <summary>Reads any WAV file, made mono and 44,100 a second. For optional music. None when it is no sound.</summary>
    /// <exception cref="InvalidDataException">It claims so few samples a second that it would last for days.</exception>
    internal static AudioClip? ReadWave(string name, byte[] file)
    {
        const int LOWEST_RATE = 4000;   // half of a telephone's
        SDL_AudioSpec from, to = new() { format = SDL_AUDIO_F32, channels = 1, freq = AudioClip.RATE };
        byte* data, converted;
        uint length;
        int convertedLength;
        fixed (byte* bytes = file)
            if (!SDL_LoadWAV_IO(SDL_IOFromConstMem((nint)bytes, (nuint)file.Length), true, &from, &data, &length)) return null;
        if (from.freq < LOWEST_RATE)
        {
            SDL_free(data);
            throw new InvalidDataException($"{from.freq} samples a second are too few.");
        }
        bool good = SDL_ConvertAudioSamples(&from, data, (int)length, &to, &converted, &convertedLength);
        SDL_free(data);
        if (!good) return null;
        var samples = new ReadOnlySpan<float>(converted, convertedLength / sizeof(float)).ToArray();
        SDL_free(converted);
        return new AudioClip(name, samples);
    }
}

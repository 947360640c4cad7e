using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Kuvra.Engine;

// The sound device, and sound from files.
public static unsafe partial class Mixer
{
    const long ASKS_AGAIN = 3000;            // milliseconds
    const long RESTS = 35;                   // seconds after a vain question of one second, and four times as many after one of two:
                                             // a system in disorder may take half a minute, and the match stands still

    static SDL_AudioStream* stream;
    static long nextLook = long.MaxValue;    // by the system's clock of milliseconds
    static int vain;                         // questions in a row that led to no sound; each stops a frame for 10 ms
    static volatile bool plays;              // the device has asked for samples since the last look

    /// <summary>Plays on the device that the system prefers. Without one the game is silent, says so once, and keeps asking.</summary>
    /// <param name="patient">All cores are busy drawing: the device is filled further ahead, so that it does not run dry.</param>
    public static void OpenDevice(bool patient)
    {
        QuietDriver();
        if (patient) SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048"u8);   // otherwise 1024
        if (!Connect()) Log.Info($"No sound device, so the game is silent: {SDL_GetError()}");
    }

    static bool Connect()
    {
        long asked = Environment.TickCount64;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 1, freq = AudioClip.RATE };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &OnNeeded, 0);
        long now = Environment.TickCount64, took = now - asked;
        nextLook = now + ++vain * Math.Max(ASKS_AGAIN, RESTS * took * took / 1000);
        if (stream == null) return false;
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, SDL_GetCurrentAudioDriver());   // while its server restarts, no other may take the card from it
        ForgetEffects();
        listening = true;
        SDL_ResumeAudioStreamDevice(stream);
        return true;
    }

    /// <summary>
    /// Asks again while there is no device. Call it every frame, right after the window's events: SDL lets go of a lost device
    /// among them, and crashes if it is closed before.
    /// </summary>
    internal static void KeepDevice()
    {
        if (Environment.TickCount64 < nextLook) return;
        nextLook = Environment.TickCount64 + ASKS_AGAIN;
        if (plays) vain = 0;
        // PipeWire's devices stay in the list when it restarts, and fall silent. PulseAudio must not be judged by that: closing
        // its device while it waits for its server never ends.
        bool silent = !plays && SDL_GetCurrentAudioDriver() == "pipewire";
        plays = false;
        // A sound server of Linux that starts late, or anew, reports to nobody. Elsewhere new devices appear in the list.
        if (AnyDevice(out bool ours) ? ours && !silent : !OperatingSystem.IsLinux()) return;
        CloseDevice();
        Connect();
    }

    /// <param name="ours">The one that plays is among them. When its server ends, others may stay in the list.</param>
    static bool AnyDevice(out bool ours)
    {
        int count;
        SDL_AudioDeviceID* all = SDL_GetAudioPlaybackDevices(&count);
        string? name = stream == null ? null : SDL_GetAudioDeviceName(SDL_GetAudioStreamDevice(stream));
        ours = false;
        for (int i = 0; i < count; i++) ours |= SDL_GetAudioDeviceName(all[i]) == name;
        SDL_free(all);
        return count > 0;
    }

    public static void CloseDevice()
    {
        nextLook = long.MaxValue;
        if (stream != null) SDL_DestroyAudioStream(stream);   // waits for a running callback
        stream = null;
        listening = false;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    [DllImport("libasound.so.2")] static extern int snd_lib_error_set_handler(delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler);
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])] static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }

    /// <summary>Without a sound card Linux's drivers fill the console by themselves; the one line of ours says enough.</summary>
    static void QuietDriver()
    {
        if (!OperatingSystem.IsLinux()) return;
        SDL_setenv_unsafe("PIPEWIRE_DEBUG", "0", 0);
        try { snd_lib_error_set_handler(&Ignore); }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException) { }
    }

    /// <summary>On the device's own thread.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void OnNeeded(nint user, SDL_AudioStream* to, int bytes, int total)
    {
        plays = true;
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

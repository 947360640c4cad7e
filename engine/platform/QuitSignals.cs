using System.Runtime.InteropServices;

namespace Kuvra.Engine;

/// <summary>While it lives, a polite signal or a terminal that closes ends the game as its window does. Dispose it when all is saved.</summary>
public sealed class QuitSignals : IDisposable
{
    static readonly TimeSpan GRACE = TimeSpan.FromSeconds(4);   // Windows gives five

    readonly TaskCompletionSource saved = new();
    readonly PosixSignalRegistration[] heard;

    public QuitSignals() =>
        heard = Array.ConvertAll([PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP], signal => PosixSignalRegistration.Create(signal, Quit));

    void Quit(PosixSignalContext signal)
    {
        signal.Cancel = true;
        App.Quit();
        // When its console closes, Windows ends the program as soon as this returns.
        if (OperatingSystem.IsWindows()) saved.Task.Wait(GRACE);
    }

    public void Dispose()
    {
        saved.TrySetResult();
        foreach (PosixSignalRegistration signal in heard) signal.Dispose();
    }
}

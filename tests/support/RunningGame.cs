using System.Diagnostics;
using Xunit;

namespace Kuvra.Tests;

/// <summary>The game as a process of its own, started by a shell.</summary>
sealed class RunningGame : IDisposable
{
    static readonly TimeSpan HANGS = TimeSpan.FromMinutes(2);

    readonly Process process;

    /// <param name="before">Commands of the shell, each with its semicolon.</param>
    public RunningGame(string prefs, string options, string before = "")
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "It needs the shell and the signals of Linux.");
        string program = typeof(Program).Assembly.Location;
        // Signals that the tests were told to ignore would be ignored by the game too.
        string line = $"export SDL_AUDIO_DRIVER=dummy; {before} exec env --default-signal dotnet \"$0\" --prefs \"$1\" {options} 2>&1";
        process = Process.Start(new ProcessStartInfo("bash", ["-c", line, program, prefs]) { RedirectStandardOutput = true })!;
    }

    /// <summary>Waits for the next line that holds this text.</summary>
    public string Says(string text)
    {
        while (process.StandardOutput.ReadLineAsync().WaitAsync(HANGS).Result is { } line)
            if (line.Contains(text)) return line;
        throw new InvalidOperationException($"The game ended without saying \"{text}\".");
    }

    public void Signal(string name)
    {
        using Process kill = Process.Start("bash", ["-c", $"kill -{name} {process.Id}"]);
        kill.WaitForExit();
    }

    /// <summary>Waits for its end, and gives the exit code.</summary>
    public int Ends()
    {
        process.StandardOutput.ReadToEndAsync().WaitAsync(HANGS).Wait();
        process.WaitForExit();
        return process.ExitCode;
    }

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }
}

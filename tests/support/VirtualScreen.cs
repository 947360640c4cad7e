using System.ComponentModel;
using System.Diagnostics;
using Xunit;
using static SDL.SDL3;

namespace Kuvra.Tests;

/// <summary>An X server that nobody sees. While it lives, windows of this process open on it.</summary>
sealed unsafe class VirtualScreen : IDisposable
{
    static readonly TimeSpan HANGS = TimeSpan.FromMinutes(2);

    readonly Process server;
    readonly string? realDisplay = Environment.GetEnvironmentVariable("DISPLAY");

    /// <summary>Its name, for DISPLAY.</summary>
    public string Display { get; }

    public VirtualScreen(int width = 1280, int height = 720)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Virtual screens are for Linux.");
        // It takes the first free display and says which. Without -noreset it forgets its keyboard whenever nobody is connected.
        // It listens on a socket without a file: none is left behind, and none of another server is replaced.
        server = Start(new("Xvfb", $"-displayfd 1 -screen 0 {width}x{height}x24 -nolisten tcp -nolisten unix -noreset"));
        Task<string> complaints = server.StandardError.ReadToEndAsync();
        Task<string?> number = server.StandardOutput.ReadLineAsync();
        if (!number.Wait(HANGS) || number.Result == null)
        {
            server.Kill();
            Assert.Fail($"Xvfb did not start. {complaints.WaitAsync(HANGS).Result}");
        }
        Display = ":" + number.Result;
        SDL_setenv_unsafe("DISPLAY", Display, 1);
        SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "x11"u8, SDL.SDL_HintPriority.SDL_HINT_OVERRIDE);
    }

    static Process Start(ProcessStartInfo start)
    {
        start.RedirectStandardOutput = start.RedirectStandardError = true;
        try { return Process.Start(start)!; }
        catch (Win32Exception)
        {
            Assert.Skip($"{start.FileName} is not installed.");
            throw;
        }
    }

    /// <summary>Runs a tool on this screen, and gives what it prints.</summary>
    public string Run(string tool, string arguments)
    {
        using Process process = Start(new(tool, arguments) { Environment = { ["DISPLAY"] = Display } });
        Task<string> said = process.StandardOutput.ReadToEndAsync(), complaints = process.StandardError.ReadToEndAsync();
        if (!process.WaitForExit(HANGS)) process.Kill();
        process.WaitForExit();
        Assert.True(process.ExitCode == 0, $"{tool} {arguments} ended with {process.ExitCode}. {complaints.Result}");
        return said.Result;
    }

    public void Dispose()
    {
        SDL_ResetHint(SDL_HINT_VIDEO_DRIVER);
        if (realDisplay != null) SDL_setenv_unsafe("DISPLAY", realDisplay, 1);
        else SDL_unsetenv_unsafe("DISPLAY");
        server.Kill();
        server.Dispose();
    }
}

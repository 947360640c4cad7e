using System.Diagnostics;
using static SDL.SDL3;

namespace Kuvra.Engine;

/// <summary>What happens in a frame of the program, and in which order.</summary>
public static class FrameLoop
{
    /// <summary>Runs the window until it is closed or the game quits, as near to <see cref="App.TargetFrameRate"/> as its display allows.</summary>
    public static void Run(Window window, Renderer renderer)
    {
        long last = Stopwatch.GetTimestamp();
        long due = last;
        while (!window.CloseAsked && !App.QuitAsked)
        {
            Pace pace = Pace.For(window.DisplayRate, App.TargetFrameRate);
            window.WaitForDisplay(pace.Refreshes);
            long now = Stopwatch.GetTimestamp();
            if (Work((float)Stopwatch.GetElapsedTime(last, now).TotalSeconds, window, renderer))
            {
                renderer.FinishWork();
                double workMs = Stopwatch.GetElapsedTime(now).TotalMilliseconds;
                window.Show();
                renderer.KeepPace(workMs, Stopwatch.GetElapsedTime(now).TotalMilliseconds, 1000 * pace.Seconds);
            }
            last = now;

            // Each picture has its own due time, so that a late one does not push all later ones back.
            due += (long)(pace.Timer * Stopwatch.Frequency);
            long left = due - Stopwatch.GetTimestamp();
            if (left > 0) SDL_DelayPrecise((ulong)(left * 1e9 / Stopwatch.Frequency));
            else due = Stopwatch.GetTimestamp();
        }
    }

    /// <summary>So many frames of the same length, as fast as they come: for tests and tools, with or without a window.</summary>
    public static void Run(int frames, float dt, Window? window = null, Renderer? renderer = null)
    {
        for (int i = 0; i < frames && !App.QuitAsked && window is not { CloseAsked: true }; i++) Step(dt, window, renderer);
    }

    static Window? shownOn;
    static Renderer? drawnBy;

    /// <summary>
    /// Shows one picture of the interface at once, in the middle of a frame: for the time while a scene is built. Without
    /// a window nothing happens.
    /// </summary>
    public static void ShowNow(Action draw)
    {
        if (shownOn == null || drawnBy == null) return;
        Gui.Paint(draw);
        drawnBy.Draw();
        shownOn.Show();
        if (!shownOn.Offscreen) drawnBy.WarmUp();
    }

    /// <summary>
    /// Draws a screen that comes later, for nobody to see: its pictures and letters are then there. Call it behind a loading picture.
    /// Without a renderer nothing happens.
    /// </summary>
    public static void Rehearse(Action draw)
    {
        if (drawnBy != null) Gui.Paint(draw);
    }

    /// <summary>
    /// Between two places, in the middle of a frame: frees what has just been destroyed, so that both are never in memory together.
    /// Without a renderer nothing happens.
    /// </summary>
    /// <param name="hasTime">A loading picture stands on the window: once the new place is built, tidying up may be thorough and slow.</param>
    public static void LetGo(bool hasTime) => drawnBy?.LetGo(hasTime);

    /// <summary>The window closes: nothing may be shown on it any more.</summary>
    internal static void Forget() => (shownOn, drawnBy) = (null, null);

    /// <summary>One whole frame that lasts so many real seconds.</summary>
    public static void Step(float seconds, Window? window = null, Renderer? renderer = null)
    {
        if (Work(seconds, window, renderer)) window?.Show();
    }

    /// <summary>All of a frame but showing it. Says whether there is a picture to show: a minimised window plays on without any.</summary>
    static bool Work(float seconds, Window? window, Renderer? renderer)
    {
        (shownOn, drawnBy) = (window, renderer);
        window?.ReadEvents();
        Mixer.KeepDevice();
        Scene.Frame(seconds);
        Gui.RunFrame();
        bool draws = renderer != null && window is not { Minimised: true };
        if (draws) renderer!.Draw();
        Input.EndFrame();
        Prefs.WriteIfAsked();
        return draws;
    }
}

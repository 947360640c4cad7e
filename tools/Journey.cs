using System.Diagnostics;

namespace Kuvra.Tools;

/// <summary>
/// The benchmark's long way: town after town or stop after stop, each of them drawn. Tells what the process holds by then,
/// and how long the picture stood still for a new town.
/// </summary>
static class Journey
{
    const int DRAWN_FRAMES = 3;     // of each town, after the one that builds it
    const double MB = 1024 * 1024;

    public static int Run(Options options, Window window, Renderer renderer)
    {
        bool tour = options.Has("stops");
        int count = options.Int(tour ? "stops" : "towns", 0), every = options.Int("every", 10);
        Console.WriteLine($"{window.Renderer}; megabytes after so many, and the freezes since the line before in ms, the median also by parts\n");
        Console.WriteLine($"{(tour ? "stops" : "towns"),-6}{"resident",9}{"most",6}{"objects",8}{"card",6} | {"median",7}{"worst",7}{"rest",7}{"pack",6}");

        Stage.Load(1, "en", startAtOnce: true, tour: tour);
        Stage.StartPlaying(() => FrameLoop.Step(Stage.DT));
        FrameLoop.Run(DRAWN_FRAMES, Stage.DT, window, renderer);
        var freezes = new List<(double all, double pack)>();
        long most = 0;
        for (int n = 2; n <= count; n++)
        {
            freezes.Add(tour ? NextStop(n, window, renderer) : NextTown(n, window, renderer));
            most = Math.Max(most, Environment.WorkingSet);
            if (n % every != 0 && n != count) continue;

            freezes.Sort();
            var (median, pack) = freezes[freezes.Count / 2];
            Console.WriteLine($"{n,-6}{Environment.WorkingSet / MB,9:0}{most / MB,6:0}{GC.GetTotalMemory(false) / MB,8:0}{renderer.MeshBytes / MB,6:0} | "
                + $"{median,7:0}{freezes[^1].all,7:0}{median - pack,7:0}{pack,6:0}");
            freezes.Clear();
            most = 0;
        }
        return 0;
    }

    static (double all, double pack) NextTown(int n, Window window, Renderer renderer)
    {
        Campania.actual = (n - 1) % Campania.CANT_PUEBLOS;
        Campania.autoJugar = true;
        Scene.Load(Arranque.Escena);
        var freeze = TimedFrame(window, renderer);
        Stage.StartPlaying(() => FrameLoop.Step(Stage.DT));
        FrameLoop.Run(DRAWN_FRAMES, Stage.DT, window, renderer);
        return freeze;
    }

    /// <summary>The longest frame of the move. Only those around the change of town are drawn.</summary>
    static (double all, double pack) NextStop(int n, Window window, Renderer renderer)
    {
        const float BUILDS_AT = 1f;     // seconds before the end of the move, a few frames early
        KuvraMain match = KuvraMain.I!;
        (double all, double pack) longest = default;
        int drawn = 0;
        Stage.TravelTo(n, () =>
        {
            if (match.mudanzaT > BUILDS_AT || match.mudanzaRegenerada && drawn++ >= DRAWN_FRAMES) FrameLoop.Step(Stage.DT);
            else if (TimedFrame(window, renderer) is var frame && frame.all > longest.all) longest = frame;
        });
        return longest;
    }

    static (double all, double pack) TimedFrame(Window window, Renderer renderer)
    {
        long start = Stopwatch.GetTimestamp();
        FrameLoop.Step(Stage.DT, window, renderer);
        return (Stopwatch.GetElapsedTime(start).TotalMilliseconds, renderer.Stats.FollowMs);
    }
}

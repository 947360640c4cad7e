using System.Diagnostics;

namespace Kuvra.Tools;

/// <summary>
/// The benchmark as a player feels it: from the cover into matches of several towns, the scripted player at the keys, then a
/// quarter of a minute in which other programs want the machine. Every run plays the same frames, so two versions can be compared.
/// </summary>
static class Sitting
{
    const float DT = 1f / 30f;              // seconds of the game; what a frame lasts where the processor draws
    const float COVER = 1f, CARD = 1.5f;    // seconds until a button is pressed
    const float OPENING = 10f;              // seconds of play in which a stutter spoils the first impression
    const float BURST = 15f, AFTER = 60f;   // seconds of other programs' work, and without

    static readonly string[] PARTS = ["rules", "interface", "new things", "shadows", "solid pieces", "blended pieces", "screen", "interface drawn", "pixels"];

    /// <summary>Milliseconds of a frame: the whole, the drawing thread's own work, and parts.</summary>
    readonly record struct Cost(float At, double All, double Thread, double[] Parts);

    static readonly List<Cost> costs = [];
    static readonly Player player = new();
    static Window window = null!;
    static Renderer renderer = null!;

    public static int Run(Options options, Window on, Renderer with)
    {
        (window, renderer) = (on, with);
        int[] towns = options.Text("played", "") == "true" ? [1, 12, 60] : options.List("played", int.Parse);
        float seconds = options.Float("seconds", 60f);
        var table = new List<string>();
        window.WaitForDisplay(0);
        FrameLoop.Step(0f, window, renderer);       // from here on loading pictures are shown
        foreach (int town in towns)
        {
            Open(town);
            for (costs.Clear(); costs.Count * DT < seconds;) Play();
            table.Add(Row(town));
            foreach (Cost slow in costs.OrderByDescending(c => c.All).Take(options.Int("slowest", 0))) table.Add($"{slow.All,31:0.0}  {What(slow)}");
        }
        Console.WriteLine($"\n{window.Renderer}, {Screen.Width} x {Screen.Height}, {seconds} s of play in each town, ms a frame\n");
        Console.WriteLine($"{"town",-6}{"thread",8}{"median",8}{"99 %",8}{"worst",8}  {"what took longer in it",-56}{"first 10 s",10}");
        table.ForEach(Console.WriteLine);
        Disturb();
        return 0;
    }

    static string Row(int town)
    {
        double[] all = [.. costs.Select(c => c.All).Order()];
        Cost worst = costs.MaxBy(c => c.All), early = costs.Where(c => c.At < OPENING).MaxBy(c => c.All);
        return $"{town,-6}{costs.Select(c => c.Thread).Order().ElementAt(costs.Count / 2),8:0.0}{all[all.Length / 2],8:0.0}{all[all.Length * 99 / 100],8:0.0}"
            + $"{worst.All,8:0.0}  {What(worst),-56}{early.All,10:0.0}  {What(early)}";
    }

    /// <summary>The parts that took much longer than they mostly do.</summary>
    static string What(Cost cost)
    {
        var longer = new List<(double more, string text)>();
        for (int i = 0; i < PARTS.Length; i++)
        {
            double more = cost.Parts[i] - costs.Select(c => c.Parts[i]).Order().ElementAt(costs.Count / 2);
            if (more > 2) longer.Add((more, $"{PARTS[i]} +{more:0}"));
        }
        return $"{cost.At:0.0} s: {string.Join(", ", longer.OrderByDescending(l => l.more).Take(3).Select(l => l.text))}";
    }

    // ── playing ─────────────────────────────────────────────────────────────
    static void Open(int town)
    {
        Stage.Load(town, "en", startAtOnce: false);
        Wait(COVER);
        KuvraMain.I!.ElegirPueblo(town - 1);
        Wait(CARD);
    }

    static void Wait(float seconds)
    {
        for (float t = 0f; t < seconds; t += DT) Draw();
    }

    /// <summary>A frame of a match, from the button of its card on. When one has ended, the same town is played again.</summary>
    static void Play()
    {
        KuvraMain match = KuvraMain.I!;
        if (match.estado == KuvraMain.Estado.Intro) match.PedirIniciarNivel();
        player.Steer();
        Cost cost = Draw();
        if (match.estado != KuvraMain.Estado.Final) costs.Add(cost);
        else
        {
            match.Reintentar();
            Wait(CARD);
        }
    }

    static Cost Draw()
    {
        long start = Stopwatch.GetTimestamp();
        double thread = Benchmark.ThreadMs();
        Scene.Frame(DT);
        double rules = Now();
        Gui.RunFrame();
        double gui = Now() - rules;
        renderer.Draw();
        double drawn = Now();
        renderer.FinishWork();
        double work = Now();
        window.Show();
        Input.EndFrame();
        FrameStats s = renderer.Stats;
        return new(costs.Count * DT, work, Benchmark.ThreadMs() - thread,
            [rules, gui, s.FollowMs, s.ShadowMs, s.SolidMs, s.BlendedMs, s.ScreenMs, s.GuiMs, work - drawn]);

        double Now() => Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    // ── other programs ──────────────────────────────────────────────────────
    /// <summary>Two threads for each core want to work, then none. Tells how sharp the picture is after both.</summary>
    static void Disturb()
    {
        bool done = false;
        Thread[] others = [.. Enumerable.Range(0, 2 * Environment.ProcessorCount).Select(_ => new Thread(() => { while (!Volatile.Read(ref done)) { } }))];
        foreach (Thread other in others) other.Start();
        Watch(BURST);
        var (width, height, _) = renderer.SceneSize;
        Volatile.Write(ref done, true);
        Watch(AFTER);
        var (later, high, _) = renderer.SceneSize;
        Console.WriteLine($"\nscene after {BURST} s of other work: {width} x {height}; {AFTER} s later: {later} x {high}");

        static void Watch(float seconds)
        {
            for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < seconds;)
            {
                KuvraMain match = KuvraMain.I!;
                match.fuerza = match.tiempoRestante = 99f;      // a new match would begin with a sharp picture
                Play();
                double ms = costs[^1].All;
                renderer.KeepPace(ms, ms, 1000.0 / App.TargetFrameRate);
            }
        }
    }
}

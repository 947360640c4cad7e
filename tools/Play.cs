/*
 * Lets the scripted player go through one match and prints how it went. Run loads the stage, then
 * steers and steps by turns, a fixed slice of time per frame, until the match is over or its time
 * is up. Listen comes after the step, so it reads the texts which that frame left.
 */
using System.Diagnostics;

namespace Kuvra.Tools;

/// <summary>A whole match without a window, with a line for each level and one for the end.</summary>
static class Play
{
    public static int Run(Options options)
    {
        float until = options.Float("until", 400f);
        Stage.Load(options);
        Stage.StartPlaying(() => Step());
        var player = new Player();
        var watch = Stopwatch.StartNew();
        int frames = 0, level = 0;
        float start = Clock.Now;
        // The limit is measured on the game's clock; the stopwatch serves only the frame rate in
        // the last line.
        while (KuvraMain.I is { JuegoActivo: true } && Clock.Now - start < until)
        {
            player.Steer();
            Step();
            frames++;
            if (options.Has("talk")) Listen(Clock.Now - start);
            if (KuvraMain.I!.nivel == level) continue;
            level = KuvraMain.I.nivel;
            Console.WriteLine($"{Clock.Now - start,6:0.0} s  level {level}, {KuvraMain.I.totalTragados} swallowed, {KuvraMain.I.puntos} points");
        }
        var end = KuvraMain.I!;
        Console.WriteLine($"{Clock.Now - start,6:0.0} s  end: {(end.objetivoCumplido ? "goal met" : "goal missed")}, level {end.nivel}, "
            + $"{end.puntos} points, {end.estrellasGanadas} stars; {frames / watch.Elapsed.TotalSeconds:0} frames a second");
        return 0;
    }

    static string heard = "";

    /// <summary>Prints what the game tells the player, when it changes.</summary>
    static void Listen(float now)
    {
        KuvraMain match = KuvraMain.I!;
        string said = (match.anuncioT > 0f ? match.anuncio : "")
            + (TutorialKuvra.HayPaso ? $"   [{TutorialKuvra.FaseAct} {TutorialKuvra.Activo!.id}] {TutorialKuvra.Grito ?? TutorialKuvra.Texto}" : "");
        if (said == heard) return;
        // Silence is remembered too, so a warning that vanishes and returns is printed again.
        heard = said;
        if (said.Length > 0) Console.WriteLine($"{now,6:0.0} s  {said.Replace('\n', ' ')}");
    }

    static void Step()
    {
        Scene.Frame(Stage.DT);
        // Closes the input frame only after the scene has run on the keys that Steer set.
        Input.EndFrame();
    }
}

/*
 * Plays the game without drawing up to the wanted moment, then draws a few frames and saves the
 * last. The order in Run matters: the match is loaded and its level set, held keys or the scripted
 * player act for the given seconds, the steps of --do follow, and then the match may be ended. The
 * camera is placed last, since its view can depend on where the storm has come to.
 */
namespace Kuvra.Tools;

/// <summary>Saves one moment of the real game as a picture.</summary>
static class Shot
{
    /// <summary>Enough for what the renderer spreads over several frames.</summary>
    const int DRAWN_FRAMES = 8;

    public static int Run(Options options)
    {
        var (width, height) = options.Size("size", 1280, 720);
        using var window = new Window("Kuvra", width, height, offscreen: true);
        using var renderer = new Renderer(window, options.Plan);

        // Only the last frames are drawn: everything that moves does so without a picture too.
        void Frame() => FrameLoop.Step(Stage.DT);
        void Picture() => FrameLoop.Run(DRAWN_FRAMES, Stage.DT, window, renderer);

        string screen = options.Text("screen", "play");
        Stage.Load(options, startAtOnce: screen != "menu");
        // The menu and the intro stay where loading leaves them; only play and results need a
        // running match.
        if (screen is "play" or "results") Stage.StartPlaying(Frame);
        if (options.Has("level") && KuvraMain.I is { } match)
        {
            match.nivel = options.Int("level", 1);
            match.tornado?.SubirNivel(match.nivel);
        }

        Key[] keys = options.List("keys", k => Enum.Parse<Key>(k, ignoreCase: true));
        var player = options.Has("autoplay") ? new Player() : null;
        int frames = (int)(options.Float("seconds", 2f) / Stage.DT);
        for (int i = 0; i < frames; i++)
        {
            player?.Steer();
            // Pressed again in every frame and after the player's turn, so that keys he lets go of
            // are still held.
            foreach (Key key in keys) Input.Press(key);
            Frame();
        }
        foreach (string step in options.Text("do", "").Split(' ', StringSplitOptions.RemoveEmptyEntries)) Do(step, Frame);
        if (screen == "results")
        {
            EndMatch(KuvraMain.I!, options);
            for (int i = 0; i < options.Float("results", 8f) / Stage.DT; i++) Frame();
        }

        if (Eye(options) is { } eye)
        {
            // The game's camera goes to sleep, so that nothing moves ours.
            Camera camera = Camera.Main!;
            camera.Node.Get<CamaraKuvra>()!.Enabled = false;
            camera.Node.Position = eye.at;
            camera.Node.Rotation = Turn.Look(eye.to - eye.at);
            // Only the edge view stands at the storm's own place; the other views keep it visible.
            if (options.Text("eye", "") == "edge") KuvraMain.I?.tornado.Node.Active = false;   // the eye stands in it
        }
        Picture();
        if (options.Has("bare"))
        {
            ScreenPasses.SetActive("MaquetaTiltShift", false);
            FrameLoop.ShowNow(static () => { });
        }

        string file = options.Text("out", "shot.png");
        renderer.SavePicture(file);
        Console.WriteLine($"{file}: {renderer.Stats.Draws} draws, {renderer.Stats.Triangles} triangles, {renderer.Stats.TotalMs:0.0} ms");
        return 0;
    }

    /// <summary>Ends the match as asked for: with stars, with a defeat, or by the clock.</summary>
    public static void EndMatch(KuvraMain match, Options options)
    {
        // The result is written into the match before it is ended. Three stars set the fraction to
        // 0.5, two to 0.3 and any other number to 0, while the mere presence of --stars marks the
        // goal as reached. With --lost the match ends in defeat whatever the stars say.
        match.puntos = options.Int("points", 1860);
        match.objetivoCumplido = options.Has("stars");
        match.fraccionTiempoAlObjetivo = options.Int("stars", 0) switch { 3 => 0.5f, 2 => 0.3f, _ => 0f };
        match.seLlevoElObelisco = options.Has("obelisk");
        if (options.Has("lost")) match.Derrotar(); else match.Finalizar();
    }

    /// <summary>"640x360" clicks there, "@640x360" points there, "0.5" waits, anything else is a key.</summary>
    static void Do(string step, Action frame)
    {
        bool pointing = step.StartsWith('@');
        string[] sides = step.TrimStart('@').Split('x');
        // Numbers are tried first, so "1" waits a second and can't name a key. "640x360" is no
        // number and falls through to the click.
        if (float.TryParse(step, out float seconds))
        {
            for (int i = 0; i < seconds / Stage.DT; i++) frame();
            return;
        }
        if (sides.Length == 2 && float.TryParse(sides[0], out float x) && float.TryParse(sides[1], out float y))
        {
            // The step counts from the top, as the interface does, but the mouse from the bottom:
            // 100x50 on a screen 720 high puts the mouse at 670.
            Input.Mouse = new(x, Screen.Height - y);
            // Press and release are queued with a frame between them, so that they arrive in
            // different frames; the frame at the end of the method handles the release.
            if (!pointing) Gui.Queue(GuiEventKind.MouseDown, new(x, y));
            frame();
            if (!pointing) Gui.Queue(GuiEventKind.MouseUp, new(x, y));
        }
        else
        {
            if (!Enum.TryParse(step, ignoreCase: true, out Key key)) throw new WrongOption($"--do does not know \"{step}\".");
            Input.Press(key);
            Gui.Queue(GuiEventKind.KeyDown, default).Key = key;
            frame();
            Input.Release(key);
        }
        frame();
    }

    /// <summary>
    /// Null leaves the game's own camera in charge. The view from above stands one metre off the
    /// centre, because a view straight down would leave open which way is up.
    /// </summary>
    static (Vector3 at, Vector3 to)? Eye(Options options)
    {
        float half = GeneradorPueblo.MITAD;
        Vector3 storm = KuvraMain.I?.tornado?.Node.Position ?? default;
        (Vector3 at, Vector3 to)? eye = options.Text("eye", "game") switch
        {
            "game" => null,
            "above" => (new(0f, half * 2.4f, -1f), Vector3.Zero),
            "edge" => (storm + new Vector3(0f, 6f, 0f), storm + new Vector3(half * 2f, 4f, half * 2f)),
            _ => (options.Point("eye") ?? default, storm + new Vector3(0f, 4f, 0f)),
        };
        // --look replaces only the target of an eye that was chosen; with the game's camera it has
        // no effect.
        return eye is { } e && options.Point("look") is { } look ? (e.at, look) : eye;
    }
}

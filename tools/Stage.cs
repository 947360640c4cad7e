namespace Kuvra.Tools;

/// <summary>The real game in the hands of a tool: loads a town, steps it frame by frame, jumps to a moment.</summary>
public static class Stage
{
    public const float DT = 1f / 60f;

    /// <summary>Loads a town (1 to 60) as if it had been chosen on the grid, with preferences in memory only.</summary>
    /// <param name="stored">What the player has reached, as "key=value" pairs with a space between.</param>
    public static void Load(int town, string language, bool startAtOnce, string stored = "", bool tour = false)
    {
        int spoken = Lengua.Numero(language);
        if (spoken < 0) throw new WrongOption($"The game does not speak \"{language}\".");
        Arranque.Preparar();
        Prefs.Open(null);
        Prefs.Set("kuvra_idioma", spoken);
        Prefs.Set("kuvra_idioma_ok", 1);
        foreach (string pair in stored.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = pair.Split('=', 2);
            if (int.TryParse(parts[1], out int number)) Prefs.Set(parts[0], number); else Prefs.Set(parts[0], parts[1]);
        }
        Skins.Olvidar();
        Idioma.Cambiar(spoken);
        Input.Reset();
        Campania.actual = town - 1;
        Campania.autoJugar = startAtOnce;
        Campania.modoDevastacion = tour;
        KuvraMain.esReintento = false;
        Scene.Load(Arranque.Escena);
        Scene.Frame(DT);
    }

    /// <summary>Loads what a command's options name: a town, the tour from its start, or one of its stops.</summary>
    public static void Load(Options options, bool startAtOnce = true)
    {
        Load(options.Town(), options.Text("lang", "en"), startAtOnce, options.Text("prefs", ""), options.Has("tour") || options.Has("stop"));
        if (options.Stop() > 1) TravelTo(options.Stop(), () => FrameLoop.Step(DT));
    }

    /// <summary>Takes a running tour to one of its later stops (the first is 1) by the game's own change of town.</summary>
    public static void TravelTo(int stop, Action frame)
    {
        StartPlaying(frame);
        KuvraMain match = KuvraMain.I!;
        match.pueblosArrasados = stop - 2;
        match.IniciarMudanza(porLosJefes: false);
        for (int i = 0; i < 1200 && match.EnMudanza; i++) frame();
    }

    /// <summary>Lets the game run for so long, without a picture.</summary>
    public static void Pass(float seconds)
    {
        for (int i = Calc.Round(seconds / DT); i > 0; i--) FrameLoop.Step(DT);
    }

    /// <summary>Passes the intro card by its own command and waits until the storm has landed.</summary>
    public static void StartPlaying(Action frame)
    {
        for (int i = 0; i < 1200 && KuvraMain.I is not { JuegoActivo: true }; i++)
        {
            KuvraMain.I?.PedirIniciarNivel();
            frame();
        }
    }
}

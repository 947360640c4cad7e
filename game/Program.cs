namespace Kuvra;

public static class Program
{
    static string Ayuda => $"""
        Kuvra: a small whirlwind with a big appetite.

          --size WIDTHxHEIGHT    size of the window; otherwise 1280x720, scaled and fitted to the display
          --lang CODE            {string.Join(", ", Lengua.TODAS.Select(l => l.Codigo))}; otherwise the game asks
          --touch                fingers arrive as touches, and the buttons for them appear
          --blocks               the town is built of boxes
          --plan software|card   how to draw; found out by itself otherwise
          --prefs FILE           progress and settings, instead of those in your data folder; the log stands beside it
          --offscreen            plays without a window
          --frames COUNT         ends after so many pictures
        """;

    const string NOMBRE = "Kuvra", NO_ARRANCA = "Kuvra cannot start. ";
    const int LADO_MAX = 16384;   // pixels; what a driver can draw into

    sealed class Opciones
    {
        public int Ancho = 1280, Alto = 720, Idioma = -1, Cuadros;
        public bool Tactil, SinVentana, Bloques, ConTamanio;
        public RenderPlan Plan = RenderPlan.Automatic;
        public string Preferencias = Path.Combine(CarpetaDeDatos(), NOMBRE, "kuvra.json");

        /// <summary>Started by a script: nobody is there to close a message box.</summary>
        public bool Desatendido => SinVentana || Cuadros > 0;
    }

    public static int Main(string[] args)
    {
        Desktop.JoinTerminal();
        if (args.Contains("--help")) { Console.WriteLine(Ayuda); return 0; }
        Opciones o;
        try { o = Leer(args); }
        catch (ArgumentException e)
        {
            Log.Fatal($"{NO_ARRANCA}{e.Message} See --help.");
            return 1;
        }
        if (Correr(o) is not { } fallo) return 0;
        Avisar(o, fallo);
        return 1;
    }

    /// <summary>Plays to the end. Gives the words for what went wrong, if anything did; by then all is saved and let go.</summary>
    static string? Correr(Opciones o)
    {
        // Each program writes all that it knows over the file: a second one would wipe out what the first has won.
        using var reserva = new FileClaim(o.Preferencias);
        if (reserva.Refused) return Anotar($"{NO_ARRANCA}It is running already. Its progress is in {o.Preferencias}.");
        using var salida = new QuitSignals();
        string registro = RutaDelRegistro(o.Preferencias);
        Log.Open(registro);
        try
        {
            Jugar(o);
            return null;
        }
        catch (PlatformException e) { return Anotar(NO_ARRANCA + e.Message); }
        catch (Exception e) when (e.GetBaseException() is DllNotFoundException falta) { return Anotar(NO_ARRANCA + QueFalta(falta.Message)); }
        catch (Exception e)
        {
            // A fault of ours. What the player has won is saved all the same.
            Log.Error($"The game had to stop. {e}");
            KuvraMain.I?.GuardarRecordsDeGira();
            return $"The game had to stop. The reason stands in {registro}.";
        }
        finally
        {
            Prefs.Close();
            Log.Close();
        }
    }

    static string Anotar(string fallo)
    {
        Log.Fatal(fallo);
        return fallo;
    }

    static void Avisar(Opciones o, string texto)
    {
        if (!o.Desatendido) Desktop.TellWithoutTerminal(NOMBRE, texto);
    }

    /// <summary>Beside the preferences, and never the same file.</summary>
    static string RutaDelRegistro(string preferencias) =>
        preferencias.EndsWith(".log", StringComparison.OrdinalIgnoreCase) ? preferencias + ".log" : Path.ChangeExtension(preferencias, ".log");

    /// <summary>
    /// The runtime tells of every place where it has looked. What the system lacks stands there as a bare name, without a path.
    /// </summary>
    static string QueFalta(string mensaje)
    {
        string[] lineas = mensaje.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        string? sistema = lineas.Skip(1).FirstOrDefault(l => !Path.IsPathRooted(l));
        return sistema != null ? $"A library of the system is missing: {sistema}" : lineas[0].Split(". ")[0] + ".";
    }

    static Opciones Leer(string[] args)
    {
        var o = new Opciones();
        for (int i = 0; i < args.Length; i++)
        {
            string opcion = args[i];
            string Valor() => ++i < args.Length ? args[i] : throw new ArgumentException($"{opcion} needs a value.");
            ArgumentException Malo(string valor) => new($"{opcion} does not know \"{valor}\".");
            switch (opcion)
            {
                case "--offscreen": o.SinVentana = true; break;
                case "--blocks": o.Bloques = true; break;
                case "--touch": o.Tactil = true; break;
                case "--prefs": o.Preferencias = string.IsNullOrWhiteSpace(Path.GetFileName(Valor())) ? throw Malo(args[i]) : args[i]; break;
                case "--frames": o.Cuadros = int.TryParse(Valor(), out int n) && n > 0 ? n : throw Malo(args[i]); break;
                case "--lang": o.Idioma = Lengua.Numero(Valor()) is >= 0 and var l ? l : throw Malo(args[i]); break;
                case "--plan": o.Plan = Valor() switch { "software" => RenderPlan.Software, "card" => RenderPlan.Card, var v => throw Malo(v) }; break;
                case "--size":
                    string[] lados = Valor().Split('x');
                    if (lados.Length != 2 || !int.TryParse(lados[0], out o.Ancho) || !int.TryParse(lados[1], out o.Alto)) throw Malo(args[i]);
                    if (o.Ancho is < 64 or > LADO_MAX || o.Alto is < 64 or > LADO_MAX) throw Malo(args[i]);
                    o.ConTamanio = true;
                    break;
                default: throw new ArgumentException($"There is no option {opcion}.");
            }
        }
        return o;
    }

    /// <summary>A new user may not have the folder yet. Asked plainly, the runtime would then answer with no path at all.</summary>
    static string CarpetaDeDatos() =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    static void Jugar(Opciones o)
    {
        Desktop.CallMe(NOMBRE);
        using var ventana = new Window(NOMBRE, o.Ancho, o.Alto, o.SinVentana, fitted: !o.ConTamanio) { TouchMode = o.Tactil };
        ventana.SetIcon(Arte.Icono());
        using var pintor = new Renderer(ventana, o.Plan);
        Log.Info($"OpenGL {ventana.Version}, {ventana.Renderer}, {pintor.Describe()}, {Screen.Width} x {Screen.Height}");

        Prefs.Open(o.Preferencias, whenUnwritable: () => Avisar(o, $"Your progress cannot be saved: {o.Preferencias} cannot be written. "
            + "Perhaps the disk is full. The game keeps trying until it ends; what is not written by then is lost."));
        if (Prefs.File == null)
            Avisar(o, $"{o.Preferencias} cannot be read just now. Your progress stays in it. This time you play without it, and nothing is saved.");

        if (!o.SinVentana) Mixer.OpenDevice(patient: pintor.OnProcessor);
        KuvraLowPoly.Activo = !o.Bloques;   // before anything is made: a town and its materials keep to one look
        Arranque.Preparar();
        PanelLuz.Bootstrap();
        if (o.Idioma >= 0)
        {
            Idioma.Cambiar(o.Idioma);
            HudKuvra.idiomaPedidoEstaSesion = true;   // who names it has answered
        }
        Scene.Load(Arranque.Escena);
        if (o.Cuadros > 0) FrameLoop.Run(o.Cuadros, 1f / 60f, ventana, pintor); else FrameLoop.Run(ventana, pintor);
        Scene.Clear();
        Mixer.CloseDevice();
    }
}

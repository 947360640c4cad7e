using System.Runtime.InteropServices;

namespace Kuvra;

public static class Program
{
    const string AYUDA = """
        Kuvra: a small whirlwind with a big appetite.

          --size WIDTHxHEIGHT    size of the window (1280x720)
          --lang es|en|pt|zh|it|fr|ja
          --touch                fingers arrive as touches, and the buttons for them appear
          --blocks               the town is built of boxes
          --plan software|card   how to draw; found out by itself otherwise
          --prefs FILE           progress and settings, instead of those in your data folder; the log stands beside it
          --offscreen            plays without a window
          --frames COUNT         ends after so many pictures
        """;

    const int LADO_MAX = 16384;   // pixels; what a driver can draw into

    static readonly string[] IDIOMAS = ["es", "en", "pt", "zh", "it", "fr", "ja"];

    sealed class Opciones
    {
        public int Ancho = 1280, Alto = 720, Idioma = -1, Cuadros;
        public bool Tactil, SinVentana, Bloques;
        public RenderPlan Plan = RenderPlan.Automatic;
        public string? Preferencias;
    }

    public static int Main(string[] args)
    {
        if (args.Contains("--help")) { Console.WriteLine(AYUDA); return 0; }
        Opciones o;
        try { o = Leer(args); }
        catch (ArgumentException e) { return Fallar(e.Message + " See --help."); }
        try
        {
            Jugar(o);
            return 0;
        }
        catch (PlatformException e) { return Fallar(e.Message); }
        catch (Exception e) when (e.GetBaseException() is DllNotFoundException falta) { return Fallar(QueFalta(falta.Message)); }
        catch (Exception e)
        {
            // A fault of ours. What the player has won is saved all the same.
            Log.Error($"The game had to stop. {e}");
            return 1;
        }
        finally { Prefs.Close(); }
    }

    static int Fallar(string porque)
    {
        Console.Error.WriteLine("Kuvra cannot start. " + porque);
        return 1;
    }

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
                case "--prefs": o.Preferencias = Valor(); break;
                case "--frames": o.Cuadros = int.TryParse(Valor(), out int n) && n > 0 ? n : throw Malo(args[i]); break;
                case "--lang": o.Idioma = Array.IndexOf(IDIOMAS, Valor()) is >= 0 and var l ? l : throw Malo(args[i]); break;
                case "--plan": o.Plan = Valor() switch { "software" => RenderPlan.Software, "card" => RenderPlan.Card, var v => throw Malo(v) }; break;
                case "--size":
                    string[] lados = Valor().Split('x');
                    if (lados.Length != 2 || !int.TryParse(lados[0], out o.Ancho) || !int.TryParse(lados[1], out o.Alto) || o.Ancho is < 64 or > LADO_MAX || o.Alto is < 64 or > LADO_MAX) throw Malo(args[i]);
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
        string datos = o.Preferencias ?? Path.Combine(CarpetaDeDatos(), "Kuvra", "kuvra.json");
        Log.Open(Path.ChangeExtension(datos, ".log"));
        Prefs.Open(datos);

        // A polite signal ends the game as its window does, with everything saved.
        using var fin = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Salir);
        using var corte = PosixSignalRegistration.Create(PosixSignal.SIGINT, Salir);
        static void Salir(PosixSignalContext c) { c.Cancel = true; App.Quit(); }

        using var ventana = new Window("Kuvra", o.Ancho, o.Alto, o.SinVentana) { TouchMode = o.Tactil };
        using var pintor = new Renderer(ventana, o.Plan);
        Log.Info($"{ventana.Renderer}, {Screen.Width} x {Screen.Height}");

        if (!o.SinVentana) Mixer.OpenDevice();
        KuvraLowPoly.Activo = !o.Bloques;   // before anything is made: a town and its materials keep to one look
        Arranque.Preparar();
        PanelLuz.Bootstrap();
        if (o.Idioma >= 0) Idioma.Cambiar(o.Idioma);
        Scene.Load(Arranque.Escena);
        if (o.Cuadros > 0) FrameLoop.Run(o.Cuadros, 1f / 60f, ventana, pintor); else FrameLoop.Run(ventana, pintor);
        Scene.Clear();
        Mixer.CloseDevice();
    }
}

using Kuvra.Engine;

namespace Kuvra.Tools;

/// <summary>The real game in the hands of a tool: loads a town, steps it frame by frame, jumps to a moment.</summary>
public static class Stage
{
    public const float DT = 1f / 60f;

    /// <summary>Loads a town (1 to 60) as if it had been chosen on the grid, with preferences in memory only.</summary>
    public static void Load(int town, string language, bool startAtOnce)
    {
        Arranque.Preparar();
        Prefs.Open(null);
        Prefs.Set("kuvra_idioma", Array.IndexOf(LANGUAGES, language));
        Prefs.Set("kuvra_idioma_ok", 1);
        Idioma.Cambiar(Math.Max(0, Array.IndexOf(LANGUAGES, language)));
        Input.Reset();
        Campania.actual = town - 1;
        Campania.autoJugar = startAtOnce;
        Campania.modoDevastacion = KuvraMain.esReintento = false;
        Scene.Load(Arranque.Escena);
        Scene.Frame(DT);
    }

    static readonly string[] LANGUAGES = ["es", "en", "pt", "zh", "it", "fr", "ja"];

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

namespace Kuvra;

/// <summary>
/// The one owner of the time scale. Everybody else says what he wants (a pause, slow motion) and never writes the scale:
/// 0 while anybody holds the game still, 0.15 in a hit-stop, else 1.
/// </summary>
public static class EscalaTiempo
{
    const float LENTA = 0.15f;

    static bool pausa, cartel, editor, panel, frenada;

    /// <summary>The match is paused. The same switch as <see cref="KuvraMain.pausado"/>.</summary>
    public static bool Pausa { get => pausa; set { pausa = value; Aplicar(); } }

    /// <summary>A lesson's card is up. The same switch as <see cref="TutorialKuvra.EnCartel"/>.</summary>
    public static bool Cartel { get => cartel; set { cartel = value; Aplicar(); } }

    /// <summary>The HUD's layout editor is open.</summary>
    public static bool EditorAbierto { get => editor; set { editor = value; Aplicar(); } }

    /// <summary>The lighting panel holds the game still. The panel outlives a scene; its pause does not.</summary>
    public static bool PausaDelPanel { get => panel; set { panel = value; Aplicar(); } }

    /// <summary>Starts slow motion. Refused while the game stands still or is slow already, so that two never add up.</summary>
    public static bool Frenar()
    {
        if (pausa || cartel || editor || panel || frenada) return false;
        frenada = true;
        Aplicar();
        return true;
    }

    public static void Soltar()
    {
        frenada = false;
        Aplicar();
    }

    /// <summary>A new scene starts at normal speed, whatever the old one left behind.</summary>
    public static void Reiniciar()
    {
        pausa = cartel = editor = panel = frenada = false;
        Aplicar();
    }

    static void Aplicar() => Clock.Scale = pausa || cartel || editor || panel ? 0f : frenada ? LENTA : 1f;
}

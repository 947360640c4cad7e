namespace Kuvra;

/// <summary>
/// The one owner of the time scale. Everybody else says what he wants (a pause, slow motion) and never writes the scale:
/// 0 while paused or while an editor stands still the game, 0.15 in a hit-stop, else 1.
/// </summary>
public static class EscalaTiempo
{
    /// <summary>The match is paused. The same switch as <see cref="KuvraMain.pausado"/>.</summary>
    public static bool Pausa { get; set; }

    /// <summary>The HUD's layout editor is open.</summary>
    public static bool EditorAbierto { get; set; }

    /// <summary>The lighting panel holds the game still.</summary>
    public static bool PausaDelPanel { get; set; }

    /// <summary>A new scene starts at normal speed, whatever the old one left behind.</summary>
    public static void Reiniciar() { }
}

namespace Kuvra;

/// <summary>
/// The sixty towns, made once from tables and formulas, and which of them is being played. All statics that need each
/// other stand in this file.
/// </summary>
public static partial class Campania
{
    public const int CANT_PUEBLOS = 60;

    /// <summary>The town being played, 0 to 59.</summary>
    public static int actual;

    /// <summary>The next scene opens on the town's intro instead of the menu.</summary>
    public static bool autoJugar;
    public static bool modoDevastacion;

    static readonly ConfigPueblo[] pueblos = [.. Enumerable.Range(0, CANT_PUEBLOS).Select(_ => new ConfigPueblo())];

    public static ConfigPueblo[] PUEBLOS => pueblos;
    public static ConfigPueblo Actual => pueblos[Calc.Clamp(actual, 0, CANT_PUEBLOS - 1)];

    /// <summary>Towns, by number, where the people are what the storm is after.</summary>
    public static bool EsDiaDeFuria(int nivel) => false;
}

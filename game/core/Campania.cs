namespace Kuvra;

/// <summary>
/// The sixty towns, made once from a few tables and formulas, and which of them is being played. Only the state below
/// changes; it survives scene reloads.
/// </summary>
public static partial class Campania
{
    public const int CANT_PUEBLOS = 60;

    /// <summary>The town being played, 0 to 59. Its number, which players read, is one more.</summary>
    public static int actual;

    /// <summary>The next scene opens on the town's intro instead of the menu.</summary>
    public static bool autoJugar;
    public static bool modoDevastacion;

    static readonly ConfigPueblo[] pueblos;

    // The tables of all files are filled before this runs: field initialisers come before the constructor's body.
    static Campania() => pueblos = Generar();

    public static ConfigPueblo[] PUEBLOS { get { AsegurarTextos(); return pueblos; } }

    /// <summary>The town being played, or the record of the devastation tour.</summary>
    public static ConfigPueblo Actual
    {
        get
        {
            AsegurarTextos();
            return modoDevastacion ? DEVASTACION : pueblos[Calc.Clamp(actual, 0, CANT_PUEBLOS - 1)];
        }
    }

    public static bool EsElUltimo => actual == CANT_PUEBLOS - 1;

    // ── the goal of the town being played; the tour has none ────────────────
    public static bool ObjetivoCumplido(KuvraMain m) => !modoDevastacion && Actual.meta.Cumplida(m);
    public static int EvaluarEstrellas(KuvraMain m) => modoDevastacion || !m.objetivoCumplido ? 0 : Actual.meta.Estrellas(m);

    /// <summary>Towns, by number, where the people are what the storm is after.</summary>
    public static bool EsDiaDeFuria(int nivel) => En(nivel, NIV_PERSONAS);

    public static bool En(int n, int[] arr) => Array.IndexOf(arr, n) >= 0;
}

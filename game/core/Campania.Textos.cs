namespace Kuvra;

// Every line that a town shows, in the current language.
public static partial class Campania
{
    public static void AsegurarTextos() { }

    /// <summary>Thousands with a point: 10.500.</summary>
    public static string Miles(int n) => n.ToString("N0").Replace(',', '.');
    public static string NombreItem(string tipo, int cant) => "";
    public static string PluralMayus(string tipo, int cant) => "";
    public static string ExplicacionDe(ConfigPueblo c) => "";
    public static string ProgresoTexto(KuvraMain m) => "";
}

namespace Kuvra;

// Whatever a town asks the storm to swallow must exist.
public static partial class GeneradorPueblo
{
    public static void GarantizarMinimos(Node mundo, int radio) { }
    public static int MinimoDeCuota(string tipo, int radio) => 0;
    public static void GarantizarCuota(Node mundo, int radio) { }
    public static void CrearPropDeCuota(string? tipo, Node mundo, int i) { }
    public static bool PideTipoObjetivo(string tipo) => false;
    public static Vector3 PuntoVereda1() => default;
    public static Vector3 PuntoFondo1() => default;
    public static Vector3 PuntoVerde(bool soloSuelo, float margen) => default;
    public static Vector3 PuntoManzana() => default;
    public static Vector3 PuntoCuotaGrande(bool soloSuelo, float margen) => default;
    public static Vector3 PuntoCuotaChico() => default;
    public static Vector3 PuntoAgua(int i) => default;
    public static void PosteDeRelleno(Node mundo, int i) { }
}

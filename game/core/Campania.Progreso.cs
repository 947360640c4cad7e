namespace Kuvra;

// What the player has reached, kept in the preferences.
public static partial class Campania
{
    public static int Estrellas(int i) => 0;
    public static void GuardarEstrellas(int i, int n) { }
    public static int Record(int i) => 0;
    public static bool GuardarRecord(int i, int pts) => false;
    public static int EstrellasTotales() => 0;
    public static bool Desbloqueado(int i) => i == 0;
    public static int SiguientePendiente() => 0;

    /// <summary>0 never taken, 1 taken, 2 lost to the rival.</summary>
    public static int Botin(int i) => 0;
    public static void GuardarBotin(int i, int estado, bool save) { }

    static readonly List<string> cartas = [];
    public static List<string> Cartas() => cartas;
    public static bool AgregarCarta(string? id) => false;
    public static void ReemplazarCarta(int idx, string? id) { }
    public static void ConsumirCarta(string? id) { }
    public static string CartaComprada => "";
    public static void MarcarCompra(string id) { }

    public static int RecordDevastacion() => 0;
    public static int RecordPueblos() => 0;
    public static bool GuardarRecordDevastacion(int pts) => false;
    public static bool GuardarRecordPueblos(int n) => false;

    public static bool ObjetivoCumplido(KuvraMain m) => false;
    public static int EvaluarEstrellas(KuvraMain m) => 0;
}

namespace Kuvra;

// Which towns hide a golden loot, and what it is.
public static partial class Campania
{
    public static bool TieneBotinBase(int i) => false;
    public static bool TieneBotin(int i) => false;
    public static int PerfilBotin(int i) => 0;
    public static string TipoBotin(int i) => "";
    public static string TipoBotinAlternativo(int i) => "";
    public static string NombreBotin(int i) => "";
    public static int ClaseBotinDe(int i) => 3;
}

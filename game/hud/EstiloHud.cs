namespace Kuvra;

/// <summary>Colours of single HUD elements that a file may replace.</summary>
public static partial class EstiloHud
{
    public static bool FondoVisible(string id) => true;
    public static Color Fondo(string id, Color def) => def;
    public static Color Fondo2(string id, Color def) => def;
    public static Color Texto(string id, Color def) => def;
    public static Color Acento(string id, Color def) => def;
    public static void CargarSiHaceFalta() { }
    public static void Guardar() { }
}

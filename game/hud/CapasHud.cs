namespace Kuvra;

/// <summary>Decorative layers from a file, behind or in front of the play HUD.</summary>
public static partial class CapasHud
{
    public static float AnchoV = 1920f;
    public static int Seleccion = -1;

    public static void Layout(bool esVertical, bool apaisadoMovil) { }
    public static void Dibujar(bool deFrente) { }
    public static void CargarSiHaceFalta() { }
    public static void Guardar() { }
}

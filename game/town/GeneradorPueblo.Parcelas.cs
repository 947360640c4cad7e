namespace Kuvra;

// Plots, fences and free places.
public static partial class GeneradorPueblo
{
    public static void EncajarEdificioEnParcela(Node ed, Node manzana, float sx, float sz) { }
    public static void PatioCentroDisenado(Node m) { }
    public static void LimiteParcela(Node padre, bool rural) { }
    public static void Cerco(Node m) { }
    public static void GrupoAnimales(Node padre, Vector3 centro, bool ovejas, int n) { }
    public static Vector3 PosicionLibre() => default;
    public static void ReiniciarPlantillas() { }
}

namespace Kuvra;

/// <summary>The player's coins, and everything for the storm to wear.</summary>
public static class Skins
{
    public const int CAT_COLOR = 0, CAT_OJOS = 1, CAT_SOMBRERO = 2, CAT_ESTELA = 3, CAT_ACCESORIO = 4, CATS = 5;

    public readonly record struct Opcion(string clave, int precio, Color a, Color b, string precioTxt)
    {
        public string nombre => clave;
    }

    public static readonly Opcion[] COLORES = [], OJOS = [], SOMBREROS = [], ESTELAS = [], ACCESORIOS = [];

    public static Opcion[] Opciones(int cat) => COLORES;
    public static int Monedas() => 0;
    public static void GanarMonedas(int n) { }
    public static bool GastarMonedas(int n) => false;
    public static bool Poseida(int cat, int idx) => idx == 0;
    public static int Equipado(int cat) => 0;
    public static void Equipar(int cat, int idx) { }
    public static bool Comprar(int cat, int idx) => false;
}

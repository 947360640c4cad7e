namespace Kuvra;

// Landscape around the town square: river, hills and waterfalls.
public static partial class GeneradorPueblo
{
    public static void ConstruirCinturon(Node mundo) { }
    public static void AguaPaisajeLowPoly(Node mundo) { }
    public static void AnilloCuadrado(Node padre, string nombre, float rInt, float rExt, float y, float grosor, Material mat) { }
    public static void AnilloAgua(Node padre, float rInt, float rExt, float y) { }
}

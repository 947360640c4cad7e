namespace Kuvra;

public static partial class GeneradorPueblo
{
    public static void LuzPuntual(Node padre, bool soloTarde, Vector3 posLocal, Color col, float rango, float intensidad) { }
    public static void Farol(Node padre, Vector3 pos, bool conLuz) { }
}

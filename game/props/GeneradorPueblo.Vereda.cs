namespace Kuvra;

// What stands about on pavements and plots: telephone box, bus shelter, container, crates, billboard, clothesline.
public static partial class GeneradorPueblo
{
    public static void Cabina(Node padre, Vector3 pos) { }
    public static void ParadaColectivo(Node padre, Vector3 pos, float rotY) { }
    public static void Contenedor(Node padre, Vector3 pos, float rotY) { }
    public static void Cajones(Node padre, Vector3 pos) { }
    public static void Valla(Node padre, Vector3 pos, float rotY) { }
    public static void Tendedero(Node padre, Vector3 pos, float rotY) { }
    static void CajonFruta(Bloques b, Color fruta) { }
}

namespace Kuvra;

/// <summary>Water surfaces. Green of the vertex colour: 0 at the bank, 1 in open water.</summary>
public static class AguaMallas
{
    public static Mesh Rio(float rInt, float rExt, float y, float paso, int cortes, float metrosPorRep) => new("RioAgua");
    public static Mesh TilesAgua(bool[,] mapa, int nx, int nz, Vector3 origen, float tam, float y, int sub) => new("LagoAgua");
    public static float OrillaEnPunto(bool[,] mapa, int[,] dist, int nx, int nz, Vector3 origen, float tam, float px, float pz) => 1f;
    public static Mesh Pano(Vector3 centro, float lado, float y, int sub) => new("PanoAgua");
    public static Mesh Tira(Vector3 a, Vector3 b, Vector3 lateral, float ancho, int segLargo, int segAncho, float metrosPorRep) => new("TiraAgua");
    public static void Configurar(Material? m, bool esRio) { }
}

namespace Kuvra;

// The lake of a coast town with beach, promenade, reeds and docks.
public static partial class GeneradorPueblo
{
    static void TrazarLago() { }
    public static bool ConstruirLago(Node mundo, Material matAgua) => false;
    public static Mesh MallaTiles(bool[,] mapa, int nx, int nz, Vector3 origen, float tam, float y, float uvMetros) => new();
    public static bool[,] Dilatar(bool[,] a, int nx, int nz) => new bool[nx, nz];
    public static Node PiezaTiles(string nombre, Node padre, Mesh malla, Material mat) => new(nombre, padre);
    public static void LabioLagoAlCanal(Node raiz, bool[,] agua, int nx, int nz, Vector3 origen) { }
    public static void Juncos(Node padre, Vector3 pos) { }
    public static void Muelle(Node padre, Vector3 pos, bool ejeX) { }
    public static void Banco(Node padre, Vector3 pos, float rotY) => KuvraLowPoly.Bench(padre, pos, rotY);
}

namespace Kuvra;

// Where is water?
public static partial class GeneradorPueblo
{
    /// <summary>Cells of 2 m that are lake; none in a town without one, and then the other three mean nothing.</summary>
    public static bool[,]? mascaraAgua;
    public static Vector3 origenAgua;
    public static int mascaraNx, mascaraNz;

    public static void LimpiarMascaraAgua() => mascaraAgua = null;
    public static bool EsAguaEnMundo(float x, float z) => false;
    public static bool EsAguaCelda(int gx, int gz) => false;
    public static bool EsAguaTotal(float x, float z) => false;
    public static bool CascoEnAgua(Vector3 p, float rotY, float largo, float manga) => false;
    public static bool CercaDeMuelle(Vector3 p, float r) => false;
    public static bool AguaOcupada(Vector3 mundo, float dist) => false;
    public static void QuitarOcupado(Vector3 p) { }

    public static bool BuscarAguaLibre(float largo, float manga, float separacion, LocalRandom rnd, out Vector3 pos, out float rot)
    {
        pos = default;
        rot = 0f;
        return false;
    }
}

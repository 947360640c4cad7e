namespace Kuvra;

public static partial class KuvraLowPoly
{
    /// <summary>Which triangles of the landscape lie under a spot.</summary>
    public sealed class IndiceTerreno
    {
        public int[] tris = [];
        public float minX, minZ, paso;
        public int nx, nz;
        public int[]?[] celdas = [];
    }

    public static IndiceTerreno? indiceTerreno;

    public static void Landscape(Node parent, float halfSize, int seed, int variante, bool vegetacion) { }
    public static float HeightOnLandscape(Vector3[] v, int[] t, float x, float z) => 0f;
    public static IndiceTerreno Indice(Vector3[] v, int[] t) => indiceTerreno ??= new();
    public static float ApoyoEnLadera(Vector3[] v, int[] t, float x, float z, float esc) => 0f;
}

namespace Kuvra;

public static partial class KuvraLowPoly
{
    /// <summary>Trees on the slopes, gathered by direction from the town and merged into one mesh for each.</summary>
    public sealed class BosqueFondo
    {
        public readonly List<(Mesh mesh, int submesh, Matrix4x4 place)>[] grupos = new List<(Mesh, int, Matrix4x4)>[8];

        public BosqueFondo()
        {
            for (int i = 0; i < grupos.Length; i++) grupos[i] = new(128);
        }

        public void Plantar(Node raiz, Vector3 pos, int species, int seed, float scale) { }
        public void Hornear(Node raiz, string nombre, bool sombra) { }
    }
}

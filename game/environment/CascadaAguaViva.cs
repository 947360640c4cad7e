namespace Kuvra;

/// <summary>The parts of a waterfall: sheets, their material, spray and mist.</summary>
public static class CascadaAguaViva
{
    public static Texture TexVetas() => Texture.White;
    public static float Hash(int x, int y, int s) => 0f;
    public static Material MatAgua(int semilla) => Fabrica.Transp(new(0.55f, 0.85f, 0.95f, 0.8f));
    public static void Rocio(Node? padre, Vector3 pos, float ancho, float fuerza, int semilla) { }

    /// <summary>Gathers the sheets of one waterfall into a mesh.</summary>
    public sealed class MallaCascada
    {
        public const float METROS_POR_REP = 8f;
        public readonly List<Vector3> v = [];
        public readonly List<Vector2> uv = [];
        public readonly List<Color> col = [];
        public readonly List<int> tri = [];

        /// <summary>A strip from a top to a bottom edge. Returns where the texture ends, for the next strip.</summary>
        public float Lamina(Vector3 aL, Vector3 aR, Vector3 bL, Vector3 bR, int segs, float uvIni, float alfaIni, float alfaFin, Vector3 frente, float comba) => uvIni;
        public Mesh Finish(string name) => new(name);
    }
}

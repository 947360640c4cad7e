namespace Kuvra;

// Small pieces of the town, put together from boxes, bars and prisms.
public static partial class GeneradorPueblo
{
    public static readonly Dictionary<string, Mesh> cacheBloques = [];

    /// <summary>Gathers shapes into one mesh. Colours are display colours; side faces fade a little towards their foot.</summary>
    public sealed class Bloques
    {
        public void Tile(int i) { }
        public void TileOff() { }
        public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color ca, Color cb, Color cc, Color cd) { }
        public void QuadCrudo(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color ca, Color cb, Color cc, Color cd) { }
        public void Tri(Vector3 a, Vector3 b, Vector3 c, Color col) { }
        public void Caja(Vector3 centro, Vector3 tam, Color col) { }
        public void Caja(Vector3 centro, Quaternion rot, Vector3 tam, Color col) { }
        public void Caja(Vector3 centro, Vector3 euler, Vector3 tam, Color col) { }
        public void Barra(Vector3 a, Vector3 b, float grosor, Color col) { }
        public void Prisma(int lados, Vector3 centroBase, Quaternion rot, float alto, float rBase, float rTope, Color col, float faseGrados) { }
        public Mesh Malla(string nombre) => new(nombre);
    }

    /// <summary>The mesh of a key, built the first time and kept for the run: the key must tell everything that shapes it.</summary>
    public static Mesh MallaBloques(string clave, Action<Bloques> armar) => new();

    public static Node PiezaBloques(string nombre, Node? padre, Vector3 pos, Vector3 euler, Mesh malla, Material mat, bool sombra)
    {
        var pieza = new Node(nombre, padre, pos) { LocalEuler = euler };
        pieza.Add<MeshDrawer>().With(malla, mat, sombra ? ShadowMode.On : ShadowMode.Off);
        return pieza;
    }

    /// <summary>A darker or lighter shade, opaque.</summary>
    public static Color Tono(Color c, float k) => new(c.R * k, c.G * k, c.B * k);
}

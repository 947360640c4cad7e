namespace Kuvra;

// How a prop gets its meshes: most of them lie at its origin, unturned.
public static partial class GeneradorPueblo
{
    internal static Node PiezaCentrada(string nombre, Node raiz, Mesh malla, Material material, bool sombra) =>
        PiezaBloques(nombre, raiz, Vector3.Zero, Vector3.Zero, malla, material, sombra);

    /// <summary>A block mesh that is built once for its key; it shows the atlas unless a material is given.</summary>
    static Node PiezaDeProp(Node raiz, string nombre, string clave, bool sombra, Action<Bloques> armar, Material? material = null) =>
        PiezaCentrada(nombre, raiz, MallaBloques(clave, armar), material ?? Fabrica.MatAtlas(), sombra);
}

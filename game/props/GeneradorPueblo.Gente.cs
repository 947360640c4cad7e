namespace Kuvra;

// Townspeople and animals.
public static partial class GeneradorPueblo
{
    public static readonly Color[] pielesVecino = [new(0.98f, 0.82f, 0.68f), new(0.85f, 0.62f, 0.45f), new(0.55f, 0.38f, 0.26f)];

    /// <summary>The block being built stands on a terrace.</summary>
    public static bool EnTerraza => terrazaActual > 0.01f;

    public static void Persona(Node padre, Vector3 pos, Color camisetaForzada) { }

    public static void Vaca(Node padre, Vector3 pos) { }
    public static void Oveja(Node padre, Vector3 pos) { }
    public static void Chancho(Node padre, Vector3 pos) { }
    public static void Paloma(Node padre, Vector3 pos) { }
    public static void Perro(Node padre, Vector3 pos) { }

    public static Template? ModeloAnimal(string tipo) => null;
    public static Node? InstanciarEncajado(Template? plantilla, Node? padre, float alturaObjetivo, float yBase, string nombre) => null;
    public static Node? EncajarModelo(Template? plantilla, Node? padre, float alto, float yBase, string nombre, Texture? textura) => null;
    public static void PonerCapa(Node t, int capa) { }
}

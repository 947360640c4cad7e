namespace Kuvra;

public sealed class PalomaNPC : Behaviour
{
    public bool volando;
    public Vector3 destino;
    public float pausa;
}

public sealed class BandadaNPC : Behaviour
{
    public Vector3 dir;
    public float vel, altura, fase;
    public readonly List<Node> alas = [];
    public static void CrearBandada(Node padre, float x, float y, float z) { }
}

public sealed class CondorNPC : Behaviour
{
    public float radio, angulo, vel, yBase, fase;
    public static void Crear(Node padre, int idx) { }
}

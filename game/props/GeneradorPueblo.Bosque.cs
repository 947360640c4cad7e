namespace Kuvra;

// Trees, forest and logging blocks, forest cabin.
public static partial class GeneradorPueblo
{
    public static void Arbol(Node padre, Vector3 pos)
    {
        int semilla = unchecked(Calc.Round(31f * pos.X + 17f * pos.Z) + semPueblo);
        KuvraLowPoly.Tree(padre, pos, (semilla & int.MaxValue) % 5, semilla, 0.85f);
    }

    public static void ManzanaBosque(Node padre, Vector3 centro, int semilla, bool denso) { }
    public static void ManzanaTala(Node padre, Vector3 centro, int semilla) { }
    public static void SueloBosque(Node raiz, int semilla) { }
    public static void Pino(Node padre, Vector3 pos, int semilla, bool sombra) { }
    public static void PortePino(int semilla, out float esc, out float altoP) => esc = altoP = 1f;
    public static void Cabania(Node padre, Vector3 pos, float rotY, int semilla) { }
    public static void HumoChimenea(Node casa, Vector3 boca) { }
}

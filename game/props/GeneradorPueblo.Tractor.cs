namespace Kuvra;

public static partial class GeneradorPueblo
{
    public static void Tractor(Node padre, Vector3 pos, float rotY, int semilla) => Tractor(padre, pos, rotY, semilla, false, 0);
    public static void Tractor(Node padre, Vector3 pos, float rotY, int semilla, bool rodante, int idx) { }
}

namespace Kuvra;

// Ponds, boats and the bridges between ponds.
public static partial class GeneradorPueblo
{
    public static Material? matAgua, matAguaFondo;

    public static void ConstruirAgua(Node mundo) { }
    public static void BotesDePaisaje(Node raiz) { }
    public static void PuenteCalle(Node mundo, Vector3 centro, bool calleEnX) { }
    public static void Bote(Node padre, Vector3 pos, float rotY) => Bote(padre, pos, rotY, contBotes++);
    public static void Veleros(Node mundo) { }
    public static void Velero(Node padre, Vector3 pos, float rotY, int variante) { }
    public static void AcomodarBotes(Node mundo) { }
}

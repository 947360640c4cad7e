namespace Kuvra;

// Houses, kiosk, tall buildings, statue, and the residential block that is laid out by hand.
public static partial class GeneradorPueblo
{
    public static void Casa(Node padre, Vector3 pos, float rotY, int semilla, float escala) { }
    public static void Casa(Node padre, Vector3 pos, float rotY, int semilla) => Casa(padre, pos, rotY, semilla, 1f);
    public static Node CasaCaida(Vector3 pos) => new("CasaMunicionCaida", null, pos);
    public static void ManzanaResidencialDisenada(Node padre, Vector3 centro, int semilla, bool borde) { }
    public static void Kiosco(Node padre, Vector3 pos, float rotY) { }
    public static void Edificio(Node padre, Vector3 pos, float alto) { }
    public static void Edificio(Node padre, Vector3 pos, float alto, int semilla, int idxColor) { }
    public static void Estatua(Node padre, Vector3 pos, int variante) { }
}

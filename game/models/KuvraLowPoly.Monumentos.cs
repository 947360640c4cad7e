namespace Kuvra;

// Fountain and statue.
public static partial class KuvraLowPoly
{
    public static Node FuenteLP(Node parent, Vector3 pos) => new("Fuente", parent, pos);
    public static Node EstatuaLP(Node parent, Vector3 pos, int variante) => new("Estatua", parent, pos);
    public static void SingFiguraEstatua(Geometry g, int clave, Color bronce, Color bronceOsc, Color piedra, Color piedraOsc) { }
    public static int SingClaveEstatua(int variante) => variante is >= 1 and <= 6 ? variante : -1;
}

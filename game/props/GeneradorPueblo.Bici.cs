namespace Kuvra;

// Leaning bicycle, and the small kit of faces and bars that it is made of.
public static partial class GeneradorPueblo
{
    public static Mesh? mallaRuedaBici, mallaCuadroBici;

    public static void BiciApoyada(Node padre, Vector3 pos, float rotY) { }
    public static void CaraMalla(List<Vector3> v, List<Vector3> n, List<Color> c, List<int> t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, Vector3 afuera, Color col) { }
    public static void BarraMalla(List<Vector3> v, List<Vector3> n, List<Color> c, List<int> t, Vector3 a, Vector3 b, float grosor, Color col) { }
    public static Mesh ArmarMalla(string nombre, List<Vector3> v, List<Vector3> n, List<Color> c, List<int> t) => new(nombre);
    public static Mesh MallaRuedaBici() => mallaRuedaBici ??= new("RuedaBici");
    public static Mesh MallaCuadroBici() => mallaCuadroBici ??= new("CuadroBici");
    public static Node PiezaMalla(string nombre, Node padre, Vector3 pos, Mesh malla, Material mat) => new(nombre, padre, pos);
}

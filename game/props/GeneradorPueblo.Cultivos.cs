namespace Kuvra;

// Crop rows and what lies beside dirt roads.
public static partial class GeneradorPueblo
{
    public static Mesh MallaMaiz(int variante) => new("maiz_v1_" + variante);
    public static Mesh MallaGirasol(int variante) => new("girasol_v1_" + variante);
    public static void EscombrosRurales(Node mundo, float anchoVial) { }
}

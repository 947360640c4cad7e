namespace Kuvra;

// The golden object that a town hides.
public static partial class GeneradorPueblo
{
    public static void ElegirBotin(Node mundo) { }
    public static Template? ModeloBotin(string? clave) => null;
    public static Succionable? MasCercanoAlCentro(IReadOnlyList<Succionable> todos, string tipo) => null;
}

namespace Kuvra;

// Lawn, horizon, haze and distant mountains.
public static partial class GeneradorPueblo
{
    static readonly Dictionary<int, Mesh> cachePradera = [];

    public static Mesh MallaPradera(float lado) => new();
}

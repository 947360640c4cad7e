namespace Kuvra;

/// <summary>Ways through the town for those who drive: a coarse grid and a search over it.</summary>
public static partial class RutaPueblo
{
    /// <summary>Nothing stands between the two points.</summary>
    public static bool Despejado(Vector3 a, Vector3 b) => true;

    /// <summary>Fills <paramref name="salida"/> with the points to drive to, the goal last. False: there is no way, or none is needed.</summary>
    public static bool Camino(Vector3 desde, Vector3 hasta, List<Vector3> salida)
    {
        salida.Clear();
        return false;
    }
}

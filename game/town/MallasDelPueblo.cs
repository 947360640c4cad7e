namespace Kuvra;

/// <summary>
/// Meshes that follow from the seed or the size of a town: landscape, track, flowers. They go with the town, or the endless
/// tour would fill any memory. What the very next town asks for again is handed on, so a retry and a stop of the tour build less.
/// Models that all towns share are kept for the run, by <see cref="KuvraLowPoly.Cached"/> and <see cref="GeneradorPueblo.MallaBloques"/>.
/// </summary>
public static class MallasDelPueblo
{
    static Dictionary<string, Mesh> deEste = [], delAnterior = [];

    /// <summary>A town is about to be built.</summary>
    public static void Empezar()
    {
        (delAnterior, deEste) = (deEste, delAnterior);
        deEste.Clear();
    }

    /// <summary>It stands: what it has not taken over from the last one is let go.</summary>
    public static void SoltarSobrantes() => delAnterior.Clear();

    /// <param name="clave">Holds everything that shapes the mesh.</param>
    public static Mesh Pedir(string clave, Func<Mesh> armar)
    {
        if (!deEste.TryGetValue(clave, out Mesh? malla)) delAnterior.TryGetValue(clave, out malla);
        return deEste[clave] = malla.Alive() ? malla : armar();
    }

    public static Mesh LowPoly(string clave, Action<KuvraLowPoly.Geometry> armar) =>
        Pedir(clave, () => KuvraLowPoly.Armar(clave, armar));

    public static Mesh DeBloques(string clave, Action<GeneradorPueblo.Bloques> armar) =>
        Pedir(clave, () => GeneradorPueblo.ArmarBloques(clave, armar));
}

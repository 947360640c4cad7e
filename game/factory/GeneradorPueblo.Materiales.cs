namespace Kuvra;

// The shared materials that builders all over the town ask for.
public static partial class GeneradorPueblo
{
    static readonly Dictionary<int, Material> cacheAtlasTinte = [];

    /// <summary>Plain white, for meshes that bring their own colours. Shared: never change it.</summary>
    public static Material MatVC() => Fabrica.Lit(Color.White);

    /// <summary>The atlas in one colour; its alpha does not count. Shared: never change it.</summary>
    public static Material MatAtlasTinte(Color c)
    {
        int clave = Byte(c.R) << 16 | Byte(c.G) << 8 | Byte(c.B);
        if (cacheAtlasTinte.TryGetValue(clave, out Material? m) && m.Alive()) return m;
        return cacheAtlasTinte[clave] = new(Fabrica.MatAtlas()) { BaseColor = c.WithAlpha(1f) };
        static int Byte(float x) => Calc.Round(255f * Calc.Clamp01(x));
    }
}

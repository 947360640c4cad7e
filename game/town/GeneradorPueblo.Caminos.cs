namespace Kuvra;

// Street pieces of the model catalogue, and the relief of dirt roads.
public static partial class GeneradorPueblo
{
    static readonly Dictionary<string, Material[]> matsModulo = [];

    public static bool CalleAsfaltoBlender(Node mundo, float c, bool horizontal, bool cruzaLago, Func<float, float, bool> enLago) => false;
    public static bool CaminoTierraBlender(Node mundo, float c, bool horizontal, bool cruzaLago, Func<float, float, bool> enLago) => false;
    public static void DetallarCaminoTierra(Node parent, float axis, bool horizontal, float width) { }
}

namespace Kuvra;

// The ring road around a town with blocks.
public static partial class GeneradorPueblo
{
    /// <summary>From the centre of the town to the centre line of the ring road.</summary>
    public static float RadioCircunvalacion => MITAD + 6f;

    public static void ConstruirCircunvalacion(Node parent) { }
    public static void TramoSegmentado(Node parent, Vector3 a, Vector3 b, float ancho, Color tint, bool alLargoDeX) { }
    public static void TramoCircunvalacion(Node parent, Vector3 pos, float x, float z, Color tint) { }
    public static bool SobreLago(float x, float z) => UsaLago && EsAguaEnMundo(x, z);
}

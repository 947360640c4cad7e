namespace Kuvra;

/// <summary>What the power cards add to the storm's looks.</summary>
public partial class Tornado
{
    public readonly HashSet<string> rigsActivos = [];
    public LineDrawer? anilloIman;
    public Node? nubeRayos, boltRayos, burbujaEscudo;
    public float boltTimer;

    public void AplicarVisualPoder(string? id) { }
}

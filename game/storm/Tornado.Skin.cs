namespace Kuvra;

/// <summary>The equipped or tried-on skin on the storm.</summary>
public partial class Tornado
{
    /// <summary>The two colours of the storm's energy.</summary>
    public Color estelaA = new(0.05f, 0.8f, 1f), estelaB = new(1f, 0.06f, 0.6f);

    public Node? sombrero, accesorio;
    public int sombreroIdxActual = -1, accesorioIdxActual = -1;

    public void AplicarSkin() { }
    public void AplicarSkin(int idxColor, int idxOjos, int idxSombrero, int idxEstela, int idxAccesorio) { }
    public void ChispasDeProbador() { }
    public Node? ConstruirSombrero(int idx) => null;
    public Node? ConstruirAccesorio(int idx) => null;
}

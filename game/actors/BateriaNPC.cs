namespace Kuvra;

/// <summary>A gun that aims at the storm.</summary>
public partial class BateriaNPC : Behaviour
{
    public static readonly List<BateriaNPC> Todas = [];

    /// <summary>It is being swallowed.</summary>
    public bool EnDestruccion => false;
    public static Node Construir(Node? padre, Vector3 pos) => new("Bateria", padre, pos);
}

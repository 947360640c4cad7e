namespace Kuvra;

/// <summary>Pulls the train round the town.</summary>
public partial class TrenNPC : Behaviour
{
    /// <summary>The locomotive first, then the wagons.</summary>
    public Node[] coches = [];
    public float perimetro = 1000f;     // metres of track
    public float vel = 13f;
}

namespace Kuvra;

/// <summary>Sends one plane after the other across the sky.</summary>
public partial class AvionSpawner : Behaviour;

public partial class AvionNPC : Behaviour
{
    public static Node Crear(Node? padre) => new("Avion", padre);
}

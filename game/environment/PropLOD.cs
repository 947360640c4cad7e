namespace Kuvra;

/// <summary>Shows a thing only within a distance from the camera.</summary>
public sealed class PropLOD : Behaviour
{
    public float distancia = 70f;
    public bool visible = true;

    public static void Poner(Node? go, float distancia)
    {
        if (go.Alive()) go.Add<PropLOD>().distancia = distancia;
    }
}

/// <summary>Lets an emitter rest while the storm is far away.</summary>
public sealed class EmisorLejanoLOD : Behaviour
{
}

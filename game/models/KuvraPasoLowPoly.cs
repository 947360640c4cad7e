namespace Kuvra;

/// <summary>Swings a person's arms and legs by the way that the person really went.</summary>
public sealed class KuvraPasoLowPoly : Behaviour
{
    public readonly Node?[] limbs = new Node?[4];
    public Vector3 last;
    public float phase;
}

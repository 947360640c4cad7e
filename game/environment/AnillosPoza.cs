namespace Kuvra;

/// <summary>Rings that widen on a pool.</summary>
public sealed class AnillosPoza : Behaviour
{
    public static AnillosPoza? Crear(Node? padre, Vector3 centro, Quaternion rot, float rMin, float rMax, int n, int semilla) => null;
}

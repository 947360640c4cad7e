namespace Kuvra;

/// <summary>Foam and vapour that dance at the foot of a waterfall.</summary>
public sealed class EspumaCascada : Behaviour
{
    public static EspumaCascada? Crear(Node? padre, Vector3 posBase, Vector3 posLabio, int hc, Material? chorroA, Material? chorroB) => null;
}

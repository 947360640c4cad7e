namespace Kuvra;

/// <summary>Lets the light on its node pulse.</summary>
public sealed class LuzLatido : Behaviour
{
    public float amplitud = 0.35f;   // share of the brightness
    public float hz = 1.4f;
}

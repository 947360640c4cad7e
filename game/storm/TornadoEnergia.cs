namespace Kuvra;

/// <summary>Coloured ribbons, glowing mist and light round the storm.</summary>
public sealed class TornadoEnergia : Behaviour
{
    public Tornado? tornado;
}

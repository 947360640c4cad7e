namespace Kuvra;

/// <summary>Rings on the ground under what the storm still needs to grow.</summary>
public sealed class MarcadorAyuda : Behaviour
{
}

namespace Kuvra;

/// <summary>Owns the window round the storm that surface shaders could cut open. It stays shut.</summary>
public sealed class VisibilidadJugador : Behaviour
{
}

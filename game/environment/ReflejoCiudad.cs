namespace Kuvra;

/// <summary>Captures the finished town once for glass, metal and wet road.</summary>
public sealed class ReflejoCiudad : Behaviour
{
}

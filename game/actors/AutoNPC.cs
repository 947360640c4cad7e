namespace Kuvra;

/// <summary>A car, bus or rolling tractor: drives its lap, flees from storms, can be blown over.</summary>
public partial class AutoNPC : Behaviour
{
    /// <summary>A bus. The builder sets it before <see cref="Inicializar"/>.</summary>
    public bool esColectivo;

    /// <summary>The part that a storm can swallow.</summary>
    public Succionable? Succ => null;

    /// <summary>Puts vehicle number i on its street: draws its speed, then its place.</summary>
    public void Inicializar(int i) { }
    public void VolcarPorViento() { }
}

namespace Kuvra;

// What a swallow is worth: every rule of it in one order.
public partial class KuvraMain
{
    /// <summary>An object reached the end of its spiral, whichever storm took it.</summary>
    public void Tragado(Succionable s) { }

    public void DarTiempoExtra(float seg, string txt) { }
    public void ActivarAncestral() { }
}

namespace Kuvra;

// The devastation tour: waves, batteries, bands of bosses, and the change of town in place.
public partial class KuvraMain
{
    public bool EnMudanza => mudanzaT > 0f;
    public bool TreguaDeJefes => false;
    public int BateriasVivas => 0;
    public float MultPeligro => 1f;

    public void IniciarMudanza(bool porLosJefes) { }
}

namespace Kuvra;

// The party after the last town.
public partial class KuvraMain
{
    public void IniciarFinDeFiesta() { }
    public void ActualizarFinDeFiesta() { }
}

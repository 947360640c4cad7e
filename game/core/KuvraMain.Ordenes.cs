namespace Kuvra;

// What a player orders from buttons and keys: another town, a retry, the menu, the tour.
public partial class KuvraMain
{
    public void ElegirPueblo(int i) { }
    public void PedirIniciarNivel() { }
    public void Reintentar() { }
    public void IrAlMenu() { }
    public void IniciarDevastacion() { }
}

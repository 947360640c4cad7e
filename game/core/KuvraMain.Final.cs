namespace Kuvra;

// How a match ends: victory, defeat, stars, coins, records, rank.
public partial class KuvraMain
{
    public void Finalizar() { }
    public void Derrotar() { }
    public void IniciarVictoria() { }
    public string Rango() => "";
    public int BaseDeRango() => 300;
    public bool LeGanoAlPampero => !rival.Alive() || rival.puntos < puntos;
}

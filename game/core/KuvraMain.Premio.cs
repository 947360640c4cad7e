namespace Kuvra;

// Power cards as a reward for three stars, and the pack that coins buy.
public partial class KuvraMain
{
    public const int PRECIO_SOBRE = 500;      // coins

    public bool PremioPendiente => premioActivo && !premioResuelto;
    public bool PremioEnPantalla => PremioPendiente && premioAbierto;
    public static bool PuedeComprarSobre => false;

    public void AbrirPremio() { }
    public void ElegirPoder(int idx) { }
    public void ReemplazarCartaPremio(int slot) { }
    public void RechazarPremio() { }
    public void VolverAlPremio() { }
    public bool ComprarSobre() => false;
}

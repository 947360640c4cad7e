namespace Kuvra;

// One small side mission at a time.
public partial class KuvraMain
{
    public enum TipoMision { AspirarTipo, Combo, Rafaga, Volcar, ClaseGrande, Soplar }

    public struct Mision
    {
        public TipoMision tipo;
        public string? objetoTipo;
        public int cantidad;
        public string clave;
        public string texto;
    }

    /// <summary>The blow overturned a vehicle.</summary>
    public void NotificarVuelco() => vuelcos++;
}

namespace Kuvra;

/// <summary>Lets houses grow back during a boss fight, where swallowed ones stood: nobody runs out of ammunition.</summary>
public partial class RebrotePueblo : Behaviour
{
    public static RebrotePueblo? I;

    public static void Crear() { }
    public static void Registrar(Vector3 pos) { }
    public static void Limpiar() { }
    public void Brotar(KuvraMain m, Vector3 pos) { }
}

/// <summary>A house on its way out of the ground.</summary>
public partial class CasaBrote : Behaviour;

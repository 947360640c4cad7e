namespace Kuvra;

/// <summary>Switches the three lamps of a traffic light.</summary>
public partial class SemaforoCiclo : Behaviour
{
    /// <param name="luces">Lamp 0 at the top.</param>
    /// <param name="matOn">Lit, by lamp.</param>
    /// <param name="matOff">Dark, by lamp.</param>
    /// <param name="fase">0 to 9: where in the cycle it begins.</param>
    public void Configurar(MeshDrawer[] luces, Material[] matOn, Material[] matOff, float fase) { }
}

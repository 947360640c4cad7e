namespace Kuvra;

/// <summary>Moves the textures of the waters that register here.</summary>
public sealed class AguaViva : Behaviour
{
    public static void Limpiar() { }
    public static void Registrar(Material? m, Vector2 vel, float fase) { }
}

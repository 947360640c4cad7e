namespace Kuvra;

/// <summary>Light things lean when the storm passes and sway in a breeze; dust circles the storm's foot.</summary>
public sealed class VientoMundo : Behaviour
{
    public static VientoMundo? instancia;

    /// <summary>Called once when the program starts: makes the wind in this scene and in every later one.</summary>
    public static void Arrancar() { }
    public static void Crear() { }

    /// <summary>A town was replaced without a reload: look for its props.</summary>
    public static void PedirEscaneo() { }
    public static bool Flexible(string? tipo, out float flex, out float meceo) { flex = meceo = 0f; return false; }
}

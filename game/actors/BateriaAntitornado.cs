namespace Kuvra;

/// <summary>All anti-storm batteries at once, for those who build, count or clear them.</summary>
public static class BateriaAntitornado
{
    public static Node Crear(Node? padre, Vector3 pos) => BateriaNPC.Construir(padre, pos);

    /// <summary>Those not being swallowed.</summary>
    public static int Vivas => 0;

    /// <summary>Batteries and shells in flight.</summary>
    public static void LimpiarTodas() { }
}

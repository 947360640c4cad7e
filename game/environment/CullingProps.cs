namespace Kuvra;

/// <summary>Hides small things that are far from the camera.</summary>
public sealed class CullingProps : Behaviour
{
    public static bool CULLING_ACTIVO = true, MEDIDOR;
    public static CullingProps? instancia;
    public static void RegistrarPueblo(Node? mundo) { }
}

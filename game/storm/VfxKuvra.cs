namespace Kuvra;

/// <summary>Ready-made bursts of particles by name; ten live at most.</summary>
public static class VfxKuvra
{
    public static void Soltar(string nombre, Vector3 pos, float escala, float vida) { }
}

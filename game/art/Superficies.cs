namespace Kuvra;

/// <summary>Surface textures drawn in code, under the asset paths at which the factory looks for them.</summary>
public static class Superficies
{
    public static void Registrar() { }
}

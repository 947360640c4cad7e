namespace Kuvra;

/// <summary>Everything that we draw in code stands here under its asset path. A file at the same path replaces it.</summary>
public static class Arte
{
    public static void Registrar()
    {
        Efectos.Registrar();
    }
}

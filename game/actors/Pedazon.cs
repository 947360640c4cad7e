namespace Kuvra;

/// <summary>A lump of what was a house. Storms leave it behind, and the player can swallow it.</summary>
public static class Pedazon
{
    /// <param name="lado">Of the cube, metres.</param>
    public static Succionable Crear(Vector3 pos, float lado, int clase, int puntos)
    {
        Node n = Fabrica.Prim(Shape.Cube, "Pedazon", null, Fabrica.Lit(new(0.35f, 0.22f, 0.2f)), pos with { Y = lado / 2f },
            new(30f * Rng.Unit(), 360f * Rng.Unit(), 0f), new(lado));
        n.Tragable("Pedazon", clase, puntos);
        return n.Get<Succionable>()!;
    }
}

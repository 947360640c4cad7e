namespace Kuvra;

/// <summary>A lump of what was a house. Storms leave it behind, and the player can swallow it.</summary>
public static class Pedazon
{
    /// <summary>What of the house is still to be seen on it, in sides of the lump.</summary>
    static readonly (string nombre, Color color, Vector3 pos, Vector3 giro, Vector3 escala)[] RESTOS =
    [
        ("Pared", CasaMunicion.PARED,  new(0.3f, 0f, 0f),         new(0f, 0f, -6f),    new(0.5f, 0.8f, 1.06f)),
        ("Teja",  CasaMunicion.TEJA,   new(-0.12f, 0.45f, 0.06f), new(8f, 0f, 24f),    new(0.95f, 0.2f, 1.12f)),
        ("Viga",  CasaMunicion.MADERA, new(-0.2f, 0.3f, 0.1f),    new(38f, 25f, 0f),   new(0.13f, 0.13f, 1.7f)),
    ];

    /// <param name="lado">Of the lump, metres.</param>
    public static Succionable Crear(Vector3 pos, float lado, int clase, int puntos)
    {
        Node n = Fabrica.Prim(Shape.Cube, "Pedazon", null, Fabrica.Lit(new(0.35f, 0.22f, 0.2f)), pos with { Y = lado / 2f },
            new(30f * Rng.Unit(), 360f * Rng.Unit(), 0f), new(lado));
        foreach (var (nombre, color, donde, giro, escala) in RESTOS)
            Fabrica.CuboEdifSinSombra(nombre, n, Fabrica.Lit(color), donde, giro, escala);
        return n.Tragable("Pedazon", clase, puntos).Get<Succionable>()!;
    }
}

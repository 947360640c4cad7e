namespace Kuvra;

/// <summary>
/// Where the waterfalls stand: one on each side of the town, number n after n quarter turns. The hills make room for them
/// and the forest keeps clear of them by the same numbers.
/// </summary>
public static class LugarCascada
{
    public const int LADOS = 4;

    /// <summary>Metres from the middle of its side.</summary>
    /// <param name="mitad">Half the side of the town.</param>
    public static float Corrida(int n, float mitad) => mitad * (n % 2 == 0 ? 0.43f : -0.37f);

    /// <summary>Metres across the top of its rock.</summary>
    public static float AnchoRoca(int n) => n % 2 == 0 ? 18f : 20f;

    /// <summary>A spot of the ground as that waterfall sees it: x across, y away from the town's edge.</summary>
    public static Vector2 VistoDesde(int n, Vector2 p, float mitad)
    {
        Vector2 q = n switch { 0 => p, 1 => new(-p.Y, p.X), 2 => -p, _ => new(p.Y, -p.X) };
        return new(q.X - Corrida(n, mitad), q.Y - mitad);
    }
}

namespace Kuvra;

public static partial class KuvraLowPoly
{
    /// <summary>A tunnel mouth behind a short bridge, for a street that leaves town along +x.</summary>
    /// <param name="length">From the edge of town to the portal.</param>
    public static Mesh Tunnel(float length, float width, bool dirt, int variant) => Cached($"LP_tunel_excavado_v5_{length}_{width}_{dirt}_{variant}", g =>
    {
        Color piedra = new Color(0.62f, 0.55f, 0.47f) * (0.94f + 0.02f * variant), dovela = new(0.74f, 0.69f, 0.6f), oscuro = new(0.05f, 0.05f, 0.07f), baranda = new(0.45f, 0.34f, 0.24f);
        float s = width / 2f, cara = length - 0.5f;
        g.Surface = Superficie.Liso;
        for (int c = -1; c <= 1; c += 2)
        {
            g.Box(new(length / 2f, 0.1f, c * (s + 0.2f)), new(length, 0.36f, 0.4f), dovela);
            g.Box(new(length / 2f, 0.78f, c * (s + 0.2f)), new(length, 0.09f, 0.12f), baranda);
            for (float x = 0.6f; x < length - 0.3f; x += 2f) g.Box(new(x, 0.5f, c * (s + 0.2f)), new(0.12f, 0.56f, 0.12f), baranda);
        }
        for (float x = 1f; !dirt && x < length + 3f; x += 3.2f) g.Box(new(x, 0.07f, 0f), new(1.5f, 0.03f, 0.22f), new(0.9f, 0.88f, 0.72f));

        // Eight points from foot to foot; the face around them leans back above 6 m.
        ReadOnlySpan<Vector2> arco = [new(-1f, 0f), new(-1f, 0.55f), new(-0.82f, 0.82f), new(-0.35f, 1f), new(0.35f, 1f), new(0.82f, 0.82f), new(1f, 0.55f), new(1f, 0f)];
        float alto = 4.6f, borde = s + 3.4f, cumbre = 7.5f;
        Vector3 P(float y, float z, float x = 0f) => new(cara + x + 0.24f * MathF.Max(0f, y - 6f), y, z);
        for (int i = 0; i + 1 < arco.Length; i++)
        {
            float z0 = arco[i].X * s, y0 = arco[i].Y * alto, z1 = arco[i + 1].X * s, y1 = arco[i + 1].Y * alto;
            Vector3 a = P(y0, z0), b = P(y1, z1), fuera0 = Fuera(arco[i]), fuera1 = Fuera(arco[i + 1]);
            Cara(a, fuera0, fuera1, b, piedra);                                           // rock
            Cara(P(y0, z0, 5f), a, b, P(y1, z1, 5f), oscuro * 2f);                        // vault
            Vector3 medio = (a + b) / 2f;
            g.Box(medio - new Vector3(0.1f, 0f, 0f), new(0.5f, 0.5f, (b - a).Length() + 0.1f), dovela, Turn.Look(b - a, Vector3.UnitX, Quaternion.Identity));
        }
        g.Box(new(cara + 5.1f, alto / 2f, 0f), new(0.2f, alto, width), oscuro);

        Vector3 Fuera(Vector2 p) => P(p.Y > 0.9f ? cumbre : p.Y * cumbre, p.Y > 0.9f ? MathF.Sign(p.X) * 0.4f * borde : MathF.Sign(p.X) * borde);
        void Cara(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color col) { g.Quad(a, b, c, d, col); g.Quad(a, d, c, b, col); }
    });
}

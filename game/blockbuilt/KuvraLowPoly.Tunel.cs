namespace Kuvra;

public static partial class KuvraLowPoly
{
    /// <summary>The arch of a tunnel from foot to foot, in half widths of the road and heights of the opening.</summary>
    static readonly Vector2[] ARCO_TUNEL =
        [new(-1f, 0f), new(-1f, 0.55f), new(-0.82f, 0.82f), new(-0.35f, 1f), new(0.35f, 1f), new(0.82f, 0.82f), new(1f, 0.55f), new(1f, 0f)];

    /// <summary>A tunnel mouth behind a short bridge, for a street that leaves town along +x.</summary>
    /// <param name="length">From the edge of town to the portal.</param>
    public static Mesh Tunnel(float length, float width, bool dirt, int variant) =>
        Cached($"LP_tunel_excavado_v5_{length}_{width}_{dirt}_{variant}", g => ArmarTunel(g, length, width, dirt, variant));

    static void ArmarTunel(Geometry g, float largo, float ancho, bool tierra, int variante)
    {
        const float ALTO = 4.6f, CUMBRE = 7.5f, FONDO = 5f;   // of the opening, of the rock, and into it
        Color piedra = new Color(0.62f, 0.55f, 0.47f) * (0.94f + 0.02f * variante), dovela = new(0.74f, 0.69f, 0.6f);
        Color oscuro = new(0.05f, 0.05f, 0.07f), baranda = new(0.45f, 0.34f, 0.24f), raya = new(0.9f, 0.88f, 0.72f);
        float semi = ancho / 2f, portal = largo - 0.5f, borde = semi + 3.4f;

        g.Surface = Superficie.Liso;
        for (int lado = -1; lado <= 1; lado += 2)
        {
            float z = lado * (semi + 0.2f);
            //    centre                     size
            g.Box(new(largo / 2f, 0.1f, z),  new(largo, 0.36f, 0.4f),  dovela);    // kerb
            g.Box(new(largo / 2f, 0.78f, z), new(largo, 0.09f, 0.12f), baranda);   // handrail
            for (float x = 0.6f; x < largo - 0.3f; x += 2f)
                g.Box(new(x, 0.5f, z), new(0.12f, 0.56f, 0.12f), baranda);         // its posts
        }
        if (!tierra)
            for (float x = 1f; x < largo + 3f; x += 3.2f) g.Box(new(x, 0.07f, 0f), new(1.5f, 0.03f, 0.22f), raya);

        for (int i = 0; i + 1 < ARCO_TUNEL.Length; i++)
        {
            Vector2 desde = ARCO_TUNEL[i], hasta = ARCO_TUNEL[i + 1];
            Vector3 a = Arco(desde), b = Arco(hasta);
            DosCaras(a, Roca(desde), Roca(hasta), b, piedra);
            DosCaras(Arco(desde, FONDO), a, b, Arco(hasta, FONDO), oscuro * 2f);   // vault
            Quaternion giro = Turn.Look(b - a, Vector3.UnitX, Quaternion.Identity);
            g.Box((a + b) / 2f - new Vector3(0.1f, 0f, 0f), new(0.5f, 0.5f, (b - a).Length() + 0.1f), dovela, giro);
        }
        g.Box(new(portal + 5.1f, ALTO / 2f, 0f), new(0.2f, ALTO, ancho), oscuro);   // back wall

        // The face leans back above 6 m.
        Vector3 EnCara(float y, float z, float adentro = 0f) => new(portal + adentro + 0.24f * MathF.Max(0f, y - 6f), y, z);
        Vector3 Arco(Vector2 p, float adentro = 0f) => EnCara(p.Y * ALTO, p.X * semi, adentro);
        Vector3 Roca(Vector2 p) => p.Y > 0.9f ? EnCara(CUMBRE, MathF.Sign(p.X) * 0.4f * borde) : EnCara(p.Y * CUMBRE, MathF.Sign(p.X) * borde);

        void DosCaras(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color color)
        {
            g.Quad(a, b, c, d, color);
            g.Quad(a, d, c, b, color);
        }
    }
}

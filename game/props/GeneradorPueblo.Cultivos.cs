using static Kuvra.Trozo;

namespace Kuvra;

// Crop rows, and what lies beside dirt roads.
public static partial class GeneradorPueblo
{
    public static Mesh MallaMaiz(int variante) => MallaBloques("maiz_v1_" + variante, b => b.Poner(Serie(5, i => Serie(7, j =>
    {
        int c = 31 * i + 7 * j + 13 * variante;
        double x = 2 * j - 6 + c % 5 * 0.12, z = 2.6 * i - 5.2 + c % 3 * 0.15, h = 1.35 + c % 4 * 0.12;
        Color hoja = Rgb(0.4, 0.68, 0.3), grano = Rgb(0.96, 0.82, 0.3);
        return
        [
            Cubo(x, h / 2, z, 0.09, h, 0.09, Rgb(0.3, 0.56, 0.26)),
            Cubo(x + 0.16, 0.45 * h, z, 0.42, 0.06, 0.1, hoja, gz: -38),
            Cubo(x - 0.15, 0.62 * h, z + 0.02, 0.38, 0.06, 0.1, hoja, gz: 34),
            .. c % 3 == 0 ? (Trozo[])[] : [Cubo(x + 0.1, 0.55 * h, z - 0.06, 0.12, 0.3, 0.12, grano)],
            Cubo(x, h + 0.1, z, 0.06, 0.22, 0.06, Tono(grano, 0.85f)),
        ];
    }))));

    /// <summary>All heads face -z.</summary>
    public static Mesh MallaGirasol(int variante) => MallaBloques("girasol_v1_" + variante, b => b.Poner(Serie(4, i => Serie(6, j =>
    {
        int a = 17 * i + 11 * j + 29 * variante;
        double x = 2.3 * j - 5.5 + a % 5 * 0.14, z = 3.1 * i - 4.8 + a % 3 * 0.16, h = 1.05 + a % 4 * 0.14;
        return
        [
            Cubo(x, h / 2, z, 0.08, h, 0.08, Rgb(0.32, 0.58, 0.28)),
            Cubo(x + 0.14, 0.42 * h, z, 0.34, 0.06, 0.1, Rgb(0.42, 0.7, 0.32), gz: -30),
            Cubo(x, h + 0.16, z + 0.02, 0.4, 0.4, 0.1, Rgb(0.99, 0.8, 0.16)),
            Cubo(x, h + 0.16, z - 0.045, 0.22, 0.22, 0.05, Rgb(0.42, 0.28, 0.14)),
        ];
    }))));

    // ── roadside ────────────────────────────────────────────────────────────
    static readonly Color[] PASTOS_CAMINO =
        [Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.3f), Paleta.Menta, Paleta.Mix(Paleta.Menta, Paleta.Crema, 0.35f)];

    /// <summary>Grass on the verges, sticks and puddles on the road: one mesh for the whole town.</summary>
    public static void EscombrosRurales(Node mundo, float anchoVial)
    {
        if (CallesCoords.Count == 0) return;
        int total = 0;
        Mesh malla = MallasDelPueblo.DeBloques($"escombros_{semPueblo}_{Calc.Round(MITAD)}", b => total = ArmarEscombros(b, anchoVial));
        Log.Info($"[ESCOMBROS] piezas={total} verts={malla.VertexCount}");
        PiezaBloques("Escombros", mundo, Vector3.Zero, Vector3.Zero, malla, Fabrica.MatAtlas(), false);
    }

    static int ArmarEscombros(Bloques b, float ancho)
    {
        const float PASO_CAMINO = 1.4f, CENTRO = 15f;   // nothing lies near the plaza
        int total = 0;
        for (int pasada = 0; pasada < 2; pasada++)   // streets along x, then along z
            for (int n = 0; n < CallesCoords.Count; n++)
                for (float f = 4f - MITAD; f < MITAD - 4f; f += PASO_CAMINO)
                {
                    float c = CallesCoords[n];
                    int l = HashFlor(c * 3.3f + (pasada == 0 ? 1f : 1.7f) * f, c - 0.37f * f, n + 17 * pasada), m = l % 100;
                    if (m < 55) continue;
                    float u = (l / 100 % 1000 / 1000f - 0.5f) * ancho, o = f + (l / 7 % 100 / 100f - 0.5f) * 1.2f;
                    Vector3 p = EnCalle(pasada, o, c + u);
                    if ((MathF.Abs(p.X) < CENTRO && MathF.Abs(p.Z) < CENTRO) || EsAguaEnMundo(p.X, p.Z)) continue;

                    float medio = ancho / 2f, yaw = l % 36 * 10f;
                    bool banquina = MathF.Abs(u) > medio - 1.1f;
                    if (banquina || m >= 92)
                    {
                        if (banquina) p = EnCalle(pasada, o, c + (u < 0f ? -1f : 1f) * (medio - 0.35f - 0.25f * (l % 3)));
                        Pasto(b, p, yaw, l);
                    }
                    else if (m >= 90)
                    {
                        // Streets along x lie higher; the puddle has to stand out of them.
                        Vector3 q = EnCalle(pasada, o, c + ((l & 1) == 1 ? 0.2f : -0.2f) * ancho);
                        float largo = 0.9f + 0.25f * (l % 5), hondo = 0.45f + 0.12f * (l % 3);
                        b.Caja(new(q.X, pasada == 0 ? 0.039f : 0.026f, q.Z), pasada == 0 ? new(largo, 0.012f, hondo) : new Vector3(hondo, 0.012f, largo), new(0.3f, 0.3f, 0.28f));
                    }
                    else if (m >= 86) Rama(b, p, yaw / 2f + 90f * pasada, l);
                    else continue;
                    total++;
                }
        return total;
    }

    static Vector3 EnCalle(int pasada, float alo, float cruzado) => pasada == 0 ? new(alo, 0f, cruzado) : new(cruzado, 0f, alo);

    static void Pasto(Bloques b, Vector3 p, float yaw, int l)
    {
        Color color = PASTOS_CAMINO[l / 3 % 3];
        int hojas = l % 2 + 3;
        for (int j = 0; j < hojas; j++)
        {
            float a = yaw + j * 360f / hojas, alto = (l + 13 * j) % 9 * 0.03f + 0.22f, cae = (l + j) % 5 * 4f + 14f;
            float cos = Calc.Cos(a * Calc.RAD), sin = Calc.Sin(a * Calc.RAD);
            b.Caja(new(p.X + 0.07f * cos, alto / 2f + 0.02f, p.Z + 0.07f * sin), new Vector3(cae * sin, a, cae * cos), new(0.05f, alto, 0.09f), (j & 1) == 0 ? color : Tono(color, 1.12f));
        }
    }

    static void Rama(Bloques b, Vector3 p, float yaw, int l)
    {
        Color oscuro = new(0.42f, 0.3f, 0.2f), claro = new(0.56f, 0.42f, 0.28f);
        float largo = 0.45f + 0.09f * (l % 6);
        b.Caja(new(p.X, 0.045f, p.Z), new Vector3(0f, yaw, 0f), new(largo, 0.05f, 0.05f), (l & 1) == 0 ? oscuro : claro);
        b.Caja(new(p.X + 0.25f * largo * Calc.Cos(yaw * Calc.RAD), 0.04f, p.Z - 0.25f * largo * Calc.Sin(yaw * Calc.RAD)),
            new Vector3(0f, yaw + 35f, 0f), new(0.4f * largo, 0.04f, 0.04f), oscuro);
    }
}

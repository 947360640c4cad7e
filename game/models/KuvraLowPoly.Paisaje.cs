namespace Kuvra;

// The hills and mountains around the town square, and their boulders.
public static partial class KuvraLowPoly
{
    const int ANILLOS = 13, SEGMENTOS = 144;
    const int PRIMER_CORDON = 6, SEGUNDO_CORDON = 11;   // the rings with the peaks
    const float ESCARPADO = 0.72f;                      // a face whose normal rises less is bare rock

    /// <summary>Half side of each ring beyond the town square, metres.</summary>
    static readonly float[] SEPARACION = [18f, 24f, 27f, 36f, 44f, 56f, 68f, 96f, 112f, 124f, 136f, 160f, 190f];

    /// <summary>How far the slow waves lift and lower the rings, by region.</summary>
    static readonly float[] ONDULACION = [0.8f, 0.38f, 0.22f, 1.3f, 0.8f];

    static readonly Vector3 HACIA_EL_SOL = new(0.783f, 0.358f, 0.508f);
    static readonly Color BRUMA_LADERA = new(0.84f, 0.64f, 0.82f), NIEVE = new(0.99f, 0.96f, 0.97f), PASTO_SECO = new(0.74f, 0.74f, 0.48f);

    /// <summary>Builds the landscape, its boulders and, if asked for, its forests. A negative variant means the region of the current town.</summary>
    public static void Landscape(Node parent, float halfSize, int seed, int variante, bool vegetacion)
    {
        int region = RegionDeNivel(variante < 0 ? Campania.actual : variante);
        string lugar = $"{region}_{halfSize}_{seed}";

        // No shadows from here on: they are computed on a flat world, where the ridge stands higher than the low sun and
        // would put a third of a small town into its shade.
        Mesh terreno = MallasDelPueblo.LowPoly("LP_landscape_regiones_v1_" + lugar, g => ArmarTerreno(g, halfSize, seed, region));
        AgroPieza("LomasLowPoly", parent, terreno, sombra: false);
        Mesh rocas = MallasDelPueblo.LowPoly("LP_rocas_regiones_v1_" + lugar, g => ArmarRocas(g, terreno, halfSize, seed, region));
        AgroPieza("RocasDeLadera", parent, rocas, sombra: false);

        if (vegetacion) PlantarCordones(parent, terreno, halfSize, seed, region);
    }

    static void ArmarTerreno(Geometry g, float halfSize, int seed, int region)
    {
        var v = new Vector3[ANILLOS, SEGMENTOS];
        for (int i = 0; i < ANILLOS; i++)
            for (int j = 0; j < SEGMENTOS; j++) v[i, j] = BajoLaCascada(PuntoDeTerreno(i, j, halfSize, seed, region), halfSize);

        for (int i = 0; i < ANILLOS - 1; i++)
            for (int j = 0; j < SEGMENTOS; j++)
            {
                int k = (j + 1) % SEGMENTOS;
                Ladera(v[i, j], v[i, k], v[i + 1, j], i, j, 0);
                Ladera(v[i, k], v[i + 1, k], v[i + 1, j], i, j, 1);
            }

        void Ladera(Vector3 a, Vector3 b, Vector3 c, int i, int j, int mitad)
        {
            Vector3 normal = Vector3.Cross(b - a, c - a).Unit();
            float llano = MathF.Abs(normal.Y), alto = (a.Y + b.Y + c.Y) / 3f;
            Color color = ColorDeLadera(region, alto, llano);

            float luz = Calc.Clamp01(0.5f + 0.5f * Vector3.Dot(normal, HACIA_EL_SOL));
            color *= (0.96f + 0.06f * Calc.Sin(1.7f * i + 2.1f * j + mitad)) * (0.86f + 0.22f * luz);
            color = Color.Lerp(color, BRUMA_LADERA, 0.38f * Calc.Clamp01((i - 6) / 6f));

            g.Surface = llano < ESCARPADO ? Superficie.Agreste : Superficie.Pasto;
            g.Tri(a, b, c, color);
        }
    }

    /// <summary>
    /// Keeps the hillside below the steps of a waterfall; otherwise its ridges stick out of the water, and the bank lies
    /// between the last fall and the river.
    /// </summary>
    static Vector3 BajoLaCascada(Vector3 v, float halfSize)
    {
        for (int n = 0; n < LugarCascada.LADOS; n++)
        {
            Vector2 q = LugarCascada.VistoDesde(n, new(v.X, v.Z), halfSize);
            float medioAncho = LugarCascada.AnchoRoca(n) / 2f;
            if (MathF.Abs(q.X) >= medioAncho + 3f || q.Y >= 58f) continue;
            float tope = q.Y switch
            {
                < 17.9f => float.MaxValue,                                  // on another side of the town
                < 24.1f => 0.06f * (q.Y - 18f) - 0.46f,                     // the bank, just below the river
                < 48f => MathF.Min(3.3f + 0.6f * (q.Y - 25.3f), 13.4f),     // steps
                _ => 13.4f + 1.5f * (q.Y - 48f),                            // slope of the stream
            };
            v.Y = MathF.Min(v.Y, tope);
        }
        return v;
    }

    static Vector3 PuntoDeTerreno(int anillo, int segmento, float halfSize, int seed, int region)
    {
        float i = anillo, j = segmento, s = seed;
        bool falda = anillo < 2;   // the two rings by the town are exact squares
        float corrido = falda ? 0f : 0.23f * Calc.Sin(2.1f * i + 1.73f * j);
        float t = Calc.TAU * (j + corrido) / SEGMENTOS;
        float cos = Calc.Cos(t), sin = Calc.Sin(t), m = MathF.Max(MathF.Abs(cos), MathF.Abs(sin));

        float e = Calc.Clamp01(2f * MathF.Abs(Calc.Sin(2f * t + 0.4f)));
        float valle = 3f * e * e - 2f * e * e * e;
        float vueltas = region switch { SIERRAS => 3f, QUEBRADA => 8f, _ => 5f };
        float onda = Calc.Sin(0.7f * i + 0.73f * region + vueltas * t + 0.1f * s), rizo = Calc.Sin(1.3f * i + 11f * t);

        float filo = 1f;
        if (!falda && region != MESETAS)
        {
            float a = MathF.Abs(Calc.Sin(9f * t + 0.07f * s + (anillo < 8 ? 0f : 1.3f)));
            filo = 0.82f + 0.36f * a * a;
        }
        float pico = 1f;
        if (anillo is PRIMER_CORDON or SEGUNDO_CORDON && region is not (SIERRAS or MESETAS))
            pico = 1f + 0.16f * MathF.Pow(MathF.Abs(Calc.Sin(7f * t + 0.05f * s)), 6f);

        float y = filo * (1f + ONDULACION[region] * (0.2f * rizo + 0.26f * onda - 0.15f)) * (0.58f + 0.42f * valle) * AlturasRegiones[region][anillo] * pico;
        float lado = halfSize + SEPARACION[anillo];
        if (!falda)
        {
            y += 1.1f * Calc.Sin(3.7f * i + 29f * t) + 0.7f * Calc.Sin(1.9f * i + 47f * t);
            lado += 3f * Calc.Sin(1.6f * i + 7f * t) + 1.5f * Calc.Sin(13f * t + i) + 0.8f * Calc.Sin(2.3f * i + 23f * t);
        }
        return new(cos * lado / m, y, sin * lado / m);   // by m onto a square instead of a circle
    }

    /// <summary>Meadow below, dry grass above, rock where it is steep, snow on what is high and not too steep.</summary>
    static Color ColorDeLadera(int region, float alto, float llano)
    {
        Color roca = RocaRegion[region], pasto = VerdeRegion[region];
        Color color = alto < 6f
            ? Color.Lerp(Color.Lerp(pasto, Color.White, 0.1f), pasto, alto / 6f)
            : Color.Lerp(pasto, Color.Lerp(pasto, PASTO_SECO, 0.45f), (alto - 14f) / 26f);

        if (llano < ESCARPADO) color = Color.Lerp(roca, roca * 0.8f, (ESCARPADO - llano) / 0.45f);
        else if (llano < 0.86f) color = Color.Lerp(color, roca, 0.45f * (0.86f - llano) / 0.14f);

        float nieve = NieveRegion(region);
        if (alto > nieve && llano > 0.55f) color = Color.Lerp(color, NIEVE, (alto - nieve) / 8f);
        return color;
    }

    static void ArmarRocas(Geometry g, Mesh terreno, float halfSize, int seed, int region)
    {
        const int INTENTOS = 170;
        Vector3[] v = terreno.Positions;
        int[] t = terreno.Triangles;
        var azar = new LocalRandom(seed ^ 0x1145);
        g.Surface = Superficie.Agreste;
        for (int i = 0; i < INTENTOS; i++)
        {
            Vector2 rumbo = RumboCuadrado(azar, out _);
            Vector2 p = rumbo * ((i & 1) == 0 ? halfSize + 26f + 20f * azar.NextFloat() : halfSize + 114f + 30f * azar.NextFloat());
            float alto = HeightOnLandscape(v, t, p.X, p.Y);
            if (MathF.Abs(HeightOnLandscape(v, t, 1.03f * p.X, 1.03f * p.Y) - alto) < 1.2f) continue;   // boulders lie on slopes

            float tam = 2.2f + 4.5f * azar.NextFloat();
            float oscura = azar.NextFloat(), clara = 0.9f + 0.2f * azar.NextFloat();
            if (EnCascada(p, halfSize)) continue;   // it would stick out of the falling water
            Color color = RocaRegion[region] * ((1f - 0.18f * oscura) * clara);
            g.Crown(new(p.X, alto - 0.25f * tam, p.Y), new(1.3f * tam, tam, 1.1f * tam), color, seed: i, sides: 6, conifer: false);
        }
    }

    /// <summary>A random direction, as long as the way to the edge of a square of half side 1.</summary>
    static Vector2 RumboCuadrado(LocalRandom azar, out float angulo)
    {
        angulo = Calc.TAU * azar.NextFloat();
        float cos = Calc.Cos(angulo), sin = Calc.Sin(angulo);
        return new Vector2(cos, sin) / MathF.Max(MathF.Abs(cos), MathF.Abs(sin));
    }
}

namespace Kuvra;

// Waterfalls of the belt, and details for water and streets.
public static partial class GeneradorPueblo
{
    static Texture? texCascada;

    /// <summary>Streaks of foam: place and half width, as shares of the texture.</summary>
    static readonly (float centro, float medio)[] VETAS_CASCADA = [(0.06f, 0.04f), (0.22f, 0.065f), (0.38f, 0.048f), (0.55f, 0.075f), (0.71f, 0.038f), (0.88f, 0.058f)];

    public static Texture TexCascada()
    {
        if (texCascada.Alive()) return texCascada;
        var tex = new Texture("TexCascada", 64, 128) { Repeat = true };
        for (int i = 0; i < 128; i++)
            for (int j = 0; j < 64; j++)
            {
                float a = 0f;
                for (int k = 0; k < VETAS_CASCADA.Length; k++)
                {
                    var (centro, medio) = VETAS_CASCADA[k];
                    float d = Calc.Repeat(j / 64f - (centro + 0.014f * Calc.Sin((i / 128f + 0.37f * k) * 12.566f)) + 0.5f, 1f);
                    float c = Calc.Clamp01(1f - MathF.Abs(d - 0.5f) / medio);
                    a = MathF.Max(a, c * c);
                }
                if (((j * 93 ^ i * 159) & 1023) <= 4) a = MathF.Max(a, 0.95f);   // glints
                tex.Set(j, i, new(1f, 1f, 1f, (int)(Calc.Clamp01(a) * 235f) / 255f));
            }
        return texCascada = tex;
    }

    public static Material MatChorroCascada(float ancho, float alto, float alfa, float escala) =>
        Velo(TexCascada(), alfa, MathF.Max(0.5f, ancho / (2.4f * escala)), MathF.Max(0.5f, alto / (3.4f * escala)));

    static Material Velo(Texture tex, float alfa, float repX, float repY)
    {
        Material m = Fabrica.Transp(Color.White.WithAlpha(alfa));
        m.SetTexture("_BaseMap", tex);
        m.SetTextureScale("_BaseMap", new(repX, repY));
        return m;
    }

    // ── reflections ─────────────────────────────────────────────────────────
    /// <summary>None without the picture of waves.</summary>
    public static Material? MatReflejo(float anchoX, float anchoZ, float alfa, float escalaOnda)
    {
        if (Assets.Load<Texture>("Texturas/agua") is not { } tex || !tex.Alive()) return null;
        tex.Repeat = true;
        return Velo(tex, alfa, MathF.Max(0.25f, anchoX / (3.2f * escalaOnda)), MathF.Max(0.25f, anchoZ / (3.2f * escalaOnda)));
    }

    public static void Reflejos(Node padre, string nombre, Vector3 pos, Vector3 medida, float fase)
    {
        Hoja("R1", 0.55f, 1f, 0.55f, 0.999f, new(0.03f, 0.013f), fase);
        Hoja("R2", 0.34f, 1.7f, 0.9f, 0.998f, new(-0.019f, 0.026f), fase + 2.3f);

        void Hoja(string cual, float alfa, float onda, float sube, float escala, Vector2 vel, float f)
        {
            if (MatReflejo(medida.X, medida.Z, alfa, onda) is not { } mat) return;
            Fabrica.PrimSinSombra(Shape.Cube, nombre + cual, padre, mat, pos with { Y = pos.Y + sube * medida.Y }, Vector3.Zero, escala * medida);
            AguaViva.Registrar(mat, vel, f);
        }
    }

    // ── from the lake to the river around the town ──────────────────────────
    public static void ConectarLagoAlCanal(Node raiz, bool[,] agua, int nx, int nz, Vector3 origen, Material matAgua)
    {
        float a = MITAD - 2f;
        for (int s = 0; s < 4; s++)
        {
            float signo = (s & 1) == 0 ? 1f : -1f, min = float.MaxValue, max = float.MinValue;
            int celdas = 0;
            for (int j = 0; j < nx; j++)
                for (int k = 0; k < nz; k++)
                {
                    if (!agua[j, k]) continue;
                    float x = origen.X + 2f * j + 1f, z = origen.Z + 2f * k + 1f, afuera = signo * (s < 2 ? x : z), a_lo = s < 2 ? z : x;
                    if (afuera < MITAD - 5f || afuera > MITAD || MathF.Abs(a_lo) > MITAD - 3f) continue;
                    celdas++;
                    (min, max) = (MathF.Min(min, a_lo), MathF.Max(max, a_lo));
                }
            if (celdas < 2) continue;

            float w = Calc.Clamp(max - min + 2f, 8f, 20f), m = (max + min) / 2f;
            Vector3 En(float afuera, float y, float largo) => s < 2 ? new(signo * afuera, y, largo) : new(largo, y, signo * afuera);
            Vector3 Tam(float afuera, float alto, float largo) => s < 2 ? new(afuera, alto, largo) : new(largo, alto, afuera);

            Node canal = Fabrica.Vacio("CanalLago" + s, raiz, Vector3.Zero);
            Losa(canal, "LechoCanal", Fabrica.Lit(new(0.16f, 0.36f, 0.46f)), En(MITAD + 4.45f, -0.62f, m), Tam(13.9f, 0.12f, w + 1.6f));
            Vector3 desde = En(a - 0.3f, -0.3f, m), hasta = En(MITAD + 11.5f, -0.4f, m);
            Lamina("AguaCanal", canal, AguaMallas.Tira(desde, hasta, Vector3.Cross(Vector3.UnitY, hasta - desde), w, 8, 3, 8f), matAgua);

            var vertedero = new CascadaAguaViva.MallaCascada();
            float lado = s is 0 or 3 ? 1f : -1f;   // so that the sheet faces outwards
            vertedero.Lamina(En(a - 0.6f, 0.11f, m + lado * w / 2f), En(a - 0.6f, 0.11f, m - lado * w / 2f),
                En(a + 0.25f, -0.28f, m + lado * (w / 2f + 0.3f)), En(a + 0.25f, -0.28f, m - lado * (w / 2f + 0.3f)), 3, 0f, 1f, 1f, En(1f, 0f, 0f), 0.12f);
            Lamina("Vertedero", canal, vertedero.Finish("LP_vertedero_" + s), CascadaAguaViva.MatAgua(semPueblo + 3 * s));
            CascadaAguaViva.Espuma("EspumaVertedero", canal, En(a + 0.9f, -0.3f, m), s < 2 ? 90f : 0f, w + 0.6f, 0.4f);
            CascadaAguaViva.Rocio(canal, En(a + 0.8f, -0.2f, m), 0.6f * w, 0.45f, semPueblo + 11 * s);

            if (!KuvraLowPoly.Activo) continue;
            Material baranda = Fabrica.Lit(new(0.35f, 0.3f, 0.26f));   // where the ring road crosses
            for (int k = -1; k <= 1; k += 2)
            {
                float x = RadioCircunvalacion + 3.75f * k, medio = w / 2f + 1.1f;
                Losa(canal, "BarandaPuente", baranda, En(x, 0.42f, m), Tam(0.22f, 0.1f, w + 2.4f));
                for (float u = -medio; u <= medio; u += 2.2f) Losa(canal, "PosteBaranda", baranda, En(x, 0.22f, m + u), Tam(0.18f, 0.5f, 0.18f));
            }
        }
    }

    // ── streets ─────────────────────────────────────────────────────────────
    /// <summary>Tongues of earth and tufts of grass along a dirt road.</summary>
    public static void DeshilacharCalle(Node mundo, float c, float anchoVial, bool horizontal, Color tinteTierra)
    {
        if (!matTierraRural.Alive()) matTierraRural = Fabrica.Lit(new(0.97f * tinteTierra.R, 0.95f * tinteTierra.G, 0.93f * tinteTierra.B));
        if (!mataPastoRural.Alive()) mataPastoRural = Fabrica.Lit(new(0.55f, 0.82f, 0.42f));
        float hw = anchoVial / 2f;
        for (float u = 3f - MITAD; u < MITAD - 3f; u += 3.1f)
        {
            int h = Calc.Round(13.1f * c + 7.7f * u + (horizontal ? 0f : 991f)), n = Calc.Abs(h), q = n % 3;
            if (n % 5 <= 1) continue;
            float o = (h & 1) != 0 ? -1f : 1f, r = 1.1f + 0.55f * (n % 4);
            float t = q > 0 ? 0.5f + 0.45f * q : 0.4f + 0.35f * (n % 2);
            if (q > 0) LosaDeCalle(mundo, "LenguaTierra", matTierraRural, horizontal, u, horizontal ? 0.035f : 0.03f, c + o * (hw + 0.35f * t), r, 0.03f, t);
            else LosaDeCalle(mundo, "MataPasto", mataPastoRural, horizontal, u, horizontal ? 0.045f : 0.042f, c + o * (hw - 0.55f * t), r, 0.03f, t);
        }
    }

    /// <summary>Traffic lights at the corners of the central crossings.</summary>
    public static void SemaforosCruce(Node mundo)
    {
        float k = CalleCentral();
        if (k < 1f) return;
        float p = k + 4.7f, p2 = k + 29.7f;
        Poner(p, p); Poner(-p, p); Poner(p, -p); Poner(-p, -p);
        if (MITAD <= k + 33f) return;
        Poner(p2, -p2); Poner(-p2, p2);

        void Poner(float x, float z)
        {
            var lugar = new Vector3(x, 0f, z);
            if (!EnAguaMundo(lugar)) Semaforo(mundo, lugar);
        }
    }

    /// <summary>On a pond or so near to it that a post would stand on its shore.</summary>
    public static bool EnAguaMundo(Vector3 p)
    {
        foreach (var (gx, gz) in celdasAgua)
            if (MathF.Abs(p.X - PASO * gx) < 8.4f && MathF.Abs(p.Z - PASO * gz) < 8.4f) return true;
        return false;
    }
}

namespace Kuvra;

// Gardens of the block-built town: flowers, bushes and grass of small boxes, all in one mesh.
public static partial class GeneradorPueblo
{
    const float CANTERO_MIN = 1.5f, CANTERO_MAX = 16f;   // sides of what gets flowers around it
    const int ARBUSTOS_MAX = 10;                         // of leaf cards

    public static readonly Color[] FLORES_PALETA =
        [Paleta.Coral, Paleta.Crema, Paleta.Mix(Paleta.Coral, Paleta.Magenta, 0.5f), Paleta.Claro(Paleta.Violeta, 0.18f), Paleta.Hueso, Paleta.Naranja];
    public static readonly Color[] VERDES_ARBUSTO =
        [Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.25f), Paleta.Menta, Paleta.VerdeAgua, Paleta.Mix(Paleta.Menta, Paleta.Crema, 0.3f)];

    static readonly Color TALLO_CAJA = Paleta.Mix(Paleta.Menta, Paleta.Petroleo, 0.5f);

    static void SembrarFloresDeBloques(Node mundo, int radio)
    {
        int plantadas = 0;
        // A town of the tour may share seed and size with one of the campaign, but not its houses and water.
        string gira = Campania.modoDevastacion ? "_gira" : "";
        Mesh malla = MallasDelPueblo.DeBloques($"flores2_{semPueblo}_{radio}{gira}", b => plantadas = FloresDeBorde(b) + FloresDeCampo(b, radio));
        Log.Info($"[FLORES] plantadas={plantadas} verts={malla.VertexCount} bloqueos={BloqueosPeaton.Count} radio={radio} perfil={Perfil}");
        PiezaBloques("Flores", mundo, Vector3.Zero, Vector3.Zero, malla, Fabrica.MatAtlas(), false);

        for (int i = 0, puestos = 0; i < BloqueosPeaton.Count && puestos < ARBUSTOS_MAX; i += 3)
        {
            RectSuelo r = BloqueosPeaton[i];
            int h = HashFlor(r.ZMax + 1.7f * r.XMin, 9.1f, i);
            if (!EsCantero(r) || h % 3 != 0) continue;
            float x = r.XMin - 0.6f + (r.Ancho + 1.2f) * 0.25f * (h % 5), z = (h & 1) != 0 ? r.ZMax + 0.7f : r.ZMin - 0.7f;
            if (!Sembrable(x, z)) continue;
            ArbustoCards(mundo, new(x, 0f, z), h % 4 * 0.12f + 0.8f, h);
            puestos++;
        }
    }

    static bool EsCantero(RectSuelo r) => r.Ancho is >= CANTERO_MIN and <= CANTERO_MAX && r.Fondo is >= CANTERO_MIN and <= CANTERO_MAX;
    static bool Sembrable(float x, float z) => MathF.Abs(x) <= MITAD - 2f && MathF.Abs(z) <= MITAD - 2f && !EsAguaEnMundo(x, z);

    /// <summary>Along a path half a metre around everything that stands in the way.</summary>
    static int FloresDeBorde(Bloques b)
    {
        int plantadas = 0;
        for (int indice = 0; indice < BloqueosPeaton.Count; indice++)
        {
            RectSuelo r = BloqueosPeaton[indice];
            if (!EsCantero(r)) continue;
            float w = r.Ancho, d = r.Fondo;
            int n = Calc.Clamp(Calc.Round(0.55f * (w + d)), 3, 9);
            for (int i = 0; i < n; i++)
            {
                int o = HashFlor(r.XMin + r.ZMin, 3.7f * i, indice);
                float m = 2f * (w + d) * (o % 7 * 0.1f + i) / n;
                var (x, z) = m < w ? (r.XMin + m, r.ZMin - 0.5f)
                    : m < w + d ? (r.XMax + 0.5f, r.ZMin + m - w)
                    : m < 2f * w + d ? (r.XMax - (m - w - d), r.ZMax + 0.5f)
                    : (r.XMin - 0.5f, r.ZMax - (m - 2f * w - d));
                if (!Sembrable(x, z)) continue;
                if ((o & 3) != 0) Flor(b, x, z, o / 4, -1); else Arbusto(b, x, z, o / 4);
                plantadas++;
            }
        }
        return plantadas;
    }

    /// <summary>Clusters on the blocks, in some parts of the town more than in others.</summary>
    static int FloresDeCampo(Bloques b, int radio)
    {
        int plantadas = 0;
        for (int gx = -radio; gx <= radio; gx++)
            for (int gz = -radio; gz <= radio; gz++)
            {
                if ((gx, gz) == (0, 0) || ZonaDe(gx, gz, radio) is Z_CANCHA or Z_AGUA or Z_CLUB) continue;
                float cx = PASO * gx, cz = PASO * gz;
                bool frondosa = Noise.At(0.021f * cx + 11f, 0.021f * cz + 3f) >= 0.35f;
                for (int k = 0, n = frondosa ? HashFlor(cx, cz, 5) % 3 + 3 : 1; k < n; k++)
                {
                    int l = HashFlor(cx + 31.7f * k, cz - 23.3f * k, k);
                    var (mx, mz) = EnCelda(cx, cz, l);
                    if (EnBloqueo(mx, mz, 0.6f) || !Sembrable(mx, mz)) continue;
                    if (frondosa && l % 5 <= 1)
                    {
                        Arbusto(b, mx, mz, l / 7);
                        plantadas++;
                    }
                    PastoAlto(b, mx + 0.35f, mz - 0.28f, l / 3);
                    if (Perfil == P_INDUSTRIAL) continue;
                    for (int j = 0, flores = frondosa ? l % 4 + 3 : 2; j < flores; j++)
                    {
                        int a = HashFlor(3.1f * mx + 7.7f * j, 1.7f * mz, j + 13);
                        Vector3 p = EnRedondo(a % 8 * 0.09f + 0.45f, a % 12 * 30f, 0f) + new Vector3(mx, 0f, mz);
                        if (EnBloqueo(p.X, p.Z, 0.3f) || !Sembrable(p.X, p.Z)) continue;
                        Flor(b, p.X, p.Z, a / 5, (a & 3) != 0 ? l % 6 : 4);
                        plantadas++;
                    }
                }
                for (int t = 0; t < 3 && !frondosa; t++)
                {
                    int s = HashFlor(cx - 12.9f * t, cz + 7.7f * t, t + 40);
                    var (x, z) = EnCelda(cx, cz, s);
                    if (!EnBloqueo(x, z, 0.3f) && Sembrable(x, z)) PastoAlto(b, x, z, s);
                }
            }
        return plantadas;

        static (float, float) EnCelda(float cx, float cz, int l) => (cx + (l % 100 / 100f - 0.5f) * 15f, cz + (l / 100 % 100 / 100f - 0.5f) * 15f);
    }

    // ── plants ──────────────────────────────────────────────────────────────
    /// <param name="colIdx">Below 0 the number h decides the colour, too.</param>
    public static void Flor(Bloques b, float x, float z, int h, int colIdx)
    {
        Color c = FLORES_PALETA[(colIdx < 0 ? h : colIdx) % FLORES_PALETA.Length];
        float sh = h % 17 * 0.014f + 0.16f, g = h % 13 * 0.008f + 0.1f, y = h % 24 * 15f;
        b.Caja(new(x, sh / 2f, z), new Vector3(0f, y, (h % 9 - 4) * 1.6f), new(0.05f, sh, 0.05f), TALLO_CAJA);
        b.Caja(new(x + 0.07f, 0.45f * sh, z), new Vector3(0f, y, -34f), new(0.14f, 0.03f, 0.07f), Tono(TALLO_CAJA, 1.15f));
        switch (h % 3)
        {
            case 0:   // open
                b.Caja(new(x, sh + 0.06f, z), new Vector3(0f, y, 0f), new(0.7f * g, 0.09f, 0.7f * g), Tono(c, 0.8f));
                for (int k = 0; k < 2; k++) b.Caja(new(x, sh + 0.055f, z), new Vector3(0f, y + 90f * k, 0f), new(2.1f * g, 0.06f, 0.8f * g), c);
                break;
            case 1:   // bud
                b.Caja(new(x, sh + 0.65f * g, z), new Vector3(0f, y, 0f), new(0.85f * g, 1.3f * g, 0.85f * g), c);
                b.Caja(new(x, sh + 1.28f * g, z), new Vector3(0f, y, 0f), new(0.6f * g, 0.22f * g, 0.6f * g), Tono(c, 1.25f));
                break;
            default:
                b.Caja(new(x, sh + 0.5f * g, z), new Vector3(0f, y + 45f, 0f), new(g, 0.9f * g, g), c);
                b.Caja(new(x, sh + g, z), new Vector3(0f, y, 0f), new(0.35f * g, 0.3f * g, 0.35f * g), Tono(c, 1.3f));
                break;
        }
    }

    public static void Arbusto(Bloques b, float x, float z, int h)
    {
        b.Caja(new(x, 0.06f, z), new(0.09f, 0.14f, 0.09f), new(0.42f, 0.3f, 0.2f));
        Color v = VERDES_ARBUSTO[h % VERDES_ARBUSTO.Length];
        float g = h % 23 * 0.026f + 0.42f, o = g * (h % 7 * 0.05f + 0.55f), y = h % 36 * 10f;
        Bulto(0f, 0.52f, 0f, 1f, 1f, h % 5 * 0.06f + 0.85f, 1f, 0f);
        Bulto(0f, 0.52f, 0f, 0.82f, 0.92f, 0.82f, 1.04f, 45f);
        Bulto(0.08f, 0.95f, -0.06f, 0.5f, 0.34f, 0.5f, 1.18f, 20f);
        if (h % 3 > 0)
        {
            Bulto(0.42f, 0.3f, -0.24f, 0.55f, 0.55f, 0.5f, 1.1f, 35f);
            Bulto(0.42f, 0.3f, -0.24f, 0.45f, 0.5f, 0.42f, 0.98f, 80f);
        }
        if (h % 3 == 2) Bulto(-0.34f, 0.32f, 0.26f, 0.48f, 0.48f, 0.44f, 0.88f, -28f);
        for (int i = 0, bayas = h % 5 <= 1 ? h % 2 + 2 : 0; i < bayas; i++)
        {
            float a = 0.7f * h + 2.4f * i;
            b.Caja(new(x + 0.3f * g * Calc.Cos(a), o * ((i & 1) * 0.2f + 0.85f), z + 0.3f * g * Calc.Sin(a)), new((i & 1) * 0.02f + 0.075f, 0.08f, 0.075f), FLORES_PALETA[h / 5 % 6]);
        }

        // Widths and places in widths of the bush, heights in its height
        void Bulto(float dx, float dy, float dz, float ancho, float alto, float fondo, float tono, float giro) =>
            b.Caja(new(x + dx * g, dy * o, z + dz * g), new Vector3(0f, y + giro, 0f), new(ancho * g, alto * o, fondo * g), Tono(v, tono));
    }

    /// <summary>A tuft of three blades.</summary>
    public static void PastoAlto(Bloques b, float x, float z, int h)
    {
        Color q = Paleta.Mix(Paleta.Menta, Paleta.Petroleo, h % 3 * 0.06f + 0.4f);
        for (int i = 0; i < 3; i++)
        {
            float a = (h + i) % 6 * 0.035f + 0.32f;
            b.Caja(new((i - 1) * 0.09f + x, a / 2f, ((h + 13 * i) % 5 - 2) * 0.045f + z), new Vector3(0f, (h + 7 * i) % 12 * 30f, ((h + 5 * i) % 9 - 4) * 3.5f),
                new(0.07f, a, 0.07f), Tono(q, 0.92f + 0.07f * i));
        }
    }
}

namespace Kuvra;

/// <summary>
/// Every storm is a stack of flat square slabs, each turned a little further, wider towards the top. Low ones are solid;
/// high ones of the rivals are frames whose hole widens, so that the funnel reads as a twisting tube.
/// </summary>
public static partial class Fabrica
{
    static readonly Dictionary<int, Mesh> cacheMarco = [];

    const float HUECO_MIN = 0.06f;      // below it a slab is solid
    const float OJOS_RIVAL_Y = 3.9f;    // height of a rival's eyes

    public static bool Solidos => Tornado.CUERPO_SOLIDO;

    public static Node LajaEmbudo(string nombre, Node? padre, Material? mat, ShadowMode sombra, Vector3 pos, Vector3 euler, Vector3 escala, float hueco) =>
        ConMalla(nombre, padre, hueco < HUECO_MIN ? MeshCuboBisel(escala, BISEL_MUNDO_EDIF) : MeshMarcoLaja(hueco), mat, sombra, pos, euler, escala);

    /// <summary>The shared frame for a hole given as a share of the slab's side.</summary>
    public static Mesh MeshMarcoLaja(float hueco)
    {
        int k = Calc.Clamp(Calc.Round(hueco * 50f), 3, 46);   // fiftieths
        if (cacheMarco.TryGetValue(k, out var malla) && malla.Alive()) return malla;

        float h = k / 50f * 0.5f;
        const float B = 0.5f;
        (Vector3 a, Vector3 b, Vector3 c, Vector3 d, int eje, float sombra, bool degrade)[] lado =
        [
            (new( B, -B, B), new(-B, -B, B), new(-B,  B, B), new( B,  B, B), EJE_Z, 0.95f,       degrade: true),    // outside
            (new(-h, -B, h), new( h, -B, h), new( h,  B, h), new(-h,  B, h), EJE_Z, AO_GARGANTA, degrade: true),    // inside
            (new(-h,  B, h), new( h,  B, h), new( B,  B, B), new(-B,  B, B), EJE_Y, 1f,          degrade: false),   // top
            (new( h, -B, h), new(-h, -B, h), new(-B, -B, B), new( B, -B, B), EJE_Y, 0.72f,       degrade: false),   // underside
        ];
        var (v, n, uv, t) = Listas(esquinas: 64);
        var col = new List<Color>(64);
        for (int s = 0; s < 4; s++)
            foreach (var q in lado)
            {
                int i0 = v.Count;
                CaraDura(v, n, uv, t, q.eje, Rot(q.a, s), Rot(q.b, s), Rot(q.c, s), Rot(q.d, s));
                PintarAO(col, v, i0, q.sombra, q.degrade);
            }
        return cacheMarco[k] = Malla("MarcoLaja_" + k, v, n, uv, t, col);
    }

    public static void PintarAO(List<Color> cols, List<Vector3> v, int i0, float k, bool degradeY)
    {
        for (int i = i0; i < v.Count; i++) cols.Add(Gris(degradeY ? k * Degrade(v[i].Y) : k));
    }

    /// <summary>Quarter turns about the vertical.</summary>
    public static Vector3 Rot(Vector3 p, int k)
    {
        for (; k > 0; k--) p = new(p.Z, p.Y, -p.X);
        return p;
    }

    // ── what the rival storms share ─────────────────────────────────────────
    public static Material CuerpoRival(Color c) => Solidos ? Solido(c) : Transp(c);
    public static int LajasRival(bool ligero) => ligero ? 20 : 34;

    /// <summary>Slabs overlap a little, the more the higher they sit.</summary>
    public static float GrosorLaja(int nLajas, float alto, float t)
    {
        float s = alto / Math.Max(nLajas - 1, 1);
        return s * 1.12f + s * t * 0.5f;
    }

    /// <summary>The waist below the face.</summary>
    public static float CinturaRival(float h)
    {
        if (!Solidos) return h is > 3.1f and < 4.9f ? 0.92f : 1f;
        float u = MathF.Abs(h - 4.2f) / 2f;
        if (u >= 1f) return 1f;
        float c = MathF.Cos(u * Calc.PI / 2f);
        return 1f - 0.2f * c * c;
    }

    public static float HuecoRival(float t)
    {
        if (!Solidos) return 0f;
        float u = Calc.Clamp01((t - 0.4f) / 0.6f);
        return 0.74f * u * u;
    }

    /// <summary>Sideways swing of a funnel at a place from 0 (foot, still) to 1 (top).</summary>
    public static void SerpRival(float tL, float mul, out float ox, out float oz)
    {
        ox = oz = 0f;
        if (!Solidos) return;
        float lenta = SERPR_LENTA_AMP * tL * tL * mul, rapida = SERPR_RAPIDA_AMP * tL * tL * tL * mul;
        float a = SERPR_DESFASE * tL, reloj = Clock.Now;
        ox = lenta * MathF.Sin(SERPR_LENTA_W * reloj - a) + rapida * MathF.Sin(SERPR_RAPIDA_W * reloj - 1.7f * a);
        oz = lenta * MathF.Sin(0.83f * SERPR_LENTA_W * reloj - a + 1.9f) + rapida * MathF.Sin(1.19f * SERPR_RAPIDA_W * reloj - 1.7f * a + 0.7f);
    }

    /// <summary>Moves slabs and eyes of a rival; called every frame.</summary>
    public static void SerpearEmbudoRival(List<Node> conos, List<Vector3> posBase, Node? ojos, float mul)
    {
        if (!Solidos || conos.Count != posBase.Count) return;
        float ox, oz;
        for (int i = 0, n = conos.Count; i < n; i++)
        {
            SerpRival(n == 1 ? 0f : i / (n - 1f), mul, out ox, out oz);
            conos[i].LocalPosition = posBase[i] + new Vector3(ox, 0f, oz);
        }
        if (!ojos.Alive()) return;
        SerpRival(RIVAL_T_CARA, mul, out ox, out oz);
        ojos.LocalPosition = new(ox, OJOS_RIVAL_Y, oz);
    }

    /// <summary>The face is built in front of the funnel, under this node.</summary>
    public static Node CaretaRival(Node? ojos) => Vacio("Careta", ojos, new(0f, 0f, Solidos ? CARETA_RIVAL : 0f));
}

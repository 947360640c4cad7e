/*
 * Makes what a waterfall is built from, with all variation drawn from seeds and Hash, so the same
 * input gives the same look. MatAgua wraps the streak texture in a material, MallaCascada gathers
 * the strips that carry it, and Rocio and Espuma dress the foot. Texture, shader, spray material
 * and foam material are static and made on first use, so changing one changes every fall that uses
 * it; only the water material is new at each call.
 */
namespace Kuvra;

/// <summary>The parts of a waterfall: streaked water, its sheets, spray and mist. Where it falls is decided elsewhere.</summary>
public static class CascadaAguaViva
{
    const int BOLLOS_ESPUMA = 9;

    static Texture? texVetas;
    static Shader? shaderAgua;
    static Material? matRocio, matEspuma;

    /// <summary>0 to 1, the same for the same three numbers.</summary>
    public static float Hash(int x, int y, int s)
    {
        // The products are meant to overflow and wrap. Folding the upper 16 bits onto the lower
        // gives 0 to 65535, so both 0 and 1 can come out; three zeros give 0.
        uint h = (uint)x * 374761393u + (uint)y * 668265263u + (uint)s * 2147483647u;
        h = (h ^ (h >> 13)) * 1274126177u;
        return ((h >> 16) ^ (h & 0xFFFFu)) / 65535f;
    }

    /// <summary>Streaks that run down and join without a seam.</summary>
    public static Texture TexVetas()
    {
        if (texVetas.Alive()) return texVetas;
        const int ANCHO = 128, ALTO = 256, OCTAVAS = 3;
        // The sum of the three weights, 1 + 0.5 + 0.25, which brings the field back to 0 to 1. It
        // has to change along with OCTAVAS.
        const float SUMA = 1.75f;
        var campo = new float[ANCHO * ALTO];
        for (int i = 0; i < OCTAVAS; i++)
        {
            // Many cells across and few down make the streaks: in the first octave a cell is about
            // 7 pixels wide and 51 high. Each further octave doubles both counts and halves the
            // weight.
            int cx = 18 << i, cy = 5 << i;
            float peso = 1f / (1 << i);
            for (int j = 0; j < ALTO; j++)
            {
                float fy = j / (float)ALTO * cy, ty = Suave(fy - MathF.Floor(fy));
                // The remainder makes the last row of cells blend into the first, which hides the
                // seam; the columns do the same below.
                int y0 = (int)fy % cy, y1 = (y0 + 1) % cy;
                for (int k = 0; k < ANCHO; k++)
                {
                    float fx = k / (float)ANCHO * cx, tx = Suave(fx - MathF.Floor(fx));
                    int x0 = (int)fx % cx, x1 = (x0 + 1) % cx;
                    float abajo = Calc.Lerp(Hash(x0, y0, i), Hash(x1, y0, i), tx);
                    float arriba = Calc.Lerp(Hash(x0, y1, i), Hash(x1, y1, i), tx);
                    campo[j * ANCHO + k] += peso * Calc.Lerp(abajo, arriba, ty);
                }
            }
        }
        var tex = new Texture("VetasAgua", ANCHO, ALTO) { Srgb = false };
        for (int j = 0; j < ALTO; j++)
            for (int k = 0; k < ANCHO; k++)
            {
                // The power darkens the middle tones and the factor lifts the top: 0.5 becomes
                // about 0.38, and from about 0.88 up all is white.
                float c = MathF.Pow(Calc.Clamp01(campo[j * ANCHO + k] / SUMA), 1.7f) * 1.25f;
                if (((1117 * k ^ 159 * j) & 2047) <= 2) c = 1f;   // a few sparkles
                byte g = (byte)(Calc.Clamp01(c) * 255f);
                int p = (j * ANCHO + k) * 4;
                tex.Pixels[p] = tex.Pixels[p + 1] = tex.Pixels[p + 2] = g;
                tex.Pixels[p + 3] = 255;
            }
        return texVetas = tex;

        static float Suave(float t) => t * t * (3f - 2f * t);
    }

    /// <summary>A new material; neighbours fall at slightly different speeds.</summary>
    public static Material MatAgua(int semilla)
    {
        // When the shader is not found the field stays null, so the next call looks again, and
        // this material falls back to the unlit one.
        shaderAgua ??= Shader.Find("Kuvra/CascadaAgua");
        int s = Calc.Abs(semilla);
        var m = new Material(shaderAgua ?? Fabrica.ShaderUnlit!) { Queue = 3001 };
        m.SetTexture("_BaseMap", TexVetas());
        m.SetColor("_ColorAgua", new(0.55f, 0.85f, 0.95f));
        m.SetColor("_ColorEspuma", Color.White);
        // Five steps here and three below, so the pair of speeds repeats after 15 seeds. Seed 7
        // gives 1.51 and 0.81.
        m.SetFloat("_Vel1", 1.35f + 0.08f * (s % 5));
        m.SetFloat("_Vel2", 0.75f + 0.06f * (s % 3));
        m.SetVector("_Tiling1", new(1f, 1f, 0f, 0f));
        m.SetVector("_Tiling2", new(1.6f, 0.55f, 0f, 0f));
        m.SetFloat("_Alfa", 0.94f);
        m.SetFloat("_Espuma", 0.6f);
        return m;
    }

    /// <summary>Spray and mist at the foot of a fall, by its width and strength.</summary>
    public static void Rocio(Node? padre, Vector3 pos, float ancho, float fuerza, int semilla)
    {
        // Strength scales speed, size and rate of both emitters, while the width sets only their
        // radius: a fall 10 wide sprays from a radius of 5.5.
        Particles rocio = Emisor("RocioCascada", padre, pos, Calc.Abs(semilla));
        rocio.Life = new(0.8f, 1.4f);
        rocio.Speed = new Vector2(2.2f, 4.6f) * fuerza;
        rocio.Size = new Vector2(0.6f, 1.5f) * fuerza;
        rocio.ColorA = rocio.ColorB = Color.White.WithAlpha(0.9f);
        rocio.Gravity = 0.45f;
        rocio.Max = 60;
        rocio.Rate = 36f * fuerza;
        rocio.Angle = 38f;
        rocio.Radius = 0.55f * ancho;
        rocio.AlphaOverLife = new(new(0f, 1f), new(0.5f, 0.7f), new(1f, 0f));
        rocio.SizeOverLife = new(new(0f, 1f), new(1f, 2.1f));

        // Seven further on, the mist never gets the same seed as the spray; unchecked lets the sum
        // wrap near the largest int instead of throwing.
        Particles niebla = Emisor("NeblinaCascada", padre, pos + new Vector3(0f, 0.4f, 0f), Calc.Abs(unchecked(semilla + 7)));
        niebla.Life = new(2.2f, 3.2f);
        niebla.Speed = new(0.8f, 1.7f);
        niebla.Size = new Vector2(4f, 6.5f) * fuerza;
        niebla.ColorA = niebla.ColorB = Color.White.WithAlpha(0.34f);
        niebla.Max = 24;
        niebla.Rate = 4.5f * fuerza;
        niebla.Angle = 25f;
        niebla.Radius = 0.6f * ancho;
        niebla.AlphaOverLife = new(new(0f, 0f), new(0.3f, 1f), new(1f, 0f));
        niebla.SizeOverLife = new(new(0f, 0.7f), new(1f, 1.6f));
    }

    /// <summary>Billows of foam in a row across the foot of a fall, highest in the middle.</summary>
    public static void Espuma(string nombre, Node? padre, Vector3 pos, float rumbo, float ancho, float alto)
    {
        // It glows, to be white in the shade, too.
        if (!matEspuma.Alive()) matEspuma = Fabrica.Emisivo(new(0.8f, 0.88f, 0.95f), new(0.75f, 0.85f, 0.95f), 0.6f);
        Mesh malla = KuvraLowPoly.Cached("LP_espuma_cascada", ArmarEspuma);
        Node espuma = Fabrica.Vacio(nombre, padre, pos, rumbo);
        // The cached mesh is nine units wide, so this stretches it to the width asked for: 18
        // gives a scale of 2 along the row. Height and depth share one scale.
        espuma.LocalScale = new(ancho / BOLLOS_ESPUMA, alto, alto);
        espuma.Add<MeshDrawer>().With(malla, matEspuma, ShadowMode.Off).ReceiveShadows = false;
    }

    /// <summary>One billow to a unit of width, in two rows.</summary>
    static void ArmarEspuma(KuvraLowPoly.Geometry g)
    {
        g.Surface = Superficie.Liso;
        for (int i = 0; i < 2 * BOLLOS_ESPUMA - 1; i++)
        {
            // The 17 billows stand half a unit apart from -4 to 4. Even ones, nine of them, form
            // one row; the eight odd ones fill the gaps in the other, at z -0.6 instead of 0.3 and
            // 30 percent smaller.
            float x = (i + 1 - BOLLOS_ESPUMA) / 2f, delante = i % 2;
            // The last factor falls from 1 in the middle to 0.72 at both ends.
            float tam = (0.65f + 0.5f * Hash(i, 0, 3)) * (1f - 0.3f * delante) * (1f - 0.07f * MathF.Abs(x));
            g.Crown(new(x, 0.1f, 0.3f - 0.9f * delante), new Vector3(0.95f, 1f, 1f) * tam, Color.White, i, 6, conifer: false);
        }
    }

    static Particles Emisor(string nombre, Node? padre, Vector3 pos, int semilla)
    {
        if (!matRocio.Alive())
        {
            matRocio = Fabrica.TranspTex(Fabrica.TexturaBocanada(), new(1.25f, 1.3f, 1.35f));
            matRocio.Queue = 3002;   // after the sheets, which it veils
        }
        // Sets only what spray and mist share; the caller fills in the rest.
        var ps = new Node(nombre, padre) { Position = pos }.Add<Particles>();
        ps.Material = matRocio;
        ps.Shadows = ShadowMode.Off;
        ps.ReceiveShadows = false;
        ps.Shape = EmitterShape.Cone;
        ps.Seed = semilla;
        return ps;
    }

    /// <summary>Gathers the sheets of one waterfall into a mesh.</summary>
    public sealed class MallaCascada
    {
        public const float METROS_POR_REP = 8f;

        /// <summary>
        /// The first three lists grow together, one entry to a vertex, and tri holds indexes into
        /// them.
        /// </summary>
        public readonly List<Vector3> v = [];
        public readonly List<Vector2> uv = [];
        public readonly List<Color> col = [];   // white; the alpha fades the water
        public readonly List<int> tri = [];

        /// <summary>
        /// A strip from a top to a bottom edge that bulges towards <paramref name="frente"/>. Returns where its texture ends,
        /// so that the next strip can go on there.
        /// </summary>
        public float Lamina(Vector3 aL, Vector3 aR, Vector3 bL, Vector3 bR, int segs,
            float uvIni, float alfaIni, float alfaFin, Vector3 frente, float comba)
        {
            // The texture coordinate falls with the length along the middle, so streaks keep their
            // scale on long and short strips: 16 metres from 0 end at -2.
            float vFin = uvIni - Vector3.Distance((aL + aR) / 2f, (bL + bR) / 2f) / METROS_POR_REP;
            // Without segments nothing is added, and the division below is never reached, but the
            // caller can still go on from the returned value.
            if (segs <= 0) return vFin;
            // Strips share the lists, so the indexes have to start at this strip's first vertex.
            int r = v.Count;
            for (int i = 0; i <= segs; i++)
            {
                float t = i / (float)segs;
                // A parabola that is 0 at both edges and reaches comba halfway, with three
                // quarters of it at t = 0.25. The edges stay where they were given, so strips that
                // share an edge still meet.
                Vector3 fuera = frente * (comba * 4f * t * (1f - t));
                v.Add(Vector3.Lerp(aL, bL, t) + fuera);
                v.Add(Vector3.Lerp(aR, bR, t) + fuera);
                float vt = uvIni + (vFin - uvIni) * t;
                uv.Add(new(0f, vt));
                uv.Add(new(1f, vt));
                Color c = Color.White.WithAlpha(alfaIni + (alfaFin - alfaIni) * t);
                col.Add(c);
                col.Add(c);
            }
            // Two triangles to a segment, both wound the same way; swapping the left and right
            // corners would turn the face round.
            for (int i = 0; i < segs; i++, r += 2) tri.AddRange([r, r + 2, r + 1, r + 1, r + 2, r + 3]);
            return vFin;
        }

        /// <summary>
        /// Copies the lists, so strips added later do not reach a mesh already made.
        /// </summary>
        public Mesh Finish(string name) =>
            new Mesh(name) { Positions = [.. v], Uv = [.. uv], Colors = [.. col], Triangles = [.. tri] }
                .RecalculateNormals().RecalculateBounds();
    }
}

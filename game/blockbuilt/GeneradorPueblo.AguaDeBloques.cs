/*
 * Makes the town's moving water out of textures, transparent materials and meshes. TexCascada
 * draws the foam once, and Velo lays it or the wave picture over a material with a given tiling.
 * Reflejos stacks two such sheets and registers them with AguaViva to drift. ConectarLagoAlCanal
 * scans the lake's cells along each edge of the town, and CanalDeLago builds bed, water, spillway
 * and, in low-poly mode, bridge railings where enough of them are found.
 */
namespace Kuvra;

// Water of the block-built town: the streaks of its waterfalls, reflections on a pond, and a canal from a lake to the river.
public static partial class GeneradorPueblo
{
    static Texture? texCascada;

    /// <summary>Streaks of foam: place and half width, as shares of the texture.</summary>
    static readonly (float centro, float medio)[] VETAS_CASCADA =
        [(0.06f, 0.04f), (0.22f, 0.065f), (0.38f, 0.048f), (0.55f, 0.075f), (0.71f, 0.038f), (0.88f, 0.058f)];

    public static Texture TexCascada()
    {
        // The texture is drawn again only if there is none yet or the old one is no longer alive.
        if (texCascada.Alive()) return texCascada;
        const int ANCHO = 64, ALTO = 128;
        var tex = new Texture("TexCascada", ANCHO, ALTO) { Repeat = true };
        for (int y = 0; y < ALTO; y++)
            for (int x = 0; x < ANCHO; x++)
            {
                float espuma = 0f;
                for (int k = 0; k < VETAS_CASCADA.Length; k++)
                {
                    var (centro, medio) = VETAS_CASCADA[k];
                    // 12.566 is two full turns over the height, so the sway ends where it began
                    // and the texture tiles without a seam.
                    float vaiven = 0.014f * Calc.Sin((y / (float)ALTO + 0.37f * k) * 12.566f);
                    // Distance around the wrapped edge: from x 0.98 to a streak at 0.06 it is
                    // 0.08, not 0.92. Without this a streak would be cut at the border.
                    float lejos = MathF.Abs(Calc.Repeat(x / (float)ANCHO - (centro + vaiven) + 0.5f, 1f) - 0.5f);
                    // Squaring the falloff narrows the bright core: half way to the edge gives
                    // 0.25.
                    float veta = Calc.Clamp01(1f - lejos / medio);
                    espuma = MathF.Max(espuma, veta * veta);
                }
                if (((x * 93 ^ y * 159) & 1023) <= 4) espuma = MathF.Max(espuma, 0.95f);   // glints
                tex.Set(x, y, new(1f, 1f, 1f, (int)(Calc.Clamp01(espuma) * 235f) / 255f));
            }
        return texCascada = tex;
    }

    /// <summary>
    /// At scale 1 a tile covers 2.4 by 3.4, so a fall 12 wide repeats it five times. The lower
    /// bound keeps small falls from stretching a tiny part of the texture.
    /// </summary>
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
        // The sheets differ in wave size and drift in opposite x directions, so they don't move as
        // one picture. Their tops lie about 1.05 and 1.4 times medida.Y above pos.
        Hoja("R1", alfa: 0.55f, onda: 1f,   sube: 0.55f, escala: 0.999f, deriva: new(0.03f, 0.013f),   desfase: 0f);
        Hoja("R2", alfa: 0.34f, onda: 1.7f, sube: 0.9f,  escala: 0.998f, deriva: new(-0.019f, 0.026f), desfase: 2.3f);

        void Hoja(string cual, float alfa, float onda, float sube, float escala, Vector2 deriva, float desfase)
        {
            if (MatReflejo(medida.X, medida.Z, alfa, onda) is not { } mat) return;
            Fabrica.PrimSinSombra(Shape.Cube, nombre + cual, padre, mat, pos with { Y = pos.Y + sube * medida.Y }, Vector3.Zero, escala * medida);
            AguaViva.Registrar(mat, deriva, fase + desfase);
        }
    }

    // ── from the lake to the river around the town ──────────────────────────
    /// <summary>Gives a canal to each side of the town that the lake reaches: +x, -x, +z, -z.</summary>
    /// <param name="agua">The lake, in cells of 2 m from the origin on.</param>
    public static void ConectarLagoAlCanal(Node raiz, bool[,] agua, int nx, int nz, Vector3 origen, Material matAgua)
    {
        for (int lado = 0; lado < 4; lado++)
        {
            // Bit 0 of lado gives the sign, and below 2 the axis is x. CanalDeLago decodes it the
            // same way.
            float signo = (lado & 1) == 0 ? 1f : -1f, min = float.MaxValue, max = float.MinValue;
            int celdas = 0;
            for (int j = 0; j < nx; j++)
                for (int k = 0; k < nz; k++)
                {
                    if (!agua[j, k]) continue;
                    float x = origen.X + 2f * j + 1f, z = origen.Z + 2f * k + 1f;
                    var (afuera, aLoLargo) = lado < 2 ? (signo * x, z) : (signo * z, x);
                    // Counts only water within 5 m inside the edge, and leaves out the last 3 m
                    // next to the corners.
                    if (afuera < MITAD - 5f || afuera > MITAD || MathF.Abs(aLoLargo) > MITAD - 3f) continue;
                    celdas++;
                    (min, max) = (MathF.Min(min, aLoLargo), MathF.Max(max, aLoLargo));
                }
            // One canal spans all the cells found, even with gaps between them. Cell centres lie 1
            // m inside the outer edges, hence the 2: centres from -5 to 7 give middle 1 and width
            // 14. A single cell is not enough.
            if (celdas >= 2) CanalDeLago(raiz, lado, medio: (max + min) / 2f, ancho: Calc.Clamp(max - min + 2f, 8f, 20f), matAgua);
        }
    }

    static void CanalDeLago(Node raiz, int lado, float medio, float ancho, Material matAgua)
    {
        bool enX = lado < 2;
        float signo = (lado & 1) == 0 ? 1f : -1f, borde = MITAD - 2f;
        // En and Tam let all four sides share one set of measures: outwards, up, along the edge.
        // Tam leaves out the sign because sizes must stay positive.
        Vector3 En(float afuera, float y, float largo) => enX ? new(signo * afuera, y, largo) : new(largo, y, signo * afuera);
        Vector3 Tam(float afuera, float alto, float largo) => enX ? new(afuera, alto, largo) : new(largo, alto, afuera);

        Node canal = Fabrica.Vacio("CanalLago" + lado, raiz, Vector3.Zero);
        Losa(canal, "LechoCanal", Fabrica.Lit(new(0.16f, 0.36f, 0.46f)), En(MITAD + 4.45f, -0.62f, medio), Tam(13.9f, 0.12f, ancho + 1.6f));
        // The water starts 0.3 inside borde, under the spillway, and sinks by 0.1 on its way out.
        Vector3 desde = En(borde - 0.3f, -0.3f, medio), hasta = En(MITAD + 11.5f, -0.4f, medio);
        Lamina("AguaCanal", canal, AguaMallas.Tira(desde, hasta, Vector3.Cross(Vector3.UnitY, hasta - desde), ancho, 8, 3, 8f), matAgua);

        var vertedero = new CascadaAguaViva.MallaCascada();
        // En mirrors the axes for sides 1 and 2. Swapping the ends of the lip there restores the
        // winding.
        float sentido = lado is 0 or 3 ? 1f : -1f;   // so that the sheet faces outwards
        float labio = sentido * ancho / 2f, pie = sentido * (ancho / 2f + 0.3f);
        vertedero.Lamina(
            En(borde - 0.6f, 0.11f, medio + labio), En(borde - 0.6f, 0.11f, medio - labio),
            En(borde + 0.25f, -0.28f, medio + pie), En(borde + 0.25f, -0.28f, medio - pie), 3, 0f, 1f, 1f, En(1f, 0f, 0f), 0.12f);
        Lamina("Vertedero", canal, vertedero.Finish("LP_vertedero_" + lado), CascadaAguaViva.MatAgua(semPueblo + 3 * lado));
        CascadaAguaViva.Espuma("EspumaVertedero", canal, En(borde + 0.9f, -0.3f, medio), enX ? 90f : 0f, ancho + 0.6f, 0.4f);
        CascadaAguaViva.Rocio(canal, En(borde + 0.8f, -0.2f, medio), 0.6f * ancho, 0.45f, semPueblo + 11 * lado);

        if (!KuvraLowPoly.Activo) return;
        Material baranda = Fabrica.Lit(new(0.35f, 0.3f, 0.26f));   // where the ring road crosses
        for (int k = -1; k <= 1; k += 2)
        {
            float afuera = RadioCircunvalacion + 3.75f * k, semi = ancho / 2f + 1.1f;
            Losa(canal, "BarandaPuente", baranda, En(afuera, 0.42f, medio), Tam(0.22f, 0.1f, ancho + 2.4f));
            // Posts start at one end in steps of 2.2: with a width of 8, semi is 5.1 and five
            // posts stand from -5.1 to 3.7.
            for (float u = -semi; u <= semi; u += 2.2f)
                Losa(canal, "PosteBaranda", baranda, En(afuera, 0.22f, medio + u), Tam(0.18f, 0.5f, 0.18f));
        }
    }
}

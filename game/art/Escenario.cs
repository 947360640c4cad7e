/*
 * Paints the backdrop of the cover into a texture, from one of two fixed layouts, wide or upright.
 * Pintar picks the Vista and lets Cuadro run Dibujar on a canvas that is scaled to interface
 * units; if asked, the result is blurred afterwards. Dibujar paints over what is already there, so
 * the order of its calls is the depth of the picture. Cielo has to be the first: it clears the
 * canvas, uses it as a mask and then writes the texels directly, which would wipe out anything
 * drawn before.
 */
using System.Runtime.InteropServices;
using SkiaSharp;
using static Kuvra.Formas;

namespace Kuvra;

/// <summary>
/// The stage of the cover: an evening sky with rays, and the town, without anybody in it. Hero, toys and name move in front.
/// Everything important stands at the sides, because the middle belongs to the hero and the foot to the buttons.
/// </summary>
static class Escenario
{
    /// <summary>
    /// X and Y are where the origin of the drawing in Algodon lands; Tam scales around that point.
    /// </summary>
    record struct Nube(float X, float Y, float Tam, float Alfa = 1f);
    /// <summary>
    /// X is the middle of the base. The foot is not stored, since all mountains stand on the
    /// horizon of their Vista.
    /// </summary>
    record struct Monte(float X, float Ancho, float Alto);
    /// <summary>
    /// X is the left edge and Y the foot; the height goes up from there, towards smaller y.
    /// </summary>
    record struct Torre(float X, float Y, float Ancho, float Alto, Color Color);
    record struct Hogar(float X, float Y, float Ancho, float Alto, Color Pared, Color Techo);
    record struct Planta(float X, float Y, float Tam);

    /// <summary>Units are those of the interface, whose shorter side is 1080.</summary>
    sealed record Vista(
        float Ancho, float Alto, float Horizonte, Vector2 Sol,
        Nube[] Nubes, Monte[] Montes, Torre[] Torres, Hogar[] Hogares, Planta[] Plantas);

    /// <summary>
    /// These have to stay above APAISADA and VERTICAL, which copy them while the static fields are
    /// filled from top to bottom. Further down they would still be empty colours at that moment.
    /// </summary>
    static readonly Color
        CORAL = new(0.90f, 0.55f, 0.48f), CELESTE = new(0.45f, 0.62f, 0.78f), ARENA  = new(0.95f, 0.80f, 0.62f),
        SALVIA = new(0.55f, 0.76f, 0.68f), MIEL   = new(0.93f, 0.72f, 0.48f), LILA   = new(0.74f, 0.62f, 0.82f),
        TEJA  = new(0.82f, 0.38f, 0.38f), PIZARRA = new(0.38f, 0.42f, 0.60f), UVA    = new(0.46f, 0.34f, 0.52f),
        SUELO = new(0.12f, 0.10f, 0.30f, 0.20f), LUZ  = new(1f, 0.90f, 0.55f),    CHIMENEA = new(0.78f, 0.48f, 0.44f);

    static readonly Vista APAISADA = new(Ancho: 1920f, Alto: 1080f, Horizonte: 720f, Sol: new(960f, 430f),
        Nubes:
        [
            new(170f, 470f, 1.25f), new(430f, 560f, 0.8f), new(1500f, 540f, 0.85f), new(1760f, 440f, 1.3f),
            new(90f, 250f, 0.7f, Alfa: 0.7f), new(1330f, 610f, 0.6f), new(640f, 610f, 0.55f),
        ],
        Montes: [new(210f, 620f, 270f), new(560f, 420f, 170f), new(1720f, 660f, 300f), new(1370f, 420f, 180f), new(960f, 360f, 110f)],
        Torres:
        [
            //  left   foot  width height
            new( 300f, 730f, 120f, 250f, CORAL),
            new( 420f, 728f, 140f, 330f, CELESTE),
            new( 556f, 734f, 110f, 210f, ARENA),
            new(1262f, 734f, 112f, 220f, SALVIA),
            new(1372f, 728f, 140f, 340f, MIEL),
            new(1512f, 732f, 124f, 250f, LILA),
        ],
        Hogares:
        [
            //  left   foot   width height walls                    roof
            new(  90f,  812f, 210f,  66f, new(0.98f, 0.84f, 0.64f), UVA),
            new( 420f,  806f, 200f,  62f, new(0.56f, 0.76f, 0.88f), TEJA),
            new(1330f,  806f, 200f,  62f, new(0.98f, 0.72f, 0.62f), PIZARRA),
            new(1600f,  814f, 215f,  68f, new(0.70f, 0.86f, 0.70f), TEJA),
            new( -60f, 1010f, 330f, 112f, new(0.72f, 0.80f, 0.95f), TEJA),
            new(1640f, 1014f, 340f, 114f, new(1.00f, 0.86f, 0.62f), UVA),
        ],
        Plantas:
        [
            new(250f, 770f, 0.8f), new(690f, 760f, 0.7f), new(1240f, 760f, 0.7f), new(1690f, 772f, 0.85f),   // behind the houses
            new(60f, 790f, 0.9f), new(1880f, 796f, 0.9f),
            new(360f, 826f, 1f), new(1566f, 828f, 1f), new(1860f, 846f, 1.15f), new(40f, 850f, 1.2f),        // along the road
            new(330f, 1000f, 1.7f), new(1590f, 1006f, 1.7f), new(30f, 1080f, 1.7f),                          // in front
        ]);

    static readonly Vista VERTICAL = new(Ancho: 1080f, Alto: 1920f, Horizonte: 1290f, Sol: new(540f, 760f),
        Nubes:
        [
            new(110f, 900f, 1.2f), new(960f, 860f, 1.3f), new(300f, 1100f, 0.7f), new(820f, 1080f, 0.75f),
            new(60f, 560f, 0.8f, Alfa: 0.7f), new(1010f, 520f, 0.7f, Alfa: 0.7f),
        ],
        Montes: [new(90f, 620f, 360f), new(1000f, 640f, 390f), new(400f, 420f, 200f), new(700f, 420f, 190f), new(545f, 360f, 130f)],
        Torres:
        [
            //  left  foot   width height
            new(-30f, 1300f, 120f, 330f, CORAL),
            new( 92f, 1298f, 136f, 440f, CELESTE),
            new(232f, 1304f, 108f, 260f, ARENA),
            new(744f, 1304f, 108f, 280f, SALVIA),
            new(852f, 1298f, 140f, 450f, MIEL),
            new(994f, 1302f, 120f, 320f, LILA),
        ],
        Hogares:
        [
            //  left   foot   width height walls                    roof
            new( -50f, 1392f, 230f,  74f, new(0.98f, 0.84f, 0.64f), UVA),
            new( 214f, 1382f, 190f,  62f, new(0.56f, 0.76f, 0.88f), TEJA),
            new( 690f, 1382f, 190f,  62f, new(0.98f, 0.72f, 0.62f), PIZARRA),
            new( 904f, 1394f, 230f,  74f, new(0.70f, 0.86f, 0.70f), TEJA),
            new(-120f, 1700f, 330f, 118f, new(0.72f, 0.80f, 0.95f), TEJA),
            new( 868f, 1706f, 340f, 120f, new(1.00f, 0.86f, 0.62f), UVA),
        ],
        Plantas:
        [
            new(196f, 1350f, 0.8f), new(430f, 1336f, 0.7f), new(660f, 1336f, 0.7f), new(892f, 1352f, 0.8f),    // behind the houses
            new(30f, 1436f, 1.2f), new(1056f, 1440f, 1.2f),                                                    // along the road
            new(250f, 1690f, 1.7f), new(842f, 1694f, 1.7f), new(60f, 1890f, 2.1f), new(1010f, 1900f, 2.1f),    // in front
            new(250f, 1560f, 1.3f), new(850f, 1566f, 1.3f),
        ]);

    /// <summary>As wide or as high as the window needs it. A blur is in units; a soft picture needs few texels.</summary>
    public static Texture Pintar(string nombre, bool vertical, float nitidez, float difuso = 0f)
    {
        Vista v = vertical ? VERTICAL : APAISADA;
        // Size in texels: at a nitidez of 0.5 the wide view becomes 960 x 540.
        int ancho = (int)MathF.Round(v.Ancho * nitidez), alto = (int)MathF.Round(v.Alto * nitidez);
        Texture t = Cuadro.Pintar(nombre, ancho, alto, nitidez, lienzo => Dibujar(lienzo, v));
        // The blur is given in units but Difuminar counts texels, hence the product: 12 units at
        // 0.5 are 6 texels, and the picture looks equally soft at any sharpness.
        return difuso > 0f ? Cuadro.Difuminar(t, difuso * nitidez) : t;
    }

    /// <summary>From far to near.</summary>
    static void Dibujar(SKCanvas lienzo, Vista v)
    {
        Cielo(lienzo, v);
        foreach (Nube n in v.Nubes) lienzo.En(n.X, n.Y, n.Tam, 0f, l => Algodon(l, n.Alfa));
        // Mountains come before the plain, whose band begins 14 units above the horizon and hides
        // their flat feet.
        foreach (Monte m in v.Montes) Cerro(lienzo, m, v.Horizonte);
        Llanura(lienzo, v);
        // Towers come before Calles, because the meadow covers their feet. At x = 480 in the wide
        // view its edge lies at about 719.5, while the tower there stands at 728.
        foreach (Torre t in v.Torres) Edificio(lienzo, t);
        Calles(lienzo, v);

        // Houses and trees overlap: what stands lower comes later, and a tree beside a house stands before it.
        var casas = v.Hogares.Select(h => (pie: h.Y, dibujar: (Action)(() => Casa(lienzo, h))));
        // The 10 units put a tree before a house with the same foot. The one at 250, 770 counts as
        // 780 and still falls behind the house at 812.
        var arboles = v.Plantas.Select(p => (pie: p.Y + 10f, dibujar: (Action)(() => lienzo.En(p.X, p.Y, p.Tam, 0f, Arbol))));
        // OrderBy keeps the order of equal keys, and houses were put in first. The tree at 330,
        // 1000 counts as 1010, like the house at -60, 1010, and so is painted over it.
        foreach (var cosa in casas.Concat(arboles).OrderBy(cosa => cosa.pie)) cosa.dibujar();
    }

    // ── above the horizon ───────────────────────────────────────────────────
    static readonly Color[]
        ATARDECER = [new(0.80f, 0.46f, 0.74f), new(0.95f, 0.52f, 0.68f), new(1f, 0.66f, 0.62f), new(1f, 0.88f, 0.60f), new(1f, 0.95f, 0.68f)],
        RAYOS     = [new(1f, 0.97f, 0.75f, 0.5f), new(1f, 0.95f, 0.70f, 0f)],
        GLORIA    = [new(1f, 0.98f, 0.82f, 0.95f), new(1f, 0.94f, 0.66f, 0.55f), new(1f, 0.90f, 0.60f, 0f)];
    /// <summary>
    /// Distances from the sun at which the last colour of RAYOS and GLORIA is reached. Both end
    /// with alpha 0, so the light fades out without an edge; LARGO_RAYOS is also the length of the
    /// fan.
    /// </summary>
    const float LARGO_RAYOS = 1100f, LARGO_GLORIA = 560f;

    /// <summary>
    /// Evening colours, rays and a glow behind the hero. They cover half of the picture, so it is coloured texel by texel: as
    /// shaders these three would take longer than all the rest. What the rays reach is drawn first, in white on black.
    /// </summary>
    static void Cielo(SKCanvas lienzo, Vista v)
    {
        const int CUANTOS = 18;
        // Black means no ray. Until its own colour is written, each texel holds the mask that
        // tells how much of a ray covers it.
        lienzo.Clear(SKColors.Black);
        lienzo.Llenar(Abanico(v.Sol, LARGO_RAYOS, CUANTOS, i => i * MathF.Tau / CUANTOS + 0.09f, abre: 0.085f), Color.White);

        // By distance from the sun: what is left of the sky behind, and the light that is added. With rays and without.
        var sin = new Vector4[(int)(v.Ancho + v.Alto)];
        // Both tables have one entry for each unit of distance. Width plus height is more than the
        // diagonal, so no point of the picture can lie beyond the end: in the wide view the
        // farthest corner is about 1159 away and there are 3000 entries.
        var con = new Vector4[sin.Length];
        for (int i = 0; i < sin.Length; i++)
        {
            // Starts with no light and the whole sky showing, which is W = 1. In the centre the
            // glow has alpha 0.95, so 0.05 of the sky is left.
            sin[i] = Sobre(new(0f, 0f, 0f, 1f), Pincel.Entre(GLORIA, i / LARGO_GLORIA));
            // The rays go on first and the glow on top, so near the sun the glow drowns them.
            con[i] = Sobre(Sobre(new(0f, 0f, 0f, 1f), Pincel.Entre(RAYOS, i / LARGO_RAYOS)), Pincel.Entre(GLORIA, i / LARGO_GLORIA));
        }

        using SKPixmap hoja = lienzo.Surface!.PeekPixels();
        // Takes scale and height back out of the matrix that Cuadro has set, so Cielo must be
        // called with that matrix untouched. At a scale of 1 in the wide view, row 0 is y = 1079.5
        // and row 1079 is y = 0.5.
        float unidad = 1f / lienzo.TotalMatrix.ScaleX, desde = lienzo.TotalMatrix.TransY;   // rows count from the bottom
        // A view of the canvas memory itself, not a copy. Rows can be cut out by width alone,
        // since Cuadro lays them out at four bytes a texel without gaps.
        Span<uint> texeles = MemoryMarshal.Cast<byte, uint>(hoja.GetPixelSpan());
        for (int fila = 0; fila < hoja.Height; fila++)
        {
            float y = (desde - fila - 0.5f) * unidad, dy = y - v.Sol.Y;
            // Rows far below the horizon keep the mask, as Llanura and Calles paint over them. It
            // has to be continue and not break, because the lowest rows come first.
            if (y > v.Horizonte + 40f) continue;
            // The last colour is reached 30 units above the horizon. The power holds the upper
            // colours longer: halfway down, 0.5 becomes about 0.44.
            Color fondo = Pincel.Entre(ATARDECER, MathF.Pow(y / (v.Horizonte - 30f), 1.2f));
            var detras = new Vector4(fondo.R, fondo.G, fondo.B, 0f);
            Span<uint> renglon = texeles.Slice(fila * hoja.Width, hoja.Width);
            for (int i = 0; i < renglon.Length; i++)
            {
                float dx = (i + 0.5f) * unidad - v.Sol.X;
                int lejos = (int)MathF.Sqrt(dx * dx + dy * dy);
                // The red byte is the mask, and it is read here before the same texel gets its
                // colour below. Grey values at the edge of a ray mix both tables, which keeps the
                // edge smooth.
                Vector4 luz = Vector4.Lerp(sin[lejos], con[lejos], (renglon[i] & 255) / 255f);
                Vector4 c = (detras * luz.W + luz) * 255f;
                // Red goes into the lowest byte, as in Rgba8888, and the sky is opaque. The shares
                // of sky, rays and glow add up to 1, so no channel runs over into the next.
                renglon[i] = (uint)(c.X + 0.5f) | (uint)(c.Y + 0.5f) << 8 | (uint)(c.Z + 0.5f) << 16 | 255u << 24;
            }
        }

        // Lays a colour over what is there: light and remaining sky both shrink by 1 - A, then the
        // colour adds its part. Its W is 0, so W only ever counts the sky: two layers of alpha 0.5
        // leave 0.25.
        static Vector4 Sobre(Vector4 luz, Color c) => luz * (1f - c.A) + new Vector4(c.R, c.G, c.B, 0f) * c.A;
    }

    /// <summary>
    /// Drawn around its own origin. The gradient runs from -66, the top of the largest circle (-28
    /// - 38), to 20, the bottom of the box (-14 + 34).
    /// </summary>
    static void Algodon(SKCanvas lienzo, float alfa) => lienzo.LlenarBajando(
        Juntas(Caja(-90f, -14f, 180f, 34f, 17f), Circulo(-42f, -14f, 27f), Circulo(4f, -28f, 38f), Circulo(48f, -10f, 25f)),
        -66f, 20f, new(1f, 0.97f, 0.74f, alfa), new(1f, 0.82f, 0.66f, alfa), new(0.98f, 0.62f, 0.68f, alfa));

    static void Cerro(SKCanvas lienzo, Monte m, float pie)
    {
        // The peak lies a little left of the middle and the ridge runs down to the right of it.
        // The sunny and the shaded face share that line, so they meet without a gap.
        float cima = m.X - 0.04f * m.Ancho, quiebre = m.X + 0.06f * m.Ancho, alto = pie - m.Alto;
        lienzo.Llenar(Poligono(0f, m.X - m.Ancho / 2f, pie, cima, alto, quiebre, pie), new Color(0.73f, 0.60f, 0.76f));
        lienzo.Llenar(Poligono(0f, cima, alto, m.X + m.Ancho / 2f, pie, quiebre, pie), new Color(0.60f, 0.49f, 0.68f));

        float nieve = pie - 0.80f * m.Alto, diente = pie - 0.84f * m.Alto;
        // The outer points of the snow have to lie on the slopes. The left slope goes from -0.5 to
        // -0.04 of the width, which at 0.8 of the height gives -0.132; whoever moves the snow line
        // has to move these shares too.
        lienzo.Llenar(Poligono(0f, cima, alto, m.X - 0.132f * m.Ancho, nieve, m.X - 0.06f * m.Ancho, diente,
            m.X - 0.02f * m.Ancho, pie - 0.78f * m.Alto, m.X + 0.02f * m.Ancho, diente, m.X + 0.07f * m.Ancho, nieve), new Color(1f, 0.88f, 0.80f));
    }

    static void Edificio(SKCanvas lienzo, Torre t)
    {
        // The corner at 0.6 of the width parts the front from the shaded side; alto is the y of
        // the top, not a height.
        float canto = t.X + 0.6f * t.Ancho, der = t.X + t.Ancho, alto = t.Y - t.Alto;
        lienzo.Llenar(Poligono(0f, t.X, t.Y, canto, t.Y, canto, alto, t.X, alto + 6f), t.Color);
        lienzo.Llenar(Poligono(0f, canto, t.Y, der, t.Y - 4f, der, alto + 8f, canto, alto), t.Color * new Color(0.76f, 0.72f, 0.82f));
        Color techoAlSol = Color.Lerp(t.Color, new(1f, 0.93f, 0.7f), 0.55f);
        // Comes after both walls, because its near corner dips to 13 units below the top and
        // covers their upper edge.
        lienzo.Llenar(Poligono(0f, t.X, alto + 6f, canto, alto, der, alto + 8f, t.X + 0.42f * t.Ancho, alto + 13f), techoAlSol);

        Color ventana = Color.Lerp(t.Color, new(1f, 0.93f, 0.6f), 0.6f).WithAlpha(0.75f);
        using SKPath ventanas = Armar(p =>
        {
            // Windows sit on the front only: the third column ends at 0.072 + 0.348 + 0.108 =
            // 0.528 of the width, short of the corner at 0.6. Floors are counted at 44 units but
            // set 40 apart, which leaves wall free at the foot.
            for (int columna = 0; columna < 3; columna++)
                for (int piso = 0; piso < (int)(t.Alto / 44f); piso++)
                {
                    // Depends on place alone, so the same windows are dark in each painting. Each
                    // column misses one floor in four, shifted from column to column: at X = 300
                    // the first misses floor 0 and the second floor 1.
                    if ((columna * 7 + piso * 5 + (int)MathF.Abs(t.X)) % 4 == 0) continue;   // someone is always out
                    float x = t.X + t.Ancho * (0.072f + 0.174f * columna), y = alto + 26f + 40f * piso;
                    p.AddRoundRect(new SKRect(x, y, x + 0.108f * t.Ancho, y + 20f), 3f, 3f);
                }
        });
        lienzo.Llenar(ventanas, ventana);
    }

    // ── the town ────────────────────────────────────────────────────────────
    static void Llanura(SKCanvas lienzo, Vista v) =>
        lienzo.Llenar(Caja(0f, v.Horizonte - 14f, v.Ancho, 60f), new Color(0.55f, 0.74f, 0.50f));

    /// <summary>Meadows, a road to the horizon and another one across.</summary>
    static void Calles(SKCanvas lienzo, Vista v)
    {
        float medio = v.Ancho / 2f, h = v.Horizonte, hondo = v.Alto - h;
        lienzo.LlenarBajando(Armar(p =>
        {
            p.MoveTo(0f, h + 30f);
            // Two curves that meet in the middle at h - 4 and sink to h + 30 at the sides. Llanura
            // has already filled the strip that stays open above them.
            p.QuadTo(medio / 2f, h - 14f, medio, h - 4f);
            p.QuadTo(1.5f * medio, h - 14f, v.Ancho, h + 30f);
            p.LineTo(v.Ancho, v.Alto);
            p.LineTo(0f, v.Alto);
            p.Close();
        }), h - 14f, v.Alto, new(0.64f, 0.80f, 0.50f), new(0.42f, 0.68f, 0.46f));

        // Half the width of the road at the lower edge. The wide view takes 1.5 x 360 = 540; the
        // upright one is held at 0.4 x 1080 = 432, so that meadow remains on both sides.
        float abre = MathF.Min(1.5f * hondo, 0.4f * v.Ancho);
        SKPath avenida = Poligono(0f, medio - 60f, h - 4f, medio + 60f, h - 4f, medio + abre, v.Alto, medio - abre, v.Alto);
        lienzo.Llenar(avenida, new Color(0.52f, 0.48f, 0.60f));
        lienzo.Llenar(Caja(0f, h + 92f, v.Ancho, 60f), new Color(0.47f, 0.43f, 0.56f));

        // The square of the nearness spreads the marks out towards the viewer. In the wide view
        // the first goes from 740 to 754 and the last from about 957 to 1007.
        for (int i = 0; i < 5; i++)
        {
            // Lane marks grow towards the viewer.
            float cerca = i / 5f, y = h + 20f + 0.94f * cerca * cerca * hondo, ancho = 4f + 15f * cerca, pie = y + 14f + 46f * cerca;
            SKPath raya = Poligono(0f, medio - ancho, y, medio + ancho, y, medio + 1.15f * ancho, pie, medio - 1.15f * ancho, pie);
            lienzo.Llenar(raya, new Color(1f, 0.93f, 0.76f, 0.9f));
        }
    }

    /// <summary>Gable on the left, long wall on the right. The height is that of the walls.</summary>
    static void Casa(SKCanvas lienzo, Hogar c)
    {
        // The gable takes 0.46 of the width. For the house at 90, 812 with 210 x 66 that is 96.6,
        // with 113.4 left for the long wall.
        float x = c.X, y = c.Y, frente = 0.46f * c.Ancho, largo = c.Ancho - frente;
        float medio = x + frente / 2f, canto = x + frente, der = x + c.Ancho;
        // Eaves and ridge as y values. The ridge depends on the width of the gable, so a wider
        // house also gets a higher roof: here 746 and about 686.
        float alero = y - c.Alto, cumbre = alero - 0.62f * frente;
        float vuelo = canto + 0.06f * frente, vueloIzq = x - 0.09f * frente;   // where the roof ends on either side of the gable

        // Shadow, gable, long wall
        lienzo.Llenar(Ovalo(x + 0.52f * c.Ancho, y + 2f, 0.62f * c.Ancho, 0.075f * c.Ancho), SUELO);
        lienzo.Llenar(Poligono(0f, x, y, canto, y, canto, alero, medio, cumbre, x, alero), c.Pared);
        lienzo.Llenar(Poligono(0f, canto, y, der, y, der, alero, canto, alero), c.Pared * new Color(0.80f, 0.76f, 0.86f));

        // Chimney and its cap
        float chimenea = medio + 0.55f * largo;
        // Drawn before the roof, which then covers its foot: the shaft reaches 0.16 of the gable's
        // width below the ridge.
        lienzo.Llenar(Caja(chimenea, cumbre - 0.24f * frente, 0.15f * frente, 0.4f * frente), CHIMENEA);
        lienzo.Llenar(Caja(chimenea - 2f, cumbre - 0.26f * frente, 0.15f * frente + 4f, 0.07f * frente, 1f), CHIMENEA.Claro(0.4f));

        // Roof, and its edges over the gable: one in the shade, one in the sun
        float lomo = cumbre - 5f;
        // The right end leans inwards at the ridge and hangs over the wall by 0.1 of the gable's
        // width. The lower edge lies 8 units below the eaves and hides the top of the long wall.
        lienzo.Llenar(Poligono(0f, medio, lomo, der - 0.42f * frente, lomo, der + 0.1f * frente, alero + 8f, vuelo, alero + 8f), c.Techo);
        // The two edge strips start from the same line at the ridge as the roof, and come after it
        // so that they lie on top.
        lienzo.Llenar(Poligono(0f, medio, lomo, medio, cumbre + 9f, vueloIzq, alero + 15f, vueloIzq, alero + 3f), c.Techo.Sombra());
        lienzo.Llenar(Poligono(0f, medio, lomo, medio, cumbre + 9f, vuelo, alero + 20f, vuelo, alero + 8f), c.Techo.Claro(0.16f));

        // Door and windows
        lienzo.Llenar(Caja(x + 0.36f * frente, y - 0.62f * c.Alto, 0.28f * frente, 0.62f * c.Alto, 0.06f * frente), c.Techo.Sombra());
        for (int i = 0; i < 2; i++)
        {
            // The windows take 0.16 to 0.42 and 0.58 to 0.84 of the long wall, so the margins on
            // both sides are equal.
            var ventana = new Rect(canto + (0.16f + 0.42f * i) * largo, y - 0.72f * c.Alto, 0.26f * largo, 0.36f * c.Alto);
            // A negative inset makes the rectangle larger; this is the frame, and the lit pane has
            // to follow it.
            lienzo.Llenar(Caja(ventana.Inset(-2.5f), 5f), c.Pared.Claro(0.5f));
            lienzo.Llenar(Caja(ventana, 4f), LUZ);
        }
    }

    static void Arbol(SKCanvas lienzo)
    {
        // The origin is the foot of the trunk, so a Planta's X and Y say where the tree stands and
        // Tam lets it grow upwards from there.
        lienzo.Llenar(Ovalo(4f, 0f, 24f, 5f), SUELO);
        lienzo.Llenar(Caja(-4f, -26f, 8f, 26f, 3f), new Color(0.55f, 0.35f, 0.28f));
        // Joined into one shape, so that a single gradient runs through the whole crown, from its
        // top at -58 - 22 = -80 down to its lower edge.
        lienzo.LlenarBajando(Juntas(Circulo(0f, -58f, 22f), Circulo(-14f, -42f, 17f), Circulo(14f, -42f, 17f)),
            -80f, -24f, new(0.66f, 0.86f, 0.46f), new(0.40f, 0.72f, 0.40f), new(0.24f, 0.55f, 0.40f));
    }
}

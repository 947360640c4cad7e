/*
 * Builds a tower crane whose jib turns on a fixed mast. GruaTorreLP derives colour, height,
 * starting angle and direction of turn from the seed, takes mast and jib from an imported model if
 * it has both, and otherwise has ArmarTorreGrua and ArmarPluma build them. The mast hangs on the
 * root, while the jib hangs on a pivot node at topeTorre that carries GiroSimple. Mast heights
 * count from the ground and jib heights from that pivot, so the two builders meet only through
 * topeTorre.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// The tower crane of the industrial blocks.
public static partial class KuvraLowPoly
{
    static readonly Color[] PINTURAS_GRUA = [new(0.95f, 0.72f, 0.12f), new(0.85f, 0.25f, 0.18f), new(0.25f, 0.45f, 0.80f)];
    static readonly Color OXIDO = new(0.48f, 0.28f, 0.15f);
    const float TRAMO_GRUA = 1.45f;   // metres of one section of the mast

    /// <param name="topeTorre">Height at which the jib turns.</param>
    public static Node GruaTorreLP(Node padre, Vector3 pos, int semilla, out float topeTorre)
    {
        Node raiz = Fabrica.Vacio("GruaTorre", padre, pos);
        // Dividing by 7 before the second remainder lets height vary apart from colour. Seed 16
        // gives colour 1, alta 16 / 7 = 2 and 10 sections, so topeTorre is 1.45 * 10 + 0.75 =
        // 15.25.
        int color = Calc.Abs(semilla) % 3, alta = Calc.Abs(semilla / 7) % 3, tramos = 6 + 2 * alta;
        topeTorre = TRAMO_GRUA * tramos + 0.75f;

        int v = (semilla & int.MaxValue) % Math.Max(VariantesBlender("grua"), 1);
        // The jib is looked up only when there is a mast. If either is missing both are built
        // here, so an imported part is not paired with a built one.
        Mesh? torre = MallaBlender("grua", v), pluma = torre == null ? null : ParteBlender("grua", v, "pluma");
        // An imported mast sets its own height. The pivot sits 0.25 below its top, the same
        // distance as in the built mast, where tope is TRAMO_GRUA * tramos + 1.0.
        if (torre != null && pluma != null) topeTorre = torre.Bounds.Max.Y - 0.25f;
        else
        {
            // The key names both inputs that shape the mast; the jib's key needs only the colour,
            // as its shape is the same at each height.
            torre = Cached($"LP_ind_grua_torre_v1_{color}_{alta}", g => ArmarTorreGrua(g, color, tramos));
            pluma = Cached("LP_ind_grua_pluma_v1_" + color, g => ArmarPluma(g, color));
        }

        AgroPieza("TorreGr", raiz, torre);
        // The product may overflow for large seeds; unchecked lets it wrap, and a negative
        // remainder is still a usable angle. Seed 16 gives 752 % 360 = 32 degrees.
        Node giro = Fabrica.Vacio("PlumaGiro", raiz, new(0f, topeTorre, 0f), unchecked(Calc.Abs(semilla) * 47) % 360);
        // Odd and even seeds turn in opposite directions. The component sits on the pivot, so the
        // mast stays still.
        giro.Add<GiroSimple>().velocidad = (semilla & 1) == 1 ? -4.5f : 4.5f;
        AgroPieza("PlumaGr", giro, pluma);
        return raiz.Tragable("Grua");
    }

    static (Color pintura, Color oscura, Color comida) PinturaGrua(int color)
    {
        Color p = PINTURAS_GRUA[color];
        // The darker tone gets its alpha set to 1 whatever the multiplication does to it. The
        // third colour lies 45% of the way from the paint to OXIDO.
        return (p, (p * 0.55f).WithAlpha(1f), Color.Lerp(p, OXIDO, 0.45f));
    }

    static void ArmarTorreGrua(Geometry g, int color, int tramos)
    {
        var (pintura, oscura, comida) = PinturaGrua(color);
        const float A = 0.55f;
        // The top of the chords, 0.25 above topeTorre. With 6 sections it is 9.7, and each chord,
        // centred at 5.6 and 8.2 high, runs from 1.5, where its anchor ends, up to 9.7.
        double tope = TRAMO_GRUA * tramos + 1.0;
        g.Poner(
        [
            //       centre                             size
            Cubo(    0,      0.3,              0,       2.4,  0.6,        2.4,   Rgb(0.62, 0.60, 0.56)),   // foundation
            Sup(Superficie.Liso),
            .. Par(sz => Par(sx =>
            [
                Cubo(A * sx, 1.05,             A * sz,  0.16, 0.9,        0.16,  comida),                  // anchor
                Cubo(A * sx, (tope + 1.5) / 2, A * sz,  0.15, tope - 1.5, 0.15,  pintura),                 // chord
            ])),
        ]);
        for (int i = 0; i < tramos; i++)   // lacing zigzags upwards; every third section is weathered
        {
            // The sign of a flips with each section, so a bar starts at the chord where the one
            // below it ended.
            float y0 = 0.8f + TRAMO_GRUA * i, y1 = y0 + TRAMO_GRUA, a = (i & 1) == 0 ? -A : A;
            // Only the back and right bars use this colour. Adding the paint index shifts the
            // weathered sections: 0, 3, 6 for colour 0, but 2, 5, 8 for colour 1.
            Color vista = (i + color) % 3 == 0 ? comida : oscura;
            IndBarra(g, new( a, y0, -A), new(-a, y1, -A), 0.09f, vista);    // back
            IndBarra(g, new(-a, y0,  A), new( a, y1,  A), 0.09f, oscura);   // front
            IndBarra(g, new(-A, y0, -a), new(-A, y1,  a), 0.09f, oscura);   // left
            IndBarra(g, new( A, y0,  a), new( A, y1, -a), 0.09f, vista);    // right
        }
        // The length of 1.25 is the chords' spacing plus one thickness, 2 * 0.55 + 0.15, so the
        // frame ends flush with their outer sides.
        g.Poner(Par(s =>
        [
            //   centre                      size
            Cubo(0,     tope - 0.08, A * s,  1.25, 0.12, 0.12,  pintura),   // top frame along x
            Cubo(A * s, tope - 0.08, 0,      0.12, 0.12, 1.25,  pintura),   // and along z
        ]));
    }

    /// <summary>The jib points along +x, its counterweight along -x.</summary>
    static void ArmarPluma(Geometry g, int color)
    {
        var (pintura, oscura, comida) = PinturaGrua(color);
        // The origin is the pivot, so negative heights hang beside the mast: the hook block
        // reaches down to -4.7, still 4.75 above the ground on the lowest built mast. The
        // weathered patches are 0.14 thick against 0.13 for the chord, which keeps them visible
        // around it.
        g.Poner(
        [
            Sup(Superficie.Liso),
            //                     centre / from                      size / to                             thickness
            Cubo(                   0.55,          0.55,       0,     1.5,             1.3,           1.2,          pintura),               // cab
            Cubo(                   1.31,          0.62,       0,     0.06,            0.7,           0.9,          Glass),                 // front window
            Cubo(                   0.75,          0.72,       0.61,  0.8,             0.45,          0.03,         Glass),                 // side window
            Cubo(                  -0.1,           0.5,       -0.61,  0.26,            0.55,          0.02,         comida),                // cab door
            Cubo(                   5.6,           1.05,       0,     9.4,             0.13,          0.13,         pintura),               // top chord
            Cubo(                   5.6,           0.45,       0,     9.4,             0.13,          0.13,         pintura),               // bottom chord
            Cubo(                   3.1,           0.45,       0,     1.4,             0.14,          0.14,         comida),                // weathered patch
            Cubo(                   8.2,           0.45,       0,     1.0,             0.14,          0.14,         comida),                // weathered patch
            Cubo(                   9.9,           0.75,       0,     0.5,             0.7,           0.15,         OXIDO),                 // jib tip
            .. Serie(8, i => [Palo( 1 + 1.15 * i,  Zigzag(i),  0,     2.15 + 1.15 * i, Zigzag(i + 1), 0,    0.08,   oscura)]),              // lacing
            Cubo(                  -2.4,           0.85,       0,     3.2,             0.14,          0.9,          pintura),               // counter-jib
            Sup(Superficie.Yeso),
            Cubo(                  -3.4,           0.35,       0,     1.0,             1.1,           1.3,          Rgb(0.58, 0.56, 0.52)),   // counterweight
            Sup(Superficie.Liso),
            Cubo(                   0,             2.2,        0,     0.16,            2.2,           0.16,         pintura),               // apex
            Palo(                   0,             3.25,       0,     7.25,            1.05,          0,    0.055,  Iron),                  // front tie bar
            Palo(                  -3.6,           0.92,       0,     0,               3.25,          0,    0.055,  Iron),                  // back tie bar
            Cubo(                   7.4,           0.32,       0,     0.5,             0.22,          0.4,          oscura),                // trolley
            Cubo(                   7.4,          -2.1,        0,     0.05,            4.7,           0.05,         Iron),                  // hoist cable
            Cubo(                   7.4,          -4.5,        0,     0.34,            0.4,           0.16,         pintura),               // hook block
        ]);

        // Bar i runs from Zigzag(i) to Zigzag(i + 1), so neighbours share a joint. Bar 0 rises
        // from 0.45 to 1.05 and bar 1 comes down again.
        static double Zigzag(int i) => (i & 1) == 0 ? 0.45 : 1.05;   // bottom and top chord in turn
    }
}

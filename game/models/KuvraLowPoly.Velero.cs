/*
 * Models a sailboat from two lines of starboard points, the gunwale and the keel, and mirrors
 * everything else of the hull from them. MallaVelero picks a set of colours and caches one mesh
 * for each; ArmarVelero first derives two lines between gunwale and keel, then joins neighbouring
 * lines into bands, closes stern, bottom and deck, and adds rail, rigging and sails. Its local
 * functions take care of the winding, since a face shows from one side only.
 */
using static Kuvra.Trozo;

namespace Kuvra;

public static partial class KuvraLowPoly
{
    // Starboard lines of the hull, from stern to bow.
    static readonly Vector3[] BORDA =
        [new(1.056f, 0.55f, -3.7f), new(1.2f, 0.55f, -0.888f), new(1.128f, 0.55f, 1.184f), new(0.72f, 0.6f, 2.738f), new(0f, 0.69f, 3.7f)];
    /// <summary>
    /// Point i belongs below point i of BORDA, so both need the same number of points. Both end at
    /// x = 0, where the mirrored sides meet at the bow.
    /// </summary>
    static readonly Vector3[] QUILLA =
        [new(0.624f, -0.17f, -3.256f), new(0.672f, -0.35f, -0.888f), new(0.528f, -0.35f, 1.184f), new(0.24f, -0.25f, 2.59f), new(0f, 0.0825f, 3.478f)];

    static readonly Color AZUL_MARINO = new(0.22f, 0.31f, 0.44f), BLANCO_CASCO = new(0.94f, 0.94f, 0.91f);
    static readonly Color CABINA_VELERO = new(0.92f, 0.91f, 0.87f);

    /// <summary>Stripe, topsides, jib.</summary>
    static readonly (Color franja, Color costado, Color foque)[] VELEROS =
    [
        (AZUL_MARINO, BLANCO_CASCO, new(0.95f, 0.94f, 0.90f)),
        (CABINA_VELERO, AZUL_MARINO, new(0.95f, 0.94f, 0.90f)),
        (new(0.70f, 0.33f, 0.28f), BLANCO_CASCO, new(0.93f, 0.66f, 0.52f)),
    ];

    /// <summary>A small sailboat, bow along +z, afloat at y 0.</summary>
    public static Mesh MallaVelero(int variante)
    {
        // Wraps the number into the table, so variant 3 looks like variant 0 and shares its mesh.
        int v = Calc.Repeat(variante, VELEROS.Length);
        return Cached("LP_velero_v1_" + v, g => ArmarVelero(g, v));
    }

    static void ArmarVelero(Geometry g, int v)
    {
        var (franja, costado, foque) = VELEROS[v];
        Color fondo = Rgb(0.52, 0.26, 0.23), cubierta = Rgb(0.70, 0.54, 0.36), mayor = Rgb(0.97, 0.96, 0.92);
        // Down the side from the gunwale: the stripe's lower edge, then the water.
        Vector3[] raya = Bajar(_ => 0.17f), agua = Bajar(p => p.Y - 0.05f);

        g.Surface = Superficie.Liso;
        // Each band starts on the line where the last one ended, so the colours meet without a
        // gap.
        Banda(BORDA, raya, franja);
        Banda(raya, agua, costado);
        Banda(agua, QUILLA, fondo);
        Espejo(BORDA[0], raya[0], franja);   // stern
        Espejo(raya[0], agua[0], costado);
        Espejo(agua[0], QUILLA[0], fondo);
        // Joins the keel line to its mirror image. At the bow both points are the same, so the
        // last quad narrows to a triangle.
        for (int i = 0; i < 4; i++) Espejo(QUILLA[i], QUILLA[i + 1], fondo);
        g.Surface = Superficie.Madera;
        // The corners run in the reverse order of Espejo's, so that the deck faces up while the
        // bottom faces down.
        for (int i = 0; i < 4; i++) g.Quad(M(BORDA[i]), M(BORDA[i + 1]), BORDA[i + 1], BORDA[i], cubierta);
        g.Surface = Superficie.Liso;
        for (int i = 0; i < 4; i++)
        {
            // The rail's axis is 0.06 above the gunwale and its radius 0.07, so it sinks slightly
            // into the deck's edge and leaves no slit.
            Vector3 a = BORDA[i] + new Vector3(0f, 0.06f, 0f), b = BORDA[i + 1] + new Vector3(0f, 0.06f, 0f);
            g.Beam(a, b, 0.07f, CABINA_VELERO, sides: 6);
            g.Beam(M(a), M(b), 0.07f, CABINA_VELERO, sides: 6);
        }

        // No Sup row is needed, as the smooth surface set before the rail still holds. The cabin
        // starts at the deck's height of 0.55, and the mast runs from there to 9.15, where the
        // backstay begins.
        g.Poner(
        [
            //                                          sides  centre / from           size / to            radius
            Cubo(                                              0,        0.82, -0.95,  1.45, 0.54,  2.1,            CABINA_VELERO),          // cabin
            Cubo(                                              0,        1.13, -0.95,  1.58, 0.08,  2.2,            CABINA_VELERO * 0.9f),   // its roof
            .. Cada([-1.6, -0.95, -0.3], z => Par(s => [Cubo(  0.73 * s, 0.85,  z,     0.04, 0.15,  0.3,            Glass)])),               // portholes
            Cubo(                                              0,        4.85,  0.55,  0.13, 8.6,   0.13,           Iron),                   // mast
            Cubo(                                              0,        1.75, -0.85,  0.1,  0.1,   2.9,            Iron),                   // boom
            Tubo(                                          6,  0,        8.05,  0.55,  0,    0.8,   3.478,  0.025,  Iron),                   // forestay
            Tubo(                                          6,  0,        9.15,  0.55,  0,    0.65, -3.552,  0.022,  Iron),                   // backstay
        ]);

        // The front edge follows the mast and the foot lies just above the boom. Both sails have
        // their belly at positive x, so they fill to the same side.
        Vela(new(0f, 1.85f, 0.47f), new(0f, 8.85f, 0.52f), new(0f, 1.85f, -2.25f), new(0.34f, 4.25f, -0.75f), mayor);   // mainsail
        Vela(new(0f, 7.95f, 0.55f), new(0f, 0.95f, 3.478f), new(0f, 1.65f, 0.95f), new(0.3f, 3.45f, 1.75f), foque);       // jib
        DosCaras(new(0f, 9.2f, 0.55f), new(0f, 8.87f, 0.55f), new(0f, 9.03f, 0f), Rgb(0.86, 0.42, 0.36));                   // pennant

        // Mirroring turns a face inside out, so whoever uses this must also reverse the order of
        // the corners.
        static Vector3 M(Vector3 p) => new(-p.X, p.Y, p.Z);

        static Vector3[] Bajar(Func<Vector3, float> cuanto)
        {
            var linea = new Vector3[BORDA.Length];
            // The drop in height is turned into a share of the way to the keel, so the new point
            // stays on the hull's slope. At i = 1 the side is 0.9 high: the stripe's 0.17 is a
            // share of 0.19 and moves x from 1.2 to 1.1. The lower bound of 0.01 keeps the
            // division from failing if two points were level.
            for (int i = 0; i < linea.Length; i++)
                linea[i] = Calc.Lerp(BORDA[i], QUILLA[i], cuanto(BORDA[i]) / MathF.Max(BORDA[i].Y - QUILLA[i].Y, 0.01f));
            return linea;
        }

        void Banda(Vector3[] a, Vector3[] b, Color color)
        {
            for (int i = 0; i < 4; i++)
            {
                g.Quad(a[i], a[i + 1], b[i + 1], b[i], color);
                // Starts from the far end, which undoes the flip of the mirror and lets the port
                // side face outwards.
                g.Quad(M(a[i + 1]), M(a[i]), M(b[i]), M(b[i + 1]), color);
            }
        }

        // From one point to another, and back on the port side.
        void Espejo(Vector3 a, Vector3 b, Color color) => g.Quad(a, b, M(b), M(a), color);

        // A sail is full of wind: three facets around its belly.
        void Vela(Vector3 a, Vector3 b, Vector3 c, Vector3 panza, Color color)
        {
            // The slightly different shades keep the three facets apart to the eye.
            DosCaras(a, b, panza, color);
            DosCaras(b, c, panza, color * 0.97f);
            DosCaras(c, a, panza, color * 0.99f);
        }

        // Lays the triangle twice with opposite windings, because thin cloth has to show from both
        // sides.
        void DosCaras(Vector3 a, Vector3 b, Vector3 c, Color color)
        {
            g.Tri(a, b, c, color);
            g.Tri(a, c, b, color);
        }
    }
}

/*
 * Turns a seed and a height into a building node. Building tries the Blender version first;
 * failing that, it splits the seed into a design and a facade, hands glass towers and building
 * sites to their own builders, and places a cached mesh for the rest. The rural profile changes
 * the design and the floor count before the mesh is chosen. ArmarEdificio fills that mesh around
 * an origin at ground level in the middle of the plan, with the front towards +z; it calls Coronar
 * for the top and, for shops, Vidriera for the pavement.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// Apartment blocks, hotels and shops. Office towers and building sites have a file of their own.
public static partial class KuvraLowPoly
{
    /// <summary>
    /// Walls, floor bands, upper windows and balconies follow this value, but the shopfront, the
    /// awning at 2.32 and the slab over the door at 2.68 are fixed heights that do not.
    /// </summary>
    const float PISO_EDIFICIO = 2.6f;   // metres from floor to floor

    /// <summary>
    /// The order counts: Building casts seed % 6 to this type, and the number also indexes Walls
    /// and Roofs and goes into the mesh key. Moving a member gives existing seeds another design.
    /// </summary>
    enum Diseno
    {
        Oficinas,    // a glass tower; as a shop, plain
        Balcones,
        Mansarda,    // hip roof with dormers
        Hotel,
        Escalonado,  // stepped top; as a shop, one floor
        Obra,        // a building site; as a shop, a gable roof
    }

    enum Fachada { Lisa, Pilastras, Atico }   // the last has tall windows and a floor set back on the roof

    public static Node Building(Node parent, Vector3 pos, int seed, float height, bool shop)
    {
        // When either call returns true, go holds the finished node; all the rest of the method is
        // the fallback.
        if (shop ? ComercioBlender(parent, pos, seed, out Node? go) : EdificioBlender(parent, pos, seed, height, out go)) return go!;

        // Clearing the sign bit keeps both remainders from going negative, int.MinValue included.
        // Seed -1 becomes 2147483647, which gives design 1 (Balcones) and facade 0 (Lisa).
        int positiva = seed & int.MaxValue;
        var id = (Diseno)(positiva % 6);
        // Dividing by 6 first makes the facade independent of the design: seeds 0 to 5 are Lisa, 6
        // to 11 Pilastras, 12 to 17 Atico, so all 18 pairs come up before they repeat.
        var fachada = (Fachada)(positiva / 6 % 3);
        // Only shops keep this count; blocks replace it with one taken from their height.
        int pisos = id == Diseno.Escalonado ? 1 : 2;
        bool rural = PerfilRuralBlender;
        // This has to come before the two early returns below. It touches shops too: in the
        // country those two designs get the hip roof and the cross of Mansarda.
        if (rural && id is (Diseno.Oficinas or Diseno.Obra)) id = Diseno.Mansarda;   // no glass towers and no cranes in the country
        if (!shop)
        {
            if (id == Diseno.Obra) return Construction(parent, pos, seed, height);
            if (id == Diseno.Oficinas) return GlassBuilding(parent, pos, seed, height);
            pisos = Pisos(height, porPiso: 2.8f, minimo: 2, maximo: 6);
        }
        // Blocks have at least 2 floors by now, so in the country they have exactly 2, while a
        // one-floor shop keeps its one.
        if (rural) pisos = Math.Min(pisos, 2);

        // The key must name every input that ArmarEdificio uses, or two different buildings would
        // share a mesh. Seed 20 as a shop in town gives LP_building_v3_2_2_True_0; position and
        // exact height stay out because they do not alter the shape.
        Mesh malla = Cached($"LP_building_v3_{(int)id}_{pisos}_{shop}_{(int)fachada}", g => ArmarEdificio(g, id, pisos, shop, fachada));
        Node edificio = Place(shop ? "Comercio" : "Edificio", parent, pos, malla);
        if (shop) return edificio.Tragable("Kiosco");
        // The details go on the node and not into the cached mesh, at the same wall top that
        // ArmarEdificio computes as h. A shop of this design has already returned without them.
        if (id == Diseno.Hotel) HotelDetails(edificio, pisos * PISO_EDIFICIO);
        return edificio.Tragable("Edificio");
    }

    /// <summary>Storeys that fit a height, within bounds.</summary>
    static int Pisos(float alto, float porPiso, int minimo, int maximo) => Calc.Clamp(Calc.Round(alto / porPiso), minimo, maximo);

    static void ArmarEdificio(Geometry g, Diseno id, int pisos, bool local, Fachada fachada)
    {
        float h = pisos * PISO_EDIFICIO, w = local ? 5.3f : 5f, d = local ? 4.8f : 5f, frente = d / 2;
        Color muro = Color.Lerp(Walls[(int)id], new(0.85f, 0.85f, 0.87f), 0.15f), techo = Roofs[(int)id];

        // Plinth and bands are a little larger than the body so that they stand out from the wall,
        // by 0.04 and 0.09 a side. The last band, k = pisos - 1, lies at h and closes the wall.
        g.Poner(
        [
            //                         centre                          size
            Cubo(                      0, h / 2,                   0,  w,        h,    d,         muro),           // body
            Cubo(                      0, 0.25,                    0,  w + 0.08, 0.5,  d + 0.08,  Trim * 0.78f),   // plinth
            .. Serie(pisos, k => [Cubo(0, PISO_EDIFICIO * (k + 1), 0,  w + 0.18, 0.16, d + 0.18,  Trim)]),         // floor bands
        ]);
        // The parapets are set in by 0.06 but are 0.16 thick, so their outer face lies 0.02 beyond
        // the wall and never in the same plane.
        g.Poner(
        [
            //       centre                                                size
            Cubo(     0,                  h + 0.1,   0,                    w,    0.16, d,     Iron),           // roof slab
            .. Par(s =>
            [
                Cubo( s * (w / 2 - 0.06), h + 0.3,   0,                    0.16, 0.45, d,     Trim),           // side parapet
                Cubo( 0,                  h + 0.3,   s * (frente - 0.06),  w,    0.45, 0.16,  Trim),           // front and back parapet
            ]),
            Cubo(    -1.2,                h + 0.4,  -0.8,                  0.9,  0.5,  0.85,  Trim * 0.8f),    // box on the roof
            Cubo(     1.3,                h + 0.75, -1.3,                  0.4,  1.35, 0.45,  muro * 0.85f),   // vent
        ]);
        Coronar(g, id, local, w, d, h, muro, techo);

        // Shared by the windows of all four sides and the shopfront mullions, so that they line
        // up. Even the 1.1 wide windows end at 2.03, clear of the corner pilasters, which start at
        // 2.27.
        double[] columnas = [-1.48, 0, 1.48];
        double ancho = fachada == Fachada.Pilastras ? 1.1 : 0.83, alto = fachada == Fachada.Atico ? 1.65 : 1.35;
        bool postigos = fachada == Fachada.Lisa && id == Diseno.Mansarda;
        // Storey 0 is the ground floor, so calls start at l = 1, where the window centres lie at
        // 2.6 + 1.25 = 3.85.
        Trozo[] Piso(int l, float z) => Cada(columnas, x => [Ventana(x, PISO_EDIFICIO * l + 1.25f, z,  ancho, alto,  postigos: postigos)]);   // upper windows
        g.Poner(Cuatro(k =>
        {
            // Each side is laid out as if it faced +z, at its own distance from the middle: half
            // the depth for even k, half the width for odd k. A shop, 5.3 by 4.8, gives 2.43 and
            // 2.68; the extra 0.03 lifts the pieces off the wall.
            float afuera = ((k & 1) == 0 ? d : w) / 2 + 0.03f;
            return
            [
                .. Serie(pisos - 1, l => Piso(l + 1, afuera)),
                //                                            centre                    size
                .. k == 0 ? [] : Cada(columnas, x => [Ventana(x,        1.3,   afuera,  0.84, 1.4)]),              // ground windows
                .. Par(s => [Cubo(                            2.35 * s, h / 2, afuera,  0.16, h, 0.14,  Trim)]),   // corner pilasters
            ];
        }));
        // The penthouse ends at z = 1.0, so windows at 1.02 sit just in front of its wall. Its
        // roof starts at h + 1.47, slightly below the wall top at h + 1.475, which leaves no gap.
        if (fachada == Fachada.Atico)
            g.Poner(
            [
                //                   centre                       size
                Cubo(                0,        h + 0.85,  -0.4,   3.1,  1.25, 2.8,   muro),    // penthouse
                .. Par(s => [Ventana(0.85 * s, h + 0.87f,  1.02,  0.72, 0.78)]),               // its windows
                Cubo(                0,        h + 1.55,  -0.4,   3.45, 0.16, 3.15,  techo),   // its roof
            ]);
        // The fins stand on the front only, while the cornice is a solid slab over the whole plan:
        // it covers the parapet tops, and only the taller pieces on the roof rise through it.
        if (fachada == Fachada.Pilastras)
            g.Poner(
            [
                //                                             centre                       size
                .. Cada([-1.95, -0.68, 0.68, 1.95], x => [Cubo(x, h / 2,    frente + 0.14,  0.12,     h,    0.24,      techo)]),   // fins
                Cubo(                                          0, h + 0.48, 0,              w + 0.25, 0.22, d + 0.25,  techo),     // cornice
            ]);

        g.Poner(
        [
            //                           centre                    size
            Cubo(                        0, 1.22, frente + 0.045,  w - 0.65, 1.95, 0.12,  Glass),    // shopfront
            .. Cada(columnas, x => [Cubo(x, 1.2,  frente + 0.13,   0.11,     2.05, 0.1,   Trim)]),   // mullions
            Cubo(                        0, 0.06, frente + 0.28,   w - 0.35, 0.12, 0.7,   Trim),     // step
        ]);
        // Ten strips of 0.09 w cover 90% of the width, centred: the strip centres run from -0.405
        // w to 0.405 w, and odd and even strips alternate in colour.
        for (int k = 0; k < 10; k++)
            g.Poner(Cubo(w * (0.09 * (k + 0.5) - 0.45), 2.32, frente + 0.48,  0.09 * w, 0.09, 0.98,  (k & 1) == 0 ? techo : Trim, gx: -12));   // awning
        // One balcony for each storey above the ground, so a building of one floor gets none.
        if (id == Diseno.Balcones)
            g.Poner(Serie(pisos - 1, k =>
            {
                // Level of the floor above storey k, the same height as its floor band.
                double y = PISO_EDIFICIO * (k + 1);
                return
                [
                    //           seed, sides  centre                                     size / radii
                    Cubo(                      0,              y + 0.05, frente + 0.4,   4.35, 0.14, 0.85,  Trim),                    // balcony
                    Cubo(                      0,              y + 0.72, frente + 0.82,  4.35, 0.08, 0.07,  Iron),                    // hand rail
                    .. Serie(13, l => [Cubo(   0.34 * (l - 6), y + 0.4,  frente + 0.82,  0.04, 0.6,  0.04,  Iron)]),                  // balusters
                    Cubo(                     -1.1,            y + 0.22, frente + 0.65,  0.8,  0.3,  0.3,   Rgb(0.52, 0.31, 0.21)),   // planter
                    Copa(              2, 5,  -1.1,            y + 0.43, frente + 0.65,  0.43, 0.18, 0.2,   Rgb(0.31, 0.45, 0.24)),   // plant
                ];
            }));

        // The small balcony is left to designs without balconies of their own; blocks have at
        // least 2 floors, so there is a storey behind it.
        if (local) Vidriera(g, id, frente, techo);
        else if (id is Diseno.Mansarda or Diseno.Escalonado)   // balcony over the door
            g.Poner(
            [
                //                     centre                                size
                Cubo(                  0,              2.68, frente + 0.4,   2.1,   0.13, 0.85,   Trim),     // slab
                Cubo(                  0,              3.18, frente + 0.82,  2.1,   0.07, 0.07,   Iron),     // rail
                .. Serie(7, j => [Cubo(0.32 * (j - 3), 2.96, frente + 0.82,  0.045, 0.5,  0.045,  Iron)]),   // balusters
            ]);
    }

    /// <summary>How a design ends at the top.</summary>
    static void Coronar(Geometry g, Diseno id, bool local, float w, float d, float h, Color muro, Color techo)
    {
        // Balcones, Oficinas and the one-floor Escalonado shop match no case and keep the flat
        // roof with its parapets. Building sends blocks of design Obra elsewhere, so the gable
        // roof is for shops.
        switch (id)
        {
            case Diseno.Mansarda:
                g.HipRoof(w: w + 0.26f, d: d + 0.26f, y: h + 0.3f, rise: 1.5f, techo);
                // The dormer front lies at 0.32 d + 0.425, and the window 0.025 further out so
                // that it shows.
                g.Poner(Par(s =>
                [
                    //      centre                                   size
                    Cubo(   1.45 * s, h + 0.83,  0.32 * d,           0.96, 0.96, 0.85,  Trim),    // dormer
                    Ventana(1.45 * s, h + 0.84f, 0.32f * d + 0.45f,  0.55, 0.56),                 // its window
                    Cubo(   1.45 * s, h + 1.38,  0.32 * d,           1.13, 0.14, 1.0,   techo),   // its roof
                ]));
                break;
            case Diseno.Hotel:
                g.Poner(
                    //   centre              size
                    Cubo(0, h + 0.53, -0.5,  2.3, 0.85, 2.1,  muro),    // rooftop block
                    Cubo(0, h + 1,    -0.5,  2.5, 0.13, 2.3,  Trim));   // its slab
                break;
            case Diseno.Escalonado when !local:
                // Each piece starts at or just below the top of the one beneath, up to h + 2.475.
                // On a 5 by 5 block the set-back storey is 3.5 wide and the top block 2.15.
                g.Poner(
                [
                    //                     centre                                  size
                    Cubo(                  0,              h + 0.7,  0,            0.7 * w,  1.4,      0.7 * d,   muro),     // set-back storey
                    Cubo(                  0,              h + 1.47, 0,            0.76 * w, 0.14,     0.76 * d,  Trim),     // its slab
                    Cubo(                  0,              h + 1.9,  0,            0.43 * w, 0.85,     0.43 * d,  muro),     // top block
                    Cubo(                  0,              h + 2.4,  0,            0.48 * w, 0.15,     0.48 * d,  Trim),     // its cap
                    .. Serie(5, k => [Cubo(0.65 * (k - 2), h / 2,    d / 2 + 0.1,  0.13,     h + 0.15, 0.2,       Trim)]),   // front pilasters
                ]);
                break;
            case Diseno.Obra:
                g.Roof(w: w + 0.28f, d: d + 0.28f, y: h + 0.3f, rise: 1.35f, muro, techo);
                break;
        }
    }

    /// <summary>What a shop shows on the pavement: tables, a green cross, planters, a blind.</summary>
    static void Vidriera(Geometry g, Diseno id, float frente, Color techo)
    {
        // Balcones has no case, since its balcony already marks the front.
        switch (id)
        {
            case Diseno.Oficinas or Diseno.Obra:
                g.Poner(Par(s =>
                [
                    //   centre                        size
                    Cubo(1.7 * s, 0.8, frente + 0.78,  0.72, 0.08, 0.56,  techo),   // table top
                    Cubo(1.7 * s, 0.4, frente + 0.78,  0.09, 0.8,  0.09,  Iron),    // its leg
                ]));
                break;
            case Diseno.Mansarda:
                Color cruz = Rgb(0.20, 0.49, 0.39);
                // Both bars share centre, depth and colour, so their overlap does not show. The
                // cross spans 2.85 to 3.85, on the upper storey.
                g.Poner(
                    //   centre                      size
                    Cubo(1.85, 3.35, frente + 0.23,  0.24, 1,    0.18,  cruz),    // cross: upright
                    Cubo(1.85, 3.35, frente + 0.23,  0.85, 0.24, 0.18,  cruz));   // arms
                break;
            case Diseno.Hotel:
                g.Poner(Serie(2, j =>
                [
                    // seed, sides  centre                                size / radii
                    Cubo(           -1.6 + 0.8 * j, 0.28, frente + 0.55,  0.65, 0.5,  0.5,  Rgb(0.56, 0.40, 0.25)),   // planter
                    Copa(    j, 5,  -1.6 + 0.8 * j, 0.56, frente + 0.55,  0.25, 0.16, 0.2,  Rgb(0.73, 0.39, 0.23)),   // flowers
                ]));
                break;
            case Diseno.Escalonado:
                // The blind covers x from -2.05 to 1.15 and leaves the right end of the shopfront
                // open. It stands in front of the mullions, and the slats reach 0.0275 further
                // out.
                g.Poner(
                [
                    //                     centre                                size
                    Cubo(                  -0.45, 1.13,          frente + 0.19,  3.2,  2.05, 0.08,   Rgb(0.39, 0.44, 0.44)),   // blind
                    .. Serie(9, j => [Cubo(-0.45, 0.3 + 0.2 * j, frente + 0.24,  3.18, 0.04, 0.035,  Iron)]),                  // its slats
                ]);
                break;
        }
    }
}

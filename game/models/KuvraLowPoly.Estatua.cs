/*
 * Puts together a statue from three meshes, a pedestal, a plaque and a figure, under one root
 * node. EstatuaLP reduces the variant to a figure key, asks for the Blender meshes, and builds all
 * three in code when any of them is missing. Pedestal and figure share the root's frame, so a
 * figure must start at about 0.9, where the pedestal ends; the plaque is modelled around its own
 * origin and moved into place by its node.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// The statue and its seven figures.
public static partial class KuvraLowPoly
{
    /// <summary>
    /// These numbers pick the Blender mesh and form part of the cache key, so changing one changes
    /// which figure a variant shows. ABANDERADO to MOJON must stay an unbroken run, because
    /// SingClaveEstatua tests them as a range; CABALLERO lies outside it and takes in variant 0,
    /// negative ones and those above 6.
    /// </summary>
    const int CABALLERO = -1, ABANDERADO = 1, OBELISCO = 2, CUADRUPEDO = 3, ANCLA = 4, ENGRANAJE = 5, MOJON = 6;   // figures

    /// <summary>
    /// Accepts any variant. The three pieces hang under an empty root placed at pos, and the root
    /// is what the caller gets back, already marked as Tragable.
    /// </summary>
    public static Node EstatuaLP(Node parent, Vector3 pos, int variante)
    {
        Node raiz = Fabrica.Vacio("Estatua", parent, pos);
        int clave = SingClaveEstatua(variante);
        Color piedra = Rgb(0.82, 0.80, 0.75), oscura = Rgb(0.68, 0.66, 0.61);
        // The gentleman's key of -1 cannot serve as a mesh number, so he takes number 0, which no
        // other figure uses; keys 1 to 6 pass unchanged.
        Mesh? figura = MallaBlender("estatua", Math.Max(clave, 0));
        Mesh? pedestal = ParteBlender("estatua", 0, "pedestal"), placa = ParteBlender("estatua", 0, "placa");
        // All or nothing: one missing mesh replaces the other two as well, so that Blender pieces
        // and pieces built here are never mixed in one statue.
        if (figura == null || pedestal == null || placa == null)
        {
            // Pedestal and plaque are the same for every variant, hence keys without a number.
            pedestal = Cached("LP_sing_estatua_pedestal", g => ArmarPedestal(g, piedra, oscura));
            placa = Cached("LP_sing_estatua_placa", ArmarPlaca);
            // The key holds the figure but not the colours, which works because they are the same
            // on every call here. A colour that varied would have to go into the key, or the first
            // one built would be reused for all.
            figura = Cached("LP_sing_estatua_fig_" + clave, g => SingFiguraEstatua(g, clave, BRONCE, Rgb(0.46, 0.34, 0.17), piedra, oscura));
        }
        AgroPieza("Pedestal", raiz, pedestal);
        // The backing on the pedestal has its front face at -0.72 - 0.03 = -0.75. The plaque is
        // 0.06 thick, so centred at -0.78 its back just touches that face. At 0.7 by 0.4 against
        // 0.82 by 0.5, it leaves a rim of 0.06 at the sides and 0.05 above and below.
        AgroPieza("Placa", raiz, new(0f, 0.5f, -0.78f), placa, sombra: false);
        AgroPieza("Figura", raiz, figura);
        return raiz.Tragable("Estatua");
    }

    /// <summary>
    /// The pieces stack without gaps: foot from 0 to 0.14, block to 0.78, top to 0.9. Changing a
    /// height here moves the level that the figures stand on. Sup comes first because it sets the
    /// surface of the pieces that follow it.
    /// </summary>
    static void ArmarPedestal(Geometry g, Color piedra, Color oscura) => g.Poner(
        Sup(Superficie.Roca),
        //   centre           size
        Cubo(0, 0.07,  0,     1.5,  0.14, 1.5,   oscura),    // foot
        Cubo(0, 0.46,  0,     1.34, 0.64, 1.34,  piedra),    // block
        Cubo(0, 0.84,  0,     1.5,  0.12, 1.5,   oscura),    // top
        Cubo(0, 0.5,  -0.72,  0.82, 0.5,  0.06,  oscura));   // backing of the plaque

    /// <summary>
    /// Centred on its own origin, unlike the pedestal, because EstatuaLP gives its node the offset.
    /// </summary>
    static void ArmarPlaca(Geometry g) => g.Poner(
        Sup(Superficie.Liso),
        Cubo(0, 0, 0,  0.7, 0.4, 0.06,  BRONCE));   // plaque

    /// <summary>A variant without a figure of its own is the gentleman.</summary>
    public static int SingClaveEstatua(int variante) => variante is >= ABANDERADO and <= MOJON ? variante : CABALLERO;

    /// <summary>The statue faces -z; its pedestal ends at 0.9.</summary>
    public static void SingFiguraEstatua(Geometry g, int clave, Color bronce, Color bronceOsc, Color piedra, Color piedraOsc)
    {
        // The first is the main tone, the second sets off belts, hats, collars and the like. The
        // cairn is mostly in the two stone colours and uses bronze only for its slab.
        Color b = bronce, d = bronceOsc;
        // Must be set before the pieces are added, as it holds for those that come after. The
        // cairn starts as rock and switches to smooth with a Sup just before its slab, so the slab
        // has to stay last in that list.
        g.Surface = clave == MOJON ? Superficie.Roca : Superficie.Liso;
        // Turned pieces are modelled around the origin, then turned, then moved; moving first
        // would swing them around the origin instead. The bearer's pole, half length 1.2, turns 35
        // degrees and moves to (0.35, 1.8), so its top comes to about (-0.34, 2.78), the centre of
        // the flag. The cog's teeth sit 0.94 from the hub and reach 1.05, past the wheel's 0.9;
        // the lowest ends at 1.9 - 1.05 = 0.85, sunk 0.05 into the pedestal. The last arm takes
        // CABALLERO and any unknown key, so the switch cannot throw.
        g.Poner(clave switch
        {
            ABANDERADO =>   // standard-bearer
            [
                // sides  centre / from         size / to         radius
                Tubo( 6,   0,     0.9,   0,     0,    2.1,  0,    0.26,  b, radioFin: 0.21),                                // body
                Cubo(      0,     1.1,   0,     0.56, 0.16, 0.46,        d),                                                // belt
                Tubo( 6,   0,     2.1,   0,     0,    2.44, 0,    0.18,  b, radioFin: 0.15),                                // head
                Cubo(      0,     2.46, -0.08,  0.32, 0.08, 0.4,         d),                                                // cap
                Tubo( 4,   0,    -1.2,   0,     0,    1.2,  0,    0.06,  b).Girada(Giro(0, 0, 35)).Corrida(0.35, 1.8, 0),   // pole
                Cubo(      0.22,  1.98,  0,     0.2,  0.18, 0.2,         d, gz: 35),                                        // upper hand
                Cubo(      0.48,  1.6,   0,     0.2,  0.18, 0.2,         d, gz: 35),                                        // lower hand
                Cubo(     -0.34,  2.78,  0,     0.3,  0.5,  0.06,        d, gz: 35),                                        // flag
            ],
            OBELISCO =>   // small obelisk
            [
                // sides  centre / from  size / to         radius
                Cubo(     0, 1.02, 0,    0.92, 0.24, 0.92,        d, gy: 45),           // lower step
                Cubo(     0, 1.24, 0,    0.76, 0.24, 0.76,        d, gy: 45),           // upper step
                Tubo( 4,  0, 1.36, 0,    0,    3.44, 0,    0.32,  b, radioFin: 0.2),    // shaft
                Tubo( 4,  0, 2.02, 0,    0,    2.1,  0,    0.3,   d),                   // lower band
                Tubo( 4,  0, 2.86, 0,    0,    2.94, 0,    0.26,  d),                   // upper band
                Cubo(     0, 3.6,  0,    0.24, 0.24, 0.24,        b, gx: 45, gy: 45),   // tip
            ],
            CUADRUPEDO =>   // four-legged animal
            [
                //                      sides  centre / from                size / to              radius
                Tubo(                      6,  -0.7,      1.6,   0,          0.7,  1.6,  0,        0.4,    b),                      // body
                Cubo(                           0.85,     1.85,  0,          0.5,  0.45, 0.5,              b),                      // head
                Cubo(                           1.1,      1.76,  0,          0.16, 0.2,  0.34,             d),                      // muzzle
                .. Par(s => [Tubo(         3,   0.86,     2,     0.18 * s,   0.86, 2.24, 0.3 * s,  0.05,   d, radioFin: 0.015)]),   // ears
                .. Par(sz => Par(sx => [Cubo(  -0.5 * sx, 1.14, -0.2 * sz,   0.16, 0.5,  0.16,             d)])),                   // legs
                Tubo(                      3,  -0.68,     1.9,   0,         -0.82, 1.36, 0,        0.045,  d),                      // tail
            ],
            ANCLA =>   // anchor
            [
                //    sides  centre / from          size / to          radius
                Tubo(    6,  0,       0.9,   0,     0,    2.9,  0,     0.09,  b),           // shank
                Cubo(        0,       2.62,  0,     0.12, 0.12, 0.9,          d),           // stock
                Tubo(    6,  0,       3.02, -0.04,  0,    3.02, 0.04,  0.18,  d),           // ring
                .. Par(s =>
                [
                    Tubo(4,  0.8 * s, 1.26,  0,     0,    1.02, 0,     0.08,  b),           // arm
                    Cubo(    0.8 * s, 1.32,  0,     0.28, 0.28, 0.14,         b, gz: 45),   // fluke
                ]),
                Tubo(    6,  0,       1.62,  0,     0,    1.72, 0,     0.16,  d),           // lower collar
                Tubo(    6,  0,       1.84,  0,     0,    1.94, 0,     0.16,  d),           // upper collar
            ],
            ENGRANAJE =>   // cog wheel
            [
                //                sides  centre / from    size / to          radius
                Tubo(                8,  0, 1.9,  -0.16,  0,    1.9,  0.16,  0.9,   b),                                                   // wheel
                Tubo(                6,  0, 1.9,  -0.22,  0,    1.9,  0.22,  0.25,  d),                                                   // hub
                .. Serie(6, k => [Cubo(  0, 0.94,  0,     0.24, 0.22, 0.3,          b).Girada(Giro(0, 0, 60 * k)).Corrida(0, 1.9, 0)]),   // teeth
            ],
            MOJON =>   // cairn with a bronze slab
            [
                // seed, sides  centre               size / radii
                Copa(    1, 4,   0,    1.25,  0,     0.56, 0.36, 0.56,  piedra),                              // bottom stone
                Copa(    2, 4,   0.05, 1.84, -0.04,  0.42, 0.3,  0.42,  piedraOsc),                           // middle stone
                Copa(    3, 4,  -0.04, 2.34,  0.04,  0.28, 0.24, 0.28,  piedra),                              // top stone
                Cubo(            0.62, 1.02, -0.3,   0.32, 0.24, 0.32,  piedraOsc, gx: 8, gy: 55),            // loose stone
                Cubo(           -0.58, 0.99,  0.34,  0.28, 0.2,  0.28,  piedraOsc, gx: -6, gy: -12, gz: 5),   // loose stone
                Sup(Superficie.Liso),
                Cubo(           -0.02, 2.6,   0,     0.3,  0.04, 0.2,   b, gy: 40),                           // slab
            ],
            _ =>   // gentleman in a top hat, waving
            [
                // sides  centre / from        size / to            radius
                Cubo(      0,    0.96, -0.02,   0.6,  0.18,  0.48,          d),                   // feet
                Tubo( 6,   0,    1.02,  0,      0,    1.98,  0,     0.27,   b, radioFin: 0.23),   // body
                Cubo(      0,    1.3,   0,      0.6,  0.12,  0.46,          d),                   // belt
                Cubo(      0,    1.5,   0.25,   0.8,  1,     0.14,          d, gx: -6),           // cape
                Cubo(      0,    1.98,  0.12,   0.88, 0.14,  0.34,          d),                   // shoulders
                Tubo( 6,   0,    2.05,  0,      0,    2.38,  0,     0.17,   b, radioFin: 0.15),   // head
                Tubo( 6,   0,    2.4,   0,      0,    2.46,  0,     0.31,   d),                   // hat brim
                Tubo( 6,   0,    2.44,  0,      0,    2.8,   0,     0.16,   d, radioFin: 0.13),   // hat crown
                Tubo( 4,  -0.28, 1.94,  0,     -0.84, 2.26,  0,     0.075,  b),                   // raised arm
                Cubo(     -0.86, 2.27,  0,      0.17, 0.16,  0.17,          d, gz: 60),           // its hand
                Tubo( 4,   0.41, 1.98, -0.04,   0.31, 1.26, -0.04,  0.075,  b),                   // lowered arm
                Tubo( 6,   0.4,  1.2,  -0.16,   0.1,  1.2,  -0.16,  0.07,   d),                   // scroll
            ],
        });
    }
}

/*
 * Builds six pieces of street furniture, one method each, from lists of boxes, prisms and bars
 * measured in the piece's own space. Typically a method makes an empty node at pos, gives the
 * lists to PiezaDeProp under fixed names and ends with Tragable; PosteDeBloques instead adds a
 * post to the lamp node it receives. In the lists Par repeats its parts for s = -1 and 1, Serie
 * counts i from 0, and Sup sets the surface for the parts after it, so the order of entries
 * matters. Many parts meet at exact heights, so moving one often means moving its neighbours.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// Street furniture of the block-built town: kiosk, bus stop, phone box, bench, lamp post, clothesline.
public static partial class GeneradorPueblo
{
    /// <summary>
    /// The counter side is +z, and a second window with a shelf looks towards -x; keep both in mind
    /// when choosing rotY.
    /// </summary>
    static void KioscoDeBloques(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Kiosco", padre, pos, rotY);
        Color rojo = Rgb(0.92, 0.28, 0.28), blanco = Rgb(0.98, 0.97, 0.93), amarillo = Rgb(1, 0.88, 0.4);
        // The walls run from 0.5, the top of the plinth, to 2.22, just inside the roof. The frames
        // leave openings as wide as the panes added further down: in front 1.07 - 0.07 = 1 to
        // either side, so 2 wide, and at the side 0.87 - 0.07 = 0.8, so 1.6 wide.
        PiezaDeProp(raiz, "CuerpoK", "urb_kiosco_cuerpo_t1_4_5_3", sombra: true, b => b.Poner(
        [
            //                          x         y     z         width height depth
            Sup(Celda.Ladrillos), Cubo( 0,        0.25, 0,        3.06, 0.5,   2.66, Rgb(0.78, 0.4, 0.31)),    // plinth
            Sup(Celda.Revoque),   Cubo( 0,        1.36, 0,        3,    1.72,  2.6,  Rgb(0.95, 0.78, 0.55)),   // walls
            Sup(Celda.Chapa),     Cubo( 0,        2.26, 0,        3.16, 0.1,   2.76, uChapa),                  // roof
            Sup(Celda.Tablas),    Cubo( 0,        2.14, 1.33,     2.28, 0.14,  0.1,  uMaderaOsc),              // head of the front window
            .. Par(s =>          [Cubo( 1.07 * s, 1.52, 1.33,     0.14, 1.38,  0.1,  uMaderaOsc)]),            // its jambs
                                  Cubo(-1.53,     2.06, 0,        0.1,  0.14,  1.88, uMaderaOsc),              // head of the side window
            .. Par(s =>          [Cubo(-1.53,     1.52, 0.87 * s, 0.1,  1.22,  0.14, uMaderaOsc)]),            // its jambs
        ]));
        // Awning and valance both use this, so a stripe keeps its colour over the front edge. With
        // five stripes the two outer ones match.
        Color Raya(int i) => Alterno(i, rojo, blanco);
        // The stripes stand 0.64 apart, and half of each width adds up to 0.33 + 0.31 = 0.64, so
        // neighbours touch without overlapping. Another spacing needs two other widths.
        double AnchoRaya(int i) => (i & 1) == 0 ? 0.66 : 0.62;
        // The tilt of 4 degrees lowers the front edge by 1.65 * sin 4°, about 0.115. The middle of
        // the stripes is then near 2.305, level with the valance's top at 2.19 + 0.12 = 2.31, so a
        // new tilt or depth has to move the valance too.
        PiezaDeProp(raiz, "ToldoK", "urb_kiosco_toldo", sombra: false, b => b.Poner(
        [
            //               Cubo:  x                y      z     width         height depth
            //               Palo:  x                y      z     to x          to y   to z  thickness
            .. Serie(5, i => [Cubo(-1.28 + 0.64 * i, 2.42,  0.35, AnchoRaya(i), 0.12,  3.3,  Raya(i), gx: 4)]),     // stripes of the awning
                              Cubo( 0,               2.38, -1.2,  3.1,          0.2,   0.2,  rojo),                 // back beam
            .. Serie(5, i => [Cubo(-1.28 + 0.64 * i, 2.19,  1.95, 0.6,          0.24,  0.1,  Raya(i))]),            // valance
            .. Par(s =>      [Palo( 1.1 * s,         1.98,  1.32, 1.1 * s,      2.3,   1.88, 0.07, uMaderaOsc)]),   // struts
        ]), MatVC());
        // Stands apart from the lists because it glows and needs a material of its own.
        raiz.Bloque("Cartel", Fabrica.Emisivo(amarillo, amarillo, 0.7f), 0, 2.72, 0.7, 2, 0.5, 0.3);
        // Thicker than the sign by 0.03 in front and behind and longer by 0.04 at each end, so the
        // band wraps around it and no faces share a plane.
        raiz.Bloque("CartelFranja", Fabrica.Lit(rojo), 0, 2.72, 0.7, 2.08, 0.18, 0.36);

        // With a picture of goods the panes show it, else they glow.
        Material vidriera = Fabrica.TexIA("vidriera").Alive()
            ? Fabrica.LitIA("vidriera", new(0.95f, 0.95f, 0.95f), 2f, 1f)
            : Fabrica.Encendido(colVentana);
        // The pane fills the height from the counter's top at 0.97 to the underside of the frame's
        // head at 2.07. Its face at z = 1.34 lies between the wall at 1.3 and the frame at 1.38,
        // so it is neither buried nor proud of the frame.
        raiz.Bloque("Ventana", vidriera, 0, 1.52, 1.31, 2, 1.1, 0.06);
        // The quarter turn lays the width of 1.6 along z. The lower edge, 1.52 - 0.5 = 1.02, rests
        // on the top of the side shelf.
        raiz.Bloque("VentanaLat", vidriera, -1.51, 1.52, 0, 1.6, 1, 0.06, gy: 90);

        // The goods stand on their boards by half their height: the counter's top is 0.92 + 0.05 =
        // 0.97, so a box 0.28 high has its centre at 1.11; the shelf's top is 1.02, so goods 0.24
        // high are at 1.14. Raising a board means raising what lies on it, including the second
        // stack of papers, which starts at 1.07 on the first.
        PiezaDeProp(raiz, "MostradorK", "urb_kiosco_mostrador_t3", sombra: false, b => b.Poner(
        [
            //                Cubo:  x         y      z     width     height depth
            //                Palo:  x         y      z     to x      to y   to z  thickness
            Sup(Celda.Tablas), Cubo( 0,        0.92,  1.45, 2.2,      0.1,   0.4,  uMaderaOsc),                      // counter
                               Cubo(-1.62,     0.97,  0,    0.3,      0.1,   1.8,  uMaderaOsc),                      // side shelf
            Sup(Celda.Lisa),
            .. Par(s =>       [Palo( 0.85 * s, 0.87,  1.3,  0.85 * s, 0.7,   1.6,  0.06, uHierro)]),                 // brackets
                               Cubo(-0.62,     1.11,  1.45, 0.3,      0.28,  0.26, Rgb(0.95, 0.25, 0.3)),            // red box
                               Cubo( 0,        1.11,  1.45, 0.3,      0.28,  0.26, Rgb(0.25, 0.5, 0.95), gy: 8),     // blue box
                               Cubo( 0.62,     1.11,  1.45, 0.3,      0.28,  0.26, Rgb(0.3, 0.8, 0.35), gy: 16),     // green box
                               Cubo( 0.92,     1.02,  1.46, 0.42,     0.1,   0.32, Rgb(0.9, 0.88, 0.82), gy: -12),   // papers
                               Cubo( 0.92,     1.1,   1.44, 0.42,     0.06,  0.32, Rgb(0.82, 0.8, 0.74), gy: 6),     // more papers
                               Cubo(-1.62,     1.14, -0.45, 0.26,     0.24,  0.24, Rgb(0.96, 0.72, 0.22), gy: 14),   // goods on the shelf
                               Cubo(-1.62,     1.12,  0.4,  0.24,     0.2,   0.24, Rgb(0.85, 0.35, 0.62), gy: -9),
        ]));
        raiz.Tragable("Kiosco");
    }

    /// <summary>
    /// The open side is -z, where the sign hangs, and the glass stands at z = 0.5 behind the bench.
    /// The kiosk opens towards +z instead, so the same rotY turns the two opposite ways.
    /// </summary>
    static void ParadaDeBloques(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Parada", padre, pos, rotY);
        Color metal = Rgb(0.35, 0.4, 0.48);
        // Roof and beams share the tilt of 6 degrees, which lowers them towards the glass. At z =
        // 0.5 the roof's underside comes down to about 2.35, so the posts, ending at 1.21 + 1.15 =
        // 2.36, just reach into it; a change of tilt or post height must keep that contact. The
        // bench legs end at 0.44, where the slats begin. Poster lines and sign labels lie a little
        // further towards -z than their boards, or they would be hidden.
        PiezaDeProp(raiz, "RefugioP", "urb_parada_t9_5_3", sombra: true, b => b.Poner(
        [
            //                      x         y                 z                width           height depth
            Sup(Celda.Hormigon),
            .. Par(s =>      [Cubo( 1.15 * s, 0.06,             0.5,             0.38,           0.12,  0.38, uHormigon)]),                   // footings
            Sup(Celda.Lisa),
            .. Par(s =>      [Cubo( 1.15 * s, 1.21,             0.5,             0.12,           2.3,   0.12, metal)]),                       // posts
                              Cubo( 0,        1.35,             0.5,             2.2,            1.5,   0.06, Rgb(0.72, 0.88, 0.97)),         // back glass
                              Cubo( 0,        1.35,             0.5,             0.07,           1.5,   0.1,  metal),                         // mullion
                              Cubo( 0,        2.07,             0.5,             2.26,           0.08,  0.1,  metal),                         // upper rail
                              Cubo( 0,        0.63,             0.5,             2.26,           0.08,  0.1,  metal),                         // lower rail
                              Cubo(-0.56,     1.52,             0.44,            0.9,            1.06,  0.04, Rgb(0.95, 0.86, 0.3)),          // poster
            .. Serie(3, i => [Cubo(-0.56,     1.82 - 0.24 * i,  0.41,            0.62 - 0.1 * i, 0.1,   0.04, Rgb(0.85, 0.25, 0.3))]),        // its lines
            Sup(Celda.Chapa), Cubo( 0,        2.45,             0,               2.7,            0.1,   1.3,  Rgb(0.9, 0.55, 0.25), gx: 6),   // roof
            Sup(Celda.Lisa),
            .. Par(s =>      [Cubo( 0.8 * s,  2.36,             0,               0.08,           0.1,   1.24, metal, gx: 6)]),                // roof beams
                              Cubo( 0,        2.25,            -0.62,            2.7,            0.32,  0.06, Rgb(0.15, 0.35, 0.8)),          // sign
            .. Par(s =>      [Cubo( 0.9 * s,  2.25,            -0.66,            0.34,           0.2,   0.05, Rgb(0.97, 0.97, 0.95))]),       // its labels
            Sup(Celda.Tablas),
            .. Serie(3, i => [Cubo( 0,        0.48,             0.02 + 0.19 * i, 1.8,            0.08,  0.15, uMadera)]),                     // bench
                              Cubo( 0,        0.8,              0.44,            1.8,            0.08,  0.16, uMadera, gx: 10),               // backrest
            Sup(Celda.Lisa),
            .. Par(s =>
            [
                              Cubo( 0.7 * s,  0.22,             0.2,             0.1,            0.44,  0.44, metal),                         // leg
                              Cubo( 0.7 * s,  0.02,             0.2,             0.22,           0.04,  0.5,  metal),                         // foot
            ]),
        ]));
        raiz.Tragable("Parada");
    }

    /// <summary>
    /// There is no rotY to pass: handle and hinges are on the -x side of the node, which makes that
    /// the door.
    /// </summary>
    static void CabinaDeBloques(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Cabina", padre, pos);
        Color rojo = Rgb(0.8, 0.15, 0.15), negro = Rgb(0.16, 0.16, 0.18);
        // The glass is one solid box, and what covers it stands out in steps: glass 0.42 from the
        // axis, waist band 0.46, mullions 0.48, corner posts 0.505. Keep these apart, since faces
        // in one plane flicker. In height the parts stack without gaps: base 0.1 to 0.7, glass
        // 0.68 to 1.92, sign band to 2.2, roof to 2.36 and crown to 2.48.
        PiezaDeProp(raiz, "CuerpoCb", "urb_cabina_t9_5", sombra: true, b => b.Poner(
        [
            //                            x           y      z           width height depth
            Sup(Celda.Hormigon),    Cubo( 0,          0.05,  0,          1.18, 0.1,   1.18, uHormigon),               // plinth
            Sup(Celda.Chapa),       Cubo( 0,          0.4,   0,          1,    0.6,   1,    rojo),                    // base
            Sup(Celda.Lisa),        Cubo( 0,          1.3,   0,          0.84, 1.24,  0.84, Rgb(0.45, 0.72, 0.95)),   // glass
                                    Cubo( 0,          1.3,   0,          0.92, 0.1,   0.92, rojo),                    // waist band
            .. Par(sx => Par(sz => [Cubo( 0.455 * sx, 1.3,   0.455 * sz, 0.1,  1.3,   0.1,  rojo)])),                 // corner posts
            .. Par(s =>
            [
                                    Cubo( 0,          1.3,   0.44 * s,   0.07, 1.3,   0.08, rojo),                    // mullion, front and back
                                    Cubo( 0.44 * s,   1.3,   0,          0.08, 1.3,   0.07, rojo),                    // mullion, sides
            ]),
                                    Cubo( 0,          2.06,  0,          1.02, 0.28,  1.02, Rgb(0.96, 0.95, 0.92)),   // sign band
            Sup(Celda.Chapa),       Cubo( 0,          2.28,  0,          1.14, 0.16,  1.14, rojo),                    // roof
                                    Cubo( 0,          2.42,  0,          0.7,  0.12,  0.7,  rojo),                    // crown
            Sup(Celda.Lisa),        Cubo(-0.47,       1.3,   0.2,        0.06, 0.24,  0.05, negro),                   // handle
                                    Cubo(-0.47,       1.66, -0.28,       0.05, 0.1,   0.14, negro),                   // upper hinge
                                    Cubo(-0.47,       0.96, -0.28,       0.05, 0.1,   0.14, negro),                   // lower hinge
        ]));
        raiz.Tragable("Cabina");
    }

    /// <summary>
    /// The backrest is on the -z side, so whoever sits here looks towards +z.
    /// </summary>
    static void BancoDeBloques(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Banco", padre, pos, rotY);
        Color madera = Rgb(0.72, 0.54, 0.38);
        // The legs end at 0.44, exactly where the seat slats begin. Slats 0.15 deep at steps of
        // 0.18 leave gaps of 0.03, and those of the backrest reach 0.01 into its posts (-0.24
        // against -0.23). Legs and posts come before the first Sup, so they take the surface the
        // builder starts with.
        PiezaDeProp(raiz, "CuerpoBa", "urb_banco_t3", sombra: true, b => b.Poner(
        [
            //                     x        y                z                width height depth
            .. Par(s =>
            [
                              Cubo(0.7 * s, 0.22,            0,               0.12, 0.44,  0.5,  Tono(madera, 0.7f)),   // leg
                              Cubo(0.7 * s, 0.66,           -0.27,            0.1,  0.56,  0.08, Tono(madera, 0.7f)),   // post of the backrest
            ]),
            Sup(Celda.Tablas),
            .. Serie(3, i => [Cubo(0,       0.48,           -0.17 + 0.18 * i, 1.8,  0.08,  0.15, madera)]),             // seat
            .. Serie(2, i => [Cubo(0,       0.68 + 0.2 * i, -0.21,            1.8,  0.14,  0.06, madera)]),             // backrest
        ]));
        raiz.Tragable("Banco");
    }

    /// <summary>
    /// Only plinth and foot follow ZOCALO; the other parts have fixed heights. The socket ends at
    /// 3.23 and the lid begins at 3.56, which leaves 0.33 free for the lamp, so a lamp of another
    /// height means moving lid and cap. Tragable is not called here, as the node belongs to the
    /// caller.
    /// </summary>
    static void PosteDeBloques(Node farol) => PiezaDeProp(farol, "PosteF", "urb_farol_t9", sombra: true, b => b.Poner(
    [
        //                     Cubo: x  y           z   width  height  depth
        //                   Prisma: x  y           z   height radius  top
        Sup(Celda.Hormigon),    Cubo(0, ZOCALO / 2, 0,  0.5,   ZOCALO, 0.5,  uHormigon),   // plinth
        Sup(Celda.Lisa), Prisma(8, V(0, ZOCALO,     0), 0.42,  0.17,   0.12, uHierro),     // foot
                                Cubo(0, 1.75,       0,  0.12,  2.7,    0.12, uHierro),     // post
                                Cubo(0, 2.5,        0,  0.5,   0.06,   0.06, uHierro),     // cross bar
                                Cubo(0, 3.14,       0,  0.34,  0.08,   0.34, uHierro),     // tray under the lamp
                                Cubo(0, 3.2,        0,  0.24,  0.06,   0.24, uHierro),     // socket
                                Cubo(0, 3.6,        0,  0.4,   0.08,   0.4,  uHierro),     // lid
                                Cubo(0, 3.69,       0,  0.24,  0.1,    0.24, uHierro),     // cap
    ]));

    /// <summary>
    /// ropa needs at least three colours. The loop reads entries 0 to 2, so a shorter array throws
    /// after the node and its posts have been made; entries beyond the third are ignored.
    /// </summary>
    static void TendederoDeBloques(Node padre, Vector3 pos, float rotY, Color[] ropa)
    {
        Node raiz = Fabrica.Vacio("Tendedero", padre, pos, rotY);
        PiezaDeProp(raiz, "PostesT", "urb_tendedero_t3", sombra: true, b => b.Poner(
        [
            //                    x        y     z  width height depth
            Sup(Celda.Tablas),
            .. Par(s =>
            [
                             Cubo(1.5 * s, 0.95, 0, 0.12, 1.9,   0.12, uMadera),                // post
                             Cubo(1.5 * s, 1.8,  0, 0.1,  0.1,   0.7,  uMadera),                // cross bar
            ]),
            Sup(Celda.Lisa), Cubo(0,       1.72, 0, 3,    0.03,  0.03, Rgb(0.9, 0.88, 0.82)),   // line
        ]));
        // One mesh serves the three shirts: it is white, and the colour comes from each shirt's
        // material. It hangs below its origin, so a shirt is placed by its top edge. The sleeves
        // reach 0.03 into the shirt and are slightly thinner, 0.055 against 0.06, so their faces
        // don't coincide with its own.
        Mesh remera = MallaBloques("urb_remera", b => b.Poner(
        [
            //                x          y     z  width height depth
                         Cubo(0,        -0.34, 0, 0.5,  0.66,  0.06,  Color.White),     // shirt
            .. Par(s => [Cubo(0.32 * s, -0.14, 0, 0.2,  0.24,  0.055, Color.White)]),   // sleeves
        ]));
        // With i - 1 as -1, 0 and 1 the shirts hang at -0.92, 0 and 0.92 and lean by -2, 0 and 2
        // degrees. Each is 0.84 wide with its sleeves, which leaves 0.08 between them and keeps
        // the outer ones, ending near 1.34, clear of the posts at 1.44. At 1.74 the top edge lies
        // at 1.73, inside the line, which spans 1.705 to 1.735.
        for (int i = 0; i < 3; i++)
            PiezaBloques("Ropa" + i, raiz, new(0.92f * (i - 1), 1.74f, 0f), new(0f, 0f, 2f * (i - 1)), remera, Fabrica.Lit(ropa[i]), sombra: true);
        raiz.Tragable("Tendedero");
    }
}

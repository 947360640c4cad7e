/*
 * Builds three props for industrial ground, a shed, a container and a brick chimney, out of
 * coloured boxes and eight-sided prisms. Each builder makes an empty root at pos and hangs its
 * pieces on it with PiezaDeProp, so the numbers in the tables are measured from the root, with the
 * ground at y = 0. The pieces of a prop are split by material and by shadow: the main volumes cast
 * one, the details laid on them do not. Within a list the order counts, because a Sup entry sets
 * the surface for the shapes after it until the next Sup.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// Industry of the block-built town: shed, container, factory chimney.
public static partial class GeneradorPueblo
{
    static void GalponDeBloques(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Galpon", padre, pos);
        Color zinc = Rgb(0.4, 0.43, 0.47), pilastra = Rgb(0.68, 0.61, 0.49), claro = Rgb(0.95, 0.94, 0.9);
        Color chapa = Rgb(0.72, 0.76, 0.8);
        // The heights chain: the plinth fills 0 to 0.44 and the walls 0.44 to 3.2, which is where
        // the roof starts. The walls end at 3.5 in x and 4.5 in z on either side, and the details
        // of PortonG are placed from those planes.
        PiezaDeProp(raiz, "CuerpoG", "galpon_cuerpo_t59", sombra: true, b => b.Poner(
        [
            //                        x  y     z  width height depth
            Sup(Celda.Hormigon), Cubo(0, 0.22, 0, 7.12, 0.44,  9.12, Rgb(0.58, 0.57, 0.55)),   // plinth
            Sup(Celda.Chapa),    Cubo(0, 1.82, 0, 7,    2.76,  9,    Rgb(0.82, 0.74, 0.6)),    // walls
        ]));
        // Five stacked boxes make the gable, 7.5, 6, 4.5, 3 and 1.5 wide. They rise by 0.29 but
        // are 0.3074 high, so neighbours overlap and no gap shows. The divisor must stay 5.0: a
        // whole-number i / 5 would give 0 and leave the steps equally wide.
        PiezaDeProp(raiz, "TechoG", "galpon_techo_t5", sombra: true, b => b.Poner(
        [
            //                     x        y                       z          width                height  depth
            Sup(Celda.Chapa),
            .. Serie(5, i => [Cubo(0,       3.2 + (i + 0.5) * 0.29, 0,         7.5 * (1 - i / 5.0), 0.3074, 9.6,  chapa)]),   // steps of the roof
            Sup(Celda.Lisa),  Cubo(0,       4.75,                   0,         0.8,                 0.26,   9.7,  zinc),      // ridge
            .. Serie(3, k => [Cubo(0,       5.07,                   3 * k - 3, 0.6,                 0.5,    0.6,  zinc)]),    // vents
            .. Par(s =>
            [
                              Cubo(3.7 * s, 3.14,                   0,         0.2,                 0.2,    9.64, zinc),      // gutter
                .. Par(t =>  [Cubo(3.6 * s, 1.62,                   4.38 * t,  0.16,                3.05,   0.16, zinc)]),    // downpipes
            ]),
        ]));
        // Pilasters of a long side stand at z = -4, -2, 0, 2, 4 and its windows at -3, -1, 1, 3,
        // one in each bay, so the two series must change together. On an end wall at 4.5 the door
        // reaches out to 4.63 and its seam and rails to 4.675, which keeps them visible in front
        // of it.
        PiezaDeProp(raiz, "PortonG", "galpon_detalles_t10", sombra: false, b => b.Poner(
        [
            //                            x         y     z          width height depth
            .. Par(s =>
            [
                .. Serie(5, k =>    [Cubo(3.56 * s, 1.8,  2 * k - 4, 0.14, 2.66,  0.24, pilastra)]),             // pilasters of a long side
                .. Par(t =>         [Cubo(3.3 * t,  1.8,  4.56 * s,  0.24, 2.66,  0.14, pilastra)]),             // pilasters of an end
            ]),
            .. Par(a =>
            [
                Sup(Celda.Persiana), Cubo(0,        1.35, 4.57 * a,  3.4,  2.7,   0.12, Rgb(0.28, 0.4, 0.58)),   // door
                Sup(Celda.Lisa),     Cubo(0,        1.35, 4.65 * a,  0.08, 2.6,   0.05, claro),                  // seam
                                     Cubo(0,        0.55, 4.65 * a,  3.4,  0.12,  0.05, claro),                  // lower rail
                                     Cubo(0,        1.8,  4.65 * a,  3.4,  0.12,  0.05, claro),                  // upper rail
                                     Cubo(0,        2.86, 4.64 * a,  4.8,  0.16,  0.2,  Rgb(0.3, 0.31, 0.34)),   // lintel
                .. Par(s =>
                [
                                     Cubo(2.5 * s,  2.35, 4.55 * a,  1.1,  0.75,  0.08, claro),                  // window beside the door
                                     Cubo(2.5 * s,  2.35, 4.58 * a,  0.9,  0.55,  0.06, PANEL_CLARO),            // its pane
                ]),
                .. Serie(4, k =>
                [
                                     Cubo(3.54 * a, 2.35, 2 * k - 3, 0.08, 0.75,  1.2,  claro),                  // window of a long side
                                     Cubo(3.57 * a, 2.35, 2 * k - 3, 0.06, 0.55,  1,    PANEL_CLARO),            // its pane
                ]),
            ]),
        ]));
        raiz.Tragable("Galpon");
    }

    /// <summary>
    /// The index is taken modulo the length, so a colour can be added here alone, though that also
    /// changes which tint a given place gets.
    /// </summary>
    static readonly Color[] CONTENEDORES = [new(0.25f, 0.5f, 0.35f), new(0.55f, 0.3f, 0.25f), new(0.3f, 0.4f, 0.6f)];

    static void ContenedorDeBloques(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Contenedor", padre, pos, rotY);
        Color marco = Rgb(0.26, 0.27, 0.3), cierre = Rgb(0.86, 0.87, 0.89), rojo = Rgb(0.86, 0.22, 0.22);
        // The variant is worked out from the position; the remainder keeps it inside the array as
        // long as it is not negative.
        Material pintura = MatAtlasTinte(CONTENEDORES[KuvraLowPoly.VarianteEn(pos, 1f, 3f) % CONTENEDORES.Length]);
        // The box is white because its colour comes from the tint in pintura; the shape is the
        // same for all tints.
        PiezaDeProp(raiz, "CajaCo", "contenedor_caja_t5", sombra: true, b => b.Poner(
            Sup(Celda.Chapa), Cubo(0, 1.15, 0, ancho: 2.4, alto: 2, fondo: 1.6, Color.White)), pintura);
        // Moves a handle 0.08 from its bar towards z = 0, where the doors meet: the bar at -0.56
        // gets its handle at -0.48, the one at 0.22 at 0.14.
        static double Manija(double z) => z < 0 ? z + 0.08 : z - 0.08;   // towards the seam
        // The doors are on the -x end, so rotY decides where they face. Their parts are layered
        // outwards from the wall at -1.2: seam to -1.23, bars to -1.295, handles to -1.325.
        PiezaDeProp(raiz, "MarcoCo", "contenedor_estructura", sombra: false, b => b.Poner(
        [
            //                            x            y     z          width height depth
            .. Par(sx => Par(sz => [Cubo( 1.2 * sx,    1.15, 0.8 * sz,  0.18, 2.1,   0.18, marco)])),                // corner posts
            .. Par(s =>
            [
                                    Cubo( 0,           2.19, 0.8 * s,   2.4,  0.1,   0.14, marco),                   // top rail, along
                                    Cubo( 1.2 * s,     2.19, 0,         0.14, 0.1,   1.6,  marco),                   // top rail, across
                                    Cubo( 0,           0.08, 0.55 * s,  2.3,  0.16,  0.26, Rgb(0.17, 0.17, 0.19)),   // skid
            ]),
            .. Serie(5, i =>       [Cubo(-1 + 0.5 * i, 2.17, 0,         0.1,  0.06,  1.5,  marco)]),                 // roof ribs
                                    Cubo(-1.215,       1.15, 0,         0.03, 1.8,   0.05, Rgb(0.12, 0.12, 0.13)),   // seam of the doors
            .. Cada([-0.56, -0.22, 0.22, 0.56], z =>
            [
                                    Cubo(-1.26,        1.12, z,         0.07, 1.86,  0.07, cierre),                  // locking bar
                                    Cubo(-1.3,         0.98, Manija(z), 0.05, 0.16,  0.14, cierre),                  // its handle
            ]),
        ]), MatVC());
        // The stripes begin at 0.87, exactly the outer face of the panel (0.84 + 0.03). The angle
        // of the slanted one changes sign with a because the two long sides are seen from opposite
        // directions; with one sign for both, the logo would be mirrored on one of them.
        PiezaDeProp(raiz, "LogoCo", "contenedor_logo", sombra: false, b => b.Poner(Par(a =>
        [
            //   x     y     z          width height depth
            Cubo(0.35, 1.25, 0.84 * a,  0.96, 0.46,  0.06, Rgb(0.96, 0.96, 0.94)),   // panel
            Cubo(0.35, 1.41, 0.885 * a, 0.42, 0.08,  0.03, rojo),                    // upper stripe
            Cubo(0.35, 1.09, 0.885 * a, 0.42, 0.08,  0.03, rojo),                    // lower stripe
            Cubo(0.35, 1.25, 0.885 * a, 0.44, 0.08,  0.03, rojo, gz: -34 * a),       // slanted stripe
        ])), MatVC());
        raiz.Tragable("Contenedor");
    }

    static void ChimeneaDeBloques(Node padre, Vector3 pos, bool humo)
    {
        Node raiz = Fabrica.Vacio("Chimenea", padre, pos);
        Color ladrillo = Rgb(0.66, 0.4, 0.32), zinc = Rgb(0.5, 0.55, 0.6), claro = Rgb(0.92, 0.9, 0.86), blanco = Color.White;
        // The base sits 0.25 off the axis of the stack, towards -z: its front with the door lies
        // at z = -1.45, while its back at 0.95 matches the radius of the stack.
        PiezaDeProp(raiz, "BaseCh", "chimenea_base_t6_1_5_11", sombra: true, b => b.Poner(
        [
            //                          x     y      z     width height depth
            Sup(Celda.Sillares),  Cubo( 0,    0.14, -0.25, 2.5,  0.28,  2.5,  Rgb(0.6, 0.58, 0.55)),   // slab
            Sup(Celda.Ladrillos), Cubo( 0,    0.99, -0.25, 2.4,  1.42,  2.4,  ladrillo),               // body
            Sup(Celda.Chapa),     Cubo( 0,    1.76, -0.25, 2.7,  0.14,  2.7,  zinc),                   // cornice
            Sup(Celda.Puerta),    Cubo( 0,    0.6,  -1.48, 1,    1.2,   0.08, Rgb(0.42, 0.3, 0.2)),    // door
            Sup(Celda.Lisa),      Cubo( 0,    1.24, -1.5,  1.16, 0.14,  0.12, claro),                  // lintel
                                  Cubo(-1.23, 1.15,  0.2,  0.08, 0.5,   0.6,  claro),                  // window
                                  Cubo(-1.25, 1.15,  0.2,  0.06, 0.36,  0.46, PANEL_CLARO),            // its pane
                                  Cubo( 0,    1.66, -1.58, 2.7,  0.13,  0.13, zinc),                   // rail
        ]));
        // A prism is placed by its foot, not by its middle as a box is, so the stack adds up: 1.5
        // + 3.6 = 5.1, 5.1 + 3.2 = 8.3, 8.3 + 2.55 = 10.85, where the mouth begins. A changed
        // height moves everything above it. The foot at 1.5 is sunk into the body, which ends at
        // 1.7.
        PiezaDeProp(raiz, "TuboCh", "chimenea_tubo_t1", sombra: true, b => b.Poner(
        [
            //                                x  y    z   height radius top
            Sup(Celda.Ladrillos), Prisma(8, V(0, 1.5, 0), 3.6,   0.95,  0.95, ladrillo),   // stack: lower part
                                  Prisma(8, V(0, 5.1, 0), 3.2,   0.8,   0.8,  ladrillo),   // middle part
                                  Prisma(8, V(0, 8.3, 0), 2.55,  0.66,  0.66, ladrillo),   // upper part
        ]));
        // Two bands hide the joints where the stack narrows: 4.85 to 5.35 spans the one at 5.1,
        // and 8.05 to 8.55 the one at 8.3. Each needs a larger radius than the wider part it
        // covers (1.04 over 0.95, 0.88 over 0.8), or it would vanish inside the brick.
        PiezaDeProp(raiz, "FranjaCh", "chimenea_franjas_t6", sombra: false, b => b.Poner(
        [
            //                               x  y     z   height radius top
            Sup(Celda.Sillares), Prisma(8, V(0, 2.6,  0), 0.42,  1.03,  1.03, blanco),   // lowest band
                                 Prisma(8, V(0, 4.85, 0), 0.5,   1.04,  1.04, blanco),   // band over the first joint
                                 Prisma(8, V(0, 8.05, 0), 0.5,   0.88,  0.88, blanco),   // band over the second
        ]), MatAtlasTinte(claro));
        PiezaDeProp(raiz, "BocaCh", "chimenea_boca_t5", sombra: false, b => b.Poner(
        [
            //                            x  y      z   height radius top
            Sup(Celda.Chapa), Prisma(8, V(0, 10.85, 0), 0.45,  0.7,   0.92, blanco),   // flare
                              Prisma(8, V(0, 11.3,  0), 0.14,  0.96,  0.96, blanco),   // lip
        ]), MatAtlasTinte(new(0.33f, 0.31f, 0.3f)));
        if (humo) HumoAlto(raiz);
        raiz.Tragable("Chimenea");
        // Both values enclose the whole prop: the lip ends at 11.44, and the farthest corner, on
        // the rail at x = 1.35 and z = -1.645, is about 2.13 from the axis. A wider base or taller
        // stack needs larger ones.
        Obstruir(raiz, alto: 12f, radio: 2.2f);
    }
}

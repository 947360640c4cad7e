using static Kuvra.Trozo;

namespace Kuvra;

// Street furniture: bench, bin, post box, hydrant, street sign, flower pot.
public static partial class GeneradorPueblo
{
    /// <summary>Height of the slabs under street furniture: pavings and paint end below 0.1, and must not share its plane.</summary>
    const double ZOCALO = 0.11;

    public static void Banco(Node padre, Vector3 pos, float rotY)
    {
        if (KuvraLowPoly.Activo) KuvraLowPoly.Bench(padre, pos, rotY);
        else BancoDeBloques(padre, pos, rotY);
    }

    public static void Tacho(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Tacho", padre, pos);
        PiezaDeProp(raiz, "CuerpoT", "urb_tacho_t5", sombra: true, ArmarTacho);
        raiz.Tragable("Tacho");
    }

    static void ArmarTacho(Bloques b)
    {
        Color metal = Rgb(0.58, 0.63, 0.66), oscuro = Rgb(0.28, 0.31, 0.34), papel = Rgb(0.97, 0.96, 0.92);
        Quaternion entreabierta = Giro(14, 22.5, 0);
        Vector3 tapa = V(0, 0.84, 0.02) + entreabierta.Apply(V(0, -0.05, 0));
        b.Poner(
            Sup(Celda.Chapa),
            //     sides   x  y     z   height         radii: foot, top
            Prisma(8,    V(0, 0,    0), 0.76,          0.26,  0.26,  metal),    // can
            Sup(Celda.Lisa),
            Prisma(8,    V(0, 0.02, 0), ZOCALO - 0.02, 0.285, 0.285, oscuro),   // lower band
            Prisma(8,    V(0, 0.36, 0), 0.05,          0.275, 0.275, oscuro),   // middle band
            Prisma(8,    V(0, 0.68, 0), 0.06,          0.285, 0.285, oscuro),   // upper band

            //    x     y      z     width height depth
            Cubo(-0.07, 0.79, -0.16, 0.24, 0.18,  0.22, papel, gx: 18, gy: 25, gz: 12),   // rubbish
            Cubo( 0.06, 0.81, -0.05, 0.18, 0.14,  0.17, papel, gx: -14, gy: -30, gz: 8),  // more of it
            Prisma(8, tapa, alto: 0.1, 0.31, 0.31, oscuro, fase: 0, entreabierta),        // lid
            Cubo( 0,    0.95,  0.02, 0.26, 0.07,  0.08, oscuro, gx: 14),                  // handle
            Cubo(-0.11, 0.91,  0.02, 0.04, 0.09,  0.05, oscuro, gx: 14),                  // its legs
            Cubo( 0.11, 0.91,  0.02, 0.04, 0.09,  0.05, oscuro, gx: 14));
    }

    /// <summary>A square of concrete to stand on.</summary>
    static Trozo[] Zocalo(double lado) => [Sup(Celda.Hormigon), Cubo(0, ZOCALO / 2, 0, lado, ZOCALO, lado, uHormigon), Sup(Celda.Lisa)];

    public static void Buzon(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Buzon", padre, pos);
        PiezaDeProp(raiz, "CuerpoB", "urb_buzon_t9", sombra: true, ArmarBuzon);
        raiz.Tragable("Buzon");
    }

    /// <summary>Door and slot at -z.</summary>
    static void ArmarBuzon(Bloques b)
    {
        Color negro = Rgb(0.15, 0.15, 0.17), rojoOsc = Rgb(0.62, 0.13, 0.12), rojo = Rgb(0.85, 0.2, 0.18), crema = Rgb(0.96, 0.93, 0.85);
        b.Poner(
        [
            .. Zocalo(0.62),
            Cubo(0, 0.1, 0, 0.54, 0.08, 0.54, negro),                                                 // plinth
            .. Par(sz => Par(sx => [Cubo(-0.21 * sx, 0.15, -0.21 * sz, 0.07, 0.04, 0.07, negro)])),   // feet

            //     sides   x  y     z   height radii: foot, top
            Prisma(8,    V(0, 0.14, 0), 0.08,  0.27, 0.24, rojoOsc),   // skirt
            Prisma(8,    V(0, 0.12, 0), 1,     0.24, 0.24, rojo),      // body

            //    x     y      z      width height depth
            Cubo( 0,    0.5,  -0.235, 0.34, 0.62,  0.03, rojoOsc),   // frame of the door
            Cubo( 0,    0.5,  -0.245, 0.28, 0.56,  0.03, rojo),      // door
            Cubo(-0.15, 0.7,  -0.245, 0.06, 0.08,  0.05, negro),     // upper hinge
            Cubo(-0.15, 0.3,  -0.245, 0.06, 0.08,  0.05, negro),     // lower hinge
            Cubo( 0.11, 0.5,  -0.255, 0.06, 0.06,  0.04, negro),     // lock
            Cubo( 0,    0.88, -0.235, 0.26, 0.16,  0.03, negro),     // frame of the label
            Cubo( 0,    0.88, -0.248, 0.21, 0.11,  0.03, crema),     // label
            Cubo( 0,    1.02, -0.235, 0.32, 0.07,  0.04, negro),     // slot
            Cubo( 0,    1.07, -0.25,  0.36, 0.04,  0.11, negro),     // rain hood
            Cubo(-0.17, 1.05, -0.24,  0.03, 0.06,  0.08, negro),     // its brackets
            Cubo( 0.17, 1.05, -0.24,  0.03, 0.06,  0.08, negro),

            //     sides   x  y     z   height radii: foot, top
            Prisma(8,    V(0, 1.1,  0), 0.08,  0.27, 0.27, negro),   // band under the cap
            Prisma(8,    V(0, 1.18, 0), 0.12,  0.28, 0.26, rojo),    // cap
            Prisma(8,    V(0, 1.29, 0), 0.08,  0.18, 0.16, rojo),    // its upper step
            Cubo(0, 1.41, 0, 0.1, 0.08, 0.1, negro),                 // knob
        ]);
    }

    public static void Hidrante(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Hidrante", padre, pos);
        PiezaDeProp(raiz, "CuerpoH", "urb_hidrante_t9", sombra: true, ArmarHidrante);
        raiz.Tragable("Hidrante");
    }

    static void ArmarHidrante(Bloques b)
    {
        Color oscuro = Rgb(0.3, 0.3, 0.32), rojo = Rgb(0.9, 0.3, 0.2), rojoOsc = Rgb(0.66, 0.2, 0.13);
        Color laton = Rgb(0.88, 0.72, 0.3), latonOsc = Rgb(0.62, 0.48, 0.18);
        b.Poner(
        [
            .. Zocalo(0.5),
            //         sides    x         y      z      height radii: foot, top
            Prisma(    6,    V( 0,        0.06,  0),    0.08,  0.24, 0.22, oscuro, fase: 30),                     // foot
            .. Serie(4, i => [EnRueda(45 + 90 * i, radio: 0.19, alto: 0.15, V(0.06, 0.04, 0.06), oscuro)]),       // bolts
            Prisma(    8,    V( 0,        0.14,  0),    0.56,  0.17, 0.16, rojo),                                 // barrel
            Prisma(    8,    V( 0,        0.24,  0),    0.05,  0.19, 0.19, rojoOsc),                              // lower band
            Prisma(    8,    V( 0,        0.6,   0),    0.05,  0.19, 0.19, rojoOsc),                              // upper band
            Prisma(    8,    V( 0,        0.68,  0),    0.14,  0.21, 0.15, rojo),                                 // bonnet
            Prisma(    8,    V( 0,        0.82,  0),    0.05,  0.12, 0.12, rojoOsc),                              // collar
            Prisma(    5,    V( 0,        0.86,  0),    0.11,  0.09, 0.08, laton, fase: 18),                      // operating nut
            .. Par(s =>
            [
                Prisma(8,    V(-0.14 * s, 0.46,  0),    0.14,  0.09, 0.09, laton, giro: Giro(0, 0, 90 * s)),      // side outlet
                Prisma(8,    V(-0.28 * s, 0.46,  0),    0.04,  0.1,  0.1,  latonOsc, giro: Giro(0, 0, 90 * s)),   // its cap
            ]),
            Prisma(    8,    V( 0,        0.42, -0.14), 0.16,  0.11, 0.11, laton, giro: Giro(-90, 0, 0)),         // front outlet
            Prisma(    8,    V( 0,        0.42, -0.3),  0.04,  0.13, 0.13, latonOsc, giro: Giro(-90, 0, 0)),      // its cap

            //   from x y      z     to x  y      z     thick
            Palo(0,     0.36, -0.3,  0.03, 0.28, -0.24, 0.03, latonOsc),   // chain
            Palo(0.03,  0.28, -0.24, 0.01, 0.24, -0.17, 0.03, latonOsc),
        ]);
    }

    /// <summary>A box on a wheel around the y axis, turned with it.</summary>
    static Trozo EnRueda(double grados, double radio, double alto, Vector3 tam, Color color)
    {
        Quaternion giro = Turn.Yaw((float)grados);
        return Cubo(giro.Apply(V(radio, 0, 0)) + V(0, alto, 0), tam, color, giro);
    }

    public static void CartelCalle(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Cartel", padre, pos, rotY);
        PiezaDeProp(raiz, "CuerpoCa", "urb_cartel_t9", sombra: false, ArmarCartelCalle);
        raiz.Tragable("Cartel");
    }

    /// <summary>Two signs at right angles. Plate, border, field and letters are each a little thicker than the last.</summary>
    static void ArmarCartelCalle(Bloques b)
    {
        Color grisOsc = Rgb(0.3, 0.32, 0.35), gris = Rgb(0.45, 0.47, 0.5), blanco = Rgb(0.97, 0.97, 0.95);
        Color azul = Rgb(0.2, 0.45, 0.75), amarillo = Rgb(0.85, 0.75, 0.25), negro = Rgb(0.15, 0.15, 0.17);
        b.Poner(
        [
            .. Zocalo(0.34),
            //        x                y      z                width  height depth
            Cubo(     0,               0.12,  0,               0.24,  0.08,  0.24,  grisOsc),    // base
            .. Par(sz => Par(sx =>
            [
                Cubo(-0.08 * sx,       0.17, -0.08 * sz,       0.05,  0.03,  0.05,  grisOsc),    // bolt
            ])),
            Cubo(     0,               1.34,  0,               0.12,  2.44,  0.12,  gris),       // pole
            Cubo(     0,               0.5,   0,               0.14,  0.16,  0.14,  blanco),     // band
            Cubo(     0,               2.66,  0,               0.18,  0.12,  0.18,  grisOsc),    // cap
            Cubo(     0,               2.45,  0,               0.18,  0.14,  0.18,  grisOsc),    // upper clamp
            Cubo(     0,               2.05,  0,               0.18,  0.14,  0.18,  grisOsc),    // lower clamp
            Cubo(     0.55,            2.45,  0,               1.1,   0.3,   0.06,  azul),       // upper sign: plate
            Cubo(     0.55,            2.45,  0,               1.02,  0.22,  0.065, blanco),     // border
            Cubo(     0.55,            2.45,  0,               0.96,  0.16,  0.07,  azul),       // field
            .. Serie(5, i =>
            [
                Cubo( 0.22 + 0.16 * i, 2.45,  0,               0.1,   0.11,  0.09,  blanco),     // letter
            ]),
            Cubo(     0,               2.05, -0.55,            0.06,  0.3,   1.1,   amarillo),   // lower sign: plate
            Cubo(     0,               2.05, -0.55,            0.065, 0.22,  1.02,  negro),      // border
            Cubo(     0,               2.05, -0.55,            0.07,  0.16,  0.96,  amarillo),   // field
            .. Serie(5, i =>
            [
                Cubo( 0,               2.05, -0.22 - 0.16 * i, 0.09,  0.11,  0.1,   negro),      // letter
            ]),
        ]);
    }

    public static void Maceta(Node padre, Vector3 pos, Color flor)
    {
        Node raiz = Fabrica.Vacio("Maceta", padre, pos);
        PiezaDeProp(raiz, "Pote", "urb_maceta_pote_t1", sombra: true, ArmarPote);
        Material hojas = Fabrica.Lit(new(0.3f, 0.62f, 0.3f));
        Fabrica.Bola("Follaje", raiz, hojas, sombra: true, seg: 6, anillos: 4, new(0f, 0.86f, 0f), Vector3.Zero, new(0.78f, 0.56f, 0.78f));
        PiezaDeProp(raiz, "Flores", "urb_maceta_flores", sombra: false, ArmarFloresDeMaceta, Fabrica.Lit(flor));
        raiz.Tragable("Maceta", puntos: 10);
    }

    /// <summary>White cubes: one mesh serves flowers of every colour.</summary>
    static void ArmarFloresDeMaceta(Bloques b) => b.Poner(
        //    x     y      z     width height depth
        Cubo( 0.2,  1.06, -0.16, 0.22, 0.22,  0.22, Color.White, gy: 20),
        Cubo(-0.22, 1.02,  0.08, 0.22, 0.22,  0.22, Color.White, gy: 45),
        Cubo( 0.04, 1.14,  0.18, 0.2,  0.2,   0.2,  Color.White, gy: 10),
        Cubo(-0.26, 0.96, -0.24, 0.18, 0.18,  0.18, Color.White, gy: 62),
        Cubo( 0.28, 0.98,  0.2,  0.18, 0.18,  0.18, Color.White, gy: -32));

    static void ArmarPote(Bloques b)
    {
        Color barro = Rgb(0.8, 0.45, 0.32), claro = Rgb(0.9, 0.58, 0.42), tierra = Rgb(0.32, 0.22, 0.16);
        b.Poner(
        [
            Sup(Celda.Ladrillos),
            //     sides   x  y     z   height radii: foot, top
            Prisma(8,    V(0, 0,    0), 0.5,   0.29, 0.32, barro),                                           // pot
            Sup(Celda.Lisa),
            Prisma(8,    V(0, 0.5,  0), 0.14,  0.35, 0.35, claro),                                           // rim
            .. Serie(3, i => [EnRueda(30 + 120 * i, radio: 0.33, alto: 0.26, V(0.05, 0.44, 0.1), claro)]),   // ribs
            Prisma(8,    V(0, 0.63, 0), 0.05,  0.3,  0.3,  tierra),                                          // soil
        ]);
    }
}

using static Kuvra.Trozo;

namespace Kuvra;

// Fountain and statue of the block-built town.
public static partial class GeneradorPueblo
{
    static void FuenteDeBloques(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Fuente", padre, pos);
        Color piedra = Rgb(0.85, 0.83, 0.8), oscura = Rgb(0.66, 0.64, 0.6), bronce = Rgb(0.72, 0.55, 0.26), blanco = Color.White;
        PiezaDeProp(raiz, "Pileta", "urb_fuente_piedra_t6", sombra: true, b => b.Poner(
        [
            //                          Cubo: x     y     z   width  height depth
            //                        Prisma: x     y     z   height radius top
            Sup(Celda.Sillares), Prisma(12, V(0,    0,    0), 0.44,  1.6,   1.6,  piedra, fase: 15),             // basin
            .. Serie(12, i => Girar(Turn.Yaw(30f * i + 15f),
            [
                                         Cubo(1.52, 0.52, 0,  0.22,  0.26,  0.8,  Alterno(i, piedra, oscura)),   // stone of the rim
            ])),
                                  Prisma(8, V(0,    0.44, 0), 0.44,  0.2,   0.2,  oscura),                       // column
                                  Prisma(8, V(0,    0.86, 0), 0.16,  0.65,  0.65, piedra),                       // bowl
                                  Prisma(6, V(0,    1.03, 0), 0.24,  0.12,  0.12, oscura),                       // finial
            Sup(Celda.Lisa),
            .. Serie(4, i => Girar(Turn.Yaw(45f + 90f * i),
            [
                                         Cubo(1.5,  0.72, 0,  0.22,  0.16,  0.26, bronce),                       // ornament
                                         Cubo(1.3,  0.7,  0,  0.18,  0.09,  0.09, bronce),                       // its spout
            ])),
        ]));
        PiezaDeProp(raiz, "Agua", "urb_fuente_agua", sombra: false, b => b.Poner(
        [
            //           x  y     z   height radius top
            Prisma(12, V(0, 0.37, 0), 0.1,   1.35,  1.35,  blanco, fase: 15),   // in the basin
             Prisma(8, V(0, 1,    0), 0.06,  0.525, 0.525, blanco),             // in the bowl
        ]), Fabrica.Emisivo(new(0.35f, 0.7f, 0.98f), new(0.3f, 0.65f, 0.95f), 0.4f));
        Vector3[] caidas = [.. Enumerable.Range(0, 4).Select(i => Turn.Yaw(45f + 90f * i).Apply(V(0, 0.74, 0.62)))];
        PiezaDeProp(raiz, "Espuma", "urb_fuente_espuma", sombra: false, b => b.Poner(
        [
            //                         x    y     z     width height depth
                                  Cubo(0,   1.36, 0,    0.16, 0.3,   0.16, blanco),             // nozzle
            .. Cuatro(_ =>       [Cubo(0,   1.46, 0.15, 0.11, 0.18,  0.11, blanco, gx: 25)]),   // spurts
            .. caidas.Select(p => Cubo(p.X, p.Y,  p.Z,  0.11, 0.52,  0.11, blanco)),            // falling streams
        ]), Fabrica.Emisivo(new(0.78f, 0.93f, 1f), new(0.7f, 0.9f, 1f), 0.5f));
        KuvraLowPoly.Chorro(raiz);
        raiz.Tragable("Fuente");
    }

    static void EstatuaDeBloques(Node padre, Vector3 pos, int variante)
    {
        Node raiz = Fabrica.Vacio("Estatua", padre, pos);
        Color piedra = Rgb(0.82, 0.8, 0.75), oscura = Rgb(0.68, 0.66, 0.61), bronce = Rgb(0.72, 0.55, 0.26), bronceOsc = Rgb(0.46, 0.34, 0.17);
        PiezaDeProp(raiz, "Pedestal", "urb_estatua_pedestal_t6", sombra: true, b => b.Poner(
        [
            //                        x  y      z     width height depth
            Sup(Celda.Sillares), Cubo(0, 0.07,  0,    1.5,  0.14,  1.5,  oscura),   // base
                                 Cubo(0, 0.46,  0,    1.34, 0.64,  1.34, piedra),   // die
                                 Cubo(0, 0.84,  0,    1.5,  0.12,  1.5,  oscura),   // cap
            Sup(Celda.Lisa),     Cubo(0, 0.5,  -0.72, 0.82, 0.5,   0.06, oscura),   // backing of the plaque
        ]));
        raiz.Bloque("Placa", Fabrica.Lit(bronce), 0, 0.5, -0.78, 0.7, 0.4, 0.06);
        PiezaDeProp(raiz, "Figura", "urb_estatua_fig" + variante, sombra: true, b => FiguraEstatua(b, variante, bronce, bronceOsc, piedra, oscura));
        raiz.Tragable("Estatua");
    }

    /// <summary>What a town honours, by its profile.</summary>
    public static void FiguraEstatua(Bloques b, int variante, Color bronce, Color bronceOsc, Color piedra, Color piedraOsc) =>
        b.Poner(variante switch
        {
            P_RIO => FiguraBotero(bronce, bronceOsc),
            P_CENTRO => FiguraColumna(bronce, bronceOsc),
            P_RURAL => FiguraToro(bronce, bronceOsc),
            P_COSTA => FiguraAncla(bronce, bronceOsc),
            P_INDUSTRIAL => FiguraEngranaje(bronce, bronceOsc),
            P_LOMA => FiguraApacheta(bronce, piedra, piedraOsc),
            _ => FiguraFundador(bronce, bronceOsc),
        });

    /// <summary>A ferryman with his oar.</summary>
    static Trozo[] FiguraBotero(Color bronce, Color oscuro) =>
    [
        //    x     y      z    width height depth
        Cubo( 0,    1.5,   0,   0.5,  1.2,   0.4,  bronce),           // body
        Cubo( 0,    1.1,   0,   0.54, 0.16,  0.44, oscuro),           // belt
        Cubo( 0,    2.28,  0,   0.36, 0.36,  0.36, bronce),           // head
        Cubo( 0,    2.44, -0.1, 0.3,  0.1,   0.22, oscuro),           // cap
        Cubo( 0.35, 1.8,   0,   0.12, 2.4,   0.12, bronce, gz: 35),   // oar
        Cubo( 0.22, 1.98,  0,   0.2,  0.18,  0.2,  oscuro, gz: 35),   // upper hand
        Cubo( 0.48, 1.6,   0,   0.2,  0.18,  0.2,  oscuro, gz: 35),   // lower hand
        Cubo(-0.34, 2.78,  0,   0.3,  0.5,   0.06, oscuro, gz: 35),   // blade
    ];

    static Trozo[] FiguraColumna(Color bronce, Color oscuro) =>
    [
        //    Cubo: x  y     z   width  height depth
        //  Prisma: x  y     z   height radius top
               Cubo(0, 1.02, 0,  0.92,  0.24,  0.92, oscuro, gy: 45),           // lower step
               Cubo(0, 1.24, 0,  0.76,  0.24,  0.76, oscuro, gy: 45),           // upper step
        Prisma(4, V(0, 1.36, 0), 2.08,  0.32,  0.2,  bronce, fase: 0),          // shaft
        Prisma(4, V(0, 2.02, 0), 0.08,  0.3,   0.3,  oscuro, fase: 0),          // lower collar
        Prisma(4, V(0, 2.86, 0), 0.08,  0.26,  0.26, oscuro, fase: 0),          // upper collar
               Cubo(0, 3.6,  0,  0.24,  0.24,  0.24, bronce, gx: 45, gy: 45),   // crowning cube
    ];

    static Trozo[] FiguraToro(Color bronce, Color oscuro) =>
    [
        //                     x        y     z         width height depth
                         Cubo( 0,       1.6,  0,        1.4,  0.8,   0.7,  bronce),               // body
                         Cubo( 0.85,    1.85, 0,        0.5,  0.45,  0.5,  bronce),               // head
                         Cubo( 1.1,     1.76, 0,        0.16, 0.2,   0.34, oscuro),               // muzzle
        .. Par(s =>
        [
                         Cubo( 0.86,    2.1,  0.22 * s, 0.09, 0.24,  0.09, oscuro, gz: 22 * s),   // ear
            .. Par(x => [Cubo( 0.5 * x, 1.05, 0.22 * s, 0.16, 0.32,  0.16, oscuro)]),             // legs
        ]),
                         Cubo(-0.72,    1.62, 0,        0.08, 0.6,   0.08, oscuro, gz: 18),       // tail
    ];

    static Trozo[] FiguraAncla(Color bronce, Color oscuro) =>
    [
        //          Cubo: x         y      z      width  height depth
        //        Prisma: x         y      z      height radius top
                     Cubo(0,        1.9,   0,     0.16,  2,     0.16, bronce),                         // shank
                     Cubo(0,        2.62,  0,     0.12,  0.12,  0.9,  oscuro),                         // stock
              Prisma(8, V(0,        3.02, -0.04), 0.08,  0.18,  0.18, oscuro, giro: Giro(90, 0, 0)),   // ring
                     Cubo(0,        1.1,   0,     1.6,   0.16,  0.16, bronce),                         // arm
        .. Par(s => [Cubo(0.78 * s, 1.28,  0,     0.3,   0.3,   0.14, bronce, gz: 45)]),               // flukes
              Prisma(8, V(0,        1.62,  0),    0.1,   0.16,  0.16, oscuro),                         // lower collar
              Prisma(8, V(0,        1.84,  0),    0.1,   0.16,  0.16, oscuro),                         // upper collar
    ];

    static Trozo[] FiguraEngranaje(Color bronce, Color oscuro)
    {
        return
        [
            //          x  y     z      height radius top
            Prisma(8, V(0, 1.9, -0.16), 0.32,  0.9,   0.9,  bronce, giro: Giro(90, 0, 0)),                // wheel
            Prisma(6, V(0, 1.9, -0.2),  0.4,   0.25,  0.25, oscuro, fase: 30, giro: Giro(90, 0, 0)),      // hub
            .. Serie(4, i => [EnRueda(grados: 45 + 90 * i, lejos: 0.56f, V(0.14, 0.7, 0.22), oscuro)]),   // spokes
            .. Serie(6, i => [EnRueda(grados: 60 * i, lejos: 0.94f, V(0.24, 0.22, 0.3), bronce)]),        // teeth
        ];

        static Trozo EnRueda(float grados, float lejos, Vector3 tam, Color color)
        {
            Quaternion giro = Turn.Euler(0f, 0f, grados);
            return Cubo(V(0, 1.9, 0) + giro.Apply(new Vector3(0f, lejos, 0f)), tam, color, giro);
        }
    }

    /// <summary>A cairn.</summary>
    static Trozo[] FiguraApacheta(Color bronce, Color piedra, Color piedraOsc) =>
    [
        //                         x     y      z     width height depth
        Sup(Celda.Sillares), Cubo( 0,    1.25,  0,    0.95, 0.7,   0.95, piedra, gy: 30),       // lowest stone
                             Cubo( 0.05, 1.85, -0.04, 0.7,  0.55,  0.7,  piedraOsc, gy: -20),   // middle stone
                             Cubo(-0.04, 2.35,  0.04, 0.45, 0.45,  0.45, piedra, gy: 40),       // top stone
                             Cubo( 0.62, 1.02, -0.3,  0.32, 0.24,  0.32, piedraOsc, gy: 55),    // boulders at its foot
                             Cubo(-0.58, 0.99,  0.34, 0.28, 0.2,   0.28, piedraOsc, gy: -12),
        Sup(Celda.Lisa),     Cubo(-0.02, 2.6,   0,    0.3,  0.04,  0.2,  bronce, gy: 40),       // plate
    ];

    static Trozo[] FiguraFundador(Color bronce, Color oscuro) =>
    [
        //    Cubo:  x     y      z      width  height depth
        //  Prisma:  x     y      z      height radius top
               Cubo( 0,    1.47,  0,     0.56,  1.15,  0.42, bronce),                                   // body
               Cubo( 0,    0.96, -0.02,  0.6,   0.18,  0.48, oscuro),                                   // legs
               Cubo( 0,    1.3,   0,     0.6,   0.12,  0.46, oscuro),                                   // belt
               Cubo( 0,    1.5,   0.26,  0.82,  1,     0.16, oscuro),                                   // cape
               Cubo( 0,    1.98,  0.12,  0.88,  0.14,  0.34, oscuro),                                   // shoulders
               Cubo( 0,    2.22,  0,     0.34,  0.34,  0.34, bronce),                                   // head
        Prisma(8, V( 0,    2.4,   0),    0.06,  0.31,  0.31, oscuro),                                   // brim of the hat
        Prisma(8, V( 0,    2.44,  0),    0.36,  0.16,  0.16, oscuro),                                   // its crown
               Cubo(-0.58, 2.11,  0,     0.14,  0.64,  0.14, bronce, gz: 60),                           // raised arm
               Cubo(-0.86, 2.27,  0,     0.17,  0.16,  0.17, oscuro, gz: 60),                           // its hand
               Cubo( 0.36, 1.62, -0.04,  0.14,  0.72,  0.16, bronce, gz: -8),                           // lowered arm
        Prisma(6, V( 0.4,  1.2,  -0.16), 0.3,   0.07,  0.07, oscuro, fase: 30, giro: Giro(0, 0, 90)),   // scroll
    ];
}

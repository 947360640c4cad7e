using static Kuvra.Trozo;

namespace Kuvra;

// The log cabin of the block-built forest town. Its front is +z.
public static partial class GeneradorPueblo
{
    static readonly (Color madera, Color techo, bool humo)[] CABANIAS_DE_BLOQUES =
    [
        // logs                 roof                  smokes
        (Rgb(0.82, 0.58, 0.32), Rgb(0.42, 0.3, 0.22), true),
        (Rgb(0.7, 0.44, 0.26),  Rgb(0.42, 0.3, 0.22), false),
        (Rgb(0.62, 0.54, 0.44), Rgb(0.34, 0.3, 0.28), true),
    ];

    static void CabaniaDeBloques(Node padre, Vector3 pos, float rotY, int semilla)
    {
        const double TRONCO = 0.62, CABO = 0.5332;   // thickness of a log, and of its end
        int variante = Calc.Abs(semilla) % CABANIAS_DE_BLOQUES.Length;
        var (madera, techo, humo) = CABANIAS_DE_BLOQUES[variante];
        Color maderaOsc = Tono(madera, 0.78f), marco = Rgb(0.9, 0.86, 0.76), piedra = Rgb(0.62, 0.6, 0.58);
        Node casa = Fabrica.Vacio("Casa", padre, pos, rotY);

        // The ends of the logs cross at the corners: along x in one course, along z in the next.
        Trozo[] Hilada(double y, bool aLoAncho) => aLoAncho ?
        [
            //                           x          y  z          width height  depth
                                    Cubo(0,         y, 0,         6.4,  TRONCO, 5,    madera),         // logs
            .. Par(sz => Par(sx => [Cubo(3.38 * sx, y, 2.22 * sz, 0.4,  CABO,   CABO, maderaOsc)])),   // their ends
        ] :
        [
            //                           x          y  z          width height  depth
                                    Cubo(0,         y, 0,         6.32, TRONCO, 4.92, Tono(madera, 0.92f)),   // logs
            .. Par(sz => Par(sx => [Cubo(2.92 * sx, y, 2.68 * sz, CABO, CABO,   0.4,  maderaOsc)])),          // their ends
        ];
        PiezaDeProp(casa, "CuerpoCab", "cabania_cuerpo_" + variante, sombra: true, b => b.Poner(
        [
            Sup(Celda.Tablas),
            .. Serie(5, i => Hilada(TRONCO * (i + 0.5), aLoAncho: (i & 1) == 0)),
            Sup(Celda.Lisa),
            .. Serie(3, k => [Cubo(0, 3.38 + 0.56 * k, 0, ancho: 5.2 - 2.1 * k, alto: 0.56, fondo: 4.4, Tono(madera, 0.95f))]),   // gables
        ]));
        PiezaDeProp(casa, "TechoCab", "cabania_techo_" + variante, sombra: true, b => b.Poner(
        [
            //                    x         y     z  width height depth
            Sup(Celda.Tablas),
            .. Par(s =>     [Cubo(1.72 * s, 4.13, 0, 4.2,  0.28,  6.6,  techo, gz: -34 * s)]),   // slopes
            Sup(Celda.Lisa), Cubo(0,        5.27, 0, 0.95, 0.3,   6.7,  Tono(techo, 0.85f)),     // ridge
        ]));
        Color Lenia(int i) => Alterno(i, maderaOsc, Tono(madera, 0.85f));
        PiezaDeProp(casa, "DetalleCab", "cabania_detalle_" + variante, sombra: true, b => b.Poner(
        [
            //                         x     y                       z                    width height depth
                                 Cubo(-1.2,  1.05,                   2.53,                1.3,  2.1,   0.1,  marco),                 // door frame
            Sup(Celda.Puerta),   Cubo(-1.2,  1,                      2.59,                1,    1.95,  0.08, maderaOsc),             // door
            Sup(Celda.Lisa),     Cubo( 1.5,  1.55,                   2.53,                1.5,  1.2,   0.1,  marco),                 // window frame
                                 Cubo( 1.5,  1.55,                   2.57,                1.24, 0.96,  0.06, Rgb(1, 0.88, 0.55)),    // glass
                                 Cubo( 1.5,  1.55,                   2.61,                0.1,  0.96,  0.04, marco),                 // mullion
                                 Cubo( 1.5,  1.55,                   2.61,                1.24, 0.1,   0.04, marco),                 // transom
            Sup(Celda.Sillares), Cubo( 3.55, 2.1,                   -0.8,                 0.9,  4.2,   0.9,  piedra),                // chimney
            Sup(Celda.Lisa),     Cubo( 3.55, 4.35,                  -0.8,                 1.1,  0.3,   1.1,  Tono(piedra, 0.8f)),    // its cap
                                 Cubo(-1.2,  0.12,                   3,                   1.5,  0.24,  0.8,  Tono(piedra, 0.92f)),   // doorstep
            .. Serie(6, i =>    [Cubo(-3.65, 0.22 + 0.42 * (i / 3), -1.2 + 0.5 * (i % 3), 0.38, 0.7,   0.38, Lenia(i), gz: 90)]),    // firewood
        ]));
        if (humo) HumoChimenea(casa, new(3.55f, 4.5f, -0.8f));
        casa.Tragable("Casa");
    }
}

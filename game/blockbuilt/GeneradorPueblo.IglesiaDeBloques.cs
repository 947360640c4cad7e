/*
 * Puts up a church under one root node: a nave mesh, a roof of stacked blocks, a tower mesh and
 * its spire. The meshes are tables of Trozo rows in the root's space, with the ground at y 0 and
 * the tower's middle at z TORRE. The tower starts at z 4.15 and the nave's walls end at 4.6, so
 * moving TORRE out by more than 0.45 would open a gap between them. TechoLadrillos knows nothing
 * of the church and builds a stepped roof on whatever node it is given.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// The church of the block-built town. Its tower stands before the nave, at +z.
public static partial class GeneradorPueblo
{
    static void IglesiaDeBloques(Node manzana)
    {
        const double TORRE = 5.4;   // z of its middle
        Node raiz = Fabrica.Vacio("Iglesia", manzana, Vector3.Zero);
        Color crema = Rgb(0.95, 0.9, 0.78), piedra = Rgb(0.8, 0.76, 0.68), vano = Rgb(0.2, 0.18, 0.24), madera = Rgb(0.45, 0.3, 0.2);
        Color vitral = Rgb(0.4, 0.62, 0.85), bronce = Rgb(0.85, 0.66, 0.28), teja = Rgb(0.72, 0.38, 0.32), sombreada = Tono(piedra, 0.94f);
        // Tips a prism's axis from y to z, so that the flat eight-sided discs of the rose window
        // face the front.
        Quaternion acostado = Giro(90, 0, 0);

        // Buttresses stand at z -4.2, -1.2 and 1.8, with a window 1.5 after each, midway to the
        // next. Frame, glass and mullion end at x 3.07, 3.1 and 3.12; each has to stand out past
        // the one before, or it would be hidden or flicker against it. The gable steps are 0.52
        // high and 0.5 apart, so they overlap, and narrow from 4.7 to 0.8 with the slope of the
        // roof.
        PiezaDeProp(raiz, "Nave", "iglesia_nave_t4_6", sombra: true, b => b.Poner(
        [
            //                               x         y               z            width          height depth
            Sup(Celda.Revoque),         Cubo(0,        2.2,            0,           6,             4.4,   9.2,  crema),      // walls
            Sup(Celda.Sillares),        Cubo(0,        0.3,            0,           6.24,          0.6,   9.44, piedra),     // plinth
            Sup(Celda.Lisa),
            .. Par(sz => Serie(4, k => [Cubo(0,        4.65 + 0.5 * k, 4.44 * sz,   4.7 - 1.3 * k, 0.52,  0.3,  crema)])),   // gables, inside the roof
            .. Par(s => Serie(3, k =>
            [
                                        Cubo(3.12 * s, 1.6,            3 * k - 4.2, 0.36,          3.2,   0.5,  piedra),     // buttress
                                        Cubo(3.02 * s, 2.5,            3 * k - 2.7, 0.1,           2,     0.9,  piedra),     // window frame
                                        Cubo(3.06 * s, 2.5,            3 * k - 2.7, 0.08,          1.76,  0.66, vitral),     // stained glass
                                        Cubo(3.08 * s, 2.5,            3 * k - 2.7, 0.08,          1.76,  0.07, piedra),     // mullion
            ])),
        ]));
        // Starts at 4.38, just under the wall top of 4.4, so no slit shows. It overhangs the walls
        // by 0.4 on each side and by 0.2 at each end.
        TechoLadrillos("TechoNave", raiz, new(0f, 4.38f, 0f), rotY: 0f, ancho: 6.8f, largo: 9.6f, alto: 2.1f, Fabrica.Lit(teja), filas: 8);
        // Eleven stones climb each corner from 0.98 to 7.98: an even k reaches 1.37 from the axis,
        // an odd one 1.32. AlrededorDeTorre turns its rows about the origin first and shifts them
        // by TORRE afterwards; the other way round they would circle the nave. So belfry and bell
        // are written with a z near 1.3, just outside the wall at 1.25, while the rows for the
        // front alone add TORRE themselves.
        PiezaDeProp(raiz, "Torre", "iglesia_torre_t4_6", sombra: true, b => b.Poner(
        [
            //                     Cubo: x          y               z                  width  height depth
            //                   Prisma: x          y               z                  height radius top
            Sup(Celda.Revoque),     Cubo(0,         4.4,            TORRE,             2.5,   8.8,   2.5,  crema),                    // walls
            Sup(Celda.Sillares),    Cubo(0,         0.3,            TORRE,             2.74,  0.6,   2.74, piedra),                   // plinth
            Sup(Celda.Lisa),
            .. Par(sx => Par(sz => Serie(11, k =>
            [
                (k & 1) == 0
                    ?               Cubo(1.22 * sx, 0.98 + 0.7 * k, TORRE + 1.22 * sz, 0.3,   0.42,  0.3,  piedra)                    // long corner stone
                    :               Cubo(1.2 * sx,  0.98 + 0.7 * k, TORRE + 1.2 * sz,  0.24,  0.42,  0.24, sombreada),                // short one
            ]))),
                                    Cubo(0,         6,              TORRE,             2.72,  0.2,   2.72, piedra),                   // band
                                    Cubo(0,         8.86,           TORRE,             2.9,   0.24,  2.9,  piedra),                   // cornice
            .. AlrededorDeTorre(
            [
                                    Cubo(0,         7.4,            1.26,              1.1,   1.7,   0.06, vano),                     // belfry
            ]),
            .. AlrededorDeTorre(
            [
                                    Cubo(0,         7.5,            1.31,              0.56,  0.5,   0.06, bronce),                   // bell
                                    Cubo(0,         7.2,            1.31,              0.76,  0.12,  0.06, bronce),                   // its lip
            ]),
                                    Cubo(0,         1.35,           TORRE + 1.27,      1.5,   2.7,   0.08, piedra),                   // door frame
            Sup(Celda.Puerta),      Cubo(0,         1.25,           TORRE + 1.36,      1.16,  2.4,   0.08, madera),                   // door
            Sup(Celda.Lisa), Prisma(8, V(0,         4.4,            TORRE + 1.2),      0.12,  0.72,  0.72, piedra, giro: acostado),   // rose window
                             Prisma(8, V(0,         4.4,            TORRE + 1.25),     0.12,  0.54,  0.54, vitral, giro: acostado),   // its glass
                                    Cubo(0,         4.4,            TORRE + 1.36,      1.1,   0.07,  0.06, piedra),                   // its bars
                                    Cubo(0,         4.4,            TORRE + 1.36,      0.07,  1.1,   0.06, piedra),
        ]));
        // Five steps from 2.6 down to 0.6 wide, 0.56 apart and 0.57 high, so they overlap
        // slightly. The last ends at 11.785 and the cross begins at 11.75, which sinks its foot
        // into the spire; another number of steps means moving the cross too.
        PiezaDeProp(raiz, "PuntaTorre", "iglesia_punta_t2", sombra: true, b => b.Poner(
        [
            //                     x  y                z      width          height depth
            Sup(Celda.Tejas),
            .. Serie(5, k => [Cubo(0, 9.26 + 0.56 * k, TORRE, 2.6 - 0.5 * k, 0.57,  2.6 - 0.5 * k, teja)]),   // steps of the spire
            Sup(Celda.Lisa),  Cubo(0, 12.4,            TORRE, 0.12,          1.3,   0.12,          bronce),   // cross
                              Cubo(0, 12.6,            TORRE, 0.62,          0.12,  0.12,          bronce),   // its arms
        ]));
        raiz.Tragable("Iglesia");

        // Written from the tower's axis for its front, and put on all four sides
        static IEnumerable<Trozo> AlrededorDeTorre(Trozo[] filas) => Cuatro(_ => filas).Select(fila => fila.Corrida(0, 0, TORRE));
    }

    /// <summary>A roof of courses, each narrower than the one below, with a ridge.</summary>
    public static Node TechoLadrillos(string nombre, Node padre, Vector3 pos, float rotY, float ancho, float largo, float alto, Material mat, int filas)
    {
        // Courses and ridge are separate blocks under this node, and returning it lets the caller
        // handle the roof as a whole. With filas at 0 the loop is skipped and the ridge alone
        // appears.
        Node techo = Fabrica.Vacio(nombre, padre, pos, rotY);
        for (int i = 0; i < filas; i++)
        {
            // y is the middle of course i. The width falls in even steps and is held at 0.6 or
            // more, so the ridge of 0.55 stays narrower than the course below it. On the church, 8
            // courses of 0.2625 put course 4 at y 1.18 with a width of 3.4, and the last is 0.85
            // wide.
            float y = alto / filas * (i + 0.5f), anchoFila = MathF.Max(0.6f, (1f - i / (float)filas) * ancho);
            // Each course is 6 percent taller than its share, so neighbours overlap without a
            // slit. The shift of 0.03 to and fro keeps their ends from lying in one flat plane.
            techo.Bloque("Fila" + i, mat, 0, y, (i & 1) == 0 ? 0.03 : -0.03, anchoFila, 1.06f * alto / filas, largo);
        }
        techo.Bloque("Cumbrera", mat, 0, alto + 0.12f, 0, 0.55, 0.3, largo + 0.15f);
        return techo;
    }
}

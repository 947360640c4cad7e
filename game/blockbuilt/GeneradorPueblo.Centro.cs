/*
 * Builds the town square with its obelisk, and the block meshes for the football pitch.
 * PlazaDeBloques creates one node at the square's centre and hangs the paving, lawns, furniture
 * and people below it, so its coordinates are local to the square. ArmarObelisco works the same
 * way on a node given to it and stacks base, shaft and tip from the ground up. The pitch goes
 * through ArmarCancha, which gets the line mesh ready-made and the goal as a method that takes the
 * depth of the net.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// Plaza, football pitch and church of the block-built town.
public static partial class GeneradorPueblo
{
    // ── plaza ───────────────────────────────────────────────────────────────
    static void PlazaDeBloques(Node parent, Vector3 centro)
    {
        Node plaza = Fabrica.Vacio("Plaza", parent, centro);
        Color baldosa = new(0.92f, 0.9f, 0.86f);
        //           name            material                                                         x  y      z  width height depth
        plaza.Bloque("PisoPlaza",    Fabrica.LitSuelo("adoquin", new(0.87f, 0.87f, 0.83f), 18f, 18f), 0, 0.022, 0, 18,   0.06,  18);
        // Heights are centres, so the tops lie at 0.052 for the floor, 0.07 for this path and
        // 0.075 for the one across it. The small steps keep faces from flickering where the layers
        // overlap.
        plaza.Bloque("SenderoPlaza", Fabrica.LitSuelo("vereda", baldosa, 2.2f, 18f),                  0, 0.04,  0, 2.2,  0.06,  18);
        plaza.Bloque("SenderoPlaza", Fabrica.LitSuelo("vereda", baldosa, 18f, 2.2f),                  0, 0.045, 0, 18,   0.06,  2.2);

        Material pasto = Fabrica.LitSuelo("pasto", new(0.72f, 0.8f, 0.59f), 5.4f, 5.4f);
        // A lawn is 5.4 wide and centred at 5.7, so it runs from 3.0 to 8.4. The kerbs along z lie
        // at 2.78 to 3.02 and 8.38 to 8.62, biting 0.02 into the grass. Those along x are 5.36
        // long and fill exactly the 3.02 to 8.38 between them, so the corners neither gape nor
        // overlap.
        PiezaDeProp(plaza, "BordesPlaza", "plaza_bordes_t6", sombra: true, b => b.Poner(
        [
            //       x                   y    z                   width height depth
            Sup(Celda.Sillares),
            .. Par(sx => Par(sz => Par(k =>
            [
                Cubo(5.7 * sx + 2.8 * k, 0.1, 5.7 * sz,           0.24, 0.2,   5.84, uHormigon),   // kerb of a lawn, along z
                Cubo(5.7 * sx,           0.1, 5.7 * sz + 2.8 * k, 5.36, 0.2,   0.24, uHormigon),   // along x
            ]))),
        ]));

        Node obelisco = Fabrica.Vacio("Obelisco", plaza, Vector3.Zero);
        ArmarObelisco(obelisco, Perfil is P_RURAL or P_COSTA or P_BOSQUE ? 5.8f : 8.8f);
        // The obelisk has its own node so that it can be marked as a whole, and it is marked only
        // in devastation mode or when it is the goal of the mission.
        if (Campania.modoDevastacion || Campania.Actual.objetivo == TipoObjetivo.Obelisco) obelisco.Tragable("Obelisco");

        for (int i = 0; i < 4; i++)
        {
            // One pass per quarter: i = 0 to 3 gives (-1, -1), (1, -1), (-1, 1) and (1, 1) for x
            // and z.
            int sx = (i & 1) == 1 ? 1 : -1, sz = i < 2 ? -1 : 1;
            plaza.Bloque("CespedPlaza", pasto, 5.7 * sx, 0.05, 5.7 * sz, 5.4, 0.14, 5.4);
            DecoUrbana.ArbolVariado(plaza, new(6.6f * sx, 0f, 6.6f * sz), i + 6);
            Banco(plaza, new(4.9f * sx, 0f, 3.7f * sz), i < 2 ? 0f : 180f);
            DecoUrbana.Cantero(plaza, new(4.4f * sx, 0f, 7.4f * sz), 0f, i);
            Farol(plaza, new(2.2f * sx, 0f, 2.2f * sz), conLuz: false);
        }
        // The four large pieces take one arm of the crossing paths each, clear of the obelisk in
        // the middle.
        Fuente(plaza, new(5.6f, 0f, 0f));
        CarritoHelados(plaza, new(-5.3f, 0f, -0.4f));
        Globo(plaza, new(-4f, 0f, 0.9f));
        Estatua(plaza, new(0f, 0f, -6f), Perfil);
        Kiosco(plaza, new(0f, 0f, 6.4f), 180f);
        Tacho(plaza, new(7.9f, 0f, 1.6f));
        for (int j = 0; j < 4; j++) Persona(plaza, new(-4.5f + 3f * j, 0f, j % 2 == 0 ? 1.8f : -2f), SIN_CAMISETA);
    }

    /// <summary>
    /// alto is the shaft alone: the base adds 1.2 below and the tip 1.1 above, so 8.8 stands 11.1
    /// high.
    /// </summary>
    static void ArmarObelisco(Node obelisco, float alto)
    {
        Color piedra = Rgb(0.83, 0.82, 0.75);
        PiezaDeProp(obelisco, "BaseObe", "obelisco_base_t6", sombra: true, b => b.Poner(
        [
            //                        x  y      z     width height depth
            Sup(Celda.Sillares), Cubo(0, 0.12,  0,    3,    0.24,  3,    Tono(piedra, 0.85f)),     // lower step
                                 Cubo(0, 0.36,  0,    2.4,  0.26,  2.4,  Tono(piedra, 0.92f)),     // upper step
                                 Cubo(0, 0.78,  0,    1.7,  0.6,   1.7,  piedra),                  // pedestal
            Sup(Celda.Lisa),     Cubo(0, 1.14,  0,    1.9,  0.14,  1.9,  Tono(piedra, 0.92f)),     // its cap
                                 Cubo(0, 0.78, -0.87, 0.9,  0.36,  0.06, Rgb(0.72, 0.55, 0.26)),   // plaque
        ]));
        int pisos = Calc.Round(alto);   // blocks about as high as they are wide
        PiezaDeProp(obelisco, "Fuste", "obelisco_fuste_t6_" + pisos, sombra: true, b =>
        {
            b.Tile(Celda.Sillares);
            for (int i = 0; i < pisos; i++)
            {
                // The height comes from alto and not from the rounded count, so the shaft ends
                // exactly at 1.2 + alto, where the tip is set: 5.8 gives 6 blocks of 0.967. The
                // topmost of 9 blocks is still 0.796 wide, just more than the tip's 0.778.
                double altoPiso = alto / pisos, lado = 1.24 - 0.5 * i / pisos;
                b.Poner(Cubo(0, 1.2 + (i + 0.5) * altoPiso, 0, lado, altoPiso, lado, Alterno(i, piedra, Tono(piedra, 0.95f))));
            }
        });
        Mesh punta = MallaBloques("obelisco_punta", b => b.Poner(
            Prisma(4, V(0, 0, 0), alto: 1.1, radio: 0.55, radioArriba: 0, Rgb(0.9, 0.74, 0.36), fase: 45)));
        PiezaBloques("Punta", obelisco, new(0f, 1.2f + alto, 0f), Vector3.Zero, punta, Fabrica.MatAtlas(), sombra: true);
    }

    // ── football ────────────────────────────────────────────────────────────
    static void CanchaDeBloques(Node parent, Vector3 centro) =>
        ArmarCancha(parent, centro, MallaBloques("cancha_lineas", b => b.Poner(LineasDeBloques())), ArcoDeBloques, Fabrica.MatAtlas());

    /// <summary>
    /// The circle is 24 short bars, each placed at x = 1.6 and then turned about the centre. The
    /// arc per bar is 0.419, so a length of 0.43 closes the joints.
    /// </summary>
    static Trozo[] LineasDeBloques() =>
    [
        .. LineasRectas(),
        //                                              x         y        z  width        height      depth
        .. Serie(24, i => Girar(Turn.Yaw(15f * i), Cubo(1.6,      Y_LINEA, 0, ANCHO_LINEA, ALTO_LINEA, 0.43, CAL))),   // centre circle
        .. Par(s =>                               [Cubo(5.65 * s, Y_LINEA, 0, 0.16,        ALTO_LINEA, 0.16, CAL)]),   // penalty spots
    ];

    /// <param name="fondo">The x at which the net meets the ground.</param>
    static Mesh ArcoDeBloques(float fondo) => MallaBloques("cancha_arco_" + (fondo > 0f), b =>
    {
        // The key above holds only the sign of fondo, so goals on the same side must share one
        // depth. Stays and net run straight from the crossbar to the ground at x = fondo; the
        // cross strands follow that slope, j = 2 lying at 0.4 * fondo and a height of 1.05.
        const double ALTO = 1.75;
        Color red = Rgb(0.71, 0.75, 0.69);
        b.Poner(
        [
            //               Cubo: x              y                     z              width  height depth
            //               Palo: x              y                     z              to x   to y   to z           thickness
            .. Par(s =>
            [
                              Cubo(0,             ALTO / 2,             1.6 * s,       0.12,  ALTO,  0.12,          CAL),            // post
                              Palo(0,             ALTO,                 1.6 * s,       fondo, 0,     1.6 * s,       0.06, CAL),      // its stay
            ]),
                              Cubo(0,             ALTO,                 0,             0.12,  0.12,  3.32,          CAL),            // crossbar
            .. Serie(9, j => [Palo(0,             ALTO,                 0.4 * j - 1.6, fondo, 0,     0.4 * j - 1.6, 0.018, red)]),   // net, down
            .. Serie(6, j => [Cubo(fondo * j / 5, ALTO * (1 - j / 5.0), 0,             0.018, 0.018, 3.2,           red)]),          // net, across
        ]);
    });
}

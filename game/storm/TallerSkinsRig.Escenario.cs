/*
 * Builds the garage's scenery out of tables of parts and a few pieces placed by hand. Fabricar
 * runs the whole construction: it lays the floor, hangs the tables Sala and Muebles, gives the
 * turntable plate and the spare wheel nodes of their own so that they can turn, then adds the
 * welder, the glows, the neon and the lights. Its last step goes through the finished tree, so
 * everything must be hung before it. Smaller z is nearer the camera, and flat things that lie on
 * one another are kept apart by small steps in z or y.
 */
using static Kuvra.Utileria;

namespace Kuvra;

/// <summary>
/// The garage as a stage: a floor, a back wall and furniture, all facing the camera. The lift stands at the origin. The funnel is
/// narrow below and the hat above, so that is where things are seen beside it.
/// </summary>
public sealed partial class TallerSkinsRig
{
    /// <summary>
    /// The wall's front face: its row in Sala has its centre at 10.5 and a depth of 1. The rows
    /// state their own depths, so a new value here moves the floor and the halo but not the wall or
    /// the furniture.
    /// </summary>
    const float PARED_Z = 10f;                            // metres behind the lift

    // The wall is neither light nor dark: a chef's hat and a top hat both stand out against it.
    static readonly Color PARED = new(0.22f, 0.52f, 0.62f), NERVIO = new(0.20f, 0.48f, 0.58f), ZOCALO = new(0.14f, 0.33f, 0.46f);
    /// <summary>
    /// CREMA, and ROJO and BORDO below, are also names in Guardarropa with other values; a change
    /// here recolours the garage and not the clothes.
    /// </summary>
    static readonly Color BALDOSA = new(0.50f, 0.46f, 0.60f), CREMA = new(1f, 0.95f, 0.82f), ACEITE = new(0.27f, 0.24f, 0.38f);
    static readonly Color ACERO = new(0.52f, 0.58f, 0.68f), HIERRO = new(0.27f, 0.32f, 0.44f), CROMO = new(0.84f, 0.88f, 0.94f);
    static readonly Color AMARILLO = new(1f, 0.78f, 0.16f), TINTA = new(0.10f, 0.15f, 0.25f), GOMA = new(0.19f, 0.20f, 0.28f);
    static readonly Color ROJO = new(0.92f, 0.26f, 0.22f), BORDO = new(0.68f, 0.16f, 0.17f), AZUL = new(0.22f, 0.46f, 0.92f);
    static readonly Color MADERA = new(0.70f, 0.45f, 0.25f), CORCHO = new(0.93f, 0.72f, 0.44f), VERDE = new(0.24f, 0.66f, 0.46f);
    static readonly Color NARANJA = new(1f, 0.52f, 0.18f), PIEL = new(1f, 0.78f, 0.60f), VISOR = new(0.45f, 0.95f, 1f);

    // Wide and high enough for any window.
    static Parte[] Sala() =>
    [
        //  shape          times              centre                size                    turn        colour    name
        new(Placa,         Uno,                 0.0, 30.0, 10.50,   180.00, 60.00,  1.00,   0,  0, 0,   PARED,    "ParedFondo"),
        new(Placa,         Fila(81, 1.6, 0),  -64.0, 30.0,  9.98,     0.60, 60.00,  0.01,   0,  0, 0,   NERVIO,   "Nervio"),
        new(Placa,         Uno,                 0.0,  1.6,  9.80,   180.00,  3.20,  0.30,   0,  0, 0,   ZOCALO,   "Zocalo"),
        new(Placa,         Uno,                 0.0,  3.3,  9.70,   180.00,  0.35,  0.40,   0,  0, 0,   CREMA,    "Guarda"),
        new(Placa,         Fila(2, 0, 9),       0.0, 23.4,  9.40,   180.00,  1.00,  1.00,   0,  0, 0,   BORDO,    "Viga"),
        new(Placa,         Uno,                 0.0,  0.1, -5.60,    11.40,  0.02,  0.40,   0,  0, 0,   AMARILLO, "LineaFrente"),
        new(Placa,         Par,                 5.5,  0.1,  2.10,     0.40,  0.02, 15.00,   0,  0, 0,   AMARILLO, "Linea"),
        new(Prisma(12),    Uno,                 3.6,  0.1, -8.60,     2.60,  0.02,  1.80,   0, 20, 0,   ACEITE,   "Aceite"),
        new(Prisma(8),     Uno,                 5.3,  0.1, -9.40,     0.80,  0.02,  0.60,   0,  0, 0,   ACEITE,   "Gota"),
        new(Caja,          Par,                14.6, 14.6,  9.80,     6.20,  5.60,  0.30,   0,  0, 0,   CREMA,    "Marco"),
        new(Caja,          Par,                14.6, 14.6,  9.50,     0.25,  5.00,  0.20,   0,  0, 0,   CREMA,    "Parante"),
        new(Caja,          Par,                14.6, 14.6,  9.50,     5.60,  0.25,  0.15,   0,  0, 0,   CREMA,    "Travesano"),
        new(Caja,          Par,                14.6, 11.8,  9.50,     6.80,  0.35,  0.90,   0,  0, 0,   CREMA,    "Alfeizar"),
        new(Placa,         Par,                 7.4, 36.6,  3.00,     0.10, 40.00,  0.10,   0,  0, 0,   TINTA,    "Cable"),
        new(Cono(12, 0.2), Par,                 7.4, 16.2,  3.00,     2.20,  1.00,  2.20,   0,  0, 0,   ROJO,     "Pantalla"),
    ];

    /// <summary>
    /// A row repeats its part from the given centre by the given step. The tyres stand at heights
    /// 0.50, 1.32 and 2.14, each 0.1 further right, so the rim at x 7.40 belongs to the top one.
    /// The shelves are at 5.40 and 8.20, and PonerLatas relies on those heights. Drawer fronts and
    /// handles reach a little further forward than the chest, whose face is at z 4.0, or they would
    /// vanish inside it.
    /// </summary>
    static Parte[] Muebles() =>
    [
        //  shape           times                centre                 size                  turn          colour    name
        new(Cono(16, 0.92), Uno,                   0.00, 0.25,  0.00,   10.00, 0.40, 10.00,    0, 0,   0,   HIERRO,   "ElevChasis"),
        new(Prisma(8),      Corro(8, 22.5),        0.00, 0.70,  3.50,    0.50, 0.70,  0.50,    0, 0,   0,   CROMO,    "Piston"),

        new(Caja,           Uno,                  -9.60, 7.60,  9.70,    7.50, 5.20,  0.30,    0, 0,   0,   CORCHO,   "Tablero"),
        new(Caja,           Uno,                 -12.20, 7.00,  9.40,    0.42, 2.60,  0.25,    0, 0,   0,   CROMO,    "LlaveMango"),
        new(Aro(6, 0.5),    Uno,                 -12.20, 8.70,  9.40,    1.30, 0.30,  1.30,   90, 0,   0,   CROMO,    "LlaveCabeza"),
        new(Caja,           Uno,                 -10.40, 7.10,  9.40,    0.36, 2.90,  0.25,    0, 0,   0,   MADERA,   "MartilloMango"),
        new(Caja,           Uno,                 -10.40, 8.80,  9.30,    1.40, 0.70,  0.50,    0, 0,   0,   HIERRO,   "MartilloCabeza"),
        new(Caja,           Uno,                  -8.80, 8.50,  9.40,    0.50, 1.30,  0.35,    0, 0,   0,   ROJO,     "Destor1Mango"),
        new(Caja,           Uno,                  -7.90, 8.50,  9.40,    0.50, 1.30,  0.35,    0, 0,   0,   AZUL,     "Destor2Mango"),
        new(Caja,           Fila(2, 0.9, 0),      -8.80, 7.00,  9.40,    0.16, 1.80,  0.16,    0, 0,   0,   CROMO,    "DestorVastago"),
        new(Caja,           Uno,                  -6.80, 7.50,  9.40,    0.25, 2.60,  0.20,    0, 0,  12,   VERDE,    "PinzaA"),
        new(Caja,           Uno,                  -6.80, 7.50,  9.30,    0.25, 2.60,  0.20,    0, 0, -12,   VERDE,    "PinzaB"),

        new(Caja,           Fila(2, 0, 2.8),       9.60, 5.40,  9.10,    7.80, 0.30,  1.70,    0, 0,   0,   MADERA,   "Estante"),
        new(Caja,           Fila(2, 6, 0),         6.60, 6.60,  9.80,    0.30, 4.20,  0.30,    0, 0,   0,   HIERRO,   "Mensula"),

        new(Aro(14, 0.45),  Fila(3, 0.1, 0.82),    7.20, 0.50, -2.00,    2.80, 0.80,  2.80,    0, 0,   0,   GOMA,     "Cubierta"),
        new(Prisma(8),      Uno,                   7.40, 2.10, -2.00,    1.40, 0.60,  1.40,    0, 0,   0,   CROMO,    "Llanta"),
        new(Caja,           Uno,                 -14.60, 1.10,  8.00,    1.00, 2.20,  1.20,    0, 0,   0,   HIERRO,   "Balanceador"),

        new(Caja,           Uno,                   9.20, 2.00,  5.00,    3.80, 2.90,  2.00,    0, 0,   0,   ROJO,     "Cajon"),
        new(Caja,           Fila(3, 0, 0.82),      9.20, 1.20,  3.98,    3.30, 0.64,  0.14,    0, 0,   0,   BORDO,    "Gaveta"),
        new(Caja,           Fila(3, 0, 0.82),      9.20, 1.20,  3.86,    1.30, 0.16,  0.16,    0, 0,   0,   CROMO,    "Tirador"),
        new(Prisma(10),     Fila(2, 2.6, 0),       7.90, 0.40,  4.30,    0.70, 0.40,  0.70,   90, 0,   0,   TINTA,    "RuedaCajon"),
        new(Prisma(10),     Uno,                  14.80, 4.60,  9.20,    1.00, 2.20,  1.00,    0, 0,   0,   ROJO,     "Matafuego"),
        new(Caja,           Uno,                  14.80, 5.95,  9.20,    0.60, 0.50,  0.45,    0, 0,   0,   TINTA,    "MatafuegoValvula"),
        new(Caja,           Uno,                  14.20, 5.10,  9.00,    0.16, 1.70,  0.16,    0, 0,  -8,   TINTA,    "MatafuegoManguera"),

        new(Caja,           Uno,                 -10.20, 1.20,  2.00,    2.60, 1.70,  1.60,    0, 0,   0,   AZUL,     "CarroSoldador"),
        new(Prisma(10),     Fila(2, 0.9, 0),     -10.70, 1.40,  1.20,    0.55, 0.15,  0.55,   90, 0,   0,   CREMA,    "Reloj"),
        new(Prisma(10),     Fila(2, 1.7, 0),     -11.05, 0.40,  1.30,    0.70, 0.40,  0.70,   90, 0,   0,   TINTA,    "RuedaCarro"),
        new(Prisma(10),     Uno,                 -10.60, 2.20,  3.40,    1.10, 4.20,  1.10,    0, 0,   0,   VERDE,    "Garrafa"),
        new(Bola(10, 4),    Uno,                 -10.60, 4.30,  3.40,    1.10, 1.00,  1.10,    0, 0,   0,   VERDE,    "GarrafaHombro"),
        new(Caja,           Uno,                 -10.60, 4.95,  3.40,    0.50, 0.40,  0.30,    0, 0,   0,   AMARILLO, "GarrafaValvula"),
    ];

    /// <summary>
    /// Kept apart from the chassis and pistons in Muebles, which stay still when the plate turns.
    /// The pistons end at 1.05, inside the platform, which spans 0.85 to 1.25, so no gap shows. The
    /// steel sheet tops it at 1.30. The 16 stripes are 22.5 degrees apart and start half a step
    /// round, at 11.25.
    /// </summary>
    static Parte[] Plato() =>
    [
        //  shape       times              centre          size              turn       colour    name
        new(Prisma(16), Uno,               0, 1.05, 0.0,   8.6, 0.40, 8.6,   0, 0, 0,   AMARILLO, "Plataforma"),
        new(Placa,      Corro(16, 11.25),  0, 1.05, 4.2,   0.7, 0.36, 0.1,   0, 0, 0,   TINTA,    "Franja"),
        new(Prisma(16), Uno,               0, 1.27, 0.0,   7.2, 0.06, 7.2,   0, 0, 0,   ACERO,    "Chapa"),
    ];

    // About its own axis, which lies level.
    static Parte[] Rueda() =>
    [
        //  shape         times      centre            size             turn       colour  name
        new(Aro(14, 0.5), Uno,       0.00,  0.00, 0,   2.8, 0.7, 2.8,   0, 0, 0,   GOMA,   "RuedaGoma"),
        new(Prisma(8),    Uno,       0.00,  0.00, 0,   1.6, 0.5, 1.6,   0, 0, 0,   CROMO,  "RuedaLlanta"),
        new(Prisma(6),    Corro(3),  0.45, -0.26, 0,   0.3, 0.1, 0.3,   0, 0, 0,   ROJO,   "RuedaMarca"),
    ];

    // He looks along +z, at the tip of his torch.
    static Parte[] Soldador() =>
    [
        //  shape        times   centre              size                turn           colour   name
        new(Caja,        Par,    0.45, 0.28, 0.15,   0.62, 0.40, 1.05,     0,   8, 0,   TINTA,   "Bota"),
        new(Caja,        Par,    0.42, 0.85, 0.00,   0.60, 1.00, 0.65,     0,   0, 0,   NARANJA, "Pierna"),
        new(Bola(10, 6), Uno,    0.00, 1.90, 0.10,   1.90, 2.00, 1.60,    12,   0, 0,   NARANJA, "Mameluco"),
        new(Caja,        Uno,    0.00, 1.75, 0.82,   1.00, 1.20, 0.16,     8,   0, 0,   MADERA,  "Delantal"),
        new(Bola(10, 6), Uno,    0.00, 3.30, 0.35,   1.40, 1.40, 1.40,     0,   0, 0,   PIEL,    "Cabeza"),
        new(Bola(10, 4), Uno,    0.00, 3.65, 0.28,   1.50, 0.95, 1.50,   -12,   0, 0,   ROJO,    "Gorra"),
        new(Caja,        Uno,    0.00, 3.25, 0.95,   1.45, 1.55, 0.60,    12,   0, 0,   HIERRO,  "Careta"),
        new(Caja,        Uno,    0.00, 3.35, 1.27,   1.05, 0.45, 0.12,    12,   0, 0,   VISOR,   "Visor"),
        new(Caja,        Par,    0.72, 2.15, 0.80,   0.46, 0.46, 1.40,    22, -20, 0,   NARANJA, "Brazo"),
        new(Bola(8, 4),  Par,    0.36, 1.85, 1.50,   0.66, 0.62, 0.70,     0,   0, 0,   CREMA,   "Guante"),
        new(Caja,        Uno,    0.00, 1.70, 1.85,   0.28, 0.28, 1.00,    25,   0, 0,   ROJO,    "Pistola"),
        new(Caja,        Uno,    0.00, 1.35, 2.50,   0.13, 0.13, 0.70,    35,   0, 0,   CROMO,   "Pico"),
        new(Caja,        Uno,    0.00, 0.50, 2.90,   1.00, 0.90, 1.00,     0,   0, 0,   HIERRO,  "Yunque"),
        new(Caja,        Uno,    0.00, 1.00, 2.90,   1.90, 0.22, 0.60,     0,   0, 0,   CROMO,   "Planchuela"),
    ];

    /// <summary>
    /// PUNTA_SOLDADOR is in the welder's own space and must follow the torch in his table: the
    /// nozzle, 0.7 long and tipped by 35 degrees about (1.35, 2.50) in y and z, ends near (1.15,
    /// 2.79). That is just above the metal strip, whose top is at 1.11.
    /// </summary>
    static readonly Vector3 LUGAR_SOLDADOR = new(-7.5f, 0f, -1.4f), PUNTA_SOLDADOR = new(0f, 1.2f, 2.8f);
    /// <summary>
    /// Degrees about the upright axis. His +z is turned mostly towards the camera, so that mask and
    /// torch can be seen.
    /// </summary>
    const float RUMBO_SOLDADOR = 148f;

    /// <summary>
    /// Null until Fabricar has run. They are kept because these nodes are separate from the still
    /// scenery.
    /// </summary>
    Node? plato, ruedaGira, arco;
    Vector3 puntaSoldador;                                // in the garage's space
    /// <summary>
    /// The slots stay null until ArmarSoldador fills them, one for each spark.
    /// </summary>
    readonly Node[] chispas = new Node[CHISPAS];

    void Fabricar()
    {
        Material piso = Fabrica.LitTex(Fabrica.TexturaDamero(), BALDOSA, 30f);
        // The floor is 180 deep and centred 90 in front of the wall, so its back edge meets the
        // wall at PARED_Z. It is 0.16 thick about y = 0, which puts its top at 0.08; the painted
        // lines and oil stains, from 0.09 to 0.11, lie just above it.
        Fabrica.PrimSinSombra(Shape.Cube, "Piso", Node, piso, new(0f, 0f, PARED_Z - 90f), default, new(180f, 0.16f, 180f));
        Colgar(Node, Sala());
        Colgar(Node, Muebles(), ShadowMode.On);
        PonerLatas();
        plato = new Node("Plato", Node);
        Colgar(plato, Plato(), ShadowMode.On);
        // A quarter turn about x lays the wheel's axis along z, so its round side faces the
        // camera. The parts hang under this node, which lets the wheel spin about its own axis
        // without touching the balancer.
        ruedaGira = new Node("EjeRueda", Node, new(-14.6f, 2.6f, 7f)) { LocalEuler = new(90f, 0f, 0f) };
        Colgar(ruedaGira, Rueda(), ShadowMode.On);
        ArmarSoldador();
        ArmarBrillos();
        ArmarNeon();
        ArmarLuces();

        // Indoors the ground is flat, not bent like the town.
        var piezas = new List<Drawer>();
        // Collects the drawers of the whole subtree, plate, wheel and welder included. Anything
        // hung after this point would keep its own bend and would not match the flat floor.
        Node.CollectTree(piezas);
        foreach (Drawer pieza in piezas) pieza.Bend = 0f;
    }

    /// <summary>Paint in the colours that the storm can wear.</summary>
    void PonerLatas()
    {
        // Tin i takes colour i + 1, which skips the classic one, so the last tin reads
        // Skins.COLORES[8].
        const int LATAS_ABAJO = 5, LATAS = 8;
        for (int i = 0; i < LATAS; i++)
        {
            bool abajo = i < LATAS_ABAJO;
            // The lower five run from x 6.7 to 12.5, the upper three from 7.6 to 11.6. A tin is
            // 1.3 high, so a centre at 6.2 puts its foot at 5.55, the top of the lower shelf; 9
            // gives 8.35, the top of the upper one.
            double x = abajo ? 6.7 + 1.45 * i : 7.6 + 2 * (i - LATAS_ABAJO), y = abajo ? 6.2 : 9;
            // Below, the colours of the funnel's foot from entries 1 to 5; above, the colours of
            // its top from entries 6 to 8.
            Color pintura = abajo ? Skins.COLORES[i + 1].a : Skins.COLORES[i + 1].b;
            new Parte(Prisma(10), Uno, x, y, 9, 1.1, 1.3, 1.1, 0, 0, 0, CROMO, "Lata" + i).Colgar(Node, ShadowMode.On);
            // Slightly wider than the tin, or the metal would cover the paint, and lower than it,
            // so that a chrome rim stays visible above and below.
            new Parte(Prisma(10), Uno, x, y, 9, 1.18, 0.95, 1.18, 0, 0, 0, pintura, "Etiqueta" + i).Colgar(Node, ShadowMode.Off);
        }
    }

    void ArmarSoldador()
    {
        Node soldador = Fabrica.Vacio("Soldador", Node, LUGAR_SOLDADOR, RUMBO_SOLDADOR);
        Colgar(soldador, Soldador(), ShadowMode.On);
        // The arc and the sparks hang on the garage and not on the welder, so the tip goes from
        // his space to the world and back into the garage's. He must therefore be placed first.
        puntaSoldador = Node.PointToLocal(soldador.PointToWorld(PUNTA_SOLDADOR));

        // Starts at size zero and so cannot be seen until something gives it a size.
        arco = Fabrica.Bola("Arco", Node, Fabrica.Unlit(Color.White), sombra: false, seg: 5, anillos: 3, puntaSoldador, default, Vector3.Zero);
        // A child of the arc, so it shrinks and grows with it and is gone at size zero. Its offset
        // and size are multiples of the arc's scale, and the -1.5 brings it towards the camera, in
        // front of the torch.
        Resplandor("ArcoHalo", arco, new(0f, 0.6f, -1.5f), new(5.5f, 5.5f), new(0.75f, 0.97f, 1f, 0.95f));
        // One material serves all the sparks, so a change to its colour would show on each of
        // them.
        Material chispa = Fabrica.Unlit(new(1f, 0.88f, 0.35f));
        for (int i = 0; i < CHISPAS; i++)
            chispas[i] = Fabrica.PrimSinSombra(Shape.Cube, "Chispa" + i, Node, chispa, puntaSoldador, new(0f, 0f, 45f), Vector3.Zero);
    }

    /// <summary>What shines by itself: the sunset in the windows, the lamps, and the pool of light on the wall behind the storm.</summary>
    void ArmarBrillos()
    {
        // Set 0.15 in front of the wall, which also clears the wall's ribs at 9.98.
        Resplandor("Halo", Node, new(0f, 13f, PARED_Z - 0.15f), new(24f, 22f), new(0.55f, 0.88f, 0.9f, 0.45f));
        Material bombilla = Fabrica.Unlit(CREMA), cielo = Fabrica.Unlit(new(1f, 0.62f, 0.62f));
        foreach (float lado in (float[])[-1f, 1f])
        {
            // The pane is smaller than its frame, 5.5 by 4.9 against 6.2 by 5.6, which leaves a
            // rim of 0.35 all round. Its face is at z 9.60, in front of the frame's at 9.65.
            Fabrica.PrimSinSombra(Shape.Cube, "Ventana", Node, cielo, new(14.6f * lado, 14.6f, 9.65f), default, new(5.5f, 4.9f, 0.1f));
            // Lies between the pane's face at 9.60 and the front of the window bars at 9.40, so
            // the glow covers the sky while the bars stay dark against it.
            Resplandor("Ocaso", Node, new(14.6f * lado, 13.4f, 9.58f), new(7f, 4.5f), new(1f, 0.88f, 0.5f));
            // Reaches from 15.2 to 16.1, while the shade begins at 15.7, so the lower half hangs
            // out and is seen.
            Fabrica.Bola("Bombilla", Node, bombilla, sombra: false, seg: 8, anillos: 4, new(7.4f * lado, 15.65f, 3f), default, new(0.9f));
            // The shade reaches forward to z 1.9; at 1.6 the glow is in front of it and is not cut
            // off.
            Resplandor("BombillaHalo", Node, new(7.4f * lado, 15.4f, 1.6f), new(4.5f, 4f), new(1f, 0.9f, 0.6f, 0.6f));
        }
    }

    /// <summary>A soft patch of light that faces the camera's side.</summary>
    static MeshDrawer Resplandor(string nombre, Node padre, Vector3 lugar, Vector2 tam, Color color)
    {
        // The colour goes into the material, and its alpha sets how strong the patch is. The patch
        // has no thickness, so the caller must choose a z a little in front of whatever it lies
        // on.
        Material luz = Fabrica.TranspTex(Fabrica.TexturaBlob(), color);
        return Fabrica.PrimSinSombra(Shape.Quad, nombre, padre, luz, lugar, default, new(tam, 1f)).Get<MeshDrawer>()!;
    }

    /// <summary>As in a shop window: nearly white and from afar, so that the hat gets as much as the foot, and every colour is itself.</summary>
    void ArmarLuces()
    {
        //  name           high  bearing  colour                    strength
        Luz("FocoTaller",  42f,    28f,   new(1.00f, 0.97f, 0.92f), 0.7f).Shadows = true;
        // Only 4 degrees above level, it reaches the upright sides and what lies under a brim,
        // which the high main light leaves dark.
        Luz("FocoNeutro",   4f,   -25f,   Color.White,              0.2f);
        // At a bearing of -115 degrees it shines from the side and somewhat from behind, which
        // brightens the outline against the wall.
        Luz("FocoRecorte", 25f,  -115f,   new(0.75f, 0.88f, 1.00f), 0.3f);

        // Of the three lights only the first has Shadows switched on, by its caller through the
        // returned light; the shadow strength set here matters for that one.
        Light Luz(string nombre, float altura, float rumbo, Color color, float fuerza)
        {
            // For a light of the kind Sun the direction counts and not the place, so the node gets
            // angles and no position. They are relative to the garage, and the lights turn with
            // it.
            var luz = new Node(nombre, Node) { LocalEuler = new(altura, rumbo, 0f) }.Add<Light>();
            (luz.Kind, luz.Color, luz.Intensity, luz.ShadowStrength) = (LightKind.Sun, color, fuerza, 0.6f);
            return luz;
        }
    }
}

using static Kuvra.Trozo;

namespace Kuvra;

// Farm buildings of the block-built town: garage, silo, water tower, windmill, barn.
public static partial class GeneradorPueblo
{
    static readonly Color CREMA_PROP = new(0.96f, 0.95f, 0.91f), PANEL_CLARO = new(0.66f, 0.84f, 0.92f), ACERO_CLARO = new(0.58f, 0.62f, 0.68f);

    /// <summary>A bar of L-shaped section; each of its flanges lies on the side that fx or fz (+1 or -1) tells.</summary>
    public static void BarraPerfil(Bloques b, Vector3 a, Vector3 fin, float ala, float esp, float fx, float fz, Color col)
    {
        float l = (fin - a).Length();
        if (l < 0.0001f) return;
        Quaternion giro = Turn.UpTo(fin - a);
        Vector3 m = (a + fin) / 2f;
        float k = (ala - esp) / 2f;
        b.Caja(m + giro.Apply(new Vector3(0f, 0f, k * fz)), giro, new(ala, l, esp), col);
        b.Caja(m + giro.Apply(new Vector3(k * fx, 0f, 0f)), giro, new(esp, l, ala), col);
    }

    /// <summary>A lattice tower: four splayed legs, tied by rings, with crossed braces from ring to ring. White: the material paints it.</summary>
    /// <param name="pie">Half its width on the ground; tope is the same at the top.</param>
    /// <param name="ala">Width of a leg's flanges; esp is their thickness.</param>
    /// <param name="anillos">Heights of the rings.</param>
    /// <param name="viga">Thickness of a ring's beams; they are longer than the side by sobra.</param>
    /// <param name="cruz">Thickness of the braces.</param>
    static void TorreCalada(Bloques b, float pie, float tope, float alto, float ala, float esp,
        ReadOnlySpan<float> anillos, float viga, float sobra, float cruz)
    {
        foreach (var (sx, sz) in SignosDeEsquina)
            BarraPerfil(b, new(pie * sx, 0f, pie * sz), new(tope * sx, alto, tope * sz), ala, esp, -sx, -sz, Color.White);
        for (int i = 0; i < anillos.Length; i++)
        {
            float y = anillos[i], semi = SemiEn(y);
            for (int s = -1; s <= 1; s += 2)
            {
                b.Caja(new(0f, y, semi * s), new(2f * semi + sobra, viga, viga), Color.White);
                b.Caja(new(semi * s, y, 0f), new(viga, viga, 2f * semi + sobra), Color.White);
            }
            if (i + 1 < anillos.Length) Cruces(y, anillos[i + 1]);
        }

        float SemiEn(float y) => pie - (pie - tope) * Calc.Clamp01(y / alto);

        void Cruces(float y0, float y1)
        {
            float abajo = SemiEn(y0), arriba = SemiEn(y1);
            for (int lado = 0; lado < 4; lado++)
            {
                Quaternion giro = Turn.Yaw(90f * lado);
                for (int s = -1; s <= 1; s += 2)
                    b.Barra(giro.Apply(new Vector3(-abajo * s, y0, abajo)), giro.Apply(new Vector3(arriba * s, y1, arriba)), cruz, Color.White);
            }
        }
    }

    // ── garage ──────────────────────────────────────────────────────────────
    static void GarajeDeBloques(Node padre, Vector3 pos, float rotY)
    {
        Node raiz = Fabrica.Vacio("Garaje", padre, pos, rotY);
        Color zinc = Rgb(0.7, 0.75, 0.8), hierro = Rgb(0.38, 0.38, 0.4);
        PiezaDeProp(raiz, "CuerpoGa", "garaje_cuerpo_t465", sombra: true, b => b.Poner(
        [
            //                               x                y     z    width height depth
            Sup(Celda.Sillares),       Cubo( 0,               0.13, 0.6, 2.46, 0.26,  3.46, Rgb(0.72, 0.68, 0.61)),   // slab
            Sup(Celda.Revoque),        Cubo( 0,               1.13, 0.6, 2.4,  1.74,  3.4,  Rgb(0.9, 0.84, 0.72)),    // walls
            Sup(Celda.Chapa),          Cubo( 0,               2.06, 0.6, 2.7,  0.14,  3.7,  Rgb(0.52, 0.58, 0.64)),   // roof
            Sup(Celda.Lisa),
            .. Serie(7, i =>          [Cubo(-1.14 + 0.38 * i, 2.16, 0.6, 0.12, 0.08,  3.62, zinc)]),                  // ribs
            .. Par(s =>               [Cubo( 1.36 * s,        2,    0.6, 0.14, 0.14,  3.7,  zinc)]),                  // eave beams
            .. Cada([2.4, -1.2], z => [Cubo( 0,               2.12, z,   2.74, 0.36,  0.16, CREMA_PROP)]),            // fascias
        ]));
        Mesh porton = MallaBloques("garaje_porton_t10", b => b.Poner(
        [
            //                        x  y               z     width height depth
            .. Par(s =>         [Cubo(s, 0.95,           0.05, 0.16, 1.9,   0.1,  CREMA_PROP)]),              // jambs
                                 Cubo(0, 1.93,           0.05, 2.16, 0.14,  0.1,  CREMA_PROP),                // header
                                 Cubo(0, 1.7,            0.11, 2.16, 0.3,   0.22, hierro),                    // roller box
            Sup(Celda.Persiana), Cubo(0, 0.85,           0.05, 1.84, 1.42,  0.1,  Rgb(0.74, 0.74, 0.73)),     // leaf
            Sup(Celda.Lisa),
            .. Serie(3, i =>    [Cubo(0, 0.4 + 0.44 * i, 0.1,  1.84, 0.09,  0.05, Rgb(0.54, 0.54, 0.56))]),   // grooves
                                 Cubo(0, 0.07,           0.05, 1.84, 0.14,  0.11, hierro),                    // sill
        ]));
        PiezaBloques("PortonGa", raiz, new(0f, 0f, 2.3f), Vector3.Zero, porton, Fabrica.MatAtlas(), sombra: false);
        PiezaBloques("PortonGa2", raiz, new(0f, 0f, -1.1f), new(0f, 180f, 0f), porton, Fabrica.MatAtlas(), sombra: false);
        raiz.Tragable("Garaje");
    }

    // ── silo ────────────────────────────────────────────────────────────────
    static void SiloDeBloques(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Silo", padre, pos);
        Color aro = Rgb(0.58, 0.63, 0.68), hierro = Rgb(0.45, 0.47, 0.5), escalera = Rgb(0.42, 0.45, 0.5), canio = Rgb(0.36, 0.38, 0.42);
        PiezaDeProp(raiz, "CuerpoSi", "silo_cuerpo_t95", sombra: true, b => b.Poner(
        [
            //                          Cubo: x  y                 z     width  height depth
            //                        Prisma: x  y                 z     height radius top
            Sup(Celda.Hormigon), Prisma(12, V(0, 0,                0),   0.28,  1.42,  1.42, Rgb(0.6, 0.58, 0.54), fase: 15),    // base
            Sup(Celda.Chapa),    Prisma(12, V(0, 0.25,             0),   4.8,   1.3,   1.3,  Rgb(0.86, 0.88, 0.91), fase: 15),   // body
            Sup(Celda.Lisa),
            .. Serie(4, i =>    [Prisma(12, V(0, 1.05 + 1.15 * i,  0),   0.16,  1.37,  1.37, aro, fase: 15)]),                   // hoops
                                 Prisma(12, V(0, 4.9,              0),   0.17,  1.44,  1.44, aro, fase: 15),                     // top ring
                                         Cubo(0, 0.46,            -1.24, 0.72,  0.56,  0.52, hierro),                            // hatch
                                         Cubo(0, 0.16,            -1.42, 0.46,  0.3,   0.3,  aro),                               // step
        ]));
        PiezaDeProp(raiz, "TechoSi", "silo_techo_t5", sombra: true, b => b.Poner(
        [
            //                             x  y     z   height radius top
            Sup(Celda.Chapa), Prisma(12, V(0, 5.05, 0), 1.5,   1.44,  0.24, Rgb(0.72, 0.32, 0.27), fase: 15),   // cone
            Sup(Celda.Lisa),   Prisma(8, V(0, 6.46, 0), 0.12,  0.38,  0.38, hierro, fase: 0),                   // vent
                               Prisma(8, V(0, 6.55, 0), 0.22,  0.3,   0.3,  hierro, fase: 0),                   // its cap
        ]));
        PiezaDeProp(raiz, "EscaleraSi", "silo_detalles", sombra: false, b => b.Poner(
        [
            //                       x         y                 z     width height depth
            .. Par(s =>       [Cubo( 0.22 * s, 2.8,             -1.46, 0.06, 5,     0.06, escalera)]),   // rails of the ladder
            .. Serie(12, i => [Cubo( 0,        0.55 + 0.42 * i, -1.46, 0.5,  0.05,  0.05, escalera)]),   // rungs
            .. Serie(4, i =>
            [
                               Cubo( 0,        1.9 + i,         -1.9,  0.64, 0.05,  0.05, escalera),     // front of the cage
                .. Par(s =>   [Cubo( 0.31 * s, 1.9 + i,         -1.68, 0.05, 0.05,  0.48, escalera)]),   // its sides
            ]),
                               Cubo(-1.52,     3.15,             0,    0.17, 6.3,   0.17, canio),        // filling pipe: riser
                               Cubo(-0.95,     6.3,              0,    1.3,  0.17,  0.17, canio),        // arm
                               Cubo(-0.36,     6.12,             0,    0.17, 0.5,   0.17, canio),        // drop
            .. Serie(3, i =>  [Cubo(-1.4,      1.2 + 1.7 * i,    0,    0.34, 0.1,   0.24, escalera)]),   // its brackets
        ]), MatVC());
        raiz.Tragable("Silo");
    }

    // ── water tower ─────────────────────────────────────────────────────────
    static void TanqueDeBloques(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("TanqueAgua", padre, pos);
        Color blanco = Color.White;   // the materials paint it
        Material acero = MatAtlasTinte(ACERO_CLARO), liso = Fabrica.Lit(ACERO_CLARO), celeste = MatAtlasTinte(new(0.35f, 0.62f, 0.75f));
        PiezaDeProp(raiz, "PatasT", "tanque_torre_t5", sombra: true, b =>
        {
            TorreCalada(b, pie: 1.12f, tope: 0.96f, alto: 4.6f, ala: 0.26f, esp: 0.08f,
                anillos: [1.4f, 3f, 4.5f], viga: 0.09f, sobra: 0.2f, cruz: 0.06f);
            b.Poner(
            [
                //                     Cubo: x          y     z          width     height depth
                //                     Palo: x          y     z          to x      to y   to z      thickness
                                        Cubo(0,         2.3,  0,         0.14,     4.6,   0.14,     blanco),           // pipe
                Sup(Celda.Chapa),       Cubo(0,         4.58, 0,         2.3,      0.12,  2.3,      blanco),           // platform
                Sup(Celda.Lisa),
                .. Par(sx => Par(sz => [Palo(0.96 * sx, 3.95, 0.96 * sz, 1.2 * sx, 4.52,  1.2 * sz, 0.1, blanco)])),   // brackets
            ]);
        }, acero);
        PiezaDeProp(raiz, "Tanque", "tanque_cuba_t5", sombra: true, b => b.Poner(
            Sup(Celda.Chapa), Prisma(12, V(0, 4.6, 0), alto: 1.4, radio: 1.5, radioArriba: 1.5, blanco, fase: 0)), celeste);
        PiezaDeProp(raiz, "ArosT", "tanque_aros", sombra: false, b => b.Poner(
            Serie(3, i => [Prisma(12, V(0, 4.64 + 0.6 * i, 0), alto: 0.13, radio: 1.56, radioArriba: 1.56, blanco, fase: 0)])), liso);
        PiezaDeProp(raiz, "TapaT", "tanque_tapa_t5", sombra: true, b => b.Poner(
        [
            //                             x  y     z   height radius top
            Sup(Celda.Chapa), Prisma(12, V(0, 6,    0), 0.95,  1.62,  0.2,  blanco, fase: 0),   // cone
            Sup(Celda.Lisa),   Prisma(8, V(0, 6.95, 0), 0.22,  0.22,  0.22, blanco, fase: 0),   // vent
        ]), acero);
        PiezaDeProp(raiz, "EscaleraT", "tanque_escalera", sombra: false, b => b.Poner(
        [
            //                      x         y               z     width height depth
            .. Par(s =>       [Cubo(0.22 * s, 3.25,          -1.68, 0.06, 6.1,   0.06, blanco)]),   // rails of the ladder
            .. Serie(15, i => [Cubo(0,        0.5 + 0.4 * i, -1.68, 0.5,  0.05,  0.05, blanco)]),   // rungs
                               Cubo(0,        1.4,           -1.4,  0.06, 0.06,  0.6,  blanco),     // lower stand-off
                               Cubo(0,        3,             -1.4,  0.06, 0.06,  0.6,  blanco),     // upper stand-off
            .. Serie(3, i =>
            [
                               Cubo(0,        2.6 + 1.1 * i, -2.05, 0.62, 0.05,  0.05, blanco),     // front of the cage
                .. Par(s =>   [Cubo(0.3 * s,  2.6 + 1.1 * i, -1.87, 0.05, 0.05,  0.4,  blanco)]),   // its sides
            ]),
        ]), liso);
        raiz.Tragable("TanqueAgua");
    }

    // ── windmill ────────────────────────────────────────────────────────────
    static void MolinoDeBloques(Node padre, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Molino", padre, pos);
        Color blanco = Color.White, acero = Rgb(0.62, 0.64, 0.68), pileta = Rgb(0.55, 0.57, 0.6);
        Material torre = Fabrica.Lit(acero);
        PiezaDeProp(raiz, "TorreM", "molino_torre", sombra: true, b =>
        {
            TorreCalada(b, pie: 0.95f, tope: 0.32f, alto: 6.3f, ala: 0.19f, esp: 0.06f,
                anillos: [0f, 1.7f, 3.5f, 5.3f], viga: 0.08f, sobra: 0.14f, cruz: 0.055f);
            b.Poner(
            [
                //   x  y    z  width height depth
                Cubo(0, 6.3, 0, 1.1,  0.1,   1.1,  blanco),   // platform
                Cubo(0, 3.4, 0, 0.07, 6.2,   0.07, blanco),   // pump rod
            ]);
        }, torre);
        PiezaDeProp(raiz, "BebederoM", "molino_bebedero_t9", sombra: false, b => b.Poner(
        [
            //                        x  y     z        width height depth
            Sup(Celda.Hormigon), Cubo(0, 0.21, 0,       1.5,  0.42,  0.62, pileta),                 // trough
            Sup(Celda.Lisa),     Cubo(0, 0.38, 0,       1.36, 0.1,   0.48, Rgb(0.36, 0.64, 0.8)),   // water
            .. Par(s =>         [Cubo(0, 0.43, 0.3 * s, 1.56, 0.09,  0.09, pileta)]),               // rims
        ]));

        Node cabeza = Fabrica.Vacio("CabezaM", raiz, new(0f, 6.75f, 0f), 250f);
        cabeza.Bloque("CuelloM", torre, 0, 0, 0.05, 0.5, 0.5, 0.9, sombra: true);
        Mesh rueda = MallaBloques("molino_rueda_t5", ArmarRuedaDeMolino);
        Node aspa = PiezaBloques("Aspa", cabeza, new(0f, 0.05f, 0.62f), new(75f, 0f, 0f), rueda, MatAtlasTinte(new(0.8f, 0.82f, 0.86f)), sombra: true);
        aspa.Add<GiroSimple>().velocidad = 50f;
        PiezaDeProp(cabeza, "ColaM", "molino_cola_t5", sombra: false, b => b.Poner(
        [
            //                     x  y      z     width height depth
                              Cubo(0, 0,    -0.95, 0.08, 0.08,  1.7,  acero),                   // boom
            Sup(Celda.Chapa), Cubo(0, 0.12, -1.55, 0.06, 1.2,   1.3,  Rgb(0.95, 0.94, 0.89)),   // vane
            Sup(Celda.Lisa),  Cubo(0, 0.12, -1.55, 0.09, 0.24,  1.1,  Rgb(0.86, 0.26, 0.22)),   // stripe, wider than the boom
        ]));
        raiz.Tragable("Molino");
    }

    /// <summary>It lies flat around the y axis, because that is the one that spins.</summary>
    static void ArmarRuedaDeMolino(Bloques b)
    {
        const int ASPAS = 16;
        const float ENTRE = 360f / ASPAS, CALADO = 28f;   // degrees: from blade to blade, and about a blade's own length
        b.Tile(Celda.Chapa);
        for (int i = 0; i < ASPAS; i++)
        {
            Quaternion giro = Turn.Yaw(-ENTRE * i);
            b.Caja(giro.Apply(new Vector3(1.235f, 0f, 0f)), giro * Turn.Euler(CALADO, 0f, 0f), new(1.63f, 0.05f, 0.4f), Color.White);
        }
        b.TileOff();
        for (int i = 0; i < ASPAS; i++) b.Barra(Llanta(i), Llanta(i + 1), 0.06f, Color.White);
        b.Poner(Prisma(8, V(0, -0.12, 0), alto: 0.24, radio: 0.3, radioArriba: 0.3, Color.White, fase: 0));   // hub

        static Vector3 Llanta(int i) => Turn.Yaw(-ENTRE * i).Apply(new Vector3(2.07f, 0f, 0f));
    }

    // ── barn: the ridge runs along x, the door looks to -z ──────────────────
    static readonly Color[] PAREDES_GRANERO = [new(0.72f, 0.26f, 0.21f), new(0.62f, 0.24f, 0.2f), new(0.48f, 0.34f, 0.26f)];

    static void GraneroDeBloques(Node padre, Vector3 pos, float rotY, int semilla)
    {
        int v = Calc.Abs(semilla) % PAREDES_GRANERO.Length;
        Color rojo = PAREDES_GRANERO[v], blanco = new(0.94f, 0.93f, 0.88f), techo = new(0.38f, 0.36f, 0.38f);
        Color puerta = new(0.42f, 0.28f, 0.2f), hierro = new(0.52f, 0.54f, 0.58f);
        Node raiz = Fabrica.Vacio("Granero", padre, pos, rotY);

        PiezaDeProp(raiz, "CuerpoGr", "granero_cuerpo_t3b_" + v, sombra: true, b => b.Poner(
        [
            //                           x          y     z          width height depth
            Sup(Celda.Tablas),      Cubo(0,         2.2,  0,         7.4,  4.4,   5.6,  rojo),        // body
            .. Par(s =>
            [
                                    Cubo(3.62 * s,  4.7,  0,         0.16, 0.62,  4.5,  rojo),        // steps of a gable: they end inside the roof
                                    Cubo(3.62 * s,  5.3,  0,         0.16, 0.62,  3.5,  rojo),
                                    Cubo(3.62 * s,  5.9,  0,         0.16, 0.6,   2.45, rojo),
                                    Cubo(3.62 * s,  6.34, 0,         0.16, 0.34,  1.3,  rojo),
                                    Cubo(3.62 * s,  6.58, 0,         0.16, 0.16,  0.7,  rojo),
            ]),
            Sup(Celda.Lisa),
            .. Par(sx => Par(sz => [Cubo(3.66 * sx, 2.2,  2.76 * sz, 0.22, 4.4,   0.22, blanco)])),   // corner posts
                                    Cubo(0,         0.14, 0,         7.5,  0.28,  5.7,  blanco),      // base band
                                    Cubo(0,         4.34, 0,         7.5,  0.2,   5.7,  blanco),      // eave band
        ]));
        PiezaDeProp(raiz, "TechoGr", "granero_techo_t7_" + v, sombra: true, b => b.Poner(
        [
            //                    x  y     z         width height depth
            Sup(Celda.Tejuelas),
            .. Par(s =>
            [
                             Cubo(0, 5.15, 2.05 * s, 7.6,  0.34,  2.3,  techo, gx: 52 * s),   // lower slope
                             Cubo(0, 6.35, 0.85 * s, 7.6,  0.32,  2.1,  techo, gx: 22 * s),   // upper slope
            ]),
            Sup(Celda.Lisa), Cubo(0, 6.72, 0,        7.7,  0.22,  0.34, techo),               // ridge
        ]));
        PiezaDeProp(raiz, "DetalleGr", "granero_detalle_" + v, sombra: true, b => b.Poner(
        [
            //                x         y      z     width height depth
                         Cubo(0,        1.55, -2.83, 3.3,  3.1,   0.1,  blanco),                  // door frame
                         Cubo(0,        1.5,  -2.88, 3,    2.9,   0.08, puerta),                  // door
                         Cubo(0,        1.5,  -2.93, 0.14, 2.9,   0.06, blanco),                  // mullion
            .. Par(s => [Cubo(0.78 * s, 1.5,  -2.93, 0.13, 3.3,   0.06, blanco, gz: -28 * s)]),   // braces, from corner to corner of a leaf
                         Cubo(0,        3.22, -2.9,  3.8,  0.12,  0.1,  hierro),                  // lintel
                         Cubo(0,        5.05, -2.6,  1.2,  1,     0.14, blanco),                  // frame of the loft door
                         Cubo(0,        5.05, -2.66, 0.96, 0.8,   0.1,  puerta),                  // loft door
                         Cubo(0,        4.58, -2.9,  1,    0.16,  0.42, Rgb(0.86, 0.72, 0.34)),   // hay ledge
                         Cubo(0,        6.05, -3.05, 0.18, 0.18,  0.8,  puerta),                  // hoist beam
                         Cubo(2.4,      7.1,   0,    0.07, 0.62,  0.07, hierro),                  // weather vane
                         Cubo(2.4,      7.48,  0,    0.62, 0.06,  0.06, hierro),                  // its arms
                         Cubo(2.4,      7.48,  0,    0.06, 0.06,  0.62, hierro),
        ]));
        raiz.Tragable("Granero");
        Obstruir(raiz, alto: 7f, radio: 4.2f);
    }
}

/*
 * Assembles a shop from one mesh of coloured boxes and a separate glowing window.
 * ComercioDeBloques draws a wall colour and an accent colour from the seed, and Local lists the
 * boxes for that pair. The pair also names the mesh, so the look of the body depends on nothing
 * else.
 */
using static Kuvra.Trozo;

namespace Kuvra;

public static partial class DecoUrbana
{
    static readonly Color[] FRENTES = [new(0.95f, 0.86f, 0.7f), new(0.78f, 0.86f, 0.88f), new(0.93f, 0.72f, 0.62f), new(0.8f, 0.86f, 0.7f)];

    /// <summary>A shop of boxes: lit window, striped awning, a sign above it. Its front is +z.</summary>
    static void ComercioDeBloques(Node padre, Vector3 pos, float rotY, int semilla)
    {
        var r = new Az(semilla);
        // The indices are kept, not just the colours, because they go into the mesh name below.
        // Swapping the two draws would change the shops of existing seeds.
        int frente = r.Ent(0, FRENTES.Length), vivo = r.Ent(0, VIVOS.Length);
        Color pared = FRENTES[frente], color = VIVOS[vivo];
        Node raiz = Fabrica.Vacio("Comercio", padre, pos, rotY);
        // The name must hold everything that Local varies by. A further random detail needs its
        // place in it, or different shops would share a name.
        Mesh cuerpo = GeneradorPueblo.MallaBloques($"comercio_t4_5_{frente}_{vivo}", b => b.Poner(Local(pared, color)));
        GeneradorPueblo.PiezaBloques("CuerpoCom", raiz, Vector3.Zero, Vector3.Zero, cuerpo, Fabrica.MatAtlas(), sombra: true);
        Material luz = Fabrica.Emisivo(GeneradorPueblo.colVentana, GeneradorPueblo.colVentana, 1.3f);
        // The pane glows, so it needs its own material and stays out of the atlas mesh. Its front
        // lies at z 2.19, ahead of the frame's at 2.16, and 0.13 of the frame shows on each side.
        raiz.Bloque("Vidriera", luz, -0.75, 1.45, 2.15, 2.44, 1.64, 0.08);
        raiz.Tragable("Kiosco");
    }

    /// <summary>
    /// Order matters: a Sup entry holds for the boxes after it until the next Sup, so a row moved
    /// elsewhere can change its surface. The walls are centred at 1.9 and 3.8 high, which puts
    /// their foot at y 0.
    /// </summary>
    static Trozo[] Local(Color pared, Color color)
    {
        // The plinth in this darker tone is 0.14 wider and deeper than the walls, so it stands out
        // 0.07 all round and its faces don't coincide with theirs.
        Color zocalo = GeneradorPueblo.Tono(pared, 0.7f);
        return
        [
            //                         x                y      z     width height depth
            Sup(Celda.Revoque),  Cubo( 0,               1.9,   0,    4.6,  3.8,   4.2,  pared),                 // walls
            Sup(Celda.Sillares), Cubo( 0,               0.22,  0,    4.74, 0.44,  4.34, zocalo),                // plinth
            Sup(Celda.Lisa),     Cubo( 0,               3.84,  0,    4.8,  0.2,   4.4,  BLANCO),                // cornice
                                 Cubo( 0,               4.2,   2.05, 4.7,  0.6,   0.24, pared),                 // front parapet
                                 Cubo( 0,               4.54,  2.05, 4.84, 0.12,  0.34, BLANCO),                // its coping
            Sup(Celda.Chapa),    Cubo( 0,               3.98, -0.05, 4.4,  0.1,   4,    METAL_CLARO),           // roof
            Sup(Celda.Lisa),
            .. Par(s =>         [Cubo( 2.2 * s,         4.1,  -0.1,  0.2,  0.4,   4.1,  pared)]),               // side parapets
                                 Cubo( 0,               4.1,  -2.05, 4.6,  0.4,   0.2,  pared),                 // back parapet
                                 Cubo(-0.75,            1.45,  2.12, 2.7,  1.9,   0.08, BLANCO),                // shop window's frame
                                 Cubo( 1.45,            1.2,   2.12, 1.2,  2.4,   0.08, BLANCO),                // door frame
            Sup(Celda.Puerta),   Cubo( 1.45,            1.14,  2.17, 0.96, 2.2,   0.08, color),                 // door
            Sup(Celda.Lisa),     Cubo( 0,               3.22,  2.18, 4.2,  0.62,  0.16, color),                 // sign
            .. Serie(5, i =>    [Cubo( 0.6 * i - 1.2,   3.22,  2.28, 0.34, 0.3,   0.06, BLANCO)]),              // its letters
            .. Serie(7, i =>
            [
                                 Cubo( 0.62 * i - 1.86, 2.66,  2.6,  0.62, 0.1,   1.05, Raya(i), gx: 22),       // stripe of the awning
                                 Cubo( 0.62 * i - 1.86, 2.36,  3.07, 0.62, 0.22,  0.06, Raya(i)),               // its valance
            ]),
                                 Cubo(-1.3,             4.35, -0.9,  0.9,  0.6,   0.7,  METAL_CLARO),           // air conditioner
                                 Cubo(-1.3,             4.35, -0.52, 0.7,  0.42,  0.06, METAL),                 // its grille
            .. Par(s =>
            [
                                 Cubo( 2.32 * s,        2,    -0.4,  0.08, 1.1,   1.3,  BLANCO),                // side window's frame
                                 Cubo( 2.35 * s,        2,    -0.4,  0.08, 0.9,   1.1,  Rgb(0.62, 0.8, 0.9)),   // its pane
            ]),
        ];

        // A stripe and its valance pass the same i and so match in colour. Seven pieces 0.62 wide,
        // centred from -1.86 to 1.86, meet without gaps.
        Color Raya(int i) => GeneradorPueblo.Alterno(i, color, BLANCO);
    }
}

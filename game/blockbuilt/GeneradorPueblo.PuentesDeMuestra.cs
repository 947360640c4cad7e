using static Kuvra.Trozo;

namespace Kuvra;

// More scenery for the block-built belt. No town uses it; the contact sheet shows it.
public static partial class GeneradorPueblo
{
    /// <summary>A frame of rough stones around a tunnel mouth.</summary>
    public static Mesh MallaRocasTunel(float largo, float semi) =>
        MallaBloques($"marco_tunel_v3_{Calc.Round(4f * largo)}_{Calc.Round(4f * semi)}", b => b.Poner(MarcoDeRocas(largo - 0.55, semi)));

    static Trozo[] MarcoDeRocas(double x, double semi)
    {
        double z = semi + 0.7;
        Color grieta = Paleta.Oscuro(Paleta.Mix(Paleta.Naranja, Paleta.Crema, 0.4f), 0.55f), pasto = Paleta.Claro(Paleta.Menta, 0.1f);
        Trozo Apilada(int c, int j) => Cubo(x + 0.16 * (j & 1), 0.5 + j, c * z, 1.1, 1.02, 1.2, PiedraTono((c + 1) / 2 + j));
        static Color Mata(double u) => Verdor(0.3f + 0.1f * (float)u);
        return
        [
            //       x         y              z                   width height depth
            .. Par(c =>
            [
                .. Serie(5, j => [Apilada(c, j)]),
                Cubo(x + 0.2,  5.2,           c * (z - 0.5),      1,    1.1,   1.2,         PiedraTono(5 + c), gx: -20 * c),   // leaning stone
                Cubo(x + 0.2,  5.55,          c * (z - 1.6),      1,    0.95,  1.3,         PiedraTono(8 + c), gx: -10 * c),   // the next one
                Cubo(x - 0.6,  1.2,           c * (z - 0.1),      0.12, 0.9,   0.7,         PiedraTono(2)),                    // lower plate
                Cubo(x - 0.6,  3.1,           c * (z + 0.1),      0.12, 0.6,   0.5,         PiedraTono(1)),                    // upper plate
            ]),
                Cubo(x,        5.15,          0,                  1.2,  1.1,   0.9,         PiedraTono(11)),                   // keystone
            .. Cada([-0.5, 0.1, 0.6], u =>
            [
                Cubo(x - 0.62, 4.9 + 0.2 * u, 1.8 * u * semi / 2, 0.14, 0.3,   0.5,         grieta),                           // dark piece
            ]),
                Cubo(x + 0.3,  6.15,          0,                  1.7,  0.5,   2 * z + 1.3, PiedraTono(3)),                    // cap
                Cubo(x + 0.3,  6.62,          0,                  1.9,  0.44,  2 * z + 1.6, pasto),                            // grass
            .. Cada([-0.7, 0.1, 0.8], u =>
            [
                Cubo(x - 0.3,  6.98,          u * semi,           0.5,  0.34,  0.5,         Mata(u), gy: 30 * u),              // tuft
            ]),
        ];
    }

    /// <summary>A wooden trestle for a train, from -largo to largo along x; the sleepers lie at height 0.</summary>
    public static Mesh MallaPuenteTren(float largo) => MallaBloques("puente_tren2_" + Calc.Round(largo), b =>
    {
        Color media = new(0.82f, 0.6f, 0.35f), oscura = new(0.74f, 0.52f, 0.3f), clara = new(0.87f, 0.66f, 0.41f);
        Color[] maderas = [media, oscura, clara];
        b.Tile(Celda.Tablas);
        for (int i = 0, azar = 13; i * 0.85 < 2 * largo; i++, azar = unchecked(azar + 7919))   // no two planks lie alike
        {
            double y = (Pos(azar) % 3 - 1) * 0.025 - 0.13, ancho = 0.62 + 0.04 * (Pos(azar) % 5), giro = (Pos(azar >> 2) % 5 - 2) * 1.1;
            b.Poner(Cubo(i * 0.85 - largo, y, 0, ancho, 0.12, 3.4, maderas[i % 3], gy: giro));
        }
        b.Poner(
        [
            //                                         x   y     z         width      height depth
            .. Cada([-1.1, 0, 1.1], z =>         [Cubo(0, -0.4,  z,        2 * largo, 0.4,   0.3,  oscura)]),   // stringers
            Sup(Celda.Lisa),
            .. CadaTanto(-largo, 1.7, largo, x => Cubo(x,  0.02, 0,        0.55,      0.14,  2.7,  oscura)),    // sleepers
            .. Par(c =>                          [Cubo(0,  0.16, 0.85 * c, 2 * largo, 0.16,  0.14, RIEL)]),     // rails
        ]);
        for (double x = 3 - largo; x < largo - 1; x += 5)
            b.Poner(
            [
                //    Cubo: x         y     z        width     height  depth
                //    Palo: x         y     z        to x      to y    to z     thickness
                       Cubo(x,       -0.75, 0,       0.4,      0.32,   3.4,     media),         // cap of a bent
                       Cubo(x,       -3,    0,       0.26,     0.22,   4,       oscura),        // its tie
                .. Par(c =>
                [
                       Palo(x,       -0.7,  1.1 * c, x,       -5.6,    2.2 * c, 0.34, media),   // raked leg
                       Palo(x - 0.2, -0.9,  1.2 * c, x - 0.2, -5,     -2 * c,   0.16, clara),   // brace
                ]),
            ]);
        b.Poner(
        [
            //                              x                             y              z  width  height depth
            Sup(Celda.Sillares),
            .. Par(c => Serie(3, k => [Cubo(c * (largo + 0.9 + 0.5 * k), -1.4 - 1.6 * k, 0, 2 + k, 1.6,   4.2 + 0.5 * k, uHormigon)])),   // abutments
        ]);
    });
}

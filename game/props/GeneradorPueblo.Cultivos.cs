/*
 * Builds field meshes of maize and sunflowers, one per variant, by running over rows and plants
 * and adding a few boxes for each. One whole number per plant, mixed from row, column and variant,
 * sets its shift and height through different remainders, so a variant comes out the same each
 * time.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// Rows of maize and sunflowers.
public static partial class GeneradorPueblo
{
    public static Mesh MallaMaiz(int variante) => MallaBloques("maiz_v1_" + variante, b => b.Poner(Serie(5, i => Serie(7, j =>
    {
        // For i = 1, j = 2, variant 0, c is 45: no shift, so x -2 and z -2.6, and a height of 1.35
        // + 0.12 = 1.47.
        int c = 31 * i + 7 * j + 13 * variante;
        double x = 2 * j - 6 + c % 5 * 0.12, z = 2.6 * i - 5.2 + c % 3 * 0.15, h = 1.35 + c % 4 * 0.12;
        Color tallo = Rgb(0.3, 0.56, 0.26), hoja = Rgb(0.4, 0.68, 0.3), grano = Rgb(0.96, 0.82, 0.3);
        // One remainder in three leaves the plant without an ear; 45 is such a case.
        Trozo[] mazorca = c % 3 == 0 ? [] : [Cubo(x + 0.1, 0.55 * h, z - 0.06, 0.12, 0.3, 0.12, grano)];
        return
        [
            //   x         y         z         width height depth
            Cubo(x,        h / 2,    z,        0.09, h,     0.09, tallo),                // stalk
            Cubo(x + 0.16, 0.45 * h, z,        0.42, 0.06,  0.1,  hoja, gz: -38),        // lower leaf
            Cubo(x - 0.15, 0.62 * h, z + 0.02, 0.38, 0.06,  0.1,  hoja, gz: 34),         // upper leaf
            .. mazorca,                                                                  // ear
            Cubo(x,        h + 0.1,  z,        0.06, 0.22,  0.06, Tono(grano, 0.85f)),   // tassel
        ];
    }))));

    /// <summary>All heads face -z.</summary>
    public static Mesh MallaGirasol(int variante) => MallaBloques("girasol_v1_" + variante, b => b.Poner(Serie(4, i => Serie(6, j =>
    {
        int a = 17 * i + 11 * j + 29 * variante;
        double x = 2.3 * j - 5.5 + a % 5 * 0.14, z = 3.1 * i - 4.8 + a % 3 * 0.16, h = 1.05 + a % 4 * 0.14;
        // The disc's front is 0.04 m before the head's, so it shows from -z only.
        return
        [
            //   x         y         z          width height depth
            Cubo(x,        h / 2,    z,         0.08, h,     0.08, Rgb(0.32, 0.58, 0.28)),           // stalk
            Cubo(x + 0.14, 0.42 * h, z,         0.34, 0.06,  0.1,  Rgb(0.42, 0.7, 0.32), gz: -30),   // leaf
            Cubo(x,        h + 0.16, z + 0.02,  0.4,  0.4,   0.1,  Rgb(0.99, 0.8, 0.16)),            // flower head
            Cubo(x,        h + 0.16, z - 0.045, 0.22, 0.22,  0.05, Rgb(0.42, 0.28, 0.14)),           // seed disc
        ];
    }))));
}

/*
 * Sets up a tower crane from one seed, which settles paint, height, starting heading and direction
 * of turn. GruaDeBloques puts the tower mesh on a root node and hangs a second node at the top, so
 * that GiroSimple can swing the jib while the tower stands still. The rows of both meshes come as
 * arrays of Trozo, written in the space of their own node. Posts, braces and the height of the
 * turning node follow from SECCION_GRUA and pisos, and have to keep agreeing.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// The tower crane of the block-built town: a lattice tower in one of three heights, and a jib that turns.
public static partial class GeneradorPueblo
{
    const double SECCION_GRUA = 1.45;   // metres of tower
    const float GIRO_PLUMA = 4.5f;      // degrees a second

    static readonly Color[] PINTURAS_GRUA = [new(0.95f, 0.72f, 0.12f), new(0.85f, 0.25f, 0.18f), new(0.25f, 0.45f, 0.8f)];

    /// <summary>A crane's paint, and what the weather makes of it.</summary>
    sealed record PinturaGrua(Color Pintura)
    {
        public Color Oxido => new(0.48f, 0.28f, 0.15f);
        public Color Acero => new(0.35f, 0.36f, 0.4f);
        /// <summary>
        /// Paint moved 45 percent of the way to rust: the yellow (0.95, 0.72, 0.12) becomes about
        /// (0.74, 0.52, 0.13).
        /// </summary>
        public Color Comida => Color.Lerp(Pintura, Oxido, 0.45f);
        public Color Oscuro => Tono(Pintura, 0.55f);
    }

    static void GruaDeBloques(Node padre, Vector3 pos, int semilla)
    {
        // The height is taken from semilla / 7 so that it doesn't go in step with the paint, and
        // pisos comes out as 6, 8 or 10. Seed 38 gives paint 2 and porte 5 % 3 = 2, so 10
        // sections.
        int color = Calc.Abs(semilla) % 3, porte = Calc.Abs(semilla / 7) % 3, pisos = 2 * porte + 6;
        var p = new PinturaGrua(PINTURAS_GRUA[color]);
        Node raiz = Fabrica.Vacio("GruaTorre", padre, pos);
        // The key names color and porte, which fix everything TorreDeGrua is given. Another input
        // to those rows would have to go into the key as well, or two different towers would share
        // a name.
        PiezaDeProp(raiz, "TorreGr", $"grua_torre_v3_{color}_{porte}", sombra: true, b => b.Poner(TorreDeGrua(p, color, pisos)));
        // The posts end at 1 + 1.45 * pisos, 0.25 above this pivot, so tower and jib overlap: 9.7
        // against 9.45 for 6 sections.
        float tope = pisos * (float)SECCION_GRUA + 0.75f;
        // unchecked lets the product of a large seed wrap round, and Repeat folds it into one
        // turn. Seed 38 gives 1786 and starts at 346 degrees.
        Node pluma = Fabrica.Vacio("PlumaGiro", raiz, new(0f, tope, 0f), Calc.Repeat(unchecked(Calc.Abs(semilla) * 47), 360));
        pluma.Add<GiroSimple>().velocidad = (semilla & 1) != 0 ? -GIRO_PLUMA : GIRO_PLUMA;
        PiezaDeProp(pluma, "PlumaGr", "grua_pluma_v3_" + color, sombra: true, b => b.Poner(PlumaDeGrua(p)));

        posGruas.Add(raiz.Position);
        raiz.Tragable("Grua");
        Obstruir(raiz, alto: tope + 2.5f, radio: 1.6f);
    }

    static Trozo[] TorreDeGrua(PinturaGrua p, int color, int pisos)
    {
        // The posts stand on the base, whose top is at 0.6, hence the 0.6 + alto / 2 for their
        // middle. Sleeve and bolt are 0.01 and 0.02 thicker than the post, so they show outside
        // it.
        double alto = pisos * SECCION_GRUA + 0.4;
        return
        [
            //                        x          y               z          width height depth
            Sup(Celda.Hormigon), Cubo(0,         0.3,            0,         2.4,  0.6,   2.4,  Rgb(0.62, 0.6, 0.56)),   // base
            Sup(Celda.Lisa),
            .. Par(sx => Par(sz =>
            [
                                 Cubo(0.55 * sx, 0.6 + alto / 2, 0.55 * sz, 0.15, alto,  0.15, p.Pintura),              // corner post
                                 Cubo(0.55 * sx, 1.05,           0.55 * sz, 0.16, 0.9,   0.16, p.Comida),               // sleeve
                                 Cubo(0.55 * sx, 0.66,           0.55 * sz, 0.17, 0.18,  0.17, p.Oxido),                // bolt
            ])),
            .. Serie(pisos, i => SeccionDeGrua(p, i, gastada: (i + color) % 3 == 0)),
        ];
    }

    /// <summary>The four braces of section i; they slant the other way in the next one.</summary>
    static Trozo[] SeccionDeGrua(PinturaGrua p, int i, bool gastada)
    {
        bool par = (i & 1) == 0;
        // A brace of 1.35 at 38 degrees covers 1.06 across, just under the 1.1 between the middles
        // of the posts. i & 2 flips lado between one even section and the next, so the rust spot
        // jumps to the opposite corner at i = 0, 2, 4.
        double y = 1.3 + SECCION_GRUA * i, sesgo = par ? 38 : -38, lado = (i & 2) == 0 ? -0.55 : 0.55;
        // Wear shows on the front and right braces alone; the caller asks for it in every third
        // section, shifted by the paint's number.
        Color expuesta = gastada ? p.Comida : p.Oscuro;
        Trozo[] cruces =
        [
            //    x     y   z     width height depth
            Cubo( 0,    y, -0.55, 1.35, 0.09,  0.09, expuesta, gz: sesgo),    // front
            Cubo( 0,    y,  0.55, 1.35, 0.09,  0.09, p.Oscuro, gz: -sesgo),   // back
            Cubo(-0.55, y,  0,    0.09, 0.09,  1.35, p.Oscuro, gx: sesgo),    // left
            Cubo( 0.55, y,  0,    0.09, 0.09,  1.35, expuesta, gx: -sesgo),   // right
        ];
        Trozo oxido = Cubo(lado, y + 0.35, -lado, ancho: 0.17, alto: 0.22, fondo: 0.17, p.Oxido);
        return par ? [.. cruces, oxido] : cruces;
    }

    /// <summary>
    /// Written round the turning axis at x 0, z 0, with the jib along +x and the counterweight
    /// behind. A diagonal of 0.85 at 44 degrees rises 0.59, which fills the 0.6 between the chords.
    /// The jib's tie drops from 3.26 at the mast head to 1.04 at x 7.23, the height of the upper
    /// chord. The hook reaches down to -4.7, so it clears the foot of the lowest tower by 4.75.
    /// Worn lengths are 0.01 thicker than the chord they cover.
    /// </summary>
    static Trozo[] PlumaDeGrua(PinturaGrua p) =>
    [
        //                         x                y      z     width height depth
                             Cubo( 0.55,            0.55,  0,    1.5,  1.3,   1.2,   p.Pintura),                                 // cab
                             Cubo( 0.15,            0.95,  0.61, 0.34, 0.4,   0.02,  p.Comida),                                  // worn panels
                             Cubo(-0.1,             0.5,  -0.61, 0.26, 0.55,  0.02,  p.Comida),
                             Cubo( 1.31,            0.62,  0,    0.06, 0.7,   0.9,   Rgb(0.55, 0.75, 0.88)),                     // windscreen
                             Cubo( 5.6,             1.05,  0,    9.4,  0.13,  0.13,  p.Pintura),                                 // jib: upper chord
                             Cubo( 5.6,             0.45,  0,    9.4,  0.13,  0.13,  p.Pintura),                                 // lower chord
                             Cubo( 3.1,             0.45,  0,    1.4,  0.14,  0.14,  p.Comida),                                  // worn lengths
                             Cubo( 8.2,             0.45,  0,    1,    0.14,  0.14,  p.Comida),
                             Cubo( 9.9,             0.75,  0,    0.5,  0.7,   0.15,  p.Oxido),                                   // end plate
        .. Serie(8, i =>    [Cubo( 1.6 + 1.15 * i,  0.75,  0,    0.85, 0.08,  0.08,  p.Oscuro, gz: (i & 1) == 0 ? 44 : -44)]),   // diagonals
                             Cubo(-2.4,             0.85,  0,    3.2,  0.14,  0.9,   p.Pintura),                                 // counter-jib
        Sup(Celda.Hormigon), Cubo(-3.4,             0.35,  0,    1,    1.1,   1.3,   Rgb(0.58, 0.56, 0.52)),                     // counterweight
        Sup(Celda.Lisa),     Cubo( 0,               2.2,   0,    0.16, 2.2,   0.16,  p.Pintura),                                 // mast head
                             Cubo( 3.6,             2.15,  0,    7.6,  0.055, 0.055, p.Acero, gz: -17),                          // tie of the jib
                             Cubo(-1.9,             2.35,  0,    4.2,  0.055, 0.055, p.Acero, gz: 33),                           // tie of the counter-jib
                             Cubo( 7.4,             0.32,  0,    0.5,  0.22,  0.4,   p.Oscuro),                                  // trolley
                             Cubo( 7.4,            -2.1,   0,    0.05, 4.7,   0.05,  p.Acero),                                   // cable
                             Cubo( 7.4,            -4.5,   0,    0.34, 0.4,   0.16,  p.Pintura),                                 // hook
    ];
}

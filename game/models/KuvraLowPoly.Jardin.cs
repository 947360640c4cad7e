/*
 * Makes small outdoor props: a park lantern, a clothesline, a bench and the planters of a front
 * garden. The lantern is handed back as a bare mesh for its caller to place; the others are placed
 * under a parent node here. Lantern, bench and garden get their meshes through Cached, with an
 * Armar method as builder, whereas a clothesline builds its own on each call because the garment
 * colours come from the caller.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// Small things of streets, parks and front gardens.
public static partial class KuvraLowPoly
{
    /// <summary>The cast-iron lantern. Its caller brings the light.</summary>
    public static Mesh ParkLantern() => Cached("farol_fundicion_v1", ArmarFarol);

    static void ArmarFarol(Geometry g)
    {
        Color hierro = Rgb(0.16, 0.21, 0.23), claro = Rgb(0.31, 0.37, 0.38), vidrio = Rgb(0.57, 0.43, 0.22);
        g.Poner(
        [
            Sup(Superficie.Liso),
            //                                  sides  centre / from  size / to             radius
            Tubo(                                  8,  0, 0,    0,    0,    0.17,     0,    0.24,   hierro, radioFin: 0.19),    // foot
            Tubo(                                  8,  0, 0.17, 0,    0,    0.65,     0,    0.14,   hierro, radioFin: 0.08),    // pedestal
            Tubo(                                 10,  0, 0.65, 0,    0,    3.12,     0,    0.075,  hierro, radioFin: 0.055),   // shaft
            .. Cada([0.62, 2.74, 3.07], y => [Tubo(8,  0, y,    0,    0,    y + 0.06, 0,    0.12,   claro)]),                   // collars
            Cubo(                                      0, 3.14, 0,    0.48, 0.075,    0.48,         hierro),                    // lamp floor
        ]);
        // Each turn makes one post and the pane between it and the next. Corner 4 is at 405
        // degrees, the same place as corner 0, so the last pane closes the lamp. The feet stand on
        // the lamp floor at 3.18 and the tops at 3.69 end inside the cap plate, which spans 3.665
        // to 3.735.
        for (int i = 0; i < 4; i++)   // posts and panes lean outwards
        {
            Vector3 pie = Esquina(i, 0.24f, 3.18f), tope = Esquina(i, 0.33f, 3.69f);
            Vector3 pie2 = Esquina(i + 1, 0.24f, 3.18f), tope2 = Esquina(i + 1, 0.33f, 3.69f);
            g.Beam(pie, tope, 0.032f, hierro, sides: 5);
            // Applies to the pane alone. It has to go back to Liso afterwards, or the next post
            // and the cap plate would get the surface of the glass.
            g.Surface = Superficie.Luz;
            g.Tri(pie, pie2, tope2, vidrio);
            g.Tri(pie, tope2, tope, vidrio);
            g.Surface = Superficie.Liso;
        }
        g.Poner(Cubo(0, 3.7, 0,  0.59, 0.07, 0.59,  hierro));   // cap plate
        g.HipRoof(w: 0.65f, d: 0.65f, y: 3.74f, rise: 0.23f, hierro);
        g.Poner(Tubo(6,  0, 3.96, 0,  0, 4.1, 0,  0.045,  claro, radioFin: 0.015));   // finial

        static Vector3 Esquina(int i, float radio, float y)
        {
            float t = (45f + 90f * i) * Calc.RAD;
            return new(radio * Calc.Cos(t), y, radio * Calc.Sin(t));
        }
    }

    /// <summary>A sagging line with three garments; the middle one is a pair of trousers.</summary>
    /// <param name="colors">At least three.</param>
    public static Node Clothesline(Node parent, Vector3 pos, float yaw, Color[] colors)
    {
        Color poste = Rgb(0.39, 0.46, 0.48), soga = Rgb(0.72, 0.68, 0.55), broche = Rgb(0.76, 0.55, 0.30);
        var g = new Geometry { Surface = Superficie.Liso };
        g.Poner(Par(s =>
        [
            // sides  from                   to                    radius
            Tubo( 8,  1.3 * s, 0,     0,     1.3 * s, 1.92, 0,     0.045,  poste),   // post
            Tubo( 6,  1.3 * s, 1.86, -0.35,  1.3 * s, 1.86, 0.35,  0.032,  poste),   // cross arm
        ]));
        // The distance between the posts, 2.6, cut into 16 straight pieces of 0.1625. Neighbouring
        // pieces take their shared end from Caida, so the line has no gaps.
        const float TRAMO = 2.6f / 16f;
        for (int i = 0; i < 16; i++)
        {
            float x = -1.3f + TRAMO * i;
            g.Beam(new(x, Caida(x), 0f), new(x + TRAMO, Caida(x + TRAMO), 0f), 0.012f, soga, sides: 4);
        }
        for (int i = 0; i < 3; i++)
        {
            bool pantalon = i == 1;
            // The garments hang at x -0.82, 0 and 0.82, from the height of the line there. The
            // trousers hang from 1.73 at the middle down to 1.04.
            float x = -0.82f + 0.82f * i, y = Caida(x), abajo = y - (pantalon ? 0.69f : 0.48f);
            // Eight strips of 0.0625 make a garment 0.5 wide. Leaving out strip 3 splits the
            // trousers into two legs, of three and four strips.
            for (int j = 0; j < 8; j++)
                if (!pantalon || j != 3) Pliegue(x - 0.25f + 0.0625f * j, y, abajo, j, colors[i]);
            if (!pantalon) g.Poner(Par(s => [Cubo(x + 0.31 * s, y - 0.13, 0,  0.2, 0.2, 0.045,  colors[i], gz: 24 * s)]));   // sleeves
            g.Poner(Par(s => [Cubo(x + 0.2 * s, y + 0.025, 0,  0.035, 0.09, 0.035,  broche)]));   // pegs
        }
        Node tendedero = Place("Tendedero", parent, pos, g.Finish("RopaConPliegues"));
        tendedero.LocalRotation = Turn.Yaw(yaw);
        return tendedero;

        // A parabola that is 1.86 at the posts, level with the cross arms, and 1.73 in the middle.
        // The 1.69 is 1.3 squared, so it must follow the posts if they move.
        static float Caida(float x) => 1.86f - 0.13f * (1f - x * x / 1.69f);

        // A strip of cloth, seen from both sides; neighbours share the folds.
        void Pliegue(float x, float arriba, float abajo, int j, Color color)
        {
            // The right edge of strip j uses the same sine as the left edge of strip j + 1, and
            // the x values meet too, so the cloth has no seams. The folds are 0.018 deep at the
            // line and 0.088 at the hem, and the hem is shifted 0.025 sideways as if in a breeze.
            float izq = Calc.Sin(1.4f * j), der = Calc.Sin(1.4f * (j + 1));
            Vector3 a = new(x, arriba, 0.018f * izq), b = new(x + 0.0625f, arriba, 0.018f * der);
            Vector3 c = new(x + 0.0875f, abajo, 0.088f * der), d = new(x + 0.025f, abajo, 0.088f * izq);
            color *= 0.95f + 0.05f * izq;
            g.Quad(a, b, c, d, color);
            g.Quad(d, c, b, a, color);
        }
    }

    public static void Bench(Node parent, Vector3 pos, float rotation)
    {
        Mesh malla = Cached("LP_banco_listones", ArmarBanco);
        Node banco = Place("Banco", parent, pos, malla);
        banco.LocalRotation = Turn.Yaw(rotation);
        banco.Tragable("Banco");
    }

    static void ArmarBanco(Geometry g)
    {
        Color madera = Rgb(0.57, 0.42, 0.27);
        // The back is at z -0.29, so with no rotation the sitter faces +z. Slats 0.115 deep at
        // steps of 0.15 leave gaps of 0.035 in the seat.
        g.Poner(
        [
            Sup(Superficie.Madera),
            //                sides  centre / from                         size / to           radius
            .. Serie(4, i => [Cubo(  0, 0.55,            0.15 * i - 0.23,  1.7, 0.085,  0.115,         madera)]),           // seat slats
            .. Serie(3, i => [Cubo(  0, 0.8 + 0.17 * i, -0.29,             1.7, 0.12,   0.075,         madera, gx: -8)]),   // back slats
            Sup(Superficie.Liso),
            .. Cada([-0.61, 0.61], x =>
            [
                Tubo(            6,  x, 0,              -0.24,             x,   0.56,  -0.2,   0.035,  Iron),               // back leg
                Tubo(            6,  x, 0,               0.23,             x,   0.56,   0.2,   0.035,  Iron),               // front leg
                Tubo(            6,  x, 0.48,           -0.29,             x,   1.2,   -0.32,  0.035,  Iron),               // back support
            ]),
        ]);
    }

    /// <summary>Planters and a seat in front of a house; every second garden has a bush besides.</summary>
    public static void Garden(Node parent, int seed)
    {
        int v = seed & 1;
        // The key has to carry v, since the two meshes differ by the bush. The lowest bit is 0 or
        // 1 for negative seeds too, so two keys serve any seed.
        Mesh malla = Cached("LP_garden_v1_" + v, g => ArmarJardin(g, conArbusto: v == 0));
        // Placed at the parent's origin: the distance from the house, such as z 6.25 for the
        // planters, is in the mesh itself.
        Place("JardinParcela", parent, Vector3.Zero, malla).Tragable("Maceta");
    }

    static void ArmarJardin(Geometry g, bool conArbusto)
    {
        g.Poner(
        [
            .. Cada([-2.55, 2.55], x =>
            [
                //               seed, sides  centre                       size / radii
                Cubo(                         x,   0.12, 6.25,             0.78, 0.24, 1.2,   Trim * 0.8f),               // planter
                Cubo(                         x,   0.26, 6.25,             0.64, 0.06, 1.04,  Rgb(0.31, 0.25, 0.18)),     // soil
                .. Serie(3, k => [Copa(k, 5,  x,   0.5,  5.87 + 0.34 * k,  0.33, 0.35, 0.32,  Rgb(0.36, 0.47, 0.24))]),   // shrubs
            ]),
            Cubo(                             1.9, 0.36, 0.8,              1.2,  0.12, 0.44,  Rgb(0.50, 0.37, 0.25)),     // seat
            .. Cada([1.4, 2.4], x => [Cubo(   x,   0.18, 0.8,              0.1,  0.36, 0.35,  Iron)]),                    // its legs
        ]);
        if (conArbusto) g.Poner(Copa(3, 7,  -2, 0.4, 0.8,  0.6, 0.36, 0.42,  Rgb(0.43, 0.54, 0.30)));   // bush
    }
}

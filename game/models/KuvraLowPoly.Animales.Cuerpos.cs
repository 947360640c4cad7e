/*
 * Builds the three meshes that ArmarAnimal assembles into an animal: a torso, a head and a leg
 * that is placed four times. It runs these methods through Cached under a key of kind and variant,
 * so a mesh may depend on nothing but the Cuadrupedo, the variant and the coat colours that follow
 * from them. The torso counts heights from the ground, the head has its origin in the middle of
 * the skull and the leg at the hip. Sup sets the surface for the pieces put after it, so it comes
 * first. Blobs and tubes overlap, which hides their ends.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// The meshes of the animals that are built in code: body, head and one leg, with the front along +x.
public static partial class KuvraLowPoly
{
    /// <summary>
    /// Three overlapping blobs scaled by the half sizes in e.Cuerpo make the trunk, then the switch
    /// adds what belongs to one kind. The mesh is placed at the root's zero, so y is a height above
    /// ground: for the cow 1.02, with the barrel's underside at 1.02 - 0.46 = 0.56.
    /// </summary>
    static void ArmarCuerpo(Geometry g, Cuadrupedo e, int v, Color pelaje, Color oscuro)
    {
        float y = e.Lomo, sx = e.Cuerpo.X, sy = e.Cuerpo.Y, sz = e.Cuerpo.Z;
        g.Poner(
            Sup(Superficie.Liso),
            // seed, sides  centre                         radii
            Copa(   0, 10,  -0.06,      y,             0,  sx,        sy,        sz,         pelaje),            // barrel
            Copa(    1, 9,   0.62 * sx, y + 0.08 * sy, 0,  0.42 * sx, 0.92 * sy, 0.94 * sz,  pelaje),            // chest
            Copa(    2, 9,  -0.66 * sx, y + 0.02 * sy, 0,  0.36 * sx, 0.86 * sy, 0.88 * sz,  pelaje * 0.98f));   // haunch

        switch (e.Tipo)
        {
            case "Vaca":
                g.Poner(Cubo(0, y + 0.62 * sy, 0,  1.5 * sx, 0.5 * sy, 1.2 * sz,  pelaje));   // back
                // Spots need the dark second colour that Pelaje pairs with the light coat of
                // variant 0; any other variant gets a lighter belly instead.
                if (v != 0) g.Poner(Copa(4, 8,  0.05, y - 0.55 * sy, 0,  1.1 * sx, 0.14, 0.8 * sz,  pelaje * 1.12f));   // belly
                else
                    g.Poner(Par(s =>
                    [
                        // seed, sides  centre                           radii
                        Copa(    3, 7,  -0.3,  y + 0.06, 0.92 * s * sz,  0.34, 0.26, 0.09,  oscuro),   // hind spot
                        Copa(    5, 7,   0.34, y - 0.04, 0.9 * s * sz,   0.22, 0.2,  0.08,  oscuro),   // front spot
                    ]));

                // For the cow ubre is 1.02 - 0.437 = 0.583 and cola 1.02 + 0.253 = 1.273.
                double ubre = y - 0.95 * sy, cola = y + 0.55 * sy;
                g.Poner(Copa(1, 7,  -0.36, ubre, 0,  0.24, 0.17, 0.22,  ROSA));   // udder
                // The nested Par mirrors a teat in x and z, which gives four. Each starts 0.1
                // below the udder's centre, inside its radius of 0.17, and ends at 0.2, so the
                // join is hidden and the tip shows.
                g.Poner(Par(i => Par(j => [Teta(-0.36 + 0.08 * j, 0.08 * i)])));
                g.Poner(
                    // seed, sides  centre / from                   radii / to                     radius
                    Tubo(       6,  -0.85 * sx, cola,        0,     -sx - 0.1, cola - 0.55, 0.02,  0.03,  pelaje, radioFin: 0.022),   // tail
                    Copa(    0, 6,  -sx - 0.1,  cola - 0.62, 0.02,   0.06,     0.11,        0.06,         oscuro));                   // its tuft
                Trozo Teta(double x, double z) => Tubo(5,  x, ubre - 0.1, z,  x, ubre - 0.2, z,  0.025,  ROSA, radioFin: 0.02);
                break;
            case "Chancho":
                g.Poner(Copa(3, 9,  0, y - 0.38 * sy, 0,  0.95 * sx, 0.7 * sy, sz,  pelaje * 1.02f));   // belly
                // Eight beams join nine points, and neighbours share a point, so the tail has no
                // gaps.
                for (int k = 0; k < 8; k++) g.Beam(Rulo(k), Rulo(k + 1), 0.02f, ROSA, sides: 5);   // curly tail
                // The angle grows to 6 radians, just short of a full turn, while x moves back
                // 0.012 a step, which draws the circle out into a curl. Subtracting 0.07 makes z 0
                // at k 0, so the tail starts on the midline.
                Vector3 Rulo(int k) => V(-1.02 * sx - 0.02 - 0.012 * k, y + 0.1 + 0.07 * Calc.Sin(0.75f * k), 0.07 * Calc.Cos(0.75f * k) - 0.07);
                break;
            case "Oveja":
                // The tufts advance from -0.85 to 0.91 of sx, while k % 3 - 1 spreads them over
                // three rows across the back.
                for (int k = 0; k < 9; k++)
                {
                    // flanco is read for even k only: 0, 4 and 8 give the +z side, 2 and 6 the -z
                    // side, so the puffs alternate.
                    double x = sx * (0.22 * k - 0.85), flanco = (k % 4 == 0 ? 0.95 : -0.95) * sz;
                    int impar = k & 1;
                    Color lana = pelaje * (1f + 0.04f * impar);
                    g.Poner(Copa(k, 7,  x, y + 0.55 * sy + 0.05 * impar, 0.55 * sz * (k % 3 - 1),  0.2, 0.16, 0.2,  lana));   // fleece
                    if (impar == 0) g.Poner(Copa(k + 3, 6,  x, y - 0.1 * sy, flanco,  0.17, 0.15, 0.12,  pelaje * 0.97f));   // side puff
                }
                g.Poner(Copa(0, 6,  -sx, y + 0.02, 0,  0.07, 0.12, 0.06,  oscuro));   // tail
                break;
            // Of the kinds in CUADRUPEDOS only the dog gets here. A new kind without a case of its
            // own would get its tail and collar.
            default:
                double rabo = y + 0.45 * sy;
                // The tip begins at the tail's end point and with its end radius of 0.03, so the
                // two have to be changed together.
                g.Poner(
                    // seed, sides  centre / from                          radii / to                          radius
                    Copa(    2, 7,   0.55 * sx, y - 0.25 * sy,  0,          0.36 * sx, 0.75 * sy,   0.9 * sz,          pelaje * 1.05f),            // chest
                    Tubo(       6,  -sx,        rabo,           0,         -sx - 0.12, rabo + 0.2,  0,         0.035,  pelaje, radioFin: 0.03),    // tail
                    Tubo(       6,  -sx - 0.12, rabo + 0.2,     0,         -sx - 0.14, rabo + 0.34, 0.03,      0.03,   oscuro, radioFin: 0.018),   // its tip
                    Tubo(       8,   0.78 * sx, y + 0.02,      -0.6 * sz,   0.78 * sx, y + 0.02,    0.6 * sz,  0.05,   Rgb(0.8, 0.2, 0.18)));      // collar
                break;
        }
    }

    /// <summary>
    /// ArmarAnimal puts the origin at the pivot above the chest. The neck runs back from there to
    /// Nuca, whose Y counts downwards: the cow's 0.16 ends 0.16 below the skull's centre.
    /// </summary>
    static void ArmarCabeza(Geometry g, Cuadrupedo e, int v, Color pelaje, Color oscuro)
    {
        // m lies just inside the front of the skull, so a muzzle centred there overlaps it.
        float hx = e.Cabeza.X, hy = e.Cabeza.Y, hz = e.Cabeza.Z, m = 0.9f * hx;
        bool vaca = e.Tipo == "Vaca", oveja = e.Tipo == "Oveja", perro = e.Tipo == "Perrito";
        Color cara = oveja ? oscuro : pelaje, hocico = vaca ? ROSA : oveja ? oscuro * 1.1f : cara * 0.9f;
        g.Poner(
            Sup(Superficie.Liso),
            // seed, sides  centre / from  radii / to               radius
            Tubo(       7,  0, 0, 0,       e.Nuca.X, -e.Nuca.Y, 0,  0.72 * hy,  pelaje, radioFin: 0.85 * hy),   // neck
            Copa(    1, 8,  0, 0, 0,       hx,        hy,       hz,             cara));                         // skull

        if (e.Tipo == "Chancho")
            g.Poner(
            [
                //          seed, sides  centre / from               radii / to                     radius
                Tubo(                8,  0.6 * m,  -0.02, 0,         1.35 * m, -0.03,     0,        0.55 * hy,  pelaje, radioFin: 0.5 * hy),   // snout
                Copa(             0, 8,  1.38 * m, -0.03, 0,         0.025,     0.5 * hy, 0.5 * hy,             ROSA * 0.9f),                  // its disc
                .. Par(s => [Copa(0, 5,  1.4 * m,  -0.02, 0.04 * s,  0.012,     0.022,    0.018,                oscuro * 0.7f)]),              // nostrils
            ]);
        else
            g.Poner(
                // seed, sides  centre               radii
                Copa(    2, 8,  m,        -0.06, 0,  0.62 * hx, 0.52 * hy, 0.78 * hz,  hocico),                       // muzzle
                Copa(    0, 6,  1.55 * m, -0.03, 0,  0.035,     0.03,      0.04,       perro ? OJO : ROSA * 0.8f));   // nose
        if (vaca) g.Poner(Par(s => [Copa(0, 5,  1.45 * m, -0.07, 0.06 * s,  0.012, 0.02, 0.02,  oscuro * 0.6f)]));   // nostrils

        // The skull is no ball: farther out the eyes would float beside it.
        g.Poner(Par(s =>
        [
            // seed, sides  centre                               radii
            Copa(    0, 6,  0.55 * hx, 0.2 * hy, 0.72 * s * hz,  0.03,  0.032, 0.022,  Color.White),   // white of the eye
            Copa(    0, 5,  0.62 * hx, 0.2 * hy, 0.80 * s * hz,  0.016, 0.02,  0.012,  OJO),           // pupil
        ]));
        // The last arm is the sheep's. Factors of hz above 1, for cow and sheep, put the ears'
        // centres outside the skull, so they stick out sideways.
        g.Poner(Par(s =>
        [
            e.Tipo switch
            {
                //          seed, sides  centre                                 radii
                "Perrito" => Copa(2, 5,  -0.15 * hx, 0.35 * hy, 0.95 * s * hz,  0.06, 0.13,  0.035,  oscuro),   // ears
                "Chancho" => Copa(2, 5,  -0.05 * hx, 0.8 * hy,  0.7 * s * hz,   0.09, 0.1,   0.03,   pelaje * 0.92f),
                "Vaca" => Copa(   2, 6,  -0.3 * hx,  0.45 * hy, 1.35 * s * hz,  0.12, 0.05,  0.06,   cara),
                _ => Copa(        2, 5,  -0.25 * hx, 0.45 * hy, 1.15 * s * hz,  0.08, 0.045, 0.045,  oscuro),
            },
        ]));

        if (vaca)
        {
            Color cuerno = Rgb(0.9, 0.86, 0.72);
            // Each horn is two beams that bend at b, where both have the radius 0.028; s mirrors
            // it to the other side.
            for (int s = -1; s <= 1; s += 2)   // horns
            {
                Vector3 a = V(-0.35 * hx, 0.85 * hy, 0.55 * s * hz), b = a + V(-0.02, 0.1, 0.11 * s), c = b + V(0.03, 0.11, 0.03 * s);
                g.Beam(a, b, 0.035f, cuerno, sides: 6, endRadius: 0.028f);
                g.Beam(b, c, 0.028f, cuerno, sides: 6, endRadius: 0.012f);
            }
            // Variant 1 takes a darker shade of its own coat. For the others oscuro is the
            // contrast: dark on the light coat, pale on the dark one.
            g.Poner(Copa(4, 7,  -0.25 * hx, 0.75 * hy, 0,  0.6 * hx, 0.06, 0.7 * hz,  v == 1 ? pelaje * 0.9f : oscuro));   // top patch
        }
        if (oveja) g.Poner(Copa(3, 7,  -0.3 * hx, 0.7 * hy, 0,  0.75 * hx, 0.09, 0.95 * hz,  pelaje));   // fleece cap
    }

    /// <summary>
    /// The hip hangs at height e.Pata, so y = -largo is the ground: for the cow 1.02 - 0.72 * 0.46
    /// = 0.689 below the origin.
    /// </summary>
    static void ArmarPata(Geometry g, Cuadrupedo e, Color color)
    {
        float largo = e.Pata, r = e.RadioPata;
        double cadera = 0.45 * e.Cuerpo.Y;   // inside the round belly
        // Thigh and lower leg meet at half the length with the same radius. The ankle, 0.045 above
        // ground, ends inside the hoof, whose centre height equals its vertical radius, so it just
        // touches the ground.
        g.Poner(
            Sup(Superficie.Liso),
            // seed, sides  centre / from                   radii / to                      radius
            Tubo(       6,  0,           cadera,        0,  0,          -0.5 * largo,   0,  r,         color, radioFin: 0.72 * r),          // thigh
            Tubo(       6,  0,          -0.5 * largo,   0,  e.Pezuna.X,  0.045 - largo, 0,  0.72 * r,  color * 0.95f, radioFin: 0.6 * r),   // lower leg
            Copa(    1, 6,  e.Pezuna.Y,  0.032 - largo, 0,  1.1 * r,     0.032,         r,             PEZUNA));                            // hoof
    }
}

using static Kuvra.Trozo;

namespace Kuvra;

// The cabins that stand for houses in the country. The door side faces +z.
public static partial class KuvraLowPoly
{
    public static Node Cabin(Node parent, Vector3 pos, float rotation, int seed, float scale)
    {
        if (CabaniaBlender(parent, pos, rotation, seed, scale, out Node? go)) return go!;
        int id = seed & 7;
        return PonerCasa(parent, pos, rotation, scale, Cached("LP_cabana_" + id, g => ArmarCabana(g, id)));
    }

    /// <summary>One of eight cabins; every third is alpine, and two of those are all roof.</summary>
    static void ArmarCabana(Geometry g, int id)
    {
        bool alpina = id % 3 == 0, todoTecho = id is 0 or 6, ancha = id == 2, honda = id == 5, cuatroAguas = id == 4;
        float w = ancha ? 4.8f : 4.1f, d = honda ? 4.8f : 4.2f, h = alpina ? 3.3f : 2.6f;
        Color muro = Walls[id % 6], techo = Roofs[id % 6];

        g.Poner(
            Sup(Superficie.Roca),
            Cubo(0, 0.37, 0,  w + 0.15f, 0.74, d + 0.1f,  Rgb(0.67, 0.64, 0.56)),   // stone footing
            Sup(Superficie.Madera));
        if (todoTecho)
        {
            // The roof comes down to the ground floor: walls of full height would stick out of it.
            g.Poner(Cubo(0, 1.525, 0,  w, 1.75, d,  muro));   // walls
            g.Roof(w: w + 1f, d: d + 0.1f, y: 1.6f, rise: 4.1f, muro, techo);
        }
        else
        {
            g.Poner(Cubo(0, h / 2 + 0.65f, 0,  w, h, d,  muro));   // walls
            if (cuatroAguas) g.HipRoof(w: w + 0.9f, d: d + 0.8f, y: h + 0.7f, rise: 1.65f, techo);
            else g.Roof(w: w + 0.9f, d: d + 0.9f, y: h + 0.7f, rise: alpina ? 2.4f : 1.6f, muro, techo);
        }

        float frente = d / 2;
        double poste = w / 2 - 0.22, baranda = frente + 1.18;
        g.Poner(
        [
            Sup(Superficie.Madera),
            //                     centre                                         size
            Cubo(                  0, 0.39,             frente + 0.65f,           w + 0.45f, 0.19, 1.6,   muro * 0.83f),   // porch deck
            .. Serie(3, i => [Cubo(0, 0.11 + 0.095 * i, frente + 1.25 - 0.2 * i,  1.4,       0.18, 0.36,  muro)]),         // steps
        ]);
        g.Poner(Par(s =>
        [
            //                sides  centre / from                              size / to                       radius
            Tubo(                6,  s * poste,            0.5,  frente + 1.1,  s * poste, 2.65, frente + 1.1,  0.085,  muro * 0.7f),      // post
            .. Serie(5, k => [Cubo(  s * (0.9 + 0.23 * k), 0.95, baranda,       0.055,     0.95, 0.06,                  muro * 0.72f)]),   // balusters
            Cubo(                    1.4 * s,              1.44, baranda,       1.1,       0.09, 0.1,                   muro * 0.65f),     // rail
        ]));
        if (!todoTecho) g.Poner(Cubo(0, 2.76, frente + 0.62,  w + 0.45f, 0.14, 1.65,  techo, gx: -10));   // porch roof

        g.Poner(
        [
            Sup(Superficie.Liso),
            //          centre                                                        size
            Cubo(       0,                   1.42,                   frente + 0.05,   0.95, 1.94, 0.14,  muro * 0.55f),                  // door
            Ventana(    0,                   1.7,                    frente + 0.14f,  0.49, 0.65),                                       // its glass
            .. Par(s =>
            [
                Ventana(1.24f * s,           1.8,                    frente + 0.06f,  0.8,  1.03,        postigos: true),                // front window
                Ventana(s * (w / 2 + 0.04f), todoTecho ? 1.5 : 1.8, -0.25,            1.25, 1.02,        yaw: 90 * s, postigos: true),   // side window
                Ventana(1.1f * s,            1.8,                   -0.06f - frente,  0.84, 1.03,        yaw: 180),                      // back window
            ]),
        ]);
        // The gable of an alpine cabin with walls stands out as far as its roof.
        if (alpina && !todoTecho) g.Poner(Ventana(0, 4.9, (d + 0.9f) / 2 + 0.07f,  0.8, 0.9));   // gable window
        else if (todoTecho) g.Poner(Ventana(0, 4.08, frente + 0.07f,  0.8, 0.9));   // gable window

        g.Poner(
            Sup(Superficie.Roca),
            //   centre                size
            Cubo(-1.1, h + 1.2f,  -1,  0.63, 2.2,  0.68,  Rgb(0.60, 0.58, 0.52)),   // chimney
            Cubo(-1.1, h + 2.33f, -1,  0.82, 0.14, 0.88,  Trim));                   // its cap
        if (ancha || honda)
            g.Poner(
                Sup(Superficie.Madera),
                //   centre             size
                Cubo(2.45, 1.18, -0.5,  1.05, 2.05, 2.1,   muro * 0.93f),      // lean-to shed
                Sup(Superficie.Tejado),
                Cubo(2.55, 2.27, -0.5,  1.4,  0.15, 2.35,  techo, gz: -12));   // its roof
    }
}

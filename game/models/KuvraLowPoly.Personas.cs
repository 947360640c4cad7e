/*
 * Puts together a townsperson from one body mesh and four limbs, each limb a node of its own whose
 * origin is the joint it hangs from. Human derives trousers, hair and adornment from the id, gets
 * the meshes through Cached and places them, then adds the walking and character components. The
 * builders work in metres from the ground for the body and from the joint for the limbs, so the
 * joint heights in Human have to match the body's shape.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// The townspeople. They face +z.
public static partial class KuvraLowPoly
{
    /// <summary>
    /// Human reads this by position: legs at 0 and 1, arms at 2 and 3, the side with negative x
    /// first in each pair.
    /// </summary>
    internal static readonly string[] MIEMBROS = ["PiernaIzq", "PiernaDer", "BrazoIzq", "BrazoDer"];

    /// <summary>
    /// Chosen by casting id % 4, so the order counts and a fifth member would need a new divisor.
    /// Id 5 wears the hat; a negative remainder matches no member and adds nothing.
    /// </summary>
    enum Adorno { Ninguno, Sombrero, Mochila, Melena }

    /// <summary>Fills the root of a townsperson. People with the same id, shirt and skin share their meshes.</summary>
    public static void Human(Node root, Color shirt, Color skin, int id)
    {
        Color pantalon = id % 3 == 0 ? Rgb(0.31, 0.38, 0.45) : Rgb(0.30, 0.29, 0.25);
        Color pelo = id % 2 == 0 ? Rgb(0.24, 0.16, 0.10) : Rgb(0.51, 0.35, 0.19);
        // Trousers, hair and adornment follow from the id, so id, shirt and skin cover everything
        // the builders use. Any new input has to join this name, or people would get each other's
        // meshes.
        string clave = $"LP_persona_v2_{id}_{Hex(shirt)}_{Hex(skin)}";

        Place("TorsoCabeza", root, Vector3.Zero, Cached(clave, g => ArmarTorso(g, shirt, skin, pantalon, pelo, (Adorno)(id % 4))));
        Mesh pierna = Cached(clave + "_pierna", g => ArmarPierna(g, pantalon));
        Mesh brazo = Cached(clave + "_brazo", g => ArmarBrazo(g, shirt, skin));
        for (int lado = 0; lado < 2; lado++)
        {
            // -1 for the first side and 1 for the second; the same leg and arm mesh serves both.
            int s = 2 * lado - 1;
            // The shoe reaches 0.41 + 0.055 = 0.465 below the hip, so a hip at 0.46 puts the sole
            // on the ground. A longer leg needs a higher hip.
            Place(MIEMBROS[lado], root, new(0.108f * s, 0.46f, 0f), pierna);
            Place(MIEMBROS[2 + lado], root, new(0.23f * s, 0.8f, 0f), brazo);
        }

        root.Add<KuvraPasoLowPoly>();
        root.Add<PersonaNPC>();
        root.Tragable("Vecino");
    }

    /// <summary>Hangs from the hip.</summary>
    static void ArmarPierna(Geometry g, Color pantalon) => g.Poner(
        Sup(Superficie.Liso),
        // seed, sides  centre / from     radii / to            radius
        Tubo(       6,  0,  0,    0,      0,     -0.22,  0,     0.075,  pantalon, radioFin: 0.065),           // thigh
        Tubo(       6,  0, -0.21, 0,      0,     -0.38,  0.01,  0.065,  pantalon * 0.95f, radioFin: 0.052),   // shin
        Copa(    0, 7,  0, -0.41, 0.045,  0.072,  0.055, 0.115,         Iron * 0.65f));                       // shoe

    /// <summary>Hangs from the shoulder.</summary>
    static void ArmarBrazo(Geometry g, Color shirt, Color skin) => g.Poner(
        Sup(Superficie.Liso),
        // seed, sides  centre / from          radii / to           radius
        Tubo(       7,  0,      0,     0,      0.018, -0.17, 0,     0.075,  shirt, radioFin: 0.061),   // sleeve
        Tubo(       6,  0.018, -0.17,  0,      0.025, -0.33, 0.04,  0.052,  skin, radioFin: 0.04),     // forearm
        Copa(    0, 6,  0.025, -0.365, 0.045,  0.05,   0.06, 0.045,         skin));                    // hand

    static void ArmarTorso(Geometry g, Color remera, Color piel, Color pantalon, Color pelo, Adorno adorno)
    {
        Color clara = Color.Lerp(remera, Color.White, 0.3f), paja = Rgb(0.71, 0.59, 0.36);
        // The parts are separate closed shapes that overlap instead of joining: the neck starts at
        // 0.84, inside a torso that ends at 0.92. Details of the front have positive z, and the
        // buttons, at heights 0.73, 0.66 and 0.59, stand slightly proud of the placket.
        g.Poner(
        [
            Sup(Superficie.Liso),
            //               seed, sides  centre / from                         size / radii / to     radius
            Copa(                  0, 8,   0,         0.67,             0,      0.225, 0.25,  0.135,          remera),           // torso
            .. Par(s => [Tubo(        5,   0.08 * s,  0.86,             0.095,  0,     0.78,  0.145,  0.022,  clara)]),          // collar
            Cubo(                          0,         0.67,             0.136,  0.018, 0.23,  0.014,          clara),            // placket
            Cubo(                         -0.105,     0.73,             0.131,  0.075, 0.067, 0.019,          remera * 0.82f),   // pocket
            .. Serie(3, k => [Copa(k, 5,   0,         0.73 - 0.07 * k,  0.149,  0.012, 0.012, 0.009,          Trim)]),           // buttons
            Tubo(                     7,   0,         0.84,             0,      0,     0.94,  0,      0.075,  piel),             // neck
            Copa(                  0, 8,   0,         1.055,            0,      0.145, 0.18,  0.145,          piel),             // head
            Copa(                  1, 8,   0,         1.16,            -0.025,  0.152, 0.1,   0.143,          pelo),             // hair
            Copa(                  0, 5,   0,         1.04,             0.146,  0.034, 0.047, 0.045,          piel * 0.95f),     // nose
            .. Par(s =>
            [
                Copa(              0, 5,   0.144 * s, 1.052,            0,      0.033, 0.052, 0.037,          piel),             // ear
                Copa(              0, 5,   0.057 * s, 1.092,            0.128,  0.019, 0.022, 0.01,           Iron * 0.5f),      // eye
            ]),
        ]);
        // The hat's crown is wider than the hair and reaches 1.325, above the hair's top at 1.26,
        // so no hair pokes through.
        if (adorno == Adorno.Sombrero)
            g.Poner(
                // seed, sides  centre / from  radii / to         radius
                Copa(    0, 8,  0, 1.23, 0,    0.18, 0.095, 0.18,        paja),    // straw hat
                Tubo(      10,  0, 1.19, 0,    0,    1.21,  0,    0.23,  paja));   // its brim
        // Reaches forward to z = -0.06, well inside the back at -0.135, so no gap shows.
        if (adorno == Adorno.Mochila) g.Poner(Copa(2, 7,  0, 0.69, -0.16,  0.17, 0.22, 0.1,  Rgb(0.53, 0.26, 0.19)));   // backpack
        if (adorno == Adorno.Melena) g.Poner(Copa(1, 7,  0, 1.02, -0.14,  0.12, 0.16, 0.07,  pelo));   // long hair
        // The belt spans about 0.42 to 0.48 and so covers the hips at 0.46, where the legs meet
        // the torso.
        g.Poner(
        [
            //   centre           size
            Cubo(0, 0.45, 0,      0.34,  0.055, 0.21,   pantalon * 0.7f),         // belt
            Cubo(0, 0.45, 0.113,  0.055, 0.038, 0.018,  Rgb(0.65, 0.57, 0.38)),   // buckle
        ]);
    }
}

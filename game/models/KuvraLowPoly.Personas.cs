using static Kuvra.Trozo;

namespace Kuvra;

public static partial class KuvraLowPoly
{
    internal static readonly string[] MIEMBROS = ["PiernaIzq", "PiernaDer", "BrazoIzq", "BrazoDer"];

    internal static string Hex(Color c) => $"{Byte(c.R):X2}{Byte(c.G):X2}{Byte(c.B):X2}";
    static int Byte(float x) => Calc.Round(Calc.Clamp01(x) * 255f);

    /// <summary>Fills the root of a townsperson. People with the same id, shirt and skin share their meshes.</summary>
    public static void Human(Node root, Color shirt, Color skin, int id)
    {
        Color pantalon = id % 3 == 0 ? Rgb(0.31, 0.38, 0.45) : Rgb(0.30, 0.29, 0.25);
        Color pelo = id % 2 == 0 ? Rgb(0.24, 0.16, 0.10) : Rgb(0.51, 0.35, 0.19);
        string clave = $"LP_persona_v2_{id}_{Hex(shirt)}_{Hex(skin)}";

        Place("TorsoCabeza", root, Vector3.Zero, Cached(clave, g => ArmarTorso(g, shirt, skin, pantalon, pelo, id % 4)));
        Mesh pierna = Cached(clave + "_pierna", g => g.Poner(
            Sup(Superficie.Liso),
            Tubo(6, 0, 0, 0, 0, -0.22, 0, 0.075, pantalon, 0.065),
            Tubo(6, 0, -0.21, 0, 0, -0.38, 0.01, 0.065, pantalon * 0.95f, 0.052),
            Copa(0, 7, 0, -0.41, 0.045, 0.072, 0.055, 0.115, Iron * 0.65f)));
        Mesh brazo = Cached(clave + "_brazo", g => g.Poner(
            Sup(Superficie.Liso),
            Tubo(7, 0, 0, 0, 0.018, -0.17, 0, 0.075, shirt, 0.061),
            Tubo(6, 0.018, -0.17, 0, 0.025, -0.33, 0.04, 0.052, skin, 0.04),
            Copa(0, 6, 0.025, -0.365, 0.045, 0.05, 0.06, 0.045, skin)));
        for (int lado = 0; lado < 2; lado++)
        {
            int s = 2 * lado - 1;
            Place(MIEMBROS[lado], root, new(0.108f * s, 0.46f, 0f), pierna);
            Place(MIEMBROS[2 + lado], root, new(0.23f * s, 0.8f, 0f), brazo);
        }

        root.Add<KuvraPasoLowPoly>();
        root.Add<PersonaNPC>();
        root.Tragable("Vecino", 1, 25, esMovil: true);
    }

    static void ArmarTorso(Geometry g, Color remera, Color piel, Color pantalon, Color pelo, int adorno)
    {
        Color clara = Color.Lerp(remera, Color.White, 0.3f), paja = Rgb(0.71, 0.59, 0.36);
        g.Poner(
        [
            Sup(Superficie.Liso),
            Copa(0, 8, 0, 0.67, 0, 0.225, 0.25, 0.135, remera),
            .. Par(s => [Tubo(5, 0.08 * s, 0.86, 0.095, 0, 0.78, 0.145, 0.022, clara)]),
            Cubo(0, 0.67, 0.136, 0.018, 0.23, 0.014, clara),
            Cubo(-0.105, 0.73, 0.131, 0.075, 0.067, 0.019, remera * 0.82f),
            .. Serie(3, k => [Copa(k, 5, 0, 0.73 - 0.07 * k, 0.149, 0.012, 0.012, 0.009, Trim)]),
            Tubo(7, 0, 0.84, 0, 0, 0.94, 0, 0.075, piel),
            Copa(0, 8, 0, 1.055, 0, 0.145, 0.18, 0.145, piel),
            Copa(1, 8, 0, 1.16, -0.025, 0.152, 0.1, 0.143, pelo),
            Copa(0, 5, 0, 1.04, 0.146, 0.034, 0.047, 0.045, piel * 0.95f),
            .. Par(s =>
            [
                Copa(0, 5, 0.144 * s, 1.052, 0, 0.033, 0.052, 0.037, piel),
                Copa(0, 5, 0.057 * s, 1.092, 0.128, 0.019, 0.022, 0.01, Iron * 0.5f),
            ]),
            .. adorno switch
            {
                1 => [Copa(0, 8, 0, 1.23, 0, 0.18, 0.095, 0.18, paja), Tubo(10, 0, 1.19, 0, 0, 1.21, 0, 0.23, paja)],   // straw hat
                2 => [Copa(2, 7, 0, 0.69, -0.16, 0.17, 0.22, 0.1, Rgb(0.53, 0.26, 0.19))],                              // backpack
                3 => [Copa(1, 7, 0, 1.02, -0.14, 0.12, 0.16, 0.07, pelo)],                                              // long hair
                _ => (Trozo[])[],
            },
            Cubo(0, 0.45, 0, 0.34, 0.055, 0.21, pantalon * 0.7f),
            Cubo(0, 0.45, 0.113, 0.055, 0.038, 0.018, Rgb(0.65, 0.57, 0.38)),
        ]);
    }
}

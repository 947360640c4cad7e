/*
 * Builds the town's fountain and its statues as small trees of nodes, with their meshes hung under
 * one root. Both entry methods first ask for imported meshes and fall back on shapes put together
 * here from drums, tubes and boxes. The fountain replaces just its basin this way, while the
 * statue swaps pedestal, plaque and figure as a set. Meshes made here go through Cached under a
 * name, so a builder may depend only on constants or on what that name contains. Heights count
 * from the root's origin, and several of them have to agree between builders.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// Fountain and statue.
public static partial class KuvraLowPoly
{
    static readonly Color BRONCE = new(0.72f, 0.55f, 0.26f);

    // ── fountain ────────────────────────────────────────────────────────────
    public static Node FuenteLP(Node parent, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Fuente", parent, pos);
        Material agua = Fabrica.Emisivo(new(0.35f, 0.7f, 0.98f), new(0.3f, 0.65f, 0.95f), 0.4f);
        Material espuma = Fabrica.Emisivo(new(0.78f, 0.93f, 1f), new(0.7f, 0.9f, 1f), 0.5f);
        int n = VariantesBlender("fuente");
        // The position picks the variant, so a fountain at the same place gets the same basin
        // again. The mask clears the sign bit, because a negative remainder would be no valid
        // index: x = -10, z = 0 gives -70, which becomes 2147483578 and, with three variants,
        // index 1. Testing n first also avoids a remainder by zero.
        Mesh? importada = n > 0 ? MallaBlender("fuente", (Calc.Round(7f * pos.X + 13f * pos.Z) & int.MaxValue) % n) : null;

        // Water, foam and jet do not change with the basin, so an imported one has to fit their
        // heights and radii.
        AgroPieza("Pileta", raiz, Vector3.Zero, importada ?? Cached("LP_sing_fuente_pileta", ArmarPileta));
        // White meshes: their materials give the colour.
        AgroPieza("Agua", raiz, Cached("LP_sing_fuente_agua", g =>
        {
            g.Surface = Superficie.Liso;
            // The basin has no floor; this disc closes it. It lies 0.03 above the foot of the
            // inner wall and reaches 0.01 past that wall's radius, which hides the open lower
            // edge.
            SingDisco(g, 12, new(0f, 0.47f, 0f), 1.43f, 0f, Color.White);
            g.Poner(Tambor(8, 1, 0.06, 0.525, 0.525, Color.White, 22.5, Cara.Arriba));
        }), false, agua);
        AgroPieza("Espuma", raiz, Cached("LP_sing_fuente_espuma", ArmarEspuma), false, espuma);

        Chorro(raiz);
        return raiz.Tragable("Fuente", 2, 50);
    }

    /// <summary>The jet of a fountain.</summary>
    internal static void Chorro(Node fuente)
    {
        // Just above the tip of the foam column, which ends at 1.51.
        Node chorro = Fabrica.Vacio("Chorro", fuente, new(0f, 1.6f, 0f));
        var gotas = chorro.Add<Particles>();
        gotas.ColorA = gotas.ColorB = new(0.6f, 0.85f, 1f, 0.7f);
        gotas.Size = new(0.1f, 0.22f);
        gotas.Life = new(0.6f, 0.9f);
        gotas.Speed = new(2f, 3f);
        gotas.Gravity = 1.5f;
        gotas.Max = 40;
        // At 22 drops a second, living 0.9 s at most, about 20 are in the air at once, well under
        // the cap of 40. Beyond a rate of about 44 the cap would start to hold drops back.
        gotas.Rate = 22f;
        gotas.Shape = EmitterShape.Cone;
        gotas.Angle = 12f;
        gotas.Radius = 0.1f;
        gotas.Material = Fabrica.MatParticulas();
        chorro.Add<EmisorLejanoLOD>();
    }

    static void ArmarPileta(Geometry g)
    {
        // Outer and inner radius, rim height, and the height where the inner wall starts. FuenteLP
        // repeats these sizes in the numbers of its water disc, so change both together.
        const float FUERA = 1.66f, DENTRO = 1.42f, BORDE = 0.66f, AGUA = 0.44f;
        Color piedra = Rgb(0.85, 0.83, 0.80), oscura = Rgb(0.66, 0.64, 0.60);
        g.Surface = Superficie.Roca;
        for (int k = 0; k < 12; k++)
        {
            // Twelve is even, so the two stones still alternate where the ring closes.
            Color color = (k & 1) == 0 ? piedra : oscura;
            // Half a step on is the middle of the side, so this is the level direction the side
            // faces: 15 degrees for k = 0.
            Vector3 afuera = En(k + 0.5f, 1f, 0f);
            AgroCara(g, En(k, FUERA, 0f), En(k, FUERA, BORDE), En(k + 1, FUERA, BORDE), En(k + 1, FUERA, 0f), afuera, color);
            AgroCara(g, En(k, DENTRO, BORDE), En(k, FUERA, BORDE), En(k + 1, FUERA, BORDE), En(k + 1, DENTRO, BORDE), Vector3.UnitY, color * 1.04f);
            AgroCara(g, En(k, DENTRO, AGUA), En(k, DENTRO, BORDE), En(k + 1, DENTRO, BORDE), En(k + 1, DENTRO, AGUA), -afuera, oscura * 0.9f);
        }
        // The order matters: pieces before Sup keep the rock surface, the bronze after it is
        // smooth. The spouts stand at 45, 135, 225 and 315 degrees, each the middle of a side and
        // not a corner. Their blocks sink 0.02 into the rim, and the smaller boxes reach inwards
        // over the water.
        g.Poner(
        [
            Tambor(8, 0.44, 0.44, 0.2, 0.2, oscura, 22.5),
            Tambor(8, 0.86, 0.16, 0.65, 0.65, piedra, 22.5, Cara.Tapas),
            Tambor(6, 1.02, 0.24, 0.12, 0.07, oscura, 30, Cara.Arriba),
            Sup(Superficie.Liso),
            .. Serie(4, k => [Cubo(1.5, 0.72, 0, 0.22, 0.16, 0.26, BRONCE).Girada(Turn.Yaw(90f * k + 45f))]),
            .. Serie(4, k => [Cubo(1.3, 0.7, 0, 0.18, 0.09, 0.09, BRONCE * 0.8f).Girada(Turn.Yaw(90f * k + 45f))]),
        ]);

        // One step of k is 30 degrees, so k = 12 meets k = 0 again and the last side closes the
        // ring without a special case. Halves are allowed.
        static Vector3 En(float k, float radio, float y) => new(radio * Calc.Cos(30f * k * Calc.RAD), y, radio * Calc.Sin(30f * k * Calc.RAD));
    }

    static void ArmarEspuma(Geometry g)
    {
        g.Poner(Sup(Superficie.Liso), Tubo(4, 0, 1.21, 0, 0, 1.51, 0, 0.08, Color.White, 0.05));
        for (int k = 0; k < 4; k++)
        {
            // c is the middle of a splash and t half its length, so the beam runs from c - t to c
            // + t. Both turn by the same yaw, which makes the four splashes lean alike around the
            // axis. For k = 0 the beam goes from about 1.38 to 1.54 in height.
            Vector3 c = Turn.Yaw(90f * k).Apply(new(0f, 0f, 0.15f)) + new Vector3(0f, 1.46f, 0f), t = Turn.Euler(25f, 90f * k, 0f).Apply(new(0f, 0.09f, 0f));
            g.Beam(c - t, c + t, 0.055f, Color.White, 3, 0.03f);
        }
        // Four strands of falling water, 0.01 outside the bowl's radius of 0.65 and ending 0.01
        // above the pool, on the same diagonals as the spouts.
        for (int k = 0; k < 4; k++) g.Poner(Tubo(4, 0, 0.48, 0.66, 0, 1, 0.66, 0.055, Color.White, 0.045).Girada(Turn.Yaw(90f * k + 45f)));
    }

    // ── statue ──────────────────────────────────────────────────────────────
    public static Node EstatuaLP(Node parent, Vector3 pos, int variante)
    {
        Node raiz = Fabrica.Vacio("Estatua", parent, pos);
        int clave = SingClaveEstatua(variante);
        Color piedra = Rgb(0.82, 0.80, 0.75), oscura = Rgb(0.68, 0.66, 0.61);
        // The key -1 becomes index 0, which is therefore the imported figure for variants without
        // one of their own.
        Mesh? figura = MallaBlender("estatua", Math.Max(clave, 0)), pedestal = ParteBlender("estatua", 0, "pedestal"), placa = ParteBlender("estatua", 0, "placa");
        // One missing mesh replaces all three, so imported and built parts never mix in a statue.
        if (figura == null || pedestal == null || placa == null)
        {
            // The top slab ends at 0.84 + 0.06 = 0.9, where the figures begin; a change here has
            // to be carried into their heights.
            pedestal = Cached("LP_sing_estatua_pedestal", g => g.Poner(
                Sup(Superficie.Roca),
                Cubo(0, 0.07, 0, 1.5, 0.14, 1.5, oscura),
                Cubo(0, 0.46, 0, 1.34, 0.64, 1.34, piedra),
                Cubo(0, 0.84, 0, 1.5, 0.12, 1.5, oscura),
                Cubo(0, 0.5, -0.72, 0.82, 0.5, 0.06, oscura)));
            placa = Cached("LP_sing_estatua_placa", g => g.Poner(Sup(Superficie.Liso), Cubo(0, 0, 0, 0.7, 0.4, 0.06, BRONCE)));
            // The name holds the key and not the variant, so variants 0 and 9 both share the
            // figure of key -1. Its colours are constants; if they came to differ between statues,
            // the name would have to include them.
            figura = Cached("LP_sing_estatua_fig_" + clave, g => SingFiguraEstatua(g, clave, BRONCE, Rgb(0.46, 0.34, 0.17), piedra, oscura));
        }
        AgroPieza("Pedestal", raiz, Vector3.Zero, pedestal);
        // The plaque is modelled around its own origin. Its back lies at -0.78 + 0.03 = -0.75,
        // flush with the front of the pedestal's panel at -0.72 - 0.03.
        AgroPieza("Placa", raiz, new(0f, 0.5f, -0.78f), placa, sombra: false);
        // Not raised, because the figure's own heights already include the pedestal.
        AgroPieza("Figura", raiz, Vector3.Zero, figura);
        return raiz.Tragable("Estatua", 3, 95);
    }

    /// <summary>Variants 1 to 6 have figures of their own.</summary>
    public static int SingClaveEstatua(int variante) => variante is >= 1 and <= 6 ? variante : -1;

    /// <summary>The statue faces -z; its pedestal ends at 0.9.</summary>
    public static void SingFiguraEstatua(Geometry g, int clave, Color bronce, Color bronceOsc, Color piedra, Color piedraOsc)
    {
        Color b = bronce, d = bronceOsc;
        // The cairn starts as rock and changes to smooth inside its list, just before the bronze
        // slab.
        g.Surface = clave == 6 ? Superficie.Roca : Superficie.Liso;
        g.Poner(clave switch
        {
            1 =>   // standard-bearer
            [
                Tubo(6, 0, 0.9, 0, 0, 2.1, 0, 0.26, b, 0.21),
                Cubo(0, 1.1, 0, 0.56, 0.16, 0.46, d),
                Tubo(6, 0, 2.1, 0, 0, 2.44, 0, 0.18, b, 0.15),
                Cubo(0, 2.46, -0.08, 0.32, 0.08, 0.4, d),
                Tubo(4, 0, -1.2, 0, 0, 1.2, 0, 0.06, b).Girada(Giro(0, 0, 35)).Corrida(0.35, 1.8, 0),
                Cubo(0.22, 1.98, 0, 0.2, 0.18, 0.2, d, gz: 35),
                Cubo(0.48, 1.6, 0, 0.2, 0.18, 0.2, d, gz: 35),
                Cubo(-0.34, 2.78, 0, 0.3, 0.5, 0.06, d, gz: 35),
            ],
            2 =>   // small obelisk
            [
                Cubo(0, 1.02, 0, 0.92, 0.24, 0.92, d, gy: 45),
                Cubo(0, 1.24, 0, 0.76, 0.24, 0.76, d, gy: 45),
                Tubo(4, 0, 1.36, 0, 0, 3.44, 0, 0.32, b, 0.2),
                Tubo(4, 0, 2.02, 0, 0, 2.1, 0, 0.3, d),
                Tubo(4, 0, 2.86, 0, 0, 2.94, 0, 0.26, d),
                Cubo(0, 3.6, 0, 0.24, 0.24, 0.24, b, 45, 45),
            ],
            3 =>   // four-legged animal
            [
                Tubo(6, -0.7, 1.6, 0, 0.7, 1.6, 0, 0.4, b),
                Cubo(0.85, 1.85, 0, 0.5, 0.45, 0.5, b),
                Cubo(1.1, 1.76, 0, 0.16, 0.2, 0.34, d),
                .. Par(s => [Tubo(3, 0.86, 2, 0.18 * s, 0.86, 2.24, 0.3 * s, 0.05, d, 0.015)]),
                .. Serie(4, k => [Cubo((k & 1) == 1 ? -0.5 : 0.5, 1.14, k < 2 ? 0.2 : -0.2, 0.16, 0.5, 0.16, d)]),
                Tubo(3, -0.68, 1.9, 0, -0.82, 1.36, 0, 0.045, d),
            ],
            4 =>   // anchor
            [
                Tubo(6, 0, 0.9, 0, 0, 2.9, 0, 0.09, b),
                Cubo(0, 2.62, 0, 0.12, 0.12, 0.9, d),
                Tubo(6, 0, 3.02, -0.04, 0, 3.02, 0.04, 0.18, d),
                .. Par(s => [Tubo(4, 0.8 * s, 1.26, 0, 0, 1.02, 0, 0.08, b), Cubo(0.8 * s, 1.32, 0, 0.28, 0.28, 0.14, b, gz: 45)]),
                Tubo(6, 0, 1.62, 0, 0, 1.72, 0, 0.16, d),
                Tubo(6, 0, 1.84, 0, 0, 1.94, 0, 0.16, d),
            ],
            5 =>   // cog wheel
            [
                Tubo(8, 0, 1.9, -0.16, 0, 1.9, 0.16, 0.9, b),
                Tubo(6, 0, 1.9, -0.22, 0, 1.9, 0.22, 0.25, d),
                .. Serie(6, k => [Cubo(0, 0.94, 0, 0.24, 0.22, 0.3, b).Girada(Giro(0, 0, 60 * k)).Corrida(0, 1.9, 0)]),
            ],
            6 =>   // cairn with a bronze slab
            [
                Copa(1, 4, 0, 1.25, 0, 0.56, 0.36, 0.56, piedra),
                Copa(2, 4, 0.05, 1.84, -0.04, 0.42, 0.3, 0.42, piedraOsc),
                Copa(3, 4, -0.04, 2.34, 0.04, 0.28, 0.24, 0.28, piedra),
                Cubo(0.62, 1.02, -0.3, 0.32, 0.24, 0.32, piedraOsc, 8, 55),
                Cubo(-0.58, 0.99, 0.34, 0.28, 0.2, 0.28, piedraOsc, -6, -12, 5),
                Sup(Superficie.Liso), Cubo(-0.02, 2.6, 0, 0.3, 0.04, 0.2, b, gy: 40),
            ],
            _ =>   // gentleman in a top hat, waving
            [
                Cubo(0, 0.96, -0.02, 0.6, 0.18, 0.48, d),
                Tubo(6, 0, 1.02, 0, 0, 1.98, 0, 0.27, b, 0.23),
                Cubo(0, 1.3, 0, 0.6, 0.12, 0.46, d),
                Cubo(0, 1.5, 0.25, 0.8, 1, 0.14, d, -6),
                Cubo(0, 1.98, 0.12, 0.88, 0.14, 0.34, d),
                Tubo(6, 0, 2.05, 0, 0, 2.38, 0, 0.17, b, 0.15),
                Tubo(6, 0, 2.4, 0, 0, 2.46, 0, 0.31, d),
                Tubo(6, 0, 2.44, 0, 0, 2.8, 0, 0.16, d, 0.13),
                Tubo(4, -0.28, 1.94, 0, -0.84, 2.26, 0, 0.075, b),
                Cubo(-0.86, 2.27, 0, 0.17, 0.16, 0.17, d, gz: 60),
                Tubo(4, 0.41, 1.98, -0.04, 0.31, 1.26, -0.04, 0.075, b),
                Tubo(6, 0.4, 1.2, -0.16, 0.1, 1.2, -0.16, 0.07, d),
            ],
        });
    }
}

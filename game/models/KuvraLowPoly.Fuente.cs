/*
 * Builds a fountain as a node with four children: a stone basin, water, foam and a particle jet.
 * FuenteLP uses an imported basin mesh when it gets one and otherwise has ArmarPileta build it;
 * water, foam and jet are added the same way in both cases. The Armar methods fill a Geometry
 * around the fountain's axis with the ground at y = 0, and their heights depend on each other: the
 * water level, for instance, has to suit the basin's walls.
 */
using static Kuvra.Trozo;

namespace Kuvra;

// The fountain.
public static partial class KuvraLowPoly
{
    static readonly Color BRONCE = new(0.72f, 0.55f, 0.26f);

    public static Node FuenteLP(Node parent, Vector3 pos)
    {
        Node raiz = Fabrica.Vacio("Fuente", parent, pos);
        Material agua = Fabrica.Emisivo(new(0.35f, 0.7f, 0.98f), new(0.3f, 0.65f, 0.95f), 0.4f);
        Material espuma = Fabrica.Emisivo(new(0.78f, 0.93f, 1f), new(0.7f, 0.9f, 1f), 0.5f);
        int n = VariantesBlender("fuente");
        // The position picks the variant, so a fountain at the same spot gets the same mesh.
        // Masking with int.MaxValue clears the sign bit and keeps the remainder from going
        // negative: x = 10, z = -20 gives -190, masked 2147483458, which is variant 1 of 3. The n
        // > 0 test also prevents a division by zero.
        Mesh? importada = n > 0 ? MallaBlender("fuente", (Calc.Round(7f * pos.X + 13f * pos.Z) & int.MaxValue) % n) : null;

        AgroPieza("Pileta", raiz, importada ?? Cached("LP_sing_fuente_pileta", ArmarPileta));
        AgroPieza("Agua", raiz, Cached("LP_sing_fuente_agua", ArmarAguaFuente), agua, sombra: false);
        AgroPieza("Espuma", raiz, Cached("LP_sing_fuente_espuma", ArmarEspuma), espuma, sombra: false);

        Chorro(raiz);
        return raiz.Tragable("Fuente");
    }

    /// <summary>White, like the foam: their materials give the colour.</summary>
    static void ArmarAguaFuente(Geometry g)
    {
        g.Surface = Superficie.Liso;
        // Its 12 corners line up with those of the basin, and the radius of 1.43 passes the inner
        // wall at 1.42, so no gap shows. ArmarPileta makes no floor; this disc closes the view
        // into the basin.
        SingDisco(g, lados: 12, new(0f, 0.47f, 0f), radio: 1.43f, faseGrados: 0f, Color.White);   // in the basin
        g.Poner(Tambor(lados: 8,  y: 1, alto: 0.06, radio: 0.525,  radioArriba: 0.525,  Color.White, fase: 22.5, tapas: Cara.Arriba));   // in the bowl
    }

    /// <summary>The jet of a fountain.</summary>
    internal static void Chorro(Node fuente)
    {
        // The emitter sits just above the foam column, which ends at 1.51.
        Node chorro = Fabrica.Vacio("Chorro", fuente, new(0f, 1.6f, 0f));
        var gotas = chorro.Add<Particles>();
        gotas.ColorA = gotas.ColorB = new(0.6f, 0.85f, 1f, 0.7f);
        gotas.Size = new(0.1f, 0.22f);
        gotas.Life = new(0.6f, 0.9f);
        gotas.Speed = new(2f, 3f);
        gotas.Gravity = 1.5f;
        // A rate of 22 with lives up to 0.9 keeps about 20 drops alive, well below this cap.
        gotas.Max = 40;
        gotas.Rate = 22f;
        gotas.Shape = EmitterShape.Cone;
        gotas.Angle = 12f;
        gotas.Radius = 0.1f;
        gotas.Material = Fabrica.MatParticulas();
        chorro.Add<EmisorLejanoLOD>();
    }

    static void ArmarPileta(Geometry g)
    {
        const float FUERA = 1.66f, DENTRO = 1.42f, BORDE = 0.66f, AGUA = 0.44f;
        Color piedra = Rgb(0.85, 0.83, 0.80), oscura = Rgb(0.66, 0.64, 0.60);
        g.Surface = Superficie.Roca;
        for (int k = 0; k < 12; k++)   // outer wall, rim and inner wall
        {
            Color color = (k & 1) == 0 ? piedra : oscura;
            // Points through the middle of the segment, 15 degrees for k = 0, and is negated for
            // the inner wall, which faces the axis.
            Vector3 afuera = En(k + 0.5f, 1f, 0f);
            AgroCara(g, En(k, FUERA, 0f), En(k, FUERA, BORDE), En(k + 1, FUERA, BORDE), En(k + 1, FUERA, 0f), afuera, color);
            AgroCara(g, En(k, DENTRO, BORDE), En(k, FUERA, BORDE), En(k + 1, FUERA, BORDE), En(k + 1, DENTRO, BORDE), Vector3.UnitY, color * 1.04f);
            AgroCara(g, En(k, DENTRO, AGUA), En(k, DENTRO, BORDE), En(k + 1, DENTRO, BORDE), En(k + 1, DENTRO, AGUA), -afuera, oscura * 0.9f);
        }
        // The phases are half a side's angle, 360 / 8 / 2 = 22.5 and 360 / 6 / 2 = 30, which turns
        // flat sides rather than corners to the axes.
        g.Poner(
        [
            //  sides  foot  height  radius  on top
            Tambor(8,  0.44, 0.44,   0.2,    0.2,   oscura, fase: 22.5),                      // shaft
            Tambor(8,  0.86, 0.16,   0.65,   0.65,  piedra, fase: 22.5, tapas: Cara.Tapas),   // upper bowl
            Tambor(6,  1.02, 0.24,   0.12,   0.07,  oscura, fase: 30, tapas: Cara.Arriba),    // spout
            Sup(Superficie.Liso),
            //                     centre         size
            .. Serie(4, k => [Cubo(1.5, 0.72, 0,  0.22, 0.16, 0.26,  BRONCE).Girada(Diagonal(k))]),          // bronze blocks
            .. Serie(4, k => [Cubo(1.3, 0.7,  0,  0.18, 0.09, 0.09,  BRONCE * 0.8f).Girada(Diagonal(k))]),   // their spouts
        ]);

        // One step of k is 30 degrees, so k + 1 = 12 closes the ring on k = 0. k is a float to
        // allow half steps.
        static Vector3 En(float k, float radio, float y) => new(radio * Calc.Cos(30f * k * Calc.RAD), y, radio * Calc.Sin(30f * k * Calc.RAD));
    }

    /// <summary>
    /// Gives 45, 135, 225 and 315 degrees, each the middle of a basin segment, so the bronze blocks
    /// sit on flat rim.
    /// </summary>
    static Quaternion Diagonal(int k) => Turn.Yaw(90f * k + 45f);

    static void ArmarEspuma(Geometry g)
    {
        g.Poner(
            Sup(Superficie.Liso),
            Tubo(4,  0, 1.21, 0,  0, 1.51, 0,  0.08,  Color.White, radioFin: 0.05));   // rising column
        for (int k = 0; k < 4; k++)   // splashes
        {
            Vector3 c = Turn.Yaw(90f * k).Apply(new(0f, 0f, 0.15f)) + new Vector3(0f, 1.46f, 0f);
            // Half the length of a splash, tilted by 25 degrees; the beam runs from c - t to c +
            // t, 0.18 in all.
            Vector3 t = Turn.Euler(25f, 90f * k, 0f).Apply(new(0f, 0.09f, 0f));
            g.Beam(c - t, c + t, 0.055f, Color.White, sides: 3, endRadius: 0.03f);
        }
        for (int k = 0; k < 4; k++)
            g.Poner(Tubo(4,  0, 0.48, 0.66,  0, 1, 0.66,  0.055,  Color.White, radioFin: 0.045).Girada(Diagonal(k)));   // falling curtains
    }
}

/*
 * Builds a ring of dust cubes and a handful of rising fragments once, then moves the same nodes
 * every frame instead of making new ones. RehacerVisuales has to run before VisualesBase, which
 * does nothing while either group is missing. The storm's suction radius, scale and level set the
 * size, speed and height of it all. A fragment whose life ends is thrown again by LanzarEscombro
 * in the same slot.
 */
namespace Kuvra;

// Dust and debris that circle the storm's foot, as wide as its suction reaches.
public sealed partial class VientoMundo
{
    const int CUBOS_ANILLO = 22, ESCOMBROS = 8;

    /// <summary>
    /// The builders pick colours with i % 3 here and i % 4 below, so those numbers must follow the
    /// lengths of the two arrays.
    /// </summary>
    static readonly Color[] ARENAS = [new(0.78f, 0.7f, 0.56f), new(0.86f, 0.79f, 0.64f), new(0.68f, 0.6f, 0.48f)];
    static readonly Color[] CASCOTES = [new(0.58f, 0.48f, 0.36f), new(0.45f, 0.6f, 0.35f), new(0.62f, 0.62f, 0.66f), new(0.7f, 0.52f, 0.4f)];

    struct Escombro
    {
        public Node Nodo;
        public float Ang, Vel;            // radians round the storm, and per second
        public float R, H, Tam;           // metres
        public float Vida, VidaTot;       // seconds left, and in all
        public float Giro;                // degrees
    }

    Node? anillo, piso;
    readonly Escombro[] escombros = new Escombro[ESCOMBROS];
    float giroAnillo, radioAnilloAct = 1f;

    void RehacerVisuales()
    {
        // Backwards, so that a child that leaves the list does not shift those still to be
        // visited.
        for (int i = Node.ChildCount - 1; i >= 0; i--) Node[i].Destroy();
        anillo = ArmarAnillo();
        piso = ArmarEscombros();
    }

    Node ArmarAnillo()
    {
        var aro = new Node("AnilloPolvo", Node);
        // The fixed seed gives the same ring at every rebuild.
        var azar = new LocalRandom(7);
        for (int i = 0; i < CUBOS_ANILLO; i++)
        {
            float ang = Calc.TAU * i / CUBOS_ANILLO;
            // Distances are shares of a ring of radius 1; VisualesBase scales the whole ring to
            // metres.
            float r = 0.86f + 0.26f * azar.NextFloat(), y = 0.02f + 0.22f * azar.NextFloat(), lado = 0.11f + 0.09f * azar.NextFloat();
            Fabrica.PrimSinSombra(Shape.Cube, "Polvito", aro, Fabrica.Lit(ARENAS[i % 3]),
                new(r * Calc.Cos(ang), y, r * Calc.Sin(ang)), new(0f, -ang * Calc.DEG, 0f), new(1.6f * lado, lado, lado));
        }
        return aro;
    }

    Node ArmarEscombros()
    {
        var suelo = new Node("EscombrosPiso", Node);
        for (int i = 0; i < ESCOMBROS; i++)
        {
            Node cubo = Fabrica.PrimSinSombra(Shape.Cube, "EscombroPiso", suelo, Fabrica.Lit(CASCOTES[i % 4]), default, default, new(0.2f));
            // Vida stays 0, so the first frame with a storm launches the fragment and sets VidaTot
            // before anything divides by it.
            escombros[i] = new Escombro { Nodo = cubo };
        }
        return suelo;
    }

    void VisualesBase(Tornado? t, float dt)
    {
        if (!anillo.Alive() || !piso.Alive()) return;
        anillo.Active = piso.Active = t != null;
        if (t == null) return;

        float r = t.RadioSuccion, e = t.escalaActual;
        Vector3 pie = t.Node.Position;
        giroAnillo += (140f + 18f * t.nivel) * dt;
        if (giroAnillo > 360f) giroAnillo -= 360f;
        // The radius eases towards its goal, so a storm that suddenly grows does not make the ring
        // jump.
        radioAnilloAct += (0.92f * r - radioAnilloAct) * Calc.Follow(4f, dt);
        float k = (1f + 0.045f * Calc.Sin(6.2f * Clock.Now)) * radioAnilloAct;
        anillo.LocalPosition = pie + new Vector3(0f, 0.05f, 0f);
        anillo.LocalRotation = Turn.Yaw(giroAnillo);
        anillo.LocalScale = new(k, 0.35f * k, k);

        for (int i = 0; i < ESCOMBROS; i++)
        {
            // By reference, because a copy of the struct would lose the changes.
            ref Escombro c = ref escombros[i];
            c.Vida -= dt;
            if (c.Vida <= 0f) LanzarEscombro(ref c, r);
            float edad = Calc.Clamp01(1f - c.Vida / c.VidaTot);
            c.Ang += c.Vel * dt;
            c.H = e * (0.8f * t.nivel + 3.4f) * edad + 0.12f;
            c.Giro += 250f * dt;
            // Slides inwards from R to 0.35 of the reach, slowly at first: with r = 10, R = 9 and
            // half its life gone, 9 + 0.25 * (3.5 - 9) = 7.6 m.
            float lejos = c.R + edad * edad * (0.35f * r - c.R);
            c.Nodo.LocalPosition = pie + new Vector3(lejos * Calc.Cos(c.Ang), c.H, lejos * Calc.Sin(c.Ang));
            c.Nodo.LocalRotation = Turn.Euler(c.Giro, 0.7f * c.Giro, 0.4f * c.Giro);
            // Grows from nothing in the first 12% of its life and shrinks back in the last 14%,
            // which hides the jump to a new place.
            c.Nodo.LocalScale = new(e * c.Tam * (edad < 0.12f ? edad / 0.12f : edad > 0.86f ? (1f - edad) / 0.14f : 1f));
        }
    }

    /// <summary>
    /// R is fixed in metres at launch, while the end of the path follows the current reach.
    /// </summary>
    static void LanzarEscombro(ref Escombro c, float r)
    {
        c.Ang = Rng.Unit() * Calc.TAU;
        c.Vel = Rng.Range(2.2f, 4.2f);
        c.R = Rng.Range(0.7f, 1.05f) * r;
        c.H = 0.12f;
        c.Vida = c.VidaTot = Rng.Range(1.7f, 2.7f);
        c.Tam = Rng.Range(0.13f, 0.3f);
        c.Giro = Rng.Unit() * 360f;
    }
}

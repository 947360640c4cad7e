/*
 * Moves three kinds of birds, each by writing its own node's position and rotation afresh in Step.
 * The pigeon is a small state machine: volando picks between pecking on the ground and flying to
 * destino, and it is the only one here that reacts to the storm. Flock birds fly straight on and
 * wrap round at the edge, while the condor's place follows from an angle on a circle. These two
 * are built by static methods that fill the fields Step relies on.
 */
namespace Kuvra;

/// <summary>A pigeon pecks about until the storm comes, then flies off and lands elsewhere.</summary>
public sealed class PalomaNPC : Behaviour
{
    const float MIEDO = 9f, MIEDO_POR_ESCALA = 3f;   // metres from the storm

    public bool volando;
    public Vector3 destino;
    public float pausa;   // seconds until it turns

    protected override void Step(float dt)
    {
        // Without a running game and a living storm the pigeon stands still, even in mid-flight.
        if (KuvraMain.I is not { JuegoActivo: true } main || !main.tornado.Alive()) return;
        // Asustarse sets volando, so a startled pigeon takes off in the same frame. Once it flies,
        // the storm is not looked at again until it has landed.
        if (!volando && !Asustarse(main.tornado)) Picotear(dt);
        if (volando) Volar(dt);
    }

    bool Asustarse(Tornado tornado)
    {
        Vector3 pos = Node.Position, amenaza = tornado.Node.Position;
        // The fear grows with the storm: at scale 2 it reaches 3 * 2 + 9 = 15 metres. The
        // comparison is between squares, hence miedo * miedo.
        float miedo = MIEDO_POR_ESCALA * tornado.escalaActual + MIEDO;
        if (Calc.FlatDistanceSquared(pos, amenaza) >= miedo * miedo) return false;
        destino = Andar.Dentro(pos + (pos - amenaza).Flat().Unit() * Rng.Range(25f, 40f), 4f);
        destino.Y = 0f;
        return volando = true;
    }

    void Picotear(float dt)
    {
        pausa -= dt;
        if (pausa <= 0f)
        {
            pausa = Rng.Range(0.8f, 2.5f);
            Node.Rotation = Turn.Yaw(Rng.Range(0f, 360f));
        }
        Vector3 pos = Node.Position + Node.Forward * (0.5f * dt);
        Node.Position = Andar.Pisar(pos, MathF.Abs(MathF.Sin(8f * Clock.Now)) * 0.02f);
    }

    void Volar(float dt)
    {
        Vector3 pos = Node.Position, camino = (destino - pos).Flat();
        float falta = camino.Length();
        Vector3 rumbo = camino.Unit();
        // Capped at what is left, so that a long frame cannot carry it past destino.
        pos += rumbo * MathF.Min(9f * dt, falta);
        // The height aimed at follows the distance left: 6 metres until about 17 metres out, then
        // sinking to 0.2. That floor must stay below the 0.4 of the landing test, or the bird
        // would hover over destino for good.
        pos.Y += (Calc.Clamp(0.35f * falta, 0.2f, 6f) - pos.Y) * Calc.Clamp01(3f * dt);
        Node.Rotation = Turn.Slerp(Node.Rotation, Turn.Look(rumbo, Vector3.UnitY, Node.Rotation), 6f * dt);

        bool aterriza = falta < 1.5f && pos.Y < 0.4f;
        if (aterriza)
        {
            volando = false;
            pos = Andar.Pisar(pos);
        }
        Node.Position = pos;
        // Flapping is faked by stretching the width between 0.75 and 1.25. The landing frame sets
        // it back to 1, as Picotear leaves the scale alone.
        Node.LocalScale = new(aterriza ? 1f : 1f + 0.25f * MathF.Sin(30f * Clock.Now), 1f, 1f);
    }
}

/// <summary>One bird of a flock. They keep their V only because all fly the same way.</summary>
public sealed class BandadaNPC : Behaviour
{
    const float MAS_ALLA = 60f;   // metres beyond the town square, where a bird turns up on the other side

    public Vector3 dir;
    public float vel, altura, fase;
    public readonly List<Node> alas = [];

    /// <summary>Four to six birds; the leader starts at the given point.</summary>
    public static void CrearBandada(Node padre, float x, float y, float z)
    {
        int cuantos = Rng.Range(4, 7);
        float dx = Rng.Range(-1f, 1f), dz = Rng.Range(-1f, 1f);
        Vector3 dir = new Vector3(dx, 0f, dz).Unit(), derecha = new(dir.Z, 0f, -dir.X);
        Material cuerpo = Fabrica.Lit(new(0.25f, 0.25f, 0.3f)), ala = Fabrica.Lit(new(0.3f, 0.3f, 0.36f));
        for (int i = 0; i < cuantos; i++)
        {
            // Bird 0 gets row 0 and so no offset; 1 and 2 share row 1 on either side, 3 and 4 row
            // 2, and so on.
            int fila = (i + 1) / 2, lado = (i & 1) == 0 ? 1 : -1;
            Node pajaro = Fabrica.Vacio("Pajaro", padre, new Vector3(x, y, z) - dir * (2.2f * fila) + derecha * (1.8f * lado * fila));
            Fabrica.Prim(Shape.Cube, "CuerpoPj", pajaro, cuerpo, Vector3.Zero, Vector3.Zero, new(0.18f, 0.1f, 0.5f));
            var ave = pajaro.Add<BandadaNPC>();
            // The wing at +x goes in first; Step counts on exactly two.
            for (int s = 1; s >= -1; s -= 2)
                ave.alas.Add(Fabrica.Prim(Shape.Cube, "Ala", pajaro, ala, new(0.35f * s, 0.05f, 0f), Vector3.Zero, new(0.6f, 0.04f, 0.28f)));
            ave.vel = 5.5f;
            ave.dir = dir;
            ave.altura = y + Rng.Range(-0.8f, 0.8f);
            ave.fase = Rng.Unit() * 10f;
        }
    }

    protected override void Step(float dt)
    {
        Vector3 pos = Node.Position + dir * (vel * dt);
        pos.Y = altura + 0.5f * MathF.Sin(2f * Clock.Now + fase);
        float limite = GeneradorPueblo.MITAD + MAS_ALLA;
        // Both coordinates are mirrored through the origin and shrunk, so the bird re-enters just
        // inside the limit and does not wrap again at once. With a limit of 100, (101, 50) becomes
        // (-96, -48).
        if (MathF.Abs(pos.X) > limite || MathF.Abs(pos.Z) > limite)
            pos = new(-0.96f * Calc.Clamp(pos.X, -limite, limite), pos.Y, -0.96f * Calc.Clamp(pos.Z, -limite, limite));
        Node.Position = pos;
        Node.Rotation = Turn.Look(dir, Vector3.UnitY, Node.Rotation);

        if (alas.Count != 2) return;
        Quaternion aleteo = Turn.About(Vector3.UnitZ, 35f * MathF.Sin(9f * Clock.Now + 3.7f * fase));
        alas[0].LocalRotation = aleteo;
        // The conjugate is the opposite rotation, so both wings rise and fall together.
        alas[1].LocalRotation = Quaternion.Conjugate(aleteo);
    }
}

/// <summary>A condor circles far out and high up.</summary>
public sealed class CondorNPC : Behaviour
{
    static readonly Color NEGRO = new(0.14f, 0.12f, 0.13f), BLANCO = new(0.94f, 0.94f, 0.92f);

    public float radio, angulo, vel, yBase, fase;

    public static void Crear(Node padre, int idx)
    {
        Node raiz = Fabrica.Vacio("Condor", padre, Vector3.Zero);
        var condor = raiz.Add<CondorNPC>();
        // Spread and step leave the rings apart: index 0 gets 115 to 145 metres, index 1 gets 170
        // to 200. The heights below are staggered likewise.
        condor.radio = 130f + 55f * idx + Rng.Range(-15f, 15f);
        condor.angulo = Rng.Range(0f, Calc.TAU);
        condor.vel = Rng.Chance(0.5f) ? 1f : -1f;
        condor.vel *= Rng.Range(3.5f, 5f);
        condor.yBase = 52f + 10f * idx + Rng.Range(-4f, 4f);
        condor.fase = Rng.Range(0f, 10f);

        //    name        colour  centre                     roll  size
        Parte("CuerpoCo", NEGRO,  new(0f, 0.000f,  0.000f),  0f,   new(1.100f, 0.616f, 2.420f));
        Parte("CollarCo", BLANCO, new(0f, 0.110f,  0.990f),  0f,   new(0.924f, 0.440f, 0.484f));
        Parte("CabezaCo", NEGRO,  new(0f, 0.132f,  1.364f),  0f,   new(0.440f, 0.352f, 0.528f));
        for (int s = -1; s <= 1; s += 2)
        {
            // The wings rise outwards, so that the tips meet them.
            Parte("AlaCo",   NEGRO,  new(2.31f * s, 0.044f, -0.110f),  6f * s, new(4.18f, 0.132f, 1.364f));
            Parte("PuntaCo", NEGRO,  new(4.73f * s, 0.286f, -0.110f), 22f * s, new(1.10f, 0.110f, 1.100f));
            Parte("BandaCo", BLANCO, new(2.20f * s, 0.154f,  0.264f),  6f * s, new(3.30f, 0.044f, 0.440f));
        }
        Parte("ColaCo",   NEGRO,  new(0f, 0.000f, -1.540f),  0f,   new(0.748f, 0.110f, 1.100f));

        // Bent down with the ground it would circle at eye level: like the clouds it stays up.
        void Parte(string nombre, Color color, Vector3 pos, float ladeo, Vector3 tam) =>
            Fabrica.Prim(Shape.Cube, nombre, raiz, Fabrica.Lit(color), pos, new(0f, 0f, ladeo), tam).Get<MeshDrawer>()!.Bend = 0f;
    }

    protected override void Step(float dt)
    {
        // Speed along the circle divided by the radius gives radians per second, so radio must not
        // be zero. At 4 m/s and 130 metres a lap takes about 204 seconds.
        angulo += dt * vel / radio;
        float cos = MathF.Cos(angulo), sin = MathF.Sin(angulo), lado = vel >= 0f ? 1f : -1f;
        Node.Position = new(radio * cos, yBase + 2.5f * MathF.Sin(0.35f * Clock.Now + fase), radio * sin);
        // The vector is the circle's tangent. lado turns both heading and bank round, so it leans
        // to the same side of the circle whichever way it flies.
        Node.Rotation = Turn.Look(new Vector3(-sin, 0f, cos) * lado) * Turn.Euler(0f, 0f, -14f * lado + 3f * MathF.Sin(0.6f * Clock.Now + fase));
    }
}

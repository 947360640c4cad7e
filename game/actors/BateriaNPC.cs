/*
 * Builds an anti-storm turret from simple shapes and runs it frame by frame. Construir puts the
 * nodes together, adds the behaviour to the root and only then hands it the parts it moves. Step
 * animates beacon and recoil first, then either calls Combatir, which aims ahead of the storm and
 * fires an ObusProyectil, or lets the turret turn idly. Todas is the shared register: Wake enters
 * a battery, OnDestroy takes it out, and BateriaAntitornado counts and clears through it.
 */
namespace Kuvra;

/// <summary>
/// A gun turret behind sandbags: turns towards the storm and lobs shells at the place where it will be. A storm large
/// enough can eat it.
/// </summary>
public sealed class BateriaNPC : Behaviour
{
    const float ALCANCE = 60f;                      // metres
    const float GIRO_APUNTANDO = 85f, GIRO_BUSCANDO = 22f;   // degrees per second
    const float ALINEADO = 12f;                     // degrees off target at which it fires
    const float ADELANTO = 0.75f;                   // share of the storm's way that it allows for
    const float RETROCESO = 0.55f, VUELVE = 1.6f;   // metres; metres per second
    const float CANON_Z = 1.6f, BOCA = 3.5f;        // metres along the cradle
    const float RADIO_BASE = 3.1f;                  // metres to a corner

    static readonly Color HORMIGON = new(0.63f, 0.62f, 0.58f), OLIVA = new(0.3f, 0.36f, 0.24f);
    static readonly Color ACERO = new(0.22f, 0.24f, 0.25f), ARENA = new(0.72f, 0.65f, 0.47f);

    /// <summary>
    /// Holds a battery from Wake until OnDestroy, so one that is being swallowed is still in here;
    /// whoever counts must ask EnDestruccion too.
    /// </summary>
    public static readonly List<BateriaNPC> Todas = [];

    Node? torreta, cuna, canon;
    Material? matBaliza;                            // its own copy, since it blinks
    Succionable? succ;
    float tickDisparo = 2.2f, fase, retroceso;

    /// <summary>It is being swallowed.</summary>
    public bool EnDestruccion => succ.Alive() && succ.absorbido;

    protected override void Wake() => Todas.Add(this);

    protected override void OnDestroy()
    {
        Todas.Remove(this);
        matBaliza?.Destroy();
    }

    /// <summary>No corner of its base would stand in water there, however it is turned.</summary>
    public static bool EnSeco(Vector3 lugar)
    {
        // Nine points, 3.1 m apart, span a square of 6.2 m. The base is 4.4 m wide, its corners
        // 2.2 * 1.41 = 3.1 m from the middle, so the square holds it at any yaw, and Construir
        // picks that yaw at random.
        for (int i = -1; i <= 1; i++)
            for (int j = -1; j <= 1; j++)
                if (GeneradorPueblo.EsAguaEnMundo(lugar.X + RADIO_BASE * i, lugar.Z + RADIO_BASE * j)) return false;
        return true;
    }

    // ── model ───────────────────────────────────────────────────────────────
    public static Node Construir(Node? padre, Vector3 pos)
    {
        var raiz = new Node("BateriaAntitornado", padre) { LocalRotation = Turn.Yaw(Rng.Range(0f, 360f)) };
        raiz.Position = pos.Flat();
        Material hormigon = Fabrica.Lit(HORMIGON), oliva = Fabrica.Lit(OLIVA), acero = Fabrica.Lit(ACERO), arena = Fabrica.Lit(ARENA);

        Fabrica.Prim(Shape.Cube, "BaseHormigon", raiz, hormigon, new(0f, 0.35f, 0f), default, new(4.4f, 0.7f, 4.4f));
        Fabrica.Prisma("PlatoBase", raiz, acero, lados: 8, sombra: true, new(0f, 0.78f, 0f), default, new(2.6f, 0.1f, 2.6f));

        // The turret turns.
        Node torreta = Fabrica.Vacio("Torreta", raiz, new(0f, 0.86f, 0f));
        Fabrica.Prim(Shape.Cube, "CuerpoTorreta", torreta, oliva, new(0f, 0.5f, -0.2f), default, new(1.9f, 1f, 2.2f));
        Fabrica.Bola("Cupula", torreta, oliva, sombra: true, seg: 6, anillos: 4, new(0f, 1f, -0.45f), default, new(1.35f, 0.85f, 1.35f));
        Fabrica.Prim(Shape.Cube, "Mantelete", torreta, acero, new(0f, 0.62f, 0.95f), default, new(2.1f, 1.3f, 0.22f));

        // The barrel recoils in its cradle.
        Node cuna = Fabrica.Vacio("Cuna", torreta, new(0f, 0.62f, 0.35f));
        cuna.LocalEuler = new(-16f, 0f, 0f);
        Node canon = Fabrica.Prisma("Canion", cuna, acero, lados: 8, sombra: true,
            new(0f, 0f, CANON_Z), new(90f, 0f, 0f), new(0.34f, 1.6f, 0.34f));
        Fabrica.Prisma("FrenoBoca", canon, oliva, lados: 6, sombra: true, new(0f, 0.95f, 0f), default, new(1.35f, 0.12f, 1.35f));

        // The beacon blinks.
        Fabrica.PrimSinSombra(Shape.Cube, "PosteBaliza", raiz, acero, new(1.55f, 1.1f, -1.55f), default, new(0.16f, 1.5f, 0.16f));
        var baliza = new Material(Fabrica.Emisivo(new(1f, 0.2f, 0.15f), new(1f, 0.1f, 0.05f), 2.5f));
        Fabrica.Bola("Baliza", raiz, baliza, sombra: false, seg: 8, anillos: 5, new(1.55f, 1.95f, -1.55f), default, new(0.5f, 0.42f, 0.5f));

        // Sandbags: lengthwise round the gun, as a wall, not as the spokes of a wheel.
        for (int i = 0; i < 6; i++)
        {
            // 60 degrees apart, the first at 0.4 rad or 22.9 degrees. A yaw of 90 - 22.9 = 67.1
            // degrees lays its long x side across the radius.
            float a = Calc.TAU * i / 6f + 0.4f;
            Vector3 lugar = new(2.35f * Calc.Cos(a), 0.95f, 2.35f * Calc.Sin(a)), giro = new(0f, 90f - a * Calc.DEG, Rng.Range(-6f, 6f));
            Fabrica.PrimSinSombra(Shape.Cube, "Saco", raiz, arena, lugar, giro, new(1.5f, 0.5f, 0.7f));
        }

        var bateria = raiz.Add<BateriaNPC>();
        (bateria.torreta, bateria.cuna, bateria.canon, bateria.matBaliza) = (torreta, cuna, canon, baliza);
        bateria.succ = raiz.Tragable("Bateria").Get<Succionable>();
        if (KuvraMain.I is { } m)
        {
            m.Anunciar(Idioma.T("main.bateria.aviso"), 3f, prioritario: true);
            AudioKuvra.Sirena(0.6f);
        }
        return raiz;
    }

    // ── a frame ─────────────────────────────────────────────────────────────
    protected override void Step(float dt)
    {
        if (KuvraMain.I is not { } m || !m.tornado.Alive()) return;
        // The absolute sine repeats every pi, so the beacon pulses once in 3.14 / 6.5 = 0.48 s,
        // and k swings between 2.7 and 4.4: it dims but does not go dark.
        fase += 6.5f * dt;
        float k = 1f + 3.4f * (0.5f + 0.5f * MathF.Abs(Calc.Sin(fase)));
        if (matBaliza.Alive()) matBaliza.EmissionColor = new(k, 0.12f * k, 0.06f * k, k);
        if (retroceso > 0f)
        {
            // After a shot the barrel starts at z 1.6 - 0.55 = 1.05 and is home in 0.55 / 1.6 =
            // 0.34 s, well before the next shot, which takes at least 3.5 s.
            retroceso = MathF.Max(0f, retroceso - VUELVE * dt);
            if (canon.Alive()) canon.LocalPosition = canon.LocalPosition with { Z = CANON_Z - retroceso };
        }
        // Only aiming, searching and firing stop here; beacon and recoil above do not depend on
        // the game being paused or won.
        if (!m.JuegoActivo || m.victoria || m.pausado) return;

        float d = Calc.FlatDistance(m.tornado.Node.Position, Node.Position);
        // tickDisparo runs only in Combatir, so out of combat the wait for the next shot stands
        // still instead of running out.
        bool combate = d < ALCANCE && !m.Disfrazado && !m.EnMudanza && !m.TreguaDeJefes && !EnDestruccion;
        if (combate) Combatir(m.tornado, d, dt);
        else torreta?.Rotate(0f, GIRO_BUSCANDO * dt, 0f);
    }

    void Combatir(Tornado t, float d, float dt)
    {
        float tVuelo = ObusProyectil.TiempoDeVuelo(d);
        // The storm's velocity times flight time times 0.75: at 10 m/s and 2 s it aims 15 m ahead,
        // not 20. Flattened, so the turret only yaws.
        Vector3 blanco = (t.Node.Position + t.velocidad * (tVuelo * ADELANTO)).Flat(), v = blanco - Node.Position.Flat();
        if (torreta.Alive() && v.LengthSquared() > 0.01f) torreta.Rotation = Turn.Towards(torreta.Rotation, Turn.Look(v), GIRO_APUNTANDO * dt);

        tickDisparo -= dt;
        // A shot that is due but badly aligned is not lost: the timer stays at or below zero, and
        // it goes off in the first combat frame within 12 degrees.
        if (tickDisparo > 0f || !cuna.Alive() || Calc.AngleBetween((torreta.Alive() ? torreta : Node).Forward, v) > ALINEADO) return;
        tickDisparo = Rng.Range(3.5f, 5f);
        retroceso = RETROCESO;
        Vector3 boca = cuna.PointToWorld(new(0f, 0f, BOCA));
        ObusProyectil.Disparar(boca, blanco, tVuelo);
        AudioKuvra.Zap(0.35f, 0.55f);
        AudioKuvra.Whoosh(0.3f);
        KuvraMain.I?.ExplotarPublico(boca, new(1f, 0.8f, 0.35f), 10);
    }
}

namespace Kuvra;

/// <summary>
/// The rival storm: it grows by the same quota as the player, hunts what pays most for the way, steals under his nose and
/// fights for the loot. This file holds its state and its frame.
/// </summary>
public sealed partial class TornadoRival : Behaviour
{
    /// <summary>Hunt the best prey, steal near the player, or chase the loot of a dispute.</summary>
    public enum Plan { Cazar, Robar, Botin }

    const int PUEBLO_ROBA = 12;                     // town from which it steals near the player and pushes him about

    // Speed
    const float FRENA_CARRERA = 0.92f;
    const float PRISA_BOTIN = 1.35f, PRISA_CIERRA = 1.5f;   // times its speed: to the loot, and to cut the player off

    // How near is near: metres
    const float VE_AL_JUGADOR = 28f, MIRA_AL_JUGADOR = 30f, CUIDA_BOTIN = 9f;
    const float SIN_JUGADOR = 9999f;

    // Touching; distances in sums of both storms' scales
    const float TOCA = 2.6f, PRESIONA = 3.6f;
    const float REBOTE = 10f;                       // metres per second

    public int puntos;                              // written by the controller only
    public int nivel = 1;                           // 1 to 5
    public Plan plan = Plan.Cazar;
    public int pueblo;
    public float agresividad = 1f;                  // speed factor
    public bool carrera;                            // the town is a race for points
    float velBase = 7f, velPorNivel = 1.05f;        // metres per second
    float engancheVel = 3f;                         // how fast it takes up a new way, per second
    float cadenciaBusqueda = 0.8f;                  // seconds between two looks for prey
    public int choques;                             // storm collisions so far
    bool furiaAvisada;

    public float escalaActual = 1.1f, escalaObjetivo = 1.1f;
    public Vector3 velocidad;                       // level, metres per second

    CuerpoTormenta cuerpo = null!;
    Succionable? presa;
    float tickBusqueda, tickSuccion, cooldownChoque;

    // What this frame found out once, for all of its steps.
    KuvraMain m = null!;
    Vector3 alJugador;                              // on the ground; none without a player
    float distancia;
    bool hayJugador;

    public float EscalaActual => escalaActual;
    public float RadioSuccion => (2.9f + 1.35f * nivel) * (0.7f + 0.3f * escalaActual);
    static float EscalaDe(int nivel) => 0.75f + 0.42f * nivel;

    // ── how it comes ────────────────────────────────────────────────────────
    /// <summary>Takes its tuning from the current town and builds the body. Once, right after it was added.</summary>
    public void Construir()
    {
        pueblo = Campania.actual + 1;
        carrera = Campania.Actual.objetivo == TipoObjetivo.Puntos;
        agresividad = (0.85f + 0.27f * Calc.Clamp01((Campania.actual - 4) / 45f)) * KuvraMain.Dificultad;
        if (carrera)
        {
            (engancheVel, velBase, velPorNivel, cadenciaBusqueda) = (4f, 8.5f, 1.2f, 0.35f);
            agresividad = MathF.Max(agresividad, 1f) * FRENA_CARRERA;
        }
        else cadenciaBusqueda = pueblo < 40 ? 0.8f : 0.6f;
        if (!Campania.modoDevastacion && pueblo > 30) LlegarCrecido();
        Vestir();
    }

    void Vestir()
    {
        Color pie = new(0.55f, 0.53f, 0.6f, 0.78f), copa = new(0.35f, 0.33f, 0.42f, 0.55f);
        cuerpo = new(Node, new("R", Ligero: false, GiroPie: 160f, GiroSube: 150f), (k, t) => CuerpoTormenta.Degrade(pie, copa, null, k, t));

        Material viento = Fabrica.Transp(new(0.72f, 0.72f, 0.8f, 0.38f));
        cuerpo.matsPropios.Add(viento);
        for (int i = 0; i < 5; i++)
        {
            float giro = 85f + 22f * i + 20f * (i % 2), r = CuerpoTormenta.Radio(1f + 1.5f * i) + 0.32f;
            Node rastro = cuerpo.Rastro("RastroViento", i, i % 3 == 0 ? giro : -giro);
            for (int j = 0; j <= i % 2; j++)
            {
                float a = 180f * j + 41f * i, lado = i % 2 == 1 ? 1f : -1f;
                Fabrica.CuboEdifSinSombra("RastroR" + j, rastro, viento, new(r * Calc.Cos(a * Calc.RAD), 0.18f * j, r * Calc.Sin(a * Calc.RAD)),
                    new(6f + 3f * (i % 3), -(a + 90f), lado * (6f + 4f * j)), new(0.9f * r, 0.1f, 0.22f));
            }
        }
        cuerpo.Cintas(new(0.62f, 0.6f, 0.68f, 0.55f), giroBase: 60f, "CintaEspiralR0", "CintaEspiralR1");

        Color tinta = new(0.08f, 0.08f, 0.1f);
        Material ceja = Fabrica.Unlit(tinta);
        cuerpo.matsPropios.Add(ceja);
        cuerpo.Cara(blanco: new(0.95f, 0.9f, 0.85f), pupila: tinta, ceja, tamCeja: new(0.85f, 0.16f, 0.12f), enojo: 22f);
        cuerpo.Polvo(colorA: new(0.45f, 0.42f, 0.48f, 0.5f), colorB: new(0.6f, 0.55f, 0.6f, 0.35f),
            tam: new(0.8f, 2.2f), vida: new(0.5f, 1.1f), vel: new(2f, 5f), max: 150, porSegundo: 50f, radio: 1.1f);
    }

    protected override void OnDestroy() => cuerpo?.Soltar();

    // ── a frame ─────────────────────────────────────────────────────────────
    protected override void Step(float dt)
    {
        if (KuvraMain.I is not { } main) return;
        m = main;
        escalaActual += (escalaObjetivo - escalaActual) * Calc.Clamp01(2f * dt);
        Node.LocalScale = new(escalaActual);
        cuerpo.Mover(dt, velocidad, inclina: 1.6f, ritmo: 2.8f);
        if (!m.JuegoActivo) return;

        hayJugador = m.tornado.Alive();
        alJugador = hayJugador ? (m.tornado.Node.Position - Node.Position).Flat() : Vector3.Zero;
        distancia = hayJugador ? alJugador.Length() : SIN_JUGADOR;
        Succionable? botin = KuvraMain.BotinEnPie;

        Enfurecerse(botin);
        Planear(botin);
        BuscarPresa(dt);
        Succionable? meta = plan == Plan.Botin ? botin : presa;
        Correr(meta, dt);
        MirarA(meta, dt);
        Succionar(dt);
        CrecerPorCuota();
        cooldownChoque -= dt;
        if (!hayJugador || distancia <= 0.01f) return;
        Presionar(dt);
        Chocar();
    }

    /// <summary>A dispute brings it to the size that the loot asks for, with a roar.</summary>
    void Enfurecerse(Succionable? botin)
    {
        if (!m.disputaActiva) { furiaAvisada = false; return; }
        if (furiaAvisada || botin == null) return;
        furiaAvisada = true;
        if (nivel < GeneradorPueblo.ClaseBotin - 1) Crecer(GeneradorPueblo.ClaseBotin - 1, polvareda: 60);
        AudioKuvra.Trueno(0.7f);
        m.Anunciar(Idioma.T("main.botin.pampero.furia"), 2.6f, prioritario: true);
    }

    void Planear(Succionable? botin)
    {
        Plan antes = plan;
        plan = botin != null && PuedeConElBotin ? Plan.Botin
            : pueblo >= PUEBLO_ROBA && distancia < VE_AL_JUGADOR && nivel > 1 ? Plan.Robar
            : Plan.Cazar;
        if (plan != antes) tickBusqueda = 0f;
    }

    bool PuedeConElBotin => m.disputaActiva && nivel >= GeneradorPueblo.ClaseBotin - 1;

    void Correr(Succionable? meta, float dt)
    {
        Vector3 aca = Node.Position, dir = Vector3.Zero;
        if (meta.Alive()) dir = (meta.Node.Position - aca).Flat().Unit();

        float prisa = 1f;
        if (plan == Plan.Botin)
        {
            prisa = PRISA_BOTIN;
            if (hayJugador && distancia > 0.01f && LeGananElBotin(meta!, aca)) (dir, prisa) = (alJugador / distancia, PRISA_CIERRA);
        }
        else if (plan == Plan.Robar && hayJugador && distancia > 0.01f && distancia < TOCA * Escalas + 2f)
            dir = (dir - 0.9f * alJugador / distancia).Unit();   // a thief keeps his distance

        float v = agresividad * (velBase + velPorNivel * nivel) * prisa;
        velocidad += (dir * v - velocidad) * Calc.Clamp01(engancheVel * dt);
        velocidad.Y = 0f;
        Node.Position = GeneradorPueblo.EnElPueblo(aca + velocidad * dt, 2f);
    }

    /// <summary>The player is at the loot, and nearer than we are.</summary>
    bool LeGananElBotin(Succionable botin, Vector3 aca)
    {
        float suya = Calc.FlatDistanceSquared(m.tornado.Node.Position, botin.Node.Position);
        return suya < CUIDA_BOTIN * CUIDA_BOTIN && suya < Calc.FlatDistanceSquared(aca, botin.Node.Position);
    }

    /// <summary>Of both storms together.</summary>
    float Escalas => escalaActual + m.tornado.escalaActual;

    void MirarA(Succionable? meta, float dt)
    {
        if (!hayJugador) return;
        cuerpo.Mirar(distancia < MIRA_AL_JUGADOR ? alJugador : meta.Alive() ? meta.Node.Position - Node.Position : Vector3.UnitZ, dt);
    }

    // ── the player in its way ───────────────────────────────────────────────
    public void Empujar(Vector3 imp) => velocidad += imp;

    /// <summary>In later towns its wind alone keeps the player off.</summary>
    void Presionar(float dt)
    {
        float alcance = PRESIONA * Escalas;
        if (pueblo < PUEBLO_ROBA || distancia >= alcance) return;
        float fuerza = 8f + 10f * Calc.Clamp01((pueblo - PUEBLO_ROBA) / 48f);
        m.tornado.Empujar(alJugador / distancia * ((1f - distancia / alcance) * fuerza * dt));
    }

    void Chocar()
    {
        if (plan == Plan.Robar || cooldownChoque > 0f || distancia >= TOCA * Escalas) return;
        bool porElBotin = plan == Plan.Botin;
        choques++;
        cooldownChoque = porElBotin ? 2f : 4f;
        Vector3 n = alJugador / distancia;
        m.tornado.Empujar(n * (porElBotin ? 22f : 14f));
        velocidad -= REBOTE * n;
        m.ChoqueDeTormentas((Node.Position + m.tornado.Node.Position) / 2f);
    }
}

namespace Kuvra;

/// <summary>
/// The storm that stalks the player in the towns to survive: it circles him, rams him and bombards him with houses. This
/// file holds how it comes, moves and goes; its houses and their debris stand in the others.
/// </summary>
public sealed partial class PamperoAcosador : Behaviour
{
    public const int NIVEL_PRIMERO = 7, NIVEL_ULTIMO = 57;      // towns between which it grows harder
    public const int F_LLEGANDO = 0, F_ACOSANDO = 1, F_YENDOSE = 2;

    // Metres and metres per second
    const float ORBITA_VEL = 11f;
    const float ESCAPE_DIST = 11f, ESCAPE_VEL = 15f;            // nearer than this it backs off
    const float EMBESTIR_VEL = 26f, EMBESTIR_DESDE = 9f, EMPUJE = 20f;
    const float TOCA = 2.4f;                                    // sums of both storms' scales
    const float BORDE = 3f;

    /// <summary>How hard it is in one town.</summary>
    public struct Perfil
    {
        public float cadencia, telegrafo, tVuelo;               // seconds: between throws, of warning, of flight
        public float dmg, escala, prediccion, radioOrbita;      // strength, size, seconds of lead, metres
        public int claseCasa;
        public bool doble;                                      // a second house follows each throw
    }

    /// <summary>The one that is there, or none.</summary>
    public static PamperoAcosador? I;

    public int fase = F_LLEGANDO;
    public Perfil perfil;
    public float escala = CuerpoTormenta.ESCALA_NACE;           // the camera frames it by this
    public Vector3 velocidad;
    float presentacionT;
    float sentidoOrbita = 1f;

    float embestirCdT = 9f, embestirT;                          // seconds until the next ram, and left of this one
    Vector3 embestirDir;
    bool embistio;                                              // this ram has hit

    CuerpoTormenta cuerpo = null!;

    public float EscalaPublica => escala;

    /// <param name="nivel">The town's number, from 1.</param>
    public static Perfil PerfilDe(int nivel)
    {
        float a = Calc.Clamp01((nivel - NIVEL_PRIMERO) / (float)(NIVEL_ULTIMO - NIVEL_PRIMERO));
        bool tarde = nivel > 36;
        return new()
        {
            cadencia = 9f - 5f * a,
            telegrafo = 1f - 0.4f * a,
            tVuelo = 2.2f - 0.85f * a,
            dmg = 30f + 20f * a,
            escala = 1.7f + 0.6f * a,
            radioOrbita = 24f - 4f * a,
            prediccion = tarde ? 0.45f : 0.15f,
            claseCasa = tarde ? 5 : 4,
            doble = nivel > 46,
        };
    }

    public static bool CorrespondeEnEsteNivel() => !Campania.modoDevastacion && Campania.Actual.objetivo == TipoObjetivo.Sobrevivir;

    // ── how it comes and goes ───────────────────────────────────────────────
    /// <summary>The one that is there already, or a new one near the player.</summary>
    public static PamperoAcosador Invocar(KuvraMain m)
    {
        if (I.Alive()) return I;
        Perfil perfil = PerfilDe(Campania.actual + 1);
        float a = Rng.Below1() * Calc.TAU;
        Vector3 centro = m.tornado.Alive() ? m.tornado.Node.Position : Vector3.Zero;
        Vector3 pos = GeneradorPueblo.EnElPueblo(centro + perfil.radioOrbita * new Vector3(Calc.Cos(a), 0f, Calc.Sin(a)), 4f);
        var nuevo = new Node("PamperoAcosador", null, pos).Add<PamperoAcosador>();
        nuevo.perfil = perfil;
        nuevo.Construir();

        m.Estruendo(0.7f, 1f, 7f);
        AudioKuvra.Trueno(0.9f);
        m.Anunciar(Idioma.T("bosses.acosador.entrada"), 4f, prioritario: true);
        return nuevo;
    }

    public static void Retirar(KuvraMain m)
    {
        if (!I.Alive() || I.fase == F_YENDOSE) return;
        I.fase = F_YENDOSE;
        I.ApagarArmas();
        m.Anunciar(Idioma.T("bosses.acosador.sefue"), 3f, prioritario: true);
        AudioKuvra.Whoosh(0.8f);
    }

    void Construir()
    {
        Color pie = new(0.16f, 0.3f, 0.2f, 0.85f), copa = new(0.07f, 0.13f, 0.09f, 0.62f);
        Color veta = new(0.45f, 0.8f, 0.35f), ceja = new(0.95f, 0.85f, 0.15f);
        cuerpo = new(Node, new("A", Ligero: false, GiroPie: 175f, GiroSube: 160f), (k, t) => CuerpoTormenta.Degrade(pie, copa, veta, k, t));
        cuerpo.Rastros(3, new(0.4f, 0.45f, 0.38f, 0.4f));
        cuerpo.Cintas(veta.WithAlpha(0.55f), giroBase: 70f, "CintaA");
        cuerpo.Cara(blanco: new(0.95f, 0.92f, 0.8f), pupila: new(0.18f, 0.42f, 0.12f),
            ceja: Fabrica.Emisivo(ceja, ceja * 0.85f, 3f), tamCeja: new(0.95f, 0.2f, 0.14f), enojo: 25f);
        cuerpo.Polvo(colorA: new(0.16f, 0.22f, 0.14f, 0.5f), colorB: new(0.3f, 0.36f, 0.22f, 0.35f),
            tam: new(0.9f, 2.2f), vida: new(0.5f, 1f), vel: new(2f, 4.5f), max: 120, porSegundo: 40f, radio: 1.2f);
        ConstruirArmas();
        Node.LocalScale = new(escala);
    }

    protected override void OnEnable() => I = this;
    protected override void OnDisable() { if (I == this) I = null; }

    protected override void OnDestroy()
    {
        cuerpo?.Soltar();
        SoltarArmas();
    }

    // ── a frame ─────────────────────────────────────────────────────────────
    protected override void Step(float dt)
    {
        if (KuvraMain.I is not { } m) return;
        cuerpo.Mover(dt, velocidad, inclina: 1.2f, ritmo: 2.6f);
        cuerpo.Aplastar(dt, casazo.Apunta);
        if (m.tornado.Alive()) cuerpo.Mirar(m.tornado.Node.Position - Node.Position, dt);
        VigilarPedazones(m);
        ActualizarAnilloGracia(m);

        switch (fase)
        {
            case F_LLEGANDO: Llegar(dt); break;
            case F_ACOSANDO: Acosar(m, dt); break;
            case F_YENDOSE: Esfumarse(dt); break;
        }
        Node.LocalScale = new(escala);
    }

    void Llegar(float dt)
    {
        presentacionT += dt;
        escala = CuerpoTormenta.EscalaAlLlegar(presentacionT, perfil.escala);
        if (presentacionT < 2f) return;
        escala = perfil.escala;
        fase = F_ACOSANDO;
    }

    void Esfumarse(float dt)
    {
        escala = Calc.MoveTowards(escala, 0.1f, 1.6f * dt);
        Node.Position += 6f * dt * Vector3.UnitY;
        if (escala <= 0.11f) Node.Destroy();
    }

    void Acosar(KuvraMain m, float dt)
    {
        if (!m.JuegoActivo || m.victoria || m.derrota)
        {
            velocidad = Vector3.Zero;
            if (casazo.Apunta || segundaT > 0f) ApagarArmas();
            return;
        }
        if (m.tornado.Alive()) Orbitar(m, dt);
        ActualizarMunicion(m, dt);
    }

    void Orbitar(KuvraMain m, float dt)
    {
        Tornado t = m.tornado;
        Vector3 jugador = t.Node.Position, u = (Node.Position - jugador).Flat();
        float r = u.Length();
        if (r < 0.5f) (u, r) = (Vector3.UnitZ, 1f);
        else u /= r;

        if (embestirT > 0f) { Embestir(m, u, r, dt); return; }
        embestirCdT -= dt;
        if (embestirCdT <= 0f && !casazo.Apunta && segundaT <= 0f && r > EMBESTIR_DESDE)
        {
            embestirCdT = Rng.Range(11f, 16f);
            embistio = false;
            embestirDir = -u;
            embestirT = 1.7f;
            AudioKuvra.Trueno(0.35f);
        }

        bool escapa = r < ESCAPE_DIST;
        float ang = MathF.Atan2(u.Z, u.X) + (escapa ? 0f : 0.45f * sentidoOrbita);
        Vector3 quiere = jugador + perfil.radioOrbita * new Vector3(Calc.Cos(ang), 0f, Calc.Sin(ang));
        Vector3 meta = GeneradorPueblo.EnElPueblo(quiere, BORDE);
        if (Calc.FlatDistanceSquared(quiere, meta) > 4f) sentidoOrbita = -sentidoOrbita;   // the town ends here: back the other way
        bool arrinconado = escapa && quiere.X != meta.X && quiere.Z != meta.Z;
        // Out past him, or it would stand there for good.
        if (arrinconado) meta = GeneradorPueblo.EnElPueblo(jugador - perfil.radioOrbita * u, BORDE);
        if (casazo.Apunta) { velocidad = Vector3.Zero; return; }

        Vector3 dir = (meta - Node.Position).Flat();
        if (dir.LengthSquared() > 1f) dir = dir.Unit();
        Correr(dir * (escapa ? ESCAPE_VEL : ORBITA_VEL), 3f, dt);
    }

    void Correr(Vector3 quiere, float enganche, float dt)
    {
        velocidad += (quiere - velocidad) * Calc.Clamp01(enganche * dt);
        Node.Position = GeneradorPueblo.EnElPueblo(Node.Position + velocidad * dt, BORDE);
    }

    /// <param name="u">From the player to us, level.</param>
    void Embestir(KuvraMain m, Vector3 u, float r, float dt)
    {
        embestirT -= dt;
        if (r > 0.5f) embestirDir = Calc.Slerp(embestirDir, -u, 2.5f * dt);
        if (!embistio && r < TOCA * (escala + m.tornado.escalaActual))
        {
            embistio = true;
            m.tornado.Empujar(-EMPUJE * u);
            m.ChoqueDeTormentas((Node.Position + m.tornado.Node.Position) / 2f);
            embestirT = MathF.Min(embestirT, 0.35f);
        }
        Correr(EMBESTIR_VEL * embestirDir, 6f, dt);
    }
}

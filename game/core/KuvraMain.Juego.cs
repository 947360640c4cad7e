namespace Kuvra;

// The states of a match, and the rules of a frame of play in the one order that everybody relies on.
public partial class KuvraMain
{
    const float CAIDA_INTRO = 1.5f;           // seconds in which the storm comes down
    const float ALTURA_INTRO = 40f;           // metres

    // Hunger: strength lost per second
    const float HAMBRE = 1.2f, HAMBRE_POR_NIVEL = 0.45f;
    const float HAMBRE_CON_JEFE = 1.7f, HAMBRE_CON_JEFE_GIRA = 1.15f;   // times as much while a boss lives
    const float SIN_HAMBRE = 8f;              // seconds of play before it sets in
    const float FUERZA_AVISA = 40f, FUERZA_LATE = 30f;   // below these comes the hint, and the heart beats

    const float RELOJ_APURA = 10.5f;          // seconds left from which the clock ticks

    public float introT;
    public bool introListo;                   // the player has asked to start
    public float introDespegue;               // introT at that moment
    public bool saltarIntroRapido;

    // Seconds until the next one
    public float latidoTimer;                 // heartbeat of a weak storm
    public float vinetaTick;                  // look at the strength for the dark edge of the picture
    public float rayoTimer;                   // bolt of ancestral mode
    public float fuegosT;                     // firework of a victory

    public TornadoRival? rival;
    public float spawnRivalT;                 // until it comes, in towns where it does so by the clock
    public bool acosadorInvocado;

    public int ultimoSegundoTick = -1;        // second left at which the clock ticked last
    bool hambreAvisada;

    protected override void Step(float dt)
    {
        switch (estado)
        {
            case Estado.Final: UpdateFinal(dt); break;
            case Estado.Juego: UpdateJuego(dt); break;
            case Estado.Intro: UpdateIntro(dt); break;
        }

        if (luzCielo.Alive() && solEscena.Alive()) luzCielo.Enabled = solEscena.Enabled;
        if (flash > 0f) flash -= 2.2f * dt;
        Descontar(ref avisoTiempoExtra, dt);
        for (int i = 0; i < chipPopT.Length; i++) Descontar(ref chipPopT[i], dt);
        EnvejecerPopups(dt);
    }

    // In every state and after everybody has moved: the ground would jump if it only followed the storm in play.
    protected override void LateStep(float dt) =>
        BentWorld.Set(tornado.Alive() ? Aca with { Y = 0f } : Vector3.Zero, CURVA_FUERZA, CURVA_MAX);

    static void Descontar(ref float t, float dt) { if (t > 0f) t -= dt; }

    // ── intro ───────────────────────────────────────────────────────────────
    void UpdateIntro(float dt)
    {
        introT += dt;
        Descontar(ref anuncioT, dt);
        if (!introListo)
        {
            bool tecla = Input.WentDown(Key.Return) || Input.WentDown(Key.KeypadEnter) || Input.WentDown(Key.Space);
            if ((saltarIntroRapido && introT > 0.25f) || (introT > 0.6f && tecla)) PedirIniciarNivel();
            return;
        }

        float a = Calc.Clamp01((introT - introDespegue) / CAIDA_INTRO);
        tornado.Node.Active = true;
        tornado.Node.Position = Aca with { Y = ALTURA_INTRO * (1f - a * a) };
        if (a >= 1f) EmpezarJuego();
    }

    void EmpezarJuego()
    {
        camara.Sacudir(1.4f);
        Explotar(Aca, new(0.85f, 0.75f, 0.6f), 60);
        AudioKuvra.Pop(5);
        estado = Estado.Juego;
        tornado.activo = true;

        tutSpawn = Aca;
        tutMovAcum = tutGraciaReloj = 0f;
        tutFallbackCrecerT = -1f;
        etapaActual = etapaComboPico = 0;
        etapaBase = ValorEtapa(0);

        ConfigPueblo pueblo = Campania.Actual;
        string meta = pueblo.objetivo == TipoObjetivo.Etapas && pueblo.etapas is { Length: > 0 } etapas
            ? Idioma.F("main.intro.etapa1", etapas[0].texto.ToUpperInvariant()) + AvisoCrecer(EtapaTipo(0))
            : Idioma.F("main.intro.objetivo", pueblo.objetivoTexto.ToUpperInvariant());
        Anunciar(meta, 3.5f);
        AudioKuvra.NivelViento(1, ancestral: false);
        if (pueblo.rivalNivel == ConfigPueblo.RIVAL_AL_EMPEZAR) spawnRivalT = 3.5f;
        if (BotinVivo) Hint("botin", Idioma.T("main.hint.botin"));
    }

    // ── play ────────────────────────────────────────────────────────────────
    void UpdateJuego(float dt)
    {
        if (Input.WentDown(Key.P) || Input.WentDown(Key.Escape)) pausado = !pausado && !TutorialKuvra.EnCartel;
        if (pausado) return;

        LlamarAlJefe();
        if (EnMudanza) { ActualizarMudanza(dt); return; }
        if (!objetivoCumplido) ActualizarEtapas();
        if (victoria) { PasoVictoria(dt); return; }
        if (CarreraPerdida()) { PerderCarrera(); return; }

        ActualizarPoderes(dt);
        juegoT += dt;
        maxDt = MathF.Max(maxDt, dt);
        TutorialTick(dt);
        EnfocarTornado();
        PublicarPantalla();

        if (spawnRivalT > 0f && (spawnRivalT -= dt) <= 0f) SpawnearRival();
        if (disputaActiva) disputaT += dt;
        Descontar(ref avisoCandadoT, dt);
        LlamarAlAcosador();
        tBanda[Banda] += dt;

        PasarHambre(dt);
        if (fuerza <= 0f) { Derrotar(); return; }
        Latir(dt);
        Vinetear(dt);

        if (Campania.modoDevastacion) ActualizarGira(dt);
        ActualizarAlerta(dt);
        GestionarCazadores();

        if (comboTimer > 0f && (comboTimer -= dt) <= 0f) (combo, multiplicador) = (0, 1);
        Descontar(ref calambreT, dt);
        Descontar(ref mojadoT, dt);
        Descontar(ref disfrazT, dt);
        Descontar(ref azucarT, dt);
        Descontar(ref soplidoDenegadoT, dt);
        Descontar(ref slotDenegadoT, dt);
        Descontar(ref toastPoderT, dt);
        Descontar(ref misionNuevaT, dt);
        Descontar(ref soplidoCooldown, dt);

        if (Input.WentDown(Key.Space) || ControlTactil.ConsumirSoplido()) IntentarSoplar();
        Descontar(ref misionFlashT, dt);
        PasoMisiones(dt);

        if (ancestralActivo && PasoAncestral(dt)) { Finalizar(); return; }
        if (SeAcaboElTiempo(dt)) { Finalizar(); return; }
        Descontar(ref anuncioT, dt);
        DecirHint();
    }

    void PasoVictoria(float dt)
    {
        victoriaT -= dt;
        Descontar(ref anuncioT, dt);
        fuegosT -= dt;
        if (fuegosT <= 0f && !victoriaSinFiesta)
        {
            fuegosT = 0.35f;
            // Round the storm, however big it is: inside it nobody would see them.
            Vector3 lugar = Aca + tornado.escalaActual * new Vector3(Rng.Range(-8f, 8f), Rng.Range(3f, 9f), Rng.Range(-8f, 8f));
            Explotar(lugar, Color.FromHsv(Rng.Unit(), 0.7f, 1f), 30);
            AudioKuvra.Pop(Rng.Range(2, 5));
        }
        if (victoriaT <= 0f) Finalizar();
    }

    bool CarreraPerdida() =>
        !objetivoCumplido && rival.Alive() && Campania.Actual is { objetivo: TipoObjetivo.GanarPampero } c && rival.puntos >= c.objetivoValor;

    void PerderCarrera()
    {
        Anunciar(Idioma.T("main.rival.primero"), 3f, prioritario: true);
        AudioKuvra.Trueno(0.8f);
        Finalizar();
    }

    void EnfocarTornado()
    {
        if (dofEscena is { On: true }) dofEscena.FocusDistance.Override(MathF.Max(Vector3.Distance(camara.Node.Position, Aca) + 6f, 10f));
    }

    void LlamarAlAcosador()
    {
        if (acosadorInvocado || juegoT < 4f || !PamperoAcosador.CorrespondeEnEsteNivel()) return;
        acosadorInvocado = true;
        PamperoAcosador.Invocar(this);
    }

    // ── strength ────────────────────────────────────────────────────────────
    /// <summary>A giant is hungrier in the tour.</summary>
    float HambreDeGigante() => Campania.modoDevastacion ? 0.3f * nivel + 0.7f : 1f;

    void PasarHambre(float dt)
    {
        ConfigPueblo pueblo = Campania.Actual;
        if (juegoT <= SIN_HAMBRE || pueblo.sinFuerza || disputaActiva) return;

        float pierde = drenajeMult * (HAMBRE_POR_NIVEL * nivel + HAMBRE) * pueblo.drenajeFactor * Dificultad * HambreDeGigante() * dt;
        if (boss.Alive()) pierde *= Campania.modoDevastacion ? HAMBRE_CON_JEFE_GIRA : HAMBRE_CON_JEFE;
        fuerza -= pierde;
        drenTotal += pierde;
        fuerzaMinima = MathF.Min(fuerzaMinima, fuerza);

        if (hambreAvisada || fuerza <= 0f || fuerza >= FUERZA_AVISA) return;
        hambreAvisada = true;
        Hint("hambre", Idioma.T("main.hint.hambre"));
    }

    void Latir(float dt)
    {
        if (fuerza >= FUERZA_LATE || (latidoTimer -= dt) > 0f) return;
        latidoTimer = 0.9f;
        AudioKuvra.Latido(0.6f);
    }

    void Vinetear(float dt)
    {
        vinetaTick -= dt;
        if (vinetaTick > 0f || vinetaDinamica == null) return;
        vinetaTick = 0.25f;
        vinetaDinamica.Intensity.Override(vinetaBase + (1f - fuerza / FUERZA_MAX) * 0.14f);
    }

    // ── ancestral mode and clock ────────────────────────────────────────────
    /// <summary>True when the mode has run out and the match with it; the tour goes on without it.</summary>
    bool PasoAncestral(float dt)
    {
        ancestralRestante -= dt;
        if ((rayoTimer -= dt) <= 0f)
        {
            rayoTimer = Rng.Range(0.5f, 1.1f);
            LanzarRayo();
        }
        if (ancestralRestante > 0f) return false;
        if (!Campania.modoDevastacion) return true;

        ancestralActivo = tornado.ancestral = false;
        tornado.escalaObjetivo = Tornado.EscalaDeNivel(nivel);
        AudioKuvra.NivelViento(nivel, ancestral: false);
        Anunciar(Idioma.T("main.ancestral.apagado"), 2.5f);
        return false;
    }

    bool SeAcaboElTiempo(float dt)
    {
        if (ancestralActivo || Campania.modoDevastacion) return false;
        if (!TutorialKuvra.CongelaReloj) tiempoRestante -= dt;
        int segundo = Calc.Ceil(tiempoRestante);
        if (tiempoRestante <= RELOJ_APURA && segundo >= 1 && segundo != ultimoSegundoTick)
        {
            ultimoSegundoTick = segundo;
            AudioKuvra.Tick();
        }
        return tiempoRestante <= 0f;
    }

    // ── the rival ───────────────────────────────────────────────────────────
    /// <summary>It comes out of the corner opposite the player.</summary>
    public void SpawnearRival()
    {
        if (rival.Alive()) return;
        float lejos = GeneradorPueblo.MITAD - 20f;
        Vector3 aca = Aca;
        rival = new Node("ElPampero", null, new(aca.X > 0f ? -lejos : lejos, 0f, aca.Z > 0f ? -lejos : lejos)).Add<TornadoRival>();
        rival.Construir();
        flash = 0.6f;
        camara.Sacudir(0.8f);
        AudioKuvra.Ancestral();
        if (Campania.actual == 4 && BotinVivo) Hint("pampero_botin", Idioma.T("main.hint.pampero_botin"));
        if (Campania.actual < 8) Anunciar(Idioma.T("main.rival.llego"), 2.5f);
    }
}

namespace Kuvra;

// The devastation tour: waves, batteries, bands of bosses, and the change of town in place.
public partial class KuvraMain
{
    const float OLEADA_SEG = 40f, OLEADA_SEG_MAX = 25f;         // seconds between waves, below the top level and at it
    const int OLEADA_TOPE = 30;
    const float UMBRAL_ARRASADO = 0.22f;                        // a town with so little left counts as razed
    const int BATERIA_OLEADA_INICIAL = 3, BATERIA_TOPE = 5;
    const int NIVEL_JEFE_GIRA = 4, JEFES_TOPE = 6;
    const float JEFES_RESPIRO = 7f;                             // seconds of warning
    const float MUDANZA_DUR = 1.9f, MUDANZA_REGENERA = 0.95f;   // seconds: the whole change of town, and left of it at the build
    const float DESTELLO_MUDANZA = 1.6f;
    const int MONEDAS_POR_PUEBLO = 5;

    public int oleada = 1;
    public float oleadaT = OLEADA_SEG, bateriaTickT = 3f;
    public bool nivelMaximoAvisado;

    public int jefesDeLaParada;
    public float jefesRespiroT = -1f;
    public bool jefesInvocados, jefesVencidos, jefesAvisados, huboJefesEnLaPartida;

    public int pueblosArrasados, aspirablesIniciales;
    public float chequeoArrasadoT = 2f;
    public float mudanzaT;
    public bool mudanzaRegenerada, mudanzaDisparada;
    bool mudanzaDestello;                                       // the flash has had its frame: the town changes in the next one

    /// <summary>This match is the tour, even when what follows it has been chosen already.</summary>
    bool enGira;

    public bool EnMudanza => mudanzaT > 0f;
    public bool TreguaDeJefes => Campania.modoDevastacion && PamperoNegro.Vivos.Count > 0;
    public int BateriasVivas => Campania.modoDevastacion ? BateriaAntitornado.Vivas : 0;

    /// <summary>Danger pays: what a bite is worth in the tour.</summary>
    public float MultPeligro => Campania.modoDevastacion ? 1f + 0.15f * oleada : 1f;

    /// <summary>How many of the town's ordinary things still stand.</summary>
    public int AspirablesVivos()
    {
        int vivos = 0;
        foreach (Succionable s in Succionable.Todos)
            if (s.Alive() && !s.absorbido && s.EsCosaQuieta) vivos++;
        return vivos;
    }

    void ActualizarGira(float dt)
    {
        if (!TreguaDeJefes)
        {
            if ((oleadaT -= dt) <= 0f) SubirOleada();
            GestionarBaterias(dt);
        }
        ActualizarJefesGira(dt);

        if (mudanzaDisparada || aspirablesIniciales <= 0 || (chequeoArrasadoT -= dt) > 0f) return;
        chequeoArrasadoT = 2f;
        if (AspirablesVivos() <= Calc.Ceil(UMBRAL_ARRASADO * aspirablesIniciales)) IniciarMudanza(porLosJefes: false);
    }

    void SubirOleada()
    {
        oleada = Math.Min(oleada + 1, OLEADA_TOPE);
        oleadaT = nivel < Tornado.NIVEL_MAX ? OLEADA_SEG : OLEADA_SEG_MAX;
        calor = MathF.Max(calor, Math.Min(oleada, ALERTA_MAX));
        Anunciar(Idioma.F("main.oleada.sube", oleada), 3f, prioritario: true);
        AudioKuvra.Sirena(0.7f);
        flash = 0.5f;
        camara.KickFov(4f);
        Vibrar();
    }

    // ── batteries ───────────────────────────────────────────────────────────
    void GestionarBaterias(float dt)
    {
        if ((bateriaTickT -= dt) > 0f) return;
        bateriaTickT = 2.5f;
        int hacenFalta = oleada < BATERIA_OLEADA_INICIAL ? 0 : Math.Min((oleada - BATERIA_OLEADA_INICIAL) / 2 + 1, BATERIA_TOPE);
        if (BateriaAntitornado.Vivas >= hacenFalta || !PosicionBateria(out Vector3 lugar)) return;

        BateriaAntitornado.Crear(Node.Child("Pueblo") ?? Node, lugar);
        AudioKuvra.Sirena(0.65f);
        camara.Sacudir(0.5f);
        Anunciar(Idioma.T("main.bateria.aviso"), 3f, prioritario: true);
        Hint("baterias", Idioma.T("main.hint.baterias"));
    }

    /// <summary>The farthest of a dozen points on street lines, which run on under a lake; false when no dry one is far enough.</summary>
    bool PosicionBateria(out Vector3 lugar)
    {
        lugar = default;
        float m = GeneradorPueblo.MITAD - 8f, mejor = -1f;
        if (m < 6f) return false;
        List<float> calles = GeneradorPueblo.CallesCoords;
        for (int i = 0; i < 12; i++)
        {
            float calle = calles.Count > 0 ? calles[Rng.Range(0, calles.Count)] : 0f;
            bool enX = Rng.Unit() > 0.5f;
            float largo = Rng.Range(-m, m);
            Vector3 candidato = enX ? new(largo, 0f, calle) : new(calle, 0f, largo);
            float d = Vector3.Distance(candidato, Aca);
            if (d <= mejor || !BateriaNPC.EnSeco(candidato)) continue;
            mejor = d;
            lugar = candidato;
        }
        if (mejor >= 30f) return true;
        lugar = default;
        return false;
    }

    // ── the band of bosses, one at each stop ────────────────────────────────
    void ActualizarJefesGira(float dt)
    {
        if (mudanzaDisparada) return;
        if (jefesInvocados)
        {
            if (jefesVencidos || AsaltoFinal.I.Alive() || PamperoNegro.Vivos.Count > 0) return;
            jefesVencidos = true;
            IniciarMudanza(porLosJefes: true);
        }
        else if (nivel >= NIVEL_JEFE_GIRA)
        {
            if (jefesRespiroT < 0f)
            {
                jefesRespiroT = JEFES_RESPIRO;
                Anunciar(Idioma.T("main.gira.vienen"), 3.5f, prioritario: true);
                AudioKuvra.Sirena(0.75f);
            }
            else if ((jefesRespiroT -= dt) <= 0f) InvocarJefesGira();
        }
        else if (nivel == NIVEL_JEFE_GIRA - 1 && !jefesAvisados)
        {
            jefesAvisados = true;
            Hint("jefesgira", Idioma.T("main.hint.jefesgira"));
        }
    }

    void InvocarJefesGira()
    {
        // One more at each stop; once the band is full, its members grow stronger instead.
        int n = Math.Min(pueblosArrasados + 1, JEFES_TOPE), conBandaLlena = pueblosArrasados + 1 - n;
        bool vinieron = AsaltoFinal.IniciarGira(this, n,
            vida: MathF.Min(1f + 0.05f * pueblosArrasados + 0.09f * conBandaLlena, 3.2f) * 20f,
            vel: MathF.Min(0.8f + 0.02f * conBandaLlena, 1.15f),
            casazoCd: MathF.Max(8.5f - 0.15f * conBandaLlena, 5.5f),
            escala: MathF.Min(3.6f - 0.1f * (n - 1) + 0.05f * conBandaLlena, 4.6f),
            monedas: Math.Min(pueblosArrasados + 5, 15),
            primeraPelea: !huboJefesEnLaPartida);
        if (!vinieron) return;

        jefesDeLaParada = n;
        jefesInvocados = huboJefesEnLaPartida = true;
        RetirarCazadores();
        RebrotePueblo.Crear();
    }

    void LimpiarJefesGira()
    {
        if (AsaltoFinal.I.Alive()) AsaltoFinal.I.Node.DestroyNow();
        DestruirTodos(PamperoNegro.Vivos);
        PamperoNegro.ResetMunicion();
        RebrotePueblo.Limpiar();
        jefesInvocados = jefesVencidos = false;
        jefesDeLaParada = 0;
        jefesRespiroT = -1f;
    }

    static void DestruirTodos<T>(List<T> lista) where T : Component
    {
        for (int i = lista.Count - 1; i >= 0; i--)
            if (i < lista.Count && lista[i].Alive()) lista[i].Node.DestroyNow();   // to the end, before the new town grows
        lista.Clear();
    }

    // ── the next town ───────────────────────────────────────────────────────
    public void IniciarMudanza(bool porLosJefes)
    {
        if (EnMudanza) return;
        mudanzaRegenerada = false;
        mudanzaDisparada = true;
        mudanzaT = MUDANZA_DUR;
        pueblosArrasados++;
        tornado.activo = false;

        int premio = 400 * oleada + 500;
        puntos += premio;
        Fortalecer(25f);
        AgregarPopup(SobreTornado(5f), "+" + premio, new(1f, 0.75f, 0.25f));
        monedasRonda += MONEDAS_POR_PUEBLO;
        Skins.GanarMonedas(MONEDAS_POR_PUEBLO);
        AgregarPopup(SobreTornado(7.5f), Idioma.T("main.popup.monedas5"), ORO);
        GuardarRecordsDeGira();   // a power cut would take an hour of play

        Estruendo(1.5f, 1.7f, 14f);
        Explotar(SobreTornado(3f), new(1f, 0.85f, 0.4f), 80);
        AudioKuvra.Ancestral();
        AudioKuvra.Trueno(0.9f);
        Vibrar();
        Anunciar(Idioma.F(porLosJefes ? "main.gira.volteaste" : "main.gira.arrasado", premio), 3.5f, prioritario: true);
    }

    void ActualizarMudanza(float dt)
    {
        mudanzaT -= dt;
        Descontar(ref anuncioT, dt);
        Descontar(ref toastPoderT, dt);
        Descontar(ref misionFlashT, dt);

        if (!mudanzaRegenerada && mudanzaT <= MUDANZA_REGENERA)
        {
            // The flash first, for one frame: the build takes a while, and the picture stands still meanwhile.
            if (!mudanzaDestello)
            {
                mudanzaDestello = true;
                flash = DESTELLO_MUDANZA;
                return;
            }
            mudanzaDestello = false;
            RegenerarPueblo();
        }
        if (mudanzaT <= 0f) TerminarMudanza();
    }

    void RegenerarPueblo()
    {
        mudanzaRegenerada = true;
        flash = DESTELLO_MUDANZA;
        camara.Sacudir(1.2f);

        LimpiarJefesGira();
        DestruirTodos(cazadores);
        DestruirTodos(SondaProyectil.Todas);
        BateriaAntitornado.LimpiarTodas();
        DestruirTodos(Succionable.Todos);
        PersonaNPC.Todas.Clear();
        foreach (Node cubo in poolEscombros) cubo.Active = false;
        popups.Clear();
        if (Node.Child("Pueblo") is { } viejo)
        {
            viejo.Name = "PuebloArrasado";
            viejo.DestroyNow();
        }
        GeneradorPueblo.SoltarHorneado();
        FrameLoop.LetGo(hasTime: false);

        Campania.PrepararGira(pueblosArrasados);
        RepintarAmbiente();
        GeneradorPueblo.Construir(Node);
        Clock.ForgiveNextFrame();
        VientoMundo.PedirEscaneo();
        aspirablesIniciales = AspirablesVivos();
        chequeoArrasadoT = 4f;
        mudanzaDisparada = false;
        bateriaTickT = 6f;

        tornado.Node.Position = Vector3.Zero;
        SeguirAlTornado();
        nivel = 1;
        tornado.SubirNivel(1);
        crecimiento = 0f;
        tragadosPorTipo.Clear();
        nivelMaximoAvisado = false;
        prohibidosTragados = 0;
        VerificarProhibido();

        oleadaT = OLEADA_SEG;
        oleada = Math.Max(oleada - 1, 1);
        misionActiva = false;
        misionProgreso = 0;
        misionCooldown = 4f;
        misionSinProgreso = 0f;
        Explotar(Aca + 2f * Vector3.UnitY, new(1f, 0.9f, 0.5f), 70);
        AudioKuvra.Pop(5);
    }

    void TerminarMudanza()
    {
        mudanzaT = 0f;
        tornado.activo = true;
        camara.KickFov(8f);
        AudioKuvra.NivelViento(nivel, ancestralActivo);
        Anunciar(Idioma.F("main.gira.pueblo", pueblosArrasados + 1), 3.5f, prioritario: true);
    }

    /// <summary>Only a defeat ends the tour, so whoever has enough of it leaves: his records count all the same.</summary>
    public void GuardarRecordsDeGira()
    {
        if (!enGira) return;
        fueRecord |= Campania.GuardarRecordDevastacion(puntos);   // a razed town may have written it already
        fueRecordPueblos |= Campania.GuardarRecordPueblos(pueblosArrasados);
    }
}

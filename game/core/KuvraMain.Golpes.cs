namespace Kuvra;

// What hurts the storm, who is sent after it, and how it strikes back with the blow.
public partial class KuvraMain
{
    // The blow
    internal const float SOPLIDO_ESPERA = 3f; // seconds until the next one
    const float SOPLIDO_CUESTA = 4f;          // strength
    const float SOPLIDO_MINIMO = 8f;          // strength below which there is no breath left
    const float SOPLIDO_RADIO = 13f;          // metres for a storm of scale 1

    const float CASAZO_GRACIA = 1.2f;         // seconds after a house in which no other one hurts
    const int CAMIONETAS_TOPE = 8;            // trucks in the tour

    bool Intocable => estado != Estado.Juego || victoria || EnMudanza;

    /// <summary>The paper shield: the hit becomes confetti.</summary>
    bool Rebota(Vector3 pos)
    {
        if (!Rng.Chance(escudoProb)) return false;
        Explotar(pos, new(1f, 0.6f, 0.9f), 25);
        Anunciar(Idioma.T("main.golpe.papelitos"), 1.5f, false);
        AudioKuvra.Pop(1);
        return true;
    }

    void Doler(float cuanto)
    {
        sondasRecibidas++;
        sondasTotales++;
        tornado.Golpe();
        fuerza = MathF.Max(0f, fuerza - cuanto);
        fuerzaMinima = MathF.Min(fuerzaMinima, fuerza);
        Vibrar();
    }

    /// <summary>A probe, a shell, or anything else that stings.</summary>
    public void SondaImpacto(Vector3 pos)
    {
        if (Intocable || Rebota(pos)) return;
        Doler(1.5f * DanioSondaActual);
        calambreT = MathF.Max(calambreT, nivel <= 3 ? 1.4f : nivel == 4 ? 0.98f : 0.7f);
        camara.Sacudir(0.8f);
        Explotar(pos, new(0.4f, 0.95f, 1f), 40);
        AudioKuvra.Zap(0.8f, 1.3f);
        Anunciar(Idioma.T("main.golpe.sonda.calambre"), 1.6f, false);
        if (fuerza <= 0f) Derrotar();
    }

    public void GolpeDeRayoJefe(Vector3 pos)
    {
        if (Intocable || Rebota(pos)) return;
        Doler(nivel >= 5 ? 12f : 16f);
        calambreT = MathF.Max(calambreT, nivel < 4 ? 0.8f : 0.5f);
        camara.Sacudir(0.95f);
        Explotar(pos + Vector3.UnitY, new(0.55f, 0.9f, 1f), 45);
        AudioKuvra.Zap(0.9f, 0.8f);
        Anunciar(Idioma.T("main.golpe.rayojefe"), 1.8f, false);
        if (fuerza <= 0f) Derrotar();
    }

    public bool CasazoEnGracia => Clock.Now < casazoGraciaHasta;

    /// <summary>A whole house. True when it hurt.</summary>
    public bool GolpeDeCasazo(Vector3 pos, float dmg, Vector3 empuje)
    {
        if (Intocable || CasazoEnGracia || Rebota(pos)) return false;
        casazoGraciaHasta = Clock.Now + CASAZO_GRACIA;
        Doler(nivel >= 5 ? dmg * 0.7f : dmg);
        tornado.Empujar(empuje);
        camara.Sacudir(1.1f);
        camara.KickFov(7f);
        Explotar(pos, new(1f, 0.55f, 0.25f), 40);
        AudioKuvra.Choque(1f);
        AudioKuvra.Crujido(0.8f, 0.7f);
        HitStopPublico(0.12f);
        Anunciar(Idioma.T("main.golpe.casazo"), 2f, false);
        if (fuerza <= 0f)
        {
            derrotaPorCasazo = true;
            Derrotar();
        }
        return true;
    }

    /// <summary>Two storms touch. Only noise: whoever ran into the player pushes him.</summary>
    public void ChoqueDeTormentas(Vector3 punto)
    {
        camara.Sacudir(1.3f);
        camara.KickFov(8f);
        Explotar(punto + 3f * Vector3.UnitY, Color.White, 70);
        EyectarEscombros(6, punto + 4f * Vector3.UnitY);
        AudioKuvra.Pop(5);
        AudioKuvra.Trueno(0.7f);
        Vibrar();
        TutorialKuvra.NotificarChoque();
        if (anuncioT <= 0f) Anunciar(Idioma.T("main.choque"), 2f, false);
    }

    // ── storm chasers ───────────────────────────────────────────────────────
    void GestionarCazadores()
    {
        ConfigPueblo pueblo = Campania.Actual;
        if (pueblo.sinCazatormentas) return;
        int activos = 0;
        for (int i = cazadores.Count - 1; i >= 0; i--)
        {
            if (!cazadores[i].Alive()) cazadores.RemoveAt(i);
            else if (!cazadores[i].retirada) activos++;
        }
        if (boss.Alive()) return;

        int hacenFalta = Campania.modoDevastacion
            ? Math.Min(oleada, CAMIONETAS_TOPE)
            : Math.Min(pueblo.maxCamionetas, alerta switch { >= 5 => 3, >= 3 => 2, 2 => 1, _ => 0 });
        while (cazadores.Count < hacenFalta)
        {
            cazadores.Add(CazatormentaNPC.Crear(EntradaDelPueblo()));
            activos++;
            Hint("cazatormentas", Idioma.T(EsTactil ? "main.hint.cazatormentas.tactil" : "main.hint.cazatormentas"));
        }
        if (activos > hacenFalta) cazadores.FindLast(c => !c.retirada)!.retirada = true;   // one a frame
    }

    /// <summary>Nobody else hunts the player while a boss does.</summary>
    internal void RetirarCazadores()
    {
        foreach (CazatormentaNPC c in cazadores)
            if (c.Alive()) c.retirada = true;
    }

    /// <summary>Where a street leaves the town, on dry land if it can be had.</summary>
    public static Vector3 EntradaDelPueblo()
    {
        Vector3 lugar;
        int otraVez = 8;
        do
        {
            List<float> calles = GeneradorPueblo.CallesCoords;
            float calle = calles.Count > 0 ? calles[Rng.Range(0, calles.Count)] : 0f;
            bool enX = Rng.Below1() > 0.5f;
            float borde = (Rng.Unit() > 0.5f ? 1f : -1f) * (GeneradorPueblo.MITAD - 4f);
            lugar = enX ? new(borde, 0f, calle) : new(calle, 0f, borde);
        }
        while (GeneradorPueblo.EsAguaEnMundo(lugar.X, lugar.Z) && otraVez-- > 0);
        return lugar;
    }

    // ── the blow ────────────────────────────────────────────────────────────
    void IntentarSoplar()
    {
        if (soplidoCooldown <= 0f && fuerza > SOPLIDO_MINIMO) { Soplar(); return; }
        AudioKuvra.Zap(0.25f, 0.5f);
        soplidoDenegadoT = 0.25f;
    }

    void Soplar()
    {
        bool lanzoCasa = boss.Alive() && PamperoNegro.LanzarCasaDelJugador();
        soplidoCooldown = SOPLIDO_ESPERA;
        contadorSoplidos++;
        TutorialKuvra.NotificarTerremoto();
        fuerza = MathF.Max(1f, fuerza - SOPLIDO_CUESTA);
        tornado.Squash();
        if (lanzoCasa)
        {
            camara.Sacudir(0.45f);
            camara.KickFov(7f);
            return;
        }

        Vector3 centro = Aca;
        float radio = (0.3f * tornado.escalaActual + 0.7f) * SOPLIDO_RADIO;
        for (int i = SondaProyectil.Todas.Count - 1; i >= 0; i--)
        {
            SondaProyectil sonda = SondaProyectil.Todas[i];
            if (sonda.Alive() && Vector3.Distance(sonda.Node.Position, centro) < 1.4f * radio) sonda.Reflejar();
        }
        if (rival.Alive() && Afuera(rival.Node.Position, centro, radio, out Vector3 haciaElRival)) rival.Empujar(22f * haciaElRival);
        for (int i = Succionable.Todos.Count - 1; i >= 0; i--)
        {
            Succionable s = Succionable.Todos[i];
            if (s.absorbido || !s.Alive() || !Afuera(s.Node.Position, centro, radio, out Vector3 hacia)) continue;
            s.Node.Get<AutoNPC>()?.VolcarPorViento();
            s.Node.Get<PersonaNPC>()?.SalirVolando(8f * hacia + 7f * Vector3.UnitY);
            if (s.clase <= 2) s.EmpujarViento(2.2f * hacia);
        }

        Explotar(centro + 1.5f * Vector3.UnitY, new(0.9f, 0.95f, 1f), 45);
        camara.Sacudir(0.5f);
        camara.KickFov(6f);
        AudioKuvra.Whoosh(0.9f);
        if (boss.Alive()) PamperoNegro.SoplidoGlobal(this, centro, radio);
    }

    /// <summary>The level direction away from the centre, for whatever stands inside the radius but not on the spot.</summary>
    static bool Afuera(Vector3 pos, Vector3 centro, float radio, out Vector3 hacia)
    {
        Vector3 lejos = (pos - centro).Flat();
        float d = lejos.Length();
        hacia = d > 0f ? lejos / d : Vector3.Zero;
        return d >= 0.1f && d <= radio;
    }
}

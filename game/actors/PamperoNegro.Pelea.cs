/*
 * Drives the boss frame by frame. Step animates the body, then hands over to the current phase
 * through PasoDeFase, and runs ramming and house throwing in the phases that have them.
 * AplicarDanio lowers health no further than the phase's floor, and ChequearTransicion then moves
 * on through EntrarFase: arrival, race, summoning, duel and fall for the main boss, arrival, duel
 * and fall for the others. The duel is a cycle of four steps timed by cicloT. Steering goes in
 * velocidad, while pushes add to velExtra, and Correr applies both.
 */
namespace Kuvra;

// The fight: phases, damage, and the duel of approach, crouch, charge and rest.
public sealed partial class PamperoNegro
{
    // Steps of the duel
    const int ACERCARSE = 0, TELEGRAFO = 1, CARGA = 2, RECUPERO = 3;

    // Metres and metres per second
    const float VEL_ACERCA = 8f, VEL_RONDA = 7f, RONDA = 30f, VEL_CARGA = 26f;
    const float CERCA_OBELISCO = 14f;

    /// <summary>
    /// Absolute health, compared with vida and not with its fraction.
    /// </summary>
    const float PISO_CARRERA = 70f, PISO_INVOCACION = 30f;   // health at which these phases end

    // How it duels
    float velMult = 1f, velBase = 1f;               // speed factor, and before it was emboldened
    float slotAngulo;                               // radians: its place in the ring round the player
    public bool agresivo = true;                    // a member of a band may chase and throw
    int cicloDuelo;
    float cicloT = 3f;                              // seconds left of the step
    Vector3 dirCarga;
    bool golpeoEnCarga;

    Vector3 velocidad, velExtra;                    // steering, and what pushes left behind
    /// <summary>
    /// presentacionT counts up from the arrival; the other two count down.
    /// </summary>
    float presentacionT, staggerT, hintObeliscoT;

    // ── a frame ─────────────────────────────────────────────────────────────
    protected override void Step(float dt)
    {
        // The component exists before Construir gives it a body.
        if (KuvraMain.I is not { } m || cuerpo == null) return;
        cuerpo.Mover(dt, velocidad + velExtra, inclina: 1.2f, ritmo: 2.6f);
        // It crouches both before a charge and while it aims a house.
        cuerpo.Aplastar(dt, (fase == F_DUELO && cicloDuelo == TELEGRAFO) || casazo.Apunta);
        Tenir(dt);
        if (golpeFlashT > 0f) golpeFlashT -= dt;
        vidaFracSuave = Calc.MoveTowards(vidaFracSuave, VidaFrac, RASTRO_VIDA * dt);
        if (m.tornado.Alive()) cuerpo.Mirar(m.tornado.Node.Position - Node.Position, dt);

        // The body is animated above this point, so it still moves while the boss falls or the
        // game is not active. The fall is tested first, so it also runs on when the game is not
        // active.
        if (fase == F_CAIDA) { ActualizarCaida(m, dt); return; }
        if (!m.JuegoActivo) { ApagarRayos(); return; }

        // Above 3 metres a second only, so LanzarCasaDelJugador has a direction for a player who
        // has almost stopped.
        if (m.tornado.Alive() && m.tornado.velocidad.LengthSquared() > 9f) ultimaDirJugador = m.tornado.velocidad.Flat().Unit();
        velExtra = Calc.Lerp(velExtra, Vector3.Zero, 1.2f * dt);
        if (delAsalto) Separarse(dt);
        // A staggered boss skips its phase step, so cicloT and invocaT stand still and the step
        // resumes where it was. Its house cycle below goes on.
        if (staggerT > 0f)
        {
            staggerT -= dt;
            velocidad = Vector3.Zero;
        }
        else PasoDeFase(m, dt);

        // The duel makes this check itself, after moving, and so not while staggered.
        if (fase is F_CARRERA or F_INVOCACION) DetectarEmbestida(m, dt);
        if (fase is F_INVOCACION or F_DUELO) ActualizarCasaBoss(m, dt);
        // For a boss whose target size was raised in mid-fight: from 4.6 to 5.6 takes about 0.7
        // seconds.
        if (fase == F_DUELO && escala < escalaObjetivo - 0.01f) Escalar(Calc.MoveTowards(escala, escalaObjetivo, 1.4f * dt));
        RecordarObelisco(m, dt);
    }

    void PasoDeFase(KuvraMain m, float dt)
    {
        switch (fase)
        {
            case F_PRESENTACION: ActualizarPresentacion(m, dt); break;
            case F_CARRERA: ActualizarCarrera(m, dt); break;
            case F_INVOCACION: ActualizarInvocacion(m, dt); break;
            case F_DUELO: ActualizarDuelo(m, dt); break;
        }
    }

    /// <summary>Members of a band keep out of each other.</summary>
    void Separarse(float dt)
    {
        for (int i = 0; i < Vivos.Count; i++)
        {
            PamperoNegro otro = Vivos[i];
            if (otro == this || !otro.Alive() || otro.fase == F_CAIDA) continue;
            Vector3 lejos = (Node.Position - otro.Node.Position).Flat();
            // Two members of scale 4.6 keep 20.24 metres apart. The push grows with the overlap:
            // at half that distance each gains 13 metres a second per second. Each pushes only
            // itself, as the other does the same in its own Step.
            float d = lejos.Length(), r = 2.2f * (escala + otro.escala);
            // Members in the same place have no direction to part in, and the lower bound avoids
            // dividing by zero.
            if (d > 0.01f && d < r) velExtra += lejos / d * ((r - d) / r * 26f * dt);
        }
    }

    void RecordarObelisco(KuvraMain m, float dt)
    {
        if (hintObeliscoT > 0f) hintObeliscoT -= dt;
        // Only the primary boss speaks, so a band gives the hint once, at most every 6 seconds.
        if (hintObeliscoT > 0f || fase == F_PRESENTACION || Primario != this || !obelisco.Alive() || !m.tornado.Alive()) return;
        if (Calc.FlatDistanceSquared(m.tornado.Node.Position, obelisco.Node.Position) >= CERCA_OBELISCO * CERCA_OBELISCO) return;
        hintObeliscoT = 6f;
        m.Anunciar(delAsalto ? Idioma.T("bosses.hint.obeliscoseis") : Idioma.F("bosses.hint.obelisco", Idioma.T(claveAQuien)), 2.5f);
    }

    /// <summary>
    /// Steers and also moves through Correr, so a caller must not call Correr as well.
    /// </summary>
    void MoverHacia(Vector3 destino, float velMax, float dt)
    {
        Vector3 d = (destino - Node.Position).Flat();
        if (d.LengthSquared() > 1f) d = d.Unit();   // within a metre it slows down
        // Closes 5% of the gap to the wanted speed in a frame of 1/60 second. The clamp keeps
        // frames longer than a third of a second from overshooting.
        velocidad = (velocidad + (d * velMax - velocidad) * Calc.Clamp01(3f * dt)).Flat();
        Correr(dt);
    }

    void Correr(float dt) => Node.Position = GeneradorPueblo.EnElPueblo(Node.Position + (velocidad + velExtra) * dt, 2f);

    // ── damage ──────────────────────────────────────────────────────────────
    /// <summary>Health below which the main boss cannot fall in one phase: no hit, however large, skips one.</summary>
    float PisoDeFase() =>
        esMini ? 0f : fase switch { F_PRESENTACION or F_CARRERA => PISO_CARRERA, F_INVOCACION => PISO_INVOCACION, _ => 0f };

    void AplicarDanio(KuvraMain m, float dmg, float intensidadFx)
    {
        // A boss that is arriving or falling takes no damage.
        if (fase is F_PRESENTACION or F_CAIDA) return;
        golpeFlashT = 0.45f;
        tinteT = TINTE_DURA;
        // The floor is that of the phase in which the hit lands: in the race, 75 health and a hit
        // of 15 leave 70, and the other 10 are lost. So this has to come before
        // ChequearTransicion.
        vida = MathF.Max(PisoDeFase(), vida - dmg);
        AcusarGolpe(m, intensidadFx);
        ActualizarDeshilache();
        ChequearTransicion(m);
    }

    /// <summary>
    /// Effects only; health is left as it is, which lets a shield bounce use it too.
    /// </summary>
    void AcusarGolpe(KuvraMain m, float intensidad)
    {
        cuerpo!.squashT = 0.35f;
        brasas.Emit(30);
        m.ExplotarPublico(Node.Position + 3f * escala * Vector3.UnitY, new(1f, 0.35f, 0.1f), 35);
        AudioKuvra.Crujido(0.6f, 0.7f);
        m.camara.Sacudir(0.45f * intensidad + 0.2f);
    }

    void ChequearTransicion(KuvraMain m)
    {
        // One change of phase at most for each hit. A mini goes straight from arrival to the duel,
        // so only the first case concerns it.
        if (fase == F_DUELO && vida <= 0.01f) EntrarFase(m, F_CAIDA);
        else if (!esMini && fase == F_INVOCACION && vida <= PISO_INVOCACION + 0.01f) EntrarFase(m, F_DUELO);
        else if (!esMini && fase == F_CARRERA && vida <= PISO_CARRERA + 0.01f) EntrarFase(m, F_INVOCACION);
    }

    // ── phases ──────────────────────────────────────────────────────────────
    void EntrarFase(KuvraMain m, int nueva)
    {
        // Set before the phase's start method, so that whatever it calls already sees the new
        // phase.
        fase = nueva;
        VfxKuvra.Soltar("Flash_star_ellow_purple", Node.Position + 4f * escala * Vector3.UnitY, 1.6f, 3f);
        switch (nueva)
        {
            case F_CARRERA: EmpezarCarrera(m); break;
            case F_INVOCACION: EmpezarInvocacion(m); break;
            case F_DUELO: EmpezarDuelo(m); break;
            case F_CAIDA: EmpezarCaida(m); break;
        }
    }

    void ActualizarPresentacion(KuvraMain m, float dt)
    {
        presentacionT += dt;
        Escalar(CuerpoTormenta.EscalaAlLlegar(presentacionT, escalaObjetivo));
        if (presentacionT < 2.4f) return;
        // Sets the exact target, wherever the arrival curve ended.
        Escalar(escalaObjetivo);
        EntrarFase(m, esMini ? F_DUELO : F_CARRERA);
    }

    void EmpezarDuelo(KuvraMain m)
    {
        DisolverCorte(m);
        cicloDuelo = ACERCARSE;
        cicloT = 2.5f;
        if (delAsalto) return;                      // whoever leads the band speaks for it
        // Band members have returned by now, so they keep the staggered delays from InvocarBanda.
        // The first guardian waits 0.6 * 9.5 = 5.7 seconds.
        casazo.cdLanzar = esMini ? 0.6f * casazoCdDuelo : 3.5f;
        m.Anunciar(Idioma.T(esMini ? "bosses.fase.duelomini" : "bosses.fase.duelofinal"), 4f, prioritario: true);
        if (esMini) AudioKuvra.Sirena(0.5f); else AudioKuvra.Ancestral();
        m.Estruendo(0.8f, 1.2f, 8f);
    }

    // ── the duel ────────────────────────────────────────────────────────────
    void ActualizarDuelo(KuvraMain m, float dt)
    {
        if (!m.tornado.Alive()) return;
        // Counted here for all four steps; each one only reads it to decide when to pass on.
        cicloT -= dt;
        switch (cicloDuelo)
        {
            case ACERCARSE when !delAsalto || agresivo: Acercarse(m, dt); break;
            case ACERCARSE: Rondar(m, dt); break;
            case TELEGRAFO: if (cicloT <= 0f) Lanzarse(m); break;
            case CARGA: Cargar(m, dt); break;
            case RECUPERO: Recuperarse(m, dt); break;
        }
        DetectarEmbestida(m, dt);
    }

    void Acercarse(KuvraMain m, float dt)
    {
        // cicloT keeps running while it aims, so the crouch may follow straight after the throw.
        if (casazo.Apunta) return;                  // it stands and aims a house
        MoverHacia(m.tornado.Node.Position, VEL_ACERCA * velMult, dt);
        if (cicloT > 0f) return;
        Pasar(TELEGRAFO, 0.9f);
        velocidad = Vector3.Zero;
        AudioKuvra.Crujido(0.7f, 0.6f);
        cuerpo!.polvo.Emit(25);
    }

    /// <summary>Waits for its turn, out of reach.</summary>
    void Rondar(KuvraMain m, float dt)
    {
        // The ring turns at 0.15 radians a second, which is 4.5 metres a second at 30 metres;
        // slotAngulo keeps the members spread round it.
        float a = slotAngulo + 0.15f * Clock.Now;
        MoverHacia(m.tornado.Node.Position + RONDA * new Vector3(Calc.Cos(a), 0f, Calc.Sin(a)), VEL_RONDA * velMult, dt);
        // A member that turns aggressive thus has at least 1.5 seconds of approach before it
        // crouches.
        cicloT = MathF.Max(cicloT, 1.5f);
    }

    void Lanzarse(KuvraMain m)
    {
        Pasar(CARGA, 0.85f);
        Vector3 d = (m.tornado.Node.Position - Node.Position).Flat();
        // Fixed for the whole charge, so the player can step aside. On top of the player there is
        // no direction to take, and it goes along +Z.
        dirCarga = d.Length() <= 0.1f ? Vector3.UnitZ : d.Unit();
        golpeoEnCarga = false;
        AudioKuvra.Whoosh(0.8f);
        cuerpo!.squashT = 0.3f;
    }

    void Cargar(KuvraMain m, float dt)
    {
        // Set outright, without MoverHacia's smoothing. In 0.85 seconds it covers about 22 metres
        // at a velMult of 1.
        velocidad = dirCarga * (VEL_CARGA * velMult);
        Correr(dt);
        // A boss of scale 2.2 touches a storm of scale 1 within 6.4 metres. Touching doesn't end
        // the charge, so golpeoEnCarga limits it to one hit.
        bool toca = Calc.FlatDistance(Node.Position, m.tornado.Node.Position) < 2f * (escala + m.tornado.escalaActual);
        if (toca && !golpeoEnCarga) GolpearEnCarga(m);
        if (cicloT <= 0f) Pasar(RECUPERO, 0.8f);
    }

    void GolpearEnCarga(KuvraMain m)
    {
        golpeoEnCarga = true;
        // Raised, never lowered, before ActualizarDuelo calls DetectarEmbestida later in the same
        // frame.
        cdEmbestida = MathF.Max(cdEmbestida, 1.5f);
        Vector3 jugador = m.tornado.Node.Position, n = (jugador - Node.Position).Flat().Unit();
        // Read before the impact is dealt, so the branch below goes by the shield's state at
        // contact.
        bool escudo = m.PoderEnUso("escudo");
        m.SondaImpacto(jugador + 2f * Vector3.UnitY, "main.choque");
        if (escudo)
        {
            velExtra -= 26f * n;                    // it bounces off
            AcusarGolpe(m, 0.8f);
            return;
        }
        m.tornado.Empujar(16f * n);
        MarcarEmpujon();
    }

    void Recuperarse(KuvraMain m, float dt)
    {
        velocidad = Calc.Lerp(velocidad, Vector3.Zero, 4f * dt);
        // Going nowhere at speed 0 brakes it further, but also runs Correr, so a push in velExtra
        // still carries it.
        MoverHacia(Node.Position, 0f, dt);
        // Slower bosses approach for longer. For the first guardian, at 0.75, against a player of
        // level 2, that is 3.5 / 0.75 * 1.9, about 8.9 seconds, up to 12.7.
        if (cicloT <= 0f) Pasar(ACERCARSE, Rng.Range(3.5f, 5f) / velMult * FactorPiedad(m));
    }

    /// <summary>A guardian gives a small storm more time.</summary>
    float FactorPiedad(KuvraMain m) => !esMini || delAsalto ? 1f : m.nivel switch { < 3 => 1.9f, 3 or 4 => 1.25f, _ => 1f };

    void Pasar(int ciclo, float dura) => (cicloDuelo, cicloT) = (ciclo, dura);
}

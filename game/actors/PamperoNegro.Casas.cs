namespace Kuvra;

// Houses as ammunition, for both sides: what the player swallows he throws with his next blow, and so does the boss.
public sealed partial class PamperoNegro
{
    const float VEL_TIRO = 32f;                     // metres per second, the player's
    const float VE_CASAS = 60f;                     // metres
    const float REGENERA = 0.5f;                    // health per second of the colossus

    static readonly string[] K_CASAZO_F3 = ["bosses.casazo.f3.1", "bosses.casazo.f3.2", "bosses.casazo.f3.3"];

    // ── the player's charge: one slot ───────────────────────────────────────
    /// <summary>The player carries a swallowed house that the next blow will throw.</summary>
    public static bool municionJugador;
    static CasaMunicion? cascaronJugador;
    static Vector3 ultimaDirJugador = Vector3.UnitZ;   // in which he last ran
    static int municionClaseS;
    static string municionTipoS = "Casa";

    /// <summary>Size class of the carried house, 0 when there is none.</summary>
    public static int MunicionClase => municionJugador ? municionClaseS : 0;
    public static bool MunicionJugadorLista => municionJugador;

    /// <summary>What a thrown thing costs a boss, by its size.</summary>
    public static float DmgProyectil(int clase) => clase switch { < 3 => 5f, 3 => 8f, 4 => 12f, _ => 15f };

    public static void CargarMunicionJugador(string tipo, int clase)
    {
        if (!Vivos.Exists(static j => j.Alive() && j.fase is F_CARRERA or F_INVOCACION or F_DUELO)) return;
        if (KuvraMain.I is not { } m || !m.tornado.Alive()) return;
        if (municionJugador && clase < municionClaseS) return;   // the better one stays
        (municionTipoS, municionClaseS, municionJugador) = (tipo, clase, true);
        if (!cascaronJugador.Alive()) cascaronJugador = CasaMunicion.Crear();
        cascaronJugador.duenio = m.tornado.Node;
        cascaronJugador.velMult = 1f;
        cascaronJugador.Node.Active = true;
        cascaronJugador.MostrarTipo(tipo);
        if ((avisosDados & Aviso.Cargado) == 0) AudioKuvra.Ding(0.8f, 1.2f);
        Avisar(m, Aviso.Cargado, "bosses.aviso.cargado", 3.5f);
    }

    /// <summary>True: the blow became a throw.</summary>
    public static bool LanzarCasaDelJugador()
    {
        if (!municionJugador || KuvraMain.I is not { } m || !m.tornado.Alive()) return false;
        municionJugador = false;
        if (cascaronJugador.Alive()) cascaronJugador.Node.Active = false;
        Tornado t = m.tornado;
        Vector3 v = t.velocidad.Flat(), dir = v.LengthSquared() > 4f ? v.Unit() : ultimaDirJugador;
        CasaProyectil.Disparar(t.Node.Position + 2f * t.escalaActual * dir + 3.5f * Vector3.UnitY, dir, true, VEL_TIRO, municionTipoS, municionClaseS);
        AudioKuvra.Whoosh(1f);
        AudioKuvra.Crujido(0.5f, 1.1f);
        return true;
    }

    int casazosF3;                                  // houses taken in the duel

    /// <summary>A house of the player's hit this boss.</summary>
    /// <param name="dir">In which it flew.</param>
    public void RecibirCasazo(KuvraMain m, Vector3 dir, float dmg)
    {
        bool duelo = fase == F_DUELO;
        float k = 0.45f + 0.55f * dmg / 12f;
        velExtra += dir * ((duelo ? 24f : 16f) * k);
        if (duelo) velExtra += DirAlBordeMasCercano() * (10f * k);
        m.HitStopPublico(0.12f);
        VfxKuvra.Soltar("Flash_round_ellow", Node.Position + 3f * escala * Vector3.UnitY, 2f, 3f);
        AudioKuvra.Choque(1f);
        AudioKuvra.Trueno(0.8f);
        m.camara.Sacudir(1.2f);
        m.camara.KickFov(8f);

        if (duelo)
        {
            float queda = (vida - dmg) / vidaMax;
            int texto = esMini ? queda > 0.45f ? 0 : queda > 0.15f ? 1 : 2 : Math.Min(casazosF3, 2);
            m.Anunciar(Idioma.T(K_CASAZO_F3[texto]), 2.2f, prioritario: true);
            casazosF3++;
            dirBorde = (0.5f * dir + 0.5f * DirAlBordeMasCercano()).Flat().Unit();
        }
        else Avisar(m, Aviso.Casazo, "bosses.aviso.lepegaste");
        m.Fortalecer(10f);
        AplicarDanio(m, dmg, 1.4f * k);
    }

    // ── the boss's own houses ───────────────────────────────────────────────
    float casazoCdDuelo = 6.5f, cdBase = 6.5f;      // seconds between throws, and before it was emboldened
    float telegrafoCasa = 0.6f;                     // seconds it stands still before one
    float velProyectilBoss = 22f;                   // metres per second
    bool municionBoss;                              // a house is loaded
    CasaMunicion cascaronBoss = null!;
    float municionBossEnVueloT, aspirarCasaT, casaBossCdT = 5f, telegrafoCasaT;

    void ActualizarCasaBoss(KuvraMain m, float dt)
    {
        if (casaBossCdT > 0f) casaBossCdT -= dt;
        if (aspirarCasaT > 0f) aspirarCasaT -= dt;
        if (JefeGrande) ActualizarRayosDelCielo(m, dt);
        if (EsColosal && vida > 0f)
        {
            vida = MathF.Min(vidaMax, vida + REGENERA * dt);
            ActualizarDeshilache();
        }

        if (!municionBoss && municionBossEnVueloT <= 0f && aspirarCasaT <= 0f)
        {
            if (BuscarCasaCerca(m, VE_CASAS) is { } casa)
            {
                casa.Absorber(Node);
                municionBossEnVueloT = 0.9f;
            }
            aspirarCasaT = 3.5f;
        }
        if (municionBossEnVueloT > 0f && (municionBossEnVueloT -= dt) <= 0f)
        {
            municionBoss = true;
            cascaronBoss.velMult = 1f;
            cascaronBoss.Node.Active = true;
        }

        bool dispuesto = (fase != F_DUELO || cicloDuelo == ACERCARSE) && (!delAsalto || agresivo);
        if (dispuesto && municionBoss && telegrafoCasaT <= 0f && casaBossCdT <= 0f)
        {
            telegrafoCasaT = telegrafoCasa;
            cuerpo!.squashT = 0.3f;
            cascaronBoss.velMult = 4f;
            AudioKuvra.Zap(0.45f, 0.6f);
        }
        if (telegrafoCasaT > 0f)
        {
            velocidad = Vector3.Zero;
            telegrafoCasaT -= dt;
            if (telegrafoCasaT <= 0f && municionBoss) TirarCasa(m);
        }
        RevisarEscupida(m, dt);
    }

    void TirarCasa(KuvraMain m)
    {
        municionBoss = false;
        cascaronBoss.Node.Active = false;
        DispararCasaBoss(m);
        if (JefeGrande) LanzarMortero(m);
        casaBossCdT = (fase == F_DUELO ? casazoCdDuelo : 9.5f) * FactorPiedad(m);
    }

    Succionable? BuscarCasaCerca(KuvraMain m, float radio)
    {
        Vector3 aca = Node.Position;
        Succionable? elegida = null;
        float cerca = radio * radio;
        for (int i = 0; i < Succionable.Todos.Count; i++)
        {
            Succionable s = Succionable.Todos[i];
            if (!EsCasa(s)) continue;
            float d = Vector3.DistanceSquared(s.Node.Position, aca);
            if (d < cerca && !m.EsItemCriticoDeLista(s.tipo)) (elegida, cerca) = (s, d);
        }
        return elegida;
    }

    /// <summary>Large and fixed: something to throw.</summary>
    internal static bool EsCasa(Succionable s) => s.clase is 4 or 5 && s.EsCosaQuieta && !s.absorbido && s.tipo != "Obelisco" && s.Alive();

    void DispararCasaBoss(KuvraMain m)
    {
        Vector3 aca = Node.Position, mira = m.tornado.Alive() ? (m.tornado.Node.Position + 0.35f * m.tornado.velocidad - aca).Flat() : Vector3.Zero;
        Vector3 dir = mira.LengthSquared() > 0.01f ? mira.Unit() : Vector3.UnitZ;
        CasaProyectil.Disparar(aca + 2f * escala * dir + 4f * Vector3.UnitY, dir, false, velProyectilBoss);
        AudioKuvra.Whoosh(0.9f);
    }

    void LanzarMortero(KuvraMain m)
    {
        if (!m.tornado.Alive()) return;
        foreach (CasazoAcosador? c in morteros)
        {
            if (!c.Alive() || c.activo) continue;
            c.Disparar(Node.Position + 3.5f * escala * Vector3.UnitY, m.tornado.Node.Position, 2f, 26f, "Casa");
            AudioKuvra.Whoosh(0.7f);
            return;
        }
    }
}

namespace Kuvra;

// Houses as ammunition, for both sides: what the player swallows he throws with his next blow, and so does the boss.
public sealed partial class PamperoNegro
{
    const float VEL_TIRO = 32f;                     // metres per second, the player's
    const float VE_CASAS = 60f;                     // metres
    const float REGENERA = 0.5f;                    // health per second of the colossus

    // Seconds
    const float PRIMER_TIRO = 5f, ENTRE_TIROS = 9.5f;   // outside the duel, which has a pace of its own
    const float ENTRE_CASAS = 3.5f;                     // from one that it sucks in to the next
    const float ENTRE_ESCUPIDAS = 11f;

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
        Vector3 origen = t.Node.Position + 2f * t.escalaActual * dir + 3.5f * Vector3.UnitY;
        CasaProyectil.Disparar(origen, dir, delJugador: true, VEL_TIRO, municionTipoS, municionClaseS);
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
            int texto = esMini ? queda switch { > 0.45f => 0, > 0.15f => 1, _ => 2 } : Math.Min(casazosF3, 2);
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
    CicloCasazo casazo = null!;
    float escupirT = ENTRE_ESCUPIDAS;

    void ActualizarCasaBoss(KuvraMain m, float dt)
    {
        casazo.Esperar(dt);
        if (JefeGrande) ActualizarRayosDelCielo(m, dt);
        if (EsColosal && vida > 0f)
        {
            vida = MathF.Min(vidaMax, vida + REGENERA * dt);
            ActualizarDeshilache();
        }

        if (casazo.QuiereOtra) AspirarCasa(m);
        casazo.Cargar(dt);
        bool dispuesto = (fase != F_DUELO || cicloDuelo == ACERCARSE) && (!delAsalto || agresivo);
        if (dispuesto) casazo.Amagar(telegrafoCasa);
        if (casazo.Apunta)
        {
            velocidad = Vector3.Zero;
            if (casazo.Revolear(dt)) TirarCasa(m);
        }
        RevisarEscupida(m, dt);
    }

    void AspirarCasa(KuvraMain m)
    {
        casazo.aspirarT = ENTRE_CASAS;
        if (BuscarCasaCerca(m, VE_CASAS) is not { } casa) return;
        casa.Absorber(Node);
        casazo.Aspirar("Casa");                     // whatever it was, a house is what it throws
    }

    void TirarCasa(KuvraMain m)
    {
        DispararCasaBoss(m);
        if (JefeGrande) LanzarMortero(m);
        casazo.cdLanzar = (fase == F_DUELO ? casazoCdDuelo : ENTRE_TIROS) * FactorPiedad(m);
    }

    Succionable? BuscarCasaCerca(KuvraMain m, float radio)
    {
        Vector3 aca = Node.Position;
        Succionable? elegida = null;
        float cerca = radio * radio;
        for (int i = 0; i < Succionable.Todos.Count; i++)
        {
            Succionable s = Succionable.Todos[i];
            if (!CicloCasazo.EsCasa(s)) continue;
            float d = Vector3.DistanceSquared(s.Node.Position, aca);
            if (d < cerca && !m.EsItemCriticoDeLista(s.tipo)) (elegida, cerca) = (s, d);
        }
        return elegida;
    }

    void DispararCasaBoss(KuvraMain m)
    {
        Vector3 aca = Node.Position;
        Vector3 mira = m.tornado.Alive() ? (m.tornado.Node.Position + 0.35f * m.tornado.velocidad - aca).Flat() : Vector3.Zero;
        Vector3 dir = mira.LengthSquared() > 0.01f ? mira.Unit() : Vector3.UnitZ;
        CasaProyectil.Disparar(aca + 2f * escala * dir + 4f * Vector3.UnitY, dir, delJugador: false, velProyectilBoss);
        AudioKuvra.Whoosh(0.9f);
    }

    void LanzarMortero(KuvraMain m)
    {
        if (!m.tornado.Alive()) return;
        foreach (CasazoAcosador? c in morteros)
        {
            if (!c.Alive() || c.activo) continue;
            c.Disparar(Node.Position + 3.5f * escala * Vector3.UnitY, m.tornado.Node.Position, dur: 2f, dmg: 26f, "Casa");
            AudioKuvra.Whoosh(0.7f);
            return;
        }
    }

    // ── rubble for a player who runs out of houses ──────────────────────────
    void RevisarEscupida(KuvraMain m, float dt)
    {
        escupirT -= dt;
        if (escupirT > 0f) return;
        escupirT = ENTRE_ESCUPIDAS;
        if (m.tornado.Alive() && (!delAsalto || Primario == this) && ContarCasasCerca(m.tornado.Node.Position, 55f) <= 2) EscupirEscombros(m);
    }

    void EscupirEscombros(KuvraMain m)
    {
        for (int i = 0; i < 2; i++)
        {
            float a = Rng.Below1() * Calc.TAU, dx = Calc.Cos(a) * Rng.Range(9f, 15f), dz = Calc.Sin(a) * Rng.Range(9f, 15f);
            Vector3 lugar = GeneradorPueblo.EnElPueblo(Node.Position + new Vector3(dx, 0f, dz), 4f);
            Succionable p = Pedazon.Crear(lugar, lado: 2.2f, clase: 4, puntos: 60);
            m.ExplotarPublico(p.Node.Position + 2f * Vector3.UnitY, new(0.5f, 0.3f, 0.25f), 20);
        }
        AudioKuvra.Puaj(0.7f, 0.65f);
        Avisar(m, Aviso.Escupida, "bosses.aviso.escupio");
    }

    static int ContarCasasCerca(Vector3 centro, float radio)
    {
        int n = 0;
        foreach (Succionable s in Succionable.Todos)
            if (CicloCasazo.EsCasa(s) && Vector3.DistanceSquared(s.Node.Position, centro) < radio * radio) n++;
        return n;
    }
}

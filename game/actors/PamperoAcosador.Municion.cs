namespace Kuvra;

// The stalker's houses: sucked in, shown, aimed with a ring on the ground, thrown. What misses leaves food behind.
public sealed partial class PamperoAcosador
{
    const float PEDAZON_CURA = 8f;                  // strength won by a piece of debris
    const int POOL = 4, MAX_PEDAZONES = 8;
    const float VE_CASAS = 48f, CERCA_JUGADOR = 6f; // metres
    const float SEGUNDA = 0.85f;                    // seconds from a throw to its second house

    static readonly AnilloSuelo.Forma
        MIRA   = new(2f, 2.7f, 24, new(1f, 0.55f, 0.15f, 0.6f), Alarma: true),
        CAIDA  = new(2f, 2.7f, 24, new(1f, 0.22f, 0.12f, 0.75f), Alarma: true),
        GRACIA = new(2f, 2.7f, 24, new(1f, 1f, 1f, 0.85f));

    // ── the house in work ───────────────────────────────────────────────────
    bool municion;                                  // a house is loaded
    float municionEnVueloT, aspirarT;               // seconds: it is still coming in; until the next one
    float cdLanzar = 2.5f, telegrafoT, segundaT;
    string tipoMunicion = "Casa";
    CasaMunicion cascaron = null!;
    Vector3 puntoCaida;
    bool ensenioEsquive, ensenioDoble;

    readonly CasazoAcosador[] pool = new CasazoAcosador[POOL];
    Node marcaLock = null!;
    AnilloSuelo anilloGracia = null!;

    // ── debris ──────────────────────────────────────────────────────────────
    readonly Succionable?[] pedazones = new Succionable?[MAX_PEDAZONES];
    readonly bool[] pedazonDelJugador = new bool[MAX_PEDAZONES];   // his storm holds it
    int pedazonIdx;

    public static bool CasazoEnVuelo
    {
        get
        {
            if (!I.Alive()) return false;
            foreach (CasazoAcosador c in I.pool)
                if (c.Alive() && c.activo) return true;
            return false;
        }
    }

    void ConstruirArmas()
    {
        cascaron = CasaMunicion.Crear();
        cascaron.duenio = Node;
        marcaLock = AnilloSuelo.Oculto("MarcaLockAcosador", null, MIRA);
        anilloGracia = AnilloSuelo.Crear("AnilloGraciaCasazo", null, GRACIA);
        anilloGracia.Node.Active = false;
        for (int i = 0; i < POOL; i++) pool[i] = CasazoAcosador.Crear(CAIDA);
    }

    void SoltarArmas()
    {
        foreach (EngineObject? o in (ReadOnlySpan<EngineObject?>)[cascaron?.Node, marcaLock, anilloGracia?.Node]) o?.Destroy();
        foreach (CasazoAcosador? c in pool) c?.Node.Destroy();
    }

    public void ApagarArmas()
    {
        telegrafoT = segundaT = 0f;
        municion = false;
        cascaron.Node.Active = false;
        marcaLock.Active = false;
        foreach (CasazoAcosador c in pool)
            if (c.Alive()) c.Apagar();
    }

    /// <summary>A house that it sucked in has arrived. Nobody scores.</summary>
    public void PresaAgarrada(Succionable s) { }

    // ── from the house to the throw ─────────────────────────────────────────
    void ActualizarMunicion(KuvraMain m, float dt)
    {
        if (cdLanzar > 0f) cdLanzar -= dt;
        if (aspirarT > 0f) aspirarT -= dt;
        if (embestirT > 0f) return;

        if (!municion && municionEnVueloT <= 0f && aspirarT <= 0f) Aspirar(m);
        if (municionEnVueloT > 0f && (municionEnVueloT -= dt) <= 0f)
        {
            municion = true;
            cascaron.velMult = 1f;
            cascaron.MostrarTipo(tipoMunicion);
            cascaron.Node.Active = true;
        }
        if (municion && telegrafoT <= 0f && cdLanzar <= 0f)
        {
            telegrafoT = perfil.telegrafo;
            cuerpo.squashT = 0.3f;
            cascaron.velMult = 4f;                  // the house whirls: now it comes
            AudioKuvra.Zap(0.45f, 0.6f);
            marcaLock.Active = true;
        }
        if (telegrafoT > 0f) Apuntar(m, dt);
        if (segundaT > 0f && (segundaT -= dt) <= 0f)
        {
            cuerpo.squashT = 0.3f;
            Lanzar(PuntoDeCaida(m), "Casa");
        }
    }

    void Aspirar(KuvraMain m)
    {
        if (BuscarCasa(m, VE_CASAS) is { } casa)
        {
            tipoMunicion = casa.tipo;
            casa.Absorber(Node);
        }
        else
        {
            tipoMunicion = "Pedazon";               // out of nothing, when the town has no houses left
            m.ExplotarPublico(Node.Position + 0.5f * Vector3.UnitY, new(0.45f, 0.32f, 0.25f), 25);
            AudioKuvra.Crujido(0.4f, 0.8f);
        }
        municionEnVueloT = 0.9f;
        aspirarT = 2.5f;
    }

    /// <summary>The nearest of its favourite size, wherever it stands; else the nearest other one around.</summary>
    Succionable? BuscarCasa(KuvraMain m, float radio)
    {
        Vector3 aca = Node.Position, jugador = m.tornado.Alive() ? m.tornado.Node.Position : aca;
        Succionable? favorita = null, otra = null;
        float dFavorita = float.MaxValue, dOtra = radio * radio;
        for (int i = 0; i < Succionable.Todos.Count; i++)
        {
            Succionable s = Succionable.Todos[i];
            if (!PamperoNegro.EsCasa(s)) continue;
            Vector3 pos = s.Node.Position;
            float d = Vector3.DistanceSquared(pos, aca);
            bool preferida = s.clase == perfil.claseCasa;
            if (d >= (preferida ? dFavorita : dOtra) || Vector3.DistanceSquared(pos, jugador) < CERCA_JUGADOR * CERCA_JUGADOR) continue;
            if (m.EsItemCriticoDeLista(s.tipo)) continue;
            if (preferida) (favorita, dFavorita) = (s, d);
            else (otra, dOtra) = (s, d);
        }
        return favorita ?? otra;
    }

    void Apuntar(KuvraMain m, float dt)
    {
        telegrafoT -= dt;
        puntoCaida = PuntoDeCaida(m);
        marcaLock.Position = AnilloSuelo.Bajo(puntoCaida);
        marcaLock.LocalScale = new(1.35f - 0.35f * (1f - Calc.Clamp01(telegrafoT / perfil.telegrafo)));
        marcaLock.Rotate(0f, 160f * dt, 0f);
        if (telegrafoT > 0f) return;

        marcaLock.Active = false;
        if (!municion) return;
        municion = false;
        cascaron.Node.Active = false;
        Lanzar(puntoCaida, tipoMunicion);
        cdLanzar = perfil.cadencia;
        if (!perfil.doble) return;
        segundaT = SEGUNDA;
        if (ensenioDoble) return;
        ensenioDoble = true;
        m.Anunciar(Idioma.T("bosses.acosador.doble"), 2.5f, prioritario: true);
    }

    /// <summary>Where the player will be in a moment.</summary>
    Vector3 PuntoDeCaida(KuvraMain m) =>
        m.tornado.Alive() ? GeneradorPueblo.EnElPueblo(m.tornado.Node.Position + m.tornado.velocidad * perfil.prediccion, 2f) : Node.Position.Flat();

    void Lanzar(Vector3 destino, string tipo)
    {
        foreach (CasazoAcosador c in pool)
        {
            if (!c.Alive() || c.activo) continue;
            c.Disparar(Node.Position + 3.5f * escala * Vector3.UnitY, destino, perfil.tVuelo, perfil.dmg, tipo);
            AudioKuvra.Whoosh(0.9f);
            AudioKuvra.Zap(0.5f, 1.5f);
            return;
        }
    }

    // ── debris ──────────────────────────────────────────────────────────────
    /// <summary>What is left of a house that missed: the player can eat it and win strength back.</summary>
    public void SoltarPedazon(KuvraMain m, Vector3 pos)
    {
        int clase = m.nivel switch { <= 2 => 2, 3 => 3, _ => 4 };
        Succionable pedazon = Pedazon.Crear(GeneradorPueblo.EnElPueblo(pos, 4f), 1.2f + 0.3f * clase, clase, 25 * clase);
        if (pedazonDelJugador[pedazonIdx]) Curar(m);   // it will not be watched to its end
        pedazones[pedazonIdx] = pedazon;
        pedazonDelJugador[pedazonIdx] = false;
        pedazonIdx = (pedazonIdx + 1) % MAX_PEDAZONES;
        if (ensenioEsquive) return;
        ensenioEsquive = true;
        m.Anunciar(Idioma.T("bosses.acosador.esquivaste"), 2.5f, prioritario: true);
    }

    static void Curar(KuvraMain m)
    {
        m.Fortalecer(PEDAZON_CURA);
        AudioKuvra.Ding(0.6f, 1.3f);
    }

    void VigilarPedazones(KuvraMain m)
    {
        for (int i = 0; i < MAX_PEDAZONES; i++)
        {
            if (pedazones[i].Alive())
            {
                if (pedazones[i]!.absorbido && m.tornado.Alive() && pedazones[i]!.tornado == m.tornado.Node) pedazonDelJugador[i] = true;
                continue;
            }
            pedazones[i] = null;
            if (!pedazonDelJugador[i]) continue;
            pedazonDelJugador[i] = false;
            Curar(m);
            m.Anunciar(Idioma.T("bosses.acosador.escombro"), 1.5f);
        }
    }

    /// <summary>Blinks round the player as long as no other house can hurt him.</summary>
    void ActualizarAnilloGracia(KuvraMain m)
    {
        bool visible = m.CasazoEnGracia && m.JuegoActivo && m.tornado.Alive();
        Node anillo = anilloGracia.Node;
        if (anillo.Active != visible) anillo.Active = visible;
        if (!visible) return;
        anillo.Position = AnilloSuelo.Bajo(m.tornado.Node.Position);
        anillo.LocalScale = new(0.6f + 0.35f * m.tornado.escalaActual);
        anilloGracia.Atenuar(Calc.Sin(50f * Clock.Now) > 0f ? 1f : 0.14f);
    }
}

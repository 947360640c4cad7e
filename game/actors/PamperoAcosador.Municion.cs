namespace Kuvra;

// The stalker's houses: sucked in, shown, aimed with a ring on the ground, thrown.
public sealed partial class PamperoAcosador
{
    const int POOL = 4;                             // houses in the air at once
    const float VE_CASAS = 48f, CERCA_JUGADOR = 6f; // metres
    const float PRIMER_TIRO = 2.5f;                 // seconds
    const float ENTRE_CASAS = 2.5f;                 // seconds from one that it sucks in to the next
    const float SEGUNDA = 0.85f;                    // seconds from a throw to its second house

    static readonly AnilloSuelo.Forma
        MIRA   = new(2f, 2.7f, 24, new(1f, 0.55f, 0.15f, 0.6f), Alarma: true),
        CAIDA  = new(2f, 2.7f, 24, new(1f, 0.22f, 0.12f, 0.75f), Alarma: true),
        GRACIA = new(2f, 2.7f, 24, new(1f, 1f, 1f, 0.85f));

    // ── the house in work ───────────────────────────────────────────────────
    CicloCasazo casazo = null!;
    float segundaT;                                 // seconds until the second house of a throw
    Vector3 puntoCaida;
    bool ensenioDoble;

    readonly CasazoAcosador[] pool = new CasazoAcosador[POOL];
    Node marcaLock = null!;
    AnilloSuelo anilloGracia = null!;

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
        casazo = new(Node, cuerpo, PRIMER_TIRO);
        marcaLock = AnilloSuelo.Oculto("MarcaLockAcosador", null, MIRA);
        anilloGracia = AnilloSuelo.Crear("AnilloGraciaCasazo", null, GRACIA);
        anilloGracia.Node.Active = false;
        for (int i = 0; i < POOL; i++) pool[i] = CasazoAcosador.Crear(CAIDA);
    }

    void SoltarArmas()
    {
        casazo?.Soltar();
        marcaLock?.Destroy();
        anilloGracia?.Node.Destroy();
        foreach (CasazoAcosador? c in pool) c?.Node.Destroy();
    }

    public void ApagarArmas()
    {
        casazo.Descargar();
        segundaT = 0f;
        marcaLock.Active = false;
        foreach (CasazoAcosador c in pool)
            if (c.Alive()) c.Apagar();
    }

    /// <summary>A house that it sucked in has arrived. Nobody scores.</summary>
    public void PresaAgarrada(Succionable s) { }

    // ── from the house to the throw ─────────────────────────────────────────
    void ActualizarMunicion(KuvraMain m, float dt)
    {
        casazo.Esperar(dt);
        if (embestirT > 0f) return;

        if (casazo.QuiereOtra) Aspirar(m);
        casazo.Cargar(dt);
        casazo.Amagar(perfil.telegrafo);
        if (casazo.Apunta) Apuntar(m, dt);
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
            casazo.Aspirar(casa.tipo);
            casa.Absorber(Node);
        }
        else
        {
            casazo.Aspirar("Pedazon");              // out of nothing, when the town has no houses left
            m.ExplotarPublico(Node.Position + 0.5f * Vector3.UnitY, new(0.45f, 0.32f, 0.25f), 25);
            AudioKuvra.Crujido(0.4f, 0.8f);
        }
        casazo.aspirarT = ENTRE_CASAS;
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
            if (!CicloCasazo.EsCasa(s)) continue;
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
        bool tira = casazo.Revolear(dt);
        puntoCaida = PuntoDeCaida(m);
        marcaLock.Active = !tira;
        marcaLock.Position = AnilloSuelo.Bajo(puntoCaida);
        marcaLock.LocalScale = new(1.35f - 0.35f * (1f - Calc.Clamp01(casazo.TelegrafoT / perfil.telegrafo)));
        marcaLock.Rotate(0f, 160f * dt, 0f);
        if (!tira) return;

        Lanzar(puntoCaida, casazo.Tipo);
        casazo.cdLanzar = perfil.cadencia;
        if (!perfil.doble) return;
        segundaT = SEGUNDA;
        if (ensenioDoble) return;
        ensenioDoble = true;
        m.Anunciar(Idioma.T("bosses.acosador.doble"), 2.5f, prioritario: true);
    }

    /// <summary>Where the player will be in a moment.</summary>
    Vector3 PuntoDeCaida(KuvraMain m) => m.tornado.Alive()
        ? GeneradorPueblo.EnElPueblo(m.tornado.Node.Position + m.tornado.velocidad * perfil.prediccion, 2f)
        : Node.Position.Flat();

    void Lanzar(Vector3 destino, string tipo)
    {
        foreach (CasazoAcosador c in pool)
        {
            if (!c.Alive() || c.activo) continue;
            c.Disparar(Node.Position + 3.5f * escala * Vector3.UnitY, destino, perfil.tVuelo, perfil.dmg, tipo);
            AudioKuvra.Whoosh(0.9f);
            AudioKuvra.CasaLanzada();
            return;
        }
    }

    // ── after a hit ─────────────────────────────────────────────────────────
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

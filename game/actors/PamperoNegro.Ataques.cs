namespace Kuvra;

// At close quarters: the player's blow and his ram, the brush that hurts nobody. From above: lightning with a warning.
public sealed partial class PamperoNegro
{
    // What the player does to it
    const float DMG_SOPLIDO = 4f, DMG_CHOQUE = 3f, MULT_EMBESTIDA_RAFAGA = 3f;
    const float UMBRAL_EMBESTIDA = 8.5f;            // metres per second towards the boss that make a ram

    // Sky bolts
    const int RAYOS = 3;
    const float AVISO_RAYO = 1.5f, RADIO_RAYO = 3.4f, ALTO_RAYO = 34f;   // seconds; metres

    static float graciaEmpujonHasta;                // until then a plain ram is only a brush
    static readonly AnilloSuelo.Forma ANILLO_JEFE = new(2.5f, 3.2f, 24, new(1f, 0.18f, 0.1f, 0.8f), Alarma: true);
    static Material? matBoltJefe;

    float cdEmbestida, cdRoce;                      // seconds
    Node[] rayoAnillos = [], rayoBolts = [];        // none until the first volley
    readonly CasazoAcosador?[] morteros = new CasazoAcosador?[2];
    readonly Vector3[] rayoJefePos = new Vector3[RAYOS];
    float rayoCdT = 8f, rayoFaseT, rayoStrikeT;     // seconds until the next volley, left of its warning, left of the bolts
    float escupirT = 11f;

    /// <summary>The player was just pushed: what he runs into now is not his doing.</summary>
    public static void MarcarEmpujon() => graciaEmpujonHasta = Clock.Now + 1.1f;

    // ── the blow ────────────────────────────────────────────────────────────
    public static void SoplidoGlobal(KuvraMain m, Vector3 centro, float radio)
    {
        for (int i = Vivos.Count - 1; i >= 0; i--)
            if (Vivos[i].Alive()) Vivos[i].RecibirSoplido(m, centro, radio);
    }

    void RecibirSoplido(KuvraMain m, Vector3 centro, float radio)
    {
        Vector3 lejos = (Node.Position - centro).Flat();
        if (fase is F_PRESENTACION or F_CAIDA || lejos.Length() > 1.3f * radio + 2f * escala) return;
        staggerT = 0.5f;
        velocidad = Vector3.Zero;
        if (fase == F_DUELO && cicloDuelo != ACERCARSE) Pasar(RECUPERO, 0.8f);
        velExtra += 8f * lejos.Unit();
        VfxKuvra.Soltar("Sparkle_ellow", Node.Position + 2.5f * escala * Vector3.UnitY, 1.4f, 3f);
        AplicarDanio(m, DMG_SOPLIDO, 0.7f);
        Avisar(m, Aviso.Soplido, "bosses.aviso.terremoto");
    }

    // ── running into each other ─────────────────────────────────────────────
    void DetectarEmbestida(KuvraMain m, float dt)
    {
        if (cdEmbestida > 0f) { cdEmbestida -= dt; return; }
        if (!m.tornado.Alive()) return;
        Tornado t = m.tornado;
        Vector3 n = (Node.Position - t.Node.Position).Flat();
        float d = n.Length();
        if (d < 0.01f || d >= 2.2f * (escala + t.escalaActual)) return;
        n /= d;

        bool rafaga = t.EnRafaga, quiere = rafaga || (ApuntaHacia(n) && Clock.Now >= graciaEmpujonHasta);
        if (Vector3.Dot(t.velocidad, n) > UMBRAL_EMBESTIDA && quiere) Embestida(m, n, rafaga);
        else RoceConJugador(m, d, dt);
    }

    /// <summary>The player steers at the boss. Keys and stick go by the picture, which is turned against the world.</summary>
    static bool ApuntaHacia(Vector3 n)
    {
        var pedido = new Vector3(Input.Horizontal + ControlTactil.mov.X, 0f, Input.Vertical + ControlTactil.mov.Y);
        return pedido.LengthSquared() > 0.09f && Vector3.Dot(CamaraKuvra.GiroMundo.Apply(pedido.Unit()), n) > 0.25f;
    }

    /// <param name="n">From the player to the boss.</param>
    void Embestida(KuvraMain m, Vector3 n, bool rafaga)
    {
        cdEmbestida = 1.2f;
        velExtra += n * (rafaga ? 30f : 18f);
        m.tornado.Empujar(-n * (rafaga ? 12f : 9f));
        MarcarEmpujon();
        m.Fortalecer(6f);
        m.HitStopPublico(rafaga ? 0.14f : 0.1f);
        Vector3 medio = EntreLosDos(m);
        VfxKuvra.Soltar("Flash_round_ellow", medio, rafaga ? 1.8f : 1.3f, 3f);
        m.ExplotarPublico(medio, Color.White, rafaga ? 70 : 50);
        AudioKuvra.Choque(rafaga ? 1f : 0.85f);
        m.camara.Sacudir(rafaga ? 1.4f : 1f);
        m.camara.KickFov(rafaga ? 9f : 6f);
        if (rafaga) Avisar(m, Aviso.Rafaga, "bosses.aviso.embestida");
        else Avisar(m, Aviso.Embestida, "bosses.aviso.choque");
        AplicarDanio(m, rafaga ? DMG_CHOQUE * MULT_EMBESTIDA_RAFAGA : DMG_CHOQUE, rafaga ? 1.1f : 0.8f);
    }

    Vector3 EntreLosDos(KuvraMain m) => (Node.Position + m.tornado.Node.Position) / 2f + 3f * Vector3.UnitY;

    void RoceConJugador(KuvraMain m, float d, float dt)
    {
        if (cdRoce > 0f) { cdRoce -= dt; return; }
        if (d >= 2f * (escala + m.tornado.escalaActual)) return;
        cdRoce = 1f;
        Vector3 n = (m.tornado.Node.Position - Node.Position).Flat().Unit();
        m.tornado.Empujar(10f * n);
        MarcarEmpujon();
        velExtra -= 7f * n;
        m.ExplotarPublico(EntreLosDos(m), new(1f, 0.5f, 0.2f), 30);
        AudioKuvra.Choque(0.5f);
        m.camara.Sacudir(0.5f);
    }

    Vector3 DirAlBordeMasCercano()
    {
        Vector3 p = Node.Position;
        return MathF.Abs(p.X) > MathF.Abs(p.Z) ? new(p.X < 0f ? -1f : 1f, 0f, 0f) : new(0f, 0f, p.Z < 0f ? -1f : 1f);
    }

    /// <summary>A guardian gives a small storm more time.</summary>
    float FactorPiedad(KuvraMain m) => !esMini || delAsalto ? 1f : m.nivel switch { < 3 => 1.9f, 3 or 4 => 1.25f, _ => 1f };

    // ── lightning ───────────────────────────────────────────────────────────
    void ActualizarRayosDelCielo(KuvraMain m, float dt)
    {
        if (rayoAnillos.Length == 0) ConstruirArsenalJefe();
        if (!m.tornado.Alive()) return;
        if (rayoStrikeT > 0f && (rayoStrikeT -= dt) <= 0f) Mostrar(rayoBolts, false);
        if (rayoFaseT > 0f)
        {
            rayoFaseT -= dt;
            float u = Calc.Clamp01(rayoFaseT / AVISO_RAYO), c = (0.78f + 0.22f * u) * (1f + 0.05f * Calc.Sin(14f * Clock.Now));
            foreach (Node anillo in rayoAnillos) anillo.LocalScale = new(c, 1f, c);
            if (rayoFaseT <= 0f) GolpeDeRayos(m);
            return;
        }
        rayoCdT -= dt;
        if (rayoCdT <= 0f) ApuntarRayos(m);
    }

    void ApuntarRayos(KuvraMain m)
    {
        Vector3 jugador = AnilloSuelo.Bajo(m.tornado.Node.Position);
        for (int i = 0; i < RAYOS; i++)
        {
            float a = i == 0 ? 0f : Rng.Below1() * Calc.TAU, r = i == 0 ? 0f : Rng.Range(4.5f, 9f);
            rayoJefePos[i] = jugador + r * new Vector3(Calc.Cos(a), 0f, Calc.Sin(a));
            rayoAnillos[i].Position = rayoJefePos[i];
        }
        Mostrar(rayoAnillos, true);
        rayoFaseT = AVISO_RAYO;
        AudioKuvra.Zap(0.4f, 0.7f);
        Avisar(m, Aviso.Rayos, "bosses.aviso.rayosjefe");
    }

    void GolpeDeRayos(KuvraMain m)
    {
        Mostrar(rayoAnillos, false);
        Mostrar(rayoBolts, true);
        for (int i = 0; i < RAYOS; i++)
        {
            rayoBolts[i].Position = rayoJefePos[i] + ALTO_RAYO / 2f * Vector3.UnitY;
            m.ExplotarPublico(rayoJefePos[i] + 0.5f * Vector3.UnitY, new(0.6f, 0.9f, 1f), 22);
        }
        rayoStrikeT = 0.15f;
        m.flash = MathF.Max(m.flash, 0.55f);
        AudioKuvra.Trueno(0.55f);
        foreach (Vector3 p in rayoJefePos)
        {
            if (Calc.FlatDistanceSquared(p, m.tornado.Node.Position) >= RADIO_RAYO * RADIO_RAYO) continue;
            m.GolpeDeRayoJefe(p);
            break;                                  // one hit a volley
        }
        rayoCdT = EsColosal ? Rng.Range(3.2f, 5f) : Rng.Range(7.5f, 10.5f);
    }

    static void Mostrar(Node[] nodos, bool si)
    {
        foreach (Node n in nodos) n.Active = si;
    }

    void ApagarRayos()
    {
        if (rayoFaseT <= 0f && rayoStrikeT <= 0f) return;
        rayoFaseT = rayoStrikeT = 0f;
        Mostrar(rayoAnillos, false);
        Mostrar(rayoBolts, false);
    }

    void ConstruirArsenalJefe()
    {
        if (!matBoltJefe.Alive()) matBoltJefe = Fabrica.Unlit(new(2.2f, 2.6f, 3.4f));   // brighter than white: it blooms

        (rayoAnillos, rayoBolts) = (new Node[RAYOS], new Node[RAYOS]);
        for (int i = 0; i < RAYOS; i++)
        {
            rayoAnillos[i] = AnilloSuelo.Oculto("AnilloRayoJefe", null, ANILLO_JEFE);
            rayoBolts[i] = Fabrica.PrimSinSombra(Shape.Cube, "BoltJefe", null, matBoltJefe, Vector3.Zero, Vector3.Zero, new(0.55f, ALTO_RAYO, 0.55f));
            rayoBolts[i].Active = false;
        }
        for (int i = 0; i < morteros.Length; i++) morteros[i] = CasazoAcosador.Crear(ANILLO_JEFE);
    }

    void SoltarArsenal()
    {
        foreach (Node n in rayoAnillos) n.Destroy();
        foreach (Node n in rayoBolts) n.Destroy();
        foreach (CasazoAcosador? c in morteros) c?.Node.Destroy();
    }

    // ── rubble for a player who runs out of houses ──────────────────────────
    void RevisarEscupida(KuvraMain m, float dt)
    {
        escupirT -= dt;
        if (escupirT > 0f) return;
        escupirT = 11f;
        if (m.tornado.Alive() && (!delAsalto || Primario == this) && ContarCasasCerca(m.tornado.Node.Position, 55f) <= 2) EscupirEscombros(m);
    }

    void EscupirEscombros(KuvraMain m)
    {
        for (int i = 0; i < 2; i++)
        {
            float a = Rng.Below1() * Calc.TAU, dx = Calc.Cos(a) * Rng.Range(9f, 15f), dz = Calc.Sin(a) * Rng.Range(9f, 15f);
            Succionable p = Pedazon.Crear(GeneradorPueblo.EnElPueblo(Node.Position + new Vector3(dx, 0f, dz), 4f), 2.2f, 4, 60);
            m.ExplotarPublico(p.Node.Position + 2f * Vector3.UnitY, new(0.5f, 0.3f, 0.25f), 20);
        }
        AudioKuvra.Puaj(0.7f, 0.65f);
        Avisar(m, Aviso.Escupida, "bosses.aviso.escupio");
    }

    static int ContarCasasCerca(Vector3 centro, float radio)
    {
        int n = 0;
        for (int i = 0; i < Succionable.Todos.Count; i++)
            if (EsCasa(Succionable.Todos[i]) && Vector3.DistanceSquared(Succionable.Todos[i].Node.Position, centro) < radio * radio) n++;
        return n;
    }
}

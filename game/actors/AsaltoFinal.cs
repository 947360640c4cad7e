namespace Kuvra;

/// <summary>
/// Leads bands of boss storms: the three waves of the last town, and the bands of the devastation tour. Sends the members
/// in one by one, lets only two attack at a time, and rains houses when the player has nothing left to throw.
/// </summary>
public sealed class AsaltoFinal : Behaviour
{
    public const int TOTAL = 6;                     // the largest band
    public const float VIDA_MIEMBRO = 20f;
    public const int MAX_AGRESIVOS = 2;             // members that may attack at once

    // Seconds
    const float ENTRE_MIEMBROS = 0.45f, ENTRE_OLEADAS = 1.8f, REASIGNA = 4f, CUENTA_CASAS = 3f;

    // Houses from the sky
    const int MUNICION_BAJA = 11, CASAS_POR_LLUVIA = 5;
    const float MUNICION_RADIO = 90f;               // metres

    /// <summary>The three waves: how many, and what each member is like.</summary>
    readonly record struct Oleada(int Total, int Estilo, float Vida, float Vel, float CasazoCd, float Escala, string Anuncio, float Dura);

    static readonly Oleada[] OLEADAS =
    [
        //  many  look                    life  speed  throws every s  size  announcement             for s
        new(2,    PamperoNegro.GRIS,      36f,  0.90f, 7.5f,           4.6f, "bosses.asalto.entrada", 4.0f),
        new(1,    PamperoNegro.EN_LLAMAS, 70f,  1.05f, 6.0f,           5.6f, "bosses.asalto.fase2",   4.0f),
        new(1,    PamperoNegro.COLOSAL,   90f,  0.78f, 5.2f,           7.6f, "bosses.asalto.fase3",   4.5f),
    ];

    // By how many still stand, and by the size of a band
    static readonly string[] K_CAIDA =
        ["", "", "bosses.asalto.caida.2", "bosses.asalto.caida.3", "bosses.asalto.caida.4", "bosses.asalto.caida.5"];
    static readonly string[] K_BANDA = [.. Enumerable.Range(0, TOTAL + 1).Select(n => "bosses.banda." + n)];
    static readonly string[] K_ENTRADA_GIRA = ["", .. Enumerable.Range(1, TOTAL).Select(n => "bosses.gira.entrada." + n)];

    /// <summary>The one that is there, or none.</summary>
    public static AsaltoFinal? I;

    /// <summary>Band health as the boss bar shows it; eased and written by the HUD.</summary>
    public float fracSuave = 1f;

    KuvraMain m = null!;
    Oleada oleada;
    int fase60 = 1;                                 // wave of the last town, 1 to 3
    bool esGira;
    int monedasMiembro;
    int spawneados, vivosPrevios;
    float spawnT, reasignarT, municionT = 6f;       // seconds
    bool lluviaAvisada;

    // ── how it begins ───────────────────────────────────────────────────────
    public static void Iniciar(KuvraMain m)
    {
        if (Crear(m) is not { } a) return;
        PamperoNegro.ResetPelea();
        a.Anunciarse(Idioma.T(a.oleada.Anuncio), a.oleada.Dura, 1.2f, 1.6f, 10f);
        AudioKuvra.Ancestral();
    }

    public static bool IniciarGira(KuvraMain m, int n, float vida, float vel, float casazoCd, float escala, int monedas, bool primeraPelea)
    {
        if (Crear(m) is not { } a) return false;
        a.esGira = true;
        a.monedasMiembro = monedas;
        a.Preparar(new(Calc.Clamp(n, 1, TOTAL), PamperoNegro.GRIS, vida, vel, casazoCd, escala, "", 4f), 0f);
        if (primeraPelea) PamperoNegro.ResetPelea(); else PamperoNegro.ResetMunicion();
        a.Anunciarse(Idioma.T(K_ENTRADA_GIRA[a.Total]), 4f, 1.2f, 1.5f, 10f);
        AudioKuvra.Ancestral();
        return true;
    }

    /// <summary>None when there is one already.</summary>
    public static AsaltoFinal? Crear(KuvraMain m)
    {
        if (I.Alive()) return null;
        I = new Node("AsaltoFinal").Add<AsaltoFinal>();
        I.m = m;
        I.Preparar(OLEADAS[0], 0f);
        return I;
    }

    void Preparar(Oleada nueva, float espera)
    {
        oleada = nueva;
        spawneados = 0;
        vivosPrevios = nueva.Total;
        spawnT = espera;
        fracSuave = 1f;
    }

    void Anunciarse(string txt, float dur, float flash, float sacudida, float fov)
    {
        m.Anunciar(txt, dur, prioritario: true);
        AudioKuvra.Trueno(1f);
        m.Estruendo(flash, sacudida, fov);
    }

    protected override void OnDestroy()
    {
        if (I == this) I = null;
        if (!Transformado && PamperoNegro.Vivos.Count == 0) PamperoNegro.LiberarObelisco();
    }

    // ── what the HUD and the bosses ask ─────────────────────────────────────
    /// <summary>Another wave follows this one.</summary>
    public bool QuedanFases => !esGira && fase60 < OLEADAS.Length;

    /// <summary>One of its members has become the main boss. Nothing makes it so.</summary>
    public bool Transformado => false;
    public int Spawneados => spawneados;
    public int Total => oleada.Total;
    public bool EsGira => esGira;

    public string NombreBanda => Idioma.T(oleada.Estilo switch
    {
        PamperoNegro.EN_LLAMAS => "bosses.nombre.pamperonegro",
        PamperoNegro.COLOSAL => "bosses.banda.colosal",
        _ => K_BANDA[Total],
    });

    int PorVenir => Total - spawneados;

    /// <summary>Health of the whole band; those still to come count in full.</summary>
    public float FracTotal()
    {
        float suma = oleada.Vida * PorVenir;
        foreach (PamperoNegro jefe in PamperoNegro.Vivos) suma += jefe.vida;
        return Calc.Clamp01(suma / (oleada.Vida * Total));
    }

    public int EnPie() => PamperoNegro.Vivos.Count + PorVenir;

    public float GolpeFlash()
    {
        float mayor = 0f;
        foreach (PamperoNegro jefe in PamperoNegro.Vivos) mayor = MathF.Max(mayor, jefe.golpeFlashT);
        return mayor;
    }

    // ── a frame ─────────────────────────────────────────────────────────────
    protected override void Step(float dt)
    {
        if (!m.Alive() || !m.JuegoActivo) return;
        fracSuave = Calc.MoveTowards(fracSuave, FracTotal(), PamperoNegro.RASTRO_VIDA * dt);
        if (PorVenir > 0) { TraerOtro(dt); return; }

        int vivos = PamperoNegro.Vivos.Count;
        if (vivos == 0)
        {
            if (QuedanFases) AvanzarFase(); else Node.Destroy();
            return;
        }
        if (!esGira) CuidarMunicion(dt);
        if (vivos < vivosPrevios) CayoAlguno(vivos);
        reasignarT -= dt;
        if (reasignarT > 0f) return;
        reasignarT = REASIGNA;
        AsignarAgresivos();
    }

    void TraerOtro(float dt)
    {
        spawnT -= dt;
        if (spawnT > 0f) return;
        spawnT = ENTRE_MIEMBROS;
        PamperoNegro.InvocarBanda(m, spawneados, Total, oleada.Vida, oleada.Vel, oleada.CasazoCd, oleada.Escala,
            monedasMiembro, esGira, oleada.Estilo);
        m.RetirarCazadores();
        spawneados++;
    }

    void AvanzarFase()
    {
        Oleada sigue = OLEADAS[fase60++];
        Preparar(sigue, ENTRE_OLEADAS);
        Anunciarse(Idioma.T(sigue.Anuncio), sigue.Dura, 1.1f, 1.5f, 9f);
    }

    void CayoAlguno(int vivos)
    {
        vivosPrevios = vivos;
        foreach (PamperoNegro jefe in PamperoNegro.Vivos) jefe.Envalentonar(Total - vivos);
        if (vivos >= 2)
        {
            m.Anunciar(Idioma.T(K_CAIDA[vivos]), 2.5f, prioritario: true);
            AudioKuvra.Ding(0.7f, 1.1f);
        }
        else if (esGira)
        {
            m.Anunciar(Idioma.T("bosses.asalto.ultimo"), 2.5f, prioritario: true);
            AudioKuvra.Ding(0.7f, 1.15f);
        }
    }

    /// <summary>The two nearest to the player may attack; the others wait in a ring.</summary>
    void AsignarAgresivos()
    {
        if (!m.tornado.Alive()) return;
        Vector3 jugador = m.tornado.Node.Position;
        foreach (PamperoNegro jefe in PamperoNegro.Vivos) jefe.agresivo = false;
        for (int i = 0; i < MAX_AGRESIVOS; i++)
        {
            PamperoNegro? elegido = null;
            float cerca = float.MaxValue;
            foreach (PamperoNegro jefe in PamperoNegro.Vivos)
                if (!jefe.agresivo && Vector3.DistanceSquared(jefe.Node.Position, jugador) is var d && d < cerca) (elegido, cerca) = (jefe, d);
            if (elegido != null) elegido.agresivo = true;
        }
    }

    // ── ammunition ──────────────────────────────────────────────────────────
    void CuidarMunicion(float dt)
    {
        municionT -= dt;
        if (municionT > 0f) return;
        municionT = CUENTA_CASAS;
        if (ContarMunicion() > MUNICION_BAJA) return;
        Run(LloverCasas(CASAS_POR_LLUVIA));
        if (lluviaAvisada) return;
        lluviaAvisada = true;
        m.Anunciar(Idioma.T("main.asalto.lluvia"), 2.5f, prioritario: true);
    }

    int ContarMunicion()
    {
        if (!m.tornado.Alive()) return 99;
        int n = 0;
        Vector3 jugador = m.tornado.Node.Position;
        for (int i = 0; i < Succionable.Todos.Count; i++)
        {
            Succionable s = Succionable.Todos[i];
            if (s.clase is >= 3 and <= 5 && !s.absorbido && !s.EsBotin && s.Alive()
                && Calc.FlatDistanceSquared(s.Node.Position, jugador) < MUNICION_RADIO * MUNICION_RADIO) n++;
        }
        return n;
    }

    /// <summary>One a frame: building a house takes a moment.</summary>
    IEnumerator<Wait> LloverCasas(int cuantas)
    {
        for (int i = 0; i < cuantas && m.JuegoActivo && m.tornado.Alive(); i++)
        {
            GeneradorPueblo.CasaCaida(LugarDeLluvia()).Add<CaidaCasa>();
            yield return Wait.Frame;
        }
    }

    /// <summary>On a street near the player, but not on his head if it can be had.</summary>
    Vector3 LugarDeLluvia()
    {
        Vector3 jugador = m.tornado.Node.Position;
        List<float> calles = GeneradorPueblo.CallesCoords;
        for (int intento = 0; intento < 12 && calles.Count > 0; intento++)
        {
            bool enX = Rng.Chance(0.5f);
            float calle = calles[Rng.Range(0, calles.Count)], largo = Rng.Range(-30f, 30f);
            Vector3 p = enX ? new(calle, 0f, jugador.Z + largo) : new(jugador.X + largo, 0f, calle);
            p = GeneradorPueblo.EnElPueblo(p, 6f);
            if (Calc.FlatDistance(p, jugador) is > 14f and < 30f) return p;
        }
        return jugador.Flat();
    }
}

/// <summary>A house that falls from the sky during the assault, as ammunition.</summary>
public sealed class CaidaCasa : Behaviour
{
    const float ALTURA = 42f, ACELERA = 55f;        // metres; metres per second squared

    public float vel;

    protected override void Start() => Node.Position = Node.Position with { Y = ALTURA };

    protected override void Step(float dt)
    {
        vel += ACELERA * dt;
        Vector3 p = Node.Position - vel * dt * Vector3.UnitY;
        if (p.Y > 0f) { Node.Position = p; return; }

        Node.Position = p.Flat();
        Fabrica.PuffGO("PolvoCaida", null, p with { Y = 0.5f }, 3.5f, new(0.85f, 0.78f, 0.66f, 0.6f)).Add<PolvoCaida>();
        AudioKuvra.Choque(0.5f);
        if (KuvraMain.I is { } m && m.tornado.Alive() && Vector3.DistanceSquared(m.tornado.Node.Position, p) < 30f * 30f)
            m.camara.Sacudir(0.35f);
        Destroy();
    }
}

/// <summary>The dust where it lands: rises, spreads and is gone.</summary>
public sealed class PolvoCaida : Behaviour
{
    const float DURA = 0.9f;                        // seconds

    float t;
    Vector3 tam;
    Material mat = null!;
    Color color;

    protected override void Start()
    {
        tam = Node.LocalScale;
        mat = Node.Get<MeshDrawer>()!.Material!;
        color = mat.BaseColor;
    }

    protected override void Step(float dt)
    {
        t += dt;
        float u = Calc.Clamp01(t / DURA);
        Node.Position += 1.5f * dt * Vector3.UnitY;
        Node.LocalScale = tam * (1f + 1.6f * u);
        mat.BaseColor = color.WithAlpha(color.A * (1f - u));
        if (u >= 1f) Node.Destroy();
    }

    protected override void OnDestroy() => mat?.Destroy();
}

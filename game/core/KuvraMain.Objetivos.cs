namespace Kuvra;

// What the storm must eat to grow, and what the town asks for.
public partial class KuvraMain
{
    const float CERCA = 60f;                  // metres within which the tutorial keeps pointing at the same thing
    const float RELEVO = 30f;                 // within which another takes over from one behind the storm's face
    const float ANTE_LA_CARA = 1.4f;          // from the sight of an eye: so near to it a marker's ring lies on it
    const float LEJOS_DE_LA_CARA = 4.5f;      // what takes over stands farther off, or the marker would soon leave it again

    public float fraccionTiempoAlObjetivo;    // share of the town's time that was left when the goal was met
    public int etapaActual;
    public int etapaBase;                     // what the current stage's counter showed when it began
    public int etapaComboPico;                // the highest multiplier since then
    public readonly Dictionary<string, bool> criticoCache = [];
    public float criticoCacheT;               // when it was emptied

    // ── growth quota of the current level ───────────────────────────────────
    static int Pide(in Campania.Cuota c) => c.Cant(Campania.Actual.radioManzanas);

    public int CuotaItems => Campania.CuotaDe(nivel).Length;
    public string? CuotaTipo(int i) => Campania.CuotaDe(nivel) is var c && i >= 0 && i < c.Length ? c[i].tipo : null;
    public int CuotaPide(int i) => Campania.CuotaDe(nivel) is var c && i >= 0 && i < c.Length ? Pide(c[i]) : 0;
    public int CuotaHecho(int i) => Math.Min(TragadosDe(CuotaTipo(i)), CuotaPide(i));

    public int PrimerItemCuotaFaltante()
    {
        for (int i = 0, n = CuotaItems; i < n; i++)
            if (CuotaHecho(i) < CuotaPide(i)) return i;
        return -1;
    }

    public bool CuotaCumplida(int niv)
    {
        foreach (Campania.Cuota c in Campania.CuotaDe(niv))
            if (TragadosDe(c.tipo) < Pide(c)) return false;
        return true;
    }

    // ── counting ────────────────────────────────────────────────────────────
    /// <summary>Swallowed this match, over all levels.</summary>
    public int TragadosDe(string? tipo) => tipo != null && tragadosPorTipo.TryGetValue(tipo, out int n) ? n : 0;
    public int ContarTipo(string? tipo) => TragadosDe(tipo);

    public static int ContarVivos(string? tipo)
    {
        int n = 0;
        foreach (Succionable s in Succionable.Todos)
            if (s.tipo == tipo && !s.absorbido && s.Alive()) n++;
        return n;
    }

    public bool HayVivo(string? tipo, float radio) => MasCercano(tipo, radio).Alive();

    Succionable? MasCercano(string? tipo, float radio, float lejosDeLaCara = 0f)
    {
        if (!tornado.Alive()) return null;
        Vector3 aca = Aca;
        float mejor2 = radio * radio;
        Succionable? mejor = null;
        foreach (Succionable s in Succionable.Todos)
        {
            if (s.tipo != tipo || s.absorbido || !s.Alive()) continue;
            float d2 = Vector3.DistanceSquared(s.Node.Position, aca);
            if (d2 > mejor2 || (mejor != null && d2 == mejor2) || tornado.TapaConLaCara(s.Node.Position, lejosDeLaCara)) continue;
            mejor2 = d2;
            mejor = s;
        }
        return mejor;
    }

    // ── the goal ────────────────────────────────────────────────────────────
    /// <summary>0 to 1.</summary>
    public float FraccionObjetivo() => Campania.Actual.meta.Fraccion(this);

    /// <summary>After everything that may complete the goal: marks it met, once, and starts what follows.</summary>
    public void ChequearObjetivo()
    {
        if (objetivoCumplido || !Campania.ObjetivoCumplido(this)) return;
        objetivoCumplido = true;
        ConfigPueblo pueblo = Campania.Actual;
        fraccionTiempoAlObjetivo = Calc.Clamp01(1f - juegoT / pueblo.tiempo);

        if (pueblo.meta.SigueHastaElFinal)
        {
            flash = 0.7f;
            AudioKuvra.Nivel();
        }
        else if (BotinVivo) AbrirDisputa();
        else IniciarVictoria();
    }

    // ── chains of stages ────────────────────────────────────────────────────
    static EtapaObjetivo[] Etapas => Campania.Actual is { objetivo: TipoObjetivo.Etapas, etapas: { } e } ? e : [];

    public int ValorEtapa(int idx)
    {
        EtapaObjetivo[] etapas = Etapas;
        if (idx < 0 || idx >= etapas.Length) return 0;
        return etapas[idx].clave switch
        {
            "tipo" => TragadosDe(etapas[idx].tipoObj),
            "puntos" => puntos,
            "vuelcos" => vuelcos,
            "soplidos" => contadorSoplidos,
            "combo" => etapaComboPico,
            "nivel" => nivel,
            _ => 0,
        };
    }

    public int EtapaProgreso()
    {
        EtapaObjetivo[] etapas = Etapas;
        if (etapaActual >= etapas.Length) return 0;
        EtapaObjetivo e = etapas[etapaActual];
        return Calc.Clamp(ValorEtapa(etapaActual) - (e.clave is "nivel" or "combo" ? 0 : etapaBase), 0, e.cant);
    }

    void ActualizarEtapas()
    {
        EtapaObjetivo[] etapas = Etapas;
        if (etapaActual >= etapas.Length) return;
        etapaComboPico = Math.Max(etapaComboPico, multiplicador);
        if (EtapaProgreso() < etapas[etapaActual].cant) return;

        etapaActual++;
        if (etapaActual == etapas.Length) { ChequearObjetivo(); return; }

        // The next stage counts only what happens from now on.
        etapaComboPico = 0;
        etapaBase = ValorEtapa(etapaActual);
        string sigue = Idioma.F("main.etapa.cumplida", etapas[etapaActual].texto.ToUpperInvariant());
        Anunciar(sigue + AvisoCrecer(EtapaTipo(etapaActual)), 3.5f, prioritario: true);
        AudioKuvra.Nivel();
        flash = 0.4f;
        misionNuevaT = 2.5f;
        camara.KickFov(2.5f);
    }

    public string? EtapaTipo(int idx) => Etapas is var e && idx >= 0 && idx < e.Length && e[idx].clave == "tipo" ? e[idx].tipoObj : null;

    /// <summary>" (grow first)" for a kind that the storm is too small for, else nothing.</summary>
    public string AvisoCrecer(string? tipo) =>
        !string.IsNullOrEmpty(tipo) && Math.Min(nivel, Tornado.NIVEL_MAX) < Campania.ClaseDe(tipo) ? " " + Idioma.T("main.aviso.crecer") : "";

    // ── what others leave to the player ─────────────────────────────────────
    /// <summary>The player still needs nearly every object of this kind that is left. Asked many times a second, worked out twice.</summary>
    public bool EsItemCriticoDeLista(string? tipo)
    {
        if (tipo == null) return false;
        if (Clock.Now - criticoCacheT > 0.5f)
        {
            criticoCache.Clear();
            criticoCacheT = Clock.Now;
        }
        if (criticoCache.TryGetValue(tipo, out bool sabido)) return sabido;

        int faltan = 0, tragados = TragadosDe(tipo);
        ConfigPueblo pueblo = Campania.Actual;
        if (pueblo is { objetivo: TipoObjetivo.Lista, listaTipos: { } lista, listaCants: { } cants }
            && Array.IndexOf(lista, tipo) is >= 0 and var i)
            faltan = Math.Max(0, cants[i] - tragados);
        for (int n = nivel; n < Tornado.NIVEL_MAX; n++)
            foreach (Campania.Cuota c in Campania.CuotaDe(n))
                if (c.tipo == tipo) faltan += Math.Max(0, Pide(c) - tragados);
        for (int k = etapaActual; k < Etapas.Length; k++)
            if (EtapaTipo(k) == tipo) faltan += Etapas[k].cant - (k == etapaActual ? EtapaProgreso() : 0);

        return criticoCache[tipo] = (faltan > 0 && faltan + 1 >= ContarVivos(tipo)) || EsVehiculoQueFalta(tipo);
    }

    /// <summary>Cars and buses count as one where the town asks for vehicles.</summary>
    bool EsVehiculoQueFalta(string tipo) =>
        tipo is "Auto" or "Colectivo" && !objetivoCumplido && Campania.Actual is { objetivo: TipoObjetivo.Vehiculos, objetivoValor: var pide }
        && pide - vehiculosTragados + 1 >= ContarVivos("Auto") + ContarVivos("Colectivo");

    /// <summary>A rule about something that hardly exists would only confuse.</summary>
    static void VerificarProhibido()
    {
        ConfigPueblo pueblo = Campania.Actual;
        if (pueblo.prohibidoTipo == null) return;
        int max = Campania.ProhibidosDe(Campania.actual + 1), hay = ContarVivos(pueblo.prohibidoTipo);
        if (hay < max + 2) pueblo.prohibidoTipo = pueblo.prohibidoTexto = null;
        else Campania.PermitirProhibidos(Math.Min(max + ProhibidosDeMas, hay - 1));   // a ban that nobody can break says nothing
    }

    /// <summary>What a step of the tutorial points at: the same thing as before while that is near, else the nearest.</summary>
    public Succionable? ElegirObjetivoMundo(string? tipoMundo, Succionable? anterior)
    {
        string? tipo = tipoMundo switch
        {
            "@cuota" => CuotaTipo(PrimerItemCuotaFaltante()),
            "@prohibido" => Campania.Actual.prohibidoTipo,
            _ => tipoMundo,
        };
        if (string.IsNullOrEmpty(tipo) || !tornado.Alive()) return null;
        bool sirve = anterior.Alive() && !anterior.absorbido && anterior.tipo == tipo;
        float lejos = sirve ? Vector3.Distance(anterior!.Node.Position, Aca) : float.PositiveInfinity;
        bool queda = lejos <= CERCA;
        // The storm is on its way there: only a much nearer one turns it round, or that its own face is before it.
        float radio = queda && !tornado.TapaConLaCara(anterior!.Node.Position, ANTE_LA_CARA) ? 0.5f * lejos : RELEVO;
        return MasCercano(tipo, radio, LEJOS_DE_LA_CARA) ?? (queda ? anterior : MasCercano(tipo, float.PositiveInfinity));
    }
}

namespace Kuvra;

// What a swallow is worth: every rule of it, in one order.
public partial class KuvraMain
{
    const float CADENA = 2.2f;                // seconds until the chain breaks
    const int BOCADOS_POR_MULT = 4, MULT_MAX = 8;
    const float ALIMENTO = 2.5f, CALOR = 0.15f;   // strength and alert of a bite, times its size
    const float FUERZA_DE_NIVEL = 40f;        // strength that a new level gives
    const float TIEMPO_EXTRA_TOPE = 45f;      // bonus seconds that a match can give
    const float ANCESTRAL = 20f;              // seconds of ancestral mode
    const float SALTO_FICHA = 0.45f;          // seconds for which a chip of the shopping list jumps
    const int TRAGOS_RECORDADOS = 30;         // for the mission of quick bites

    // What was swallowed
    public readonly Dictionary<string, int> tragadosPorTipo = [];
    public int totalTragados, vecinosTragados, vehiculosTragados, casasTragadas, camionetasTragadas, prohibidosTragados;
    public string mayorObjeto = "-";
    public int mayorPuntos;
    public float tiempoDelObelisco = -1f;     // juegoT at that moment

    // What came of it
    public int mejorMultiplicador = 1;
    public bool mitadAnunciada, casiAnunciado;
    public string motivoDerrota = "";
    public float tiempoExtraDado;             // seconds
    public string textoTiempoExtra = "";
    public float avisoTiempoExtra;            // seconds for which the HUD still shows that text
    public readonly float[] chipPopT = new float[8];

    static readonly Color[] COLOR_CLASE =
        [new(1f, 0.95f, 0.55f), new(0.6f, 0.9f, 0.5f), new(0.5f, 0.75f, 1f), new(1f, 0.6f, 0.3f), new(1f, 0.4f, 0.6f)];

    /// <summary>Colour of the burst for a size; sizes off the table count as the largest.</summary>
    public static Color ColorClase(int clase) => COLOR_CLASE[clase is >= 1 and <= 4 ? clase - 1 : 4];

    /// <summary>A place above the storm, in storm heights.</summary>
    internal Vector3 SobreTornado(float escalas) => Aca + escalas * tornado.escalaActual * Vector3.UnitY;

    /// <summary>An object reached the end of its spiral, whichever storm took it.</summary>
    public void Tragado(Succionable s)
    {
        if (estado != Estado.Juego || victoria || EnMudanza) return;

        if (s.clase > 3 && s.EsCosaQuieta && s.tipo != "Obelisco" && (Campania.modoDevastacion || EsPuebloDelBoss))
            RebrotePueblo.Registrar(s.lugar);
        if (SeLoLlevoOtro(s)) return;
        if (PerdioPorProhibido(s)) return;
        if (s.EsBotin) { CobrarBotin(s); return; }

        int vale = Sumar(s);
        Alimentar(s);
        Contar(s);
        AnunciarAvance();
        if (s.tipo == "Obelisco") seLlevoElObelisco = true;   // the goal of its town is tested in the next line
        ChequearObjetivo();

        Celebrar(s, vale);
        EfectoDeComida(s);
        AnuncioPorTipo(s.tipo);
        if (s.clase is >= 2 and <= 5 && s.EsCosaQuieta && boss.Alive()) PamperoNegro.CargarMunicionJugador(s.tipo, s.clase);

        if (s.tipo == "Obelisco") ActivarAncestral();
        else if (nivel < Tornado.NIVEL_MAX && CuotaCumplida(nivel)) SubirNivel();
    }

    /// <summary>Hands the prey to the boss, the stalker or the rival whose spiral it was.</summary>
    bool SeLoLlevoOtro(Succionable s)
    {
        foreach (PamperoNegro jefe in PamperoNegro.Vivos)
            if (jefe.Alive() && jefe.Node == s.tornado) { jefe.PresaRobada(s); return true; }
        if (PamperoAcosador.I.Alive() && PamperoAcosador.I.Node == s.tornado) { PamperoAcosador.I.PresaAgarrada(s); return true; }
        if (rival.Alive() && rival.Node == s.tornado) { TragadoPorRival(s, rival); return true; }
        return false;
    }

    /// <summary>Warns about a forbidden kind; the one too many loses the match and scores nothing.</summary>
    bool PerdioPorProhibido(Succionable s)
    {
        ConfigPueblo pueblo = Campania.Actual;
        if (disputaActiva || string.IsNullOrEmpty(pueblo.prohibidoTipo) || pueblo.prohibidoTipo != s.tipo) return false;

        prohibidosTragados++;
        TutorialKuvra.NotificarProhibido();
        if (prohibidosTragados > pueblo.prohibidoMax)
        {
            motivoDerrota = pueblo.prohibidoTexto ?? "";
            Anunciar(Idioma.F("main.prohibido.derrota", motivoDerrota.ToUpperInvariant()), 4f, prioritario: true);
            AudioKuvra.Trueno(0.5f);
            Derrotar();
            return true;
        }
        AvisarDeLoProhibido(pueblo, 2.5f);
        AudioKuvra.Puaj(0.7f);
        flash = 0.3f;
        return false;
    }

    void AvisarDeLoProhibido(ConfigPueblo pueblo, float dura)
    {
        string regla = (pueblo.prohibidoTexto ?? "").ToUpperInvariant();
        Anunciar(prohibidosTragados == pueblo.prohibidoMax
            ? Idioma.F("main.prohibido.ultima", regla)
            : Idioma.F("main.prohibido.cuidado", regla, prohibidosTragados, pueblo.prohibidoMax), dura, prioritario: true);
    }

    /// <summary>Points at the multiplier that the prey found; then the chain grows.</summary>
    int Sumar(Succionable s)
    {
        int vale = s.puntos * multiplicador;
        if (Campania.modoDevastacion) vale = Math.Max(1, Calc.Round(vale * MultPeligro));
        puntos += vale;
        AnotarBocado(s);

        comboTimer = CADENA;
        totalTragados++;
        combo++;
        multiplicador = Math.Min(combo / BOCADOS_POR_MULT + 1, MULT_MAX);
        mejorMultiplicador = Math.Max(mejorMultiplicador, multiplicador);
        return vale;
    }

    void Alimentar(Succionable s)
    {
        Fortalecer(alimentoMult * ALIMENTO * s.clase);
        if (!Disfrazado) calor += CALOR * s.clase;
    }

    internal void Fortalecer(float cuanto) => fuerza = MathF.Min(FUERZA_MAX, fuerza + cuanto);

    void Contar(Succionable s)
    {
        if (s.puntos > mayorPuntos) (mayorObjeto, mayorPuntos) = (s.tipo, s.puntos);
        tragadosPorTipo[s.tipo] = TragadosDe(s.tipo) + (BocadoDoble ? 2 : 1);
        SaltarFichas(s.tipo);

        tiemposDeTrago.Add(Clock.Now);
        if (tiemposDeTrago.Count > TRAGOS_RECORDADOS) tiemposDeTrago.RemoveAt(0);

        switch (s.tipo)
        {
            case "Vecino": vecinosTragados++; break;
            case "Auto" or "Colectivo": vehiculosTragados++; break;
            case "Casa": casasTragadas++; break;
            case "Cazatormentas": camionetasTragadas++; break;
            case "Obelisco": tiempoDelObelisco = juegoT; break;
        }
    }

    /// <summary>Makes the chips of a shopping list jump: when one is complete, and for the bins of the first lesson.</summary>
    void SaltarFichas(string tipo)
    {
        ConfigPueblo pueblo = Campania.Actual;
        string[] lista = pueblo.objetivo == TipoObjetivo.Lista && pueblo.listaTipos != null ? pueblo.listaTipos : [];
        int fichas = Math.Min(lista.Length, chipPopT.Length);

        if (tipo == "Tacho" && TutorialKuvra.EsActivo("n1.aspirar"))
        {
            TutorialKuvra.NotificarTragado(tipo);
            for (int i = 0; i < fichas; i++)
                if (lista[i] == tipo) chipPopT[i] = SALTO_FICHA;
        }
        for (int i = 0; i < fichas; i++)
        {
            if (lista[i] != tipo || TragadosDe(tipo) != pueblo.listaCants![i]) continue;
            chipPopT[i] = SALTO_FICHA;
            AudioKuvra.Ding(0.7f, 1.3f);
            break;
        }
    }

    void AnunciarAvance()
    {
        if (objetivoCumplido) return;
        float hecho = FraccionObjetivo();
        if (!mitadAnunciada && hecho >= 0.5f)
        {
            mitadAnunciada = true;
            Anunciar(Idioma.T("main.objetivo.mitad"), 2f);
        }
        else if (!casiAnunciado && hecho >= 0.85f && !AvisoFresco && Campania.Actual.objetivo != TipoObjetivo.Sobrevivir)   // no bite ends that
        {
            casiAnunciado = true;
            Anunciar(Idioma.T("main.objetivo.casi"), 2.5f, prioritario: true);
            AudioKuvra.Tick();
        }
    }

    /// <summary>Everything that gives a bite its weight.</summary>
    void Celebrar(Succionable s, int vale)
    {
        int clase = s.clase;
        AgregarPopup(s.Node.Position + 2f * Vector3.UnitY, "+" + vale, clase <= 3 ? new(1f, 0.95f, 0.5f) : new(1f, 0.55f, 0.2f));
        Explotar(SobreTornado(2f), ColorClase(clase), clase * 8 + 8);
        AudioKuvra.Pop(clase);
        VibrarTrago(clase);
        switch (s.tipo)
        {
            case "Vecino": AudioKuvra.Grito(0.55f); break;
            case "Perrito": AudioKuvra.Ladrido(0.7f); break;
            case "Iglesia": AudioKuvra.Campana(0.9f); break;
        }

        if (clase > 2) camara.Sacudir(0.25f * clase);
        if (clase >= 4)
        {
            camara.KickFov(6f);
            HitStopPublico(0.05f);
        }
        if (clase >= 2) EyectarEscombros(Grafica == GRAFICA_PLENA ? clase + 1 : Math.Max(1, (clase + 1) / 2), SobreTornado(3f));
        if (clase >= 3) OndaExpansiva(Aca, 3f * tornado.escalaActual + 9f, clase);
        if (clase == 4) DarTiempoExtra(1f, Idioma.T("main.tiempoextra.1"));
        else if (clase >= 5) DarTiempoExtra(3f, Idioma.T("main.tiempoextra.3"));
    }

    void SubirNivel()
    {
        nivel++;
        segNivelAlcanzado[nivel] = juegoT;
        TutorialKuvra.NotificarNivel(nivel);
        tornado.SubirNivel(nivel);
        Estruendo(1f, 0.9f, 10f);
        AudioKuvra.Nivel();
        AudioKuvra.NivelViento(nivel, ancestral: false);
        Vibrar();
        Fortalecer(FUERZA_DE_NIVEL);
        DarTiempoExtra(20f, Idioma.T("main.tiempoextra.20"));
        Anunciar(Idioma.F("main.nivel.sube", nivel), 3f, prioritario: true);
        ConfigPueblo pueblo = Campania.Actual;
        if (!disputaActiva && pueblo.prohibidoTipo is { } prohibido && Campania.ClaseDe(prohibido) == nivel)
            AvisarDeLoProhibido(pueblo, 4f);   // from now on it goes down by itself, on the way past it

        if (Campania.modoDevastacion && nivel >= Tornado.NIVEL_MAX && !nivelMaximoAvisado)
        {
            nivelMaximoAvisado = true;
            oleadaT = MathF.Min(oleadaT, OLEADA_SEG_MAX);
            Anunciar(Idioma.T("main.nivel.maximo"), 4f, prioritario: true);
            flash = 1.3f;
            camara.Sacudir(1.2f);
        }
        if (nivel == pueblo.rivalNivel) SpawnearRival();
    }

    void TragadoPorRival(Succionable s, TornadoRival rival)
    {
        if (s.EsBotin) { CerrarDisputaPorRival(s); return; }
        if (!objetivoCumplido) rival.puntos += 3 * s.puntos;
        rival.AnotarPresa(s.tipo);
        if (Rng.Chance(0.25f) || s.clase > 3) Anunciar(Idioma.F("main.rival.sellevo", Idioma.Tipo(s.tipo)), 2f);
        AgregarPopup(s.Node.Position + 2f * Vector3.UnitY, "-" + s.puntos, new(0.7f, 0.7f, 0.8f));
    }

    /// <summary>Adds seconds to the clock, as far as the match has any left to give, and says so.</summary>
    public void DarTiempoExtra(float seg, string txt)
    {
        if (ancestralActivo || Campania.Actual.objetivo == TipoObjetivo.Sobrevivir) return;
        float queda = TIEMPO_EXTRA_TOPE - tiempoExtraDado;
        if (queda <= 0.01f) return;

        float da = MathF.Min(seg, queda);
        tiempoExtraDado += da;
        tiempoRestante += da;
        tiempoPico = MathF.Max(tiempoPico, tiempoRestante);
        textoTiempoExtra = da < seg - 0.01f ? Idioma.F("main.tiempoextra.fmt", Calc.Round(da)) : txt;
        avisoTiempoExtra = 1.6f;
    }

    /// <summary>The obelisk is inside: for a while the storm takes everything.</summary>
    public void ActivarAncestral()
    {
        ancestralActivo = true;
        seLlevoElObelisco = true;
        ancestralRestante = ANCESTRAL;
        tornado.ModoAncestral();
        Vibrar();
        Estruendo(1.4f, 1.8f, 14f);
        AudioKuvra.Ancestral();
        AudioKuvra.Trueno(1f);
        AudioKuvra.NivelViento(Tornado.NIVEL_MAX + 1, ancestral: true);
        VfxKuvra.Soltar("Area_magic_multicolor", Aca, 1.8f, 6f);
        Anunciar(Idioma.T(Campania.modoDevastacion ? "main.ancestral.devastacion" : "main.ancestral.campania"), 4f, prioritario: true);
    }
}

namespace Kuvra;

/// <summary>
/// What a town asks of the player. Each kind of goal is a class with every answer that depends on it: whoever wants to
/// know what "survive" means reads <see cref="MetaSobrevivir"/>.
/// </summary>
public abstract class Meta(ConfigPueblo pueblo)
{
    const float SOBRA_2 = 0.2f, SOBRA_3 = 0.35f;   // share of the town's time left at the goal, for two and for three stars

    protected readonly ConfigPueblo pueblo = pueblo;

    /// <param name="objetivo">A <see cref="TipoObjetivo"/>.</param>
    public static Meta Nueva(int objetivo, ConfigPueblo pueblo) => objetivo switch
    {
        TipoObjetivo.Puntos => new MetaPuntos(pueblo),
        TipoObjetivo.Vehiculos => new MetaVehiculos(pueblo),
        TipoObjetivo.Sobrevivir => new MetaSobrevivir(pueblo),
        TipoObjetivo.GanarPampero => new MetaPampero(pueblo),
        TipoObjetivo.Obelisco => new MetaObelisco(pueblo),
        TipoObjetivo.Lista => new MetaLista(pueblo),
        TipoObjetivo.Etapas => new MetaEtapas(pueblo),
        _ => Desconocida(objetivo, pueblo),
    };

    /// <summary>A list without things: the town can be played, but not won.</summary>
    static MetaLista Desconocida(int objetivo, ConfigPueblo pueblo)
    {
        Log.Error($"[Meta] no hay clase para el objetivo {objetivo}: el pueblo no se va a poder ganar.");
        return new(pueblo);
    }

    // ── what every goal answers ─────────────────────────────────────────────
    public abstract bool Cumplida(KuvraMain m);
    public abstract float Fraccion(KuvraMain m);       // how far the match has come, 0 to 1
    public abstract string Texto();                    // the goal in one line
    public abstract string Explicacion();              // what this kind of goal means, in two lines
    public abstract string Falta(KuvraMain m);         // what is missing, inside the bar: written anew when Marca changes
    public abstract (int, int) Marca(KuvraMain m);     // the numbers behind that text; asked for in every frame

    // ── what some answer in their own way ───────────────────────────────────
    public virtual int Pide(string tipo) => 0;         // how many of a kind of thing the town must hold for it
    public virtual bool SigueHastaElFinal => false;    // meeting it does not end the match
    public virtual string? Musica => null;             // without a track of its own the town's number decides
    public virtual string Progreso(KuvraMain m) => pueblo.objetivoTexto;
    public virtual string FaltoAlFinal(KuvraMain m) => "";   // for the results, when the time ran out

    /// <summary>What it is worth once it is met, 1 to 3: by speed.</summary>
    public virtual int Estrellas(KuvraMain m) =>
        m.fraccionTiempoAlObjetivo >= SOBRA_3 ? 3 : m.fraccionTiempoAlObjetivo >= SOBRA_2 ? 2 : 1;

    /// <summary>How to win the second star and the third.</summary>
    public virtual (string, string) TextoEstrellas() => (EnMenosDe(1f - SOBRA_2), EnMenosDe(1f - SOBRA_3));

    /// <summary>A share of the town's time, in whole seconds of play: the clock on the screen starts lower and wins some on the way.</summary>
    protected string EnMenosDe(float parte) => Idioma.F("campania.estrella.obelisco.tiempo", Calc.Floor(parte * pueblo.tiempo));

    // ── for those that count ────────────────────────────────────────────────
    protected int Restan(int hecho) => Math.Max(pueblo.objetivoValor - hecho, 0);
    protected static float Parte(float hecho, float todo) => todo > 0f ? Calc.Clamp01(hecho / todo) : 0f;
}

sealed class MetaPuntos(ConfigPueblo c) : Meta(c)
{
    public override bool Cumplida(KuvraMain m) => m.puntos >= pueblo.objetivoValor;
    public override float Fraccion(KuvraMain m) => Parte(m.puntos, pueblo.objetivoValor);
    public override string Texto() => Idioma.F("campania.objetivo.frenesi", Campania.Miles(pueblo.objetivoValor));
    public override string Explicacion() => Idioma.T("campania.explicacion.puntos");
    public override string Falta(KuvraMain m) => Idioma.F("hud.objetivo.faltan.pts", Restan(m.puntos));
    public override (int, int) Marca(KuvraMain m) => (Restan(m.puntos), 0);

    public override string Progreso(KuvraMain m) => Idioma.F("campania.progreso.puntos", m.puntos, pueblo.objetivoValor);
    public override string FaltoAlFinal(KuvraMain m) => Idioma.F("hud.final.faltaron.pts", Restan(m.puntos));
    public override string? Musica => "carrera_oasis";
}

sealed class MetaVehiculos(ConfigPueblo c) : Meta(c)
{
    public override bool Cumplida(KuvraMain m) => m.vehiculosTragados >= pueblo.objetivoValor;
    public override float Fraccion(KuvraMain m) => Parte(m.vehiculosTragados, pueblo.objetivoValor);
    public override string Texto() => Idioma.F("campania.objetivo.vehiculos", pueblo.objetivoValor);
    public override string Explicacion() => Idioma.T("campania.explicacion.vehiculos");
    public override string Falta(KuvraMain m) => Idioma.F("hud.objetivo.faltan", Restan(m.vehiculosTragados));
    public override (int, int) Marca(KuvraMain m) => (Restan(m.vehiculosTragados), 0);

    public override string Progreso(KuvraMain m) => Idioma.F("campania.progreso.vehiculos", m.vehiculosTragados, pueblo.objetivoValor);
    public override string FaltoAlFinal(KuvraMain m) => Idioma.F("hud.final.faltaron.vehiculos", Restan(m.vehiculosTragados));
}

/// <summary>Hold out until the clock is empty. The points of that time make the stars.</summary>
sealed class MetaSobrevivir(ConfigPueblo c) : Meta(c)
{
    static int Segundos(KuvraMain m) => Calc.Ceil(MathF.Max(m.tiempoRestante, 0f));

    public override bool Cumplida(KuvraMain m) => !m.derrota && m.estado == KuvraMain.Estado.Final;

    public override float Fraccion(KuvraMain m)
    {
        m.tiempoPico = MathF.Max(m.tiempoPico, m.tiempoRestante);
        return m.tiempoPico <= 0.01f ? 0f : Calc.Clamp01(1f - m.tiempoRestante / m.tiempoPico);
    }

    public override string Texto() => Idioma.T("campania.objetivo.sobrevivir");
    public override string Explicacion() => Idioma.T("campania.explicacion.sobrevivir");
    public override string Falta(KuvraMain m) => Idioma.F("hud.objetivo.aguanta", Segundos(m));
    public override (int, int) Marca(KuvraMain m) => (Segundos(m), 0);

    public override int Estrellas(KuvraMain m) => m.puntos >= pueblo.e3Puntos ? 3 : m.puntos >= pueblo.e2Puntos ? 2 : 1;

    public override (string, string) TextoEstrellas() => (Con(pueblo.e2Puntos), Con(pueblo.e3Puntos));
    static string Con(int puntos) => Idioma.F("campania.estrella.puntos", Campania.Miles(puntos));

    public override string Progreso(KuvraMain m) => Idioma.T("campania.progreso.sobrevivir");
    public override bool SigueHastaElFinal => true;
    public override string? Musica => "caos_b";
}

/// <summary>Points again, but the rival is after them too.</summary>
sealed class MetaPampero(ConfigPueblo c) : Meta(c)
{
    public override bool Cumplida(KuvraMain m) => m.puntos >= pueblo.objetivoValor && !m.derrota && m.LeGanoAlPampero;
    public override float Fraccion(KuvraMain m) => Parte(m.puntos, pueblo.objetivoValor);
    public override string Texto() => Idioma.F("campania.objetivo.pampero", Campania.Miles(pueblo.objetivoValor));
    public override string Explicacion() => Idioma.T("campania.explicacion.pampero");
    public override string Falta(KuvraMain m) => Idioma.F("hud.objetivo.faltan.pts", Restan(m.puntos));
    public override (int, int) Marca(KuvraMain m) => (Restan(m.puntos), 0);

    public override string Progreso(KuvraMain m) => m.rival.Alive()
        ? Idioma.F("campania.progreso.carrera", pueblo.objetivoValor, m.puntos, m.rival.puntos)
        : Idioma.F("campania.progreso.carrera.espera", pueblo.objetivoValor);

    public override string FaltoAlFinal(KuvraMain m) => Idioma.F("hud.final.faltaron.pts", Restan(m.puntos));
    public override string? Musica => "carrera_chapucera";
}

/// <summary>Only the largest storm swallows the obelisk, once its guardian is beaten. Speed and few hits make the stars.</summary>
sealed class MetaObelisco(ConfigPueblo c) : Meta(c)
{
    const float A_TIEMPO = 0.8f;                   // share of the town's time within which it gives two stars
    const int GOLPES = 6;                          // fewer hits than these make them three

    /// <summary>A boss stands before it, or is still to come.</summary>
    static bool Guardado(KuvraMain m) => m.boss.Alive() || (m.nivel >= Tornado.NIVEL_MAX && PamperoNegro.ObeliscoVedado);

    public override bool Cumplida(KuvraMain m) => m.seLlevoElObelisco && !m.derrota;
    public override float Fraccion(KuvraMain m) => m.seLlevoElObelisco ? 1f : Parte(m.nivel - 1, Tornado.NIVEL_MAX);
    public override string Texto() => Idioma.T("campania.objetivo.obelisco");
    public override string Explicacion() => Idioma.T("campania.explicacion.obelisco");

    public override string Falta(KuvraMain m) => Guardado(m) ? Idioma.T("hud.objetivo.vencepampero")
        : m.nivel >= Tornado.NIVEL_MAX ? Idioma.T("hud.objetivo.alobelisco") : Idioma.F("hud.objetivo.subinivel5", m.nivel);

    public override (int, int) Marca(KuvraMain m) => (m.nivel, Guardado(m) ? 1 : 0);

    public override int Estrellas(KuvraMain m)
    {
        bool aTiempo = m.tiempoDelObelisco > 0f && m.tiempoDelObelisco <= A_TIEMPO * pueblo.tiempo;
        return !aTiempo ? 1 : m.sondasTotales < GOLPES ? 3 : 2;
    }

    public override (string, string) TextoEstrellas() =>
        (EnMenosDe(A_TIEMPO), Idioma.T("campania.estrella.obelisco.golpes"));

    public override string Progreso(KuvraMain m) => Idioma.T("campania.progreso.obelisco");
    public override bool SigueHastaElFinal => true;
    public override string? Musica => (Campania.actual + 1) / 10 % 2 == 1 ? "brake_line" : "brake_line_b";
}

/// <summary>A shopping list, in any order. Its chips take the place of the bar.</summary>
sealed class MetaLista(ConfigPueblo c) : Meta(c)
{
    string[] Tipos => pueblo.listaTipos ?? [];
    int[] Cants => pueblo.listaCants ?? [];

    public override bool Cumplida(KuvraMain m) => Fraccion(m) >= 1f;

    public override float Fraccion(KuvraMain m)
    {
        int hecho = 0, pide = 0;
        for (int i = 0; i < Tipos.Length; i++)
        {
            hecho += Math.Min(m.TragadosDe(Tipos[i]), Cants[i]);
            pide += Cants[i];
        }
        return Parte(hecho, pide);
    }

    public override string Texto() =>
        Tipos.Length == 0 ? "" : Idioma.F("campania.objetivo.lista", Nombrar(Cants, "campania.lista.coma", "campania.lista.y"));

    public override string Explicacion() => Idioma.T("campania.explicacion.lista");
    public override string Falta(KuvraMain m) => "";
    public override (int, int) Marca(KuvraMain m) => default;

    public override string FaltoAlFinal(KuvraMain m)
    {
        int[] faltan = [.. Tipos.Select((tipo, i) => Math.Max(0, Cants[i] - m.TragadosDe(tipo)))];
        return faltan.Sum() > 0 ? Idioma.F("hud.final.falto", Nombrar(faltan, "hud.sep.coma", "hud.sep.ymin")) : "";
    }

    public override int Pide(string tipo)
    {
        int total = 0;
        for (int i = 0; i < Tipos.Length; i++)
            if (Tipos[i] == tipo) total += Cants[i];
        return total;
    }

    /// <summary>"3 trees, 2 dogs and 1 bench", without those of which there are none.</summary>
    string Nombrar(int[] cants, string coma, string y)
    {
        var cosas = Tipos.Zip(cants).Where(t => t.Second > 0).Select(t => Lengua.Cuantos(t.Second, Campania.NombreItem(t.First, t.Second)));
        return Campania.Enumerar([.. cosas], coma, y);
    }
}

/// <summary>A chain of stages, one after the other. The match runs it: see <see cref="KuvraMain.EtapaProgreso"/>.</summary>
sealed class MetaEtapas(ConfigPueblo c) : Meta(c)
{
    EtapaObjetivo[] Etapas => pueblo.etapas ?? [];

    public override bool Cumplida(KuvraMain m) => Etapas.Length > 0 && m.etapaActual >= Etapas.Length;

    public override float Fraccion(KuvraMain m)
    {
        float deEsta = m.etapaActual < Etapas.Length ? m.EtapaProgreso() / (float)Math.Max(1, Etapas[m.etapaActual].cant) : 0f;
        return Parte(deEsta + m.etapaActual, Etapas.Length);
    }

    public override string Texto()
    {
        for (int i = 0; i < Etapas.Length; i++) Etapas[i].texto = Idioma.F(Etapas[i].claveTexto, Etapas[i].cant);
        string todas = string.Join(Idioma.T("campania.encadena.sep"), Etapas.Select(e => e.texto));
        return Etapas.Length == 0 ? "" : Idioma.F("campania.objetivo.encadena", todas);
    }

    public override string Explicacion() => Idioma.T("campania.explicacion.etapas");

    public override string Falta(KuvraMain m) => m.etapaActual < Etapas.Length
        ? Idioma.F("hud.objetivo.etapa", $"{m.EtapaProgreso()}/{Etapas[m.etapaActual].cant}", m.etapaActual + 1, Etapas.Length)
        : "";

    public override (int, int) Marca(KuvraMain m) => (m.etapaActual, m.EtapaProgreso());

    /// <summary>The stage in work; once all are met, the last one.</summary>
    public override string Progreso(KuvraMain m)
    {
        int i = Math.Min(m.etapaActual, Etapas.Length - 1);
        return i < 0 ? "" : Idioma.F("campania.progreso.etapa", i + 1, Etapas.Length, Etapas[i].texto);
    }

    public override int Pide(string tipo)
    {
        int total = 0;
        foreach (EtapaObjetivo e in Etapas)
            if (e.clave == "tipo" && e.tipoObj == tipo) total += e.cant;
        return total;
    }
}

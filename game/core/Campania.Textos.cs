namespace Kuvra;

// Every line that a town shows. Resolved at the first read after a change of language.
public static partial class Campania
{
    static int textosVersion, nombreItemVersion;
    static string txtE2Vel = "", txtE3Vel = "";
    static readonly Dictionary<string, (string uno, string varios)> nombreItemCache = new(32);

    /// <summary>By kind of goal.</summary>
    static readonly string[] EXPLICACIONES =
    [
        "campania.explicacion.puntos", "campania.explicacion.vehiculos", "campania.explicacion.sobrevivir", "campania.explicacion.pampero",
        "campania.explicacion.obelisco", "campania.explicacion.lista", "campania.explicacion.etapas",
    ];

    public static void AsegurarTextos()
    {
        if (textosVersion == Idioma.Version) return;
        textosVersion = Idioma.Version;
        RetextarTodo();
    }

    static void RetextarTodo()
    {
        txtE2Vel = Idioma.F("campania.estrella.velocidad", Calc.Round(100f * SOBRA_2));
        txtE3Vel = Idioma.F("campania.estrella.velocidad", Calc.Round(100f * SOBRA_3));
        for (int i = 0; i < CANT_PUEBLOS; i++) RetextarPueblo(pueblos[i], i);
        RetextarDevastacion();
    }

    static void RetextarDevastacion()
    {
        DEVASTACION.nombre = Idioma.T("campania.devastacion.nombre");
        DEVASTACION.apodo = Idioma.T("campania.devastacion.apodo");
        DEVASTACION.objetivoTexto = Idioma.T("campania.devastacion.objetivo");
    }

    static void RetextarPueblo(ConfigPueblo c, int i)
    {
        string pueblo = $"campania.pueblo.{i + 1:00}";
        c.nombre = Idioma.T(pueblo + ".nombre");
        c.apodo = Idioma.T(pueblo + ".apodo");
        if (En(i + 1, NIV_BONUS)) c.apodo = Idioma.F("campania.apodo.bonus", c.apodo);

        c.estrella2Texto = txtE2Vel;
        c.estrella3Texto = txtE3Vel;
        switch (c.objetivo)
        {
            case TipoObjetivo.Puntos:
                c.objetivoTexto = Idioma.F("campania.objetivo.frenesi", Miles(c.objetivoValor));
                break;
            case TipoObjetivo.Vehiculos:
                c.objetivoTexto = Idioma.F("campania.objetivo.vehiculos", c.objetivoValor);
                break;
            case TipoObjetivo.Sobrevivir:
                c.objetivoTexto = Idioma.T("campania.objetivo.sobrevivir");
                c.estrella2Texto = Idioma.F("campania.estrella.puntos", Miles(c.e2Puntos));
                c.estrella3Texto = Idioma.F("campania.estrella.puntos", Miles(c.e3Puntos));
                break;
            case TipoObjetivo.GanarPampero:
                c.objetivoTexto = Idioma.F("campania.objetivo.pampero", Miles(c.objetivoValor));
                break;
            case TipoObjetivo.Obelisco:
                c.objetivoTexto = Idioma.T("campania.objetivo.obelisco");
                c.estrella2Texto = Idioma.F("campania.estrella.obelisco.tiempo", Calc.Round(c.tiempo * OBELISCO_A_TIEMPO));
                c.estrella3Texto = Idioma.T("campania.estrella.obelisco.golpes");
                break;
            case TipoObjetivo.Etapas:
                RearmarTextoEtapas(c);
                break;
            default:
                RearmarTextoLista(c);
                break;
        }

        c.prohibidoTexto = c.prohibidoTipo == null ? null
            : Idioma.F("campania.prohibido.texto", c.prohibidoMax, NombreItem(c.prohibidoTipo, c.prohibidoMax));
    }

    static void RearmarTextoEtapas(ConfigPueblo c)
    {
        c.objetivoTexto = "";
        if (c.etapas == null) return;
        for (int k = 0; k < c.etapas.Length; k++) c.etapas[k].texto = Idioma.F(c.etapas[k].claveTexto, c.etapas[k].cant);
        c.objetivoTexto = Idioma.F("campania.objetivo.encadena", string.Join(Idioma.T("campania.encadena.sep"), c.etapas.Select(e => e.texto)));
    }

    static void RearmarTextoLista(ConfigPueblo c)
    {
        c.objetivoTexto = "";
        if (c.listaTipos == null || c.listaCants == null) return;
        string lista = "";
        for (int k = 0; k < c.listaTipos.Length; k++)
        {
            if (k > 0) lista += Idioma.T(k == c.listaTipos.Length - 1 ? "campania.lista.y" : "campania.lista.coma");
            lista += c.listaCants[k] + " " + NombreItem(c.listaTipos[k], c.listaCants[k]);
        }
        c.objetivoTexto = Idioma.F("campania.objetivo.lista", lista);
    }

    /// <summary>Thousands with a point: 10.500.</summary>
    public static string Miles(int n) => n.ToString("N0").Replace(',', '.');

    /// <summary>A kind as it stands inside a sentence: "perro", "perros". The loot keeps its capital.</summary>
    public static string NombreItem(string tipo, int cant)
    {
        if (tipo == "Botin") return Idioma.Tipo(tipo);
        if (nombreItemVersion != Idioma.Version)
        {
            nombreItemVersion = Idioma.Version;
            nombreItemCache.Clear();
        }
        if (!nombreItemCache.TryGetValue(tipo, out var nombre))
            nombreItemCache[tipo] = nombre = (Idioma.Tipo(tipo).ToLowerInvariant(), Idioma.Plural(tipo, 2).ToLowerInvariant());
        return cant == 1 ? nombre.uno : nombre.varios;
    }

    public static string PluralMayus(string tipo, int cant) => Idioma.Plural(tipo, cant);

    /// <summary>What the town's kind of goal means, for its intro.</summary>
    public static string ExplicacionDe(ConfigPueblo c) =>
        c.objetivo >= 0 && c.objetivo < EXPLICACIONES.Length ? Idioma.T(EXPLICACIONES[c.objetivo]) : "";

    // The line in play is asked for in every frame, and changes now and then.
    static string progreso = "";
    static (ConfigPueblo? pueblo, int version, int hecho, int rival) progresoDe;

    /// <summary>How far the match has come towards the goal.</summary>
    public static string ProgresoTexto(KuvraMain m)
    {
        ConfigPueblo c = Actual;
        int hecho = c.objetivo switch
        {
            TipoObjetivo.Vehiculos => m.vehiculosTragados,
            TipoObjetivo.Etapas => m.etapaActual,
            _ => m.puntos,
        };
        int rival = m.rival.Alive() ? m.rival.puntos : -1;
        var de = (c, Idioma.Version, hecho, rival);
        if (de == progresoDe) return progreso;
        progresoDe = de;
        return progreso = c.objetivo switch
        {
            TipoObjetivo.Puntos => Idioma.F("campania.progreso.puntos", hecho, c.objetivoValor),
            TipoObjetivo.Vehiculos => Idioma.F("campania.progreso.vehiculos", hecho, c.objetivoValor),
            TipoObjetivo.Sobrevivir => Idioma.T("campania.progreso.sobrevivir"),
            TipoObjetivo.GanarPampero => rival < 0
                ? Idioma.F("campania.progreso.carrera.espera", c.objetivoValor)
                : Idioma.F("campania.progreso.carrera", c.objetivoValor, hecho, rival),
            TipoObjetivo.Obelisco => Idioma.T("campania.progreso.obelisco"),
            TipoObjetivo.Etapas when c.etapas != null && hecho < c.etapas.Length =>
                Idioma.F("campania.progreso.etapa", hecho + 1, c.etapas.Length, c.etapas[hecho].texto),
            TipoObjetivo.Lista or TipoObjetivo.Etapas => c.objetivoTexto,
            _ => "",
        };
    }
}

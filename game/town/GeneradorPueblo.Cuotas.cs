namespace Kuvra;

// Whatever a town asks the storm to swallow must exist. The order of the draws below is part of the town.
public static partial class GeneradorPueblo
{
    const int TOPE_RELLENO = 60;   // objects of one type that a town gets on top

    /// <summary>At least so many of a kind stand in a town, and where marked as many as growth and goal ask for, if that is more.</summary>
    static readonly (string tipo, int cuantos, bool losPedidos)[]
        MINIMOS_UNA_CALLE =
        [
            // kind      least  asked for
            ("Maceta",    12,    false),
            ("Tacho",     4,     false),
            ("Farol",     5,     false),
            ("Tendedero", 4,     false),
            ("Paloma",    8,     false),
            ("Vecino",    16,    true),
            ("Perrito",   0,     true),
            ("Arbol",     0,     true),
            ("Kiosco",    0,     true),
            ("Casa",      0,     true),
        ],
        MINIMOS_MANZANAS =
        [
            // kind      least  asked for
            ("Maceta",    12,    false),
            ("Tacho",     5,     false),
            ("Farol",     6,     false),
            ("Tendedero", 4,     false),
            ("Banco",     6,     false),
            ("Arbol",     12,    true),
            ("Kiosco",    4,     true),
            ("Perrito",   5,     true),
            ("Paloma",    18,    false),
            ("Vecino",    18,    true),
            ("Vaca",      6,     true),
            ("Oveja",     0,     true),
            ("Chancho",   0,     true),
            ("Casa",      10,    true),
            ("Edificio",  6,     false),
            ("Auto",      8,     true),
            ("Colectivo", 5,     false),
        ];

    /// <summary>What growth and goal ask of a type, and a quarter more.</summary>
    public static int MinimoDeCuota(string tipo, int radio)
    {
        int a = Campania.CuotaTotalDe(tipo, radio) + Campania.DemandaObjetivoDe(Campania.Actual, tipo);
        return a <= 0 ? 0 : a + Math.Max(3, Calc.Round(a / 4f));
    }

    /// <summary>A storm gets there: it stays inside the town's square and reaches a little beyond it.</summary>
    static bool AlAlcance(Vector3 p) => MathF.Abs(p.X) <= MITAD + 2f && MathF.Abs(p.Z) <= MITAD + 2f;

    /// <summary>A lake runs on beyond the edge: the boats out there are scenery, or storms and signposts would wait for them in vain.</summary>
    static void SoltarInalcanzables()
    {
        foreach (Succionable s in Succionable.Todos)
            if (s.Alive() && s.EsCosaQuieta && !AlAlcance(s.Node.Position)) s.Destroy();
    }

    static Dictionary<string, int> ContarTipos(Node mundo)
    {
        var todos = new List<Succionable>();
        mundo.CollectTree(todos);
        var cuantos = new Dictionary<string, int>(16);
        foreach (Succionable s in todos)
            if (s.Alive() && !string.IsNullOrEmpty(s.tipo) && (!s.EsCosaQuieta || AlAlcance(s.Node.Position)))
                cuantos[s.tipo] = cuantos.GetValueOrDefault(s.tipo) + 1;
        return cuantos;
    }

    public static void GarantizarMinimos(Node mundo, int radio)
    {
        Dictionary<string, int> hay = ContarTipos(mundo);
        MirarQueHay(mundo);
        foreach (var (tipo, cuantos, losPedidos) in radio == 0 ? MINIMOS_UNA_CALLE : MINIMOS_MANZANAS)
        {
            if (tipo == "Edificio" && Campania.Actual.sinEdificiosAltos) continue;
            int hasta = losPedidos ? Math.Max(cuantos, MinimoDeCuota(tipo, radio)) : cuantos;
            for (int k = hay.GetValueOrDefault(tipo); k < hasta; k++) UnoMas(tipo, mundo, k, radio == 0 ? PuntoVereda1 : PosicionLibre);
        }
        GarantizarCuota(mundo, radio);
        if (radio > 0) GarantizarCazatormentas();
    }

    public static void GarantizarCuota(Node mundo, int radio)
    {
        Dictionary<string, int> hay = ContarTipos(mundo);
        foreach (string tipo in Campania.TiposCuotaDe(Campania.Actual.perfil))
        {
            int faltan = MinimoDeCuota(tipo, radio) - hay.GetValueOrDefault(tipo);
            if (faltan > TOPE_RELLENO)
            {
                Log.Warning($"[GeneradorPueblo] la cuota pide {faltan} '{tipo}' de relleno: se topea en {TOPE_RELLENO}."
                    + " Revisar Campania.CUOTAS o el generador del perfil.");
                faltan = TOPE_RELLENO;
            }
            for (int i = 0; i < faltan; i++) CrearPropDeCuota(tipo, mundo, i);
        }
    }

    public static void CrearPropDeCuota(string? tipo, Node mundo, int i) => UnoMas(tipo, mundo, i, PuntoCuotaChico);

    /// <summary>Adds number k of a kind. Its place is drawn before the builder draws: large things get a plot, small ones the caller's point.</summary>
    static void UnoMas(string? tipo, Node mundo, int k, Func<Vector3> puntoChico)
    {
        switch (tipo)
        {
            // These know a place of their own.
            case "Auto": Auto(mundo, 40 + 2 * k, colectivo: false); return;
            case "Colectivo": Auto(mundo, 41 + 3 * k, colectivo: true); return;
            case "Bote": Bote(mundo, PuntoAgua(k), k % 4 * 90f); return;
            case "Poste": PosteDeRelleno(mundo, k); return;
        }
        if (Especie.De(tipo) is not { poner: { } poner } e)
        {
            Log.Error($"[GeneradorPueblo] la cuota pide '{tipo}' y CrearPropDeCuota no sabe construirlo: el pueblo puede quedar trabado.");
            return;
        }
        Vector3 lugar = e.terreno > 0f ? PuntoCuotaGrande(soloSuelo: e.esMovil, e.terreno) : puntoChico();
        poner(mundo, e.esMovil ? lugar : Libre(e.tipo, lugar), k);
    }

    /// <summary>Extra lamp columns line the streets along x and along z in turn, each with its arm over the street.</summary>
    public static void PosteDeRelleno(Node mundo, int i)
    {
        float c = CallesCoords[i % CallesCoords.Count], o = c < 0f ? -4.7f : 4.7f;
        float s = Calc.Clamp(25f * (i % 5 - 2) + 8f, 6f - MITAD, MITAD - 6f);
        bool enX = (i & 1) == 0;
        ColumnaAlumbrado(mundo, enX ? new(s, 0f, c + o) : new(c + o, 0f, s), enX, o);
    }

    /// <summary>Does the goal of this town name a type?</summary>
    public static bool PideTipoObjetivo(string tipo) => Campania.Actual.meta.Pide(tipo) > 0;

    /// <summary>A goal that counts storm chasers needs at least one of them.</summary>
    static void GarantizarCazatormentas()
    {
        if (Campania.Actual.sinCazatormentas || !PideTipoObjetivo("Cazatormentas") || !KuvraMain.I.Alive()) return;
        foreach (CazatormentaNPC c in KuvraMain.I.cazadores)
            if (c.Alive()) return;

        Vector3 p = Entrada();
        for (int i = 0; i < 8 && EsAguaEnMundo(p.X, p.Z); i++) p = Entrada();
        if (CazatormentaNPC.Crear(p) is { } nuevo) KuvraMain.I.cazadores.Add(nuevo);

        static Vector3 Entrada() => new(CallesCoords[Rng.Range(0, CallesCoords.Count)], 0f, MITAD - 6f);
    }
}

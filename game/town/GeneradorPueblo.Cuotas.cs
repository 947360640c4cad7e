namespace Kuvra;

// Whatever a town asks the storm to swallow must exist. The order of the draws below is part of the town.
public static partial class GeneradorPueblo
{
    const int TOPE_RELLENO = 60;   // objects of one type that a town gets on top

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
        ConfigPueblo conf = Campania.Actual;

        // Adds objects until there are enough; k counts on from those that stand.
        void Hasta(string tipo, int cuantos, Action<int> agregar)
        {
            for (int k = hay.GetValueOrDefault(tipo); k < cuantos; k++) agregar(k);
        }
        int Min(string tipo) => MinimoDeCuota(tipo, radio);
        Color Flor(int k) => paletaFlores[k % paletaFlores.Length];
        float Alto(int k) => conf.edificiosSuaves ? 6.5f + 0.25f * k : 9f + 0.8f * k;

        if (radio == 0)
        {
            Hasta("Maceta",    12,                           k => Maceta(mundo, Libre("Maceta", PuntoVereda1()), Flor(k)));
            Hasta("Tacho",     4,                            _ => Tacho(mundo, Libre("Tacho", PuntoVereda1())));
            Hasta("Farol",     5,                            _ => Farol(mundo, Libre("Farol", PuntoVereda1()), conLuz: false));
            Hasta("Tendedero", 4,                            k => Tendedero(mundo, Libre("Tendedero", PuntoVereda1()), 45f * k));
            Hasta("Paloma",    8,                            _ => Paloma(mundo, PuntoVereda1()));
            Hasta("Vecino",    Math.Max(16, Min("Vecino")),  _ => Persona(mundo, PuntoVereda1(), SIN_CAMISETA));
            Hasta("Perrito",   Min("Perrito"),               _ => Perro(mundo, PuntoVereda1()));
            Hasta("Arbol",     Min("Arbol"),                 _ => Arbol(mundo, Libre("Arbol", PuntoVereda1())));
            Hasta("Kiosco",    Min("Kiosco"),                k => Kiosco(mundo, Libre("Kiosco", PuntoVereda1()), 90f * k));
            Hasta("Casa",      Min("Casa"),                  k => Casa(mundo, Libre("Casa", PuntoFondo1()), 90f * k, k + 3));
            GarantizarCuota(mundo, 0);
            return;
        }

        Hasta("Maceta",    12,                           k => Maceta(mundo, Libre("Maceta", PosicionLibre()), Flor(k)));
        Hasta("Tacho",     5,                            _ => Tacho(mundo, Libre("Tacho", PosicionLibre())));
        Hasta("Farol",     6,                            _ => Farol(mundo, Libre("Farol", PosicionLibre()), conLuz: false));
        Hasta("Tendedero", 4,                            k => Tendedero(mundo, Libre("Tendedero", PosicionLibre()), 45f * k));
        Hasta("Banco",     6,                            k => Banco(mundo, Libre("Banco", PosicionLibre()), 90f * k));
        Hasta("Arbol",     Math.Max(12, Min("Arbol")),   _ => Arbol(mundo, Libre("Arbol", PosicionLibre())));
        Hasta("Kiosco",    Math.Max(4, Min("Kiosco")),   k => Kiosco(mundo, Libre("Kiosco", PosicionLibre()), 90f * k));
        Hasta("Perrito",   Math.Max(5, Min("Perrito")),  _ => Perro(mundo, PosicionLibre()));
        Hasta("Paloma",    18,                           _ => Paloma(mundo, PosicionLibre()));
        Hasta("Vecino",    Math.Max(18, Min("Vecino")),  _ => Persona(mundo, PosicionLibre(), SIN_CAMISETA));
        Hasta("Vaca",      Math.Max(6, Min("Vaca")),     _ => Vaca(mundo, PuntoVerde(soloSuelo: true, 2f)));
        Hasta("Oveja",     Min("Oveja"),                 _ => Oveja(mundo, PuntoVerde(soloSuelo: true, 2f)));
        Hasta("Chancho",   Min("Chancho"),               _ => Chancho(mundo, PuntoVerde(soloSuelo: true, 2f)));
        Hasta("Casa",      Math.Max(10, Min("Casa")),    k => Casa(mundo, Libre("Casa", PuntoVerde(soloSuelo: false, 4.5f)), 90f * k, k + 3));
        if (!conf.sinEdificiosAltos)
            Hasta("Edificio", 6, k => Edificio(mundo, Libre("Edificio", PuntoVerde(soloSuelo: false, 5f)), Alto(k)));
        Hasta("Auto",      Math.Max(8, Min("Auto")),     k => Auto(mundo, 40 + 2 * k, colectivo: false));
        Hasta("Colectivo", 5,                            k => Auto(mundo, 41 + 3 * k, colectivo: true));
        GarantizarCuota(mundo, radio);
        GarantizarCazatormentas();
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

    public static void CrearPropDeCuota(string? tipo, Node mundo, int i)
    {
        float cuarto = i % 4 * 90f, giro = 90f * i;
        switch (tipo)
        {
            case "Auto":       Auto(mundo, 40 + 2 * i, colectivo: false); break;
            case "Bote":       Bote(mundo, PuntoAgua(i), cuarto); break;
            case "Casa":       Casa(mundo, Libre("Casa", PuntoCuotaGrande(soloSuelo: false, 4.5f)), giro, i + 3); break;
            case "Vaca":       Vaca(mundo, PuntoCuotaGrande(soloSuelo: true, 2f)); break;
            case "Arbol":      Arbol(mundo, Libre("Arbol", PuntoCuotaChico())); break;
            case "Banco":      Banco(mundo, Libre("Banco", PuntoCuotaChico()), giro); break;
            case "Farol":      Farol(mundo, Libre("Farol", PuntoCuotaChico()), conLuz: false); break;
            case "Oveja":      Oveja(mundo, PuntoCuotaGrande(soloSuelo: true, 2f)); break;
            case "Poste":      PosteDeRelleno(mundo, i); break;
            case "Valla":      Valla(mundo, Libre("Valla", PuntoCuotaGrande(soloSuelo: false, 3f)), cuarto); break;
            case "Cabina":     Cabina(mundo, Libre("Cabina", PuntoCuotaChico())); break;
            case "Garaje":     Garaje(mundo, Libre("Garaje", PuntoCuotaGrande(soloSuelo: false, 3.5f)), cuarto); break;
            case "Kiosco":     Kiosco(mundo, Libre("Kiosco", PuntoCuotaChico()), giro); break;
            case "Molino":     Molino(mundo, Libre("Molino", PuntoCuotaGrande(soloSuelo: false, 5f))); break;
            case "Vecino":     Persona(mundo, PuntoCuotaChico(), SIN_CAMISETA); break;
            case "Perrito":    Perro(mundo, PuntoCuotaChico()); break;
            case "Chancho":    Chancho(mundo, PuntoCuotaGrande(soloSuelo: true, 2f)); break;
            case "Cajones":    Cajones(mundo, Libre("Cajones", PuntoCuotaChico())); break;
            case "Tendedero":  Tendedero(mundo, Libre("Tendedero", PuntoCuotaChico()), 45f * i); break;
            case "Tranquera":  Tranquera(mundo, Libre("Tranquera", PuntoCuotaGrande(soloSuelo: false, 2f)), i % 2 * 90f); break;
            case "Contenedor": Contenedor(mundo, Libre("Contenedor", PuntoCuotaChico()), cuarto); break;
            case "TanqueAgua": TanqueAgua(mundo, Libre("TanqueAgua", PuntoCuotaGrande(soloSuelo: false, 4f))); break;
            default:
                Log.Error($"[GeneradorPueblo] la cuota pide '{tipo}' y CrearPropDeCuota no sabe construirlo: el pueblo puede quedar trabado.");
                break;
        }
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
    public static bool PideTipoObjetivo(string tipo)
    {
        ConfigPueblo c = Campania.Actual;
        return c.objetivo switch
        {
            TipoObjetivo.Lista => c.listaTipos != null && Array.IndexOf(c.listaTipos, tipo) >= 0,
            TipoObjetivo.Etapas => c.etapas != null && Array.Exists(c.etapas, e => e.clave == "tipo" && e.tipoObj == tipo),
            _ => false,
        };
    }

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

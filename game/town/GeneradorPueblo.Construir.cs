namespace Kuvra;

// The build of a town, from the empty scene to the last flower, in one call. Many steps draw from the shared random
// stream, so their order is part of the town: the same seed gives the same town only as long as nobody moves a line.
public static partial class GeneradorPueblo
{
    public static void Construir(Node raiz)
    {
        EmpezarEtapas();
        ReiniciarPueblo();
        MallasDelPueblo.Empezar();

        var mundo = Fabrica.Vacio("Pueblo", raiz, Vector3.Zero);
        AguaViva.Limpiar();
        mundo.Add<AguaViva>();
        Suelo(mundo);                                    Etapa(mundo, "suelo y montañas");

        if (radioActual == 0) ConstruirPuebloDeUnaCalle(mundo);
        else ConstruirPuebloDeManzanas(mundo);
        MallasDelPueblo.SoltarSobrantes();
        TerminarEtapas();
    }

    /// <summary>Nothing of the last town may reach the next one.</summary>
    static void ReiniciarPueblo()
    {
        ConfigPueblo conf = Campania.Actual;
        int r = radioActual = conf.radioManzanas;
        MITAD = r > 0 ? r * PASO + PASO / 2f : 34f;
        Obstructores.Clear();
        ObstructorDuenio.Clear();

        CallesCoords.Clear();
        for (int i = 0; i < r; i++)
        {
            CallesCoords.Add(PASO * i + PASO / 2f);
            CallesCoords.Add(-(PASO * i + PASO / 2f));
        }
        if (r == 0) CallesCoords.Add(0f);

        HayLago = false;
        LimpiarMascaraAgua();
        lago = null;
        Perfil = r <= 1 ? P_CLASICO : conf.perfil;
        semPueblo = Campania.modoDevastacion ? Campania.giraIdx * 7 + 5 : Campania.actual + 1;
        grisura = Perfil == P_INDUSTRIAL ? 0.42f : 0f;
        chimeneasHumo = contArbolCopa = DecoUrbana.contCopaDeco = 0;
        ReiniciarPlantillas();
        lucesPuntuales = 0;
        lumFrame = -1;   // the budget of light cones starts anew, also when two towns are built in one frame
        posGruas.Clear();
        OlvidarVidrio();
        hitoTorrePuesta = false;
        KuvraLowPoly.ReiniciarBarajas(semPueblo);
        BotinActual = null;
        ClaseBotin = 0;
        Candado = null;
        Rng.Seed(semPueblo * 7919 + 13);
        terrazaActual = 0f;
        zonasVerdes.Clear();
        parques.Clear();
        celdasAgua.Clear();
        celdasTerraza.Clear();
        ocupadosAgua.Clear();
        contBotes = 0;
    }

    public static void ReiniciarPlantillas()
    {
        plantillaElegida.Clear();
        piezasOmitidas = 0;
    }

    static void ConstruirPuebloDeUnaCalle(Node mundo)
    {
        OrillaDePasto(mundo);
        ConstruirCalleUnica(mundo, MatCalle(true), TinteVereda(), MatLinea());   Etapa(mundo, "calle única");
        Alumbrado(mundo, true);                          Etapa(mundo, "alumbrado");
        ConstruirCinturon(mundo);                        Etapa(mundo, "cinturón");
        ViaTren(mundo);
        AireAviones(mundo);                              Etapa(mundo, "tren y aviones");
        ConstruirNubes(mundo);                           Etapa(mundo, "nubes");
        ElegirBotin(mundo);                              Etapa(mundo, "botín");
        GarantizarMinimos(mundo, 0);                     Etapa(mundo, "mínimos");
        TerminarPueblo(mundo, 1);
    }

    static void ConstruirPuebloDeManzanas(Node mundo)
    {
        int r = radioActual;
        float t = (2 * r + 1) / 9f;
        t *= t;   // how full the town is: 1 for the largest
        matTierraRural = mataPastoRural = null;

        UbicarAgua(r);
        OrillaDePasto(mundo);
        Calles(mundo, [-MITAD, .. CallesCoords.Order(), MITAD]);   Etapa(mundo, "calles");
        Manzanas(mundo, r);                              Etapa(mundo, "manzanas");
        ConstruirAgua(mundo);                            Etapa(mundo, "agua");
        if (KuvraLowPoly.Activo) ConstruirCircunvalacion(mundo);
                                                         Etapa(mundo, "circunvalación");
        Poblar(mundo, t);                                Etapa(mundo, "habitantes y tránsito");
        ConstruirNubes(mundo);
        for (int i = 0; i < 4; i++)
        {
            float x = Rng.Range(-MITAD, MITAD), y = Rng.Range(22f, 34f);
            BandadaNPC.CrearBandada(mundo, x, y, Rng.Range(-MITAD, MITAD));
        }
                                                         Etapa(mundo, "nubes y bandadas");
        MobiliarioVial(mundo, r);                        Etapa(mundo, "mobiliario");
        ConstruirCinturon(mundo);                        Etapa(mundo, "cinturón");
        ViaTren(mundo);
        AireAviones(mundo);                              Etapa(mundo, "tren y aviones");
        ElegirBotin(mundo);                              Etapa(mundo, "botín");
        GarantizarMinimos(mundo, r);                     Etapa(mundo, "mínimos");
        TerminarPueblo(mundo, r);
        if (HORNEAR) HornearMallas(mundo);               Etapa(mundo, "horneado");
    }

    static void TerminarPueblo(Node mundo, int radioFlores)
    {
        DesalinearPueblo(mundo);
        Veleros(mundo);
        AcomodarBotes(mundo);
        SoltarInalcanzables();
        RegistrarBloqueos();                             Etapa(mundo, "giros, botes y bloqueos");
        SembrarFlores(mundo, radioFlores);
        if (Perfil == P_RURAL) EscombrosRurales(mundo, AnchoVial);
        Etapa(mundo, "flores");
        SubdividirLosasParaCurva(mundo);
        CompactarEstaticos(mundo);
        CullingProps.RegistrarPueblo(mundo);             Etapa(mundo, "compactado");
    }

    /// <summary>Ponds and lake, before anything is built: streets and quays must know where the water will be.</summary>
    static void UbicarAgua(int r)
    {
        for (int gx = -r; gx <= r; gx++)
            for (int gz = -r; gz <= r; gz++)
                if ((gx, gz) != (0, 0) && ZonaDe(gx, gz, r) == Z_AGUA) celdasAgua.Add((gx, gz));

        HayLago = UsaLago && celdasAgua.Count > 0;
        LagoX0 = LagoX1 = LagoZ0 = LagoZ1 = 0f;
        if (!HayLago) return;
        LagoX0 = PASO * celdasAgua.Min(c => c.gx) - 9f;
        LagoX1 = PASO * celdasAgua.Max(c => c.gx) + 9f;
        LagoZ0 = PASO * celdasAgua.Min(c => c.gz) - 9f;
        LagoZ1 = PASO * celdasAgua.Max(c => c.gz) + 9f;
        TrazarLago();
    }

    static void Manzanas(Node mundo, int r)
    {
        ConfigPueblo conf = Campania.Actual;
        for (int gx = -r; gx <= r; gx++)
            for (int gz = -r; gz <= r; gz++)
            {
                var centro = new Vector3(PASO * gx, 0f, PASO * gz);
                if ((gx, gz) == (0, 0)) { Plaza(mundo, centro); continue; }

                int zona = ZonaDe(gx, gz, r);
                // Soft towns keep their tall buildings next to the plaza only.
                if (conf.edificiosSuaves && zona is Z_EDIF or Z_TORRE) zona = Math.Abs(gx) + Math.Abs(gz) == 1 ? Z_EDIF : Z_CASAS;
                if (zona == Z_AGUA) continue;
                terrazaActual = 0f;
                Manzana(mundo, centro, zona, gx, gz, -20 * r + 7 * (gx + r) + 13 * (gz + r), conf.edificiosSuaves);
            }
    }

    static void Manzana(Node mundo, Vector3 centro, int zona, int gx, int gz, int semilla, bool suaves)
    {
        int anillo = Math.Max(Math.Abs(gx), Math.Abs(gz));
        switch (zona)
        {
            case Z_EDIF: ManzanaEdificios(mundo, centro, suaves ? 6f : 10f, suaves ? 8f : 15.5f, semilla); break;
            case Z_EDIF_BAJO: ManzanaEdificios(mundo, centro, suaves ? 6f : 7f, suaves ? 8f : 10.5f, semilla); break;
            case Z_TORRE: ManzanaEdificios(mundo, centro, 13f, 22f, semilla); break;
            case Z_IGLESIA: ManzanaIglesia(mundo, centro); break;
            case Z_CANCHA: Cancha(mundo, centro); break;
            case Z_INDUS: ManzanaIndustrial(mundo, centro, Math.Abs(semilla) % 3); break;
            case Z_CAMPO: Campo(mundo, centro); break;
            case Z_CHACRA: Chacra(mundo, centro, semilla); break;
            case Z_RIBERA: Ribera(mundo, centro, semilla); break;
            case Z_COSTANERA: Costanera(mundo, centro, gx, gz); break;
            case Z_PLAYON: Playon(mundo, centro, semilla); break;
            case Z_PARQUE: zonasVerdes.Add(centro); parques.Add(centro); DecoUrbana.Parque(mundo, centro, semilla); break;
            case Z_COMERCIAL: ManzanaComercial(mundo, centro, semilla); break;
            case Z_CLUB: Club(mundo, centro); break;
            case Z_BOSQUE: ManzanaBosque(mundo, centro, semilla, anillo > 2); break;
            case Z_TALA: ManzanaTala(mundo, centro, semilla); break;
            default: ManzanaCasas(mundo, centro, semilla, anillo >= radioActual); break;
        }
    }

    static void Poblar(Node mundo, float t)
    {
        ConfigPueblo conf = Campania.Actual;
        for (int i = Math.Max(14, (int)(85f * t)); i > 0; i--) Persona(mundo, PosicionLibre(), SIN_CAMISETA);
        for (int i = Math.Max(4, (int)(12f * t)); i > 0; i--) Perro(mundo, PosicionLibre());
        for (int i = 0; i < 10; i++)
        {
            float x = Rng.Range(-9f, 9f);
            Paloma(mundo, new(x, 0f, Rng.Range(-9f, 9f)));
        }
        for (int i = Math.Max(4, (int)(14f * t)); i > 0; i--) Paloma(mundo, PosicionLibre());

        int autos = Math.Max(4, (int)(MathF.Sqrt(t) * (conf.autosExtra + 14)));
        if (conf.objetivo == TipoObjetivo.Vehiculos) autos = Math.Max(autos, conf.objetivoValor + 8);
        for (int i = 0; i < autos; i++)
        {
            if (Perfil == P_RURAL && i % 3 == 0) Tractor(mundo, Vector3.Zero, 0f, 3 + 7 * i, true, i);
            else Auto(mundo, i, false);
        }
        for (int k = 0, n = Math.Max(3, (int)(4f * t)); k < n; k++) Auto(mundo, 1 + 3 * k, true);
    }
}

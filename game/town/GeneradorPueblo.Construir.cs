/*
 * Builds a whole town under the given root in one synchronous pass. Construir first lets
 * ReiniciarPueblo turn the campaign's settings into static fields such as radioActual, MITAD,
 * CallesCoords, Perfil and semPueblo, which the later steps read instead of taking parameters. A
 * radius of zero then leads to a town of one street, a larger one to a town of blocks. Both ways
 * lay the outskirts with ConstruirAfueras and close with TerminarPueblo.
 */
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

        Etapa(mundo, "suelo y montañas");
        Suelo(mundo);
        CerrarHorizonte(mundo);

        if (radioActual == 0) ConstruirPuebloDeUnaCalle(mundo);
        else ConstruirPuebloDeManzanas(mundo);

        // Counterpart of Empezar above; the building steps belong between these two calls.
        MallasDelPueblo.SoltarSobrantes();
        TerminarEtapas(mundo);
    }

    static void ConstruirPuebloDeUnaCalle(Node mundo)
    {
        Etapa(mundo, "calle única");
        OrillaDePasto(mundo);
        ConstruirCalleUnica(mundo, MatCalle(horizontal: true), TinteVereda(), MatLinea());
        Alumbrado(mundo, soloHorizontal: true);

        ConstruirAfueras(mundo);

        Etapa(mundo, "nubes");
        ConstruirNubes(mundo);

        TerminarPueblo(mundo);
    }

    static void ConstruirPuebloDeManzanas(Node mundo)
    {
        matTierraRural = mataPastoRural = null;

        Etapa(mundo, "calles");
        UbicarAgua(radioActual);
        OrillaDePasto(mundo);
        // CallesCoords is filled in pairs, so it is sorted here and closed by the town's edges:
        // radius 1 gives -1.5, -0.5, 0.5 and 1.5 times PASO.
        Calles(mundo, [-MITAD, .. CallesCoords.Order(), MITAD]);

        Etapa(mundo, "manzanas");
        Manzanas(mundo, radioActual);

        Etapa(mundo, "agua y circunvalación");
        ConstruirAgua(mundo);
        if (KuvraLowPoly.Activo) ConstruirCircunvalacion(mundo);

        Etapa(mundo, "habitantes y tránsito");
        Poblar(mundo);

        Etapa(mundo, "nubes y bandadas");
        ConstruirNubes(mundo);
        SoltarBandadas(mundo);

        Etapa(mundo, "mobiliario");
        MobiliarioVial(mundo, radioActual);

        ConstruirAfueras(mundo);
        TerminarPueblo(mundo);

        Etapa(mundo, "horneado");
        // Comes after TerminarPueblo, which may still add objects to reach the minimums.
        if (HORNEAR) HornearMallas(mundo);
    }

    static void ConstruirAfueras(Node mundo)
    {
        Etapa(mundo, "cinturón");
        ConstruirCinturon(mundo);

        Etapa(mundo, "tren y aviones");
        ViaTren(mundo);
        AireAviones(mundo);
    }

    /// <summary>What has to see the whole town first.</summary>
    static void TerminarPueblo(Node mundo)
    {
        Etapa(mundo, "botín y mínimos");
        ElegirBotin(mundo);
        // Counts what hangs under mundo and adds only the shortfall, so a builder of countable
        // things moved below this call would leave the town with more than asked.
        GarantizarMinimos(mundo, radioActual);

        Etapa(mundo, "giros, botes y bloqueos");
        DesalinearPueblo(mundo);
        Veleros(mundo);
        AcomodarBotes(mundo);
        // The count in GarantizarMinimos already skipped quiet things lying more than 2 m beyond
        // MITAD, so dropping them here takes nothing from what it counted.
        SoltarInalcanzables();
        RegistrarBloqueos();
        SacarAnimales();

        Etapa(mundo, "flores");
        SembrarFlores(mundo, Math.Max(1, radioActual));
        // ReiniciarPueblo forces the classic profile up to radius 1, so rubble needs a radius of
        // at least 2.
        if (Perfil == P_RURAL) EscombrosRurales(mundo, AnchoVial);

        Etapa(mundo, "compactado");
        SubdividirLosasParaCurva(mundo);
        CompactarEstaticos(mundo);
        CullingProps.RegistrarPueblo(mundo);
    }

    /// <summary>Nothing of the last town may reach the next one.</summary>
    static void ReiniciarPueblo()
    {
        ConfigPueblo conf = Campania.Actual;
        int r = radioActual = conf.radioManzanas;
        // Half the side of the town: radius 2 gives 2.5 times PASO, while a town without blocks
        // has a fixed 34.
        MITAD = r > 0 ? r * PASO + PASO / 2f : 34f;
        Obstructores.Clear();
        ObstructorDuenio.Clear();

        CallesCoords.Clear();
        for (int i = 0; i < r; i++)
        {
            CallesCoords.Add(PASO * i + PASO / 2f);
            CallesCoords.Add(-(PASO * i + PASO / 2f));
        }
        // The single street runs through the centre. The list must not stay empty, since
        // PosteDeRelleno takes a remainder by its count.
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
        // Needs semPueblo from above and must precede the first draw of the build; semPueblo 1
        // seeds with 7932.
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
        // ObraVial.Informar logs this count, which would otherwise run on from town to town.
        piezasOmitidas = 0;
    }
}

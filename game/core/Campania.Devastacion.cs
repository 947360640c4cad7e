namespace Kuvra;

// The endless tour: one record, dressed anew for every stop.
public static partial class Campania
{
    static readonly int[] GIRA =
    [
        PerfilPueblo.Centro, PerfilPueblo.Costa, PerfilPueblo.Industrial, PerfilPueblo.Rio,
        PerfilPueblo.Loma, PerfilPueblo.Rural, PerfilPueblo.Clasico,
    ];

    static readonly Colores[] GIRA_PALETAS =
    [
        //  sun                       fog                       top of the sky            its middle                horizon
        new(new(1.00f, 0.55f, 0.30f), new(0.75f, 0.50f, 0.40f), new(0.25f, 0.18f, 0.28f), new(0.85f, 0.45f, 0.30f), new(1.00f, 0.70f, 0.35f)), // Centro
        new(new(1.00f, 0.90f, 0.70f), new(0.78f, 0.88f, 0.95f), new(0.20f, 0.42f, 0.70f), new(0.55f, 0.75f, 0.92f), new(0.95f, 0.92f, 0.78f)), // Costa
        new(new(0.85f, 0.78f, 0.68f), new(0.70f, 0.68f, 0.66f), new(0.28f, 0.28f, 0.34f), new(0.62f, 0.58f, 0.55f), new(0.88f, 0.80f, 0.65f)), // Industrial
        new(new(1.00f, 0.82f, 0.55f), new(0.82f, 0.80f, 0.72f), new(0.24f, 0.34f, 0.52f), new(0.72f, 0.66f, 0.70f), new(1.00f, 0.84f, 0.60f)), // Rio
        new(new(0.80f, 0.72f, 0.88f), new(0.68f, 0.64f, 0.80f), new(0.18f, 0.18f, 0.42f), new(0.56f, 0.42f, 0.66f), new(0.95f, 0.62f, 0.55f)), // Loma
        new(new(1.00f, 0.85f, 0.48f), new(0.94f, 0.82f, 0.55f), new(0.42f, 0.38f, 0.44f), new(0.95f, 0.72f, 0.42f), new(1.00f, 0.90f, 0.58f)), // Rural
        new(new(1.00f, 0.68f, 0.42f), new(0.93f, 0.62f, 0.52f), new(0.30f, 0.27f, 0.52f), new(0.93f, 0.52f, 0.47f), new(1.00f, 0.78f, 0.48f)), // Clasico
    ];

    static readonly ConfigPueblo DEVASTACION = new()
    {
        objetivo = TipoObjetivo.Puntos,
        objetivoValor = int.MaxValue,       // the tour has no goal
        maxCamionetas = 8,
        radioManzanas = 4,
        alertaInicial = 1f,
        rivalNivel = ConfigPueblo.SIN_RIVAL,
        sondaDanio = 7f,
        autosExtra = 8,
        masEdificios = true,
        perfil = PerfilPueblo.Centro,
        tiempo = 9999f,
        sol = GIRA_PALETAS[0].Sol,
        niebla = GIRA_PALETAS[0].Niebla,
        cieloCenit = GIRA_PALETAS[0].Cenit,
        cieloMedio = GIRA_PALETAS[0].Medio,
        cieloHorizonte = GIRA_PALETAS[0].Horizonte,
    };

    /// <summary>The stop that was prepared last; its town grows from it.</summary>
    public static int giraIdx;

    public static ConfigPueblo CONFIG_DEVASTACION { get { AsegurarTextos(); return DEVASTACION; } }

    /// <summary>Dresses the record as the next kind of town; idx counts the towns razed before.</summary>
    public static void PrepararGira(int idx)
    {
        giraIdx = Math.Max(idx, 0);
        int k = giraIdx % GIRA.Length;
        int perfil = GIRA[k];
        DEVASTACION.perfil = perfil;
        DEVASTACION.masEdificios = perfil is PerfilPueblo.Costa or PerfilPueblo.Rio or PerfilPueblo.Centro;
        DEVASTACION.masCampo = perfil is PerfilPueblo.Rural or PerfilPueblo.Loma;
        GIRA_PALETAS[k].Vestir(DEVASTACION);
    }
}

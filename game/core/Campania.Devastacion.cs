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
        new(new(1f, 0.55f, 0.3f),     new(0.75f, 0.5f, 0.4f),   new(0.25f, 0.18f, 0.28f), new(0.85f, 0.45f, 0.3f),  new(1f, 0.7f, 0.35f)),
        new(new(1f, 0.9f, 0.7f),      new(0.78f, 0.88f, 0.95f), new(0.2f, 0.42f, 0.7f),   new(0.55f, 0.75f, 0.92f), new(0.95f, 0.92f, 0.78f)),
        new(new(0.85f, 0.78f, 0.68f), new(0.7f, 0.68f, 0.66f),  new(0.28f, 0.28f, 0.34f), new(0.62f, 0.58f, 0.55f), new(0.88f, 0.8f, 0.65f)),
        new(new(1f, 0.82f, 0.55f),    new(0.82f, 0.8f, 0.72f),  new(0.24f, 0.34f, 0.52f), new(0.72f, 0.66f, 0.7f),  new(1f, 0.84f, 0.6f)),
        new(new(0.8f, 0.72f, 0.88f),  new(0.68f, 0.64f, 0.8f),  new(0.18f, 0.18f, 0.42f), new(0.56f, 0.42f, 0.66f), new(0.95f, 0.62f, 0.55f)),
        new(new(1f, 0.85f, 0.48f),    new(0.94f, 0.82f, 0.55f), new(0.42f, 0.38f, 0.44f), new(0.95f, 0.72f, 0.42f), new(1f, 0.9f, 0.58f)),
        new(new(1f, 0.68f, 0.42f),    new(0.93f, 0.62f, 0.52f), new(0.3f, 0.27f, 0.52f),  new(0.93f, 0.52f, 0.47f), new(1f, 0.78f, 0.48f)),
    ];

    static readonly ConfigPueblo DEVASTACION = new()
    {
        objetivo = TipoObjetivo.Puntos,
        objetivoValor = int.MaxValue,       // the tour has no goal
        maxCamionetas = 8,
        radioManzanas = 4,
        alertaInicial = 1f,
        rivalNivel = 9,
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

namespace Kuvra;

// A bolt that strikes the town: its way down from the sky, and how it is drawn.
public partial class KuvraMain
{
    const float ANCHO_RAYO = 2.2f;      // metres with rim and halo, seen from the camera of a small storm
    const float RAYO_DE_LEJOS = 40f;    // metres from the camera: beyond, it widens so as not to become a thread
    const float ALTURA_RAYO = 55f;      // metres
    const int NUDOS_RAYO = 6;           // points of its path
    const int QUIEBRES_RAYO = 3;        // pieces into which each stretch of its path breaks

    static readonly Curve AFINA_RAYO = new(new(0f, 1.3f), new(0.9f, 0.8f), new(1f, 0.45f)), AFINA_RAMA = new(new(0f, 0.55f), new(1f, 0.1f));
    static Material? matRayo, matRama;

    public static Material LuzDeRayo => matRayo.Alive() ? matRayo : matRayo = MallaRayo.Luz(new(1.5f, 1.4f, 0.6f), new(0.45f, 0.2f, 0.95f));

    /// <summary>One bolt from the sky; it only looks dangerous.</summary>
    public void LanzarRayoVisual(Vector3 destino) => LanzarRayoEn(destino);

    void LanzarRayoEn(Vector3 destino)
    {
        Node rayo = RayoHasta(destino);
        Explotar(destino, new(1f, 1f, 0.7f), 25);
        AudioKuvra.Trueno(0.5f);
        flash = MathF.Max(flash, 0.35f);
        rayo.DestroyAfter(0.18f);
    }

    /// <summary>Only the light, from somewhere high up to its place. Without an own stream its way takes draws from the match.</summary>
    public static Node RayoHasta(Vector3 destino, LocalRandom? azar = null)
    {
        float Hasta(float lado) => azar?.Range(-lado, lado) ?? Rng.Range(-lado, lado);
        Vector3 cielo = new(Hasta(8f), ALTURA_RAYO, Hasta(8f));
        Span<Vector3> camino = stackalloc Vector3[NUDOS_RAYO];
        for (int k = 0; k < NUDOS_RAYO; k++)
        {
            camino[k] = destino + cielo * (1f - k / (NUDOS_RAYO - 1f));
            if (k is > 0 and < NUDOS_RAYO - 1) camino[k] += new Vector3(Hasta(3f), 0f, Hasta(3f));
        }
        return DibujarRayo(camino);
    }

    void LanzarRayo() => LanzarRayoEn(Aca + new Vector3(Rng.Range(-30f, 30f), 0f, Rng.Range(-30f, 30f)));

    /// <summary>The path from the sky to the ground, broken finer, with a fork to either side where the camera sees it.</summary>
    static Node DibujarRayo(ReadOnlySpan<Vector3> camino)
    {
        if (!matRama.Alive()) matRama = new(LuzDeRayo) { Queue = LuzDeRayo.Queue - 1 };   // the trunk covers their roots
        var rayo = new Node("Rayo");
        float lejos = Camera.Main is { } ojo ? Vector3.Distance(ojo.Node.Position, camino[^1]) : 0f;
        float ancho = ANCHO_RAYO * MathF.Max(1f, lejos / RAYO_DE_LEJOS);
        for (int lado = -1; lado <= 1; lado += 2)
        {
            Vector3 nudo = camino[lado < 0 ? ^2 : ^3], paso = CamaraKuvra.GiroMundo.Apply(new(3f * lado, -2.2f, 0f));
            LineaDeRayo(new Node("Rama", rayo), matRama, [nudo, nudo + paso, nudo + 1.5f * paso - 3f * Vector3.UnitY], ancho, AFINA_RAMA);
        }
        LineaDeRayo(rayo, LuzDeRayo, camino, ancho, AFINA_RAYO);
        return rayo;
    }

    static void LineaDeRayo(Node nodo, Material luz, ReadOnlySpan<Vector3> camino, float ancho, Curve forma)
    {
        var linea = nodo.Add<LineDrawer>();
        (linea.Material, linea.Shadows, linea.Width, linea.WidthCurve) = (luz, ShadowMode.Off, ancho, forma);
        linea.Count = QUIEBRES_RAYO * (camino.Length - 1) + 1;
        linea.Points = new Vector3[linea.Count];
        MallaRayo.Quebrar(camino, linea.Points);
    }
}

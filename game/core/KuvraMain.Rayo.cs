namespace Kuvra;

// How a bolt looks that strikes the town.
public partial class KuvraMain
{
    const float ANCHO_RAYO = 2.2f;      // metres with rim and halo, seen from the camera of a small storm
    const float RAYO_DE_LEJOS = 40f;    // metres from the camera: beyond, it widens so as not to become a thread
    const int QUIEBRES_RAYO = 3;        // pieces into which each stretch of its path breaks

    static readonly Curve AFINA_RAYO = new(new(0f, 1.3f), new(0.9f, 0.8f), new(1f, 0.45f)), AFINA_RAMA = new(new(0f, 0.55f), new(1f, 0.1f));
    static Material? matRayo, matRama;

    public static Material LuzDeRayo => matRayo.Alive() ? matRayo : matRayo = MallaRayo.Luz(new(1.5f, 1.4f, 0.6f), new(0.45f, 0.2f, 0.95f));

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

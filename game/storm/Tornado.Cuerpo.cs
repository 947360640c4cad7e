namespace Kuvra;

/// <summary>The body: 44 twisted slabs, a crown of cloud, a face, and the shape that others ask for.</summary>
public partial class Tornado
{
    // ── the funnel, in metres at scale 1 ────────────────────────────────────
    public const float EMB_ALTO = 8.5f, EMB_PIE = 0.4f, EMB_COPA = 3.8f, EMB_CURVA = 1.5f;
    public const float CINTURA_Y = 5f, CINTURA_MEDIO = 2.3f, CINTURA_PROF = 0.12f;
    public const float HUECO_DESDE = 0.4f, HUECO_MAX = 0.74f;
    public const float CARA_FRENTE = 1.4f, SOMBRERO_Y = 9.9f;

    public Node? visual;                                  // holds the whole body; leans and squashes

    // One entry a slab, from the foot up.
    public readonly List<Node> conos = [];
    public readonly List<float> velGiro = [];             // degrees per second
    public readonly List<Material> matsConos = [];
    public readonly List<Color> coloresBase = [];
    public readonly List<Vector3> posBaseConos = [], escBaseConos = [];
    public bool coloresLimpios = true;                    // the slabs show coloresBase

    public Node? corona;
    public float coronaY = 8.85f;
    public readonly List<Node> escombros = [];            // cubes that circle the foot
    public Particles? motas, papelitos, polvo;
    public Node? remeraDisfraz;

    public void Construir() { }
    public static float FactorCintura(float h) => 1f;
    public static float HuecoLaja(float t) => 0f;
    public float RadioEmbudoA(float alturaMundo) => 0f;
    public float RadioParedA(float alturaMundo) => 0f;
    public Vector3 PuntoPared(float tL, float ang, float serpMul, float lagX, float lagZ, float afuera) => default;
    public static Color ColorLaja(int i, Color a, Color b, float t) => a;
}

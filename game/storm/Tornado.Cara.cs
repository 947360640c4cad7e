namespace Kuvra;

/// <summary>The face and the moving body: sway, lean, squash, moods, eyes.</summary>
public partial class Tornado
{
    public const float SERP_LENTA_AMP = 1.55f, SERP_LENTA_W = 2.64f, SERP_RAPIDA_AMP = 0.45f, SERP_RAPIDA_W = 8.48f;
    public const float SERP_DESFASE = 2.3f, SERP_LAG = 0.04f, SERP_LAG_MAX = 0.55f, SERP_T_CARA = 0.5337f;

    public static readonly Color colPupBase = new(0.3f, 0.18f, 0.11f), colPupRojo = new(0.75f, 0.08f, 0.06f);

    public Node? ojos, cara, ojoIzq, ojoDer, pupilaIzq, pupilaDer, cejaIzq, cejaDer;
    public float caraY = 4.7f;
    public Material? matPupilas;
    public Color colPupilaSkin = new(0.3f, 0.18f, 0.11f), colPupActual = new(0.3f, 0.18f, 0.11f);

    public Expresion expr = Expresion.Normal;
    public float faseWobble, blinkTimer = 2f, blinkFase = 1f;
    public float squashT, sopleT, dolorT, bizcoT;                     // seconds left of each
    public float eructoEsperaT, eructoT, eructoCaraT;
    public float cejaAng = 12f, cejaY = 1.15f, pupEscala = 1f, pupYExtra, ojoCierre = 1f, ojoEscYBase = 2f;
    public Vector3 pupEscBase = new(0.58f, 0.52f, 0.34f);
    public float pupYBase, pupZBase = 0.42f, ojoSepX = 1.1f;

    public (float ox, float oz) SerpOffset(float tL, float mul, float lagX, float lagZ) => default;
}

namespace Kuvra;

/// <summary>Little likenesses of swallowed creatures that whirl round the funnel; twelve serve for ever.</summary>
public partial class Tornado
{
    public const int MAX_CASCARONES = 12;

    /// <summary>How a creature's shell is put together, in metres.</summary>
    public readonly record struct FormaBicho(Vector3 cuerpo, Vector3 cabeza, Vector3 posCabeza, Vector3 miembro, Vector3 hombro,
        int modo, float boost, Color colCuerpo, Color colCabeza, Color colMiembro);

    public static readonly FormaBicho[] FORMAS = [];

    public static CascaronGiro?[]? poolCasc;
    public static int idxCasc;
    public static Node? contCasc;

    public static int IndiceBicho(string? tipo) => -1;
    public void SoltarCascaron(int idxForma, Vector3 posMundo, float escBicho) { }
    public static void AsegurarPoolCascarones() { }
}

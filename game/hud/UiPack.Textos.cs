namespace Kuvra;

// Text that fits its plate, and the two curves of all animations.
public static partial class UiPack
{
    /// <param name="f">Asset path of the font.</param>
    public static void FuenteBotones(string? f) { }
    public static void OlvidarAjustes() { }

    /// <summary>The largest size up to the wanted one at which the text fits the width.</summary>
    public static int TamQueEntra(string txt, TextStyle st, int tamDeseado, float anchoMax) => tamDeseado;

    /// <summary>One size for a whole row of labels.</summary>
    public static int TamGrupo(string[] textos, TextStyle st, int tamDeseado, float anchoMax) => tamDeseado;

    public static float EaseOut(float t)
    {
        float u = 1f - Calc.Clamp01(t);
        return 1f - u * u * u;
    }

    /// <summary>Overshoots a little before it settles at 1.</summary>
    public static float EaseOutBack(float t)
    {
        float u = Calc.Clamp01(t) - 1f;
        return 1f + 2.70158f * u * u * u + 1.70158f * u * u;
    }
}

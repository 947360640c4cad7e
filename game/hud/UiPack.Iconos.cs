namespace Kuvra;

// Icons: the cells of one atlas, and a few pictures of the skin.
public static partial class UiPack
{
    /// <summary>Cells of the icon atlas, row by row.</summary>
    public const int
        ICO_RELOJ = 0,   ICO_RAYO = 1,      ICO_VIENTO = 2,   ICO_TERREMOTO = 3,
        ICO_MONEDA = 4,  ICO_ESTRELLA = 5,  ICO_CANDADO = 6,  ICO_ALERTA = 7,
        ICO_TILDE = 8,   ICO_CALAVERA = 9,  ICO_CORONA = 10,  ICO_TROFEO = 11,
        ICO_IZQ = 12,    ICO_DER = 13,      ICO_CRUZ = 14,    ICO_PAUSA = 15;

    public const int SIN_ICONO = -1;

    // Where the picture's own middle lies in its cell, from the left and from the top.
    internal static readonly float[] ICO_CX =
    [
        0.571f, 0.558f, 0.494f, 0.485f,
        0.555f, 0.526f, 0.498f, 0.475f,
        0.555f, 0.523f, 0.498f, 0.472f,
        0.526f, 0.517f, 0.501f, 0.475f,
    ];

    internal static readonly float[] ICO_CY =
    [
        0.593f, 0.590f, 0.606f, 0.619f,
        0.542f, 0.523f, 0.517f, 0.526f,
        0.475f, 0.466f, 0.475f, 0.469f,
        0.408f, 0.408f, 0.399f, 0.408f,
    ];

    public static void IconoCartoon(Rect r, int index, float alfa) => IconoCartoonTinte(r, index, Color.White.WithAlpha(alfa));

    static void IconoCartoonTinte(Rect r, int index, Color tinte)
    {
        if (!Gui.Repainting || RecursoEnergia(ref atlasCartoon, "iconos_cartoon") is not { } t) return;
        float e = 1.5f / MathF.Max(t.Width, 1f);   // keeps the neighbours out
        Gui.ImagePart(Cuadrado(r), t, new(0.25f * (index % 4) + e, 0.25f * (3 - index / 4) + e, 0.25f - 2f * e, 0.25f - 2f * e), tinte);
    }

    /// <summary>At the left of a lid and larger than it, placed by the middle of the picture.</summary>
    public static void IconoCabecera(Rect rCab, int icono, float alfa)
    {
        if (icono < 0 || icono >= ICO_CX.Length) return;
        float s = 1.35f * rCab.Height;
        IconoCartoon(new(rCab.X + 0.28f * s - s * ICO_CX[icono], rCab.Y + rCab.Height * 0.5f - s * ICO_CY[icono], s, s), icono, alfa);
    }

    public static void Reloj(Rect r, float alfa) => IconoCartoon(r, ICO_RELOJ, alfa);
    public static void Rayo(Rect r, float alfa) => IconoCartoon(r, ICO_RAYO, alfa);
    public static void Moneda(Rect r, float alfa) => IconoCartoon(r, ICO_MONEDA, alfa);
    public static void MonedaPila(Rect r, float alfa) => IconoCartoon(r, ICO_MONEDA, alfa);
    public static void Candado(Rect r, float alfa) => IconoCartoon(r, ICO_CANDADO, alfa);
    public static void Alerta(Rect r, float alfa) => IconoCartoon(r, ICO_ALERTA, alfa);
    public static void Tilde(Rect r, float alfa) => IconoCartoon(r, ICO_TILDE, alfa);
    public static void Calavera(Rect r, float alfa) => IconoCartoon(r, ICO_CALAVERA, alfa);
    public static void Corona(Rect r, float alfa) => IconoCartoon(r, ICO_CORONA, alfa);
    public static void Laurel(Rect r, float alfa) => IconoCartoon(r, ICO_TROFEO, alfa);
    public static void EstrellaBrillo(Rect r, float alfa) => Estrella(r, true, alfa);

    /// <summary>A star that is won, or the dent in which it will lie.</summary>
    public static void Estrella(Rect r, bool llena, float alfa)
    {
        if (llena) IconoCartoon(r, ICO_ESTRELLA, alfa);
        else if (Gui.Repainting) DibIcono(RecursoEnergia(ref estrellaHueca, "estrella_hueca"), r, alfa);
    }

    // ── pictures of the skin: nothing is drawn when one is missing ──────────
    public static void Cofre(Rect r, bool abierto, float alfa) => DibIcono(T(abierto ? "cofre_abierto" : "cofre_cerrado"), r, alfa);
    public static void RayoTinte(Rect r, Color tinte) => DibIconoTinte(T("rayo"), r, tinte);
    public static void Gota(Rect r, float alfa) => DibIcono(T("gota"), r, alfa);
    public static void Escudo(Rect r, float alfa) => DibIcono(T("escudo"), r, alfa);
    public static void Icono(Rect r, string nombre, float alfa) => DibIcono(T(nombre), r, alfa);
}

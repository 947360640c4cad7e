namespace Kuvra;

// Text that fits its plate, ink that can be read on it, and the two curves of all animations.
public static partial class UiPack
{
    internal const float AIRE = 0.86f;   // share of a box that its text may take
    const int TEXTOS_MEDIDOS = 2000;     // numbers make ever new texts

    /// <summary>Serves every label of the kit. Each sets size and colour just before it draws.</summary>
    static readonly TextStyle stTxt = new() { Bold = true };

    static readonly Dictionary<(string txt, int ancho, int tam), int> cacheAjuste = new(64);

    /// <param name="f">Asset path of the font.</param>
    public static void FuenteBotones(string? f) { if (f != null) stTxt.Font = f; }
    public static void OlvidarAjustes() => cacheAjuste.Clear();

    /// <summary>The largest size, in steps of 2 down from the wanted one, at which the text fits the width.</summary>
    public static int TamQueEntra(string txt, TextStyle st, int tamDeseado, float anchoMax)
    {
        if (string.IsNullOrEmpty(txt) || anchoMax <= 8f) return tamDeseado;
        var clave = (txt, (int)anchoMax, tamDeseado);
        if (cacheAjuste.TryGetValue(clave, out int sabido)) return sabido;

        float antes = st.Size;
        int t = tamDeseado;
        for (; t > 10; t -= 2)
        {
            st.Size = TamFuente(t);
            if (Gui.Measure(txt, st) <= AIRE * anchoMax) break;
        }
        st.Size = antes;
        if (cacheAjuste.Count >= TEXTOS_MEDIDOS) cacheAjuste.Clear();
        return cacheAjuste[clave] = t;
    }

    /// <summary>One size for a whole row of labels.</summary>
    public static int TamGrupo(string[] textos, TextStyle st, int tamDeseado, float anchoMax)
    {
        int tam = tamDeseado;
        foreach (string t in textos) tam = Math.Min(tam, TamQueEntra(t, st, tamDeseado, anchoMax));
        return tam;
    }

    static int TamFuente(int tam) => tam < 4 ? tam : (tam + 2) & ~3;

    // ── labels of the kit ───────────────────────────────────────────────────
    static void Dimensionar(Rect r, string txt, int tam) => stTxt.Size = TamFuente(TamQueEntra(txt, stTxt, tam, r.Width));

    static void Etiqueta(Rect r, string txt, int tam, Color tinta)
    {
        Dimensionar(r, txt, tam);
        Gui.Label(r, txt, stTxt, tinta);
    }

    static void Texto(Rect r, string txt, int tam, float alfa) =>
        ConSombra(r, txt, tam, Color.White.WithAlpha(alfa), new(0.05f, 0.05f, 0.12f, 0.85f * alfa));

    static void TextoCol(Rect r, string txt, int tam, Color col) => ConSombra(r, txt, tam, col, new(0.05f, 0.04f, 0.1f, 0.9f));

    static void ConSombra(Rect r, string txt, int tam, Color tinta, Color sombra)
    {
        Dimensionar(r, txt, tam);
        float s = Calc.Clamp(stTxt.Size * 0.06f, 1f, 3f);
        Gui.Label(r.Moved(s, s), txt, stTxt, sombra);
        Gui.Label(r, txt, stTxt, tinta);
    }

    // ── ink ─────────────────────────────────────────────────────────────────
    static float LumAprox(Color c) => 0.2126f * c.R * c.R + 0.7152f * c.G * c.G + 0.0722f * c.B * c.B;

    static float ContrasteAprox(Color a, Color b)
    {
        float la = LumAprox(a) + 0.05f, lb = LumAprox(b) + 0.05f;
        return la > lb ? la / lb : lb / la;
    }

    /// <summary>The ink, as little darker or lighter as it takes to be read on the ground.</summary>
    static Color Legible(Color tinta, Color fondo, float minRatio)
    {
        if (ContrasteAprox(tinta, fondo) >= minRatio) return tinta;
        Color meta = LumAprox(fondo) > 0.18f ? Color.Black : Color.White, c = tinta;
        for (int k = 1; k <= 9 && ContrasteAprox(c, fondo) < minRatio; k++) c = Color.Lerp(tinta, meta, 0.1f * k).WithAlpha(tinta.A);
        return c;
    }

    static Color ColorAccion(Tono tono) => tono switch
    {
        Tono.Verde or Tono.Dorado => new(1f, 0.78f, 0.26f),
        Tono.Coral => new(1f, 0.56f, 0.38f),
        Tono.Gris => new(0.72f, 0.76f, 0.82f),
        _ => Color.White,
    };

    // ── curves ──────────────────────────────────────────────────────────────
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

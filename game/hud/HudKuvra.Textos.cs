namespace Kuvra;

// Labels: six shared styles, a font that follows the language, and one rule for every size.
public partial class HudKuvra
{
    const int MINIMO_TACTIL = 26;        // smallest label under a thumb
    const string FUENTE_CJK = Fonts.EASTERN;
    const char PRIMER_SIGNO_ANCHO = '\u2E80';   // from here on: Chinese, Japanese, Korean

    public TextStyle stGrande = null!, stMedio = null!, stChico = null!, stAnuncio = null!, stChicoDer = null!, stPildora = null!;
    string? fuente, fuenteCJK;           // asset paths; none when the asset is missing
    int fuenteVersion = -1;

    static readonly Color SOMBRA_TEXTO = new(0.05f, 0.05f, 0.12f, 0.85f);

    // ── styles and fonts ────────────────────────────────────────────────────
    /// <summary>Sizes and colours are set by whoever draws, just before it draws.</summary>
    public void PrepararEstilos()
    {
        if (stGrande != null) return;
        fuente = Existe(Fonts.MAIN);
        stGrande = Estilo(TextAlign.Center);
        stMedio = Estilo(TextAlign.Center);
        stChico = Estilo(TextAlign.Left);
        stAnuncio = Estilo(TextAlign.Center);
        stChicoDer = Estilo(TextAlign.Right);
        stPildora = Estilo(TextAlign.Center);
        stPildora.RichText = true;
    }

    static TextStyle Estilo(TextAlign lado) => new() { Bold = true, Align = lado };
    static string? Existe(string camino) => Assets.Load<byte[]>(camino) != null ? camino : null;

    public void AplicarFuenteIdioma()
    {
        if (fuenteVersion == Idioma.Version) return;
        fuenteVersion = Idioma.Version;
        fuenteCJK ??= Existe(FUENTE_CJK);
        if ((EsCJK(Idioma.Actual) && fuenteCJK != null ? fuenteCJK : fuente) is not { } elegida) return;
        stGrande.Font = stMedio.Font = stChico.Font = stAnuncio.Font = stChicoDer.Font = stPildora.Font = elegida;
        UiPack.FuenteBotones(elegida);
        UiPack.OlvidarAjustes();
    }

    /// <summary>Its own name tells whether a language is written in signs that have a font to themselves.</summary>
    public static bool EsCJK(int i) => IDIOMA_NOMBRE[i][0] >= PRIMER_SIGNO_ANCHO;

    // ── sizes ───────────────────────────────────────────────────────────────
    public static int Fz(int t) => KuvraMain.EsTactil ? Math.Max(t, MINIMO_TACTIL) : t;

    /// <summary>A coarse grid, so that few sizes are ever drawn into the atlas.</summary>
    public static int TamFuente(int tam)
    {
        if (tam < 4) return tam;
        int paso = tam < 48 ? 4 : tam < 96 ? 8 : 16;
        return (tam + paso / 2) / paso * paso;
    }

    /// <summary>Light letters need a shadow, dark ones stand on cream.</summary>
    public static bool EsClaro(Color col) => 0.4f * col.R + 0.5f * col.G + 0.1f * col.B >= 0.45f;

    static void Dimensionar(Rect r, string txt, TextStyle st, int tam) =>
        st.Size = TamFuente(UiPack.TamQueEntra(txt, st, Fz(tam), r.Width));

    public float AnchoTexto(string txt, int tam)
    {
        if (string.IsNullOrEmpty(txt)) return 0f;
        stMedio.Size = TamFuente(Fz(tam));
        return Gui.Measure(txt, stMedio);
    }

    /// <summary>A label leaves air in its box. This is the box in which it may fill the whole of a measured place.</summary>
    static Rect Holgado(Rect r) => Rect.Around(r.Center, (r.Width + 2f) / UiPack.AIRE, r.Height);
    static Rect HolgadoADerecha(Rect r) => Holgado(r) with { X = r.Right - Holgado(r).Width };

    /// <summary>Length of a text for plates that are made by it, in Latin letters: a Chinese sign is as wide as nearly two.</summary>
    static float Letras(string txt)
    {
        float n = 0f;
        foreach (char c in txt) n += c >= PRIMER_SIGNO_ANCHO ? 1.7f : 1f;
        return n;
    }

    /// <summary>
    /// Broken at the blank nearest to the middle, but not at the one that French puts before a sign; or rather at what joins its
    /// parts, if it has any.
    /// </summary>
    static string EnDosRenglones(string txt, string junta = " ")
    {
        int medio = (txt.Length - junta.Length + 1) / 2, corte = -1;
        for (int i = txt.IndexOf(junta, StringComparison.Ordinal); i >= 0; i = txt.IndexOf(junta, i + 1, StringComparison.Ordinal))
        {
            int sigue = i + junta.Length;
            bool puede = sigue < txt.Length && txt[sigue] is not ('!' or '?' or ':');
            if (puede && (corte < 0 || Math.Abs(i - medio) < Math.Abs(corte - medio))) corte = i;
        }
        if (corte < 0) return junta == " " ? txt : EnDosRenglones(txt);
        return txt[..corte] + junta.TrimEnd() + "\n" + txt[(corte + junta.Length)..];
    }

    // ── one label each ──────────────────────────────────────────────────────
    /// <summary>The shadow fades with the letters, or a pulse would turn them dark.</summary>
    public void Sombra(Rect r, string txt, TextStyle st, Color col, int tam) => SombraA(r, txt, st, col.WithAlpha(1f), tam, col.A);

    public void SombraA(Rect r, string txt, TextStyle st, Color col, int tam, float alfa)
    {
        Dimensionar(r, txt, st, tam);
        if (EsClaro(col)) Gui.Label(r.Moved(1f, 1f), txt, st, SOMBRA_TEXTO.WithAlpha(SOMBRA_TEXTO.A * alfa));
        Gui.Label(r, txt, st, col.WithAlpha(col.A * alfa));
    }

    public void TextoPlano(Rect r, string txt, TextStyle st, Color col, int tam)
    {
        Dimensionar(r, txt, st, tam);
        Gui.Label(r, txt, st, col);
    }

    /// <summary>A line without a plate under it: a thin shadow would be lost over the town.</summary>
    void Suelto(Rect r, string txt, TextStyle st, Color col, int tam) => Contorno(r, txt, st, col, UiPack.TealOscuro.WithAlpha(0.9f * col.A), tam);

    /// <summary>Large letters that stand on their own over the picture, as thick as a toy.</summary>
    public void Contorno(Rect r, string txt, TextStyle st, Color col, Color borde, int tam)
    {
        Dimensionar(r, txt, st, tam);
        float ancho = MathF.Max(3f, 0.07f * st.Size);
        Gui.LabelEdge(r.Moved(0f, 0.05f * st.Size), txt, st, borde, ancho);
        Gui.LabelEdge(r, txt, st, borde, ancho);
        Gui.Label(r, txt, st, Color.Lerp(col, Color.White, 0.45f).WithAlpha(col.A), Color.Lerp(col, borde, 0.1f).WithAlpha(col.A));
    }

    /// <summary>A line that swells a little, so many radians a second. The picture swells, not the letter size: that would jump.</summary>
    void Latiendo(Rect r, string txt, Color col, int tam, float cuanto, float ritmo)
    {
        float k = 1f + cuanto * Calc.Sin(ritmo * Clock.Now);
        using var latido = Latido(r, k);
        TextoPlano(r, txt, stMedio, col, tam);
    }

    void ContornoEscalado(Rect r, string txt, Color col, Color borde, int tam, float k)
    {
        using var escalado = Latido(r, k);
        Contorno(r, txt, stGrande, col, borde, tam);
    }
}

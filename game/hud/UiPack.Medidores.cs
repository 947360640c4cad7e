/*
 * Draws read-outs: progress and strength bars, a count badge, keyboard keys and the storm's
 * ability plates. The methods are given the value, the rectangle and usually an opacity, and layer
 * plain shapes from back to front, so the order of the calls is the order of the layers.
 * HabilidadCartoon builds on the others: it splits its label with Partir, keeps the result in
 * habilidades, and puts an icon, a name and a Llave on one cream plate. Text goes through the
 * shared style stTxt, whose size is set right before use.
 */
namespace Kuvra;

// What shows a number or a state: bars, badges, keys, skills.
public static partial class UiPack
{
    /// <summary>Progress towards a goal.</summary>
    public static void Barra(Rect r, float frac, Color fill, float alfa)
    {
        // The fraction is held to 0 to 1, so an overfull value cannot run out of the groove. The
        // fill's own opacity counts as well as alfa.
        float f = Calc.Clamp01(frac), a = fill.A * alfa;
        if (Plano)
        {
            CapsulaTeal(r, alfa);
            // The margin is 18 % of the height, 5 at most. A bar of 200 by 40 at one half gives a
            // fill of 95 by 30.
            float m = MathF.Min(0.18f * r.Height, 5f), fw = (r.Width - 2f * m) * f, fh = r.Height - 2f * m;
            if (fw <= 0f || fh <= 0f) return;
            RectR(new(r.X + m, r.Y + m, fw, fh), fill.WithAlpha(a), fh * 0.5f);
            // The gloss is 0.6 fh shorter than the fill, so it is left out until the fill is more
            // than 2 units longer than that: above 20 for fh = 30.
            if (fw > 0.6f * fh + 2f)
                RectR(new(r.X + m + 0.3f * fh, r.Y + m + 2f, fw - 0.6f * fh, 0.36f * fh), Color.White.WithAlpha(0.28f * a), 0.18f * fh);
        }
        else
        {
            // The groove follows the skin, but the fill is made of plain shapes in each of them.
            Ranura(r, alfa);
            float d = 0.13f * r.Height, fw = (r.Width - 2f * d) * f, fh = r.Height - 2f * d;
            if (fw <= 0f) return;
            RectR(new(r.X + d, r.Y + d, fw, fh), fill.WithAlpha(a), fh * 0.5f);
            RectR(new(r.X + d, r.Y + d, fw, 0.4f * fh), Color.White.WithAlpha(0.22f * a), 0.3f * fh);
        }
    }

    /// <summary>Strength: a dark groove with a golden rim.</summary>
    public static void BarraTeal(Rect r, float frac, Color fill, float alfa)
    {
        float radio = r.Height * 0.5f;
        SombraPieza(r, radio, alfa);
        RectR(r, OroOscuro.WithAlpha(alfa), radio);
        RectR(r.Inset(2.5f), TealOscuro.WithAlpha(alfa), MathF.Max(radio - 2.5f, 0f));
        float fw = (r.Width - 11f) * Calc.Clamp01(frac), fh = r.Height - 11f, a = fill.A * alfa;
        // A fill narrower than half its height is not drawn, as it would be a sliver between the
        // round ends. At height 31, fh is 20 and the fill starts to show above 10 units.
        if (fw <= fh * 0.5f) return;
        RectR(new(r.X + 5.5f, r.Y + 5.5f, fw, fh), fill.WithAlpha(a), fh * 0.5f);
        RectR(new(r.X + 5.5f + 0.3f * fh, r.Y + 7.5f, MathF.Max(fw - 0.6f * fh, 0f), 0.36f * fh), Color.White.WithAlpha(0.28f * a), 0.25f * fh);
    }

    /// <summary>
    /// The empty groove alone, for a caller that draws its own fill.
    /// </summary>
    public static void MarcoBarra(Rect r, float alfa) => Ranura(r, alfa);

    /// <summary>A red count on the corner of something.</summary>
    public static void Badge(Rect r, string txt, float alfa)
    {
        // Made square first, so that a radius of half the width gives a circle.
        r = Cuadrado(r);
        float d = r.Width, radio = d * 0.5f;
        RectR(r.Moved(0f, 3f), SombraUi.Con(alfa), radio);
        RectR(r, new(0.72f, 0.16f, 0.18f, alfa), radio);
        RectR(r.Inset(2f), RojoBadge.WithAlpha(alfa), radio - 2f);
        RectR(new(r.X + 0.25f * d, r.Y + 4f, 0.5f * d, 0.3f * d), Color.White.WithAlpha(0.22f * alfa), 0.2f * d);
        TextoCol(r.Moved(0f, -1f), txt, Calc.Round(0.58f * d), Color.White.WithAlpha(alfa));
    }

    /// <summary>A key of the keyboard: yellow beside the action that it starts, cream under a slot.</summary>
    public static void Llave(Rect r, string txt, bool amarilla, float alfa)
    {
        float h = r.Height, radio = MathF.Min(0.32f * h, 14f);
        Gui.Soft(r.Moved(0f, 5f), SombraUi.Con(0.9f * alfa), 3f, radio);
        RectR(r.Moved(0f, 4f), SombraUi.Con(alfa), radio);
        RectR(r, OroOscuro.WithAlpha(alfa), radio);
        if (amarilla)
        {
            // The golden piece below stays visible as a 3 unit edge, which gives the key its
            // thickness. The cream key shows 2 units at the sides and 4 below.
            RectR(r with { Height = h - 3f }, Amarillo.WithAlpha(alfa), radio);
            RectR(new(r.X + 0.5f * radio, r.Y + 2f, r.Width - radio, 0.34f * h), Color.White.WithAlpha(0.32f * alfa), 0.6f * radio);
        }
        else
        {
            RectR(new(r.X + 2f, r.Y + 2f, r.Width - 4f, h - 6f), Crema.WithAlpha(alfa), MathF.Max(radio - 2f, 0f));
            RectR(new(r.X + 4f, r.Y + 4f, r.Width - 8f, 0.4f * (h - 8f)), Color.White.WithAlpha(0.45f * alfa), MathF.Max(radio - 4f, 0f));
        }
        // The style is shared, so the size must be set before the label is drawn. It starts from
        // half the key's height and is fitted to the width less 12 units.
        stTxt.Size = TamFuente(TamQueEntra(txt, stTxt, Calc.Round(0.5f * h), r.Width - 12f));
        Gui.Label(r.Moved(0f, -2f), txt, stTxt, Ciruela.WithAlpha(alfa));
    }

    /// <summary>
    /// Split labels by their full text, so a repaint does not cut the same strings again.
    /// </summary>
    static readonly Dictionary<string, (string accion, string tecla)> habilidades = [];

    /// <summary>What the storm can do, the key that does it, and how far it has recovered.</summary>
    /// <param name="label">"SPACE = QUAKE" or "BURST [SHIFT]".</param>
    public static void HabilidadCartoon(Rect r, string label, float carga, int icono, Color? acento = null)
    {
        if (!Gui.Repainting) return;
        if (!habilidades.TryGetValue(label, out var dice)) habilidades[label] = dice = Partir(label);
        var (nombre, tecla) = dice;
        float h = r.Height;
        PlacaCrema(r, 1f, SEGUN_ALTO);
        // Slightly below 1, so that a charge summed from small steps still counts as full.
        bool lista = carga >= 0.999f;
        IconoCartoonTinte(new(r.X + 0.18f * h, r.Y + 0.04f * h, 0.92f * h, 0.92f * h), icono, lista ? Color.White : new(0.85f, 0.85f, 0.85f, 0.45f));

        // The key grows with its text but is at least 1.5 h wide. For h = 40, "SHIFT" takes 20 + 5
        // × 13.6 = 88 units, while a single letter takes 60.
        float anchoLlave = MathF.Max(0.5f * h + 0.34f * h * tecla.Length, 1.5f * h), xLlave = r.Right - anchoLlave - 0.18f * h;
        Llave(new(xLlave, r.Y + 0.17f * h, anchoLlave, 0.66f * h), tecla, amarilla: true, 1f);
        float x = r.X + 1.1f * h + 6f;
        // The name gets what lies between icon and key, never less than 10 units, so the width
        // cannot turn negative.
        Etiqueta(new(x, r.Y + 4f, MathF.Max(xLlave - 8f - x, 10f), h - 8f), nombre, Calc.Round(0.44f * h), Ciruela);

        if (lista) return;
        // The recovery line appears only while charging; a full ability returns before it.
        var linea = new Rect(r.X + 0.45f * h, r.Bottom - 8f, r.Width - 0.9f * h, 3f);
        RectR(linea, Teal.WithAlpha(0.16f), 1.5f);
        RectR(linea with { Width = linea.Width * Calc.Clamp01(carga) }, acento ?? Cyan, 1.5f);
    }

    /// <summary>The action and its key, which stands on a cap of its own.</summary>
    static (string, string) Partir(string label)
    {
        // "SPACE = QUAKE" gives ("QUAKE", "SPACE") and "BURST [SHIFT]" gives ("BURST", "SHIFT").
        // An equals sign wins over a bracket; a label with neither is all action and has an empty
        // key.
        int igual = label.IndexOf('='), corchete = label.IndexOf('[');
        return igual >= 0 ? (label[(igual + 1)..].Trim(), label[..igual].Trim())
            : corchete >= 0 ? (label[..corchete].Trim(), label[corchete..].Trim('[', ']'))
            : (label, "");
    }
}

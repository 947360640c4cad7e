/*
 * Draws the surfaces under other content: cards, lids, capsules, plates, discs, ribbons and slots.
 * Most are stacks of filled shapes, shadow first and each lighter layer inset into the last, with
 * the radius reduced by the same inset so that the rims keep an even width. Panel, PanelCrema,
 * CintaLibre, Ranura and Casilla choose by skin: Plano wins and uses the shapes from here, then
 * VOXEL, then a texture. When that texture is missing nothing is drawn.
 */
namespace Kuvra;

// What other things lie on: cards, lids, capsules, plates, discs.
public static partial class UiPack
{
    /// <summary>
    /// Corner sizes measured in the textures themselves. Dib9 scales them to the piece, so they
    /// change only together with the pictures.
    /// </summary>
    const float B_PANEL = 48f, B_PASTILLA = 84f, B_RANURA = 46f, B_CASILLA = 124f, B_BOTON = 56f;   // texels

    /// <summary>In place of a radius: what suits the height. A plate becomes a pill.</summary>
    public const float SEGUN_ALTO = -1f;

    // ── cards and lids ──────────────────────────────────────────────────────
    public static void TarjetaEnergia(Rect r, float alfa)
    {
        // The shadow goes first and takes the card's own corner radius, or it would show at the
        // corners.
        SombraPieza(r, RadioCrema(r), alfa);
        CartaCrema(r, Color.White.WithAlpha(alfa));
    }

    /// <summary>
    /// A lid in two layers and a light. With soloArriba the lower corners stay square, for a lid
    /// that continues into what lies below.
    /// </summary>
    public static void CabeceraTeal(Rect r, float alfa, float radio, bool soloArriba)
    {
        // A negative radius, such as SEGUN_ALTO, means 34 % of the height, 22 at most: 17 for a
        // height of 50, and 22 from about 65 on.
        if (radio < 0f) radio = MathF.Min(0.34f * r.Height, 22f);
        float labio = MathF.Min(0.12f * r.Height, 6f);
        void Capa(Rect parte, Color col)
        {
            if (soloArriba) RectRArriba(parte, col.WithAlpha(alfa), radio);
            else RectR(parte, col.WithAlpha(alfa), radio);
        }

        // The dark lip is the lid itself, seen below its lighter face: it follows the round corners.
        Capa(r, Color.Lerp(Teal, TealOscuro, 0.75f));
        // The face is shorter by the lip, so 4.8 units of the darker layer remain visible below a
        // lid 40 high.
        Capa(r with { Height = r.Height - labio }, Teal);
        Brillo(new(r.X + 0.6f * radio, r.Y + 3f, r.Width - 1.2f * radio, 0.42f * r.Height), 0.13f * alfa, 0.7f * radio);
    }

    /// <summary>
    /// Draws the same teal lid, rounded on all corners.
    /// </summary>
    public static void CabeceraCiruela(Rect r, float alfa, float radio) => CabeceraTeal(r, alfa, radio, soloArriba: false);

    /// <summary>
    /// Only the dark plate takes its radius from the height; the light one has the card's corners.
    /// </summary>
    public static void PlacaEnergia(Rect r, bool clara, float alfa)
    {
        if (clara) TarjetaEnergia(r, alfa);
        else CabeceraCiruela(r, alfa, SEGUN_ALTO);
    }

    /// <summary>The cream card for a light colour, the teal strip for a dark one.</summary>
    public static void Superficie(Rect r, Color color, float alfa) =>
        PlacaEnergia(r, 0.299f * color.R + 0.587f * color.G + 0.114f * color.B > 0.55f, alfa * color.A);

    /// <summary>A card under a lid. The caller writes the title into the lid's first <paramref name="hCab"/> units.</summary>
    public static void TarjetaConCabecera(Rect rTotal, float hCab, out Rect rCab, out Rect rCuerpo, float alfa)
    {
        const float TAPADO = 14f, CONTORNO = 2.5f;   // the card hides the lid's lower corners
        // Lid and body overlap by 14 units. With hCab = 40 in a total height of 200 the lid is 54
        // high, and the body starts at 40 and is 160 high.
        rCab = new(rTotal.X, rTotal.Y, rTotal.Width, hCab + TAPADO);
        rCuerpo = new(rTotal.X, rTotal.Y + hCab, rTotal.Width, rTotal.Height - hCab);
        SombraPieza(rTotal, 20f, alfa);
        // Worked out here and not left to CabeceraTeal, because the outline needs the same radius
        // plus its own width.
        float radio = MathF.Min(0.34f * rCab.Height, 22f);
        // The outline starts 2.5 units above the lid and ends half a unit above its lower edge, so
        // it shows at the top and sides but not below.
        RectR(rCab.Inset(-CONTORNO) with { Height = rCab.Height + 2f }, TealOscuro.WithAlpha(alfa), radio + CONTORNO);
        CabeceraTeal(rCab, alfa, radio, soloArriba: false);
        // This must follow the lid, since it covers the lid's lower part. The seam comes last and
        // hides the line where they meet.
        CartaCrema(rCuerpo, Color.White.WithAlpha(alfa));
        CosturaDorada(rCuerpo.X, rCuerpo.Y, rCuerpo.Width, alfa);
    }

    /// <summary>
    /// Two units thick and centred on y, with 4 units left free at each end for the round corners.
    /// </summary>
    static void CosturaDorada(float x, float y, float w, float alfa) => RectR(new(x + 4f, y - 1f, w - 8f, 2f), Oro.WithAlpha(0.9f * alfa), 1f);

    // ── capsules and plates ─────────────────────────────────────────────────
    public static void CapsulaTeal(Rect r, float alfa)
    {
        // Half the height makes the ends full half circles. The inner radius is held at 0 or more
        // for very low pieces.
        float radio = r.Height * 0.5f;
        Gui.Soft(new(r.X + 1f, r.Y + 5f, r.Width - 2f, r.Height), SombraUi.Con(1.1f * alfa), 4f, radio);
        RectR(r, TealOscuro.WithAlpha(alfa), radio);
        RectR(r.Inset(2f), Teal.WithAlpha(alfa), MathF.Max(radio - 2f, 0f));
        Brillo(new(r.X + 0.8f * radio, r.Y + 3f, r.Width - 1.6f * radio, 0.36f * r.Height), 0.16f * alfa, 0.6f * radio);
    }

    /// <summary>
    /// Draws the same teal capsule.
    /// </summary>
    public static void CapsulaCiruela(Rect r, float alfa) => CapsulaTeal(r, alfa);

    /// <summary>
    /// Three nested shapes: a dark gold edge, a gold band and the cream face, each 2.5 units
    /// further in.
    /// </summary>
    public static void PlacaCrema(Rect r, float alfa, float radio)
    {
        // SEGUN_ALTO arrives here as a negative number and becomes half the height, which makes a
        // pill.
        if (radio < 0f) radio = r.Height * 0.5f;
        SombraPieza(r, radio, alfa);
        RectR(r, OroOscuro.WithAlpha(alfa), radio);
        RectR(r.Inset(2.5f), Oro.WithAlpha(alfa), MathF.Max(radio - 2.5f, 0f));
        RectR(r.Inset(5f), Crema.WithAlpha(alfa), MathF.Max(radio - 5f, 0f));
        // Height of the cream face. The gloss is moved in by 0.3 of it at both ends to stay clear
        // of the round corners: for r.Height = 50, hi is 40 and the gloss starts 17 units in.
        float hi = r.Height - 10f;
        var brillo = new Rect(r.X + 5f + 0.3f * hi, r.Y + 7f, r.Width - 10f - 0.6f * hi, 0.38f * hi);
        RectR(brillo, Color.White.WithAlpha(0.45f * alfa), MathF.Max(radio - 6f, 0f));
    }

    /// <summary>
    /// Built like PlacaCrema but with one rim instead of two, so its face begins 2.5 units in.
    /// </summary>
    public static void PlacaAlerta(Rect r, float alfa, float radio)
    {
        if (radio < 0f) radio = r.Height * 0.5f;
        SombraPieza(r, radio, alfa);
        RectR(r, new(0.7f, 0.2f, 0.18f, alfa), radio);
        RectR(r.Inset(2.5f), Coral.WithAlpha(alfa), MathF.Max(radio - 2.5f, 0f));
        float hi = r.Height - 5f;
        var brillo = new Rect(r.X + 2.5f + 0.3f * hi, r.Y + 4.5f, r.Width - 5f - 0.6f * hi, 0.36f * hi);
        RectR(brillo, Color.White.WithAlpha(0.18f * alfa), MathF.Max(radio - 4f, 0f));
    }

    /// <summary>A plate that tells something, with or without an icon of the atlas.</summary>
    /// <param name="tam">Smallest size to ask for; a high plate asks for more.</param>
    /// <param name="padDer">Room kept free on the right of a plate without an icon.</param>
    public static void PlacaTexto(Rect r, string txt, int tam, bool coral, int icono, float alfa = 1f, Color? colTxt = null, float padDer = 0f)
    {
        if (coral) PlacaAlerta(r, alfa, SEGUN_ALTO);
        else PlacaCrema(r, alfa, SEGUN_ALTO);

        // For a plate of 200 by 40 without an icon, the text starts 14 units in and is 172 wide,
        // less padDer.
        float h = r.Height, x = r.X + 0.35f * h, ancho = r.Width - 0.7f * h - padDer;
        if (icono >= 0)
        {
            // The icon is 15 % higher than the plate and sticks out evenly above and below.
            float s = 1.15f * h;
            IconoCartoon(new(r.X + 0.12f * h, r.Y + h * 0.5f - s * 0.5f, s, s), icono, alfa);
            x = r.X + 0.12f * h + s + 6f;
            // Beside an icon the width is measured again from the new start to the right margin:
            // 129.2 in the same plate of 200 by 40. padDer plays no part here.
            ancho = r.Right - 0.35f * h - x;
        }
        // A given colour wins over the plate's default, and its own opacity is multiplied by alfa.
        Color tinta = colTxt ?? (coral ? Color.White : Ciruela);
        Etiqueta(new(x, r.Y - 1f, ancho, h), txt, Math.Max(tam, Calc.Round(0.46f * h)), tinta.Con(alfa));
    }

    // ── discs ───────────────────────────────────────────────────────────────
    static Rect Cuadrado(Rect r) => Rect.Around(r.Center, MathF.Min(r.Width, r.Height), MathF.Min(r.Width, r.Height));

    /// <summary>
    /// A disc of 100 units has radii of 50, 47 and 40: dark edge, cream ring and navy middle.
    /// </summary>
    public static void DiscoEnergia(Rect r, float alfa)
    {
        r = Cuadrado(r);
        float radio = r.Width * 0.5f;
        SombraPieza(r, radio, alfa);
        RectR(r, OroOscuro.WithAlpha(alfa), radio);
        RectR(r.Inset(3f), Crema.WithAlpha(alfa), radio - 3f);
        RectR(r.Inset(10f), NavyMapa.WithAlpha(alfa), radio - 10f);
    }

    /// <summary>
    /// Rings at the same insets as DiscoEnergia, but as outlines, so whatever was drawn in the
    /// middle stays visible.
    /// </summary>
    public static void AroMapa(Rect r, float alfa)
    {
        r = Cuadrado(r);
        float radio = r.Width * 0.5f;
        BordeR(r, OroOscuro.WithAlpha(alfa), 3f, radio);
        BordeR(r.Inset(3f), Crema.WithAlpha(alfa), 7f, radio - 3f);
        BordeR(r.Inset(10f), OroOscuro.WithAlpha(0.6f * alfa), 1.5f, radio - 10f);
    }

    // ── pieces that another skin may bring as textures ──────────────────────
    static readonly Color SOMBRA_TEXTURA = new(0.05f, 0.03f, 0.12f);

    static void PanelDeTextura(Rect r, Color tinte)
    {
        // Leaves before the shadow is drawn, so a missing texture does not leave a shadow without
        // a panel.
        if (T("panel") is not { } t) return;
        RectR(r.Moved(6f, 6f), SOMBRA_TEXTURA.WithAlpha(0.35f * tinte.A), 10f);
        Dib9Tinte(t, r, B_PANEL, tinte);
    }

    public static void Panel(Rect r, float alfa)
    {
        if (Plano) TarjetaEnergia(r, alfa);
        else if (VOXEL) PanelVoxel(r, alfa, new(0.13f, 0.26f, 0.33f), new(0.09f, 0.16f, 0.23f));
        else PanelDeTextura(r, COL_PANEL.WithAlpha(alfa));
    }

    /// <summary>
    /// Looks the same as Panel in each skin.
    /// </summary>
    public static void PanelLengueta(Rect r, float alfa) => Panel(r, alfa);

    public static void PanelCrema(Rect r, float alfa)
    {
        // This colour has a brightness of about 0.95, well over the 0.55 that Superficie asks for,
        // so it becomes the cream card.
        if (Plano) Superficie(r, new(0.96f, 0.95f, 0.91f), alfa);
        else if (VOXEL) PanelVoxel(r, alfa, new(1f, 0.98f, 0.93f), new(0.93f, 0.89f, 0.79f));
        else PanelDeTextura(r, Color.White.WithAlpha(alfa));
    }

    /// <summary>The band across the head of a panel.</summary>
    public static void Cinta(Rect rPanel, float alto, float saliente, float marco, Tono tono)
    {
        if (Plano)
        {
            // In the flat skin the band starts at the panel's top edge and takes in the frame,
            // with round corners only above. saliente and tono count only for the loose ribbon,
            // which is wider than the panel by saliente on both sides.
            CabeceraTeal(rPanel with { Height = alto + marco }, 1f, SEGUN_ALTO, soloArriba: true);
            CosturaDorada(rPanel.X, rPanel.Y + alto + marco, rPanel.Width, 1f);
        }
        else CintaLibre(new(rPanel.X - saliente, rPanel.Y + marco, rPanel.Width + 2f * saliente, alto), 1f, tono);
    }

    public static void CintaLibre(Rect r, float alfa, Tono tono)
    {
        if (Plano) CabeceraTeal(r, alfa, SEGUN_ALTO, soloArriba: false);
        else if (VOXEL) CintaVoxel(r, tono);
        else if (TexCinta(tono, out float borde) is { } t) Dib9(t, r, borde, alfa);
    }

    /// <summary>
    /// Coral prefers its own ribbon picture; everything else, or coral without that picture, takes
    /// the button texture.
    /// </summary>
    static Texture? TexCinta(Tono tono, out float borde)
    {
        borde = B_PASTILLA;
        // TexBoton writes borde again, so the border always belongs to the texture that is
        // returned.
        return tono == Tono.Coral && T("pastilla_naranja") is { } t ? t : TexBoton(tono, out borde);
    }

    /// <summary>
    /// Barra and MarcoBarra rely on this for their groove. Barra paints its fill on top even if no
    /// texture was found.
    /// </summary>
    public static void Ranura(Rect r, float alfa)
    {
        if (Plano) CapsulaTeal(r, alfa);
        else if (VOXEL) RanuraVoxel(r, alfa);
        else if (T("ranura") is { } t) Dib9(t, r, B_RANURA, alfa);
    }

    /// <summary>
    /// A slot: the card in the flat skin, otherwise a cream voxel panel or the slot texture.
    /// </summary>
    public static void Casilla(Rect r, float alfa)
    {
        if (Plano) TarjetaEnergia(r, alfa);
        else if (VOXEL) PanelVoxel(r, alfa, new(1f, 0.98f, 0.93f), new(0.9f, 0.86f, 0.75f));
        else if (T("casilla") is { } t) Dib9(t, r, B_CASILLA, alfa);
    }
}

namespace Kuvra;

// The few shapes, cards, chips and pulses that every screen uses.
public partial class HudKuvra
{
    public static void RectR(Rect r, Color col, float radio) => Gui.Fill(r, col, radio);
    public static void RectRTop(Rect r, Color col, float radio) => Gui.Fill(r, col, new Vector4(radio, radio, 0f, 0f));
    public static void BordeR(Rect r, Color col, float grosor, float radio) => Gui.Outline(r, col, grosor, radio);

    public static void HaloDorado(Rect r, float alfa, float inflado)
    {
        float radio = MathF.Min(0.28f * r.Height, 22f) + inflado;
        BordeR(r.Inset(-inflado), new(1f, 0.85f, 0.3f, alfa), 4f, radio);
        BordeR(r.Inset(-inflado - 3f), new(1f, 0.93f, 0.55f, 0.45f * alfa), 3f, radio + 3f);
    }

    /// <summary>A star stands by its points, not by the middle of its picture.</summary>
    public void EstrellaCentrada(float cx, float cy, float lado, bool llena) =>
        UiPack.Estrella(new(cx - 0.529f * lado, cy - 0.524f * lado, lado, lado), llena, 1f);

    /// <summary>Reaches a little beyond the window: a new screen slides in from below.</summary>
    public void Velo(float a) => RectR(ventana.Inset(-DESDE), new(0.1f, 0.05f, 0.2f, 0.4f * a), 0f);

    /// <summary>Darkens towards the lower edge, so that light buttons stand out there.</summary>
    public void FranjaAbajo(float desdeY, float hasta, float alfaMax)
    {
        const int FRANJAS = 22;
        Color Tinta(float k) => new(0.05f, 0.04f, 0.12f, alfaMax * k * k);
        float y = EnPixel(desdeY);
        for (int i = 1; i <= FRANJAS; i++)
        {
            // Strips that overlap, or leave a gap, would show as lines.
            float pie = EnPixel(Calc.Lerp(desdeY, hasta, i / (float)FRANJAS));
            Gui.Fill(new(ventana.X, y, ventana.Width, pie - y), Tinta((i - 1f) / FRANJAS), Tinta(i / (float)FRANJAS), 0f);
            y = pie;
        }
    }

    /// <summary>The nearest edge between two pixels of the canvas.</summary>
    float EnPixel(float y) => MathF.Round(y * escala) / escala;

    // ── cards and chips ─────────────────────────────────────────────────────
    /// <summary>A card with its title in the lid. Returns the body.</summary>
    public Rect TarjetaTitulo(Rect r, float hCab, string titulo, int tam, float alfa)
    {
        UiPack.TarjetaConCabecera(r, hCab, out _, out Rect cuerpo, alfa);
        var linea = new Rect(r.X + 0.24f * hCab, r.Y, r.Width - 0.48f * hCab, hCab);
        int pedido = Math.Max(tam, Calc.Round(0.66f * hCab));
        TextoPlano(linea, titulo, stMedio, UiPack.Crema.WithAlpha(alfa), UiPack.TamQueEntra(titulo, stMedio, pedido, linea.Width));
        return cuerpo;
    }

    /// <summary>A card whose lid carries an icon, larger than the lid, and a title. Returns the lid's strip.</summary>
    public Rect TarjetaPopup(Rect rPanel, float hCab, string titulo, int icono, int tam, string? idIcono, float alfa, Color colTxt)
    {
        UiPack.TarjetaConCabecera(rPanel, hCab, out _, out _, alfa);
        var cabecera = new Rect(rPanel.X, rPanel.Y, rPanel.Width, hCab);
        float margen = 40f;
        if (icono >= 0)
        {
            margen = 1.04f * hCab + 12f;
            float b = 1.35f * hCab;
            if (idIcono == null) UiPack.IconoCabecera(cabecera, icono, alfa);
            else
            {
                using var pieza = AjusteHud.Pieza(idIcono, Disco(new(rPanel.X + 0.28f * b, cabecera.Center.Y), 0.64f * b));
                UiPack.IconoCabecera(cabecera, icono, alfa);
            }
        }
        var linea = new Rect(rPanel.X + margen, rPanel.Y, rPanel.Width - 2f * margen, hCab);
        int pedido = Math.Max(tam, Calc.Round(0.58f * hCab));
        SombraA(linea, titulo, stGrande, colTxt, UiPack.TamQueEntra(titulo, stGrande, pedido, linea.Width), alfa);
        return cabecera;
    }

    /// <summary>A card with a title in its lid, in the colours of its element.</summary>
    void TarjetaDeJuego(string id, Rect r, float tapa, string titulo)
    {
        if (EstiloHud.FondoVisible(id)) UiPack.TarjetaConCabecera(r, tapa, out _, out _, 1f);
        TextoPlano(r with { Height = tapa }, titulo, stMedio, EstiloHud.Texto(id, UiPack.Crema), Calc.Round(0.66f * tapa));
    }

    /// <summary>A star and a text, centred as one.</summary>
    public void ChipEstrella(Rect r, string txt, Color colTxt, int tam)
    {
        float estrella = 1.15f * r.Height * 0.732f, hueco = 0.2f * r.Height;
        float texto = MathF.Min(AnchoTexto(txt, tam), MathF.Max(16f, r.Width - estrella - hueco - 0.3f * r.Height));
        float x = r.X + r.Width * 0.5f - (estrella + hueco + texto) * 0.5f;
        EstrellaCentrada(x + estrella * 0.5f, r.Y + r.Height * 0.5f, 1.15f * r.Height, llena: true);
        Sombra(new(x + estrella + hueco + texto * 0.5f - 0.6f * texto, r.Y - 1f, 1.2f * texto, r.Height), txt, stMedio, colTxt, tam);
    }

    // ── pulses ──────────────────────────────────────────────────────────────
    static float Ahora => Clock.Now;     // stands still in a pause, as all pulses do

    /// <summary>Round the colour circle in 1.25 seconds.</summary>
    static Color Arcoiris(float saturacion) => Color.FromHsv(Calc.Repeat(0.8f * Ahora, 1f), saturacion, 1f);

    /// <summary>A piece that beats swells about its middle; its place stays.</summary>
    static Tramo Latido(Rect r, float escala) => Lienzo.Con(Gui.ScaleAbout(r.Center, escala, escala));

    // ── pieces of the kit under the names that the screens use ──────────────
    public static void RanuraCandy(Rect r, float alfa) => UiPack.Ranura(r, alfa);
    public static void BarraCandy(Rect r, float frac, Color fill, float radio, float alfa) => UiPack.Barra(r, frac, fill, alfa);
    public bool BotonCandy(Rect r, string txt, Color col, int tam) => UiPack.Boton(r, txt, tam, UiPack.Tono.Celeste);
    public static void PanelCandy(Rect r, Color cuerpo, float radio, float alfa) => UiPack.Superficie(r, cuerpo, alfa);
    public static void BandaCandy(Rect rPanel, float alto, Color acento, float saliente, float marco) =>
        UiPack.Cinta(rPanel, alto, saliente, marco, UiPack.Tono.Coral);
}

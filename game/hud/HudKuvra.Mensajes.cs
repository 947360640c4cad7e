namespace Kuvra;

// Messages that come and go: combo, announcements, ailments and the alert.
public partial class HudKuvra
{
    static readonly string[] CLAVE_ALERTA = ["hud.alerta.1", "hud.alerta.2", "hud.alerta.3", "hud.alerta.4", "hud.alerta.5"];

    static class Aviso
    {
        public static readonly Medida
            //                 upright  phone  desktop
            ComboY       = new(214f,    221f,  200f),    // its middle; upright below the strength bar, as the alert
            AlertaY      = new(70f,     222f,  190f),
            AlertaAlto   = new(54f,     60f,   52f),
            TagAlto      = new(46f,     48f,   34f),
            TagPaso      = new(54f,     56f,   42f),
            TagMax       = new(330f,    296f,  400f),
            AnuncioY     = new(0.695f,  0.846f, 0.846f), // share of the canvas above its middle
            UrgenteY     = new(0.7f,    0.775f, 0.775f),
            AnuncioAncho = new(0.84f,   0.56f,  0.56f);  // share of the canvas, at most

        public static readonly Talla
            LetraCombo   = new(40,      54,    40),
            LetraAlerta  = new(28,      34,    26),
            LetraTag     = new(26,      28,    18),
            LetraAnuncio = new(38,      42,    34),
            LetraUrgente = new(56,      60,    48);
    }

    TextoHecho comboTxt, mojadoTxt, disfrazTxt, anuncioTxt;
    TextoHecho anuncioPuesto;            // tells a new one from the one that has a place

    // ── combo ───────────────────────────────────────────────────────────────
    void UbicarCombo(KuvraMain m)
    {
        if (m.multiplicador < 2) return;
        if (comboTxt.Viejo(m.multiplicador)) comboTxt.Txt = Idioma.F("hud.combo", m.multiplicador);
        float ancho = AnchoTexto(comboTxt.Txt, Aviso.LetraCombo), alto = Aviso.LetraCombo + 8f;
        en.combo = tablero.Acomodar(new Lugar("combo", new(Izquierda, BajoLaPila + Aviso.ComboY - 0.5f * alto, ancho, alto)), enAntes.combo);
    }

    void DibujarCombo(KuvraMain m)
    {
        if (!en.combo.Hay) return;
        using var _ = en.combo.Abrir();
        Color col = EstiloHud.Texto("combo", new(1f, MathF.Min(0.55f + 0.05f * m.multiplicador, 1f), 0.25f));   // orange turns yellow
        using (Latido(en.combo.caja, 1f + 0.06f * Calc.Sin(10f * Ahora)))
            Suelto(Holgado(en.combo.caja), comboTxt.Txt, stMedio, col, Aviso.LetraCombo);
    }

    // ── announcements ───────────────────────────────────────────────────────
    static int LetraDelAnuncio(KuvraMain m) => m.anuncioPrio ? Aviso.LetraUrgente : Aviso.LetraAnuncio;

    /// <summary>Its row between the controls. What comes and goes does not count, or the words would keep breaking anew.</summary>
    Rect CarrilDelAnuncio(KuvraMain m)
    {
        float alto = 1.3f * LetraDelAnuncio(m), y = altoV * (m.anuncioPrio ? Aviso.UrgenteY : Aviso.AnuncioY) - 0.5f * alto;
        Rect libre = esVertical ? ventana : tablero.Hueco(anchoV * 0.5f, y, alto).Inset(Tablero.AIRE);
        return libre with { Y = y, Height = alto };
    }

    const float PARA_LATIR = 20f;   // room at both ends of an announcement, for its outline and its beat

    void UbicarAnuncio(KuvraMain m, Rect carril)
    {
        if (m.anuncioT <= 0f) return;
        if (en.hero.Hay && m.anuncio.StartsWith(Idioma.T("hud.botin.hero"), StringComparison.Ordinal)) return;   // the loot call says the same
        bool nuevo = anuncioPuesto.Viejo(m.anuncio);
        en.anuncio = !nuevo && tablero.Quedarse(enAntes.anuncio) ? enAntes.anuncio : PonerAnuncio(m, carril);
    }

    Rect PonerAnuncio(KuvraMain m, Rect carril)
    {
        int tam = LetraDelAnuncio(m);
        float tope = Aviso.AnuncioAncho * anchoV, cabe = Calc.Clamp(carril.Width, 0.5f * tope, tope);
        bool partido = 0.8f * AnchoTexto(m.anuncio, tam) > cabe && m.anuncio.Contains(' ');   // a little smaller is better than two lines
        if (anuncioTxt.Viejo(m.anuncio, partido ? 1 : 0)) anuncioTxt.Txt = partido ? EnDosRenglones(m.anuncio) : m.anuncio;
        float ancho = MathF.Min(AnchoTexto(anuncioTxt.Txt, tam) + 2f * PARA_LATIR, cabe);
        float x = MathF.Max(carril.X, MathF.Min(0.5f * (anchoV - ancho), carril.Right - ancho));   // in the middle, or as near to it as the row allows
        var r = new Rect(x, carril.Y, ancho, (partido ? 2f : 1f) * carril.Height);                 // a second line grows away from the storm
        return tablero.Acomodar(tablero.Encoger(r));
    }

    void DibujarAnuncio(KuvraMain m)
    {
        if (en.anuncio.IsEmpty || m.juegoT <= ENTRA_HUD) return;   // the eyes would run through the first words of a match
        Piezas.Anotar("anuncio", en.anuncio);
        float desde = Calc.Clamp(m.anuncioDur - m.anuncioT, 0f, m.juegoT - ENTRA_HUD), a = Calc.Clamp01(m.anuncioT / 0.4f) * Calc.Clamp01(desde / 0.1f);
        float salto = 1f + 0.55f * (1f - UiPack.EaseOutBack(desde / 0.26f)), k = salto * (1f + 0.04f * Calc.Sin(9f * Ahora));
        Rect r = Holgado(en.anuncio).Moved(0f, 4f * Calc.Sin(6f * Ahora));
        float crece = MathF.Max(2f * Tablero.AIRE, 300f * (salto - 1f));   // canvas units at most: a long line would swell over its neighbours
        using var _ = Latido(r, MathF.Min(k, 1f + crece / r.Width));
        float borde = a * a * a;   // it lies under the letters: fading as slowly as they do, it would turn them brown
        if (m.anuncioPrio) Contorno(r, anuncioTxt.Txt, stAnuncio, new(1f, 0.9f, 0.35f, a), new(0.35f, 0.15f, 0.05f, borde), Aviso.LetraUrgente);
        else Contorno(r, anuncioTxt.Txt, stAnuncio, new(1f, 0.93f, 0.45f, 0.95f * a), new(0.3f, 0.12f, 0.05f, 0.9f * borde), Aviso.LetraAnuncio);
    }

    // ── what ails or helps the storm ────────────────────────────────────────
    readonly List<(string txt, Color col)> tags = new(5);

    static float AnchoTag(string txt) => Calc.Clamp(1.2f * Aviso.TagAlto + 0.75f * Aviso.LetraTag * Letras(txt), 3f * Aviso.TagAlto, Aviso.TagMax);

    void UbicarTags(KuvraMain m)
    {
        int mojado = Calc.Ceil(m.mojadoT), disfraz = Calc.Ceil(m.disfrazT);
        if (mojadoTxt.Viejo(mojado)) mojadoTxt.Txt = Idioma.F("hud.tag.empapado", mojado);
        if (disfrazTxt.Viejo(disfraz)) disfrazTxt.Txt = Idioma.F("hud.tag.disfrazado", disfraz);
        tags.Clear();
        if (m.calambreT > 0f) tags.Add((Idioma.T("hud.tag.calambre"), UiPack.Coral));
        if (m.mojadoT > 0f) tags.Add((mojadoTxt.Txt, UiPack.Coral));
        if (m.Disfrazado) tags.Add((disfrazTxt.Txt, UiPack.Teal));
        if (m.azucarT > 0f) tags.Add((Idioma.T("hud.tag.azucar"), UiPack.Teal));
        if (PamperoAcosador.CasazoEnVuelo) tags.Add((Idioma.T("hud.tag.casazo"), UiPack.Coral));
        if (tags.Count == 0) return;

        float ancho = 0f;
        foreach (var (txt, _) in tags) ancho = MathF.Max(ancho, AnchoTag(txt));
        var r = new Rect(Izquierda, YColumnaCuota + en.cuota.visto.Height + 16f, ancho, (tags.Count - 1) * Aviso.TagPaso + Aviso.TagAlto);
        if (apaisadoMovil) r = r with { X = Izquierda + AnchoChipCuota + 36f, Y = YColumnaCuota };   // below the column is the joystick
        en.tags = tablero.Acomodar(new Lugar("tags", r), enAntes.tags);
    }

    void DibujarTags()
    {
        if (!en.tags.Hay) return;
        using var _ = en.tags.Abrir();
        for (int i = 0; i < tags.Count; i++) DibujarTag(tags[i].txt, tags[i].col, en.tags.caja.Y + i * Aviso.TagPaso);
    }

    public void DibujarTag(string txt, Color col, float y)
    {
        var placa = new Rect(en.tags.caja.X, y, AnchoTag(txt), Aviso.TagAlto);
        UiPack.PlacaTexto(placa, txt, Aviso.LetraTag, coral: false, UiPack.SIN_ICONO, colTxt: col);
    }

    // ── the chasers are coming ──────────────────────────────────────────────
    static string TextoAlerta(KuvraMain m) => Idioma.T(CLAVE_ALERTA[Math.Min(m.alerta, 4)]);

    void UbicarAlerta(KuvraMain m)
    {
        if (m.alerta < 2 || Campania.Actual.sinCazatormentas) return;
        float ancho = 2.1f * Aviso.AlertaAlto + 0.62f * Aviso.LetraAlerta * Letras(TextoAlerta(m));
        en.alerta = tablero.Acomodar(new Lugar("alerta", new(Derecha - ancho, BajoLaPila + Aviso.AlertaY, ancho, Aviso.AlertaAlto)), enAntes.alerta);
    }

    void DibujarAlerta(KuvraMain m)
    {
        if (!en.alerta.Hay) return;
        using var _ = en.alerta.Abrir();
        using (Latido(en.alerta.caja, 1f + 0.03f * Calc.Sin(9f * Ahora)))
            UiPack.PlacaTexto(en.alerta.caja, TextoAlerta(m), Aviso.LetraAlerta, coral: true, UiPack.ICO_ALERTA);
    }
}

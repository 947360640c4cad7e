namespace Kuvra;

// Messages that come and go: mission, combo, announcements, ailments, alert, and what floats up from the world.
public partial class HudKuvra
{
    static readonly string[] CLAVE_ALERTA = ["hud.alerta.1", "hud.alerta.2", "hud.alerta.3", "hud.alerta.4", "hud.alerta.5"];

    TextoHecho misionTxt, rachaTxt, comboTxt, mojadoTxt, disfrazTxt;
    string? misionTextoCache;

    // ── missions ────────────────────────────────────────────────────────────
    void DibujarMision(KuvraMain m)
    {
        if (esVertical) libreDerecha = offY + BAJO_PANELES + 70f;   // under the strength bar
        if (m.misionActiva) PanelMision(m);
        else if (m.misionFlashT > 0f) MisionCumplida(m.misionFlashT / 1.4f);
    }

    void PanelMision(KuvraMain m)
    {
        float f = MathF.Max(m.misionNuevaT / 0.35f, 0f), alfa = 1f - f;
        if (alfa <= 0f) return;
        KuvraMain.Mision mision = m.misionActual;
        if (misionTxt.Viejo(m.misionProgreso) || (object)mision.texto != misionTextoCache)
        {
            misionTextoCache = mision.texto;
            misionTxt.Txt = Idioma.F("hud.mision.bonus", mision.texto, Math.Min(m.misionProgreso, mision.cantidad), mision.cantidad);
        }

        bool racha = m.racha > 1;
        int tam = Segun(30, 30, 20);
        float y = Segun(offY + BAJO_PANELES + (Campania.Actual.sinFuerza ? 0f : 64f), offY + 160f, offY + 144f) - 10f * f;
        float w = Segun(720f, 700f, 480f), h = Segun(96f, 86f, 58f) + (racha ? Segun(34f, 34f, 26f) : 0f);
        if (UiPack.TamQueEntra(misionTxt.Txt, stMedio, tam, w - 70f) < 18) w = MathF.Max(w, 700f);   // rather a wider plate than a text that nobody can read
        var r = new Rect((anchoV - w) * 0.5f, y, w, h);
        r = r.Moved(0f, SeparacionBajoEnergia(AjusteHud.Ajustado("bonus", r)));
        Matrix4x4 antes = AjusteHud.Abrir("bonus", r);
        if (EstiloHud.FondoVisible("bonus")) UiPack.CapsulaTeal(r, alfa);

        // One row, or two with the streak below: in the middle of the capsule either way.
        float alto = Segun(38f, 40f, 30f), arriba = r.Y + (racha ? Segun(25f, 21f, 13f) : (h - alto) * 0.5f);
        Color tinta = EstiloHud.Texto("bonus", UiPack.Crema);
        TextoPlano(new(0f, arriba, anchoV, alto), misionTxt.Txt, stMedio, tinta.WithAlpha(tinta.A * alfa), UiPack.TamQueEntra(misionTxt.Txt, stMedio, tam, w - 70f));
        if (esVertical) libreDerecha = MathF.Max(libreDerecha, r.Bottom + 8f);
        if (racha)
        {
            if (rachaTxt.Viejo(m.racha)) rachaTxt.Txt = Idioma.F("hud.mision.racha", m.racha);
            TextoPlano(new(0f, arriba + Segun(42f, 42f, 29f), anchoV, Segun(38f, 36f, 28f)), rachaTxt.Txt, stMedio, UiPack.Amarillo.WithAlpha(alfa), Segun(26, 28, 18));
        }
        AjusteHud.Cerrar(antes);
    }

    /// <param name="a">1 at the moment of success, 0 at the end.</param>
    void MisionCumplida(float a)
    {
        var r = new Rect(0f, Segun(offY + BAJO_PANELES + 64f, offY + 156f, offY + 122f), anchoV, 48f);
        Contorno(r.Moved(0f, SeparacionBajoEnergia(r)), Idioma.T("hud.mision.cumplida"), stMedio, UiPack.Amarillo.WithAlpha(a), UiPack.TealOscuro.WithAlpha(0.9f * a),
            (int)((1f - a) * 10f + Segun(34, 36, 30)));
    }

    // ── combo ───────────────────────────────────────────────────────────────
    void DibujarCombo(KuvraMain m)
    {
        if (m.multiplicador < 2) return;
        if (comboTxt.Viejo(m.multiplicador)) comboTxt.Txt = Idioma.F("hud.combo", m.multiplicador);
        float x = safeIzq + 40f, y = Segun(offY + BAJO_PANELES + 170f, 186f, 165f);
        Matrix4x4 antes = AjusteHud.Abrir("combo", new(x, y, 610f, 74f));
        Color col = EstiloHud.Texto("combo", new(1f, MathF.Min(0.55f + 0.05f * m.multiplicador, 1f), 0.25f));   // orange turns yellow
        Suelto(new(x, y, 600f, 70f), comboTxt.Txt, stChico, col, (int)((1f + 0.08f * Calc.Sin(10f * Ahora)) * Segun(40, 54, 40)));
        AjusteHud.Cerrar(antes);
    }

    // ── announcements ───────────────────────────────────────────────────────
    /// <param name="hero">The big loot call is up, which says the same.</param>
    void DibujarAnuncio(KuvraMain m, bool hero)
    {
        if (m.anuncioT <= 0f || (hero && m.anuncio == Idioma.T("hud.botin.hero"))) return;
        float desde = MathF.Max(m.anuncioDur - m.anuncioT, 0f), a = Calc.Clamp01(m.anuncioT / 0.4f) * Calc.Clamp01(desde / 0.1f);
        float salto = 1f + 0.55f * (1f - UiPack.EaseOutBack(desde / 0.26f)), k = salto * (1f + 0.04f * Calc.Sin(9f * Ahora)), dy = 4f * Calc.Sin(6f * Ahora);
        string txt = m.anuncio;
        if (esVertical && Letras(txt) > 24f) txt = EnDosRenglones(txt);
        Rect r = m.anuncioPrio ? new(0.18f * anchoV, altoV * (esVertical ? 0.64f : 0.74f), 0.64f * anchoV, 76f) : new(0.2f * anchoV, altoV * (esVertical ? 0.68f : 0.82f), 0.6f * anchoV, 56f);
        int tam = m.anuncioPrio ? Segun(56, 60, 48) : Segun(38, 42, 34);
        if (esVertical) r = Rect.Around(r.Center, 0.94f * anchoV, r.Height);
        else if (apaisadoMovil) r = Rect.Around(r.Center, MathF.Min(r.Width, (anchoV - 2f * CentroMando.X - LadoMando) / 0.88f), r.Height);   // clear of the joystick
        r = SobreControles(r, txt, tam).Moved(0f, dy);
        if (m.anuncioPrio) Contorno(r, txt, stAnuncio, new(1f, 0.9f, 0.35f, a), new(0.35f, 0.15f, 0.05f, a), (int)(k * tam));
        else Contorno(r, txt, stAnuncio, new(1f, 0.93f, 0.45f, 0.95f * a), new(0.3f, 0.12f, 0.05f, 0.9f * a), (int)(k * tam));
    }

    string partidoDe = "", partido = "";

    /// <summary>Broken at the blank nearest to the middle: on one line of a narrow screen nobody could read it.</summary>
    string EnDosRenglones(string txt)
    {
        if ((object)txt == partidoDe) return partido;
        partidoDe = txt;
        int medio = txt.Length / 2, antes = txt.LastIndexOf(' ', medio), despues = txt.IndexOf(' ', medio);
        int corte = antes < 0 || (despues >= 0 && despues - medio < medio - antes) ? despues : antes;
        return partido = corte < 0 ? txt : txt[..corte] + "\n" + txt[(corte + 1)..];
    }

    /// <summary>A long line would run into the buttons at the lower right, or the plate at the lower left: then it stands above them.</summary>
    Rect SobreControles(Rect r, string txt, int tam)
    {
        Rect control = esVertical ? new(0f, altoV - 524f, anchoV, 1f) : KuvraMain.EsTactil ? AVirtual(ControlTactil.ZonaRafaga(), 0f) : HabilidadPC(YRafagaPC);
        Dimensionar(r, txt, stAnuncio, tam);
        float medio = 0.5f * Gui.Measure(txt, stAnuncio) + 16f, piso = r.Bottom;
        if (r.Center.X + medio > control.X) piso = MathF.Min(piso, control.Y - 8f);
        if (Presente(rectAyuda) && r.Center.X - medio < rectAyuda.Right) piso = MathF.Min(piso, rectAyuda.Y - 8f);
        return r with { Y = piso - r.Height };
    }

    // ── what ails or helps the storm ────────────────────────────────────────
    float finTags;                       // bottom of the column, 0 without any

    void DibujarTags(KuvraMain m)
    {
        finTags = 0f;
        bool calambre = m.calambreT > 0f, mojado = m.mojadoT > 0f, disfraz = m.Disfrazado, azucar = m.azucarT > 0f, casazo = PamperoAcosador.CasazoEnVuelo;
        int n = (calambre ? 1 : 0) + (mojado ? 1 : 0) + (disfraz ? 1 : 0) + (azucar ? 1 : 0) + (casazo ? 1 : 0);
        if (n == 0) return;
        float x = 0f, y = YColumnaCuota + AltoColumnaCuota(m), paso = Segun(54f, 56f, 42f);
        if (apaisadoMovil) (x, y) = (AnchoChipCuota + 36f, YColumnaCuota);   // below the column is the joystick
        Matrix4x4 antes = AjusteHud.Abrir("tags", new(safeIzq + 40f + x, y, 560f, paso * n));
        Gui.Matrix = Matrix4x4.CreateTranslation(x, 0f, 0f) * Gui.Matrix;
        void Tag(string txt, Color col)
        {
            DibujarTag(txt, col, y);
            y += paso;
        }

        if (calambre) Tag(Idioma.T("hud.tag.calambre"), UiPack.Coral);
        if (mojado)
        {
            if (mojadoTxt.Viejo((int)m.mojadoT)) mojadoTxt.Txt = Idioma.F("hud.tag.empapado", (int)m.mojadoT);
            Tag(mojadoTxt.Txt, UiPack.Coral);
        }
        if (disfraz)
        {
            if (disfrazTxt.Viejo((int)m.disfrazT)) disfrazTxt.Txt = Idioma.F("hud.tag.disfrazado", (int)m.disfrazT);
            Tag(disfrazTxt.Txt, UiPack.Teal);
        }
        if (azucar) Tag(Idioma.T("hud.tag.azucar"), UiPack.Teal);
        if (casazo) Tag(Idioma.T("hud.tag.casazo"), UiPack.Coral);
        if (!apaisadoMovil) finTags = y;
        AjusteHud.Cerrar(antes);
    }

    // ── the chasers are coming ──────────────────────────────────────────────
    static bool SuenaAlerta(KuvraMain m) => m.alerta >= 2 && !Campania.Actual.sinCazatormentas;

    Rect rectAlerta;                     // empty while nothing warns

    void DibujarAlerta(KuvraMain m)
    {
        rectAlerta = default;
        if (!SuenaAlerta(m)) return;
        string txt = Idioma.T(CLAVE_ALERTA[Math.Min(m.alerta, 4)]);
        int z = (int)((1f + 0.06f * Calc.Sin(9f * Ahora)) * Segun(28, 34, 26));
        float h = Segun(54f, 60f, 52f), w = MathF.Min(2.1f * h + z * Letras(txt) * 0.62f, 560f);
        var r = new Rect(anchoV - 40f - safeDer - w, Segun(libreDerecha, 222f, 190f), w, h);
        libreDerecha = r.Bottom + 8f;
        rectAlerta = AjusteHud.Ajustado("alerta", r);
        Matrix4x4 antes = AjusteHud.Abrir("alerta", r);
        UiPack.PlacaTexto(r, txt, z, true, UiPack.ICO_ALERTA, 1f, null, 0f);
        AjusteHud.Cerrar(antes);
    }

    // ── points and words that float up from where they were earned ──────────
    const float SUBE_POPUP = 40f, VIDA_POPUP = 1.2f;   // canvas units per second, seconds

    void DibujarPopups(KuvraMain m)
    {
        if (!Gui.Repainting || Camera.Main is not { } cam) return;
        float techo = offY + Segun(240f, 294f, 240f);   // never over the top panels
        popupsPuestos.Clear();
        if (m.tornado.Alive()) DejarLibreLaCara(m.tornado);
        for (int i = 0; i < m.popups.Count; i++)
        {
            KuvraMain.Popup p = m.popups[i];
            Vector3 en = cam.ToScreen(BentWorld.Bend(p.pos));
            if (en.Z < 0f || string.IsNullOrEmpty(p.txt)) continue;
            float tope = techo + SUBE_POPUP * (VIDA_POPUP - p.t);   // they rise below the limit too, or all of them would end in one heap
            var r = new Rect(en.X / escala - 150f, MathF.Max(tope, (Screen.Height - en.Y) / escala) - 30f, 300f, 60f);
            r = JuntoAOtros(r, ref p);
            m.popups[i] = p;
            if (!Presente(r)) continue;
            float a = 1f - Calc.Clamp01((p.t - 0.5f) / 0.7f);
            Color col = p.txt[0] switch { '-' => UiPack.Coral, '+' => UiPack.Amarillo, _ => p.col };
            Contorno(r.Moved(0f, SeparacionBajoEnergia(r)), p.txt, stMedio, col.WithAlpha(a), UiPack.TealOscuro.WithAlpha(0.9f * a), 34);
        }
    }

    readonly List<Rect> popupsPuestos = [];   // what the next one must not cover

    void DejarLibreLaCara(Tornado t)
    {
        if (!t.ojoIzq.Alive() || !t.ojoDer.Alive() || !ProyectarMundo(t.ojoIzq.Position, out Vector2 a) || !ProyectarMundo(t.ojoDer.Position, out Vector2 b)) return;
        float entre = Vector2.Distance(a, b);
        popupsPuestos.Add(Rect.Around((a + b) * 0.5f, 1.8f * entre, entre));
    }

    /// <summary>"+50" and "+25" from one bite must not read "+5025": the later one moves aside.</summary>
    Rect JuntoAOtros(Rect r, ref KuvraMain.Popup p)
    {
        const float LETRA = 21f, RENGLON = 36f, AIRE = 10f, LEJOS = 420f;
        var letras = Rect.Around(r.Center, LETRA * p.txt.Length + AIRE, RENGLON);
        for (int i = 0; i < popupsPuestos.Count; i++)
        {
            Rect otro = popupsPuestos[i];
            if (!Tapa(letras, otro)) continue;
            if (p.lado == 0) p.lado = r.Center.X < otro.Center.X ? -1 : 1;
            letras = letras with { X = p.lado > 0 ? otro.Right + 0.1f : otro.X - letras.Width - 0.1f };
            i = -1;   // it may have landed on one that was passed already; always going one way it comes to an end
        }
        float aparte = letras.Center.X - r.Center.X;
        if (MathF.Abs(aparte) > LEJOS) return default;   // forty at once: nobody misses these
        popupsPuestos.Add(letras);
        return r.Moved(aparte, 0f);
    }
}

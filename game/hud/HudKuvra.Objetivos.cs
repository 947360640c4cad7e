namespace Kuvra;

// What the town asks for, at the top: one goal with its bar, or a list of objects. Below it what the town forbids.
public partial class HudKuvra
{
    const float ALTO_RIVAL = 22f;        // room for the rival's name below the bar of a race

    float fracVisObj = -1f;              // the bar as it fills; negative before the first repaint
    TextoHecho objetivoTxt, faltanteTxt, prohibTxt;

    public void DibujarObjetivo(KuvraMain m)
    {
        if (m.disputaActiva)
        {
            DibujarDuelo(m);
            return;
        }
        if (Campania.Actual is { objetivo: TipoObjetivo.Lista, listaTipos: not null }) DibujarObjetivoLista(m);
        else DibujarObjetivoSimple(m);
        if (avisoCandadoT > 0f) DibujarAvisoCandado();
    }

    // ── one goal ────────────────────────────────────────────────────────────
    /// <summary>The panel at the top centre, shared by goal, loot duel and the notice of the locked loot.</summary>
    Rect PanelSuperior()
    {
        float w = Segun(1000f, 1120f, 920f);
        return new((anchoV - w) * 0.5f, esVertical ? safeTop + 150f : 8f, w, Segun(136f, 128f, 96f));
    }

    void DibujarObjetivoSimple(KuvraMain m)
    {
        ConfigPueblo c = Campania.Actual;
        Rect panel = PanelSuperior();
        float x = panel.X, y = panel.Y, w = panel.Width;
        var marco = new Rect(x - 6f, y - 4f, w + 12f, panel.Height);
        Matrix4x4 antes = AjusteHud.Abrir("objetivo", marco);
        RectObjetivoV = AjusteHud.Ajustado("objetivo", marco);
        UiPack.PlacaEnergia(marco, true, 1f);

        bool etapas = c.objetivo == TipoObjetivo.Etapas;
        if (objetivoTxt.Viejo(Campania.actual, etapas ? m.etapaActual : 0))
            objetivoTxt.Txt = (etapas ? Campania.ProgresoTexto(m) : c.objetivoTexto).ToUpperInvariant();
        Sombra(new(x, y, w, Segun(46f, 50f, 36f)), objetivoTxt.Txt, stMedio, UiPack.Ciruela, UiPack.TamQueEntra(objetivoTxt.Txt, stMedio, Segun(40, 42, 28), w - 30f));

        float f = m.FraccionObjetivo();
        if (Gui.Repainting)
            fracVisObj = fracVisObj < 0f || fracVisObj > f + 0.002f ? f : fracVisObj + (f - fracVisObj) * Calc.Follow(6f, Clock.Dt);
        Color col = m.objetivoCumplido ? new(0.28f, 0.85f, 0.55f, 0.95f) : new(0.15f, 0.73f, 0.82f, f >= 0.85f ? 0.7f + 0.3f * Calc.Sin(8f * Ahora) : 0.95f);
        var barra = new Rect(x, y + Segun(48f, 50f, 38f), w, Segun(56f, 56f, 44f));
        BarraCandy(barra, MathF.Max(fracVisObj < 0f ? f : fracVisObj, 0.015f), col, 0f, 0.92f);
        for (int i = 1; i < 4; i++) Gui.Fill(new(x + w * i / 4f - 1f, barra.Y + 6f, 2f, barra.Height - 12f), Color.White.WithAlpha(0.25f));
        if (HayCarrera(m))
        {
            float en = x + w * Calc.Clamp01(m.rival!.puntos / (float)c.objetivoValor);
            Gui.Fill(new(en - 3f, barra.Y - 6f, 6f, barra.Height + 12f), new Color(1f, 0.3f, 0.25f, 0.95f), 3f);
            // Below the card, whose foot would cut it in two; the stack makes room for it.
            Contorno(new(en - 70f, marco.Bottom - 2f, 140f, ALTO_RIVAL), Idioma.T("hud.objetivo.pampero"), stMedio, new(1f, 0.45f, 0.4f), UiPack.TealOscuro, Fz(esVertical ? 20 : 16));
        }
        var renglon = new Rect(x, barra.Y + 3f, w, barra.Height - 6f);
        if (m.objetivoCumplido) Sombra(renglon, Idioma.T("hud.objetivo.cumplido"), stMedio, Color.White, Segun(34, 34, 27));
        else Sombra(renglon, TextoFaltanteCacheado(m), stMedio, Color.White, Segun(34, 40, 26));
        AjusteHud.Cerrar(antes);
    }

    /// <summary>The rival runs along the bar of the goal.</summary>
    static bool HayCarrera(KuvraMain m) => Campania.Actual is { objetivo: TipoObjetivo.GanarPampero, objetivoValor: > 0 } && m.rival.Alive();

    // ── what is missing ─────────────────────────────────────────────────────
    public string TextoFaltanteCacheado(KuvraMain m)
    {
        ConfigPueblo c = Campania.Actual;
        int puntos = Math.Max(c.objetivoValor - m.puntos, 0), vehiculos = Math.Max(c.objetivoValor - m.vehiculosTragados, 0);
        switch (c.objetivo)
        {
            case TipoObjetivo.Puntos or TipoObjetivo.GanarPampero:
                if (faltanteTxt.Viejo(puntos)) faltanteTxt.Txt = Idioma.F("hud.objetivo.faltan.pts", puntos);
                break;
            case TipoObjetivo.Vehiculos:
                if (faltanteTxt.Viejo(vehiculos)) faltanteTxt.Txt = Idioma.F("hud.objetivo.faltan", vehiculos);
                break;
            case TipoObjetivo.Sobrevivir:
                int segundos = Calc.Ceil(MathF.Max(m.tiempoRestante, 0f));
                if (faltanteTxt.Viejo(segundos)) faltanteTxt.Txt = Idioma.F("hud.objetivo.aguanta", segundos);
                break;
            case TipoObjetivo.Obelisco:
                bool pelea = m.boss.Alive() || (m.nivel >= 5 && ObeliscoVedado());
                if (faltanteTxt.Viejo(m.nivel, pelea ? 1 : 0))
                    faltanteTxt.Txt = pelea ? Idioma.T("hud.objetivo.vencepampero") : m.nivel >= 5 ? Idioma.T("hud.objetivo.alobelisco") : Idioma.F("hud.objetivo.subinivel5", m.nivel);
                break;
            case TipoObjetivo.Etapas:
                if (!faltanteTxt.Viejo(m.etapaActual, m.EtapaProgreso())) break;
                faltanteTxt.Txt = c.etapas != null && m.etapaActual < c.etapas.Length
                    ? Idioma.F("hud.objetivo.etapa", $"{m.EtapaProgreso()}/{c.etapas[m.etapaActual].cant}", m.etapaActual + 1, c.etapas.Length) : "";
                break;
            default: return "";
        }
        return faltanteTxt.Txt;
    }

    /// <summary>What a lost match lacked for its goal, for the results.</summary>
    public string TextoFaltante(KuvraMain m)
    {
        ConfigPueblo c = Campania.Actual;
        return c.objetivo switch
        {
            TipoObjetivo.Puntos or TipoObjetivo.GanarPampero => Idioma.F("hud.final.faltaron.pts", Math.Max(c.objetivoValor - m.puntos, 0)),
            TipoObjetivo.Vehiculos => Idioma.F("hud.final.faltaron.vehiculos", Math.Max(c.objetivoValor - m.vehiculosTragados, 0)),
            TipoObjetivo.Sobrevivir => Idioma.F("hud.objetivo.aguanta", Calc.Ceil(MathF.Max(m.tiempoRestante, 0f))),
            TipoObjetivo.Obelisco => m.nivel > 4 ? Idioma.T("hud.objetivo.alobelisco") : Idioma.F("hud.objetivo.subinivel5", m.nivel),
            _ => "",
        };
    }

    Succionable? obelisco;

    /// <summary>No storm can swallow the obelisk yet: a boss is still to come, or to be beaten.</summary>
    bool ObeliscoVedado()
    {
        const int ULTIMA_CLASE = 6;
        if (!obelisco.Alive())
            for (int i = 0; i < Succionable.Todos.Count; i++)
                if (Succionable.Todos[i] is var s && s.Alive() && s.tipo == "Obelisco") obelisco = s;
        return obelisco.Alive() && obelisco.clase > ULTIMA_CLASE;
    }

    // ── what is forbidden ───────────────────────────────────────────────────
    public void DibujarProhibido(KuvraMain m)
    {
        ConfigPueblo c = Campania.Actual;
        if (c.prohibidoTipo == null) return;
        bool lista = c.objetivo == TipoObjetivo.Lista;
        float w = Segun(800f, 860f, 620f), h = Segun(48f, 48f, 34f);
        float y = Segun(prohibYV, lista ? 188f : 136f, lista ? KuvraMain.EsTactil ? 170f : 150f : 106f);
        if (RectObjetivoV.Height > 1f) y = MathF.Max(y, RectObjetivoV.Bottom + (HayCarrera(m) ? ALTO_RIVAL : 0f) + Segun(14f, 12f, 10f));

        if (prohibTxt.Viejo(m.prohibidosTragados, Campania.actual))
        {
            string tipo = Idioma.Plural(c.prohibidoTipo, 2);
            prohibTxt.Txt = c.prohibidoMax > 0 ? Idioma.F("hud.prohibido.cuenta", tipo, m.prohibidosTragados, c.prohibidoMax) : Idioma.F("hud.prohibido", tipo);
        }
        bool ultimo = m.prohibidosTragados >= c.prohibidoMax;   // one more loses the match
        float alfa = ultimo ? 0.65f + 0.35f * Calc.Sin(8f * Ahora) : 0.92f;

        var placa = new Rect((anchoV - w) * 0.5f, y, w, h);
        Matrix4x4 antes = AjusteHud.Abrir("prohibido", placa.Inset(-8f));
        RectProhibidoV = AjusteHud.Ajustado("prohibido", placa.Inset(-8f), placa);
        RectR(placa, new(0.92f, 0.2f, 0.2f, 0.9f), 12f);
        BordeR(placa, Color.White.WithAlpha(0.8f), 2f, 12f);
        Sombra(new(0f, y + Segun(6f, 6f, 2f), anchoV, Segun(38f, 40f, 30f)), prohibTxt.Txt, stMedio, Color.White.WithAlpha(alfa),
            UiPack.TamQueEntra(prohibTxt.Txt, stMedio, Segun(30, 32, 22), w - 70f));
        float s = 1.3f * h;
        UiPack.Alerta(new(placa.X - 0.45f * s, y + (h - s) * 0.5f, s, s), 0.95f);
        AjusteHud.Cerrar(antes);
    }
}

namespace Kuvra;

// What the town asks for, at the top: one goal with its bar, or a list of objects. Below it what the town forbids.
public partial class HudKuvra
{
    const float ALTO_RIVAL = 22f;        // room for the rival's name below the bar of a race

    static class PanelMeta
    {
        public static readonly Medida
            //                  upright  phone  desktop
            Y             = new(150f,    8f,    8f),
            Ancho         = new(1000f,   1120f, 920f),
            Alto          = new(136f,    128f,  96f),
            Titulo        = new(46f,     50f,   36f),
            BarraY        = new(48f,     50f,   38f),
            BarraAlto     = new(56f,     56f,   44f),
            SobreVeda     = new(14f,     12f,   10f),    // the forbidden plate
            VedaAncho     = new(800f,    860f,  620f),
            VedaAlto      = new(48f,     48f,   34f);

        public static readonly Talla
            LetraTitulo   = new(40,      42,    28),
            LetraFalta    = new(34,      40,    26),
            LetraCumplido = new(34,      34,    27),
            LetraRival    = new(20,      16,    16),
            LetraVeda     = new(30,      32,    22);
    }

    float fracVisObj = -1f;              // the bar as it fills; negative before the first repaint
    TextoHecho objetivoTxt, faltanteTxt, prohibTxt;

    static bool ListaALaVista(KuvraMain m) => !m.CorrenPorElBotin && Campania.Actual is { objetivo: TipoObjetivo.Lista, listaTipos: not null };

    /// <summary>The rival runs along the bar of the goal.</summary>
    static bool HayCarrera(KuvraMain m) => Campania.Actual is { objetivo: TipoObjetivo.GanarPampero, objetivoValor: > 0 } && m.rival.Alive();

    /// <summary>The panel at the top centre, shared by goal, loot duel and the notice of the locked loot.</summary>
    Lugar PanelSuperior(string id)
    {
        Rect panel = Centrado(Techo + PanelMeta.Y, PanelMeta.Ancho, PanelMeta.Alto), marco = ConMarco(panel);
        return new(id, panel, marco, marco);
    }

    static Rect ConMarco(Rect panel) => new(panel.X - 6f, panel.Y - 4f, panel.Width + 12f, panel.Height);

    /// <returns>Its lower edge.</returns>
    float UbicarObjetivo(KuvraMain m)
    {
        Lugar lugar = ListaALaVista(m) ? MedirLista() : PanelSuperior(m.CorrenPorElBotin ? "duelo" : "objetivo");
        if (HayCarrera(m) && !m.CorrenPorElBotin) lugar = lugar with { visto = lugar.visto with { Height = lugar.visto.Height + ALTO_RIVAL } };
        en.objetivo = tablero.Fijar(lugar);
        if (avisoCandadoT > 0f && !m.CorrenPorElBotin) en.candado = tablero.Fijar(PanelSuperior("candado"));
        return lugar.visto.Bottom;
    }

    public void DibujarObjetivo(KuvraMain m)
    {
        if (!en.objetivo.Hay) return;
        if (en.candado.Hay) DibujarAvisoCandado();
        float libre = 1f - 2f * AvisoCandado;   // one card at a time: they differ in size
        if (libre <= 0f) return;
        using var _ = Lienzo.Tenue(libre);
        if (m.CorrenPorElBotin) DibujarDuelo(m);
        else if (ListaALaVista(m)) DibujarObjetivoLista(m);
        else DibujarObjetivoSimple(m);
    }

    // ── one goal ────────────────────────────────────────────────────────────
    void LlenarObjetivo(KuvraMain m, float dt)
    {
        float f = m.FraccionObjetivo();
        fracVisObj = fracVisObj < 0f || fracVisObj > f + 0.002f ? f : fracVisObj + (f - fracVisObj) * Calc.Follow(6f, dt);
    }

    void DibujarObjetivoSimple(KuvraMain m)
    {
        using var _ = en.objetivo.Abrir();
        ConfigPueblo c = Campania.Actual;
        Rect panel = en.objetivo.caja, barra = panel with { Y = panel.Y + PanelMeta.BarraY, Height = PanelMeta.BarraAlto };
        UiPack.PlacaEnergia(en.objetivo.marco, clara: true, 1f);

        bool etapas = c.objetivo == TipoObjetivo.Etapas;
        if (objetivoTxt.Viejo(Campania.actual, etapas ? m.etapaActual : 0))
            objetivoTxt.Txt = (etapas ? Campania.ProgresoTexto(m) : c.objetivoTexto).ToUpperInvariant();
        int tam = UiPack.TamQueEntra(objetivoTxt.Txt, stMedio, PanelMeta.LetraTitulo, panel.Width - 30f);
        Sombra(panel with { Height = PanelMeta.Titulo }, objetivoTxt.Txt, stMedio, UiPack.Ciruela, tam);

        float late = m.FraccionObjetivo() >= 0.85f ? 0.7f + 0.3f * Calc.Sin(8f * Ahora) : 0.95f;
        Color col = m.objetivoCumplido ? new(0.28f, 0.85f, 0.55f, 0.95f) : new(0.15f, 0.73f, 0.82f, late);
        BarraCandy(barra, MathF.Max(fracVisObj, 0.015f), col, 0f, 0.92f);
        for (int i = 1; i < 4; i++)
            Gui.Fill(new(barra.X + barra.Width * i / 4f - 1f, barra.Y + 6f, 2f, barra.Height - 12f), Color.White.WithAlpha(0.25f));
        if (HayCarrera(m))
        {
            float x = barra.X + barra.Width * Calc.Clamp01(m.rival!.puntos / (float)c.objetivoValor);
            Gui.Fill(new(x - 3f, barra.Y - 6f, 6f, barra.Height + 12f), new Color(1f, 0.3f, 0.25f, 0.95f), 3f);
            var nombre = new Rect(x - 70f, en.objetivo.marco.Bottom - 2f, 140f, ALTO_RIVAL);   // below the card, whose foot would cut it in two
            Contorno(nombre, Idioma.T("hud.objetivo.pampero"), stMedio, new(1f, 0.45f, 0.4f), UiPack.TealOscuro, PanelMeta.LetraRival);
        }
        if (m.objetivoCumplido) Sombra(barra, Idioma.T("hud.objetivo.cumplido"), stMedio, Color.White, PanelMeta.LetraCumplido);
        else Sombra(barra, TextoFaltanteCacheado(m), stMedio, Color.White, PanelMeta.LetraFalta);
    }

    // ── what is missing ─────────────────────────────────────────────────────
    public string TextoFaltanteCacheado(KuvraMain m)
    {
        Meta meta = Campania.Actual.meta;
        var (a, b) = meta.Marca(m);
        if (faltanteTxt.Viejo(a, b)) faltanteTxt.Txt = meta.Falta(m);
        return faltanteTxt.Txt;
    }

    // ── what is forbidden ───────────────────────────────────────────────────
    /// <returns>The lower edge of the stack, with or without it.</returns>
    float UbicarProhibido(KuvraMain m, float pie)
    {
        if (Campania.Actual.prohibidoTipo == null || m.disputaT > 0f) return pie;   // from the race for the loot on nothing is
        Rect placa = Centrado(pie + PanelMeta.SobreVeda, PanelMeta.VedaAncho, PanelMeta.VedaAlto);
        en.prohibido = tablero.Fijar(new Lugar("prohibido", placa, placa.Inset(-8f), placa.Union(placa.Moved(-0.5f * placa.Height, 0f))));
        return placa.Bottom;
    }

    public void DibujarProhibido(KuvraMain m)
    {
        if (!en.prohibido.Hay) return;
        using var _ = en.prohibido.Abrir();
        ConfigPueblo c = Campania.Actual;
        if (prohibTxt.Viejo(m.prohibidosTragados, Campania.actual))
        {
            string tipo = Idioma.Plural(c.prohibidoTipo!, 2);
            prohibTxt.Txt = c.prohibidoMax > 0
                ? Idioma.F("hud.prohibido.cuenta", tipo, m.prohibidosTragados, c.prohibidoMax)
                : Idioma.F("hud.prohibido", tipo);
        }
        // When one more loses the match the plate beats; the letters stay as they are.
        float late = m.prohibidosTragados >= c.prohibidoMax ? 0.5f + 0.5f * Calc.Sin(8f * Ahora) : 0f;
        Rect placa = en.prohibido.caja;
        RectR(placa, Color.Lerp(COL_ROJO, ROJO_HONDO, late).WithAlpha(0.95f), 12f);
        BordeR(placa, Color.White.WithAlpha(0.8f), 2f, 12f);
        Sombra(placa, prohibTxt.Txt, stMedio, Color.White, PanelMeta.LetraVeda);
        float s = 1.3f * placa.Height;
        UiPack.Alerta(Rect.Around(new(placa.X + 0.05f * s, placa.Center.Y), s, s), 0.95f);
    }
}

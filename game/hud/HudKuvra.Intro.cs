namespace Kuvra;

// The card that presents a town: what it asks for, what it forbids, which power cards come along.
public partial class HudKuvra
{
    const float MARGEN_TARJETA = 50f;        // canvas units between the card's edge and what it says
    const float KUVRA_CRECE = 1.2f;          // seconds in which the shout swells and shrinks

    static readonly Color TINTA_ORDEN = new(0.85f, 0.3f, 0.22f), TINTA_CUENTA = new(1f, 0.965f, 0.87f);

    // Finished texts, for the town whose key they carry: its index, or -2 for the devastation tour.
    int introNivelCache = -9, explicacionNivelCache = -1;
    string tituloIntroCache = "", objetivoIntroCache = "", explicacionCache = "", explicacionEnDos = "";
    string? prohibidoIntroCache, sobreTxtCache, reglaEnDos;
    string[] etapasIntroCache = [];

    void OlvidarTextosIntro()
    {
        introNivelCache = -9;
        explicacionNivelCache = -1;
        sobreTxtCache = reglaEnDos = null;
    }

    void DibujarIntro(KuvraMain m)
    {
        LevantarTelon(m.introT);
        if (m.introListo) { DibujarGritoKuvra(m); return; }

        ConfigPueblo c = Campania.Actual;
        PrepararTextosIntro(c);
        float a = Calc.Clamp01(2f * m.introT);
        float w = Segun(980f, 1500f, 1150f), wDentro = w - 2f * MARGEN_TARJETA, hTarjeta = AltoIntro(c, wDentro);
        float wIniciar = Segun(900f, 720f, 560f), hIniciar = Segun(120f, 120f, 92f), hueco = Segun(44f, 28f, 24f), hTodo = hTarjeta + hueco + hIniciar;

        // The card and its button fill the height that there is.
        float arriba = esVertical ? safeTop + 160f : safeTop + Segun(0f, 36f, 48f), hLibre = altoV - arriba - Segun(140f, 30f, 40f);
        float k = MathF.Max(0.5f, MathF.Min(Segun(1f, 1.3f, 1.17f), MathF.Min(hLibre / hTodo, (anchoV - Segun(40f, 90f, 90f)) / w)));
        float y = arriba + MathF.Max(0f, (hLibre - hTodo * k) * 0.5f);
        Matrix4x4 antes = AjusteHud.Abrir("intro.tarjeta", new((anchoV - w * k) * 0.5f, y, w * k, hTodo * k));
        Gui.Matrix = Gui.ScaleAbout(new(anchoV * 0.5f, y), k, k) * Gui.Matrix;

        var tarjeta = new Rect((anchoV - w) * 0.5f, y, w, hTarjeta);
        float hCab = Segun(84f, 88f, 66f);
        TarjetaPopup(tarjeta, hCab, tituloIntroCache, IconoIntro(c), Segun(44, 50, 38), "intro.icono", a, UiPack.Crema);
        AdornarIntro(tarjeta, hCab, c, a);

        float x = tarjeta.X + MARGEN_TARJETA;
        y += ARRIBA_INTRO;
        DibujarObjetivoIntro(c, x, ref y, wDentro, a);
        if (c.prohibidoTipo != null) DibujarProhibidoIntro(ref y, wDentro, a);
        if (ConExplicacion(c)) DibujarExplicacion(c, x, ref y, wDentro, a);
        if (ConReglaDelJefe(c)) DibujarReglaDelJefe(ref y, a);
        DibujarAvisoDelSobre(m, new(x, y - 4f, wDentro, Segun(48f, 50f, 40f)));   // in the row that only the tour has a rule for
        DibujarReglaDevastacion(x, ref y, wDentro, a);
        DibujarCartasIntro(m, x, y, wDentro, a);
        DibujarIniciar(m, new((anchoV - wIniciar) * 0.5f, tarjeta.Bottom + hueco, wIniciar, hIniciar), a);
        AjusteHud.Cerrar(antes);
    }

    /// <summary>While the storm comes down.</summary>
    void DibujarGritoKuvra(KuvraMain m)
    {
        float s = Calc.Clamp01((m.introT - m.introDespegue) / KUVRA_CRECE), k = 1f + 0.25f * Calc.Sin(MathF.PI * s);
        float y = esVertical ? altoV * 0.5f - 160f : 320f;
        Matrix4x4 antes = Gui.Matrix;
        Gui.Matrix = Gui.ScaleAbout(new(anchoV * 0.5f, y + 110f), k, k) * antes;
        Contorno(new(0f, y, anchoV, 220f), Idioma.T("hud.intro.kuvra"), stGrande, Color.Lerp(COL_DORADO, new(1f, 0.4f, 0.2f), s), COL_DORADO_OSC, 150);
        Gui.Matrix = antes;
    }

    // ── what a town's card has ──────────────────────────────────────────────
    static bool ConEtapas(ConfigPueblo c) => c.objetivo == TipoObjetivo.Etapas && c.etapas != null;
    static bool ConLista(ConfigPueblo c) => c.objetivo == TipoObjetivo.Lista && c.listaTipos is { Length: > 0 };
    static bool ConExplicacion(ConfigPueblo c) => ConEtapas(c) || c.objetivo == TipoObjetivo.Obelisco;
    static bool ConReglaDelJefe(ConfigPueblo c) => !Campania.modoDevastacion && c.objetivo == TipoObjetivo.Obelisco;

    static int IconoIntro(ConfigPueblo c) =>
        Campania.modoDevastacion ? UiPack.ICO_CALAVERA : c.esDesafio ? UiPack.ICO_ALERTA : ConReglaDelJefe(c) ? UiPack.ICO_TERREMOTO : UiPack.ICO_VIENTO;

    // Heights of the rows; each row moves on by what it was counted with.
    float ARRIBA_INTRO => Segun(126f, 128f, 100f);
    float PASO_ETAPA => Segun(66f, 62f, 56f);

    float AltoIntro(ConfigPueblo c, float w)
    {
        float h = ConEtapas(c) ? ARRIBA_INTRO + Segun(74f, 76f, 64f) + PASO_ETAPA * c.etapas!.Length
            : ConLista(c) ? ARRIBA_INTRO + AltoFilaItemsIntro(c.listaTipos!.Length, w)
            : Segun(222f, 228f, 178f);
        if (c.prohibidoTipo != null) h += Segun(114f, 110f, 92f);
        if (ConExplicacion(c)) h += Segun(80f, 82f, 72f);
        if (ConReglaDelJefe(c)) h += Segun(76f, 72f, 56f);
        h += Segun(56f, 58f, 46f);
        h += Campania.Cartas().Count > 0 ? Segun(150f, 148f, 116f) : 44f;
        return h + Segun(66f, 64f, 58f);
    }

    // ── texts ───────────────────────────────────────────────────────────────
    void PrepararTextosIntro(ConfigPueblo c)
    {
        int clave = Campania.modoDevastacion ? -2 : Campania.actual;
        if (clave == introNivelCache) return;
        introNivelCache = clave;
        tituloIntroCache = Campania.modoDevastacion ? c.nombre : Idioma.F(c.esDesafio ? "hud.intro.niveldesafio" : "hud.nivel.n", Campania.actual + 1);
        objetivoIntroCache = ConLista(c) ? Idioma.F("hud.intro.objetivo.aspira", ListaDeCompras(c))
            : ConEtapas(c) ? Idioma.T("hud.intro.objetivo.orden")
            : c.objetivo == TipoObjetivo.Puntos && !Campania.modoDevastacion ? Idioma.F("hud.intro.objetivo.puntos", ConPuntos(c.objetivoValor))
            : Idioma.F("hud.intro.objetivo", c.objetivoTexto.ToUpperInvariant());
        prohibidoIntroCache = c is { prohibidoTipo: not null, prohibidoTexto: { } prohibido } ? Idioma.F("hud.prohibido", prohibido.ToUpperInvariant()) : null;
        etapasIntroCache = ConEtapas(c) ? [.. c.etapas!.Select((e, i) => Idioma.F("hud.intro.etapa", i + 1, e.texto))] : [];
    }

    static string ListaDeCompras(ConfigPueblo c) =>
        Enumerar([.. c.listaTipos!.Select((tipo, i) => $"{c.listaCants![i]} {Idioma.Plural(tipo, c.listaCants[i])}")], "hud.sep.y");

    /// <summary>"A, B and C", with the "and" that a text key names.</summary>
    static string Enumerar(string[] cosas, string claveY) =>
        cosas.Length < 2 ? string.Concat(cosas) : string.Join(Idioma.T("hud.sep.coma"), cosas[..^1]) + Idioma.T(claveY) + cosas[^1];

    // ── the goal ────────────────────────────────────────────────────────────
    void DibujarObjetivoIntro(ConfigPueblo c, float x, ref float y, float w, float a)
    {
        if (ConEtapas(c)) { DibujarEtapasIntro(x, ref y, w, a); return; }
        if (ConLista(c))
        {
            Matrix4x4 items = AjusteHud.Abrir("intro.items", new(x, y, w, AltoFilaItemsIntro(c.listaTipos!.Length, w)));
            y += DibujarFilaItemsIntro(c, x, y, w, a);
            AjusteHud.Cerrar(items);
            return;
        }
        var r = new Rect(x, y, w, Segun(78f, 86f, 72f));
        Matrix4x4 antes = AjusteHud.Abrir("intro.objetivo", r);
        TextoPlano(r, objetivoIntroCache, stMedio, UiPack.Teal.WithAlpha(a), Segun(56, 64, 48));
        AjusteHud.Cerrar(antes);
        y += Segun(96f, 100f, 78f);
    }

    void DibujarEtapasIntro(float x, ref float y, float w, float a)
    {
        var r = new Rect(x, y, w, 48f);
        Matrix4x4 antes = AjusteHud.Abrir("intro.objetivo", r);
        TextoPlano(r, objetivoIntroCache, stMedio, TINTA_ORDEN.WithAlpha(a), Segun(32, 34, 26));
        AjusteHud.Cerrar(antes);
        y += Segun(74f, 76f, 64f);

        float wFila = MathF.Min(w, Segun(880f, 1280f, 900f)), hFila = Segun(54f, 52f, 46f);
        antes = AjusteHud.Abrir("intro.etapas", new((anchoV - wFila) * 0.5f, y - 1f, wFila, PASO_ETAPA * etapasIntroCache.Length));
        foreach (string etapa in etapasIntroCache)
        {
            var fila = new Rect((anchoV - wFila) * 0.5f, y - 1f, wFila, hFila);
            RectR(fila, UiPack.CremaOscura.WithAlpha(0.75f * a), 10f);
            TextoPlano(fila, etapa, stMedio, UiPack.Teal.WithAlpha(a), Segun(36, 36, 28));
            y += PASO_ETAPA;
        }
        AjusteHud.Cerrar(antes);
    }

    // ── what is to be swallowed: tiles with a count below ───────────────────
    void GeoFilaItemsIntro(int n, float wDisp, out float lado, out float hCta, out float sep, out float hEnc, out int porFila, out int filas)
    {
        hEnc = Segun(42f, 44f, 34f);
        porFila = n >= 5 ? 3 : Math.Max(n, 1);
        filas = (n + porFila - 1) / porFila;
        lado = Segun(118f, 124f, 96f);
        hCta = Segun(46f, 48f, 38f);
        sep = Segun(26f, 30f, 24f);
        float fila = lado * porFila + sep * (porFila - 1);
        if (fila <= wDisp) return;
        float k = wDisp / fila;
        (lado, hCta, sep) = (lado * k, hCta * k, sep * k);
    }

    float AltoFilaItemsIntro(int n, float wDisp)
    {
        GeoFilaItemsIntro(n, wDisp, out float lado, out float hCta, out float sep, out float hEnc, out _, out int filas);
        return hEnc + (lado + 6f + hCta) * filas + sep * 0.5f * (filas - 1) + Segun(26f, 24f, 20f);
    }

    float DibujarFilaItemsIntro(ConfigPueblo cfg, float x, float y, float wDisp, float a)
    {
        int n = cfg.listaTipos!.Length;
        GeoFilaItemsIntro(n, wDisp, out float lado, out float hCta, out float sep, out float hEnc, out int porFila, out _);
        TextoPlano(new(x, y, wDisp, hEnc), objetivoIntroCache, stMedio, UiPack.Teal.WithAlpha(a), Segun(30, 32, 25));
        for (int i = 0; i < n; i++)
        {
            int fila = i / porFila, enFila = Math.Min(porFila, n - fila * porFila);
            var r = new Rect(
                x + (wDisp - (lado * enFila + sep * (enFila - 1))) * 0.5f + (lado + sep) * (i % porFila),
                y + hEnc + (lado + 6f + hCta + sep * 0.5f) * fila, lado, lado);
            DibujarItem(r, cfg.listaTipos[i], a);
            var cuenta = new Rect(r.X, r.Bottom + 6f, lado, hCta);
            RanuraCandy(cuenta, 0.9f * a);
            Sombra(cuenta, ItemCantTxt(cfg.listaCants![i]), stMedio, TINTA_CUENTA.WithAlpha(a), Segun(34, 36, 28));
        }
        return AltoFilaItemsIntro(n, wDisp);
    }

    void DibujarItem(Rect r, string tipo, float a)
    {
        Gui.Soft(r.Moved(2f, 5f), new(0.05f, 0.03f, 0.12f, 0.4f * a), 3f, 10f);
        if (IconoItem(tipo) is { } icono)
        {
            Gui.Image(r, icono, Color.White.WithAlpha(a), ImageFit.Fit, 10f);
            return;
        }
        RectR(r, new(0.99f, 0.97f, 0.93f, 0.95f * a), 10f);
        TextoPlano(r, Idioma.Plural(tipo, 2), stMedio, COL_TINTA.WithAlpha(a), esVertical ? 22 : 18);
    }

    static string[]? itemCantTxt;

    /// <summary>"x12".</summary>
    public static string ItemCantTxt(int n)
    {
        itemCantTxt ??= [.. Enumerable.Range(0, 41).Select(i => "x" + i)];
        return n >= 0 && n < itemCantTxt.Length ? itemCantTxt[n] : "x" + n;
    }

    // ── rules ───────────────────────────────────────────────────────────────
    void DibujarProhibidoIntro(ref float y, float wDentro, float a)
    {
        y += Segun(18f, 18f, 14f);
        string regla = prohibidoIntroCache ?? "";
        int tam = Segun(36, 36, 28);
        float h = Segun(62f, 62f, 50f), w = MathF.Min(wDentro, MathF.Max(Segun(880f, 1040f, 780f), AnchoTexto(regla, tam) + 76f)), x = (anchoV - w) * 0.5f, icono = 1.3f * h;
        Matrix4x4 antes = AjusteHud.Abrir("intro.prohibido", new(x - 0.75f * h, y - 8f, w + 1.5f * h, h + 14f));
        UiPack.PlacaAlerta(new(x, y - 2f, w, h), a, -1f);
        // Fades towards the plate instead of becoming transparent: its own shadow would show through.
        Color tinta = Color.Lerp(UiPack.Coral, Color.White, 0.85f + 0.15f * Calc.Sin(3f * Clock.Now));
        SombraA(new(x + 50f, y + Segun(6f, 6f, 3f), w - 74f, Segun(48f, 50f, 42f)), regla, stMedio, tinta, tam, a);
        UiPack.Alerta(new(x - 0.45f * icono, y - 2f + (h - icono) * 0.5f, icono, icono), a);
        AjusteHud.Cerrar(antes);
        y += Segun(96f, 92f, 78f);
    }

    void DibujarExplicacion(ConfigPueblo c, float x, ref float y, float w, float a)
    {
        if (explicacionNivelCache != Campania.actual)
        {
            explicacionNivelCache = Campania.actual;
            explicacionEnDos = Campania.ExplicacionDe(c);
            explicacionCache = explicacionEnDos.Replace('\n', ' ');
        }
        var r = new Rect(x, y, w, Segun(52f, 54f, 46f));
        Matrix4x4 antes = AjusteHud.Abrir("intro.explicacion", r);
        UnaODosLineas(r, Segun(74f, 76f, 66f), explicacionCache, explicacionEnDos, UiPack.Teal.WithAlpha(a), Segun(30, 32, 27));
        AjusteHud.Cerrar(antes);
        y += Segun(80f, 82f, 72f);
    }

    /// <summary>On one line, unless that would make it too small to read.</summary>
    /// <param name="hDos">Height of the row when there are two.</param>
    void UnaODosLineas(Rect r, float hDos, string una, string dos, Color col, int tam)
    {
        if (UiPack.TamQueEntra(una, stMedio, tam, r.Width) > 0.75f * tam) TextoPlano(r, una, stMedio, col, tam);
        else TextoPlano(r with { Height = hDos }, dos, stMedio, col, Calc.Round(0.85f * tam));
    }

    void DibujarReglaDelJefe(ref float y, float a)
    {
        float w = Segun(920f, 1300f, 980f), h = Segun(60f, 58f, 46f), icono = h - 10f;
        var r = new Rect((anchoV - w) * 0.5f, y, w, h);
        Matrix4x4 antes = AjusteHud.Abrir("intro.boss", r.Inset(-6f));
        UiPack.PlacaCrema(r, a, 12f);
        Gui.Image(new(r.X + 8f, y + 5f, icono, icono), IconoItem("Casa"), Color.White.WithAlpha(a), ImageFit.Fit, 8f);
        string regla = Idioma.T(Campania.actual < Campania.CANT_PUEBLOS - 1 ? "hud.intro.boss.mecanica" : "hud.intro.boss.mecanica60");
        TextoPlano(new(r.X + icono + 14f, y, w - icono - 22f, h), regla, stMedio, UiPack.Teal.WithAlpha(a), Segun(28, 30, 23));
        AjusteHud.Cerrar(antes);
        y += h + Segun(16f, 14f, 10f);
    }

    void DibujarReglaDevastacion(float x, ref float y, float w, float a)
    {
        if (Campania.modoDevastacion)
        {
            var r = new Rect(x, y, w, 48f);
            Matrix4x4 antes = AjusteHud.Abrir("intro.devastacion", r);
            reglaEnDos ??= Idioma.T("hud.intro.devastacion.regla").Replace("   -   ", "\n");
            UnaODosLineas(r, r.Height - 16f, Idioma.T("hud.intro.devastacion.regla"), reglaEnDos, COL_FIN_ORO.WithAlpha(0.95f * a), Segun(28, 30, 23));
            AjusteHud.Cerrar(antes);
        }
        y += Segun(56f, 58f, 46f);
    }

    // ── power cards ─────────────────────────────────────────────────────────
    static bool OfreceSobre => KuvraMain.PuedeComprarSobre && !Campania.modoDevastacion;

    /// <summary>What came of the pack: a card, and then it is on offer no more, or too few coins.</summary>
    void DibujarAvisoDelSobre(KuvraMain m, Rect r)
    {
        if (m.anuncioT <= 0f) return;
        float a = Calc.Clamp01(m.anuncioT / 0.4f) * Calc.Clamp01((m.anuncioDur - m.anuncioT) / 0.1f);
        int tam = Segun(30, 32, 25);
        Rect placa = Rect.Around(r.Center, MathF.Min(r.Width, AnchoTexto(m.anuncio, tam) + 2f * r.Height), r.Height);
        RectR(placa, (OfreceSobre ? COL_FIN_MAL : COL_FIN_OK).WithAlpha(a), 0.5f * r.Height);
        TextoPlano(Rect.Around(r.Center, placa.Width - r.Height, r.Height), m.anuncio, stMedio, Color.White.WithAlpha(a), tam);
    }

    void DibujarCartasIntro(KuvraMain m, float x, float y, float w, float a)
    {
        float wRotulo = w;
        if (OfreceSobre)
        {
            float xSobre = anchoV * 0.5f + Segun(90f, 250f, 210f);
            wRotulo = MathF.Max(280f, xSobre - 20f - x);
            sobreTxtCache ??= Idioma.F("hud.intro.sobre", KuvraMain.PRECIO_SOBRE);
            if (BotonMovible("intro.sobre", new(xSobre, y - 2f, Segun(340f, 330f, 260f), Segun(48f, 50f, 38f)), sobreTxtCache, Segun(24, 24, 18), UiPack.Tono.Dorado, a: a))
            {
                m.ComprarSobre();
                sobreTxtCache = null;
            }
        }

        List<string> cartas = Campania.Cartas();
        int tam = Segun(26, 28, 21);
        if (cartas.Count == 0)
        {
            var sin = new Rect(x, y, wRotulo, 44f);
            Matrix4x4 previa = AjusteHud.Abrir("intro.sincartas", sin);
            TextoPlano(sin, Idioma.T("hud.intro.sincartas"), stMedio, UiPack.Teal.WithAlpha(a), tam);
            AjusteHud.Cerrar(previa);
            return;
        }

        float h = Segun(96f, 92f, 72f), baja = Segun(54f, 56f, 44f), hueco = Segun(36f, 40f, 28f);
        float wCarta = MathF.Min(Segun(470f, 560f, 440f), (w - hueco * (cartas.Count - 1)) / cartas.Count);
        float xCarta = x + (w - (wCarta + hueco) * cartas.Count + hueco) * 0.5f;
        Matrix4x4 antes = AjusteHud.Abrir("intro.cartas", new(x, y + baja - 4f, w, h + 4f));
        TextoPlano(new(x, y, wRotulo, baja - 12f), Idioma.T("hud.intro.concartas"), stMedio, UiPack.Teal.WithAlpha(a), tam);
        for (int i = 0; i < cartas.Count; i++) DibujarCartaIntro(new(xCarta + i * (wCarta + hueco), y + baja, wCarta, h), cartas[i], a);
        AjusteHud.Cerrar(antes);
    }

    void DibujarCartaIntro(Rect r, string id, float a)
    {
        float h = r.Height, borde = 0.1f * h, wMax = 0.56f * h;
        UiPack.PlacaCrema(r, a, 0.28f * h);
        Texture? dibujo = ImagenCarta(id);
        float forma = dibujo is { Height: > 0 } ? dibujo.Width / (float)dibujo.Height : 0.63f;
        float wCarta = (h - 2f * borde) * forma, hCarta = h - 2f * borde;
        if (wCarta > wMax) (wCarta, hCarta) = (wMax, wMax / forma);
        var carta = new Rect(r.X + borde + (wMax - wCarta) * 0.5f, r.Center.Y - hCarta * 0.5f, wCarta, hCarta);
        RectR(carta.Moved(3f, 3f), new(0.1f, 0.06f, 0.16f, 0.28f * a), 8f);
        if (dibujo != null) Gui.Image(carta, dibujo, Color.White.WithAlpha(a), ImageFit.Fit, 8f);
        else RectR(carta, new(0.99f, 0.97f, 0.93f, 0.95f * a), 8f);
        BordeR(carta, COL_DORADO.WithAlpha(a), 3f, 8f);
        float x = r.X + borde + wMax + 0.14f * h;
        TextoPlano(new(x, r.Y, r.Right - borde - x, h), KuvraMain.TituloPoder(id), stMedio, UiPack.Teal.WithAlpha(a), Calc.Round(0.42f * h));
    }

    void DibujarIniciar(KuvraMain m, Rect r, float a)
    {
        Matrix4x4 antes = AjusteHud.Abrir("intro.iniciar", r.Inset(-7f));
        float pulso = a * (0.3f + 0.2f * Calc.Sin(3.2f * Clock.Now));
        Brillar(r, UiPack.Amarillo, pulso);
        RectR(r.Inset(-7f), new(1f, 0.97f, 0.8f, pulso), 34f);
        string clave = Campania.modoDevastacion
            ? KuvraMain.EsTactil ? "hud.intro.adevastar" : "hud.intro.adevastar.pc"
            : KuvraMain.EsTactil ? "hud.intro.iniciar" : "hud.intro.iniciar.pc";
        if (BotonTenue(r, Idioma.T(clave), Segun(48, 52, 40), UiPack.Tono.Verde, a)) m.PedirIniciarNivel();
        AjusteHud.Cerrar(antes);
    }
}

namespace Kuvra;

// The menu: which of its screens is up, the picture behind them, and the cover.
public partial class HudKuvra
{
    const int PORTADA = 0, NIVELES = 1, SKINS = 3;   // values of pantallaMenu
    const float TRANSICION = 0.28f;                  // seconds
    const float MARGEN_PORTADA = 40f;                // canvas units to the edges of the window

    static readonly Color ROJO_DEVASTACION = new(1f, 0.46f, 0.33f), TINTA_CREDITO = new(0.99f, 0.97f, 0.93f);

    int pantAnterior = -1, paginaAnterior = -1;
    float pantCambioT;                               // unscaled time of the last change of screen or page

    bool selectorIdioma;                             // the language button asked for the selector
    bool EligiendoIdioma => selectorIdioma || !idiomaPedidoEstaSesion;

    int monedasCache = -1;
    string monedasTxt = "0";

    void DibujarMenu(KuvraMain m)
    {
        if (pantallaMenu != pantAnterior || paginaMenu != paginaAnterior)
        {
            (pantAnterior, paginaAnterior) = (pantallaMenu, paginaMenu);
            pantCambioT = Clock.UnscaledNow;
        }
        if (pantallaMenu == SKINS) { DibujarSkins(m); return; }

        DibujarFondoMenu();
        if (pantallaMenu != PORTADA) { DibujarNiveles(m); return; }
        if (EligiendoIdioma) { DibujarSelectorIdioma(); return; }

        // The buttons jump up from below, narrow and tall, and settle.
        float t = (Clock.UnscaledNow - pantCambioT) / TRANSICION, falta = 1f - UiPack.EaseOut(t);
        var pie = new Vector2(anchoV * 0.5f, esVertical ? 0.92f * altoV : 1000f);
        Matrix4x4 antes = Gui.Matrix;
        Gui.Matrix = Gui.ScaleAbout(pie, 1f - 0.09f * falta, 1f + 0.14f * falta)
            * Matrix4x4.CreateTranslation(0f, 52f * (1f - UiPack.EaseOutBack(UiPack.EaseOut(t))), 0f) * antes;
        DibujarPortadaMenu(m);
        Gui.Matrix = antes;
    }

    void IrAPantalla(int pantalla)
    {
        pantallaMenu = pantalla;
        AudioKuvra.Ding();
    }

    /// <summary>Return, Enter or Space: they press the one button that glows.</summary>
    static bool Confirmado()
    {
        if (Gui.Event.Kind != GuiEventKind.KeyDown || Gui.Event.Used || Gui.Event.Key is not (Key.Return or Key.KeypadEnter or Key.Space)) return false;
        Gui.Event.Use();
        return true;
    }

    /// <summary>A text button that the layout editor can move.</summary>
    static bool BotonMovible(string id, Rect r, string txt, int tam, UiPack.Tono tono, Color? colTxt = null, float a = 1f)
    {
        Matrix4x4 antes = AjusteHud.Abrir(id, r);
        bool clic = BotonTenue(r, txt, tam, tono, a, colTxt);
        AjusteHud.Cerrar(antes);
        return clic;
    }

    /// <summary>A text button that fades in with its card.</summary>
    static bool BotonTenue(Rect r, string txt, int tam, UiPack.Tono tono, float a, Color? colTxt = null)
    {
        Color tinte = Gui.Tint;
        Gui.Tint = tinte.WithAlpha(tinte.A * a);
        bool clic = UiPack.Boton(r, txt, tam, tono, colTxt: colTxt);
        Gui.Tint = tinte;
        return clic;
    }

    // ── the cover ───────────────────────────────────────────────────────────
    Rect BarraPortada()
    {
        float w = Segun(748f, 1294f, 1018f), h = Segun(304f, 180f, 146f);
        return new((anchoV - w) * 0.5f, altoV - h - Segun(150f, 80f, 72f), w, h);
    }

    void DibujarPortadaMenu(KuvraMain m)
    {
        Rect barra = BarraPortada(), jugar, devastacion, skins = default;
        if (esVertical)
        {
            jugar = new(barra.X + 24f, barra.Y + 24f, 700f, 128f);
            devastacion = new(barra.X + 64f, barra.Y + 170f, 620f, 110f);
        }
        else
        {
            float margen = apaisadoMovil ? 24f : 19f, hueco = apaisadoMovil ? 18f : 14f;
            devastacion = new(barra.X + margen, barra.Y + margen + (apaisadoMovil ? 13f : 10f), apaisadoMovil ? 390f : 306f, apaisadoMovil ? 106f : 88f);
            jugar = new(devastacion.Right + hueco, barra.Y + margen, apaisadoMovil ? 430f : 340f, apaisadoMovil ? 132f : 108f);
            skins = devastacion with { X = jugar.Right + hueco };
        }

        Matrix4x4 antes = AjusteHud.Abrir("portada.barra", barra);
        var sombra = new Color(0.03f, 0.02f, 0.08f, 0.4f);
        Gui.Soft(barra.Moved(5f, 10f), sombra, 8f, 22f);
        RectR(barra.Moved(5f, 7f), sombra, 22f);
        RectR(barra, UiPack.TealOscuro.WithAlpha(0.8f), 22f);
        BordeR(barra, UiPack.TealClaro.WithAlpha(0.9f), 3f, 22f);
        AjusteHud.Cerrar(antes);

        if (BotonMovible("portada.jugar", jugar, Idioma.T("hud.menu.jugar"), Segun(52, 52, 42), UiPack.Tono.Dorado)) IrAPantalla(NIVELES);
        if (BotonMovible("portada.devastacion", devastacion, Idioma.T("hud.menu.devastacion"), Segun(40, 38, 30), UiPack.Tono.Gris, ROJO_DEVASTACION)) m.IniciarDevastacion();
        // The workshop turns the storm beside its shelves: an upright screen has no room for both.
        if (!esVertical && BotonMovible("portada.skins", skins, Idioma.T("hud.menu.skins"), Segun(30, 38, 30), UiPack.Tono.Celeste)) EntrarSkins(m);

        DibujarMonedas(barra);
        DibujarAjustes();
        DibujarCredito();
        if (Confirmado()) IrAPantalla(NIVELES);
    }

    /// <summary>Above the right end of the bar.</summary>
    void DibujarMonedas(Rect barra)
    {
        float w = Segun(260f, 240f, 196f), h = Segun(68f, 62f, 50f);
        DibujarMonedero("portada.monedas", new(barra.Right - w, barra.Y - Segun(18f, 14f, 14f) - h, w, h), COL_DORADO, Segun(40, 36, 30));
    }

    /// <summary>All coins of the player, in a capsule with a coin at its left end.</summary>
    void DibujarMonedero(string id, Rect r, Color tinta, int tam)
    {
        int monedas = Skins.Monedas();
        if (monedas != monedasCache)
        {
            monedasCache = monedas;
            monedasTxt = ConPuntos(monedas);
        }
        float h = r.Height, i = 1.15f * h;
        Matrix4x4 antes = AjusteHud.Abrir(id, new(r.X - 0.25f * i, r.Center.Y - 0.5f * i, r.Width + 0.25f * i, i));
        UiPack.CapsulaTeal(r, 1f);
        DibujarMoneda(r.X - 0.2f * i, r.Center.Y - 0.5f * i, i);
        Sombra(new(r.X + 0.85f * i, r.Y, r.Width - 0.85f * i - 0.45f * h, h), monedasTxt, stChicoDer, tinta, tam);
        AjusteHud.Cerrar(antes);
    }

    /// <summary>Language and graphics, in the upper right corner.</summary>
    void DibujarAjustes()
    {
        float w = Segun(150f, 150f, 110f), h = Segun(100f, 90f, 64f), derecha = anchoV - MARGEN_PORTADA - safeDer;
        var idioma = new Rect(derecha - w, esVertical ? safeTop + MARGEN_PORTADA : MARGEN_PORTADA, w, h);
        Matrix4x4 antes = AjusteHud.Abrir("portada.idioma", new(idioma.X - 0.93f * h - 14f, idioma.Y, w + 0.93f * h + 14f, h));
        float hBandera = 0.62f * h;
        DibujarBandera(Idioma.Actual, new(idioma.X - 14f - 1.5f * hBandera, idioma.Center.Y - 0.5f * hBandera, 1.5f * hBandera, hBandera), 3f);
        if (UiPack.Boton(idioma, IDIOMA_COD[Idioma.Actual], Segun(36, 34, 26), UiPack.Tono.Celeste))
        {
            selectorIdioma = true;
            AudioKuvra.Ding();
        }
        AjusteHud.Cerrar(antes);

        float wGrafica = Segun(420f, 420f, 310f);
        bool plena = KuvraMain.Grafica == 2;
        if (BotonMovible("portada.graficos", new(derecha - wGrafica, idioma.Bottom + 14f, wGrafica, h), Idioma.T(plena ? "hud.grafica.full" : "hud.grafica.medio"), Segun(30, 30, 24), UiPack.Tono.Celeste))
        {
            KuvraMain.Grafica = plena ? 1 : 2;
            AudioKuvra.Ding();
        }
    }

    void DibujarCredito()
    {
        float y = esVertical ? altoV - 62f : 1026f;
        Matrix4x4 antes = AjusteHud.Abrir("portada.credito", new(anchoV * 0.25f, y, anchoV * 0.5f, 44f));
        stMedio.Size = TamFuente(Fz(Segun(22, 28, 22)));
        Gui.Label(new(0f, y, anchoV, 44f), Idioma.T("hud.menu.credito"), stMedio, TINTA_CREDITO);
        AjusteHud.Cerrar(antes);
    }

    // ── coins ───────────────────────────────────────────────────────────────
    static int monedaPackOk;   // 0 not tried yet, 1 the icon atlas has a coin, -1 there is none

    public static void DibujarMoneda(float x, float y, float d)
    {
        if (monedaPackOk == 0) monedaPackOk = Assets.Load<Texture>("Texturas/UI/Pulido/iconos_cartoon") != null ? 1 : -1;
        if (monedaPackOk > 0)
        {
            UiPack.Moneda(new(x, y, d, d), 1f);
            return;
        }
        RectR(new(x, y, d, d), COL_DORADO_OSC, d * 0.5f);
        RectR(new(x + 0.14f * d, y + 0.14f * d, 0.72f * d, 0.72f * d), COL_DORADO, 0.36f * d);
    }
}

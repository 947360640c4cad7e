namespace Kuvra;

// The menu: which of its screens is up, and the buttons and the purse that several screens share.
public partial class HudKuvra
{
    int pantAnterior = -1, paginaAnterior = -1;
    float pantCambioT;                               // unscaled time of the last change of screen or page

    bool selectorIdioma;                             // the language button asked for the selector
    bool EligiendoIdioma => selectorIdioma || !idiomaPedidoEstaSesion;

    void DibujarMenu(KuvraMain m)
    {
        if (pantallaMenu != pantAnterior || paginaMenu != paginaAnterior)
        {
            (pantAnterior, paginaAnterior) = (pantallaMenu, paginaMenu);
            pantCambioT = Clock.UnscaledNow;
        }
        if (pantallaMenu == SKINS) { DibujarSkins(m); return; }

        DibujarFondoMenu();
        if (pantallaMenu != PORTADA) DibujarNiveles(m);
        else if (EligiendoIdioma) DibujarSelectorIdioma();
        else DibujarPortadaMenu(m);
    }

    void IrAPantalla(int pantalla)
    {
        pantallaMenu = pantalla;
        AudioKuvra.Ding();
    }

    /// <summary>Return, Enter or Space: they press the one button that glows.</summary>
    static bool Confirmado() => Pulsada(Key.Return) || Pulsada(Key.KeypadEnter) || Pulsada(Key.Space);

    // ── buttons ─────────────────────────────────────────────────────────────
    /// <summary>A text button that the layout editor can move.</summary>
    static bool BotonMovible(string id, Rect r, string txt, int tam, UiPack.Tono tono, Color? colTxt = null, float a = 1f)
    {
        using var pieza = AjusteHud.Pieza(id, r);
        return BotonTenue(r, txt, tam, tono, a, colTxt);
    }

    /// <summary>A text button that fades in with its card.</summary>
    static bool BotonTenue(Rect r, string txt, int tam, UiPack.Tono tono, float a, Color? colTxt = null)
    {
        using var tenue = Lienzo.Tenue(a);
        return UiPack.Boton(r, txt, tam, tono, colTxt: colTxt);
    }

    /// <summary>Says how the game draws, and changes to the other way when pressed.</summary>
    static bool BotonGrafica(string id, Rect r, int tam)
    {
        bool plena = KuvraMain.Grafica == KuvraMain.GRAFICA_PLENA;
        if (!BotonMovible(id, r, Idioma.T(plena ? "hud.grafica.full" : "hud.grafica.medio"), tam, UiPack.Tono.Celeste)) return false;
        KuvraMain.Grafica = plena ? KuvraMain.GRAFICA_MEDIA : KuvraMain.GRAFICA_PLENA;
        return true;
    }

    /// <summary>A text whose ".pc" twin names the key that does the same.</summary>
    static string ConTecla(string clave, string clavePc) => Idioma.T(KuvraMain.EsTactil ? clave : clavePc);

    // ── coins ───────────────────────────────────────────────────────────────
    TextoHecho monedasTxt;

    /// <summary>All coins of the player, in a capsule with a coin at its left end.</summary>
    void DibujarMonedero(string id, Rect r, Color tinta, int tam)
    {
        int monedas = Skins.Monedas();
        if (monedasTxt.Viejo(monedas)) monedasTxt.Txt = Campania.Miles(monedas);
        float h = r.Height, moneda = 1.15f * h;
        using var pieza = AjusteHud.Pieza(id, new(r.X - 0.25f * moneda, r.Center.Y - 0.5f * moneda, r.Width + 0.25f * moneda, moneda));
        UiPack.CapsulaTeal(r, 1f);
        DibujarMoneda(r.X - 0.2f * moneda, r.Center.Y - 0.5f * moneda, moneda);
        Sombra(new(r.X + 0.85f * moneda, r.Y, r.Width - 0.85f * moneda - 0.45f * h, h), monedasTxt.Txt, stChicoDer, tinta, tam);
    }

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

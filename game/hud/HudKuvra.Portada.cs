/*
 * Lays out and draws the cover menu and turns its clicks into actions. DibujarPortadaMenu measures
 * every rectangle anew through MedirPortada, puts the entrance matrix of SaltoDePortada over all
 * it draws, then paints the bar first and the buttons on top. Sizes come from the Portada tables,
 * one column per screen shape. A click changes the screen, starts the devastation, opens the skins
 * or raises selectorIdioma.
 */
namespace Kuvra;

// The cover: a bar of buttons under the hero, coins above it, language and graphics in the corner.
public partial class HudKuvra
{
    const float TRANSICION = 0.28f;      // seconds in which its buttons jump into place

    static readonly Color ROJO_DEVASTACION = new(1f, 0.46f, 0.33f), TINTA_CREDITO = new(0.99f, 0.97f, 0.93f);

    static class Portada
    {
        /// <summary>
        /// The bar's size is the sum of what it holds, so a change to one number needs the others
        /// redone. Upright: 24 + 341 + 18 + 341 + 24 = 748 wide and 24 + 128 + 18 + 110 + 24 = 304
        /// high. Desktop, in one row: 19 + 306 + 14 + 340 + 14 + 306 + 19 = 1018.
        /// </summary>
        public static readonly Medida
            //                     upright  phone   desktop
            BarraAncho       = new(748f,    1294f,  1018f),
            BarraAlto        = new(304f,    180f,   146f),
            BajoBarra        = new(150f,    80f,    72f),
            Margen           = new(24f,     24f,    19f),    // inside the bar
            Hueco            = new(18f,     18f,    14f),    // between its buttons
            JugarAncho       = new(700f,    430f,   340f),
            JugarAlto        = new(128f,    132f,   108f),
            OtroAncho        = new(341f,    390f,   306f),   // the tour's button and the workshop's
            OtroAlto         = new(110f,    106f,   88f),
            MonedasAncho     = new(260f,    240f,   196f),
            MonedasAlto      = new(68f,     62f,    50f),
            BajoMonedas      = new(18f,     14f,    14f),
            IdiomaAncho      = new(150f,    150f,   110f),
            GraficaAncho     = new(420f,    420f,   310f),
            AjusteAlto       = new(100f,    90f,    64f),    // of these two
            CreditoDelPie    = new(62f,     54f,    54f);

        public static readonly Talla
            LetraJugar       = new(52,      52,     42),
            LetraDevastacion = new(40,      38,     30),
            LetraSkins       = new(30,      38,     30),
            LetraMonedas     = new(40,      36,     30),
            LetraIdioma      = new(36,      34,     26),
            LetraGrafica     = new(30,      30,     24),
            LetraCredito     = new(22,      28,     22);
    }

    readonly record struct LugaresPortada(
        Rect barra, Rect jugar, Rect devastacion, Rect skins, Rect monedas, Rect idioma, Rect grafica, Rect credito);

    /// <summary>
    /// Everything hangs from the bar, which is measured up from the bottom edge, except the two
    /// settings in the upper right corner and the credit line at the foot.
    /// </summary>
    LugaresPortada MedirPortada()
    {
        Rect barra = Centrado(altoV - Portada.BarraAlto - Portada.BajoBarra, Portada.BarraAncho, Portada.BarraAlto);
        Rect jugar = Centrado(barra.Y + Portada.Margen, Portada.JugarAncho, Portada.JugarAlto);
        // Centred on the play button so that the lower side buttons share its middle line; the X
        // is replaced further down, once for each side.
        Rect otro = Rect.Around(jugar.Center, Portada.OtroAncho, Portada.OtroAlto);
        // Upright there is no room for three in a row, so the pair goes below the play button.
        if (esVertical) otro = otro with { Y = jugar.Bottom + Portada.Hueco };
        float derecha = anchoV - MARGEN - safeDer;
        var idioma = new Rect(derecha - Portada.IdiomaAncho, Techo + MARGEN, Portada.IdiomaAncho, Portada.AjusteAlto);
        return new(barra, jugar,
            devastacion: otro with { X = barra.X + Portada.Margen },
            skins: otro with { X = barra.Right - Portada.Margen - otro.Width },
            monedas: new(barra.Right - Portada.MonedasAncho, barra.Y - Portada.BajoMonedas - Portada.MonedasAlto,
                Portada.MonedasAncho, Portada.MonedasAlto),
            idioma,
            grafica: new(derecha - Portada.GraficaAncho, idioma.Bottom + 14f, Portada.GraficaAncho, Portada.AjusteAlto),
            credito: Centrado(altoV - Portada.CreditoDelPie, anchoV, 44f));
    }

    void DibujarPortadaMenu(KuvraMain m)
    {
        // Hides the field of the same name for the rest of the method; these places belong to the
        // cover alone.
        LugaresPortada en = MedirPortada();
        // Stays in force until the method returns, so all that follows moves as one piece.
        using var salto = Lienzo.Con(SaltoDePortada());
        DibujarBarraPortada(en.barra);
        if (BotonMovible("portada.jugar", en.jugar, Idioma.T("hud.menu.jugar"), Portada.LetraJugar, UiPack.Tono.Dorado)) IrAPantalla(NIVELES);
        string gira = Idioma.T("hud.menu.devastacion");
        if (BotonMovible("portada.devastacion", en.devastacion, gira, Portada.LetraDevastacion, UiPack.Tono.Gris, ROJO_DEVASTACION))
            m.IniciarDevastacion();
        if (BotonMovible("portada.skins", en.skins, Idioma.T("hud.menu.skins"), Portada.LetraSkins, UiPack.Tono.Celeste)) EntrarSkins(m);

        DibujarMonedero("portada.monedas", en.monedas, COL_DORADO, Portada.LetraMonedas);
        DibujarBotonIdioma(en.idioma);
        if (BotonGrafica("portada.graficos", en.grafica, Portada.LetraGrafica)) AudioKuvra.Ding();
        DibujarCredito(en.credito);
        // Confirming does the same as the play button.
        if (Confirmado()) IrAPantalla(NIVELES);
    }

    /// <summary>The buttons jump up from below, narrow and tall, and settle.</summary>
    Matrix4x4 SaltoDePortada()
    {
        // Unscaled time keeps the jump at its own pace when game time is slowed or stopped.
        float hecho = UiPack.EaseOut((Clock.UnscaledNow - pantCambioT) / TRANSICION), falta = 1f - hecho;
        var pie = new Vector2(anchoV * 0.5f, esVertical ? 0.92f * altoV : 1000f);
        // Scaling comes first and the shift after it, so the 52 units are not stretched. With
        // hecho at 0 the picture is 0.91 wide, 1.14 tall and 52 units low; at 1 nothing is
        // changed.
        return Gui.ScaleAbout(pie, 1f - 0.09f * falta, 1f + 0.14f * falta)
            * Matrix4x4.CreateTranslation(0f, 52f * (1f - UiPack.EaseOutBack(hecho)), 0f);
    }

    static void DibujarBarraPortada(Rect barra)
    {
        using var pieza = AjusteHud.Pieza("portada.barra", barra);
        var sombra = new Color(0.03f, 0.02f, 0.08f, 0.4f);
        // Painted from back to front: two shadows, the body, the border. The body lets a fifth
        // through, so the shadows also darken it.
        Gui.Soft(barra.Moved(5f, 10f), sombra, 8f, 22f);
        RectR(barra.Moved(5f, 7f), sombra, 22f);
        RectR(barra, UiPack.TealOscuro.WithAlpha(0.8f), 22f);
        BordeR(barra, UiPack.TealClaro.WithAlpha(0.9f), 3f, 22f);
    }

    void DibujarBotonIdioma(Rect r)
    {
        float hBandera = 0.62f * r.Height;
        // The flag stands 14 units left of the button and is half again as wide as high. It widens
        // the piece, but clicks count on the button alone.
        var bandera = new Rect(r.X - 14f - 1.5f * hBandera, r.Center.Y - 0.5f * hBandera, 1.5f * hBandera, hBandera);
        using var pieza = AjusteHud.Pieza("portada.idioma", r.Union(bandera));
        DibujarBandera(Idioma.Actual, bandera, 3f);
        if (!UiPack.Boton(r, IDIOMA_COD[Idioma.Actual], Portada.LetraIdioma, UiPack.Tono.Celeste)) return;
        // Only opens the choice; the language itself is not changed here.
        selectorIdioma = true;
        AudioKuvra.Ding();
    }

    void DibujarCredito(Rect r)
    {
        using var pieza = AjusteHud.Pieza("portada.credito", Rect.Around(r.Center, 0.5f * r.Width, r.Height));
        // The style is shared with other texts, so its size has to be set just before the label is
        // drawn.
        stMedio.Size = TamFuente(Fz(Portada.LetraCredito));
        Gui.Label(r, Idioma.T("hud.menu.credito"), stMedio, TINTA_CREDITO);
    }
}

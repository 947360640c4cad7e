/*
 * Draws the pause card and acts on its buttons, all from DibujarPausa, which is called for as long
 * as the pause lasts. The first call notes the time, and the veil and the card's jump are computed
 * from it. MedirPausa then lays out the card, and every other piece is placed from the card's
 * edges. Leaving means clearing m.pausado, alone or followed by a retry or the menu.
 */
namespace Kuvra;

// The pause card: the only thing on screen while the match stands still.
public partial class HudKuvra
{
    const float VELO_PAUSA = 0.15f, SALTA_PAUSA = 0.3f;   // seconds

    static class Pausa
    {
        public static readonly Medida
            //                upright  phone  desktop
            Ancho       = new(950f,    820f,  620f),
            Alto        = new(780f,    810f,  575f),
            SobreMedio  = new(450f,    390f,  287.5f),   // from the card's top to the middle of the canvas
            Tapa        = new(100f,    104f,  80f),
            Cruz        = new(84f,     86f,   64f),
            BotonAncho  = new(900f,    700f,  460f),
            BotonAlto   = new(110f,    118f,  92f),
            PrimerBoton = new(150f,    160f,  116f),     // below the card's top
            PasoBoton   = new(140f,    150f,  112f),
            PistaAncho  = new(520f,    460f,  360f),
            PistaAlto   = new(60f,     56f,   44f),
            SobrePista  = new(26f,     20f,   20f);

        public static readonly Talla
            LetraTitulo = new(52,      56,    46),
            LetraBoton  = new(36,      40,    30),
            LetraPista  = new(28,      26,    22);
    }

    readonly record struct LugaresPausa(Rect tarjeta, Rect cruz, Rect primerBoton, Rect pista)
    {
        /// <summary>
        /// Rows count from 0 and the card has room for four: on a desktop the last one ends at 116
        /// + 3 * 112 + 92 = 544 of 575. Another row needs a higher Alto.
        /// </summary>
        public Rect Boton(int fila) => primerBoton.Moved(0f, fila * Pausa.PasoBoton);
    }

    /// <summary>
    /// DibujarPausa only sets it; the opening plays again once it has been cleared.
    /// </summary>
    bool pausaVisible;
    float pausaAbreT;

    LugaresPausa MedirPausa()
    {
        // On a desktop 287.5 is half of the height, so the card is centred; upright 450 against
        // 390 puts it 60 above the middle.
        Rect tarjeta = Centrado(altoV * 0.5f - Pausa.SobreMedio, Pausa.Ancho, Pausa.Alto);
        return new(tarjeta,
            cruz: new(tarjeta.Right - 0.62f * Pausa.Cruz, tarjeta.Y - 0.38f * Pausa.Cruz, Pausa.Cruz, Pausa.Cruz),
            primerBoton: Centrado(tarjeta.Y + Pausa.PrimerBoton, Pausa.BotonAncho, Pausa.BotonAlto),
            pista: Centrado(tarjeta.Bottom + Pausa.SobrePista, Pausa.PistaAncho, Pausa.PistaAlto));
    }

    void DibujarPausa(KuvraMain m)
    {
        // The power cards are not on screen now, so no slot may count as present. UbicarPoderes
        // sets the number again.
        SlotsPxCount = 0;
        if (!pausaVisible)
        {
            pausaVisible = true;
            pausaAbreT = Clock.UnscaledNow;
        }
        LugaresPausa lugar = MedirPausa();
        // Measured on the unscaled clock, so a stopped game time cannot hold the card at its first
        // size. It grows from 0.88 and overshoots a little before it settles at 1.
        float t = Clock.UnscaledNow - pausaAbreT, k = 0.88f + 0.12f * UiPack.EaseOutBack(t / SALTA_PAUSA);
        // Painted before the scaling below begins, so that it covers the whole window from the
        // first moment.
        Gui.Fill(ventana, new Color(0.04f, 0.03f, 0.12f, 0.52f * Calc.Clamp01(t / VELO_PAUSA)));
        using var salto = Latido(lugar.tarjeta, k);

        using (AjusteHud.Pieza("pausa.tarjeta", lugar.tarjeta))
            TarjetaPopup(lugar.tarjeta, Pausa.Tapa, Idioma.T("hud.pausa.titulo"),
                UiPack.ICO_PAUSA, Pausa.LetraTitulo, "pausa.icono", 1f, UiPack.Crema);
        using (AjusteHud.Pieza("pausa.cerrar", lugar.cruz))
            if (UiPack.BotonCerrar(lugar.cruz)) m.pausado = false;

        if (BotonDePausa("pausa.reanudar", lugar.Boton(0), "hud.pausa.reanudar", UiPack.Tono.Verde)) m.pausado = false;
        if (BotonDePausa("pausa.reintentar", lugar.Boton(1), "hud.boton.reintentar", UiPack.Tono.Celeste))
        {
            m.pausado = false;
            m.Reintentar();
        }
        // The action is the same in both modes; only the label differs.
        if (BotonDePausa("pausa.menu", lugar.Boton(2), Campania.modoDevastacion ? "hud.boton.menu" : "hud.boton.elegirpueblo", UiPack.Tono.Coral))
        {
            m.pausado = false;
            m.IrAlMenu();
        }
        BotonGrafica("pausa.graficos", lugar.Boton(3), Pausa.LetraBoton);

        // Touch has no key to hint at. Anything meant for touch too must go above this line.
        if (KuvraMain.EsTactil) return;
        using (AjusteHud.Pieza("pausa.hint", lugar.pista))
            UiPack.PlacaTexto(lugar.pista, Idioma.T("hud.pausa.tecla"), Pausa.LetraPista, coral: false, UiPack.SIN_ICONO);
    }

    static bool BotonDePausa(string id, Rect r, string clave, UiPack.Tono tono) => BotonMovible(id, r, Idioma.T(clave), Pausa.LetraBoton, tono);
}

namespace Kuvra;

// The bonus mission: a plate at the foot of the screen. Higher up it would stand before the storm.
public partial class HudKuvra
{
    static class Bonus
    {
        public static readonly Medida
            //                  upright  phone  desktop
            BajoLaPila    = new(0f,      66f,   50f),    // in a town without a strength bar
            BajoLaFuerza  = new(20f,     50f,   35f),
            AnchoMin      = new(720f,    700f,  480f),
            AnchoMax      = new(1000f,   1000f, 820f),
            Alto          = new(88f,     86f,   58f),
            AltoRacha     = new(30f,     34f,   26f),
            SobreElPie    = new(20f,     24f,   28f);

        public static readonly Talla
            Letra         = new(30,      30,    24),
            LetraRacha    = new(26,      28,    20),
            LetraCumplida = new(34,      36,    30);
    }

    TextoHecho misionTxt, rachaTxt;

    void UbicarMision(KuvraMain m)
    {
        if (m.victoria || !(m.misionActiva || m.misionFlashT > 0f)) return;   // after the win it would only stand still
        KuvraMain.Mision mision = m.misionActual;
        if (misionTxt.Viejo(mision.texto, m.misionProgreso))
            misionTxt.Txt = Idioma.F("hud.mision.bonus", mision.texto, Math.Min(m.misionProgreso, mision.cantidad), mision.cantidad);

        float alto = Bonus.Alto + (m.misionActiva && m.racha > 1 ? Bonus.AltoRacha : 0f);
        float pide = m.misionActiva ? AnchoTexto(misionTxt.Txt, Bonus.Letra) + Bonus.Alto : 0f;
        float ancho = Calc.Clamp(pide, Bonus.AnchoMin, Bonus.AnchoMax);
        // The pill of this lesson has no other place than the foot.
        bool pieOcupado = !apaisadoMovil && Paso?.ancla == TutorialKuvra.Ancla.Terremoto && TutorialKuvra.FaseAct != TutorialKuvra.Fase.Fantasma;
        float y = !pieOcupado ? altoV - Bonus.SobreElPie - alto
            : en.fuerza.Hay ? en.fuerza.caja.Bottom + Bonus.BajoLaFuerza : en.yFuerza + Bonus.BajoLaPila;
        bool yaArriba = enAntes.mision.visto.Bottom < 0.5f * altoV;   // there it stays, though the foot may have become free
        en.mision = tablero.Acomodar(new Lugar("bonus", Centrado(y, ancho, alto)), yaArriba ? enAntes.mision : default);
    }

    void DibujarMision(KuvraMain m)
    {
        if (!en.mision.Hay) return;
        using var _ = en.mision.Abrir();
        if (m.misionActiva) PanelMision(m, MathF.Max(m.misionNuevaT / 0.35f, 0f));
        else MisionCumplida(m.misionFlashT / 1.4f);
    }

    /// <param name="falta">1 when it is new, 0 when it has arrived.</param>
    void PanelMision(KuvraMain m, float falta)
    {
        using var entra = Lienzo.Tenue(Calc.Clamp01(1f - falta));
        Rect r = en.mision.caja.Moved(0f, -10f * falta);
        if (EstiloHud.FondoVisible("bonus")) UiPack.CapsulaTeal(r, 1f);
        var renglon = new Rect(r.X + 0.45f * Bonus.Alto, r.Y, r.Width - 0.9f * Bonus.Alto, Bonus.Alto);
        TextoPlano(Holgado(renglon), misionTxt.Txt, stMedio, EstiloHud.Texto("bonus", UiPack.Crema), Bonus.Letra);
        if (m.racha <= 1) return;
        if (rachaTxt.Viejo(m.racha)) rachaTxt.Txt = Idioma.F("hud.mision.racha", m.racha);
        TextoPlano(renglon.Moved(0f, Bonus.AltoRacha + 4f), rachaTxt.Txt, stMedio, UiPack.Amarillo, Bonus.LetraRacha);
    }

    /// <param name="a">1 at the moment of success, 0 at the end.</param>
    void MisionCumplida(float a) => Contorno(Holgado(en.mision.caja), Idioma.T("hud.mision.cumplida"), stMedio,
        UiPack.Amarillo.WithAlpha(a), UiPack.TealOscuro.WithAlpha(0.9f * a), (int)((1f - a) * 10f + Bonus.LetraCumplida));
}

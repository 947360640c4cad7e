namespace Kuvra;

// The pause card: the only thing on screen while the match stands still.
public partial class HudKuvra
{
    const float VELO_PAUSA = 0.15f, SALTA_PAUSA = 0.3f;   // seconds

    bool pausaVisible;
    float pausaAbreT;

    void DibujarPausa(KuvraMain m)
    {
        SlotsPxCount = 0;
        if (!pausaVisible)
        {
            pausaVisible = true;
            pausaAbreT = Clock.UnscaledNow;
        }
        float t = Clock.UnscaledNow - pausaAbreT;
        Gui.Fill(new(0f, 0f, anchoV, altoV), new Color(0.04f, 0.03f, 0.12f, 0.52f * Calc.Clamp01(t / VELO_PAUSA)));

        float w = Segun(950f, 820f, 620f), h = Segun(780f, 810f, 575f);
        var tarjeta = new Rect((anchoV - w) * 0.5f, esVertical ? altoV * 0.5f - 450f : apaisadoMovil ? 150f : (altoV - h) * 0.5f, w, h);
        Matrix4x4 lienzo = Gui.Matrix;
        float k = 0.88f + 0.12f * UiPack.EaseOutBack(t / SALTA_PAUSA);
        Gui.Matrix = Gui.ScaleAbout(tarjeta.Center, k, k) * lienzo;

        Matrix4x4 antes = AjusteHud.Abrir("pausa.tarjeta", tarjeta);
        TarjetaPopup(tarjeta, Segun(100f, 104f, 80f), Idioma.T("hud.pausa.titulo"), UiPack.ICO_PAUSA, Segun(52, 56, 46), "pausa.icono", 1f, UiPack.Crema);
        AjusteHud.Cerrar(antes);

        float lado = Segun(84f, 86f, 64f);
        var cerrar = new Rect(tarjeta.Right - 0.62f * lado, tarjeta.Y - 0.38f * lado, lado, lado);
        antes = AjusteHud.Abrir("pausa.cerrar", cerrar);
        if (UiPack.BotonCerrar(cerrar)) m.pausado = false;
        AjusteHud.Cerrar(antes);

        if (BotonDePausa(tarjeta, 0, "pausa.reanudar", "hud.pausa.reanudar", UiPack.Tono.Verde)) m.pausado = false;
        if (BotonDePausa(tarjeta, 1, "pausa.reintentar", "hud.boton.reintentar", UiPack.Tono.Celeste))
        {
            m.pausado = false;
            m.Reintentar();
        }
        if (BotonDePausa(tarjeta, 2, "pausa.menu", Campania.modoDevastacion ? "hud.boton.menu" : "hud.boton.elegirpueblo", UiPack.Tono.Coral))
        {
            m.pausado = false;
            m.IrAlMenu();
        }
        bool full = KuvraMain.Grafica == 2;
        if (BotonDePausa(tarjeta, 3, "pausa.graficos", full ? "hud.grafica.full" : "hud.grafica.medio", UiPack.Tono.Celeste)) KuvraMain.Grafica = full ? 1 : 2;

        if (!KuvraMain.EsTactil)
        {
            float ancho = Segun(520f, 460f, 360f);
            var pista = new Rect(tarjeta.Center.X - ancho * 0.5f, tarjeta.Bottom + Segun(26f, 20f, 20f), ancho, Segun(60f, 56f, 44f));
            antes = AjusteHud.Abrir("pausa.hint", pista);
            UiPack.PlacaTexto(pista, Idioma.T("hud.pausa.tecla"), Segun(28, 26, 22), false, -1, 1f, null, 0f);
            AjusteHud.Cerrar(antes);
        }
        Gui.Matrix = lienzo;
    }

    bool BotonDePausa(Rect tarjeta, int fila, string id, string clave, UiPack.Tono tono)
    {
        float ancho = Segun(900f, 700f, 460f);
        var r = new Rect((anchoV - ancho) * 0.5f, tarjeta.Y + Segun(150f, 160f, 116f) + fila * Segun(140f, 150f, 112f), ancho, Segun(110f, 118f, 92f));
        Matrix4x4 antes = AjusteHud.Abrir(id, r);
        bool clic = UiPack.Boton(r, Idioma.T(clave), Segun(36, 40, 30), tono);
        AjusteHud.Cerrar(antes);
        return clic;
    }
}

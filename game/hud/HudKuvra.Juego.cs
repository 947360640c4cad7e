namespace Kuvra;

// The screen of a match in play, in three steps: what it animates by itself, where everything stands, and the drawing.
public partial class HudKuvra
{
    const float ENTRA_HUD = 0.35f;       // seconds of the fade when a match begins

    bool hudEntrado;
    float hudEntraT;

    public void DibujarJuego(KuvraMain m)
    {
        RectObjetivoV = RectCuotaV = RectTimerV = RectPadV = RectRafagaV = RectTerremotoV = RectProhibidoV = RectSlot0V = default;
        CartasVisibles = false;
        if (m.pausado)
        {
            DibujarPausa(m);
            return;
        }
        pausaVisible = false;
        ConmutarFps();
        if (Gui.Repainting) Animar(m, Clock.Dt);
        Ubicar(m);

        CapasHud.Layout(esVertical, apaisadoMovil);
        CapasHud.AnchoV = anchoV;
        CapasHud.Dibujar(deFrente: false);
        using (Lienzo.Tenue(Entrado())) DibujarPiezas(m);
    }

    /// <summary>What rolls, eases or rings on the screen alone. Once a picture.</summary>
    void Animar(KuvraMain m, float dt)
    {
        RodarPuntos(m, dt);
        LlenarObjetivo(m, dt);
        AvisarCandado(m, dt);
        AnimarPoderes(m, dt);
        AnimarControles(m, dt);
        BarrerRadar(m);
    }

    /// <summary>From back to front.</summary>
    void DibujarPiezas(KuvraMain m)
    {
        BotonPausa(m);
        DibujarPuntos();
        DibujarTimer(m);
        DibujarTiempoExtra(m);
        DibujarRival(m);
        if (Campania.modoDevastacion) DibujarDevastacion(m);
        else DibujarObjetivo(m);
        DibujarProhibido(m);
        DibujarBossBar(m);
        DibujarMision(m);
        DibujarCombo(m);
        DibujarHeroBotin(m.disputaT);
        DibujarAnuncio(m);
        DibujarBarra(m);
        DibujarFuerza(m);
        DibujarTags();
        DibujarMinimapa(m);
        DibujarFlechasBorde();
        DibujarPoderesActivos(m);
        DibujarAyuda(m);
        DibujarSoplido(m);
        DibujarRafaga(m);
        DibujarJoystick();
        DibujarAlerta(m);
        DibujarPopups();

        CapasHud.Dibujar(deFrente: true);
        if (mostrarFps) DibujarFps();
        if (!m.victoria) DibujarTutorial(m);
    }

    /// <summary>The whole play HUD fades in once, when the storm has landed.</summary>
    float Entrado()
    {
        if (!hudEntrado)
        {
            hudEntrado = true;
            hudEntraT = Clock.UnscaledNow;
        }
        return Calc.SmoothStep(0f, ENTRA_HUD, Clock.UnscaledNow - hudEntraT);
    }

    /// <summary>Runs in every pass outside of play.</summary>
    void SoltarPartida()
    {
        SlotsPxCount = 0;
        CartasVisibles = false;
        avisoCandadoDado = false;
        avisoCandadoT = 0f;
        heroSubTxt = default;
    }
}

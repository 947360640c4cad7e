namespace Kuvra;

// The screen of a match in play: what is drawn, from back to front, and how the panels at the top share their room.
public partial class HudKuvra
{
    const float ENTRA_HUD = 0.35f;       // seconds of the fade when a match begins
    const float BAJO_PANELES = 94f;      // the strength bar stands so far below offY

    // ── what the tutorial points at: canvas units, empty when not drawn ─────
    public static Rect RectObjetivoV, RectCuotaV, RectTimerV, RectPadV, RectRafagaV, RectTerremotoV, RectProhibidoV, RectSlot0V;

    // ── the stack at the top ────────────────────────────────────────────────
    float offY;                          // everything below the top panels is placed from here
    float prohibYV;                      // portrait: top of the forbidden plate
    float bossBarY;

    bool hudEntrado, tresDedosPrev;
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

        CapasHud.Layout(esVertical, apaisadoMovil);
        CapasHud.AnchoV = anchoV;
        CapasHud.Dibujar(false);
        Color tinte = Gui.Tint;
        Gui.Tint = tinte.Con(Entrado());

        BotonPausa(m);
        DibujarPuntos(m);
        DibujarTimer(m);
        if (m.rival.Alive()) DibujarRival(m, m.rival);
        AvisarCandado(m);
        DibujarPanelesDeArriba(m);
        if (!m.victoria) DibujarMision(m);     // nothing left to ask for: it would only stand still
        DibujarCombo(m);
        bool hero = PrepararHero(m);
        if (hero) DibujarHeroBotin(m.disputaT);
        DibujarAnuncio(m, hero);
        DibujarBarra(m);
        if (!Campania.Actual.sinFuerza) DibujarFuerza(m);
        DibujarTags(m);
        DibujarMinimapa(m);
        if (esVertical) DibujarFlechasBorde(m);
        DibujarPoderesActivos(m);
        DibujarSoplido(m);
        DibujarRafaga(m);
        DibujarJoystick();
        DibujarAlerta(m);
        DibujarPopups(m);

        CapasHud.Dibujar(true);
        if (mostrarFps) DibujarFps();
        if (m.victoria) TutorialKuvra.PildoraPx = default; else DibujarTutorial(m);
        Gui.Tint = tinte;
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

    /// <summary>F6, or a third finger: once for each touch, not for each frame of it.</summary>
    void ConmutarFps()
    {
        if (Gui.Event.Kind == GuiEventKind.KeyDown && Gui.Event.Key == Key.F6 && !Gui.Event.Used)
        {
            mostrarFps = !mostrarFps;
            Gui.Event.Use();
        }
        if (!Gui.Repainting) return;
        bool tres = Input.Touches.Count > 2;
        if (tres && !tresDedosPrev) mostrarFps = !mostrarFps;
        tresDedosPrev = tres;
    }

    void BotonPausa(KuvraMain m)
    {
        float lado = Segun(100f, 104f, 88f);
        var r = new Rect(safeIzq + 40f, esVertical ? safeTop + 16f : 22f, lado, lado);
        Matrix4x4 antes = AjusteHud.Abrir("pausa", r);
        if (!TutorialKuvra.EnCartel && UiPack.BotonRedondo(r, "II", Segun(40, 42, 34), false)) m.pausado = true;
        AjusteHud.Cerrar(antes);
    }

    // ── the stack ───────────────────────────────────────────────────────────
    void DibujarPanelesDeArriba(KuvraMain m)
    {
        MedirPila(m);
        if (Campania.modoDevastacion) DibujarDevastacion(m);
        else
        {
            DibujarObjetivo(m);
            DibujarProhibido(m);
            BajarPila(m);
        }
        if (m.boss.Alive()) DibujarBossBar(m);
    }

    void MedirPila(KuvraMain m)
    {
        ConfigPueblo c = Campania.Actual;
        bool prohibe = c.prohibidoTipo != null, lista = c.objetivo == TipoObjetivo.Lista;
        if (Campania.modoDevastacion)
        {
            offY = Segun(safeTop + 176f, 44f, 24f);
            bossBarY = Segun(offY + 94f, 130f, 104f);
        }
        else if (esVertical)
        {
            float paneles = !lista || c.listaTipos == null ? 142f : c.listaTipos.Length > 4 ? 432f : 252f;
            prohibYV = safeTop + 150f + paneles + (HayCarrera(m) ? ALTO_RIVAL : 0f);
            offY = prohibYV + (prohibe ? 60f : 0f) - 94f;
            bossBarY = prohibYV + 6f;
        }
        else
        {
            offY = apaisadoMovil
                ? (prohibe ? 58f : 0f) + (lista ? 118f : 44f)
                : (lista ? KuvraMain.EsTactil ? 112f : 92f : 24f) + (prohibe ? 38f : 0f);
            bossBarY = apaisadoMovil ? 146f : 112f;
        }
        if (m.boss.Alive()) offY += Segun(140f, 124f, 104f);
    }

    /// <summary>A tall list of goals, or a plate below it, reaches further down than the fixed offsets allow for.</summary>
    void BajarPila(KuvraMain m)
    {
        const float AIRE_LISTA = 18f;    // the list's frame ends so far below its card
        const float SOBRE_JEFE = 8f;     // the boss bar's frame begins so far above it
        const float SOBRE_FUERZA = 82f;  // the strength bar's frame begins so far below offY
        float abajo = RectObjetivoV.Bottom;
        if (HayCarrera(m)) abajo += ALTO_RIVAL;
        else if (Campania.Actual.objetivo == TipoObjetivo.Lista) abajo -= AIRE_LISTA;
        abajo = MathF.Max(abajo, RectProhibidoV.Bottom);
        if (m.boss.Alive() && abajo + SOBRE_JEFE > bossBarY)
        {
            offY += abajo + SOBRE_JEFE - bossBarY;
            bossBarY = abajo + SOBRE_JEFE;
        }
        offY = MathF.Max(offY, abajo - (esVertical ? SOBRE_FUERZA + 6f : SOBRE_FUERZA));
    }

    /// <summary>
    /// How far a message must move to stay clear of the strength bar: down, or up when there is no room below.
    /// </summary>
    public float SeparacionBajoEnergia(Rect msg)
    {
        if (Campania.Actual.sinFuerza) return 0f;
        var (marco, barra) = MedirFuerza();
        Rect r = AjusteHud.Ajustado("fuerza", marco, barra);
        if (r.X >= msg.Right || msg.X >= r.Right) return 0f;
        float margen = Segun(16f, 16f, 12f), debajo = r.Bottom + margen;
        if (msg.Bottom <= r.Y - margen || msg.Y >= debajo) return 0f;
        float baja = debajo - msg.Y;
        return msg.Bottom + baja > altoV - margen ? r.Y - margen - msg.Bottom : baja;
    }

    // ── forgetting ──────────────────────────────────────────────────────────
    /// <summary>Runs in every pass outside of play.</summary>
    void SoltarPartida()
    {
        SlotsPxCount = 0;
        CartasVisibles = false;
        heroArmado = avisoCandadoDado = false;
        avisoCandadoT = 0f;
    }
}

namespace Kuvra;

/// <summary>
/// Every screen and every overlay. Drawn anew in each GUI pass from the controller's fields, on the canvas of
/// <see cref="Lienzo"/>. This file holds the frame around all screens; each screen stands in its own.
/// </summary>
public partial class HudKuvra : Behaviour
{
    const float DESLIZA = 0.22f;         // seconds in which a new screen slides into place
    const float DESDE = 16f;             // canvas units below it

    // ── the canvas, set at the start of every pass ──────────────────────────
    public float escala = 1f;               // screen pixels per canvas unit
    public float anchoV = 1920f, altoV = 1080f;   // the whole window in play, the stage in its middle in the menus
    Rect ventana;                           // the whole window: veils and backdrops cover this
    public bool esVertical;                 // portrait
    public bool apaisadoMovil;              // phone in landscape; neither of both is the desktop
    public float safeIzq, safeDer, safeTop;

    // ── which screen ────────────────────────────────────────────────────────
    const int PORTADA = 0, NIVELES = 1, SKINS = 3;
    public int pantallaMenu;                // one of these
    int pantallaAnimada = -1;
    float pantallaCambioT;                  // unscaled time of the last change

    // ── for the touch controls: screen pixels from the bottom left ──────────
    public static readonly Rect[] SlotsPx = new Rect[4];
    public static int SlotsPxCount;
    public static readonly Rect[] CartasPx = new Rect[3];
    public static bool CartasVisibles;

    // ── named colours ───────────────────────────────────────────────────────
    public static readonly Color
        COL_NAVY        = new(0.13f, 0.19f, 0.24f, 0.97f),  COL_FIN_OK      = new(0.10f, 0.52f, 0.28f),
        COL_CORAL       = new(0.88f, 0.47f, 0.37f),         COL_FIN_MAL     = new(0.80f, 0.20f, 0.14f),
        COL_VERDE       = new(0.28f, 0.80f, 0.35f),         COL_FIN_ORO     = new(0.72f, 0.46f, 0.04f),
        COL_CELESTE     = new(0.02f, 0.78f, 0.81f),         COL_ROJO        = new(0.92f, 0.20f, 0.20f),
        COL_DORADO      = new(1.00f, 0.79f, 0.44f),         COL_TINTA       = new(0.15f, 0.20f, 0.35f),
        COL_DORADO_OSC  = new(0.55f, 0.35f, 0.05f),         COL_PILDORA_TXT = new(1.00f, 0.97f, 0.90f);

    static readonly Color ROJO_HONDO = new(0.55f, 0.07f, 0.08f);   // the low point of a red pulse

    // ── texts of numbers ────────────────────────────────────────────────────
    /// <summary>"0" to "60".</summary>
    public static readonly string[] NUMS = [.. Enumerable.Range(0, 61).Select(n => n.ToString())];

    protected override void Wake()
    {
        EnSkins = false;
        if (AjusteHud.Editando) AjusteHud.Toggle(juegoEnPausa: false);   // the new scene runs at normal speed
    }

    /// <summary>
    /// The first pictures and letters of the play screen would stop the game just as the storm lands. So they are made now, behind the
    /// loading picture; twice, because letters that stand still are drawn again for their exact size.
    /// </summary>
    protected override void Start()
    {
        for (int i = 0; i < 2; i++) FrameLoop.Rehearse(EnsayarJuego);
    }

    void EnsayarJuego()
    {
        PrepararCuadro(Lienzo.Ventana);
        Ubicar(KuvraMain.I!);
        DibujarPiezas(KuvraMain.I!);
        en = default;
    }

    protected override void LateStep(float dt)
    {
        if (KuvraMain.I is { estado: KuvraMain.Estado.Final } m) SonarEstrellas(m);
    }

    // ── one pass ────────────────────────────────────────────────────────────
    protected override void OnGui()
    {
        if (KuvraMain.I is not { } m) return;
        PrepararCuadro(m.estado == KuvraMain.Estado.Juego ? Lienzo.Ventana : Lienzo.Escenario);
        AvisoYaw();
        TeclasDeEditor(m);
        if (AjusteHud.Editando) AjusteHud.ProcesarInput();
        TutorialKuvra.PildoraPx = default;   // only what this pass draws can be touched
        if (m.estado != KuvraMain.Estado.Juego) SoltarPartida();
        if (m.estado != KuvraMain.Estado.Final) SoltarFinal();

        float falta = Entrada(m);
        if (m.estado == KuvraMain.Estado.Juego) DibujarJuego(m);   // play begins without a slide
        else
        {
            using var desliza = Lienzo.Con(Matrix4x4.CreateTranslation(0f, falta, 0f));
            switch (m.estado)
            {
                case KuvraMain.Estado.Menu: DibujarMenu(m); break;     // cover, level grid and workshop
                case KuvraMain.Estado.Intro: DibujarIntro(m); break;
                case KuvraMain.Estado.Final: DibujarFinal(m); break;   // results, reward cards and the last party
            }
        }
        if (AjusteHud.Editando) DibujarEditorHud();
        if (m.flash > 0f && !m.pausado) Gui.Fill(ventana, new(1f, 0.96f, 0.88f, 0.5f * Calc.Clamp01(m.flash)));
    }

    void PrepararCuadro(Rect parte)
    {
        PrepararEstilos();
        AplicarFuenteIdioma();
        TenderLienzo(parte);
        AjusteHud.Layout(esVertical, apaisadoMovil);
    }

    void TenderLienzo(Rect parte)
    {
        esVertical = Lienzo.Formato == Formato.Vertical;
        apaisadoMovil = Lienzo.Formato == Formato.Movil;
        escala = Lienzo.Escala;
        (anchoV, altoV) = (parte.Width, parte.Height);
        ventana = Lienzo.Ventana.Moved(-parte.X, -parte.Y);

        Rect seguro = Screen.SafeArea;   // from the bottom left
        safeIzq = MathF.Max(0f, seguro.X / escala - parte.X);
        safeDer = MathF.Max(0f, (Screen.Width - seguro.Right) / escala - parte.X);
        safeTop = MathF.Max(0f, (Screen.Height - seguro.Bottom) / escala - parte.Y);
        Gui.Matrix = Lienzo.APixeles(parte);
    }

    void TeclasDeEditor(KuvraMain m)
    {
        if (TutorialKuvra.EnCartel) return;
        if (Pulsada(Key.F11)) AjusteHud.Toggle(m.pausado);
        if (Pulsada(Key.F9)) AjusteHud.VistaMovil = !AjusteHud.VistaMovil;
    }

    /// <summary>This pass brings that key, and nobody has taken it yet. Whoever asks takes it.</summary>
    static bool Pulsada(Key tecla)
    {
        if (Gui.Event.Kind != GuiEventKind.KeyDown || Gui.Event.Key != tecla || Gui.Event.Used) return false;
        Gui.Event.Use();
        return true;
    }

    /// <summary>How far below its place a screen still is.</summary>
    float Entrada(KuvraMain m)
    {
        int pantalla = m.estado == KuvraMain.Estado.Menu ? pantallaMenu : m.estado * 100;
        if (pantalla != pantallaAnimada)
        {
            pantallaAnimada = pantalla;
            pantallaCambioT = Clock.UnscaledNow;
        }
        return DESDE * (1f - UiPack.EaseOut((Clock.UnscaledNow - pantallaCambioT) / DESLIZA));
    }
}

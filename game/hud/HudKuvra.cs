namespace Kuvra;

/// <summary>
/// Every screen and every overlay. Drawn anew in each GUI pass from the controller's fields, on a canvas of 1080 units
/// whose transform the frame sets.
/// </summary>
public partial class HudKuvra : Behaviour
{
    // ── the canvas, set at the start of every pass ──────────────────────────
    public float escala = 1f;               // screen pixels per canvas unit
    public float anchoV = 1920f, altoV = 1080f;
    public bool esVertical;                 // portrait
    public bool apaisadoMovil;              // phone in landscape
    public float safeIzq, safeDer, safeTop;

    // ── which screen ────────────────────────────────────────────────────────
    public int pantallaMenu;                // 0 cover, 1 level grid, 3 skins workshop

    /// <summary>The skins workshop is up: the camera frames the storm.</summary>
    public static bool EnSkins;

    /// <summary>Where a press begins to turn the storm on its turntable: screen pixels, y from the top.</summary>
    public static Rect ZonaArrastreSkins;
    public static bool mostrarFps;

    // ── for the touch controls: screen pixels from the bottom left ──────────
    public static readonly Rect[] SlotsPx = new Rect[4];
    public static int SlotsPxCount;
    public static readonly Rect[] CartasPx = new Rect[3];
    public static bool CartasVisibles;

    // ── what the tutorial points at: canvas units, empty when not drawn ─────
    public static Rect RectObjetivoV, RectCuotaV, RectTimerV, RectPadV, RectRafagaV, RectTerremotoV, RectProhibidoV, RectSlot0V;

    // ── named colours ───────────────────────────────────────────────────────
    public static readonly Color
        COL_NAVY        = new(0.13f, 0.19f, 0.24f, 0.97f),  COL_FIN_OK      = new(0.10f, 0.52f, 0.28f),
        COL_CORAL       = new(0.88f, 0.47f, 0.37f),         COL_FIN_MAL     = new(0.80f, 0.20f, 0.14f),
        COL_VERDE       = new(0.28f, 0.80f, 0.35f),         COL_FIN_ORO     = new(0.72f, 0.46f, 0.04f),
        COL_CELESTE     = new(0.02f, 0.78f, 0.81f),         COL_ROJO        = new(0.92f, 0.20f, 0.20f),
        COL_DORADO      = new(1.00f, 0.79f, 0.44f),         COL_TINTA       = new(0.15f, 0.20f, 0.35f),
        COL_DORADO_OSC  = new(0.55f, 0.35f, 0.05f),         COL_PILDORA_TXT = new(1.00f, 0.97f, 0.90f);

    /// <summary>"0" to "60".</summary>
    public static readonly string[] NUMS = [.. Enumerable.Range(0, 61).Select(n => n.ToString())];

    // ── the skins workshop ──────────────────────────────────────────────────
    public void EntrarSkins(KuvraMain m) { }
    public void SalirSkins(KuvraMain m) { }
}

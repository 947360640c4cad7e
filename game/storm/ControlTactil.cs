namespace Kuvra;

/// <summary>
/// Fingers as commands: a floating joystick, the blow and gust buttons, power slots. It only says what is wanted; storm
/// and match take it from here. Everything in pixels from the bottom left.
/// </summary>
public sealed class ControlTactil : Behaviour
{
    // Shares of the screen's height
    const float RADIO_MANDO = 0.11f;
    const float LADO_SOPLIDO = 0.36f, LADO_RAFAGA = 0.22f, DESDE_ABAJO = 0.055f, DESDE_DERECHA = 0.035f, ENTRE_BOTONES = 0.03f;
    const float MANDO_DESDE_ABAJO = 0.06f, MANDO_HASTA_X = 0.48f;     // where the joystick may start; the second of the width
    const float LADO_PAUSA = 130f;                                    // interface units
    const int SIN_DEDO = -1;

    public static Vector2 mov;              // joystick, at most 1 long
    public static bool arrastrando;         // a finger holds it
    public static Vector2 basePx, knobPx;   // where the finger landed, and where the knob is
    public static bool soplidoPedido, rafagaPedida;

    public int dedoMov = SIN_DEDO;          // the finger on the joystick

    /// <summary>Touch is in use: the interface shows its buttons. Where fingers stand in for the mouse, also while none is down.</summary>
    public static bool Activo => App.IsMobile || !Input.MousePresent || Input.Touches.Count > 0 || AjusteHud.VistaMovil;

    public static bool JuegoJugable() => KuvraMain.I is { JuegoActivo: true, pausado: false };
    static bool PuedePedir() => KuvraMain.I is { JuegoActivo: true, pausado: false, EnMudanza: false };

    public static bool ConsumirSoplido() => Consumir(ref soplidoPedido);
    public static bool ConsumirRafaga() => Consumir(ref rafagaPedida);

    static bool Consumir(ref bool pedido)
    {
        bool habia = pedido;
        pedido = false;
        return habia;
    }

    // ── zones: x, y is the lower left corner ────────────────────────────────
    /// <summary>There is a key or a button for the gust.</summary>
    public static bool HayRafaga => !Activo || !Screen.Upright;

    /// <summary>The screen's height in landscape; less in a window near a square, where the buttons shrink with the interface.</summary>
    static float AltoUtil => Lienzo.LADO_CORTO * Lienzo.Escala;

    /// <summary>On an upright screen shares of the height would cover the joystick: there the button is small.</summary>
    public static Rect ZonaSoplido()
    {
        float h = AltoUtil, lado = LADO_SOPLIDO * h, k = Lienzo.Escala;
        return Screen.Upright
            ? new(Screen.SafeArea.Right - 330f * k, 150f * k, 220f * k, 220f * k)
            : new(Screen.Width - lado - DESDE_DERECHA * h, DESDE_ABAJO * h, lado, lado);
    }

    /// <summary>An upright screen has no room for it.</summary>
    public static Rect ZonaRafaga()
    {
        if (Screen.Upright) return default;
        float h = AltoUtil, lado = LADO_RAFAGA * h;
        return new(ZonaSoplido().X - lado - ENTRE_BOTONES * h, DESDE_ABAJO * h, lado, lado);
    }

    public static bool EnBotonPausa(Vector2 pos)
    {
        float k = Lienzo.Escala;
        if (k <= 0f) return false;
        Rect seguro = Screen.SafeArea;
        float x = (pos.X - seguro.X) / k, y = (seguro.Y + seguro.Height - pos.Y) / k;
        return x >= 0f && x < LADO_PAUSA && y >= 0f && y < LADO_PAUSA;
    }

    public static bool TapEnSlots(Vector2 pos)
    {
        if (!JuegoJugable()) return false;
        int n = Math.Min(HudKuvra.SlotsPxCount, HudKuvra.SlotsPx.Length);
        for (int i = 0; i < n; i++)
        {
            if (!HudKuvra.SlotsPx[i].Contains(pos)) continue;
            KuvraMain.I!.ActivarPorIndice(i);
            return true;
        }
        return false;
    }

    // ── fingers ─────────────────────────────────────────────────────────────
    protected override void OnEnable()
    {
        soplidoPedido = rafagaPedida = false;
        Soltar();
    }

    void Soltar()
    {
        dedoMov = SIN_DEDO;
        mov = default;
        arrastrando = false;
    }

    protected override void Step(float dt)
    {
        if (Input.Touches.Count == 0)
        {
            if (dedoMov != SIN_DEDO) Soltar();   // also when the end of the touch was missed
            return;
        }
        for (int i = 0; i < Input.Touches.Count; i++)
        {
            Touch toque = Input.Touches[i];
            if (toque.Phase == TouchPhase.Began) Empezar(toque);
            else if (toque.Finger != dedoMov) continue;
            else if (toque.Phase is TouchPhase.Ended or TouchPhase.Cancelled) Soltar();
            else Arrastrar(toque.Position);
        }
    }

    void Arrastrar(Vector2 pos)
    {
        float radio = RADIO_MANDO * AltoUtil;
        Vector2 tiron = pos - basePx;
        if (tiron.Length() > radio) tiron = tiron.Unit() * radio;
        knobPx = basePx + tiron;
        mov = tiron / radio;
    }

    void Empezar(Touch toque)
    {
        Vector2 pos = toque.Position;
        if (TutorialKuvra.HayPaso && TutorialKuvra.PildoraPx.Width > 0f && TutorialKuvra.PildoraPx.Contains(pos))
        {
            TutorialKuvra.CerrarPorToque();
            return;
        }
        if (TapEnSlots(pos)) return;

        if (ZonaSoplido().Contains(pos)) soplidoPedido |= PuedePedir();
        else if (ZonaRafaga().Contains(pos)) rafagaPedida |= PuedePedir();
        else if (dedoMov == SIN_DEDO && JuegoJugable() && !EnBotonPausa(pos)
            && pos.X < MANDO_HASTA_X * Screen.Width && pos.Y > MANDO_DESDE_ABAJO * Screen.Height)
        {
            dedoMov = toque.Finger;
            basePx = knobPx = pos;
            arrastrando = true;
        }
    }
}

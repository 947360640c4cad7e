namespace Kuvra;

/// <summary>Fingers as commands: a floating joystick, the blow and gust buttons, power slots. Pixels from the bottom left.</summary>
public sealed class ControlTactil : Behaviour
{
    public static Vector2 mov;              // joystick, at most 1 long
    public static bool arrastrando;         // a finger holds it
    public static Vector2 basePx, knobPx;   // where the finger landed, and where the knob is
    public static bool soplidoPedido, rafagaPedida;

    public int dedoMov = -1;

    public static bool Activo => false;
    public static bool ConsumirSoplido() => false;
    public static bool ConsumirRafaga() => false;
    public static bool JuegoJugable() => false;
    public static bool TapEnSlots(Vector2 pos) => false;
    public static bool EnBotonPausa(Vector2 pos) => false;

    /// <summary>x, y is the lower left corner, as for touches.</summary>
    public static Rect ZonaSoplido() => default;
    public static Rect ZonaRafaga() => default;
}

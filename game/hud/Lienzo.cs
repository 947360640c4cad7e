namespace Kuvra;

/// <summary>The three layouts of the interface: upright, phone in landscape, desktop.</summary>
public enum Formato { Vertical, Movil, Pc }

/// <summary>
/// The canvas on which the interface is laid out. Its short side is 1080 units, unless the window is too near a square for
/// the layout: then everything is drawn smaller, and the canvas is larger. Follows from the window alone.
/// </summary>
public static class Lienzo
{
    public const float LADO_CORTO = 1080f;

    /// <summary>The least that each layout needs along its long side.</summary>
    static readonly Medida LadoLargo = new(1920f, 1920f, 1600f);

    public static Formato Formato => Screen.Upright ? Formato.Vertical : KuvraMain.EsTactil ? Formato.Movil : Formato.Pc;

    /// <summary>Screen pixels per canvas unit.</summary>
    public static float Escala => MathF.Min(Math.Min(Screen.Width, Screen.Height) / LADO_CORTO, Math.Max(Screen.Width, Screen.Height) / LadoLargo);

    /// <summary>The whole window. Play uses it all: its pieces hold on to the edges.</summary>
    public static Rect Ventana => new(0f, 0f, Screen.Width / Escala, Screen.Height / Escala);

    /// <summary>The middle of the window, 1080 units along its short side. The menus stand there.</summary>
    public static Rect Escenario => Ventana is var v && Screen.Upright
        ? Rect.Around(v.Center, LADO_CORTO, v.Height)
        : Rect.Around(v.Center, v.Width, LADO_CORTO);

    /// <summary>From the units of a part of the window, counted from its own corner, to screen pixels.</summary>
    public static Matrix4x4 APixeles(Rect parte) => Matrix4x4.CreateTranslation(parte.X, parte.Y, 0f) * Matrix4x4.CreateScale(Escala, Escala, 1f);

    // ── for the length of a `using` ─────────────────────────────────────────
    /// <summary>Moves, turns or scales what is drawn, on top of the transform in force.</summary>
    public static Tramo Con(Matrix4x4 transformacion) => new(transformacion * Gui.Matrix, Gui.Tint);

    /// <summary>Fades what is drawn.</summary>
    public static Tramo Tenue(float alfa) => new(Gui.Matrix, Gui.Tint.Con(alfa));

    /// <summary>Draws in a part of the window, whatever slides or jumps around the caller.</summary>
    public static Tramo En(Rect parte) => new(APixeles(parte), Gui.Tint);
}

/// <summary>A stretch of drawing under its own transform and tint. Its end brings back those from before.</summary>
public readonly ref struct Tramo
{
    readonly Matrix4x4 antes;
    readonly Color tinteAntes;

    public Tramo(Matrix4x4 matriz, Color tinte)
    {
        (antes, tinteAntes) = (Gui.Matrix, Gui.Tint);
        (Gui.Matrix, Gui.Tint) = (matriz, tinte);
    }

    public void Dispose()
    {
        AjusteHud.Cerrar(antes);
        Gui.Tint = tinteAntes;
    }
}

namespace Kuvra;

// Finding places on the canvas, and the ways between it, the pixels of the screen and the town.
public partial class HudKuvra
{
    const float MARGEN = 40f;            // canvas units between the window's sides and what holds on to them

    float Izquierda => safeIzq + MARGEN;
    float Derecha => anchoV - safeDer - MARGEN;

    /// <summary>Where the rows of an upright screen begin. Wide ones have their notch at the side.</summary>
    float Techo => esVertical ? safeTop : 0f;

    /// <summary>As far from the left edge as from the right.</summary>
    Rect Centrado(float y, float ancho, float alto) => new((anchoV - ancho) * 0.5f, y, ancho, alto);

    static Rect Disco(Vector2 c, float diametro) => Rect.Around(c, diametro, diametro);

    /// <summary>Degrees, clockwise from straight up.</summary>
    static float Grados(Vector2 rumbo) => MathF.Atan2(rumbo.X, -rumbo.Y) * Calc.DEG;

    // ── to and from the canvas ──────────────────────────────────────────────
    /// <summary>A pixel rectangle of the touch controls, whose origin is the bottom left, in canvas units.</summary>
    public Rect AVirtual(Rect zona, float margen) => new(
        zona.X / escala - margen, (Screen.Height - zona.Bottom) / escala - margen,
        zona.Width / escala + 2f * margen, zona.Height / escala + 2f * margen);

    /// <summary>The way back.</summary>
    Rect APixeles(Rect r) => new(r.X * escala, Screen.Height - r.Bottom * escala, r.Width * escala, r.Height * escala);

    /// <summary>A place on the screen, counted from the bottom left, on the canvas.</summary>
    Vector2 DePixeles(Vector2 p) => new(p.X / escala, (Screen.Height - p.Y) / escala);

    /// <summary>A place of a menu in screen pixels, without the slide of a screen that has just come up.</summary>
    static Rect EnPixelesQuietos(Rect r)
    {
        using (Lienzo.En(Lienzo.Escenario)) return Gui.ToPixels(r);
    }

    /// <summary>Where a place of the town is on the canvas. False when the player cannot see it.</summary>
    public bool ProyectarMundo(Vector3 pos, out Vector2 p)
    {
        p = default;
        if (Camera.Main is not { } cam) return false;
        Vector3 pixel = cam.ToScreen(BentWorld.Bend(pos));
        if (pixel.Z <= 0f) return false;
        p = DePixeles(new(pixel.X, pixel.Y));
        return p.X > -50f && p.X < anchoV + 50f && p.Y > -50f && p.Y < altoV + 50f;
    }
}

namespace Kuvra;

/// <summary>Portraits: the storm in the part of the picture that the interface leaves free, in the workshop and at the last party.</summary>
public sealed partial class CamaraKuvra
{
    // The workshop. Metres from the storm's foot; from above the crown of cloud, which would hide a hat's brim.
    const float TALLER_LEJOS = 46f, TALLER_ALTO = 14f;
    const float TALLER_CENTRO = 7.9f;
    static readonly Vector2 TALLER_TAM = new(17.6f, 22f);   // welder, lift, the tallest hat and the sign over it
    const float TALLER_ENTRA = 1.15f;                       // the view begins so much wider, and closes in

    /// <summary>The camera slides sideways and never turns, so that the wall and the sign stay level.</summary>
    void Retratar(Tornado t, bool entra, float dt)
    {
        mezclaJuego = 0f;
        Rect hueco = EnPantalla(HudKuvra.HuecoRetrato);
        float porMetro = MathF.Min(hueco.Width / TALLER_TAM.X, hueco.Height / TALLER_TAM.Y), foco = porMetro * TALLER_LEJOS;
        Vector2 aparte = hueco.Center - 0.5f * new Vector2(Screen.Width, Screen.Height);
        float picado = MathF.Atan2(TALLER_ALTO - TALLER_CENTRO, TALLER_LEJOS) - MathF.Atan2(aparte.Y, foco);
        float fov = 2f * MathF.Atan2(0.5f * Screen.Height, foco) * Calc.DEG;

        Node.Position = t.Node.Position + new Vector3(-aparte.X / porMetro, TALLER_ALTO, -TALLER_LEJOS);
        Node.Rotation = Turn.Euler(picado * Calc.DEG, 0f, 0f);
        if (cam.Alive()) cam.FieldOfView = entra ? TALLER_ENTRA * fov : Calc.Lerp(cam.FieldOfView, fov, 5f * dt);
    }

    /// <summary>The whole picture as long as the interface has not said what it leaves free.</summary>
    static Rect EnPantalla(Rect hueco) => hueco.Width > 0f && hueco.Height > 0f ? hueco : new(0f, 0f, Screen.Width, Screen.Height);
}

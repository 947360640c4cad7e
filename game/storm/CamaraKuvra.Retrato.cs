namespace Kuvra;

/// <summary>Portraits: the storm in the part of the picture that the interface leaves free, in the workshop and at the last party.</summary>
public sealed partial class CamaraKuvra
{
    // The workshop. Metres from the storm's foot; from above the crown of cloud, which would hide a hat's brim.
    const float TALLER_LEJOS = 46f, TALLER_ALTO = 14f;
    const float TALLER_CENTRO = 7.9f;
    static readonly Vector2 TALLER_TAM = new(18.2f, 22f);   // welder, lift, the tallest hat and the sign over it
    const float TALLER_ENTRA = 1.15f;                       // the view begins so much wider, and closes in

    // The party. Sizes of the storm at scale 1, with some sky round it.
    const float FIESTA_ANCHO = 18f, FIESTA_ALTO = 12.4f, FIESTA_ALTO_CON_SOMBRERO = 17.2f;
    const float FIESTA_FOV = 50f, FIESTA_FOV_VERTICAL = 74f;
    const float FIESTA_SUBE = 0.1f, FIESTA_MECE = 0.03f;    // metres above the storm's middle per metre away from it

    /// <summary>The camera slides sideways and never turns, so that the wall and the sign stay level.</summary>
    void Retratar(Tornado t, bool entra, float dt)
    {
        mezclaJuego = 0f;
        Rect hueco = EnPantalla(HudKuvra.HuecoRetrato);
        float porMetro = MathF.Min(hueco.Width / TALLER_TAM.X, hueco.Height / TALLER_TAM.Y);
        Vector2 aparte = hueco.Center - 0.5f * new Vector2(Screen.Width, Screen.Height);
        float foco = porMetro * TALLER_LEJOS / Estirado(hueco, porMetro * TALLER_LEJOS);
        float picado = MathF.Atan2(TALLER_ALTO - TALLER_CENTRO, TALLER_LEJOS) - MathF.Atan2(aparte.Y, foco);
        float fov = 2f * MathF.Atan2(0.5f * Screen.Height, foco) * Calc.DEG;

        Node.Position = t.Node.Position + new Vector3(-aparte.X / porMetro, TALLER_ALTO, -TALLER_LEJOS);
        Node.Rotation = Turn.Euler(picado * Calc.DEG, 0f, 0f);
        if (cam.Alive()) cam.FieldOfView = entra ? TALLER_ENTRA * fov : Calc.Lerp(cam.FieldOfView, fov, 5f * dt);
    }

    /// <summary>One frame of the walk round the storm, as far away as it takes to see it whole.</summary>
    public void RodearFiesta(Tornado t, float angulo, float dt)
    {
        Rect hueco = EnPantalla(HudKuvra.HuecoRetrato);
        float fov = Screen.Upright ? FIESTA_FOV_VERTICAL : FIESTA_FOV, foco = 0.5f * Screen.Height / MathF.Tan(0.5f * fov * Calc.RAD);
        float alto = t.escalaActual * (t.sombrero.Alive() ? FIESTA_ALTO_CON_SOMBRERO : FIESTA_ALTO);
        float lejos = foco * MathF.Max(Estirado(hueco, foco) * alto / hueco.Height, t.escalaActual * FIESTA_ANCHO / hueco.Width);
        Vector3 centro = t.Node.Position + 0.45f * alto * Vector3.UnitY;
        var rumbo = new Vector3(Calc.Cos(angulo), 0f, Calc.Sin(angulo));
        float sube = MathF.Max(FIESTA_SUBE + FIESTA_MECE * Calc.Sin(0.23f * Clock.Now), SobreLosTechos(t, rumbo, lejos));
        Vector3 meta = centro + lejos * (rumbo + sube * Vector3.UnitY);
        // The free part lies above the middle of the picture, so the camera looks below the storm's.
        Vector3 mira = centro + lejos * (hueco.Center.Y - 0.5f * Screen.Height) / foco * Vector3.UnitY;
        Posar(meta, mira, fov, 2.5f * dt, 2f * dt);
    }

    /// <summary>The slope from the storm's eyes over every roof that stands before them, or soon will.</summary>
    static float SobreLosTechos(Tornado t, Vector3 rumbo, float lejos)
    {
        const float BAJO_LOS_OJOS = 3.4f, MEDIA_CARA = 3f, EMPINADA = 0.6f;
        Vector3 pie = t.Node.Position;
        float sube = 0f;
        foreach (Obstructor torre in GeneradorPueblo.Obstructores)
        {
            Vector3 via = new(torre.X - pie.X, 0f, torre.Z - pie.Z);
            float adelante = Vector3.Dot(via, rumbo), alLado = (via - adelante * rumbo).Length() - torre.Radio;
            if (adelante <= torre.Radio || adelante > lejos + torre.Radio) continue;
            float tapa = 1f - Calc.SmoothStep(MEDIA_CARA, 2f * MEDIA_CARA, alLado / t.escalaActual);
            float techo = torre.Tope - BentWorld.Drop(torre.X, torre.Z) - pie.Y;
            sube = MathF.Max(sube, tapa * (techo - BAJO_LOS_OJOS * t.escalaActual) / adelante);
        }
        return MathF.Min(sube, EMPINADA);
    }

    /// <summary>How much taller things look in a part of the picture above or below its middle.</summary>
    /// <param name="foco">Pixels that a metre takes at a distance of one metre.</param>
    static float Estirado(Rect hueco, float foco)
    {
        float medio = MathF.Abs(hueco.Center.Y - 0.5f * Screen.Height) / foco, borde = medio + 0.5f * hueco.Height / foco;
        return 1f + medio * borde;
    }

    /// <summary>The whole picture as long as the interface has not said what it leaves free.</summary>
    static Rect EnPantalla(Rect hueco) => hueco.Width > 0f && hueco.Height > 0f ? hueco : new(0f, 0f, Screen.Width, Screen.Height);
}

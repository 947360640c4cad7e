namespace Kuvra;

// The party after the last town: confetti, fireworks, a slow camera, an evening sky.
public partial class KuvraMain
{
    const float FIESTA_VUELTA = 0.07f;                    // radians a second: round the storm in a minute and a half
    const float FIESTA_PAPELITOS = 2.2f;                  // seconds between two handfuls from the storm
    const float FIESTA_SIN_SALTO = 0.6f;                  // seconds in which a press still belongs to the match

    // Dusk: fireworks need a dark sky and dark hills. The sun stays golden.
    static readonly Color FIESTA_SOL = new(1f, 0.82f, 0.45f), FIESTA_NIEBLA = new(0.3f, 0.2f, 0.46f), FIESTA_NUBES = new(0.66f, 0.54f, 0.86f);
    const float FIESTA_SOL_FUERZA = 0.75f, FIESTA_NIEBLA_DESDE = 110f, FIESTA_NIEBLA_HASTA = 480f;
    static readonly (string nombre, Color color)[] FIESTA_CIELO =
    [
        ("_Cenit",     new(0.13f, 0.11f, 0.34f)),
        ("_Medio",     new(0.27f, 0.17f, 0.47f)),
        ("_Horizonte", new(0.45f, 0.23f, 0.52f)),
        ("_Suelo",     new(0.75f, 0.35f, 0.50f)),
    ];

    public Camera? camCine;
    public float fiestaConfettiT;
    public float fiestaAng = -1.9f;                       // radians
    int finLineasSonadas;

    public void IniciarFinDeFiesta()
    {
        multiplicador = 3;
        fuerza = FUERZA_MAX;
        tornado.ancestral = ancestralActivo = false;
        Serenar();
        camara.objetivo = null;
        camCine = camara.Node.Get<Camera>();
        float e = tornado.escalaActual;
        Vector3 derecha = camara.Node.Right;
        VfxKuvra.Soltar("Confetti_directional_multicolor", Aca + e * (15f * Vector3.UnitY - 6f * derecha), e, 18f);
        VfxKuvra.Soltar("Confetti_directional_multicolor", Aca + e * (14f * Vector3.UnitY + 6f * derecha), e, 18f);
        FuegosFiesta.Encender(Aca);
        tornado.Festejar(120);
    }

    /// <summary>Only play counts these down: whatever was left of them would stand in the storm's face for the whole party.</summary>
    void Serenar()
    {
        alerta = 0;
        calambreT = mojadoT = disfrazT = azucarT = 0f;
        foreach (PoderSlot slot in slots) slot.activoT = 0f;
    }

    public void ActualizarFinDeFiesta()
    {
        float dt = Clock.Dt;
        fiestaAng += FIESTA_VUELTA * dt;
        camara.RodearFiesta(tornado, fiestaAng, dt);
        Anochecer(Calc.Clamp01(dt));
        SonarLineas();
        if ((fiestaConfettiT -= dt) > 0f) return;
        fiestaConfettiT = FIESTA_PAPELITOS;
        tornado.Festejar(45);
        tornado.Brincar();
    }

    /// <summary>On to the next beat of the party.</summary>
    public void AdelantarFiesta()
    {
        if (finalT <= FIESTA_SIN_SALTO) return;
        foreach (float beat in (ReadOnlySpan<float>)[.. HudKuvra.FIN_BEATS, HudKuvra.FIN_DEDICATORIA, HudKuvra.FIN_PUERTA])
        {
            if (finalT >= beat) continue;
            finalT = beat;
            return;
        }
    }

    void Anochecer(float k)
    {
        if (solEscena.Alive())
        {
            solEscena.Color = Color.Lerp(solEscena.Color, FIESTA_SOL, k);
            solEscena.Intensity = Calc.Lerp(solEscena.Intensity, FIESTA_SOL_FUERZA, k);
        }
        Ambience.FogStart = Calc.Lerp(Ambience.FogStart, FIESTA_NIEBLA_DESDE, k);
        Ambience.FogEnd = Calc.Lerp(Ambience.FogEnd, FIESTA_NIEBLA_HASTA, k);
        Ambience.FogColor = Color.Lerp(Ambience.FogColor, FIESTA_NIEBLA, k);
        Material nubes = GeneradorPueblo.MatNube();
        if (nubes.Has("_Tint")) nubes.SetColor("_Tint", Color.Lerp(nubes.GetColor("_Tint"), FIESTA_NUBES, k));
        if (!cieloEscena.Alive()) return;
        foreach (var (nombre, color) in FIESTA_CIELO) cieloEscena.SetColor(nombre, Color.Lerp(cieloEscena.GetColor(nombre), color, k));
    }

    /// <summary>Each line of the card chimes once, a little higher than the one before.</summary>
    void SonarLineas()
    {
        const int LINEA_MONEDAS = 2;
        for (; finLineasSonadas < HudKuvra.FIN_BEATS.Length && finalT >= HudKuvra.FIN_BEATS[finLineasSonadas]; finLineasSonadas++)
        {
            if (finLineasSonadas == LINEA_MONEDAS && monedasRonda < 1) continue;
            AudioKuvra.Ding(0.8f, 1f + 0.12f * finLineasSonadas);
            flash = MathF.Max(flash, 0.25f);
        }
    }
}

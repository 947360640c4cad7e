namespace Kuvra;

// The party after the last town: confetti, a slow camera, an evening sky.
public partial class KuvraMain
{
    const float CABE_ESCALA = 1.8f;   // of a storm that the camera sees whole from 30 m

    public void IniciarFinDeFiesta()
    {
        multiplicador = 3;
        fuerza = 100f;
        tornado.ancestral = ancestralActivo = false;
        Serenar();
        camara.objetivo = null;
        camCine = camara.Node.Get<Camera>();
        VfxKuvra.Soltar("Confetti_directional_multicolor", Aca + 26f * Vector3.UnitY, 2.5f, 18f);
        VfxKuvra.Soltar("Confetti_directional_multicolor", Aca + new Vector3(10f, 22f, 8f), 2f, 18f);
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
        Vector3 aca = Aca;
        fiestaAng += 0.07f * dt;

        // Round the storm in a minute and a half, a little up and down; farther away from a large one, which has to fit.
        Node ojo = camara.Node;
        float lejos = MathF.Max(1f, tornado.escalaActual / CABE_ESCALA * MathF.Max(1f, Screen.Height / (float)Screen.Width));
        Vector3 meta = aca + lejos * new Vector3(30f * Calc.Cos(fiestaAng), 13f + 2f * Calc.Sin(0.23f * Clock.Now), 30f * Calc.Sin(fiestaAng));
        ojo.Position = Calc.Lerp(ojo.Position, meta, 1.5f * dt);
        // The dedication takes the middle of a wide screen: then the storm looks over it.
        float mira = finalT < HudKuvra.FIN_DEDICATORIA || Screen.Upright ? 7f : 1f;
        Quaternion mirada = Turn.Look(aca + mira * lejos * Vector3.UnitY - ojo.Position);
        ojo.Rotation = Quaternion.Slerp(ojo.Rotation, mirada, Calc.Clamp01(2f * dt));
        if (camCine.Alive()) camCine.FieldOfView = Calc.Lerp(camCine.FieldOfView, 50f, 2f * dt);

        float k = Calc.Clamp01(0.5f * dt);
        if (solEscena.Alive()) solEscena.Color = Color.Lerp(solEscena.Color, new(1f, 0.82f, 0.45f), k);
        Ambience.FogColor = Color.Lerp(Ambience.FogColor, new(0.98f, 0.8f, 0.55f), k);
        if (cieloEscena.Alive())
        {
            Entibiar("_Cenit", new(0.42f, 0.32f, 0.5f));
            Entibiar("_Medio", new(1f, 0.68f, 0.4f));
            Entibiar("_Horizonte", new(1f, 0.88f, 0.6f));
        }
        void Entibiar(string color, Color hacia) => cieloEscena.SetColor(color, Color.Lerp(cieloEscena.GetColor(color), hacia, k));

        if ((fiestaConfettiT -= dt) > 0f) return;
        fiestaConfettiT = 2.2f;
        tornado.Festejar(45);
        Vector3 lugar = aca + new Vector3(Rng.Range(-14f, 14f), Rng.Range(6f, 14f), Rng.Range(-14f, 14f));
        Explotar(lugar, Color.FromHsv(Rng.Unit(), 0.7f, 1f), 25);
    }
}

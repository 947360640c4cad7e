namespace Kuvra;

/// <summary>What the garage borrows from the town while it is shown: the light, and the place.</summary>
public sealed partial class TallerSkinsRig
{
    // Garage light: no sun, hardly any sky.
    static readonly Color CIELO = new(0.09f, 0.093f, 0.105f), ECUADOR = new(0.085f, 0.078f, 0.07f), SUELO = new(0.05f, 0.045f, 0.04f);

    /// <summary>How it was before.</summary>
    readonly record struct Ambiente(
        float Exposicion, bool ExposicionPuesta, float Vineta, bool VinetaPuesta, float Blanco, bool BlancoPuesto,
        bool HabiaSol, float Sol, Color Cielo, Color Ecuador, Color Suelo);

    Ambiente? previo;

    // Who comes to look at a hat wants to see it sharp. The town is a miniature again, however the garage goes away.
    protected override void OnEnable() => ScreenPasses.SetActive("MaquetaTiltShift", false);
    protected override void OnDisable() => ScreenPasses.SetActive("MaquetaTiltShift", true);

    static PostProfile? PerfilGlobal() => Scene.FindRoot("PostFX")?.Get<PostVolume>()?.Profile;
    static Light? Sol() => Scene.FindRoot("Sol")?.Get<Light>();

    void TocarAmbiente()
    {
        if (previo != null || PerfilGlobal() is not { } perfil) return;
        var exposicion = perfil.Get<ColorAdjustments>()?.Exposure;
        var vineta = perfil.Get<Vignette>()?.Intensity;
        var blanco = perfil.Get<WhiteBalance>()?.Temperature;
        Light? sol = Sol();
        previo = new(
            exposicion?.Value ?? 0f, exposicion is { Overridden: true }, vineta?.Value ?? 0f, vineta is { Overridden: true }, blanco?.Value ?? 0f, blanco is { Overridden: true },
            sol is { Enabled: true }, sol?.Intensity ?? 0f, Ambience.Sky, Ambience.Equator, Ambience.Ground);

        exposicion?.Override(exposicion.Value - 0.1f);
        vineta?.Override(MathF.Min(vineta.Value + 0.12f, 0.55f));
        blanco?.Override(Calc.Clamp(blanco.Value + 10f, -100f, 100f));
        if (sol != null) sol.Enabled = false;
        (Ambience.Sky, Ambience.Equator, Ambience.Ground) = (CIELO, ECUADOR, SUELO);
    }

    void RestaurarAmbiente()
    {
        if (previo is not { } p) return;
        previo = null;
        if (Sol() is { } sol) (sol.Enabled, sol.Intensity) = (p.HabiaSol, p.Sol);
        (Ambience.Sky, Ambience.Equator, Ambience.Ground) = (p.Cielo, p.Ecuador, p.Suelo);
        if (PerfilGlobal() is not { } perfil) return;
        Devolver(perfil.Get<ColorAdjustments>()?.Exposure, p.Exposicion, p.ExposicionPuesta);
        Devolver(perfil.Get<Vignette>()?.Intensity, p.Vineta, p.VinetaPuesta);
        Devolver(perfil.Get<WhiteBalance>()?.Temperature, p.Blanco, p.BlancoPuesto);
    }

    static void Devolver(Setting<float>? ajuste, float valor, bool puesto)
    {
        if (ajuste != null) (ajuste.Value, ajuste.Overridden) = (valor, puesto);
    }

    // ── the place ───────────────────────────────────────────────────────────
    // First in the frame after arming, when the garage stands where the storm is; later for people who walk in.
    const float OCULTAR_CADA = 0.5f;                      // seconds
    float ocultarT;
    readonly List<Node> ocultos = [];

    // The garage's floor and a metre around it, from its middle.
    static readonly Vector2 DESDE = new(-20f, -28f), HASTA = new(16f, 8f);

    bool Adentro(Vector3 desde, Vector3 hasta)
    {
        Vector3 g = Node.Position;
        return hasta.X >= g.X + DESDE.X && desde.X <= g.X + HASTA.X && hasta.Z >= g.Z + DESDE.Y && desde.Z <= g.Z + HASTA.Y;
    }

    bool Adentro(Node n)
    {
        // Merged pieces stand at the middle of what they hold: there the size counts.
        if (n.Name.StartsWith("Horneado_", StringComparison.Ordinal) && n.Get<MeshDrawer>() is { } dibujo)
            return Adentro(dibujo.WorldBounds.Min, dibujo.WorldBounds.Max);
        return Adentro(n.Position, n.Position);
    }

    void OcultarPueblo()
    {
        if (KuvraMain.I?.Node.Child("Pueblo") is not { } pueblo) return;
        foreach (Node parte in pueblo)
        {
            if (!parte.Active) continue;
            if (Adentro(parte)) { Ocultar(parte); continue; }
            foreach (Node cosa in parte)
                if (cosa.Active && cosa.Name is not ("Obelisco" or "PisoPlaza") && Adentro(cosa)) Ocultar(cosa);
        }
    }

    void Ocultar(Node n)
    {
        n.Active = false;
        ocultos.Add(n);
    }

    void RestaurarPueblo()
    {
        foreach (Node n in ocultos)
            if (n.Alive()) n.Active = true;
        ocultos.Clear();
    }
}

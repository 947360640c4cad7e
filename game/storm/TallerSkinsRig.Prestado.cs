namespace Kuvra;

/// <summary>What the garage borrows from the town while it is shown: the light, and the place.</summary>
public sealed partial class TallerSkinsRig
{
    // Light from everywhere: bright and without a tint, or a white hat turns brown.
    static readonly Color CIELO = new(0.24f, 0.26f, 0.31f), ECUADOR = new(0.19f, 0.2f, 0.25f), SUELO = new(0.14f, 0.14f, 0.19f);

    (Color cielo, Color ecuador, Color suelo)? previo;
    readonly List<Light> apagadas = [];
    Node? oculto;

    protected override void OnEnable() => MaquetaFeature(false);

    // However the garage goes away, with its scene too: the town is a miniature again, and the storm looks at the viewer.
    protected override void OnDisable()
    {
        MaquetaFeature(true);
        TallerSkins.Girando = false;
    }

    /// <summary>The blur that makes a miniature of the town. Who comes to look at a hat wants to see it sharp.</summary>
    public static void MaquetaFeature(bool activa) => ScreenPasses.SetActive("MaquetaTiltShift", activa);

    /// <summary>Puts out the sunset, the sun and its fill lights alike. Called before the garage's own lights are on.</summary>
    void TocarAmbiente()
    {
        if (previo != null) return;
        previo = (Ambience.Sky, Ambience.Equator, Ambience.Ground);
        (Ambience.Sky, Ambience.Equator, Ambience.Ground) = (CIELO, ECUADOR, SUELO);
        apagadas.AddRange(Light.All.Where(luz => luz.Kind == LightKind.Sun));
        foreach (Light luz in apagadas) luz.Enabled = false;
    }

    void RestaurarAmbiente()
    {
        if (previo is not { } antes) return;
        previo = null;
        (Ambience.Sky, Ambience.Equator, Ambience.Ground) = antes;
        foreach (Light luz in apagadas)
            if (luz.Alive()) luz.Enabled = true;
        apagadas.Clear();
    }

    /// <summary>All of it: the garage fills the picture, and the camera stands where a small town has its hills.</summary>
    void OcultarPueblo()
    {
        oculto = KuvraMain.I?.Node.Child("Pueblo");
        if (oculto.Alive()) oculto.Active = false;
    }

    void RestaurarPueblo()
    {
        if (oculto.Alive()) oculto.Active = true;
        oculto = null;
    }
}

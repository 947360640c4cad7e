/*
 * Sets up and refreshes the light of a match from a RecetaLuz. ConstruirAmbiente makes the lights,
 * the sky and the picture effects, and the two Aplicar methods write the recipe's values into
 * them; later changes go through AplicarReceta or RepintarAmbiente and reuse the same objects. It
 * has to run before the town is built, because the clouds take their tint, haze and mesh keys from
 * the horizon colour of the sky material set here.
 */
namespace Kuvra;

// The light of a match, set up from its recipe: sun and fill lights, sky, haze and the finished picture.
public partial class KuvraMain
{
    // ── the look of all scenes; the lighting panel changes it ───────────────
    /// <summary>How strongly the world bends, and how deep it may sink.</summary>
    public static float CURVA_FUERZA = 0.0032f, CURVA_MAX = 60f;

    /// <summary>
    /// Read each time AplicarLuzDePerfil runs, so a change shows only after the next call.
    /// </summary>
    public static float LUZ_CIELO_INT = 0.32f, LUZ_CIELO_ELEV = 22f;
    public static Color LUZ_CIELO_COLOR = new(0.78f, 0.84f, 1f);
    public static int RECETA_LUZ = 4;
    /// <summary>
    /// While true, AplicarLuzDePerfil overwrites RECETA_LUZ from the current stop; a number chosen
    /// by hand lasts only when this is false.
    /// </summary>
    public static bool RECETA_AUTO = true;
    public static Texture? cookieSol;

    // ── light and picture of this scene, filled when the light is built ─────
    public Light? solEscena, luzCielo;
    public Material? cieloEscena;
    public DepthOfField? dofEscena;
    public Bloom? bloomEscena;
    public ColorAdjustments? colorEscena;
    public ShadowsMidtonesHighlights? smhEscena;
    public WhiteBalance? wbEscena;
    public Vignette? vinetaDinamica;
    public float vinetaBase = 0.3f;

    // ── building ────────────────────────────────────────────────────────────
    static Light LuzLejana(string nombre, Color color, float fuerza, float elev, float azim)
    {
        var n = new Node(nombre) { LocalRotation = Turn.Euler(elev, azim, 0f) };
        var luz = n.Add<Light>();
        luz.Kind = LightKind.Sun;
        luz.Color = color;
        luz.Intensity = fuerza;
        luz.Enabled = fuerza > 0f;
        return luz;
    }

    /// <summary>All light of the scene, the sky and the finished picture; once a match, before the town.</summary>
    public void ConstruirAmbiente()
    {
        ConfigPueblo cfg = Campania.Actual;
        // Colour, strength and angles here last only until AplicarLuzDePerfil below gives the sun
        // its recipe.
        solEscena = LuzLejana("Sol", Color.White, 1f, 0f, 0f);
        solEscena.Shadows = true;
        foreach (var l in Luces.RIG) LuzLejana(l.nombre, l.color, l.fuerza, l.elev, l.azim);
        luzCielo = LuzLejana("LuzCielo", LUZ_CIELO_COLOR, LUZ_CIELO_INT, LUZ_CIELO_ELEV, CamaraKuvra.YAW_MUNDO);
        // The sky does not exist yet, so the sky update at the end of this call returns at once;
        // that is why it is called again below.
        AplicarLuzDePerfil(cfg);

        Material? semilla = Assets.Load<Material>("MatsBase/base_cielo");
        // Without material and shader there is no sky: cieloEscena stays null and
        // ActualizarSolDelCielo does nothing.
        if (semilla != null || Shader.Find("Kuvra/CieloAtardecer") != null)
        {
            cieloEscena = semilla != null ? new(semilla) : new(Shader.Find("Kuvra/CieloAtardecer")!);
            Ambience.SkyMaterial = cieloEscena;
            // The colours go in before RefreshEnvironment, so that it works on the sky of this
            // recipe.
            ActualizarSolDelCielo();
            Ambience.RefreshEnvironment();
        }
        if (!EsCelu) Quality.ShadowDistance = Luces.DISTANCIA_SOMBRAS;

        // The effects must exist before the recipe is written, as AplicarPostDeReceta passes over
        // those that are null.
        ConstruirPost();
        AplicarPostDeReceta(Receta(cfg));
    }

    void ConstruirPost()
    {
        PostProfile perfil = new Node("PostFX").Add<PostVolume>().Profile;
        bloomEscena = perfil.Add<Bloom>();
        dofEscena = perfil.Add<DepthOfField>();
        dofEscena.FocusDistance.Override(Luces.FOCO_INICIAL);
        // Bloom and depth of field are in place by now, but colorEscena is still null while this
        // runs.
        AplicarGrafica();
        colorEscena = perfil.Add<ColorAdjustments>();
        perfil.Add<ToneCurve>().Neutral = true;
    }

    // ── applying the recipe ─────────────────────────────────────────────────
    /// <summary>Sun, haze, light from everywhere and sky light.</summary>
    public void AplicarLuzDePerfil(ConfigPueblo? cfg)
    {
        // Comes before Receta is asked, so that the number is already that of the current stop.
        if (RECETA_AUTO) RECETA_LUZ = RecetaDeParada(Campania.actual + 1);
        RecetaLuz r = Receta(cfg);

        if (solEscena.Alive())
        {
            solEscena.Color = r.solColor;
            solEscena.Intensity = r.solInt;
            // The recipe's azimuth is relative to the turn of the world: 45 points the sun exactly
            // along YAW_MUNDO.
            solEscena.Node.LocalRotation = Turn.Euler(r.solElev, r.solAzim + CamaraKuvra.YAW_MUNDO - 45f, 0f);
            solEscena.ShadowStrength = r.sombraFuerza;
            solEscena.ShadowBias = r.biasProf;
            solEscena.ShadowNormalBias = r.biasNormal;
            Quality.SoftShadows = r.sombrasSuaves;
        }

        // A start at SIN_NIEBLA or beyond means no haze; colour and distances then keep their last
        // values.
        Ambience.Fog = r.nieblaIni < Luces.SIN_NIEBLA;
        if (Ambience.Fog) (Ambience.FogColor, Ambience.FogStart, Ambience.FogEnd) = (r.niebla, r.nieblaIni, r.nieblaFin);
        (Ambience.Sky, Ambience.Equator, Ambience.Ground) = (r.ambCielo, r.ambEcuador, r.ambSuelo);
        Shader.SetGlobal("_KuvraRimFuerza", 0f);

        if (luzCielo.Alive())
        {
            luzCielo.Node.LocalRotation = Turn.Euler(LUZ_CIELO_ELEV, CamaraKuvra.YAW_MUNDO, 0f);
            luzCielo.Intensity = LUZ_CIELO_INT;
            luzCielo.Color = LUZ_CIELO_COLOR;
            // The sky light follows the switch of the sun and goes out with it, whatever its own
            // strength.
            luzCielo.Enabled = solEscena.Alive() && solEscena.Enabled;
        }
        // Last, because it reads the sun's direction, which was turned above.
        ActualizarSolDelCielo();
    }

    public void ActualizarSolDelCielo()
    {
        if (!cieloEscena.Alive() || !solEscena.Alive() || !cieloEscena.Has("_SolDir")) return;
        RecetaLuz r = Receta(Campania.Actual);
        Vector3 f = solEscena.Node.Forward;
        // Forward runs from the sun to the scene, so its negative points at the sun. With a
        // positive solAzim X keeps its sign, and the drawn sun stands mirrored in X to the one
        // that lights.
        cieloEscena.SetVector("_SolDir", new(r.solAzim > 0f ? f.X : -f.X, -f.Y, -f.Z, 0f));
        cieloEscena.SetColor("_Cenit", r.skyCenit);
        cieloEscena.SetColor("_Medio", r.skyMedio);
        cieloEscena.SetColor("_Horizonte", r.skyHorizonte);
        // Three parts haze to one part horizon, so the lower sky stays close to the colour of the
        // fog.
        cieloEscena.SetColor("_Suelo", Color.Lerp(r.niebla, r.skyHorizonte, 0.25f));
        cieloEscena.SetColor("_SolColor", r.skySol);
        cieloEscena.SetFloat("_Tormenta", Calc.Clamp01(r.tormenta));
        // On EsCelu the rays need GRAFICA_PLENA; elsewhere they are on at any setting.
        cieloEscena.SetFloat("_Rayos", EsCelu && Grafica != GRAFICA_PLENA ? 0f : Luces.RAYOS_CIELO);
    }

    /// <summary>The finished picture. What the volume lacks is skipped.</summary>
    public void AplicarPostDeReceta(in RecetaLuz r)
    {
        if (bloomEscena != null)
        {
            bloomEscena.Threshold.Override(MathF.Min(r.bloomUmbral, Luces.BLOOM_UMBRAL_MAX));
            bloomEscena.Intensity.Override(r.bloomInt);
            bloomEscena.Scatter.Override(r.bloomScatter);
        }
        vinetaDinamica?.Intensity.Override(r.vineta);
        // Kept 0.02 under the recipe: a vignette of 0.32 gives a base of 0.3.
        vinetaBase = r.vineta - 0.02f;
        if (colorEscena != null)
        {
            colorEscena.Saturation.Override(r.saturacion);
            colorEscena.Exposure.Override(r.exposicion);
            colorEscena.Contrast.Override(r.contraste);
        }
        if (smhEscena != null)
        {
            smhEscena.Shadows.Override(r.smhSombras);
            smhEscena.Midtones.Override(r.smhMedios);
            smhEscena.Highlights.Override(r.smhAltas);
        }
        wbEscena?.Temperature.Override(r.wbTemp);
        // Zero or less in the recipe means it names no aperture, and the common one is used.
        dofEscena?.Aperture.Override(r.dofApertura > 0f ? r.dofApertura : Luces.APERTURA);
    }

    /// <summary>
    /// Light first: it may change RECETA_LUZ, and the picture must then be asked from the same
    /// recipe.
    /// </summary>
    public void AplicarReceta()
    {
        AplicarLuzDePerfil(Campania.Actual);
        AplicarPostDeReceta(Receta(Campania.Actual));
    }

    /// <summary>The light again, after the town was replaced in mid-play.</summary>
    public void RepintarAmbiente()
    {
        // Renews light and sky only; the picture effects keep their values, unlike in
        // AplicarReceta.
        AplicarLuzDePerfil(Campania.Actual);
        Ambience.RefreshEnvironment();
    }

    /// <summary>The colour made brighter or darker until it has this luma.</summary>
    public static Color ConLuma(Color c, float objetivo)
    {
        float luma = PanelLuz.Luma(c);
        // Scales all channels alike, so the hue stays: luma 0.25 with a goal of 0.5 doubles them,
        // and a channel may pass 1. Near black the division would blow up, so a grey is returned
        // instead.
        return luma < 0.0001f ? new(objetivo, objetivo, objetivo) : (c * (objetivo / luma)).WithAlpha(1f);
    }

    /// <summary>Soft patches, as a sun behind broken clouds would throw them.</summary>
    public static Texture CookieSol()
    {
        // Made once and handed out again for as long as it is alive.
        if (cookieSol.Alive()) return cookieSol;
        const int LADO = 128;
        var tex = new Texture("CookieSol", LADO, LADO);
        for (int i = 0; i < LADO; i++)
            for (int j = 0; j < LADO; j++)
            {
                // One full turn across each side. The waves below use only whole multiples of a
                // and c, so opposite edges meet and the texture tiles without a seam.
                float a = j * Calc.TAU / LADO, c = i * Calc.TAU / LADO;
                float b = MathF.Sin(3f * a), d = MathF.Sin(2f * a + 1.5f * MathF.Sin(2f * c + b)), e = MathF.Sin(4f * (c + a) + 2.3f);
                // The weights add up to 1, so the sum lies between -1 and 1 and is then moved to 0
                // to 1.
                float f = Calc.Clamp01((0.17f * MathF.Sin(7f * c + MathF.Cos(5f * a)) + 0.28f * e + 0.55f * d) * 0.5f + 0.5f);
                float g = f * f * (3f - 2f * f);
                // Lifts the dark end: 0 becomes 0.7, 0.5 becomes 0.85 and 1 stays, so the patches
                // dim the sun by 30 percent at most.
                g += (1f - g) * 0.7f;
                tex.Set(j, i, new(g, g, g));
            }
        return cookieSol = tex;
    }
}

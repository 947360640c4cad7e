namespace Kuvra;

/// <summary>The light of a match: one recipe of a late sun against the camera, the sky, the haze and the finished picture.</summary>
public partial class KuvraMain
{
    /// <summary>Everything about light that a town could choose. All towns share one; every caller gets his own copy.</summary>
    public struct RecetaLuz
    {
        public string nombre;

        // Sun
        public Color solColor;
        public float solInt, solElev, solAzim;      // angles in degrees
        public bool sombrasSuaves;
        public float sombraFuerza;

        // Light from everywhere: final values, never converted
        public Color ambCielo, ambEcuador, ambSuelo;

        // Sky
        public Color skyCenit, skyMedio, skyHorizonte, skySol;
        public float tormenta, rayos;

        // Haze, metres
        public Color niebla;
        public float nieblaIni, nieblaFin;

        // A richer rig: carried, not applied
        public Color rimColor;
        public float rimFuerza;
        public Color fillColor;
        public float fillInt, fillElev, fillAzim;
        public Color backColor;
        public float backInt, backElev, backAzim;
        public Color kickColor;
        public float kickInt, kickElev, kickAzim;
        public float dofIni, dofFin, dofApertura;
        public Color bounceColor;
        public float bounceInt, bounceElev, bounceAzim;

        // Shadows, in texels
        public float biasProf, biasNormal;

        // Finished picture
        public float bloomUmbral, bloomInt, bloomIntMovil, bloomScatter;
        public float vineta, saturacion, exposicion, contraste;
        public Vector4 smhSombras, smhMedios, smhAltas;
        public float wbTemp;
    }

    static class Luces
    {
        public const float SIN_NIEBLA = 9000f;         // haze that starts here or beyond is none
        public const float BLOOM_UMBRAL_MAX = 0.98f;
        public const float APERTURA = 6.5f;            // f-number when the recipe has none
        public const float FOCO_INICIAL = 34f;         // metres
        public const float RAYOS_CIELO = 1.05f;
        public const float DISTANCIA_SOMBRAS = 260f;   // metres

        public static readonly RecetaLuz UNICA = new()
        {
            nombre = "UNICA",
            solColor = new(1f, 0.82f, 0.61f), solInt = 1.65f, solElev = 21f, solAzim = 237f, sombrasSuaves = true, sombraFuerza = 0.88f,
            ambCielo = new(0.2562f, 0.3035f, 0.3942f), ambEcuador = new(0.2070f, 0.2199f, 0.2588f), ambSuelo = new(0.1721f, 0.1583f, 0.1411f),
            skyCenit = new(0.52f, 0.36f, 0.65f), skyMedio = new(1f, 0.57f, 0.57f), skyHorizonte = new(1f, 0.81f, 0.48f), skySol = new(1f, 0.93f, 0.86f),
            tormenta = 0.3f, rayos = 0.55f,
            niebla = new(0.64f, 0.61f, 0.73f), nieblaIni = 180f, nieblaFin = 650f,
            rimColor = Color.Black, dofIni = 9999f, dofFin = 10000f, dofApertura = 4.5f,
            biasProf = 1f, biasNormal = 0.35f,
            bloomUmbral = 1.4f, bloomScatter = 0.45f,
            saturacion = 2f, exposicion = 0.12f, contraste = 16f,
            smhSombras = new(0.96f, 0.99f, 1.06f, 0f), smhMedios = new(1f, 1f, 1f, 0f), smhAltas = new(1.04f, 1.01f, 0.96f, 0f),
        };

        /// <summary>Fill lights without shadows. They stay where they are when the world is turned.</summary>
        public static readonly (string nombre, float fuerza, Color color, float elev, float azim)[] RIG =
        [
            ("LuzContra",  0f,    Color.White,             40f,  262f),
            ("LuzRelleno", 0.37f, new(1f, 0.81f, 0.47f),   10f,  308f),
            ("LuzKicker",  0f,    Color.White,             18f,  192f),
            ("LuzRebote",  0.1f,  new(1f, 0.88f, 0.76f),  -45f,  154f),
        ];
    }

    public const int RECETAS = 10;
    public static readonly string[] NOMBRE_RECETA =
        ["ACTUAL", "DIA_CLARO", "TORMENTA", "BRASA", "ATARDECER", "RURAL", "MEDIODIA", "CREPUSCULO", "NOCHE_TORMENTA", "TARDE_DORADA"];

    public static RecetaLuz Receta(ConfigPueblo? cfg) => Receta(RECETA_LUZ, cfg);
    public static RecetaLuz Receta(int idx, ConfigPueblo? cfg) => Luces.UNICA;

    /// <summary>How stormy the sky of this town is, 0 to 1.</summary>
    public static float TormentaActual => Calc.Clamp01(Luces.UNICA.tormenta);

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
        solEscena = LuzLejana("Sol", Color.White, 1f, 0f, 0f);
        solEscena.Shadows = true;
        foreach (var l in Luces.RIG) LuzLejana(l.nombre, l.color, l.fuerza, l.elev, l.azim);
        luzCielo = LuzLejana("LuzCielo", LUZ_CIELO_COLOR, LUZ_CIELO_INT, LUZ_CIELO_ELEV, CamaraKuvra.YAW_MUNDO);
        AplicarLuzDePerfil(cfg);

        Material? semilla = Assets.Load<Material>("MatsBase/base_cielo");
        if (semilla != null || Shader.Find("Kuvra/CieloAtardecer") != null)
        {
            cieloEscena = semilla != null ? new(semilla) : new(Shader.Find("Kuvra/CieloAtardecer")!);
            Ambience.SkyMaterial = cieloEscena;
            ActualizarSolDelCielo();
            Ambience.RefreshEnvironment();
        }
        if (!EsCelu) Quality.ShadowDistance = Luces.DISTANCIA_SOMBRAS;

        ConstruirPost();
        AplicarPostDeReceta(Receta(cfg));
    }

    void ConstruirPost()
    {
        PostProfile perfil = new Node("PostFX").Add<PostVolume>().Profile;
        bloomEscena = perfil.Add<Bloom>();
        dofEscena = perfil.Add<DepthOfField>();
        dofEscena.FocusDistance.Override(Luces.FOCO_INICIAL);
        AplicarGrafica();
        colorEscena = perfil.Add<ColorAdjustments>();
        perfil.Add<ToneCurve>().Neutral = true;
    }

    // ── applying the recipe ─────────────────────────────────────────────────
    /// <summary>Sun, haze, light from everywhere and sky light.</summary>
    public void AplicarLuzDePerfil(ConfigPueblo? cfg)
    {
        if (RECETA_AUTO) RECETA_LUZ = RecetaDeParada(Campania.actual + 1);
        RecetaLuz r = Receta(cfg);

        if (solEscena.Alive())
        {
            solEscena.Color = r.solColor;
            solEscena.Intensity = r.solInt;
            solEscena.Node.LocalRotation = Turn.Euler(r.solElev, r.solAzim + CamaraKuvra.YAW_MUNDO - 45f, 0f);
            solEscena.ShadowStrength = r.sombraFuerza;
            solEscena.ShadowBias = r.biasProf;
            solEscena.ShadowNormalBias = r.biasNormal;
            Quality.SoftShadows = r.sombrasSuaves;
        }

        Ambience.Fog = r.nieblaIni < Luces.SIN_NIEBLA;
        if (Ambience.Fog) (Ambience.FogColor, Ambience.FogStart, Ambience.FogEnd) = (r.niebla, r.nieblaIni, r.nieblaFin);
        (Ambience.Sky, Ambience.Equator, Ambience.Ground) = (r.ambCielo, r.ambEcuador, r.ambSuelo);
        Shader.SetGlobal("_KuvraRimFuerza", 0f);

        if (luzCielo.Alive())
        {
            luzCielo.Node.LocalRotation = Turn.Euler(LUZ_CIELO_ELEV, CamaraKuvra.YAW_MUNDO, 0f);
            luzCielo.Intensity = LUZ_CIELO_INT;
            luzCielo.Color = LUZ_CIELO_COLOR;
            luzCielo.Enabled = solEscena.Alive() && solEscena.Enabled;
        }
        ActualizarSolDelCielo();
    }

    public void ActualizarSolDelCielo()
    {
        if (!cieloEscena.Alive() || !solEscena.Alive() || !cieloEscena.Has("_SolDir")) return;
        RecetaLuz r = Receta(Campania.Actual);
        Vector3 f = solEscena.Node.Forward;
        cieloEscena.SetVector("_SolDir", new(r.solAzim > 0f ? f.X : -f.X, -f.Y, -f.Z, 0f));
        cieloEscena.SetColor("_Cenit", r.skyCenit);
        cieloEscena.SetColor("_Medio", r.skyMedio);
        cieloEscena.SetColor("_Horizonte", r.skyHorizonte);
        cieloEscena.SetColor("_Suelo", Color.Lerp(r.niebla, r.skyHorizonte, 0.25f));
        cieloEscena.SetColor("_SolColor", r.skySol);
        cieloEscena.SetFloat("_Tormenta", Calc.Clamp01(r.tormenta));
        cieloEscena.SetFloat("_Rayos", EsCelu && Grafica != 2 ? 0f : Luces.RAYOS_CIELO);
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
        dofEscena?.Aperture.Override(r.dofApertura > 0f ? r.dofApertura : Luces.APERTURA);
    }

    public void AplicarReceta()
    {
        AplicarLuzDePerfil(Campania.Actual);
        AplicarPostDeReceta(Receta(Campania.Actual));
    }

    /// <summary>The light again, after the town was replaced in mid-play.</summary>
    public void RepintarAmbiente()
    {
        AplicarLuzDePerfil(Campania.Actual);
        Ambience.RefreshEnvironment();
    }

    // ── choosing ────────────────────────────────────────────────────────────
    /// <summary>The recipe of a town by its number, 1 to 60.</summary>
    public static int RecetaDeParada(int nivel)
    {
        if (nivel > 59 || Campania.EsDiaDeFuria(nivel)) return 2;
        if (nivel < 4) return 1;
        if (Campania.PUEBLOS.Length >= nivel && Campania.PUEBLOS[nivel - 1].perfil is PerfilPueblo.Rural or PerfilPueblo.Loma or PerfilPueblo.Bosque) return 5;
        return (nivel / 3 & 1) == 1 ? 1 : 4;
    }

    public static bool RecetaOscura(int rec) => rec is 2 or 3 or 4 or 7 or 8;

    /// <summary>The colour made brighter or darker until it has this luma.</summary>
    public static Color ConLuma(Color c, float objetivo)
    {
        float luma = 0.2126f * c.R + 0.7152f * c.G + 0.0722f * c.B;
        return luma < 0.0001f ? new(objetivo, objetivo, objetivo) : (c * (objetivo / luma)).WithAlpha(1f);
    }

    /// <summary>Soft patches, as a sun behind broken clouds would throw them.</summary>
    public static Texture CookieSol()
    {
        if (cookieSol.Alive()) return cookieSol;
        const int LADO = 128;
        var tex = new Texture("CookieSol", LADO, LADO);
        for (int i = 0; i < LADO; i++)
            for (int j = 0; j < LADO; j++)
            {
                float a = j * Calc.TAU / LADO, c = i * Calc.TAU / LADO;
                float b = MathF.Sin(3f * a), d = MathF.Sin(2f * a + 1.5f * MathF.Sin(2f * c + b)), e = MathF.Sin(4f * (c + a) + 2.3f);
                float f = Calc.Clamp01((0.17f * MathF.Sin(7f * c + MathF.Cos(5f * a)) + 0.28f * e + 0.55f * d) * 0.5f + 0.5f);
                float g = f * f * (3f - 2f * f);
                g += (1f - g) * 0.7f;
                tex.Set(j, i, new(g, g, g));
            }
        return cookieSol = tex;
    }
}

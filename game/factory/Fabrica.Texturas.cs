namespace Kuvra;

/// <summary>Surface textures by name with their finish, and the small textures that are drawn in code.</summary>
public static partial class Fabrica
{
    static readonly Dictionary<string, Texture?> cacheTexIA = [];   // a missing texture is remembered, too
    static readonly Dictionary<(string nombre, Milesimas tinte, float x, float y, int ofsX, int ofsY), Material> cacheMatIA = [];
    static Texture? texBlob, texBocanada, texTriangulo, texPasto, texDamero;

    // ── named surfaces ──────────────────────────────────────────────────────
    public static Texture? TexIA(string nombre)
    {
        if (!cacheTexIA.TryGetValue(nombre, out var tex)) cacheTexIA[nombre] = tex = BuscarSuperficie(nombre);
        return tex;
    }

    /// <summary>Looks through the three folders of surfaces, the best first.</summary>
    public static Texture? BuscarSuperficie(string nombre)
    {
        Texture? tex = Assets.Load<Texture>("Texturas/PulidoMundoV1/" + (nombre == "cesped" ? "pasto" : nombre));
        if (tex == null && nombre is "asfalto" or "pasto" or "tierra" or "tierra_camino")
            tex = Assets.Load<Texture>("Texturas/Lookdev/" + (nombre == "tierra_camino" ? "tierra" : nombre) + "_v2");
        tex ??= Assets.Load<Texture>("Texturas/" + nombre);
        if (tex is { Repeat: false }) tex.Repeat = true;
        return tex;
    }

    /// <summary>How a surface shines. Names are compared exactly.</summary>
    public static void AcabadoSuperficie(Material m, string nombre)
    {
        (m.Smoothness, m.Metallic) = nombre switch
        {
            "roca" or "tierra" or "tierra_camino" => (0.09f, 0f),
            "asfalto" => (0.07f, 0f),
            "pasto" or "cesped" or "pasto_flores" or "hojas" or "hojas_copa" => (0.06f, 0f),
            "pared" or "vereda" or "adoquin" => (0.13f, 0f),
            "madera" or "corteza" => (0.19f, 0f),
            "tejas" => (0.28f, 0f),
            "chapa" => (0.42f, 0.3f),
            _ => (0.16f, 0f),
        };
        m.SetFloat("_WetSurface", nombre == "asfalto" ? 1f : 0f);
        m.SetFloat("_GrassSurface", nombre is "pasto" or "cesped" or "pasto_flores" ? 1f : 0f);

        // The spare grass is yellower than the proper one.
        if (nombre == "pasto" && m.GetTexture("_BaseMap").Name.EndsWith("pasto_v2", StringComparison.Ordinal))
            m.BaseColor *= new Color(0.82f, 0.94f, 1.16f);
    }

    public static Material LitIA(string nombre, Color tinte, float tilingX, float tilingY) => LitIAOfs(nombre, tinte, tilingX, tilingY, default);

    /// <summary>Shared textured material; without the texture the plain colour.</summary>
    public static Material LitIAOfs(string nombre, Color tinte, float tilingX, float tilingY, Vector2 ofs)
    {
        if (ofs.LengthSquared() < 1e-10f) ofs = default;
        var clave = (nombre, Milesimas.De(tinte), tilingX, tilingY, Calc.Round(ofs.X * 100f), Calc.Round(ofs.Y * 100f));
        if (cacheMatIA.TryGetValue(clave, out var m)) return m;

        Texture? tex = TexIA(nombre);
        if (!tex.Alive()) return cacheMatIA[clave] = Lit(tinte);

        CargarSemillas();
        m = Opaco(null, tinte, 0.2f);
        m.SetTexture("_BaseMap", tex);
        m.SetTextureScale("_BaseMap", new(tilingX, tilingY), ofs);
        AcabadoSuperficie(m, nombre);
        return cacheMatIA[clave] = m;
    }

    public static float MetrosPorRep(string nombre) => nombre switch
    {
        "hojas" => 3.5f,
        "pasto" or "tierra" or "pasto_flores" or "tierra_camino" => 6f,
        "trigo" or "siembra" => 8f,
        "cesped" => 5f,
        "vereda" => 3f,
        "adoquin" => 2.5f,
        "asfalto" => 10f,
        "tierra_camino_h" or "tierra_camino_v" => 7.5f,
        _ => 4f,   // "roca", too
    };

    /// <summary>Rounded to quarters, so that pieces of similar size share one material.</summary>
    public static float CuartoDeRep(float t) => MathF.Max(0.25f, MathF.Round(t * 4f) / 4f);

    public static Material LitSuelo(string nombre, Color tinte, float anchoX, float largoZ)
    {
        float rep = MetrosPorRep(nombre);
        return LitIA(nombre, tinte, CuartoDeRep(MathF.Abs(anchoX) / rep), CuartoDeRep(MathF.Abs(largoZ) / rep));
    }

    /// <summary>For a square centred on the origin: its texture starts at the edge of a repeat.</summary>
    public static Material LitSueloCentrado(string nombre, Color tinte, float lado)
    {
        float t = CuartoDeRep(MathF.Abs(lado) / MetrosPorRep(nombre));
        return LitIAOfs(nombre, tinte, t, t, new(-t / 2f, -t / 2f));
    }

    // ── textures drawn in code ──────────────────────────────────────────────
    static Texture Pintar(string nombre, int ancho, int alto, bool repite, Func<int, int, Color> pixel)
    {
        var tex = new Texture(nombre, ancho, alto) { Repeat = repite };
        for (int i = 0; i < alto; i++)
            for (int j = 0; j < ancho; j++)
                tex.Set(j, i, pixel(j, i));
        return tex;
    }

    /// <summary>A soft, slightly frayed blob for dust and puffs.</summary>
    public static Texture TexturaBlob() => texBlob.Alive() ? texBlob : texBlob = Pintar("TexturaBlob", 128, 128, repite: false, (j, i) =>
    {
        float r = MathF.Sqrt((j - 64f) * (j - 64f) + (i - 64f) * (i - 64f)) / 64f;
        return new(1f, 1f, 1f, MathF.Pow(Calc.Clamp01(1f - r / (0.82f + 0.18f * Noise.At(0.06f * j, 0.06f * i))), 1.7f));
    });

    /// <summary>A billow with a body: lumpy outline, light above and shaded below. The soft blob is nearly all fringe.</summary>
    public static Texture TexturaBocanada() => texBocanada.Alive() ? texBocanada : texBocanada = Pintar("TexturaBocanada", 64, 64, repite: false, (j, i) =>
    {
        float x = (j - 31.5f) / 32f, y = (i - 31.5f) / 32f, angulo = MathF.Atan2(y, x);
        float borde = 0.8f + 0.13f * MathF.Abs(Calc.Sin(2.5f * angulo + 0.6f)) + 0.05f * Calc.Sin(2f * angulo);
        float luz = 0.92f + 0.08f * Calc.Clamp(1.6f * y, -1f, 1f);
        return new(luz, luz, luz, Calc.SmoothStep(1f, 0.55f, MathF.Sqrt(x * x + y * y) / borde));
    });

    /// <summary>A soft triangle, base below, apex at the top centre: arrows and markers.</summary>
    public static Texture TexturaTriangulo() => texTriangulo.Alive() ? texTriangulo : texTriangulo = Pintar("TexturaTriangulo", 64, 64, repite: false, (j, i) =>
    {
        const float BORDE = 0.035f;
        float a = i / 63f;
        float lados = Calc.Clamp01(((1f - a) * 0.46f - MathF.Abs(j / 63f - 0.5f)) / BORDE);
        return new(1f, 1f, 1f, lados * Calc.Clamp01(a / BORDE) * Calc.Clamp01((1f - a) / BORDE));
    });

    public static Texture TexturaPasto() => texPasto.Alive() ? texPasto : texPasto = Pintar("TexturaPasto", 128, 128, repite: true, (j, i) =>
    {
        float u = j / 128f, v = i / 128f;
        float n = (0.6f * Noise.At(6f * u, 6f * v) + 0.4f * Noise.At(18f * u, 18f * v)) * 0.24f + 0.88f;
        return new(0.97f * n, n, 0.92f * n);
    });

    public static Texture TexturaDamero() => texDamero.Alive() ? texDamero : texDamero = Pintar("TexturaDamero", 64, 64, repite: true, (j, i) =>
    {
        float x = ((i / 32 + j / 32) & 1) == 1 ? 0.9f : 1f;
        return new(x, x, 0.98f * x);
    });
}

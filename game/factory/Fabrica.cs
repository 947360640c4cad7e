namespace Kuvra;

/// <summary>
/// The factory that every visible thing comes from: materials here, textures, primitives, bevelled cubes, slabs and
/// mountains in the files beside it. A material out of a cache is shared by everybody who asked with the same key and is
/// never changed; a fresh one belongs to the caller, who may recolour it every frame.
/// </summary>
public static partial class Fabrica
{
    // Baked shade of the code-built shapes
    public const float AO_CARA = 1f;            // faces of a bevelled cube
    public const float AO_CHAFLAN = 0.86f;      // its chamfers
    public const float AO_ESQUINA = 0.74f;      // its corners
    public const float AO_PISO = 0.86f;         // foot of every height gradient
    public const float AO_GARGANTA = 0.46f;     // inner walls of a hollow slab

    // Bevels
    public const float BISEL_MIN = 0.012f;      // smallest, as a share of the side
    public const float BISEL_RAZON = 1.25f;     // from one bucket to the next
    public const int BISEL_BUCKETS = 18;
    public const float BISEL_MUNDO_R = 0.3f;    // metres, CuboR
    public const float BISEL_MUNDO_EDIF = 0.16f;    // metres, buildings and solid slabs

    // Funnels of the rival storms
    public const float CARETA_RIVAL = 1.25f;    // how far the face stands in front
    public const float RIVAL_ALTO = 7f;
    public const float RIVAL_T_CARA = 0.507f;   // place of the eyes, 0 foot to 1 top
    public const float SERPR_LENTA_AMP = 1.33f, SERPR_LENTA_W = 2.64f;     // slow wave: metres, radians a second
    public const float SERPR_RAPIDA_AMP = 0.39f, SERPR_RAPIDA_W = 8.48f;   // fast wave
    public const float SERPR_DESFASE = 2.3f;    // phase from foot to top

    /// <summary>Brightest glow of a shared material; more would only burn out.</summary>
    const float EMISION_MAX = 6.5f;

    static readonly Dictionary<Color, Material> cacheLit = [];
    static readonly Dictionary<(Milesimas color, Milesimas emision, float intensidad), Material> cacheEmisivo = [];
    static Shader? shLit, shUnlit;
    static Material? semLit, semEmisivo, semTransp, semParticulas, semVC, semUnlitCurvo, semTranspCurvo, semParticulasCurvo;
    static bool semillasCargadas;
    static Material? matAtlas, matParticulas;

    /// <summary>A colour as meshes keep it: linear and opaque.</summary>
    public static Color Lin(Color c) => new(Color.ToLinear(c.R), Color.ToLinear(c.G), Color.ToLinear(c.B));

    /// <summary>A colour to three decimals: near enough to share a material.</summary>
    readonly record struct Milesimas(int R, int G, int B, int A)
    {
        public static Milesimas De(Color c) => new(Mil(c.R), Mil(c.G), Mil(c.B), Mil(c.A));
        static int Mil(float x) => (int)MathF.Round(x * 1000f, MidpointRounding.AwayFromZero);
    }

    public static Shader? ShaderLit => shLit ??= Shader.Find("Kuvra/VoxelVC");
    public static Shader? ShaderUnlit => shUnlit ??= Shader.Find("Kuvra/UnlitCurvo");

    /// <summary>Looks the seed materials up once; each may be missing.</summary>
    public static void CargarSemillas()
    {
        if (semillasCargadas) return;
        semillasCargadas = true;
        semVC = Assets.Load<Material>("MatsBase/base_vc");
        semLit = Assets.Load<Material>("MatsBase/base_lit");
        semEmisivo = Assets.Load<Material>("MatsBase/base_emisivo");
        semTransp = Assets.Load<Material>("MatsBase/base_transp");
        semParticulas = Assets.Load<Material>("MatsBase/base_particulas");
        semUnlitCurvo = Assets.Load<Material>("MatsBase/base_unlit_curvo");
        semTranspCurvo = Assets.Load<Material>("MatsBase/base_transp_curvo");
        semParticulasCurvo = Assets.Load<Material>("MatsBase/base_particulas_curvo");
    }

    /// <summary>A copy of the first seed that exists, else a new material on the standard shader.</summary>
    static Material DeSemilla(Material? primera, Material? segunda, Shader? sombreador) =>
        primera.Alive() ? new(primera) : segunda.Alive() ? new(segunda) : new(sombreador!);

    static Material Opaco(Material? segunda, Color c, float brillo)
    {
        Material m = DeSemilla(semVC, segunda, ShaderLit);
        m.BaseColor = c;
        m.Metallic = 0f;
        m.Smoothness = brillo;
        return m;
    }

    // ── shared ──────────────────────────────────────────────────────────────
    public static Material Lit(Color c)
    {
        if (cacheLit.TryGetValue(c, out var m)) return m;
        CargarSemillas();
        return cacheLit[c] = Opaco(semLit, c, 0.25f);
    }

    public static Material Emisivo(Color c, Color emision, float intensidad)
    {
        float k = MathF.Min(intensidad, EMISION_MAX);
        var clave = (Milesimas.De(c), Milesimas.De(emision), k);
        if (cacheEmisivo.TryGetValue(clave, out var m)) return m;
        CargarSemillas();
        m = Opaco(semEmisivo, c, 0.3f);
        m.SetKeyword("_EMISSION", true);
        m.EmissionColor = emision * k;
        return cacheEmisivo[clave] = m;
    }

    /// <summary>
    /// Glass with a lamp behind it. The picture cuts off each channel by itself, so a pale glow ends as white: this one takes
    /// little light from outside and keeps its green and blue low.
    /// </summary>
    public static Material Encendido(Color luz) => Emisivo((luz * 0.35f).WithAlpha(1f), new(luz.R, 0.72f * luz.G, 0.52f * luz.B), 1.2f);

    /// <summary>For meshes whose colours stand in their vertices or in an atlas.</summary>
    public static Material MatAtlas()
    {
        if (matAtlas.Alive()) return matAtlas;
        CargarSemillas();
        matAtlas = Opaco(semLit, Color.White, 0.18f);
        // The block-built town samples its tiles here, the low-poly town plain white.
        Texture? losas = KuvraLowPoly.Activo ? null : Assets.Load<Texture>("Texturas/atlas_voxel");
        matAtlas.SetTexture("_BaseMap", losas ?? Texture.White);
        return matAtlas;
    }

    public static Material MatParticulas()
    {
        if (!matParticulas.Alive()) matParticulas = TranspTex(TexturaBlob(), Color.White);
        return matParticulas;
    }

    // ── fresh: the caller owns them ─────────────────────────────────────────
    public static Material Unlit(Color c)
    {
        CargarSemillas();
        Material m = DeSemilla(semUnlitCurvo, null, ShaderUnlit);
        m.BaseColor = c;
        return m;
    }

    public static Material Transp(Color c)
    {
        CargarSemillas();
        Material m = DeSemilla(semTranspCurvo, semTransp, ShaderUnlit);
        m.BaseColor = c;
        if (semTranspCurvo.Alive() || semTransp.Alive()) return m;

        m.SetFloat("_Surface", 1f);      // translucent
        m.SetFloat("_Blend", 0f);        // by alpha
        m.SetFloat("_SrcBlend", 5f);     // source alpha
        m.SetFloat("_DstBlend", 10f);    // one minus it
        m.SetFloat("_ZWrite", 0f);
        m.SetKeyword("_SURFACE_TYPE_TRANSPARENT", true);
        m.Tag = "Transparent";
        m.Queue = 3000;
        return m;
    }

    /// <summary>Always opaque, whatever alpha the colour has.</summary>
    public static Material Solido(Color c)
    {
        CargarSemillas();
        return Opaco(semLit, c.WithAlpha(1f), 0.18f);
    }

    public static Material TranspTex(Texture? tex, Color tinte)
    {
        CargarSemillas();
        Material m = semParticulasCurvo.Alive() || semParticulas.Alive() ? DeSemilla(semParticulasCurvo, semParticulas, null) : Transp(tinte);
        m.BaseColor = tinte;
        m.SetTexture("_BaseMap", tex);
        return m;
    }

    public static Material LitTex(Texture? tex, Color tinte, float tiling)
    {
        CargarSemillas();
        Material m = Opaco(null, tinte, 0.2f);
        m.SetTexture("_BaseMap", tex);
        m.SetTextureScale("_BaseMap", new(tiling, tiling));
        return m;
    }
}

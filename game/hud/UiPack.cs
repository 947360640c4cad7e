namespace Kuvra;

/// <summary>The widget kit: buttons, bars, plates and icons in one look. Everything draws at once, in canvas units.</summary>
public static partial class UiPack
{
    public enum Tono { Verde, Celeste, Coral, Dorado, Gris }

    /// <summary>Skins other than the cartoon one show toy bricks instead of their textures.</summary>
    public static bool VOXEL;

    // ── named colours ───────────────────────────────────────────────────────
    public static readonly Color
        Teal        = new(0.09f, 0.42f, 0.46f),     TealClaro    = new(0.20f, 0.60f, 0.64f),
        TealOscuro  = new(0.05f, 0.26f, 0.30f),     Ciruela      = Teal,
        CiruelaClara = TealClaro,                   Crema        = new(1.00f, 0.965f, 0.87f),
        CremaOscura = new(0.93f, 0.87f, 0.74f),     Oro          = new(0.96f, 0.72f, 0.22f),
        OroOscuro   = new(0.74f, 0.50f, 0.12f),     Amarillo     = new(1.00f, 0.80f, 0.28f),
        Coral       = new(0.95f, 0.38f, 0.32f),     RojoBadge    = new(0.90f, 0.22f, 0.24f),
        Cyan        = new(0.10f, 0.82f, 0.86f),     NavyMapa     = new(0.10f, 0.22f, 0.34f),
        AzulLogo    = new(0.08f, 0.26f, 0.43f);

    static readonly Color
        SombraUi    = new(0.10f, 0.05f, 0.18f, 0.28f),
        COL_PANEL   = new(0.30f, 0.62f, 0.66f);

    // ── skins and their textures ────────────────────────────────────────────
    const string PLANO = "plano", PACK2 = "pack2";
    const string RUTA_SKINS = "Texturas/UI/Skins/", RUTA = "Texturas/UI/Pack2/";
    const string RUTA_VIEJA = "Texturas/UI/Pack/", RUTA_PULIDO = "Texturas/UI/Pulido/";

    static string? skin;
    static readonly Dictionary<string, Texture?> cache = new(48);

    /// <summary>"plano" is the cartoon look; any other name looks for nine-slice textures in the folder of that name.</summary>
    public static string Skin
    {
        get => skin ??= Limpio(Assets.Load<string>("gui_skin"));
        set
        {
            skin = Limpio(value);
            cache.Clear();
        }
    }

    static string Limpio(string? nombre) => nombre?.Trim().ToLowerInvariant() is { Length: > 0 } limpio ? limpio : PACK2;
    static bool Plano => Skin == PLANO;

    public static void OlvidarCache()
    {
        skin = null;
        cache.Clear();
    }

    /// <summary>A texture of the skin, else of the default pack, else of the old one. A miss is remembered.</summary>
    public static Texture? T(string nombre)
    {
        if (cache.TryGetValue(nombre, out var sabida)) return sabida;
        Texture? t = Skin == PACK2 ? null : Assets.Load<Texture>(RUTA_SKINS + Skin + "/" + nombre);
        return cache[nombre] = t ?? Assets.Load<Texture>(RUTA + nombre) ?? Assets.Load<Texture>(RUTA_VIEJA + nombre);
    }

    /// <summary>A picture under its new name, or under the old one.</summary>
    public static Texture? T2(string nuevo, string viejo) => T(nuevo) ?? T(viejo);

    // The pictures of the cartoon look. They may be registered after the first screen, so a miss asks again.
    static Texture? panelCartoon, atlasCartoon, estrellaHueca;

    static Texture? RecursoEnergia(ref Texture? ranura, string nombre) =>
        ranura.Alive() ? ranura : ranura = Assets.Load<Texture>(RUTA_PULIDO + nombre);
}

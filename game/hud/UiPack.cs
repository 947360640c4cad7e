namespace Kuvra;

/// <summary>The widget kit: buttons, bars, plates and icons in one look. Everything draws at once, in canvas units.</summary>
public static partial class UiPack
{
    public enum Tono { Verde, Celeste, Coral, Dorado, Gris }

    /// <summary>The block look of the widgets.</summary>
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

    // ── skins and their textures ────────────────────────────────────────────
    public static string Skin { get; set; } = "pack2";
    public static void OlvidarCache() { }
    public static Texture? T(string nombre) => null;
}

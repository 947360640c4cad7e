/*
 * Keeps one 96 by 64 texture per language and hands it out by the language's index. Bandera
 * returns the kept texture, and has ArmarBanderas paint the whole set again when the wanted one is
 * not alive. The painters are pure functions from a point in texel units, with y growing upward,
 * to a colour; where shapes overlap, the order of their tests decides which one shows.
 */
namespace Kuvra;

// The flags of the languages, painted texel by texel.
public partial class HudKuvra
{
    static void DibujarBandera(int i, Rect r, float marco)
    {
        RectR(r.Inset(-marco), UiPack.TealOscuro.WithAlpha(0.9f), marco + 1f);
        if (Gui.Repainting) Gui.Image(r, Bandera(i));
    }

    const int ANCHO_BANDERA = 96, ALTO_BANDERA = 64;

    static readonly Texture?[] banderas = new Texture?[Lengua.TODAS.Length];

    public static Texture Bandera(int i)
    {
        if (!banderas[i].Alive()) ArmarBanderas();
        return banderas[i]!;
    }

    public static void ArmarBanderas()
    {
        for (int i = 0; i < banderas.Length; i++)
        {
            var t = new Texture("bandera_" + IDIOMA_COD[i], ANCHO_BANDERA, ALTO_BANDERA) { Repeat = false, Mipmaps = false };
            // Half a texel is added so that colours are taken at texel centres: column 31 samples
            // x = 31.5, the last of the left third in Franjas, and column 32 begins the white.
            for (int y = 0; y < ALTO_BANDERA; y++)
                for (int x = 0; x < ANCHO_BANDERA; x++) t.Set(x, y, Lengua.TODAS[i].bandera(x + 0.5f, y + 0.5f));
            banderas[i] = t;
        }
    }

    internal static Color Espania(float x, float y) => y is < 16f or > 48f ? new(0.78f, 0.06f, 0.16f) : new(0.98f, 0.77f, 0.1f);

    internal static Color ReinoUnido(float x, float y)
    {
        Color rojo = new(0.78f, 0.06f, 0.16f);
        float dx = MathF.Abs(x - 48f), dy = MathF.Abs(y - 32f);
        if (dy < 6.08f || dx < 5.76f) return rojo;
        if (dy < 10.24f || dx < 9.6f) return Color.White;
        // Perpendicular distance in texels to the nearer diagonal: at (20.5, 10.5) it is 304 /
        // 115.4 = 2.6, so white. The upright cross has already returned by now, which keeps it on
        // top.
        float diagonal = MathF.Min(MathF.Abs(96f * y - 64f * x), MathF.Abs(96f * y - 64f * (96f - x))) / MathF.Sqrt(96f * 96f + 64f * 64f);
        return diagonal < 2.24f ? rojo : diagonal < 6.4f ? Color.White : new(0f, 0.14f, 0.42f);
    }

    internal static Color Brasil(float x, float y)
    {
        float dx = x - 48f, dy = y - 32f;
        // The disc is tested before the rhombus that encloses it, otherwise yellow would cover it.
        if (dx * dx + dy * dy <= 15.04f * 15.04f) return MathF.Abs(dy - 0.18f * dx + 1.28f) < 2.24f ? Color.White : new(0f, 0.15f, 0.45f);
        return MathF.Abs(y / 64f - 0.5f) / 0.43f + MathF.Abs(x / 96f - 0.5f) / 0.43f <= 1f ? new(1f, 0.87f, 0.1f) : new(0f, 0.61f, 0.28f);
    }

    internal static Color China(float x, float y)
    {
        bool estrella = DentroEstrella(x, y, 16.32f, 43.52f, 12.16f);
        foreach (var (u, v) in ESTRELLITAS)
        {
            float dx = x - 96f * u, dy = y - 64f * v;
            estrella |= dx * dx + dy * dy < 3.52f * 3.52f;
        }
        return estrella ? new(1f, 0.87f, 0f) : new(0.87f, 0.1f, 0.12f);
    }

    static readonly (float u, float v)[] ESTRELLITAS = [(0.34f, 0.9f), (0.4f, 0.76f), (0.4f, 0.57f), (0.34f, 0.43f)];

    internal static Color Italia(float x, float y) => Franjas(x, new(0f, 0.55f, 0.27f), new(0.81f, 0.17f, 0.22f));
    internal static Color Francia(float x, float y) => Franjas(x, new(0f, 0.21f, 0.57f), new(0.88f, 0.14f, 0.2f));
    static Color Franjas(float x, Color izq, Color der) => x / 96f < 0.3333f ? izq : x / 96f < 0.6667f ? Color.White : der;
    internal static Color Japon(float x, float y) => (x - 48f) * (x - 48f) + (y - 32f) * (y - 32f) <= 368.64f ? new(0.74f, 0f, 0.17f) : Color.White;

    /// <summary>Five points, one of them up. Counts how many edges lie to the right of the point.</summary>
    static bool DentroEstrella(float px, float py, float cx, float cy, float R)
    {
        bool dentro = false;
        // Starting from the last corner counts the edge that closes the outline.
        var antes = Punta(9);
        for (int n = 0; n < 10; n++)
        {
            var p = Punta(n);
            // An edge counts only if its ends lie on different sides of py, which also keeps p.Y -
            // antes.Y from being zero. An odd number of crossings means inside.
            if (p.Y > py != antes.Y > py && px < antes.X + (py - antes.Y) / (p.Y - antes.Y) * (p.X - antes.X)) dentro = !dentro;
            antes = p;
        }
        return dentro;

        Vector2 Punta(int n)
        {
            float a = n * MathF.PI / 5f + MathF.PI / 2f, radio = n % 2 == 0 ? R : 0.382f * R;
            return new(cx + radio * MathF.Cos(a), cy + radio * MathF.Sin(a));
        }
    }
}

namespace Kuvra;

// What every widget is drawn from: rounded shapes, their shadows and lights, and frames cut out of textures.
public static partial class UiPack
{
    /// <summary>Where the cream card lies in "panel_cartoon" (v = 0 at the bottom), and how many texels its corners take.</summary>
    internal static readonly Rect UV_CREMA = new(0.0225f, 0.155f, 0.9555f, 0.702f);
    internal const float PATCH_CREMA = 150f;

    static void RectR(Rect r, Color col, float radio) => Gui.Fill(r, col, radio);
    static void RectRArriba(Rect r, Color col, float radio) => Gui.Fill(r, col, new Vector4(radio, radio, 0f, 0f));
    static void BordeR(Rect r, Color col, float grosor, float radio) => Gui.Outline(r, col, grosor, radio);

    internal static Color Con(this Color col, float alfa) => col.WithAlpha(col.A * alfa);

    /// <summary>Two hard layers close to the piece, and a wide soft one that lifts it off the picture.</summary>
    static void SombraPieza(Rect r, float radio, float alfa)
    {
        Gui.Soft(new(r.X + 2f, r.Y + 9f, r.Width - 4f, r.Height), SombraUi.Con(0.9f * alfa), 7f, radio);
        RectR(r.Moved(0f, 5f), SombraUi.Con(alfa), radio);
        RectR(new(r.X + 2f, r.Y + 2f, r.Width - 4f, r.Height), SombraUi.Con(0.5f * alfa), radio);
    }

    /// <summary>Light on a dark face. It comes from above and fades downwards.</summary>
    static void Brillo(Rect r, float alfa, float radio) =>
        Gui.Fill(r, Color.White.WithAlpha(1.7f * alfa), Color.White.WithAlpha(0.25f * alfa), radio);

    // ── the cream card ──────────────────────────────────────────────────────
    /// <summary>The size of a card's corner depends on the card alone, so that big and small ones belong together.</summary>
    static float BordeNueve(Rect r) => MathF.Min(0.22f * MathF.Min(r.Width, r.Height), 18f);
    static float RadioCrema(Rect r) => 0.93f * BordeNueve(r);

    /// <summary>Face of all cards and buttons, without its shadow.</summary>
    static void CartaCrema(Rect r, Color tinte)
    {
        if (RecursoEnergia(ref panelCartoon, "panel_cartoon") is { } t) NueveEnergia(t, r, UV_CREMA, tinte, PATCH_CREMA);
        else if (!r.IsEmpty) CartaDibujada(r, tinte);
    }

    /// <summary>A part of an atlas as a frame.</summary>
    /// <param name="patchTexeles">What a corner takes of the atlas.</param>
    static void NueveEnergia(Texture t, Rect r, Rect uv, Color tinte, float patchTexeles)
    {
        if (r.IsEmpty) return;
        var patch = new Vector2(
            MathF.Min(patchTexeles / MathF.Max(uv.Width * t.Width, 1f), 0.5f),
            MathF.Min(patchTexeles / MathF.Max(uv.Height * t.Height, 1f), 0.5f));
        Gui.NineSlice(EnPixeles(r), t, uv, patch, BordeNueve(r), tinte);
    }

    /// <summary>The same card from plain shapes: a rim, the side of the tile below its face, the face, and light along its top.</summary>
    static void CartaDibujada(Rect r, Color tinte)
    {
        float b = BordeNueve(r), marco = 0.17f * b, radio = 0.93f * b - marco;
        Rect dentro = r.Inset(marco), cara = dentro with { Height = dentro.Height - 0.4f * b };
        RectR(r, tinte * new Color(0.52f, 0.35f, 0.22f), 0.93f * b);
        RectR(dentro, tinte * new Color(0.86f, 0.71f, 0.5f), radio);
        RectR(cara, Color.Lerp(tinte, Color.White, 0.85f).WithAlpha(tinte.A), radio);
        Rect bajoLaLuz = cara with { Y = cara.Y + 0.13f * b, Height = cara.Height - 0.13f * b };
        Gui.Fill(bajoLaLuz, tinte * new Color(1f, 0.985f, 0.93f), tinte * new Color(1f, 0.945f, 0.82f), radio);
    }

    /// <summary>Screen pixels in a unit of the window. Ours counts in pixels.</summary>
    static float Ppp() => 1f;

    /// <summary>Edges on whole pixels of the canvas, or thin rims look different from card to card.</summary>
    static Rect EnPixeles(Rect r)
    {
        float sx = MathF.Max(MathF.Abs(Gui.Matrix.M11) * Ppp(), 0.01f), sy = MathF.Max(MathF.Abs(Gui.Matrix.M22) * Ppp(), 0.01f);
        float x = MathF.Round(r.X * sx) / sx, y = MathF.Round(r.Y * sy) / sy;
        return new(x, y, MathF.Round(r.Right * sx) / sx - x, MathF.Round(r.Bottom * sy) / sy - y);
    }

    // ── textures of other skins ─────────────────────────────────────────────
    static void Dib9(Texture t, Rect r, float bordeTex, float alfa) => Dib9Tinte(t, r, bordeTex, Color.White.WithAlpha(alfa));

    /// <summary>A whole texture as a frame. Its border grows and shrinks with the piece.</summary>
    static void Dib9Tinte(Texture t, Rect r, float bordeTex, Color tinte)
    {
        float k = MathF.Max(MathF.Min(r.Height / t.Height, r.Width / t.Width), 0.01f);
        Color antes = Gui.Tint;
        Gui.Tint = Color.White;
        Gui.NineSlice(EnPixeles(r), t, new(0f, 0f, 1f, 1f), new(bordeTex / t.Width, bordeTex / t.Height), k * bordeTex, tinte);
        Gui.Tint = antes;
    }

    /// <summary>A capsule out of an atlas: its ends keep their shape, the middle stretches.</summary>
    /// <param name="capFrac">Share of the picture that an end takes.</param>
    static void Capsula3(Texture? t, Rect r, Rect uv, float capFrac, Color tinte)
    {
        if (!t.Alive() || r.Width <= 0f || r.Height <= 0f) return;
        r = EnPixeles(r);
        float d = MathF.Min(r.Width, r.Height) * 0.5f, tapa = uv.Width * capFrac;
        Gui.ImagePart(r with { Width = d }, t, uv with { Width = tapa }, tinte);
        if (r.Width > 2f * d)
            Gui.ImagePart(new(r.X + d, r.Y, r.Width - 2f * d, r.Height), t, new(uv.X + tapa, uv.Y, uv.Width - 2f * tapa, uv.Height), tinte);
        Gui.ImagePart(r with { X = r.Right - d, Width = d }, t, uv with { X = uv.Right - tapa, Width = tapa }, tinte);
    }

    static void DibIcono(Texture? t, Rect r, float alfa) => Gui.Image(r, t, Color.White.WithAlpha(alfa), ImageFit.Fit);
    static void DibIconoTinte(Texture? t, Rect r, Color tinte) => Gui.Image(r, t, tinte, ImageFit.Fit);

    static void DibIconoEspejo(Texture t, Rect r, float alfa)
    {
        float s = MathF.Min(r.Width / t.Width, r.Height / t.Height);
        Gui.ImagePart(Rect.Around(r.Center, s * t.Width, s * t.Height), t, new(1f, 0f, -1f, 1f), Color.White.WithAlpha(alfa));
    }
}

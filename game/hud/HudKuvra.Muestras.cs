/*
 * Draws the preview of one workshop option inside a given rectangle. DibujarMuestraSkin chooses by
 * category: colours, eyes and trails are built from plain shapes in the option's own two colours,
 * while hats and extras use an icon. IconoSkin loads those icons on first need and keeps them in
 * two arrays; where one is missing, a simple drawn shape takes its place.
 */
namespace Kuvra;

// The little pictures on the cards of the workshop: one for each thing that the storm can wear.
public partial class HudKuvra
{
    /// <summary>
    /// A null array has not been fetched yet; a null entry is an option without an icon.
    /// </summary>
    Texture?[]? texSombreros, texAccesorios;

    void DibujarMuestraSkin(int cat, int idx, Rect r)
    {
        // idx must be a valid index into the options of cat, as nothing here checks it.
        Skins.Opcion o = Skins.Opciones(cat)[idx];
        Color a = o.a.WithAlpha(1f), b = o.b.WithAlpha(1f);
        float m = MathF.Min(r.Width, r.Height);
        switch (cat)
        {
            case Skins.CAT_COLOR:
                const int BANDAS = 6;
                // Drawn from the foot up, so each wider band covers the outline of the one below.
                for (int n = BANDAS - 1; n >= 0; n--)   // a little funnel, band by band, from its foot
                {
                    // baja is 1 at the foot and 0 at the top, so the width goes from 0.3 to 1.6
                    // times m.
                    float baja = n / (BANDAS - 1f), alto = r.Height / BANDAS, ancho = m * (0.3f + 1.3f * MathF.Pow(1f - baja, 1.5f));
                    // The sine bends the funnel sideways, and the extra unit of height makes
                    // neighbouring bands overlap without a seam.
                    Rect banda = Rect.Around(new(r.Center.X + 0.07f * m * Calc.Sin(5f * baja), r.Y + (n + 0.5f) * alto), ancho, alto + 1f);
                    RectR(banda.Inset(-2f), TINTA_CARTA, alto);
                    RectR(banda, Color.Lerp(b, a, baja), alto);
                }
                break;
            case Skins.CAT_OJOS:
                float s = 0.72f * m, p = 0.46f * s;
                Rect ojo = Rect.Around(r.Center, s, 0.92f * s), pupila = Rect.Around(r.Center, p, p);
                RectR(ojo, Color.White, s * 0.5f);
                RectR(pupila, a, p * 0.5f);
                // The glint, in the upper right of the pupil.
                RectR(new(pupila.X + 0.58f * p, pupila.Y + 0.12f * p, 0.26f * p, 0.26f * p), Color.White, 0.13f * p);
                break;
            case Skins.CAT_ESTELA:
                for (int j = 0; j < 3; j++)
                {
                    // Each mote stands further right and higher than the last, the middle one in
                    // the second colour.
                    var mota = new Rect(r.X + r.Width * (0.18f + 0.24f * j), r.Y + r.Height * (0.58f - 0.22f * j), 0.26f * m, 0.26f * m);
                    RectR(mota, j == 1 ? b : a, 0.13f * m);
                }
                break;
            default:
                // Option 0 means wearing nothing. The others try their icon first and fall back on
                // a drawing.
                if (idx == 0) MuestraNada(r.Center, 0.62f * m);
                else if (IconoSkin(cat, idx) is { } icono)
                {
                    // May exceed the height by 14: a 100 by 80 window gives a side of 94, 7 over
                    // at top and bottom.
                    float lado = MathF.Min(r.Width, r.Height + 14f);   // up to the rim of its window
                    Gui.Image(Rect.Around(r.Center, lado, lado), icono, Color.White, ImageFit.Fit, 10f);
                }
                else if (cat == Skins.CAT_SOMBRERO) MuestraSombrero(idx, r, a, b);
                else MuestraAccesorio(r, a, m);
                break;
        }
    }

    /// <summary>A ring with a bar across.</summary>
    static void MuestraNada(Vector2 centro, float lado)
    {
        Color tinta = UiPack.TealClaro.WithAlpha(0.8f);
        float grosor = 0.12f * lado;
        BordeR(Rect.Around(centro, lado, lado), tinta, grosor, 0.5f * lado);
        // For a ring of 100 the bar is 82 long, so its ends stay within the outer edge. The
        // rotation covers only the bar.
        using (Lienzo.Con(Gui.RotationAbout(centro, -45f))) RectR(Rect.Around(centro, lado - 1.5f * grosor, grosor), tinta, 0f);
    }

    /// <summary>Stands in for a missing icon, as the next one does.</summary>
    static void MuestraSombrero(int idx, Rect r, Color a, Color b)
    {
        // Positions in the list of hats: reordering that list would give these shapes to other
        // hats.
        const int GALERA = 2, CORONA = 4;
        var ala = new Rect(r.Center.X - 0.36f * r.Width, r.Y + 0.62f * r.Height, 0.72f * r.Width, 0.12f * r.Height);
        float w = (idx == CORONA ? 0.5f : 0.38f) * r.Width, h = (idx == GALERA ? 0.42f : 0.26f) * r.Height;
        RectR(ala, a, 5f);
        // The extra 4 units sink the body into the brim so that no gap shows.
        RectR(new(r.Center.X - 0.5f * w, ala.Y - h, w, h + 4f), idx == CORONA ? a : b, 5f);
    }

    static void MuestraAccesorio(Rect r, Color a, float m)
    {
        float q = 0.36f * m, x = r.Center.X, y = r.Y + 0.45f * r.Height;
        RectR(new(x - 6f - q, y - 0.5f * q, q, q), a, 8f);
        RectR(new(x + 6f, y - 0.5f * q, q, q), a, 8f);
        // The bridge is 16 wide over a gap of 12, so it overlaps each square by 2.
        RectR(new(x - 8f, y - 4f, 16f, 8f), a, 3f);
    }

    /// <summary>All hats, or all extras, are fetched with the first one.</summary>
    Texture? IconoSkin(int cat, int idx)
    {
        // Entry 0 stays null to keep indices equal to option numbers, which also end the file
        // names.
        static Texture?[] Todos(int cat, string nombre) =>
            [.. Enumerable.Range(0, Skins.Opciones(cat).Length)
                .Select(i => i == 0 ? null : Assets.Load<Texture>("Texturas/Iconos/skin_" + nombre + i))];
        // Each array is built once, so an icon that failed to load is not tried again on every
        // repaint.
        return cat == Skins.CAT_SOMBRERO ? (texSombreros ??= Todos(cat, "sombrero_"))[idx] : (texAccesorios ??= Todos(cat, "accesorio_"))[idx];
    }
}

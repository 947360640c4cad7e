/*
 * Paints the brick look from flat rounded rectangles laid back to front, so the order of the calls
 * is what puts shadow, rim, frame and face on top of each other. PaletaDe turns a tone into
 * colours, and CuerpoVoxel draws the body that buttons and bands share; the board and the groove
 * bring their own colours. Button labels go through TextoCol, which resizes the shared text style
 * first.
 */
namespace Kuvra;

// The block look: buttons, panels and bands like toy bricks. It needs no textures and replaces them while VOXEL is on.
public static partial class UiPack
{
    /// <summary>Frame, the light and the dark half of a face with the colour between them, and ink.</summary>
    public readonly record struct Paleta(Color marco, Color arriba, Color medio, Color abajo, Color txt);

    static readonly Paleta
        //                   frame                     above                     below                     ink
        BLOQUE_VERDE   = Pal(new(0.87f, 0.96f, 0.79f), new(0.56f, 0.83f, 0.36f), new(0.20f, 0.53f, 0.18f), Color.White),
        BLOQUE_CELESTE = Pal(new(0.63f, 0.81f, 0.83f), new(0.31f, 0.62f, 0.65f), new(0.13f, 0.34f, 0.40f), Color.White),
        BLOQUE_CORAL   = Pal(new(0.98f, 0.87f, 0.81f), new(0.96f, 0.45f, 0.36f), new(0.76f, 0.18f, 0.17f), Color.White),
        BLOQUE_DORADO  = Pal(new(0.98f, 0.94f, 0.84f), new(1.00f, 0.80f, 0.28f), new(0.93f, 0.45f, 0.10f), Color.White),
        BLOQUE_GRIS    = Pal(new(0.67f, 0.70f, 0.75f), new(0.41f, 0.44f, 0.50f), new(0.21f, 0.23f, 0.29f), new(1f, 0.46f, 0.33f));

    static readonly Color SOMBRA_BLOQUE = new(0.04f, 0.03f, 0.1f), MARCO_BLOQUE = new(0.98f, 0.95f, 0.87f);

    /// <summary>
    /// The middle colour is an even blend of the halves: for BLOQUE_GRIS, red 0.41 and 0.21 give
    /// 0.31.
    /// </summary>
    static Paleta Pal(Color marco, Color arriba, Color abajo, Color txt) => new(marco, arriba, Color.Lerp(arriba, abajo, 0.5f), abajo, txt);

    /// <summary>
    /// Green is also the fallback, so a new tone without an arm here shows as green and raises no
    /// error.
    /// </summary>
    static Paleta PaletaDe(Tono t) => t switch
    {
        Tono.Celeste => BLOQUE_CELESTE, Tono.Coral => BLOQUE_CORAL, Tono.Dorado => BLOQUE_DORADO, Tono.Gris => BLOQUE_GRIS, _ => BLOQUE_VERDE,
    };

    /// <summary>A large board with a stud beyond each corner.</summary>
    static void PanelVoxel(Rect r, float alfa, Color arriba, Color abajo)
    {
        // A short side of 300 gives studs of 22.5 and a frame of 10.5; the studs stop growing at
        // 320, the frame at 400.
        float m = MathF.Min(r.Width, r.Height), s = MathF.Min(0.075f * m, 24f);
        Rect dentro = r.Inset(Calc.Clamp(0.035f * m, 7f, 14f));
        RectR(r.Moved(7f, 8f), SOMBRA_BLOQUE.WithAlpha(0.45f * alfa), 12f);
        RectR(r, MARCO_BLOQUE.WithAlpha(alfa), 12f);
        // The three fills share their top edge and overlap, so from the top 26% stays light, the
        // next 29% blended and the last 45% dark.
        RectR(dentro, abajo.WithAlpha(alfa), 6f);
        RectR(dentro with { Height = 0.55f * dentro.Height }, Color.Lerp(abajo, arriba, 0.6f).WithAlpha(alfa), 6f);
        RectR(dentro with { Height = 0.26f * dentro.Height }, arriba.WithAlpha(alfa), 6f);
        for (int i = 0; i < 4; i++)
        {
            // Even i is left and i below 2 is top; each stud juts out by 0.32 of its size.
            float x = i % 2 == 0 ? r.X - 0.32f * s : r.Right - 0.68f * s, y = i < 2 ? r.Y - 0.32f * s : r.Bottom - 0.68f * s;
            RectR(new(x, y, s, s), MARCO_BLOQUE.WithAlpha(alfa), 3f);
        }
    }

    /// <summary>A brick: dark rim, light frame, a face in two halves. Pressed it is darker and casts no shadow.</summary>
    static void CuerpoVoxel(Rect r, Paleta p, bool apretado)
    {
        // At height 60 the rim and frame take 11.4 a side, the outer radius is 12 and the inner
        // one about 6.9.
        float a = Calc.Clamp(0.19f * r.Height, 8f, 22f), radio = MathF.Min(0.2f * r.Height, 15f), k = apretado ? 0.84f : 1f;
        Rect dentro = r.Inset(a);
        float radioDentro = MathF.Max(radio - 0.45f * a, 2f);
        if (!apretado) RectR(r.Moved(0f, MathF.Max(0.1f * r.Height, 6f)), SOMBRA_BLOQUE.WithAlpha(0.55f), radio);
        RectR(r, new(0.1f, 0.09f, 0.14f), radio);
        // Alpha is set after the multiplication by k, so a pressed brick stays opaque.
        RectR(r.Inset(3f), (p.marco * k).WithAlpha(1f), MathF.Max(radio - 2f, 3f));
        RectR(dentro, (p.abajo * k).WithAlpha(1f), radioDentro);
        RectR(dentro with { Height = 0.52f * dentro.Height }, (p.arriba * k).WithAlpha(1f), radioDentro);
        if (apretado) return;
        var brillo = new Rect(dentro.X + 0.05f * dentro.Width, dentro.Y + 0.09f * dentro.Height, 0.9f * dentro.Width, 0.15f * dentro.Height);
        RectR(brillo, Color.White.WithAlpha(0.26f), 0.5f * radioDentro);
    }

    static bool BotonVoxel(Rect r, string txt, int tam, Tono tono, bool apretado, Color? colTxt)
    {
        // Only passes other than repaint can report a click, and they test r itself, so the target
        // stays put while the face sinks.
        if (!Gui.Repainting) return Gui.Button(r);
        Paleta p = PaletaDe(tono);
        // The top drops by 4 but the bottom only by 2, as the height shrinks by 2.
        Rect cara = apretado ? new(r.X, r.Y + 4f, r.Width, r.Height - 2f) : r;
        CuerpoVoxel(cara, p, apretado);
        TextoCol(cara.Moved(0f, -2f), txt, tam, colTxt ?? p.txt);
        return false;
    }

    /// <summary>Bands are bricks as well; a red one would look like a warning.</summary>
    static void CintaVoxel(Rect r, Tono tono) => CuerpoVoxel(r, PaletaDe(tono == Tono.Coral ? Tono.Dorado : tono), apretado: false);

    static void RanuraVoxel(Rect r, float alfa)
    {
        float radio = MathF.Min(0.3f * r.Height, 12f);
        RectR(r, new(0.05f, 0.09f, 0.13f, alfa), radio);
        // The lighter lower half stops 3 short of the sides and bottom; below a height of 10 its
        // radius would turn negative without the Max.
        RectR(new(r.X + 3f, r.Center.Y, r.Width - 6f, 0.5f * r.Height - 3f), new(0.1f, 0.16f, 0.22f, alfa), MathF.Max(radio - 3f, 0f));
        BordeR(r, MARCO_BLOQUE.WithAlpha(alfa), 2.5f, radio);
    }
}

/*
 * Draws the buttons and reports their clicks through the same call. Outside a repaint a button
 * hands its rectangle to Gui.Button and returns that answer; during a repaint it only draws and
 * returns false. The drawing pass takes eased press and hover amounts from AnimarPress, which
 * keeps them in animBotones under a key made from the rectangle, and uses them to sink, light or
 * darken the face. Boton goes to BotonVoxel, to a texture or to BotonEnergia, depending on the
 * skin; BotonRedondo and BotonCerrar fall back to RedondoEnergia when Plano is set or their
 * texture is missing.
 */
namespace Kuvra;

// Buttons: drawn and hit-tested in one call, which is true on the click.
public static partial class UiPack
{
    // ── press and hover ─────────────────────────────────────────────────────
    const float RAPIDEZ_APRETAR = 26f, RAPIDEZ_SOLTAR = 13f, RAPIDEZ_HOVER = 14f;   // per second
    const float HUNDE = 3f;                  // canvas units that a pressed face sinks

    /// <summary>
    /// Grey towards which BotonEnergia mixes face and ink while Gui.Enabled is false.
    /// </summary>
    static readonly Color APAGADO = new(0.5f, 0.5f, 0.5f);

    /// <summary>
    /// A value type: a change to a copy is lost unless the copy is written back to animBotones.
    /// </summary>
    struct AnimBoton
    {
        public float press, hover, ultimo;   // eased 0 to 1; unscaled time of the last update
    }

    /// <summary>
    /// Keyed by ClaveBoton, so two buttons on the same rounded place and width share one state, and
    /// a button that moves by a unit or more starts a new one.
    /// </summary>
    static readonly Dictionary<long, AnimBoton> animBotones = new(64);

    /// <summary>The button or finger is down and over the rectangle, wherever it came down.</summary>
    static bool EstaApretado(Rect r) => Input.PointerHeld && r.Contains(Gui.Pointer);

    /// <summary>A button is known by its place: it has no other name.</summary>
    static long ClaveBoton(Rect r) => (long)Calc.Round(r.Y) << 20 ^ (long)Calc.Round(r.X) << 40 ^ (long)Calc.Round(r.Width);

    /// <summary>
    /// Moves the stored press and hover towards their targets by the time since this rectangle was
    /// last updated, and returns them from 0 to 1. The buttons call it only while repainting, so
    /// input passes do not advance the easing.
    /// </summary>
    static float AnimarPress(Rect r, bool apretado, out float hover)
    {
        float ahora = Clock.UnscaledNow;
        long clave = ClaveBoton(r);
        // A button seen for the first time starts at its present state instead of easing into it,
        // with no hover yet.
        if (!animBotones.TryGetValue(clave, out var anim)) anim = new() { press = apretado ? 1f : 0f, ultimo = ahora };
        // The cap of 0.1 s keeps a button that was hidden for long, or a slow frame, from counting
        // as one huge step.
        float dt = MathF.Min(ahora - anim.ultimo, 0.1f);
        // Time stands still on the first sight and on a second call within the same frame; the
        // stored amounts are then returned as they are.
        if (dt > 0f)
        {
            anim.press += ((apretado ? 1f : 0f) - anim.press) * Calc.Follow(apretado ? RAPIDEZ_APRETAR : RAPIDEZ_SOLTAR, dt);
            // Hover needs a mouse, so a finger leaves no glow behind, and it fades while the
            // button is pressed.
            bool encima = !apretado && Input.MousePresent && r.Contains(Gui.Pointer);
            anim.hover += ((encima ? 1f : 0f) - anim.hover) * Calc.Follow(RAPIDEZ_HOVER, dt);
            anim.ultimo = ahora;
        }
        animBotones[clave] = anim;
        hover = anim.hover;
        return anim.press;
    }

    // ── the text button of every menu ───────────────────────────────────────
    /// <param name="tam">Smallest size to ask for; a high button asks for more.</param>
    /// <param name="tamExacto">Take the size as it is.</param>
    public static bool Boton(Rect r, string txt, int tam, Tono tono, bool forzarApretado = false, Color? colTxt = null, bool tamExacto = false)
    {
        // The voxel branch comes before the repaint test, so BotonVoxel gets the input passes too
        // and its answer is the click.
        if (VOXEL && !Plano) return BotonVoxel(r, txt, tam, tono, forzarApretado || EstaApretado(r), colTxt);
        // Without its texture a button would be neither seen nor clicked: the cartoon one always works.
        if (Plano || TexBoton(tono, out float borde) is not { } t) return BotonEnergia(r, txt, tam, tono, forzarApretado, colTxt, tamExacto);
        // Clicks are answered here; everything below runs in the drawing pass alone.
        if (!Gui.Repainting) return Gui.Button(r);

        bool apretado = forzarApretado || EstaApretado(r);
        float p = AnimarPress(r, apretado, out float hover);
        // Drawn before the face, which covers its middle. Below 0.03 the light is too faint to be
        // worth a draw.
        if (hover > 0.03f && !apretado) HaloBoton(r, 0.3f * hover, tono, 7f);
        // At p = 1 the top is 3 units lower and the height 2 less, so the bottom edge drops by
        // only 1.
        var cara = new Rect(r.X, r.Y + HUNDE * p, r.Width, r.Height - 2f * p);
        if (!apretado)
        {
            // The offset shrinks from (4, 5) at rest to (1, 2) at p = 1 while the shadow fades
            // out: the face seems to come down onto it.
            RectR(r.Moved(4f - HUNDE * p, 5f - HUNDE * p), SOMBRA_TEXTURA.WithAlpha(0.35f * (1f - p)), 0.4f * r.Height);
            Dib9(t, cara, borde, 1f);
        }
        else if (TexBotonApretado(tono) is { } hundido) Dib9(hundido, cara, borde, 1f);
        else Dib9Tinte(t, cara, borde, new(0.62f, 0.62f, 0.62f));
        if (colTxt is { } tinta) TextoCol(cara, txt, tam, tinta);
        else Texto(cara, txt, tam, 1f);
        return false;
    }

    /// <summary>
    /// The cream button, which needs no texture of its own skin: CartaCrema draws plain shapes when
    /// its atlas is missing.
    /// </summary>
    static bool BotonEnergia(Rect r, string txt, int tam, Tono tono, bool forzar, Color? colorTexto, bool tamExacto)
    {
        if (!Gui.Repainting) return Gui.Button(r);
        float p = AnimarPress(r, forzar || EstaApretado(r), out float hover), h = r.Height;
        Color tinte = Color.Lerp(ColorAccion(tono), Color.White, 0.18f * hover);
        if (!Gui.Enabled) tinte = Color.Lerp(tinte, APAGADO, 0.6f);

        // The shadow stays where it is while the face sinks onto it.
        float radio = RadioCrema(r);
        Gui.Soft(new(r.X + 2f, r.Y + 9f, r.Width - 4f, h), SombraUi.Con(1f - p), 7f, radio);
        RectR(r.Moved(0f, 5f), SombraUi.Con(1f - p), radio);
        Rect cara = r.Moved(0f, HUNDE * p);
        CartaCrema(cara, tinte);

        if (!tamExacto)
        {
            // The size asked for is raised to 46 % of the inner height and held to 62 % of it.
            // With h = 60 the inner height is 52, so 18 becomes 24 and 40 becomes 32. The outer
            // Max keeps very low buttons at 1 or more.
            float dentro = h - 8f;
            tam = Math.Max(1, Math.Min(Math.Max(tam, Calc.Round(0.46f * dentro)), Calc.Round(0.62f * dentro)));
        }
        // The side of the tile shows below the face, so the middle of the face lies above that of the button.
        var linea = new Rect(cara.X + 0.18f * h, cara.Y + 4f - 0.2f * BordeNueve(r), cara.Width - 0.36f * h, h - 8f);
        Dimensionar(linea, txt, tam);
        Color tinta = Teal;
        // A requested ink is checked against the colour that the face really shows, cream times
        // tint and opaque, not against the tint alone.
        if (colorTexto is { } pedida) tinta = Legible(pedida, (tinte * Crema).WithAlpha(1f), 4.5f);
        else if (tono == Tono.Coral)
        {
            // The dark copy under white text is shifted by 6 % of the font size: 1.44 units at
            // size 24, and 3 at most from size 50.
            float s = Calc.Clamp(stTxt.Size * 0.06f, 1f, 3f);
            Gui.Label(linea.Moved(s, s), txt, stTxt, new(0.3f, 0.08f, 0.06f, 0.85f));
            tinta = Color.White;
        }
        if (!Gui.Enabled) tinta = Color.Lerp(tinta, APAGADO, 0.3f);
        Gui.Label(linea, txt, stTxt, tinta);
        return false;
    }

    // ── round buttons ───────────────────────────────────────────────────────
    /// <summary>"II", "&lt;", "&gt;", "×" are drawn as icons.</summary>
    public static bool BotonRedondo(Rect r, string txt, int tam, bool verde)
    {
        // The pause texture already carries its sign, so the textured path returns before any text
        // or arrow is drawn.
        bool pausa = txt is "II" or "||";
        string textura = pausa ? "boton_pausa" : verde ? "boton_redondo_verde" : "boton_redondo_amarillo";
        if (Plano || T(textura) is not { } t) return RedondoEnergia(r, txt, tam);
        if (!Gui.Repainting) return Gui.Button(r);

        float p = AnimarPress(r, EstaApretado(r), out float hover);
        // A negative inset enlarges the face, by up to 2.5 units on each side under the mouse.
        Rect cara = r.Inset(-2.5f * hover).Moved(0f, HUNDE * p);
        DibIcono(t, cara, 1f);
        if (pausa) return false;
        // Without the arrow texture the pattern fails and the sign is written as text instead.
        if (txt is "<" or ">" && T("flecha") is { } flecha)
        {
            Rect en = Rect.Around(cara.Center, 0.42f * cara.Width, 0.42f * cara.Width);
            if (txt == "<") DibIcono(flecha, en, 1f);
            else DibIconoEspejo(flecha, en, 1f);
        }
        else Texto(r.Moved(0f, HUNDE * p - 2f), txt, tam, 1f);
        return false;
    }

    /// <summary>
    /// The disc is the largest centred square of the rectangle, while press and click are tested on
    /// the whole rectangle.
    /// </summary>
    static bool RedondoEnergia(Rect r, string txt, int tam)
    {
        if (!Gui.Repainting) return Gui.Button(r);
        float p = AnimarPress(r, EstaApretado(r), out float hover);
        Rect disco = Cuadrado(r), cara = disco.Moved(0f, 2f * p);
        float d = disco.Width, di = d - 4f;
        SombraPieza(disco, d * 0.5f, 1f - 0.6f * p);
        RectR(cara, TealOscuro, d * 0.5f);
        RectR(cara.Inset(2f), Color.Lerp(Teal, Color.White, 0.12f * hover), d * 0.5f - 2f);
        Brillo(new(cara.X + 2f + 0.24f * di, cara.Y + 2f + 0.08f * di, 0.52f * di, 0.34f * di), 0.24f, 0.17f * di);
        // Signs with a cell in the icon atlas become icons; -1 sends the rest to the text branch.
        int celda = txt switch { "II" or "||" => ICO_PAUSA, "×" or "x" or "X" => ICO_CRUZ, "<" => ICO_IZQ, ">" => ICO_DER, _ => -1 };
        if (celda >= 0) IconoCartoon(cara.Inset(0.17f * d), celda, 1f);
        else TextoCol(cara, txt, Math.Min(tam, Calc.Round(d * 0.5f)), Color.White);
        return false;
    }

    /// <summary>
    /// Press and hover show mostly as brightness here: k is 0.72 when fully pressed and 1.1 when
    /// fully hovered.
    /// </summary>
    public static bool BotonCerrar(Rect r)
    {
        if (Plano || T("boton_cerrar") is not { } t) return RedondoEnergia(r, "×", Calc.Round(r.Height * 0.5f));
        if (!Gui.Repainting) return Gui.Button(r);
        float p = AnimarPress(r, EstaApretado(r), out float hover), k = 1f - 0.28f * p + 0.1f * hover;
        DibIconoTinte(t, r.Moved(0f, HUNDE * p), new(k, k, k));
        return false;
    }

    /// <summary>Any texture of the skin as a button.</summary>
    public static bool BotonIcono(Rect r, string nombre)
    {
        // A missing texture leaves nothing to see, so there is nothing to click either.
        if (T(nombre) is not { } t) return false;
        if (!Gui.Repainting) return Gui.Button(r);
        float p = AnimarPress(r, EstaApretado(r), out float hover);
        DibIcono(t, r.Inset(-2.5f * hover).Moved(0f, HUNDE * p), 1f);
        return false;
    }

    /// <summary>Light around the one thing to press next.</summary>
    public static void HaloBoton(Rect r, float alfa, Tono tono, float inflado)
    {
        // The flat skin draws two outlines, the voxel one two filled shapes, and the others a
        // tinted copy of the button texture. The fills cover the button's own area, so call this
        // before drawing the button.
        Rect halo = r.Inset(-inflado);
        if (Plano)
        {
            float grosor = Calc.Clamp(0.5f * inflado, 2f, 6f), radio = MathF.Min(r.Height * 0.5f, 16f);
            BordeR(halo, Oro.WithAlpha(0.85f * alfa), grosor, radio + inflado);
            BordeR(halo.Inset(-0.6f * inflado), Amarillo.WithAlpha(0.35f * alfa), grosor, radio + 1.6f * inflado);
        }
        else if (VOXEL)
        {
            RectR(halo, new(1f, 0.95f, 0.62f, 0.55f * alfa), 0.2f * halo.Height);
            RectR(r.Inset(-2f * inflado), new(1f, 0.93f, 0.55f, 0.22f * alfa), 0.25f * halo.Height);
        }
        else if (TexBoton(tono, out float borde) is { } t) Dib9Tinte(t, halo, borde, new(1f, 0.95f, 0.62f, alfa));
    }

    /// <summary>
    /// The border is set even when the texture is missing and null comes back. Tones without a case
    /// of their own take the green button.
    /// </summary>
    static Texture? TexBoton(Tono tono, out float borde)
    {
        borde = B_BOTON;
        return T(tono switch
        {
            Tono.Celeste => "boton_azul", Tono.Coral => "boton_rojo", Tono.Dorado => "boton_dorado", Tono.Gris => "boton_gris", _ => "boton_verde",
        });
    }

    /// <summary>
    /// Its cases must match those of TexBoton, or a button would change colour when pressed.
    /// </summary>
    static Texture? TexBotonApretado(Tono tono) => T(tono switch
    {
        Tono.Celeste => "boton_azul_apretado", Tono.Coral => "boton_rojo_apretado", Tono.Dorado => "boton_dorado_apretado",
        Tono.Gris => "boton_gris_apretado", _ => "boton_verde_apretado",
    });
}

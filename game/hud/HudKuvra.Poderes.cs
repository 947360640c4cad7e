/*
 * Places, animates and draws the row of power cards, and the help text about one of them.
 * UbicarPoderes fixes the row in en.poderes, from which Ranura derives each card, so it has to run
 * before the drawing, the help and its hover test. AnimarPoderes keeps a small state for each card
 * in ranuras, which DibujarRanura reads for the flash of a card that has become ready. The help
 * follows the same two steps: UbicarAyuda finds its place, DibujarAyuda paints it there.
 */
namespace Kuvra;

// The power cards of a match, and the words that tell what one does.
public partial class HudKuvra
{
    static class Naipe
    {
        public static readonly Medida
            //                upright  phone  desktop
            Lado        = new(130f,    124f,  96f),
            Entre       = new(14f,     14f,   12f),
            Insignia    = new(44f,     44f,   34f),
            AyudaAncho  = new(720f,    600f,  600f),
            AyudaAlto   = new(92f,     88f,   66f),
            AyudaSubida = new(900f,    280f,  0f);       // under a thumb, from the foot of the canvas to the words

        public static readonly Talla
            LetraGastada = new(46,     48,    34),
            LetraEspera  = new(40,     42,    30),
            LetraTitulo  = new(30,     32,    21),
            LetraAyuda   = new(26,     28,    17);
    }

    /// <summary>
    /// What a card has to remember from one frame to the next; the rest is read from the match each
    /// time.
    /// </summary>
    struct RanuraPoder
    {
        public bool lista;
        public float saltoT;             // 0.3 when the card becomes ready, then down
        public TextoHecho tecla, nivel;
    }

    readonly RanuraPoder[] ranuras = new RanuraPoder[4];

    /// <summary>
    /// Returned by reference, so that callers change the array and not a copy. The index is capped:
    /// a fifth card would share the state of the fourth.
    /// </summary>
    ref RanuraPoder EstadoRanura(int i) => ref ranuras[Math.Min(i, ranuras.Length - 1)];

    void AnimarPoderes(KuvraMain m, float dt)
    {
        for (int i = 0; i < m.slots.Count; i++)
        {
            ref RanuraPoder ranura = ref EstadoRanura(i);
            // Ready means a use left and no wait. Jump and sound come only on the change from not
            // ready, so lista must be stored after the comparison.
            bool lista = m.slots[i].usosRestantes > 0 && m.slots[i].cdRestante <= 0f;
            if (lista && !ranura.lista)
            {
                ranura.saltoT = 0.3f;
                AudioKuvra.Ding(0.35f, 1.25f);
            }
            ranura.lista = lista;
            // May end slightly below 0, which DibujarRanura clamps away.
            if (ranura.saltoT > 0f) ranura.saltoT -= dt;
        }
    }

    // ── the row ─────────────────────────────────────────────────────────────
    /// <summary>Without cards two stand in while the editor is open, so that the row can be placed.</summary>
    static int NaipesALaVista(KuvraMain m) => m.slots.Count == 0 && AjusteHud.Editando ? 2 : m.slots.Count;

    /// <summary>
    /// Valid only once UbicarPoderes has set en.poderes for this frame.
    /// </summary>
    Rect Ranura(int i) => en.poderes.caja with { X = en.poderes.caja.X + i * (Naipe.Lado + Naipe.Entre), Width = Naipe.Lado };

    void UbicarPoderes(KuvraMain m)
    {
        SlotsPxCount = m.slots.Count;
        if (NaipesALaVista(m) == 0) return;
        // Four cards on a desktop take 4 * 108 - 12 = 420. llave is how far the key sign sticks
        // out below a card: DibujarRanura makes it 0.3 of the side high and lets 0.55 of that hang
        // over, which is 0.165. Change both together.
        float lado = Naipe.Lado, ancho = NaipesALaVista(m) * (lado + Naipe.Entre) - Naipe.Entre, llave = KuvraMain.EsTactil ? 0f : 0.165f * lado;
        // The phone layout leans on en.soplido and en.rafaga, so those two must be placed before
        // this runs.
        Vector2 esquina = Lienzo.Formato switch
        {
            Formato.Vertical => new(Derecha - 70f - ancho, altoV - 524f),
            Formato.Movil => new(en.soplido.caja.X - 24f - ancho, en.rafaga.caja.Y - 18f - lado),
            _ => new(Izquierda, altoV - MARGEN - llave - lado),
        };
        var fila = new Rect(esquina.X, esquina.Y, ancho, lado);
        // The row plus what sticks out of it: the badge up and to the right, the key sign below.
        Rect visto = fila.Union(fila.Moved(0.3f * Naipe.Insignia, -0.3f * Naipe.Insignia)).Union(fila.Moved(0f, llave));
        en.poderes = tablero.Fijar(new Lugar("poderes", fila, new(fila.X - 12f, fila.Y - 16f, ancho + 24f, lado + 56f), visto));
        for (int i = 0; i < Math.Min(SlotsPxCount, SlotsPx.Length); i++) SlotsPx[i] = APixeles(Ranura(i));
    }

    public void DibujarPoderesActivos(KuvraMain m)
    {
        if (!en.poderes.Hay) return;
        using var _ = en.poderes.Abrir();
        for (int i = 0; i < NaipesALaVista(m); i++)
        {
            Rect r = Ranura(i);
            if (m.slots.Count == 0)
            {
                UiPack.TarjetaEnergia(r, 1f);
                Gui.Image(r.Inset(0.11f * r.Width), ImagenCarta(KuvraMain.PODER_IDS[i]), Color.White.WithAlpha(0.85f), ImageFit.Fit, 9f);
            }
            else if (Gui.Repainting) DibujarRanura(m, m.slots[i], i, r);
            else if (!KuvraMain.EsTactil && Gui.Button(r) && !TutorialKuvra.EnCartel) m.ActivarPorIndice(i);
        }
    }

    void DibujarRanura(KuvraMain m, KuvraMain.PoderSlot p, int i, Rect r)
    {
        ref RanuraPoder ranura = ref EstadoRanura(i);
        float s = r.Width, salto = Calc.Clamp01(ranura.saltoT / 0.3f), radio = MathF.Min(22f, 0.28f * s);
        bool negado = i == m.slotDenegado && m.slotDenegadoT > 0f;
        if (negado) r = r.Moved(5f * Calc.Sin(60f * m.slotDenegadoT), 0f);   // only the picture shakes
        Rect dentro = r.Inset(0.11f * s);
        if (EstiloHud.FondoVisible("poderes")) UiPack.TarjetaEnergia(r, 1f);
        if (ImagenCarta(p.id) is { } carta)
        {
            // Keeps the height and takes the width from the picture's proportions: one of 200 by
            // 300 in a frame 75 high becomes 50 wide.
            dentro = Rect.Around(dentro.Center, dentro.Height * carta.Width / carta.Height, dentro.Height);   // veils cover the card, not its frame
            Gui.Image(dentro, carta, Color.White, ImageFit.Stretch, 6f);
        }

        // The order decides what shows: spent beats waiting, and waiting beats the number of uses.
        // A ready card with a single use left carries no sign.
        if (p.usosRestantes <= 0)
        {
            RectR(dentro, new(0.05f, 0.05f, 0.1f, 0.78f), 8f);
            Sombra(r, "X", stMedio, new(1f, 0.45f, 0.4f, 0.9f), Naipe.LetraGastada);
        }
        else if (p.cdRestante > 0f)
        {
            // The veil hangs from the top and shortens as the wait runs out: 4 s left of 10 cover
            // 40 percent. The floor of 0.01 prevents a division by zero.
            RectR(dentro with { Height = dentro.Height * Calc.Clamp01(p.cdRestante / MathF.Max(p.cd, 0.01f)) }, new(0f, 0f, 0.05f, 0.75f), 8f);
            Sombra(r, Segundos(p.cdRestante), stMedio, Color.White, Naipe.LetraEspera);
        }
        else if (p.usosRestantes >= 2)
        {
            float b = Naipe.Insignia;
            // Capped at 30 so that the index stays within the range Segundos uses too.
            UiPack.Badge(new(r.Right - 0.7f * b, r.Y - 0.3f * b, b, b), NUMS[Math.Min(p.usosRestantes, 30)], 1f);
        }

        if (p.activoT > 0f) BordeR(r.Inset(-4f), UiPack.Oro.WithAlpha(0.55f + 0.35f * Calc.Sin(8f * Ahora)), 4f, radio + 4f);
        else if (salto > 0f)
        {
            // The ring widens from 4 to 14 while it fades, as salto falls from 1 to 0. An active
            // card shows its own border instead.
            float crece = 4f + 10f * (1f - salto);
            BordeR(r.Inset(-crece), UiPack.Oro.WithAlpha(salto), 3f, radio + crece);
        }
        if (negado) BordeR(r.Inset(-3f), new(1f, 0.3f, 0.25f, m.slotDenegadoT / 0.3f), 3f, 16f);

        if (KuvraMain.EsTactil)
        {
            // Touch shows no key, so only a level from 2 up is worth writing.
            if (p.nivelStack < 2) return;
            if (ranura.nivel.Viejo(p.nivelStack)) ranura.nivel.Txt = "x" + p.nivelStack;
            Sombra(new(r.X, r.Bottom - 32f, s - 6f, 28f), ranura.nivel.Txt, stChicoDer, new(1f, 0.95f, 0.6f), 24);
            return;
        }
        if (ranura.tecla.Viejo(p.teclaTxt, p.nivelStack))
            ranura.tecla.Txt = p.nivelStack >= 2 ? $"{p.teclaTxt} x{p.nivelStack}" : p.teclaTxt;
        // Grows with the text but never below 0.42 of the side: one character would need 0.37 and
        // gets 0.42, four need 0.88.
        float alto = 0.3f * s, ancho = MathF.Max(0.42f * s, 0.2f * s + 0.17f * s * ranura.tecla.Txt.Length);
        UiPack.Llave(new(r.Center.X - ancho * 0.5f, r.Bottom - 0.45f * alto, ancho, alto), ranura.tecla.Txt, amarilla: false, 1f);
    }

    /// <summary>Whole seconds still to wait.</summary>
    static string Segundos(float resta) => NUMS[Calc.Clamp(Calc.Ceil(resta), 0, 30)];

    // ── what a card does ────────────────────────────────────────────────────
    static string[] DESC_PLANA = [];     // descriptions on one line
    static TextoHecho descHechas;        // guards them
    TextoHecho ayudaPuesta;              // tells a new one from the one that has a place

    public static string TituloDe(string id) => KuvraMain.TituloPoder(id);

    /// <summary>
    /// Looks the id up in PODER_IDS and uses that index in DESC_PLANA, which is built from PODERES,
    /// so both lists must keep the same order. An unknown id gives an empty text.
    /// </summary>
    public static string DescDe(string id)
    {
        if (descHechas.Viejo()) DESC_PLANA = [.. KuvraMain.PODERES.Select(p => p.desc.Replace('\n', ' '))];
        return Array.IndexOf(KuvraMain.PODER_IDS, id) is >= 0 and var i ? DESC_PLANA[i] : "";
    }

    /// <summary>About the card under the pointer, else the one just gained or used. Without alpha there is none.</summary>
    (string titulo, string desc, float alfa) Ayuda(KuvraMain m)
    {
        for (int i = 0; i < m.slots.Count && !KuvraMain.EsTactil; i++)
            if (AjusteHud.Ajustado(en.poderes.id, en.poderes.marco, Ranura(i)).Contains(Gui.Pointer))
                return (TituloDe(m.slots[i].id), DescDe(m.slots[i].id), 1f);
        // Full until the last 0.4 s, then fading: 0.1 s left gives 0.25.
        return (m.toastPoderTitulo, m.toastPoderDesc, m.slots.Count > 0 ? Calc.Clamp01(m.toastPoderT / 0.4f) : 0f);
    }

    /// <summary>A plate above the cards; under a thumb, which would hide that, bare words in the middle.</summary>
    void UbicarAyuda(KuvraMain m)
    {
        var (titulo, desc, alfa) = Ayuda(m);
        if (alfa <= 0f) return;
        bool nueva = ayudaPuesta.Viejo(titulo);
        // The same title keeps its place from the last frame as long as tablero.Quedarse agrees; a
        // new title, or a refusal, has a place worked out again.
        en.ayuda = !nueva && tablero.Quedarse(enAntes.ayuda) ? enAntes.ayuda : PonerAyuda(titulo, desc);
    }

    Rect PonerAyuda(string titulo, string desc)
    {
        Rect cartas = en.poderes.Ajustado;
        var r = new Rect(esVertical ? Izquierda : cartas.X, cartas.Y - Tablero.AIRE - Naipe.AyudaAlto, Naipe.AyudaAncho, Naipe.AyudaAlto);
        if (KuvraMain.EsTactil)
        {
            // Bare words have no plate, so the space is only as wide as the longer line, up to
            // AyudaAncho.
            float ancho = MathF.Max(AnchoTexto(titulo, Naipe.LetraTitulo), AnchoTexto(desc, Naipe.LetraAyuda));
            r = Centrado(altoV - Naipe.AyudaSubida, MathF.Min(ancho, Naipe.AyudaAncho), Naipe.AyudaAlto);
        }
        return tablero.Acomodar(tablero.Encoger(r));
    }

    void DibujarAyuda(KuvraMain m)
    {
        // en.ayuda is empty when UbicarAyuda found nothing to tell.
        if (en.ayuda.IsEmpty || !Gui.Repainting) return;
        Piezas.Anotar("ayuda", en.ayuda);
        var (titulo, desc, alfa) = Ayuda(m);
        if (!KuvraMain.EsTactil)
        {
            TarjetaAyudaPoder(titulo, desc, en.ayuda, alfa);
            return;
        }
        // Title and description each get half of the height.
        Rect renglon = Holgado(en.ayuda) with { Height = 0.5f * en.ayuda.Height };
        Suelto(renglon, titulo, stMedio, new(1f, 0.9f, 0.45f, alfa), Naipe.LetraTitulo);
        Suelto(renglon.Moved(0f, renglon.Height), desc, stMedio, new(1f, 0.95f, 0.85f, alfa), Naipe.LetraAyuda);
    }

    public void TarjetaAyudaPoder(string titulo, string desc, Rect r, float alfa)
    {
        UiPack.PlacaCrema(r, alfa, 16f);
        var renglon = new Rect(r.X + 22f, r.Y + 6f, r.Width - 44f, 0.46f * r.Height);
        TextoPlano(renglon, titulo, stChico, UiPack.Teal.WithAlpha(alfa), Naipe.LetraTitulo);
        TextoPlano(renglon with { Y = r.Y + 0.47f * r.Height }, desc, stChico, UiPack.TealOscuro.WithAlpha(0.9f * alfa), Naipe.LetraAyuda);
    }
}

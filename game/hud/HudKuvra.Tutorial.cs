/*
 * Finds room for the tutorial's pieces, then draws them and takes their clicks. UbicarTutorial
 * must run first: it claims places on tablero for the skip button, the key glyphs and the pill,
 * and stores them in en; DibujarTutorial reads them there, and an empty place means that the piece
 * is not shown. The places in enAntes let the button and the pill stay where they were instead of
 * jumping about. Paso, HayToast and Grita decide who speaks: a shout goes before a toast, a toast
 * before the lesson. PonerPildora chooses the letter size, while Pildora and Colita paint the
 * result.
 */
namespace Kuvra;

// The tutorial's face: a pill with a tail beside what it is about, and a signal on the thing itself.
public partial class HudKuvra
{
    static readonly Color CORAL_PILDORA = UiPack.Coral.WithAlpha(0.95f);

    static class Leccion
    {
        public static readonly Medida
            //                upright  phone  desktop
            Alto        = new(96f,     84f,   64f),
            Altura      = new(0.38f,   0.455f, 0.455f),  // share of the canvas above the foot of a pill about the storm
            Halo        = new(18f,     14f,   10f),
            Fantasma    = new(1.4f,    1.2f,  1.2f),     // size of the thumb that shows how
            SaltarY     = new(240f,    113f,  113f),     // upright below the strength bar
            SaltarAncho = new(300f,    260f,  206f),
            SaltarAlto  = new(96f,     84f,   48f),
            PuntoAncho  = new(52f,     46f,   36f),
            PuntoAlto   = new(14f,     12f,   10f);

        public static readonly Talla
            Letra       = new(52,      36,    30),
            LetraSaltar = new(30,      26,    18);
    }

    /// <summary>
    /// The search goes down by fours and ends with the first size that is not above this one, so
    /// the last size tried can be smaller: a desktop runs through 30, 26 and 22.
    /// </summary>
    const int LETRA_MINIMA = 24;
    const float PARA_LA_COLA = 12f;      // room round a pill, on top of the air between all pieces
    const float SOBRE_LA_CARA = 90f;     // a pill stays where it is, but the face climbs when the storm runs off

    /// <summary>The pill of this pass. The default is none.</summary>
    /// <param name="todo">With the count below it.</param>
    /// <param name="ancla">What its tail points at; empty for no tail.</param>
    readonly record struct Pildorita(string txt, int tam, Rect todo, Rect ancla)
    {
        public Rect Caja => todo with { Height = Leccion.Alto };
        /// <summary>
        /// PonerPildora finds a place for this larger box and takes the margin off again, so both
        /// must use the same constant.
        /// </summary>
        public Rect ConCola => todo.Inset(-PARA_LA_COLA);
    }

    /// <summary>While the storm itself says something, the lesson waits.</summary>
    static TutorialKuvra.Def? Paso => TutorialKuvra.HayPaso && !HayToast ? TutorialKuvra.Activo : null;
    /// <summary>
    /// A shout needs a running step and silences the toast, and a toast makes Paso null. So
    /// wherever Paso is not null, no toast is showing.
    /// </summary>
    static bool HayToast => TutorialKuvra.ToastT > 0f && !Grita;
    static bool Grita => TutorialKuvra.HayPaso && TutorialKuvra.Grito != null;
    static string? Progreso => Paso?.id == "n1.crecer" && !Grita ? TutorialKuvra.ProgTxt : null;
    static bool PrimerPueblo => Campania.actual == 0 && !Campania.modoDevastacion;

    // ── places ──────────────────────────────────────────────────────────────
    void UbicarTutorial(KuvraMain m)
    {
        if (m.victoria) return;
        TutorialKuvra.Ancla ancla = Paso?.ancla ?? TutorialKuvra.Ancla.Ninguna;
        bool delReloj = ancla == TutorialKuvra.Ancla.Timer;   // its pill wants the button's place, or its tail would point at the button
        if (!delReloj) UbicarSaltar(m);
        // The keys go before the pill, which wants to stand above them. The size is that of
        // GlifoWASD: 104 to each side of its centre, 100 above and 32 below.
        if (ancla == TutorialKuvra.Ancla.Pad && !KuvraMain.EsTactil)
            en.teclas = tablero.Acomodar(Rect.Around(RectPadV.Center - new Vector2(0f, 34f), 208f, 132f));
        UbicarPildora(ancla);
        if (delReloj) UbicarSaltar(m);
        ReservarSenalado();
    }

    void UbicarSaltar(KuvraMain m)
    {
        // Without a step the button still shows in the first ten seconds of the first town, until
        // that lesson is complete.
        if (!TutorialKuvra.HayPaso && !(PrimerPueblo && m.juegoT < 10f && !TutorialKuvra.Nivel1Completo)) return;
        // The first town adds a row of dots under the button: 84 + 10 + 12 = 106 on a phone.
        // BotonSaltarTut cuts the button's own height out of this again.
        float ancho = Leccion.SaltarAncho, alto = Leccion.SaltarAlto + (PrimerPueblo ? 10f + Leccion.PuntoAlto : 0f);
        var r = new Rect(anchoV - safeDer - 24f - ancho, BajoLaPila + Leccion.SaltarY, ancho, alto);
        en.saltar = tablero.Quedarse(enAntes.saltar) ? enAntes.saltar : tablero.Acomodar(r);
    }

    void UbicarPildora(TutorialKuvra.Ancla ancla)
    {
        // In the Fantasma phase the thumb or the keys show the step without words, so there is no
        // text and no pill.
        string txt = Grita ? TutorialKuvra.Grito!
            : HayToast ? TutorialKuvra.Toast
            : Paso != null && TutorialKuvra.FaseAct != TutorialKuvra.Fase.Fantasma ? TutorialKuvra.Texto : "";
        if (txt.Length == 0) return;

        Pildorita antes = enAntes.pildora;
        // Only the anchor is wanted here, and it does not depend on the size, hence the zeros. A
        // pill that was placed without a tail gets none while it stays.
        Rect sobre = antes.ancla.IsEmpty ? default : JuntoAlAncla(ancla, 0f, 0f).ancla;
        if (sobre == en.cara && antes.todo.Overlaps(sobre))   // after a burst the face climbs further than the pill left it room: it pushes it along
            antes = antes with { todo = antes.todo with { Y = sobre.Y - antes.todo.Height } };
        // After a face that runs about only the tail turns.
        bool sigue = antes.txt == txt && tablero.Quedarse(antes.ConCola, sobre == en.cara ? default : sobre);
        // A pill that stays keeps its letter size too; only a new text or a lost place starts the
        // search again.
        en.pildora = sigue ? antes with { ancla = sobre } : PonerPildora(txt, ancla);
        if (!en.pildora.ancla.IsEmpty)   // nothing that comes later may stand between the tail and its thing
        {
            Rect via = Tablero.Entre(en.pildora.ConCola, en.pildora.ancla);
            if (en.pildora.ancla == en.cara) tablero.Pasar(via); else tablero.Fijar(via);
        }
        if (Paso != null) TutorialKuvra.PildoraPx = APixeles(en.pildora.Caja);
    }

    Pildorita PonerPildora(string txt, TutorialKuvra.Ancla ancla)
    {
        // Smaller letters, and in the end no tail, are better than a tail that points at the wrong thing.
        for (int tam = Leccion.Letra + (Grita ? 14 : 0); ; tam -= 4)
        {
            // The count takes 10 plus 0.7 of the plate's height, on a desktop 64 + 10 + 44.8 =
            // 118.8. DibujarPaso draws it with the same numbers, so change both together.
            float ancho = AnchoTextoPildora(txt, tam) + 60f, alto = Leccion.Alto + (Progreso != null ? 10f + 0.7f * Leccion.Alto : 0f);
            // Asked again for each size, because the corner depends on the width.
            var (sobre, esquina) = JuntoAlAncla(ancla, ancho, Leccion.Alto);
            Rect conCola = new Rect(esquina.X, esquina.Y, ancho, alto).Inset(-PARA_LA_COLA);
            bool cabe = ancho <= Derecha - Izquierda && tablero.Cabe(conCola, sobre);
            // At the smallest size the pill is placed even if it does not fit by its anchor, but
            // then the anchor stays empty and no tail is drawn.
            if (cabe || tam <= LETRA_MINIMA)
                return new(txt, tam, tablero.Acomodar(conCola, sobre).Inset(PARA_LA_COLA), cabe ? sobre : default);
        }
    }

    /// <summary>What a pill is about, and where it would like its upper left corner.</summary>
    (Rect ancla, Vector2 esquina) JuntoAlAncla(TutorialKuvra.Ancla ancla, float w, float h)
    {
        // The helpers give the upper left corner, and y grows downwards. AIzquierda puts a pill
        // 400 wide beside a button at x = 1600 at 1600 - 24 - 400 = 1176.
        const float LEJOS = 24f;
        (Rect, Vector2) Encima(Rect r) => (r, new(r.Center.X - 0.5f * w, r.Y - LEJOS - h));
        (Rect, Vector2) Debajo(Rect r, float lejos = LEJOS) => (r, new(r.Center.X - 0.5f * w, r.Bottom + lejos));
        (Rect, Vector2) AIzquierda(Rect r) => (r, new(r.X - LEJOS - w, r.Center.Y - 0.5f * h));
        (Rect, Vector2) AIzquierdaArriba(Rect r) => (r, new(r.X - LEJOS - w, r.Y + 0.14f * r.Height));   // over the gust button
        (Rect, Vector2) ADerecha(Rect r, float lejos) => (r, new(r.Right + lejos, r.Center.Y - 0.5f * h));
        (Rect, Vector2) DelBoton(Rect r) => esVertical ? Encima(r) : AIzquierda(r);

        (Rect sobre, Vector2) junto = ancla switch
        {
            TutorialKuvra.Ancla.Pad when !KuvraMain.EsTactil => Encima(en.teclas),
            TutorialKuvra.Ancla.Pad => esVertical ? Encima(RectPadV) : ADerecha(RectPadV, 70f),   // the thumb needs some room
            TutorialKuvra.Ancla.Objetivo => Debajo(RectObjetivoV, 48f),
            TutorialKuvra.Ancla.Prohibido => Debajo(RectProhibidoV.IsEmpty ? RectObjetivoV : RectProhibidoV),
            TutorialKuvra.Ancla.Cuota => esVertical ? Debajo(RectCuotaV) : (RectCuotaV, new(RectCuotaV.Right + LEJOS, RectCuotaV.Y + 30f)),
            TutorialKuvra.Ancla.Timer => (RectTimerV, new(RectTimerV.Right - w, RectTimerV.Bottom + LEJOS)),
            TutorialKuvra.Ancla.Rafaga => DelBoton(RectRafagaV),
            TutorialKuvra.Ancla.Terremoto => apaisadoMovil ? AIzquierdaArriba(RectTerremotoV) : DelBoton(RectTerremotoV),
            TutorialKuvra.Ancla.Slot0 => Encima(RectSlot0V),
            _ => default,
        };
        // Anchors without a rectangle go on from here, as do those whose panel is empty now. Only
        // Tornado and Ninguna may point at the face; the others are told in the middle without a
        // tail.
        if (!junto.sobre.IsEmpty) return junto;
        Rect cara = ancla is TutorialKuvra.Ancla.Tornado or TutorialKuvra.Ancla.Ninguna ? en.cara : default;
        float pie = Leccion.Altura * altoV;
        // The higher of two feet wins. On a canvas 1080 high the desktop's share is 491.4; with
        // the top of the face at 560, the pill ends at 560 - 90 = 470.
        if (!cara.IsEmpty) pie = MathF.Min(pie, cara.Y - SOBRE_LA_CARA);
        return (cara, new(0.5f * (anchoV - w), pie - h));
    }

    /// <summary>Of the text alone, markup not counted.</summary>
    public float AnchoTextoPildora(string txt, int tam)
    {
        // Leaves its size in the shared style, so Pildora sets the size again before it draws.
        // Both round it alike, or the measured width would not hold.
        stPildora.Size = TamFuente(Fz(tam));
        return Gui.Measure(txt, stPildora);
    }

    // ── drawing ─────────────────────────────────────────────────────────────
    public void DibujarTutorial(KuvraMain m)
    {
        BotonSaltarTut(m);
        FestejarCuota();
        if (Paso is { } paso) DibujarPaso(m, paso);
        else if (HayToast) Pildora(en.pildora, CORAL_PILDORA, Calc.Clamp01(TutorialKuvra.ToastT / 0.3f), 1f, COL_PILDORA_TXT);
    }

    void DibujarPaso(KuvraMain m, TutorialKuvra.Def paso)
    {
        float t = Clock.UnscaledNow - TutorialKuvra.FaseDesde;
        // A pill comes in at 1.3 times its size and settles in 0.26 seconds, but is opaque after
        // 0.1; it leaves in 0.25 seconds, shrinking to 0.9. The times given to EaseOutBack are not
        // clamped here, so it has to accept values above 1.
        var (alfa, esc) = TutorialKuvra.FaseAct switch
        {
            TutorialKuvra.Fase.Entrando => (Calc.Clamp01(t / 0.1f), 1.3f - 0.3f * UiPack.EaseOutBack(t / 0.26f)),
            TutorialKuvra.Fase.Grito => (1f, 1f + 0.18f * (1f - UiPack.EaseOutBack(t / 0.3f))),
            TutorialKuvra.Fase.Saliendo => (1f - Calc.Clamp01(4f * t), 1f - 0.1f * Calc.Clamp01(4f * t)),
            _ => (1f, 1f),
        };
        // Before the check for a pill, because the Fantasma phase has a signal but no pill.
        Senalar(m, paso.ancla, TutorialKuvra.FaseAct == TutorialKuvra.Fase.Fantasma ? 0.8f : alfa, Clock.UnscaledNow);
        if (en.pildora.todo.IsEmpty) return;

        Color fondo = Grita ? UiPack.Amarillo.WithAlpha(0.97f)
            : paso.ancla == TutorialKuvra.Ancla.Timer ? CORAL_PILDORA
            : paso.tipo == TutorialKuvra.Tipo.Alerta ? new(0.85f, 0.2f, 0.16f, 0.95f) : UiPack.Teal.WithAlpha(0.94f);
        Pildora(en.pildora, fondo, alfa, esc, Grita ? UiPack.Teal : COL_PILDORA_TXT);
        Rect r = en.pildora.Caja;
        if (Progreso is { } prog)
        {
            int tam = Leccion.Letra - 6;
            // The width is estimated, not measured: four Latin letters at size 24 give 0.62 * 24 *
            // 4 + 44, about 104. It never exceeds the pill, whose width is all that was claimed.
            float w = MathF.Min(0.62f * tam * Letras(prog) + 44f, r.Width);
            var capsula = new Rect(r.Center.X - w * 0.5f, r.Bottom + 10f, w, 0.7f * r.Height);
            UiPack.CapsulaTeal(capsula, alfa);
            TextoPlano(capsula, prog, stMedio, COL_PILDORA_TXT.WithAlpha(alfa), tam);
        }
        if (!KuvraMain.EsTactil && Gui.Button(r)) TutorialKuvra.CerrarPorToque();
    }

    /// <summary>A tick lands on the quota when the storm has grown.</summary>
    static void FestejarCuota()
    {
        if (TutorialKuvra.FestejoTildeT <= 0f || RectCuotaV.IsEmpty) return;
        // h runs from 0 to 1 while the time left falls from 0.8 to 0. The tick reaches its size of
        // 72 at 0.3, after 0.24 seconds, and fades from 0.6 on, after 0.48.
        float h = 1f - TutorialKuvra.FestejoTildeT / 0.8f, s = 72f * UiPack.EaseOutBack(h / 0.3f);
        UiPack.Tilde(Disco(new(RectCuotaV.Right, RectCuotaV.Y + 12f), s), h < 0.6f ? 1f : 1f - (h - 0.6f) / 0.4f);   // above it runs the combo
    }

    // ── what the step is about ──────────────────────────────────────────────
    void Senalar(KuvraMain m, TutorialKuvra.Ancla ancla, float a, float ahora)
    {
        DibujarMarcadorMundo(m, TutorialKuvra.ObjMundo, ancla == TutorialKuvra.Ancla.Prohibido, a);
        switch (ancla)
        {
            case TutorialKuvra.Ancla.Pad when KuvraMain.EsTactil:
                GlifoJoystickFantasma(RectPadV.Center, HaciaObjeto(RectPadV.Center), ahora, a, Leccion.Fantasma);
                break;
            case TutorialKuvra.Ancla.Pad:
                Piezas.Anotar("teclas", en.teclas);
                // The glyph wants the centre of the lower row of keys, which is half a key of 64
                // above the foot of the place claimed for it.
                GlifoWASD(en.teclas.Center.X, en.teclas.Bottom - 32f, ahora, a);
                break;
            // DestelloPanel skips an empty panel by itself, but the chevron does not and would be
            // drawn near the corner of the screen.
            case TutorialKuvra.Ancla.Objetivo when !RectObjetivoV.IsEmpty:
                DestelloPanel(RectObjetivoV, COL_DORADO, ahora, a);
                Chevron(new(RectObjetivoV.Center.X, RectObjetivoV.Bottom + 14f + 4f * Calc.Sin(18f * ahora)), 0f, 34f, Color.White, a);
                break;
            case TutorialKuvra.Ancla.Cuota when ahora - TutorialKuvra.Desde < 3f: DestelloPanel(RectCuotaV, COL_DORADO, ahora, a); break;
            case TutorialKuvra.Ancla.Prohibido: DestelloPanel(RectProhibidoV, COL_ROJO, ahora, a); break;
            case TutorialKuvra.Ancla.Timer:
                float late = 0.5f + 0.5f * Calc.Sin(6f * ahora);
                UiPack.HaloBoton(RectTimerV.Inset(6f), (0.55f + 0.45f * late) * a, UiPack.Tono.Coral, 10f + 4f * late);
                break;
            case TutorialKuvra.Ancla.Rafaga: SenalarBoton(RectRafagaV, KuvraMain.EsTactil, a, ahora); break;
            case TutorialKuvra.Ancla.Terremoto: SenalarBoton(RectTerremotoV, KuvraMain.EsTactil, a, ahora); break;
            case TutorialKuvra.Ancla.Slot0: SenalarBoton(RectSlot0V, redondo: false, a, ahora); break;
        }
    }

    static void SenalarBoton(Rect r, bool redondo, float a, float ahora)
    {
        if (r.IsEmpty) return;
        // From 0 to 1 and back, two and a half times a second. It drives both the light and the
        // width of the halo, which grows by up to 6.
        float late = 0.5f + 0.5f * Calc.Sin(5f * Calc.PI * ahora);
        float luz = (0.55f + 0.45f * late) * a, inflado = 6f * late + Leccion.Halo;
        if (redondo) BordeR(r.Inset(-inflado), UiPack.Amarillo.WithAlpha(luz), 8f, r.Width);
        else UiPack.HaloBoton(r, luz, UiPack.Tono.Dorado, inflado);
        if (!KuvraMain.EsTactil) return;
        // Under a thumb a second ring runs outwards every 1.2 seconds, from the button's width to
        // one and a half times that, and fades on its way.
        float u = ahora % 1.2f / 1.2f, d = r.Width * (1f + 0.5f * u);
        BordeR(Disco(r.Center, d), Color.White.WithAlpha(0.8f * (1f - u) * a), 4f, d);
    }

    /// <summary>From the pad to what the step is about, or to the right.</summary>
    Vector2 HaciaObjeto(Vector2 c) =>
        TutorialKuvra.ObjMundo is { } s && s.Alive()
        && ProyectarMundo(s.Node.Position, out Vector2 p) && Vector2.Distance(p, c) > 1f ? Vector2.Normalize(p - c) : Vector2.UnitX;

    // ── the pill ────────────────────────────────────────────────────────────
    /// <summary>No: thirty wobbles a second, for a moment.</summary>
    static float Sacudida => 4f * Calc.Sin(Calc.TAU * 30f * Clock.UnscaledNow) * Calc.Clamp01(TutorialKuvra.SacudidaT / 0.4f);

    void Pildora(in Pildorita p, Color fondo, float alfa, float esc, Color colTxt)
    {
        const float RADIO = 22f;
        if (!Gui.Repainting) return;
        Piezas.Anotar("pildora", p.todo);
        // Only the drawn box shakes. The stored places stay still, so the layout of the next pass
        // does not follow the wobble.
        Rect r = p.Caja.Moved(Sacudida, 0f);
        using var _ = Latido(r, esc);
        Gui.Soft(r.Moved(0f, 8f), new(0.1f, 0.05f, 0.18f, 0.25f * alfa), 7f, RADIO);
        RectR(r.Moved(0f, 5f), new(0.1f, 0.05f, 0.18f, 0.3f * alfa), RADIO);
        RectR(r, fondo.Con(alfa), RADIO);
        BordeR(r, UiPack.OroOscuro.WithAlpha(0.9f * alfa), 3f, RADIO);
        // After the border, so that the foot of the tail covers the line where it joins the plate.
        if (!p.ancla.IsEmpty) Colita(p, r, RADIO, fondo.Con(alfa));
        stPildora.Size = TamFuente(Fz(p.tam));
        Gui.Label(r, p.txt, stPildora, colTxt.Con(alfa));
    }

    /// <summary>Where the way to the anchor leaves the pill, as nearly as its round corners allow.</summary>
    static void Colita(in Pildorita p, Rect r, float radio, Color col)
    {
        const float LADO = 24f, SALE = 7.2f;
        var (desde, hasta) = Tablero.Via(p.ConCola, p.ancla);
        // The tail knows four directions, and the longer part of the way decides: (30, 80) points
        // down, (-90, 20) left. Equal parts count as vertical, and no way at all as down.
        Vector2 via = hasta - desde, rumbo = MathF.Abs(via.X) > MathF.Abs(via.Y) ? new(MathF.Sign(via.X), 0f) : new(0f, via.Y < 0f ? -1f : 1f);
        // Keeps the tail 22 + 6 = 28 from the corners. The plate must be at least 56 high and
        // wide, or the limits for the clamp would change places.
        Rect recto = r.Inset(radio + 6f);
        Vector2 punta = Vector2.Clamp(desde, new(recto.X, recto.Y), new(recto.Right, recto.Bottom));
        // Across the edge the clamped value is replaced: the centre of the tail lies 7.2 outside,
        // so 4.8 of its half side of 12 still overlap the plate and no gap shows.
        if (rumbo.X != 0f) punta.X = r.Center.X + rumbo.X * (0.5f * r.Width + SALE);
        else punta.Y = r.Center.Y + rumbo.Y * (0.5f * r.Height + SALE);

        Piezas.Anotar("colita", Disco(punta, 1f), rumbo);
        using (Lienzo.Con(Gui.RotationAbout(punta, Grados(rumbo)))) Gui.Image(Disco(punta, LADO), Fabrica.TexturaTriangulo(), col);
    }

    // ── the way out ─────────────────────────────────────────────────────────
    public void BotonSaltarTut(KuvraMain m)
    {
        if (en.saltar.IsEmpty) return;
        Piezas.Anotar("saltar", en.saltar);
        if (BotonCandy(en.saltar with { Height = Leccion.SaltarAlto }, Idioma.T("tut2.saltar"), Color.White, Leccion.LetraSaltar))
            TutorialKuvra.SaltarTodo();
        if (!PrimerPueblo) return;

        // The first lesson as a row of dots.
        float punto = Leccion.PuntoAncho, alto = Leccion.PuntoAlto;
        int n = TutorialKuvra.CADENA_N1.Length;
        for (int i = 0; i < n; i++)
        {
            Color col = TutorialKuvra.EstadoCadena(TutorialKuvra.CADENA_N1[i]) switch
            {
                TutorialKuvra.PASO_HECHO => new(0.35f, 0.8f, 0.4f, 0.95f),
                TutorialKuvra.PASO_EN_CURSO => COL_DORADO.WithAlpha(0.6f + 0.4f * MathF.Abs(Calc.Sin(4f * Clock.UnscaledNow))),
                _ => Color.White.WithAlpha(0.28f),
            };
            // Counted from the right edge, where the last dot ends. With three dots of 36, the
            // first begins 3 * 36 + 2 * 6 = 120 to the left of it.
            RectR(new(en.saltar.Right - (n - i) * punto - (n - 1 - i) * 6f, en.saltar.Bottom - alto, punto, alto), col, alto * 0.5f);
        }
    }
}

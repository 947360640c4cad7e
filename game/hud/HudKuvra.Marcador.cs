/*
 * Places and draws the pause button, score, clock, won-seconds notice and rival plate. The Ubicar
 * methods run first in a pass: each refreshes its text, measures it, asks tablero for room and
 * stores the result in en, from which the Dibujar methods read. The goal stack is placed earlier,
 * so the score can measure the gap that is left beside it. The notice hangs from RectTimerV, so it
 * is placed after PublicarAnclas. The score rolls through puntosVisF, which RodarPuntos moves and
 * UbicarPuntos turns into text.
 */
namespace Kuvra;

// Pause button, score, clock and rival, in the upper corners.
public partial class HudKuvra
{
    const float ULTIMOS = 10.5f;         // seconds in which the clock warns
    const float ALTO_RELOJ = 80f;
    const float RIVAL_MAX = 560f, RIVAL_MIN = 400f;   // the widths down to which its line shrinks before it gives way

    /// <summary>
    /// One value per layout, in the column order below. The Y values count down from Techo; PuntosX
    /// counts from safeIzq, not from Izquierda.
    /// </summary>
    static class Esquinas
    {
        public static readonly Medida
            //                upright  phone  desktop
            PausaY      = new(16f,     22f,   22f),
            PausaLado   = new(100f,    104f,  88f),
            PuntosX     = new(152f,    160f,  150f),
            PuntosY     = new(20f,     18f,   18f),
            RelojY      = new(20f,     25f,   25f),
            RivalY      = new(101f,    150f,  122f),
            RivalAlto   = new(44f,     56f,   56f),
            Insignia    = new(38f,     44f,   40f);

        public static readonly Talla
            LetraPausa  = new(40,      42,    34),
            LetraPuntos = new(58,      80,    64),
            LetraReloj  = new(52,      68,    52),
            LetraExtra  = new(36,      44,    36),
            LetraRival  = new(26,      34,    27);
    }

    float puntosVisF = -1f;              // the score as it rolls; negative before the first repaint
    TextoHecho puntosTxt, timerTxt, rivalTxt;

    /// <summary>
    /// The clock is fixed before the score because the score asks tablero how far it may reach to
    /// the right.
    /// </summary>
    void UbicarEsquinas(KuvraMain m)
    {
        en.pausa = tablero.Fijar(new Lugar("pausa", new(Izquierda, Techo + Esquinas.PausaY, Esquinas.PausaLado, Esquinas.PausaLado)));
        UbicarTimer(m);
        UbicarPuntos(m);
    }

    void BotonPausa(KuvraMain m)
    {
        // The tutorial test comes first, so while a card is up the button is neither drawn nor
        // pressed. This only ever sets the pause.
        using (en.pausa.Abrir())
            if (!TutorialKuvra.EnCartel && UiPack.BotonRedondo(en.pausa.caja, "II", Esquinas.LetraPausa, verde: false)) m.pausado = true;
    }

    // ── score ───────────────────────────────────────────────────────────────
    void RodarPuntos(KuvraMain m, float dt)
    {
        // On the first roll, or below full graphics, the shown score jumps to the real one, which
        // leaves the next line nothing to add.
        if (puntosVisF < 0f || KuvraMain.Grafica < KuvraMain.GRAFICA_PLENA) puntosVisF = m.puntos;
        puntosVisF += (m.puntos - puntosVisF) * Calc.Follow(7f, dt);
        // Ends the roll on the exact score: at 98.6 of 100 the gap is 1.4, so it becomes 100.
        if (MathF.Abs(m.puntos - puntosVisF) < 1.5f) puntosVisF = m.puntos;
    }

    /// <summary>Long scores shrink before they run into the goal panel.</summary>
    void UbicarPuntos(KuvraMain m)
    {
        int v = puntosVisF < 0f ? m.puntos : Calc.Round(puntosVisF);
        if (puntosTxt.Viejo(v)) puntosTxt.Txt = Campania.Miles(v);
        // Free width from the score's left edge to the end of its gap, less 6 units of margin.
        float x = safeIzq + Esquinas.PuntosX, y = Techo + Esquinas.PuntosY, libre = tablero.Hueco(x, y, 80f).Right - 6f - x;
        // Divided by AIRE because the letters may take AIRE times the box: with 300 free, they
        // still end within 300.
        var caja = new Rect(x, y, MathF.Min(620f, libre / UiPack.AIRE), 96f);
        var letras = new Rect(x, y + 16f, MathF.Min(AnchoTexto(puntosTxt.Txt, Esquinas.LetraPuntos), UiPack.AIRE * caja.Width), 64f);
        en.puntos = tablero.Fijar(new Lugar("puntos", caja, caja, letras));
    }

    void DibujarPuntos()
    {
        Color tinta = EstiloHud.Texto("puntos", COL_DORADO), borde = EstiloHud.Acento("puntos", COL_DORADO_OSC);
        using (en.puntos.Abrir()) Contorno(en.puntos.caja, puntosTxt.Txt, stChico, tinta, borde, Esquinas.LetraPuntos);
    }

    // ── clock ───────────────────────────────────────────────────────────────
    static float LadoReloj => 1.5f * Esquinas.LetraReloj;

    void UbicarTimer(KuvraMain m)
    {
        // With 59.2 s left it reads 1:00, while the tour at 59.9 s reads 0:59. Time below zero
        // counts as zero.
        int s = Campania.modoDevastacion ? (int)m.juegoT : Calc.Ceil(MathF.Max(m.tiempoRestante, 0f));   // what is left is rounded up, as everywhere
        if (timerTxt.Viejo(s)) timerTxt.Txt = $"{s / 60}:{s % 60:00}";

        // Clock picture, padding and a share for each character: on a phone "1:05" gives 86.7 + 26
        // + 152.3 = 265. The right edge is fixed, so a longer time grows to the left.
        float y = Techo + Esquinas.RelojY, ancho = 0.85f * LadoReloj + 26f + 0.56f * Esquinas.LetraReloj * timerTxt.Txt.Length;
        if (m.ancestralActivo)   // a word in place of the plate
        {
            // The word is measured instead, and held to the gap left of the right edge so that a
            // long translation stays out of its neighbour.
            float libre = Derecha - tablero.Hueco(Derecha, y, ALTO_RELOJ).X - 16f;
            ancho = MathF.Min(AnchoTexto(Idioma.T("hud.timer.ancestral"), Esquinas.LetraReloj) + 20f, libre);
        }
        var placa = new Rect(Derecha - ancho, y, ancho, ALTO_RELOJ);
        // The clock picture overhangs the plate by 0.15 of its side, so the frame reaches 0.2 to
        // the left. With a side of 102 that is 15.3 inside 20.4.
        var marco = new Rect(placa.X - 0.2f * LadoReloj, y - 6f, ancho + 0.2f * LadoReloj + 6f, ALTO_RELOJ + 12f);
        en.timer = tablero.Fijar(new Lugar("timer", placa, marco, placa.Union(placa.Moved(-0.1f * LadoReloj, 0f))));
    }

    void DibujarTimer(KuvraMain m)
    {
        using var _ = en.timer.Abrir();
        Rect placa = en.timer.caja, renglon = HolgadoADerecha(placa with { Width = placa.Width - 20f });
        if (m.ancestralActivo)
        {
            // The word stands alone: returning here skips both plate and clock picture.
            Suelto(renglon, Idioma.T("hud.timer.ancestral"), stChicoDer, Arcoiris(0.7f), Esquinas.LetraReloj);
            return;
        }
        // As the digits are rounded up, red begins while 0:11 is still showing. The tour has no
        // countdown to warn about.
        bool apura = !Campania.modoDevastacion && m.tiempoRestante <= ULTIMOS;
        // Swells only the digits, between 1 and 1.12 times their size; plate and picture stay
        // still.
        float late = apura ? 1f + 0.12f * MathF.Abs(Calc.Sin(6f * Ahora)) : 1f;
        UiPack.PlacaCrema(placa, 1f, UiPack.SEGUN_ALTO);
        Sombra(renglon, timerTxt.Txt, stChicoDer, apura ? COL_ROJO : UiPack.Teal, (int)(late * Esquinas.LetraReloj));
        Rect reloj = Rect.Around(new(placa.X + 0.35f * LadoReloj, placa.Center.Y), LadoReloj, LadoReloj);
        using (AjusteHud.Pieza("timer.reloj", reloj, visto: default(Rect))) UiPack.Reloj(reloj, 1f);
    }

    /// <summary>Left of the clock. The clock of the tour counts up: seconds won mean nothing beside it.</summary>
    void UbicarTiempoExtra(KuvraMain m)
    {
        if (m.avisoTiempoExtra <= 0f || Campania.modoDevastacion) return;
        float ancho = AnchoTexto(m.textoTiempoExtra, Esquinas.LetraExtra);
        // Centred so that its right end lies 16 units from the clock, whatever the text's width.
        Rect junto = Rect.Around(new(RectTimerV.X - 16f - 0.5f * ancho, RectTimerV.Center.Y), ancho, Esquinas.LetraExtra + 8f);
        en.tiempoExtra = tablero.Acomodar(junto);
    }

    void DibujarTiempoExtra(KuvraMain m)
    {
        // Empty whenever UbicarTiempoExtra returned early, since en starts each pass at its
        // default.
        if (en.tiempoExtra.IsEmpty) return;
        Piezas.Anotar("tiempoextra", en.tiempoExtra);
        // Opaque until 0.5 is left of the notice, then fading: at 0.25 the alpha is half.
        var verde = new Color(0.45f, 1f, 0.55f, Calc.Clamp01(2f * m.avisoTiempoExtra));
        Suelto(Holgado(en.tiempoExtra), m.textoTiempoExtra, stMedio, verde, Esquinas.LetraExtra);
    }

    // ── rival ───────────────────────────────────────────────────────────────
    void UbicarRival(KuvraMain m)
    {
        if (!m.rival.Alive()) return;
        TornadoRival rival = m.rival;
        // The sentence depends on score, plan and the loot race, so a change in any of them must
        // rebuild it.
        if (rivalTxt.Viejo(rival.puntos, (int)rival.plan, m.CorrenPorElBotin ? 1 : 0))
        {
            // The order matters: a rival after the loot comes first, then one with another plan
            // during the race, and only then theft or hunt.
            string clave = rival.plan == TornadoRival.Plan.Botin ? "hud.rival.botin"
                : m.CorrenPorElBotin ? "hud.rival.chico"
                : rival.plan == TornadoRival.Plan.Robar ? "hud.rival.roba" : "hud.rival.caza";
            rivalTxt.Txt = Idioma.F(clave, Campania.Miles(rival.puntos));
        }
        float h = Esquinas.RivalAlto, y = Techo + Esquinas.RivalY, libre = Derecha - tablero.Hueco(Derecha, y, h).X;
        // A gap of 500 caps the plate at 500. One of 300 is below RIVAL_MIN, so the plate keeps up
        // to 560 and Acomodar has to find it another place.
        float tope = libre < RIVAL_MIN ? RIVAL_MAX : MathF.Min(libre, RIVAL_MAX);
        float w = MathF.Min(1.1f * h + 0.6f * Esquinas.LetraRival * Letras(rivalTxt.Txt), tope);
        en.rival = tablero.Acomodar(new Lugar("rival", new(Derecha - w, y, w, h)));
    }

    void DibujarRival(KuvraMain m)
    {
        if (!en.rival.Hay) return;
        using var _ = en.rival.Abrir();
        // Cannot be null here: en.rival is filled in this pass only if the rival was alive.
        TornadoRival rival = m.rival!;
        Rect r = en.rival.caja;
        bool porBotin = rival.plan == TornadoRival.Plan.Botin, gana = rival.puntos > m.puntos;
        // Teal only while it hunts and is not ahead. Going for the loot makes the colour pulse,
        // and every other case is steady.
        Color tinta = rival.plan == TornadoRival.Plan.Cazar && !gana ? UiPack.Teal
            : porBotin ? Color.Lerp(COL_FIN_MAL, ROJO_HONDO, 0.5f + 0.5f * Calc.Sin(7f * Ahora)) : COL_FIN_MAL;
        // Held to the end of the method, so plate, text and badge beat as one.
        using var late = Latido(r, porBotin || gana ? 1f + 0.015f * Calc.Sin(8f * Ahora) : 1f);
        float insignia = Esquinas.Insignia;
        UiPack.PlacaCrema(r, 1f, UiPack.SEGUN_ALTO);
        // Keeps the text clear of the rounded left end and of the badge, which covers the last 0.6
        // of its own width on the right.
        var renglon = new Rect(r.X + 0.4f * r.Height, r.Y - 1f, r.Width - 0.4f * r.Height - 0.7f * insignia, r.Height);
        TextoPlano(Holgado(renglon), rivalTxt.Txt, stMedio, tinta, Esquinas.LetraRival);
        // The level is clamped to the range used for NUMS: level 75 shows entry 60.
        UiPack.Badge(new(r.Right - 0.6f * insignia, r.Y - 0.22f * insignia, insignia, insignia), NUMS[Calc.Clamp(rival.nivel, 0, 60)], 1f);
    }
}

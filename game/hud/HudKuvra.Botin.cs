/*
 * Takes the golden loot through three stages on screen: a notice that it is locked, a short call
 * when the race opens, and the race panel with its track. AvisarCandado and UbicarHero keep the
 * timer, text and place that the drawing methods read, so a place in en must be set before it is
 * opened for drawing. The panel is driven by two distances to the loot, the player's and the
 * rival's.
 */
namespace Kuvra;

// The golden loot: locked until the goal is met, then a call, and a race for it.
public partial class HudKuvra
{
    const float DURA_HERO = 3f;          // seconds of the call

    static class Duelo
    {
        public static readonly Medida
            //                 upright  phone  desktop
            Franja       = new(44f,     46f,   36f),
            BotonAlto    = new(64f,     64f,   46f),
            HeroAltura   = new(0.63f,   0.62f, 0.62f),   // share of the canvas above the call: higher up it would stand before the storm
            HeroPlaca    = new(56f,     60f,   48f);

        public static readonly Talla
            LetraCandado = new(36,      38,    28),
            LetraMetros  = new(36,      38,    26),
            LetraPeligro = new(30,      32,    22),
            LetraBoton   = new(30,      30,    22),
            LetraHero    = new(72,      92,    72),
            LetraHeroSub = new(28,      32,    24);
    }

    bool avisoCandadoDado;               // once a match
    float avisoCandadoT;
    TextoHecho dueloTxt, heroSubTxt;

    /// <summary>The town's loot still stands and nobody is swallowing it.</summary>
    public static bool BotinVivo() => KuvraMain.BotinEnPie != null;

    // ── locked ──────────────────────────────────────────────────────────────
    /// <summary>The first time the storm comes within reach of loot that it may not have yet.</summary>
    void AvisarCandado(KuvraMain m, float dt)
    {
        // Counts down before the guards, so a notice already given still fades once the race
        // starts or the loot is gone.
        if (avisoCandadoT > 0f) avisoCandadoT -= dt;
        if (avisoCandadoDado || m.disputaActiva || !m.tornado.Alive() || !BotinVivo()) return;
        // With a suction radius of 20 the notice is given below a distance of 21, slightly ahead
        // of the radius itself.
        if (m.DistJugadorBotin >= 1.05f * m.tornado.RadioSuccion) return;
        avisoCandadoDado = true;
        // The last 0.4 of these two seconds are the fade: with 0.2 left, AvisoCandado is 0.5.
        avisoCandadoT = 2f;
    }

    /// <summary>How much of the notice shows.</summary>
    float AvisoCandado => en.candado.Hay ? Calc.Clamp01(avisoCandadoT / 0.4f) : 0f;

    public void DibujarAvisoCandado()
    {
        using var _ = en.candado.Abrir();
        Rect r = en.candado.marco;
        float a = AvisoCandado, s = 1.1f * r.Height;
        UiPack.PlacaCrema(r, a, 18f);
        UiPack.Candado(new(r.X - 0.3f * s, r.Center.Y - s * 0.5f, s, s), a);
        // The lock reaches 0.7 s into the plate, so text starting at 0.8 s clears it by a tenth of
        // s.
        var renglon = new Rect(r.X + 0.8f * s, r.Y, r.Width - 0.8f * s - 24f, r.Height);
        SombraA(renglon, Idioma.T("hud.botin.candado"), stMedio, UiPack.Teal, Duelo.LetraCandado, a);
    }

    // ── the call ────────────────────────────────────────────────────────────
    static float RenglonHero => 1.4f * Duelo.LetraHero;
    /// <summary>
    /// Estimated from the letter count, not measured, and capped to the canvas less its margins. It
    /// reads heroSubTxt, so that text must be set first.
    /// </summary>
    float AnchoHeroSub => MathF.Min(anchoV - 2f * MARGEN, 1.4f * Duelo.HeroPlaca + 0.64f * Duelo.LetraHeroSub * Letras(heroSubTxt.Txt));

    void UbicarHero(KuvraMain m)
    {
        if (!m.CorrenPorElBotin || m.disputaT >= DURA_HERO) return;
        // The key is only which of the two messages applies, so the seconds stay as they were when
        // the text was built instead of counting down. This goes before PonerHero, whose width
        // depends on the text.
        if (heroSubTxt.Viejo(m.BotinMuyGrande ? 1 : 0))
            heroSubTxt.Txt = m.BotinMuyGrande ? Idioma.T("main.aviso.crecer") : Idioma.F("hud.botin.herosub", Calc.Ceil(MathF.Max(m.tiempoRestante, 0f)));
        en.hero = tablero.Quedarse(enAntes.hero) ? enAntes.hero : PonerHero();
    }

    Lugar PonerHero()
    {
        float y = Duelo.HeroAltura * altoV, alto = RenglonHero + Duelo.HeroPlaca;
        float libre = esVertical ? anchoV - 2f * MARGEN : tablero.Hueco(anchoV * 0.5f, y, alto).Width;
        // The title may ask for at most 0.8 of the free width, but the box is never narrower than
        // the plate below it.
        float ancho = MathF.Max(MathF.Min(AnchoTexto(Idioma.T("hud.botin.hero"), Duelo.LetraHero), 0.8f * libre), AnchoHeroSub);
        Rect r = Centrado(y, ancho, alto), visto = tablero.Encoger(r);
        return tablero.Acomodar(new Lugar("hero", r, visto, visto));
    }

    public void DibujarHeroBotin(float t)
    {
        if (!en.hero.Hay) return;
        using var _ = en.hero.Abrir();
        // caja keeps the full size and visto the room it was given, so both lines are laid out in
        // full and shrunk together: 450 of 600 gives 0.75.
        using var encogido = Latido(en.hero.caja, en.hero.visto.Width / en.hero.caja.Width);
        float k = 1f;   // lands, then beats twice
        // Eases from 1.3 down to 1: at t = 0.125 it is 1.3 - 0.3 * 0.75 = 1.075. The next branch
        // runs two sine waves over 1.5 seconds and drops their negative halves, which leaves peaks
        // near t = 0.44 and t = 1.19.
        if (t < 0.25f) k = 1.3f - 0.3f * Calc.Clamp01(1f - (1f - 4f * t) * (1f - 4f * t));
        else if (t < 1.75f) k = 1f + 0.07f * MathF.Max(0f, Calc.Sin((t - 0.25f) / 1.5f * 4f * Calc.PI));
        float a = t < 0.1f ? t / 0.1f : Calc.Clamp01((DURA_HERO - t) * 2f);

        Rect renglon = en.hero.caja with { Height = RenglonHero };
        using (Latido(renglon, k))
            Contorno(Holgado(renglon), Idioma.T("hud.botin.hero"), stAnuncio, COL_DORADO.Con(a), COL_DORADO_OSC.Con(a), Duelo.LetraHero);
        var placa = new Rect(renglon.Center.X - 0.5f * AnchoHeroSub, renglon.Bottom, AnchoHeroSub, Duelo.HeroPlaca);
        UiPack.PlacaTexto(placa, heroSubTxt.Txt, Duelo.LetraHeroSub, coral: false, UiPack.SIN_ICONO, a);
    }

    // ── the race ────────────────────────────────────────────────────────────
    public void DibujarDuelo(KuvraMain m)
    {
        using var _ = en.objetivo.Abrir();
        Rect marco = en.objetivo.marco, carrera = en.objetivo.caja with { Width = 0.7f * PanelMeta.Ancho };
        PlacaConFranja(marco, Duelo.Franja, new(1f, 0.78f, 0.15f, 0.95f));

        bool hayRival = m.rival.Alive();
        // Without a rival dR is 9999, so dR < dJ stays false unless the player is farther away
        // than that.
        float dJ = MathF.Max(m.DistJugadorBotin, 0f), dR = hayRival ? MathF.Max(m.DistRivalBotin, 0f) : 9999f;
        int j = Calc.Round(MathF.Min(dJ, 999f)), r = Calc.Round(MathF.Min(dR, 999f));
        // A rival beyond 999 and no rival at all both give r = 999, so the flag has to be part of
        // the key.
        if (dueloTxt.Viejo(j, r, hayRival ? 1 : 0)) dueloTxt.Txt = hayRival ? Idioma.F("hud.duelo.vs", j, r) : Idioma.F("hud.duelo.solo", j);
        // Letters of any other colour than white drown in the gold.
        Color borde = dR < dJ ? Color.Lerp(COL_FIN_MAL, COL_DORADO_OSC, 0.5f + 0.5f * Calc.Sin(9f * Ahora)) : COL_DORADO_OSC;
        Contorno(carrera with { Height = Duelo.Franja }, dueloTxt.Txt, stMedio, Color.White, borde, Duelo.LetraMetros);
        DibujarPista(carrera with { Y = carrera.Y + PanelMeta.BarraY, Height = PanelMeta.BarraAlto }, dJ, dR, hayRival);

        if (TutorialKuvra.EnCartel) return;
        float ancho = 0.25f * PanelMeta.Ancho;
        // Centred in the part of the panel that lies below the band.
        var boton = new Rect(marco.Right - ancho - 14f, marco.Y + 0.5f * (marco.Height + Duelo.Franja - Duelo.BotonAlto), ancho, Duelo.BotonAlto);
        bool tecla = Pulsada(Key.T);
        string terminar = ConTecla("hud.duelo.terminar", "hud.duelo.terminar.pc");
        // Boton stands first in the condition, so the button is drawn even on the frame in which
        // the key is pressed.
        if (UiPack.Boton(boton, terminar, Duelo.LetraBoton, UiPack.Tono.Coral) || tecla) m.TerminarDisputa();
    }

    /// <summary>Both storms at its ends, the loot on the border between their shares of the way.</summary>
    void DibujarPista(Rect r, float dJ, float dR, bool hayRival)
    {
        float t = r.Height, lado = t + 6f, late = 0.5f + 0.5f * Calc.Sin(9f * Ahora);
        var pista = new Rect(r.X + lado + 6f, r.Y, r.Width - 2f * (lado + 6f), t);
        BarraCandy(pista, 0f, Color.White, 0f, 0.92f);
        // The nearer storm gets the larger share: dJ = 20 and dR = 60 give the player 0.75. Alone,
        // the bar fills over the last 60, so 15 away is also 0.75. The 0.01 floor avoids dividing
        // by zero when both distances are zero.
        float parte = Calc.Clamp01(hayRival ? dR / MathF.Max(dJ + dR, 0.01f) : 1f - dJ / 60f);
        float mio = (pista.Width - 8f) * parte, suyo = pista.Width - 8f - mio;
        if (mio > 8f)
        {
            Color col = hayRival ? COL_VERDE.WithAlpha(0.95f) : new(1f, 0.78f, 0.15f, 0.75f + 0.25f * Calc.Sin(6f * Ahora));
            RectR(new(pista.X + 6f, r.Y + 6f, mio - 4f, t - 12f), col, t);
            RectR(new(pista.X + 6f + 0.2f * t, r.Y + 8f, mio - 4f - 0.4f * t, 0.36f * (t - 12f)), Color.White.WithAlpha(0.22f), t);
        }
        if (hayRival && suyo > 8f)
            RectR(new(pista.X + 6f + mio, r.Y + 6f, suyo - 4f, t - 12f), Color.Lerp(COL_ROJO, ROJO_HONDO, dJ > dR ? late : 0f), t);
        BlipBotin(pista.X + 4f + mio, r.Y + 2f, 0.5f * t, 1f);   // on the edge, between the distances and the warning
        Gui.Image(Disco(new(r.X + lado * 0.5f, r.Center.Y), 0.7f * lado), TexBlip());
        if (hayRival) BlipRival(r.Right - lado * 0.5f, r.Center.Y, 0.7f * lado, 0.95f);
        if (dR < dJ) Suelto(pista, Idioma.T("hud.duelo.pamperova"), stMedio, Color.White, Duelo.LetraPeligro);
    }
}

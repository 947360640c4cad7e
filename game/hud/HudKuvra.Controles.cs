/*
 * Places, animates and paints the player's controls, in one form for touch and another for
 * keyboard. UbicarControles reserves places in en, AnimarControles advances the swelling and the
 * joystick's fade by dt, and the drawing methods read both. Nothing here starts a blow or a gust:
 * the charge is worked out from cooldowns held by the match and the storm, and finger state comes
 * from ControlTactil, whose zones also decide where the touch buttons are painted.
 */
namespace Kuvra;

// What the player presses: blow, gust, joystick. Fingers are read by the touch controls, on zones of their own.
public partial class HudKuvra
{
    const float ALTO_HABILIDAD = 62f, ANCHO_HABILIDAD = 450f;
    const float SALTO_SOPLIDO = 0.25f;   // seconds for which its button swells when it is ready again

    static class Pulgar
    {
        public static readonly Medida
            //                 upright  phone   desktop
            Mando        = new(340f,    280.8f, 280.8f),
            Sombra       = new(290f,    237.6f, 237.6f),   // of the joystick, where the finger landed
            Casita       = new(64f,     60f,    48f);

        public static readonly Talla
            LetraSoplido = new(34,      48,     24),
            LetraEspera  = new(72,      96,     34);
    }

    bool soploListo;
    float soploPopT, joyAlpha;
    Vector2 joyBase, joyKnobSuave;       // pixels

    public float YTerremotoPC => altoV - ALTO_HABILIDAD - MARGEN;
    public float YRafagaPC => YTerremotoPC - 12f - ALTO_HABILIDAD;

    /// <summary>Where the joystick rests. Without touch the lesson shows its keys there.</summary>
    Rect ZonaMando => Disco(esVertical ? new(safeIzq + 270f, altoV - 320f) : new(0.16f * anchoV, altoV - 324f), Pulgar.Mando);

    /// <summary>
    /// Half the wait still to go gives 0.5. A cooldown at or below zero gives exactly 1, which the
    /// buttons take as ready.
    /// </summary>
    static float CargaSoplido(KuvraMain m) => 1f - Calc.Clamp01(m.soplidoCooldown / KuvraMain.SOPLIDO_ESPERA);

    void AnimarControles(KuvraMain m, float dt)
    {
        bool listo = KuvraMain.EsTactil && CargaSoplido(m) >= 1f;
        // Only the change from not ready to ready starts the swelling and the sound; soploListo
        // remembers the answer of the previous call.
        if (listo && !soploListo)
        {
            soploPopT = SALTO_SOPLIDO;
            AudioKuvra.Ding(0.3f, 1.1f);
        }
        soploListo = listo;
        if (soploPopT > 0f) soploPopT -= dt;

        bool arrastra = ControlTactil.arrastrando;
        // At 8 per second a full fade takes an eighth of a second.
        joyAlpha = Calc.MoveTowards(joyAlpha, arrastra ? 1f : 0f, 8f * dt);
        // joyBase keeps its last value after release, so the shadow fades where the finger had
        // been and the knob glides back to it.
        if (arrastra) joyBase = ControlTactil.basePx;
        joyKnobSuave += ((arrastra ? ControlTactil.knobPx : joyBase) - joyKnobSuave) * Calc.Follow(25f, dt);
    }

    void UbicarControles(KuvraMain m)
    {
        if (KuvraMain.EsTactil)
        {
            en.mando = tablero.Fijar(new Lugar("pad", ZonaMando));
            en.soplido = tablero.Fijar(new Lugar("terremoto.tactil", AVirtual(ControlTactil.ZonaSoplido(), 0f)));
            // Upright, no touch place is set for the gust, and DibujarRafaga returns when it finds
            // none.
            if (!esVertical) en.rafaga = tablero.Fijar(new Lugar("rafaga.tactil", AVirtual(ControlTactil.ZonaRafaga(), 0f)));
            return;
        }
        var barra = new Rect(Derecha - ANCHO_HABILIDAD, YTerremotoPC, ANCHO_HABILIDAD, ALTO_HABILIDAD);
        en.soplido = tablero.Fijar(new Lugar("terremoto", barra));
        en.rafaga = tablero.Fijar(new Lugar("rafaga", barra with { Y = YRafagaPC }));
    }

    // ── blow ────────────────────────────────────────────────────────────────
    public void DibujarSoplido(KuvraMain m)
    {
        using var _ = en.soplido.Abrir();
        // casazo implies casa, so the choices of wording below must test casazo first.
        bool casa = m.boss.Alive() && PamperoNegro.municionJugador, casazo = casa && PamperoNegro.MunicionClase > 3;
        if (KuvraMain.EsTactil)
        {
            SoplidoTactil(m, casa, casazo);
            return;
        }
        string clave = casazo ? "hud.soplido.pc.casazo" : casa ? "hud.soplido.pc.lanzar" : "hud.soplido.pc.terremoto";
        Color acento = EstiloHud.Acento("terremoto", UiPack.Cyan);
        UiPack.HabilidadCartoon(en.soplido.caja, Idioma.T(clave), CargaSoplido(m), UiPack.ICO_TERREMOTO, acento);
    }

    void SoplidoTactil(KuvraMain m, bool casa, bool casazo)
    {
        // What is left of soplidoDenegadoT both shakes the button and enlarges the countdown: 0.25
        // adds 12 to the letter size. At zero both effects vanish.
        float carga = CargaSoplido(m), negado = MathF.Max(m.soplidoDenegadoT, 0f);
        Rect r = en.soplido.caja.Moved(4f * Calc.Sin(80f * negado), 0f);
        // A sine over the remaining time: no swelling at the start or the end, and 1.06 halfway,
        // with 0.125 seconds left.
        using var salto = Latido(r, 1f + 0.06f * Calc.Sin(Calc.PI * Calc.Clamp01(soploPopT / SALTO_SOPLIDO)));
        BotonDeCarga(r, carga, EstiloHud.Acento("terremoto", UiPack.Cyan));

        // Seconds while it charges; once ready, the hammer if its picture is there and no house is
        // carried, otherwise a word.
        if (carga < 1f) Suelto(r, Segundos(m.soplidoCooldown), stMedio, Color.White, Pulgar.LetraEspera + (int)(48f * negado));
        else if (!casa && UiPack.T("martillo") is { } martillo) Gui.Image(Disco(r.Center, 0.52f * r.Height), martillo, Color.White, ImageFit.Fit);
        else
        {
            string txt = Idioma.T(casazo ? "hud.soplido.casazo" : casa ? "hud.soplido.lanzar" : "hud.soplido.terremoto");
            Suelto(r, txt, stMedio, casa ? COL_DORADO : Color.White, Pulgar.LetraSoplido);
        }
        if (casa) Casita(r.Center.X, r.Y + 0.22f * r.Height);
    }

    /// <summary>Dark glass in a cream ring. The charge fills it from the middle, and glows when it is whole.</summary>
    static void BotonDeCarga(Rect r, float carga, Color col)
    {
        bool lista = carga >= 1f;
        // The diameter follows the charge: in a button 200 wide the glass is 184, and half a
        // charge gives 92. A full charge covers the glass, which is then not drawn.
        Rect vidrio = r.Inset(8f), lleno = Disco(r.Center, vidrio.Width * carga);
        if (!lista) RectR(vidrio, UiPack.NavyMapa.WithAlpha(0.6f), r.Width);
        float alfa = lista ? 0.84f + 0.06f * Calc.Sin(5f * Ahora) : 0.7f;
        // Multiplying the colour by itself darkens the channels below 1: 0.8 becomes about 0.51.
        // Alpha is set afterwards, so the product does not affect it.
        Gui.Fill(lleno, col.WithAlpha(alfa), (col * col * col).WithAlpha(alfa), r.Width);   // deeper at its foot
        BordeR(lleno, Color.Lerp(col, Color.White, 0.6f), 4f, r.Width);
        Rect reflejo = Rect.Around(new(r.Center.X, r.Y + 0.2f * r.Height), 0.52f * r.Width, 0.22f * r.Height);
        Gui.Fill(reflejo, Color.White.WithAlpha(0.3f), Color.White.WithAlpha(0f), r.Width);
        UiPack.AroMapa(r, 1f);
    }

    /// <summary>The house that the storm carries, on the button that throws it.</summary>
    static void Casita(float cx, float y)
    {
        // The parts are fractions of d, so the pulse scales the house as a whole. The roof is
        // painted after the walls and overlaps them by 0.04 d, which leaves no gap.
        float d = Pulgar.Casita * (1f + 0.08f * Calc.Sin(5f * Ahora));
        RectR(new(cx - 0.32f * d, y - 0.1f * d, 0.64f * d, 0.5f * d), new(0.99f, 0.95f, 0.85f), 4f);
        RectR(new(cx - 0.42f * d, y - 0.34f * d, 0.84f * d, 0.28f * d), COL_CORAL, 4f);
        BordeR(new(cx - 0.42f * d, y - 0.34f * d, 0.84f * d, 0.74f * d), COL_DORADO, 2.5f, 5f);
    }

    // ── gust ────────────────────────────────────────────────────────────────
    public void DibujarRafaga(KuvraMain m)
    {
        if (!en.rafaga.Hay || !m.tornado.Alive()) return;
        using var _ = en.rafaga.Abrir();
        Rect r = en.rafaga.caja;
        float resta = m.tornado.rafagaCD, carga = 1f - Calc.Clamp01(resta / Tornado.RAFAGA_ESPERA);
        if (!KuvraMain.EsTactil)
        {
            UiPack.HabilidadCartoon(r, Idioma.T("hud.rafaga.pc"), carga, UiPack.ICO_VIENTO, EstiloHud.Acento("rafaga", UiPack.Cyan));
            return;
        }
        BotonDeCarga(r, carga, EstiloHud.Acento("rafaga", UiPack.Amarillo));
        Rect rayo = Disco(r.Center, 0.6f * r.Width);
        if (carga >= 1f) UiPack.Rayo(rayo, 1f);
        else
        {
            UiPack.RayoTinte(rayo, Color.White.WithAlpha(0.22f));
            // Worked from the left, 72 * 3 / 4 is 54; with 3 / 4 in brackets it would be integer
            // zero.
            Suelto(r, Segundos(resta), stMedio, Color.White, Pulgar.LetraEspera * 3 / 4);
        }
    }

    // ── joystick ────────────────────────────────────────────────────────────
    public void DibujarJoystick()
    {
        if (en.mando.Hay)
            using (en.mando.Abrir()) DibujarDPad(en.mando.caja.Center.X, en.mando.caja.Center.Y);
        if (joyAlpha <= 0.02f) return;
        // Both positions are kept in pixels, so they are converted before they are drawn on the
        // canvas.
        Gui.Image(Disco(DePixeles(joyBase), Pulgar.Sombra), Fabrica.TexturaBlob(), Color.White.WithAlpha(0.18f * joyAlpha));
        Gui.Image(Disco(DePixeles(joyKnobSuave), 0.42f * Pulgar.Sombra), Fabrica.TexturaBlob(), Color.White.WithAlpha(0.45f * joyAlpha));
    }

    public void DibujarDPad(float cx, float cy)
    {
        bool arrastra = ControlTactil.arrastrando;
        float d = Pulgar.Mando, a = arrastra ? 0.55f : 0.9f;
        Rect r = Disco(new(cx, cy), d);
        RectR(r.Inset(8f), UiPack.NavyMapa.WithAlpha(0.35f * a), d);
        UiPack.AroMapa(r, a);
        Vector2 mov = arrastra ? ControlTactil.mov : default;
        // mov.Y is positive upward while the canvas grows downward, hence the minus. At a length
        // of 1 the knob shifts by 0.17 d and, with its own radius of 0.17 d, reaches 0.34 d,
        // inside the pad's 0.5 d.
        UiPack.PlacaCrema(Disco(new(cx + 0.17f * d * mov.X, cy - 0.17f * d * mov.Y), 0.34f * d), a, 0.17f * d);
    }
}

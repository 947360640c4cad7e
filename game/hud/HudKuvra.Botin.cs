namespace Kuvra;

// The golden loot: locked until the goal is met, then a race for it.
public partial class HudKuvra
{
    bool avisoCandadoDado;               // once a match
    float avisoCandadoT;
    TextoHecho dueloTxt;

    /// <summary>The town's loot still stands and nobody is swallowing it.</summary>
    public static bool BotinVivo() => KuvraMain.BotinEnPie != null;

    // ── locked ──────────────────────────────────────────────────────────────
    /// <summary>The first time the storm comes within reach of loot that it may not have yet.</summary>
    void AvisarCandado(KuvraMain m)
    {
        if (!Gui.Repainting) return;
        if (avisoCandadoT > 0f) avisoCandadoT -= Clock.Dt;
        if (avisoCandadoDado || m.disputaActiva || !m.tornado.Alive() || !BotinVivo()) return;
        if (m.DistJugadorBotin >= 1.05f * m.tornado.RadioSuccion) return;
        avisoCandadoDado = true;
        avisoCandadoT = 2f;
    }

    public void DibujarAvisoCandado()
    {
        Rect panel = PanelSuperior();
        var r = new Rect(panel.X - 6f, panel.Y - 4f, panel.Width + 12f, panel.Height);
        float a = Calc.Clamp01(avisoCandadoT / 0.4f), s = 1.1f * r.Height;
        Matrix4x4 antes = AjusteHud.Abrir("candado", r);
        UiPack.PlacaCrema(r, a, 18f);
        UiPack.Candado(new(r.X - 0.3f * s, r.Center.Y - s * 0.5f, s, s), a);
        SombraA(new(r.X + 0.8f * s, r.Y, r.Width - 0.8f * s - 24f, r.Height), Idioma.T("hud.botin.candado"), stMedio, UiPack.Teal, Segun(36, 38, 28), a);
        AjusteHud.Cerrar(antes);
    }

    // ── the race ────────────────────────────────────────────────────────────
    public void DibujarDuelo(KuvraMain m)
    {
        Rect panel = PanelSuperior();
        float x = panel.X, y = panel.Y, w = panel.Width, h = panel.Height, franja = Segun(44f, 46f, 36f), pulso = Calc.Sin(9f * Ahora);
        var marco = new Rect(x - 6f, y - 4f, w + 12f, h);
        Matrix4x4 antes = AjusteHud.Abrir("duelo", marco);
        RectR(marco.Moved(0f, 4f), new(0.1f, 0.05f, 0.2f, 0.25f), 18f);
        UiPack.PlacaEnergia(marco, false, 1f);
        RectRTop(marco with { Height = franja }, new(1f, 0.78f, 0.15f, 0.95f), 18f);

        bool hayRival = m.rival.Alive();
        float dJ = MathF.Max(m.DistJugadorBotin, 0f), dR = hayRival ? MathF.Max(m.DistRivalBotin, 0f) : 9999f;
        int j = Calc.Clamp(Calc.Round(MathF.Min(dJ, 999f)), 0, 999), r = Calc.Clamp(Calc.Round(MathF.Min(dR, 999f)), 0, 999);
        if (dueloTxt.Viejo(j, r, hayRival ? 1 : 0)) dueloTxt.Txt = hayRival ? Idioma.F("hud.duelo.vs", j, r) : Idioma.F("hud.duelo.solo", j);
        bool peligro = hayRival && dR < dJ;
        Color borde = peligro ? Color.Lerp(COL_FIN_MAL, COL_DORADO_OSC, 0.5f + 0.5f * pulso) : COL_DORADO_OSC;   // letters of any other colour drown in the gold
        Contorno(new(x, y, 0.7f * w, franja), dueloTxt.Txt, stMedio, Color.White, borde, UiPack.TamQueEntra(dueloTxt.Txt, stMedio, Segun(36, 38, 26), 0.7f * w - 20f));

        // The track: both storms at its ends, the loot on the border between their shares of the way.
        float ty = y + Segun(48f, 50f, 38f), t = Segun(56f, 56f, 44f), lado = t + 6f, tx = x + lado + 6f, tw = 0.7f * w - 2f * (lado + 6f);
        BarraCandy(new(tx, ty, tw, t), 0f, Color.White, 0f, 0.92f);
        float parte = Calc.Clamp01(hayRival ? dR / MathF.Max(dJ + dR, 0.01f) : 1f - dJ / 60f), mio = (tw - 8f) * parte;
        if (mio > 8f)
        {
            Color col = hayRival ? COL_VERDE.WithAlpha(0.95f) : new(1f, 0.78f, 0.15f, 0.75f + 0.25f * Calc.Sin(6f * Ahora));
            RectR(new(tx + 6f, ty + 6f, mio - 4f, t - 12f), col, t);
            RectR(new(tx + 6f + 0.2f * t, ty + 8f, mio - 4f - 0.4f * t, 0.36f * (t - 12f)), Color.White.WithAlpha(0.22f), t);
        }
        float suyo = tw - 8f - mio;
        if (hayRival && suyo > 8f) RectR(new(tx + 6f + mio, ty + 6f, suyo - 4f, t - 12f), COL_ROJO.WithAlpha(dJ > dR ? 0.5f + 0.45f * pulso : 0.95f), t);
        BlipBotin(tx + 4f + mio, ty + t * 0.5f, 0.85f * t, 1f);
        Gui.Image(Rect.Around(new(x + lado * 0.5f, ty + t * 0.5f), 0.7f * lado, 0.7f * lado), TexBlip());
        if (hayRival) BlipRival(x + 0.7f * w - lado * 0.5f, ty + t * 0.5f, 0.7f * lado, 0.95f);
        if (peligro)
        {
            string va = Idioma.T("hud.duelo.pamperova");
            Suelto(new(tx, ty + 3f, tw, t - 6f), va, stMedio, Color.White.WithAlpha(0.8f + 0.2f * pulso), UiPack.TamQueEntra(va, stMedio, Segun(30, 32, 22), tw - 10f));
        }
        if (!TutorialKuvra.EnCartel)
        {
            float alto = Segun(64f, 64f, 46f), ancho = 0.25f * w;
            var boton = new Rect(marco.Right - ancho - 14f, marco.Y + franja + (h - franja - alto) * 0.5f, ancho, alto);
            bool tecla = Gui.Event.Kind == GuiEventKind.KeyDown && Gui.Event.Key == Key.T && !Gui.Event.Used;
            if (tecla) Gui.Event.Use();
            if (UiPack.Boton(boton, Idioma.T(KuvraMain.EsTactil ? "hud.duelo.terminar" : "hud.duelo.terminar.pc"), Segun(30, 30, 22), UiPack.Tono.Coral) || tecla) m.TerminarDisputa();
        }
        AjusteHud.Cerrar(antes);
    }
}

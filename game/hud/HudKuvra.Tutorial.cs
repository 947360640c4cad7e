namespace Kuvra;

// The tutorial's face: a pill with a tail beside what it is about, and a signal on the thing itself.
public partial class HudKuvra
{
    enum Colita { Ninguna, Abajo, Arriba, Derecha, Izquierda }

    static readonly Color CORAL_PILDORA = UiPack.Coral.WithAlpha(0.95f);

    int TamPildora => Segun(52, 36, 30);
    float AltoPildora => Segun(96f, 84f, 64f);

    static bool Presente(Rect r) => r.Width > 1f;

    public void DibujarTutorial(KuvraMain m)
    {
        BotonSaltarTut(m);
        FestejarCuota();
        bool hayToast = TutorialKuvra.ToastT > 0f && !string.IsNullOrEmpty(TutorialKuvra.Toast);
        if (TutorialKuvra.HayPaso && TutorialKuvra.Activo is { } paso) DibujarPaso(m, paso, hayToast);
        else
        {
            TutorialKuvra.PildoraPx = default;
            if (hayToast) DibujarToast();
        }
    }

    /// <summary>A short remark that belongs to no step.</summary>
    void DibujarToast()
    {
        float w = AnchoPildora(TutorialKuvra.Toast, TamPildora);
        var r = new Rect(anchoV * 0.5f - w * 0.5f + Sacudida(Clock.UnscaledNow), YPildora, w, AltoPildora);
        Pildora(TutorialKuvra.Toast, TamPildora, Colita.Abajo, r, CORAL_PILDORA, Calc.Clamp01(TutorialKuvra.ToastT / 0.3f), 1f, COL_PILDORA_TXT);
    }

    void DibujarPaso(KuvraMain m, TutorialKuvra.Def paso, bool hayToast)
    {
        float ahora = Clock.UnscaledNow, h = AltoPildora;
        int tam = TamPildora;

        // How the step comes and goes.
        float t = ahora - TutorialKuvra.FaseDesde, alfa = 1f, esc = 1f;
        if (TutorialKuvra.FaseAct == TutorialKuvra.Fase.Entrando)
        {
            alfa = Calc.Clamp01(t / 0.1f);
            esc = 1.3f - 0.3f * UiPack.EaseOutBack(t / 0.26f);
        }
        else if (TutorialKuvra.FaseAct == TutorialKuvra.Fase.Saliendo)
        {
            float u = Calc.Clamp01(4f * t);
            alfa = 1f - u;
            esc = 1f - 0.1f * u;
        }

        // What it says.
        bool fantasma = TutorialKuvra.FaseAct == TutorialKuvra.Fase.Fantasma, visible = !fantasma;
        string txt = TutorialKuvra.Texto;
        Color fondo = paso.ancla == TutorialKuvra.Ancla.Timer ? CORAL_PILDORA
            : paso.tipo == TutorialKuvra.Tipo.Alerta ? new(0.85f, 0.2f, 0.16f, 0.95f) : UiPack.Teal.WithAlpha(0.94f), tinta = COL_PILDORA_TXT;
        bool grita = TutorialKuvra.FaseAct == TutorialKuvra.Fase.Grito && TutorialKuvra.Grito != null;
        if (grita)
        {
            txt = TutorialKuvra.Grito!;
            tam += 14;
            fondo = UiPack.Amarillo.WithAlpha(0.97f);
            tinta = UiPack.Teal;
            esc = 1f + 0.18f * (1f - UiPack.EaseOutBack(t / 0.3f));
        }
        else if (hayToast)
        {
            txt = TutorialKuvra.Toast;
            fondo = CORAL_PILDORA;
            visible = true;
        }

        float ancho = AnchoPildora(txt, tam);
        var (x, y, colita) = Senalar(m, paso.ancla, ancho, fantasma ? 0.8f : alfa, ahora);
        Rect r = Despejado(new(x, y, ancho, h), paso.ancla).Moved(Sacudida(ahora), 0f);

        if (!visible || txt.Length == 0)
        {
            TutorialKuvra.PildoraPx = default;
            return;
        }
        Pildora(txt, tam, colita, r, fondo, alfa, esc, tinta);
        if (TutorialKuvra.ProgTxt is { } prog && paso.id == "n1.crecer" && !grita)
        {
            float w = 0.62f * (TamPildora - 6) * Letras(prog) + 44f;
            var capsula = new Rect(r.Center.X - w * 0.5f, r.Bottom + 10f, w, 0.7f * h);
            UiPack.CapsulaTeal(capsula, alfa);
            TextoPlano(capsula, prog, stMedio, COL_PILDORA_TXT.WithAlpha(alfa), TamPildora - 6);
        }
        TutorialKuvra.PildoraPx = APixeles(r);
        if (!KuvraMain.EsTactil && Gui.Button(r)) TutorialKuvra.CerrarPorToque();
    }

    /// <summary>Moves the pill off the panels that it would cover, and onto the screen.</summary>
    Rect Despejado(Rect r, TutorialKuvra.Ancla ancla)
    {
        if (ancla == TutorialKuvra.Ancla.Tornado)
        {
            if (Tapa(r, RectObjetivoV)) r = r with { Y = RectObjetivoV.Bottom + 20f };
            if (Tapa(r, RectCuotaV)) r = r with { Y = RectCuotaV.Bottom + 20f };   // in portrait both stand in the middle
        }
        if (ancla == TutorialKuvra.Ancla.Terremoto && Tapa(r, RectRafagaV)) r = r with { Y = RectRafagaV.Y - r.Height - 12f };
        if (Tapa(r, rectAlerta)) r = r with { X = rectAlerta.X - 12f - r.Width };
        r = r.Moved(0f, SeparacionBajoEnergia(r));
        return r with { X = MathF.Max(safeIzq + 10f, MathF.Min(r.X, anchoV - safeDer - r.Width - 10f)) };
    }

    static bool Tapa(Rect a, Rect b) => Presente(b) && a.X < b.Right && a.Right > b.X && a.Y < b.Bottom && a.Bottom > b.Y;

    float YPildora => esVertical ? 0.4f * altoV - 130f : 492f - AltoPildora;

    /// <summary>No: thirty wobbles a second, for a moment.</summary>
    static float Sacudida(float ahora) => TutorialKuvra.SacudidaT <= 0f ? 0f : 4f * Calc.Sin(Calc.TAU * 30f * ahora) * Calc.Clamp01(TutorialKuvra.SacudidaT / 0.4f);

    /// <summary>A tick lands on the quota when the storm has grown.</summary>
    void FestejarCuota()
    {
        if (TutorialKuvra.FestejoTildeT <= 0f || !Presente(RectCuotaV)) return;
        float h = 1f - TutorialKuvra.FestejoTildeT / 0.8f, s = 72f * UiPack.EaseOutBack(h / 0.3f);
        UiPack.Tilde(Rect.Around(new(RectCuotaV.Center.X, RectCuotaV.Y - 30f), s, s), h < 0.6f ? 1f : 1f - (h - 0.6f) / 0.4f);
    }

    // ── what the step is about ──────────────────────────────────────────────
    /// <summary>Draws the signal on the anchor, and says where the pill goes and where its tail points.</summary>
    (float x, float y, Colita colita) Senalar(KuvraMain m, TutorialKuvra.Ancla ancla, float w, float a, float ahora)
    {
        float h = AltoPildora, centrado = anchoV * 0.5f - w * 0.5f;
        switch (ancla)
        {
            case TutorialKuvra.Ancla.Pad:
                Vector2 c = Presente(RectPadV) ? RectPadV.Center : new(safeIzq + 300f, altoV - 300f);
                float radio = Presente(RectPadV) ? RectPadV.Width * 0.5f : 150f;
                bool tactil = KuvraMain.EsTactil;
                if (tactil) GlifoJoystickFantasma(c, HaciaObjeto(c), ahora, a, esVertical ? 1.4f : 1.2f);
                else GlifoWASD(c.X, c.Y, ahora, a);
                if (apaisadoMovil) return (c.X + radio + 70f, c.Y - h * 0.5f, Colita.Izquierda);   // above the pad is the quota; beside it the thumb needs some room
                if (esVertical && !tactil) return (c.X - w * 0.5f, c.Y + 56f, Colita.Arriba);   // above the keys stand the announcements
                float y = c.Y - radio - h - 26f;
                if (!tactil) y = MathF.Min(MathF.Max(y - 30f, finTags + 4f), c.Y - 124f - h);   // between the tags and the keys
                return (c.X - w * 0.5f, y, Colita.Abajo);

            case TutorialKuvra.Ancla.Tornado:
                DibujarMarcadorMundo(m, TutorialKuvra.ObjMundo, false, a);
                return (centrado, YPildora, Colita.Abajo);

            case TutorialKuvra.Ancla.Objetivo:
                Rect r = RectObjetivoV;
                if (!Presente(r)) return (centrado, 160f, Colita.Arriba);
                DestelloPanel(r, COL_DORADO, ahora, a);
                Chevron(new(r.Center.X, r.Bottom + 14f + 4f * Calc.Sin(18f * ahora)), 0f, 34f, Color.White, a);
                return (r.Center.X - w * 0.5f, r.Bottom + 36f, Colita.Arriba);

            case TutorialKuvra.Ancla.Cuota:
                DibujarMarcadorMundo(m, TutorialKuvra.ObjMundo, false, a);
                r = RectCuotaV;
                if (!Presente(r)) return (safeIzq + 240f, 300f, Colita.Ninguna);
                if (ahora - TutorialKuvra.Desde < 3f) DestelloPanel(r, COL_DORADO, ahora, a);
                return esVertical ? (r.X, r.Bottom + 24f, Colita.Arriba) : (r.Right + 24f, r.Y + 30f, Colita.Izquierda);

            case TutorialKuvra.Ancla.Timer:
                r = RectTimerV;
                if (!Presente(r)) return (anchoV - safeDer - w - 24f, safeTop + 112f, Colita.Arriba);
                float late = 0.5f + 0.5f * Calc.Sin(6f * ahora);
                UiPack.HaloBoton(r, (0.55f + 0.45f * late) * a, UiPack.Tono.Coral, 10f + 6f * late);
                return (r.Right - w, r.Bottom + 18f, Colita.Arriba);

            case TutorialKuvra.Ancla.Rafaga: return SenalarBoton(RectRafagaV, w, a, ahora, false);
            case TutorialKuvra.Ancla.Terremoto: return SenalarBoton(RectTerremotoV, w, a, ahora, false);
            case TutorialKuvra.Ancla.Slot0: return SenalarBoton(RectSlot0V, w, a, ahora, true);

            case TutorialKuvra.Ancla.Prohibido:
                DibujarMarcadorMundo(m, TutorialKuvra.ObjMundo, true, a);
                if (Presente(RectProhibidoV)) DestelloPanel(RectProhibidoV, COL_ROJO, ahora, a);
                float bajo = Presente(RectProhibidoV) ? RectProhibidoV.Bottom : Presente(RectObjetivoV) ? RectObjetivoV.Bottom : 178f;
                return (centrado, bajo + 22f, Colita.Arriba);

            default: return (centrado, YPildora, Colita.Abajo);
        }
    }

    (float, float, Colita) SenalarBoton(Rect r, float w, float a, float ahora, bool ranura)
    {
        float h = AltoPildora;
        if (!Presente(r)) return (anchoV - safeDer - w - 40f, altoV - 260f, Colita.Ninguna);
        float late = 0.5f + 0.5f * Calc.Sin(5f * Calc.PI * ahora);
        UiPack.HaloBoton(r, (0.55f + 0.45f * late) * a, UiPack.Tono.Dorado, 6f * late + Segun(18f, 14f, 10f));
        if (KuvraMain.EsTactil)
        {
            float u = ahora % 1.2f / 1.2f, d = r.Width * (1f + 0.5f * u);
            BordeR(Disco(r.Center, d), Color.White.WithAlpha(0.8f * (1f - u) * a), 4f, d);
        }
        return ranura ? (r.X, r.Y - h - 24f, Colita.Abajo)
            : esVertical ? (r.Center.X - w * 0.5f, r.Y - h - 26f, Colita.Abajo)
            : (r.X - 24f - w, r.Center.Y - h * 0.5f, Colita.Derecha);
    }

    /// <summary>From the pad to what the step is about, or to the right.</summary>
    Vector2 HaciaObjeto(Vector2 c) =>
        TutorialKuvra.ObjMundo is { } s && s.Alive() && ProyectarMundo(s.Node.Position, out Vector2 p) && Vector2.Distance(p, c) > 1f ? Vector2.Normalize(p - c) : Vector2.UnitX;

    // ── the pill ────────────────────────────────────────────────────────────
    /// <summary>Of the text alone, markup not counted.</summary>
    public float AnchoTextoPildora(string txt, int tam)
    {
        stPildora.Size = TamFuente(Fz(tam));
        return Gui.Measure(txt, stPildora);
    }

    float AnchoPildora(string txt, int tam) => (txt.Length == 0 ? 100f : AnchoTextoPildora(txt, tam)) + 60f;

    void Pildora(string txt, int tam, Colita colita, Rect r, Color fondo, float alfa, float esc, Color colTxt)
    {
        const float RADIO = 22f, COLA = 24f, SALE = 7.2f;
        if (!Gui.Repainting) return;
        Matrix4x4 antes = Gui.Matrix;
        if (esc != 1f) Gui.Matrix = Gui.ScaleAbout(r.Center, esc, esc) * antes;
        Gui.Soft(r.Moved(0f, 8f), new(0.1f, 0.05f, 0.18f, 0.25f * alfa), 7f, RADIO);
        RectR(r.Moved(0f, 5f), new(0.1f, 0.05f, 0.18f, 0.3f * alfa), RADIO);
        RectR(r, fondo.Con(alfa), RADIO);
        BordeR(r, UiPack.OroOscuro.WithAlpha(0.9f * alfa), 3f, RADIO);
        if (colita != Colita.Ninguna)
        {
            var (punta, giro) = colita switch
            {
                Colita.Abajo => (new Vector2(r.Center.X, r.Bottom + SALE), 180f),
                Colita.Arriba => (new Vector2(r.Center.X, r.Y - SALE), 0f),
                Colita.Derecha => (new Vector2(r.Right + SALE, r.Center.Y), 90f),
                _ => (new Vector2(r.X - SALE, r.Center.Y), 270f),
            };
            Matrix4x4 derecho = Gui.Matrix;
            Gui.Matrix = Gui.RotationAbout(punta, giro) * derecho;
            Gui.Image(Rect.Around(punta, COLA, COLA), Fabrica.TexturaTriangulo(), fondo.Con(alfa));
            Gui.Matrix = derecho;
        }
        stPildora.Size = TamFuente(Fz(tam));
        Gui.Label(new(r.X + 20f, r.Y, r.Width - 40f, r.Height), txt, stPildora, colTxt.Con(alfa));
        Gui.Matrix = antes;
    }

    // ── the way out ─────────────────────────────────────────────────────────
    public void BotonSaltarTut(KuvraMain m)
    {
        bool primero = Campania.actual == 0 && !Campania.modoDevastacion;
        if (!TutorialKuvra.HayPaso && !(primero && m.juegoT < 10f && !TutorialKuvra.Nivel1Completo)) return;
        float w = Segun(300f, 260f, 206f), h = Segun(96f, 84f, 48f);
        // In portrait beside the quota: above it stand messages and pills.
        var r = new Rect(anchoV - safeDer - w - 24f, esVertical ? MathF.Max(libreDerecha, YColumnaCuota) : libreDerecha, w, h);
        if (BotonCandy(r, Idioma.T("tut2.saltar"), Color.White, Segun(30, 26, 18))) TutorialKuvra.SaltarTodo();
        if (!primero) return;

        // The first lesson as a row of dots.
        float punto = Segun(52f, 46f, 36f), alto = Segun(14f, 12f, 10f);
        int n = TutorialKuvra.CADENA_N1.Length;
        for (int i = 0; i < n; i++)
        {
            Color col = TutorialKuvra.EstadoCadena(TutorialKuvra.CADENA_N1[i]) switch
            {
                2 => new(0.35f, 0.8f, 0.4f, 0.95f),
                1 => COL_DORADO.WithAlpha(0.6f + 0.4f * MathF.Abs(Calc.Sin(4f * Clock.UnscaledNow))),
                _ => Color.White.WithAlpha(0.28f),
            };
            RectR(new(r.Right - (n - i) * punto - (n - 1 - i) * 6f, r.Bottom + 10f, punto, alto), col, alto * 0.5f);
        }
    }
}

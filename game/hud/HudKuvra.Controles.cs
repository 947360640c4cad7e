namespace Kuvra;

// What the player presses: power cards, blow, gust, joystick. Fingers are read by the touch controls, on zones of their own.
public partial class HudKuvra
{
    const float ALTO_HABILIDAD = 62f, ANCHO_HABILIDAD = 450f;

    public float YTerremotoPC => altoV - ALTO_HABILIDAD - 40f;
    public float YRafagaPC => YTerremotoPC - 12f - ALTO_HABILIDAD;

    // ── power cards ─────────────────────────────────────────────────────────
    struct RanuraPoder
    {
        public bool lista;
        public float saltoT;             // 0.3 when the card becomes ready, then down
        public TextoHecho tecla, nivel;
    }

    readonly RanuraPoder[] ranuras = new RanuraPoder[4];

    public void DibujarPoderesActivos(KuvraMain m)
    {
        int n = m.slots.Count;
        SlotsPxCount = n;
        if (n == 0 && !AjusteHud.Editando) return;
        bool muestra = n == 0;           // in the editor two cards stand in, so that the row can be placed
        if (muestra) n = 2;

        float s = Segun(130f, 124f, 96f), paso = s + Segun(14f, 14f, 12f), ancho = n * paso - (paso - s);
        float x0 = safeIzq + 40f, y = 1080f - s - (0.165f * s + 40f);
        if (esVertical) (x0, y) = (anchoV - 110f - safeDer - ancho, altoV - 524f);
        else if (apaisadoMovil) (x0, y) = (AVirtual(ControlTactil.ZonaSoplido(), 0f).X - 24f - ancho, AVirtual(ControlTactil.ZonaRafaga(), 0f).Y - s - 18f);
        var marco = new Rect(x0 - 12f, y - 16f, ancho + 24f, s + 56f);
        Matrix4x4 antes = AjusteHud.Abrir("poderes", marco);
        int encima = -1;
        for (int i = 0; i < n; i++)
        {
            var r = new Rect(x0 + i * paso, y, s, s);
            if (muestra)
            {
                UiPack.TarjetaEnergia(r, 1f);
                Gui.Image(r.Inset(0.11f * s), ImagenCarta(KuvraMain.PODER_IDS[i]), Color.White.WithAlpha(0.85f), ImageFit.Fit, 9f);
                continue;
            }
            if (i == 0) RectSlot0V = AjusteHud.Ajustado("poderes", marco, r);
            if (i < SlotsPx.Length) SlotsPx[i] = APixeles(r);
            DibujarRanura(m, m.slots[i], i, r);
            if (KuvraMain.EsTactil) continue;
            if (r.Contains(Gui.Pointer)) encima = i;
            if (Gui.Button(r) && !TutorialKuvra.EnCartel) m.ActivarPorIndice(i);
        }
        if (!muestra) AyudaPoder(m, encima, y);
        AjusteHud.Cerrar(antes);
    }

    void DibujarRanura(KuvraMain m, KuvraMain.PoderSlot p, int i, Rect r)
    {
        ref RanuraPoder ranura = ref ranuras[Math.Min(i, ranuras.Length - 1)];
        bool lista = p.usosRestantes > 0 && p.cdRestante <= 0f;
        if (lista && !ranura.lista)
        {
            ranura.saltoT = 0.3f;
            AudioKuvra.Ding(0.35f, 1.25f);
        }
        ranura.lista = lista;
        if (!Gui.Repainting) return;
        if (ranura.saltoT > 0f) ranura.saltoT -= Clock.Dt;

        float s = r.Width, salto = Calc.Clamp01(ranura.saltoT / 0.3f), radio = MathF.Min(22f, 0.28f * s);
        bool negado = i == m.slotDenegado && m.slotDenegadoT > 0f;
        if (negado) r = r.Moved(5f * Calc.Sin(60f * m.slotDenegadoT), 0f);   // only the picture shakes
        Rect dentro = r.Inset(0.11f * s);
        if (EstiloHud.FondoVisible("poderes")) UiPack.TarjetaEnergia(r, 1f);
        if (ImagenCarta(p.id) is { } carta)
        {
            dentro = Rect.Around(dentro.Center, dentro.Height * carta.Width / carta.Height, dentro.Height);   // veils cover the card, not its frame
            Gui.Image(dentro, carta, Color.White, ImageFit.Stretch, 6f);
        }

        if (p.usosRestantes <= 0)
        {
            RectR(dentro, new(0.05f, 0.05f, 0.1f, 0.78f), 8f);
            Sombra(new(r.X, r.Y + Segun(30f, 28f, 20f), s, 56f), "X", stMedio, new(1f, 0.45f, 0.4f, 0.9f), Segun(46, 48, 34));
        }
        else if (p.cdRestante > 0f)
        {
            RectR(dentro with { Height = dentro.Height * Calc.Clamp01(p.cdRestante / MathF.Max(p.cd, 0.01f)) }, new(0f, 0f, 0.05f, 0.75f), 8f);
            Sombra(new(r.X, r.Y + Segun(40f, 38f, 24f), s, 48f), Segundos(p.cdRestante), stMedio, Color.White, Segun(40, 42, 30));
        }
        else if (p.usosRestantes >= 2)
        {
            float b = Segun(44f, 44f, 34f);
            UiPack.Badge(new(r.Right - 0.7f * b, r.Y - 0.3f * b, b, b), NUMS[Math.Min(p.usosRestantes, 30)], 1f);
        }

        if (p.activoT > 0f) BordeR(r.Inset(-4f), UiPack.Oro.WithAlpha(0.55f + 0.35f * Calc.Sin(8f * Ahora)), 4f, radio + 4f);
        else if (salto > 0f)
        {
            float crece = 4f + 10f * (1f - salto);
            BordeR(r.Inset(-crece), UiPack.Oro.WithAlpha(salto), 3f, radio + crece);
        }
        if (negado) BordeR(r.Inset(-3f), new(1f, 0.3f, 0.25f, m.slotDenegadoT / 0.3f), 3f, 16f);

        if (KuvraMain.EsTactil)
        {
            if (p.nivelStack < 2) return;
            if (ranura.nivel.Viejo(p.nivelStack)) ranura.nivel.Txt = "x" + p.nivelStack;
            Sombra(new(r.X, r.Bottom - 32f, s - 6f, 28f), ranura.nivel.Txt, stChicoDer, new(1f, 0.95f, 0.6f), 24);
            return;
        }
        if (ranura.tecla.Viejo(p.nivelStack, p.teclaTxt.Length > 0 ? p.teclaTxt[0] : 0)) ranura.tecla.Txt = p.nivelStack >= 2 ? $"{p.teclaTxt} x{p.nivelStack}" : p.teclaTxt;
        float alto = esVertical ? 39f : 0.3f * s, ancho = MathF.Max(0.42f * s, 0.2f * s + 0.17f * s * ranura.tecla.Txt.Length);
        UiPack.Llave(new(r.Center.X - ancho * 0.5f, r.Bottom - 0.45f * alto, ancho, alto), ranura.tecla.Txt, false, 1f);
    }

    /// <summary>Whole seconds still to wait.</summary>
    static string Segundos(float resta) => NUMS[Calc.Clamp(Calc.Ceil(resta), 0, 30)];

    // ── what a card does ────────────────────────────────────────────────────
    static string[] DESC_PLANA = [];     // descriptions on one line
    static int descVersion;

    static int IndicePoder(string id) => Array.IndexOf(KuvraMain.PODER_IDS, id);
    public static string TituloDe(string id) => KuvraMain.TituloPoder(id);

    public static string DescDe(string id)
    {
        if (descVersion != Idioma.Version)
        {
            descVersion = Idioma.Version;
            DESC_PLANA = [.. KuvraMain.PODERES.Select(p => p.desc.Replace('\n', ' '))];
        }
        return IndicePoder(id) is >= 0 and var i ? DESC_PLANA[i] : "";
    }

    Rect rectAyuda;                      // the plate that tells what a card does; empty without one

    /// <summary>The card under the pointer, else the one just gained or used.</summary>
    void AyudaPoder(KuvraMain m, int encima, float y)
    {
        if (!Gui.Repainting) return;
        rectAyuda = default;
        if (encima >= 0)
        {
            string id = m.slots[encima].id;
            TarjetaAyudaPoder(TituloDe(id), DescDe(id), y, 1f);
            return;
        }
        if (m.toastPoderT <= 0f) return;
        float a = Calc.Clamp01(m.toastPoderT / 0.4f);
        if (!KuvraMain.EsTactil)
        {
            TarjetaAyudaPoder(m.toastPoderTitulo, m.toastPoderDesc, y, a);
            return;
        }
        Suelto(new(0f, altoV - (esVertical ? 900f : 800f), anchoV, 42f), m.toastPoderTitulo, stMedio, new(1f, 0.9f, 0.45f, a), esVertical ? 28 : 32);
        Suelto(new(0f, altoV - (esVertical ? 860f : 846f), anchoV, 40f), m.toastPoderDesc, stMedio, new(1f, 0.95f, 0.85f, a), esVertical ? 26 : 28);
    }

    public void TarjetaAyudaPoder(string titulo, string desc, float yCartas, float alfa)
    {
        float w = esVertical ? 720f : 600f, h = esVertical ? 92f : 66f;
        var r = rectAyuda = new Rect(safeIzq + 40f, yCartas - h - 14f, w, h);
        UiPack.PlacaCrema(r, alfa, 16f);
        TextoPlano(new(r.X + 22f, r.Y + 6f, w - 44f, 0.46f * h), titulo, stChico, UiPack.Teal.WithAlpha(alfa), esVertical ? 30 : 21);
        TextoPlano(new(r.X + 22f, r.Y + 0.46f * h, w - 44f, 0.48f * h), desc, stChico, UiPack.TealOscuro.WithAlpha(0.9f * alfa), esVertical ? 26 : 17);
    }

    // ── blow ────────────────────────────────────────────────────────────────
    bool soploListoCache;
    float soploPopT;

    Rect HabilidadPC(float y) => new(anchoV - ANCHO_HABILIDAD - 40f - safeDer, y, ANCHO_HABILIDAD, ALTO_HABILIDAD);

    public void DibujarSoplido(KuvraMain m)
    {
        float carga = 1f - Calc.Clamp01(m.soplidoCooldown / KuvraMain.SOPLIDO_ESPERA);
        bool casa = m.boss.Alive() && PamperoNegro.municionJugador, casazo = casa && PamperoNegro.MunicionClase > 3;
        if (KuvraMain.EsTactil)
        {
            SoplidoTactil(m, carga, casa, casazo);
            return;
        }
        Rect r = HabilidadPC(YTerremotoPC);
        Matrix4x4 antes = AjusteHud.Abrir("terremoto", r.Inset(-8f));
        RectTerremotoV = AjusteHud.Ajustado("terremoto", r.Inset(-8f));
        string clave = casazo ? "hud.soplido.pc.casazo" : casa ? "hud.soplido.pc.lanzar" : "hud.soplido.pc.terremoto";
        UiPack.HabilidadCartoon(r, Idioma.T(clave), Idioma.Actual == (int)Idioma.Lang.ES ? "ESPACIO" : "SPACE", carga, UiPack.ICO_TERREMOTO, EstiloHud.Acento("terremoto", UiPack.Cyan));
        AjusteHud.Cerrar(antes);
    }

    void SoplidoTactil(KuvraMain m, float carga, bool casa, bool casazo)
    {
        bool lista = carga >= 1f;
        if (lista && !soploListoCache)
        {
            soploPopT = 0.25f;
            AudioKuvra.Ding(0.3f, 1.1f);
        }
        soploListoCache = lista;
        Rect r = AVirtual(ControlTactil.ZonaSoplido(), 0f);
        Matrix4x4 antes = AjusteHud.Abrir("terremoto.tactil", r.Inset(-12f));
        RectTerremotoV = AjusteHud.Ajustado("terremoto.tactil", r.Inset(-12f), r);
        if (Gui.Repainting)
        {
            float crece = soploPopT > 0f ? 1f + 0.15f * Calc.Sin(Calc.PI * (1f - 4f * soploPopT)) : 1f;
            if (soploPopT > 0f) soploPopT -= Clock.Dt;
            bool negado = m.soplidoDenegadoT > 0f;
            if (negado) r = r.Moved(4f * Calc.Sin(80f * m.soplidoDenegadoT), 0f);
            BotonGas(r, crece, carga, new(0.1f, 0.15f, 0.3f, 0.55f), new(0.45f, 0.55f, 0.65f, 0.5f), EstiloHud.Acento("terremoto", new(0.55f, 0.9f, 1f, 0.75f + 0.15f * Calc.Sin(5f * Ahora))));

            if (lista && !casa && UiPack.T("martillo") is { } martillo)
                Gui.Image(Rect.Around(r.Center, 0.8684211f * 0.52f * r.Height, 0.52f * r.Height), martillo, Color.White.WithAlpha(0.95f));
            else
            {
                string txt = !lista ? Segundos(m.soplidoCooldown) : Idioma.T(casazo ? "hud.soplido.casazo" : casa ? "hud.soplido.lanzar" : "hud.soplido.terremoto");
                int tam = lista ? Segun(30, 34, 24) : Segun(40, 44, 34) + (negado ? (int)(48f * m.soplidoDenegadoT) : 0);
                Sombra(new(r.X, r.Center.Y - 22f, r.Width, 44f), txt, stMedio, casa ? COL_DORADO : Color.White, tam);
                if (casa) Casita(r.Center.X, r.Y);
            }
        }
        AjusteHud.Cerrar(antes);
    }

    /// <summary>A round glass that fills from its middle.</summary>
    static void BotonGas(Rect r, float crece, float carga, Color fondo, Color cargando, Color lista)
    {
        Texture gas = Fabrica.TexturaBlob();
        UiPack.AroMapa(r, carga >= 1f ? 0.9f : 0.5f);
        Gui.Image(Rect.Around(r.Center, r.Width * crece, r.Height * crece), gas, fondo);
        Gui.Image(Rect.Around(r.Center, r.Width * carga, r.Height * carga), gas, carga >= 1f ? lista : cargando);
    }

    /// <summary>The house that the storm carries, above the button that throws it.</summary>
    void Casita(float cx, float arriba)
    {
        float d = Segun(64f, 60f, 48f) * (1f + 0.08f * Calc.Sin(5f * Ahora)), y = arriba - 0.75f * d;
        RectR(new(cx - 0.32f * d, y - 0.1f * d, 0.64f * d, 0.5f * d), new(0.99f, 0.95f, 0.85f), 4f);
        RectR(new(cx - 0.42f * d, y - 0.34f * d, 0.84f * d, 0.28f * d), COL_CORAL, 4f);
        BordeR(new(cx - 0.42f * d, y - 0.34f * d, 0.84f * d, 0.74f * d), COL_DORADO, 2.5f, 5f);
    }

    // ── gust ────────────────────────────────────────────────────────────────
    public void DibujarRafaga(KuvraMain m)
    {
        if (!m.tornado.Alive()) return;
        float resta = m.tornado.rafagaCD, carga = 1f - Calc.Clamp01(resta / Tornado.RAFAGA_ESPERA);
        if (!KuvraMain.EsTactil)
        {
            Rect barra = HabilidadPC(YRafagaPC);
            Matrix4x4 previa = AjusteHud.Abrir("rafaga", barra.Inset(-8f));
            RectRafagaV = AjusteHud.Ajustado("rafaga", barra.Inset(-8f));
            UiPack.HabilidadCartoon(barra, Idioma.T("hud.rafaga.pc"), "SHIFT", carga, UiPack.ICO_VIENTO, EstiloHud.Acento("rafaga", UiPack.Cyan));
            AjusteHud.Cerrar(previa);
            return;
        }
        if (esVertical) return;
        Rect r = AVirtual(ControlTactil.ZonaRafaga(), 0f);
        Matrix4x4 antes = AjusteHud.Abrir("rafaga.tactil", r.Inset(-12f));
        RectRafagaV = AjusteHud.Ajustado("rafaga.tactil", r.Inset(-12f), r);
        BotonGas(r, 1f, carga, new(0.1f, 0.15f, 0.3f, 0.5f), new(0.55f, 0.5f, 0.4f, 0.5f), EstiloHud.Acento("rafaga", new(1f, 0.8f, 0.35f, 0.7f + 0.15f * Calc.Sin(5f * Ahora))));
        Rect rayo = Rect.Around(r.Center, r.Width * 0.5f, r.Height * 0.5f);
        if (carga >= 1f) UiPack.Rayo(rayo, 1f);
        else
        {
            UiPack.RayoTinte(rayo, Color.White.WithAlpha(0.22f));
            Sombra(new(r.X, r.Center.Y - 18f, r.Width, 36f), Segundos(resta), stMedio, Color.White, 34);
        }
        AjusteHud.Cerrar(antes);
    }

    // ── joystick ────────────────────────────────────────────────────────────
    float joyAlpha;
    Vector2 joyBaseCache, joyKnobSuave;  // pixels

    Vector2 CentroMando => esVertical ? new(safeIzq + 270f, altoV - 320f) : new(0.16f * anchoV, 0.7f * altoV);
    float LadoMando => esVertical ? 340f : 0.26f * altoV;

    public void DibujarJoystick()
    {
        float base_ = esVertical ? 290f : 0.22f * altoV, mando = 0.42f * base_;
        Vector2 centro = CentroMando;
        bool tactil = KuvraMain.EsTactil;
        float lado = tactil ? LadoMando : 1.15f * base_;
        RectPadV = Rect.Around(centro, lado, lado);
        if (tactil)
        {
            Rect marco = RectPadV;
            Matrix4x4 antes = AjusteHud.Abrir("pad", marco);
            RectPadV = AjusteHud.Ajustado("pad", marco);
            DibujarDPad(centro.X, centro.Y);
            AjusteHud.Cerrar(antes);
        }
        if (!Gui.Repainting) return;

        bool arrastra = ControlTactil.arrastrando;
        joyAlpha = Calc.MoveTowards(joyAlpha, arrastra ? 1f : 0f, 8f * Clock.Dt);
        if (arrastra) joyBaseCache = ControlTactil.basePx;
        joyKnobSuave += ((arrastra ? ControlTactil.knobPx : joyBaseCache) - joyKnobSuave) * Calc.Follow(25f, Clock.Dt);
        if (joyAlpha <= 0.02f) return;
        Gui.Image(Rect.Around(DePixeles(joyBaseCache), base_, base_), Fabrica.TexturaBlob(), Color.White.WithAlpha(0.18f * joyAlpha));
        Gui.Image(Rect.Around(DePixeles(joyKnobSuave), mando, mando), Fabrica.TexturaBlob(), Color.White.WithAlpha(0.45f * joyAlpha));
    }

    /// <summary>A place on the screen, counted from the bottom left, on the canvas.</summary>
    Vector2 DePixeles(Vector2 p) => new(p.X / escala, (Screen.Height - p.Y) / escala);

    public void DibujarDPad(float cx, float cy)
    {
        if (!Gui.Repainting) return;
        bool arrastra = ControlTactil.arrastrando;
        float d = LadoMando, a = arrastra ? 0.55f : 0.8f;
        Rect r = Rect.Around(new(cx, cy), d, d);
        RectR(r, UiPack.Crema.WithAlpha(0.1f * a), d * 0.5f);
        UiPack.AroMapa(r, a);
        Vector2 mov = arrastra ? ControlTactil.mov : default;
        UiPack.PlacaCrema(Rect.Around(new(cx + 0.17f * d * mov.X, cy - 0.17f * d * mov.Y), 0.34f * d, 0.34f * d), a, 0.17f * d);
    }
}

namespace Kuvra;

// The results: a card that fills up beat by beat, from the points to the stars, and then the way on.
public partial class HudKuvra
{
    // Beats, in seconds since the results opened.
    const float T_TARJETA = 0.6f, T_PUNTOS = 1.4f, T_DUELO = 2.2f, T_RANGO = 3.2f, T_RANGO_REAL = 4.4f, T_ESTRELLAS = 5f,
        T_MONEDAS = 5.9f, T_PROXIMO = 6.5f, T_BOTONES = 2f, T_BOTONES_DERROTA = 1.2f;
    const float CADA_ESTRELLA = 0.45f, CADA_RANGO = 0.3f, RUEDAN = 0.75f;

    public static readonly string[] CLAVE_RANGO_FAKE = ["hud.final.rangofake.1", "hud.final.rangofake.2", "hud.final.rangofake.3", "hud.final.rangofake.4"];

    static readonly Color BORDE_DERROTA = new(0.42f, 0.1f, 0.06f);

    int estrellasSonadas;

    void DibujarFinal(KuvraMain m)
    {
        totalEstrellasCache = -1;
        if (!finalPreparado) PrepararTextosFinal(m);
        if (finDeCampania && m.finFiesta) { DibujarFinDeFiesta(m); return; }

        float t = m.finalT, velo = Calc.Clamp01(t / 0.8f);
        if (t < T_ESTRELLAS) estrellasSonadas = 0;
        RectR(new(0f, -DESDE, anchoV, altoV + DESDE), new(0.03f, 0.03f, 0.1f, 0.5f * velo), 0f);
        Velo(velo);
        if (t > T_TARJETA && !m.derrota && m.objetivoCumplido) FestejarFinal(Calc.Clamp01(t - T_TARJETA));
        if (m.PremioEnPantalla && m.cartasT > ABRE_PREMIO) { DibujarPremio(m); return; }   // covers the results, but for their edges

        bool corta = m.derrota && m.estrellasGanadas == 0 && txtMonedas == null;
        float w = Segun(960f, 1400f, 1240f), h = corta ? Segun(678f, 602f, 578f) : Segun(960f, 891f, 840f);
        var panel = new Rect((anchoV - w) * 0.5f, FilaFinal(0f, 64f, 96f), w, h);
        if (t > T_TARJETA) DibujarTarjetaFinal(m, panel, corta, Calc.Clamp01(2f * (t - T_TARJETA)));
        if (t > T_PUNTOS) DibujarPuntosFinal(m, panel, t);
        if (t > T_DUELO && txtVs != null) LineaFinal("final.duelo", panel, FilaFinal(380f, 400f, 396f), 58f, txtVs, colVs, Segun(34, 40, 34));
        if (t > T_RANGO) DibujarRango(m, panel, t);
        if (t > T_ESTRELLAS)
        {
            if (Campania.modoDevastacion) DibujarMonedasDevastacion(panel);
            else if (!corta) DibujarCosecha(m, panel, t);
        }
        if (finDeCampania && t > T_PROXIMO)
            LineaFinal("final.autor", panel, FilaFinal(898f, 828f, 846f), 44f, Idioma.T("hud.fin.autor"), UiPack.Teal.WithAlpha(0.85f), Segun(26, 28, 22));

        if (m.PremioEnPantalla) { DibujarPremio(m); return; }
        if (m.PremioPendiente) return;   // first the prize, then the way on
        if (cerquisima && t > T_DUELO)
        {
            var fila = new Rect(panel.X + MARGEN_TARJETA, FilaFinal(850f, 800f, 818f), w - 2f * MARGEN_TARJETA, 40f);
            Matrix4x4 antes = AjusteHud.Abrir("final.cerquisima", fila);
            Latiendo(fila, Idioma.T("hud.final.cerquisima"), COL_FIN_MAL, Segun(28, 30, 26), 0.06f, 5f);
            AjusteHud.Cerrar(antes);
        }
        if (t > (m.derrota && !finDeCampania ? T_BOTONES_DERROTA : T_BOTONES)) DibujarBotonesFinal(m, panel);
    }

    /// <summary>Rows hang from the safe top of an upright screen, and stand at fixed heights of a wide one.</summary>
    float FilaFinal(float vertical, float movil, float pc) => esVertical ? safeTop + 120f + vertical : apaisadoMovil ? movil : pc;

    void LineaFinal(string id, Rect panel, float y, float h, string txt, Color col, int tam)
    {
        var r = new Rect(panel.X + MARGEN_TARJETA, y, panel.Width - 2f * MARGEN_TARJETA, h);
        Matrix4x4 antes = AjusteHud.Abrir(id, r);
        TextoPlano(r, txt, stMedio, col, tam);
        AjusteHud.Cerrar(antes);
    }

    /// <summary>A line that swells a little, so many radians a second. The picture swells, not the letter size: that would jump.</summary>
    void Latiendo(Rect r, string txt, Color col, int tam, float cuanto, float ritmo)
    {
        Matrix4x4 antes = Gui.Matrix;
        float k = 1f + cuanto * Calc.Sin(ritmo * Clock.Now);
        Gui.Matrix = Gui.ScaleAbout(r.Center, k, k) * antes;
        TextoPlano(r, txt, stMedio, col, tam);
        Gui.Matrix = antes;
    }

    void ContornoEscalado(Rect r, string txt, Color col, Color borde, int tam, float k)
    {
        Matrix4x4 antes = Gui.Matrix;
        Gui.Matrix = Gui.ScaleAbout(r.Center, k, k) * antes;
        Contorno(r, txt, stGrande, col, borde, tam);
        Gui.Matrix = antes;
    }

    // ── title, points, record ───────────────────────────────────────────────
    void DibujarTarjetaFinal(KuvraMain m, Rect panel, bool corta, float a)
    {
        Matrix4x4 antes = AjusteHud.Abrir("final.tarjeta", new(panel.X - 10f, panel.Y - 34f, panel.Width + 20f, panel.Height + 44f));
        bool logrado = m.victoria || m.objetivoCumplido;
        string titulo = finDeCampania ? txtFinTitulo : Idioma.T(m.derrota ? "hud.final.derrota" : logrado ? "hud.final.nivelcompletado" : "hud.final.sefue");
        int icono = m.derrota ? UiPack.ICO_CALAVERA : finDeCampania ? UiPack.ICO_CORONA : m.objetivoCumplido ? UiPack.ICO_TROFEO : UiPack.ICO_RELOJ;
        float hCab = Segun(100f, 100f, 92f);
        TarjetaPopup(panel, hCab, titulo, icono, Segun(52, 60, 52) - (finDeCampania ? 6 : 0), "final.icono", a, finDeCampania ? UiPack.Amarillo : UiPack.Crema);
        AdornarFinal(m, panel, corta, a);
        AjusteHud.Cerrar(antes);

        float y = FilaFinal(146f, 188f, 200f);   // clear of the capsule below
        if (finDeCampania)
        {
            var r = new Rect(panel.X + MARGEN_TARJETA, y, panel.Width - 2f * MARGEN_TARJETA, 50f);
            antes = AjusteHud.Abrir("final.subtitulo", r);
            Latiendo(r, txtFinEstrellas, COL_FIN_ORO, Segun(34, 40, 32), 0.05f, 4f);
            AjusteHud.Cerrar(antes);
        }
        else if (faltanteFinalTxt != null) LineaFinal("final.subtitulo", panel, y, 46f, faltanteFinalTxt, COL_ROJO, Segun(30, 36, 28));
    }

    void DibujarPuntosFinal(KuvraMain m, Rect panel, float t)
    {
        float w = Segun(760f, 860f, 720f), h = Segun(96f, 96f, 86f);
        var capsula = new Rect((anchoV - w) * 0.5f, FilaFinal(196f, 240f, 256f), w, h);
        Matrix4x4 antes = AjusteHud.Abrir("final.puntos", new(capsula.X - 8f, capsula.Y - 8f, w + 16f, h + 24f));
        UiPack.CapsulaTeal(capsula, 1f);
        float p = UiPack.EaseOutBack((t - T_PUNTOS) / 0.4f);
        ContornoEscalado(new(capsula.X, FilaFinal(202f, 244f, 260f), w, h - 12f), PuntosRodando(m, t), COL_DORADO, COL_DORADO_OSC, Segun(72, 84, 72), 0.6f + 0.4f * p);
        AjusteHud.Cerrar(antes);

        if (m.fueRecord)
        {
            var r = new Rect(panel.X + MARGEN_TARJETA, FilaFinal(306f, 350f, 352f), panel.Width - 2f * MARGEN_TARJETA, 44f);
            antes = AjusteHud.Abrir("final.record", new(r.X, r.Y - 6f, r.Width, 56f));
            Latiendo(r, Idioma.T("hud.final.nuevorecord"), COL_FIN_ORO, Segun(32, 38, 30), 0.08f, 6f);
            AjusteHud.Cerrar(antes);
        }
        else if (txtRecord != null)
        {
            int tam = TamRecord;
            float icono = 1.5f * tam, fila = icono + 8f + txtRecordW, hFila = Segun(54f, 46f, 46f), x = (anchoV - fila) * 0.5f, y = FilaFinal(302f, 346f, 348f);
            antes = AjusteHud.Abrir("final.record", new(x - 8f, y - 6f, fila + 16f, hFila + 12f));
            UiPack.IconoCartoon(new(x, y + (hFila - icono) * 0.5f, icono, icono), UiPack.ICO_ESTRELLA, 1f);
            TextoPlano(new(x + icono + 8f - 0.15f * txtRecordW, y, 1.3f * txtRecordW, hFila), txtRecord, stMedio, UiPack.Teal, tam);
            AjusteHud.Cerrar(antes);
        }
    }

    int rodandoCache = -1;
    string rodandoTxt = "";

    /// <summary>The points run up to their number.</summary>
    string PuntosRodando(KuvraMain m, float t)
    {
        float parte = UiPack.EaseOut((t - T_PUNTOS) / RUEDAN);
        if (parte >= 1f) return txtPuntosFinal;
        int n = Calc.Round(m.puntos * parte);
        if (n != rodandoCache)
        {
            rodandoCache = n;
            rodandoTxt = Idioma.F("hud.final.puntos", ConPuntos(n));
        }
        return rodandoTxt;
    }

    // ── rank ────────────────────────────────────────────────────────────────
    void DibujarRango(KuvraMain m, Rect panel, float t)
    {
        var r = new Rect(panel.X + 60f, FilaFinal(478f, 456f, 480f), panel.Width - 120f, 130f);
        Matrix4x4 antes = AjusteHud.Abrir("final.rango", r);
        if (t < T_RANGO_REAL)   // a drum roll of ranks that it is not
        {
            string falso = Idioma.T(CLAVE_RANGO_FAKE[(int)((t - T_RANGO) / CADA_RANGO) % CLAVE_RANGO_FAKE.Length]);
            TextoPlano(new(r.X, FilaFinal(500f, 478f, 500f), r.Width, 90f), falso, stGrande, UiPack.Teal.WithAlpha(0.45f), Segun(44, 54, 44));
        }
        else
        {
            Color cara = m.seLlevoElObelisco ? Color.FromHsv(0.6f * Clock.Now % 1f, 0.7f, 1f) : m.derrota ? UiPack.Coral : COL_DORADO;
            float k = 1f + 1.5f * MathF.Max(0f, 0.3f - (t - T_RANGO_REAL));
            ContornoEscalado(r, txtRango, cara, m.derrota ? BORDE_DERROTA : COL_DORADO_OSC, Segun(56, 68, 56), k);
        }
        AjusteHud.Cerrar(antes);
    }

    // ── stars, coins, what comes next ───────────────────────────────────────
    void DibujarCosecha(KuvraMain m, Rect panel, float t)
    {
        DibujarEstrellasFinal(m, t);
        if (txtMonedas != null && t > T_MONEDAS)
        {
            float d = Segun(34f, 40f, 34f);
            DibujarMonedasFinal("final.monedas", panel, new(anchoV * 0.5f + Segun(240f, 330f, 280f), FilaFinal(656f, 614f, 644f), d, d), 10f, 340f, Segun(28, 34, 28));
        }
        float yPie = FilaFinal(850f, 800f, 818f);
        if (t > T_PROXIMO && txtProx != null && !m.premioActivo)
            LineaFinal("final.proximo", panel, yPie, 44f, txtProx, UiPack.Teal.WithAlpha(0.8f), Segun(26, 28, 22));
        if (m.premioResuelto) LineaFinal("final.premio_texto", panel, yPie, 44f, m.premioTexto, COL_FIN_ORO, Segun(28, 30, 24));
        if (m.PremioPendiente && !m.PremioEnPantalla)
        {
            float lado = Segun(96f, 92f, 80f);
            var r = new Rect((anchoV - lado) * 0.5f, FilaFinal(840f, 780f, 796f), lado, lado);
            Matrix4x4 antes = AjusteHud.Abrir("final.cofre", r);
            Gui.Matrix = Gui.RotationAbout(new(r.Center.X, r.Bottom), 5f * Calc.Sin(22f * t) * MathF.Max(0f, Calc.Sin(3.5f * t))) * Gui.Matrix;   // something wants out
            UiPack.Cofre(r, false, 1f);
            AjusteHud.Cerrar(antes);
        }
    }

    void DibujarEstrellasFinal(KuvraMain m, float t)
    {
        int n = Math.Min((int)((t - T_ESTRELLAS) / CADA_ESTRELLA), m.estrellasGanadas);
        if (Gui.Repainting && Math.Min(n, 3) > estrellasSonadas)
        {
            estrellasSonadas++;
            AudioKuvra.Ding();
            m.flash = 0.3f;
        }
        float c = Segun(140f, 118f, 98f), sep = 0.16f * c, x = (anchoV - 3f * c - 2f * sep) * 0.5f, y = FilaFinal(616f, 580f, 616f);
        var fila = new Rect(x - 10f, y - 10f, 3f * c + 2f * sep + 20f, c + 20f);
        Matrix4x4 antes = AjusteHud.Abrir("final.estrellas", fila);
        Bandeja(new(fila.X - 10f, y - Segun(6f, 0f, 8f), fila.Width + 20f, c + Segun(12f, 4f, 16f)), 30f, Calc.Clamp01(4f * (t - T_ESTRELLAS)));
        for (int i = 0; i < 3; i++)
        {
            bool llena = i < n;
            float cae = llena ? UiPack.EaseOutBack((t - (T_ESTRELLAS + CADA_ESTRELLA * (i + 1))) / 0.35f) : 1f, lado = c * (1.7f - 0.7f * cae);
            Rect r = Rect.Around(new(x + (c + sep) * i + c * 0.5f, y + c * 0.5f), lado, lado);
            if (llena) Resplandor(r, Calc.Clamp01(cae));
            if (i == 2 && n >= 3) UiPack.EstrellaBrillo(r, 1f);
            else UiPack.Estrella(r, llena, 1f);
        }
        AjusteHud.Cerrar(antes);
    }

    void DibujarMonedasDevastacion(Rect panel)
    {
        if (txtMonedas == null) return;
        float d = Segun(38f, 44f, 38f);
        DibujarMonedasFinal("final.monedas_dev", panel, new(anchoV * 0.5f - Segun(145f, 170f, 145f), FilaFinal(710f, 700f, 730f), d, d), 12f, 420f, Segun(32, 40, 32));
    }

    void DibujarMonedasFinal(string id, Rect panel, Rect moneda, float hueco, float w, int tam)
    {
        float d = moneda.Width, x = moneda.Right + hueco;
        w = MathF.Min(w, panel.Right - 16f - x);   // an upright card ends earlier
        Matrix4x4 antes = AjusteHud.Abrir(id, new(moneda.X - 8f, moneda.Y - 10f, d + w + hueco + 16f, d + 26f));
        if (!esVertical) Bandeja(new(moneda.X - 18f, moneda.Y - 24f, d + hueco + AnchoTexto(txtMonedas!, tam) + 40f, d + 48f), 24f, 1f);
        DibujarMoneda(moneda.X, moneda.Y, d);
        TextoPlano(new(x, moneda.Y - 5f, w, d + 12f), txtMonedas!, stChico, COL_FIN_ORO, tam);
        AjusteHud.Cerrar(antes);
    }

    // ── the way on ──────────────────────────────────────────────────────────
    /// <summary>A text whose ".pc" twin names the key that does the same.</summary>
    static string ConTecla(string clave, string clavePc) => Idioma.T(KuvraMain.EsTactil ? clave : clavePc);

    static bool HaySiguiente(KuvraMain m) => !m.derrota && m.objetivoCumplido && Campania.actual < Campania.CANT_PUEBLOS - 1;

    void DibujarBotonesFinal(KuvraMain m, Rect panel)
    {
        string menu = ConTecla("hud.boton.menu", "hud.boton.menu.pc");
        if (finDeCampania)
        {
            float w = Segun(900f, 700f, 520f), h = Segun(120f, 130f, 96f);
            var r = new Rect((anchoV - w) * 0.5f, esVertical ? altoV - 380f : panel.Bottom - 0.35f * h, w, h);
            if (BotonBrillante("final.menu", r, menu, Segun(44, 44, 32), 3.5f)) m.IrAlMenu();
            return;
        }

        string salir = Campania.modoDevastacion ? menu : ConTecla("hud.boton.elegirpueblo", "hud.boton.elegirpueblo.pc");
        string reintentar = ConTecla("hud.boton.reintentar", "hud.boton.reintentar.pc");
        bool sigue = HaySiguiente(m);
        Rect rSalir, rReintentar, rSiguiente = default;
        if (esVertical)
        {
            float x = (anchoV - 900f) * 0.5f;
            rSiguiente = new(x, altoV - 580f, 900f, 110f);
            rReintentar = new(x, altoV - (sigue ? 450f : 510f), 900f, 110f);
            rSalir = new(x, altoV - (sigue ? 320f : 380f), 900f, 110f);
        }
        else
        {
            float w = sigue ? Segun(0f, 420f, 300f) : Segun(0f, 520f, 380f), h = sigue ? Segun(0f, 112f, 84f) : Segun(0f, 118f, 92f);
            float hueco = sigue ? Segun(0f, 40f, 30f) : Segun(0f, 80f, 60f), y = panel.Bottom - 0.5f * h;
            int n = sigue ? 3 : 2;
            float x = (anchoV - n * w - (n - 1) * hueco) * 0.5f;
            // The way on stands on the right; without one the next try comes first.
            rSalir = new(sigue ? x : x + w + hueco, y, w, h);
            rReintentar = new(sigue ? x + w + hueco : x, y, w, h);
            rSiguiente = new(x + 2f * (w + hueco), y, w, h);
        }

        if (BotonMovible("final.btn_salir", rSalir, salir, sigue ? Segun(36, 36, 24) : Segun(38, 40, 28), UiPack.Tono.Coral)) m.IrAlMenu();
        if (BotonMovible("final.btn_reintentar", rReintentar, reintentar, sigue ? Segun(36, 38, 24) : Segun(38, 42, 28), sigue ? UiPack.Tono.Celeste : UiPack.Tono.Verde)) m.Reintentar();
        if (sigue && BotonBrillante("final.btn_siguiente", rSiguiente, ConTecla("hud.boton.siguiente", "hud.boton.siguiente.pc"), Segun(40, 40, 26), 4f)) m.ElegirPueblo(Campania.actual + 1);
    }

    /// <summary>The one thing to press next.</summary>
    static bool BotonBrillante(string id, Rect r, string txt, int tam, float ritmo)
    {
        Matrix4x4 antes = AjusteHud.Abrir(id, r.Inset(-10f));
        float pulso = 0.3f + 0.2f * Calc.Sin(ritmo * Clock.Now);
        Brillar(r, UiPack.Amarillo, 1.4f * pulso);
        UiPack.HaloBoton(r, pulso, UiPack.Tono.Verde, 7f);
        bool clic = UiPack.Boton(r, txt, tam, UiPack.Tono.Verde);
        AjusteHud.Cerrar(antes);
        return clic;
    }
}

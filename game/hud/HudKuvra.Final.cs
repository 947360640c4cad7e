/*
 * Draws the results as a timeline over m.finalT: each part has a starting time, and DibujarFinal
 * calls those that are due, back to front. It first has the texts prepared, since they decide
 * finDeCampania and which rows exist, and then takes the places from MedirFinal. The party and an
 * opened prize each replace the rest of the drawing, and a pending prize holds back the buttons.
 * SonarEstrellas runs apart from the drawing but shares EstrellasCaidas with it, so sound and
 * picture agree on when a star lands.
 */
namespace Kuvra;

// The results: a card that fills up beat by beat, from the points to the stars, and then the way on.
public partial class HudKuvra
{
    // Beats, in seconds since the results opened.
    const float T_TARJETA = 0.6f, T_PUNTOS = 1.4f, T_DUELO = 2.2f, T_RANGO = 3.2f, T_RANGO_REAL = 4.4f, T_ESTRELLAS = 5f,
        T_MONEDAS = 5.9f, T_PROXIMO = 6.5f, T_BOTONES = 2f, T_BOTONES_DERROTA = 1.2f;
    /// <summary>
    /// These fit between the beats. The points stop rolling at 2.15, just before the duel line at
    /// 2.2, and the third star starts down at 6.35, before the last line at 6.5.
    /// </summary>
    const float CADA_ESTRELLA = 0.45f, CADA_RANGO = 0.3f, RUEDAN = 0.75f;

    /// <summary>
    /// Four entries of CADA_RANGO each fill the 1.2 seconds between T_RANGO and T_RANGO_REAL, so
    /// each shows once. A fifth would not be seen unless those times change too.
    /// </summary>
    public static readonly string[] CLAVE_RANGO_FAKE =
        ["hud.final.rangofake.1", "hud.final.rangofake.2", "hud.final.rangofake.3", "hud.final.rangofake.4"];

    static readonly Color BORDE_DERROTA = new(0.42f, 0.1f, 0.06f);

    /// <summary>
    /// Stars of this visit that have already rung; back to zero while finalT is before the first
    /// star.
    /// </summary>
    int estrellasSonadas;
    TextoHecho rodandoTxt;

    /// <summary>
    /// The cast cuts off the fraction, so the first star counts one full CADA_ESTRELLA after
    /// T_ESTRELLAS. At 5.95 it is 0.95 / 0.45 = 2.1, hence two, if that many were won; before the
    /// beat the clamp gives 0.
    /// </summary>
    static int EstrellasCaidas(KuvraMain m) => Math.Clamp((int)((m.finalT - T_ESTRELLAS) / CADA_ESTRELLA), 0, m.estrellasGanadas);

    /// <summary>Once a frame: a star that has just come down rings and flashes, unless the prize or the party covers it.</summary>
    void SonarEstrellas(KuvraMain m)
    {
        if (m.finalT < T_ESTRELLAS) estrellasSonadas = 0;
        if (Campania.modoDevastacion || m.finFiesta || m.PremioEnPantalla || EstrellasCaidas(m) <= estrellasSonadas) return;
        // One star per call, even if several are due. Stars that came down behind the prize ring
        // one after the other once it has gone.
        estrellasSonadas++;
        AudioKuvra.Ding();
        m.flash = 0.3f;
    }

    void DibujarFinal(KuvraMain m)
    {
        // Must stay ahead of everything else: finDeCampania and txtMonedas, which the branches and
        // MedirFinal read, are set in there. It runs again only after SoltarFinal has reset the
        // guard.
        if (textosFinal.Viejo()) PrepararTextosFinal(m);
        if (finDeCampania && m.finFiesta) { DibujarFinDeFiesta(m); return; }

        float t = m.finalT, velo = Calc.Clamp01(t / 0.8f);
        RectR(ventana.Inset(-DESDE), new(0.03f, 0.03f, 0.1f, 0.5f * velo), 0f);
        Velo(velo);
        if (t > T_TARJETA && !m.derrota && m.objetivoCumplido) FestejarFinal(Calc.Clamp01(t - T_TARJETA));
        // Up to ABRE_PREMIO the results are still drawn and the prize goes on top of them further
        // down; after it, they are skipped.
        if (m.PremioEnPantalla && m.cartasT > ABRE_PREMIO) { DibujarPremio(m); return; }   // covers the results, but for their edges

        LugaresFinal en = MedirFinal(m);
        if (t > T_TARJETA) DibujarTarjetaFinal(m, en, Calc.Clamp01(2f * (t - T_TARJETA)));
        if (t > T_PUNTOS) DibujarPuntosFinal(m, en, t);
        if (t > T_DUELO && txtVs != null) LineaFinal("final.duelo", en.Renglon(Resultado.DueloY, 58f), txtVs, colVs, Resultado.LetraDuelo);
        if (t > T_RANGO) DibujarRango(m, en, t);
        if (t > T_ESTRELLAS)
        {
            // A short card has neither stars nor coins, so there is nothing to gather.
            if (Campania.modoDevastacion) DibujarMonedasDevastacion(en);
            else if (!en.corta) DibujarCosecha(m, en, t);
        }
        if (finDeCampania && t > T_PROXIMO)
            LineaFinal("final.autor", en.Renglon(Resultado.AutorY, 44f), Idioma.T("hud.fin.autor"), UiPack.Teal.WithAlpha(0.85f), Resultado.LetraPie);

        if (m.PremioEnPantalla) { DibujarPremio(m); return; }
        // Returning here keeps the buttons away, so nobody can leave before the prize is settled.
        if (m.PremioPendiente) return;   // first the prize, then the way on
        if (cerquisima && t > T_DUELO)
        {
            Rect fila = en.Renglon(Resultado.PieY, 40f);
            using (AjusteHud.Pieza("final.cerquisima", fila))
                Latiendo(fila, Idioma.T("hud.final.cerquisima"), COL_FIN_MAL, Resultado.LetraCerca, 0.06f, 5f);
        }
        // The buttons do not wait for the beats. After a defeat they come at 1.2, even before the
        // points, so a retry needs no patience.
        if (t > (m.derrota && !finDeCampania ? T_BOTONES_DERROTA : T_BOTONES)) DibujarBotonesFinal(m, en);
    }

    void LineaFinal(string id, Rect r, string txt, Color col, int tam)
    {
        using var pieza = AjusteHud.Pieza(id, r);
        TextoPlano(r, txt, stMedio, col, tam);
    }

    // ── title, points, record ───────────────────────────────────────────────
    void DibujarTarjetaFinal(KuvraMain m, in LugaresFinal en, float a)
    {
        Rect panel = en.panel;
        bool logrado = m.victoria || m.objetivoCumplido;
        // The end of the campaign goes first, then defeat. What remains is split by whether the
        // goal was met or time merely ran out.
        string titulo = finDeCampania ? txtFinTitulo
            : Idioma.T(m.derrota ? "hud.final.derrota" : logrado ? "hud.final.nivelcompletado" : "hud.final.sefue");
        int icono = m.derrota ? UiPack.ICO_CALAVERA : finDeCampania ? UiPack.ICO_CORONA : m.objetivoCumplido ? UiPack.ICO_TROFEO : UiPack.ICO_RELOJ;
        int tam = Resultado.LetraTitulo - (finDeCampania ? 6 : 0);
        // The piece is larger than the panel, by 34 at the top and 10 on the other sides.
        using (AjusteHud.Pieza("final.tarjeta", new(panel.X - 10f, panel.Y - 34f, panel.Width + 20f, panel.Height + 44f)))
        {
            TarjetaPopup(panel, Resultado.Tapa, titulo, icono, tam, "final.icono", a, finDeCampania ? UiPack.Amarillo : UiPack.Crema);
            AdornarFinal(m, en, a);
        }

        // The row under the title has one use at a time: the star total at the campaign's end,
        // otherwise advice or what was lacking, if there is any.
        if (finDeCampania)
        {
            Rect r = en.Renglon(Resultado.SubtituloY, 50f);
            using (AjusteHud.Pieza("final.subtitulo", r)) Latiendo(r, txtFinEstrellas, COL_FIN_ORO, Resultado.LetraFin, 0.05f, 4f);
        }
        else if (faltanteFinalTxt != null)
            LineaFinal("final.subtitulo", en.Renglon(Resultado.SubtituloY, 46f), faltanteFinalTxt, colFaltante, Resultado.LetraFaltante);
    }

    void DibujarPuntosFinal(KuvraMain m, in LugaresFinal en, float t)
    {
        Rect capsula = en.Caja(Resultado.PuntosY, Resultado.PuntosAncho, Resultado.PuntosAlto);
        Rect cifra = en.Caja(Resultado.CifraY, capsula.Width, capsula.Height - 12f);
        // Grows from 0.6 to full size in 0.4 seconds, swinging a little past it on the way.
        float salta = 0.6f + 0.4f * UiPack.EaseOutBack((t - T_PUNTOS) / 0.4f);
        using (AjusteHud.Pieza("final.puntos", new(capsula.X - 8f, capsula.Y - 8f, capsula.Width + 16f, capsula.Height + 24f), capsula))
        {
            UiPack.CapsulaTeal(capsula, 1f);
            ContornoEscalado(cifra, PuntosRodando(m, t), COL_DORADO, COL_DORADO_OSC, Resultado.LetraPuntos, salta);
        }

        // A new record takes the place of the old one's line, so both never show together.
        if (m.fueRecord)
        {
            Rect r = en.Renglon(Resultado.RecordY + 4f, 44f);
            using (AjusteHud.Pieza("final.record", Rect.Around(r.Center, r.Width, 56f), r))
                Latiendo(r, Idioma.T("hud.final.nuevorecord"), COL_FIN_ORO, Resultado.LetraNuevo, 0.08f, 6f);
        }
        else if (txtRecord != null) DibujarRecord(en, txtRecord);
    }

    void DibujarRecord(in LugaresFinal en, string txt)
    {
        int tam = Resultado.LetraRecord;
        float icono = 1.5f * tam, w = AnchoTexto(txt, tam);
        Rect fila = en.Caja(Resultado.RecordY, icono + 8f + w, Resultado.RecordAlto);
        using var pieza = AjusteHud.Pieza("final.record", Rect.Around(fila.Center, fila.Width + 16f, fila.Height + 12f), fila);
        UiPack.IconoCartoon(new(fila.X, fila.Center.Y - 0.5f * icono, icono, icono), UiPack.ICO_ESTRELLA, 1f);
        // The box is 1.3 times the measured width but keeps its middle on the text's own place, so
        // a slight misjudgement does not cut it. With w = 200 and the right edge at 500 it runs
        // from 270 to 530, around 400.
        TextoPlano(fila with { X = fila.Right - 1.15f * w, Width = 1.3f * w }, txt, stMedio, UiPack.Teal, tam);
    }

    /// <summary>The points run up to their number.</summary>
    string PuntosRodando(KuvraMain m, float t)
    {
        float parte = UiPack.EaseOut((t - T_PUNTOS) / RUEDAN);
        // The end takes the whole number itself, because the product is a float and loses units
        // above 16777216: 20000001 would end as 20000000.
        int n = parte >= 1f ? m.puntos : Calc.Round(m.puntos * parte);
        // The text is made anew only when the rounded number has changed.
        if (rodandoTxt.Viejo(n)) rodandoTxt.Txt = Idioma.F("hud.final.puntos", Campania.Miles(n));
        return rodandoTxt.Txt;
    }

    // ── rank ────────────────────────────────────────────────────────────────
    void DibujarRango(KuvraMain m, in LugaresFinal en, float t)
    {
        Rect r = en.Caja(Resultado.RangoY, en.panel.Width - 120f, 130f);
        using var pieza = AjusteHud.Pieza("final.rango", r);
        if (t < T_RANGO_REAL)   // a drum roll of ranks that it is not
        {
            // At t = 3.95 it is 0.75 / 0.3 = 2.5, cut to index 2, the third key. The remainder
            // keeps the index inside the array if the times are changed.
            string falso = Idioma.T(CLAVE_RANGO_FAKE[(int)((t - T_RANGO) / CADA_RANGO) % CLAVE_RANGO_FAKE.Length]);
            TextoPlano(en.Caja(Resultado.RedobleY, r.Width, 90f), falso, stGrande, UiPack.Teal.WithAlpha(0.45f), Resultado.LetraRedoble);
            return;
        }
        // The obelisk outranks a defeat for the face, whose hue goes round once in about 1.7
        // seconds; the border below still follows the defeat.
        Color cara = m.seLlevoElObelisco ? Color.FromHsv(0.6f * Clock.Now % 1f, 0.7f, 1f) : m.derrota ? UiPack.Coral : COL_DORADO;
        // Lands at 1.45 times its size and is down to 1 after 0.3 seconds.
        float k = 1f + 1.5f * MathF.Max(0f, 0.3f - (t - T_RANGO_REAL));
        ContornoEscalado(r, txtRango, cara, m.derrota ? BORDE_DERROTA : COL_DORADO_OSC, Resultado.LetraRango, k);
    }

    // ── stars, coins, what comes next ───────────────────────────────────────
    void DibujarCosecha(KuvraMain m, in LugaresFinal en, float t)
    {
        DibujarEstrellasFinal(en, EstrellasCaidas(m), t);
        if (t > T_MONEDAS)
        {
            Rect moneda = en.Moneda(Resultado.MonedaX, Resultado.MonedaY, Resultado.Moneda);
            DibujarMonedasFinal("final.monedas", en, moneda, hueco: 10f, w: 340f, Resultado.LetraMonedas);
        }
        Rect pie = en.Renglon(Resultado.PieY, 44f);
        // The hint for the next star and the prize's text use the same row, so the hint gives way
        // while a prize is active.
        if (t > T_PROXIMO && txtProx != null && !m.premioActivo)
            LineaFinal("final.proximo", pie, txtProx, UiPack.Teal.WithAlpha(0.8f), Resultado.LetraPie);
        if (m.premioResuelto) LineaFinal("final.premio_texto", pie, m.premioTexto, COL_FIN_ORO, Resultado.LetraPremio);
        if (m.PremioPendiente && !m.PremioEnPantalla) DibujarCofre(en.Caja(Resultado.CofreY, Resultado.Cofre, Resultado.Cofre), t);
    }

    /// <summary>It rattles: something wants out.</summary>
    static void DibujarCofre(Rect r, float t)
    {
        using var pieza = AjusteHud.Pieza("final.cofre", r);
        // The fast swing is multiplied by the positive half of a slow one, so the chest shakes for
        // about 0.9 seconds and rests as long. It turns about the middle of its base, which stays
        // put.
        using var sacudido = Lienzo.Con(Gui.RotationAbout(new(r.Center.X, r.Bottom), 5f * Calc.Sin(22f * t) * MathF.Max(0f, Calc.Sin(3.5f * t))));
        UiPack.Cofre(r, abierto: false, 1f);
    }

    static void DibujarEstrellasFinal(in LugaresFinal en, int caidas, float t)
    {
        float c = Resultado.Estrella, paso = 1.16f * c;
        // Three stars with their centres 1.16 widths apart: on the desktop 98 + 2 * 113.68, about
        // 325.
        Rect fila = en.Caja(Resultado.EstrellasY, c + 2f * paso, c);
        Rect bandeja = Rect.Between(new(fila.X - 20f, fila.Y - Resultado.BandejaArriba), new(fila.Right + 20f, fila.Bottom + Resultado.BandejaAbajo));
        using var pieza = AjusteHud.Pieza("final.estrellas", fila.Inset(-10f));
        Bandeja(bandeja, 30f, Calc.Clamp01(4f * (t - T_ESTRELLAS)));
        for (int i = 0; i < 3; i++)
        {
            bool llena = i < caidas;
            // Each star starts down at the very moment EstrellasCaidas first counts it, the second
            // at 5.9. It shrinks from 1.7 times its size to 1; one not won stays at 1 from the
            // start.
            float cae = llena ? UiPack.EaseOutBack((t - (T_ESTRELLAS + CADA_ESTRELLA * (i + 1))) / 0.35f) : 1f, lado = c * (1.7f - 0.7f * cae);
            Rect r = Rect.Around(fila.Center, lado, lado).Moved((i - 1) * paso, 0f);
            if (llena) Resplandor(r, Calc.Clamp01(cae));
            if (i == 2 && llena) UiPack.EstrellaBrillo(r, 1f);
            else UiPack.Estrella(r, llena, 1f);
        }
    }

    void DibujarMonedasDevastacion(in LugaresFinal en)
    {
        Rect moneda = en.Moneda(Resultado.MonedaGiraX, Resultado.MonedaGiraY, Resultado.MonedaGira);
        DibujarMonedasFinal("final.monedas_dev", en, moneda, hueco: 12f, w: 420f, Resultado.LetraGira);
    }

    void DibujarMonedasFinal(string id, in LugaresFinal en, Rect moneda, float hueco, float w, int tam)
    {
        // Null when the round brought less than one coin; then neither coin nor tray is drawn.
        if (txtMonedas == null) return;
        float d = moneda.Width, x = moneda.Right + hueco;
        // With the stars the coins start right of the middle, so upright 480 - 16 - 284 leaves 180
        // of the 340 asked for. On the tour they start left of it and keep their 420.
        w = MathF.Min(w, en.panel.Right - 16f - x);   // an upright card ends earlier
        using var pieza = AjusteHud.Pieza(id, new(moneda.X - 8f, moneda.Y - 10f, d + w + hueco + 16f, d + 26f));
        // The tray follows the measured text, not w, so it fits a short number as closely as a
        // long one.
        if (!esVertical) Bandeja(new(moneda.X - 18f, moneda.Y - 24f, d + hueco + AnchoTexto(txtMonedas, tam) + 40f, d + 48f), 24f, 1f);
        DibujarMoneda(moneda.X, moneda.Y, d);
        TextoPlano(new(x, moneda.Y - 5f, w, d + 12f), txtMonedas, stChico, COL_FIN_ORO, tam);
    }

    // ── the way on ──────────────────────────────────────────────────────────
    void DibujarBotonesFinal(KuvraMain m, in LugaresFinal en)
    {
        string menu = ConTecla("hud.boton.menu", "hud.boton.menu.pc");
        if (finDeCampania)
        {
            if (BotonBrillante("final.menu", en.salir, menu, en.botones.LetraSalir, 3.5f)) m.IrAlMenu();
            return;
        }

        // MedirFinal gives this button a place only if the goal was met and another town follows,
        // so the rectangle itself carries the answer.
        bool sigue = !en.seguir.IsEmpty;
        string salir = Campania.modoDevastacion ? menu : ConTecla("hud.boton.elegirpueblo", "hud.boton.elegirpueblo.pc");
        string otraVez = ConTecla("hud.boton.reintentar", "hud.boton.reintentar.pc");
        string seguir = ConTecla("hud.boton.siguiente", "hud.boton.siguiente.pc");
        if (BotonMovible("final.btn_salir", en.salir, salir, en.botones.LetraSalir, UiPack.Tono.Coral)) m.IrAlMenu();
        // Green marks the suggested step: trying again gets it only when there is no next town.
        if (BotonMovible("final.btn_reintentar", en.otraVez, otraVez, en.botones.LetraOtraVez, sigue ? UiPack.Tono.Celeste : UiPack.Tono.Verde))
            m.Reintentar();
        // The index stays in range, since a place for this button requires that the current town
        // is not the last.
        if (sigue && BotonBrillante("final.btn_siguiente", en.seguir, seguir, en.botones.LetraSeguir, 4f)) m.ElegirPueblo(Campania.actual + 1);
    }

    /// <summary>The one thing to press next.</summary>
    static bool BotonBrillante(string id, Rect r, string txt, int tam, float ritmo)
    {
        using var pieza = AjusteHud.Pieza(id, r.Inset(-10f));
        // Swings between 0.1 and 0.5, and ritmo sets the pace: 4 gives a beat of about 1.6
        // seconds.
        float pulso = 0.3f + 0.2f * Calc.Sin(ritmo * Clock.Now);
        Brillar(r, UiPack.Amarillo, 1.4f * pulso);
        UiPack.HaloBoton(r, pulso, UiPack.Tono.Verde, 7f);
        return UiPack.Boton(r, txt, tam, UiPack.Tono.Verde);
    }
}

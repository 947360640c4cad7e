/*
 * Settles a match and runs its results. IniciarVictoria only halts the storm and sets the
 * victoriaT countdown, leaving the match state alone; Finalizar and Derrotar are what enter the
 * results, both through IrAResultados. Both then call EvaluarCampania, which turns the match into
 * stars, coins and records and may change objetivoCumplido, so Finalizar decides on the closing
 * party only after it. From then on UpdateFinal advances finalT, by which the party and the keys
 * are timed.
 */
namespace Kuvra;

// How a match ends: victory, defeat, stars, coins, records, rank.
public partial class KuvraMain
{
    const float FIESTA_VICTORIA = 2.4f;       // seconds of fireworks before the results
    const float DISIPAR = 1.2f;               // seconds in which the storm fades away
    const float TECLAS_DESDE = 1.2f;          // seconds of results before a key counts
    const float SALIR_GANANDO_DESDE = 2f;     // and before one that leaves or retries a match that was not lost

    static readonly string[] FRASES_DERROTA = ["main.derrota.0", "main.derrota.1", "main.derrota.2", "main.derrota.3", "main.derrota.4"];

    // Share of the town's full score, and the rank below it.
    static readonly (float hasta, string clave)[] RANGOS =
    [
        (0.35f,                  "main.rango.brisa"),
        (0.70f,                  "main.rango.viento"),
        (1.05f,                  "main.rango.vendaval"),
        (1.50f,                  "main.rango.tornado"),
        (float.PositiveInfinity, "main.rango.legendario"),
    ];

    /// <summary>
    /// Leaves out the bang, slow motion and confetti of a victory; the countdown and the closing
    /// sound stay.
    /// </summary>
    public bool victoriaSinFiesta;
    public float victoriaT;
    public float finalT;                      // since the results began
    /// <summary>
    /// -1 until Rango draws a phrase; the draw is kept, so repeated calls return the same one.
    /// </summary>
    public int fraseDerrotaIdx = -1;
    public int estrellasGanadas;
    public bool fueRecord, fueRecordPueblos;
    public bool finFiesta;

    /// <summary>
    /// True as well when no rival is alive. A tie does not count as beating him.
    /// </summary>
    public bool LeGanoAlPampero => !rival.Alive() || rival.puntos < puntos;

    /// <summary>The clock ran out, the fireworks are over, or somebody else was first.</summary>
    public void Finalizar()
    {
        AnotarFin($"FIN-NORMAL juegoT={juegoT:F1} tiempo={tiempoRestante:F1} puntos={puntos} nivel={nivel}");
        IrAResultados();

        if (!objetivoCumplido && !Campania.modoDevastacion) AnotarDerrota();
        // Loot that nobody took by the end is marked as left behind. This has to come before
        // EvaluarCampania, which stores the state.
        if (botinEstadoRonda == EstadoBotin.Ninguno && objetivoCumplido && GeneradorPueblo.BotinActual.Alive())
            botinEstadoRonda = EstadoBotin.Quedo;
        disputaActiva = false;
        if (!derrota) PamperoAcosador.Retirar(this);
        EvaluarCampania();

        finFiesta = Campania.EsElUltimo && objetivoCumplido && seLlevoElObelisco && !derrota && !Campania.modoDevastacion;
        // The party needs the storm at full size, as its camera circles it and it keeps
        // celebrating, so the storm fades only when there is no party.
        if (finFiesta) IniciarFinDeFiesta(); else Run(DisiparTornado());

        AudioKuvra.Final();
        AudioKuvra.NivelViento(1, ancestral: false);
        AudioKuvra.MusicaResultados();
    }

    public void Derrotar()
    {
        // A second fatal hit, or one after victory has begun, must not count another defeat or
        // settle the match twice.
        if (estado == Estado.Final || victoria) return;
        if (disputaActiva) { fuerza = 1f; return; }   // the goal is met: only the loot is still open

        AnotarFin($"DERROTA juegoT={juegoT:F1} drenTotal={drenTotal:F1} sondas={sondasRecibidas}"
            + $" maxDt={maxDt:F3} puntos={puntos} tiempo={tiempoRestante:F1} nivel={nivel}");
        // Set before EvaluarCampania, which reads it to drop a goal met earlier and to withhold
        // the prize.
        derrota = true;
        AnotarDerrota();
        Vibrar();
        IrAResultados();
        EvaluarCampania();
        Run(DisiparTornado());
        AudioKuvra.Trueno(0.6f);
        AudioKuvra.NivelViento(1, ancestral: false);
    }

    void IrAResultados()
    {
        // The key delays and the party's beats are measured from this zero.
        finalT = 0f;
        estado = Estado.Final;
        pausado = false;   // asked for in the frame of a fatal hit; the results have no way to end it
        tornado.activo = false;
    }

    public void IniciarVictoria()
    {
        if (victoria) return;
        if (botinEstadoRonda == EstadoBotin.Ninguno) Anunciar(Idioma.T("main.victoria"), FIESTA_VICTORIA, prioritario: true);
        // From here Derrotar returns at once and Intocable holds, so the fireworks can't turn into
        // a defeat.
        victoria = true;
        derrotasSeguidas = 0;
        disputaActiva = false;
        victoriaT = FIESTA_VICTORIA;
        tornado.activo = false;
        if (!victoriaSinFiesta)
        {
            Estruendo(1f, 0.8f, 10f);
            HitStopPublico(0.28f);
            tornado.Festejar(120);
            Vibrar();
        }
        AudioKuvra.Final();
        if (!victoriaSinFiesta)
        {
            Explotar(SobreTornado(3f), new(1f, 0.9f, 0.4f), 80);
            VfxKuvra.Soltar("Confetti_blast_multicolor", SobreTornado(4f), 1.5f * tornado.escalaActual, 4f);
        }
    }

    /// <summary>A victory after so many seconds, unless the match has ended otherwise by then.</summary>
    IEnumerator<Wait> VictoriaEn(float seg)
    {
        yield return Wait.Seconds(seg);
        if (estado == Estado.Juego && !victoria && !derrota) IniciarVictoria();
    }

    IEnumerator<Wait> DisiparTornado()
    {
        // Each frame scales this starting size, not the current one, so the shrinking is linear:
        // halfway, at 0.6 seconds, the factor is 0.5. The floor of 0.01 keeps the scale from
        // reaching zero before the node is switched off.
        Vector3 escala = tornado.Node.LocalScale;
        for (float t = 0f; t < DISIPAR;)
        {
            t += Clock.Dt;
            tornado.Node.LocalScale = MathF.Max(1f - Calc.Clamp01(t / DISIPAR), 0.01f) * escala;
            yield return Wait.Frame;
        }
        Explotar(Aca + 2f * Vector3.UnitY, Color.White, 80);
        tornado.Node.Active = false;
        if (rival.Alive()) rival.Node.Active = false;
        // Backwards, so that an entry leaving the list when its node is switched off would not
        // make the loop skip another.
        for (int i = PamperoNegro.Vivos.Count - 1; i >= 0; i--)
            if (PamperoNegro.Vivos[i].Alive()) PamperoNegro.Vivos[i].Node.Active = false;
    }

    // ── results ─────────────────────────────────────────────────────────────
    void UpdateFinal(float dt)
    {
        finalT += dt;
        if (finFiesta) ActualizarFinDeFiesta();
        // A pending prize holds back the keys, but finalT has already advanced, so their delays
        // run down meanwhile.
        if (PremioPendiente) { PasoPremio(dt); return; }

        Descontar(ref evaporandoT, dt);
        bool puedeSalir = finalT > (derrota ? TECLAS_DESDE : SALIR_GANANDO_DESDE);
        // After a won match N works from 1.2 seconds, while R and M wait until 2; after a defeat R
        // and M work from 1.2 and N stays closed. The tour never opens N, because EvaluarCampania
        // clears the goal there.
        bool puedeSeguir = finalT > TECLAS_DESDE && !derrota && objetivoCumplido && !Campania.EsElUltimo;
        if (puedeSalir && Input.WentDown(Key.R)) Reintentar();
        else if (puedeSalir && Input.WentDown(Key.M)) IrAlMenu();
        else if (puedeSeguir && Input.WentDown(Key.N)) ElegirPueblo(Campania.actual + 1);
    }

    // ── settling with the campaign ──────────────────────────────────────────
    void EvaluarCampania()
    {
        if (Campania.modoDevastacion)
        {
            objetivoCumplido = false;
            estrellasGanadas = 0;
            GuardarRecordsDeGira();
            Log.Info($"[KUVRA] DEVASTACION: {puntos} pts, oleada {oleada}, nivel {nivel}, pueblos arrasados {pueblosArrasados}");
            return;
        }

        // A goal met during play survives only without a defeat; one that Campania confirms now
        // counts either way.
        objetivoCumplido = Campania.ObjetivoCumplido(this) || (objetivoCumplido && !derrota);
        if (objetivoCumplido)
        {
            derrotasSeguidas = 0;
            derrotasPuebloIdx = -1;
        }

        // The old stars are read before GuardarEstrellas, since only the gain is paid: going from
        // one star to three pays for two, and from three to two pays nothing.
        int pueblo = Campania.actual, antes = Campania.Estrellas(pueblo);
        estrellasGanadas = Campania.EvaluarEstrellas(this);
        int monedas = Math.Max(0, estrellasGanadas - antes) * Skins.MONEDAS_POR_ESTRELLA;
        monedasRonda += monedas;
        if (monedas > 0) Skins.GanarMonedas(monedas);
        Campania.GuardarEstrellas(pueblo, estrellasGanadas);

        // Stored without saving. When no loot coins are paid, loot that went to the rival is saved
        // explicitly below.
        Campania.GuardarBotin(pueblo, botinEstadoRonda, save: false);
        if (monedasBotinRonda > 0) Skins.GanarMonedas(monedasBotinRonda);
        else if (botinEstadoRonda == EstadoBotin.DelRival) Prefs.Save();

        fueRecord = Campania.GuardarRecord(pueblo, puntos);
        Log.Info($"[KUVRA] Pueblo {Campania.Actual.nombre}: {estrellasGanadas} estrellas");
        if (estrellasGanadas == 3 && !derrota) AbrirPremio();
    }

    /// <summary>The score that counts as a full one in this town.</summary>
    public int BaseDeRango()
    {
        if (Campania.modoDevastacion) return 4800;
        ConfigPueblo c = Campania.Actual;
        bool enPuntos = c.objetivo is TipoObjetivo.Puntos or TipoObjetivo.GanarPampero;   // others count something else
        // A points goal from 1 to 99999 is the base itself, raised to at least 300; other values
        // fall through to the star thresholds.
        if (enPuntos && c.objetivoValor is > 0 and <= 99999) return Math.Max(c.objetivoValor, 300);
        // Three-star points first, then two-star points, then a figure by town index: 500 at index
        // 0, 3500 at 10, and 9000 from 29 on.
        int meta = c.e3Puntos > 0 ? c.e3Puntos : c.e2Puntos > 0 ? c.e2Puntos : Math.Min(300 * Campania.actual + 500, 9000);
        return Math.Max(meta, 300);
    }

    public string Rango()
    {
        if (derrota)
        {
            if (fraseDerrotaIdx < 0) fraseDerrotaIdx = Rng.Range(0, FRASES_DERROTA.Length);
            return Idioma.T(FRASES_DERROTA[fraseDerrotaIdx]);
        }
        // Taking the obelisk outranks the score, though not a defeat.
        if (seLlevoElObelisco) return Idioma.T("main.rango.ancestral");
        // The cast avoids integer division, and BaseDeRango returns at least 300, so the divisor
        // is never zero.
        float parte = puntos / (float)BaseDeRango();
        // Finds the first limit above the share. A share equal to a limit moves on: 700 of 2000 is
        // 0.35 and gives viento. The infinite last limit ends the loop.
        int i = 0;
        while (parte >= RANGOS[i].hasta) i++;
        return Idioma.T(RANGOS[i].clave);
    }
}

namespace Kuvra;

// Everything that the results and the last party say, written once a visit. What is none has no row.
public partial class HudKuvra
{
    const string GUION_AUTOR = "  -  ";   // between the words of the dedication and its signature
    const int MUCHAS_SONDAS = 3;          // hits that take about half the strength

    static readonly Color VS_RECUPERADO = new(0.85f, 0.42f, 0.08f), VS_ROBADO = new(0.36f, 0.34f, 0.42f), VS_QUEDO = new(0.42f, 0.4f, 0.46f);

    TextoHecho textosFinal;               // guards all of them
    bool finDeCampania, cerquisima;
    string txtRango = "", txtFinTitulo = "", txtFinEstrellas = "", finDedFrase = "";
    string? txtMonedas, txtRecord, txtVs, txtProx, faltanteFinalTxt, finDedAutor;
    Color colVs, colFaltante;
    readonly string?[] finLineas = new string?[4];

    /// <summary>Runs in every pass outside the results, so that they are prepared afresh when they come.</summary>
    void SoltarFinal() => textosFinal = default;

    void PrepararTextosFinal(KuvraMain m)
    {
        txtMonedas = m.monedasRonda >= 1 ? Idioma.F("hud.final.monedas", m.monedasRonda) : null;
        finDeCampania = !Campania.modoDevastacion && !m.derrota && m.objetivoCumplido && Campania.actual >= Campania.CANT_PUEBLOS - 1;
        if (finDeCampania) PrepararTextosFiesta(m);
        txtRango = "★ " + m.Rango() + " ★";

        int record = Campania.modoDevastacion ? Campania.RecordDevastacion() : Campania.Record(Campania.actual);
        // The screen draws a star of its own before it.
        txtRecord = record >= 1 ? Idioma.F("hud.final.record", Campania.Miles(record)).TrimStart('★', ' ') : null;

        txtVs = txtProx = null;
        cerquisima = false;
        bool sinFuerza = m.derrota && m.motivoDerrota.Length == 0;
        (faltanteFinalTxt, colFaltante) = sinFuerza ? (Consejo(m), UiPack.Teal) : (null, COL_ROJO);
        if (Campania.modoDevastacion)
        {
            txtVs = LineaArrasados(m);
            colVs = COL_FIN_OK;
            return;
        }
        PrepararDuelo(m);
        ConfigPueblo c = Campania.Actual;
        txtProx = m.estrellasGanadas switch { 2 => "★★★ " + c.estrella3Texto, 1 => "★★ " + c.estrella2Texto, _ => null };
        // The call about the one bite too many goes under in the results: they say it themselves.
        if (m.derrota && !sinFuerza) faltanteFinalTxt = Idioma.F("main.prohibido.derrota", (c.prohibidoTexto ?? "").ToUpperInvariant());
        if (m.objetivoCumplido || m.derrota) return;
        if (TextoFaltante(m) is not { Length: > 0 } falto) return;
        faltanteFinalTxt = falto;
        cerquisima = m.FraccionObjetivo() >= 0.8f;
    }

    /// <summary>What would have kept the strength up.</summary>
    static string Consejo(KuvraMain m)
    {
        if (m.boss.Alive()) return Idioma.T("hud.final.tip.casazo");
        // Where one has to survive it may have been houses, and no quake sends those back.
        bool porSondas = m.sondasTotales >= MUCHAS_SONDAS && Campania.Actual.objetivo != TipoObjetivo.Sobrevivir;
        return porSondas ? ConTecla("hud.final.tip.sondas", "hud.final.tip.sondas.pc") : Idioma.T("hud.final.tip.comer");
    }

    /// <summary>What a match lacked for its goal when the time ran out; empty where that says nothing.</summary>
    public string TextoFaltante(KuvraMain m) => Campania.Actual.meta.FaltoAlFinal(m);

    static string LineaArrasados(KuvraMain m)
    {
        int n = m.pueblosArrasados, maximo = Campania.RecordPueblos();
        string cola = m.fueRecordPueblos && n > 0 ? Idioma.T("hud.final.cola.record") : maximo < 1 ? "" : Idioma.F("hud.final.cola.maximo", maximo);
        if (n < 1) return Idioma.F("hud.final.arrasaste.ninguno", cola);
        return Idioma.F(n == 1 ? "hud.final.arrasaste.singular" : "hud.final.arrasaste.plural", n, cola);
    }

    // ── who won, and who has the loot ───────────────────────────────────────
    void PrepararDuelo(KuvraMain m)
    {
        EstadoBotin botin = m.botinEstadoRonda;
        colVs = m.LeGanoAlPampero ? COL_FIN_OK : COL_FIN_MAL;
        string nuestros = Campania.Miles(m.puntos), suyos = m.rival.Alive() ? Campania.Miles(m.rival.puntos) : "";

        if (m.rival.Alive() && Campania.Actual.objetivo == TipoObjetivo.GanarPampero)
        {
            txtVs = m.LeGanoAlPampero ? Idioma.F("hud.final.leganaste", nuestros, suyos) : Idioma.F("hud.final.tegano", suyos, nuestros);
            if (botin == EstadoBotin.Nuestro) txtVs += Idioma.T("hud.final.sufijo.botintuyo");
            else if (botin == EstadoBotin.DelRival) txtVs += Idioma.T("hud.final.sufijo.botinpampero");
        }
        else if (botin != EstadoBotin.Ninguno)
        {
            (txtVs, colVs) = botin switch
            {
                EstadoBotin.Nuestro when m.botinRecuperadoRonda => (Idioma.T("hud.final.botin.recuperado"), VS_RECUPERADO),
                EstadoBotin.Nuestro => (Idioma.F("hud.final.botin.tuyo", m.monedasBotinRonda), COL_FIN_ORO),
                EstadoBotin.DelRival => (Idioma.T("hud.final.botin.pampero"), VS_ROBADO),
                _ => (Idioma.T("hud.final.botin.quedo"), VS_QUEDO),
            };
        }
        else if (m.rival.Alive())
            txtVs = m.LeGanoAlPampero ? Idioma.F("hud.final.leganaste.pampero", nuestros, suyos) : Idioma.F("hud.final.tegano", suyos, nuestros);
    }

    // ── the end of the campaign ─────────────────────────────────────────────
    void PrepararTextosFiesta(KuvraMain m)
    {
        int pueblos = Campania.CANT_PUEBLOS, estrellas = Campania.EstrellasTotales();
        txtFinTitulo = Idioma.F("hud.fin.titulo", pueblos);
        txtFinEstrellas = Idioma.F("hud.fin.estrellas", estrellas, 3 * pueblos);
        finLineas[0] = Idioma.F("hud.fin.linea.pueblos", pueblos);
        string linea = Idioma.F("hud.fin.linea.estrellas", estrellas, 3 * pueblos);
        finLineas[1] = linea.Length > 1 && linea[0] == '★' ? linea[1..].Trim() : linea;
        finLineas[2] = txtMonedas;
        finLineas[3] = Idioma.F("hud.fin.linea.comiste", m.totalTragados);

        string dedicatoria = Idioma.T("hud.fin.autor");
        int guion = dedicatoria.LastIndexOf(GUION_AUTOR, StringComparison.Ordinal);
        finDedFrase = guion > 0 ? dedicatoria[..guion].Trim() : dedicatoria;
        finDedAutor = guion > 0 ? "-  " + dedicatoria[(guion + GUION_AUTOR.Length)..].Trim() : null;
    }
}

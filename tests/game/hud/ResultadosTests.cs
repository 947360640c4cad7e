/*
 * Brings matches to many different ends and compares the texts on the results screen with what
 * should, and should not, be said. FINALES pairs a name with a town, an action that ends the match
 * and the expected phrases; the small helpers above it write scores, loot or records straight into
 * the game. The test builds the match, runs the action and hands over to Leer, which steps the
 * game to its final state and returns the texts as lines. A second test uses the same reader for
 * the stars and their coins.
 */
using Xunit;

namespace Kuvra.Tests;

/// <summary>What the results say about a match, read from the screen.</summary>
public class ResultadosTests
{
    /// <summary>
    /// Merely empties the clock; the match ends when Leer steps the game afterwards, so more fields
    /// can still be set in between.
    /// </summary>
    static void SeAcaba(KuvraMain m) => m.tiempoRestante = 0f;

    static void Gana(KuvraMain m, EstadoBotin botin = EstadoBotin.Ninguno)
    {
        (m.objetivoCumplido, m.botinEstadoRonda) = (true, botin);
        SeAcaba(m);
    }

    /// <summary>
    /// The rival must be spawned before its points can be written. Nothing here stops the clock: in
    /// "race lost" the score itself has to end the match.
    /// </summary>
    static void Carrera(KuvraMain m, int nuestros, int suyos)
    {
        m.SpawnearRival();
        (m.puntos, m.rival!.puntos) = (nuestros, suyos);
    }

    /// <summary>
    /// The old record is saved before Derrotar, so the result is measured against it: 5 towns over
    /// a record of 4 read RECORD!, 1 town reads MAX 4.
    /// </summary>
    static void Gira(KuvraMain m, int arrasados, int record)
    {
        Campania.GuardarRecordPueblos(record);
        m.pueblosArrasados = arrasados;
        m.Derrotar();
    }

    /// <summary>Town (0 is the tour), how its match ends, and what is said then. What begins with "not " must be nowhere.</summary>
    static readonly Dictionary<string, (int pueblo, Action<KuvraMain> fin, string[] dice)> FINALES = new()
    {
        ["far from the points"] = (6, m => { m.puntos = 600; SeAcaba(m); },
            ["1320 PTS SHORT", "THIN LITTLE BREEZE", "not SO CLOSE", "not COINS", "not LOOT"]),
        ["near the points"] = (6, m => { m.puntos = 1600; SeAcaba(m); },
            ["320 PTS SHORT", "HAIRDO-WRECKING GALE", "SO CLOSE IT HURTS!"]),
        ["defeat near the points"] = (6, m => { Campania.GuardarRecord(5, 12345); m.puntos = 1600; m.Derrotar(); },
            ["BLOWN AWAY!", "Every bite helps", "RECORD 12.345", "not SHORT", "not SO CLOSE", "not GALE"]),
        ["shot down"] = (6, m => { m.sondasTotales = 5; m.Derrotar(); },
            ["Send probes back with QUAKE [SPACE]."]),
        ["no match for a boss"] = (10, m => { PamperoNegro.InvocarMini(m, 0); m.Derrotar(); },
            ["Houses are food. They are also ammo."]),
        ["one forbidden bite too many"] = (11, m => { m.motivoDerrota = "silos"; m.Derrotar(); },
            ["NOOO!", "not bite"]),
        ["too few vehicles"] = (5, m => { m.vehiculosTragados = 4; SeAcaba(m); },
            ["VEHICLES MISSING: 7"]),
        ["half a list"] = (11, m => { (m.tragadosPorTipo["Auto"], m.tragadosPorTipo["Tendedero"], m.tragadosPorTipo["Vecino"]) = (3, 2, 1); SeAcaba(m); },
            ["MISSING: 2 buses, 1 car and 4 neighbors"]),
        ["race won with the loot"] = (9, m => { Carrera(m, 3600, 1200); Gana(m, EstadoBotin.Nuestro); },
            ["You won 3.600 to 1.200 · LOOT YOURS", "LEVEL COMPLETE!"]),
        ["race lost"] = (9, m => Carrera(m, 1200, 3600),
            ["The PAMPERO beat you 3.600 to 1.200", "2350 PTS SHORT"]),
        ["ahead of a rival"] = (6, m => { Carrera(m, 3000, 900); Gana(m); },
            ["You beat the PAMPERO 3.000 to 900", "LEGENDARY KUVRA"]),
        ["loot taken"] = (6, m => { Carrera(m, 2100, 900); m.monedasBotinRonda = 30; Gana(m, EstadoBotin.Nuestro); },
            ["LOOT: YOURS! +30", "FULL-BLOWN TORNADO", "not You beat"]),
        ["loot won back"] = (6, m => { m.botinRecuperadoRonda = true; Gana(m, EstadoBotin.Nuestro); },
            ["LOOT: WON BACK!"]),
        ["loot lost"] = (6, m => Gana(m, EstadoBotin.DelRival),
            ["LOOT: THE PAMPERO TOOK IT"]),
        ["loot left"] = (6, m => Gana(m, EstadoBotin.Quedo),
            ["LOOT: LEFT BEHIND IN TOWN"]),
        ["tour without a town"] = (0, m => Gira(m, arrasados: 0, record: 0),
            ["YOU DIDN'T WRECK A SINGLE TOWN", "not RECORD!", "not MAX"]),
        ["tour below the record"] = (0, m => Gira(m, arrasados: 1, record: 4),
            ["YOU WRECKED 1 TOWN   (MAX 4)", "Every bite helps"]),
        ["tour over the record"] = (0, m => Gira(m, arrasados: 5, record: 4),
            ["YOU WRECKED 5 TOWNS   RECORD!"]),
    };

    /// <summary>
    /// Cases travel by name and the test fetches the action from FINALES. The figures there hang on
    /// the town settings: in town 6, 600 + 1320 and 1600 + 320 both give a goal of 1920 points; in
    /// town 9, 1200 + 2350 gives 3550, which the winning 3600 passes.
    /// </summary>
    public static TheoryData<string> Finales => [.. FINALES.Keys];

    /// <summary>Lets the results tell all they have, and reads them.</summary>
    static string Leer(PartidaDePrueba partida)
    {
        KuvraMain m = partida.Juego;
        // The expected phrases are English, so the language is set after the match is built and
        // before the results are told.
        Idioma.Cambiar((int)Idioma.Lang.EN);
        partida.AvanzarHasta(() => m.estado == KuvraMain.Estado.Final, 1f);
        m.RechazarPremio();
        partida.Avanzar(8f);
        // A text drawn more than once becomes one line. The line breaks keep a phrase from
        // matching across two neighbouring texts, and let the star test split them again.
        return string.Join('\n', PantallaDePrueba.Leer().Select(t => t.Text).Distinct());
    }

    [Theory, MemberData(nameof(Finales))]
    public void The_results_tell_how_it_ended(string final)
    {
        var (pueblo, fin, dice) = FINALES[final];
        // Town 0 stands for the tour, which is started from town 1 with devastacion on.
        var partida = new PartidaDePrueba(pueblo: Math.Max(pueblo, 1), devastacion: pueblo == 0);
        fin(partida.Juego);
        string pantalla = Leer(partida);
        foreach (string texto in dice)
        {
            bool falta = texto.StartsWith("not ");
            // The two sides must differ: "not LOOT" passes when LOOT is absent, "SO CLOSE" when it
            // is present. Case counts, so "not bite" concerns the small letters alone.
            Assert.True(falta != pantalla.Contains(falta ? texto[4..] : texto), $"{texto}, but the screen says:\n{pantalla}");
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void The_results_tell_what_the_next_star_asks_for(int estrellas)
    {
        var partida = new PartidaDePrueba(pueblo: 7);
        ConfigPueblo c = Campania.Actual;
        // Two stars are tried with exactly e2Puntos, so reaching the limit has to be enough; the
        // single star is expected even at 0 points.
        partida.Juego.puntos = estrellas == 2 ? c.e2Puntos : 0;
        SeAcaba(partida.Juego);
        string[] lineas = Leer(partida).Split('\n');
        Assert.Contains(estrellas == 2 ? "★★★ " + c.estrella3Texto : "★★ " + c.estrella2Texto, lineas);
        Assert.Contains($"+{10 * estrellas} COINS", lineas);
        // The whole purse equals this one payment, so it has to be empty when the match starts.
        Assert.Equal(10 * estrellas, Skins.Monedas());
    }
}

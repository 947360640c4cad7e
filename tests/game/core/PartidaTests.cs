/*
 * Plays the rules of swallowing, goals, loot, defeat, time, scene changes, cards and guides
 * through a running match. A test builds a PartidaDePrueba, sets match state directly or feeds the
 * storm, lets time pass with Avanzar or AvanzarHasta, and reads the outcome from KuvraMain. Cargar
 * and scene loads can replace the match, so partida.Juego must be read again after them. Streaks,
 * stars, cards and the clock scale are static and outlive a match, which is why some tests put
 * back what they changed. Towns are numbered from one here, but from zero in Campania.
 */
using Kuvra.Engine;
using Kuvra.Tools;
using Xunit;

namespace Kuvra.Tests;

/// <summary>The rules that a player feels, in the real match.</summary>
public class PartidaTests
{
    // ── swallowing ──────────────────────────────────────────────────────────
    [Theory]
    [InlineData(1, 1, true)]
    [InlineData(1, 2, false)]   // one size too big: it only trembles
    [InlineData(3, 3, true)]
    [InlineData(3, 4, false)]
    [InlineData(5, 5, true)]
    public void Storm_swallows_up_to_its_size(int nivel, int clase, bool cae)
    {
        // The prey lies one metre away, well in reach, so only the size decides: it falls when
        // clase is no greater than nivel. At level 3, size 3 goes and size 4 stays.
        var partida = new PartidaDePrueba(nivel);
        Succionable presa = partida.Poner(clase, metros: 1f);
        partida.Avanzar(1f);
        Assert.Equal(cae, presa.absorbido);
        Assert.Equal(cae ? 1 : 0, partida.Juego.totalTragados);
    }

    /// <summary>
    /// The multiplier goes up after every fourth bite, and a bite is paid at the value from before
    /// it. Any test that feeds several bites with points has to reckon with this.
    /// </summary>
    [Fact]
    public void Chain_pays_more_and_more_until_it_breaks()
    {
        var partida = new PartidaDePrueba();
        KuvraMain m = partida.Juego;
        partida.Tragar("Cosa", 4, puntos: 10);
        Assert.Equal((40, 2), (m.puntos, m.multiplicador));      // the fourth still counts once
        partida.Tragar("Cosa", 25, puntos: 10);
        Assert.Equal(8, m.multiplicador);                        // and no higher
        // Bites 5 to 28 are six groups of four at 2 to 7, which gives 10 * 4 * 27 = 1080. Bite 29
        // is paid at 8, so the total is 40 + 1080 + 80 = 1200.
        Assert.Equal(40 + 10 * 4 * (2 + 3 + 4 + 5 + 6 + 7) + 10 * 8, m.puntos);

        partida.Tragar("Tacho", puntos: 10);                     // rubbish: scores, then spoils it
        Assert.Equal((1, 0), (m.multiplicador, m.combo));
        partida.Tragar("Cosa", 4);
        // The chain is alive again after four bites, and 2.3 seconds without food are enough to
        // end it.
        partida.Avanzar(2.3f);
        Assert.Equal((1, 0), (m.multiplicador, m.combo));        // and so does waiting
    }

    /// <summary>
    /// What is eaten early counts towards later quotas, yet one bite raises the level by one at
    /// most. The trees for level 2 are in before level 1 is complete, so the next bite of anything
    /// lifts the storm again.
    /// </summary>
    [Fact]
    public void Storm_grows_by_its_quota_one_level_a_bite()
    {
        var partida = new PartidaDePrueba();
        KuvraMain m = partida.Juego;
        partida.Tragar("Arbol", 3, clase: 2);                    // all of level 2 already
        partida.Tragar("Vecino", 5);
        // Trees and neighbours are in, so the dog is the only thing the level 1 quota still lacks.
        Assert.Equal((1, "Perrito"), (m.nivel, m.CuotaTipo(m.PrimerItemCuotaFaltante())));
        float reloj = m.tiempoRestante;
        partida.Tragar("Perrito");
        Assert.Equal(2, m.nivel);
        // The range leaves room for the little time that passes while the dog is being eaten.
        Assert.InRange(m.tiempoRestante - reloj, 18f, 20f);      // 20 more seconds
        partida.Tragar("Cosa");
        Assert.Equal(3, m.nivel);

        // 45 bonus seconds is all that a match has to give.
        for (int i = 0; i < 10; i++) m.DarTiempoExtra(20f, "");
        // Ten calls of 20 seconds ask for 200 on top of what growing has already given. The sum
        // stops at exactly 45, so the last grant that fits is cut short rather than refused.
        Assert.Equal(45f, m.tiempoExtraDado, 0.001f);
    }

    /// <summary>
    /// Strength gained is 2.5 for each size: size 4 gives 10. Vaca and Kiosco add 10 more, so size
    /// 2 gives 5 + 10 = 15 and size 3 gives 7.5 + 10 = 17.5. Pelota keeps the plain strength but
    /// adds 200 to its 10 points.
    /// </summary>
    [Theory]
    //          eaten         size  strength  points
    [InlineData("Cosa",       4,    10f,      10)]
    [InlineData("Vaca",       2,    15f,      10)]
    [InlineData("Kiosco",     3,    17.5f,    10)]
    [InlineData("Pelota",     1,    2.5f,     210)]     // a goal
    public void Some_food_is_worth_more_than_its_size(string tipo, int clase, float fuerza, int puntos)
    {
        var partida = new PartidaDePrueba();
        // A match begins at 100, so 50 leaves room below that for the gain to show.
        partida.Juego.fuerza = 50f;
        partida.Tragar(tipo, clase: clase);
        Assert.Equal((50f + fuerza, puntos), (partida.Juego.fuerza, partida.Juego.puntos));
    }

    [Fact]
    public void A_hydrant_soaks_a_clothes_line_hides_and_a_kiosk_quickens()
    {
        var partida = new PartidaDePrueba();
        KuvraMain m = partida.Juego;
        partida.Avanzar(2f);
        // The reach is taken after two seconds of play and serves as the measure for both the
        // soaked and the dried storm.
        float alcance = partida.Tornado.RadioSuccion;
        partida.Tragar("Hidrante");
        Assert.Equal(0.5f * alcance, partida.Tornado.RadioSuccion, 0.01f);
        // Soaking lasts no longer than these 4.1 seconds, after which the full reach is back.
        partida.Avanzar(4.1f);
        Assert.Equal(alcance, partida.Tornado.RadioSuccion, 0.01f);

        partida.Tragar("Tendedero");
        float calor = m.calor;
        // The same meal is served twice, under the disguise and after it, so that the disguise
        // alone can explain the difference in heat. The texts in the asserts appear only on
        // failure and name the broken case.
        partida.Tragar("Cosa", 5, clase: 3);
        Assert.True(m.calor <= calor, "somebody sees through the disguise");
        partida.Avanzar(7f);
        partida.Tragar("Cosa", 5, clase: 3);
        Assert.True(m.calor > calor + 1f, "the disguise never ends");

        // Gives the speed reached after holding a key for 1.2 seconds. The key is released at the
        // end, or it would still be down in the next run and pull against the opposite key.
        float Corre(Key hacia)
        {
            Input.Press(hacia);
            partida.Avanzar(1.2f);
            Input.Release(hacia);
            return partida.Tornado.velocidad.Length();
        }
        float paso = Corre(Key.Right);
        partida.Tragar("Kiosco");
        // The two runs go opposite ways, and Length drops the direction. A ratio of 1.35 means 35
        // percent more speed, whatever the base speed is.
        Assert.Equal(1.35f, Corre(Key.Left) / paso, 0.03f);
    }

    /// <summary>
    /// The losses cover two seconds, so 2.80 means 1.4 a second. Level 5 about doubles that, and
    /// the tour multiplies the level 5 figure by about 2.6. Town 2 takes nothing even after the
    /// opening is over.
    /// </summary>
    [Theory]
    //          town  level  tour   strength lost in two seconds
    [InlineData(2,    1,     false, 0f)]                // still learning
    [InlineData(4,    1,     false, 2.80f)]
    [InlineData(4,    5,     false, 5.86f)]
    [InlineData(4,    5,     true,  15.18f)]
    public void A_bigger_storm_is_hungrier(int pueblo, int nivel, bool gira, float pierde)
    {
        var partida = new PartidaDePrueba(nivel, pueblo, devastacion: gira);
        partida.Juego.chequeoArrasadoT = 99f;           // the tour would leave an empty town
        partida.Avanzar(2f);
        Assert.Equal(100f, partida.Juego.fuerza);       // not yet
        // Setting juegoT jumps over the opening, in which hunger takes nothing, without playing
        // through it.
        partida.Juego.juegoT = 8.1f;
        partida.Avanzar(2f);
        Assert.Equal(pierde, 100f - partida.Juego.fuerza, 0.02f);
    }

    [Fact]
    public void Padlock_holds_the_loot_and_says_so_once()
    {
        var partida = new PartidaDePrueba(nivel: 5);
        // Loot of size 6 is out of reach for a storm of level 5, even at one metre.
        Succionable botin = partida.Poner(6, metros: 1f, "Botin");
        partida.Avanzar(0.3f);
        Assert.True(partida.Juego.avisoCandadoDado);
        partida.Avanzar(3f);
        Assert.False(botin.absorbido);
        // The loot has lain in reach all the time. A notice given anew would have set its timer
        // again, so a timer that has run out shows it came only once.
        Assert.True(partida.Juego.avisoCandadoT <= 0f);
    }

    [Fact]
    public void Prey_of_a_storm_that_vanishes_scores_for_nobody()
    {
        var partida = new PartidaDePrueba();
        var otra = new Node("Otra");
        Succionable presa = partida.Poner(1, 20f);
        presa.Absorber(otra);
        partida.Avanzar(0.1f);
        otra.Destroy();
        partida.Avanzar(0.1f);
        Assert.False(presa.Alive());
        Assert.Equal((0, 0), (partida.Juego.totalTragados, Succionable.Todos.Count));
    }

    // ── goals ───────────────────────────────────────────────────────────────
    [Theory]
    [InlineData(2)]      // a shopping list
    [InlineData(5)]      // vehicles
    [InlineData(6)]      // points
    [InlineData(8)]      // people only
    [InlineData(9)]      // a race
    [InlineData(13)]     // a chain of stages
    public void Meeting_the_goal_at_once_wins_three_stars(int pueblo)
    {
        var partida = new PartidaDePrueba(pueblo: pueblo);
        KuvraMain m = partida.Juego;
        Cumplir(partida, Campania.Actual);
        Assert.True(m.victoria, $"goal kind {Campania.Actual.objetivo} is not met");
        partida.AvanzarHasta(() => m.estado == KuvraMain.Estado.Final, 5f);
        // The stars are stored under a zero-based index, so town 2 is read back as Estrellas(1).
        Assert.Equal((3, 30, 3), (m.estrellasGanadas, m.monedasRonda, Campania.Estrellas(pueblo - 1)));
        Assert.True(m.PremioPendiente);
        // The prize offers three cards, and no two of them may be alike.
        Assert.Equal(3, m.cartas.Distinct().Count());

        partida.Cargar(pueblo);                                  // the same again earns no coins
        Cumplir(partida, Campania.Actual);
        partida.AvanzarHasta(() => partida.Juego.estado == KuvraMain.Estado.Final, 5f);
        Assert.Equal((3, 0), (partida.Juego.estrellasGanadas, partida.Juego.monedasRonda));
    }

    /// <summary>Feeds the storm exactly what the town wants.</summary>
    static void Cumplir(PartidaDePrueba partida, ConfigPueblo c)
    {
        partida.Vaciar();
        switch (c.objetivo)
        {
            case TipoObjetivo.Lista:
                // listaTipos and listaCants run in parallel: the count at k belongs to the type at
                // k.
                for (int k = 0; k < c.listaTipos!.Length; k++) partida.Tragar(c.listaTipos[k], c.listaCants![k]);
                break;
            case TipoObjetivo.Vehiculos: partida.Tragar("Auto", c.objetivoValor); break;
            case TipoObjetivo.Etapas:
                KuvraMain m = partida.Juego;
                // The stages have to be met in this order. The level is set by hand, so a short
                // advance is needed before the match notices it and opens the next stage.
                m.nivel = 3;
                partida.Avanzar(0.1f);
                Assert.Equal(1, m.etapaActual);                  // "grow" is done, and the next counts from now on
                partida.Tragar("Casa", 2);
                Assert.Equal(2, m.etapaActual);
                partida.Tragar("Cosa", puntos: 5000);
                partida.Avanzar(0.1f);
                break;
            // A single bite carries the whole sum. It opens the chain and so counts once, which
            // makes the score exactly objetivoValor.
            default: partida.Tragar("Cosa", puntos: c.objetivoValor); break;
        }
    }

    /// <summary>
    /// The score is set to the town's mark for two stars, and half a second is left. Nothing is
    /// eaten, so the end of the clock has to meet the goal, and the score then decides the stars.
    /// </summary>
    [Fact]
    public void Surviving_wins_when_the_clock_runs_out()
    {
        var partida = new PartidaDePrueba(pueblo: 7);
        KuvraMain m = partida.Juego;
        m.puntos = Campania.Actual.e2Puntos;
        m.tiempoRestante = 0.5f;
        partida.Avanzar(1f);
        Assert.Equal((KuvraMain.Estado.Final, true, 2), (m.estado, m.objetivoCumplido, m.estrellasGanadas));
        Assert.Equal(0, KuvraMain.DerrotasSeguidasAca);
    }

    /// <summary>
    /// Eating the obelisk meets the goal at once, but victory is held back while the ancestral
    /// storm lasts. Code that asks whether the match is won must tell objetivoCumplido from
    /// victoria.
    /// </summary>
    [Fact]
    public void Obelisk_wakes_the_ancestral_storm_and_ends_the_match_with_it()
    {
        var partida = new PartidaDePrueba(pueblo: 10);
        KuvraMain m = partida.Juego;
        partida.Tragar("Obelisco", clase: 6, puntos: 500);
        Assert.Equal((true, true, false), (m.objetivoCumplido, m.ancestralActivo, m.victoria));
        // The limit of 21 seconds bounds the ancestral storm and the passage to the results
        // together.
        partida.AvanzarHasta(() => m.estado == KuvraMain.Estado.Final, 21f);
        Assert.Equal(3, m.estrellasGanadas);
    }

    [Fact]
    public void The_rival_can_win_the_race()
    {
        var partida = new PartidaDePrueba(pueblo: 9);
        // The rival is not there from the first frame, so the test waits for it before feeding it.
        partida.AvanzarHasta(() => partida.Juego.rival.Alive(), 4f);
        partida.Tragar("Cosa", puntos: 1200, quien: partida.Juego.rival!.Node);   // it scores threefold
        partida.Avanzar(0.1f);
        // Threefold makes 3600 of the 1200, enough for the race. The player gets no stars, and the
        // loss counts towards the streak like any other.
        Assert.Equal((KuvraMain.Estado.Final, 0, 1), (partida.Juego.estado, partida.Juego.estrellasGanadas, KuvraMain.DerrotasSeguidasAca));
    }

    [Fact]
    public void One_forbidden_bite_too_many_loses()
    {
        var partida = new PartidaDePrueba(pueblo: 11);
        ConfigPueblo c = Campania.Actual;
        (c.prohibidoTipo, c.prohibidoMax, c.prohibidoTexto) = ("Silo", 2, "silos");
        partida.Tragar("Silo", 2);
        Assert.Equal((false, 2), (partida.Juego.derrota, partida.Juego.totalTragados));
        partida.Tragar("Silo");
        // prohibidoMax is the last number allowed: two silos pass and the third loses. That third
        // one is not added to totalTragados, and the reason shown is prohibidoTexto.
        Assert.Equal((true, 2, "silos"), (partida.Juego.derrota, partida.Juego.totalTragados, partida.Juego.motivoDerrota));
    }

    // ── loot: four ways out of the race for it ──────────────────────────────
    [Theory]
    [InlineData("player", 1, 30)]
    [InlineData("rival", 2, 0)]
    [InlineData("leave", 3, 0)]
    [InlineData("clock", 3, 0)]
    public void Race_for_the_loot_always_ends_in_victory(string quien, int estado, int monedas)
    {
        var partida = new PartidaDePrueba(pueblo: 3);
        KuvraMain m = partida.Juego;
        Succionable botin = partida.Poner(6, metros: 20f, "Botin");
        // The match finds the loot through these static fields. The size lies at 6 until the goal
        // is met, and ClaseBotin is what it drops to once the race is on.
        GeneradorPueblo.BotinActual = botin;
        GeneradorPueblo.ClaseBotin = 3;
        m.tiempoRestante = 7f;
        partida.Tragar("Banco", 3);
        // The trees complete the goal. Instead of winning, the match opens the race, lowers the
        // loot from 6 to 3 and sets the clock from 7 back to about 20 seconds.
        partida.Tragar("Arbol", 5);
        Assert.Equal((true, false, 3), (m.disputaActiva, m.victoria, botin.clase));
        Assert.InRange(m.tiempoRestante, 19f, 20f);

        m.fuerza = 0f;                                           // nobody loses a match that is won
        m.Derrotar();
        Assert.Equal((1f, false), (m.fuerza, m.derrota));

        if (quien == "rival") m.SpawnearRival();
        // The "clock" row matches no branch here: nothing is done, and the 20 seconds run out
        // within the 25 allowed below.
        if (quien == "player") botin.Absorber(partida.Tornado.Node);
        else if (quien == "rival") botin.Absorber(m.rival!.Node);
        else if (quien == "leave") m.TerminarDisputa();
        partida.AvanzarHasta(() => m.estado == KuvraMain.Estado.Final, 25f);
        Assert.Equal((true, estado, monedas), (m.objetivoCumplido, m.botinEstadoRonda, m.monedasBotinRonda));
        // Loot that nobody got is 3 for the round but is stored as 0, as if it had never been won.
        // Index 2 is town 3.
        Assert.Equal(estado == 3 ? 0 : estado, Campania.Botin(2));
        Assert.True(m.estrellasGanadas > 0);
    }

    // ── defeat ──────────────────────────────────────────────────────────────
    [Fact]
    public void Hunger_defeats_and_a_losing_streak_makes_the_town_easier()
    {
        var partida = new PartidaDePrueba(pueblo: 4);
        Assert.Equal(1.18f, KuvraMain.Dificultad, 0.0001f);
        for (int vez = 1; vez <= 5; vez++)
        {
            // The constructor has loaded the town for the first round. Later rounds load it again,
            // and the streak has to survive that.
            if (vez > 1) partida.Cargar(4);
            partida.Vaciar();
            // Both values bring defeat close: the opening without hunger is over, and a hundredth
            // of strength is gone long before the 0.2 seconds are.
            partida.Juego.juegoT = 8f;
            partida.Juego.fuerza = 0.01f;
            partida.Avanzar(0.2f);
            Assert.Equal((true, vez, 0), (partida.Juego.derrota, KuvraMain.DerrotasSeguidasAca, partida.Juego.estrellasGanadas));
            string frase = partida.Juego.Rango();
            // The phrase must stay the same when asked for twice, since a screen may ask for it
            // repeatedly.
            Assert.Equal(frase, partida.Juego.Rango());
        }
        // 1.18 * 0.76 = 0.8968, so five losses in a row take 24 percent off the difficulty.
        Assert.Equal(0.8968f, KuvraMain.Dificultad, 0.0001f);
        partida.Cargar(4);
        // The help also lengthens the clock by about six percent: 100 seconds would become 106.02.
        Assert.Equal(Campania.Actual.tiempo * 1.0602f, partida.Juego.tiempoPico, 0.05f);

        Campania.actual = 4;                                     // another town, another streak
        KuvraMain.AnotarDerrota();
        Assert.Equal(1, KuvraMain.DerrotasSeguidasAca);
        Campania.actual = 3;
        // Only one town's streak is kept. The loss in index 4 has overwritten that of index 3, so
        // going back does not bring the five losses back.
        Assert.Equal(0, KuvraMain.DerrotasSeguidasAca);
    }

    /// <summary>
    /// The alert level follows the heat in every town, and 3 is enough for level 2. The siren and
    /// the chasers depend on the town as well, and they come in the same step.
    /// </summary>
    [Theory]
    [InlineData(3, false)]   // has nobody to send
    [InlineData(8, true)]
    public void Only_towns_with_storm_chasers_warn_of_them(int pueblo, bool avisa)
    {
        var partida = new PartidaDePrueba(pueblo: pueblo);
        partida.Juego.calor = 3f;
        partida.Avanzar(PartidaDePrueba.DT);
        Assert.Equal(2, partida.Juego.alerta);
        Assert.Equal(avisa, partida.Juego.sirenaAnunciada);
        Assert.Equal(avisa, partida.Juego.cazadores.Count > 0);
    }

    [Fact]
    public void Nothing_can_hurt_a_storm_that_has_won()
    {
        var partida = new PartidaDePrueba(pueblo: 6);
        KuvraMain m = partida.Juego;
        // With a single point of strength left, any hit that got through would be fatal, so one
        // check at the end covers all of them.
        m.fuerza = 1f;
        m.IniciarVictoria();
        m.SondaImpacto(default);
        m.GolpeDeRayoJefe(default);
        Assert.False(m.GolpeDeCasazo(default, 50f, default));
        m.Derrotar();
        Assert.Equal((1f, false), (m.fuerza, m.derrota));
    }

    /// <summary>
    /// GolpeDeCasazo returns whether the house did harm. The first takes 100 to 90 and starts a
    /// grace in which the second does nothing.
    /// </summary>
    [Fact]
    public void A_second_house_does_not_hurt_and_a_shield_stops_everything()
    {
        var partida = new PartidaDePrueba(pueblo: 6);
        KuvraMain m = partida.Juego;
        Assert.True(m.GolpeDeCasazo(default, 10f, default));
        Assert.False(m.GolpeDeCasazo(default, 10f, default));
        Assert.Equal(90f, m.fuerza, 0.001f);
        // The grace has to be over here, or it and not the shield would turn the next house away.
        partida.Avanzar(2f);
        // A probability of 1 takes chance out of the shield, and 0 below does the same for its
        // absence.
        m.escudoProb = 1f;
        Assert.False(m.GolpeDeCasazo(default, 10f, default));
        Assert.False(m.CasazoEnGracia);                          // a bounced house starts no grace
        m.escudoProb = 0f;
        Assert.True(m.GolpeDeCasazo(default, 100f, default));
        Assert.Equal((true, true), (m.derrota, m.derrotaPorCasazo));
    }

    [Fact]
    public void Leaving_in_the_middle_of_a_match_keeps_streak_and_coins()
    {
        string folder = Directory.CreateTempSubdirectory("kuvra").FullName, file = Path.Combine(folder, "kuvra.json");
        try
        {
            var partida = new PartidaDePrueba(pueblo: 3);
            Prefs.Open(file);
            partida.Juego.Derrotar();
            partida.Cargar(3);
            Skins.GanarMonedas(40);
            // The coins are read after the gain, so the expected sum does not depend on what the
            // purse held before.
            int monedas = Skins.Monedas();
            Assert.True(Skins.GastarMonedas(15));
            Prefs.Close();                                       // the window is closed in mid-match

            Prefs.Open(file);
            // After reopening, index 2 (town 3), one loss and the coins less 15 must come from the
            // file. Nothing else was called to save them.
            Assert.Equal((2, 1, monedas - 15), (KuvraMain.derrotasPuebloIdx, KuvraMain.derrotasSeguidas, Prefs.GetInt("kuvra_monedas")));
        }
        finally
        {
            // Prefs is static, so it is turned away from the file before the folder goes, even
            // when an assert has failed.
            Prefs.Open(null);
            Directory.Delete(folder, true);
        }
    }

    // ── time ────────────────────────────────────────────────────────────────
    [Fact]
    public void Under_a_blocking_card_no_pause_begins_and_the_end_of_one_leaves_time_standing()
    {
        var partida = new PartidaDePrueba();
        partida.Pulsar(Key.P);
        TutorialKuvra.EnCartel = true;
        // The first press ends the pause begun above, and the second tries to begin a new one.
        // Both leave pausado false and the scale at 0, because the card alone holds time.
        for (int i = 0; i < 2; i++)
        {
            partida.Pulsar(Key.P);
            Assert.Equal((false, 0f), (partida.Juego.pausado, Clock.Scale));
        }
        TutorialKuvra.EnCartel = false;
        // No step lies between, so the scale must follow the card at once.
        Assert.Equal(1f, Clock.Scale);
    }

    [Fact]
    public void Slow_motion_and_pause_never_mix()
    {
        var partida = new PartidaDePrueba();
        KuvraMain m = partida.Juego;
        m.HitStopPublico(0.2f);
        m.HitStopPublico(1f);                                    // a second one changes nothing
        Assert.Equal(0.15f, Clock.Scale);
        partida.Pulsar(Key.P);
        Assert.Equal((true, 0f), (m.pausado, Clock.Scale));
        // Half a second outlasts the slow motion of 0.2, whose end would otherwise set time
        // running under the pause.
        partida.Avanzar(0.5f);
        Assert.Equal(0f, Clock.Scale);                           // its end does not end the pause
        m.HitStopPublico(0.2f);
        Assert.Equal(0f, Clock.Scale);
        float reloj = m.tiempoRestante, jugado = m.juegoT;
        partida.Avanzar(1f);
        Assert.Equal((reloj, jugado), (m.tiempoRestante, m.juegoT));
        partida.Pulsar(Key.Escape);
        // Escape ends a pause that P began. The scale goes to 1 and not to 0.15, so no slow motion
        // asked for during the pause is left over.
        Assert.Equal((false, 1f), (m.pausado, Clock.Scale));

        m.pausado = true;                                        // a new scene runs, whatever the old one did
        m.Reintentar();
        partida.Avanzar(PartidaDePrueba.DT);
        Assert.Equal((false, 1f), (partida.Juego.pausado, Clock.Scale));
    }

    [Fact]
    public void A_pause_in_the_frame_of_a_fatal_hit_ends_with_the_match()
    {
        var partida = new PartidaDePrueba(pueblo: 6);
        // The flag is set just before the hit, as if both fell in one frame. If it outlived the
        // defeat, time would stand and R would never lead on.
        partida.Juego.pausado = true;
        partida.Juego.GolpeDeCasazo(default, 100f, default);
        partida.Avanzar(2f);
        partida.Pulsar(Key.R);
        Assert.True(Scene.LoadPending);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_pause_of_the_lighting_panel_ends_with_the_panel_or_the_scene(bool cierra)
    {
        var partida = new PartidaDePrueba();
        PanelLuz.Bootstrap();
        PanelLuz panel = Scene.Find<PanelLuz>()!;
        try
        {
            partida.Pulsar(Key.F10);
            panel.pausa = true;
            Gui.RunFrame();
            panel.Aplicar();
            Assert.Equal(0f, Clock.Scale);
            // Two ways to end it: closing the panel with its key, or loading a new scene while it
            // is still open.
            if (cierra) partida.Pulsar(Key.F10); else partida.Juego.Reintentar();
            Stage.Pass(1f);                                      // with the interface: an open panel must not bring it back
            Assert.Equal((1f, false), (Clock.Scale, panel.pausa));
        }
        finally
        {
            // The panel and these static switches would reach into later tests, so they are put
            // back even when an assert fails.
            panel.Node.DestroyNow();
            (EscalaTiempo.PausaDelPanel, KuvraMain.RECETA_AUTO) = (false, true);
        }
    }

    // ── another scene ───────────────────────────────────────────────────────
    [Fact]
    public void A_retry_builds_everything_anew_and_starts_by_itself()
    {
        var partida = new PartidaDePrueba(conPueblo: true);
        KuvraMain viejo = partida.Juego;
        int habia = Succionable.Todos.Count;
        Assert.True(habia > 20);
        partida.Tragar("Cosa", 3);
        viejo.Reintentar();
        Assert.Same(viejo, KuvraMain.I);                         // the frame ends on the old match
        partida.Avanzar(PartidaDePrueba.DT);
        KuvraMain nuevo = partida.Juego;
        Assert.NotSame(viejo, nuevo);
        Assert.False(viejo.Alive());
        Assert.Equal((KuvraMain.Estado.Intro, 0, false), (nuevo.estado, nuevo.puntos, KuvraMain.esReintento));
        Assert.All(Succionable.Todos, s => Assert.True(s.Alive()));
        Assert.Equal(1, Scene.Roots.Count(n => n.Name == "Tornado"));
        partida.AvanzarHasta(() => nuevo.JuegoActivo, 2.5f);

        nuevo.IrAlMenu();
        partida.Avanzar(PartidaDePrueba.DT);
        Assert.Equal(KuvraMain.Estado.Menu, partida.Juego.estado);
        partida.Juego.ElegirPueblo(0);                           // it stands already
        Assert.Equal((KuvraMain.Estado.Intro, false), (partida.Juego.estado, Scene.LoadPending));
    }

    /// <summary>
    /// Unlike a retry, the move keeps the same KuvraMain and swaps only the town below its node.
    /// Whatever the match remembers about the old town has to be set anew by the move itself.
    /// </summary>
    [Fact]
    public void The_next_town_of_the_tour_takes_the_place_of_the_old_one()
    {
        var partida = new PartidaDePrueba(conPueblo: true, devastacion: true);
        KuvraMain m = partida.Juego;
        Succionable deAntes = Succionable.Todos[0];
        m.oleada = 3;
        m.IniciarMudanza(porLosJefes: false);
        m.IniciarMudanza(porLosJefes: false);                    // only once
        // A second payment would show here as two towns and a higher score.
        Assert.Equal((1, 1700), (m.pueblosArrasados, m.puntos));
        partida.AvanzarHasta(() => !m.EnMudanza, 3f);

        Assert.Same(m, partida.Juego);
        Assert.False(deAntes.Alive());
        Assert.All(Succionable.Todos, s => Assert.True(s.Alive()));
        Assert.Single(m.Node, n => n.Name.StartsWith("Pueblo"));
        Assert.Equal((1, 1, 2, true), (Campania.giraIdx, m.nivel, m.oleada, partida.Tornado.activo));
        // The count that the town started with is taken again from the new one, since the share
        // already razed is measured against it.
        Assert.Equal(m.AspirablesVivos(), m.aspirablesIniciales);
    }

    // ── cards and missions ──────────────────────────────────────────────────
    [Fact]
    public void A_card_works_once_and_is_gone_for_good()
    {
        var partida = new PartidaDePrueba();
        // Cards are dealt into the slots when a match loads, so the card is added first and the
        // town loaded after it.
        Campania.AgregarCarta("ayuda");
        partida.Cargar(1);
        partida.Pulsar(Key.E);                                   // only one card: E does nothing
        Assert.False(partida.Juego.BocadoDoble);
        partida.Pulsar(Key.Q);
        Assert.True(partida.Juego.BocadoDoble);
        // The card leaves the collection when it is used, not when its effect ends.
        Assert.Empty(Campania.Cartas());
        partida.Tragar("Vecino", 2);
        // While it works, two bites count as four towards the quota.
        Assert.Equal(4, partida.Juego.TragadosDe("Vecino"));
        partida.Avanzar(12f);
        partida.Pulsar(Key.Q);
        Assert.Equal((false, 0), (partida.Juego.BocadoDoble, partida.Juego.slotDenegado));
    }

    /// <summary>
    /// 500 coins buy the pack and 499 do not. Bought or refused, it puts up a notice, which is gone
    /// 2.1 seconds later.
    /// </summary>
    [Theory]
    //          coins  seconds on the intro card afterwards
    [InlineData(500,   0f)]
    [InlineData(499,   0f)]
    [InlineData(499,   2.1f)]
    public void A_pack_counts_for_the_match_that_is_about_to_start_and_leaves_it_its_goal(int monedas, float espera)
    {
        Stage.Load(2, "en", startAtOnce: true, $"kuvra_cartas=iman kuvra_monedas={monedas} kuvra_monedas_migra=1");
        Skins.Olvidar();
        KuvraMain m = KuvraMain.I!;
        // The ring's width is noted before the purchase. Equipping the first card again would
        // widen it, and the check below would catch that.
        float anillo = m.tornado.anilloIman!.Width;
        Assert.Equal(monedas == 500, m.ComprarSobre());
        Stage.Pass(espera);
        Assert.Equal(espera == 0f, m.anuncioT > 0f);

        Prefs.Set("kuvra3_hint_botin", 1);
        Stage.StartPlaying(() => FrameLoop.Step(Stage.DT));
        Assert.Equal(Campania.Cartas(), m.slots.Select(s => s.id));
        Assert.Equal(KuvraMain.TECLAS_PODER.Take(m.slots.Count), m.slots.Select(s => s.tecla));
        Assert.Equal(anillo, m.tornado.anilloIman.Width);        // the card from before is not equipped twice
        // The notice about the pack must not push out the goal, which is announced when play
        // starts.
        Assert.Contains(Campania.Actual.objetivoTexto.ToUpperInvariant(), m.anuncio);
    }

    [Fact]
    public void With_both_hands_full_a_new_card_takes_the_place_of_an_old_one()
    {
        var partida = new PartidaDePrueba(pueblo: 2);
        Campania.AgregarCarta("turbo");
        Campania.AgregarCarta("iman");
        KuvraMain m = partida.Juego;
        m.IniciarVictoria();
        m.AbrirPremio();
        partida.AvanzarHasta(() => m.estado == KuvraMain.Estado.Final, 5f);
        partida.Avanzar(1f);
        partida.Pulsar(Key.R);                                   // no way past the offer: it only hurries the stars on
        Assert.Equal((false, false), (Scene.LoadPending, m.PremioEnPantalla));
        partida.Pulsar(Key.Space);
        Assert.True(m.PremioEnPantalla);
        partida.Pulsar(Key.D1);                                  // too soon: still the press that opened it
        Assert.Equal((0, true), (m.premioPaso, m.PremioPendiente));
        partida.Avanzar(0.3f);
        partida.Pulsar(Key.D3);
        Assert.Equal(1, m.premioPaso);
        partida.Pulsar(Key.Escape);
        Assert.Equal(0, m.premioPaso);
        partida.Pulsar(Key.D3);
        // D3 takes the third card on offer, and D2 gives up the second one in hand. So "iman" goes
        // and "turbo" keeps its place.
        partida.Pulsar(Key.D2);
        Assert.Equal(["turbo", KuvraMain.PODER_IDS[m.cartas[2]]], Campania.Cartas());
        partida.Pulsar(Key.R);
        Assert.True(Scene.LoadPending);
    }

    [Fact]
    public void The_last_obelisk_ends_in_a_party()
    {
        var partida = new PartidaDePrueba(pueblo: 60);
        KuvraMain m = partida.Juego;
        Assert.Equal((5, 5), (m.nivel, partida.Tornado.nivel));
        partida.Tragar("Obelisco", clase: 6, puntos: 500);
        m.ancestralRestante = 0.5f;
        // These effects are all still running when the match ends. The party has to clear them, or
        // they would show on the storm's face and size.
        m.calor = m.mojadoT = m.calambreT = m.disfrazT = 5f;     // hunted, soaked, cramped, under a sheet and a giant
        m.slots.Add(new() { id = "gigante", activoT = 5f });
        partida.AvanzarHasta(() => m.estado == KuvraMain.Estado.Final, 2f);
        Assert.Equal((true, false), (m.finFiesta, m.PremioPendiente));
        partida.Avanzar(15f);
        Gui.RunFrame();                                          // the cards say what they leave free
        partida.Avanzar(5f);
        Assert.Equal((Tornado.Expresion.Contento, false), (partida.Tornado.expr, m.Disfrazado));
        // Equal local positions mean that both eyes look the same way.
        Assert.Equal(partida.Tornado.pupilaIzq!.LocalPosition, partida.Tornado.pupilaDer!.LocalPosition);
        Assert.True(partida.Tornado.Node.Active);                // it stays, and the camera walks round it
        // The world is drawn bent, so the position has to be bent too before the camera can tell
        // where the face appears on screen.
        Vector3 cara = m.camCine!.ToViewport(BentWorld.Bend(partida.Tornado.ojos!.Position));
        Assert.InRange(cara.X, 0.4f, 0.6f);
        Assert.InRange(cara.Y, 0.6f, 0.9f);                      // over the words
        Assert.Equal(50f, m.camCine!.FieldOfView, 1f);
    }

    [Fact]
    public void Missions_in_a_row_pay_more()
    {
        var partida = new PartidaDePrueba(pueblo: 4);
        KuvraMain m = partida.Juego;
        for (int racha = 1; racha <= 3; racha++)
        {
            m.misionCooldown = 0f;
            partida.Avanzar(PartidaDePrueba.DT);
            Assert.True(m.misionActiva);                         // in an empty town: quick bites or a chain
            int antes = m.puntos;
            // The bites are worth 0 points, so any gain is the reward alone: 100, 200, then 300.
            // The loop stops as soon as the mission is done.
            for (int i = 0; i < 13 && m.misionActiva; i++) partida.Tragar("Cosa", puntos: 0);
            Assert.Equal((racha, 100 * racha), (m.racha, m.puntos - antes));
            // The chain is cut so that the next mission does not start with a combo already built
            // up.
            m.comboTimer = 0.01f;
            partida.Avanzar(0.1f);
        }
        m.misionCooldown = 0f;
        partida.Avanzar(41f);                                    // no progress: the streak is lost
        Assert.Equal((0, true), (m.racha, m.misionActiva));
    }

    // ── guides ──────────────────────────────────────────────────────────────
    [Fact]
    public void First_lesson_goes_step_by_step_and_is_learnt_for_ever()
    {
        var partida = new PartidaDePrueba();
        KuvraMain m = partida.Juego;
        partida.Poner(1, 30f, "Tacho");
        partida.AvanzarHasta(() => TutorialKuvra.EsActivo("n1.mover"), 2f);
        float reloj = m.tiempoRestante;
        partida.Avanzar(1f);
        Assert.Equal(reloj, m.tiempoRestante, 0.05f);            // the clock waits for beginners

        // Steering for 0.7 seconds is what completes the first step, and only then does the next
        // one come up.
        Input.Press(Key.Left);
        partida.Avanzar(0.7f);
        Input.Release(Key.Left);
        Assert.True(TutorialKuvra.Hecho("n1.mover"));
        partida.AvanzarHasta(() => TutorialKuvra.EsActivo("n1.aspirar"), 3f);
        partida.Avanzar(0.3f);
        Assert.Equal("Tacho", TutorialKuvra.ObjMundo?.tipo);
        partida.Tragar("Tacho");
        // The finished step is written to Prefs, which is what keeps it learnt when the town is
        // loaded again.
        Assert.Equal(1, Prefs.GetInt("kuvra_tut2_n1.aspirar"));
        partida.AvanzarHasta(() => TutorialKuvra.EsActivo("n1.objetivo"), 5f);

        partida.Cargar(1);
        partida.Avanzar(2f);
        Assert.False(TutorialKuvra.EsActivo("n1.mover"));
    }

    [Fact]
    public void Rings_lie_under_the_nearest_of_what_is_missing()
    {
        var partida = new PartidaDePrueba();
        // Neighbours stand at 12, 14 and so on up to 50 metres. Fourteen rings reach the one at 12
        // + 2 * 13 = 38, and the tree at 11 must not take one.
        for (int i = 0; i < 20; i++) partida.Poner(1, 12f + 2f * i, "Vecino");
        partida.Poner(2, 11f, "Arbol");                          // not asked for yet
        partida.Avanzar(0.3f);
        var anillos = partida.Juego.Node.Where(n => n.Name.StartsWith("AnilloAyuda") && n.Active).ToList();
        Assert.Equal(14, anillos.Count);
        float cerca = anillos.Min(n => Calc.FlatDistance(n.Position, partida.Tornado.Node.Position));
        float lejos = anillos.Max(n => Calc.FlatDistance(n.Position, partida.Tornado.Node.Position));
        Assert.Equal((12f, 38f), (MathF.Round(cerca), MathF.Round(lejos)));
        partida.Juego.Derrotar();
        partida.Avanzar(PartidaDePrueba.DT);
        // Defeat has to put the rings out within one step, not when the results appear.
        Assert.DoesNotContain(partida.Juego.Node, n => n.Name.StartsWith("AnilloAyuda") && n.Active);
    }
}

/*
 * Feeds the storm and checks what each meal does to points, chain, level, clock, strength and
 * heat. Poner sets a prey in the town and Avanzar lets suction take it, which tests reach and
 * size; Tragar makes the storm eat a number of things of one type, which tests only the
 * consequences. Every test starts a new PartidaDePrueba, and many overwrite a field of Juego first
 * to reach a state without playing up to it.
 */
using Xunit;

namespace Kuvra.Tests;

/// <summary>What a storm swallows, and what that does to it.</summary>
public class TragadoTests
{
    [Theory]
    [InlineData(1, 1, true)]
    [InlineData(1, 2, false)]   // one size too big: it only trembles
    [InlineData(3, 3, true)]
    [InlineData(3, 4, false)]
    [InlineData(5, 5, true)]
    public void Storm_swallows_up_to_its_size(int nivel, int clase, bool cae)
    {
        var partida = new PartidaDePrueba(nivel);
        // At one metre distance plays no part, so size alone decides.
        Succionable presa = partida.Poner(clase, metros: 1f);
        partida.Avanzar(1f);
        Assert.Equal(cae, presa.absorbido);
        Assert.Equal(cae ? 1 : 0, partida.Juego.totalTragados);
    }

    [Fact]
    public void Chain_pays_more_and_more_until_it_breaks()
    {
        var partida = new PartidaDePrueba();
        KuvraMain m = partida.Juego;
        // A bite is paid at the multiplier in force before it. Four bites at 1 give 40, and the
        // fourth then lifts the multiplier to 2.
        partida.Tragar("Cosa", 4, puntos: 10);
        Assert.Equal((40, 2), (m.puntos, m.multiplicador));      // the fourth still counts once
        // Bites 5 to 28 fill six groups of four, paid at 2 up to 7, and bite 29 is paid at 8: 40 +
        // 1080 + 80 = 1200.
        partida.Tragar("Cosa", 25, puntos: 10);
        Assert.Equal(8, m.multiplicador);                        // and no higher
        Assert.Equal(40 + 10 * 4 * (2 + 3 + 4 + 5 + 6 + 7) + 10 * 8, m.puntos);

        // 2.3 seconds without a bite are enough to lose the whole chain, not just one step of it.
        partida.Avanzar(2.3f);
        Assert.Equal((1, 0), (m.multiplicador, m.combo));
    }

    [Theory]
    [InlineData(1, 4, false)]                 // the first town's list asks for bins
    [InlineData(2, 0, true)]
    public void Rubbish_spoils_the_chain_of_whoever_was_not_sent_for_it(int pueblo, int cadena, bool reta)
    {
        var partida = new PartidaDePrueba(pueblo: pueblo);
        // Clears the announcement timer so that no opening message is still running when the bin
        // is eaten.
        partida.Juego.anuncioT = 0f;
        partida.Tragar("Cosa", 3);
        partida.Tragar("Tacho");
        // Integer division: in town 1 the bin is the fourth link, 4 / 4 + 1 = 2, while in town 2
        // the chain falls to 0 and the multiplier to 1.
        Assert.Equal((cadena, cadena / 4 + 1), (partida.Juego.combo, partida.Juego.multiplicador));
        Assert.Equal(reta, partida.Juego.anuncio == Idioma.T("main.comida.basura"));
    }

    [Fact]
    public void Storm_grows_by_its_quota_one_level_a_bite()
    {
        var partida = new PartidaDePrueba();
        KuvraMain m = partida.Juego;
        // The trees complete level 2 in advance, yet the storm stays at 1 until its own list is
        // full. The five neighbours leave only the dog missing.
        partida.Tragar("Arbol", 3, clase: 2);                    // all of level 2 already
        partida.Tragar("Vecino", 5);
        Assert.Equal((1, "Perrito"), (m.nivel, m.CuotaTipo(m.PrimerItemCuotaFaltante())));
        float reloj = m.tiempoRestante;
        partida.Tragar("Perrito");
        Assert.Equal(2, m.nivel);
        Assert.InRange(m.tiempoRestante - reloj, 18f, 20f);      // 20 more seconds
        // Any bite makes the storm look at its quota again. The trees already count, so a thing
        // that is on no list here is enough for level 3.
        partida.Tragar("Cosa");
        Assert.Equal(3, m.nivel);

        // 45 bonus seconds is all that a match has to give.
        for (int i = 0; i < 10; i++) m.DarTiempoExtra(20f, "");
        Assert.Equal(45f, m.tiempoExtraDado, 0.001f);
    }

    /// <summary>
    /// Plain food gives 2.5 strength per size, so size 4 gives 10. By that measure Vaca would give
    /// 5 and Kiosco 7.5, but they give 15 and 17.5; Pelota keeps its 2.5 and adds 200 points to the
    /// usual 10.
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
        // Starting at 50 keeps even the largest gain, 17.5, well below the 100 a match begins
        // with.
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
        float alcance = partida.Tornado.RadioSuccion;
        partida.Tragar("Hidrante");
        Assert.Equal(0.5f * alcance, partida.Tornado.RadioSuccion, 0.01f);
        // The halved reach must be whole again 4.1 seconds after the hydrant.
        partida.Avanzar(4.1f);
        Assert.Equal(alcance, partida.Tornado.RadioSuccion, 0.01f);

        partida.Tragar("Tendedero");
        float calor = m.calor;
        // Heat may fall during this meal but not rise. The same meal seven seconds later must add
        // more than 1, which shows that the disguise has run out.
        partida.Tragar("Cosa", 5, clase: 3);
        Assert.True(m.calor <= calor, "somebody sees through the disguise");
        partida.Avanzar(7f);
        partida.Tragar("Cosa", 5, clase: 3);
        Assert.True(m.calor > calor + 1f, "the disguise never ends");

        // Holds a key for 1.2 seconds and returns the speed reached. The velocity is read after
        // the release but before another frame, so no braking is measured; its length has no sign,
        // so runs to the right and to the left can be compared.
        float Corre(Key hacia)
        {
            Input.Press(hacia);
            partida.Avanzar(1.2f);
            Input.Release(hacia);
            return partida.Tornado.velocidad.Length();
        }
        float paso = Corre(Key.Right);
        partida.Tragar("Kiosco");
        Assert.Equal(1.35f, Corre(Key.Left) / paso, 0.03f);
    }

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
        // Jumps over the opening seconds, in which no strength is lost. From here level 1 in town
        // 4 loses 2.80 in two seconds, or 1.40 a second.
        partida.Juego.juegoT = 8.1f;
        partida.Avanzar(2f);
        Assert.Equal(pierde, 100f - partida.Juego.fuerza, 0.02f);
    }

    [Fact]
    public void Padlock_holds_the_loot_and_says_so_once()
    {
        var partida = new PartidaDePrueba(nivel: 5);
        Succionable botin = partida.Poner(6, metros: 1f, "Botin");
        partida.Avanzar(0.3f);
        Assert.True(partida.Juego.avisoCandadoDado);
        // The loot stays within reach all this time. A warning that started again would keep
        // avisoCandadoT above zero.
        partida.Avanzar(3f);
        Assert.False(botin.absorbido);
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
}

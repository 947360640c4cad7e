using Xunit;

namespace Kuvra.Tests;

/// <summary>Hits, hunger and what a lost match leaves behind.</summary>
public class DerrotaTests
{
    [Fact]
    public void Hunger_defeats_and_a_losing_streak_makes_the_town_easier()
    {
        var partida = new PartidaDePrueba(pueblo: 4);
        Assert.Equal(1.18f, KuvraMain.Dificultad, 0.0001f);
        for (int vez = 1; vez <= 5; vez++)
        {
            if (vez > 1) partida.Cargar(4);
            partida.Vaciar();
            partida.Juego.juegoT = 8f;
            partida.Juego.fuerza = 0.01f;
            partida.Avanzar(0.2f);
            Assert.Equal((true, vez, 0), (partida.Juego.derrota, KuvraMain.DerrotasSeguidasAca, partida.Juego.estrellasGanadas));
            string frase = partida.Juego.Rango();
            Assert.Equal(frase, partida.Juego.Rango());
        }
        Assert.Equal(0.8968f, KuvraMain.Dificultad, 0.0001f);
        partida.Cargar(4);
        Assert.Equal(Campania.Actual.tiempo * 1.0602f, partida.Juego.tiempoPico, 0.05f);

        Campania.actual = 4;                                     // another town, another streak
        KuvraMain.AnotarDerrota();
        Assert.Equal(1, KuvraMain.DerrotasSeguidasAca);
        Campania.actual = 3;
        Assert.Equal(0, KuvraMain.DerrotasSeguidasAca);
    }

    [Theory]
    //          town  seconds  they come  are announced
    [InlineData(3,    3f,      false,     false)]   // has nobody to send
    [InlineData(8,    3f,      true,      true)]
    [InlineData(8,    2.9f,    true,      false)]   // the goal has three seconds to itself
    public void Only_towns_with_storm_chasers_warn_of_them(int pueblo, float segundos, bool vienen, bool avisa)
    {
        var partida = new PartidaDePrueba(pueblo: pueblo);
        partida.Juego.calor = 3f;
        partida.Juego.juegoT = segundos;
        partida.Juego.anuncioT = 0f;
        partida.Avanzar(PartidaDePrueba.DT);
        Assert.Equal(2, partida.Juego.alerta);
        Assert.Equal(avisa, partida.Juego.sirenaAnunciada);
        Assert.Equal(vienen, partida.Juego.cazadores.Count > 0);
    }

    [Theory]
    //          town  defeats  lets pass
    [InlineData(14,   2,       2)]
    [InlineData(14,   3,       3)]
    [InlineData(14,   5,       5)]
    [InlineData(8,    9,       4)]       // of its five buses
    public void Whoever_keeps_losing_may_swallow_more_of_what_is_forbidden(int pueblo, int derrotas, int deja)
    {
        var partida = new PartidaDePrueba();
        (KuvraMain.derrotasPuebloIdx, KuvraMain.derrotasSeguidas) = (pueblo - 1, derrotas);
        partida.Cargar(pueblo);
        partida.Vaciar();
        Gui.RunFrame();
        partida.Avanzar(0.5f);                                   // the screen has faded in
        Assert.EndsWith($"0/{deja}", Assert.Single(PantallaDePrueba.TextosEn("prohibido")));
        partida.Tragar(Campania.Actual.prohibidoTipo!, deja);
        Assert.False(partida.Juego.derrota);
        partida.Tragar(Campania.Actual.prohibidoTipo!);
        Assert.True(partida.Juego.derrota);
        Assert.Contains($"{deja}", partida.Juego.motivoDerrota);
    }

    [Fact]
    public void Nothing_can_hurt_a_storm_that_has_won()
    {
        var partida = new PartidaDePrueba(pueblo: 6);
        KuvraMain m = partida.Juego;
        m.fuerza = 1f;
        m.IniciarVictoria();
        m.SondaImpacto(default);
        m.GolpeDeRayoJefe(default);
        Assert.False(m.GolpeDeCasazo(default, 50f, default));
        m.Derrotar();
        Assert.Equal((1f, false), (m.fuerza, m.derrota));
    }

    [Fact]
    public void A_second_house_does_not_hurt_and_a_shield_stops_everything()
    {
        var partida = new PartidaDePrueba(pueblo: 6);
        KuvraMain m = partida.Juego;
        Assert.True(m.GolpeDeCasazo(default, 10f, default));
        Assert.False(m.GolpeDeCasazo(default, 10f, default));
        Assert.Equal(90f, m.fuerza, 0.001f);
        partida.Avanzar(2f);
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
            partida.Juego.puntos = 500;
            partida.Juego.Derrotar();
            partida.Avanzar(0.1f);
            Assert.True(SpinWait.SpinUntil(() => File.Exists(file), TimeSpan.FromMinutes(1)));   // a power cut may come before the end
            partida.Cargar(3);
            Skins.GanarMonedas(40);
            int monedas = Skins.Monedas();
            Assert.True(Skins.GastarMonedas(15));
            Prefs.Close();                                       // the window is closed in mid-match

            Prefs.Open(file);
            Assert.Equal((2, 1, monedas - 15), (KuvraMain.derrotasPuebloIdx, KuvraMain.derrotasSeguidas, Prefs.GetInt("kuvra_monedas")));
        }
        finally
        {
            Prefs.Open(null);
            Directory.Delete(folder, true);
        }
    }
}

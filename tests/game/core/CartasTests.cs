using Kuvra.Tools;
using Xunit;

namespace Kuvra.Tests;

/// <summary>Power cards: how one gets them and what they do.</summary>
public class CartasTests
{
    [Fact]
    public void A_card_works_once_and_is_gone_for_good()
    {
        var partida = new PartidaDePrueba();
        Campania.AgregarCarta("ayuda");
        partida.Cargar(1);
        partida.Pulsar(Key.E);                                   // only one card: E does nothing
        Assert.False(partida.Juego.BocadoDoble);
        partida.Pulsar(Key.Q);
        Assert.True(partida.Juego.BocadoDoble);
        Assert.Empty(Campania.Cartas());
        partida.Tragar("Vecino", 2);
        Assert.Equal(4, partida.Juego.TragadosDe("Vecino"));
        partida.Avanzar(12f);
        partida.Pulsar(Key.Q);
        Assert.Equal((false, 0), (partida.Juego.BocadoDoble, partida.Juego.slotDenegado));
    }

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
        float anillo = m.tornado.anilloIman!.Width;
        Assert.Equal(monedas == 500, m.ComprarSobre());
        Stage.Pass(espera);
        Assert.Equal(espera == 0f, m.anuncioT > 0f);

        Prefs.Set("kuvra3_hint_botin", 1);
        Stage.StartPlaying(() => FrameLoop.Step(Stage.DT));
        Assert.Equal(Campania.Cartas(), m.slots.Select(s => s.id));
        Assert.Equal(KuvraMain.TECLAS_PODER.Take(m.slots.Count), m.slots.Select(s => s.tecla));
        Assert.Equal(anillo, m.tornado.anilloIman.Width);        // the card from before is not equipped twice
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
        partida.Pulsar(Key.D2);
        Assert.Equal(["turbo", KuvraMain.PODER_IDS[m.cartas[2]]], Campania.Cartas());
        partida.Pulsar(Key.R);
        Assert.True(Scene.LoadPending);
    }
}

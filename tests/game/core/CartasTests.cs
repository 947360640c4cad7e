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

    // ── what each card does ─────────────────────────────────────────────────
    /// <summary>A cleared town without hunger or enemies, with one card in hand.</summary>
    static PartidaDePrueba ConCarta(string id)
    {
        var partida = new PartidaDePrueba();
        Campania.AgregarCarta(id);
        partida.Cargar(3);
        partida.Vaciar();
        partida.Avanzar(2f);                                     // the storm has settled
        return partida;
    }

    /// <summary>All that a card could change, as the player finds it out. Takes a second and a half.</summary>
    static (float corre, float alcanza, bool duele, bool tragaGrande, int cuenta) Probar(PartidaDePrueba partida)
    {
        KuvraMain m = partida.Juego;
        partida.Tornado.Node.Position = Vector3.Zero;
        Input.Press(Key.Right);
        partida.Avanzar(1.2f);
        Input.Release(Key.Right);
        float corre = partida.Tornado.velocidad.Length(), alcanza = partida.Tornado.RadioSuccion;
        partida.Tornado.velocidad = default;

        Succionable grande = partida.Poner(5, metros: 1f), enorme = partida.Poner(6, metros: 1f);
        partida.Avanzar(0.3f);
        bool tragaGrande = grande.absorbido;
        Assert.False(enorme.absorbido);
        grande.Node.DestroyNow();
        enorme.Node.DestroyNow();

        int antes = m.TragadosDe("Cosa");
        Succionable bocado = partida.Poner(1, metros: 40f);
        m.Tragado(bocado);
        bocado.Node.DestroyNow();

        m.fuerza = 90f;
        m.GolpeDeRayoJefe(default);
        m.calambreT = 0f;
        return (corre, alcanza, m.fuerza < 90f, tragaGrande, m.TragadosDe("Cosa") - antes);
    }

    [Theory]
    //          card       seconds  speed  reach  hits hurt  swallows size 5  a bite counts
    [InlineData("turbo",   5f,      1.6f,  1f,    true,      false,           1)]
    [InlineData("iman",    6f,      1f,    1.65f, true,      false,           1)]
    [InlineData("escudo",  7f,      1f,    1f,    false,     false,           1)]
    [InlineData("gigante", 5f,      1f,    1.28f, true,      true,            1)]   // nearly twice as large by then
    [InlineData("ayuda",   12f,     1f,    1f,    true,      false,           2)]
    public void A_card_changes_its_own_thing_for_its_own_time(string id, float dura, float corre, float alcanza, bool duele, bool traga, int cuenta)
    {
        PartidaDePrueba partida = ConCarta(id);
        KuvraMain m = partida.Juego;
        var sin = Probar(partida);
        partida.Pulsar(Key.Q);
        float desde = m.juegoT;
        var con = Probar(partida);
        Assert.Equal(corre, con.corre / sin.corre, 0.03f);
        Assert.Equal(alcanza, con.alcanza / sin.alcanza, 0.03f);
        Assert.Equal((duele, traga, cuenta), (con.duele, con.tragaGrande, con.cuenta));

        partida.AvanzarHasta(() => !m.PoderEnUso(id), 15f);
        Assert.Equal(dura, m.juegoT - desde, 0.05f);
        partida.Avanzar(1f);
        var despues = Probar(partida);
        Assert.Equal(1f, despues.corre / sin.corre, 0.03f);
        Assert.Equal(1f, despues.alcanza / sin.alcanza, 0.03f);
        Assert.Equal((true, false, 1), (despues.duele, despues.tragaGrande, despues.cuenta));
    }

    [Fact]
    public void Lightning_shatters_the_five_best_things_and_feeds_the_storm_their_shards()
    {
        PartidaDePrueba partida = ConCarta("rayos");
        (int clase, float metros, int puntos)[] porOrden =
        [
            (4, 20f, 100), (5, 36f, 100),                        // the large ones first
            (3, 12f, 80), (3, 30f, 120), (3, 25f, 80),           // then by worth and nearness
            (3, 35f, 80),                                        // the sixth
        ];
        Succionable[] presas = [.. Enumerable.Reverse(porOrden).Select(p => partida.Poner(p.clase, p.metros, puntos: p.puntos)).Reverse()];
        partida.Pulsar(Key.Q);
        for (int rayo = 1; rayo <= 5; rayo++)
        {
            partida.AvanzarHasta(() => !presas[rayo - 1].Alive(), 1f);
            Assert.Equal(presas[rayo..], presas.Where(p => p.Alive()));
        }
        partida.Avanzar(4f);
        Assert.True(presas[5].Alive());
        Assert.Equal(14 + 16 + 3 * 12, partida.Juego.TragadosDe("Pedacito"));
    }

    [Fact]
    public void Lightning_leaves_whole_what_the_town_still_asks_for()
    {
        PartidaDePrueba partida = ConCarta("rayos");
        partida.Poner(3, 20f, "Banco");
        partida.Pulsar(Key.Q);
        partida.Avanzar(4f);
        Assert.Equal((1, 0), (partida.Juego.TragadosDe("Banco"), partida.Juego.TragadosDe("Pedacito")));
    }

    [Fact]
    public void Lightning_spares_what_is_small_far_forbidden_or_a_prize()
    {
        PartidaDePrueba partida = ConCarta("rayos");
        ConfigPueblo pueblo = Campania.Actual;
        Succionable[] salvos =
        [
            partida.Poner(2, 12f), partida.Poner(4, 39f), partida.Poner(4, 15f, "Silo"), partida.Poner(6, 15f, "Obelisco"), partida.Poner(6, 15f, "Botin"),
        ];
        pueblo.prohibidoTipo = "Silo";
        try
        {
            partida.Pulsar(Key.Q);
            Assert.Contains(Scene.Roots, n => n.Name == "Rayo");
            partida.Avanzar(3f);
        }
        finally { pueblo.prohibidoTipo = null; }
        Assert.All(salvos, s => Assert.True(s.Alive() && !s.absorbido, s.tipo));
    }

    [Fact]
    public void A_pack_costs_its_price_holds_a_card_that_one_lacks_and_is_sold_one_at_a_time()
    {
        KuvraMain m = new PartidaDePrueba(pueblo: 2).Juego;
        Campania.AgregarCarta("turbo");
        HashSet<string> salieron = [];
        for (int i = 0; i < 80; i++)
        {
            Skins.GanarMonedas(500);
            Assert.True(m.ComprarSobre());
            Assert.Equal(0, Skins.Monedas());
            string nueva = Campania.Cartas()[1];
            salieron.Add(nueva);
            Campania.ConsumirCarta(nueva);
        }
        Assert.Equal(["ayuda", "escudo", "gigante", "iman", "rayos"], salieron.Order());

        Campania.ConsumirCarta("turbo");
        Skins.GanarMonedas(1000);
        Assert.True(m.ComprarSobre());
        Assert.False(m.ComprarSobre());                          // a hand is free, but the bought card is unused
        Assert.Equal((500, 1), (Skins.Monedas(), Campania.Cartas().Count));
    }
}

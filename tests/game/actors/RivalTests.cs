/*
 * Runs matches in PartidaDePrueba and checks how the rival storm chooses prey, grows, steals from
 * the player, fights for the loot and bumps into him. Most tests place the rival and its prey by
 * hand through Llamar and Poner, then either ask ElegirPresa directly or let Avanzar run the match
 * for a while. Where the player's own storm could spoil the result, it is switched off with activo
 * = false.
 */
using Xunit;

namespace Kuvra.Tests;

/// <summary>The rival storm in the real match.</summary>
public class RivalTests
{
    /// <summary>
    /// The position is written after the spawn, so the rival starts exactly where the test wants it
    /// and distances can be worked out by hand.
    /// </summary>
    static TornadoRival Llamar(PartidaDePrueba partida, Vector3 lugar)
    {
        partida.Juego.SpawnearRival();
        partida.Juego.rival!.Node.Position = lugar;
        return partida.Juego.rival;
    }

    /// <summary>
    /// The position set here replaces the one metre handed to partida.Poner, so only the class,
    /// kind and points of that call matter.
    /// </summary>
    static Succionable Poner(PartidaDePrueba partida, Vector3 lugar, string tipo, int clase, int puntos = 10)
    {
        Succionable s = partida.Poner(clase, 1f, tipo, puntos);
        s.Node.Position = lugar;
        return s;
    }

    [Theory]
    [InlineData(7)]
    [InlineData(24)]
    public void It_hunts_scores_and_grows_in_a_whole_town(int pueblo)
    {
        var partida = new PartidaDePrueba(pueblo: pueblo, conPueblo: true);
        partida.Tornado.activo = false;                                  // the player only watches
        partida.Juego.SpawnearRival();
        TornadoRival rival = partida.Juego.rival!;
        // At most 150 seconds of play, in steps of one second. It ends early at level 5, or when
        // the match is over, in which case the level check below fails.
        for (int s = 0; s < 150 && partida.Juego.JuegoActivo && rival.nivel < 5; s++)
        {
            // Strength and clock are refilled before each second, so the match cannot end by
            // either of them before the rival has had its time.
            partida.Juego.fuerza = partida.Juego.tiempoRestante = 99f;
            partida.Avanzar(1f);
        }
        Assert.True(rival.nivel == 5 && rival.puntos > 0, $"level {rival.nivel}, {rival.puntos} points");
        // The entries of segNivel must rise with the level, so they are read as moments in the
        // match and not as time spent on a level.
        Assert.True(rival.segNivel[5] > rival.segNivel[2] && rival.segNivel[2] > 0f);
    }

    [Fact]
    public void What_it_needs_to_grow_is_worth_a_longer_way()
    {
        var partida = new PartidaDePrueba(pueblo: 9);
        TornadoRival rival = Llamar(partida, new(-40f, 0f, -40f));
        string falta = Campania.CuotaDe(1)[0].tipo;
        // The plain thing lies 10 m from the rival, the needed kind 30 m away, both with 10
        // points. Distance alone would choose the near one.
        Poner(partida, new(-40f, 0f, -30f), "Cosa", 1);
        Succionable lejos = Poner(partida, new(-40f, 0f, -10f), falta, 1);
        Poner(partida, new(-40f, 0f, -39f), "Grande", 5, 999);           // nothing for a small storm
        // Enough of the kind, or the match would keep the last ones for the player.
        for (int i = 0; i < 60; i++) Poner(partida, new(50f, 0f, 50f), falta, 1);
        Assert.Same(lejos, rival.ElegirPresa());
    }

    [Fact]
    public void Late_towns_meet_a_grown_thief_who_takes_what_lies_before_the_player()
    {
        // In this town the rival already starts at level 2 with the quota of level 1 counted as
        // met, which the two checks below pin down.
        var partida = new PartidaDePrueba(pueblo: 33);
        partida.Tornado.activo = false;
        partida.Tornado.Node.Position = Vector3.Zero;
        TornadoRival rival = Llamar(partida, new(0f, 0f, 24f));
        Assert.Equal(2, rival.nivel);
        Assert.True(rival.CuotaCumplida(1) && !rival.CuotaCumplida(2));

        // Both things are 14 m from the player and about 27.8 m from the rival (24 and 14 at right
        // angles), so only their points, 20 against 12, and the player's course can decide.
        Poner(partida, new(-14f, 0f, 0f), "Cosa", 1, 20);
        Succionable delante = Poner(partida, new(14f, 0f, 0f), "Cosa", 1, 12);
        // One step is needed for the rival to settle on a plan; ElegirPresa is then asked under
        // Robar.
        partida.Avanzar(PartidaDePrueba.DT);
        Assert.Equal(TornadoRival.Plan.Robar, rival.plan);
        // He now heads along +X towards the thing with fewer points, which must win over the
        // better one behind him.
        partida.Tornado.velocidad = new(8f, 0f, 0f);
        Assert.Same(delante, rival.ElegirPresa());
        partida.Tornado.velocidad = default;
        Assert.NotSame(delante, rival.ElegirPresa());                   // he goes nowhere: the better one
    }

    [Theory]
    //          goal met  of eight together it leaves
    [InlineData(false,    4)]
    [InlineData(true,     0)]
    public void Vehicles_that_the_town_asks_for_are_left_to_the_player(bool cumplido, int quedan)
    {
        var partida = new PartidaDePrueba(nivel: 5, pueblo: 5);         // needs none to grow
        partida.Tornado.activo = false;
        TornadoRival rival = Llamar(partida, new(40f, 0f, 40f));
        rival.nivel = 4;
        // Three vehicles are still missing from the goal. With it unmet, four of the eight must
        // survive, one more than he needs; with it met, none has to.
        partida.Juego.vehiculosTragados = Campania.Actual.objetivoValor - 3;
        partida.Juego.objetivoCumplido = cumplido;
        // Cars of class 3 and buses of class 4 alternate, 2 m in front of a rival of level 4 and
        // 0.3 m apart, so reach and size keep it from none of them.
        for (int i = 0; i < 8; i++) Poner(partida, new(40f + 0.3f * i, 0f, 42f), i % 2 == 0 ? "Auto" : "Colectivo", 3 + i % 2);
        partida.Avanzar(3f);
        Assert.Equal(quedan, Succionable.Todos.Count);
    }

    [Theory]
    //          stage  cars that stand  it may take one
    [InlineData(0,     6,               true)]
    [InlineData(0,     5,               false)]                 // the second stage asks for four
    [InlineData(2,     1,               true)]
    public void What_a_stage_asks_for_is_left_to_the_player(int etapa, int autos, bool puede)
    {
        var partida = new PartidaDePrueba(nivel: 5, pueblo: 26);        // needs none to grow
        partida.Juego.etapaActual = etapa;
        // The cars stand 40 m off and no time passes: the question goes straight to the rule,
        // which must answer the opposite of "it may take one".
        for (int i = 0; i < autos; i++) partida.Poner(3, metros: 40f, "Auto");
        Assert.Equal(!puede, partida.Juego.EsItemCriticoDeLista("Auto"));
    }

    [Fact]
    public void For_the_loot_it_rears_up_and_cuts_the_player_off()
    {
        var partida = new PartidaDePrueba(nivel: 4, pueblo: 6, conPueblo: true);
        Succionable botin = GeneradorPueblo.BotinActual!;
        // The rival starts 20 m from the loot on one side and the player 6 m on the other, so it
        // has to cover the longer way.
        TornadoRival rival = Llamar(partida, botin.Node.Position.Flat() + new Vector3(20f, 0f, 0f));
        partida.Tornado.activo = false;
        partida.Tornado.Node.Position = botin.Node.Position.Flat() - new Vector3(6f, 0f, 0f);
        Assert.Equal(1, rival.nivel);

        partida.Juego.disputaActiva = true;
        partida.Avanzar(0.1f);
        // At level 1 it was too small to matter; the open dispute lifts it to one below the class
        // of the loot.
        Assert.Equal(GeneradorPueblo.ClaseBotin - 1, rival.nivel);
        Assert.Equal(TornadoRival.Plan.Botin, rival.plan);
        // Either outcome ends the wait: it has run into the player, or the loot has been
        // swallowed.
        partida.AvanzarHasta(() => rival.choques > 0 || botin.absorbido, 8f);
    }

    [Fact]
    public void Bumping_into_it_throws_both_apart_but_not_at_every_step()
    {
        var partida = new PartidaDePrueba(pueblo: 6);
        TornadoRival rival = Llamar(partida, partida.Tornado.Node.Position + new Vector3(3f, 0f, 0f));
        partida.Avanzar(PartidaDePrueba.DT);
        Assert.Equal(1, rival.choques);
        // The rival stands on the +X side, so being thrown apart means negative X for the player
        // and positive X for the rival.
        Assert.True(partida.Tornado.velocidad.X < -5f && rival.velocidad.X > 5f);
        // Put back into contact, the two must get through a whole second without a second bump
        // being counted.
        rival.Node.Position = partida.Tornado.Node.Position + new Vector3(3f, 0f, 0f);
        partida.Avanzar(1f);
        Assert.Equal(1, rival.choques);
    }
}

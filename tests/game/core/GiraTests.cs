using Xunit;

namespace Kuvra.Tests;

/// <summary>The endless tour: waves, guns, bands, razed towns and records.</summary>
public class GiraTests
{
    [Fact]
    public void The_next_town_of_the_tour_takes_the_place_of_the_old_one()
    {
        var partida = new PartidaDePrueba(conPueblo: true, devastacion: true);
        KuvraMain m = partida.Juego;
        Succionable deAntes = Succionable.Todos[0];
        partida.Tornado.activo = false;
        partida.Tragar("Cosa");
        (m.nivel, m.oleada, m.puntos) = (3, 3, 0);
        partida.Tornado.SubirNivel(3);
        m.IniciarMudanza(porLosJefes: false);
        m.IniciarMudanza(porLosJefes: false);                    // only once
        Assert.Equal((1, 1700), (m.pueblosArrasados, m.puntos));
        partida.AvanzarHasta(() => !m.EnMudanza, 3f);

        Assert.Same(m, partida.Juego);
        Assert.False(deAntes.Alive());
        Assert.All(Succionable.Todos, s => Assert.True(s.Alive()));
        Assert.Single(m.Node, n => n.Name.StartsWith("Pueblo"));
        Assert.Equal((1, 1, 2, true), (Campania.giraIdx, m.nivel, m.oleada, partida.Tornado.activo));
        Assert.Equal((1, 0), (partida.Tornado.nivel, m.TragadosDe("Cosa")));   // it grows from nothing again
        Assert.Equal(m.AspirablesVivos(), m.aspirablesIniciales);
    }

    /// <summary>The tour in a cleared town that does not count as razed, with a storm that stands in its middle.</summary>
    static PartidaDePrueba Empezar(int nivel = 1)
    {
        var partida = new PartidaDePrueba(nivel, devastacion: true);
        partida.Juego.aspirablesIniciales = 0;
        partida.Tornado.activo = false;
        return partida;
    }

    /// <summary>Waits without starving.</summary>
    /// <returns>The seconds of play that it took.</returns>
    static float Esperar(PartidaDePrueba partida, Func<bool> listo, float segundos)
    {
        float desde = partida.Juego.juegoT;
        partida.AvanzarSano(listo, segundos);
        return partida.Juego.juegoT - desde;
    }

    [Theory]
    //          level  wave  next  seconds  trucks  a bite of 100 points
    [InlineData(1,     1,    3,    40f,     3,      145)]
    [InlineData(5,     4,    6,    25f,     6,      190)]
    [InlineData(1,     18,   20,   40f,     8,      400)]
    public void Wave_after_wave_brings_more_trucks_and_pays_more(int nivel, int oleada, int sigue, float segundos, int camionetas, int vale)
    {
        PartidaDePrueba partida = Empezar(nivel);
        KuvraMain m = partida.Juego;
        (m.oleada, m.oleadaT, m.jefesRespiroT) = (oleada, 0f, 999f);   // no band comes in between
        m.disfrazT = 999f;                                             // and nobody shoots
        partida.Avanzar(PartidaDePrueba.DT);
        Assert.Equal(segundos, Esperar(partida, () => m.oleada == sigue, 45f), 0.1f);
        Assert.Equal(camionetas, m.cazadores.Count(c => c.Alive() && !c.retirada));
        m.misionActiva = false;                                        // it would pay, too
        partida.Tragar("Cosa", puntos: 100);
        Assert.InRange(m.puntos, vale - 1, vale);
    }

    [Fact]
    public void The_thirtieth_wave_is_the_last()
    {
        PartidaDePrueba partida = Empezar();
        (partida.Juego.oleada, partida.Juego.oleadaT) = (30, 0f);
        partida.Avanzar(0.1f);
        Assert.Equal(30, partida.Juego.oleada);
    }

    [Theory]
    [InlineData(2,  0)]
    [InlineData(3,  1)]
    [InlineData(4,  1)]
    [InlineData(5,  2)]
    [InlineData(10, 4)]
    [InlineData(30, 5)]
    public void From_the_third_wave_on_guns_come_far_from_the_storm(int oleada, int baterias)
    {
        PartidaDePrueba partida = Empezar();
        KuvraMain m = partida.Juego;
        (m.oleada, m.disfrazT) = (oleada, 999f);
        Esperar(partida, () => m.juegoT > 4f, 5f);
        Assert.Equal(Math.Min(baterias, 1), m.BateriasVivas);          // one at a time
        Esperar(partida, () => m.juegoT > 25f, 25f);
        Assert.Equal(baterias, m.BateriasVivas);
        Assert.All(BateriaNPC.Todas, b => Assert.InRange(Calc.FlatDistance(b.Node.Position, partida.Tornado.Node.Position), 30f, 999f));
    }

    [Theory]
    //          razed  band  life
    [InlineData(0,     1,    20f)]
    [InlineData(2,     3,    22f)]
    [InlineData(10,    6,    39f)]
    public void A_grown_storm_meets_a_band_and_meanwhile_waves_and_guns_wait(int arrasados, int banda, float vida)
    {
        PartidaDePrueba partida = Empezar(nivel: 3);
        KuvraMain m = partida.Juego;
        m.pueblosArrasados = arrasados;
        Esperar(partida, () => m.juegoT > 9f, 10f);
        Assert.False(AsaltoFinal.I.Alive());
        m.nivel = 4;
        Assert.Equal(7f, Esperar(partida, () => AsaltoFinal.I.Alive(), 9f), 0.1f);
        Esperar(partida, () => PamperoNegro.Vivos.Count > 0, 3f);

        (m.oleada, m.oleadaT) = (5, 1f);
        Esperar(partida, () => m.juegoT > 26f, 15f);
        Assert.Equal((banda, 5, 0), (PamperoNegro.Vivos.Count, m.oleada, m.BateriasVivas));
        Assert.All(PamperoNegro.Vivos, j => Assert.Equal(vida, j.vidaMax, 0.01f));
    }

    [Fact]
    public void A_town_is_razed_when_little_more_than_a_fifth_of_it_stands()
    {
        var partida = new PartidaDePrueba(conPueblo: true, devastacion: true);
        KuvraMain m = partida.Juego;
        partida.Tornado.activo = false;
        List<Succionable> enPie = Succionable.Todos.FindAll(s => !s.absorbido && !s.esMovil);
        void Dejar(float parte)
        {
            foreach (Succionable s in enPie.Skip((int)(parte * enPie.Count)))
                if (s.Alive()) s.Node.DestroyNow();
        }

        Dejar(0.235f);
        partida.Avanzar(2.5f);
        Assert.False(m.EnMudanza);
        Dejar(0.21f);
        var (puntos, monedas) = (m.puntos, Skins.Monedas());
        m.fuerza = 50f;
        partida.AvanzarHasta(() => m.EnMudanza, 2.1f);
        Assert.Equal((1, 900, 5, 75f), (m.pueblosArrasados, m.puntos - puntos, Skins.Monedas() - monedas, m.fuerza));
        Assert.Equal((m.puntos, 1), (Campania.RecordDevastacion(), Campania.RecordPueblos()));   // a power cut may come before the end
        m.Derrotar();
        Assert.Equal((true, true), (m.fueRecord, m.fueRecordPueblos));
    }

    [Fact]
    public void Points_and_razed_towns_are_two_records_and_the_campaign_learns_nothing_of_them()
    {
        (int puntos, int pueblos, bool dePuntos, bool dePueblos, int mejorPuntos, int mejorPueblos)[] giras =
        [
            //  the tour    a new record    the records afterwards
            (5000, 2,       true,  true,    5000, 2),
            (9000, 1,       true,  false,   9000, 2),
            (100,  3,       false, true,    9000, 3),
            (9000, 3,       false, false,   9000, 3),
        ];
        var partida = new PartidaDePrueba();
        foreach (var gira in giras)
        {
            partida.Cargar(1, devastacion: true);
            KuvraMain m = partida.Juego;
            (m.puntos, m.pueblosArrasados) = (gira.puntos, gira.pueblos);
            m.Derrotar();
            Assert.Equal(gira, (m.puntos, m.pueblosArrasados, m.fueRecord, m.fueRecordPueblos, Campania.RecordDevastacion(), Campania.RecordPueblos()));
        }
        Assert.Equal((0, 0, 0), (Campania.Record(0), Campania.Estrellas(0), KuvraMain.derrotasSeguidas));
    }

    [Theory]
    [InlineData("menu")]
    [InlineData("retry")]
    [InlineData("another town")]
    [InlineData("closed window")]
    public void Whoever_leaves_the_tour_keeps_its_records(string salida)
    {
        KuvraMain m = Empezar().Juego;
        (m.puntos, m.pueblosArrasados) = (50000, 7);
        if (salida == "menu") m.IrAlMenu();
        else if (salida == "retry") m.Reintentar();
        else if (salida == "another town") m.ElegirPueblo(4);
        else Scene.Clear();                                            // as the program does before it saves
        Scene.FinishLoad();
        Assert.Equal((50000, 7), (Campania.RecordDevastacion(), Campania.RecordPueblos()));
        Assert.Equal(0, Campania.Record(0));
    }
}

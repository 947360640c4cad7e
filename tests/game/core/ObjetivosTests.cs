using Kuvra.Tools;
using Xunit;

namespace Kuvra.Tests;

/// <summary>Winning: goals, missions and the race for the loot.</summary>
public class ObjetivosTests
{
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
        Assert.Equal((3, 30, 3), (m.estrellasGanadas, m.monedasRonda, Campania.Estrellas(pueblo - 1)));
        Assert.True(m.PremioPendiente);
        Assert.Equal(3, m.cartas.Distinct().Count());

        partida.Cargar(pueblo);                                  // the same again earns no coins
        Cumplir(partida, Campania.Actual);
        partida.AvanzarHasta(() => partida.Juego.estado == KuvraMain.Estado.Final, 5f);
        Assert.Equal((3, 0), (partida.Juego.estrellasGanadas, partida.Juego.monedasRonda));
    }

    /// <summary>In seconds of play, whatever the clock shows.</summary>
    [Theory]
    [InlineData(2, 2)]
    [InlineData(2, 3)]
    [InlineData(6, 3)]
    public void A_star_for_speed_is_won_within_the_seconds_that_its_line_names(int pueblo, int estrella)
    {
        var partida = new PartidaDePrueba();
        foreach (float despues in (float[])[-3f, 1f])            // to meet the goal takes a second
        {
            partida.Cargar(pueblo);
            ConfigPueblo c = Campania.Actual;
            string linea = estrella == 3 ? c.estrella3Texto : c.estrella2Texto;
            partida.Juego.juegoT = int.Parse(string.Concat(linea.Where(char.IsDigit))) + despues;
            partida.Sanar();
            Cumplir(partida, c);
            Assert.Equal(despues < 0f ? estrella : estrella - 1, c.meta.Estrellas(partida.Juego));
        }
    }

    /// <summary>Feeds the storm exactly what the town wants.</summary>
    static void Cumplir(PartidaDePrueba partida, ConfigPueblo c)
    {
        partida.Vaciar();
        switch (c.objetivo)
        {
            case TipoObjetivo.Lista:
                for (int k = 0; k < c.listaTipos!.Length; k++) partida.Tragar(c.listaTipos[k], c.listaCants![k]);
                break;
            case TipoObjetivo.Vehiculos: partida.Tragar("Auto", c.objetivoValor); break;
            case TipoObjetivo.Etapas:
                KuvraMain m = partida.Juego;
                m.nivel = 3;
                partida.Avanzar(0.1f);
                Assert.Equal(1, m.etapaActual);                  // "grow" is done, and the next counts from now on
                partida.Tragar("Casa", 2);
                Assert.Equal(2, m.etapaActual);
                partida.Tragar("Cosa", puntos: 5000);
                partida.Avanzar(0.1f);
                Assert.StartsWith("ETAPA 3/3", Campania.ProgresoTexto(m));
                break;
            default: partida.Tragar("Cosa", puntos: c.objetivoValor); break;
        }
    }

    [Theory]
    [InlineData(false)]                                          // nobody sees laundry
    [InlineData(true)]                                           // and the storm grows by it
    public void The_bite_that_wins_is_announced_as_a_victory(bool crece)
    {
        var partida = new PartidaDePrueba(pueblo: 2);
        KuvraMain m = partida.Juego;
        for (int i = 0; crece && i < m.CuotaItems; i++) m.tragadosPorTipo[m.CuotaTipo(i)!] = 99;
        m.tragadosPorTipo["Maceta"] = 4;
        partida.Tragar("Tendedero");
        Assert.Equal((crece ? 2 : 1, true, Idioma.T("main.victoria")), (m.nivel, m.Disfrazado, m.anuncio));
    }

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

    [Fact]
    public void Obelisk_wakes_the_ancestral_storm_and_ends_the_match_with_it()
    {
        var partida = new PartidaDePrueba(pueblo: 10);
        KuvraMain m = partida.Juego;
        partida.Tragar("Obelisco", clase: 6, puntos: 500);
        Assert.Equal((true, true, false), (m.objetivoCumplido, m.ancestralActivo, m.victoria));
        partida.AvanzarHasta(() => m.estado == KuvraMain.Estado.Final, 21f);
        Assert.Equal(3, m.estrellasGanadas);
    }

    [Fact]
    public void The_rival_can_win_the_race()
    {
        var partida = new PartidaDePrueba(pueblo: 9);
        partida.AvanzarHasta(() => partida.Juego.rival.Alive(), 4f);
        partida.Tragar("Cosa", puntos: 1200, quien: partida.Juego.rival!.Node);   // it scores threefold
        partida.Avanzar(0.1f);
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
        Assert.Equal((true, 2, "silos"), (partida.Juego.derrota, partida.Juego.totalTragados, partida.Juego.motivoDerrota));
    }

    [Theory]
    //          town  grows to
    [InlineData(14,   3,        false)]
    [InlineData(14,   4,        true)]    // factory halls
    [InlineData(29,   5,        true)]    // towers
    public void A_storm_is_warned_when_it_has_grown_to_the_size_of_what_is_forbidden(int pueblo, int llega, bool avisa)
    {
        var partida = new PartidaDePrueba(llega - 1, pueblo);
        KuvraMain m = partida.Juego;
        for (int i = 0; i < m.CuotaItems; i++) m.tragadosPorTipo[m.CuotaTipo(i)!] = 99;
        (m.misionActiva, m.misionActual) = (true, new(KuvraMain.TipoMision.AspirarTipo, "Cosa", 1, "main.tut.macetas"));
        partida.Tragar("Cosa");
        Assert.Equal(1, m.racha);                                // the same bite completes a mission
        (m.mitadAnunciada, m.vehiculosTragados) = (true, 22);
        partida.Tragar("Tendedero");                             // a disguise, and the goal is near: nothing talks over the warning
        Assert.Equal((llega, avisa), (m.nivel, m.anuncio.Contains(Campania.Actual.prohibidoTexto!.ToUpperInvariant())));
    }

    [Fact]
    public void The_call_of_the_goal_is_read_before_anything_else_is_said()
    {
        var partida = new PartidaDePrueba(pueblo: 3);
        KuvraMain m = partida.Juego;
        partida.Tragar("Tendedero");
        Assert.True(m.Disfrazado);
        Assert.Contains(Campania.Actual.objetivoTexto.ToUpperInvariant(), m.anuncio);
        m.Hint("hambre", Idioma.T("main.hint.hambre"));          // one hint is waiting already
        partida.AvanzarHasta(() => m.anuncio == Idioma.T("main.hint.botin"), 3f);
        partida.AvanzarHasta(() => m.anuncio == Idioma.T("main.hint.hambre"), 5f);
    }

    [Fact]
    public void The_last_obelisk_ends_in_a_party()
    {
        var partida = new PartidaDePrueba(pueblo: 60);
        KuvraMain m = partida.Juego;
        Assert.Equal((5, 5), (m.nivel, partida.Tornado.nivel));
        partida.Tragar("Obelisco", clase: 6, puntos: 500);
        m.ancestralRestante = 0.5f;
        m.calor = m.mojadoT = m.calambreT = m.disfrazT = 5f;     // hunted, soaked, cramped, under a sheet and a giant
        m.slots.Add(new() { id = "gigante", activoT = 5f });
        partida.AvanzarHasta(() => m.estado == KuvraMain.Estado.Final, 2f);
        Assert.Equal((true, false), (m.finFiesta, m.PremioPendiente));
        partida.Avanzar(15f);
        Gui.RunFrame();                                          // the cards say what they leave free
        partida.Avanzar(5f);
        Assert.Equal((Tornado.Expresion.Contento, false), (partida.Tornado.expr, m.Disfrazado));
        Assert.Equal(partida.Tornado.pupilaIzq!.LocalPosition, partida.Tornado.pupilaDer!.LocalPosition);
        Assert.True(partida.Tornado.Node.Active);                // it stays, and the camera walks round it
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
            for (int i = 0; i < 13 && m.misionActiva; i++) partida.Tragar("Cosa", puntos: 0);
            Assert.Equal((racha, 100 * racha), (m.racha, m.puntos - antes));
            m.comboTimer = 0.01f;
            partida.Avanzar(0.1f);
        }
        m.misionCooldown = 0f;
        partida.Avanzar(41f);                                    // no progress: the streak is lost
        Assert.Equal((0, true), (m.racha, m.misionActiva));
    }

    // ── loot: four ways out of the race for it ──────────────────────────────
    [Theory]
    [InlineData("player", EstadoBotin.Nuestro, 30)]
    [InlineData("rival", EstadoBotin.DelRival, 0)]
    [InlineData("leave", EstadoBotin.Quedo, 0)]
    [InlineData("clock", EstadoBotin.Quedo, 0)]
    public void Race_for_the_loot_always_ends_in_victory(string quien, EstadoBotin estado, int monedas)
    {
        var partida = new PartidaDePrueba(pueblo: 3);
        KuvraMain m = partida.Juego;
        Succionable botin = partida.Poner(6, metros: 20f, "Botin");
        GeneradorPueblo.BotinActual = botin;
        GeneradorPueblo.ClaseBotin = 3;
        m.tiempoRestante = 7f;
        partida.Tragar("Banco", 3);
        partida.Tragar("Arbol", 5);
        Assert.Equal((true, false, 3), (m.disputaActiva, m.victoria, botin.clase));
        Assert.InRange(m.tiempoRestante, 19f, 20f);

        m.fuerza = 0f;                                           // nobody loses a match that is won
        m.Derrotar();
        Assert.Equal((1f, false), (m.fuerza, m.derrota));

        if (quien == "rival") m.SpawnearRival();
        if (quien == "player") botin.Absorber(partida.Tornado.Node);
        else if (quien == "rival")
        {
            static bool DicenQueCorren() => PantallaDePrueba.Leer().Any(t => t.Text.Contains("BOTIN · VOS") || t.Text.Contains("ES CHICO TODAVIA"));
            DicenQueCorren();                                    // the screen fades in
            partida.Avanzar(0.5f);
            Assert.True(DicenQueCorren());
            botin.Absorber(m.rival!.Node);
            partida.AvanzarHasta(() => m.botinEstadoRonda == EstadoBotin.DelRival, 2f);
            Assert.False(DicenQueCorren());
        }
        else if (quien == "leave")
        {
            Stage.Pass(3f);                                      // the banner has made way for the panel
            PantallaDePrueba.Tecla(Key.T);
            Assert.True(m.victoria);
        }
        partida.AvanzarHasta(() => m.estado == KuvraMain.Estado.Final, 25f);
        Assert.Equal((true, estado, monedas), (m.objetivoCumplido, m.botinEstadoRonda, m.monedasBotinRonda));
        Assert.Equal(estado == EstadoBotin.Quedo ? EstadoBotin.Ninguno : estado, Campania.Botin(2));
        Assert.True(m.estrellasGanadas > 0);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void Whoever_is_too_small_for_the_loot_is_told_to_grow_first(int nivel, bool avisa)
    {
        var partida = new PartidaDePrueba(nivel, pueblo: 3);
        Vector3 lugar = (GeneradorPueblo.BotinActual = partida.Poner(6, metros: 40f, "Botin")).Node.Position;
        GeneradorPueblo.ClaseBotin = 3;
        bool SeLee() => PantallaDePrueba.Leer().Any(t => t.Text.Contains(Idioma.T("main.aviso.crecer")));
        Assert.False(SeLee());                                   // and the screen begins to fade in
        partida.Tragar("Banco", 3);
        partida.Tragar("Arbol", 5);
        partida.Avanzar(0.5f);
        Assert.Equal(avisa, SeLee());

        partida.Avanzar(4f);
        Assert.False(SeLee());
        partida.Tornado.Node.Position = lugar;
        partida.Avanzar(1f);
        Assert.Equal(avisa, SeLee());
        partida.Avanzar(2.1f);                                   // and again, for as long as it pulls
        Assert.Equal(avisa, SeLee());
    }
}

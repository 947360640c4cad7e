/*
 * Follows the stalking storm through a match: it comes by itself, throws houses at the player,
 * leaves rubble and goes when the match ends. Empezar builds the common start, and each test then
 * waits on the static CasazoEnVuelo to know when a house is in the air and when it is down.
 * Strength is refilled at chosen moments so that its later value tells of a hit or a miss and not
 * of hunger.
 */
using Xunit;

namespace Kuvra.Tests;

/// <summary>The stalking storm and its houses.</summary>
public class AcosadorTests
{
    const int SOBREVIVIR = 12, SOBREVIVIR_TARDE = 47;                    // towns

    /// <summary>
    /// The player's storm is frozen at the origin, so it moves only when a test moves it. The
    /// houses are placed at 15, 23, 31 and 39 once the stalker is there, so that it has something
    /// to throw.
    /// </summary>
    static PartidaDePrueba Empezar(int pueblo, out PamperoAcosador acosador)
    {
        var partida = new PartidaDePrueba(pueblo: pueblo);
        partida.Tornado.activo = false;
        partida.Tornado.Node.Position = Vector3.Zero;
        partida.AvanzarHasta(() => PamperoAcosador.I.Alive(), 6f);       // it comes by itself
        acosador = PamperoAcosador.I!;
        for (int i = 0; i < 4; i++) partida.Poner(4, 15f + 8f * i, "Casa");
        return partida;
    }

    [Fact]
    public void Who_stands_still_is_hit_and_who_runs_wins_strength_from_the_rubble()
    {
        PartidaDePrueba partida = Empezar(SOBREVIVIR, out _);
        // Refilled before the wait, so he lives to see the throw, and again once the house flies,
        // so the loss below belongs to the impact.
        partida.Sanar();
        partida.AvanzarHasta(() => PamperoAcosador.CasazoEnVuelo, 15f);
        partida.Sanar();
        partida.AvanzarHasta(() => !PamperoAcosador.CasazoEnVuelo, 4f);
        Assert.True(partida.Juego.fuerza < 75f && partida.Juego.CasazoEnGracia);

        partida.Sanar();
        partida.AvanzarHasta(() => PamperoAcosador.CasazoEnVuelo, 15f);
        partida.Sanar();
        // Moved after the throw, when the target is already fixed; 14 m is enough for the house to
        // miss.
        partida.Tornado.Node.Position += new Vector3(14f, 0f, 0f);       // out of the red ring
        partida.AvanzarHasta(() => !PamperoAcosador.CasazoEnVuelo, 4f);
        Assert.True(partida.Juego.fuerza > 90f);
        Succionable pedazon = Succionable.Todos.Single(s => s.tipo == "Pedazon");
        Assert.Equal(2, pedazon.clase);                                  // never too big for long

        partida.Juego.fuerza = 50f;
        pedazon.Absorber(partida.Tornado.Node);
        partida.AvanzarHasta(() => !pedazon.Alive(), 2f);
        // One more frame after the rubble is gone, so that its strength has been credited: 50 + 8
        // = 58 is the least allowed.
        partida.Avanzar(PartidaDePrueba.DT);
        Assert.InRange(partida.Juego.fuerza, 58f, 70f);                  // 8 for the rubble, the rest for the bite
    }

    [Fact]
    public void Later_it_throws_two_at_a_time()
    {
        PartidaDePrueba partida = Empezar(SOBREVIVIR_TARDE, out _);
        int alMismoTiempo = 0;
        var enElAire = new List<CasazoAcosador>();
        // Looks every 0.1 s for up to 15 s and stops at the first moment with two active houses.
        // CollectAll adds to the list it is given, so the list is emptied first.
        for (float t = 0f; t < 15f && alMismoTiempo < 2; t += 0.1f)
        {
            partida.Sanar();
            partida.Avanzar(0.1f);
            enElAire.Clear();
            Scene.CollectAll(enElAire);
            alMismoTiempo = enElAire.Count(c => c.activo);
        }
        Assert.Equal(2, alMismoTiempo);
    }

    [Theory]
    //          town                shield  steps aside  is praised for it
    [InlineData(SOBREVIVIR_TARDE,   false,  false,       false)]         // the second house comes down on a storm that still reels
    [InlineData(SOBREVIVIR,         true,   false,       false)]
    [InlineData(SOBREVIVIR,         false,  true,        true)]
    public void Only_a_house_that_missed_was_dodged(int pueblo, bool escudo, bool seCorre, bool elogia)
    {
        PartidaDePrueba partida = Empezar(pueblo, out _);
        KuvraMain m = partida.Juego;
        // Active for 99 s, longer than the waits below can last, so the shield cannot run out
        // before the house lands.
        if (escudo) m.slots.Add(new() { id = "escudo", activoT = 99f });
        var dicho = new HashSet<string>();
        // Hands its argument back unchanged, so it can serve as the condition of the wait while it
        // notes each announcement; only the current one can be read, and a later one would replace
        // it.
        bool Escuchar(bool listo)
        {
            partida.Sanar();
            dicho.Add(m.anuncio);
            return listo;
        }
        partida.AvanzarHasta(() => Escuchar(PamperoAcosador.CasazoEnVuelo), 15f);
        if (seCorre) partida.Tornado.Node.Position += new Vector3(14f, 0f, 0f);
        partida.AvanzarHasta(() => Escuchar(!PamperoAcosador.CasazoEnVuelo), 5f);
        // Praise may be spoken in the frame after the landing, so one more is stepped and listened
        // to.
        partida.Avanzar(PartidaDePrueba.DT);
        Escuchar(true);
        Assert.Equal(elogia, dicho.Contains(Idioma.T("bosses.acosador.esquivaste")));
    }

    [Fact]
    public void A_player_in_a_corner_does_not_pin_it_there()
    {
        PartidaDePrueba partida = Empezar(SOBREVIVIR, out PamperoAcosador acosador);
        float borde = GeneradorPueblo.MITAD;
        Vector3 rincon = new(0.9f * borde, 0f, 0.9f * borde);
        partida.AvanzarHasta(() => acosador.fase == PamperoAcosador.F_ACOSANDO, 3f);
        acosador.Node.Position = new(borde - 4f, 0f, borde - 4f);       // between him and the corner
        float recorrido = 0f;
        for (int i = 0; i < 80; i++)
        {
            partida.Sanar();
            // Put back before every step, so the player stays in the corner whatever pushes him.
            partida.Tornado.Node.Position = rincon;
            Vector3 antes = acosador.Node.Position;
            partida.Avanzar(0.1f);
            // Adds up the path and not the distance from the start, so circling counts as moving.
            // 40 m in 80 steps of 0.1 s means 5 m/s on average.
            recorrido += Vector3.Distance(antes, acosador.Node.Position);
        }
        Assert.True(recorrido > 40f, $"only {recorrido} m in 8 s");
    }

    [Fact]
    public void It_leaves_with_the_match_and_takes_everything_along()
    {
        PartidaDePrueba partida = Empezar(SOBREVIVIR, out PamperoAcosador acosador);
        partida.Sanar();
        // The match is ended with a house in the air, so that there is a throw with its shadow and
        // marks to be cleared.
        partida.AvanzarHasta(() => PamperoAcosador.CasazoEnVuelo, 15f);
        partida.Juego.Finalizar();
        partida.Avanzar(3f);
        Assert.False(acosador.Alive() || PamperoAcosador.I.Alive());
        string[] suyo = ["Casazo", "SombraCasazo", "CasaMunicion", "MarcaLock", "AnilloGracia"];
        // Names are compared by their beginning, so numbered or lengthened ones are found too.
        Assert.DoesNotContain(Scene.Roots, n => suyo.Any(s => n.Name.StartsWith(s, StringComparison.Ordinal)));
    }
}

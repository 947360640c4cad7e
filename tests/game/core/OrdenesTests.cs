/*
 * Checks how a match hands over to the next one, to the menu or to another town. The tests act on
 * the match in partida.Juego and then advance one step, because a requested scene load takes
 * effect only there. A reference to the old match, kept from before, shows by identity whether a
 * new one was built, so partida.Juego has to be read again after the step.
 */
using Xunit;

namespace Kuvra.Tests;

/// <summary>The ways from one match to the next.</summary>
public class OrdenesTests
{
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
        // The retry flag is used up by the load: the new match stands in Intro instead of Menu,
        // and the flag is already false again.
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
    /// The waits sit close to the limits: N answers at 1.3 seconds but not at 1.1, and M after a
    /// win at 2.1 but not at 1.9.
    /// </summary>
    [Theory]
    //          town  won    seconds of results  key    leads to town  (0: the menu, -1: nowhere)
    [InlineData(2,    true,  1.3f,               Key.N, 3)]
    [InlineData(2,    true,  1.1f,               Key.N, -1)]
    [InlineData(2,    false, 3f,                 Key.N, -1)]
    [InlineData(60,   true,  3f,                 Key.N, -1)]
    [InlineData(2,    true,  2.1f,               Key.M, 0)]
    [InlineData(2,    true,  1.9f,               Key.M, -1)]
    [InlineData(2,    false, 1.3f,               Key.M, 0)]
    [InlineData(2,    false, 1.3f,               Key.R, 2)]
    public void Keys_lead_on_from_the_results(int pueblo, bool gana, float segundos, Key tecla, int destino)
    {
        var partida = new PartidaDePrueba(pueblo: pueblo);
        KuvraMain m = partida.Juego;
        if (gana) (m.objetivoCumplido, m.tiempoRestante) = (true, 0f);
        else m.Derrotar();
        partida.AvanzarHasta(() => m.estado == KuvraMain.Estado.Final && m.finalT >= segundos, 5f);
        // A pending prize would hold the keys back, so it is turned down first.
        m.RechazarPremio();
        partida.Pulsar(tecla);
        partida.Avanzar(PartidaDePrueba.DT);
        // Campania.actual counts from zero: N in town 2 moves it from 1 to 2, and adding one gives
        // 3.
        int llega = partida.Juego == m ? -1 : partida.Juego.estado == KuvraMain.Estado.Menu ? 0 : Campania.actual + 1;
        Assert.Equal(destino, llega);
    }
}

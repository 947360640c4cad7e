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
        m.oleada = 3;
        m.IniciarMudanza(porLosJefes: false);
        m.IniciarMudanza(porLosJefes: false);                    // only once
        Assert.Equal((1, 1700), (m.pueblosArrasados, m.puntos));
        partida.AvanzarHasta(() => !m.EnMudanza, 3f);

        Assert.Same(m, partida.Juego);
        Assert.False(deAntes.Alive());
        Assert.All(Succionable.Todos, s => Assert.True(s.Alive()));
        Assert.Single(m.Node, n => n.Name.StartsWith("Pueblo"));
        Assert.Equal((1, 1, 2, true), (Campania.giraIdx, m.nivel, m.oleada, partida.Tornado.activo));
        Assert.Equal(m.AspirablesVivos(), m.aspirablesIniciales);
    }
}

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
}

using Kuvra.Tools;
using Xunit;

namespace Kuvra.Tests;

/// <summary>The guns of the devastation tour.</summary>
public class BateriasTests
{
    static PartidaDePrueba Empezar(float metros, out BateriaNPC bateria)
    {
        var partida = new PartidaDePrueba();
        partida.Tornado.activo = false;
        partida.Tornado.Node.Position = Vector3.Zero;
        bateria = BateriaAntitornado.Crear(null, new(metros, 0f, 0f)).Get<BateriaNPC>()!;
        return partida;
    }

    [Theory]
    [InlineData(15f)]
    [InlineData(55f)]
    public void A_shell_lands_on_a_storm_that_stands_still_and_costs_twelve(float metros)
    {
        PartidaDePrueba partida = Empezar(metros, out _);
        partida.AvanzarHasta(() => ObusProyectil.Todos.Count > 0, 6f);
        // Strength is set only now, with the shell in the air, so that nothing lost while waiting
        // counts; 80 must fall to 68, give or take half a point.
        float antes = partida.Juego.fuerza = 80f;
        partida.Juego.anuncioT = 0f;
        partida.AvanzarHasta(() => ObusProyectil.Todos.Count == 0, 4f);
        Assert.Equal(antes - 12f, partida.Juego.fuerza, 0.5f);
        Assert.True(partida.Juego.anuncioT <= 0f, partida.Juego.anuncio);   // ring and blast have said it
        Assert.DoesNotContain(Scene.Roots, n => n.Name == "MarcaImpacto");
    }

    [Fact]
    public void On_the_coast_the_tour_builds_its_guns_on_dry_ground()
    {
        var partida = new PartidaDePrueba(devastacion: true, conPueblo: true);
        KuvraMain m = partida.Juego;
        Stage.TravelTo(2, () => partida.Avanzar(PartidaDePrueba.DT));
        Assert.True(GeneradorPueblo.HayLago);
        partida.Tornado.activo = false;
        for (int i = 0; i < 40; i++)
        {
            // The condition acts as well as looks: it puts back wave 3 and an expired timer
            // whenever it is asked, so a gun is due without waiting.
            partida.AvanzarHasta(() => { (m.oleada, m.bateriaTickT) = (3, 0f); return BateriaNPC.Todas.Count > 0; }, 1f);
            Vector3 p = BateriaNPC.Todas[0].Node.Position;
            Assert.False(GeneradorPueblo.EsAguaEnMundo(p.X, p.Z), $"gun {i} stands in the lake at {p}");
            // Without this Todas[0] would stay the first gun and be checked forty times.
            BateriaAntitornado.LimpiarTodas();
        }
    }

    [Theory]
    //          metres  in laundry  shoots
    [InlineData(59f,    false,      true)]
    [InlineData(61f,    false,      false)]
    [InlineData(30f,    true,       false)]
    public void Nobody_shoots_too_far_or_at_laundry(float metros, bool disfrazado, bool tira)
    {
        PartidaDePrueba partida = Empezar(metros, out _);
        partida.Juego.disfrazT = disfrazado ? 99f : 0f;
        Assert.Equal(tira, TiraEn(partida, 8f));
    }

    [Fact]
    public void Nobody_shoots_from_inside_a_storm()
    {
        PartidaDePrueba partida = Empezar(30f, out BateriaNPC bateria);
        Assert.False(TiraEn(partida, 2.1f));                     // aimed, and about to fire
        Assert.Equal(1, BateriaAntitornado.Vivas);
        // The gun leaves the count Vivas at once, before another frame runs.
        bateria.Node.Get<Succionable>()!.Absorber(partida.Tornado.Node);
        Assert.Equal(0, BateriaAntitornado.Vivas);
        Assert.False(TiraEn(partida, 3f));
        Assert.Empty(BateriaNPC.Todas);
    }

    /// <summary>Looks in every frame: a shell that has landed leaves no trace.</summary>
    static bool TiraEn(PartidaDePrueba partida, float segundos)
    {
        for (float t = 0f; t < segundos && ObusProyectil.Todos.Count == 0; t += PartidaDePrueba.DT) partida.Avanzar(PartidaDePrueba.DT);
        return ObusProyectil.Todos.Count > 0;
    }
}

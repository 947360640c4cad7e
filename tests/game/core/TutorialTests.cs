using Xunit;

namespace Kuvra.Tests;

/// <summary>What guides a beginner: lessons and rings.</summary>
public class TutorialTests
{
    [Fact]
    public void First_lesson_goes_step_by_step_and_is_learnt_for_ever()
    {
        var partida = new PartidaDePrueba();
        KuvraMain m = partida.Juego;
        partida.Poner(1, 30f, "Tacho");
        partida.AvanzarHasta(() => TutorialKuvra.EsActivo("n1.mover"), 2f);
        float reloj = m.tiempoRestante;
        partida.Avanzar(1f);
        Assert.Equal(reloj, m.tiempoRestante, 0.05f);            // the clock waits for beginners

        Input.Press(Key.Left);
        partida.Avanzar(0.7f);
        Input.Release(Key.Left);
        Assert.True(TutorialKuvra.Hecho("n1.mover"));
        partida.AvanzarHasta(() => TutorialKuvra.EsActivo("n1.aspirar"), 3f);
        partida.Avanzar(0.3f);
        Assert.Equal("Tacho", TutorialKuvra.ObjMundo?.tipo);
        partida.Tragar("Tacho");
        Assert.Equal(1, Prefs.GetInt("kuvra_tut2_n1.aspirar"));
        partida.AvanzarHasta(() => TutorialKuvra.EsActivo("n1.objetivo"), 5f);

        partida.Cargar(1);
        partida.Avanzar(2f);
        Assert.False(TutorialKuvra.EsActivo("n1.mover"));
    }

    [Fact]
    public void Rings_lie_under_the_nearest_of_what_is_missing()
    {
        var partida = new PartidaDePrueba();
        for (int i = 0; i < 20; i++) partida.Poner(1, 12f + 2f * i, "Vecino");
        partida.Poner(2, 11f, "Arbol");                          // not asked for yet
        partida.Avanzar(0.3f);
        var anillos = partida.Juego.Node.Where(n => n.Name.StartsWith("AnilloAyuda") && n.Active).ToList();
        Assert.Equal(14, anillos.Count);
        float cerca = anillos.Min(n => Calc.FlatDistance(n.Position, partida.Tornado.Node.Position));
        float lejos = anillos.Max(n => Calc.FlatDistance(n.Position, partida.Tornado.Node.Position));
        Assert.Equal((12f, 38f), (MathF.Round(cerca), MathF.Round(lejos)));
        partida.Juego.Derrotar();
        partida.Avanzar(PartidaDePrueba.DT);
        Assert.DoesNotContain(partida.Juego.Node, n => n.Name.StartsWith("AnilloAyuda") && n.Active);
    }
}

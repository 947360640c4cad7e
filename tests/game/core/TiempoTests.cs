/*
 * Plays short matches through PartidaDePrueba and watches Clock.Scale while a pause, a hit stop, a
 * tutorial card and the lighting panel each ask for their own scale. Keys or directly written
 * fields start a state, frames are run, and pausado is then compared with the scale. EnCartel,
 * PausaDelPanel and RECETA_AUTO are static and outlive a match, so the tests that touch them put
 * them back.
 */
using Kuvra.Tools;
using Xunit;

namespace Kuvra.Tests;

/// <summary>Pauses and slow motion.</summary>
public class TiempoTests
{
    [Fact]
    public void Under_a_blocking_card_no_pause_begins_and_the_end_of_one_leaves_time_standing()
    {
        var partida = new PartidaDePrueba();
        // This pause starts before the card. In the loop the first press therefore ends it, with
        // the scale still 0, and the second is the one that must fail to begin another.
        partida.Pulsar(Key.P);
        TutorialKuvra.EnCartel = true;
        for (int i = 0; i < 2; i++)
        {
            partida.Pulsar(Key.P);
            Assert.Equal((false, 0f), (partida.Juego.pausado, Clock.Scale));
        }
        TutorialKuvra.EnCartel = false;
        Assert.Equal(1f, Clock.Scale);
    }

    [Fact]
    public void Slow_motion_and_pause_never_mix()
    {
        var partida = new PartidaDePrueba();
        KuvraMain m = partida.Juego;
        m.HitStopPublico(0.2f);
        m.HitStopPublico(1f);                                    // a second one changes nothing
        Assert.Equal(0.15f, Clock.Scale);
        partida.Pulsar(Key.P);
        Assert.Equal((true, 0f), (m.pausado, Clock.Scale));
        // Half a second outlasts the 0.2 s hit stop, which thus runs out while the match is
        // paused.
        partida.Avanzar(0.5f);
        Assert.Equal(0f, Clock.Scale);                           // its end does not end the pause
        m.HitStopPublico(0.2f);
        Assert.Equal(0f, Clock.Scale);
        float reloj = m.tiempoRestante, jugado = m.juegoT;
        partida.Avanzar(1f);
        Assert.Equal((reloj, jugado), (m.tiempoRestante, m.juegoT));
        partida.Pulsar(Key.Escape);
        Assert.Equal((false, 1f), (m.pausado, Clock.Scale));

        m.pausado = true;                                        // a new scene runs, whatever the old one did
        m.Reintentar();
        // The reload needs a frame. Afterwards partida.Juego is read again, because m was taken
        // from the old scene.
        partida.Avanzar(PartidaDePrueba.DT);
        Assert.Equal((false, 1f), (partida.Juego.pausado, Clock.Scale));
    }

    [Fact]
    public void A_pause_in_the_frame_of_a_fatal_hit_ends_with_the_match()
    {
        var partida = new PartidaDePrueba(pueblo: 6);
        // No frame runs between the pause and the blow, so both fall in the same one.
        partida.Juego.pausado = true;
        partida.Juego.GolpeDeCasazo(default, 100f, default);
        partida.Avanzar(2f);
        partida.Pulsar(Key.R);
        Assert.True(Scene.LoadPending);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_pause_of_the_lighting_panel_ends_with_the_panel_or_the_scene(bool cierra)
    {
        var partida = new PartidaDePrueba();
        PanelLuz.Bootstrap();
        PanelLuz panel = Scene.Find<PanelLuz>()!;
        try
        {
            partida.Pulsar(Key.F10);
            panel.pausa = true;
            Gui.RunFrame();
            panel.Aplicar();
            Assert.Equal(0f, Clock.Scale);
            if (cierra) partida.Pulsar(Key.F10); else partida.Juego.Reintentar();
            Stage.Pass(1f);                                      // with the interface: an open panel must not bring it back
            Assert.Equal((1f, false), (Clock.Scale, panel.pausa));
        }
        finally
        {
            // Runs after a failed assertion too, otherwise the panel and its static switches would
            // reach the next test.
            panel.Node.DestroyNow();
            (EscalaTiempo.PausaDelPanel, KuvraMain.RECETA_AUTO) = (false, true);
        }
    }
}

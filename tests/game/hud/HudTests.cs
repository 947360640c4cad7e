/*
 * Plays the game screen through the Gui: a test sets up a match with PartidaDePrueba, gives the
 * window a size with Pantalla, then clicks or reads what was drawn. Game state, stored preferences
 * and the Gui's own counts of quads and draws are what gets asserted. When a state is set by hand,
 * Gui.RunFrame draws it once and half a second passes before it is looked at, since texts fade in
 * and cards jump open.
 */
using System.Diagnostics;
using Kuvra.Tools;
using Xunit;
using static Kuvra.Tests.PantallaDePrueba;

namespace Kuvra.Tests;

/// <summary>The interface as a player meets it: by looking and by clicking.</summary>
public sealed class HudTests
{
    /// <summary>
    /// xUnit builds a new instance for every test, so each one starts at this size even when the
    /// one before it changed the window.
    /// </summary>
    public HudTests() => Pantalla(1920, 1080);

    [Fact]
    public void A_repaint_of_the_play_screen_is_one_draw_under_a_millisecond_without_garbage()
    {
        var partida = new PartidaDePrueba(pueblo: 8, conPueblo: true);
        KuvraMain m = partida.Juego;
        (m.alerta, m.multiplicador, m.calambreT, m.mojadoT) = (3, 4, 5f, 5f);
        m.slots.Add(new() { id = "iman", tecla = Key.Q, cd = 12f, cdRestante = 8f });
        m.popups.Add(new() { pos = partida.Tornado.Node.Position, txt = "+25", t = 0.1f });
        Gui.RunFrame();
        partida.Avanzar(0.5f);                       // it has faded in
        // Repaints that are not measured: what is made on first use is made here and cannot count
        // as garbage below.
        for (int i = 0; i < 200; i++) Gui.RunFrame();

        // Keeps the fastest of the 200 repaints, because the scheduler can slow down single ones
        // and an average would carry that along.
        double mejor = double.MaxValue;
        long memoria = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 200; i++)
        {
            long desde = Stopwatch.GetTimestamp();
            Gui.RunFrame();
            mejor = Math.Min(mejor, Stopwatch.GetElapsedTime(desde).TotalMilliseconds);
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - memoria);
        Assert.True(mejor < 1.0, $"{mejor} ms");
        Assert.InRange(Gui.QuadCount, 250, 1500);   // it is really there
        Assert.InRange(Gui.DrawCount, 1, 5);
    }

    [Fact]
    public void A_broken_line_leaves_French_signs_where_they_belong()
    {
        var partida = new PartidaDePrueba();
        Pantalla(1080, 1920);
        Idioma.Cambiar((int)Idioma.Lang.FR);
        partida.Juego.Anunciar(Idioma.T("main.hint.hambre"), 3f, prioritario: true);
        Gui.RunFrame();
        partida.Avanzar(0.5f);                       // it has faded in
        Assert.Contains(Leer(), t => t.Text == "LA BARRE DU HAUT, C'EST TA FORCE :\nà zéro, tu te dissipes. MANGE !");
    }

    [Fact]
    public void The_play_screen_is_drawn_before_the_storm_lands()
    {
        using var ventana = new Window("test", 1153, 649, offscreen: true);      // no letter has been made for this size yet
        using var pintor = new Renderer(ventana);
        FrameLoop.Step(0f, ventana, pintor);
        Stage.Load(1, "en", startAtOnce: true);
        Stage.StartPlaying(() =>
        {
            Gui.RunFrame();
            Scene.Frame(Stage.DT);
        });
        long nuevo = 0;
        for (int i = 0; i < 5; i++)
        {
            // Brackets the repaint alone: what Scene.Frame allocates stays out of the sum, and the
            // limit holds for the five repaints together.
            long antes = GC.GetAllocatedBytesForCurrentThread();
            Gui.RunFrame();
            nuevo += GC.GetAllocatedBytesForCurrentThread() - antes;
            Scene.Frame(Stage.DT);
        }
        Assert.InRange(nuevo, 0, 100_000);
    }

    // ── clicks ──────────────────────────────────────────────────────────────
    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1280, 720)]
    [InlineData(1080, 1920)]
    public void Pause_button_stops_the_match_and_the_card_lets_it_go_on(int ancho, int alto)
    {
        var partida = new PartidaDePrueba();
        Pantalla(ancho, alto);
        Clic(80f, 70f);
        Assert.True(partida.Juego.pausado);
        Assert.Equal(0f, Clock.Scale);
        partida.Avanzar(0.5f);                       // the card has jumped open
        // Upright, the button is placed from the middle of the height, in units of a screen 1080
        // wide: 1080 x 1920 gives 1920 / 1 * 0.5 - 245 = 715. Both wide windows share the point
        // 960 by 415, since Clic is given layout units and not pixels.
        float abajo = alto > ancho ? alto / (ancho / 1080f) * 0.5f - 245f : 415f;
        Clic(alto > ancho ? 540f : 960f, abajo);     // the first button
        Assert.False(partida.Juego.pausado);
        Assert.Equal(1f, Clock.Scale);
    }

    [Fact]
    public void A_button_moved_in_the_editor_stays_there_and_is_clicked_there()
    {
        var partida = new PartidaDePrueba();
        void F11()
        {
            Gui.Queue(GuiEventKind.KeyDown, default).Key = Key.F11;
            Gui.RunFrame();
        }

        F11();
        Assert.Equal(0f, Clock.Scale);               // the game stands still meanwhile
        Gui.RunFrame();
        // Drags the button by 300 and 200, then turns the wheel over its new place; one RunFrame
        // takes in the whole queue. The stored text checked below holds the two offsets and then
        // the scale.
        Gui.Queue(GuiEventKind.MouseDown, new(84f, 66f));
        Gui.Queue(GuiEventKind.MouseDrag, new(384f, 266f), new(300f, 200f));
        Gui.Queue(GuiEventKind.MouseUp, new(384f, 266f));
        Gui.Queue(GuiEventKind.Wheel, new(384f, 266f)).Wheel = 25f;
        Gui.RunFrame();
        F11();
        Assert.Equal(1f, Clock.Scale);
        Assert.Equal("300.0;200.0;1.500", Prefs.GetString("kuvra_hud_pausa_p"));

        // Nothing may answer at the old place, so the match must still be running before the
        // second click.
        Clic(84f, 66f);
        Assert.False(partida.Juego.pausado);
        Clic(384f + 58f, 266f);                      // only the larger button reaches so far
        Assert.True(partida.Juego.pausado);
        AjusteHud.Olvidar();
    }

    // ── layout ──────────────────────────────────────────────────────────────
    [Theory, MemberData(nameof(Solapes.Ventanas), MemberType = typeof(Solapes))]
    public void Nothing_of_the_pause_card_covers_anything_else(int ancho, int alto, bool telefono)
    {
        var partida = new PartidaDePrueba();
        AjusteHud.VistaMovil = telefono;
        Pantalla(ancho, alto);
        partida.Juego.pausado = true;
        Gui.RunFrame();
        partida.Avanzar(0.5f);                       // the card has jumped open
        var solapes = new Solapes(roce: 0f, "pausa.tarjeta");
        solapes.Mirar("pause");
        // Without this, a card that was not drawn would pass, as nothing would be there to
        // overlap.
        Assert.Contains("pausa.reanudar", solapes.Vistas);
        solapes.NoHayNinguno();
    }
}

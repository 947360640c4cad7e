/*
 * Follows the lessons as a beginner meets them: wait until one is active, do or omit what it asks,
 * then see whether it counts as learnt. TutorialKuvra keeps the active lesson and the marked
 * object in static members, and a learnt lesson is stored in Prefs under "kuvra_tut2_" plus its
 * id, so it outlasts a change of town. Tests that read or click the screen run frames with the
 * interface through Stage.Pass or FrameLoop.Step. The ring test stands apart, since it looks at
 * nodes under Juego instead of lessons.
 */
using Kuvra.Tools;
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
        // Gives the second lesson something to point at once moving has been learnt.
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
        // The marker changes only for something much nearer: 14 against 30 wins it over, while 10
        // against 14 does not.
        Succionable aMano = partida.Poner(1, -14f, "Tacho");     // less than half as far
        partida.Avanzar(0.3f);
        Assert.Same(aMano, TutorialKuvra.ObjMundo);
        partida.Poner(1, -10f, "Tacho");                         // hardly nearer: the marker does not jump to and fro
        partida.Avanzar(0.3f);
        Assert.Same(aMano, TutorialKuvra.ObjMundo);
        partida.Tragar("Tacho");
        Assert.Equal(1, Prefs.GetInt("kuvra_tut2_n1.aspirar"));
        partida.AvanzarHasta(() => TutorialKuvra.EsActivo("n1.objetivo"), 5f);

        partida.Cargar(1);
        // As long as the first lesson was allowed to take at the start, so it would have appeared
        // by now if it were still to be taught.
        partida.Avanzar(2f);
        Assert.False(TutorialKuvra.EsActivo("n1.mover"));
    }

    /// <summary>A ring round it would be a ring round the storm's eye.</summary>
    [Theory]
    [InlineData(25f, true)]
    [InlineData(40f, false)]                                     // too far away to be the next
    public void What_stands_behind_the_face_gives_way_to_the_next(float metros, bool cede)
    {
        var partida = new PartidaDePrueba();
        // With moving already learnt, the lesson that marks an object can come up without any key.
        TutorialKuvra.MarcarHecho("n1.mover");
        partida.Avanzar(2f);                                     // the camera has come to rest
        Succionable tapado = partida.Poner(1, 0f, "Tacho"), otro = partida.Poner(1, -metros, "Tacho");
        Vector3 camara = Camera.Main!.Node.Position, ojo = partida.Tornado.ojoIzq!.Position;
        // Lerp does not clamp, so a factor above 1 runs on past the eye to height 0. With the
        // camera at height 10 and the eye at 2 the factor is 10 / 8 = 1.25, and 10 - 1.25 * 8 = 0.
        tapado.Node.Position = Vector3.Lerp(camara, ojo, camara.Y / (camara.Y - ojo.Y));   // on the ground, in line with both
        partida.AvanzarHasta(() => TutorialKuvra.ObjMundo != null, 3f);
        // With the other bin at 25 m the covered one loses the marker; at 40 m it keeps it,
        // covered or not.
        Assert.Same(cede ? otro : tapado, TutorialKuvra.ObjMundo);
    }

    [Fact]
    public void Rings_lie_under_the_nearest_of_what_is_missing()
    {
        var partida = new PartidaDePrueba();
        // Twenty candidates stand at 12, 14 and so on up to 50 m. Only 14 rings are shown, so the
        // farthest ringed one is at 12 + 2 * 13 = 38 m.
        for (int i = 0; i < 20; i++) partida.Poner(1, 12f + 2f * i, "Vecino");
        // At 11 m it would be the nearest of all, so a ring under it would spoil the minimum of
        // 12.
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

    /// <summary>Lets the match run with its interface, until a lesson is up.</summary>
    static void EsperarLeccion(string id)
    {
        // Gives up after 900 steps, so a lesson that never comes fails the assertion below, which
        // names the one that is up instead.
        for (int i = 0; i < 15 * 60 && !TutorialKuvra.EsActivo(id); i++) FrameLoop.Step(PartidaDePrueba.DT);
        Assert.Equal(id, TutorialKuvra.Activo?.id);
    }

    [Theory]
    //          town  lesson          not before  learnt by
    [InlineData(2,    "n2.rafaga",    6f,         Key.LeftShift)]
    [InlineData(3,    "n3.terremoto", 6f,         Key.Space)]
    public void Later_towns_teach_a_key_and_then_the_card_in_hand(int pueblo, string leccion, float desde, Key tecla)
    {
        var partida = new PartidaDePrueba();
        // The card is added before the town loads and stays unused until the last lesson, which
        // needs one in hand.
        Campania.AgregarCarta("iman");
        partida.Cargar(pueblo);
        partida.Vaciar();
        EsperarLeccion(leccion);
        Assert.InRange(partida.Juego.juegoT, desde, desde + 1f);
        // Waiting must not teach: the lesson is still open after two seconds and only the key
        // completes it.
        Stage.Pass(2f);
        Assert.False(TutorialKuvra.Hecho(leccion));
        partida.Pulsar(tecla);
        Assert.Equal(1, Prefs.GetInt("kuvra_tut2_" + leccion));

        EsperarLeccion("nx.carta");
        partida.Pulsar(Key.Q);
        Assert.Equal(1, Prefs.GetInt("kuvra_tut2_nx.carta"));
    }

    [Fact]
    public void The_warning_points_at_what_is_forbidden_and_goes_by_itself()
    {
        var partida = new PartidaDePrueba(pueblo: 14, conPueblo: true);
        // The storm is switched off so that the lesson is left to end by time alone.
        partida.Tornado.activo = false;
        EsperarLeccion("n2.prohibido");
        partida.Avanzar(0.5f);
        string prohibido = Campania.Actual.prohibidoTipo!;
        Assert.Equal(prohibido, TutorialKuvra.ObjMundo?.tipo);
        Assert.Contains(Idioma.Plural(prohibido, 2), TutorialKuvra.Texto);
        // Together with the half second above this makes 11.5 seconds, still too early; one more
        // second, 12.5, must be enough.
        partida.Avanzar(11f);
        Assert.False(TutorialKuvra.Hecho("n2.prohibido"));
        partida.Avanzar(1f);
        Assert.True(TutorialKuvra.Hecho("n2.prohibido"));
    }

    [Fact]
    public void A_lesson_that_was_tapped_away_says_nothing_more()
    {
        _ = new PartidaDePrueba();
        EsperarLeccion("n1.mover");
        Stage.Pass(3.1f);
        // Kept before the tap, since the test has to look for these very words afterwards.
        string leccion = TutorialKuvra.Texto;
        Assert.Contains(PantallaDePrueba.Leer(), t => t.Text == leccion);
        TutorialKuvra.CerrarPorToque();
        // The step can live on for some frames after the tap, and the screen is read in each of
        // them.
        while (TutorialKuvra.HayPaso)
        {
            Assert.DoesNotContain(PantallaDePrueba.Leer(), t => t.Text == leccion);
            FrameLoop.Step(PartidaDePrueba.DT);
        }
    }

    [Fact]
    public void Who_skips_the_lessons_gets_his_clock_and_is_never_taught_again()
    {
        var partida = new PartidaDePrueba();
        EsperarLeccion("n1.mover");
        Stage.Pass(1f);
        // Places are read in window pixels but Clic takes canvas units, hence the division: at a
        // scale of 2, pixel 400 becomes 200.
        Vector2 boton = PantallaDePrueba.Leer().First(t => t.Text == Idioma.T("tut2.saltar")).Place.Center / Lienzo.Escala;
        PantallaDePrueba.Clic(boton.X, boton.Y);
        float reloj = partida.Juego.tiempoRestante;
        partida.Avanzar(1f);
        Assert.False(TutorialKuvra.HayPaso);
        Assert.Equal(reloj - 1f, partida.Juego.tiempoRestante, 0.05f);

        // Each of these towns has a lesson of its own in the tests above. Nine seconds go beyond
        // the 6 to 7 at which towns 2 and 3 begin theirs.
        foreach (int pueblo in (int[])[1, 2, 3, 14])
        {
            partida.Cargar(pueblo);
            partida.Tornado.activo = false;
            partida.Avanzar(9f);
            Assert.False(TutorialKuvra.HayPaso, $"town {pueblo} teaches {TutorialKuvra.Activo?.id}");
        }
    }
}

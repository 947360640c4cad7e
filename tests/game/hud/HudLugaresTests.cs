/*
 * Sets up matches in windows of many shapes, crowds the play screen and checks where its pieces
 * end up. Partida prepares a calm match, Alboroto switches on what is normally rare, and Leccion
 * puts up a tutorial lesson. Solapes.Mirar then returns the visible pieces with their id, box and
 * direction, and NoHayNinguno settles the overlaps it has gathered, so it comes after the last
 * look. Much of the state is static, such as the campaign, language, tutorial, camera and living
 * bosses, so the order of the steps matters and some tests put it back by hand.
 */
using Kuvra.Tools;
using Xunit;
using static Kuvra.Tests.PantallaDePrueba;

namespace Kuvra.Tests;

/// <summary>Where the pieces of the play screen stand, in every kind of window.</summary>
public sealed class HudLugaresTests
{
    const float ROCE = 1f;
    const string ANUNCIO_LARGO = "DISGUISED AS LAUNDRY! NOBODY SEES YOU";

    static readonly Key[] RONDA = [Key.W, Key.W, Key.A, Key.S, Key.S, Key.D];

    /// <summary>
    /// Ids that must have been seen at least once by the end of the big overlap test. Without this
    /// list a piece that no longer appears would pass, as it covers nothing.
    /// </summary>
    static readonly string[] SIEMPRE =
    [
        "pausa", "puntos", "timer", "tiempoextra", "rival", "alerta", "objetivo", "objetivos", "duelo", "devastacion", "prohibido", "boss", "fuerza", "bonus",
        "cuota", "combo", "tags", "poderes", "ayuda", "anuncio", "hero", "popup", "saltar", "pildora", "marcador", "flecha",
    ];

    /// <summary>A match in which the camera has come to rest.</summary>
    static PartidaDePrueba Partida(int ancho, int alto, bool telefono, int nivel = 1, int pueblo = 1, bool gira = false)
    {
        // Window and layout are set before the match is made, so that its interface is laid out
        // for them from the first frame.
        Pantalla(ancho, alto);
        AjusteHud.VistaMovil = telefono;
        var partida = new PartidaDePrueba(nivel, pueblo, devastacion: gira);
        partida.Avanzar(2f);
        // The opening lesson and announcement are cleared away, so that a test sees only what it
        // asks for. The two slots cover both kinds of power, one with a number of uses and one
        // with a cooldown.
        TutorialKuvra.Abortar();
        partida.Juego.anuncioT = 0f;
        partida.Juego.slots.Add(new() { id = "turbo", tecla = Key.Q, usos = 3, usosRestantes = 3 });
        partida.Juego.slots.Add(new() { id = "iman", tecla = Key.E, cd = 12f });
        return partida;
    }

    static void Mision(KuvraMain m)
    {
        (m.misionActiva, m.racha, m.misionNuevaT) = (true, 3, 0f);
        m.misionActual = KuvraMain.MISIONES_TUTORIAL[1];
        m.misionActual.texto = Idioma.F(m.misionActual.clave, m.misionActual.cantidad);
    }

    /// <summary>Everything that comes and goes, all at once.</summary>
    static void Alboroto(KuvraMain m)
    {
        // These values count down or get used up as the match runs, so tests that let time pass
        // call this again before they look.
        Mision(m);
        (m.puntos, m.alerta, m.multiplicador, m.calambreT, m.mojadoT, m.azucarT) = (69360, 4, 8, 3f, 3f, 3f);
        (m.avisoTiempoExtra, m.textoTiempoExtra) = (1f, "+10 s");
        (m.anuncio, m.anuncioT, m.anuncioDur) = (ANUNCIO_LARGO, 1f, 2f);
        (m.toastPoderT, m.toastPoderTitulo, m.toastPoderDesc) = (2f, HudKuvra.TituloDe("iman"), HudKuvra.DescDe("iman"));
        m.popups.Clear();
        // Three popups rise above the storm, one unit apart sideways and two in height, so that
        // they also have to keep clear of one another.
        for (int i = 0; i < 3; i++) m.popups.Add(new() { pos = m.tornado.Node.Position + new Vector3(i, 1f + 2f * i, 0f), txt = "+250", t = 0.3f });
    }

    static void Leccion(string id, Succionable? sobre = null)
    {
        TutorialKuvra.Cargar();
        TutorialKuvra.Activar(TutorialKuvra.DEFS[TutorialKuvra.Idx(id)]);
        // Phase and target are set after Activar, which starts the lesson, so that it is visible
        // at once and points at the thing given here.
        TutorialKuvra.FaseAct = TutorialKuvra.Fase.Visible;
        TutorialKuvra.ObjMundo = sobre;
        if (id == "n1.crecer") TutorialKuvra.SetProgreso("Vecino", 1, 5);
    }

    static void Andar(PartidaDePrueba partida, Key rumbo)
    {
        Input.Press(rumbo);
        partida.Avanzar(0.3f);
        Input.Release(rumbo);
        partida.Sanar();
    }

    static PamperoNegro Jefe() => new Node("boss") { Position = new(0f, 0f, 200f) }.Add<PamperoNegro>();
    /// <summary>
    /// The world is drawn bent, so the point is bent before it is projected. ToScreen counts y from
    /// the bottom and the interface from the top, hence the flip.
    /// </summary>
    static Vector2 EnPantalla(Vector3 p) => Camera.Main!.ToScreen(BentWorld.Bend(p)) is var s ? new(s.X, Screen.Height - s.Y) : default;

    [Theory, MemberData(nameof(Solapes.Ventanas), MemberType = typeof(Solapes))]
    public void Nothing_of_the_play_screen_covers_anything_else(int ancho, int alto, bool telefono)
    {
        PartidaDePrueba partida = Partida(ancho, alto, telefono);
        KuvraMain m = partida.Juego;
        var rival = new Node("rival") { Position = new(150f, 0f, -90f) }.Add<TornadoRival>();
        rival.puntos = 12345;
        PamperoNegro jefe = Jefe();
        // One thing stands close by and the other far off on the opposite side, so that lessons
        // are seen both with a marker on the thing and with an arrow towards it.
        Succionable[] cosas = [partida.Poner(1, 7f), partida.Poner(1, -90f)];
        var solapes = new Solapes(ROCE, "colita");

        for (int pueblo = 0; pueblo < Campania.CANT_PUEBLOS; pueblo++)
        {
            (Campania.actual, m.anuncioPrio) = (pueblo, pueblo % 2 == 0);
            Idioma.Cambiar(pueblo % Lengua.TODAS.Length);
            Alboroto(m);
            // Towns with the obelisk goal have a boss instead of a rival. The boss joins the
            // living ones only for the look at level 5 and is taken out straight after it, or it
            // would show up in the looks that follow.
            bool conJefe = Campania.Actual.objetivo == TipoObjetivo.Obelisco;
            m.rival = conJefe ? null : rival;
            for (m.nivel = 1; m.nivel <= 5; m.nivel++)
            {
                if (m.nivel == 5 && conJefe) PamperoNegro.Vivos.Add(jefe);
                solapes.Mirar($"town {pueblo + 1}, level {m.nivel}");
                PamperoNegro.Vivos.Clear();
            }

            // What is rare comes with less company.
            (m.nivel, m.mojadoT, m.azucarT, m.toastPoderT) = (2, 0f, 0f, 0f);
            foreach (TutorialKuvra.Def paso in TutorialKuvra.DEFS)
            {
                // The digit in the id names the town: n1 belongs to index 0, n2 to index 1. The
                // forbidden lesson goes wherever the town has a forbidden kind, and nx.carta goes
                // everywhere, since its x matches no town.
                bool suyo = paso.id == "n2.prohibido" ? Campania.Actual.prohibidoTipo != null : paso.id == "nx.carta" || pueblo == paso.id[1] - '1';
                // A lesson about a thing in the world is shown for the near one and the far one;
                // the others need a single look.
                for (int i = 0; suyo && i < (paso.tipoMundo != null ? cosas.Length : 1); i++)
                {
                    Leccion(paso.id, cosas[i]);
                    solapes.Mirar($"town {pueblo + 1}, {paso.id}");
                }
            }
            TutorialKuvra.Abortar();
            (m.disputaActiva, m.disputaT, GeneradorPueblo.BotinActual) = (true, 1f, cosas[1]);
            solapes.Mirar($"town {pueblo + 1}, race for the loot");
            (m.disputaActiva, m.disputaT, m.ancestralActivo, GeneradorPueblo.BotinActual) = (false, 0f, true, null);
            if (conJefe) solapes.Mirar($"town {pueblo + 1}, with the obelisk inside");
            m.ancestralActivo = false;
        }

        Campania.modoDevastacion = true;
        Alboroto(m);
        PamperoNegro.Vivos.Add(jefe);
        Assert.DoesNotContain(solapes.Mirar("the tour"), p => p.id == "tiempoextra");   // its clock counts up
        PamperoNegro.Vivos.Clear();
        Campania.modoDevastacion = false;

        solapes.NoHayNinguno();
        Assert.Empty(SIEMPRE.Except(solapes.Vistas));
    }

    [Theory, MemberData(nameof(Solapes.Ventanas), MemberType = typeof(Solapes))]
    public void Arrows_keep_to_the_edges_and_tails_point_at_their_thing(int ancho, int alto, bool telefono)
    {
        PartidaDePrueba partida = Partida(ancho, alto, telefono);
        Succionable tacho = partida.Poner(1, 0f);
        var solapes = new Solapes(ROCE, "colita");
        Rect medio = Rect.Around(new(0.5f * ancho, 0.5f * alto), 0.3f * ancho, 0.4f * alto);
        int flechas = 0;
        for (int grados = 0; grados < 360; grados += 15)
        {
            Vector3 hacia = Turn.Yaw(grados).Apply(Vector3.UnitZ);   // 0 is up the screen, 90 to its right
            // The thing circles the storm at a distance of 60. The camera's yaw is added so that
            // the angle is meant as seen on the screen.
            tacho.Node.Position = partida.Tornado.Node.Position.Flat() + Turn.Yaw(CamaraKuvra.YAW_MUNDO).Apply(60f * hacia);
            Leccion("n1.aspirar", tacho);
            Piezas.Vista senal = solapes.Mirar($"{grados} degrees").Single(p => p.id is "flecha" or "marcador");
            Vector3 sitio = tacho.Node.Position + 0.3f * Vector3.UnitY;
            bool delante = Camera.Main!.ToScreen(BentWorld.Bend(sitio)).Z > 0f;
            // For a thing behind the camera the projected point is of no use, so the expected
            // direction comes from the angle itself, and y is negated because it grows downwards.
            // That is a rougher guide, so 0.7, about 45 degrees, is enough there against 0.97,
            // about 14 degrees.
            Vector2 debido = delante ? (EnPantalla(sitio) - senal.caja.Center).Unit() : new(hacia.X, -hacia.Z);
            Assert.True(Vector2.Dot(senal.rumbo, debido) > (delante ? 0.97f : 0.7f), $"{grados}: {senal}");
            // A marker sits at the thing itself and may stand in the middle; the rule about the
            // edges is for arrows.
            if (senal.id == "marcador") continue;
            flechas++;
            Assert.False(medio.Overlaps(senal.caja), $"{grados}: {senal}");
        }
        // Of the 24 directions at least half must give an arrow and at least one a marker, so that
        // both kinds are really tested.
        Assert.InRange(flechas, 12, 23);

        (string, Func<Rect>)[] colas =
        [
            ("nx.carta", () => HudKuvra.RectSlot0V.Union(HudKuvra.RectSlot0V.Moved(0f, 8f))),   // its key hangs below it
            ("n1.tiempo", () => HudKuvra.RectTimerV), ("n1.objetivo", () => HudKuvra.RectObjetivoV),
            ("n1.crecer", () => HudKuvra.RectCuotaV), ("n3.terremoto", () => HudKuvra.RectTerremotoV),
        ];
        int lenguas = Lengua.TODAS.Length, porVuelta = lenguas * colas.Length;
        // Goes through each tail in each language twice, first standing still and then running.
        // The language changes with every case and the tail after all languages: with 5 tails and,
        // say, 3 languages, case 4 is the second tail in the second language.
        for (int caso = 0; caso < 2 * porVuelta; caso++)
        {
            var (id, cosa) = colas[caso % porVuelta / lenguas];
            bool anda = caso >= porVuelta;   // then pills give way to the face; it may leave one no clear line, and so no tail
            Idioma.Cambiar(caso % lenguas);
            if (anda) Andar(partida, RONDA[caso % porVuelta % RONDA.Length]);
            Mision(partida.Juego);
            (partida.Juego.anuncio, partida.Juego.anuncioT, partida.Juego.anuncioDur) = (ANUNCIO_LARGO, 1f, 2f);
            Leccion(id);
            List<Piezas.Vista> piezas = solapes.Mirar(id);
            bool conCola = piezas.Exists(p => p.id == "colita");
            if (anda && !conCola) continue;
            Assert.True(conCola, $"{id} has no tail in language {Idioma.Actual}");
            Piezas.Vista cola = piezas.Single(p => p.id == "colita");
            Vector2 p = cola.caja.Center;
            piezas.RemoveAll(propia => propia.id is "colita" or "pildora");
            // Walks from the tail one pixel at a time in the direction it points, until it meets a
            // piece other than the tail and its own pill.
            for (int i = 0; i < ancho && !piezas.Exists(otra => otra.caja.Contains(p)); i++) p += cola.rumbo;
            // The negative inset widens the target by 16 on each side. The target is in canvas
            // units and p in pixels, hence the division by the scale.
            Assert.True(cosa().Inset(-16f).Contains(p / Lienzo.Escala), $"{id} points at {piezas.Find(otra => otra.caja.Contains(p)).id}, {p / Lienzo.Escala}");
        }
        solapes.NoHayNinguno();
    }

    [Theory]
    [InlineData(1920, 1080, false, false)]
    [InlineData(1920, 1080, false, true)]
    [InlineData(2340, 1080, true, false)]
    [InlineData(2340, 1080, true, true)]
    [InlineData(1080, 1920, true, false)]
    public void In_a_boss_fight_nothing_covers_the_eyes(int ancho, int alto, bool telefono, bool gira)
    {
        PartidaDePrueba partida = Partida(ancho, alto, telefono, nivel: 5, pueblo: 10, gira);
        Tornado tormenta = partida.Tornado;
        PamperoNegro jefe = Jefe();
        // Places the storm 50 units from the centre, on the line on which the camera looks.
        tormenta.Node.Position = Turn.Yaw(CamaraKuvra.YAW_MUNDO).Apply(new(0f, 0f, 50f));
        partida.Avanzar(2f);
        Input.Press(Key.Down);                       // running towards the viewer, the face is highest on the screen
        for (int i = 0; i < 12; i++)
        {
            partida.Sanar();
            partida.Avanzar(0.3f);
            partida.Juego.anuncioT = partida.Juego.toastPoderT = 0f;
            Gui.RunFrame();                          // what is being read already stays where it is
            Alboroto(partida.Juego);
            partida.Juego.calambreT = partida.Juego.mojadoT = 0f;
            // Not every case has a living boss of its own at this point; the one made above then
            // stands in, so that its bar is on the screen.
            if (!partida.Juego.boss.Alive()) PamperoNegro.Vivos.Add(jefe);
            List<Piezas.Vista> piezas = new Solapes(ROCE).Mirar("fight");
            Vector2 a = EnPantalla(tormenta.ojoIzq!.Position), b = EnPantalla(tormenta.ojoDer!.Position);
            // The box round both eyes is widened by 0.4 of their distance, so that it takes in the
            // whole eyes and not just their centres.
            Rect ojos = Rect.Between(a, b).Inset(-0.4f * Vector2.Distance(a, b));
            Assert.Contains(piezas, p => p.id == "boss");
            Assert.True(!piezas.Exists(p => p.caja.Overlaps(ojos)), $"{i}: {piezas.Find(p => p.caja.Overlaps(ojos))} covers {ojos}");
        }
    }

    /// <summary>A match begins with a hint, while the camera is still on its way.</summary>
    [Theory]
    [InlineData(1280, 720, false)]
    [InlineData(2340, 1080, true)]
    [InlineData(1080, 1920, true)]
    public void The_first_hints_keep_off_the_eyes(int ancho, int alto, bool telefono)
    {
        Pantalla(ancho, alto);
        int tapados = 0, miradas = 0;
        foreach (Lengua lengua in Lengua.TODAS)
        {
            Stage.Load(20, lengua.Codigo, startAtOnce: true);
            AjusteHud.VistaMovil = telefono;
            Stage.StartPlaying(() => FrameLoop.Step(Stage.DT));
            KuvraMain m = KuvraMain.I!;
            var jugador = new Player();
            // Looks every tenth of a second for as long as the announcement has more than half a
            // second left. The glances of all languages are added up, and at most one in a hundred
            // may find an eye covered.
            for (; m.anuncioT > 0.5f; miradas++)
            {
                jugador.Steer();
                Stage.Pass(0.1f);
                Vector2 a = EnPantalla(m.tornado.ojoIzq!.Position), b = EnPantalla(m.tornado.ojoDer!.Position);
                Rect ojos = Rect.Between(a, b).Inset(-0.25f * Vector2.Distance(a, b));
                if (new Solapes(ROCE).Mirar("hint").Exists(p => p.id == "anuncio" && p.caja.Overlaps(ojos))) tapados++;
            }
        }
        Assert.True(tapados <= 0.01f * miradas, $"{tapados} of {miradas}");
    }

    [Theory]
    [InlineData(1920, 1080, false)]
    [InlineData(2340, 1080, true)]
    [InlineData(1080, 1920, true)]
    public void An_arrow_points_at_what_lies_under_a_button(int ancho, int alto, bool telefono)
    {
        PartidaDePrueba partida = Partida(ancho, alto, telefono);
        Succionable tacho = partida.Poner(1, 0f);
        // The button's box is filled in when the interface is drawn, so one frame has to pass
        // before it is read.
        Gui.RunFrame();
        Vector2 boton = HudKuvra.RectTerremotoV.Center * Lienzo.Escala;
        var pasos = Enumerable.Range(-80, 160).Select(i => 0.25f * i);
        // There is no way back from the screen to the bent ground here, so it is searched: a grid
        // from -20 to 19.75 in steps of 0.25 round the storm, keeping the spot that shows nearest
        // to the button.
        tacho.Node.Position = pasos.SelectMany(x => pasos.Select(z => partida.Tornado.Node.Position.Flat() + new Vector3(x, 0f, z)))
            .MinBy(p => Vector2.Distance(EnPantalla(p), boton));
        Leccion("n1.aspirar", tacho);
        var solapes = new Solapes(ROCE, "colita");
        Piezas.Vista flecha = solapes.Mirar("under a button").Single(p => p.id is "flecha" or "marcador");
        Assert.Equal("flecha", flecha.id);
        // Within 0.1 of 1 means at most about 26 degrees off the line to the button.
        Assert.Equal(1f, Vector2.Dot(flecha.rumbo, (boton - flecha.caja.Center).Unit()), 0.1f);
        solapes.NoHayNinguno();
    }

    [Theory]
    [InlineData(1920, 1080, false)]
    [InlineData(2340, 1080, true)]
    [InlineData(1080, 2340, true)]
    public void Words_stand_still_while_the_storm_runs_and_gusts(int ancho, int alto, bool telefono)
    {
        PartidaDePrueba partida = Partida(ancho, alto, telefono);
        string[] viajan = ["popup", "marcador", "flecha", "colita"];
        Dictionary<string, Rect> antes = [];
        string leccion = "";
        for (int i = 0; i < 480; i++)
        {
            if (i % 20 == 0) Input.Release(RONDA[i / 20 % RONDA.Length]);
            Input.Press(RONDA[(i + 1) / 20 % RONDA.Length]);
            // A gust is asked for halfway through each lesson of 60 frames. Clearing its cooldown
            // on every frame makes sure that it really goes off.
            ControlTactil.rafagaPedida = i % 60 == 30;
            partida.Tornado.rafagaCD = 0f;
            partida.Avanzar(PartidaDePrueba.DT);
            partida.Sanar();
            Alboroto(partida.Juego);
            string ahora = TutorialKuvra.DEFS[i / 60].id;
            if (ahora != leccion) Leccion(leccion = ahora);
            List<Piezas.Vista> piezas = new Solapes(ROCE).Mirar("run");
            // The first frame of a lesson is left out, as its words are new. An equal width is
            // taken to mean equal words. Pieces that follow something in the world are free to
            // move; the others may shift by less than 4 canvas units from one frame to the next.
            foreach (Piezas.Vista p in piezas)
                if (i % 60 != 0 && antes.TryGetValue(p.id, out Rect donde) && donde.Width == p.caja.Width && !viajan.Contains(p.id))   // the same words
                    Assert.True(Vector2.Distance(donde.Center, p.caja.Center) < 4f * Lienzo.Escala, $"{i}, {leccion}: {p.id} leaps from {donde} to {p.caja}");
            // Several popups share one id, and ToDictionary throws on a repeated key, so the first
            // of each id is kept.
            antes = piezas.DistinctBy(p => p.id).ToDictionary(p => p.id, p => p.caja);
        }
    }

    [Fact]
    public void What_the_storm_says_is_said_over_it_and_the_lesson_waits_with_all_its_time()
    {
        PartidaDePrueba partida = Partida(1920, 1080, false);
        TutorialKuvra.MarcarHecho("n1.mover");
        TutorialKuvra.MarcarHecho("n1.aspirar");
        Leccion("n1.objetivo");                       // three seconds
        Gui.RunFrame();
        partida.Poner(6, 4f);
        partida.AvanzarHasta(() => TutorialKuvra.ToastT > 0f, 1f);
        // Reads the screen anew at each call, so the same line can be asked before and after the
        // storm's remark.
        List<string> Textos() => [.. Leer().Select(t => t.Text)];
        Assert.DoesNotContain(TutorialKuvra.Texto, Textos());
        Assert.Contains(Idioma.T("tut2.n1.grande"), Textos());
        Piezas.Vista cola = new Solapes(ROCE).Mirar("too big").Single(p => p.id == "colita");
        Assert.Equal(1f, Vector2.Dot(cola.rumbo, (EnPantalla(partida.Tornado.ojos!.Position) - cola.caja.Center).Unit()), 0.3f);

        partida.AvanzarHasta(() => TutorialKuvra.ToastT <= 0f, 2f);
        // The lesson lasts three seconds and 2.4 pass after the remark is gone. If its clock had
        // run on beneath the remark, its text would have vanished by now.
        partida.Avanzar(2.4f);
        Assert.Contains(TutorialKuvra.Texto, Textos());
    }

    [Theory]
    [InlineData("n1.aspirar", 1.5f, false)]
    [InlineData("n1.fin", 1.5f, false)]
    [InlineData("n1.fin", 0.3f, true)]
    public void A_storm_that_turns_and_runs_off_keeps_its_eyes_clear_of_what_was_said_over_it(string leccion, float segundos, bool rafaga)
    {
        PartidaDePrueba partida = Partida(1280, 720, false);
        Input.Press(Key.S);
        if (rafaga) Input.Press(Key.LeftShift);
        partida.Avanzar(segundos);
        // The lesson comes up while the storm is still moving down the screen, so the pill takes
        // its place for that course. Only then does the storm turn, and the next 60 frames bring
        // its eyes towards the words.
        Input.Release(Key.S);
        Leccion(leccion);
        Input.Press(Key.W);                          // now its face climbs the screen
        for (int i = 0; i < 60; i++)
        {
            partida.Avanzar(PartidaDePrueba.DT);
            Rect pildora = new Solapes(ROCE).Mirar("run").Find(p => p.id == "pildora").caja;
            Assert.False(pildora.Contains(EnPantalla(partida.Tornado.ojoIzq!.Position)) || pildora.Contains(EnPantalla(partida.Tornado.ojoDer!.Position)));
        }
    }

    [Theory]
    [InlineData(1, 4)]   // a list
    [InlineData(1, 6)]
    [InlineData(5, 6)]
    public void A_hat_shows_below_the_goal(int nivel, int pueblo)
    {
        PartidaDePrueba partida = Partida(1920, 1080, false, nivel, pueblo);
        partida.Tornado.AplicarSkin(0, 0, 1, 0, 0);
        partida.Avanzar(3f);
        Mision(partida.Juego);
        Vector2 copa = EnPantalla(partida.Tornado.sombrero!.PointToWorld(new(0f, 1.5f, 0f)));
        // The top of the hat must be on the screen and in its upper half, where the goal stands,
        // or finding it uncovered would prove little.
        Assert.InRange(copa.Y, 0f, 540f);
        Assert.DoesNotContain(new Solapes(ROCE).Mirar("hat"), p => p.caja.Contains(copa));
    }

    [Theory]
    [InlineData(1920, 1080, false, false)]
    [InlineData(1920, 1080, true, false)]
    [InlineData(1080, 1920, true, false)]
    [InlineData(1920, 1080, false, true)]
    public void A_crowded_screen_stands_still_and_makes_no_garbage(int ancho, int alto, bool telefono, bool editor)
    {
        PartidaDePrueba partida = Partida(ancho, alto, telefono, pueblo: 4);
        Alboroto(partida.Juego);
        Leccion("n1.crecer", partida.Poner(1, -90f));
        AjusteHud.Editando = editor;
        // A hundred frames let caches fill and moving pieces settle, so that what is measured
        // afterwards is the steady state.
        for (int i = 0; i < 100; i++) Gui.RunFrame();
        List<Piezas.Vista> antes = new Solapes(ROCE).Mirar("before");

        // Taken after the first look, because making a Solapes and its list allocates too. The
        // counter covers this thread alone, and 101 further frames may not add a single byte.
        long memoria = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 101; i++) Gui.RunFrame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - memoria);
        Assert.Equal(antes, new Solapes(ROCE).Mirar("after"));
    }

    [Theory]
    [InlineData("objetivo")]
    [InlineData("fuerza")]
    [InlineData("cuota")]
    [InlineData("timer")]
    public void An_element_moved_in_the_editor_moves_alone(string id)
    {
        PartidaDePrueba partida = Partida(1920, 1080, false, pueblo: 6);
        Alboroto(partida.Juego);
        var solapes = new Solapes(ROCE);
        AjusteHud.Editando = true;
        solapes.Mirar("before");
        // Reads the box of each adjustable element by its id. It is called once before and once
        // after the drag, so that any element dragged along shows up as changed.
        Dictionary<string, Rect> Elementos() => Enumerable.Range(0, AjusteHud.Cuantos).ToDictionary(AjusteHud.IdDe, AjusteHud.RectDe);
        Dictionary<string, Rect> antes = Elementos();

        Vector2 desde = antes[id].Center, via = new(0f, 170f);
        // The three events are only queued here. The look that follows draws the interface, which
        // takes them as one drag of 170 downwards.
        Gui.Queue(GuiEventKind.MouseDown, desde);
        Gui.Queue(GuiEventKind.MouseDrag, desde + via, via);
        Gui.Queue(GuiEventKind.MouseUp, desde + via);
        solapes.Mirar("after");
        // Ids that begin with the element's own name and a dot are its parts and may move with it.
        string[] movidos = [.. Elementos().Where(e => e.Value != antes[e.Key] && !e.Key.StartsWith(id + ".")).Select(e => e.Key)];
        // The moved place is forgotten before the assertion, so that a failure doesn't leave it
        // behind for the tests that follow.
        AjusteHud.Olvidar();
        Assert.Equal([id], movidos);
    }
}

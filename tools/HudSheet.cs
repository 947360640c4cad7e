/*
 * Stages chosen situations of a match for pictures of the interface. Each moment has a name, a
 * town and an action that writes its values straight into the running match. Run hands the names
 * to Pictures.Screens with a callback that loads the town, then applies the action before every
 * frame and once after the last, so that timers and positions are held against the simulation.
 * Actions therefore run many times over, and the helpers that add cards or a boss first look
 * whether there are any.
 */
namespace Kuvra.Tools;

/// <summary>The play screen in the moments that are hard to meet by playing: all messages, cards, races, the pause.</summary>
static class HudSheet
{
    /// <param name="Town">1 to 60: it decides about the goal panel.</param>
    record Moment(string Name, int Town, Action<KuvraMain> Every);

    /// <summary>
    /// Names must differ, since Run takes the first that matches, and one that starts with fight or
    /// hat gets a longer run-up.
    /// </summary>
    static readonly Moment[] Moments =
    [
        new("list",     1,  m => Calm(m)),
        new("messages", 1,  m =>
        {
            Calm(m);
            (m.multiplicador, m.comboTimer) = (4, 5f);
            // Has to follow Calm, which switches the mission off.
            Mission(m);
            (m.calambreT, m.mojadoT, m.disfrazT, m.azucarT) = (3f, 4.5f, 6f, 2f);
            (m.avisoTiempoExtra, m.textoTiempoExtra) = (1f, "+10 s");
            (m.anuncio, m.anuncioT, m.anuncioDur, m.anuncioPrio) = ("WATCH OUT FOR THE STORM CHASERS", 1f, 2f, true);
        }),
        new("points",   6,  m => { Calm(m); m.puntos = 1234; Popups(m); }),
        new("cards",    4,  m => { Calm(m); Cards(m); m.fuerza = 25f; }),
        new("forbidden", 32, m => { Calm(m); m.prohibidosTragados = 1; m.alerta = 3; }),
        new("race",     17, m =>
        {
            Calm(m);
            (Campania.Actual.prohibidoTipo, Campania.Actual.prohibidoMax) = ("TanqueAgua", 2);
            m.SpawnearRival();
            (m.puntos, m.rival!.puntos, m.rival.nivel, m.rival.plan) = (2400, 3100, 3, TornadoRival.Plan.Robar);
            // Put back before each frame, so that the rival cannot wander off from here.
            m.rival.Node.Position = new(40f, 0f, 60f);
            m.alerta = 2;
            (m.avisoTiempoExtra, m.textoTiempoExtra) = (1f, "+10 s");
        }),
        new("stages",   26, m => { Calm(m); m.fuerza = 44f; m.tiempoRestante = 8f; }),
        new("locked",   5,  m => { Calm(m); m.tornado!.Node.Position = GeneradorPueblo.BotinActual!.Node.Position.Flat() + new Vector3(3f, 0f, 0f); }),
        new("duel",     6,  m =>
        {
            Calm(m);
            m.SpawnearRival();
            m.rival!.Node.Position = GeneradorPueblo.BotinActual!.Node.Position + new Vector3(20f, 0f, 20f);
            m.objetivoCumplido = true;
            (m.disputaActiva, m.disputaT) = (true, 1f);
        }),
        new("tour",     3,  m => { Calm(m); Campania.modoDevastacion = true; (m.oleada, m.pueblosArrasados) = (3, 2); }),
        new("boss",     10, m =>
        {
            Calm(m);
            m.nivel = 5;
            if (PamperoNegro.Vivos.Count == 0) PamperoNegro.Vivos.Add(new Node("boss") { Position = new(0f, 0f, 40f) }.Add<PamperoNegro>());
            (m.boss!.vida, m.boss.vidaFracSuave, m.boss.golpeFlashT, m.boss.fase) = (55f, 0.8f, 0.3f, PamperoNegro.F_DUELO);
        }),
        new("fight",    10, m => Fight(m)),
        new("fight in the tour", 3, m => { Campania.modoDevastacion = true; Fight(m); }),
        new("hat",      4,  m => Hat(m, 2)),
        new("hat of a cook", 6, m => Hat(m, 9)),
        new("toast",    4,  m =>
        {
            Calm(m);
            Cards(m);
            Mission(m);
            (m.toastPoderT, m.toastPoderTitulo, m.toastPoderDesc) = (2f, HudKuvra.TituloDe("iman"), HudKuvra.DescDe("iman"));
            (m.anuncio, m.anuncioT, m.anuncioDur, m.anuncioPrio) = ("DISGUISED AS LAUNDRY! NOBODY SEES YOU", 1f, 2f, true);
            (m.soplidoCooldown, m.tornado.rafagaCD) = (1f, 3f);
        }),
        new("level 5",  10, m => { Calm(m); m.nivel = 5; }),
        new("ancestral", 3, m => { Calm(m); (m.ancestralActivo, m.ancestralRestante, m.avisoTiempoExtra, m.textoTiempoExtra) = (true, 9f, 1f, "+3s"); }),
        .. TutorialKuvra.DEFS.Select(d => new Moment("step " + d.id, d.ancla == TutorialKuvra.Ancla.Prohibido ? 32 : 3, m => Teach(m, d))),
        new("editor",   2,  m => { Calm(m); AjusteHud.Editando = true; }),
        new("paused",   3,  m => { Calm(m); m.pausado = true; }),
    ];

    /// <summary>
    /// The plain state that moments build on. It is mostly run before each frame, so fuerza and the
    /// time left stay at 80 and 107 unless the moment sets its own afterwards, as stages does with
    /// 44 and 8.
    /// </summary>
    static void Calm(KuvraMain m)
    {
        TutorialKuvra.Abortar();
        (m.anuncioT, m.toastPoderT, m.fuerza, m.tiempoRestante) = (0f, 0f, 80f, 107f);
        m.misionActiva = false;
        m.misionCooldown = 99f;
        m.popups.Clear();
    }

    static void Mission(KuvraMain m)
    {
        (m.misionActiva, m.racha, m.misionNuevaT) = (true, 3, 0f);
        m.misionActual = KuvraMain.MISIONES_TUTORIAL[1];
        m.misionActual.texto = Idioma.F(m.misionActual.clave, m.misionActual.cantidad);
    }

    static void Hat(KuvraMain m, int hat)
    {
        Calm(m);
        Mission(m);
        m.tornado.AplicarSkin(0, 0, hat, 0, 0);
    }

    /// <summary>A grown storm that runs from a boss towards the viewer: its face is then highest on the screen.</summary>
    static void Fight(KuvraMain m)
    {
        Calm(m);
        Mission(m);
        // The level is set within the argument, so the test fails on the next frame and SubirNivel
        // is not called again for each of the 240.
        if (m.nivel < 5) m.tornado.SubirNivel(m.nivel = 5);
        // The next line needs a boss, and this runs every frame: one is made only while the list
        // is empty.
        if (PamperoNegro.Vivos.Count == 0) PamperoNegro.Vivos.Add(new Node("boss") { Position = new(0f, 0f, 40f) }.Add<PamperoNegro>());
        (m.boss!.vida, m.boss.fase, m.azucarT, m.calambreT) = (55f, PamperoNegro.F_DUELO, 2f, 0f);
        Input.Press(Key.Down);
    }

    static void Teach(KuvraMain m, TutorialKuvra.Def step)
    {
        // Sets the step up only while it is not the active one. Calm calls Abortar, so running it
        // before each frame, as other moments do, would break the step off every time.
        if (TutorialKuvra.Activo != step)
        {
            Calm(m);
            Prefs.Set(step.pref, 0);
            TutorialKuvra.Cargar();
            TutorialKuvra.Activar(step);
        }
        if (step.ancla == TutorialKuvra.Ancla.Slot0) Cards(m);
        string? kind = step.ancla == TutorialKuvra.Ancla.Prohibido ? Campania.Actual.prohibidoTipo : "Arbol";
        TutorialKuvra.ObjMundo = Succionable.Todos.FirstOrDefault(s => s.tipo == kind);
        if (step.ancla == TutorialKuvra.Ancla.Cuota) TutorialKuvra.SetProgreso("Vecino", 1, 5);
    }

    static void Cards(KuvraMain m)
    {
        // Called before every frame: without this test two more cards would pile up each time.
        if (m.slots.Count > 0) return;
        m.slots.Add(new() { id = "turbo", tecla = Key.Q, usos = 3, usosRestantes = 3 });
        // 8 of 12 are left, so a third of the wait is over.
        m.slots.Add(new() { id = "iman", tecla = Key.E, cd = 12f, cdRestante = 8f });
    }

    static void Popups(KuvraMain m)
    {
        // Taken anew each frame, so the popups keep their distance from the storm. The caller's
        // Calm has just emptied the list, which leaves two of them, with t back at its start.
        Vector3 at = m.tornado!.Node.Position;
        m.popups.Add(new() { pos = at + new Vector3(4f, 1f, 2f), txt = "+25", t = 0.2f, col = Color.White });
        m.popups.Add(new() { pos = at + new Vector3(-5f, 1f, 0f), txt = "-8", t = 0.3f, col = Color.White });
    }

    public static int Run(Options options) => Pictures.Screens(options, "hud.png", Moments.Select(m => m.Name), (name, window) =>
    {
        Moment moment = Moments.First(m => m.Name == name);
        // These are static and outlive a match: the tour and editor moments set them, and the next
        // picture would inherit them.
        Campania.modoDevastacion = AjusteHud.Editando = false;
        // The fight moments leave Down pressed.
        Input.Reset();
        Stage.Load(moment.Town, options.Text("lang", "en"), startAtOnce: true);
        AjusteHud.VistaMovil = options.Has("phone");
        Stage.StartPlaying(() => FrameLoop.Step(Stage.DT, window));
        for (int f = 0; f < (name.StartsWith("fight") || name.StartsWith("hat") ? 240 : 60); f++)   // these wait for the camera
        {
            moment.Every(KuvraMain.I!);
            FrameLoop.Step(Stage.DT, window);
        }
        // Once more after the last step, which may have moved timers on, so that the picture gets
        // the moment's own values.
        moment.Every(KuvraMain.I!);
    });
}

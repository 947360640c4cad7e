/*
 * Renders staged scenes from a running match into one contact sheet, a row for each chosen moment
 * and a column for each of its times. Run filters the table of moments, and Begin loads the town
 * of each afresh, lets the match settle and then stages the actors. Step advances the match frame
 * by frame, without drawing until a picture is due; that frame is captured and copied into the
 * sheet. A moment's own per-frame action runs before each of these frames, and its camera, if it
 * has one, is set just before a drawn one. Actors are placed relative to the storm, so the storm
 * must be in position first.
 */
using SkiaSharp;

namespace Kuvra.Tools;

/// <summary>Everybody who drives, flies or threatens, met in the real match and seen by the game's own camera.</summary>
static class ActorSheet
{
    /// <param name="Begin">Once, when play has begun.</param>
    /// <param name="At">Seconds after that, one picture each.</param>
    /// <param name="Every">In each frame.</param>
    /// <param name="Look">Where to look from and to; none: the game's camera.</param>
    record Moment(string Name, int Town, int Level, float[] At,
        Action<KuvraMain>? Begin = null, Action<KuvraMain>? Every = null, Func<KuvraMain, (Vector3 from, Vector3 to)>? Look = null);

    /// <summary>
    /// The order here is the order of the rows. Times within a moment must ascend, because Run only
    /// steps forward. The Every actions already run while Begin warms the match up, before the
    /// moment's own Begin has summoned anybody, so they must cope with an actor that is not there
    /// yet. Look, in contrast, is asked only for drawn frames and may rely on the actor.
    /// </summary>
    static readonly Moment[] Moments =
    [
        new("plane", 1, 2, [0f, 2f, 4f], m => Plane(), Look: _ => Beside(Scene.Find<AvionNPC>(), new(9f, -5f, 9f))),
        new("cars", 5, 1, [0.5f, 1.5f, 2.5f], Look: _ => Beside(Scene.Find<AutoNPC>(), new(7f, 5f, 7f))),
        new("rival", 9, 2, [0.1f, 1f, 2f], m => { m.SpawnearRival(); Near(m, m.rival, 14f); }, Calm),
        new("rival's face", 8, 2, [0.1f, 1f, 2f], m => { m.SpawnearRival(); Near(m, m.rival, 14f); }, Calm, m => Towards(m, m.rival, 18f)),
        new("trucks", 21, 2, [3f, 5f, 7f], Trucks, m => { Calm(m); m.calor = 5f; }),
        new("truck near", 14, 2, [0.5f, 1.5f, 2.5f], Trucks, m => { Calm(m); m.calor = 5f; }, m => Beside(m.cazadores[0], new(-3f, 4.5f, -5f))),
        new("stalker", 7, 2, [3f, 4.5f, 6f, 7f, 8f], m => Near(m, PamperoAcosador.Invocar(m), 14f), Calm),
        new("stalker's face", 21, 2, [2.2f, 5f], m => Near(m, PamperoAcosador.Invocar(m), 14f), Calm, m => Towards(m, PamperoAcosador.I, 18f)),
        new("battery", 14, 2, [0.5f, 2.6f, 3.6f, 4.5f], Battery, Calm),
        new("battery near", 14, 2, [1f, 2.3f], Battery, Calm, _ => Beside(BateriaNPC.Todas[0], new(-5f, 5f, -7f))),
        new("guardian", 10, 4, [0.8f, 3f, 6f, 9f], m => Near(m, PamperoNegro.InvocarMini(m, 0), 18f), Calm),
        new("guardian's face", 30, 2, [1f, 2.2f, 3f], m => Alone(m, PamperoNegro.InvocarMini(m, 2), 45f), Calm, m => Towards(m, PamperoNegro.I, 9f)),
        new("flaming's face", 60, 2, [1f, 2.2f, 3f], m => Alone(m, Flaming(m), 80f), Calm, m => Towards(m, PamperoNegro.I, 9f)),
        new("colossal's face", 60, 2, [1f, 2.2f, 3f], m => Alone(m, Colossal(m), 80f), Calm, m => Towards(m, PamperoNegro.I, 9f)),
        new("band's face", 60, 2, [1f, 2.2f, 3f], m => Alone(m, Grey(m), 80f), Calm, m => Towards(m, PamperoNegro.I, 9f)),
        new("throw", 10, 4, [3.2f, 3.4f, 3.6f, 3.8f], m => Near(m, PamperoNegro.InvocarMini(m, 0), 18f), m => { Calm(m); Throw(m); }),
        new("fall", 10, 4, [0.3f, 1f, 2f, 3.4f, 4.4f], Beat, Calm),
        new("bolts", 60, 5, [10.5f, 11.5f, 11.9f, 12.05f], m => Near(m, Colossal(m), 50f), Calm),
        new("rain", 60, 5, [0.7f, 1.2f, 1.6f, 2.6f], m => { for (int i = 0; i < 4; i++) Rain(m, i); }, Calm),
        new("in the way", 21, 2, [0.6f, 1f, 1.4f, 1.8f, 2.2f],
            m => PamperoAcosador.Invocar(m).fase = PamperoAcosador.F_ACOSANDO, m => { Calm(m); Cross(m, PamperoAcosador.I); }),
        new("boss in the way", 60, 5, [0.6f, 1.2f, 2f, 2.8f, 3.6f], m => Grey(m), m => { Calm(m); Pass(m, PamperoNegro.I); }),
        new("park", 7, 1, [4.5f, 5.2f, 6f, 6.6f], m => { ToThePark(m); Near(m, PamperoAcosador.Invocar(m), 14f); }, Calm),
        new("rubble", 12, 2, [0.5f], m => { for (int i = 0; i < 3; i++) Pedazon.Crear(FromStorm(m, -8f + 8f * i, -8f), 1.8f + 0.3f * i, 4, 60); }, Calm),
        new("band", 10, 5, [4f, 8f, 12f], m => AsaltoFinal.IniciarGira(m, 3, 20f, 0.8f, 8.5f, 3.6f, 5, true), Calm),
        new("assault", 60, 5, [4f, 8f, 12f], m => { m.bossYaInvocado = true; AsaltoFinal.Iniciar(m); }, Calm),
        new("flaming", 60, 5, [4f, 8f, 12f], m => Near(m, Flaming(m), 40f), Calm),
        new("colossal", 60, 5, [4f, 8f, 12f], m => Near(m, Colossal(m), 50f), Calm),
    ];

    //                                                                         life speed  throw size
    static PamperoNegro Flaming(KuvraMain m)  => Boss(m, PamperoNegro.EN_LLAMAS, 70f, 1.05f, 6f,   5.6f);
    /// <summary>
    /// Colossal and Grey share life, speed and throwing interval; between them only style and size
    /// differ, 7.6 against 3.6.
    /// </summary>
    static PamperoNegro Colossal(KuvraMain m) => Boss(m, PamperoNegro.COLOSAL,   90f, 0.78f, 5.2f, 7.6f);
    static PamperoNegro Grey(KuvraMain m)     => Boss(m, PamperoNegro.GRIS,      90f, 0.78f, 5.2f, 3.6f);

    /// <summary>
    /// Summons the boss as a band of one, index 0 of a total of 1, with monedas at 0 and gira off,
    /// so that the three bosses above differ only in the numbers they pass.
    /// </summary>
    static PamperoNegro Boss(KuvraMain m, int style, float life, float speed, float throwEvery, float size) =>
        PamperoNegro.InvocarBanda(m, i: 0, total: 1, life, speed, throwEvery, size, monedas: 0, gira: false, style);

    /// <summary>Without the town, which would stand before its face.</summary>
    static void Alone(KuvraMain m, PamperoNegro boss, float metres)
    {
        // Near needs only the storm and the boss, so it does not matter that the town goes away
        // afterwards.
        Near(m, boss, metres);
        m.Node.Child("Pueblo")!.Active = false;
    }

    /// <summary>So many metres to the right of the storm and beyond it, as the camera sees it.</summary>
    static Vector3 FromStorm(KuvraMain m, float right, float beyond) => m.tornado.Node.Position + CamaraKuvra.GiroMundo.Apply(new(right, 0f, beyond));

    /// <summary>Past the player, on the camera's side.</summary>
    static void Cross(KuvraMain m, PamperoAcosador? stalker)
    {
        // During the warm-up there may be no stalker yet. Returning here also keeps crossing from
        // advancing, so the walk starts at its left end.
        if (stalker == null) return;
        stalker.escala = 2f;
        // One step for each call, and Step calls this once a frame, so crossing counts seconds of
        // match time. The place to the right is -18 + 14 * crossing: -9.6 m after 0.6 s, 0 at
        // about 1.3 s and 12.8 m after 2.2 s. Setting the position outright each frame overrides
        // whatever the stalker did by itself.
        crossing += Stage.DT;
        stalker.Node.Position = FromStorm(m, -18f + 14f * crossing, -14f);
    }

    /// <summary>
    /// Seconds that the stalker has been walking across. Nothing sets it back, so a second moment
    /// that uses Cross would go on where the first one stopped.
    /// </summary>
    static float crossing;

    /// <summary>Slowly across the view, half way to the camera.</summary>
    static void Pass(KuvraMain m, PamperoNegro? boss)
    {
        // Taken from the match's own clock instead of a counter: 9 m to the left at juegoT 3, in
        // the middle at 4, 9 m to the right at 5.
        if (boss != null) boss.Node.Position = FromStorm(m, 9f * (m.juegoT - 4f), -18f);
    }

    /// <summary>
    /// Has to come before Near in the same moment, which measures from where the storm stands at
    /// that time.
    /// </summary>
    static void ToThePark(KuvraMain m) => m.tornado.Node.Position = m.Node.Child("Pueblo")!.Child("Parque")!.Position;

    /// <summary>A loaded house goes at the boss as soon as it duels.</summary>
    static void Throw(KuvraMain m)
    {
        // Runs each frame but throws only while the boss duels, is unhurt and no house is in the
        // air. A miss is therefore followed by another throw, and the first hit ends them.
        if (m.boss is not { fase: PamperoNegro.F_DUELO } boss || boss.vida < boss.vidaMax || CasaProyectilFlies()) return;
        PamperoNegro.CargarMunicionJugador("Casa", 4);
        // Flat and Unit leave just the direction along the ground, so the storm heads for the boss
        // at speed 4 however far away it is.
        m.tornado.velocidad = 4f * (boss.Node.Position - m.tornado.Node.Position).Flat().Unit();
        PamperoNegro.LanzarCasaDelJugador();
    }

    /// <summary>
    /// Searches the scene each time instead of keeping a flag, so nothing has to be reset when the
    /// projectile is gone.
    /// </summary>
    static bool CasaProyectilFlies() => Scene.Find<CasaProyectil>() != null;

    /// <summary>
    /// Runs its own frames inside the moment's Begin, so the times of the pictures count from the
    /// last blow and not from the summoning.
    /// </summary>
    static void Beat(KuvraMain m)
    {
        PamperoNegro.InvocarMini(m, 0);
        for (int i = 0; i < 200; i++)   // until it duels
        {
            // Step is not used in this loop, so its Every action does not run and Calm has to be
            // called by hand.
            Calm(m);
            FrameLoop.Step(Stage.DT);
        }
        // Placed before the blows, which take their direction from storm to boss. They repeat
        // until the boss leaves the duel; if it is not duelling after the 200 frames, none is
        // dealt.
        Near(m, m.boss, 18f);
        while (m.boss is { fase: PamperoNegro.F_DUELO } boss) boss.RecibirCasazo(m, (boss.Node.Position - m.tornado.Node.Position).Flat().Unit(), 15f);
    }

    /// <summary>
    /// The four calls with i from 0 to 3 spread the houses at -21, -7, 7 and 21 m to the right, all
    /// 12 m beyond the storm.
    /// </summary>
    static void Rain(KuvraMain m, int i) => GeneradorPueblo.CasaCaida(FromStorm(m, -21f + 14f * i, 12f)).Add<CaidaCasa>();

    static void Battery(KuvraMain m)
    {
        // The new battery is then fetched as the first in BateriaNPC.Todas, so that list must hold
        // it as soon as Crear returns.
        BateriaAntitornado.Crear(null, default);
        Near(m, BateriaNPC.Todas[0], 20f);
    }

    /// <summary>Those that the match has sent by now, without their way through the town.</summary>
    static void Trucks(KuvraMain m)
    {
        // Staggered so that they do not stand in one another: 14, 19, 24 m and so on. An empty
        // list moves nobody.
        for (int i = 0; i < m.cazadores.Count; i++) Near(m, m.cazadores[i], 14f + 5f * i);
    }

    /// <summary>Moves an actor into the picture: a little beyond the storm, as seen from the camera.</summary>
    static void Near(KuvraMain m, Behaviour? actor, float metres) =>
        actor!.Node.Position = FromStorm(m, 0.6f * metres, 0.8f * metres);

    /// <summary>
    /// Finds the spawner of the loaded scene and creates a plane at its node at once, instead of
    /// waiting for one.
    /// </summary>
    static void Plane()
    {
        Node plane = AvionNPC.Crear(Scene.Find<AvionSpawner>()!.Node);
        // Pushes the plane forward along its own heading, level with the ground, so the first
        // picture at 0 s need not wait for the approach.
        plane.Position += plane.Rotation.Apply(Vector3.UnitZ).Flat().Unit() * (GeneradorPueblo.MITAD + 60f);
    }

    /// <summary>
    /// The camera keeps a fixed offset and looks straight at the actor. It is worked out anew for
    /// each picture, so it follows a moving one.
    /// </summary>
    static (Vector3, Vector3) Beside(Behaviour? actor, Vector3 offset) => (actor!.Node.Position + offset, actor.Node.Position);

    /// <summary>From a little beside the player, whom the faces look at.</summary>
    static (Vector3, Vector3) Towards(KuvraMain m, Behaviour? actor, float metres)
    {
        // The direction from actor to storm, along the ground and turned by 35 degrees, so the
        // storm does not stand between the camera and the face.
        Vector3 at = actor!.Node.Position, to = Turn.Yaw(35f).Apply((m.tornado.Node.Position - at).Flat().Unit());
        // All distances grow with the actor's scale, which keeps it equally large in the picture.
        // With metres 9 and scale 2 the camera is 10.8 m away and 12 m up, and looks at a point
        // 7.6 m up.
        float size = actor.Node.LocalScale.X;
        return (at + to * metres * 0.6f * size + new Vector3(0f, 6f * size, 0f), at + new Vector3(0f, 3.8f * size, 0f));
    }

    /// <summary>Nobody loses, and no talk covers the picture.</summary>
    static void Calm(KuvraMain m)
    {
        // Repeated each frame, since the running match may change these values again.
        TutorialKuvra.Abortar();
        (m.fuerza, m.tiempoRestante, m.anuncioT) = (100f, 100f, 0f);
    }

    public static int Run(Options options)
    {
        var (width, height) = options.Size("size", 960, 540);
        string only = options.Text("only", "");
        // Names are matched by their beginning, with case: "rival" also picks "rival's face", and
        // "band,plane" picks three moments. An empty option picks all.
        Moment[] moments = [.. Moments.Where(m => only.Length == 0 || only.Split(',').Any(o => m.Name.StartsWith(o, StringComparison.Ordinal)))];
        if (moments.Length == 0) throw new WrongOption($"There are: {string.Join(", ", Moments.Select(m => m.Name))}.");
        if (options.Has("at")) moments = [.. moments.Select(m => m with { At = options.List("at", float.Parse) })];
        // The longest moment sets the width; shorter rows leave their last cells empty.
        int columns = moments.Max(m => m.At.Length);

        using var window = new Window("Kuvra", width, height, offscreen: true);
        using var renderer = new Renderer(window, options.Plan);
        using var sheet = new SKBitmap(columns * width, moments.Length * height);
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(SKTypeface.Default, 20f);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        for (int row = 0; row < moments.Length; row++)
        {
            Moment moment = moments[row];
            Begin(moment, window, options);
            float now = 0f;
            for (int i = 0; i < moment.At.Length; i++)
            {
                // Steps without a renderer, which is all it takes to reach the next time. The time
                // carries on from picture to picture, so the match is not restarted within a row.
                for (; now < moment.At[i]; now += Stage.DT) Step(moment, window, null);
                Step(moment, window, renderer);
                using SKBitmap picture = renderer.Capture();
                canvas.DrawBitmap(picture, i * width, row * height, SKSamplingOptions.Default);
                canvas.DrawText($"{moment.Name} {moment.At[i]:0.0} s", i * width + 8f, row * height + 24f, SKTextAlign.Left, font, ink);
            }
        }
        return sheet.Save(options.Text("out", "actors.png"), $"{moments.Sum(m => m.At.Length)} pictures");
    }

    static void Begin(Moment moment, Window window, Options options)
    {
        Stage.Load(moment.Town, options.Text("lang", "en"), startAtOnce: true);
        // The stage itself decides how many frames it needs until play begins, and takes them
        // through this callback.
        Stage.StartPlaying(() => FrameLoop.Step(Stage.DT, window));
        KuvraMain match = KuvraMain.I!;
        KuvraMain.I!.Node.Get<HudKuvra>()!.Enabled = options.Has("hud");
        match.nivel = moment.Level;
        if (moment.Level > 1) match.tornado.SubirNivel(moment.Level);
        // Staging waits for this because actors are placed around the storm and some moments use
        // what the match has sent out by then.
        for (int i = 0; i < 90; i++) Step(moment, window, null);   // the storm grows, the camera comes
        moment.Begin?.Invoke(match);
    }

    static void Step(Moment moment, Window window, Renderer? renderer)
    {
        moment.Every?.Invoke(KuvraMain.I!);
        // Without a Look the game's camera stays as it is. The eye is taken before the frame is
        // stepped, from where the actor stands now.
        if (renderer != null && moment.Look?.Invoke(KuvraMain.I!) is { } eye)
        {
            Camera camera = Camera.Main!;
            // Otherwise it could move the camera away again in the same frame. Nothing here
            // switches it back on for the rest of the moment.
            camera.Node.Get<CamaraKuvra>()!.Enabled = false;
            ScreenPasses.SetActive("MaquetaTiltShift", false);   // it keeps the player sharp, not what we look at
            Vector3 from = BentWorld.Bend(eye.from), to = BentWorld.Bend(eye.to);   // as everything there is drawn
            camera.Node.Position = from;
            camera.Node.Rotation = Turn.Look(to - from);
        }
        FrameLoop.Step(Stage.DT, window, renderer);
    }
}

/*
 * Drives a Tornado through simulated frames and checks speed, reach, swallowing, bounce, growth,
 * tilt, face and allocation. Many of the tests start from Poner, which resets shared static state
 * (input, scene, prey list, town size, camera yaw) and returns a storm that has settled at its
 * level. Avanzar then moves time on and Presa sets prey at a measured distance. Keys and prey
 * therefore have to be set after Poner, which would wipe them. The tests of the eyes and the face
 * use a PartidaDePrueba instead, because they need the game's camera or state.
 */
using Xunit;

namespace Kuvra.Tests;

/// <summary>The storm on an empty square, steered by its keys and with nobody keeping score.</summary>
public class TornadoTests
{
    /// <summary>
    /// One fixed step, so a duration in seconds becomes the same number of frames on each run.
    /// </summary>
    const float DT = 1f / 60f;

    /// <summary>
    /// The default mitad of 2000 keeps the town's edge out of reach of the runs; the edge test
    /// passes 34 to meet it soon.
    /// </summary>
    static Tornado Poner(int nivel, float mitad = 2000f)
    {
        Arranque.Preparar();
        Input.Reset();
        Scene.Clear();
        Succionable.Todos.Clear();
        GeneradorPueblo.MITAD = mitad;
        // With no yaw the keys follow the world axes: D drives toward +X, which the edge and
        // trailing tests rely on.
        CamaraKuvra.YAW_MUNDO = 0f;
        var t = new Node("Tornado").Add<Tornado>();
        t.Construir();
        t.SubirNivel(nivel);
        // Lets the growth play out before control is handed over, so that scale and reach are at
        // rest when a test reads them.
        Avanzar(6f);
        t.activo = true;
        return t;
    }

    static void Avanzar(float segundos)
    {
        // Rounds to whole frames: 0.95 s is 57 frames and 0.1 s is 6.
        for (int i = Calc.Round(segundos / DT); i > 0; i--)
        {
            Scene.Frame(DT);
            Input.EndFrame();
        }
    }

    /// <summary>
    /// The prey stands on the X axis, so metros is also its distance from a storm that has not left
    /// the origin.
    /// </summary>
    static Succionable Presa(float metros, int clase)
    {
        var s = new Node("Presa", null, new(metros, 0f, 0f)).Add<Succionable>();
        s.clase = clase;
        return s;
    }

    /// <summary>
    /// From level to level the scale grows by a factor of 1.32 (1.2 to 1.584) and the speed by 1.2;
    /// a gust is 2.6 times the plain speed (9.7 x 2.6 = 25.22).
    /// </summary>
    [Theory]
    [InlineData(1, 1.2f, 9.7f, 25.22f, 4.5f)]
    [InlineData(2, 1.584f, 10.9f, 28.34f, 6.58f)]
    [InlineData(3, 2.0909f, 12.1f, 31.46f, 9.22f)]
    [InlineData(4, 2.76f, 13.3f, 34.58f, 12.68f)]
    [InlineData(5, 3.6431f, 14.5f, 37.7f, 17.3f)]
    public void A_bigger_storm_is_faster_and_reaches_farther(int nivel, float escala, float vel, float velRafaga, float radio)
    {
        Tornado t = Poner(nivel);
        Assert.Equal(escala, t.Node.LocalScale.Y, 0.01f);
        Assert.Equal(radio, t.RadioSuccion, 0.01f);

        Input.Press(Key.W);
        Input.Press(Key.D);     // diagonal, and no faster for it
        // The stick pushes along with both keys, so inputs that were added up without a limit
        // would show as more than vel.
        ControlTactil.mov = new(0.7f, 0.7f);
        Avanzar(3f);
        ControlTactil.mov = default;
        Assert.Equal(vel, t.velocidad.Length(), 0.02f);

        Input.Release(Key.D);
        Input.Press(Key.LeftShift);
        // The speed has to be read while the gust still blows. The second press comes 2.95 s after
        // the first and is measured at 3.45 s, both within the recharge time.
        Avanzar(0.95f);
        Assert.Equal(velRafaga, t.velocidad.Length(), 0.1f);
        Input.Release(Key.LeftShift);
        Avanzar(2f);
        Input.Press(Key.LeftShift);   // too early: the gust takes five seconds to come back
        Avanzar(0.5f);
        Assert.Equal(vel, t.velocidad.Length(), 0.1f);
    }

    /// <summary>
    /// The distances lie close to the reach in the theory above: at level 1 it is 4.5 m, so 4.4 is
    /// swallowed and 4.7 only pulled; at level 3 it is 9.22 m, so 9.1 still goes.
    /// </summary>
    [Theory]
    //          level, ancestral, size, metres away
    [InlineData(1, false, 1, 4.4f, "swallowed")]
    [InlineData(1, false, 1, 4.7f, "pulled")]
    [InlineData(1, false, 1, 8.7f, "left alone")]
    [InlineData(3, false, 3, 9.1f, "swallowed")]
    [InlineData(3, false, 4, 2f, "shaken")]         // too big
    [InlineData(3, false, 4, 12f, "left alone")]
    [InlineData(5, false, 6, 17f, "swallowed")]     // at the last level everything goes
    [InlineData(2, true, 6, 10f, "swallowed")]      // after the obelisk too, and from farther away
    public void What_fits_is_swallowed_what_is_near_is_pulled(int nivel, bool ancestral, int clase, float metros, string suerte)
    {
        Poner(nivel).ancestral = ancestral;
        Succionable s = Presa(metros, clase);
        // Six frames are enough to mark prey in reach, and too few to drag the prey at 4.7 m
        // inside it.
        Avanzar(0.1f);
        // The order matters, since swallowed or shaken prey may have moved as well. A pull shows
        // as a smaller X because the prey stands on the +X side.
        Assert.Equal(suerte, s.absorbido ? "swallowed" : s.Running ? "shaken" : s.Node.Position.X < metros ? "pulled" : "left alone");
    }

    [Fact]
    public void The_edge_of_town_throws_a_fast_storm_back_and_only_stops_a_slow_one()
    {
        Tornado t = Poner(1, mitad: 34f);
        Input.Press(Key.D);
        float antes = 0f;
        // Goes frame by frame, so that antes keeps the speed of the last frame before the impact.
        // The limit of 600 frames ends the loop if no bounce comes; 32 m at 9.7 m/s take little
        // more than three seconds.
        for (int i = 0; i < 600 && t.velocidad.X >= 0f; i++)
        {
            antes = t.velocidad.X;
            Avanzar(DT);
            Assert.InRange(t.Node.Position.X, 0f, 32f);
        }
        Assert.Equal(9.7f, antes, 0.1f);
        // The storm comes back with 45 percent of its speed: 9.7 becomes about -4.37.
        Assert.Equal(-0.45f * 9.7f, t.velocidad.X, 0.1f);
        Assert.True(t.squashT > 0f && t.bizcoT > 0f);

        // Pushed against it gently, it stays there.
        Input.Release(Key.D);
        Avanzar(2f);
        // At 2.4 m/s the last 0.1 m to the limit at 32 is covered within a few frames, so the
        // storm does meet the edge; a bounce would turn X negative.
        t.Node.Position = new(31.9f, 0f, 0f);
        t.velocidad = new(2.4f, 0f, 0f);
        Avanzar(0.2f);
        Assert.True(t.velocidad.X > 0f);
        Assert.Equal(32f, t.Node.Position.X, 0.001f);
    }

    [Fact]
    public void Growing_is_a_crouch_a_swell_and_a_settling()
    {
        Tornado t = Poner(1);
        t.SubirNivel(2);
        Avanzar(DT);
        // Measured against escalaBase, the size dips to about 0.8 in the first frame, peaks at
        // 1.12 and has to rest at exactly 1 within the 40 frames that follow.
        Assert.InRange(t.escalaActual / t.escalaBase, 0.79f, 0.83f);
        float mayor = 0f;
        for (int i = 0; i < 40; i++)
        {
            Avanzar(DT);
            mayor = MathF.Max(mayor, t.escalaActual / t.escalaBase);
        }
        Assert.Equal(1.12f, mayor, 0.005f);
        Assert.Equal(t.escalaBase, t.escalaActual);
    }

    [Fact]
    public void A_storm_that_is_held_in_the_middle_of_a_run_straightens_up()
    {
        Tornado t = Poner(3);
        Input.Press(Key.D);
        Avanzar(2f);
        float Inclinado() => Turn.Angle(Quaternion.Identity, t.visual!.Rotation);
        Assert.True(Inclinado() > 8f);

        // D stays pressed, so the unchanged position shows that activo holds the storm and not a
        // lack of input.
        t.activo = false;
        Vector3 lugar = t.Node.Position;
        Avanzar(2f);
        Assert.True(Inclinado() < 6f);   // its wobble stays
        Assert.Equal(lugar, t.Node.Position);
    }

    [Fact]
    public void A_storm_that_appears_looks_at_the_viewer_already()
    {
        var partida = new PartidaDePrueba();
        Tornado t = partida.Tornado;
        t.Node.Active = false;
        t.ojos!.LocalRotation = Quaternion.Identity;   // as built
        // No frame runs between this line and the check, so the eyes have to turn as the node is
        // switched on.
        t.Node.Active = true;
        Vector3 alOjo = (partida.Juego.camara.Node.Position - t.Node.Position).Flat().Unit();
        // Height is left out of the direction; 0.99 allows about eight degrees.
        Assert.True(Vector3.Dot(t.ojos.Forward, alOjo) > 0.99f);
    }

    /// <summary>
    /// Entries with two causes show which one wins: ancestral mode over a hit, a hit over a burp, a
    /// burp over weakness, weakness over a combo.
    /// </summary>
    static readonly Dictionary<string, Action<KuvraMain, Tornado>> Lots = new()
    {
        ["nothing special"] = (_, _) => { },
        ["combo"] = (m, _) => m.multiplicador = 3,
        ["burp, and weak"] = (m, t) => (t.eructoCaraT, m.fuerza) = (1f, 20f),
        ["weak, in a combo"] = (m, _) => (m.fuerza, m.multiplicador) = (20f, 5),
        ["alarm without trucks"] = (m, _) => m.alerta = 5,
        ["hit while it burps"] = (_, t) => (t.dolorT, t.eructoCaraT) = (1f, 1f),
        ["wet"] = (m, _) => m.mojadoT = 1f,
        ["hit in ancestral mode"] = (m, t) => (t.dolorT, m.ancestralActivo, m.ancestralRestante) = (1f, true, 9f),
    };

    [Theory]
    //                                  face               brows, degrees   eyes open
    [InlineData("nothing special",       Tornado.Expresion.Normal,        10.8f, 1f)]
    [InlineData("combo",                 Tornado.Expresion.Contento,      18.9f, 1f)]
    [InlineData("burp, and weak",        Tornado.Expresion.Contento,      18.9f, 0.65f)]   // droops all the same
    [InlineData("weak, in a combo",      Tornado.Expresion.Preocupado,    27f,   0.65f)]
    [InlineData("alarm without trucks",  Tornado.Expresion.Normal,        10.8f, 1f)]
    [InlineData("hit while it burps",    Tornado.Expresion.Enojado,      -33.75f, 1f)]
    [InlineData("wet",                   Tornado.Expresion.Enojado,      -33.75f, 1f)]
    [InlineData("hit in ancestral mode", Tornado.Expresion.Endemoniado,  -43.2f, 0.7f)]
    public void Its_face_tells_how_it_fares(string suerte, Tornado.Expresion cara, float cejas, float abierto)
    {
        var partida = new PartidaDePrueba();
        Tornado t = partida.Tornado;
        // Two seconds let brows and lids reach their targets. The state is set anew before each
        // frame, after Sanar, so that it still holds when the frame runs.
        for (int i = 0; i < 120; i++)
        {
            partida.Sanar();
            // Puts off the next blink, which would spoil the measured eye height.
            t.blinkTimer = 2f;
            Lots[suerte](partida.Juego, t);
            partida.Avanzar(DT);
        }
        Assert.Equal(cara, t.expr);
        Assert.Equal(cejas, t.cejaAng, 0.05f);
        // A fully open eye has height 2, so 0.65 means 1.3.
        Assert.Equal(2f * abierto, t.ojoIzq!.LocalScale.Y, 0.02f);
        Assert.Equal(cara == Tornado.Expresion.Endemoniado ? Tornado.colPupRojo.R : t.colPupilaSkin.R, t.matPupilas!.BaseColor.R, 0.01f);
    }

    [Fact]
    public void The_foot_stands_still_and_the_top_trails_behind()
    {
        Tornado t = Poner(2);
        Input.Press(Key.D);
        const int CUADROS = 857;                               // six slow waves to the side and five forward: they cancel out
        Vector3 suma = default;
        for (int i = 0; i < CUADROS; i++)
        {
            Avanzar(DT);
            Assert.Equal(t.posBaseConos[0], t.conos[0].LocalPosition);
            suma += t.conos[^1].LocalPosition - t.posBaseConos[^1];
        }
        // On average the top lags by 4 percent of the level 2 speed, about 0.44, against the
        // direction of travel.
        Assert.Equal(-0.04f * 10.9f, suma.X / CUADROS, 0.04f);
        Assert.Equal(0f, suma.Z / CUADROS, 0.04f);
    }

    [Fact]
    public void A_storm_that_has_settled_in_leaves_no_garbage()
    {
        Tornado t = Poner(5);
        var camara = new Node("Camara").Add<Camera>().Node.Add<CamaraKuvra>();
        camara.objetivo = t.Node;
        // A grid eight wide with 20 m spacing, from (-70, -70) to (-10, 70) for the last one.
        for (int i = 0; i < 60; i++) GeneradorPueblo.Obstructores.Add(new(20f * (i % 8) - 70f, 20f * (i / 8) - 70f, 18f, 5f));
        for (int i = 0; i < 200; i++) Presa(30f + i, 6);
        VientoMundo.Crear();
        Input.Press(Key.W);
        // What is allocated only once, such as buffers that grow to their size, has to happen
        // before the first reading.
        Avanzar(4f);

        // Counts this thread alone, so work on other threads cannot disturb the exact zero.
        long antes = GC.GetAllocatedBytesForCurrentThread();
        Avanzar(10f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - antes);
    }
}

/*
 * Drives real matches frame by frame with simulated keys and measures where the follow camera
 * stands, what hides the storm from it and how smoothly it moves. Play prepares a quiet, empty
 * town and fills the two static fields, so a test that reads them has to call it first; the last
 * town's test loads its own match instead. Clearance and Hits do the geometry of hidden views, and
 * the remaining checks compare positions from one frame to the next. Key presses, the world's yaw
 * and the obstacle list are static state that the tests change directly.
 */
using Kuvra.Tools;
using Xunit;

namespace Kuvra.Tests;

/// <summary>The follow camera in a real match, with towers put up where they hurt.</summary>
public sealed class CamaraTests
{
    static Tornado storm = null!;
    static CamaraKuvra eye = null!;

    /// <summary>
    /// Leaves the storm at the origin of an emptied town at the given level. Swallowable things and
    /// obstructors both go, because either could bend the camera's path, and the closing 8 seconds
    /// let growth and camera settle before anything is measured.
    /// </summary>
    static void Play(int level)
    {
        Stage.Load(1, "en", startAtOnce: true);
        Stage.StartPlaying(() => Stage.Pass(Stage.DT));
        (storm, eye) = (KuvraMain.I!.tornado!, KuvraMain.I.camara!);
        // Walks a copy, so the loop stays valid even if destroying a node changes the list.
        foreach (Succionable s in Succionable.Todos.ToArray()) s.Node.Destroy();
        GeneradorPueblo.Obstructores.Clear();
        GeneradorPueblo.MITAD = 1000f;
        storm.Node.Position = default;
        storm.SubirNivel(level);
        Stage.Pass(8f);
    }

    /// <summary>Metres beside or over a building at which the line from the eye to the storm's face passes it. Below 0 it hides the face.</summary>
    static float Clearance(Obstructor tower)
    {
        // The line starts at the face and is sampled at 101 points up to the eye.
        Vector3 face = storm.ojos!.Position, way = eye.Node.Position - face;
        float least = float.MaxValue;
        for (int i = 0; i <= 100; i++)
        {
            Vector3 p = face + way * (i / 100f);
            // A point is clear of the upright cylinder if it is outside its radius or over its
            // top, hence the larger of the two. With top 9 and radius 4, a point 2 m from the axis
            // at height 12 gives max(-2, 3) = 3 and is clear; at height 5 it gives max(-2, -4) =
            // -2 and is hidden. The worst sample decides.
            float beside = Calc.FlatDistance(p, tower.Pie) - tower.Radio, above = p.Y - tower.Tope;
            least = MathF.Min(least, MathF.Max(beside, above));
        }
        return least;
    }

    [Theory]
    [InlineData(1, 9.4f, 19.3f)]
    [InlineData(3, 12.2f, 34.1f)]
    [InlineData(5, 17.2f, 59.8f)]
    public void A_bigger_storm_is_seen_from_farther_and_higher(int level, float height, float distance)
    {
        Play(level);
        Vector3 way = eye.Node.Position - storm.Node.Position;
        Assert.Equal(height, way.Y, 0.2f);
        Assert.Equal(distance, way.Flat().Length(), 0.3f);
        // The way runs from storm to eye, so its negative is the viewing direction. Atan2 yields
        // -180 to 180 degrees, and Repeat brings that into the 0 to 360 range for the comparison.
        Assert.Equal(CamaraKuvra.YAW_MUNDO, Calc.Repeat(MathF.Atan2(-way.X, -way.Z) * Calc.DEG, 360f), 0.5f);

        // The whole storm, foot and hat, is in the picture.
        foreach (float up in (float[])[0f, 9.5f])
        {
            // Heights are given for a storm of scale 1 and multiplied by the current scale, so 9.5
            // reaches the hat at any level. Viewport coordinates run from 0 to 1 across the
            // picture.
            Vector3 at = eye.cam!.ToViewport(storm.Node.Position + new Vector3(0f, up * storm.escalaActual, 0f));
            Assert.InRange(at.Y, 0.03f, 0.97f);
            Assert.InRange(at.X, 0.3f, 0.7f);
        }
    }

    /// <summary>The line between two places runs through a slab of the storm's body.</summary>
    static bool Hits(Node slab, Vector3 from, Vector3 to)
    {
        // In the slab's own space it is a cube from -0.5 to 0.5, however it is turned or
        // stretched, and the line becomes a + t * way with t from 0 to 1.
        Vector3 a = slab.PointToLocal(from), way = slab.PointToLocal(to) - a;
        float enter = 0f, leave = 1f;
        for (int axis = 0; axis < 3; axis++)
        {
            // These are the values of t at which the line crosses the two faces of this axis. From
            // a = -2 with way = 4 they are 0.375 and 0.625. A line parallel to the faces divides
            // by zero: between them the infinities set no limit, outside them they leave an empty
            // span.
            float near = (-0.5f - a[axis]) / way[axis], far = (0.5f - a[axis]) / way[axis];
            enter = MathF.Max(enter, MathF.Min(near, far));
            leave = MathF.Min(leave, MathF.Max(near, far));
        }
        return enter < leave;
    }

    /// <summary>
    /// Samples three points on both eyes and both brows over 240 frames in six directions, which
    /// makes 17280 samples per case. An eye point may not be covered once; brow points may be, as
    /// long as they stay under 1 % of all samples.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(5, true)]
    public void No_slab_hides_the_face_whichever_way_the_storm_runs_and_gusts(int level, bool ancestral = false)
    {
        Play(level);
        if (ancestral) storm.ModoAncestral();
        int seen = 0, hidden = 0;
        foreach (Key[] way in (Key[][])[[Key.S], [Key.S, Key.A], [Key.A], [Key.W], [Key.D], [Key.S, Key.D]])
        {
            foreach (Key key in way) Input.Press(key);
            for (int i = 0; i < 240; i++)
            {
                // Refilled before each frame, so that neither runs out during the 1440 frames.
                KuvraMain.I!.fuerza = KuvraMain.I.tiempoRestante = 100f;
                // Clearing the cooldown lets the gust start at frame 100 in each direction, even
                // if the previous one has not recovered. The key is down for that frame alone.
                if (i == 100) storm.rafagaCD = 0f;
                if (i == 100) Input.Press(Key.LeftShift); else Input.Release(Key.LeftShift);
                Stage.Pass(Stage.DT);
                foreach (Node part in (Node[])[storm.ojoIzq!, storm.ojoDer!, storm.cejaIzq!, storm.cejaDer!])
                    foreach (float side in (float[])[-0.45f, 0f, 0.45f])
                    {
                        bool isEye = part.Name.StartsWith("Ojo");
                        // The offsets are in the part's own space, so they follow its turning and
                        // scale; 0.45 to either side is almost the full width.
                        Vector3 point = part.PointToWorld(new(side, isEye ? 0.2f : 0f, 0.2f));
                        bool covered = storm.conos.Exists(slab => Hits(slab, eye.Node.Position, point));
                        Assert.False(covered && isEye, $"{part.Name} at frame {i} on the way {string.Join('+', way)}");
                        seen++;
                        if (covered) hidden++;
                    }
            }
            foreach (Key key in way) Input.Release(key);
        }
        Assert.True(hidden < 0.01f * seen, $"{100f * hidden / seen:0.0} % hidden");
    }

    [Theory]
    [InlineData(1, Key.D)]
    [InlineData(5, Key.A)]
    public void A_gust_sideways_leaves_both_eyes_on_one_level(int level, Key way)
    {
        Play(level);
        Input.Press(way);
        Input.Press(Key.LeftShift);
        for (int i = 0; i < 60; i++)
        {
            Stage.Pass(Stage.DT);
            // The difference runs from ojoDer to ojoIzq. An angle near 0 therefore also demands
            // that ojoIzq is the right-hand one in the picture; swapped eyes would give about 180
            // degrees.
            Vector3 line = eye.cam!.ToScreen(storm.ojoIzq!.Position) - eye.cam.ToScreen(storm.ojoDer!.Position);
            Assert.InRange(MathF.Atan2(line.Y, line.X) * Calc.DEG, -3f, 3f);
        }
    }

    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(5)]
    public void The_face_does_not_jump_while_the_storm_leans_towards_the_viewer(int level)
    {
        Play(level);
        Vector3 before = default, last = default;
        float worst = 0f;
        Input.Press(Key.S);
        for (int i = 0; i < 900; i++)
        {
            KuvraMain.I!.fuerza = KuvraMain.I.tiempoRestante = 100f;
            Stage.Pass(Stage.DT);
            Vector3 now = eye.cam!.ToViewport(BentWorld.Bend(storm.cara!.PointToWorld(new(0f, 0f, 1.75f))));
            // Depth is dropped, as only the place in the picture counts.
            now.Z = 0f;
            // The second difference is the change of step between frames: 0.50, 0.51, 0.52 gives
            // 0, while 0.50, 0.51, 0.53 gives 0.01. Steady motion thus costs nothing and only a
            // jerk shows. The first frames are skipped because before and last still start from
            // zero.
            if (i > 2) worst = MathF.Max(worst, (now - 2f * last + before).Length());
            (before, last) = (last, now);
        }
        Assert.True(worst < 0.001f, $"{worst * 1080f:0.00} pixels of 1080");
    }

    [Theory]
    [InlineData(9f, 12f)]     // a house: seen over its roof
    [InlineData(45f, 13f)]    // a tower: seen past its side
    public void A_building_in_the_way_does_not_hide_the_storm_for_long(float top, float inFront)
    {
        Play(2);
        // The undisturbed place of the eye is kept for the comparison at the end, and the house
        // goes on the flat line from the storm towards it.
        Vector3 straight = eye.Node.Position, back = (straight - storm.Node.Position).Flat().Unit();
        var house = new Node("House", null, back * inFront + new Vector3(0f, 0.5f * top, 0f)) { LocalScale = new(7f, top, 7f) };
        house.Add<MeshDrawer>().With(Shapes.Of(Shape.Cube), Fabrica.Lit(Color.White));
        house.Add<Succionable>().clase = 4;
        // Only a yardstick for Clearance, since it is not added to the obstructors. Its radius of
        // 4 lies between the house's half width of 3.5 and its corners at about 4.95.
        Obstructor tower = new(house.Position.X, house.Position.Z, top, 4f);
        eye.MirarCasas();
        // Without a hidden face at the start, the later check would prove nothing.
        Assert.True(Clearance(tower) < 0f);
        Stage.Pass(3f);
        Assert.True(Clearance(tower) > 0f, $"hidden by {-Clearance(tower)} m");

        // Once it is gone the view comes back, calmly and completely.
        house.Destroy();
        Vector3 last = eye.Node.Position;
        for (int i = 0; i < 900; i++)
        {
            Stage.Pass(Stage.DT);
            Assert.True(Vector3.Distance(last, eye.Node.Position) < 0.6f);
            last = eye.Node.Position;
        }
        Assert.True(Vector3.Distance(straight, last) < 0.5f, $"{Vector3.Distance(straight, last)} m aside");
    }

    [Fact]
    public void The_player_turns_the_world_in_steps_and_it_stays_so()
    {
        Play(1);
        CamaraKuvra.YAW_MUNDO = 0f;
        // Holds the keys for one frame and then runs one with them up, so that the next call
        // counts as a new press.
        float Press(params Key[] keys)
        {
            foreach (Key key in keys) Input.Press(key);
            Stage.Pass(Stage.DT);
            foreach (Key key in keys) Input.Release(key);
            Stage.Pass(Stage.DT);
            return CamaraKuvra.YAW_MUNDO;
        }
        Assert.Equal(355f, Press(Key.F7));
        // Both keys together return to 0. If they merely cancelled out, the yaw would stay at 355.
        Assert.Equal(0f, Press(Key.F7, Key.F8));
        Assert.Equal(5f, Press(Key.F8));
        Assert.Equal(5f, Prefs.GetFloat("kuvra_yaw", 0f));
        Assert.InRange(CamaraKuvra.avisoYawT, 2f, 2.2f);
        // The yaw is static and outlives the test, so the field and the stored value are both set
        // to 45 on leaving.
        CamaraKuvra.YAW_MUNDO = 45f;
        Prefs.Set("kuvra_yaw", 45f);
    }

    [Fact]
    public void A_slow_machine_loses_the_storm_no_more_than_a_quick_one()
    {
        float Behind(float dt)
        {
            Play(1);
            Input.Press(Key.W);
            // The number of steps follows from dt, so both runs cover the same 3 seconds; a dt of
            // 0.1 takes 30 steps.
            for (int i = Calc.Round(3f / dt); i > 0; i--) FrameLoop.Step(dt);
            return Vector3.Distance(eye.Node.Position, storm.Node.Position);
        }
        Assert.Equal(Behind(Stage.DT), Behind(0.1f), 1f);
    }

    [Fact]
    public void The_large_storm_of_the_last_town_comes_down_without_a_leap_of_the_camera()
    {
        Stage.Load(60, "en", startAtOnce: true);
        // This local hides the static field, which Play has not filled for this match.
        Node eye = KuvraMain.I!.camara.Node;
        Stage.Pass(1f);
        // The callback has to advance the frame itself, so it can measure the camera on both sides
        // of that step during the opening.
        Stage.StartPlaying(() =>
        {
            Vector3 last = eye.Position;
            Stage.Pass(Stage.DT);
            Assert.InRange(Vector3.Distance(last, eye.Position), 0f, 5f);
        });
    }

    [Theory]
    [InlineData(10f)]
    [InlineData(16f)]
    public void A_gust_that_drags_the_camera_into_a_tower_does_not_make_it_jump(float behind)
    {
        Play(1);
        // The offset is turned with the world, so the tower stands behind the camera and 1 m to
        // the side. At 10 m its wall begins about 5 m from the eye.
        Vector3 at = eye.Node.Position + CamaraKuvra.GiroMundo.Apply(new(1f, 0f, -behind));
        GeneradorPueblo.Obstructores.Add(new(at.X, at.Z, 40f, 5f));
        // Both start at the resting place, so even the first frames are compared with a
        // standstill.
        Vector3 before = eye.Node.Position, last = before;
        Input.Press(Key.S);
        for (int i = 0; i < 200; i++)
        {
            if (i == 30) Input.Press(Key.LeftShift); else Input.Release(Key.LeftShift);
            KuvraMain.I!.fuerza = KuvraMain.I.tiempoRestante = 100f;
            Stage.Pass(Stage.DT);
            Vector3 now = eye.Node.Position;
            Assert.True((now - 2f * last + before).Length() < 0.5f, $"at frame {i}");
            (before, last) = (last, now);
        }
    }

    [Fact]
    public void The_camera_never_enters_a_building_nor_the_funnel()
    {
        Play(3);
        // The fixed seed gives the same towers and key presses in each run, so a failing frame can
        // be reached again.
        var random = new LocalRandom(4);
        for (int i = 0; i < 60; i++)
            GeneradorPueblo.Obstructores.Add(new(random.Range(-150f, 150f), random.Range(-150f, 150f), random.Range(8f, 40f), random.Range(3f, 7f)));
        Key[] ways = [Key.W, Key.A, Key.S, Key.D, Key.LeftShift];
        for (int i = 0; i < 12000; i++)
        {
            if (i % 40 == 0)
                foreach (Key key in ways)
                    if (random.Next(3) == 0) Input.Press(key); else Input.Release(key);
            KuvraMain.I!.fuerza = KuvraMain.I.tiempoRestante = 100f;
            // Keeps the storm among the towers, which are spread over 150 m to each side.
            storm.Node.Position = Vector3.Clamp(storm.Node.Position, new(-140f), new(140f));
            Stage.Pass(Stage.DT);
            Vector3 p = eye.Node.Position;
            // One coordinate that is infinite or not a number spoils the sum, so a single test
            // covers all three.
            Assert.True(float.IsFinite(p.X + p.Y + p.Z) && p.Y > 1f);
            // Under the roof line the camera may cut up to 1 m into a tower's radius, but no
            // deeper.
            foreach (Obstructor o in GeneradorPueblo.Obstructores)
                Assert.False(p.Y < o.Tope && Calc.FlatDistance(p, o.Pie) < o.Radio - 1f, $"in a building at frame {i}");
            Assert.True(Calc.FlatDistance(p, storm.Node.Position) > storm.RadioEmbudoA(p.Y), $"in the storm at frame {i}");
        }
    }
}

/*
 * Checks when behaviours wake, step and die, how routines wait, and how nodes turn and change
 * parents. Teller writes its callbacks into the shared list told, the tests drive Scene.Frame by
 * hand, and Told hands over what was written since its last call, so an assertion covers just the
 * stretch before it. xUnit builds a new instance for each test, and the constructor resets the
 * scene, the clock and the list.
 */
using Xunit;

namespace Kuvra.Tests;

public class SceneTests
{
    const float FRAME = 1f / 60f;
    static readonly List<string> told = [];

    public SceneTests()
    {
        Scene.Clear();
        Clock.Scale = 1f;
        told.Clear();
    }

    static string[] Told()
    {
        // The copy has to come before Clear, because the list itself is shared and goes on being
        // filled.
        string[] all = [.. told];
        told.Clear();
        return all;
    }

    sealed class Teller : Behaviour
    {
        /// <summary>
        /// Static, because Wake runs inside Add on an active node, before a caller could set a
        /// field of the instance. Whoever sets it must reset it right after, or later Tellers wake
        /// switched off too.
        /// </summary>
        public static bool AsleepAtFirst;
        public string Who = "new";   // what the caller sets after adding arrives too late for Wake
        public Action? OnStep, OnLate;
        protected override void Wake() { Tell("wake"); if (AsleepAtFirst) Enabled = false; }
        protected override void OnEnable() => Tell("on");
        protected override void Start() => Tell("start");
        protected override void Step(float dt) { Tell("step"); OnStep?.Invoke(); }
        protected override void LateStep(float dt) { Tell("late"); OnLate?.Invoke(); }
        protected override void OnDisable() => Tell("off");
        protected override void OnDestroy() => Tell("end");
        void Tell(string what) => told.Add($"{Who} {what}");
    }

    /// <summary>
    /// On an active node the wake and the first "on" are told as "new", since Who is set only after
    /// Add returns. On an inactive node both come later and carry the real name.
    /// </summary>
    static Teller Add(string who, Node? on = null)
    {
        var teller = (on ?? new Node(who)).Add<Teller>();
        teller.Who = who;
        return teller;
    }

    // ── life ────────────────────────────────────────────────────────────────
    [Fact]
    public void A_life_from_waking_to_the_end()
    {
        var a = Add("a");
        Assert.Equal(["new wake", "new on"], Told());
        Scene.Frame(FRAME);
        Assert.Equal(["a start", "a step", "a late"], Told());
        // Switching the node off tells "off" at once and the frame in between adds nothing.
        // Switching it on again brings "on" but no second "start".
        a.Node.Active = false;
        Scene.Frame(FRAME);
        a.Node.Active = true;
        Scene.Frame(FRAME);
        Assert.Equal(["a off", "a on", "a step", "a late"], Told());

        // "asked" stands before "off", which shows that Destroy only marks the node while the step
        // runs on to its end. The late step of that frame is already left out.
        a.OnStep = () => { a.Node.Destroy(); told.Add("asked"); };
        a.OnLate = () => told.Add("a dead one steps");
        Scene.Frame(FRAME);
        Assert.Equal(["a step", "asked", "a off", "a end"], Told());
    }

    [Fact]
    public void Sleepers_wake_when_first_needed_and_start_when_switched_on()
    {
        var hidden = new Node("hidden") { Active = false };
        var a = Add("a", hidden);
        Scene.Frame(FRAME);
        Assert.Empty(Told());
        hidden.Active = true;
        Assert.Equal(["a wake", "a on"], Told());

        Teller.AsleepAtFirst = true;
        var b = Add("b");
        Teller.AsleepAtFirst = false;
        Told();
        a.Enabled = false;
        Scene.Frame(FRAME);
        Assert.Equal(["a off"], Told());
        // It woke long ago but was never on, so "on" comes now and "start" only with the next
        // frame.
        b.Enabled = true;
        Scene.Frame(FRAME);
        Assert.Equal(["b on", "b start", "b step", "b late"], Told());
    }

    [Fact]
    public void The_dead_read_as_none_at_once_and_leave_when_the_frame_is_over()
    {
        var parent = new Node("parent", null, new(1f, 2f, 3f));
        var a = Add("a", new Node("child", parent, new(1f, 0f, 0f)));
        Scene.Frame(FRAME);
        Told();
        // The parent takes its child along: both read as dead immediately, though "off" and "end"
        // wait for the next frame. The child's place is still the sum of both, (1 + 1, 2, 3).
        parent.Destroy();
        Assert.False(parent.Alive() || a.Alive() || a.Node.Alive());
        Assert.Null(Scene.FindRoot("parent"));
        Assert.Null(Scene.Find<Teller>());
        Assert.Equal(new Vector3(2f, 2f, 3f), a.Node.Position);   // still readable
        Assert.Empty(Told());
        Scene.Frame(FRAME);
        Assert.Equal(["a off", "a end"], Told());

        var b = Add("b");
        Told();
        b.Node.DestroyNow();
        Assert.Equal(["b off", "b end"], Told());
    }

    [Fact]
    public void What_dies_young_never_starts_and_ends_its_routines()
    {
        // Run carries this to its first yield, so "routine" would appear only if it were resumed
        // after its owner asked for its own end.
        static IEnumerator<Wait> EachFrame() { while (true) { yield return Wait.Frame; told.Add("routine"); } }
        var old = Add("old");
        old.Run(EachFrame());
        old.OnStep = () => { Add("young").Node.Destroy(); old.Node.Destroy(); };
        Scene.Frame(FRAME);
        string[] all = Told();
        Assert.Contains("new on", all);
        Assert.DoesNotContain("new start", all);
        Assert.DoesNotContain("routine", all);
        // One end is for old, the other for the node that it made and destroyed within its step.
        Assert.Equal(2, all.Count(t => t.EndsWith(" end")));
    }

    [Fact]
    public void A_new_scene_starts_when_the_old_one_is_gone_to_the_end()
    {
        var old = Add("old");
        Scene.Keep(Add("kept").Node);
        Scene.Frame(FRAME);
        Told();
        void Hook() => told.Add("hook");
        Scene.Loaded += Hook;
        // Load only notes the request. The next frame first ends the old scene, then builds the
        // new one, raises Loaded, and only then starts and steps, with the kept node ahead of the
        // newcomer.
        old.OnStep = () => Scene.Load(() => Add("next"));
        Scene.Frame(FRAME);
        Assert.Equal(["old step", "kept step", "old late", "kept late"], Told());   // the frame ends on the old scene
        Scene.Frame(FRAME);
        // The event is static, so a hook left on it would write into the lists of later tests.
        Scene.Loaded -= Hook;
        Assert.Equal(["old off", "old end", "new wake", "new on", "hook", "next start", "kept step", "next step", "kept late", "next late"], Told());
        Scene.FindRoot("kept")!.DestroyNow();
    }

    [Fact]
    public void Everybody_steps_once_a_frame_whatever_the_others_do_meanwhile()
    {
        var all = Enumerable.Range(0, 6).Select(i => Add(i.ToString())).ToArray();
        Scene.Frame(FRAME);
        Told();
        all[1].OnStep = () => all[1].Enabled = false;                       // itself
        all[2].OnStep = () => { all[0].Node.Destroy(); all[3].Enabled = false; };   // one before and one after
        all[4].OnStep = () => { all[1].Enabled = true; Add("new"); };        // one that has had its turn; one that waits for its start
        Scene.Frame(FRAME);
        // 0 had its turn before 2 destroyed it, 3 lost its turn, and 1 gets no second one although
        // 4 switched it on again.
        Assert.Equal(["0 step", "1 step", "2 step", "4 step", "5 step"], Told().Where(t => t.EndsWith("step")));
        foreach (var t in all) t.OnStep = null;
        Scene.Frame(FRAME);
        // 1 keeps its old place in the order after being off and on; 3 is still off, and the new
        // one comes last.
        Assert.Equal(["1 step", "2 step", "4 step", "5 step", "new step"], Told().Where(t => t.EndsWith("step")));
    }

    // ── time ────────────────────────────────────────────────────────────────
    static IEnumerator<Wait> HitStop(float seconds)
    {
        // A second hit stop during the first would set the scale back to 1 too early, so it gives
        // up here.
        if (Clock.Scale < 0.9f) { told.Add("refused"); yield break; }
        Clock.Scale = 0.15f;
        // Real seconds, or the slow motion set above would stretch its own wait: 0.2 would become
        // about 1.3.
        yield return Wait.RealSeconds(seconds);
        Clock.Scale = 1f;
        told.Add("over");
    }

    static IEnumerator<Wait> Later(float seconds)
    {
        yield return Wait.Seconds(seconds);
        told.Add("later");
    }

    [Fact]
    public void Routines_begin_inside_the_call_and_wait_in_the_time_they_name()
    {
        var a = new Node("a").Add<Idle>();
        Scene.Frame(FRAME);
        a.Run(HitStop(0.2f));
        a.Run(HitStop(0.2f));
        Assert.Equal(["refused"], Told());
        a.Run(Later(0.05f));
        for (int i = 0; i < 11; i++) Scene.Frame(FRAME);
        Assert.Empty(Told());                       // 0.18 real seconds, 0.03 of game time
        // Thirteen frames are 0.217 real seconds, past the 0.2 of the hit stop, while the other
        // routine has still had less than its 0.05 of game time.
        for (int i = 0; i < 2; i++) Scene.Frame(FRAME);
        Assert.Equal(["over"], Told());
        Clock.Scale = 0f;
        for (int i = 0; i < 30; i++) Scene.Frame(FRAME);
        Assert.Empty(Told());                       // a pause holds game time
        Clock.Scale = 1f;
        for (int i = 0; i < 2; i++) Scene.Frame(FRAME);
        Assert.Equal(["later"], Told());

        a.Run(Later(0.05f));
        a.Node.Active = false;
        a.Node.Active = true;
        for (int i = 0; i < 10; i++) Scene.Frame(FRAME);
        Assert.Empty(Told());                       // switched off: ended for good
    }

    sealed class Idle : Behaviour;

    // ── space ───────────────────────────────────────────────────────────────
    [Theory]
    //          x    y    z      where +z goes            where +y goes
    [InlineData(0, 90, 0, 1f, 0f, 0f, 0f, 1f, 0f)]
    [InlineData(90, 0, 0, 0f, -1f, 0f, 0f, 0f, 1f)]
    [InlineData(0, 0, 90, 0f, 0f, 1f, -1f, 0f, 0f)]
    [InlineData(30, 90, 0, 0.8660254f, -0.5f, 0f, 0.5f, 0.8660254f, 0f)]
    [InlineData(21, 237, 0, -0.783f, -0.358f, -0.508f, -0.300f, 0.934f, -0.195f)]
    [InlineData(0, 90, 90, 1f, 0f, 0f, 0f, 0f, 1f)]
    public void Turns_are_about_z_then_x_then_y(float x, float y, float z, float fx, float fy, float fz, float ux, float uy, float uz)
    {
        // The last row tells the order apart: z takes +y to -x, and y then takes that to +z. With
        // y first, +y would stay put and end at -x.
        Quaternion turn = Turn.Euler(x, y, z);
        Assert.InRange(Vector3.Distance(turn.Apply(Vector3.UnitZ), new(fx, fy, fz)), 0f, 0.002f);
        Assert.InRange(Vector3.Distance(turn.Apply(Vector3.UnitY), new(ux, uy, uz)), 0f, 0.002f);
        // Compared as an angle between turns, because different triples can describe the same
        // turn, above all at x = 90.
        Assert.InRange(Turn.Angle(turn, Turn.Euler(Turn.ToEuler(turn))), 0f, 0.1f);
    }

    /// <summary>
    /// Straight up and straight down are the hard rows: the cross product with +y is zero there and
    /// gives no axis to turn about.
    /// </summary>
    [Theory]
    [InlineData(0f, -1f, 0f)]    // straight down, the way legs are built
    [InlineData(0f, 1f, 0f)]
    [InlineData(0.3f, -0.95f, 0.1f)]
    [InlineData(-1f, 0f, 0f)]
    public void Up_turns_onto_any_direction(float x, float y, float z)
    {
        var way = Vector3.Normalize(new(x, y, z));
        Assert.InRange(Vector3.Distance(Turn.UpTo(way).Apply(Vector3.UnitY), way), 0f, 0.001f);
    }

    [Fact]
    public void A_new_parent_keeps_the_local_values_or_the_place_in_the_world()
    {
        var first = new Node("first", null, new(5f, 0f, 0f)) { LocalRotation = Turn.Euler(0f, 90f, 0f), LocalScale = new(2f) };
        var second = new Node("second", null, new(0f, 3f, -4f)) { LocalRotation = Turn.Euler(30f, 200f, 10f), LocalScale = new(0.5f) };
        var child = new Node("child", first, new(1f, 0f, 2f)) { LocalRotation = Turn.Euler(10f, 20f, 30f), LocalScale = new(1f, 2f, 3f) };
        Matrix4x4 world = child.ToWorld;

        child.SetParent(second);
        Assert.Equal((new Vector3(1f, 0f, 2f), new Vector3(1f, 2f, 3f)), (child.LocalPosition, child.LocalScale));
        Assert.NotEqual(world, child.ToWorld);
        Assert.InRange(Vector3.Distance(child.Position, second.PointToWorld(new(1f, 0f, 2f))), 0f, 0.0001f);

        // The local values have not changed, so going back to the first parent restores the world
        // matrix saved above, and the second move starts from it.
        child.SetParent(first);
        child.SetParent(second, keepWorld: true);
        // Both parents scale evenly, so position, turn and scale can hold the result without a
        // shear: the local scale becomes (1, 2, 3) * 2 / 0.5 = (4, 8, 12).
        foreach (var p in new[] { Vector3.Zero, Vector3.One, new(-1f, 2f, 0.5f) })
            Assert.InRange(Vector3.Distance(child.PointToWorld(p), Vector3.Transform(p, world)), 0f, 0.001f);
        Assert.Equal(["child"], second.Select(n => n.Name));
        Assert.Empty(first);
    }
}

/*
 * Steps the scene by hand with Scene.Frame and asks Particles how many particles there are and
 * where. Scene and Clock are static and shared with other tests, so the constructor empties the
 * one and sets the other back to full speed. Nothing is drawn, so no window is needed.
 */
using Xunit;

namespace Kuvra.Tests;

public class ParticlesTests
{
    public ParticlesTests()
    {
        Scene.Clear();
        Clock.Scale = 1f;   // the test before may have left a match in its pause
    }

    static void Run(float seconds) { for (int i = 0; i < seconds * 60f; i++) Scene.Frame(1f / 60f); }

    [Fact]
    public void Bursts_stay_where_they_were_asked_for_although_the_emitter_moves_on()
    {
        var p = new Node("burst").Add<Particles>();
        (p.Max, p.Shape, p.Radius, p.Speed) = (25, EmitterShape.Sphere, 0.4f, new(0f, 0f));
        p.Node.Position = new(10f, 0f, 0f);
        p.Emit(10);
        p.Node.Position = new(-10f, 5f, 0f);
        // Thirty are asked for in all and 25 fit: indices 0 to 9 lie at the first place, the other
        // 15 at the second.
        p.Emit(20);
        Assert.Equal(25, p.Count);   // what is beyond the limit is dropped
        Run(0.1f);
        for (int i = 0; i < 25; i++) Assert.InRange(Vector3.Distance(p.PlaceOf(i), i < 10 ? new(10f, 0f, 0f) : new(-10f, 5f, 0f)), 0f, 0.41f);
    }

    [Theory]
    [InlineData(false, true, 2f)]    // its own scale only
    [InlineData(true, true, 6f)]     // and that of its parents
    [InlineData(false, false, 2f)]
    [InlineData(true, false, 6f)]
    public void Grows_with_its_own_scale_and_with_its_parents_only_when_told(bool withParents, bool local, float expected)
    {
        var parent = new Node("storm", null, new(5f, 0f, 0f)) { LocalScale = new(3f) };
        var p = new Node("ring", parent) { LocalScale = new(2f) }.Add<Particles>();
        (p.Shape, p.Radius, p.Thickness, p.Speed, p.Local, p.ScaleWithParents) = (EmitterShape.Circle, 1f, 0f, new(0f, 0f), local, withParents);
        p.Emit(20);
        // Without thickness they lie on the rim, so one distance fits them all: radius 1 * own
        // scale 2, and * 3 of the parent makes 6.
        for (int i = 0; i < 20; i++) Assert.Equal(expected, Vector3.Distance(p.PlaceOf(i), parent.Position), 2);
    }

    [Fact]
    public void A_running_emitter_holds_its_number_and_costs_no_memory()
    {
        var p = new Node("smoke").Add<Particles>();
        (p.Max, p.Rate, p.Life, p.Speed, p.Shape, p.Orbit) = (500, 60f, new(2f, 2f), new(1f, 2f), EmitterShape.Cone, new(1f, 2f));
        var trail = new Node("trail").Add<TrailDrawer>();
        // Five seconds reach the balance of 60 a second * 2 s of life = 120, and keep what is
        // allocated at the start out of the measurement.
        Run(5f);
        Assert.InRange(p.Count, 115, 125);
        long memory = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
        {
            trail.Node.Position += new Vector3(0.5f, 0f, 0f);
            Scene.Frame(1f / 60f);
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - memory);
        p.Emitting = false;
        Run(2.1f);
        Assert.Equal(0, p.Count);
    }
}

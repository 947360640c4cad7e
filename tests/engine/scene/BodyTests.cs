/*
 * Throws forty random boxes through the static scene and checks that each comes to rest flat on
 * the ground. The constructor empties the scene, the test drives Scene.Frame by hand, and Lean
 * judges the final pose. The fixed seed gives all three cases the same throws.
 */
using Xunit;

namespace Kuvra.Tests;

public class BodyTests
{
    public BodyTests() => Scene.Clear();

    static float Lean(Node box)   // degrees between the most upright side and the vertical
    {
        // A cube balanced on an edge gives 0.707, thus 45 degrees; Min keeps a rounding excess
        // above 1 from turning Acos into NaN.
        float most = MathF.Max(MathF.Abs(box.Right.Y), MathF.Max(MathF.Abs(box.Up.Y), MathF.Abs(box.Forward.Y)));
        return MathF.Acos(MathF.Min(1f, most)) * Calc.DEG;
    }

    [Theory]
    [InlineData(1f / 60f, 1f)]
    [InlineData(1f / 20f, 1f)]     // a slow machine
    [InlineData(1f / 60f, 0.15f)]  // slow motion
    public void Thrown_boxes_come_to_rest_on_a_side(float dt, float scale)
    {
        var random = new LocalRandom(5);
        var boxes = new List<Body>();
        for (int i = 0; i < 40; i++)
        {
            float size = random.Range(0.25f, 0.65f), a = random.Range(0f, Calc.TAU), speed = random.Range(6f, 14f);
            Vector3 place = new(0f, random.Range(0.2f, 3f), 0f);
            Quaternion turn = Turn.Euler(random.Range(0f, 360f), random.Range(0f, 360f), random.Range(0f, 360f));
            var box = new Node("box", null, place) { LocalScale = new(size), LocalRotation = turn }.Add<Body>();
            box.Velocity = new(speed * MathF.Cos(a), random.Range(6f, 13f), speed * MathF.Sin(a));
            box.Spin = new Vector3(random.Range(-1f, 1f), random.Range(-1f, 1f), random.Range(-1f, 1f)) * 12f;
            boxes.Add(box);
        }
        Clock.Scale = scale;
        float highest = 0f;
        // Slow motion needs more real time for the same ten seconds of game time: at 0.15 the loop
        // runs for about 66.7.
        for (float t = 0f; t < 10f / scale; t += dt)
        {
            Scene.Frame(dt);
            foreach (var b in boxes) highest = MathF.Max(highest, b.Node.Position.Y);
        }
        Assert.InRange(highest, 5f, 3f + 13f * 13f / (2f * 9.81f) + 0.2f);   // no box flies higher than its throw
        foreach (var b in boxes)
        {
            float size = b.Node.LocalScale.X;
            Assert.True(b.Velocity == Vector3.Zero && b.Spin == Vector3.Zero, $"still moving: {b.Velocity} {b.Spin}");
            Assert.True(Lean(b.Node) < 3f, $"stands on an edge: {Lean(b.Node)} degrees");
            // The centre at half the size means the box lies at height 0, not on top of another.
            Assert.InRange(b.Node.Position.Y, size * 0.5f - 0.02f, size * 0.5f + 0.02f);
            Assert.InRange(b.Node.Position.Length(), 3f, 70f);   // it slid, and friction stopped it
        }
    }
}

using Kuvra.Tools;
using SkiaSharp;
using Xunit;

namespace Kuvra.Tests;

// What the renderer leaves out to be quick must not be missed.
public sealed partial class RendererTests
{
    const int LAST_SAVING = 99;

    /// <summary>Each has something thin, small or round that makes it what it is. The tools' "outlines" goes through all models.</summary>
    static readonly string[] TELLING_MODELS =
    [
        "Persona0", "Persona1", "Perro0",       // heads on thin necks
        "Vaca0", "Cajones", "Tractor0",         // spots, fruit, hubs: colours on top of others
        "Molino", "Grua1", "Banco", "Bici",     // nothing but bars
        "Estatua0", "Arbol1", "Farol",          // round, on a thin foot
        "BloquePuente0", "BloquePersona0", "BloqueMolino0",
    ];

    [Fact]
    public void Models_keep_their_outline_and_colours_at_every_distance()
    {
        using var outlines = new Outlines();
        Outlines.Sight[] sights = [.. TELLING_MODELS.SelectMany(outlines.Of)];
        Assert.Equal(TELLING_MODELS, sights.Select(sight => sight.Model).Distinct());
        Assert.Empty(sights.Where(sight => sight.Harm > 1f).Select(sight => sight.ToString()).ToArray());
    }

    [Fact]
    public void The_slowest_machine_gives_up_sharpness_and_people_keep_their_heads()
    {
        using var outlines = new Outlines(LAST_SAVING);
        foreach (string person in (string[])["Persona0", "Persona1", "Persona2", "BloquePersona0"])
        {
            Outlines.Sight sight = outlines.Of(person)[0];
            Assert.True(sight.Kept >= Outlines.LEAST_KEPT && sight.TopKept >= 0.75f, $"{sight}; {sight.TopKept:P0} of the head");
        }
    }

    /// <summary>The bend, the storm, mirrored pieces, ground that passes under the eye and both shadow maps are all in a real town.</summary>
    [Fact]
    public void Sifting_leaves_out_most_triangles_and_changes_no_picture()
    {
        using var window = new Window("test", 640, 360, offscreen: true);
        Stage.Load(12, "en", startAtOnce: true);
        Stage.StartPlaying(() => FrameLoop.Step(Stage.DT));
        using var renderer = new Renderer(window, RenderPlan.Software);
        Camera camera = Camera.Main!;
        (camera.PostProcessing, camera.EdgeSmoothing) = (false, false);
        Piece(Shape.Sphere, camera.Node.Position + camera.Node.Forward * 8f + camera.Node.Right * 3f, new(-1f, 1f, 1f), Fabrica.Lit(Paleta.Coral));
        foreach (bool inTheStreet in (bool[])[false, true])
        {
            if (inTheStreet) Eye(new(12.5f, 1.2f, -30f), new(20f, 2f, 30f), 70f);
            var (all, allTriangles) = Picture(sifted: false);
            var (few, fewTriangles) = Picture(sifted: true);
            int changed = all.Zip(few).Count(p => Math.Abs(p.First.Red - p.Second.Red) + Math.Abs(p.First.Green - p.Second.Green) > 8);
            Assert.True(changed <= 10, $"{changed} pixels have changed");
            Assert.True(fewTriangles < allTriangles / 4, $"{fewTriangles} of {allTriangles} triangles are left");
        }

        (SKColor[] pixels, int triangles) Picture(bool sifted)
        {
            renderer.Sifts = sifted;
            foreach (Light light in Light.All) light.ShadowBias += sifted ? 1e-6f : -1e-6f;     // stored shadows are drawn anew
            using SKBitmap picture = renderer.Capture();
            return (picture.Pixels, renderer.Stats.Triangles);
        }
    }

    /// <summary>A shadow map is coarser than the picture, and takes a coarser level: that one has a trunk too.</summary>
    [Theory, MemberData(nameof(Plans))]
    public void A_thin_trunk_under_a_large_crown_throws_a_shadow(RenderPlan plan)
    {
        Material white = GroundAtNoon();
        var tree = new KuvraLowPoly.Geometry();     // felled, and in the air
        tree.Beam(new(-3f, 6f, 0f), new(3f, 6f, 0f), 0.2f, Color.White, 24);
        tree.Crown(new(5f, 6f, 0f), new(2f), Color.White, 0, 10, false);
        new Node("tree").Add<MeshDrawer>().With(tree.Finish("tree"), white);
        using var window = new Window("test", 60, 60, offscreen: true);
        using var renderer = new Renderer(window, plan);
        Eye(new(0f, 4f, -4f), Vector3.Zero, 4f).PostProcessing = false;
        float under = Middle(renderer).Y;
        Eye(new(0f, 4f, -4f), new(0f, 0f, -1f), 4f);
        float beside = Middle(renderer).Y;
        Assert.True(under < 0.3f * beside, $"{under} of light under the trunk, {beside} beside it");
    }
}

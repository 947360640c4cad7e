using Xunit;

namespace Kuvra.Tests;

// What lies flat is cut anew for the bent world, and must look as before.
public sealed partial class RendererTests
{
    /// <summary>A pond as the river town has them, some metres from the storm: foam along its rim, and its red bottom nowhere above the water.</summary>
    [Theory, MemberData(nameof(Plans))]
    public void A_pond_is_blue_from_shore_to_shore(RenderPlan plan)
    {
        Ambience.Sky = Ambience.Equator = Ambience.Ground = new(0.7f, 0.7f, 0.7f);
        BentWorld.Set(new(-12f, 0f, -12f), 0.0032f, 60f);
        var water = new Material(Assets.Load<Material>("MatsBase/base_agua")!);
        AguaMallas.Configurar(water, esRio: false);
        Piece(Shape.Cube, new(0f, 0.02f, 0f), new(16f, 0.03f, 16f), new Material(Shader.Find("Kuvra/VoxelVC")!) { BaseColor = new(0.6f, 0f, 0f) });
        new Node("pond").Add<MeshDrawer>().With(AguaMallas.Pano(Vector3.Zero, 14.8f, 0.06f, 6), water, ShadowMode.Off);
        using var window = new Window("test", 64, 64, offscreen: true);
        using var renderer = new Renderer(window, plan);

        for (float along = -4f; along <= 4f; along += 1f)
        {
            Vector3 seen = GroundAt(new(along, 0f, along), renderer);
            Assert.True(seen.Z > 1.3f * seen.X, $"{along} m from the middle: {seen}");
        }
    }

    /// <summary>The links of the ring road are as thick as sidewalks, but sunk to a thumb above the lawn.</summary>
    [Theory, MemberData(nameof(Plans))]
    public void No_grass_grows_through_a_sunken_slab(RenderPlan plan)
    {
        Ambience.Sky = Ambience.Equator = Ambience.Ground = new(0.7f, 0.7f, 0.7f);
        BentWorld.Set(new(-12f, 0f, -12f), 0.0032f, 60f);
        Piece(Shape.Cube, new(0f, -0.035f, 0f), new(6f, 0.12f, 7f), new Material(Shader.Find("Kuvra/VoxelVC")!) { BaseColor = new(0.6f, 0f, 0f) });
        new Node("lawn").Add<MeshDrawer>().With(GeneradorPueblo.MallaPradera(229f),
            new Material(Shader.Find("Kuvra/VoxelVC")!) { BaseColor = new(0f, 0.6f, 0f) }, ShadowMode.Off);
        using var window = new Window("test", 64, 64, offscreen: true);
        using var renderer = new Renderer(window, plan);

        for (float x = -2.5f; x <= 2.5f; x += 0.5f)
            for (float z = -3f; z <= 3f; z += 0.5f)
            {
                Vector3 seen = GroundAt(new(x, 0f, z), renderer);
                Assert.True(seen.X > 2f * seen.Y, $"{x}, {z}: {seen}");
            }
    }

    [Theory, MemberData(nameof(Plans))]
    public void A_lawn_keeps_its_warm_and_cool_patches(RenderPlan plan)
    {
        Ambience.Sky = Ambience.Equator = Ambience.Ground = new(0.6f, 0.6f, 0.6f);
        Mesh lawn = GeneradorPueblo.MallaPradera(229f);
        new Node("lawn").Add<MeshDrawer>().With(lawn, new Material(Shader.Find("Kuvra/VoxelVC")!) { Smoothness = 0f }, ShadowMode.Off);
        using var window = new Window("test", 64, 64, offscreen: true);
        using var renderer = new Renderer(window, plan);

        var corners = lawn.Positions.Zip(lawn.Colors, (at, color) => (at, color)).Where(c => c.at.Length() < 110f).ToList();
        Vector3 white = GroundAt(corners.First(c => c.color == Color.White).at, renderer);
        foreach (var (at, color) in new[] { corners.MaxBy(c => c.color.R), corners.MinBy(c => c.color.R) })
        {
            // The shader warms what is green, so a cool patch keeps only half of its step in red.
            float red = GroundAt(at, renderer).X / white.X;
            Assert.InRange((red - 1f) / (color.R - 1f), 0.4f, 1.3f);
        }
    }

    /// <summary>The light that comes from half a metre of ground, seen from above.</summary>
    static Vector3 GroundAt(Vector3 place, Renderer renderer)
    {
        place = BentWorld.Bend(place);
        Eye(place + new Vector3(0f, 4f, 0f), place);
        renderer.Draw();
        return Middle(renderer);
    }
}

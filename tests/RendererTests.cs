using Xunit;

namespace Kuvra.Tests;

public class RendererTests
{
    // The game's module registers its shaders when it is first used; these tests touch nothing else of it.
    static RendererTests() => System.Runtime.CompilerServices.RuntimeHelpers.RunModuleConstructor(typeof(Program).Module.ModuleHandle);

    [Fact]
    public void A_red_cube_before_the_camera_is_red_in_the_picture()
    {
        Scene.Clear();
        BentWorld.Set(default, 0f, 0f);      // a match may have been played before
        using var window = new Window("test", 160, 90, offscreen: true);
        using var renderer = new Renderer(window);
        new Node("eye", null, new(0f, 0f, -5f)).Add<Camera>();
        new Node("cube").Add<MeshDrawer>().With(Shapes.Of(Shape.Cube), new Material(Shader.Find("Kuvra/VoxelVC")!) { BaseColor = new(1f, 0f, 0f) });
        using var picture = renderer.Capture();
        SkiaSharp.SKColor middle = picture.GetPixel(80, 45), corner = picture.GetPixel(2, 2);
        Assert.True(middle.Red > 60 && middle.Green < 30 && middle.Blue < 30, $"middle {middle}");
        Assert.True(corner.Green > 60, $"corner {corner}");
        Scene.Clear();
    }
}

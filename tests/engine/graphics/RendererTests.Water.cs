/*
 * Draws a waterfall's jet offscreen and follows the one red row of its texture from picture to
 * picture, to check that the water runs down at its speed and that this leaves the material's
 * version unchanged.
 */
using SkiaSharp;
using Xunit;

namespace Kuvra.Tests;

public sealed partial class RendererTests
{
    [Fact]
    public void The_jet_of_a_waterfall_runs_down_and_leaves_no_garbage()
    {
        var stripe = new Texture("stripe", 1, 16);
        stripe.Set(0, 8, new(1f, 0f, 0f));
        Material jet = Fabrica.TranspTex(stripe, Color.White);
        Piece(Shape.Cube, Vector3.Zero, new(4f, 4f, 0.03f), jet);
        EspumaCascada.Crear(null, new(0f, -50f, 0f), new(0f, -50f, 0f), 0, jet, null);
        Eye(new(0f, 0f, -20f), Vector3.Zero, 2f * MathF.Atan(0.1f) * Calc.DEG);   // the sheet fills the picture
        using var window = new Window("test", 64, 64, offscreen: true);
        using var renderer = new Renderer(window);

        for (int i = 0; i < 5; i++) FrameLoop.Step(0.05f, window, renderer);
        int before = Row(), version = jet.Version;
        FrameLoop.Step(0.1f, window, renderer);
        // 0.1 s at 1.2 repeats is 0.12 of 64 rows, about 7.7. Repeat keeps the difference within 0
        // to 64 when the stripe has left at the bottom and come in again at the top.
        Assert.InRange(Calc.Repeat(Row() - before, 64), 4, 12);   // 1.2 repeats a second
        Assert.Equal(version, jet.Version);                       // each new version makes the renderer build its settings anew

        int Row()
        {
            using SKBitmap picture = renderer.Capture();
            return Enumerable.Range(0, 64).MaxBy(y => picture.GetPixel(32, y).Red - picture.GetPixel(32, y).Green);
        }
    }
}

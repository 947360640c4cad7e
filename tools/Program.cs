using Kuvra.Engine;
namespace Kuvra.Tools;

public static class Program
{
    public static int Main(string[] args)
    {
        using var window = new Window("Kuvra", 640, 360, offscreen: args.Contains("offscreen"));
        Log.Info($"{window.Renderer} {Screen.Width}x{Screen.Height}");
        for (int i = 0; i < 10; i++) { window.ReadEvents(); window.Gl.ClearColor(1, 0.5f, 0, 1); window.Gl.Clear(16384); window.Show(); }
        return 0;
    }
}

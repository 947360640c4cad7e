using System.Runtime.CompilerServices;

namespace Kuvra;

/// <summary>The interface's Latin font travels inside the program. It is there for everybody who loads the game, tests and tools included.</summary>
static class FuenteInterfaz
{
    [ModuleInitializer]
    internal static void Registrar() => Assets.Register(Fonts.MAIN, Leer);

    internal static byte[]? Leer()
    {
        using var recurso = typeof(FuenteInterfaz).Assembly.GetManifestResourceStream("ui_font.ttf");
        if (recurso == null) return null;
        var datos = new byte[recurso.Length];
        recurso.ReadExactly(datos);
        return datos;
    }
}

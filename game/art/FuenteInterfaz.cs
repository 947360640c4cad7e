using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Kuvra;

/// <summary>The interface's Latin font travels inside the program. It is there for everybody who loads the game, tests and tools included.</summary>
static class FuenteInterfaz
{
    [ModuleInitializer]
    internal static void Registrar() => Assets.Register(Fonts.MAIN, Leer);

    static byte[]? Leer()
    {
        using var recurso = typeof(FuenteInterfaz).Assembly.GetManifestResourceStream("ui_font.ttf");
        if (recurso == null) return null;
        var datos = new byte[recurso.Length];
        recurso.ReadExactly(datos);
        return datos;
    }

    static readonly Lazy<SKTypeface> cara = new(() => SKTypeface.FromData(SKData.CreateCopy(Leer())) ?? SKTypeface.Default);

    /// <summary>For letters that are part of a picture.</summary>
    public static SKFont Tamano(float tam) => new(cara.Value, tam) { Hinting = SKFontHinting.None };

    /// <summary>Letters as a shape, their middle at 0, 0.</summary>
    public static SKPath Letras(string texto, float tam)
    {
        using SKFont fuente = Tamano(tam);
        SKPath letras = fuente.GetTextPath(texto, new SKPoint(0f, 0f));
        return letras.Movida(-letras.Bounds.MidX, -letras.Bounds.MidY);
    }
}

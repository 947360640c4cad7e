using System.Numerics;

namespace Kuvra.Tests;

/// <summary>The interface without a window: a screen of any size, and clicks as a window would report them.</summary>
static class PantallaDePrueba
{
    public static void Pantalla(int ancho, int alto) => (Screen.Width, Screen.Height) = (ancho, alto);

    /// <summary>Presses and lets go at a place of the canvas, counted from the corner of the window.</summary>
    public static void Clic(float x, float y)
    {
        Vector2 pixel = new Vector2(x, y) * Lienzo.Escala;
        Gui.Queue(GuiEventKind.MouseDown, pixel);
        Gui.RunFrame();
        Gui.Queue(GuiEventKind.MouseUp, pixel);
        Gui.RunFrame();
    }

    public static void Tecla(Key tecla)
    {
        Gui.Queue(GuiEventKind.KeyDown, default).Key = tecla;
        Gui.RunFrame();
    }

    /// <summary>Every text of the screen that is up, with its place and the size of its letters in window pixels.</summary>
    public static List<(string Text, Rect Place, float Size)> Leer()
    {
        List<(string, Rect, float)> textos = Gui.TextLog = [];
        Gui.RunFrame();
        Gui.TextLog = null;
        return textos;
    }
}

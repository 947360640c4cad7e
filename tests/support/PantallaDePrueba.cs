using Xunit;

namespace Kuvra.Tests;

/// <summary>The interface without a window: a screen of any size, and clicks as a window would report them.</summary>
static class PantallaDePrueba
{
    public static void Pantalla(int ancho, int alto) => (Screen.Width, Screen.Height) = (ancho, alto);

    /// <summary>Presses and lets go at a place of the canvas, counted from the corner of the window.</summary>
    public static void Clic(float x, float y) => ClicEnPixel(new Vector2(x, y) * Lienzo.Escala);

    /// <summary>A piece of the screen that is up, or one of the buttons on it.</summary>
    public static void Pulsar(string pieza, int? boton = null) => ClicEnPixel(Donde(pieza, boton).Center);

    static void ClicEnPixel(Vector2 pixel)
    {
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

    /// <summary>The texts of a piece.</summary>
    public static List<string> TextosEn(string pieza)
    {
        Rect caja = Donde(pieza);
        return [.. Leer().Where(t => caja.Contains(t.Place.Center)).Select(t => t.Text).Distinct()];
    }

    public static bool SeVe(string pieza) => Mirar().piezas.Exists(p => p.id == pieza);

    /// <summary>Pixels from the top left: a piece of the screen that is up, or one of the buttons on it, in the order of drawing.</summary>
    public static Rect Donde(string pieza, int? boton = null)
    {
        var (piezas, botones) = Mirar();
        Rect caja = Assert.Single(piezas, p => p.id == pieza).caja;
        return boton is { } n ? botones.Where(b => caja.Contains(b.Center)).ElementAt(n) : caja;
    }

    /// <summary>The pieces that are buttons or hold some; frames round such pieces do not count.</summary>
    public static IEnumerable<string> PiezasConBoton()
    {
        var (piezas, botones) = Mirar();
        return botones.Select(b => piezas.Where(p => p.caja.Contains(b.Center)).MinBy(p => p.caja.Width * p.caja.Height).id).Distinct();
    }

    static (List<Piezas.Vista> piezas, List<Rect> botones) Mirar()
    {
        List<Piezas.Vista> piezas = Piezas.Anotadas = [];
        List<Rect> botones = Gui.ButtonLog = [];
        Gui.Queue(GuiEventKind.KeyDown, default);             // no key at all: buttons only listen to input
        Gui.RunFrame();
        (Piezas.Anotadas, Gui.ButtonLog) = (null, null);
        return (piezas, botones);
    }
}

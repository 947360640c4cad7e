using Xunit;

namespace Kuvra.Tests;

/// <summary>Looks at the screen that is up, and collects what covers something else or leaves the window.</summary>
/// <param name="roce">Canvas units by which two pieces may touch: frames are a little larger than what is drawn in them.</param>
/// <param name="marcos">Pieces on which others stand by design.</param>
sealed class Solapes(float roce, params string[] marcos)
{
    /// <summary>Width, height, phone: 16:9, 21:9, 4:3, half a screen, near a square, and phones and a tablet both ways.</summary>
    public static TheoryData<int, int, bool> Ventanas => new()
    {
        { 1920, 1080, false }, { 2560, 1080, false }, { 1024, 768, false }, { 960, 1040, false }, { 900, 900, false }, { 768, 1024, false },
        { 1080, 1920, false }, { 1920, 1080, true }, { 2340, 1080, true }, { 1024, 768, true }, { 1080, 2340, true },
    };

    readonly List<string> faltas = [];

    /// <summary>Every piece that has stood on a screen so far.</summary>
    public readonly HashSet<string> Vistas = [];

    /// <summary>Draws one frame and judges it.</summary>
    /// <returns>Its pieces, in screen pixels.</returns>
    public List<Piezas.Vista> Mirar(string pantalla)
    {
        List<Piezas.Vista> piezas = Piezas.Anotadas = [];
        List<Rect> botones = Gui.ButtonLog = [];
        Gui.Queue(GuiEventKind.KeyDown, default);   // no key at all: buttons only listen to input
        Gui.RunFrame();
        (Piezas.Anotadas, Gui.ButtonLog) = (null, null);

        if (piezas.Count == 0) faltas.Add($"{pantalla}: nothing is drawn");
        Vistas.UnionWith(piezas.Select(p => p.id));
        Juzgar(pantalla, piezas, roce * Lienzo.Escala);
        Juzgar(pantalla, [.. botones.Distinct().Select(b => new Piezas.Vista("a button", b))], 1f);
        return piezas;
    }

    void Juzgar(string pantalla, List<Piezas.Vista> piezas, float pixeles)
    {
        Rect ventana = new Rect(0f, 0f, Screen.Width, Screen.Height).Inset(-pixeles);
        for (int i = 0; i < piezas.Count; i++)
        {
            var (id, caja, _) = piezas[i];
            if (ventana.Union(caja).Inset(0.1f) is var todo && (todo.Width > ventana.Width || todo.Height > ventana.Height))
                faltas.Add($"{pantalla}: {Decir(piezas[i])} leaves the window");
            foreach (Piezas.Vista otra in piezas.Take(i))
                if (!marcos.Contains(id) && !marcos.Contains(otra.id) && caja.Inset(pixeles * 0.5f).Overlaps(otra.caja.Inset(pixeles * 0.5f)))
                    faltas.Add($"{pantalla}: {Decir(piezas[i])} covers {Decir(otra)}");
        }
    }

    static string Decir(Piezas.Vista p)
    {
        float k = 1f / Lienzo.Escala;
        return $"{p.id} (x {k * p.caja.X:0} to {k * p.caja.Right:0}, y {k * p.caja.Y:0} to {k * p.caja.Bottom:0})";
    }

    public void NoHayNinguno() => Assert.True(faltas.Count == 0, $"{faltas.Count}:\n" + string.Join("\n", faltas.Take(12)));
}

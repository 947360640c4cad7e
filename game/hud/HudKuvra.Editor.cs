/*
 * Draws the overlay of the layout editor: a dark wash, a frame and name on each element that
 * AjusteHud lists, the selection box while one is active, and a help panel on top. Elements,
 * rectangles and selection are read from AjusteHud and not changed here. DibujarEditorHud paints
 * back to front, so the help stays readable over the frames. Names and help text are cached
 * between calls.
 */
namespace Kuvra;

// The layout editor's frames and names over everything that can be moved, and its help.
public partial class HudKuvra
{
    const string AYUDA_EDITOR = "ARRASTRA = MOVER  •  RUEDA = TAMANO  •  ARRASTRA EN EL VACIO = SELECCIONAR VARIOS\n"
        + "SHIFT+CLIC = SUMAR AL GRUPO  •  CLIC DERECHO = RESET  •  F11 = GUARDAR";

    static readonly Color EDITOR_FONDO = new(0.05f, 0.1f, 0.18f, 0.92f), EDITOR_ELEGIDO = new(1f, 0.82f, 0.25f);

    readonly Dictionary<string, string> nombresEditor = [];
    TextoHecho ayudaEditorTxt;

    public void DibujarEditorHud()
    {
        RectR(ventana, new(0.02f, 0.05f, 0.1f, 0.12f), 0f);
        for (int i = 0; i < AjusteHud.Cuantos; i++) MarcarElemento(AjusteHud.IdDe(i), AjusteHud.RectDe(i));
        if (AjusteHud.CajaActiva)
        {
            RectR(AjusteHud.CajaSeleccion, EDITOR_ELEGIDO.WithAlpha(0.14f), 4f);
            BordeR(AjusteHud.CajaSeleccion, EDITOR_ELEGIDO.WithAlpha(0.95f), 2f, 4f);
        }
        DibujarAyudaEditor();
    }

    void MarcarElemento(string id, Rect r)
    {
        const int LETRA = 16;
        bool elegido = AjusteHud.EstaSeleccionado(id);
        BordeR(r.Inset(-4f), elegido ? EDITOR_ELEGIDO : new(0.25f, 0.95f, 1f, 0.9f), elegido ? 3f : 2f, 10f);
        if (!nombresEditor.TryGetValue(id, out string? nombre)) nombresEditor[id] = nombre = id.ToUpperInvariant();
        float alto = Fz(LETRA) + 6f;
        // The label sits above the frame but never higher than 2, so an element at the canvas top
        // gets it over itself. With r.Y = 10 and alto = 30 the sum is -24, and 2 is used.
        var cartel = new Rect(r.X - 4f, MathF.Max(2f, r.Y - 4f - alto), AnchoTexto(nombre, LETRA) + 16f, alto);
        RectR(cartel, EDITOR_FONDO.WithAlpha(0.85f), 6f);
        TextoPlano(Holgado(cartel), nombre, stMedio, elegido ? new(1f, 0.88f, 0.45f) : new(0.55f, 0.95f, 1f), LETRA);
    }

    void DibujarAyudaEditor()
    {
        int n = AjusteHud.Seleccionados;
        // The text depends on the count alone, so it is rebuilt when n changes.
        if (ayudaEditorTxt.Viejo(n))
            ayudaEditorTxt.Txt = n < 2 ? AYUDA_EDITOR
                : $"GRUPO DE {n} ELEMENTOS  •  ARRASTRA = MOVER TODO  •  RUEDA = TAMANO\nCLIC DERECHO = RESET  •  CLIC EN EL VACIO = SOLTAR";
        Rect ayuda = Centrado(altoV - 300f, 1040f, 112f);   // above the controls, which want moving too
        // Inside the margin 92 of the 112 remain: 60 for the help and 32 for the layout line.
        Rect renglones = ayuda.Inset(10f) with { Height = 60f };
        RectR(ayuda, EDITOR_FONDO, 20f);
        TextoPlano(Holgado(renglones), ayudaEditorTxt.Txt, stMedio, Color.White, 20);
        string formato = Lienzo.Formato switch
        {
            Formato.Vertical => "LAYOUT: CELU PARADO (9:16)",
            Formato.Movil => "LAYOUT: CELU ACOSTADO  •  F9 = VOLVER A PC",
            _ => "LAYOUT: PC  •  F9 = VER CELU ACOSTADO",
        };
        TextoPlano(renglones with { Y = renglones.Bottom, Height = 32f }, formato, stMedio, new(1f, 0.85f, 0.4f), 20);
    }
}

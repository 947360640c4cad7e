/*
 * Turns pointer events into changes of the adjustment table that the drawing half of the class
 * reads. While the editor is open, each element drawn through Abrir leaves its adjusted box in
 * vistos, and Layout empties that list at the start of a repaint, so input is tested against the
 * boxes painted last. ProcesarInput hands each event to one handler, and these reach the table
 * through Poner, under the current layout only. Changes show at once but stay in memory until
 * Toggle closes the editor and saves.
 */
namespace Kuvra;

// The layout editor: drag, wheel, rubber band, right click. What is on screen registers itself while it is drawn.
public static partial class AjusteHud
{
    const float PASO_RUEDA = 0.02f;      // scale for each step of the wheel
    const float CAJA_MINIMA = 4f;        // canvas units; less is a click, no rubber band
    const int BOTON_IZQUIERDO = 0, BOTON_DERECHO = 1;

    public static string? BloqueSeleccionado;

    /// <summary>
    /// Boxes are in canvas units with shift and scale already applied. An index holds only until
    /// the next repaint, so what must last longer keeps the id.
    /// </summary>
    static readonly List<(string id, Rect caja)> vistos = new(16);
    static readonly List<string> seleccion = new(8);
    static string? agarrado;             // dragged
    static Vector2 cajaIni, cajaFin;

    /// <summary>A rubber band is being drawn.</summary>
    public static bool CajaActiva { get; private set; }

    public static int Cuantos => vistos.Count;
    public static string IdDe(int i) => vistos[i].id;
    public static Rect RectDe(int i) => vistos[i].caja;
    public static int Seleccionados => seleccion.Count;
    public static bool EstaSeleccionado(string id) => seleccion.Contains(id);
    public static Rect CajaSeleccion => Rect.Between(cajaIni, cajaFin);

    /// <summary>One box for each id: the last one drawn.</summary>
    static void Registrar(string id, Rect caja)
    {
        for (int i = 0; i < vistos.Count; i++)
        {
            if (vistos[i].id != id) continue;
            vistos[i] = (id, caja);
            return;
        }
        vistos.Add((id, caja));
    }

    /// <summary>The game stands still while the editor is open. Closing saves.</summary>
    public static void Toggle(bool juegoEnPausa)
    {
        Editando = !Editando;
        EscalaTiempo.EditorAbierto = Editando;
        // Opening ends here; only closing saves, and drops any drag or band left half done.
        if (Editando) return;
        Guardar();
        CapasHud.Guardar();
        EstiloHud.Guardar();
        agarrado = null;
        seleccion.Clear();
        CajaActiva = false;
    }

    /// <summary>The smallest element under a point, or -1.</summary>
    public static int Bajo(Vector2 p)
    {
        int cual = -1;
        float menor = float.MaxValue;
        for (int i = 0; i < vistos.Count; i++)
        {
            Rect r = vistos[i].caja;
            // An equal area passes, so of two equal boxes the later one wins. A 50 by 40 button
            // (2000) beats the 200 by 100 panel (20000) around it.
            if (!r.Contains(p) || r.Width * r.Height > menor) continue;
            menor = r.Width * r.Height;
            cual = i;
        }
        return cual;
    }

    public static void ProcesarInput()
    {
        GuiEvent e = Gui.Event;
        if (e.Used) return;
        switch (e.Kind)
        {
            case GuiEventKind.MouseDown: Apretar(e, Bajo(Gui.Pointer)); break;
            // Shifts are stored in canvas units, so the delta is divided by the canvas scale: 30
            // at a scale of 1.5 moves by 20. The floor prevents a division by zero.
            case GuiEventKind.MouseDrag: Arrastrar(e.Delta / MathF.Max(raiz.M11, 0.0001f)); break;
            case GuiEventKind.MouseUp: Soltar(); break;
            case GuiEventKind.Wheel: Escalar(Bajo(Gui.Pointer), PASO_RUEDA * e.Wheel); break;
            // Other kinds leave unused, so that later code still gets them.
            default: return;
        }
        e.Use();
    }

    static void Apretar(GuiEvent e, int i)
    {
        string? id = i >= 0 ? vistos[i].id : null;
        if (e.Button == BOTON_DERECHO)
        {
            if (id == null) seleccion.Clear();
            else if (!seleccion.Contains(id)) Poner(id, Aj.Ninguno);
            else foreach (string s in seleccion) Poner(s, Aj.Ninguno);
            return;
        }
        if (e.Button != BOTON_IZQUIERDO) return;
        bool sumar = e.Shift || e.Control;
        agarrado = null;
        BloqueSeleccionado = id;
        if (id == null)
        {
            if (!sumar) seleccion.Clear();
            CajaActiva = true;
            cajaIni = cajaFin = Gui.Pointer;
            return;
        }
        CapasHud.Seleccion = -1;
        if (sumar)
        {
            // Remove returns false for an id that is absent, which makes this a toggle. Returning
            // before agarrado is set means such a click starts no drag.
            if (!seleccion.Remove(id)) seleccion.Add(id);
            return;
        }
        if (!seleccion.Contains(id))
        {
            seleccion.Clear();
            seleccion.Add(id);
        }
        agarrado = id;   // a click on a member keeps the group together
    }

    static void Arrastrar(Vector2 d)
    {
        if (CajaActiva) cajaFin = Gui.Pointer;
        else if (agarrado != null)
            foreach (string s in seleccion) Poner(s, De(s) with { dx = De(s).dx + d.X, dy = De(s).dy + d.Y });
    }

    static void Soltar()
    {
        Rect b = CajaSeleccion;
        // Both sides must exceed the minimum: a band of 100 by 3 selects nothing. Hits join what a
        // press with Shift or Control kept.
        if (CajaActiva && b.Width > CAJA_MINIMA && b.Height > CAJA_MINIMA)
            foreach (var (id, r) in vistos)
                if (r.Overlaps(b) && !seleccion.Contains(id)) seleccion.Add(id);
        CajaActiva = false;
        agarrado = null;
    }

    static void Escalar(int i, float paso)
    {
        if (i < 0) return;
        string id = vistos[i].id;
        // The group scales only when the pointer is over one of its members.
        if (seleccion.Count > 1 && seleccion.Contains(id))
            foreach (string s in seleccion) Crecer(s, paso);
        else Crecer(id, paso);
    }

    /// <summary>
    /// Leer replaces a scale outside these limits with 1, so clamping keeps what is saved readable:
    /// 1.59 plus 0.02 stops at 1.6.
    /// </summary>
    static void Crecer(string id, float paso) => Poner(id, De(id) with { esc = Calc.Clamp(De(id).esc + paso, ESC_MIN, ESC_MAX) });
    static void Poner(string id, Aj a) => tabla[(id, sufijo)] = a;
}

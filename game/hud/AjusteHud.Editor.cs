namespace Kuvra;

// The layout editor: drag, wheel, rubber band, right click. What is on screen registers itself while it is drawn.
public static partial class AjusteHud
{
    const float PASO_RUEDA = 0.02f;      // scale for each step of the wheel
    const float CAJA_MINIMA = 4f;        // canvas units; less is a click, no rubber band

    public static string? BloqueSeleccionado;

    static readonly List<(string id, Rect caja)> vistos = new(16);
    static readonly List<string> seleccion = new(8);
    static string? agarrado;             // dragged
    internal static bool cajaActiva;
    static Vector2 cajaIni, cajaFin;

    public static int Cuantos => vistos.Count;
    public static string IdDe(int i) => vistos[i].id;
    public static Rect RectDe(int i) => vistos[i].caja;
    public static int Seleccionados => seleccion.Count;
    public static bool EstaSeleccionado(string id) => seleccion.Contains(id);
    public static Rect CajaSeleccion => Rect.Between(cajaIni, cajaFin);

    /// <summary>One box for each id: the last one drawn.</summary>
    static void Registrar(string id, Rect caja)
    {
        int i = vistos.FindIndex(v => v.id == id);
        if (i < 0) vistos.Add((id, caja));
        else vistos[i] = (id, caja);
    }

    /// <summary>The game stands still while the editor is open. Closing saves.</summary>
    public static void Toggle(bool juegoEnPausa)
    {
        Editando = !Editando;
        EscalaTiempo.EditorAbierto = Editando;
        if (Editando) return;
        Guardar();
        CapasHud.Guardar();
        EstiloHud.Guardar();
        agarrado = null;
        seleccion.Clear();
        cajaActiva = false;
    }

    /// <summary>The smallest element under a point, or -1.</summary>
    public static int Bajo(Vector2 p)
    {
        int cual = -1;
        float menor = float.MaxValue;
        for (int i = 0; i < vistos.Count; i++)
        {
            Rect r = vistos[i].caja;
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
            case GuiEventKind.MouseDrag: Arrastrar(e.Delta / MathF.Max(raiz.M11, 0.0001f)); break;
            case GuiEventKind.MouseUp: Soltar(); break;
            case GuiEventKind.Wheel: Escalar(Bajo(Gui.Pointer), PASO_RUEDA * e.Wheel); break;
            default: return;
        }
        e.Use();
    }

    static void Apretar(GuiEvent e, int i)
    {
        string? id = i >= 0 ? vistos[i].id : null;
        if (e.Button == 1)
        {
            if (id == null) seleccion.Clear();
            else if (!seleccion.Contains(id)) Poner(id, Aj.Ninguno);
            else foreach (string s in seleccion) Poner(s, Aj.Ninguno);
            return;
        }
        if (e.Button != 0) return;
        bool sumar = e.Shift || e.Control;
        agarrado = null;
        BloqueSeleccionado = id;
        if (id == null)
        {
            if (!sumar) seleccion.Clear();
            cajaActiva = true;
            cajaIni = cajaFin = Gui.Pointer;
            return;
        }
        CapasHud.Seleccion = -1;
        if (sumar)
        {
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
        if (cajaActiva) cajaFin = Gui.Pointer;
        else if (agarrado != null)
            foreach (string s in seleccion) Poner(s, De(s) is var a ? a with { dx = a.dx + d.X, dy = a.dy + d.Y } : a);
    }

    static void Soltar()
    {
        Rect b = CajaSeleccion;
        if (cajaActiva && b.Width > CAJA_MINIMA && b.Height > CAJA_MINIMA)
            foreach (var (id, r) in vistos)
                if (r.X < b.Right && r.Right > b.X && r.Y < b.Bottom && r.Bottom > b.Y && !seleccion.Contains(id)) seleccion.Add(id);
        cajaActiva = false;
        agarrado = null;
    }

    static void Escalar(int i, float paso)
    {
        if (i < 0) return;
        string id = vistos[i].id;
        if (seleccion.Count > 1 && seleccion.Contains(id))
            foreach (string s in seleccion) Crecer(s, paso);
        else Crecer(id, paso);
    }

    static void Crecer(string id, float paso) => Poner(id, De(id) is var a ? a with { esc = Calc.Clamp(a.esc + paso, ESC_MIN, ESC_MAX) } : a);
    static void Poner(string id, Aj a) => tabla[(id, sufijo)] = a;
}

// The editor's frames and names over everything that can be moved.
public partial class HudKuvra
{
    static readonly Color EDITOR_FONDO = new(0.05f, 0.1f, 0.18f, 0.92f), EDITOR_ELEGIDO = new(1f, 0.82f, 0.25f);

    public void DibujarEditorHud()
    {
        RectR(ventana, new(0.02f, 0.05f, 0.1f, 0.12f), 0f);
        for (int i = 0; i < AjusteHud.Cuantos; i++)
        {
            Rect r = AjusteHud.RectDe(i);
            bool elegido = AjusteHud.EstaSeleccionado(AjusteHud.IdDe(i));
            BordeR(r.Inset(-4f), elegido ? EDITOR_ELEGIDO : new(0.25f, 0.95f, 1f, 0.9f), elegido ? 3f : 2f, 10f);
            var cartel = new Rect(r.X - 4f, MathF.Max(2f, r.Y - 26f), MathF.Max(r.Width + 8f, 120f), 20f);
            RectR(cartel, EDITOR_FONDO.WithAlpha(0.85f), 6f);
            TextoPlano(cartel, AjusteHud.IdDe(i).ToUpperInvariant(), stMedio, elegido ? new(1f, 0.88f, 0.45f) : new(0.55f, 0.95f, 1f), 13);
        }
        if (AjusteHud.cajaActiva)
        {
            RectR(AjusteHud.CajaSeleccion, EDITOR_ELEGIDO.WithAlpha(0.14f), 4f);
            BordeR(AjusteHud.CajaSeleccion, EDITOR_ELEGIDO.WithAlpha(0.95f), 2f, 4f);
        }

        var ayuda = new Rect(anchoV * 0.5f - 560f, altoV - 78f, 1120f, 40f);
        RectR(ayuda, EDITOR_FONDO, 20f);
        TextoPlano(ayuda, AjusteHud.Seleccionados < 2
            ? "ARRASTRA = MOVER  •  RUEDA = TAMANO  •  ARRASTRA EN EL VACIO = SELECCIONAR VARIOS  •  SHIFT+CLIC = SUMAR AL GRUPO  •  CLIC DERECHO = RESET  •  F11 = GUARDAR"
            : $"GRUPO DE {AjusteHud.Seleccionados} ELEMENTOS  •  ARRASTRA = MOVER TODO  •  RUEDA = TAMANO  •  CLIC DERECHO = RESET  •  CLIC EN EL VACIO = SOLTAR",
            stMedio, Color.White, 17);
        var layout = new Rect(anchoV * 0.5f - 300f, altoV - 34f, 600f, 26f);
        RectR(layout, EDITOR_FONDO, 13f);
        TextoPlano(layout, esVertical ? "LAYOUT: CELU PARADO (9:16)" : apaisadoMovil ? "LAYOUT: CELU ACOSTADO  •  F9 = VOLVER A PC" : "LAYOUT: PC  •  F9 = VER CELU ACOSTADO",
            stMedio, new(1f, 0.85f, 0.4f), 14);
    }
}

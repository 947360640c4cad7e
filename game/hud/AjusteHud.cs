namespace Kuvra;

/// <summary>Moves and scales single elements of the interface, for each of the three layouts, and keeps the player's changes.</summary>
public static partial class AjusteHud
{
    /// <summary>Shift in canvas units and scale about the middle. (0, 0, 1) changes nothing.</summary>
    public readonly record struct Aj(float dx, float dy, float esc);

    /// <summary>The layout editor is open.</summary>
    public static bool Editando;

    /// <summary>Shows the phone layout on a desktop: touch controls count as there.</summary>
    public static bool VistaMovil;
    public static string? BloqueSeleccionado;

    public static void Layout(bool esVertical, bool apaisadoMovil) { }
    public static Aj De(string id) => new(0f, 0f, 1f);
    public static string ValorIncluido(string clave) => "";

    /// <summary>Applies an element's adjustment to everything drawn until <see cref="Cerrar"/> gets the result back.</summary>
    public static Matrix4x4 Abrir(string id, Rect rBase) => Gui.Matrix;
    public static void Cerrar(Matrix4x4 m) => Gui.Matrix = m;

    /// <summary>Where a part of an element stands after the adjustment.</summary>
    public static Rect Ajustado(string id, Rect rBase, Rect rSub) => rSub;
    public static Rect Ajustado(string id, Rect rBase) => Ajustado(id, rBase, rBase);

    // ── the layout editor ───────────────────────────────────────────────────
    public static void Toggle(bool juegoEnPausa) { }
    public static void Guardar() { }
    public static void ProcesarInput() { }
}

// The editor's frames and names over everything that can be moved.
public partial class HudKuvra
{
    public void DibujarEditorHud() { }
}

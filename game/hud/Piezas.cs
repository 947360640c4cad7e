namespace Kuvra;

/// <summary>
/// Where everything of a screen stands, for whoever wants to check that nothing covers anything. What the layout editor
/// can move is noted by itself; other pieces say so while they are drawn.
/// </summary>
public static class Piezas
{
    /// <param name="caja">Screen pixels from the top left.</param>
    /// <param name="rumbo">Where it points, if it does.</param>
    public readonly record struct Vista(string id, Rect caja, Vector2 rumbo = default);

    /// <summary>Each repaint adds its pieces while there is a list.</summary>
    public static List<Vista>? Anotadas;

    /// <param name="r">In the transform in force. An empty one is no piece.</param>
    public static void Anotar(string id, Rect r, Vector2 rumbo = default)
    {
        if (Anotadas != null && Gui.Repainting && !r.IsEmpty) Anotadas.Add(new(id, Gui.ToPixels(r), rumbo));
    }
}

namespace Kuvra.Engine;

public enum GuiEventKind { Repaint, MouseDown, MouseDrag, MouseUp, Wheel, KeyDown }

/// <summary>What a GUI pass is about. Once used, later controls and components ignore it.</summary>
public sealed class GuiEvent
{
    public GuiEventKind Kind;
    public Key Key;

    /// <summary>0 is the first mouse button.</summary>
    public int Button;
    public bool Shift, Control;

    /// <summary>Window pixels from the top left; <see cref="Gui.Pointer"/> has it in the current transform.</summary>
    public Vector2 Pixel, Delta;
    public float Wheel;
    public bool Used { get; internal set; }
    public void Use() => Used = true;
}

public enum TextAlign { Left, Center, Right }
public enum ImageFit { Stretch, Fit }

/// <summary>How a text looks. Middle of the rectangle, no wrapping, overflow is drawn, line breaks count.</summary>
public sealed class TextStyle
{
    /// <summary>Asset path of the font; missing signs come from the next font of the chain.</summary>
    public string Font = "ui_font";
    public float Size = 24f;

    /// <summary>Thickens a font that is not bold by itself; ours is.</summary>
    public bool Bold;
    public TextAlign Align = TextAlign.Center;
    public Color Color = Color.White;

    /// <summary>Understands &lt;color=#RRGGBB&gt;…&lt;/color&gt;.</summary>
    public bool RichText;

    /// <summary>Left, top, right, bottom.</summary>
    public Vector4 Margin;
    public TextStyle Copy() => (TextStyle)MemberwiseClone();
}

/// <summary>
/// The interface in immediate mode. A component's OnGui runs once for each input event and once for the repaint; only the
/// repaint draws. All calls append to one buffer: a whole screen is a few draws, and no call allocates.
/// </summary>
public static partial class Gui
{
    public static GuiEvent Event { get; internal set; } = new();
    public static bool Repainting => Event.Kind == GuiEventKind.Repaint;

    /// <summary>Row-vector matrix from interface units to window pixels. Counts for shapes, texts and hit tests.</summary>
    public static Matrix4x4 Matrix = Matrix4x4.Identity;

    /// <summary>Multiplies everything drawn.</summary>
    public static Color Tint = Color.White;

    /// <summary>Off: buttons ignore clicks.</summary>
    public static bool Enabled = true;

    /// <summary>
    /// Set during a repaint by whoever has covered the whole window: the world behind it is then not drawn. Holds for that
    /// one picture.
    /// </summary>
    public static bool HidesWorld;

    /// <summary>The pointer in the current transform.</summary>
    public static Vector2 Pointer => ToLocal(Event.Pixel);

    /// <summary>Turns clockwise about a point, on top of a transform.</summary>
    public static Matrix4x4 RotationAbout(Vector2 point, float degrees) =>
        Matrix4x4.CreateTranslation(-point.X, -point.Y, 0f) * Matrix4x4.CreateRotationZ(degrees * Calc.RAD) * Matrix4x4.CreateTranslation(point.X, point.Y, 0f);

    public static Matrix4x4 ScaleAbout(Vector2 point, float x, float y) =>
        Matrix4x4.CreateTranslation(-point.X, -point.Y, 0f) * Matrix4x4.CreateScale(x, y, 1f) * Matrix4x4.CreateTranslation(point.X, point.Y, 0f);

    // ── shapes ──────────────────────────────────────────────────────────────
    /// <summary>Filled rectangle. Radius 0 is square, half the side a disc or pill.</summary>
    public static void Fill(Rect r, Color c, float radius = 0f) => Fill(r, c, new Vector4(radius));

    /// <summary>Corner radii: top left, top right, bottom right, bottom left.</summary>
    public static void Fill(Rect r, Color c, Vector4 radii) { if (Repainting) AddShape(r, c, c, radii, 0f, 0f); }

    /// <summary>One colour at the top, another at the foot.</summary>
    public static void Fill(Rect r, Color top, Color foot, float radius) { if (Repainting) AddShape(r, top, foot, new Vector4(radius), 0f, 0f); }

    /// <summary>A shadow or a glow: fades out over twice the blur to either side of the edge.</summary>
    public static void Soft(Rect r, Color c, float blur, float radius) { if (Repainting) AddShape(r, c, c, new Vector4(radius), 0f, blur); }

    /// <summary>A border that lies inside the rectangle.</summary>
    public static void Outline(Rect r, Color c, float width, float radius = 0f) => Outline(r, c, width, new Vector4(radius));
    public static void Outline(Rect r, Color c, float width, Vector4 radii) { if (Repainting) AddShape(r, c, c, radii, width, 0f); }

    // ── pictures ────────────────────────────────────────────────────────────
    public static void Image(Rect r, Texture? texture, Color c, ImageFit fit = ImageFit.Stretch, float radius = 0f, bool blend = true)
    {
        if (!Repainting || !texture.Alive()) return;
        if (fit == ImageFit.Fit)
        {
            float k = MathF.Min(r.Width / texture.Width, r.Height / texture.Height);
            r = Rect.Around(r.Center, texture.Width * k, texture.Height * k);
        }
        AddImage(r, texture, new Rect(0f, 0f, 1f, 1f), c, radius, blend);
    }

    public static void Image(Rect r, Texture? texture) => Image(r, texture, Color.White);

    /// <summary>Part of a picture: (u, v, width, height), v = 0 at the bottom, a negative width mirrors.</summary>
    public static void ImagePart(Rect r, Texture? texture, Rect uv, Color c)
    {
        if (Repainting && texture.Alive()) AddImage(r, texture, uv, c, 0f, true);
    }

    /// <summary>
    /// Part of a picture as a frame: the corners keep their size, edges and middle stretch. One piece without seams at any
    /// scale and turn.
    /// </summary>
    /// <param name="patch">Share of the part that a corner takes, across and down.</param>
    /// <param name="corner">Side of a corner as drawn.</param>
    public static void NineSlice(Rect r, Texture? texture, Rect uv, Vector2 patch, float corner, Color c)
    {
        if (Repainting && texture.Alive()) AddNineSlice(r, texture, uv, patch, corner, c);
    }

    // ── text ────────────────────────────────────────────────────────────────
    public static void Label(Rect r, string text, TextStyle style) => Label(r, text, style, style.Color);

    /// <summary>The same in another colour, so that one style serves shadow, outline and face.</summary>
    public static void Label(Rect r, string text, TextStyle style, Color c)
    {
        if (Repainting && text.Length > 0) AddText(r, text, style, c, c, 0f);
    }

    /// <summary>Letters with one colour at the top of a capital and another at its foot.</summary>
    public static void Label(Rect r, string text, TextStyle style, Color top, Color foot)
    {
        if (Repainting && text.Length > 0) AddText(r, text, style, top, foot, 0f);
    }

    /// <summary>The same letters, fatter by a width on every side and round at the corners: lies under a label as its outline.</summary>
    public static void LabelEdge(Rect r, string text, TextStyle style, Color c, float width)
    {
        if (Repainting && text.Length > 0) AddText(r, text, style, c, c, width);
    }

    /// <summary>While there is a list, every text that is drawn adds itself to it, with its place and the size of its letters in window pixels.</summary>
    public static List<(string Text, Rect Place, float Size)>? TextLog;

    /// <summary>Width of the longest line at the style's size, whatever the transform.</summary>
    public static float Measure(string text, TextStyle style) => MeasureText(text, style);

    // ── clicks ──────────────────────────────────────────────────────────────
    static Vector2? pressed;

    /// <summary>While there is a list, every button that could take a click adds its place to it, in window pixels.</summary>
    public static List<Rect>? ButtonLog;

    /// <summary>
    /// An invisible button: true on release when the press began in the same rectangle. Earlier calls win. The press is
    /// remembered by its point, because the number of controls can change in between.
    /// </summary>
    public static bool Button(Rect r)
    {
        if (Enabled && !Repainting) ButtonLog?.Add(ToPixels(r));
        if (!Enabled || Event.Used || Event.Button != 0) return false;
        if (Event.Kind == GuiEventKind.MouseDown && r.Contains(Pointer))
        {
            pressed = Event.Pixel;
            Event.Use();
        }
        else if (Event.Kind == GuiEventKind.MouseUp && pressed is { } from && r.Contains(Pointer) && r.Contains(ToLocal(from)))
        {
            pressed = null;
            Event.Use();
            return true;
        }
        return false;
    }

    /// <summary>The pointer lies over the rectangle, pressed there or not.</summary>
    public static bool Hovered(Rect r) => Enabled && r.Contains(Pointer);
    public static bool Held(Rect r) => Enabled && pressed is { } from && r.Contains(ToLocal(from)) && r.Contains(Pointer);

    /// <summary>Where a rectangle of the current transform lies in the window. Turns do not count.</summary>
    public static Rect ToPixels(Rect r) => Rect.Between(Vector2.Transform(new(r.X, r.Y), Matrix), Vector2.Transform(new(r.Right, r.Bottom), Matrix));

    static Vector2 ToLocal(Vector2 pixel) => Matrix4x4.Invert(Matrix, out var back) ? Vector2.Transform(pixel, back) : pixel;

    // ── the passes of a frame ───────────────────────────────────────────────
    static readonly Queue<GuiEvent> queue = new();
    static readonly Stack<GuiEvent> spare = new();
    static readonly GuiEvent repaint = new() { Kind = GuiEventKind.Repaint };
    static GuiEvent? lastDrag;

    /// <summary>
    /// Input for the next frame: one pass over all components each. The event is reused, so set its other fields at once
    /// and do not keep it. Moves of a dragging pointer within a frame become one.
    /// </summary>
    public static GuiEvent Queue(GuiEventKind kind, Vector2 pixel, Vector2 delta = default)
    {
        if (kind == GuiEventKind.MouseDrag && lastDrag != null)
        {
            lastDrag.Pixel = pixel;
            lastDrag.Delta += delta;
            return lastDrag;
        }
        GuiEvent e = spare.Count > 0 ? spare.Pop() : new();
        (e.Kind, e.Pixel, e.Delta) = (kind, pixel, delta);
        (e.Key, e.Button, e.Shift, e.Control, e.Wheel, e.Used) = (Key.None, 0, false, false, 0f, false);
        lastDrag = kind == GuiEventKind.MouseDrag ? e : null;
        queue.Enqueue(e);
        return e;
    }

    /// <summary>Runs the queued events, then the one repaint, which leaves its shapes in the buffer.</summary>
    public static void RunFrame()
    {
        lastDrag = null;
        while (queue.TryDequeue(out var e))
        {
            Pass(e);
            spare.Push(e);
        }
        BeginBuffer();
        repaint.Pixel = new(Input.Mouse.X, Screen.Height - Input.Mouse.Y);
        Pass(repaint);
        Scene.Settle();
    }

    /// <summary>A repaint of one thing only, whatever the scene would draw.</summary>
    internal static void Paint(Action draw)
    {
        BeginBuffer();
        Begin(repaint);
        draw();
    }

    static void Begin(GuiEvent e)
    {
        Event = e;
        ResetState();
    }

    /// <summary>Whoever draws starts from plain pixels, whatever the one before him left behind.</summary>
    internal static void ResetState()
    {
        Matrix = Matrix4x4.Identity;
        Tint = Color.White;
        Enabled = true;
    }

    static void Pass(GuiEvent e)
    {
        Begin(e);
        Scene.RunGui(topFirst: e.Kind != GuiEventKind.Repaint);
        if (e is { Kind: GuiEventKind.MouseUp, Button: 0 }) pressed = null;
    }
}

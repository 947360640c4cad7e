namespace Kuvra.Engine;

/// <summary>How a box, a button or a line of text of the automatic layout looks. Copy one and change it.</summary>
public sealed class LayoutStyle
{
    public TextStyle Text = new();
    public Color Fill = Color.Clear, Edge = Color.Clear;
    public float Radius;
    public float Height = 22f;
    public LayoutStyle Copy()
    {
        var copy = (LayoutStyle)MemberwiseClone();
        copy.Text = Text.Copy();
        return copy;
    }
}

/// <summary>
/// Places controls by itself, one under the other or side by side: for tuning panels, not for the game's own screens.
/// Everything stands in one pass, so a flexible control takes what its line has left after the widths that are given
/// with <see cref="BeginLine"/>.
/// </summary>
public static class Layout
{
    public static readonly LayoutStyle Box = new() { Fill = new(0.09f, 0.1f, 0.14f, 0.94f), Edge = new(1f, 1f, 1f, 0.18f), Radius = 8f };
    public static readonly LayoutStyle Button = new()
    {
        Fill = new(0.28f, 0.31f, 0.39f), Edge = new(1f, 1f, 1f, 0.12f), Radius = 5f, Height = 24f, Text = { Size = 13f },
    };
    public static readonly LayoutStyle Label = new() { Text = { Size = 13f, Align = TextAlign.Left, Color = new(0.92f, 0.93f, 0.96f) } };

    const float PADDING = 8f, GAP = 4f, SCROLLBAR = 10f;

    static Rect area, clipBefore;
    static float y;

    // The open line.
    static bool inLine;
    static float lineX, lineHeight, lineRest;

    // The open scroll view.
    static bool scrolling;
    static Rect view;
    static float viewTop;
    static readonly Dictionary<int, float> contentHeights = [];
    static int scrollNumber;

    // The slider that the pointer holds, by its place: a control has no other name.
    static Vector2? held;

    public static void BeginArea(Rect r, LayoutStyle? style = null)
    {
        style ??= Box;
        Gui.Fill(r, style.Fill, style.Radius);
        Gui.Outline(r, style.Edge, 1f, style.Radius);
        area = r.Inset(PADDING);
        y = area.Y;
        inLine = scrolling = false;
        scrollNumber = 0;
        clipBefore = Gui.Clip(r);
    }

    /// <summary>Keeps clicks on the panel's own ground from whatever lies below it.</summary>
    public static void EndArea()
    {
        Gui.SetClip(clipBefore);
        if (Gui.Event.Kind is GuiEventKind.MouseDown or GuiEventKind.Wheel && area.Inset(-PADDING).Contains(Gui.Pointer)) Gui.Event.Use();
        if (Gui.Event.Kind == GuiEventKind.MouseUp) held = null;
    }

    /// <summary>Controls side by side.</summary>
    /// <param name="fixedWidths">The sum of the widths given in this line.</param>
    /// <param name="controls">Their number, with the flexible one.</param>
    public static void BeginLine(float fixedWidths = 0f, int controls = 1)
    {
        inLine = true;
        lineX = area.X;
        lineHeight = 0f;
        lineRest = area.Width - fixedWidths - GAP * (controls - 1);
    }

    public static void EndLine()
    {
        inLine = false;
        y += lineHeight + GAP;
    }

    public static void Space(float height) { if (inLine) lineX += height; else y += height; }

    /// <summary>The next free place. Width 0 takes the rest of the line.</summary>
    public static Rect Next(float width, float height)
    {
        if (!inLine)
        {
            var whole = new Rect(area.X, y, width > 0f ? width : area.Width, height);
            y += height + GAP;
            return whole;
        }
        var r = new Rect(lineX, y, width > 0f ? width : MathF.Max(0f, lineRest), height);
        lineX += r.Width + GAP;
        lineHeight = MathF.Max(lineHeight, height);
        return r;
    }

    // ── controls ────────────────────────────────────────────────────────────
    public static void Text(string text, float width = 0f, LayoutStyle? style = null)
    {
        style ??= Label;
        Gui.Label(Next(width, style.Height), text, style.Text);
    }

    public static bool Press(string text, float width = 0f, float height = 0f, LayoutStyle? style = null)
    {
        style ??= Button;
        Rect r = Next(width, height > 0f ? height : style.Height);
        Color fill = !Gui.Enabled ? style.Fill * 0.6f : Gui.Held(r) ? style.Fill * 0.8f : Gui.Hovered(r) && Shown(r) ? style.Fill * 1.2f : style.Fill;
        Gui.Fill(r, fill.WithAlpha(style.Fill.A), style.Radius);
        Gui.Outline(r, style.Edge, 1f, style.Radius);
        Gui.Label(r.Inset(2f) with { X = r.X + 8f, Width = r.Width - 16f }, text, style.Text);
        return Shown(r) && Gui.Button(r);
    }

    public static bool Toggle(bool on, string text, float width = 0f)
    {
        Rect r = Next(width, Label.Height);
        var box = new Rect(r.X, r.Y + (r.Height - 14f) * 0.5f, 14f, 14f);
        Gui.Fill(box, Button.Fill, 4f);
        if (on) Gui.Fill(box.Inset(3f), new Color(1f, 0.85f, 0.4f), 2f);
        Gui.Label(new(r.X + 18f, r.Y, r.Width - 18f, r.Height), text, Label.Text);
        return Shown(r) && Gui.Button(r) ? !on : on;
    }

    public static float Slider(float value, float min, float max, float width = 0f)
    {
        Rect r = Next(width, Label.Height);
        const float KNOB = 12f;
        if (Gui.Event.Kind == GuiEventKind.MouseDown && !Gui.Event.Used && Gui.Enabled && Shown(r) && r.Contains(Gui.Pointer)) held = new(r.X, r.Y);
        if (held == new Vector2(r.X, r.Y) && !Gui.Event.Used && Gui.Event.Kind is GuiEventKind.MouseDown or GuiEventKind.MouseDrag)
        {
            value = Calc.Lerp(min, max, (Gui.Pointer.X - r.X - KNOB * 0.5f) / MathF.Max(1f, r.Width - KNOB));
            Gui.Event.Use();
        }
        float at = Calc.InverseLerp(min, max, value);
        Gui.Fill(new(r.X, r.Y + r.Height * 0.5f - 2f, r.Width, 4f), new Color(1f, 1f, 1f, 0.25f), 2f);
        Gui.Fill(Rect.Around(new(r.X + KNOB * 0.5f + at * (r.Width - KNOB), r.Y + r.Height * 0.5f), KNOB, KNOB), new Color(0.95f, 0.96f, 1f), KNOB);
        return value;
    }

    // ── scrolling ───────────────────────────────────────────────────────────
    static Rect areaBefore, clipOfArea;

    /// <summary>Everything up to <see cref="EndScroll"/> moves under a window that takes the rest of the area.</summary>
    public static Vector2 BeginScroll(Vector2 position, float bottomMargin = 0f)
    {
        scrolling = true;
        areaBefore = area;
        view = new(area.X, y, area.Width, MathF.Max(20f, area.Bottom - y - bottomMargin));
        viewTop = y;
        float content = contentHeights.GetValueOrDefault(++scrollNumber), most = MathF.Max(0f, content - view.Height);
        if (Gui.Event.Kind == GuiEventKind.Wheel && !Gui.Event.Used && view.Contains(Gui.Pointer))
        {
            position.Y -= Gui.Event.Wheel * 40f;
            Gui.Event.Use();
        }
        var bar = new Rect(view.Right - SCROLLBAR, view.Y, SCROLLBAR, view.Height);
        if (most > 0f && Gui.Event.Kind is GuiEventKind.MouseDown or GuiEventKind.MouseDrag && !Gui.Event.Used)
        {
            var place = new Vector2(bar.X, bar.Y);
            if (Gui.Event.Kind == GuiEventKind.MouseDown && bar.Contains(Gui.Pointer)) held = place;
            if (held == place)
            {
                position.Y = (Gui.Pointer.Y - bar.Y) / bar.Height * content - view.Height * 0.5f;
                Gui.Event.Use();
            }
        }
        position = new(0f, Calc.Clamp(position.Y, 0f, most));
        if (most > 0f)
        {
            Gui.Fill(bar.Inset(2f), new Color(1f, 1f, 1f, 0.08f), 3f);
            Rect thumb = new(bar.X + 2f, bar.Y + position.Y / content * bar.Height, SCROLLBAR - 4f, MathF.Max(16f, view.Height / content * bar.Height));
            Gui.Fill(thumb, new Color(1f, 1f, 1f, 0.4f), 3f);
        }
        clipOfArea = Gui.Clip(view);
        area = area with { Width = area.Width - SCROLLBAR - GAP };
        y = viewTop - position.Y;
        scrollShift = position.Y;
        return position;
    }

    static float scrollShift;

    public static void EndScroll()
    {
        contentHeights[scrollNumber] = y + scrollShift - viewTop;
        scrolling = false;
        Gui.SetClip(clipOfArea);
        area = areaBefore;
        y = view.Bottom + GAP;
    }

    /// <summary>Controls that are scrolled out of sight take no clicks.</summary>
    static bool Shown(Rect r) => !scrolling || (view.Contains(Gui.Pointer) && r.Bottom > view.Y && r.Y < view.Bottom);
}

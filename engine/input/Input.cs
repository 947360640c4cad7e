namespace Kuvra.Engine;

/// <summary>W, A, S, D, Q and E name places on the keyboard, not letters: <see cref="Input.Label"/> says what the player reads there.</summary>
public enum Key
{
    None, A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Escape, Return, KeypadEnter, Space, Tab, Backspace, Delete, LeftShift, RightShift, LeftControl, RightControl, LeftAlt, RightAlt,
    Left, Right, Up, Down, Other,
}

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }

/// <summary>Position in pixels, origin at the bottom left.</summary>
public readonly record struct Touch(int Finger, Vector2 Position, TouchPhase Phase);

/// <summary>
/// Keys, mouse and fingers of this frame. "Went down" holds for exactly one frame. Tests and the scripted player press
/// keys through <see cref="Press"/> and <see cref="Release"/>, as the window does.
/// </summary>
public static class Input
{
    static readonly bool[] held = new bool[(int)Key.Other + 1], down = new bool[(int)Key.Other + 1];
    static readonly bool[] buttonHeld = new bool[3], buttonDown = new bool[3];

    public static bool WentDown(Key key) => down[(int)key];
    public static bool IsHeld(Key key) => held[(int)key];
    public static bool AnyKeyWentDown { get; private set; }

    /// <summary>-1, 0 or 1 from arrows and WASD; opposite keys cancel.</summary>
    public static float Horizontal => Axis(Key.D, Key.Right) - Axis(Key.A, Key.Left);
    public static float Vertical => Axis(Key.W, Key.Up) - Axis(Key.S, Key.Down);
    static float Axis(Key a, Key b) => held[(int)a] || held[(int)b] ? 1f : 0f;

    static readonly string[] labels = Enum.GetNames<Key>();

    /// <summary>What is written on a letter key of the player's keyboard: "Z" for <see cref="Key.W"/> on a French one.</summary>
    public static string Label(Key key) => labels[(int)key];

    /// <summary>Grows whenever a label changes: for those who keep a text that names a key.</summary>
    public static int LabelsVersion { get; private set; }

    public static void SetLabel(Key key, string label)
    {
        if (labels[(int)key] == label) return;
        labels[(int)key] = label;
        LabelsVersion++;
    }

    /// <summary>Pixels from the bottom left.</summary>
    public static Vector2 Mouse { get; set; }

    /// <summary>False while fingers do its work: nothing is hovered then.</summary>
    public static bool MousePresent { get; set; } = true;
    public static bool MouseHeld(int button = 0) => buttonHeld[button];
    public static bool MouseWentDown(int button = 0) => buttonDown[button];

    /// <summary>The first mouse button is down, or the finger that leads the pointer.</summary>
    public static bool PointerHeld => buttonHeld[0] || leadingFinger != null;
    static int? leadingFinger;

    /// <summary>Empty on a desktop, where fingers act as the mouse, unless a start option asks for touches.</summary>
    public static readonly List<Touch> Touches = [];

    public static void Press(Key key)
    {
        if (!held[(int)key]) { down[(int)key] = true; AnyKeyWentDown = true; }
        held[(int)key] = true;
    }

    public static void Release(Key key) => held[(int)key] = false;
    public static void PressMouse(int button) { if (!buttonHeld[button]) buttonDown[button] = true; buttonHeld[button] = true; }
    public static void ReleaseMouse(int button) => buttonHeld[button] = false;

    static readonly List<int> lifted = [];

    /// <summary>
    /// News of a finger, as the window gets it. A finger that lands and lifts within one frame is seen landing in this
    /// one and lifting in the next: nobody misses a quick tap.
    /// </summary>
    public static void Finger(int finger, Vector2 position, TouchPhase phase)
    {
        int at = Touches.Count - 1;
        while (at >= 0 && Touches[at].Finger != finger) at--;
        if (at < 0)
        {
            if (phase == TouchPhase.Began) Touches.Add(new(finger, position, phase));
        }
        else if (Touches[at].Phase != TouchPhase.Began) Touches[at] = new(finger, position, phase);
        else
        {
            Touches[at] = new(finger, position, TouchPhase.Began);
            if (phase is TouchPhase.Ended or TouchPhase.Cancelled) lifted.Add(finger);
        }
    }

    /// <summary>
    /// The finger that landed last leads the pointer, so that a button answers while another finger steers or rests on the
    /// glass. False for the news of any other.
    /// </summary>
    public static bool LeadPointer(int finger, Vector2 position, TouchPhase phase)
    {
        if (phase == TouchPhase.Began) leadingFinger = finger;
        if (finger != leadingFinger) return false;
        if (phase is TouchPhase.Ended or TouchPhase.Cancelled) leadingFinger = null;
        Mouse = phase == TouchPhase.Cancelled ? -Vector2.One : position;   // a touch that the system takes away clicks nothing
        return true;
    }

    /// <summary>Ends the frame for everything that holds for one frame only.</summary>
    public static void EndFrame()
    {
        Array.Clear(down);
        Array.Clear(buttonDown);
        AnyKeyWentDown = false;
        for (int i = Touches.Count - 1; i >= 0; i--)
        {
            Touch t = Touches[i];
            if (t.Phase is TouchPhase.Ended or TouchPhase.Cancelled) Touches.RemoveAt(i);
            else Touches[i] = t with { Phase = lifted.Contains(t.Finger) ? TouchPhase.Ended : TouchPhase.Stationary };
        }
        lifted.Clear();
    }

    /// <summary>Lets go of everything: the window lost the keyboard, or a test begins.</summary>
    public static void Reset()
    {
        EndFrame();
        Array.Clear(held);
        Array.Clear(buttonHeld);
        Touches.Clear();
        leadingFinger = null;
        lifted.Clear();
    }
}

/*
 * Opens an SDL window with an OpenGL context and turns the system's events into state for Input
 * and Screen and into events for the interface. The constructor depends on its order: hints, SDL,
 * context attributes, window, context, and only then the OpenGL functions and the readings of
 * display and size. Afterwards ReadEvents empties SDL's queue and Show puts up the finished
 * picture. Input keeps the pointer in pixels with its height counted from the bottom, interface
 * events count it from the top, and Screen.Height converts between them.
 */
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Kuvra.Engine;

/// <summary>
/// The window with its OpenGL 3.3 core context and its input events. With the video driver "offscreen" it draws without
/// any display, for tests and tools.
/// </summary>
public sealed unsafe partial class Window : IDisposable
{
    /// <summary>
    /// Both native handles belong to this object; Dispose frees them, the context before its
    /// window.
    /// </summary>
    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;

    public GL Gl { get; }

    /// <summary>Name of the graphics driver, as it calls itself.</summary>
    public string Renderer { get; }

    /// <summary>Its version of OpenGL, in its own words.</summary>
    public string Version { get; }

    /// <summary>
    /// Set by a quit event or a close request and not cleared again. The window itself stays until
    /// Dispose.
    /// </summary>
    public bool CloseAsked { get; private set; }

    /// <summary>Fingers arrive as touches, and no longer as the mouse.</summary>
    public bool TouchMode;

    /// <summary>Nobody sees it: tests and tools.</summary>
    public bool Offscreen { get; }

    /// <param name="fitted">The size is a wish for a plain display: it follows the scale of the real one, and fits into it.</param>
    public Window(string title, int width, int height, bool offscreen = false, bool resizable = true, bool fitted = false)
    {
        Offscreen = offscreen;
        // Also where the environment names another driver.
        if (offscreen) SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "offscreen"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        // Keeps SDL from making touches out of mouse clicks, so that ReadFinger hears real fingers
        // only. Mouse events made out of touches still come; ReadEvents sorts those out.
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new PlatformException($"No window can be opened: {SDL_GetError()}");
        // Has to come after SDL_Init, since it asks which video driver is running. It ends with
        // the constructor, also when that throws.
        using var quiet = new QuietX();

        // SDL chooses the window's pixel format by these attributes, so they must be set before
        // the window is created.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
        // Asks for no depth bits in the window's own buffer; drawing that tests depth cannot count
        // on them there.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);

        // With high pixel density a window unit may be several pixels, which is why ReadSize asks
        // for pixels and MovePointer multiplies by Density.
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (resizable) flags |= SDL_WindowFlags.SDL_WINDOW_RESIZABLE;
        if (fitted && !offscreen) (width, height) = FitToDisplay(width, height);
        window = SDL_CreateWindow(title, width, height, flags);
        if (window == null) throw new PlatformException($"No window can be opened: {SDL_GetError()}");
        context = SDL_GL_CreateContext(window);
        if (context == null)
        {
            // Built before the window is destroyed, because that call might replace SDL's error
            // text.
            var lack = new PlatformException($"This machine offers no OpenGL 3.3; a newer graphics driver may. {SDL_GetError()}");
            SDL_DestroyWindow(window);   // or it stands empty behind the message
            throw lack;
        }

        // Creating the context also made it current, so functions can be looked up and strings
        // read at once.
        Gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        Renderer = Gl.GetStringS(StringName.Renderer) ?? "unknown";
        Version = Gl.GetStringS(StringName.Version) ?? "unknown";
        App.SetClipboard = text => SDL_SetClipboardText(text);
        App.DeviceLanguage = DeviceLanguage();
        Keyboard.ReadLabels();
        ReadDisplay();
        ReadSize();
    }

    public void Show() => SDL_GL_SwapWindow(window);

    /// <summary>
    /// Never below 1, so that an aspect ratio can be divided out even when the window has no area.
    /// </summary>
    void ReadSize()
    {
        int w, h;
        SDL_GetWindowSizeInPixels(window, &w, &h);
        Screen.Width = Math.Max(1, w);
        Screen.Height = Math.Max(1, h);
    }

    /// <summary>Pixels per window unit: the mouse arrives in units.</summary>
    float Density => SDL_GetWindowPixelDensity(window) is > 0f and var d ? d : 1f;

    /// <summary>Takes all waiting events into <see cref="Input"/> and queues them for the interface.</summary>
    public void ReadEvents()
    {
        // Set anew at each call, because TouchMode is a plain field that may change in between.
        Input.MousePresent = !TouchMode;
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT:
                case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                    CloseAsked = true;
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                case SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                    ReadSize();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED:
                case SDL_EventType.SDL_EVENT_DISPLAY_CURRENT_MODE_CHANGED:
                    ReadDisplay();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED:   // all that some desktops say of it
                    Minimised = true;
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                case SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                    Minimised = false;
                    break;
                // Without the focus, the release of a held key may never arrive here.
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                    Input.Reset();
                    break;
                case SDL_EventType.SDL_EVENT_KEY_DOWN:
                    if (e.key.repeat) break;   // a held F11 would flicker
                    ReadKey(e.key);
                    break;
                case SDL_EventType.SDL_EVENT_KEY_UP:
                    ReadKey(e.key);
                    break;
                case SDL_EventType.SDL_EVENT_KEYMAP_CHANGED:
                    Keyboard.ReadLabels();
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                    // In touch mode this finger also comes through ReadFinger and would count
                    // twice.
                    if (TouchMode && e.motion.which == SDL_TOUCH_MOUSEID) break;
                    Vector2 before = Pointer;
                    MovePointer(e.motion.x, e.motion.y);
                    if (Input.MouseHeld(0)) Queue(GuiEventKind.MouseDrag, Pointer - before);
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                    if (TouchMode && e.button.which == SDL_TOUCH_MOUSEID) break;
                    MovePointer(e.button.x, e.button.y);
                    // SDL counts left 1, middle 2, right 3; here left is 0, right 1, and 2 stands
                    // for the middle and any further button.
                    int button = e.button.button switch { 1 => 0, 3 => 1, _ => 2 };
                    bool pressed = e.Type == SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN;
                    if (pressed) Input.PressMouse(button); else Input.ReleaseMouse(button);
                    Queue(pressed ? GuiEventKind.MouseDown : GuiEventKind.MouseUp).Button = button;
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                    Queue(GuiEventKind.Wheel).Wheel = e.wheel.y;
                    break;
                case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                case SDL_EventType.SDL_EVENT_FINGER_UP:
                case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                    if (TouchMode) ReadFinger(e);
                    break;
            }
        }
    }

    void ReadKey(in SDL_KeyboardEvent e)
    {
        var (key, also) = Keyboard.Read(e);
        Move(key, e.down);
        if (also != Key.None) Move(also, e.down);
    }

    /// <summary>
    /// Both directions change Input, but only a press is queued for the interface.
    /// </summary>
    void Move(Key key, bool down)
    {
        if (down)
        {
            Input.Press(key);
            Queue(GuiEventKind.KeyDown).Key = key;
        }
        else Input.Release(key);
    }

    Vector2 Pointer => new(Input.Mouse.X, Screen.Height - Input.Mouse.Y);

    /// <summary>
    /// With a density of 2 and a screen 600 high, y = 100 is stored as 600 - 200 = 400; Pointer
    /// turns that back into 200 from the top.
    /// </summary>
    void MovePointer(float x, float y) => Input.Mouse = new(x * Density, Screen.Height - y * Density);

    /// <summary>Passes the pointer's news on to the interface.</summary>
    GuiEvent Queue(GuiEventKind kind, Vector2 delta = default)
    {
        // Callers fill in Button, Key or Wheel on the returned object after it is queued, so
        // GuiEvent must stay a reference type.
        GuiEvent e = Gui.Queue(kind, Pointer, delta);
        SDL_Keymod held = SDL_GetModState();
        e.Shift = (held & SDL_Keymod.SDL_KMOD_SHIFT) != 0;
        e.Control = (held & SDL_Keymod.SDL_KMOD_CTRL) != 0;
        return e;
    }

    void ReadFinger(in SDL_Event e)
    {
        TouchPhase phase = e.Type switch
        {
            SDL_EventType.SDL_EVENT_FINGER_DOWN => TouchPhase.Began,
            SDL_EventType.SDL_EVENT_FINGER_MOTION => TouchPhase.Moved,
            SDL_EventType.SDL_EVENT_FINGER_UP => TouchPhase.Ended,
            _ => TouchPhase.Cancelled,
        };
        int finger = (int)e.tfinger.fingerID;
        // SDL gives fingers as shares of the window from its top left: (0.25, 0.25) on 800 by 600
        // becomes (200, 450).
        var place = new Vector2(e.tfinger.x * Screen.Width, (1f - e.tfinger.y) * Screen.Height);
        Input.Finger(finger, place, phase);

        // Menus have buttons only: one finger works them, without a mouse for the rest of the game.
        Vector2 before = Input.Mouse;
        // The old place is read before this call, which may move the pointer. A finger that does
        // not lead has still been reported to Input above.
        if (!Input.LeadPointer(finger, place, phase)) return;
        GuiEventKind kind = phase switch
        {
            TouchPhase.Began => GuiEventKind.MouseDown,
            TouchPhase.Moved => GuiEventKind.MouseDrag,
            _ => GuiEventKind.MouseUp,
        };
        // The height is subtracted the other way round, to count downwards as mouse drags do: from
        // 400 to 450 gives -50. A cancelled touch ends as MouseUp, so no press stays open.
        Queue(kind, new(place.X - before.X, before.Y - place.Y));
    }

    /// <summary>
    /// Takes the first preferred language, or an empty string when there is none. The text becomes
    /// a managed string before SDL_free releases the list it lies in.
    /// </summary>
    static string DeviceLanguage()
    {
        int count;
        SDL_Locale** locales = SDL_GetPreferredLocales(&count);
        if (locales == null) return "";
        string found = count > 0 ? SDL3.PtrToStringUTF8(locales[0]->language) ?? "" : "";
        SDL_free(locales);
        return found;
    }

    /// <summary>
    /// The clipboard delegate calls SDL, so it is taken away before the video subsystem ends.
    /// </summary>
    public void Dispose()
    {
        App.SetClipboard = null;
        FrameLoop.Forget();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}

/// <summary>The machine lacks something that the program cannot do without; the message says what.</summary>
public sealed class PlatformException(string message) : Exception(message);

using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Kuvra.Engine;

/// <summary>
/// The window with its OpenGL 3.3 core context and its input events. With the video driver "offscreen" it draws without
/// any display, for tests and tools.
/// </summary>
public sealed unsafe class Window : IDisposable
{
    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;

    public GL Gl { get; }

    /// <summary>Name of the graphics driver, as it calls itself.</summary>
    public string Renderer { get; }

    public bool CloseAsked { get; private set; }

    /// <summary>Fingers arrive as touches, and no longer as the mouse.</summary>
    public bool TouchMode;

    public Window(string title, int width, int height, bool offscreen = false, bool resizable = true)
    {
        if (offscreen) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new PlatformException($"No window can be opened: {SDL_GetError()}");

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);

        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (resizable) flags |= SDL_WindowFlags.SDL_WINDOW_RESIZABLE;
        window = SDL_CreateWindow(title, width, height, flags);
        if (window == null) throw new PlatformException($"No window can be opened: {SDL_GetError()}");
        context = SDL_GL_CreateContext(window);
        if (context == null) throw new PlatformException($"This machine offers no OpenGL 3.3: {SDL_GetError()}");

        Gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        Renderer = Gl.GetStringS(StringName.Renderer) ?? "unknown";
        App.SetClipboard = text => SDL_SetClipboardText(text);
        ReadSize();
    }

    /// <summary>Waits for the screen's own rhythm when showing a picture, where the driver can.</summary>
    public void SetVSync(bool on) => SDL_GL_SetSwapInterval(on ? 1 : 0);

    public void Resize(int width, int height)
    {
        SDL_SetWindowSize(window, width, height);
        SDL_SyncWindow(window);
        ReadSize();
    }

    public void Show() => SDL_GL_SwapWindow(window);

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
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                    Input.Reset();
                    break;
                case SDL_EventType.SDL_EVENT_KEY_DOWN:
                    if (e.key.repeat) break;   // a held F11 would flicker
                    Key down = Translate(e.key.key);
                    Input.Press(down);
                    Gui.Queue(new GuiEvent { Kind = GuiEventKind.KeyDown, Key = down, Shift = (e.key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0, Control = (e.key.mod & SDL_Keymod.SDL_KMOD_CTRL) != 0, Pixel = Pointer });
                    break;
                case SDL_EventType.SDL_EVENT_KEY_UP:
                    Input.Release(Translate(e.key.key));
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                    Vector2 before = Pointer;
                    MovePointer(e.motion.x, e.motion.y);
                    if (Input.MouseHeld(0)) Gui.Queue(new GuiEvent { Kind = GuiEventKind.MouseDrag, Pixel = Pointer, Delta = Pointer - before });
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                    MovePointer(e.button.x, e.button.y);
                    int button = e.button.button switch { 1 => 0, 3 => 1, _ => 2 };
                    bool pressed = e.Type == SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN;
                    if (pressed) Input.PressMouse(button); else Input.ReleaseMouse(button);
                    Gui.Queue(new GuiEvent { Kind = pressed ? GuiEventKind.MouseDown : GuiEventKind.MouseUp, Button = button, Pixel = Pointer });
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                    Gui.Queue(new GuiEvent { Kind = GuiEventKind.Wheel, Wheel = e.wheel.y, Pixel = Pointer });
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

    Vector2 Pointer => new(Input.Mouse.X, Screen.Height - Input.Mouse.Y);

    void MovePointer(float x, float y) => Input.Mouse = new(x * Density, Screen.Height - y * Density);

    static void ReadFinger(in SDL_Event e)
    {
        TouchPhase phase = e.Type switch
        {
            SDL_EventType.SDL_EVENT_FINGER_DOWN => TouchPhase.Began,
            SDL_EventType.SDL_EVENT_FINGER_MOTION => TouchPhase.Moved,
            SDL_EventType.SDL_EVENT_FINGER_UP => TouchPhase.Ended,
            _ => TouchPhase.Cancelled,
        };
        var touch = new Touch((int)(ulong)e.tfinger.fingerID, new(e.tfinger.x * Screen.Width, (1f - e.tfinger.y) * Screen.Height), phase);
        int at = Input.Touches.FindIndex(t => t.Finger == touch.Finger);
        if (at < 0) Input.Touches.Add(touch); else if (Input.Touches[at].Phase != TouchPhase.Began || phase != TouchPhase.Moved) Input.Touches[at] = touch;
    }

    static Key Translate(SDL_Keycode key)
    {
        if (key is >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z) return Key.A + (int)(key - SDL_Keycode.SDLK_A);
        if (key is >= SDL_Keycode.SDLK_0 and <= SDL_Keycode.SDLK_9) return Key.D0 + (int)(key - SDL_Keycode.SDLK_0);
        if (key is >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12) return Key.F1 + (int)(key - SDL_Keycode.SDLK_F1);
        return key switch
        {
            SDL_Keycode.SDLK_ESCAPE => Key.Escape, SDL_Keycode.SDLK_RETURN => Key.Return, SDL_Keycode.SDLK_KP_ENTER => Key.KeypadEnter,
            SDL_Keycode.SDLK_SPACE => Key.Space, SDL_Keycode.SDLK_TAB => Key.Tab, SDL_Keycode.SDLK_BACKSPACE => Key.Backspace, SDL_Keycode.SDLK_DELETE => Key.Delete,
            SDL_Keycode.SDLK_LSHIFT => Key.LeftShift, SDL_Keycode.SDLK_RSHIFT => Key.RightShift, SDL_Keycode.SDLK_LCTRL => Key.LeftControl, SDL_Keycode.SDLK_RCTRL => Key.RightControl,
            SDL_Keycode.SDLK_LALT => Key.LeftAlt, SDL_Keycode.SDLK_RALT => Key.RightAlt,
            SDL_Keycode.SDLK_LEFT => Key.Left, SDL_Keycode.SDLK_RIGHT => Key.Right, SDL_Keycode.SDLK_UP => Key.Up, SDL_Keycode.SDLK_DOWN => Key.Down,
            _ => Key.Other,
        };
    }

    public void Dispose()
    {
        App.SetClipboard = null;
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}

/// <summary>The machine lacks something that the program cannot do without; the message says what.</summary>
public sealed class PlatformException(string message) : Exception(message);

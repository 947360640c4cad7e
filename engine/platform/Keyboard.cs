using SDL;
using static SDL.SDL3;

namespace Kuvra.Engine;

/// <summary>
/// Which key an event of the keyboard means. The cross that steers and the two keys beside it go by their place, under
/// the names that they have on an American keyboard; every other key goes by what is written on it.
/// </summary>
static class Keyboard
{
    static readonly (SDL_Scancode Place, Key Key, bool Steers)[] BY_PLACE =
    [
        (SDL_Scancode.SDL_SCANCODE_W, Key.W, true),
        (SDL_Scancode.SDL_SCANCODE_A, Key.A, true),
        (SDL_Scancode.SDL_SCANCODE_S, Key.S, true),
        (SDL_Scancode.SDL_SCANCODE_D, Key.D, true),
        (SDL_Scancode.SDL_SCANCODE_Q, Key.Q, false),
        (SDL_Scancode.SDL_SCANCODE_E, Key.E, false),
    ];

    /// <summary>
    /// Some layouts have their R within the cross: such a key is both. A key beside the cross is never its letter too,
    /// or the P of other layouts would pause the game whenever its card is played.
    /// </summary>
    public static (Key Key, Key Also) Read(in SDL_KeyboardEvent e)
    {
        Key written = Written(e.key);
        foreach (var row in BY_PLACE)
            if (row.Key == written) written = Key.Other;   // the letter lies elsewhere on this keyboard
        foreach (var (place, key, steers) in BY_PLACE)
            if (place == e.scancode) return (key, steers && written != Key.Other ? written : Key.None);
        return (written, Key.None);
    }

    /// <summary>Tells <see cref="Input"/> what the player reads on the keys that go by their place.</summary>
    public static void ReadLabels()
    {
        foreach (var (place, key, _) in BY_PLACE)
        {
            // As in an event: a keyboard without Latin letters answers with the ones that are printed beside its own.
            uint sign = (uint)SDL_GetKeyFromScancode(place, SDL_Keymod.SDL_KMOD_NONE, key_event: true);
            bool printable = sign is > ' ' and <= char.MaxValue && !char.IsControl((char)sign);
            Input.SetLabel(key, printable ? char.ToUpperInvariant((char)sign).ToString() : key.ToString());
        }
    }

    static Key Written(SDL_Keycode key)
    {
        if (key is >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z) return Key.A + (int)(key - SDL_Keycode.SDLK_A);
        if (key is >= SDL_Keycode.SDLK_0 and <= SDL_Keycode.SDLK_9) return Key.D0 + (int)(key - SDL_Keycode.SDLK_0);
        if (key is >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12) return Key.F1 + (int)(key - SDL_Keycode.SDLK_F1);
        return key switch
        {
            SDL_Keycode.SDLK_ESCAPE => Key.Escape,
            SDL_Keycode.SDLK_RETURN => Key.Return,
            SDL_Keycode.SDLK_KP_ENTER => Key.KeypadEnter,
            SDL_Keycode.SDLK_SPACE => Key.Space,
            SDL_Keycode.SDLK_TAB => Key.Tab,
            SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
            SDL_Keycode.SDLK_DELETE => Key.Delete,
            SDL_Keycode.SDLK_LSHIFT => Key.LeftShift,
            SDL_Keycode.SDLK_RSHIFT => Key.RightShift,
            SDL_Keycode.SDLK_LCTRL => Key.LeftControl,
            SDL_Keycode.SDLK_RCTRL => Key.RightControl,
            SDL_Keycode.SDLK_LALT => Key.LeftAlt,
            SDL_Keycode.SDLK_RALT => Key.RightAlt,
            SDL_Keycode.SDLK_LEFT => Key.Left,
            SDL_Keycode.SDLK_RIGHT => Key.Right,
            SDL_Keycode.SDLK_UP => Key.Up,
            SDL_Keycode.SDLK_DOWN => Key.Down,
            _ => Key.Other,
        };
    }
}

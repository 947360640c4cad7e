using SDL;
using static SDL.SDL3;

namespace Kuvra.Engine;

// The window on its display: size, icon, refreshes.
public sealed unsafe partial class Window
{
    const float FRAME_WIDTH = 16f, FRAME_HEIGHT = 64f;   // what a desktop may put around a window, at a scale of 1

    /// <summary>Refreshes a second of the display that the window is on; 0 when it does not say.</summary>
    public float DisplayRate { get; private set; }

    /// <summary>Nothing of it is seen, so nothing needs drawing.</summary>
    public bool Minimised { get; private set; }

    int refreshesAsked;

    /// <summary>The wish at the display's scale, made smaller in the same shape until it fits into the usable area with its frame.</summary>
    public static (int Width, int Height) Fit(int width, int height, float scale, int usableWidth, int usableHeight)
    {
        float fits = MathF.Min((usableWidth - FRAME_WIDTH * scale) / width, (usableHeight - FRAME_HEIGHT * scale) / height);
        if (fits > 0f) scale = MathF.Min(scale, fits);
        return ((int)MathF.Round(width * scale), (int)MathF.Round(height * scale));
    }

    /// <summary>Where the desktop itself scales windows, it reports a scale of 1 and an area in its own units.</summary>
    static (int, int) FitToDisplay(int width, int height)
    {
        SDL_DisplayID display = SDL_GetPrimaryDisplay();
        SDL_Rect usable = default;
        SDL_GetDisplayUsableBounds(display, &usable);
        return Fit(width, height, SDL_GetDisplayContentScale(display) is > 0f and var scale ? scale : 1f, usable.w, usable.h);
    }

    void ReadDisplay()
    {
        SDL_DisplayMode* mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        DisplayRate = mode == null ? 0f : mode->refresh_rate;
    }

    /// <summary>From now on <see cref="Show"/> waits for so many refreshes, as far as the driver lets it.</summary>
    public void WaitForDisplay(int refreshes)
    {
        if (refreshes == refreshesAsked) return;
        refreshesAsked = refreshes;
        if (!SDL_GL_SetSwapInterval(refreshes)) SDL_GL_SetSwapInterval(1);   // some know no more than one
    }

    public void SetIcon(Texture icon)
    {
        fixed (byte* pixels = icon.Pixels.ToArray())
        {
            SDL_Surface* picture = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)pixels, icon.Width * 4);
            SDL_FlipSurface(picture, SDL_FlipMode.SDL_FLIP_VERTICAL);   // a texture has its bottom row first
            SDL_SetWindowIcon(window, picture);
            SDL_DestroySurface(picture);
        }
    }
}

using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Kuvra.Engine;

/// <summary>
/// As long as it lives, errors of the X server are ignored. By default they end the program, and a broken graphics driver would do
/// so before we can say what is wrong.
/// </summary>
readonly unsafe ref struct QuietX
{
    readonly bool onX = SDL_GetCurrentVideoDriver() == "x11";
    readonly delegate* unmanaged[Cdecl]<nint, nint, int> former;

    public QuietX() { if (onX) former = XSetErrorHandler(&Ignore); }
    public void Dispose() { if (onX) XSetErrorHandler(former); }

    [DllImport("libX11.so.6")]
    static extern delegate* unmanaged[Cdecl]<nint, nint, int> XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])] static int Ignore(nint display, nint error) => 0;
}

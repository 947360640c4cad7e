using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Kuvra.Engine;

/// <summary>The program among others: its name, its terminal, and words for whoever has none.</summary>
public static unsafe class Desktop
{
    /// <summary>For task bar and sound mixer, which would show the runtime's name. Call it before the first window.</summary>
    public static void CallMe(string name) => SDL_SetAppMetadata(name, "", name);

    [DllImport("kernel32")] static extern int AttachConsole(int process);

    /// <summary>On Windows the program has no console of its own; started from one, it writes there. Call it before the first line.</summary>
    public static void JoinTerminal()
    {
        const int PARENT = -1;
        if (OperatingSystem.IsWindows()) _ = AttachConsole(PARENT);
    }

    /// <summary>Shows a message box and waits until it is closed. Not where a terminal shows our lines, and not without a desktop.</summary>
    public static void TellWithoutTerminal(string title, string text)
    {
        if (!Console.IsOutputRedirected || !Console.IsErrorRedirected) return;
        text = text.Replace(". ", ".\n");   // not every box breaks a long line
        try { SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null); }
        catch (Exception e) when (e.GetBaseException() is DllNotFoundException) { }   // perhaps the very thing that was to be told
    }
}

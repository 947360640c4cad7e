namespace Kuvra.Engine;

/// <summary>What the game asks about the machine and the program.</summary>
public static class App
{
    public static int TargetFrameRate = 60;

    /// <summary>Phone builds do not exist: both stay false.</summary>
    public static bool IsMobile => false;
    public static bool IsPhone => false;

    /// <summary>The device's language by its usual letters, such as "es"; empty when nobody knows.</summary>
    public static string DeviceLanguage = "";

    public static bool QuitAsked { get; private set; }
    public static void Quit() => QuitAsked = true;

    /// <summary>Set by the window; without one the text goes nowhere.</summary>
    public static Action<string>? SetClipboard;
}

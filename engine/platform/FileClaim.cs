namespace Kuvra.Engine;

/// <summary>
/// Keeps a file for this program alone, by a lock on an empty one beside it. The system drops the lock when the program
/// ends, however it ends: the empty file that stays behind means nothing.
/// </summary>
public sealed class FileClaim : IDisposable
{
    // What a refused lock is called by Linux, macOS and Windows.
    static readonly int TAKEN = OperatingSystem.IsWindows() ? unchecked((int)0x80070020) : OperatingSystem.IsLinux() ? 11 : 35;

    readonly FileStream? held;

    /// <summary>Another running program has the file.</summary>
    public bool Refused { get; }

    public FileClaim(string file)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            held = new FileStream(file + ".lock", FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        // Where not even the lock can be made, nothing will be written either: that keeps nobody from playing.
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Refused = e.HResult == TAKEN; }
    }

    public void Dispose() => held?.Dispose();
}

namespace Kuvra.Engine;

/// <summary>Arrays that are worked in again and again.</summary>
static class Scratch
{
    /// <summary>Makes room for so many values. What the array held may be lost.</summary>
    public static void Fit<T>(ref T[] array, int count)
    {
        if (array.Length < count) array = new T[Math.Max(count, array.Length * 2)];
    }
}

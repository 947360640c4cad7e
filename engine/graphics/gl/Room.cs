/*
 * Keeps a list of the gaps alone, so the caller has to remember the place and count that it took
 * and hand both back to Free.
 */
namespace Kuvra.Engine;

/// <summary>Free stretches of a buffer, in order of their place.</summary>
sealed class Room(int size)
{
    readonly List<(int at, int count)> free = [(0, size)];
    public int Size { get; private set; } = size;

    /// <summary>
    /// The first gap that is long enough serves; -1 means that no single one is, even if Left is
    /// larger.
    /// </summary>
    public int Take(int count)
    {
        for (int i = 0; i < free.Count; i++)
        {
            var (at, room) = free[i];
            if (room < count) continue;
            if (room == count) free.RemoveAt(i); else free[i] = (at + count, room - count);
            return at;
        }
        return -1;
    }

    public void Free(int at, int count)
    {
        if (count == 0) return;
        int i = 0;
        while (i < free.Count && free[i].at < at) i++;
        free.Insert(i, (at, count));
        // Joins both neighbours, so that Take sees one gap: (4, 4) freed between (0, 4) and (8, 8)
        // leaves (0, 16).
        if (i + 1 < free.Count && at + count == free[i + 1].at)
        {
            free[i] = (at, count + free[i + 1].count);
            free.RemoveAt(i + 1);
        }
        if (i > 0 && free[i - 1].at + free[i - 1].count == at)
        {
            free[i - 1] = (free[i - 1].at, free[i - 1].count + free[i].count);
            free.RemoveAt(i);
        }
    }

    /// <summary>From here on nothing is taken.</summary>
    public int Used => free.Count > 0 && free[^1].at + free[^1].count == Size ? free[^1].at : Size;

    public int Left { get { int sum = 0; foreach (var (_, count) in free) sum += count; return sum; } }

    public void Grow(int more)
    {
        Size += more;
        // The new end joins a free tail into one longer gap.
        Free(Size - more, more);
    }
}

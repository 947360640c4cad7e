namespace Kuvra.Engine;

/// <summary>Where a picture lies in the <see cref="Atlas"/>, in texels from the top left. Zero width: there was no room.</summary>
readonly record struct AtlasSpot(int X, int Y, int Width, int Height);

/// <summary>
/// One large picture that collects glyphs and small pictures, so that a whole screen needs one texture. Colours are
/// multiplied by alpha. It grows while it can; when it is full at its largest size it starts anew with the next frame,
/// and everything still in use comes back by itself.
/// </summary>
static class Atlas
{
    const int SMALLEST = 1024, LARGEST = 4096;
    const int GAP = 2;   // texels between two pictures, or they bleed into each other when scaled

    readonly record struct Shelf(int Y, int Height, int X);

    static readonly List<Shelf> shelves = [];
    static int nextShelfY;
    static bool full;

    public static int Size { get; private set; } = SMALLEST;
    public static uint[] Texels { get; private set; } = new uint[SMALLEST * SMALLEST];

    /// <summary>Grows when all spots handed out before have lost their content.</summary>
    public static int Generation { get; private set; } = 1;

    /// <summary>What has changed since the last upload.</summary>
    public static readonly List<AtlasSpot> Changes = [];

    /// <summary>Between two frames nobody holds a spot on the way to the screen, so this is the moment to start anew.</summary>
    public static void BeginFrame()
    {
        if (full) Reset();
    }

    public static void Reset()
    {
        full = false;
        shelves.Clear();
        nextShelfY = 0;
        Array.Clear(Texels);
        Generation++;
        Changes.Clear();
        Changes.Add(new(0, 0, Size, Size));
    }

    /// <summary>Copies a picture in. Its first row is the top one.</summary>
    public static AtlasSpot Add(ReadOnlySpan<uint> picture, int width, int height)
    {
        if (width <= 0 || height <= 0) return default;
        var spot = Reserve(width, height);
        if (spot.Width == 0) { full = true; return default; }
        for (int y = 0; y < height; y++) picture.Slice(y * width, width).CopyTo(Texels.AsSpan((spot.Y + y) * Size + spot.X));
        Changes.Add(spot);
        return spot;
    }

    static AtlasSpot Reserve(int width, int height)
    {
        int w = width + GAP, h = height + GAP;
        while (true)
        {
            int best = -1;
            for (int i = 0; i < shelves.Count; i++)
                if (shelves[i].Height >= h && shelves[i].Height <= h + h / 4 + 4 && Size - shelves[i].X >= w && (best < 0 || shelves[i].Height < shelves[best].Height)) best = i;
            if (best < 0 && Size - nextShelfY >= h && Size >= w)
            {
                int room = Math.Min((h + 3) & ~3, Size - nextShelfY);
                best = shelves.Count;
                shelves.Add(new(nextShelfY, room, 0));
                nextShelfY += room;
            }
            if (best >= 0)
            {
                var shelf = shelves[best];
                shelves[best] = shelf with { X = shelf.X + w };
                return new(shelf.X, shelf.Y, width, height);
            }
            if (Size >= LARGEST) return default;
            Grow();
        }
    }

    static void Grow()
    {
        var larger = new uint[Size * 2 * Size * 2];
        for (int y = 0; y < Size; y++) Texels.AsSpan(y * Size, Size).CopyTo(larger.AsSpan(y * Size * 2));
        Texels = larger;
        Size *= 2;
        Changes.Clear();
        Changes.Add(new(0, 0, Size, Size));
    }
}

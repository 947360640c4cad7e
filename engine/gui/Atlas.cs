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

    public static int Width { get; private set; } = SMALLEST;
    public static int Height { get; private set; } = SMALLEST;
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

    /// <summary>
    /// For a new place, behind a loading picture: the letters of a match fill a quarter of the largest size. To grow or to start anew
    /// in play would take as long as five frames.
    /// </summary>
    public static void MakeRoom()
    {
        while (Height < LARGEST) Grow();
        full |= nextShelfY > Height / 2;
    }

    public static void Reset()
    {
        full = false;
        shelves.Clear();
        nextShelfY = 0;
        Array.Clear(Texels);
        Generation++;
        Changes.Clear();
        Changes.Add(new(0, 0, Width, Height));
    }

    /// <summary>Copies a picture in. Its first row is the top one.</summary>
    public static AtlasSpot Add(ReadOnlySpan<uint> picture, int width, int height)
    {
        if (width <= 0 || height <= 0) return default;
        var spot = Reserve(width, height);
        if (spot.Width == 0) { full = true; return default; }
        for (int y = 0; y < height; y++) picture.Slice(y * width, width).CopyTo(Texels.AsSpan((spot.Y + y) * Width + spot.X));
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
            {
                bool fits = shelves[i].Height >= h && shelves[i].Height <= h + h / 4 + 4 && Width - shelves[i].X >= w;
                if (fits && (best < 0 || shelves[i].Height < shelves[best].Height)) best = i;
            }
            if (best < 0 && Height - nextShelfY >= h && Width >= w)
            {
                int room = Math.Min((h + 3) & ~3, Height - nextShelfY);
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
            if (Width >= LARGEST) return default;
            Grow();
        }
    }

    /// <summary>One side at a time: at its largest it takes 64 MB here and as much again in the driver, and half of that is mostly enough.</summary>
    static void Grow()
    {
        bool taller = Width > SMALLEST && Height < LARGEST;
        var (width, height) = taller ? (Width, Height * 2) : (Width * 2, Height);
        var larger = new uint[width * height];
        for (int y = 0; y < Height; y++) Texels.AsSpan(y * Width, Width).CopyTo(larger.AsSpan(y * width));
        (Texels, Width, Height) = (larger, width, height);
        Changes.Clear();
        Changes.Add(new(0, 0, Width, Height));
    }
}

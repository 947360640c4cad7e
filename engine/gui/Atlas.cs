namespace Kuvra.Engine;

/// <summary>Where a picture lies in the <see cref="Atlas"/>, in texels from the top left. Zero width: there was no room.</summary>
readonly record struct AtlasSpot(int X, int Y, int Width, int Height, int Generation = 0);

/// <summary>
/// One large picture that collects glyphs and small pictures, so that a whole screen needs one texture. Colours are
/// multiplied by alpha. They stand on shelves; when there is no room left, a new shelf takes the place of those that nobody
/// has seen for the longest time. What was there comes back by itself when it is shown again.
/// </summary>
static class Atlas
{
    const int SMALLEST = 1024, LARGEST = 4096;
    const int GAP = 2;      // texels between two pictures, or they bleed into each other when scaled
    const int STEP = 4;     // rows: shelves begin at multiples
    const int SCREENS = 4;  // as large as so many: what a match shows at once and shortly after fits in

    readonly record struct Shelf(int Y, int Height, int X);

    // From top to bottom, without a gap.
    static readonly List<Shelf> shelves = [new(0, SMALLEST, 0)];

    // For each shelf, found by its first row: the last generation whose content is gone, and the frame that showed some of it last.
    static readonly int[] gone = new int[LARGEST / STEP], shown = new int[LARGEST / STEP];
    static int frame = 1;

    public static int Width { get; private set; } = SMALLEST;
    public static int Height { get; private set; } = SMALLEST;
    public static uint[] Texels { get; private set; } = new uint[SMALLEST * SMALLEST];

    /// <summary>Grows with every new shelf: spots handed out before may have lost their content.</summary>
    public static int Generation { get; private set; } = 1;

    /// <summary>What has changed since the last upload.</summary>
    public static readonly List<AtlasSpot> Changes = [];

    /// <summary>Some letters of this frame are missing.</summary>
    public static bool Lacks { get; private set; }

    public static void BeginFrame()
    {
        frame++;
        Lacks = false;
    }

    /// <summary>For a new place, behind a loading picture: to grow in play would take as long as five frames.</summary>
    public static void MakeRoom()
    {
        while (Height < LARGEST || Width < LARGEST && Width * Height < SCREENS * Screen.Width * Screen.Height) Grow();
    }

    /// <summary>Whether a spot at this height, handed out in that generation, still has its content.</summary>
    public static bool Holds(int y, int generation) => generation > gone[y / STEP];

    /// <summary>The same of something that is shown in this frame, and so must not go.</summary>
    public static bool Shows(int y, int generation)
    {
        if (!Holds(y, generation)) return false;
        shown[y / STEP] = frame;
        return true;
    }

    /// <summary>Its first row is the top one.</summary>
    public static void Fill(AtlasSpot spot, ReadOnlySpan<uint> picture)
    {
        // With the gap on every side: something else may have been here.
        int left = Math.Max(spot.X - GAP, 0), top = Math.Max(spot.Y - GAP, 0);
        var all = new AtlasSpot(left, top, spot.X + spot.Width + GAP - left, spot.Y + spot.Height + GAP - top);
        for (int y = 0; y < all.Height; y++) Texels.AsSpan((top + y) * Width + left, all.Width).Clear();
        for (int y = 0; y < spot.Height; y++) picture.Slice(y * spot.Width, spot.Width).CopyTo(Texels.AsSpan((spot.Y + y) * Width + spot.X));
        Changes.Add(all);
    }

    /// <summary>
    /// Room to <see cref="Fill"/>. Letters take it from whatever this frame has not shown yet. Pictures can do without (zero width):
    /// they leave half of it to the letters, and what the last frame showed where it is, or they would take it from each other forever.
    /// </summary>
    public static AtlasSpot Reserve(int width, int height, bool letter)
    {
        int w = width + GAP, h = height + GAP;
        while (true)
        {
            int bottom = letter ? Height : Height / 2, unseenSince = Height < LARGEST ? 1 : letter ? frame : frame - 1;     // it rather grows at first
            int at = LowestShelf(w, h, bottom);
            if (at < 0 && Width >= w) at = NewShelf((h + STEP - 1) / STEP * STEP, bottom, unseenSince);
            if (at >= 0)
            {
                var shelf = shelves[at];
                shelves[at] = shelf with { X = shelf.X + w };
                shown[shelf.Y / STEP] = frame;
                return new(shelf.X, shelf.Y, width, height, Generation);
            }
            if (Width == LARGEST)
            {
                Lacks |= letter;
                return default;
            }
            Grow();
        }
    }

    /// <summary>Of those that are high enough, but not much too high, and have room.</summary>
    static int LowestShelf(int width, int height, int bottom)
    {
        int best = -1;
        for (int i = 0; i < shelves.Count && shelves[i].Y + height <= bottom; i++)
        {
            bool fits = shelves[i].Height >= height && shelves[i].Height <= height + height / 4 + 4 && Width - shelves[i].X >= width;
            if (fits && (best < 0 || shelves[i].Height < shelves[best].Height)) best = i;
        }
        return best;
    }

    /// <summary>Puts a shelf where neighbours that are high enough together have not been seen for the longest time. -1: all were since.</summary>
    static int NewShelf(int height, int bottom, int unseenSince)
    {
        int first = -1, count = 0, room = 0;
        for (int i = 0; i < shelves.Count && shelves[i].Y + height <= bottom; i++)
        {
            int rows = 0, last = 0;
            for (int k = i; rows < height; k++)
            {
                rows += shelves[k].Height;
                last = Math.Max(last, shown[shelves[k].Y / STEP]);
                if (rows >= height && last < unseenSince) (first, count, room, unseenSince) = (i, k - i + 1, rows, last);
            }
        }
        if (first < 0) return -1;

        int y = shelves[first].Y;
        Array.Fill(gone, Generation++, y / STEP, room / STEP);
        Array.Clear(shown, y / STEP, room / STEP);
        shown[y / STEP] = frame;
        shelves.RemoveRange(first, count);
        if (room > height) shelves.Insert(first, new(y + height, room - height, 0));
        shelves.Insert(first, new(y, height, 0));
        return first;
    }

    /// <summary>One side at a time: at its largest it takes 64 MB here and as much again in the driver, and half of that is mostly enough.</summary>
    static void Grow()
    {
        bool taller = Width > SMALLEST && Height < LARGEST;
        var (width, height) = taller ? (Width, Height * 2) : (Width * 2, Height);
        var larger = new uint[width * height];
        for (int y = 0; y < Height; y++) Texels.AsSpan(y * Width, Width).CopyTo(larger.AsSpan(y * width));
        if (taller) shelves.Add(new(Height, height - Height, 0));
        (Texels, Width, Height) = (larger, width, height);
        Changes.Clear();
        Changes.Add(new(0, 0, Width, Height));
    }
}

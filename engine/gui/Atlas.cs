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
    const int TALL = 1028;  // rows that the largest picture takes; letters would leave no such stretch free of what is on the screen

    readonly record struct Shelf(int Y, int Height, int X);

    // From top to bottom, without a gap.
    static readonly List<Shelf> shelves = [new(0, SMALLEST, 0)];

    // For each shelf, found by its first row: the last generation whose content is gone, and the frame that showed some of it last.
    static readonly int[] gone = new int[LARGEST / STEP], shown = new int[LARGEST / STEP];
    static int frame = 1;
    static bool hasItsSize;
    static int lacking;     // rows that this frame has found no room for

    public static int Width { get; private set; } = SMALLEST;
    public static int Height { get; private set; } = SMALLEST;
    public static uint[] Texels { get; private set; } = new uint[SMALLEST * SMALLEST];

    /// <summary>Grows with every new shelf: spots handed out before may have lost their content.</summary>
    public static int Generation { get; private set; } = 1;

    /// <summary>What has changed since the last upload.</summary>
    public static readonly List<AtlasSpot> Changes = [];

    /// <summary>Something was shown for which there was no room beside the rest: nothing of this frame is in its way yet.</summary>
    public static void BeginFrame()
    {
        frame++;
        if (lacking > 0) NewShelf(lacking);
        lacking = 0;
    }

    /// <summary>Some of what this frame shows is missing; the next one will have it.</summary>
    public static bool Lacks => lacking > 0;

    /// <summary>For a new place, behind a loading picture: to grow in play would take as long as five frames.</summary>
    public static void MakeRoom()
    {
        while (Height < LARGEST || Width < LARGEST && Width * Height < SCREENS * Screen.Width * Screen.Height) Grow();
        hasItsSize = true;
        if (Width == LARGEST && !shelves.Exists(IsTall)) NewShelf(TALL);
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

    /// <summary>Copies a picture in. Its first row is the top one.</summary>
    public static AtlasSpot Add(ReadOnlySpan<uint> picture, int width, int height)
    {
        if (width <= 0 || height <= 0) return default;
        var spot = Reserve(width, height);
        if (spot.Width == 0) return default;
        shown[spot.Y / STEP] = frame;
        // With the gap on every side: something else may have been here.
        int left = Math.Max(spot.X - GAP, 0), top = Math.Max(spot.Y - GAP, 0);
        var all = new AtlasSpot(left, top, spot.X + width + GAP - left, spot.Y + height + GAP - top);
        for (int y = 0; y < all.Height; y++) Texels.AsSpan((top + y) * Width + left, all.Width).Clear();
        for (int y = 0; y < height; y++) picture.Slice(y * width, width).CopyTo(Texels.AsSpan((spot.Y + y) * Width + spot.X));
        Changes.Add(all);
        return spot;
    }

    /// <summary>Until the first place is loaded it becomes as large as what is shown asks for.</summary>
    static bool MayGrow => !hasItsSize && Width < LARGEST;

    static AtlasSpot Reserve(int width, int height)
    {
        int w = width + GAP, h = height + GAP, rows = (h + STEP - 1) / STEP * STEP;
        while (true)
        {
            int at = LowestShelf(w, h, h + h / 4 + 4);
            if (at < 0 && Width >= w) at = NewShelf(rows);
            if (at < 0 && !MayGrow) at = LowestShelf(w, h, LARGEST);
            if (at >= 0)
            {
                var shelf = shelves[at];
                shelves[at] = shelf with { X = shelf.X + w };
                return new(shelf.X, shelf.Y, width, height, Generation);
            }
            if (Width == LARGEST)
            {
                lacking = Math.Max(lacking, rows);
                return default;
            }
            Grow();
        }
    }

    static bool IsTall(Shelf shelf) => shelf.Height >= TALL && shown[shelf.Y / STEP] > 0;

    /// <summary>Of those that are high enough and have room.</summary>
    static int LowestShelf(int width, int height, int highest)
    {
        int best = -1;
        for (int i = 0; i < shelves.Count; i++)
        {
            bool fits = shelves[i].Height >= height && shelves[i].Height <= highest && Width - shelves[i].X >= width && shown[shelves[i].Y / STEP] > 0;
            if (fits && (best < 0 || shelves[i].Height < shelves[best].Height)) best = i;
        }
        return best;
    }

    /// <summary>Puts a shelf where neighbours that are high enough together have not been seen for the longest time. -1: all were just now.</summary>
    static int NewShelf(int height)
    {
        int first = -1, count = 0, room = 0, unseenSince = MayGrow ? 1 : frame;
        for (int i = 0; i < shelves.Count; i++)
        {
            int rows = 0, last = 0;
            for (int k = i; k < shelves.Count && rows < height; k++)
            {
                if (height < TALL && IsTall(shelves[k])) break;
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

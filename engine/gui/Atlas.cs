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
    public const int HEIGHT = 4096;
    const int NARROW = 2048, WIDE = 4096;
    const int PICTURES = 2560;  // rows; among letters no stretch would ever be free that is high enough for a picture
    const int GAP = 2;      // texels between two pictures, or they bleed into each other when scaled
    const int STEP = 4;     // rows: shelves begin at multiples
    const int SCREENS = 4;  // as large as so many: what a match shows at once and shortly after fits in

    readonly record struct Shelf(int Y, int Height, int X);

    // From top to bottom, without a gap.
    static readonly List<Shelf> pictures = [new(0, PICTURES, 0)], letters = [new(PICTURES, HEIGHT - PICTURES, 0)];

    // For each shelf, found by its first row: the last generation whose content is gone, and the frame that showed some of it last.
    static readonly int[] gone = new int[HEIGHT / STEP], shown = new int[HEIGHT / STEP];
    static int frame = 1;

    public static int Width { get; private set; } = NARROW;
    public static uint[] Texels { get; private set; } = new uint[NARROW * HEIGHT];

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

    /// <summary>
    /// Grows, if the screen is large: to 64 MB here and as much again in the driver. For a new place, behind a loading picture: in play
    /// it would take as long as five frames.
    /// </summary>
    public static void MakeRoom()
    {
        if (Width == WIDE || Width * HEIGHT >= SCREENS * Screen.Width * Screen.Height) return;
        var larger = new uint[WIDE * HEIGHT];
        for (int y = 0; y < HEIGHT; y++) Texels.AsSpan(y * Width, Width).CopyTo(larger.AsSpan(y * WIDE));
        (Texels, Width) = (larger, WIDE);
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

    /// <summary>
    /// Room to <see cref="Fill"/>. A letter may have any that this frame has not shown yet. Pictures can do without (zero width),
    /// and leave alone what the last frame showed, or they would take it from each other forever.
    /// </summary>
    public static AtlasSpot Reserve(int width, int height, bool letter)
    {
        if (!letter) return Take(pictures, width, height, frame - 1);
        var spot = Take(letters, width, height, frame);
        if (spot.Width == 0) spot = Take(pictures, width, height, frame);
        // Better a place on a shelf that is far too high than none.
        if (spot.Width == 0) spot = Take(letters, width, height, frame, anyHeight: true);
        if (spot.Width == 0) spot = Take(pictures, width, height, frame, anyHeight: true);
        Lacks |= spot.Width == 0;
        return spot;
    }

    static AtlasSpot Take(List<Shelf> shelves, int width, int height, int unseenSince, bool anyHeight = false)
    {
        int w = width + GAP, h = height + GAP, at = LowestShelf(shelves, w, h, anyHeight ? HEIGHT : h + h / 4 + 4);
        if (at < 0) at = NewShelf(shelves, (h + STEP - 1) / STEP * STEP, unseenSince);
        if (at < 0) return default;
        var shelf = shelves[at];
        shelves[at] = shelf with { X = shelf.X + w };
        shown[shelf.Y / STEP] = frame;
        return new(shelf.X, shelf.Y, width, height, Generation);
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

    /// <summary>Of those that are high enough, but not too high, and have room.</summary>
    static int LowestShelf(List<Shelf> shelves, int width, int height, int highest)
    {
        int best = -1;
        for (int i = 0; i < shelves.Count; i++)
        {
            bool fits = shelves[i].Height >= height && shelves[i].Height <= highest && Width - shelves[i].X >= width;
            if (fits && (best < 0 || shelves[i].Height < shelves[best].Height)) best = i;
        }
        return best;
    }

    /// <summary>Puts a shelf where neighbours that are high enough together have not been seen for the longest time. -1: all were since.</summary>
    static int NewShelf(List<Shelf> shelves, int height, int unseenSince)
    {
        int first = -1, count = 0, room = 0;
        for (int i = 0; i < shelves.Count; i++)
        {
            int rows = 0, last = 0;
            for (int k = i; k < shelves.Count && rows < height; k++)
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
        shelves.RemoveRange(first, count);
        if (room > height) shelves.Insert(first, new(y + height, room - height, 0));
        shelves.Insert(first, new(y, height, 0));
        return first;
    }
}

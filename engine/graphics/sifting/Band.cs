using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Kuvra.Engine;

/// <summary>
/// The second half of the <see cref="Sieve"/>: the depth of a few rows of the picture. In doubt a triangle hides nothing and is
/// seen itself, so whatever the driver would show is kept.
/// </summary>
sealed class Band
{
    public const int ROWS = 16;
    const int LANES = 8;
    const float NEARER = 1.0002f;       // what is less far behind another face may still win in the driver's depth buffer

    /// <summary>A triangle ready to be drawn: three edges and its depth, as planes over the pixels from its first one on.</summary>
    struct Planes
    {
        public Vector4 Start, Across, Up;       // x, y, z: pixels inside of each edge; w: depth
        public int First, Columns, Rows, Candidate;
    }

    float[] depth = [];
    Planes[] hopeful = new Planes[1 << 13];
    int hopefulCount, stride, width, bottom;

    static readonly Vector256<float> STEPS = Vector256.Create(0f, 1f, 2f, 3f, 4f, 5f, 6f, 7f);

    public void MakeRoom(int pictureWidth)
    {
        (width, stride) = (pictureWidth, (pictureWidth + LANES - 1) / LANES * LANES);
        Scratch.Fit(ref depth, stride * ROWS);
    }

    public void Begin(int firstRow)
    {
        (bottom, hopefulCount) = (firstRow, 0);
        Array.Clear(depth, 0, stride * ROWS);
    }

    /// <summary>Draws those of some candidates that reach these rows. What is seen so far is asked again at the <see cref="End"/>.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Draw(Candidate[] candidates, Rows[] rows, int first, int count, bool[] seen)
    {
        for (int i = first; i < first + count; i++)
        {
            int low = rows[i].First - bottom, high = rows[i].Last - bottom;
            if (high < 0 || low >= ROWS) continue;
            ref Planes planes = ref hopeful[hopefulCount];
            Prepare(candidates[i], Math.Max(low, 0), Math.Min(high, ROWS - 1), ref planes);
            planes.Candidate = i;
            if (Fill(planes) && ++hopefulCount == hopeful.Length) End(seen);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void End(bool[] seen)
    {
        foreach (ref readonly Planes planes in hopeful.AsSpan(0, hopefulCount))
            if (Shows(planes)) seen[planes.Candidate] = true;
        hopefulCount = 0;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    void Prepare(in Candidate t, int low, int high, ref Planes planes)
    {
        float least = float.MinNative(t.A.X, float.MinNative(t.B.X, t.C.X)), most = float.MaxNative(t.A.X, float.MaxNative(t.B.X, t.C.X));
        int left = float.ConvertToIntegerNative<int>(float.MaxNative(least + (1f - Projector.DOUBT), 0f)) & -LANES;
        int right = float.ConvertToIntegerNative<int>(float.MinNative(most + Projector.DOUBT, width - 1f));

        // Each edge lies opposite one corner; how far a pixel is inside of it is that corner's weight there.
        Vector4 x = new Vector4(t.B.X, t.C.X, t.A.X, 0f) - new Vector4(left), y = new Vector4(t.B.Y, t.C.Y, t.A.Y, 0f) - new Vector4(bottom + low);
        Vector4 across = y - Vector4.Shuffle(y, 1, 2, 0, 3), up = Vector4.Shuffle(x, 1, 2, 0, 3) - x, start = -(across * x + up * y);
        Vector4 rise = new Vector4(0f, t.B.Z - t.A.Z, t.C.Z - t.A.Z, 0f) / (across.Y * up.Z - across.Z * up.Y);
        Vector4 per = Vector4.One / (Vector4.Abs(across) + Vector4.Abs(up));
        planes.Start = (start * per).WithElement(3, t.A.Z + start.Y * rise.Y + start.Z * rise.Z);
        planes.Across = (across * per).WithElement(3, across.Y * rise.Y + across.Z * rise.Z);
        planes.Up = (up * per).WithElement(3, up.Y * rise.Y + up.Z * rise.Z);
        (planes.First, planes.Columns, planes.Rows) = (low * stride + left, right - left + 1, high - low + 1);
    }

    /// <summary>Writes the depth of a triangle where it is sure to be. False when it is sure not to be seen.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    bool Fill(in Planes p)
    {
        Vector256<float> shown = default, doubt = Vector256.Create(Projector.DOUBT);
        for (int column = 0; column < p.Columns; column += LANES)
        {
            Vector256<float> x = STEPS + Vector256.Create((float)column);
            Vector256<float> a = Row(p.Start.X, p.Across.X, x), b = Row(p.Start.Y, p.Across.Y, x), c = Row(p.Start.Z, p.Across.Z, x), z = Row(p.Start.W, p.Across.W, x);
            ref float cells = ref depth[p.First + column];
            for (int row = 0; row < p.Rows; row++, cells = ref Unsafe.Add(ref cells, stride))
            {
                Vector256<float> inside = Vector256.MinNative(a, Vector256.MinNative(b, c)), before = Vector256.LoadUnsafe(ref cells);
                shown |= Vector256.GreaterThanOrEqual(inside, -doubt) & Vector256.GreaterThanOrEqual(z * NEARER, before);
                Vector256.MaxNative(z & Vector256.GreaterThan(inside, doubt), before).StoreUnsafe(ref cells);
                (a, b, c, z) = (a + Vector256.Create(p.Up.X), b + Vector256.Create(p.Up.Y), c + Vector256.Create(p.Up.Z), z + Vector256.Create(p.Up.W));
            }
        }
        return shown.ExtractMostSignificantBits() != 0;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    bool Shows(in Planes p)
    {
        for (int column = 0; column < p.Columns; column += LANES)
        {
            Vector256<float> x = STEPS + Vector256.Create((float)column), shown = default;
            Vector256<float> a = Row(p.Start.X, p.Across.X, x), b = Row(p.Start.Y, p.Across.Y, x), c = Row(p.Start.Z, p.Across.Z, x), z = Row(p.Start.W, p.Across.W, x);
            ref float cells = ref depth[p.First + column];
            for (int row = 0; row < p.Rows; row++, cells = ref Unsafe.Add(ref cells, stride))
            {
                shown |= Vector256.GreaterThanOrEqual(Vector256.MinNative(a, Vector256.MinNative(b, c)), Vector256.Create(-Projector.DOUBT))
                    & Vector256.GreaterThanOrEqual(z * NEARER, Vector256.LoadUnsafe(ref cells));
                (a, b, c, z) = (a + Vector256.Create(p.Up.X), b + Vector256.Create(p.Up.Y), c + Vector256.Create(p.Up.Z), z + Vector256.Create(p.Up.W));
            }
            if (shown.ExtractMostSignificantBits() != 0) return true;
        }
        return false;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> Row(float start, float across, Vector256<float> x) => x * across + Vector256.Create(start);
}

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
    const int LANES = 8, NARROW = 3 * LANES;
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
    float setBack;

    public void Take(in Lens lens)
    {
        // Rows of a round length would all fall into the same few lines of the cache.
        stride = (lens.Width + LANES - 1) / LANES * LANES + 2 * LANES;
        (width, setBack) = (lens.Width, lens.SetBack);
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
        float deeperAcross = across.Y * rise.Y + across.Z * rise.Z, deeperUp = up.Y * rise.Y + up.Z * rise.Z;
        float back = setBack * float.MaxNative(MathF.Abs(deeperAcross), MathF.Abs(deeperUp));
        planes.Start = (start * per).WithElement(3, t.A.Z + start.Y * rise.Y + start.Z * rise.Z - back);
        planes.Across = (across * per).WithElement(3, deeperAcross);
        planes.Up = (up * per).WithElement(3, deeperUp);
        (planes.First, planes.Columns, planes.Rows) = (low * stride + left, right - left + 1, high - low + 1);
    }

    /// <summary>Writes the depth of a triangle where it is sure to be. False when it is sure not to be seen.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization | MethodImplOptions.NoInlining)]
    bool Fill(in Planes p) => p.Columns > NARROW ? WalkRows(p, writes: true) : WalkColumns(p, writes: true);

    [MethodImpl(MethodImplOptions.AggressiveOptimization | MethodImplOptions.NoInlining)]
    bool Shows(in Planes p) => p.Columns > NARROW ? WalkRows(p, writes: false) : WalkColumns(p, writes: false);

    /// <summary>All of the box around a triangle.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    bool WalkColumns(in Planes p, bool writes)
    {
        Vector256<float> shown = default, x = Vector256<float>.Indices;
        nint step = stride;
        for (int column = 0; column < p.Columns; column += LANES, x += Vector256.Create((float)LANES))
        {
            Vector256<float> a = At(p.Start.X, p.Across.X, x), b = At(p.Start.Y, p.Across.Y, x);
            Vector256<float> c = At(p.Start.Z, p.Across.Z, x), z = At(p.Start.W, p.Across.W, x);
            ref float cells = ref depth[p.First + column];
            for (int row = p.Rows; row > 0; row--, cells = ref Unsafe.Add(ref cells, step))
            {
                shown |= Meet(ref cells, a, b, c, z, writes);
                a += Vector256.Create(p.Up.X);
                b += Vector256.Create(p.Up.Y);
                c += Vector256.Create(p.Up.Z);
                z += Vector256.Create(p.Up.W);
            }
        }
        return shown.ExtractMostSignificantBits() != 0;
    }

    /// <summary>In each row from edge to edge: a kerb that runs across the picture fills next to nothing of its box.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    bool WalkRows(in Planes p, bool writes)
    {
        Vector256<float> shown = default;
        Vector128<float> across = p.Across.AsVector128(), start = p.Start.AsVector128(), per = -Vector128<float>.One / across;
        Vector128<float> opens = Vector128.GreaterThan(across, Vector128<float>.Zero), closes = Vector128.LessThan(across, Vector128<float>.Zero);
        ref float cells = ref depth[p.First];
        for (int row = p.Rows; row > 0; row--, cells = ref Unsafe.Add(ref cells, stride), start += p.Up.AsVector128())
        {
            Vector128<float> crossing = (start + Vector128.Create(2f * Projector.DOUBT)) * per, end = Vector128.Create(p.Columns - 1f);
            Vector128<float> from = Vector128.MinNative(crossing & opens, end);
            Vector128<float> until = Vector128.MinNative(Vector128.ConditionalSelect(closes, crossing, end), end);
            int first = float.ConvertToIntegerNative<int>(float.MaxNative(float.MaxNative(from[0], from[1]), float.MaxNative(from[2], 0f))) & -LANES;
            int last = float.ConvertToIntegerNative<int>(float.MaxNative(float.MinNative(float.MinNative(until[0], until[1]), until[2]), -1f));
            Vector256<float> x = Vector256<float>.Indices + Vector256.Create((float)first);
            for (int column = first; column <= last; column += LANES, x += Vector256.Create((float)LANES))
                shown |= Meet(ref Unsafe.Add(ref cells, column), At(start[0], p.Across.X, x), At(start[1], p.Across.Y, x), At(start[2], p.Across.Z, x),
                    At(start[3], p.Across.W, x), writes);
            if (!writes && shown.ExtractMostSignificantBits() != 0) break;
        }
        return shown.ExtractMostSignificantBits() != 0;
    }

    /// <summary>Eight pixels, with how far they lie inside each edge, and the triangle's depth there. Gives those where it may be seen.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> Meet(ref float cells, Vector256<float> a, Vector256<float> b, Vector256<float> c, Vector256<float> z, bool writes)
    {
        Vector256<float> inside = Vector256.MinNative(a, Vector256.MinNative(b, c)), before = Vector256.LoadUnsafe(ref cells);
        if (writes) Vector256.MaxNative(z & Vector256.GreaterThan(inside, Vector256.Create(Projector.DOUBT)), before).StoreUnsafe(ref cells);
        return Vector256.GreaterThanOrEqual(inside, Vector256.Create(-Projector.DOUBT)) & Vector256.GreaterThanOrEqual(z * NEARER, before);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> At(float start, float across, Vector256<float> x) =>
        Vector256.MultiplyAddEstimate(x, Vector256.Create(across), Vector256.Create(start));
}

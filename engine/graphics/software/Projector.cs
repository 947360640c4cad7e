using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Kuvra.Engine;

/// <summary>A triangle that may own a pixel. Middles of pixels lie at whole x and y; z grows towards the eye and is above 0.</summary>
struct Candidate
{
    public Vector3 A, B, C;             // anticlockwise

    /// <summary>Where it begins among the indices of its mesh.</summary>
    public int Index;
}

/// <summary>The rows of pixels that a candidate reaches. None for one that passes beside the eye: it has no place in the picture, and is drawn.</summary>
readonly record struct Rows(short First, short Last);

/// <summary>The first half of the <see cref="Sieve"/>: finds the triangles of a piece that face the eye and reach the middle of any pixel.</summary>
sealed unsafe class Projector
{
    const int LANES = 8;

    /// <summary>Pixels by which the driver may see an edge elsewhere: it rounds corners to a 256th.</summary>
    public const float DOUBT = 1f / 200f;

    float[] screenX = new float[1 << 14], screenY = new float[1 << 14], screenZ = new float[1 << 14];

    /// <summary>What was found of the last piece.</summary>
    public Candidate[] Found = new Candidate[1 << 13];
    public Rows[] FoundRows = new Rows[1 << 13];

    public void MakeRoom(int vertices, int triangles)
    {
        Scratch.Fit(ref screenX, vertices + LANES);
        Scratch.Fit(ref screenY, vertices + LANES);
        Scratch.Fit(ref screenZ, vertices + LANES);
        Scratch.Fit(ref Found, triangles);
        Scratch.Fit(ref FoundRows, triangles);
    }

    /// <summary>Returns how many it has found.</summary>
    public int Find(in DrawList.Call call, in Instance instance, in Lens lens)
    {
        bool passesEye = Project(call.Shape!, call.Run, instance, lens);
        return Gather(call.Shape!, call.Run, lens, passesEye, lens.IsLight || call.Pipeline.TwoSided ? 0f : call.Mirrored ? 1f : -1f);
    }

    /// <summary>Brings the vertices onto the screen. True when any lies behind the eye; those have a z of 0.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool Project(MeshShape shape, in IndexRun run, in Instance instance, in Lens lens)
    {
        Matrix4x4 m = lens.ToClip;
        Placement world = instance.World;
        Vector4 bend = lens.Bend;
        float drop = bend.Z > 0f ? instance.Bend * bend.W : 0f, halfWidth = lens.Width * 0.5f, halfHeight = lens.Height * 0.5f;
        Vector256<float> farthest = Vector256<float>.One;
        for (int i = 0; i < run.Vertices; i += LANES)
        {
            nuint at = (nuint)(run.FirstVertex + i);
            Vector256<float> ownX = Vector256.LoadUnsafe(ref shape.X[0], at), ownY = Vector256.LoadUnsafe(ref shape.Y[0], at);
            Vector256<float> ownZ = Vector256.LoadUnsafe(ref shape.Z[0], at);
            Vector256<float> x = Through(world.X, ownX, ownY, ownZ), y = Through(world.Y, ownX, ownY, ownZ), z = Through(world.Z, ownX, ownY, ownZ);
            if (drop != 0f)
            {
                Vector256<float> awayX = x - Vector256.Create(bend.X), awayZ = z - Vector256.Create(bend.Y);
                y -= (Vector256<float>.One - Falling((awayX * awayX + awayZ * awayZ) * (bend.Z / bend.W))) * drop;
            }
            Vector256<float> w = Through(new(m.M14, m.M24, m.M34, m.M44), x, y, z), per = Vector256<float>.One / w;
            Vector256<float> nearness = lens.IsLight
                ? Vector256.Create(2f) - Through(new(m.M13, m.M23, m.M33, m.M43), x, y, z)
                : per & Vector256.GreaterThan(w, Vector256.Create(lens.Near));
            (Through(new(m.M11, m.M21, m.M31, m.M41), x, y, z) * per * halfWidth + Vector256.Create(halfWidth - 0.5f)).StoreUnsafe(ref screenX[i]);
            (Through(new(m.M12, m.M22, m.M32, m.M42), x, y, z) * per * halfHeight + Vector256.Create(halfHeight - 0.5f)).StoreUnsafe(ref screenY[i]);
            nearness.StoreUnsafe(ref screenZ[i]);
            farthest = Vector256.MinNative(farthest, nearness);
        }
        return Vector256.EqualsAny(farthest, Vector256<float>.Zero);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> Through(Vector4 row, Vector256<float> x, Vector256<float> y, Vector256<float> z) =>
        x * row.X + y * row.Y + z * row.Z + Vector256.Create(row.W);

    /// <summary>e to the minus t, as exact as a float is.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> Falling(Vector256<float> t)
    {
        const float LN2 = 0.69314718f, FAINTEST = 80f;
        t = Vector256.MinNative(t, Vector256.Create(FAINTEST));
        Vector256<float> halvings = Vector256.Round(t * (1f / LN2)), rest = halvings * LN2 - t, one = Vector256<float>.One;
        Vector256<float> series = one + rest * (1f / 5f) * (one + rest * (1f / 6f));
        series = one + rest * (one + rest * 0.5f * (one + rest * (1f / 3f) * (one + rest * 0.25f * series)));
        return (series.AsInt32() - (Vector256.ConvertToInt32Native(halvings) << 23)).AsSingle();
    }

    /// <param name="front">The sign of the area of a triangle that faces the eye; 0 where both sides count.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    int Gather(MeshShape shape, in IndexRun run, in Lens lens, bool passesEye, float front)
    {
        int count = 0, triangles = run.Count / 3;
        int* tail = stackalloc int[3 * LANES];
        float* lowest = stackalloc float[LANES], highest = stackalloc float[LANES];
        Vector256<float> right = Vector256.Create(lens.Width - 1f), top = Vector256.Create(lens.Height - 1f), zero = Vector256<float>.Zero;
        fixed (int* indices = shape.Indices)
        fixed (float* firstX = screenX, firstY = screenY, firstZ = screenZ)
        {
            float* x = firstX - run.FirstVertex, y = firstY - run.FirstVertex, z = firstZ - run.FirstVertex;
            for (int t = 0; t < triangles; t += LANES)
            {
                int* i = indices + run.First + t * 3;
                int lanes = Math.Min(LANES, triangles - t);
                if (lanes < LANES)
                {
                    for (int k = 0; k < 3 * LANES; k++) tail[k] = i[k < 3 * lanes ? k : 0];
                    i = tail;
                }
                Vector256<float> ax = Corners(x, i), bx = Corners(x, i + 1), cx = Corners(x, i + 2);
                Vector256<float> ay = Corners(y, i), by = Corners(y, i + 1), cy = Corners(y, i + 2);
                Vector256<float> area = (bx - ax) * (cy - ay) - (by - ay) * (cx - ax);
                Vector256<float> low = FirstMiddle(ay, by, cy), high = LastMiddle(ay, by, cy, top);
                uint reaching = (Vector256.LessThanOrEqual(FirstMiddle(ax, bx, cx), LastMiddle(ax, bx, cx, right)) & Vector256.LessThanOrEqual(low, high)
                    & Vector256.GreaterThanOrEqual(area * front, zero) & ~Vector256.Equals(area, zero)).ExtractMostSignificantBits();
                uint clockwise = area.ExtractMostSignificantBits(), beside = 0;
                if (passesEye)
                {
                    uint a = Behind(z, i), b = Behind(z, i + 1), c = Behind(z, i + 2);
                    beside = a | b | c;
                    reaching = (reaching | beside) & ~(a & b & c);
                }
                low.Store(lowest);
                high.Store(highest);
                for (reaching &= (1u << lanes) - 1; reaching != 0; reaching &= reaching - 1)
                {
                    int k = BitOperations.TrailingZeroCount(reaching), turn = (int)(clockwise >> k & 1);
                    int a = i[k * 3], b = i[k * 3 + 1 + turn], c = i[k * 3 + 2 - turn];
                    ref Candidate found = ref Found[count];
                    (found.A.X, found.A.Y, found.A.Z) = (x[a], y[a], z[a]);
                    (found.B.X, found.B.Y, found.B.Z) = (x[b], y[b], z[b]);
                    (found.C.X, found.C.Y, found.C.Z) = (x[c], y[c], z[c]);
                    found.Index = run.First + (t + k) * 3;
                    FoundRows[count++] = (beside >> k & 1) != 0 ? Sieve.NO_ROWS : new(Whole(lowest[k]), Whole(highest[k]));
                }
            }
        }
        return count;
    }

    static short Whole(float x) => (short)float.ConvertToIntegerNative<int>(x);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Behind(float* z, int* i) => Vector256.Equals(Corners(z, i), Vector256<float>.Zero).ExtractMostSignificantBits();

    /// <summary>One value of the same corner of eight triangles.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> Corners(float* of, int* i) => Vector256.Create(of[i[0]], of[i[3]], of[i[6]], of[i[9]], of[i[12]], of[i[15]], of[i[18]], of[i[21]]);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> FirstMiddle(Vector256<float> a, Vector256<float> b, Vector256<float> c) =>
        Vector256.MaxNative(Vector256.Ceiling(Vector256.MinNative(a, Vector256.MinNative(b, c)) - Vector256.Create(DOUBT)), Vector256<float>.Zero);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> LastMiddle(Vector256<float> a, Vector256<float> b, Vector256<float> c, Vector256<float> end) =>
        Vector256.MinNative(Vector256.Floor(Vector256.MaxNative(a, Vector256.MaxNative(b, c)) + Vector256.Create(DOUBT)), end);
}

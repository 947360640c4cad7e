using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Kuvra.Engine;

/// <summary>
/// Which pieces hide behind others. In a street that is more than half of them. The largest faces of the nearest houses
/// and hills are drawn into a small picture on this side, a little too small and too far away, so that nothing is left out
/// that could be seen.
/// </summary>
sealed class Occlusion
{
    const int WIDTH = 160, HEIGHT = 90, MOST = 96;
    const int LANES = 8;                // cells that are worked on at once; the pictures have room for so many more at their end
    const float SMALLEST = 0.06f;       // share of the picture's height below which a thing hides nothing worth the work
    const float BEHIND = 0.3f;          // metres: what stands right behind a wall counts as seen

    /// <summary>1 / depth of the nearest face, 0 where there is none.</summary>
    readonly float[] picture = new float[WIDTH * HEIGHT + LANES], drawn = new float[WIDTH * HEIGHT + LANES];
    readonly float[] farthest = new float[WIDTH + 2];
    readonly (float size, int item)[] chosen = new (float, int)[MOST];
    int count;

    View view;
    float scaleX, scaleY;

    public void Begin(in View from)
    {
        view = from;
        (scaleX, scaleY) = (WIDTH * 0.5f / from.TanX, HEIGHT * 0.5f / from.TanY);
        count = 0;
    }

    /// <summary>Something in view with large faces; what covers most of the picture is kept.</summary>
    public void Offer(int item, float area, float depth)
    {
        float size = MathF.Sqrt(area) * scaleY / (HEIGHT * MathF.Max(depth, 5f));
        if (size < SMALLEST || count == MOST && chosen[MOST - 1].size >= size) return;
        int place = count < MOST ? count++ : MOST - 1;
        while (place > 0 && chosen[place - 1].size < size) { chosen[place] = chosen[place - 1]; place--; }
        chosen[place] = (size, item);
    }

    // ── drawing ─────────────────────────────────────────────────────────────
    public void Draw(DrawList list)
    {
        if (count == 0) return;
        Array.Clear(drawn);
        for (int i = 0; i < count; i++)
        {
            var (faces, world, bends) = list.FacesOf(chosen[i].item);
            for (int k = 0; k < faces.Length; k++) Draw(faces[k], world, bends);
        }
        Shrink();
    }

    void Draw(in EightFaces faces, in Placement world, float bends)
    {
        EightPlaces a = Project(faces.A, world, bends), b = Project(faces.B, world, bends), c = Project(faces.C, world, bends);
        Vector256<float> turn = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X), nearest = Vector256.Max(a.Z, Vector256.Max(b.Z, c.Z));
        // Those that are turned away, too small to matter or too near the eye are left out.
        uint good = (Vector256.LessThan(turn, Vector256.Create(-1f)) & Vector256.GreaterThan(Vector256.Min(a.Z, Vector256.Min(b.Z, c.Z)), Vector256<float>.Zero)
            & Vector256.LessThan(nearest, Vector256.Create(1f / (view.Near + BEHIND)))).ExtractMostSignificantBits();
        for (; good != 0; good &= good - 1)
        {
            int i = BitOperations.TrailingZeroCount(good);
            Fill(new(a.X[i], a.Y[i], a.Z[i]), new(b.X[i], b.Y[i], b.Z[i]), new(c.X[i], c.Y[i], c.Z[i]), turn[i]);
        }
    }

    /// <summary>Places in the small picture and 1 / depth.</summary>
    EightPlaces Project(in EightPlaces local, in Placement world, float bends)
    {
        Vector4 bend = view.Bend;
        EightPlaces way;
        way.X = local.Along(world.X.AsVector3()) + Vector256.Create(world.X.W - view.Eye.X);
        way.Y = local.Along(world.Y.AsVector3()) + Vector256.Create(world.Y.W - view.Eye.Y);
        way.Z = local.Along(world.Z.AsVector3()) + Vector256.Create(world.Z.W - view.Eye.Z);
        if (bend.Z > 0f && bends != 0f)
        {
            Vector256<float> x = way.X + Vector256.Create(view.Eye.X - bend.X), z = way.Z + Vector256.Create(view.Eye.Z - bend.Y);
            way.Y -= (Vector256<float>.One - Vector256.Exp((x * x + z * z) * (-bend.Z / bend.W))) * (bends * bend.W);
        }
        Vector256<float> depth = way.Along(view.Ahead), per = Vector256<float>.One / depth;
        return new()
        {
            X = way.Along(view.Right) * per * scaleX + Vector256.Create(WIDTH * 0.5f), Y = way.Along(view.Up) * per * scaleY + Vector256.Create(HEIGHT * 0.5f),
            Z = Vector256<float>.One / (depth + Vector256.Create(BEHIND)),
        };
    }

    static readonly Vector256<float> STEPS = Vector256.Create(0f, 1f, 2f, 3f, 4f, 5f, 6f, 7f);

    /// <summary>Row by row from the lowest corner to the highest: one side goes all the way, the two others share it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Fill(Vector3 a, Vector3 b, Vector3 c, float turn)
    {
        float dx = ((b.Z - a.Z) * (c.Y - a.Y) - (c.Z - a.Z) * (b.Y - a.Y)) / turn, dy = ((c.Z - a.Z) * (b.X - a.X) - (b.Z - a.Z) * (c.X - a.X)) / turn;
        float farCorner = a.Z - dx * a.X - dy * a.Y - (MathF.Abs(dx) + MathF.Abs(dy)) * 0.5f;     // of each cell
        if (b.Y < a.Y) (a, b) = (b, a);
        if (c.Y < a.Y) (a, c) = (c, a);
        if (c.Y < b.Y) (b, c) = (c, b);
        float whole = (c.X - a.X) / (c.Y - a.Y), lower = (b.X - a.X) / (b.Y - a.Y), upper = (c.X - b.X) / (c.Y - b.Y);
        int y0 = (int)MathF.Max(0f, MathF.Ceiling(a.Y - 0.5f)), y1 = (int)MathF.Min(HEIGHT - 1, MathF.Ceiling(c.Y - 0.5f) - 1f);
        for (int y = y0; y <= y1; y++)
        {
            float row = y + 0.5f, one = a.X + (row - a.Y) * whole, other = row < b.Y ? a.X + (row - a.Y) * lower : b.X + (row - b.Y) * upper;
            int x0 = (int)MathF.Max(0f, MathF.Ceiling(MathF.Min(one, other) - 0.5f)), x1 = (int)MathF.Min(WIDTH - 1, MathF.Floor(MathF.Max(one, other) - 0.5f));
            Vector256<float> depth = STEPS * dx + Vector256.Create(farCorner + dx * (x0 + 0.5f) + dy * row);
            for (int x = x0; x <= x1; x += LANES, depth += Vector256.Create(dx * LANES))
            {
                ref float cells = ref drawn[y * WIDTH + x];
                Vector256<float> before = Vector256.LoadUnsafe(ref cells);
                Vector256<float> inside = Vector256.LessThanOrEqual(STEPS, Vector256.Create((float)(x1 - x)));
                Vector256.ConditionalSelect(inside, Vector256.Max(before, depth), before).StoreUnsafe(ref cells);
            }
        }
    }

    /// <summary>A cell at a rim is only half covered: each takes the farthest of its neighbours.</summary>
    void Shrink()
    {
        for (int y = 0; y < HEIGHT; y++)
        {
            ref float above = ref drawn[Math.Min(y + 1, HEIGHT - 1) * WIDTH], own = ref drawn[y * WIDTH], below = ref drawn[Math.Max(y - 1, 0) * WIDTH];
            for (nuint x = 0; x < WIDTH; x += LANES)
                LeastOf(ref own, ref above, ref below, x).StoreUnsafe(ref farthest[1], x);
            (farthest[0], farthest[WIDTH + 1]) = (farthest[1], farthest[WIDTH]);
            for (nuint x = 0; x < WIDTH; x += LANES)
                LeastOf(ref farthest[0], ref farthest[1], ref farthest[2], x).StoreUnsafe(ref picture[y * WIDTH], x);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> LeastOf(ref float a, ref float b, ref float c, nuint x) =>
        Vector256.Min(Vector256.LoadUnsafe(ref a, x), Vector256.Min(Vector256.LoadUnsafe(ref b, x), Vector256.LoadUnsafe(ref c, x)));

    // ── asking ──────────────────────────────────────────────────────────────
    /// <summary>True when a box lies wholly behind something.</summary>
    public bool Hides(in Sighting s) => count > 0 && Hides(s.At, view.AxisX * s.Sides.X, view.AxisY * s.Sides.Y, view.AxisZ * s.Sides.Z, s.Sides, 6);

    /// <summary>
    /// A large box reaches from near to far, and its nearest corner alone would give it away: so its halves are asked,
    /// and theirs.
    /// </summary>
    bool Hides(Vector3 at, Vector3 x, Vector3 y, Vector3 z, Vector3 sides, int splits)
    {
        if (IsSeen(at)) return false;       // its very middle: most boxes in view need no more
        float first = at.Z - MathF.Abs(x.Z) - MathF.Abs(y.Z) - MathF.Abs(z.Z);
        if (first > view.Near * 2f)
        {
            // The rectangle around its eight corners, as they are seen.
            Vector256<float> per = Vector256<float>.One / (CORNERS.Along(new(x.Z, y.Z, z.Z)) + Vector256.Create(at.Z));
            Vector256<float> across = (CORNERS.Along(new(x.X, y.X, z.X)) + Vector256.Create(at.X)) * per * scaleX;
            Vector256<float> upwards = (CORNERS.Along(new(x.Y, y.Y, z.Y)) + Vector256.Create(at.Y)) * per * scaleY;
            int x0 = (int)MathF.Max(WIDTH * 0.5f + Least(across), 0f), x1 = (int)MathF.Min(WIDTH * 0.5f - Least(-across), WIDTH - 1);
            int y0 = (int)MathF.Max(HEIGHT * 0.5f + Least(upwards), 0f), y1 = (int)MathF.Min(HEIGHT * 0.5f - Least(-upwards), HEIGHT - 1);
            if (x1 < x0 || y1 < y0 || IsBehind(x0, x1, y0, y1, 1f / first)) return true;    // out of the picture counts too
        }
        if (splits == 0) return false;
        int longest = sides.Y >= sides.X && sides.Y >= sides.Z ? 1 : sides.X >= sides.Z ? 0 : 2;
        ref Vector3 way = ref longest == 0 ? ref x : ref longest == 1 ? ref y : ref z;
        way *= 0.5f;
        sides[longest] *= 0.5f;
        return sides[longest] > 0.5f && Hides(at + way, x, y, z, sides, splits - 1) && Hides(at - way, x, y, z, sides, splits - 1);
    }

    /// <summary>Of a box around nothing that reaches one to each side.</summary>
    static readonly EightPlaces CORNERS = new()
    {
        X = Vector256.Create(-1f, 1f, -1f, 1f, -1f, 1f, -1f, 1f),
        Y = Vector256.Create(-1f, -1f, 1f, 1f, -1f, -1f, 1f, 1f),
        Z = Vector256.Create(-1f, -1f, -1f, -1f, 1f, 1f, 1f, 1f),
    };

    static float Least(Vector256<float> of)
    {
        Vector128<float> four = Vector128.Min(of.GetLower(), of.GetUpper()), two = Vector128.Min(four, Vector128.Shuffle(four, Vector128.Create(2, 3, 0, 1)));
        return MathF.Min(two[0], two[1]);
    }

    /// <summary>Whether a single place is in the picture with nothing before it.</summary>
    bool IsSeen(Vector3 at)
    {
        float per = 1f / at.Z, x = at.X * per * scaleX + WIDTH * 0.5f, y = at.Y * per * scaleY + HEIGHT * 0.5f;
        return at.Z > view.Near && x >= 0f && x < WIDTH && y >= 0f && y < HEIGHT && picture[(int)y * WIDTH + (int)x] <= per;
    }

    bool IsBehind(int x0, int x1, int y0, int y1, float behind)
    {
        var limit = Vector256.Create(behind);
        for (int y = y0; y <= y1; y++)
            for (int x = x0; x <= x1; x += LANES)
            {
                Vector256<float> open = Vector256.LessThanOrEqual(Vector256.LoadUnsafe(ref picture[y * WIDTH + x]), limit);
                if ((open & Vector256.LessThanOrEqual(STEPS, Vector256.Create((float)(x1 - x)))) != Vector256<float>.Zero) return false;
            }
        return true;
    }
}

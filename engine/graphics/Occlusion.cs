using System.Runtime.CompilerServices;

namespace Kuvra.Engine;

/// <summary>
/// Which pieces hide behind others. In a street that is more than half of the town. The largest faces of the nearest houses
/// and hills are drawn into a small picture on this side, a little too small and too far away, so that nothing is left out
/// that could be seen.
/// </summary>
sealed class Occlusion
{
    const int WIDTH = 160, HEIGHT = 90, MOST = 96;
    const float SMALLEST = 0.06f;       // share of the picture's height below which a thing hides nothing worth the work
    const float BEHIND = 0.3f;          // metres: what stands right behind a wall counts as seen

    /// <summary>1 / depth of the nearest face, 0 where there is none.</summary>
    readonly float[] picture = new float[WIDTH * HEIGHT], drawn = new float[WIDTH * HEIGHT];
    readonly (float size, int item)[] chosen = new (float, int)[MOST];
    int count;

    Vector3 eye, right, up, ahead;
    Vector4 bend;
    float scaleX, scaleY, near;

    public void Begin(Vector3 eye, Vector3 right, Vector3 up, Vector3 ahead, float tanX, float tanY, float near, Vector4 bend)
    {
        (this.eye, this.right, this.up, this.ahead, this.bend, this.near) = (eye, right, up, ahead, bend, near);
        (scaleX, scaleY) = (WIDTH * 0.5f / tanX, HEIGHT * 0.5f / tanY);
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

    public void Draw(DrawList list)
    {
        if (count == 0) return;
        Array.Clear(drawn);
        for (int i = 0; i < count; i++)
        {
            var (faces, world, bends) = list.FacesOf(chosen[i].item);
            for (int k = 0; k + 2 < faces.Length; k += 3)
                if (Project(faces[k], world, bends, out Vector3 a) && Project(faces[k + 1], world, bends, out Vector3 b) && Project(faces[k + 2], world, bends, out Vector3 c)) Fill(a, b, c);
        }
        Shrink();
    }

    /// <summary>Place in the small picture and 1 / depth. False too near the eye.</summary>
    bool Project(Vector3 local, in Placement world, float bends, out Vector3 seen)
    {
        var p = new Vector4(local, 1f);
        var w = new Vector3(Vector4.Dot(world.X, p), Vector4.Dot(world.Y, p), Vector4.Dot(world.Z, p));
        float x = w.X - bend.X, z = w.Z - bend.Y;
        if (bend.Z > 0f) w.Y -= bends * bend.W * (1f - MathF.Exp(-bend.Z * (x * x + z * z) / bend.W));
        Vector3 way = w - eye;
        float depth = Vector3.Dot(way, ahead), per = 1f / depth;
        seen = new(Vector3.Dot(way, right) * per * scaleX + WIDTH * 0.5f, Vector3.Dot(way, up) * per * scaleY + HEIGHT * 0.5f, 1f / (depth + BEHIND));
        return depth > near;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Fill(Vector3 a, Vector3 b, Vector3 c)
    {
        float turn = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        if (turn > -1f) return;         // turned away, or too small to matter
        int y0 = Math.Max(0, (int)MathF.Ceiling(MathF.Min(a.Y, MathF.Min(b.Y, c.Y)) - 0.5f)), y1 = Math.Min(HEIGHT - 1, (int)MathF.Floor(MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) - 0.5f));
        float dx = ((b.Z - a.Z) * (c.Y - a.Y) - (c.Z - a.Z) * (b.Y - a.Y)) / turn, dy = ((c.Z - a.Z) * (b.X - a.X) - (b.Z - a.Z) * (c.X - a.X)) / turn;
        float far = (MathF.Abs(dx) + MathF.Abs(dy)) * 0.5f;     // the far corner of each cell
        for (int y = y0; y <= y1; y++)
        {
            float row = y + 0.5f, from = float.MaxValue, until = float.MinValue;
            Cross(a, b);
            Cross(b, c);
            Cross(c, a);
            int x0 = Math.Max(0, (int)MathF.Ceiling(from - 0.5f)), x1 = Math.Min(WIDTH - 1, (int)MathF.Floor(until - 0.5f));
            if (x1 < x0) continue;
            float z = a.Z + dx * (x0 + 0.5f - a.X) + dy * (row - a.Y) - far;
            for (int i = y * WIDTH + x0; i <= y * WIDTH + x1; i++, z += dx)
                if (z > drawn[i]) drawn[i] = z;

            void Cross(Vector3 p, Vector3 q)
            {
                if (p.Y <= row == q.Y <= row) return;
                float x = p.X + (row - p.Y) / (q.Y - p.Y) * (q.X - p.X);
                from = MathF.Min(from, x);
                until = MathF.Max(until, x);
            }
        }
    }

    /// <summary>A cell at a rim is only half covered: each takes the farthest of its neighbours.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Shrink()
    {
        Array.Clear(picture);
        for (int y = 0; y < HEIGHT; y++)
        {
            int above = Math.Min(y + 1, HEIGHT - 1) * WIDTH, own = y * WIDTH, below = Math.Max(y - 1, 0) * WIDTH;
            float before = Column(0), here = before;
            for (int x = 0; x < WIDTH; x++)
            {
                float after = x + 1 < WIDTH ? Column(x + 1) : here;
                picture[own + x] = MathF.Min(here, MathF.Min(before, after));
                (before, here) = (here, after);
            }
            float Column(int x) => MathF.Min(drawn[own + x], MathF.Min(drawn[above + x], drawn[below + x]));
        }
    }

    /// <summary>True when a box lies wholly behind something. Its middle is given as seen from the eye, half its sides along the world.</summary>
    public bool Hides(Vector3 at, Vector3 sides)
    {
        if (count == 0) return false;
        Vector3 x = new Vector3(right.X, up.X, ahead.X) * sides.X, y = new Vector3(right.Y, up.Y, ahead.Y) * sides.Y, z = new Vector3(right.Z, up.Z, ahead.Z) * sides.Z;
        return Hides(at, x, y, z, sides, 6);
    }

    /// <summary>
    /// A large box reaches from near to far, and its nearest corner alone would give it away: so its halves are asked,
    /// and theirs.
    /// </summary>
    bool Hides(Vector3 at, Vector3 x, Vector3 y, Vector3 z, Vector3 sides, int splits)
    {
        float first = at.Z - MathF.Abs(x.Z) - MathF.Abs(y.Z) - MathF.Abs(z.Z);
        if (first > near * 2f)
        {
            // The rectangle around its eight corners, as they are seen.
            Vector2 low = new(float.MaxValue), high = new(float.MinValue);
            for (int i = 0; i < 8; i++)
            {
                Vector3 p = at + ((i & 1) == 0 ? x : -x) + ((i & 2) == 0 ? y : -y) + ((i & 4) == 0 ? z : -z);
                Vector2 q = new Vector2(p.X, p.Y) / p.Z;
                low = Vector2.Min(low, q);
                high = Vector2.Max(high, q);
            }
            int x0 = (int)MathF.Max(low.X * scaleX + WIDTH * 0.5f, 0f), x1 = (int)MathF.Min(high.X * scaleX + WIDTH * 0.5f, WIDTH - 1);
            int y0 = (int)MathF.Max(low.Y * scaleY + HEIGHT * 0.5f, 0f), y1 = (int)MathF.Min(high.Y * scaleY + HEIGHT * 0.5f, HEIGHT - 1);
            if (x1 < x0 || y1 < y0 || IsBehind(x0, x1, y0, y1, 1f / first)) return true;    // out of the picture counts too
        }
        if (splits == 0) return false;
        if (sides.Y >= sides.X && sides.Y >= sides.Z) { y *= 0.5f; sides.Y *= 0.5f; return sides.Y > 0.5f && Hides(at + y, x, y, z, sides, splits - 1) && Hides(at - y, x, y, z, sides, splits - 1); }
        if (sides.X >= sides.Z) { x *= 0.5f; sides.X *= 0.5f; return sides.X > 0.5f && Hides(at + x, x, y, z, sides, splits - 1) && Hides(at - x, x, y, z, sides, splits - 1); }
        z *= 0.5f;
        sides.Z *= 0.5f;
        return sides.Z > 0.5f && Hides(at + z, x, y, z, sides, splits - 1) && Hides(at - z, x, y, z, sides, splits - 1);
    }

    bool IsBehind(int x0, int x1, int y0, int y1, float behind)
    {
        for (int j = y0; j <= y1; j++)
            for (int i = x0; i <= x1; i++)
                if (picture[j * WIDTH + i] <= behind) return false;
        return true;
    }
}

using System.Runtime.CompilerServices;

namespace Kuvra.Engine;

/// <summary>
/// Makes round things coarser: the two ends of a short edge become one point, as long as that point stays within a pixel of all
/// the faces that it stands for. Each fold keeps the volume, so a leg or a cable gets fewer sides and does not waste away.
/// </summary>
sealed class EdgeFolder
{
    const float LONGEST = 6f;           // pixels; larger faces are worth drawing, and the ground needs its corners to bend
    const int FEWEST = 8;               // triangles: a bar of three sides, a ball of six points
    const float STEEPEST_TURN = 0.3f;   // cosine of the angle by which a face may turn
    const float SAME_COLOR = 0.15f;     // share by which neighbours may differ without a border between them

    /// <summary>Shares of the pixel that the rounds of a level allow: the folds that show least come first.</summary>
    static readonly float[] ROUNDS = [0.5f, 1f, 1f];

    /// <summary>The sum of the squared distances from some planes.</summary>
    struct Planes
    {
        Vector3 squares, products, linear;
        float constant;

        /// <summary>A plane through the origin.</summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public void Add(Vector3 normal)
        {
            squares += normal * normal;
            products += normal * Next(normal);
        }

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public void Add(in Planes other)
        {
            squares += other.squares;
            products += other.products;
            linear += other.linear;
            constant += other.constant;
        }

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public readonly float At(Vector3 p) => Vector3.Dot(p, squares * p + 2f * (products * Next(p) + linear)) + constant;

        /// <summary>The same planes as seen from another origin. Each point is its own origin: far from it a float is too coarse.</summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public readonly Planes From(Vector3 p) =>
            this with { linear = linear + squares * p + products * Next(p) + Next(Next(products * p)), constant = At(p) };

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        static Vector3 Next(Vector3 v) => Vector3.Shuffle(v, 1, 2, 0);
    }

    /// <summary>Where corners meet. Points have the numbers of the first places of <see cref="Corners"/>.</summary>
    struct Point
    {
        public Vector3 Place;
        public Planes Planes;
        public int FirstCorner;         // of a list through nextCorner
        public int Spot;                // its place in Corners; -1 when it has moved since
        public int Round, Mark;         // when it was last folded, and last seen as a neighbour
        public uint Rim;                // not 0 where the surface ends: another part goes on there, and a crack would open
        public bool Border;             // between colours or pictures
    }

    Corners corners = null!;
    Mesh mesh = null!;
    bool textured;
    bool[] gone = [], changed = [];
    Point[] points = [];
    int[] pointOf = [], nextCorner = [];
    int round, mark;

    /// <param name="folded">Is told which triangles have gone.</param>
    public void Begin(Corners from, Mesh of, bool hasPictures, bool[] folded)
    {
        (corners, mesh, textured, gone) = (from, of, hasPictures, folded);
        Scratch.Fit(ref points, from.SpotCount);
        Scratch.Fit(ref pointOf, from.Count);
        Scratch.Fit(ref nextCorner, from.Count);
        Scratch.Fit(ref changed, from.Count / 3);
        Array.Clear(changed, 0, from.Count / 3);
        round = mark = 0;
    }

    /// <summary>Gets a piece ready to be folded.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Add(ReadOnlySpan<int> piece)
    {
        foreach (int t in piece)
            for (int corner = t * 3; corner < t * 3 + 3; corner++)
            {
                int spot = pointOf[corner] = corners.Spot[corner];
                points[spot] = new Point { Place = corners.Places[spot], Spot = spot, FirstCorner = -1 };
            }
        foreach (int t in piece)
        {
            Vector3 normal = Facing(t * 3, points[pointOf[t * 3]].Place).Unit();
            for (int corner = t * 3; corner < t * 3 + 3; corner++)
            {
                ref Point point = ref points[pointOf[corner]];
                point.Planes.Add(normal);
                // In a closed fan every neighbour comes once before the point and once after it.
                point.Rim += Scramble(pointOf[After(corner)]) - Scramble(pointOf[Before(corner)]);
                if (!point.Border && point.FirstCorner >= 0 && !LookAlike(corner, point.FirstCorner)) Pin(ref point);
                nextCorner[corner] = point.FirstCorner;
                point.FirstCorner = corner;
            }
        }
    }

    /// <summary>A border may not slide along the surface either.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static void Pin(ref Point point)
    {
        point.Border = true;
        point.Planes.Add(Vector3.UnitX);
        point.Planes.Add(Vector3.UnitY);
        point.Planes.Add(Vector3.UnitZ);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    bool LookAlike(int corner, int other)
    {
        int a = corners.Vertex[corner], b = corners.Vertex[other], last = Math.Max(a, b);
        if (last < mesh.Uv2.Length && mesh.Uv2[a].X != mesh.Uv2[b].X) return false;
        if (textured && last < mesh.Uv.Length && mesh.Uv[a] != mesh.Uv[b]) return false;
        if (last >= mesh.Colors.Length) return true;
        Vector3 one = ColorOf(a), two = ColorOf(b);
        return Vector3.DistanceSquared(one, two) <= SAME_COLOR * SAME_COLOR * one.LengthSquared();
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    Vector3 ColorOf(int vertex) => new(mesh.Colors[vertex].R, mesh.Colors[vertex].G, mesh.Colors[vertex].B);

    static uint Scramble(int point) => (uint)((ulong)(point + 1) * (ulong)(point + 7) * 0x9E3779B97F4A7C15ul >> 32);
    static int After(int corner) => (uint)corner % 3 == 2 ? corner - 2 : corner + 1;
    static int Before(int corner) => (uint)corner % 3 == 0 ? corner + 2 : corner - 1;

    /// <summary>Normal times twice the area of a triangle, were this corner of it at a place.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    Vector3 Facing(int corner, Vector3 at) => Vector3.Cross(points[pointOf[After(corner)]].Place - at, points[pointOf[Before(corner)]].Place - at);

    /// <summary>Folds what a piece has too much of for this size of pixel.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Fold(ReadOnlySpan<int> piece, float pixel)
    {
        int left = piece.Length;
        foreach (float share in ROUNDS)
        {
            int before = left;
            round++;
            foreach (int t in piece)
                for (int corner = t * 3; corner < t * 3 + 3 && !gone[t]; corner++)
                {
                    if (left - 2 < FEWEST) return;
                    int a = pointOf[corner], b = pointOf[After(corner)];
                    if (a < b && MayFold(points[a], points[b], pixel) && TryFold(a, b, share * share * pixel * pixel)) left -= 2;
                }
            if (left == before && share == 1f) return;
        }
    }

    /// <summary>A point is folded once in a round, or one would eat its way through all its neighbours.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    bool MayFold(in Point a, in Point b, float pixel) =>
        (a.Rim | b.Rim) == 0 && a.Round != round && b.Round != round && Vector3.DistanceSquared(a.Place, b.Place) < LONGEST * LONGEST * pixel * pixel;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool TryFold(int a, int b, float allowed)
    {
        ref Point one = ref points[a], two = ref points[b];
        Vector3 edge = two.Place - one.Place;
        Planes both = two.Planes.From(-edge);
        both.Add(one.Planes);

        // Along the edge the error is a parabola: three values tell where it is lowest.
        float start = both.At(default), middle = both.At(edge * 0.5f), end = both.At(edge), curve = 2f * (start + end) - 4f * middle;
        float along = curve > 1e-3f * allowed ? Calc.Clamp01(0.5f - (end - start) / (2f * curve)) : 0.5f;
        Vector3 way = edge * along;
        if (both.At(way) > allowed || !StaysOneSurface(a, b)) return false;

        way += Swelling(a, b, one.Place + way);
        Vector3 place = one.Place + way;
        if (!(both.At(way) <= allowed) || Overturns(a, b, place) || Overturns(b, a, place)) return false;

        one.Planes = both.From(way);
        (one.Place, one.Spot, one.Round) = (place, -1, round);
        one.Border |= two.Border;
        Join(a, b);
        return true;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    bool Touches(int corner, int point) => pointOf[After(corner)] == point || pointOf[Before(corner)] == point;

    /// <summary>The ends must have no common neighbour but the two beside their edge; else a bar would be pinched flat.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool StaysOneSurface(int a, int b)
    {
        mark++;
        int common = 0, beside = 0;
        for (int corner = points[a].FirstCorner; corner >= 0; corner = nextCorner[corner])
            if (!gone[corner / 3]) points[pointOf[After(corner)]].Mark = mark;
        for (int corner = points[b].FirstCorner; corner >= 0; corner = nextCorner[corner])
        {
            if (gone[corner / 3]) continue;
            if (points[pointOf[After(corner)]].Mark == mark) common++;
            if (Touches(corner, a)) beside++;
        }
        return common == 2 && beside == 2;
    }

    /// <summary>How far the new point has to move out to give back the volume that the fold takes.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    Vector3 Swelling(int a, int b, Vector3 place)
    {
        Vector3 outwards = default;
        float lost = 0f;
        foreach (int end in (ReadOnlySpan<int>)[a, b])
            for (int corner = points[end].FirstCorner; corner >= 0; corner = nextCorner[corner])
            {
                if (gone[corner / 3] || end == b && Touches(corner, a)) continue;
                Vector3 facing = Facing(corner, points[end].Place);
                outwards += facing;
                lost += Vector3.Dot(facing, points[end].Place - place);
            }
        return outwards * (lost / outwards.LengthSquared());
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool Overturns(int end, int other, Vector3 place)
    {
        for (int corner = points[end].FirstCorner; corner >= 0; corner = nextCorner[corner])
        {
            if (gone[corner / 3] || Touches(corner, other)) continue;
            Vector3 before = Facing(corner, points[end].Place), after = Facing(corner, place);
            if (Vector3.Dot(before, after) <= STEEPEST_TURN * MathF.Sqrt(before.LengthSquared() * after.LengthSquared())) return true;
        }
        return false;
    }

    /// <summary>The corners at both ends go to the first; the two triangles between them are gone.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Join(int a, int b)
    {
        int first = -1;
        foreach (int end in (ReadOnlySpan<int>)[a, b])
            for (int corner = points[end].FirstCorner, next; corner >= 0; corner = next)
            {
                next = nextCorner[corner];
                if (gone[corner / 3] |= end == a && Touches(corner, b)) continue;
                changed[corner / 3] = true;
                pointOf[corner] = a;
                nextCorner[corner] = first;
                first = corner;
            }
        points[a].FirstCorner = first;
    }

    /// <summary>Writes the places of a triangle into <see cref="Corners"/>, if a fold has moved it since the last time.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public bool Settle(int triangle)
    {
        if (!changed[triangle]) return false;
        changed[triangle] = false;
        for (int corner = triangle * 3; corner < triangle * 3 + 3; corner++)
        {
            ref Point point = ref points[pointOf[corner]];
            if (point.Spot < 0) point.Spot = corners.AddPlace(point.Place);
            corners.Spot[corner] = point.Spot;
        }
        return true;
    }
}

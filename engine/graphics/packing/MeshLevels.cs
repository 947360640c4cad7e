using System.Runtime.CompilerServices;

namespace Kuvra.Engine;

/// <summary>
/// Simpler versions of a mesh for when it is small on the screen. A level is made for a size of pixel in metres: what is
/// smaller than that is left out, what is round is drawn together.
/// </summary>
sealed class MeshLevels
{
    // Windows make a house; they stay when larger but duller pieces go.
    const float PANE_WEIGHT = 6f;

    struct Piece { public int First, Count; public float Surface; public Vector3 Min, Max; public bool Tiled; }

    /// <summary>What a level consists of: corners of the mesh, and the place of each.</summary>
    public readonly List<int> Kept = [], KeptSpots = [];

    Corners corners = null!;
    Vector3 center;
    float size;

    // Triangles by connected piece, the largest surface first.
    Piece[] pieces = new Piece[64];
    int pieceCount;
    int[] up = [], pieceOf = [], member = [], byPiece = [], next = [];
    readonly Dictionary<int, int> cells = [];
    readonly List<(Vector3 sum, int count, int spot)> sums = [];
    readonly HashSet<long> edges = [];
    readonly HashSet<int> rim = [];
    static readonly Comparison<Piece> LARGEST_FIRST = (a, b) => b.Surface.CompareTo(a.Surface);

    static void Grow(ref int[] array, int count) { if (array.Length < count) array = new int[Math.Max(count, array.Length * 2)]; }

    int Root(int i)
    {
        while (up[i] != i) i = up[i] = up[up[i]];
        return i;
    }

    /// <summary>Finds the pieces that hang together over common corners.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Take(Corners from, Mesh mesh, bool textured)
    {
        corners = from;
        center = (from.Min + from.Max) * 0.5f;
        size = (from.Max - from.Min).Length();
        int count = from.Count / 3;
        Grow(ref up, from.SpotCount);
        Grow(ref pieceOf, from.SpotCount);
        Grow(ref member, count);
        Grow(ref byPiece, count);
        for (int i = 0; i < from.SpotCount; i++) (up[i], pieceOf[i]) = (i, -1);
        for (int t = 0; t < count * 3; t += 3)
        {
            int a = Root(from.Spot[t]);
            up[Root(from.Spot[t + 1])] = a;
            up[Root(from.Spot[t + 2])] = a;
        }

        pieceCount = 0;
        for (int t = 0; t < count; t++)
        {
            int root = Root(from.Spot[t * 3]);
            if (pieceOf[root] < 0)
            {
                if (pieceCount == pieces.Length) Array.Resize(ref pieces, pieceCount * 2);
                pieces[pieceCount] = new Piece { Min = new(float.MaxValue), Max = new(float.MinValue) };
                pieceOf[root] = pieceCount++;
            }
            ref Piece piece = ref pieces[member[t] = pieceOf[root]];
            Vector3 a = Place(t * 3), b = Place(t * 3 + 1), c = Place(t * 3 + 2);
            int first = from.Vertex[t * 3];
            bool pane = first < mesh.Uv2.Length && mesh.Uv2[first].X is 5f or 6f or 9f;
            piece.Count++;
            piece.Surface += Vector3.Cross(b - a, c - a).Length() * (pane ? PANE_WEIGHT : 1f);
            piece.Min = Vector3.Min(piece.Min, Vector3.Min(a, Vector3.Min(b, c)));
            piece.Max = Vector3.Max(piece.Max, Vector3.Max(a, Vector3.Max(b, c)));
        }
        Grow(ref next, pieceCount);
        for (int p = 0, at = 0; p < pieceCount; at += pieces[p++].Count) pieces[p].First = next[p] = at;
        for (int t = 0; t < count; t++) byPiece[next[member[t]]++] = t * 3;
        for (int p = 0; p < pieceCount; p++) pieces[p].Tiled = textured && pieces[p].Count > 16 && LooksTiled(pieces[p]);
        pieces.AsSpan(0, pieceCount).Sort(LARGEST_FIRST);
    }

    /// <summary>Boxes whose faces are cut into cells, so that each cell shows a picture: many triangles in a few planes.</summary>
    bool LooksTiled(in Piece piece)
    {
        Span<Vector3> normals = stackalloc Vector3[6];
        int known = 0;
        for (int i = piece.First; i < piece.First + piece.Count; i++)
        {
            Vector3 n = Cross(byPiece[i]);
            float length = n.Length();
            if (length < 1e-9f) continue;
            n /= length;
            int k = 0;
            while (k < known && Vector3.Dot(normals[k], n) < 0.999f) k++;
            if (k < known) continue;
            if (known == 6) return false;
            normals[known++] = n;
        }
        return true;
    }

    Vector3 Place(int corner) => corners.Places[corners.Spot[corner]];
    Vector3 Cross(int t) => Vector3.Cross(Place(t + 1) - Place(t), Place(t + 2) - Place(t));

    void Keep(int t)
    {
        for (int k = 0; k < 3; k++)
        {
            Kept.Add(corners.Vertex[t + k]);
            KeptSpots.Add(corners.Spot[t + k]);
        }
    }

    /// <summary>Makes a level and leaves it in <see cref="Kept"/>.</summary>
    /// <param name="pixel">Metres per pixel.</param>
    /// <param name="budget">About so many triangles are enough.</param>
    /// <param name="across">Round pieces keep so many corners along their longest side.</param>
    /// <param name="small">Boards and boxes lose the faces that are smaller than this share of their largest.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Make(float pixel, int budget, float across, float small)
    {
        Kept.Clear();
        KeptSpots.Clear();
        for (int p = 0, spent = 0, before = 0; p < pieceCount && spent < budget; p++, before = Kept.Count)
        {
            ref readonly Piece piece = ref pieces[p];
            Vector3 s = piece.Max - piece.Min;
            float longest = MathF.Max(s.X, MathF.Max(s.Y, s.Z)), shortest = MathF.Min(s.X, MathF.Min(s.Y, s.Z));
            float middle = s.X + s.Y + s.Z - longest - shortest;
            if (middle < 1.5f * pixel) continue;
            // Flat ground is as coarse as the bend allows already.
            if (shortest < 1e-3f * longest)
                for (int i = piece.First; i < piece.First + piece.Count; i++) Keep(byPiece[i]);
            else if (piece.Count <= 16 || piece.Tiled) AddBoard(piece, pixel, small, shortest < 2f * pixel);
            else AddRound(piece, Vector3.Min(new(MathF.Max(5f * pixel, longest / across)), s * 0.51f));
            // A wall of pictures is one box like any other, or it would leave nothing for the roof.
            spent += piece.Tiled ? 12 : (Kept.Count - before) / 3;
        }
    }

    /// <summary>Boxes and boards: without their slivers, their underside, and the back of thin ones.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void AddBoard(in Piece piece, float pixel, float small, bool thin)
    {
        float largest = 0f;
        for (int i = piece.First; i < piece.First + piece.Count; i++) largest = MathF.Max(largest, Cross(byPiece[i]).Length());
        Vector3 outwards = (piece.Min + piece.Max) * 0.5f - center;
        for (int i = piece.First; i < piece.First + piece.Count; i++)
        {
            int t = byPiece[i];
            Vector3 a = Place(t), b = Place(t + 1), c = Place(t + 2), cross = Cross(t);
            float twice = cross.Length();
            if (twice < 1e-9f || twice < small * largest) continue;
            float side = MathF.Max((b - a).Length(), MathF.Max((c - b).Length(), (a - c).Length()));
            if (twice / side < pixel) continue;
            Vector3 n = cross / twice;
            if (n.Y < -0.7f) continue;
            // Only a board that clearly sits on the outside of something has a back that nobody sees.
            if (thin && Vector3.Dot(n, outwards) < -0.2f * size) continue;
            Keep(t);
        }
    }

    /// <summary>
    /// Corners in one cell of a grid become one, at the middle of their places. Cells are narrow where the piece is: a leg
    /// in one cell across would be a line, and gone. The open rim of a lawn or a hillside stays where it is: there another
    /// part of the ground goes on, with levels of its own, and one would see through the crack.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void AddRound(in Piece piece, Vector3 cell)
    {
        FindRim(piece);
        cells.Clear();
        sums.Clear();
        cell = Vector3.Max(cell, new(1e-6f));
        Vector3 min = piece.Min;
        for (int i = piece.First; i < piece.First + piece.Count; i++)
            for (int k = 0; k < 3; k++)
            {
                int spot = corners.Spot[byPiece[i] + k];
                if (rim.Contains(spot)) continue;
                int key = CellOf(spot, min, cell);
                if (!cells.TryGetValue(key, out int at))
                {
                    cells[key] = at = sums.Count;
                    sums.Add((Vector3.Zero, 0, 0));
                }
                var (sum, count, _) = sums[at];
                sums[at] = (sum + corners.Places[spot], count + 1, 0);
            }
        for (int i = 0; i < sums.Count; i++) sums[i] = sums[i] with { spot = corners.AddPlace(sums[i].sum / sums[i].count) };

        for (int i = piece.First; i < piece.First + piece.Count; i++)
        {
            int t = byPiece[i], a = Drawn(corners.Spot[t], min, cell), b = Drawn(corners.Spot[t + 1], min, cell), c = Drawn(corners.Spot[t + 2], min, cell);
            if (a == b || b == c || c == a) continue;
            for (int k = 0; k < 3; k++) Kept.Add(corners.Vertex[t + k]);
            KeptSpots.Add(a);
            KeptSpots.Add(b);
            KeptSpots.Add(c);
        }
    }

    int CellOf(int spot, Vector3 min, Vector3 cell)
    {
        Vector3 c = (corners.Places[spot] - min) / cell;
        return (int)c.X | (int)c.Y << 10 | (int)c.Z << 20;
    }

    /// <summary>Where a corner stands after its cell was drawn together.</summary>
    int Drawn(int spot, Vector3 min, Vector3 cell) => rim.Contains(spot) ? spot : sums[cells[CellOf(spot, min, cell)]].spot;

    /// <summary>Places on edges that have a triangle on one side only.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void FindRim(in Piece piece)
    {
        edges.Clear();
        rim.Clear();
        for (int i = piece.First; i < piece.First + piece.Count; i++)
            for (int k = 0, t = byPiece[i]; k < 3; k++)
            {
                long a = corners.Spot[t + k], b = corners.Spot[t + (k + 1) % 3];
                if (!edges.Remove(b << 32 | a)) edges.Add(a << 32 | b);   // its neighbour runs the other way
            }
        foreach (long edge in edges)
        {
            rim.Add((int)(edge >> 32));
            rim.Add((int)edge);
        }
    }
}

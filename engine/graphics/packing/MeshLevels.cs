using System.Runtime.CompilerServices;

namespace Kuvra.Engine;

/// <summary>
/// Simpler versions of a mesh, each made of the one before. A level is made for a size of pixel and differs from the full mesh
/// by that much at most; how many triangles are left is whatever comes of it. Nothing goes for being thin or for the way that it
/// faces: a lattice is all thin bars, and whatever is thrown into the air is seen from below.
/// </summary>
sealed class MeshLevels
{
    const int BOX = 12;                 // triangles; a piece of no more has nothing round about it
    const float SLIVER = 0.5f;          // pixels: the edge of a board, or the end of a bar, that is narrower is left out
    const float MINOR = 0.2f;           // but only beside a face that is so many times larger
    const float SPECK = 0.7f;           // pixels across: a smaller piece is left out
    const float SPECKS = 0.05f;         // unless together they are more than this share of the surface, like the fruit in a crate

    /// <summary>Triangles that hang together over common corners.</summary>
    struct Piece
    {
        public int First, Count;
        public float Surface, LargestFace;
        public Vector3 Min, Max;
        public bool IsRound;
    }

    readonly EdgeFolder folder = new();
    Corners corners = null!;
    Piece[] pieces = new Piece[64];
    int pieceCount;
    float surface;
    int[] up = [], pieceOf = [], member = [], byPiece = [];

    /// <summary>For each triangle of a box, the size of pixel from which it is left out.</summary>
    float[] goesAt = [];
    bool[] gone = [];

    /// <summary>How many triangles the level in work has.</summary>
    public int Count { get; private set; }

    /// <summary>Starts with the full mesh.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Take(Corners from, Mesh mesh, bool textured)
    {
        corners = from;
        int count = from.Count / 3;
        Scratch.Fit(ref gone, count);
        Scratch.Fit(ref goesAt, count);
        Array.Clear(gone, 0, count);
        FindPieces(count);
        folder.Begin(from, mesh, textured, gone);
        surface = 0f;
        foreach (ref Piece piece in pieces.AsSpan(0, pieceCount))
        {
            Measure(ref piece);
            surface += piece.Surface;
            piece.IsRound = piece.Count > BOX;
            if (piece.IsRound) folder.Add(TrianglesOf(piece));
            else RateSlivers(piece);
        }
        Count = count;
    }

    /// <summary>Goes on to the level for a larger pixel, in the units of the mesh.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Coarsen(float pixel)
    {
        float specks = 0f;
        foreach (ref readonly Piece piece in pieces.AsSpan(0, pieceCount))
            if (IsSpeck(piece, pixel)) specks += piece.Surface;

        Count = 0;
        foreach (ref Piece piece in pieces.AsSpan(0, pieceCount))
        {
            Span<int> triangles = TrianglesOf(piece);
            if (specks < SPECKS * surface && IsSpeck(piece, pixel))
                foreach (int t in triangles) gone[t] = true;
            else if (piece.IsRound) folder.Fold(triangles, pixel);
            else
                foreach (int t in triangles) gone[t] |= goesAt[t] <= pixel;

            piece.Count = 0;
            foreach (int t in triangles)
                if (!gone[t]) triangles[piece.Count++] = t;
            Count += piece.Count;
        }
    }

    /// <summary>Whether a triangle of the full mesh is in the level in work.</summary>
    public bool Has(int triangle) => !gone[triangle];

    /// <summary>Gives a triangle its new corners in <see cref="Corners"/>. False when they are as they were at the last call.</summary>
    public bool Settle(int triangle) => folder.Settle(triangle);

    static bool IsSpeck(in Piece piece, float pixel) => Vector3.DistanceSquared(piece.Min, piece.Max) < SPECK * SPECK * pixel * pixel;
    Span<int> TrianglesOf(in Piece piece) => byPiece.AsSpan(piece.First, piece.Count);
    Vector3 Place(int corner) => corners.Places[corners.Spot[corner]];

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    int Root(int i)
    {
        while (up[i] != i) i = up[i] = up[up[i]];
        return i;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void FindPieces(int count)
    {
        int[] spot = corners.Spot;
        Scratch.Fit(ref up, corners.SpotCount);
        Scratch.Fit(ref pieceOf, corners.SpotCount);
        Scratch.Fit(ref member, count);
        Scratch.Fit(ref byPiece, count);
        for (int i = 0; i < corners.SpotCount; i++) (up[i], pieceOf[i]) = (i, -1);
        for (int t = 0; t < count; t++)
        {
            int a = spot[t * 3], b = spot[t * 3 + 1], c = spot[t * 3 + 2], root = Root(a);
            gone[t] = a == b || b == c || c == a;   // the tip of a cone
            up[Root(b)] = root;
            up[Root(c)] = root;
        }

        pieceCount = 0;
        for (int t = 0; t < count; t++)
        {
            if (gone[t]) continue;
            int root = Root(spot[t * 3]);
            if (pieceOf[root] < 0)
            {
                if (pieceCount == pieces.Length) Array.Resize(ref pieces, pieceCount * 2);
                pieces[pieceCount] = default;
                pieceOf[root] = pieceCount++;
            }
            pieces[member[t] = pieceOf[root]].Count++;
        }
        int first = 0;
        foreach (ref Piece piece in pieces.AsSpan(0, pieceCount))
        {
            piece.First = first;
            first += piece.Count;
            piece.Count = 0;
        }
        for (int t = 0; t < count; t++)
            if (!gone[t]) byPiece[pieces[member[t]].First + pieces[member[t]].Count++] = t;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Measure(ref Piece piece)
    {
        (piece.Min, piece.Max) = (new(float.MaxValue), new(float.MinValue));
        foreach (int t in TrianglesOf(piece))
        {
            Vector3 a = Place(t * 3), b = Place(t * 3 + 1), c = Place(t * 3 + 2);
            float face = Vector3.Cross(b - a, c - a).Length() * 0.5f;
            piece.Surface += face;
            piece.LargestFace = MathF.Max(piece.LargestFace, face);
            piece.Min = Vector3.MinNative(piece.Min, Vector3.MinNative(a, Vector3.MinNative(b, c)));
            piece.Max = Vector3.MaxNative(piece.Max, Vector3.MaxNative(a, Vector3.MaxNative(b, c)));
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void RateSlivers(in Piece piece)
    {
        foreach (int t in TrianglesOf(piece))
        {
            Vector3 a = Place(t * 3), b = Place(t * 3 + 1), c = Place(t * 3 + 2);
            float face = Vector3.Cross(b - a, c - a).Length() * 0.5f;
            float longest = MathF.Sqrt(MathF.Max((b - a).LengthSquared(), MathF.Max((c - b).LengthSquared(), (a - c).LengthSquared())));
            goesAt[t] = face < MINOR * piece.LargestFace ? 2f * face / longest / SLIVER : float.MaxValue;
        }
    }
}

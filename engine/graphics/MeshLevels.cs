namespace Kuvra.Engine;

/// <summary>
/// Simpler versions of a mesh for when it is small on the screen. A level is made for a size of pixel in metres: what is
/// smaller than that is left out, what is round is drawn together.
/// </summary>
sealed class MeshLevels
{
    readonly Vector3[] places;
    readonly Vector2[] surfaces;
    readonly int[] triangles;
    readonly Vector3 center;
    readonly float size;

    /// <summary>Triangles by connected piece, the largest surface first.</summary>
    readonly List<Piece> pieces = [];
    readonly int[] byPiece;

    struct Piece { public int First, Count; public float Surface; public Vector3 Min, Max; }

    public MeshLevels(Mesh mesh, int[] triangles, Bounds bounds)
    {
        places = mesh.Positions;
        surfaces = mesh.Uv2;
        this.triangles = triangles;
        center = bounds.Center;
        size = bounds.Size.Length();
        byPiece = new int[triangles.Length / 3];
        FindPieces();
    }

    // Windows make a house; they stay when larger but duller pieces go.
    const float PANE_WEIGHT = 6f;
    bool IsPane(int corner) => corner < surfaces.Length && surfaces[corner].X is 5f or 6f or 9f;

    void FindPieces()
    {
        // Corners at one place count as one; pieces are what hangs together over such corners.
        var first = new Dictionary<Vector3, int>(places.Length);
        var up = new int[places.Length];
        for (int i = 0; i < places.Length; i++) up[i] = first.TryGetValue(places[i], out int same) ? same : first[places[i]] = i;
        int Root(int i)
        {
            while (up[i] != i) i = up[i] = up[up[i]];
            return i;
        }
        for (int t = 0; t + 2 < triangles.Length; t += 3)
        {
            int a = Root(triangles[t]);
            up[Root(triangles[t + 1])] = a;
            up[Root(triangles[t + 2])] = a;
        }

        int count = triangles.Length / 3;
        var pieceOf = new Dictionary<int, int>();
        var member = new int[count];
        for (int t = 0; t < count; t++)
        {
            int root = Root(triangles[t * 3]);
            if (!pieceOf.TryGetValue(root, out int p))
            {
                pieceOf[root] = p = pieces.Count;
                pieces.Add(new Piece { Min = new(float.MaxValue), Max = new(float.MinValue) });
            }
            member[t] = p;
            Piece piece = pieces[p];
            Vector3 a = places[triangles[t * 3]], b = places[triangles[t * 3 + 1]], c = places[triangles[t * 3 + 2]];
            piece.Count++;
            piece.Surface += Vector3.Cross(b - a, c - a).Length() * (IsPane(triangles[t * 3]) ? PANE_WEIGHT : 1f);
            piece.Min = Vector3.Min(piece.Min, Vector3.Min(a, Vector3.Min(b, c)));
            piece.Max = Vector3.Max(piece.Max, Vector3.Max(a, Vector3.Max(b, c)));
            pieces[p] = piece;
        }
        var next = new int[pieces.Count];
        for (int p = 0, at = 0; p < pieces.Count; p++)
        {
            Piece piece = pieces[p];
            piece.First = next[p] = at;
            at += piece.Count;
            pieces[p] = piece;
        }
        for (int t = 0; t < count; t++) byPiece[next[member[t]]++] = t;
        pieces.Sort((a, b) => b.Surface.CompareTo(a.Surface));
    }

    /// <summary>
    /// The triangles of a level, three corners each. Corners that were drawn together get their common place in
    /// <paramref name="moved"/>, which starts as a copy of the places.
    /// </summary>
    /// <param name="pixel">Metres per pixel.</param>
    /// <param name="budget">About so many triangles are enough.</param>
    /// <param name="cells">Round pieces keep so many corners along their longest side.</param>
    /// <param name="small">Boards and boxes lose the faces that are smaller than this share of their largest.</param>
    public List<int> Make(float pixel, int budget, float cells, float small, Vector3[] moved)
    {
        var kept = new List<int>();
        foreach (Piece piece in pieces)
        {
            if (kept.Count >= budget * 3) break;
            Vector3 s = piece.Max - piece.Min;
            float longest = MathF.Max(s.X, MathF.Max(s.Y, s.Z)), shortest = MathF.Min(s.X, MathF.Min(s.Y, s.Z));
            float middle = s.X + s.Y + s.Z - longest - shortest;
            if (middle < 1.5f * pixel) continue;
            // Flat ground is as coarse as the bend allows already.
            if (shortest < 1e-3f * longest) AddWhole(piece, kept);
            else if (piece.Count <= 16) AddBoard(piece, pixel, small, shortest < 2f * pixel, kept);
            else AddRound(piece, Vector3.Min(new(MathF.Max(5f * pixel, longest / cells)), s * 0.51f), moved, kept);
        }
        return kept;
    }

    void AddWhole(in Piece piece, List<int> kept)
    {
        for (int i = piece.First; i < piece.First + piece.Count; i++)
            for (int k = 0; k < 3; k++) kept.Add(triangles[byPiece[i] * 3 + k]);
    }

    Vector3 Cross(int t) => Vector3.Cross(places[triangles[t + 1]] - places[triangles[t]], places[triangles[t + 2]] - places[triangles[t]]);

    /// <summary>Boxes and boards: without their slivers, their underside, and the back of thin ones.</summary>
    void AddBoard(in Piece piece, float pixel, float small, bool thin, List<int> kept)
    {
        float largest = 0f;
        for (int i = piece.First; i < piece.First + piece.Count; i++) largest = MathF.Max(largest, Cross(byPiece[i] * 3).Length());
        Vector3 outwards = (piece.Min + piece.Max) * 0.5f - center;
        for (int i = piece.First; i < piece.First + piece.Count; i++)
        {
            int t = byPiece[i] * 3;
            Vector3 a = places[triangles[t]], b = places[triangles[t + 1]], c = places[triangles[t + 2]];
            Vector3 cross = Cross(t);
            float twice = cross.Length();
            if (twice < 1e-9f || twice < small * largest) continue;
            float side = MathF.Max((b - a).Length(), MathF.Max((c - b).Length(), (a - c).Length()));
            if (twice / side < pixel) continue;
            Vector3 n = cross / twice;
            if (n.Y < -0.7f) continue;
            // Only a board that clearly sits on the outside of something has a back that nobody sees.
            if (thin && Vector3.Dot(n, outwards) < -0.2f * size) continue;
            kept.Add(triangles[t]);
            kept.Add(triangles[t + 1]);
            kept.Add(triangles[t + 2]);
        }
    }

    /// <summary>
    /// Corners in one cell of a grid become one, at the middle of their places. Cells are narrow where the piece is: a leg
    /// in one cell across would be a line, and gone. The open rim of a lawn or a hillside stays where it is: there another
    /// part of the ground goes on, with levels of its own, and one would see through the crack.
    /// </summary>
    void AddRound(in Piece piece, Vector3 cell, Vector3[] moved, List<int> kept)
    {
        Dictionary<Vector3, int> rim = RimOf(piece);
        var cells = new Dictionary<(int, int, int), (Vector3 sum, int count)>();
        (int, int, int) CellOf(in Piece p, Vector3 at)
        {
            if (rim.TryGetValue(at, out int own)) return (-1, own, 0);
            Vector3 c = (at - p.Min) / Vector3.Max(cell, new(1e-6f));
            return ((int)c.X, (int)c.Y, (int)c.Z);
        }
        for (int i = piece.First; i < piece.First + piece.Count; i++)
            for (int k = 0; k < 3; k++)
            {
                Vector3 at = places[triangles[byPiece[i] * 3 + k]];
                var key = CellOf(piece, at);
                var (sum, count) = cells.GetValueOrDefault(key);
                cells[key] = (sum + at, count + 1);
            }
        for (int i = piece.First; i < piece.First + piece.Count; i++)
        {
            int t = byPiece[i] * 3, a = triangles[t], b = triangles[t + 1], c = triangles[t + 2];
            var ka = CellOf(piece, places[a]);
            var kb = CellOf(piece, places[b]);
            var kc = CellOf(piece, places[c]);
            if (ka == kb || kb == kc || kc == ka) continue;
            moved[a] = cells[ka].sum / cells[ka].count;
            moved[b] = cells[kb].sum / cells[kb].count;
            moved[c] = cells[kc].sum / cells[kc].count;
            kept.Add(a);
            kept.Add(b);
            kept.Add(c);
        }
    }
    /// <summary>Places on edges that have a triangle on one side only, each with a number of its own.</summary>
    Dictionary<Vector3, int> RimOf(in Piece piece)
    {
        var edges = new HashSet<(Vector3, Vector3)>();
        for (int i = piece.First; i < piece.First + piece.Count; i++)
            for (int k = 0, t = byPiece[i] * 3; k < 3; k++)
            {
                Vector3 a = places[triangles[t + k]], b = places[triangles[t + (k + 1) % 3]];
                if (!edges.Remove((b, a))) edges.Add((a, b));   // its neighbour runs the other way
            }
        var rim = new Dictionary<Vector3, int>();
        foreach (var (a, b) in edges)
        {
            rim.TryAdd(a, rim.Count);
            rim.TryAdd(b, rim.Count);
        }
        return rim;
    }
}

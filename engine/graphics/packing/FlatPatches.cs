using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Kuvra.Engine;

/// <summary>Gathers triangles into patches: two belong together when they meet in a corner and have the same colour there.</summary>
sealed class FlatPatches
{
    /// <summary>A triangle by its first corner. Those of a patch point towards its earliest, from which a chain leads through them all.</summary>
    record struct Triangle(int FirstCorner, int Towards, int Next);

    /// <summary>The first triangle that has come to a place with this vertex's colour.</summary>
    readonly record struct Visit(int Vertex, int Triangle, int Next);

    readonly List<Triangle> triangles = [];
    readonly List<Visit> visits = [];
    readonly List<int> lastVisit = [];      // by place
    Color[] colors = [];
    Corners corners = null!;
    int handedOut;

    /// <param name="taken">Holds the triangles that will be added.</param>
    public void Begin(Mesh mesh, Corners taken)
    {
        (colors, corners, handedOut) = (mesh.Colors, taken, 0);
        triangles.Clear();
        visits.Clear();
        CollectionsMarshal.SetCount(lastVisit, taken.SpotCount);
        CollectionsMarshal.AsSpan(lastVisit).Fill(-1);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Add(int firstCorner)
    {
        int own = triangles.Count;
        triangles.Add(new(firstCorner, own, -1));
        for (int corner = firstCorner; corner < firstCorner + 3; corner++)
        {
            int spot = corners.Spot[corner], vertex = corners.Vertex[corner], visit = lastVisit[spot];
            while (visit >= 0 && colors.Length > 0 && colors[visits[visit].Vertex] != colors[vertex]) visit = visits[visit].Next;
            if (visit >= 0)
            {
                int a = Earliest(own), b = Earliest(visits[visit].Triangle);
                At(Math.Max(a, b)).Towards = Math.Min(a, b);
                continue;
            }
            visits.Add(new(vertex, own, lastVisit[spot]));
            lastVisit[spot] = visits.Count - 1;
        }
    }

    /// <summary>Once all are added: the vertices of the next patch, three for each triangle. False after the last.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public bool Next(List<int> patch)
    {
        if (handedOut == 0) Chain();
        while (handedOut < triangles.Count && At(handedOut).Towards != handedOut) handedOut++;
        if (handedOut == triangles.Count) return false;
        patch.Clear();
        for (int t = handedOut++; t >= 0; t = At(t).Next) patch.AddRange(corners.Vertex.AsSpan(At(t).FirstCorner, 3));
        return true;
    }

    void Chain()
    {
        colors = [];    // no longer needed, and they must be free to go with their mesh
        for (int t = triangles.Count - 1; t >= 0; t--)
        {
            int earliest = Earliest(t);
            if (earliest != t) (At(t).Next, At(earliest).Next) = (At(earliest).Next, t);
        }
    }

    ref Triangle At(int t) => ref CollectionsMarshal.AsSpan(triangles)[t];

    int Earliest(int t)
    {
        while (At(t).Towards != t) t = At(t).Towards = At(At(t).Towards).Towards;
        return t;
    }
}

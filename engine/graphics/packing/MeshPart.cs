using System.Runtime.CompilerServices;

namespace Kuvra.Engine;

/// <summary>One level of detail: a run of indices, and the run of vertices that they choose from.</summary>
struct IndexRun { public int First, Count, FirstVertex, Vertices; }

/// <summary>The full mesh, then ever simpler ones. A part may have fewer.</summary>
[InlineArray(MeshPart.LEVELS)]
struct IndexRuns { IndexRun first; }

/// <summary>A piece of a mesh that is culled and drawn by itself.</summary>
struct MeshPart
{
    public const int LEVELS = 5;

    public int Submesh;
    public Bounds Bounds;
    public IndexRuns Levels;

    /// <summary>For each simpler level the size of pixel, in the mesh's own space, from which it is enough. Infinite where there is none.</summary>
    public Vector4 LevelPixels;

    /// <summary>The largest faces, such as the walls of a house: what lies behind them is hidden.</summary>
    public EightFaces[] Faces;

    /// <summary>Square metres of them.</summary>
    public float FaceArea;
}

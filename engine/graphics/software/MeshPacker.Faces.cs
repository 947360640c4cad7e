/*
 * Keeps the largest triangles of a mesh in a short list sorted by falling world area, then packs
 * their corners in eights, the form in which Occlusion draws them, and sums their areas.
 */
namespace Kuvra.Engine;

// The large faces of a mesh, behind which things may hide.
sealed partial class MeshPacker
{
    EightFaces[] LargestFaces(int[] triangles, out float area)
    {
        const int MOST = 32;
        const float SMALLEST = 3f;      // square metres
        area = 0f;
        Vector3 size = (corners.Max - corners.Min) * worldScale;
        if (MathF.Max(size.X, size.Z) < 2f || size.Y < 1.5f) return [];    // hides nothing
        Span<(float surface, int first)> faces = stackalloc (float, int)[MOST];
        int n = 0;
        for (int i = 0; i < triangles.Length; i += 3)
        {
            Vector3 a = corners.Places[corners.Spot[i]], b = corners.Places[corners.Spot[i + 1]], c = corners.Places[corners.Spot[i + 2]];
            Vector3 cross = Vector3.Cross((b - a) * worldScale, (c - a) * worldScale) * 0.5f;
            float surface = cross.Length();
            // 0.97 is the cosine of about 14 degrees: faces closer than that to straight up are
            // dropped. Once the list is full, a tie with its last is refused.
            if (surface < SMALLEST || cross.Y > 0.97f * surface || n == MOST && faces[MOST - 1].surface >= surface) continue;
            int at = n < MOST ? n++ : MOST - 1;
            // Smaller ones move down a place; in a full list the last is overwritten.
            while (at > 0 && faces[at - 1].surface < surface) { faces[at] = faces[at - 1]; at--; }
            faces[at] = (surface, i);
        }
        // Rounded up: 9 faces take two groups, whose seven spare lanes stay zero and so have no
        // area.
        var result = new EightFaces[(n + 7) / 8];
        for (int i = 0; i < n; i++)
        {
            int corner = faces[i].first;
            result[i / 8].Set(i % 8, corners.Places[corners.Spot[corner]], corners.Places[corners.Spot[corner + 1]], corners.Places[corners.Spot[corner + 2]]);
            area += faces[i].surface;
        }
        return result;
    }
}

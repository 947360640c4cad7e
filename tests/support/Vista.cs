namespace Kuvra.Tests;

/// <summary>What solid things stand between the game's camera and a place, triangle by triangle and as the ground bends.</summary>
static class Vista
{
    const int RAYOS = 24;

    /// <summary>Share of an eye that the viewer does not see, and what hides it.</summary>
    /// <param name="cosas">The roots of what may stand before it.</param>
    public static (float parte, string? quien) Tapado(Node ojo, IEnumerable<Node> cosas)
    {
        Vector3 camara = Camera.Main!.Node.Position;
        Vector3[] via = [.. Enumerable.Range(0, RAYOS).Select(i =>
        {
            // Evenly over the disc that one sees of it.
            float r = 0.45f * MathF.Sqrt((i + 0.5f) / RAYOS), ang = 2.39996f * i;
            return BentWorld.Bend(ojo.PointToWorld(new(r * MathF.Cos(ang), r * MathF.Sin(ang), 0.2f))) - camara;
        })];
        string?[] tapa = new string?[RAYOS];
        var dibujos = new List<MeshDrawer>();
        foreach (Node cosa in cosas) cosa.CollectTree(dibujos);
        foreach (MeshDrawer d in dibujos)
        {
            if (!d.Running || !d.Node.ActiveInTree || !d.Mesh.Alive() || d.Material is not { Blends: false }) continue;
            if (!EnElCamino(d.WorldBounds, camara, ojo.Position)) continue;
            Vector3[] p = [.. d.Mesh.Positions.Select(v => BentWorld.Bend(Vector3.Transform(v, d.Node.ToWorld)) - camara)];
            foreach (int[] t in d.Mesh.Submeshes)
                for (int k = 0; k + 2 < t.Length; k += 3)
                    for (int i = 0; i < RAYOS; i++)
                        if (tapa[i] == null && Corta(via[i], p[t[k]], p[t[k + 1]], p[t[k + 2]])) tapa[i] = d.Node.Parent?.Name + "/" + d.Node.Name;
        }
        return (tapa.Count(q => q != null) / (float)RAYOS, tapa.FirstOrDefault(q => q != null));
    }

    /// <summary>Seen from above: the height is left to the triangles.</summary>
    static bool EnElCamino(Bounds caja, Vector3 a, Vector3 b)
    {
        Vector3 desde = Vector3.Min(a, b) - Vector3.One, hasta = Vector3.Max(a, b) + Vector3.One;
        return caja.Min.X < hasta.X && caja.Max.X > desde.X && caja.Min.Z < hasta.Z && caja.Max.Z > desde.Z;
    }

    /// <summary>A way from the origin runs through a triangle before its end.</summary>
    static bool Corta(Vector3 via, Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 ab = b - a, ac = c - a, n = Vector3.Cross(via, ac);
        float det = Vector3.Dot(ab, n);
        if (MathF.Abs(det) < 1e-9f) return false;
        float u = Vector3.Dot(-a, n) / det;
        Vector3 q = Vector3.Cross(-a, ab);
        float v = Vector3.Dot(via, q) / det, lejos = Vector3.Dot(ac, q) / det;
        return u >= 0f && v >= 0f && u + v <= 1f && lejos is > 0f and < 0.99f;
    }
}

namespace Kuvra.Tools;

/// <summary>
/// Every model and every town in numbers that a person can read, and that another processor finds too, give or take the last
/// digit. What has slipped in a model shows in at least one of them.
/// </summary>
public static partial class Measures
{
    const float AROUND = 100f;      // metres: the landscape behind a town is larger than all else together

    public static IEnumerable<string> All()
    {
        Arranque.Preparar();
        Prefs.Open(null);
        foreach (string line in Chosen()) yield return line;   // first: a town that has been given more cars is built otherwise, too
        // Whole blocks are built for the last town, and some look as the first of their kind: let both always be the same.
        GeneradorPueblo.cacheBloques.Clear();
        Fingerprints.Alone(Fingerprints.Towns[0].build, () => 0);
        foreach (var (name, make) in Modelos.Todos)
            yield return Fingerprints.Alone(() => make(new Node("Stand")), () => $"{name}: {Measured()}");
        foreach (var (name, build) in Fingerprints.Towns)
            yield return Fingerprints.Alone(build, () => $"{name}: {Measured()}, {Things()}");
    }

    /// <summary>Everything that a storm can swallow, by its kind.</summary>
    static string Things() =>
        string.Join(' ', Succionable.Todos.GroupBy(s => s.tipo).OrderBy(g => g.Key, StringComparer.Ordinal).Select(g => $"{g.Key} {g.Count()}"));

    static string Measured()
    {
        int triangles = 0;
        double surface = 0, volume = 0, lit = 0, glow = 0, finish = 0;
        Vector3 least = new(float.MaxValue), most = new(float.MinValue);
        double[] middle = new double[3], paint = new double[3];
        foreach (Node root in Scene.Roots) Add(root);
        if (triangles == 0) return "nothing";

        Vector3 size = most - least;
        string Mean(string format, params double[] sums) => string.Join(' ', sums.Select(s => Round(s / surface, format)));
        return $"{triangles} triangles, {size.X:0.00} x {size.Y:0.00} x {size.Z:0.00} m, middle {Mean("0.00", middle)}, surface {surface:0.0}, "
            + $"volume {Round(volume, "0.0")}, lit {Mean("0.00", lit)}, paint {Mean("0", paint)}, finish {Mean("0.0", finish)}, glow {Mean("0.0", glow)}";

        void Add(Node node)
        {
            if (!node.Active) return;
            if (node.Get<MeshDrawer>() is { Enabled: true, Mesh: { } mesh, Material: { } first } drawer)
                for (int i = 0; i < mesh.Submeshes.Length; i++)
                    AddFaces(node.ToWorld, mesh, mesh.Submeshes[i], i == 0 ? first : drawer.MoreMaterials.ElementAtOrDefault(i - 1) ?? first);
            foreach (Node child in node) Add(child);
        }

        void AddFaces(Matrix4x4 place, Mesh mesh, int[] corners, Material material)
        {
            for (int i = 0; i + 2 < corners.Length; i += 3)
            {
                int a = corners[i], b = corners[i + 1], c = corners[i + 2];
                Vector3 p = Vector3.Transform(mesh.Positions[a], place), q = Vector3.Transform(mesh.Positions[b], place),
                    r = Vector3.Transform(mesh.Positions[c], place), across = Vector3.Cross(q - p, r - p) / 2f;
                if (p.Flat().Length() > AROUND) continue;
                float area = across.Length();
                triangles++;
                least = Vector3.Min(least, Vector3.Min(p, Vector3.Min(q, r)));
                most = Vector3.Max(most, Vector3.Max(p, Vector3.Max(q, r)));
                surface += area;
                volume += Vector3.Dot(p, across) / 3f;
                // Lit from the side that it shows.
                if (mesh.Normals.Length > 0 && Vector3.Dot(Vector3.TransformNormal(mesh.Normals[a], place), across) > 0f) lit += area;
                Color color = material.BaseColor * (mesh.Colors.Length > 0 ? mesh.Colors[a] : Color.White);
                for (int k = 0; k < 3; k++)
                {
                    middle[k] += area * (p[k] + q[k] + r[k]) / 3f;
                    paint[k] += area * 255f * (k == 0 ? color.R : k == 1 ? color.G : color.B);
                }
                finish += area * (mesh.Uv2.Length > 0 ? mesh.Uv2[a].X : Mesh.PLAIN);
                glow += area * (material.EmissionColor.R + material.EmissionColor.G + material.EmissionColor.B);
            }
        }
    }

    /// <summary>Never "-0.00".</summary>
    static string Round(double value, string format) => value.ToString(format) is var text && text.TrimStart('-', '0', '.') == "" ? text.TrimStart('-') : text;
}

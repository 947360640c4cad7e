namespace Kuvra.Tools;

/// <summary>
/// Finds faces of different colour that lie in one plane and overlap: they flicker. Prints where, so that one of them can be
/// moved. What the rest of a model hides from every camera is left out.
/// </summary>
static class Flicker
{
    const float NEAR = 0.0015f;         // metres between two planes that a card cannot tell apart any more
    const float SHARED_AREA = 0.004f;   // square metres: below that nobody sees it

    /// <summary>From where a camera may look: all round, level to steep.</summary>
    static readonly Vector3[] Views = [.. from up in new[] { 4f, 20f, 40f, 60f, 85f } from round in Enumerable.Range(0, 16)
        select Turn.Euler(-up, 22.5f * round, 0f).Apply(Vector3.UnitZ)];

    readonly record struct Face(Vector3 A, Vector3 B, Vector3 C, Vector3 Normal, Color Color, string Part);

    public static int Run(Options options)
    {
        if (options.Has("town") || options.Has("stop")) return RunTown(options);
        string[] only = options.Text("only", "").Split(',');
        Arranque.Preparar();
        Prefs.Open(null);
        foreach (var (name, make) in Modelos.Todos)
        {
            if (!only.Any(o => name.StartsWith(o, StringComparison.OrdinalIgnoreCase))) continue;
            var stand = new Node("Stand");
            make(stand);
            var found = new SortedSet<string>(Search(Faces(stand), hiding: true));
            stand.DestroyNow();
            if (found.Count > 0) Console.WriteLine($"{name}: {found.Count}\n  {string.Join("\n  ", found.Take(options.Int("lines", 6)))}");
        }
        return 0;
    }

    /// <summary>The ground of a whole town: which pieces lie on which, and how often.</summary>
    static int RunTown(Options options)
    {
        Stage.Load(options);
        Node town = Scene.Roots.Select(r => r.Child("Pueblo")).First(n => n != null)!;
        var level = Faces(town).FindAll(f => f.Normal.Y > 0.99f && f.A.Y < 0.5f);
        var pairs = Search(level, hiding: false).GroupBy(Culprits);
        static string Culprits(string line) =>
            string.Join(" and ", line.Split("): ", 2)[1].Split(", ").Select(part => part.Split(' ')[0]).Order());
        foreach (var pair in pairs.OrderByDescending(p => p.Count())) Console.WriteLine($"{pair.Count(),5} {pair.Key}, as at {pair.First()}");
        return 0;
    }

    static List<Face> Faces(Node stand)
    {
        var faces = new List<Face>();
        var drawers = new List<MeshDrawer>();
        stand.CollectTree(drawers);
        foreach (MeshDrawer d in drawers)
        {
            if (!d.Mesh.Alive() || !d.Material.Alive() || d.Material.Blends) continue;
            ref readonly Matrix4x4 place = ref d.Node.ToWorld;
            foreach (int[] t in d.Mesh.Submeshes)
                for (int i = 0; i + 2 < t.Length; i += 3)
                {
                    Vector3 a = Vector3.Transform(d.Mesh.Positions[t[i]], place);
                    Vector3 b = Vector3.Transform(d.Mesh.Positions[t[i + 1]], place);
                    Vector3 c = Vector3.Transform(d.Mesh.Positions[t[i + 2]], place);
                    Vector3 normal = Vector3.Cross(b - a, c - a).Unit();
                    if (normal == Vector3.Zero) continue;
                    Color color = d.Mesh.Colors.Length > t[i] ? d.Mesh.Colors[t[i]] : Color.White;
                    faces.Add(new(a, b, c, normal, color * d.Material.BaseColor.ToLinear(), d.Node.Name));
                }
        }
        return faces;
    }

    /// <param name="hiding">The faces hide each other. For a whole town that takes too long.</param>
    static IEnumerable<string> Search(List<Face> faces, bool hiding)
    {
        var planes = new Dictionary<(int, int, int, int), List<Face>>();
        foreach (Face f in faces)
        {
            if (f.Normal.Y < -0.5f) continue;   // the camera looks down
            float distance = Vector3.Dot(f.Normal, f.A);
            var direction = ((int)MathF.Round(f.Normal.X * 200f), (int)MathF.Round(f.Normal.Y * 200f), (int)MathF.Round(f.Normal.Z * 200f));
            int slot = (int)MathF.Floor(distance / NEAR);
            for (int s = slot - 1; s <= slot; s++)   // a neighbour may lie just across the border of its slot
                if (planes.TryGetValue((direction.Item1, direction.Item2, direction.Item3, s), out var others))
                    foreach (Face o in others)
                    {
                        if (MathF.Abs(Vector3.Dot(o.Normal, o.A) - distance) > NEAR || Alike(f.Color, o.Color)) continue;
                        if (Shared(f, o) is not { Count: > 2 } cut || Area(cut, f.Normal) < SHARED_AREA) continue;
                        Vector3 middle = cut.Aggregate(Vector3.Zero, (sum, p) => sum + p) / cut.Count;
                        if (hiding && cut.TrueForAll(corner => Hidden(Vector3.Lerp(middle, corner, 0.5f), f.Normal, faces))) continue;
                        yield return $"({middle.X:0.00}, {middle.Y:0.00}, {middle.Z:0.00}) towards ({f.Normal.X:0.0}, {f.Normal.Y:0.0}, {f.Normal.Z:0.0}): "
                            + $"{o.Part} {Show(o.Color)}, {f.Part} {Show(f.Color)}";
                    }
            var key = (direction.Item1, direction.Item2, direction.Item3, slot);
            if (!planes.TryGetValue(key, out var list)) planes[key] = list = [];
            list.Add(f);
        }
    }

    /// <summary>Whatever a camera looks from, some face stands before this point of a surface.</summary>
    static bool Hidden(Vector3 point, Vector3 normal, List<Face> faces)
    {
        point += 2f * NEAR * normal;
        foreach (Vector3 view in Views)
            if (Vector3.Dot(view, normal) > 0.1f && !faces.Exists(f => Meets(point, view, f))) return false;
        return true;
    }

    static bool Meets(Vector3 from, Vector3 way, in Face f)
    {
        Vector3 ab = f.B - f.A, ac = f.C - f.A, across = Vector3.Cross(way, ac), off = from - f.A, turned = Vector3.Cross(off, ab);
        float size = Vector3.Dot(ab, across);
        if (MathF.Abs(size) < 1e-9f) return false;
        float u = Vector3.Dot(off, across) / size, v = Vector3.Dot(way, turned) / size;
        return u >= 0f && v >= 0f && u + v <= 1f && Vector3.Dot(ac, turned) / size > 0f;
    }

    static bool Alike(Color a, Color b) => MathF.Abs(a.R - b.R) + MathF.Abs(a.G - b.G) + MathF.Abs(a.B - b.B) < 0.04f;
    static string Show(Color c) => $"{Color.ToDisplay(c.R):0.00}/{Color.ToDisplay(c.G):0.00}/{Color.ToDisplay(c.B):0.00}";

    /// <summary>What two triangles of one plane have in common: the first one cut along the sides of the second.</summary>
    static List<Vector3> Shared(Face f, Face o)
    {
        List<Vector3> rest = [f.A, f.B, f.C];
        ReadOnlySpan<Vector3> side = [o.A, o.B, o.C];
        for (int s = 0; s < 3 && rest.Count > 2; s++)
        {
            Vector3 inwards = Vector3.Cross(o.Normal, side[(s + 1) % 3] - side[s]).Unit();
            var kept = new List<Vector3>();
            for (int i = 0; i < rest.Count; i++)
            {
                Vector3 p = rest[i], q = rest[(i + 1) % rest.Count];
                float dp = Vector3.Dot(p - side[s], inwards), dq = Vector3.Dot(q - side[s], inwards);
                if (dp >= 0f) kept.Add(p);
                if (dp > 0f != dq > 0f && dp != dq) kept.Add(p + (q - p) * (dp / (dp - dq)));
            }
            rest = kept;
        }
        return rest;
    }

    static float Area(List<Vector3> shape, Vector3 normal)
    {
        Vector3 sum = Vector3.Zero;
        for (int i = 1; i + 1 < shape.Count; i++) sum += Vector3.Cross(shape[i] - shape[0], shape[i + 1] - shape[0]);
        return MathF.Abs(Vector3.Dot(sum, normal)) / 2f;
    }
}

using System.Runtime.InteropServices;

namespace Kuvra.Tools;

/// <summary>
/// One number for each model, each town and some played matches: of every node, mesh and material, and of the random
/// stream afterwards. A rework that should change nothing prints the same lines before and after.
/// </summary>
static class Fingerprints
{
    const int TOUR_STOPS = 7;                                       // then the kinds of town come round again
    const float MATCH = 200f;                                       // seconds at most
    static readonly int[] MATCHES = [1, 5, 6, 7, 10, 14, 26, 32, 60];   // rival, chasers, stalker and bosses among them

    /// <summary>Every town of the campaign, and every kind of town that the tour has.</summary>
    internal static readonly (string name, Action build)[] Towns =
    [
        .. Enumerable.Range(1, Campania.CANT_PUEBLOS).Select(town => ($"town {town}", (Action)(() => Build(town, stop: 0)))),
        .. Enumerable.Range(1, TOUR_STOPS).Select(stop => ($"stop {stop}", (Action)(() => Build(1, stop)))),
    ];

    /// <summary>Makes something in an empty world, always with the same luck, and asks about it.</summary>
    internal static T Alone<T>(Action make, Func<T> ask)
    {
        Scene.Clear();
        Rng.State = 1;
        make();
        return ask();
    }

    public static int Run(Options options)
    {
        if (options.Has("measures"))
        {
            File.WriteAllLines(options.Text("measures", ""), Measures.All());
            return 0;
        }
        string only = options.Text("only", "models,towns,matches");
        TextWriter console = Console.Out;
        Console.SetOut(TextWriter.Null);   // the log tells times
        Arranque.Preparar();
        Prefs.Open(null);

        void Line(string name, Action make) => console.WriteLine($"{Alone(make, () => new Print().AddScene()):x16}  {name}");

        if (only.Contains("models"))
            foreach (var (name, make) in Modelos.Todos) Line(name, () => make(new Node("Stand")));
        if (only.Contains("towns"))
            foreach (var (name, build) in Towns) Line(name, build);
        if (only.Contains("matches"))
        {
            foreach (int town in MATCHES) Line($"match in town {town}", () => Play(town, tour: false));
            Line("match on the tour", () => Play(1, tour: true));
        }
        return 0;
    }

    static void Build(int town, int stop)
    {
        Campania.actual = town - 1;
        Campania.modoDevastacion = stop > 0;
        Campania.PrepararGira(stop - 1);
        GeneradorPueblo.Construir(new Node("Town"));
    }

    static void Play(int town, bool tour)
    {
        Stage.Load(town, "en", startAtOnce: true, tour: tour);
        Stage.StartPlaying(() => Stage.Pass(Stage.DT));
        var player = new Player();
        for (int frame = 0; frame < MATCH / Stage.DT && KuvraMain.I!.JuegoActivo; frame++)
        {
            player.Steer();
            Stage.Pass(Stage.DT);
        }
    }

    /// <summary>A hash that is the same in every process.</summary>
    sealed class Print
    {
        ulong value = 14695981039346656037;

        readonly HashSet<Mesh> seen = [];

        public ulong AddScene()
        {
            foreach (Node root in Scene.Roots) Add(root);
            Add(Rng.State);
            return value;
        }

        void Add(Node node)
        {
            AddAll<char>(node.Name);
            AddAll([node.LocalPosition, node.LocalScale]);
            Add(node.LocalRotation);
            AddAll([node.Active ? 1 : 0, node.ChildCount]);
            if (node.Get<Succionable>() is { } prey) AddAll<char>($"{prey.tipo} {prey.clase} {prey.puntos}");
            if (node.Get<Drawer>() is { } drawer) Add(drawer);
            foreach (Node child in node) Add(child);
        }

        void Add(Drawer drawer)
        {
            AddAll([drawer.Enabled ? 1 : 0, (int)drawer.Shadows]);
            Add(drawer.Material);
            if (drawer is not MeshDrawer { Mesh: { } mesh } meshDrawer) return;
            foreach (Material material in meshDrawer.MoreMaterials) Add(material);
            AddAll<char>(mesh.Name);
            if (!seen.Add(mesh)) return;
            AddAll(mesh.Positions);
            AddAll(mesh.Normals);
            AddAll(mesh.Colors);
            AddAll(mesh.Uv);
            AddAll(mesh.Uv2);
            foreach (int[] triangles in mesh.Submeshes) AddAll(triangles);
        }

        void Add(Material? material)
        {
            if (material == null) return;
            AddAll<char>(material.Shader.Name + material.GetTexture("_BaseMap").Name);
            AddAll([material.BaseColor, material.EmissionColor]);
            AddAll([material.Metallic, material.Smoothness, material.Queue]);
        }

        void Add<T>(T value) where T : unmanaged => AddAll([value]);

        void AddAll<T>(ReadOnlySpan<T> values) where T : unmanaged
        {
            foreach (byte b in MemoryMarshal.AsBytes(values)) value = (value ^ b) * 1099511628211;
        }
    }
}

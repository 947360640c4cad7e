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

    public static int Run(Options options)
    {
        string only = options.Text("only", "models,towns,matches");
        TextWriter console = Console.Out;
        Console.SetOut(TextWriter.Null);   // the log tells times
        Arranque.Preparar();
        Prefs.Open(null);

        void Line(string name, Action make)
        {
            Scene.Clear();
            Rng.State = 1;
            var print = new Print();
            make();
            print.AddScene();
            console.WriteLine($"{print.Value:x16}  {name}");
        }

        if (only.Contains("models"))
            foreach (var (name, make) in Modelos.Todos) Line(name, () => make(new Node("Stand")));
        if (only.Contains("towns"))
        {
            for (int town = 1; town <= Campania.CANT_PUEBLOS; town++) Line($"town {town}", () => Build(town, stop: 0));
            for (int stop = 1; stop <= TOUR_STOPS; stop++) Line($"stop {stop}", () => Build(1, stop));
        }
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
        public ulong Value { get; private set; } = 14695981039346656037;

        readonly HashSet<Mesh> seen = [];

        public void AddScene()
        {
            foreach (Node root in Scene.Roots) Add(root);
            Add(Rng.State);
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
            foreach (byte b in MemoryMarshal.AsBytes(values)) Value = (Value ^ b) * 1099511628211;
        }
    }
}

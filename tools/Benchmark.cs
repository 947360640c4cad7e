/*
 * Measures the cost of a frame and prints one table line for each scene. Run opens the window and
 * passes journeys and played sittings on to other classes; otherwise it loads a real town, which
 * plays by itself, or builds the made-up ones, which Walk moves. Measure repeats the same number
 * of frames several times and keeps the best figures. Build fills the static fields for the
 * walkers, the storm and the camera, and Walk reads them, so a made-up town must be built before
 * it is measured.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Geometry = Kuvra.KuvraLowPoly.Geometry;

namespace Kuvra.Tools;

/// <summary>
/// What a frame costs: in two made-up towns that stay the same from version to version, or in a real one. On a busy
/// machine the frame time says little; the best of several runs counts, and processor time on the drawing thread and on
/// all cores together. With GALLIUM_NOOP=1 Mesa's drivers draw nothing: that leaves what "--plan card" costs on this side.
/// </summary>
static class Benchmark
{
    /// <summary>
    /// Half is half the side of the square town, in metres. ForestTrees stand outside that square
    /// and are shared out among 20 meshes.
    /// </summary>
    sealed record Town(string Name, int Houses, int Trees, int Props, int People, int Animals, int Cones, int ForestTrees, float Half);

    static readonly Town[] TOWNS =
    [
        //  name       houses trees props people animals cones forest  half side, m
        new("small",       14,   20,   24,    14,      4,   12,   480,  34f),
        new("largest",    260,  480,  500,   100,     60,  230,  1400, 112f),
    ];

    public static int Run(Options options)
    {
        var (width, height) = options.Size("size", 1280, 720);
        // Off the screen by default; a sitting that is played needs a visible window.
        using var window = new Window("Kuvra", width, height, offscreen: !options.Has("window") && !options.Has("played"));
        using var renderer = new Renderer(window, options.Plan);
        if (options.Has("slow")) renderer.Savings = options.Int("slow", 1);
        Arranque.Preparar();
        Prefs.Open(null);
        // These modes do their own measuring, so they leave before the table's heading is printed.
        if (options.Has("towns") || options.Has("stops")) return Journey.Run(options, window, renderer);
        if (options.Has("played")) return Sitting.Run(options, window, renderer);
        int frames = options.Int("frames", 120), runs = options.Int("runs", 5);
        Console.WriteLine($"{window.Renderer}, {width} x {height}, best of {runs} runs of {frames} frames\n");
        // The columns line up with the widths in the last statement of Measure; change both
        // together.
        Console.WriteLine("             frame ms  per s  thread  cores |  follow shadow  solid  blend screen   gui  rules |"
            + "  draws triangles  shadow  blend pieces    bytes");

        if (options.Has("town") || options.Has("stop"))
        {
            Stage.Load(options);
            Stage.StartPlaying(() => FrameLoop.Step(Stage.DT));
            // The match moves everything in a real town, so there is nothing to move by hand.
            Measure(options.Has("stop") ? $"stop {options.Stop()}" : $"town {options.Town()}", window, renderer, runs, frames, () => { });
            if (options.Has("heavy")) ListHeaviest(renderer, options.Int("heavy", 30));
            return 0;
        }
        // The option "only" falls back to the town's own name, so without it both towns pass the
        // test below.
        foreach (Town town in TOWNS)
            if (options.Text("only", town.Name) == town.Name)
            {
                Scene.Load(() => Build(town));
                // One frame before measuring, so the new scene has run once before Measure calls
                // Walk.
                Scene.Frame(Stage.DT);
                Measure(town.Name, window, renderer, runs, frames, Walk);
                // The option is a prefix for the file name: "a_" gives a_small.png and
                // a_largest.png.
                if (options.Has("out")) renderer.SavePicture($"{options.Text("out", "")}{town.Name}.png");
            }
        return 0;
    }

    /// <summary>
    /// Run -1 warms up and is thrown away. The frame time and its breakdown come from the one
    /// fastest run, so they belong together; thread, cores and bytes are each the lowest of any
    /// run, and may come from different ones.
    /// </summary>
    static void Measure(string name, Window window, Renderer renderer, int runs, int frames, Action move)
    {
        double best = double.MaxValue, rules = 0, thread = double.MaxValue, cores = double.MaxValue;
        long bytes = long.MaxValue;
        FrameStats stats = default;
        // The first frames build meshes and programs.
        for (int run = -1; run < runs; run++)
        {
            // Waits until the graphics card has done what was asked before, so that work is not
            // charged to this run.
            window.Gl.Finish();
            double threadBefore = ThreadMs(), coresBefore = CoresMs();
            long before = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
            double follow = 0, shadow = 0, solid = 0, blended = 0, screen = 0, gui = 0, own = 0;
            for (int i = 0; i < frames; i++)
            {
                long t = Stopwatch.GetTimestamp();
                // Own time, shown under "rules", covers the movement, the scene's frame and the
                // building of the interface, but not the drawing.
                move();
                Scene.Frame(Stage.DT);
                Gui.RunFrame();
                own += Stopwatch.GetElapsedTime(t).TotalMilliseconds;
                renderer.Draw();
                window.Show();
                FrameStats s = renderer.Stats;
                (follow, shadow, solid) = (follow + s.FollowMs, shadow + s.ShadowMs, solid + s.SolidMs);
                (blended, screen, gui) = (blended + s.BlendedMs, screen + s.ScreenMs, gui + s.GuiMs);
            }
            // Drawing commands may still be queued after the last frame; without waiting, the run
            // would look shorter than it was.
            window.Gl.Finish();
            double ms = Stopwatch.GetElapsedTime(start).TotalMilliseconds / frames;
            long allocated = GC.GetAllocatedBytesForCurrentThread() - before;   // now: asking for the processor's time allocates too
            if (run < 0) continue;
            thread = Math.Min(thread, (ThreadMs() - threadBefore) / frames);
            cores = Math.Min(cores, (CoresMs() - coresBefore) / frames);
            // With 120 frames, a single byte in the whole run gives (1 + 119) / 120 = 1, and none
            // gives 119 / 120 = 0.
            bytes = Math.Min(bytes, (allocated + frames - 1) / frames);   // rounded up: 0 means none
            if (ms >= best) continue;
            best = ms;
            rules = own / frames;
            // Draws, triangles and pieces are those of the run's last frame, while the times are
            // replaced by means over all its frames.
            stats = renderer.Stats;
            (stats.FollowMs, stats.ShadowMs, stats.SolidMs, stats.BlendedMs, stats.ScreenMs, stats.GuiMs) =
                (follow / frames, shadow / frames, solid / frames, blended / frames, screen / frames, gui / frames);
        }
        Console.WriteLine($"{name,-12}{best,9:0.0}{1000 / best,7:0}{thread,8:0.0}{cores,7:0.0} | "
            + $"{stats.FollowMs,7:0.00}{stats.ShadowMs,7:0.00}{stats.SolidMs,7:0.00}{stats.BlendedMs,7:0.00}"
            + $"{stats.ScreenMs,7:0.00}{stats.GuiMs,6:0.00}{rules,7:0.00} | "
            + $"{stats.Draws,6}{stats.Triangles,10:N0}{stats.ShadowTriangles,8:N0}{stats.BlendedTriangles,7:N0}{stats.Instances,7}{bytes,9:N0}");
    }

    static void ListHeaviest(Renderer renderer, int most)
    {
        Console.WriteLine($"\n{"solid pieces in view",-40}{"level",6}{"pieces",8}{"triangles",10}");
        // Take keeps the order in which the renderer returns them.
        foreach (var (mesh, level, pieces, triangles) in renderer.Heaviest().Take(most)) Console.WriteLine($"{mesh,-40}{level,6}{pieces,8}{triangles,10:N0}");
    }

    /// <summary>
    /// The system writes straight into this, so the order and size of the fields must match
    /// timespec: two numbers of 64 bits on 64-bit Linux.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)] struct TimeSpec { public long Seconds, Nanoseconds; }
    [DllImport("libc")] static extern int clock_gettime(int clock, out TimeSpec time);

    /// <summary>Processor time of this thread; 0 where the system does not tell.</summary>
    internal static double ThreadMs()
    {
        const int THREAD_CPUTIME = 3;
        // The library is looked up at the first call, so returning here keeps other systems from
        // ever needing it.
        if (!OperatingSystem.IsLinux()) return 0;
        clock_gettime(THREAD_CPUTIME, out TimeSpec t);
        // 2 s and 500,000,000 ns make 2500 ms.
        return t.Seconds * 1e3 + t.Nanoseconds / 1e6;
    }

    /// <summary>
    /// Covers all threads of the process, so for one frame it can exceed the time that passed.
    /// </summary>
    static double CoresMs()
    {
        using var self = Process.GetCurrentProcess();
        return self.TotalProcessorTime.TotalMilliseconds;
    }

    // ── the made-up town ────────────────────────────────────────────────────
    static readonly List<(Node node, Vector3 at, float phase)> walkers = [];
    /// <summary>
    /// The nodes that Walk moves each frame, replaced whenever a town is built.
    /// </summary>
    static Node storm = null!, eye = null!;
    static float half;

    static void Build(Town town)
    {
        // The list outlives the scene, so without this Walk would go on moving the people of the
        // town before.
        walkers.Clear();
        half = town.Half;
        var match = new Node("Kuvra").Add<KuvraMain>();
        // The match is here only to build the surroundings; switched off, it does not play on its
        // own during the measurement.
        match.Enabled = false;
        match.ConstruirAmbiente();
        eye = new Node("Eye");
        eye.Add<Camera>();

        // A fixed seed gives the same town each time. The order of the draws counts as well: one
        // more tree shifts all walkers, woods and cones after it.
        var random = new LocalRandom(7);
        Vector3 Spot() => new(random.Range(-half, half), 0f, random.Range(-half, half));
        Material surface = KuvraLowPoly.SurfaceMaterial;

        // A limited set of meshes is built once and shared, so 260 houses use 12 shapes. Only the
        // number of pieces grows with the town.
        Mesh[][] houses = [.. Enumerable.Range(0, 12).Select(House)];
        Mesh[][] people = [.. Enumerable.Range(0, 24).Select(Person)], animals = [.. Enumerable.Range(0, 8).Select(Animal)];
        Mesh[][] trees = [.. Enumerable.Range(0, 8).Select(Tree)], props = [.. Enumerable.Range(0, 16).Select(Prop)];
        // Rounded up so that all houses find a lot: 14 houses need a grid of 4 x 4, with two lots
        // left over.
        int lots = (int)MathF.Ceiling(MathF.Sqrt(town.Houses));
        // The centre of a lot, from -half to half: with 4 lots and half = 34 they lie at -25.5,
        // -8.5, 8.5 and 25.5.
        float Middle(int lot) => (lot + 0.5f) / lots * 2f * half - half;
        for (int i = 0; i < town.Houses; i++)
            Place("House", houses[i % houses.Length], new(Middle(i % lots), 0f, Middle(i / lots)), i % 4 * 90f);
        for (int i = 0; i < town.Trees; i++) Place("Tree", trees[i % trees.Length], Spot(), i * 37f);
        for (int i = 0; i < town.Props; i++) Place("Prop", props[i % props.Length], Spot(), i * 11f);
        for (int i = 0; i < town.People + town.Animals; i++)
        {
            Vector3 at = Spot();
            // Remembers the starting place, around which Walk circles, and the index as phase, so
            // that neighbours in the list do not move in step. People come first, then animals.
            walkers.Add((Place("Walker", i < town.People ? people[i % people.Length] : animals[i % animals.Length], at, 0f), at, i));
        }
        Ground();
        Forest(town, random);
        Cones(town, random);
        Storm();

        Node Place(string name, Mesh[] parts, Vector3 at, float yaw)
        {
            var node = new Node(name, null, at) { LocalEuler = new(0f, yaw, 0f) };
            // Each part is a node with a drawer of its own, so a person counts as five pieces.
            foreach (Mesh part in parts) new Node("part", node).Add<MeshDrawer>().With(part, surface);
            return node;
        }
    }

    static readonly Color[] PAINT = [new(0.91f, 0.86f, 0.73f), new(0.64f, 0.76f, 0.65f), new(0.55f, 0.71f, 0.79f), new(0.83f, 0.59f, 0.49f)];
    static readonly Color LEAF = new(0.30f, 0.62f, 0.28f), WOOD = new(0.42f, 0.27f, 0.17f), SKIN = new(0.93f, 0.74f, 0.58f), TILE = new(0.27f, 0.34f, 0.40f);

    static Mesh[] House(int seed)
    {
        // Heights are 3.2, 5.8 or 8.4 m, and the loop over the floors below fits one, two or three
        // rows of windows into them.
        float h = 3.2f + seed % 3 * 2.6f;
        Color wall = PAINT[seed % PAINT.Length];
        var body = new Geometry { Surface = seed % 2 == 0 ? Superficie.Yeso : Superficie.Madera };
        body.Box(new(0f, h / 2f, 0f), new(7f, h, 6f), wall);
        var panes = new Geometry { Surface = Superficie.Liso };
        for (int floor = 0; floor * 2.6f + 2f < h; floor++)
            for (int side = -1; side <= 1; side += 2)
                for (int i = -1; i <= 1; i++)
                {
                    // The wall ends at 3 m, so the centre of the pane lies just outside it and the
                    // glass is not hidden in the wall.
                    Vector3 at = new(i * 2f, floor * 2.6f + 1.6f, side * 3.02f);
                    // Of three neighbouring windows exactly one is lit, and it shifts by one from
                    // floor to floor and from seed to seed.
                    panes.Surface = (seed + i + floor) % 3 == 0 ? Superficie.Luz : Superficie.Liso;
                    panes.Box(at, new(1f, 1.2f, 0.06f), panes.Surface == Superficie.Luz ? new(1f, 0.9f, 0.6f) : KuvraLowPoly.Glass);
                    // The bars and the sill go into the same geometry, so the surface is set back
                    // before they are added.
                    panes.Surface = Superficie.Liso;
                    for (int bar = -1; bar <= 1; bar++) panes.Box(at + new Vector3(bar * 0.5f, 0f, 0.03f * side), new(0.1f, 1.3f, 0.1f), KuvraLowPoly.Trim);
                    panes.Box(at - new Vector3(0f, 0.65f, -0.08f * side), new(1.3f, 0.1f, 0.25f), KuvraLowPoly.Trim);
                }
        var top = new Geometry();
        top.Roof(7.4f, 6.4f, h, 2f, wall, TILE);
        // Fourteen strips, 0.44 m apart from -2.9 to 2.82, across the depth of the roof.
        for (int row = 0; row < 14; row++) top.Box(new(0f, h + 0.05f, row * 0.44f - 2.9f), new(7.5f, 0.08f, 0.1f), TILE);
        return [body.Finish("house"), panes.Finish("windows"), top.Finish("roof")];
    }

    static Mesh[] Person(int seed)
    {
        Color shirt = PAINT[seed % PAINT.Length];
        // A tapering beam with a round end in skin colour. Each limb becomes a mesh of its own,
        // apart from the body.
        Mesh Limb(Vector3 from, Vector3 to, Color c)
        {
            var g = new Geometry { Surface = Superficie.Liso };
            g.Beam(from, to, 0.09f, c, 10, 0.07f);
            g.Crown(to, new(0.1f, 0.1f, 0.1f), SKIN, seed, 10, false);
            return g.Finish("limb");
        }
        var body = new Geometry { Surface = Superficie.Liso };
        body.Crown(new(0f, 1.15f, 0f), new(0.26f, 0.36f, 0.2f), shirt, seed, 14, false);
        body.Crown(new(0f, 1.68f, 0f), new(0.17f, 0.2f, 0.17f), SKIN, seed, 18, false);
        body.Crown(new(0f, 1.78f, -0.02f), new(0.19f, 0.14f, 0.19f), WOOD, seed, 18, false);
        for (int i = 0; i < 12; i++) body.Box(new(0f, 0.85f + i * 0.04f, 0.19f), new(0.03f, 0.02f, 0.02f), KuvraLowPoly.Trim);
        return [body.Finish("person"), Limb(new(-0.3f, 1.35f, 0f), new(-0.36f, 0.85f, 0f), shirt), Limb(new(0.3f, 1.35f, 0f), new(0.36f, 0.85f, 0f), shirt),
            Limb(new(-0.12f, 0.8f, 0f), new(-0.12f, 0.06f, 0f), TILE), Limb(new(0.12f, 0.8f, 0f), new(0.12f, 0.06f, 0f), TILE)];
    }

    static Mesh[] Animal(int seed)
    {
        var body = new Geometry { Surface = Superficie.Liso };
        body.Crown(new(0f, 0.95f, 0f), new(0.45f, 0.42f, 0.9f), PAINT[0], seed, 36, false);
        body.Crown(new(0f, 1.25f, 1f), new(0.24f, 0.26f, 0.34f), PAINT[3], seed, 30, false);
        // The angle i is in radians, so ten patches go once around the body and somewhat further,
        // without falling on the same spots.
        for (int i = 0; i < 10; i++) body.Crown(new(0.3f * MathF.Cos(i), 1f, 0.7f * MathF.Sin(i)), new(0.2f, 0.3f, 0.2f), WOOD, i, 8, false);
        var parts = new List<Mesh> { body.Finish("animal") };
        for (int leg = 0; leg < 5; leg++)
        {
            var g = new Geometry { Surface = Superficie.Liso };
            // The remainder picks the side and the whole division the row: legs 0 and 1 stand at z
            // = -0.6, legs 2 and 3 at z = 0.
            Vector3 foot = new(leg % 2 * 0.5f - 0.25f, 0.02f, leg / 2 * 0.6f - 0.6f);
            g.Beam(foot + new Vector3(0f, 0.7f, 0f), foot, 0.09f, PAINT[0], 10, 0.07f);
            parts.Add(g.Finish("leg"));
        }
        return [.. parts];
    }

    static Mesh[] Tree(int seed)
    {
        var trunk = new Geometry { Surface = Superficie.Madera };
        trunk.Beam(Vector3.Zero, new(0f, 1.8f, 0f), 0.16f, WOOD, 6, 0.11f);
        var crown = new Geometry { Surface = Superficie.Liso };
        crown.Crown(new(0f, 3f, 0f), new(1.3f, 1.5f, 1.3f), LEAF, seed, 10, seed % 2 == 0);
        return [trunk.Finish("trunk"), crown.Finish("crown")];
    }

    static Mesh[] Prop(int seed)
    {
        var a = new Geometry { Surface = Superficie.Madera };
        for (int i = 0; i < 6; i++) a.Box(new(0f, 0.45f + i * 0.08f, i * 0.02f), new(1.4f, 0.05f, 0.1f), WOOD);
        var b = new Geometry { Surface = Superficie.Liso };
        for (int i = 0; i < 4; i++) b.Beam(new(i * 0.4f - 0.6f, 0f, 0f), new(i * 0.4f - 0.6f, 0.6f, 0f), 0.04f, KuvraLowPoly.Iron, 5, -1f);
        return [a.Finish("slats"), b.Finish("legs")];
    }

    static void Ground()
    {
        const float CELL = 20f;
        var lawn = Fabrica.LitIA("pasto", Color.White, 1f, 1f);
        // The cells start at -half and may reach beyond the far edge: with half = 34 there are
        // four a side, ending at 46.
        for (float x = -half; x < half; x += CELL)
            for (float z = -half; z < half; z += CELL)
            {
                var street = new Geometry { Surface = Superficie.Agreste };
                // Eight pieces of 2.5 m fill the cell's 20 m; adding 1.25 puts each box in the
                // middle of its piece.
                for (float s = 0f; s < CELL; s += 2.5f)
                {
                    street.Box(new(x + s + 1.25f, 0.03f, z + 3.5f), new(2.5f, 0.04f, 7f), new(0.4f, 0.38f, 0.42f));
                    // The stripe begins at 0.05 m, exactly where the road below it ends, so the
                    // two do not cover each other.
                    street.Box(new(x + s + 1.25f, 0.06f, z + 3.5f), new(1.2f, 0.02f, 0.15f), KuvraLowPoly.Trim);
                    street.Box(new(x + s + 1.25f, 0.08f, z + 7.2f), new(2.5f, 0.14f, 0.3f), KuvraLowPoly.Trim);
                }
                new Node("Street").Add<MeshDrawer>().With(street.Finish("street"), KuvraLowPoly.SurfaceMaterial, ShadowMode.Off);
                new Node("Lawn", null, new(x + CELL / 2f, 0f, z + CELL / 2f)) { LocalScale = new(2f, 1f, 2f) }
                    .Add<MeshDrawer>().With(Shapes.Of(Shape.Plane), lawn, ShadowMode.Off);
            }
    }

    static void Forest(Town town, LocalRandom random)
    {
        for (int wood = 0; wood < 20; wood++)
        {
            var g = new Geometry { Surface = Superficie.Liso };
            // Whole division: 480 trees give 24 to each wood, 1400 give 70.
            for (int i = 0; i < town.ForestTrees / 20; i++)
            {
                // Each wood keeps to its own 18 degrees of the ring, so its mesh can be out of
                // view as a whole. The ring starts at 1.5 * half, beyond the corners of the
                // square, which are about 1.41 * half from the centre.
                float angle = (wood + random.NextFloat()) * Calc.TAU / 20f, d = half * 1.5f + random.Range(0f, 40f);
                Vector3 at = new(MathF.Cos(angle) * d, 0f, MathF.Sin(angle) * d);
                g.Beam(at, at + new Vector3(0f, 2f, 0f), 0.2f, WOOD, 5, 0.15f);
                g.Crown(at + new Vector3(0f, 4f, 0f), new(1.5f, 2.4f, 1.5f), LEAF, i, 10, true);
            }
            new Node("Forest").Add<MeshDrawer>().With(g.Finish("forest"), KuvraLowPoly.SurfaceMaterial, ShadowMode.Off);
        }
    }

    static void Cones(Town town, LocalRandom random)
    {
        Material light = Fabrica.Transp(new(1f, 0.85f, 0.5f, 0.12f));
        var g = new Geometry();
        g.Frustum(Vector3.Zero, 3.6f, 4.2f, 0.3f, Color.White);
        Mesh cone = g.Finish("cone");
        for (int i = 0; i < town.Cones; i++)
        {
            Vector3 at = new(random.Range(-half, half), 0.1f, random.Range(-half, half));
            new Node("Cone", null, at).Add<MeshDrawer>().With(cone, light, ShadowMode.Off);
            // Only the cones 0, 16, 32 and so on get a real light: one in the small town, 15 in
            // the largest.
            if (i % 16 != 0) continue;
            var lamp = new Node("Lamp", null, at + new Vector3(0f, 4.2f, 0f)).Add<Light>();
            (lamp.Range, lamp.Intensity, lamp.Color) = (9f, 1.7f, new(1f, 0.8f, 0.5f));
        }
    }

    static void Storm()
    {
        storm = new Node("Storm");
        // These slabs must be the first 44 children of the storm, because Walk turns them by
        // index; the dust is therefore added after them.
        for (int i = 0; i < 44; i++)
        {
            // Each slab has its own colour and so its own material. Dividing by 43 lets the last
            // one reach the full end colour.
            Material m = Fabrica.Solido(Color.Lerp(new(0.95f, 0.9f, 0.8f), new(0.6f, 0.85f, 1f), i / 43f));
            m.SetFloat("_Trasluz", 1f);
            new Node("Slab", storm, new(0f, i * 0.16f, 0f)) { LocalEuler = new(0f, i * 15f, 0f), LocalScale = new(0.8f + i * 0.07f, 0.22f, 0.8f + i * 0.07f) }
                .Add<MeshDrawer>().With(Fabrica.MeshCuboBisel(1f, 0.2f, 1f, 0.1f), m);
        }
        Dust(500, 400f, new(0f, 0.5f, 0f));
    }

    /// <summary>
    /// With 400 particles a second living 1.2 to 1.3 s, 480 to 520 would be alive, so the number
    /// stays close to the limit of 500.
    /// </summary>
    static void Dust(int max, float rate, Vector3 at)
    {
        var dust = new Node("Dust", storm, at).Add<Particles>();
        (dust.Max, dust.Rate, dust.Shape, dust.Radius) = (max, rate, EmitterShape.Circle, 2f);
        (dust.Size, dust.Life, dust.Speed) = (new(0.3f, 0.9f), new(1.2f, 1.3f), new(1f, 3f));
        dust.Material = Fabrica.MatParticulas();
        dust.ColorA = dust.ColorB = new(0.9f, 0.8f, 0.7f, 0.4f);
    }

    /// <summary>The storm crosses the town near its edge, the camera looks along its way into the whole of it.</summary>
    static void Walk()
    {
        float t = Clock.Now;
        for (int i = 0; i < walkers.Count; i++)
        {
            var (node, at, phase) = walkers[i];
            // Reckoned from the starting place and not from the last position, so nobody drifts
            // away: a circle of 3 m radius, once in about 12.6 s.
            node.Position = at + new Vector3(MathF.Sin(t * 0.5f + phase) * 3f, 0f, MathF.Cos(t * 0.5f + phase) * 3f);
        }
        Vector3 way = Vector3.Normalize(new(1f, 0f, 1f));
        // Sways by 4 m along the diagonal around 0.9 * half before the centre, which for the small
        // town is 30.6 m.
        storm.Position = way * (-half * 0.9f + MathF.Sin(t * 0.3f) * 4f);
        // Three degrees for each frame, whatever its length, with neighbouring slabs turning
        // against each other.
        for (int i = 0; i < 44; i++) storm[i].Rotate(0f, i % 2 == 0 ? 3f : -3f, 0f);
        BentWorld.Set(storm.Position, 0.0032f, 60f);
        // Follows the storm's new position, so it must come after the storm has moved: 17 m behind
        // it and 13 m up, looking at a point 12 m ahead of it.
        eye.Position = storm.Position - way * 17f + new Vector3(0f, 13f, 0f);
        eye.Rotation = Turn.Look(storm.Position + way * 12f + new Vector3(0f, 3f, 0f) - eye.Position);
    }
}

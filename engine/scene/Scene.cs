using System.Reflection;

namespace Kuvra.Engine;

/// <summary>
/// The one scene: its roots, the order of a frame, and what survives a reload. Runs without a window, a graphics card or
/// a sound device; tests step it by hand with <see cref="Frame"/>.
/// </summary>
public static class Scene
{
    static readonly List<Node> roots = [];
    static readonly List<Node> kept = [];
    static readonly List<EngineObject> graveyard = [];
    static readonly List<(Node node, float at)> condemned = [];
    static readonly StepList steps = new(late: false), lateSteps = new(late: true), guis = new(late: false);
    static readonly List<Behaviour> waitingForStart = [], withRoutines = [];
    static readonly Dictionary<Type, (bool step, bool late, bool gui)> overrides = [];
    static Action? pendingLoad;
    static long serial;

    /// <summary>Runs after every load, between the wake and the start of the new scene.</summary>
    public static event Action? Loaded;

    internal static long NextSerial() => ++serial;
    internal static void AddRoot(Node node) => roots.Add(node);
    internal static void RemoveRoot(Node node) => roots.Remove(node);

    public static IReadOnlyList<Node> Roots => roots;

    public static Node? FindRoot(string name)
    {
        for (int i = 0; i < roots.Count; i++)
            if (roots[i].Name == name) return roots[i];
        return null;
    }

    /// <summary>The first component of a kind anywhere in the scene, inactive nodes included.</summary>
    public static T? Find<T>() where T : class
    {
        for (int i = 0; i < roots.Count; i++)
            if (roots[i].GetBelow<T>() is { } found) return found;
        return null;
    }

    public static void CollectAll<T>(List<T> into) where T : class
    {
        for (int i = 0; i < roots.Count; i++) roots[i].CollectTree(into);
    }

    // ── loading ─────────────────────────────────────────────────────────────
    /// <summary>
    /// Asks for a new scene. The current frame ends on the old one; then every old object goes with all its callbacks,
    /// and only then <paramref name="build"/> makes the new one.
    /// </summary>
    public static void Load(Action build) => pendingLoad = build;

    public static bool LoadPending => pendingLoad != null;

    /// <summary>Keeps a root node through every load.</summary>
    public static void Keep(Node root) => kept.Add(root);

    /// <summary>Carries out a load that was asked for, and says whether there was one. Each frame does this by itself.</summary>
    public static bool FinishLoad()
    {
        if (pendingLoad is not { } build) return false;
        pendingLoad = null;
        Clear();
        build();
        Loaded?.Invoke();
        Clock.ForgiveNextFrame();
        return true;
    }

    /// <summary>Destroys everything that is not kept, to the end. A load that was asked for is forgotten.</summary>
    public static void Clear()
    {
        pendingLoad = null;
        for (int i = roots.Count - 1; i >= 0; i--)
            if (i < roots.Count && !kept.Contains(roots[i])) roots[i].DestroyNow();
        BuryDead();
        condemned.Clear();
    }

    // ── a frame ─────────────────────────────────────────────────────────────
    /// <summary>One frame of the game without its picture. <paramref name="seconds"/> is real time.</summary>
    public static void Frame(float seconds)
    {
        bool loaded = FinishLoad();
        Clock.Advance(seconds);
        float dt = Clock.Dt;

        StartAll();
        steps.Run(dt);
        StepRoutines();
        Body.StepAll(dt);

        StartAll();
        lateSteps.Run(dt);
        StartAll();

        DestroyDue();
        BuryDead();

        Particles.StepAll(dt);
        TrailDrawer.StepAll();

        // The first start builds the world, which takes longer than the load itself.
        if (loaded) Clock.ForgiveNextFrame();
    }

    /// <summary>
    /// One GUI pass over everything that has an entry for it, until one has used the event. What was added first lies on top: it
    /// hears input first and draws last.
    /// </summary>
    internal static void RunGui(bool topFirst) => guis.RunGui(topFirst);

    static void StartAll()
    {
        // Starts may create more; those are due in the same round.
        for (int i = 0; i < waitingForStart.Count; i++) waitingForStart[i].RunStart();
        waitingForStart.Clear();
    }

    static void StepRoutines()
    {
        for (int i = withRoutines.Count - 1; i >= 0; i--)
            if (!withRoutines[i].Running || !withRoutines[i].StepRoutines()) withRoutines.RemoveAt(i);
    }

    static void DestroyDue()
    {
        for (int i = condemned.Count - 1; i >= 0; i--)
        {
            var (node, at) = condemned[i];
            if (!node.Destroyed && Clock.Now < at) continue;
            condemned.RemoveAt(i);
            node.Destroy();
        }
    }

    /// <summary>After GUI actions: what they have made starts before it is seen, what they have destroyed goes.</summary>
    internal static void Settle()
    {
        StartAll();
        BuryDead();
    }

    /// <summary>Runs the last callbacks of everything destroyed since the last time.</summary>
    static void BuryDead()
    {
        for (int i = 0; i < graveyard.Count; i++)
        {
            if (graveyard[i] is Node node) node.RunLastCallbacks();
            else if (graveyard[i] is Component component)
            {
                component.RunLastCallbacks();
                component.Node.Detach(component);
            }
        }
        graveyard.Clear();
    }

    internal static void Bury(EngineObject dead) => graveyard.Add(dead);
    internal static void DestroyLater(Node node, float seconds) => condemned.Add((node, Clock.Now + seconds));
    internal static void HasRoutines(Behaviour owner)
    {
        if (!withRoutines.Contains(owner)) withRoutines.Add(owner);
    }

    internal static void Enter(Behaviour b)
    {
        if (!b.Started) waitingForStart.Add(b);
        var has = Overrides(b.GetType());
        if (has.step) steps.Add(b);
        if (has.late) lateSteps.Add(b);
        if (has.gui) guis.Add(b);
    }

    internal static void Leave(Behaviour b)
    {
        var has = Overrides(b.GetType());
        if (has.step) steps.Remove(b);
        if (has.late) lateSteps.Remove(b);
        if (has.gui) guis.Remove(b);
    }

    /// <summary>Which of the per-frame entries a type really has: the others are never called.</summary>
    static (bool step, bool late, bool gui) Overrides(Type type)
    {
        if (overrides.TryGetValue(type, out var known)) return known;
        const BindingFlags ANY = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public;
        bool Has(string name) => type.GetMethod(name, ANY)!.DeclaringType != typeof(Behaviour);
        return overrides[type] = (Has("Step"), Has("LateStep"), Has("OnGui"));
    }

    /// <summary>Behaviours in the order in which they were added. Entries may come and go while the list is walked.</summary>
    sealed class StepList(bool late)
    {
        readonly List<Behaviour> list = [];
        int cursor = -1;
        bool backwards;

        int Place(Behaviour b)
        {
            int low = 0, high = list.Count;
            while (low < high)
            {
                int middle = (low + high) / 2;
                if (Before(list[middle], b)) low = middle + 1; else high = middle;
            }
            return low;
        }

        bool Before(Behaviour a, Behaviour b)
        {
            if (late && a.LateOrder != b.LateOrder) return a.LateOrder < b.LateOrder;
            return a.Serial < b.Serial;
        }

        public void Add(Behaviour b)
        {
            int at = Place(b);
            list.Insert(at, b);
            if (at <= cursor) cursor++;
        }

        public void Remove(Behaviour b)
        {
            int at = Place(b);
            if (at >= list.Count || list[at] != b) return;
            list.RemoveAt(at);
            if (at < cursor || (at == cursor && !backwards)) cursor--;
        }

        public void Run(float dt)
        {
            for (cursor = 0; cursor < list.Count; cursor++)
            {
                Behaviour b = list[cursor];
                if (!b.Started || b.Destroyed) continue;
                if (late) b.RunLateStep(dt); else b.RunStep(dt);
            }
            cursor = -1;
        }

        public void RunGui(bool forward)
        {
            backwards = !forward;
            for (cursor = forward ? 0 : list.Count - 1; cursor >= 0 && cursor < list.Count && !Gui.Event.Used; cursor += forward ? 1 : -1)
                if (list[cursor].Started && !list[cursor].Destroyed) list[cursor].RunGui();
            cursor = -1;
            backwards = false;
        }
    }
}

namespace Kuvra.Engine;

/// <summary>
/// Something that belongs to a node. The order of its life: <see cref="Wake"/> and <see cref="OnEnable"/> inside the call
/// that adds it (on an inactive node: when the node is first activated), <see cref="OnDisable"/>, <see cref="OnDestroy"/>.
/// </summary>
public abstract class Component : EngineObject
{
    bool enabled = true, woken, running, buried;

    public Node Node { get; private set; } = null!;

    /// <summary>The component's own switch.</summary>
    public bool Enabled
    {
        get => enabled;
        set { if (value != enabled) { enabled = value; Update(); } }
    }

    /// <summary>Switched on, on a node that is active with all above it, and not destroyed.</summary>
    public bool Running => running && !Destroyed;

    protected virtual void Wake() { }
    protected virtual void OnEnable() { }
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }

    // What the engine's own component families do when they come and go.
    internal virtual void Enter() { }
    internal virtual void Leave() { }

    internal void Attach(Node node)
    {
        Node = node;
        Name = GetType().Name;
        Serial = Scene.NextSerial();
        Update();
    }

    /// <summary>Counts components in the order in which they were added, which is the order of the steps.</summary>
    internal long Serial { get; private set; }

    internal void NodeActiveChanged() => Update();

    void Update()
    {
        if (Destroyed || buried) return;
        if (!woken)
        {
            if (!Node.ActiveInTree) return;
            woken = true;
            Wake();          // may switch itself off, or destroy itself
            if (Destroyed) return;
        }
        bool should = enabled && Node.ActiveInTree;
        if (should == running) return;
        running = should;
        if (should) { Enter(); OnEnable(); }
        else { Leave(); OnDisable(); }
    }

    /// <summary>Takes the component off its node: dead to every test at once, callbacks at the end of the frame.</summary>
    public override void Destroy()
    {
        if (Destroyed) return;
        MarkDestroyed();
        Scene.Bury(this);
    }

    public void DestroyNow()
    {
        if (Destroyed) return;
        MarkDestroyed();
        RunLastCallbacks();
        Node.Detach(this);
    }

    internal void MarkDestroyed() => Destroyed = true;

    internal void RunLastCallbacks()
    {
        if (buried) return;
        buried = true;
        if (running) { running = false; Leave(); OnDisable(); }
        if (woken) OnDestroy();
    }
}

/// <summary>
/// A component with rules of its own: it starts once before its first step and always before its first picture, then
/// steps every frame while it runs. A behaviour that is off costs nothing.
/// </summary>
public abstract class Behaviour : Component
{
    List<Routine>? routines;

    /// <summary>Never inside the creating call: for a scene, after the whole build.</summary>
    protected virtual void Start() { }

    /// <summary>Every frame, also with dt = 0 in a pause.</summary>
    protected virtual void Step(float dt) { }

    /// <summary>After the steps of everybody, lower <see cref="LateOrder"/> first.</summary>
    protected virtual void LateStep(float dt) { }

    /// <summary>Called for each input event and once for the repaint; see <see cref="Gui"/>. The component added first lies on top.</summary>
    protected virtual void OnGui() { }

    /// <summary>The follow camera is -100, so that everybody else sees where it has gone.</summary>
    protected internal virtual int LateOrder => 0;

    internal bool Started { get; private set; }

    internal override void Enter() => Scene.Enter(this);

    internal override void Leave()
    {
        Scene.Leave(this);
        routines?.Clear();
    }

    internal void RunStart()
    {
        if (Started || !Running) return;
        Started = true;
        Start();
    }

    internal void RunStep(float dt) => Step(dt);
    internal void RunLateStep(float dt) => LateStep(dt);

    internal void RunGui()
    {
        Gui.ResetState();
        OnGui();
    }


    /// <summary>
    /// Runs a timed routine up to its first wait inside this call. It ends with the component, or when the component or
    /// its node is switched off.
    /// </summary>
    public void Run(IEnumerator<Wait> steps)
    {
        var routine = new Routine(steps);
        if (!routine.Advance()) return;
        routines ??= [];
        routines.Add(routine);
        Scene.HasRoutines(this);
    }

    /// <summary>Advances the routines that are due. False when none is left.</summary>
    internal bool StepRoutines()
    {
        if (routines == null) return false;
        for (int i = 0, n = routines.Count; i < n && i < routines.Count; i++)
        {
            Routine routine = routines[i];
            if (!routine.Due || routine.Advance()) continue;
            int at = routines.IndexOf(routine);   // the routine may have switched us off and emptied the list
            if (at >= 0) { routines.RemoveAt(at); i--; n--; }
        }
        return routines.Count > 0;
    }
}

/// <summary>What a timed routine yields: the next frame, scaled seconds (they stand still in a pause) or real ones.</summary>
public readonly struct Wait
{
    internal readonly float Scaled, Real;
    Wait(float scaled, float real) { Scaled = scaled; Real = real; }

    public static Wait Frame => default;
    public static Wait Seconds(float seconds) => new(MathF.Max(seconds, 0.00001f), 0f);
    public static Wait RealSeconds(float seconds) => new(0f, MathF.Max(seconds, 0.00001f));
}

sealed class Routine(IEnumerator<Wait> steps)
{
    float scaledUntil, realUntil;
    int frame;

    public bool Due => Clock.Frame > frame && Clock.Now >= scaledUntil && Clock.UnscaledNow >= realUntil;

    public bool Advance()
    {
        frame = Clock.Frame;
        if (!steps.MoveNext()) return false;
        Wait wait = steps.Current;
        scaledUntil = wait.Scaled > 0f ? Clock.Now + wait.Scaled : 0f;
        realUntil = wait.Real > 0f ? Clock.UnscaledNow + wait.Real : 0f;
        return true;
    }
}

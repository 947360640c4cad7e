using System.Collections;

namespace Kuvra.Engine;

/// <summary>
/// A place in the scene: a name, a position, children, components. Matrices are cached: reading a world position in a
/// loop costs a load, and moving a node only marks what hangs below it.
/// </summary>
public sealed class Node : EngineObject, IEnumerable<Node>
{
    readonly List<Node> children = [];
    readonly List<Component> components = [];
    Vector3 localPosition, localScale = Vector3.One;
    Quaternion localRotation = Quaternion.Identity;
    Matrix4x4 toWorld = Matrix4x4.Identity;
    Quaternion rotation = Quaternion.Identity;
    bool stale = true, active = true;

    /// <summary>A new empty node: no rotation, scale 1. No parent makes a root of the scene.</summary>
    public Node(string name, Node? parent = null, Vector3 localPosition = default)
    {
        Name = name;
        this.localPosition = localPosition;
        if (parent.Alive())
        {
            Parent = parent;
            parent.children.Add(this);
            ActiveInTree = parent.ActiveInTree;
        }
        else
        {
            ActiveInTree = true;
            Scene.AddRoot(this);
        }
    }

    // ── the tree ────────────────────────────────────────────────────────────
    public Node? Parent { get; private set; }

    /// <summary>In order of creation, new ones last. A destroyed child leaves at once: walk backwards when you destroy on the way.</summary>
    public int ChildCount => children.Count;
    public Node this[int index] => children[index];
    public Node LastChild => children[^1];
    public List<Node>.Enumerator GetEnumerator() => children.GetEnumerator();
    IEnumerator<Node> IEnumerable<Node>.GetEnumerator() => children.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => children.GetEnumerator();

    /// <summary>Hangs the node elsewhere, as the last child. Local values stay, unless the place in the world is to be kept.</summary>
    public void SetParent(Node? parent, bool keepWorld = false)
    {
        if (!parent.Alive()) parent = null;
        if (parent == Parent) return;
        Matrix4x4 world = keepWorld ? ToWorld : default;
        Quaternion turn = keepWorld ? Rotation : default;

        if (Parent != null) Parent.children.Remove(this); else Scene.RemoveRoot(this);
        Parent = parent;
        if (parent != null) parent.children.Add(this); else Scene.AddRoot(this);

        if (keepWorld)
        {
            Matrix4x4 local = parent == null ? world : world * parent.ToLocal;
            localPosition = local.Translation;
            localRotation = parent == null ? turn : Quaternion.Normalize(Quaternion.Inverse(parent.Rotation) * turn);
            Matrix4x4 unturned = local * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(localRotation));
            localScale = new Vector3(unturned.M11, unturned.M22, unturned.M33);
        }
        MarkStale();
        RefreshActive();
    }

    /// <summary>The direct child of exactly this name.</summary>
    public Node? Child(string name)
    {
        for (int i = 0; i < children.Count; i++)
            if (children[i].Name == name) return children[i];
        return null;
    }

    /// <summary>All nodes below this one, depth first in order of creation, inactive ones included.</summary>
    public void CollectBelow(List<Node> into)
    {
        for (int i = 0; i < children.Count; i++)
        {
            into.Add(children[i]);
            children[i].CollectBelow(into);
        }
    }

    public bool IsBelow(Node ancestor)
    {
        for (Node? n = Parent; n != null; n = n.Parent)
            if (n == ancestor) return true;
        return false;
    }

    // ── place ───────────────────────────────────────────────────────────────
    public Vector3 LocalPosition
    {
        get => localPosition;
        set { if (value != localPosition) { localPosition = value; MarkStale(); } }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set { if (value != localRotation) { localRotation = value; MarkStale(); } }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set { if (value != localScale) { localScale = value; MarkStale(); } }
    }

    /// <summary>Degrees about z, then x, then y. Reading works the angles out of the rotation.</summary>
    public Vector3 LocalEuler { get => Turn.ToEuler(localRotation); set => LocalRotation = Turn.Euler(value); }
    public Vector3 Euler { get => Turn.ToEuler(Rotation); set => Rotation = Turn.Euler(value); }

    public Vector3 Position
    {
        get { if (stale) Refresh(); return toWorld.Translation; }
        set => LocalPosition = Parent == null ? value : Vector3.Transform(value, Parent.ToLocal);
    }

    public Quaternion Rotation
    {
        get { if (stale) Refresh(); return rotation; }
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * value);
    }

    /// <summary>Accumulated scale, as long as the axes of the two frames agree.</summary>
    public Vector3 WorldScale
    {
        get
        {
            if (stale) Refresh();
            return new Vector3(
                new Vector3(toWorld.M11, toWorld.M12, toWorld.M13).Length(),
                new Vector3(toWorld.M21, toWorld.M22, toWorld.M23).Length(),
                new Vector3(toWorld.M31, toWorld.M32, toWorld.M33).Length());
        }
    }

    /// <summary>Row-vector matrix from local space to the world.</summary>
    public ref readonly Matrix4x4 ToWorld
    {
        get { if (stale) Refresh(); return ref toWorld; }
    }

    public Matrix4x4 ToLocal => Matrix4x4.Invert(ToWorld, out var inverse) ? inverse : Matrix4x4.Identity;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 PointToWorld(Vector3 local) => Vector3.Transform(local, ToWorld);
    public Vector3 PointToLocal(Vector3 world) => Vector3.Transform(world, ToLocal);

    /// <summary>Turns a direction without scaling it.</summary>
    public Vector3 DirectionToWorld(Vector3 local) => Vector3.Transform(local, Rotation);
    public Vector3 DirectionToLocal(Vector3 world) => Vector3.Transform(world, Quaternion.Inverse(Rotation));

    /// <summary>Turns about the node's own axes.</summary>
    public void Rotate(Vector3 degrees) => LocalRotation = Quaternion.Normalize(localRotation * Turn.Euler(degrees));
    public void Rotate(float x, float y, float z) => Rotate(new Vector3(x, y, z));

    /// <summary>Grows by one whenever the node's place in the world may have changed.</summary>
    public int Moves { get; private set; }

    void MarkStale()
    {
        Moves++;
        if (stale) return;   // everything below was marked when this node was
        stale = true;
        for (int i = 0; i < children.Count; i++) children[i].MarkStale();
    }

    void Refresh()
    {
        var local = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        local.Translation = localPosition;
        if (Parent == null)
        {
            toWorld = local;
            rotation = localRotation;
        }
        else
        {
            toWorld = local * Parent.ToWorld;
            rotation = Parent.Rotation * localRotation;
        }
        stale = false;
    }

    // ── active or not ───────────────────────────────────────────────────────
    /// <summary>The node's own switch. Off: no steps, no drawing, no particles for it and all below it.</summary>
    public bool Active
    {
        get => active;
        set { if (value != active) { active = value; RefreshActive(); } }
    }

    public bool ActiveInTree { get; private set; }

    void RefreshActive()
    {
        bool now = active && (Parent?.ActiveInTree ?? true);
        if (now == ActiveInTree) return;
        ActiveInTree = now;
        for (int i = 0; i < components.Count; i++) components[i].NodeActiveChanged();
        for (int i = 0; i < children.Count; i++) children[i].RefreshActive();
    }

    // ── components ──────────────────────────────────────────────────────────
    /// <summary>Adds a component. It wakes inside this call, before the caller can set a field.</summary>
    public T Add<T>() where T : Component, new()
    {
        var component = new T();
        components.Add(component);
        component.Attach(this);
        return component;
    }

    public T? Get<T>() where T : class
    {
        for (int i = 0; i < components.Count; i++)
            if (components[i] is T { } found && !components[i].Destroyed) return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first one on this node or below it, inactive nodes included.</summary>
    public T? GetBelow<T>() where T : class
    {
        if (Get<T>() is { } own) return own;
        for (int i = 0; i < children.Count; i++)
            if (children[i].GetBelow<T>() is { } found) return found;
        return null;
    }

    /// <summary>The first one on this node or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (Node? n = this; n != null; n = n.Parent)
            if (n.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>Appends the components on this node to a list that the caller owns.</summary>
    public void Collect<T>(List<T> into) where T : class
    {
        for (int i = 0; i < components.Count; i++)
            if (components[i] is T found && !components[i].Destroyed) into.Add(found);
    }

    /// <summary>The same for this node and all below it, depth first in order of creation, inactive ones included.</summary>
    public void CollectTree<T>(List<T> into) where T : class
    {
        Collect(into);
        for (int i = 0; i < children.Count; i++) children[i].CollectTree(into);
    }

    internal void Detach(Component component) => components.Remove(component);

    // ── the end ─────────────────────────────────────────────────────────────
    /// <summary>
    /// From this call on the node and all below it are dead to every test. Fields and the last position stay readable
    /// until the end of the frame, when the callbacks run.
    /// </summary>
    public override void Destroy()
    {
        if (Destroyed) return;
        Unhang();
        MarkDestroyed();
        Scene.Bury(this);
    }

    /// <summary>The same with all callbacks inside this call.</summary>
    public void DestroyNow()
    {
        if (Destroyed) return;
        Unhang();
        MarkDestroyed();
        RunLastCallbacks();
    }

    /// <summary>Destroys the node after so many seconds of scaled time.</summary>
    public void DestroyAfter(float seconds) => Scene.DestroyLater(this, seconds);

    void Unhang()
    {
        if (Parent != null) Parent.children.Remove(this); else Scene.RemoveRoot(this);
    }

    void MarkDestroyed()
    {
        Destroyed = true;
        for (int i = 0; i < components.Count; i++) components[i].MarkDestroyed();
        for (int i = 0; i < children.Count; i++) children[i].MarkDestroyed();
    }

    internal void RunLastCallbacks()
    {
        for (int i = 0; i < components.Count; i++) components[i].RunLastCallbacks();
        for (int i = 0; i < children.Count; i++) children[i].RunLastCallbacks();
        // Whoever still holds a part of an old scene must not keep all of it in memory.
        components.Clear();
        children.Clear();
    }
}

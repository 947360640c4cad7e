namespace Kuvra.Engine;

public enum ShadowMode { Off, On, TwoSided, Only }

/// <summary>Anything the renderer draws for a node. Renderers register in flat arrays; see <see cref="Drawers"/>.</summary>
public abstract class Drawer : Component
{
    /// <summary>Shared by reference: one material may serve thousands.</summary>
    public Material? Material;
    public ShadowMode Shadows = ShadowMode.On;
    public bool ReceiveShadows = true;

    /// <summary>1 follows the bent ground; 0 stays where it is, like sky and clouds.</summary>
    public float Bend = 1f;

    /// <summary>Place in the renderer's flat array, -1 while not drawn.</summary>
    internal int Slot = -1;

    /// <summary>
    /// Particles, lines and trails: adds this picture's quads to <see cref="DynamicGeometry"/>. Called once for every
    /// picture, when the camera has its final place.
    /// </summary>
    internal virtual void AddGeometry(Camera camera) { }

    internal override void Enter() => Drawers.Add(this);
    internal override void Leave() => Drawers.Remove(this);
}

/// <summary>Draws a mesh with one material for each of its triangle lists.</summary>
public sealed class MeshDrawer : Drawer
{
    public Mesh? Mesh;

    /// <summary>Materials of the second and later triangle lists.</summary>
    public Material[] MoreMaterials = [];

    // Where a renderer keeps its view of this drawer.
    internal int Record;
    internal object? RecordOwner;

    /// <summary>Upright box in the world, without the bend.</summary>
    public Bounds WorldBounds => Mesh.Alive() ? Mesh.Bounds.Through(Node.ToWorld) : new(Node.Position, Node.Position);

    public MeshDrawer With(Mesh? mesh, Material? material, ShadowMode shadows = ShadowMode.On)
    {
        Mesh = mesh;
        Material = material;
        Shadows = shadows;
        return this;
    }
}

/// <summary>Straight pieces between keys (time, value), both ends held.</summary>
public readonly struct Curve(params Vector2[] keys)
{
    public static readonly Curve One = new(new Vector2(0f, 1f));

    /// <summary>Full for most of a life, and gone at its end.</summary>
    public static readonly Curve FadeLate = new(new Vector2(0f, 1f), new Vector2(0.7f, 1f), new Vector2(1f, 0f));

    readonly Vector2[] keys = keys;

    public float At(float t)
    {
        if (keys == null || keys.Length == 0) return 1f;
        if (t <= keys[0].X) return keys[0].Y;
        for (int i = 1; i < keys.Length; i++)
            if (t <= keys[i].X) return keys[i - 1].Y + (keys[i].Y - keys[i - 1].Y) * (t - keys[i - 1].X) / MathF.Max(keys[i].X - keys[i - 1].X, 1e-6f);
        return keys[^1].Y;
    }
}

/// <summary>The flat lists of everything that is switched on and could be drawn.</summary>
public static class Drawers
{
    static readonly List<MeshDrawer> meshes = [];
    static readonly List<Drawer> soft = [];

    internal static List<MeshDrawer> Meshes => meshes;

    /// <summary>Particles, lines and trails.</summary>
    internal static List<Drawer> Soft => soft;

    internal static void Add(Drawer drawer)
    {
        if (drawer is MeshDrawer mesh) Add(meshes, mesh); else Add(soft, drawer);
    }

    internal static void Remove(Drawer drawer)
    {
        if (drawer is MeshDrawer mesh) Remove(meshes, mesh); else Remove(soft, drawer);
    }

    static void Add<T>(List<T> list, T drawer) where T : Drawer
    {
        drawer.Slot = list.Count;
        list.Add(drawer);
    }

    static void Remove<T>(List<T> list, T drawer) where T : Drawer
    {
        int at = drawer.Slot;
        if (at < 0) return;
        T last = list[^1];
        list[at] = last;
        last.Slot = at;
        list.RemoveAt(list.Count - 1);
        drawer.Slot = -1;
    }
}

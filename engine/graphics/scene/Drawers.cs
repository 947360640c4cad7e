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

namespace Kuvra.Engine;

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

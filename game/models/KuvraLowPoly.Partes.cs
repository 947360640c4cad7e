namespace Kuvra;

// How the model makers hang a mesh under a root, and the tinted materials that white meshes get their colour from.
public static partial class KuvraLowPoly
{
    /// <summary>Tinted copies of the surface material, one for each colour.</summary>
    public static readonly Dictionary<Color, Material> singTintes = [];

    /// <summary>Hangs a mesh under a model; small parts cast no shadow.</summary>
    static Node AgroPieza(string nombre, Node padre, Vector3 pos, Mesh malla, bool sombra = true)
    {
        Node parte = Place(nombre, padre, pos, malla);
        if (!sombra) SingSinSombra(parte);
        return parte;
    }

    /// <summary>A part at the model's origin; without a material of its own it has the town's.</summary>
    static Node AgroPieza(string nombre, Node padre, Mesh malla, Material? material = null, bool sombra = true)
    {
        Node parte = AgroPieza(nombre, padre, Vector3.Zero, malla, sombra);
        if (material != null) parte.Get<MeshDrawer>()!.Material = material;
        return parte;
    }

    public static void SingSinSombra(Node objeto)
    {
        if (objeto.Get<MeshDrawer>() is { } dibujo) dibujo.Shadows = ShadowMode.Off;
    }

    /// <summary>The material of a slot, made in this colour on the first call.</summary>
    public static Material AgroTinte(ref Material? slot, string nombre, Color c)
    {
        if (!slot.Alive()) slot = new Material(SurfaceMaterial) { Name = nombre, BaseColor = c.WithAlpha(1f) };
        return slot;
    }

    /// <summary>The vertex colour that shows as the wanted one under a tinted material.</summary>
    public static Color AgroCompensar(Color deseado, Color tinte)
    {
        return new(Canal(deseado.R, tinte.R), Canal(deseado.G, tinte.G), Canal(deseado.B, tinte.B));

        static float Canal(float quiere, float tiene) =>
            Color.ToDisplay(Calc.Clamp01(Color.ToLinear(quiere) / MathF.Max(Color.ToLinear(tiene), 0.001f)));
    }

    public static Material SingMatTinte(Color col)
    {
        if (singTintes.TryGetValue(col, out Material? m) && m.Alive()) return m;
        return singTintes[col] = new Material(SurfaceMaterial) { BaseColor = col };
    }
}

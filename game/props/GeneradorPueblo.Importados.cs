namespace Kuvra;

// Imported models, fitted to the place and the height that the town has for them.
public static partial class GeneradorPueblo
{
    public static Template? ModeloAnimal(string tipo) => Assets.Load<Template>($"Modelos/Animales/{tipo}LP");

    /// <summary>Puts a model under a node: centred over its origin, with its foot at yBase and the wanted height.</summary>
    public static Node? InstanciarEncajado(Template? plantilla, Node? padre, float alturaObjetivo, float yBase, string nombre)
    {
        if (!plantilla.Alive() || !padre.Alive()) return null;
        Node modelo = plantilla.Make(padre);
        modelo.Name = nombre;
        modelo.LocalPosition = Vector3.Zero;
        modelo.LocalScale = Vector3.One;

        var dibujos = new List<MeshDrawer>();
        modelo.CollectTree(dibujos);
        Matrix4x4 alPadre = padre.ToLocal;
        Bounds? caja = null;
        foreach (MeshDrawer d in dibujos)
        {
            if (!d.Mesh.Alive()) continue;
            Bounds suya = d.Mesh.Bounds.Through(d.Node.ToWorld * alPadre);
            caja = caja?.With(suya) ?? suya;
        }
        if (caja is not { } todo) return modelo;

        float s = MathF.Max(alturaObjetivo, 0.0001f) / MathF.Max(todo.Size.Y, 0.0001f);
        modelo.LocalScale = new(s);
        modelo.LocalPosition = new(-todo.Center.X * s, yBase - todo.Min.Y * s, -todo.Center.Z * s);
        return modelo;
    }

    /// <summary>The same, with the model's materials replaced by ours: they follow the bent ground.</summary>
    /// <param name="textura">For parts that bring none.</param>
    public static Node? EncajarModelo(Template? plantilla, Node? padre, float alto, float yBase, string nombre, Texture? textura)
    {
        if (InstanciarEncajado(plantilla, padre, alto, yBase, nombre) is not { } modelo) return null;
        var dibujos = new List<MeshDrawer>();
        modelo.CollectTree(dibujos);
        foreach (MeshDrawer d in dibujos)
        {
            if (d.Material.Alive()) d.Material = Vestir(d.Material);
            d.MoreMaterials = [.. d.MoreMaterials.Select(m => m.Alive() ? Vestir(m) : m)];   // an empty slot stays empty
            d.Shadows = ShadowMode.On;
        }
        return modelo;

        Material Vestir(Material suyo)
        {
            Texture? propia = DeMapa(suyo, "_BaseMap") ?? DeMapa(suyo, "_MainTex") ?? textura;
            if (propia.Alive()) return Fabrica.LitTex(propia, Color.White, 1f);
            return Fabrica.Lit(suyo.Has("_BaseColor") ? suyo.BaseColor : suyo.Has("_Color") ? suyo.GetColor("_Color") : Color.White);
        }

        static Texture? DeMapa(Material m, string mapa) => m.Has(mapa) && m.GetTexture(mapa) is var t && t != Texture.White ? t : null;
    }
}

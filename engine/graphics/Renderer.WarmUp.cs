namespace Kuvra.Engine;

public sealed partial class Renderer
{
    bool warm, warming;

    /// <summary>
    /// The first use of a program stops the game for up to a seventh of a second. So everything that could come is drawn
    /// once, small and unseen: call this while a loading picture stands on the window.
    /// </summary>
    public void WarmUp()
    {
        if (warm) return;
        warm = warming = true;
        Camera? own = Camera.Main == null ? new Node("WarmUp eye").Add<Camera>() : null;
        Camera camera = Camera.Main!;
        var stage = new Node("WarmUp", null, camera.Node.Position + camera.Node.Forward * 3f) { Rotation = camera.Node.Rotation };
        var lamp = new Node("lamp", stage, new(100f, 0f, 0f)).Add<Light>();
        lamp.Range = 0.5f;
        var picture = new Texture("warm", 4, 4);
        Material? sky = Ambience.SkyMaterial;
        float x = 0f;
        foreach (Shader shader in Shader.All)
        {
            if (shader.Family == ShaderFamily.Sky) Ambience.SkyMaterial = new Material(shader);
            if (shader.Family is ShaderFamily.Sky or ShaderFamily.Screen) continue;
            foreach (var (shape, look) in Looks(shader, picture))
            {
                x += 0.01f;
                Piece(x);
                Piece(x + 100f);        // beside the lamp
                // Veils blend too, but their programs know meshes only.
                if (look.Blends && shader.Family is ShaderFamily.Unlit or ShaderFamily.Glow)
                    new Node("quad", stage, new(x, 0f, 0f)).Add<WarmQuad>().Material = look;

                void Piece(float at) => new Node("piece", stage, new(at, 0f, 0f)) { LocalScale = new(0.1f) }.Add<MeshDrawer>().With(shape, look);
            }
        }
        // Once around the lamp, once without it.
        Draw();
        stage.Position -= camera.Node.Right * 100f;
        Draw();
        warming = false;
        Ambience.SkyMaterial = sky;
        stage.DestroyNow();
        own?.Node.DestroyNow();
    }

    /// <summary>
    /// Every mix of mesh and settings that makes another program or another way of blending. Those that no scene has are left
    /// out: each takes a tenth of a second.
    /// </summary>
    static IEnumerable<(Mesh shape, Material look)> Looks(Shader shader, Texture picture)
    {
        Mesh flat = Shapes.Of(Shape.Cube), round = Shapes.Of(Shape.Sphere), lawn = flat.Copy("lawn");
        lawn.Uv2 = new Vector2[lawn.VertexCount];
        Array.Fill(lawn.Uv2, new(Mesh.GRASS, 0f));

        var plain = new Material(shader);
        yield return (flat, plain);
        if (shader.Family is ShaderFamily.Lit or ShaderFamily.Surface) yield return (lawn, plain);
        if (shader.Family != ShaderFamily.Surface) yield return (round, plain);
        if (shader.Family == ShaderFamily.Lit)
        {
            Material textured = With("_BaseMap");
            yield return (flat, textured);
            yield return (round, textured);
            Material grass = With("_BaseMap");
            grass.SetFloat("_GrassSurface", 1f);
            yield return (flat, grass);
            yield return (round, grass);
        }
        if (shader.Has("_GrassMap")) yield return (lawn, With("_GrassMap"));
        foreach (ShaderProperty p in shader.Properties)
            if (p.Kind == PropertyKind.Switch)
            {
                var switched = new Material(shader);
                switched.SetFloat(p.Name, 1f);
                yield return (flat, switched);
            }
        if (!shader.Has("_Surface")) yield break;
        var blended = new Material(shader);
        blended.SetFloat("_Surface", 1f);
        blended.SetFloat("_SrcBlend", Material.SOURCE_ALPHA);
        yield return (flat, blended);
        if (shader.Family != ShaderFamily.Unlit) yield break;
        yield return (round, blended);
        var pictured = new Material(blended);
        pictured.SetTexture("_BaseMap", picture);
        yield return (round, pictured);

        Material With(string map)
        {
            var m = new Material(shader);
            m.SetTexture(map, picture);
            return m;
        }
    }

    /// <summary>One quad as particles and trails have them.</summary>
    sealed class WarmQuad : Drawer
    {
        internal override void AddGeometry(Camera camera)
        {
            Vector3 at = Node.Position, up = camera.Node.Up * 0.05f, right = camera.Node.Right * 0.05f;
            var quad = DynamicGeometry.Add(Material!, 1, at);
            (quad[0], quad[1]) = (new(at, Color.White, default), new(at + up, Color.White, default));
            (quad[2], quad[3]) = (new(at + up + right, Color.White, default), new(at + right, Color.White, default));
        }
    }
}

namespace Kuvra.Engine;

public sealed unsafe partial class Renderer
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
        float x = 0f;
        foreach (Shader shader in Shader.All)
        {
            if (shader.Family is ShaderFamily.Sky or ShaderFamily.Screen) continue;
            foreach (Material m in Looks(shader, picture))
                // Flat and smooth meshes, away from every lamp and beside one.
                for (int i = 0; i < 4; i++)
                {
                    var node = new Node("piece", stage, new(x += 0.01f, 0f, 0f)) { LocalScale = new(0.1f) };
                    if (i >= 2) node.LocalPosition += new Vector3(100f, 0f, 0f);
                    node.Add<MeshDrawer>().With(Shapes.Of(i % 2 == 0 ? Shape.Cube : Shape.Sphere), m);
                    if (i == 0 && m.Blends) node.Add<WarmQuad>().Material = m;
                }
        }
        // Once around the lamp, once without it.
        Draw();
        stage.Position -= camera.Node.Right * 100f;
        Draw();
        warming = false;
        stage.DestroyNow();
        own?.Node.DestroyNow();
    }

    /// <summary>Every mix of settings of a shader that makes another program or another way of blending.</summary>
    static IEnumerable<Material> Looks(Shader shader, Texture picture)
    {
        yield return new Material(shader);
        if (shader.Has("_BaseMap") && shader.Family is ShaderFamily.Lit or ShaderFamily.Surface)
        {
            var textured = new Material(shader);
            textured.SetTexture("_BaseMap", picture);
            yield return textured;
        }
        foreach (ShaderProperty p in shader.Properties)
            if (p.Kind == PropertyKind.Switch)
            {
                var switched = new Material(shader);
                switched.SetFloat(p.Name, 1f);
                yield return switched;
            }
        if (!shader.Has("_Surface")) yield break;
        var blended = new Material(shader);
        blended.SetFloat("_Surface", 1f);
        blended.SetFloat("_SrcBlend", 5f);
        yield return blended;
    }

    /// <summary>One quad as particles and trails have them.</summary>
    sealed class WarmQuad : Drawer
    {
        internal override void AddGeometry(Camera camera)
        {
            Vector3 at = Node.Position, up = camera.Node.Up * 0.05f, right = camera.Node.Right * 0.05f;
            var quad = DynamicGeometry.Add(Material!, 1, at);
            (quad[0], quad[1], quad[2], quad[3]) = (new(at, Color.White, default), new(at + up, Color.White, default), new(at + up + right, Color.White, default), new(at + right, Color.White, default));
        }
    }
}

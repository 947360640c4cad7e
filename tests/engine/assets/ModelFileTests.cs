/*
 * Writes small glTF models, as .glb or as .gltf with a separate buffer, and loads them through
 * Assets to check the nodes, meshes and materials that come out. The model builder gathers one
 * JSON tree and its data; a test adds nodes, channels and materials, may alter the JSON by hand,
 * and then turns it all into bytes. Load demands that a good model gives no warning. For bad ones,
 * Spoil writes a single faulty model, and loading it must give one warning and the template
 * registered under the same name.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Kuvra.Tests;

public sealed class ModelFileTests : IDisposable
{
    readonly ArchivosDePrueba files = new();
    readonly ModeloDePrueba model = new();

    public void Dispose() => files.Dispose();

    static void Near(Vector3 expected, Vector3 found) => Assert.True(Vector3.Distance(expected, found) < 1e-3f, $"{found} instead of {expected}");

    Node Load()
    {
        Node? made = null;
        Assert.Empty(files.Usar(() => made = Assets.Load<Template>("Models/thing")!.Make()));
        return made!;
    }

    [Fact]
    public void What_is_on_a_models_left_stays_on_its_left_and_faces_outwards()
    {
        // In the file +x is the model's left. The arm is raised by a quarter turn about z, then the hand lies further along it.
        JsonObject arm = model.Nodo("arm");
        arm["translation"] = new JsonArray(2, 1, 5);
        arm["rotation"] = new JsonArray(0, 0, MathF.Sqrt(0.5f), MathF.Sqrt(0.5f));
        // The matrix is stored by columns: scale 2, then a move by (3, 0, 0). The arm's turn makes
        // that move (0, 3, 0), so the hand's origin is at (2, 4, 5) in the file and, with x
        // mirrored, at (-2, 4, 5) in the game.
        model.Nodo("hand", arm, model.Triangulo(pintado: true))["matrix"] = new JsonArray(2, 0, 0, 0, 0, 2, 0, 0, 0, 0, 2, 0, 3, 0, 0, 1);
        files.Poner("Models/thing.glb", model.Glb());

        Node hand = Load().Child("arm")!.Child("hand")!;
        Mesh mesh = hand.Get<MeshDrawer>()!.Mesh!;
        Near(new(-2f, 4f, 5f), hand.PointToWorld(mesh.Positions[0]));
        Near(new(-2f, 6f, 5f), hand.PointToWorld(mesh.Positions[1]));
        Near(new(0f, 4f, 5f), hand.PointToWorld(mesh.Positions[2]));
        Near(new(-0.6f, 0f, 0.8f), mesh.Normals[0]);
        // Mirroring turns a triangle inside out unless its corners are reordered too. Normals
        // recomputed from the corners show that the front still looks along +z; the stored normal
        // above cannot show it.
        Near(Vector3.UnitZ, mesh.Copy("wound").RecalculateNormals().Normals[0]);
    }

    [Fact]
    public void Each_primitive_keeps_its_paint_and_gets_what_it_lacks()
    {
        // Sumar returns the index of what it added, so the texture points to its image. The uri is
        // escaped, while the file on disk has a plain space in its name.
        model.Sumar("textures", new { source = model.Sumar("images", new { uri = "maps/two%20colours.png" }) });
        int pictured = model.Sumar("materials", new { pbrMetallicRoughness = new { baseColorTexture = new { index = 0 } } });
        // The factor is linear light; 0.214 becomes 0.5 on the sRGB scale, which is what the
        // material must hold.
        int grey = model.Sumar("materials", new { pbrMetallicRoughness = new { baseColorFactor = new[] { 0.214, 0.214, 0.214, 1 } } });
        model.Nodo("body", null, model.Triangulo(1f, true, pictured), model.Triangulo(2f, false, grey), model.Triangulo());
        files.Poner("Models/thing.gltf", model.Gltf("thing.bin"));
        files.Poner("Models/thing.bin", model.Datos);
        files.Poner("Models/maps/two colours.png", ArchivosDePrueba.Png());

        MeshDrawer body = Load().GetBelow<MeshDrawer>()!;
        Mesh mesh = body.Mesh!;
        // The first triangle keeps its vertices and swaps two indices to make up for the
        // mirroring. The others came without normals, so their corners are laid out afresh and
        // numbered in a row.
        Assert.Equal([[0, 2, 1], [3, 4, 5], [6, 7, 8]], mesh.Submeshes);
        Assert.Equal((new Color(0.5f, 0f, 0f), 2f), (mesh.Colors[0], mesh.Uv2[0].X));
        Assert.Equal((Color.White, Vector3.UnitZ, Vector2.Zero, new Vector2(4f, 0f)), (mesh.Colors[3], mesh.Normals[3], mesh.Uv[3], mesh.Uv2[3]));
        Assert.Equal(0.5f, body.MoreMaterials[0].BaseColor.G, 0.001f);
        Assert.Equal(Color.White, body.MoreMaterials[1].BaseColor);

        Texture picture = body.Material!.GetTexture("_BaseMap");
        Assert.Equal(new Color(1f, 0f, 0f), picture.Get(0, (int)(mesh.Uv[2].Y * picture.Height)));   // the tip shows the picture's top
    }

    [Fact]
    public void Faces_without_normals_are_flat_and_careless_normals_are_set_right()
    {
        // Two sides of a roof that share their ridge, as a file without normals has them.
        JsonObject roof = model.Triangulo();
        // Corners 1 and 2 are the ridge, used by both sides. A normal averaged there would point
        // straight up, (0, 1, 0), instead of square to either side.
        roof["attributes"]!["POSITION"] = model.Canal(4, 0, 0, 1, 1, 1, 0, 0, 1, 0, 1, 0, -1);
        roof["indices"] = model.Indices(0, 1, 2, 2, 1, 3);
        JsonObject careless = model.Triangulo();
        careless["attributes"]!["NORMAL"] = model.Canal(3, 0, 0, 0, 0, 0, 0.97f, 0, 0, 1);
        model.Nodo("house", null, roof, careless);
        files.Poner("Models/thing.glb", model.Glb());

        Mesh mesh = Load().GetBelow<MeshDrawer>()!.Mesh!;
        // Splitting the ridge turns the roof's 4 vertices into 6; the other triangle keeps its 3.
        Assert.Equal((9, 3), (mesh.VertexCount, mesh.TriangleCount));
        for (int i = 0; i < 6; i++) Near(new(0f, 0.7071f, i < 3 ? 0.7071f : -0.7071f), mesh.Normals[i]);
        Assert.Equal([Vector3.UnitZ, Vector3.UnitZ], mesh.Normals[7..]);
        Assert.Equal(1f, mesh.Normals[6].Length());
    }

    [Theory]
    [InlineData("empty", "")]
    [InlineData("cut short", "")]
    [InlineData("no triangle", "no triangle")]
    [InlineData("its own child", "")]
    [InlineData("reads past its buffer", "")]
    [InlineData("no number", "")]
    [InlineData("no colour", "no numbers")]
    [InlineData("missing buffer", "")]
    [InlineData("buffer above", "outside")]
    [InlineData("buffer next door", "outside")]
    [InlineData("buffer by full path", "")]
    [InlineData("linked buffer", "through a link")]
    [InlineData("buffer in a linked folder", "through a link")]
    [InlineData("broken picture", "")]
    [InlineData("huge file", "larger")]
    [InlineData("huge buffer", "larger")]
    [InlineData("endless nodes", "nodes")]
    [InlineData("a node named again and again", "nodes")]
    [InlineData("endless vertices", "too many")]
    [InlineData("a tower to the stars", "10 km")]
    [InlineData("a ring of nodes", "")]
    [InlineData("an index out of range", "")]
    [InlineData("compressed", ": It needs KHR_draco_mesh_compression, which the game cannot read.")]
    public void A_bad_file_is_one_warning_and_its_maker_takes_its_place(string fault, string reason)
    {
        string file = Spoil(fault), folder = "Models/" + fault;
        var ours = new Template("ours", parent => new Node("ours", parent));
        Assets.Register(folder + "/thing", () => ours);

        string warning = Assert.Single(files.Usar(() =>
        {
            Assert.Same(ours, Assets.Load<Template>(folder + "/thing"));
            Assert.Equal([ours], Assets.LoadFolder(folder));
        }));
        Assert.Contains(Path.GetFullPath(file), warning.Replace('/', Path.DirectorySeparatorChar));
        // The search starts at these words because the path before them holds the fault's name:
        // "no triangle" would be found there by itself. Without the words IndexOf gives -1 and the
        // slice throws.
        Assert.Contains(reason, warning[warning.IndexOf("cannot be read")..]);
    }

    /// <summary>
    /// Returns the path of the file that the warning must name. A case either writes its own files
    /// and returns, or alters the JSON and breaks to the .glb written at the end.
    /// </summary>
    string Spoil(string fault)
    {
        const int HUGE = 33 << 20;
        JsonObject node = model.Nodo("body", null, model.Triangulo(fault == "a tower to the stars" ? 3e38f : 1f, fault == "no colour", fault == "broken picture" ? 0 : null));
        switch (fault)
        {
            case "empty": return Put("thing.glb", []);
            case "cut short": return Put("thing.glb", model.Glb()[..^10]);
            case "no number": return Put("thing.glb", [.. model.Glb()[..^4], .. BitConverter.GetBytes(float.NaN)]);
            // One float is replaced in place, so the buffer keeps its length and only the value is
            // wrong.
            case "no colour": return Naming("thing.bin", [.. model.Datos[..72], .. BitConverter.GetBytes(float.NaN), .. model.Datos[76..]]);
            case "huge file": return Put("thing.glb", new byte[HUGE]);
            case "missing buffer": return Put("thing.gltf", model.Gltf("gone.bin"));
            case "buffer above": return Naming("../thing.bin", model.Datos);
            // The neighbour's path begins with the model's own folder name, so comparing bare path
            // prefixes would take it for inside.
            case "buffer next door": return Naming($"../{fault} too/thing.bin", model.Datos);
            case "buffer by full path": return Put("thing.gltf", model.Gltf(files.Poner("thing.bin", model.Datos)));
            case "linked buffer": return Linking("thing.bin", "away/deep/thing.bin", "thing.bin");
            case "buffer in a linked folder": return Linking("door", "away", "door/deep/thing.bin");
            case "huge buffer": return Naming("thing.bin", new byte[HUGE]);
            case "no triangle": node.Remove("mesh"); break;
            case "an index out of range": model.Json["meshes"]![0]!["primitives"]![0]!["indices"] = model.Indices(0, 1, 3); break;
            // An array that holds the number 0, not one of length 0: the node is its own child.
            case "its own child": node["children"] = new JsonArray(0); break;
            case "reads past its buffer": model.Json["accessors"]![0]!["count"] = 6; break;
            case "a ring of nodes":
                model.Sumar("nodes", new { children = new[] { 2 } });
                model.Sumar("nodes", new { children = new[] { 1 } });
                break;
            case "compressed":
                model.Sumar("extensionsUsed", "KHR_draco_mesh_compression");
                model.Sumar("extensionsRequired", "KHR_draco_mesh_compression");
                break;
            case "broken picture":
                Put("paint.png", ArchivosDePrueba.Png()[..20]);
                model.Sumar("textures", new { source = model.Sumar("images", new { uri = "paint.png" }) });
                model.Sumar("materials", new { pbrMetallicRoughness = new { baseColorTexture = new { index = 0 } } });
                break;
            case "endless nodes":
                for (int i = 0; i < 3000; i++) node = model.Nodo("link", node);
                break;
            case "a node named again and again":
                int empty = model.Sumar("nodes", new { name = "empty" });
                // The file has only two nodes; it is the scene that lists one of them 3000 times,
                // so the length of the node list would not show it.
                for (int i = 0; i < 3000; i++) model.Json["scenes"]![0]!["nodes"]!.AsArray().Add(empty);
                break;
            case "endless vertices":   // without a buffer they are all zero, and cost the file nothing
                // The count stays under int.MaxValue, 2,147,483,647, but at 12 bytes a vertex it
                // would take 25.2 GB.
                model.Json["accessors"]![0] = JsonNode.Parse("""{ "componentType": 5126, "count": 2100000000, "type": "VEC3" }""");
                break;
        }
        return Put("thing.glb", model.Glb());

        string Put(string name, byte[] content) => files.Poner($"Models/{fault}/{name}", content);

        string Naming(string uri, byte[] content)
        {
            Put(uri, content);
            return Put("thing.gltf", model.Gltf(uri.Replace(" ", "%20")));
        }

        // The link lies in the model's folder, two levels below the root, hence the ../../ before
        // the target. The buffer behind it exists and holds good data: only the way to it is at
        // fault.
        string Linking(string link, string target, string uri)
        {
            Assert.SkipWhen(OperatingSystem.IsWindows(), "Making links takes special rights there.");
            files.Poner("away/deep/thing.bin", model.Datos);
            string file = Put("thing.gltf", model.Gltf(uri));
            File.CreateSymbolicLink(Path.Combine(Path.GetDirectoryName(file)!, link), "../../" + target);
            return file;
        }
    }
}

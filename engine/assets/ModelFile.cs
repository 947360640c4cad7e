using System.Text.Json.Nodes;
using Gltf = SharpGLTF.Schema2;

namespace Kuvra.Engine;

/// <summary>
/// Reads a .glb or .gltf file into a template: its nodes with names and places, a triangle list and a material for each
/// primitive. Animations, cameras and lights are left out.
/// <para>
/// Such files are right-handed and our world is left-handed; both have y up and a model's front at +z. So x changes its
/// sign, and every triangle runs the other way round.
/// </para>
/// </summary>
sealed class ModelFile
{
    // What is larger is no low-poly model, and would stall the scene's build or use up the memory.
    const int MOST_BYTES = 32 << 20;            // with the files that it names
    const int MOST_NODES = 2000;
    const int MOST_CORNERS = 1_500_000;         // vertices and indices that are shown
    const int MOST_VALUES = 4 * MOST_CORNERS;   // entries of all its channels, shown or not
    const long MOST_PIXELS = 32 << 20;          // all pictures together

    /// <summary>One node of the file. Every instance of the template shares its mesh and materials.</summary>
    sealed record Part(string Name, Vector3 Position, Quaternion Rotation, Vector3 Scale, Mesh? Mesh, Material[] Materials, Part[] Children);

    readonly string name, folder;
    readonly Dictionary<Gltf.Mesh, (Mesh? mesh, Material[] materials)> meshes = [];
    readonly Dictionary<Gltf.Material, Material> materials = [];
    readonly Dictionary<Gltf.Image, Texture> pictures = [];
    long bytes, corners, pixels;

    ModelFile(string path) => (name, folder) = (Path.GetFileName(path), Path.GetDirectoryName(Path.GetFullPath(Path.Combine(Assets.Folder, path)))!);

    /// <exception cref="InvalidDataException">The file is broken, too large, or needs something that we lack.</exception>
    public static Template Read(string path, byte[] file)
    {
        // The library meets damaged files with all sorts of exceptions.
        try { return new ModelFile(path).Read(file); }
        catch (Exception e) when (e is not InvalidDataException) { throw new InvalidDataException(e.Message.ReplaceLineEndings(" "), e); }
    }

    Template Read(byte[] file)
    {
        bytes = file.Length;
        var context = Gltf.ReadContext.Create(Beside);
        context.JsonPreprocessor = CheckCounts;
        Gltf.ModelRoot model = context.ReadSchema2(new MemoryStream(file));

        Gltf.Scene? scene = model.DefaultScene ?? model.LogicalScenes.FirstOrDefault();
        Part[] parts = [.. scene?.VisualChildren.Select(ReadNode) ?? []];
        Require(meshes.Values.Any(m => m.mesh != null), "It shows no triangle.");
        // A root of our own: whoever fits the model may move and scale it, and the file's places stay as they are.
        return ToTemplate(new(name, Vector3.Zero, Quaternion.Identity, Vector3.One, null, [], parts));
    }

    /// <summary>To be asked before the bytes are fetched.</summary>
    public static void CheckSize(long bytes) => Require(bytes <= MOST_BYTES, $"It is larger than {MOST_BYTES >> 20} MB.");

    static void Require(bool holds, string otherwise)
    {
        if (!holds) throw new InvalidDataException(otherwise);
    }

    /// <summary>Buffers and pictures that the file names.</summary>
    ArraySegment<byte> Beside(string uri)
    {
        var file = new FileInfo(Path.Combine(folder, Uri.UnescapeDataString(uri)));
        Require(file.FullName.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal), $"\"{uri}\" lies outside its folder.");
        // A link may lead anywhere, whether it is the file itself or a folder on the way to it.
        for (string step = file.FullName; step.Length > folder.Length; step = Path.GetDirectoryName(step)!)
            Require(new FileInfo(step).LinkTarget == null, $"\"{uri}\" goes through a link.");
        CheckSize(bytes += file.Length);
        return File.ReadAllBytes(file.FullName);
    }

    /// <summary>Before the library checks the file: it walks all that the file claims to hold, and a short one may claim billions.</summary>
    static string CheckCounts(string json)
    {
        JsonNode? file = JsonNode.Parse(json);
        Require((file?["nodes"]?.AsArray().Count ?? 0) <= MOST_NODES, $"It has more than {MOST_NODES} nodes.");
        long values = file?["accessors"]?.AsArray().Sum(a => (long?)a?["count"]) ?? 0;
        Require(values <= MOST_VALUES, "It has too many vertices.");
        return json;
    }

    // ── nodes ───────────────────────────────────────────────────────────────
    static Vector3 Mirror(Vector3 v) => v with { X = -v.X };

    Part ReadNode(Gltf.Node node)
    {
        var place = node.LocalTransform.GetDecomposed();
        Quaternion turn = place.Rotation with { Y = -place.Rotation.Y, Z = -place.Rotation.Z };
        var (mesh, slots) = node.Mesh == null ? (null, []) : ReadMesh(node.Mesh, node.Name);
        return new(node.Name ?? "", Mirror(place.Translation), turn, place.Scale, mesh, slots, [.. node.VisualChildren.Select(ReadNode)]);
    }

    static Template ToTemplate(Part root) => new(root.Name, parent => Make(root, parent));

    static Node Make(Part part, Node? parent)
    {
        var node = new Node(part.Name, parent, part.Position) { LocalRotation = part.Rotation, LocalScale = part.Scale };
        if (part.Mesh != null) node.Add<MeshDrawer>().With(part.Mesh, part.Materials[0]).MoreMaterials = part.Materials[1..];
        foreach (Part child in part.Children) Make(child, node);
        return node;
    }

    // ── meshes ──────────────────────────────────────────────────────────────
    /// <summary>No mesh when it holds only points and lines.</summary>
    (Mesh?, Material[]) ReadMesh(Gltf.Mesh from, string? nodeName)
    {
        Gltf.MeshPrimitive[] primitives = [.. from.Primitives.Where(HasTriangles)];
        corners += primitives.Sum(p => (long)p.VertexAccessors["POSITION"].Count + (p.IndexAccessor?.Count ?? 0));
        Require(corners <= MOST_CORNERS, $"It has more than {MOST_CORNERS} vertices and indices.");
        if (meshes.TryGetValue(from, out var known)) return known;
        if (primitives.Length == 0) return meshes[from] = (null, []);

        int count = primitives.Sum(p => p.VertexAccessors["POSITION"].Count), first = 0;
        var mesh = new Mesh(nodeName ?? from.Name ?? name)
        {
            Positions = new Vector3[count], Normals = new Vector3[count], Colors = new Color[count], Uv = new Vector2[count], Uv2 = new Vector2[count],
            Submeshes = new int[primitives.Length][],
        };
        for (int i = 0; i < primitives.Length; i++)
        {
            mesh.Submeshes[i] = [.. primitives[i].GetTriangleIndices().SelectMany(t => (int[])[first + t.A, first + t.C, first + t.B])];
            first += ReadVertices(primitives[i], mesh, first);
        }
        return meshes[from] = (mesh.RecalculateBounds(), [.. primitives.Select(p => ReadMaterial(p.Material))]);
    }

    static bool HasTriangles(Gltf.MeshPrimitive p) => p.VertexAccessors.ContainsKey("POSITION")
        && p.DrawPrimitiveType is Gltf.PrimitiveType.TRIANGLES or Gltf.PrimitiveType.TRIANGLE_STRIP or Gltf.PrimitiveType.TRIANGLE_FAN;

    /// <summary>Says how many they were. What the file lacks is filled in: facing up, white, plain paint.</summary>
    static int ReadVertices(Gltf.MeshPrimitive from, Mesh mesh, int first)
    {
        var positions = from.GetVertexAccessor("POSITION").AsVector3Array();
        var normals = from.GetVertexAccessor("NORMAL")?.AsVector3Array();
        var colors = from.GetVertexAccessor("COLOR_0")?.AsColorArray();
        var uv = from.GetVertexAccessor("TEXCOORD_0")?.AsVector2Array();
        var surfaces = from.GetVertexAccessor("TEXCOORD_1")?.AsVector2Array();
        for (int i = 0; i < positions.Count; i++)
        {
            Vector4 color = colors?[i] ?? Vector4.One;   // linear, like ours
            mesh.Positions[first + i] = Mirror(positions[i]);
            mesh.Normals[first + i] = normals == null ? Vector3.UnitY : Mirror(normals[i]);
            mesh.Colors[first + i] = new(color.X, color.Y, color.Z, color.W);
            mesh.Uv[first + i] = uv == null ? default : Upright(uv[i]);
            // Shaders compare the surface id exactly.
            mesh.Uv2[first + i] = surfaces == null ? new(Mesh.PLAIN, 0f) : Upright(surfaces[i]) with { X = MathF.Round(surfaces[i].X) };
            // The library checks only places and normals.
            Require(float.IsFinite(color.Length() + mesh.Uv[first + i].Length() + mesh.Uv2[first + i].X), "Colours or texture places are no numbers.");
        }
        return positions.Count;

        // The file counts from the top of a picture, we from its bottom.
        static Vector2 Upright(Vector2 p) => new(p.X, 1f - p.Y);
    }

    // ── materials ───────────────────────────────────────────────────────────
    Material ReadMaterial(Gltf.Material? from)
    {
        if (from != null && materials.TryGetValue(from, out Material? known)) return known;
        var material = new Material(Shader.All.First(s => s.Family == ShaderFamily.Lit)) { Name = from?.Name ?? name };
        if (from?.FindChannel("BaseColor") is not { } paint) return material;

        material.BaseColor = new(Color.ToDisplay(paint.Color.X), Color.ToDisplay(paint.Color.Y), Color.ToDisplay(paint.Color.Z));
        if (paint.Texture?.PrimaryImage is { } image) material.SetTexture("_BaseMap", ReadPicture(image));
        return materials[from] = material;
    }

    Texture ReadPicture(Gltf.Image from)
    {
        if (pictures.TryGetValue(from, out Texture? known)) return known;
        byte[] file = from.Content.Content.ToArray();
        SkiaSharp.SKImageInfo size = SkiaSharp.SKBitmap.DecodeBounds(file);
        Require((pixels += (long)size.Width * size.Height) <= MOST_PIXELS, $"Its pictures have more than {MOST_PIXELS >> 20} million pixels.");
        Texture picture = Texture.Decode(from.Name ?? name, file) ?? throw new InvalidDataException("One of its pictures is broken.");
        picture.Repeat = true;
        return pictures[from] = picture;
    }
}

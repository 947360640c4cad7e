/*
 * Checks the meshes, colours, texture coordinates and materials that Fabrica, KuvraLowPoly and the
 * cloud builder make from numbers alone. The shape tests get a mesh by name from Shape, which goes
 * through Built when a Geometry has to be filled, and then walk its triangles. Others pin exact
 * results such as hashes, mesh names and shuffles, so a change of formula shows up here. Several
 * compare materials or meshes by reference, because equal requests are expected to share one
 * object. Tests that hang nodes in the static scene clear it or destroy their node.
 */
using Xunit;

namespace Kuvra.Tests;

/// <summary>Shapes that come out of code: closed, facing outwards, and as large as callers count on.</summary>
public class FactoryTests
{
    static readonly Quaternion TILTED = Turn.Euler(20f, 30f, 40f);

    /// <summary>
    /// Each call fills a Geometry of its own, so no surface or vertex is carried over from one
    /// shape to the next.
    /// </summary>
    static Mesh Built(Action<KuvraLowPoly.Geometry> build)
    {
        var g = new KuvraLowPoly.Geometry();
        build(g);
        return g.Finish("test");
    }

    /// <summary>
    /// Three different coordinates, so that a swapped axis shows in the result. Being off the
    /// origin also shows whether a shape is really built round the point it is given.
    /// </summary>
    static readonly Vector3 P = new(1f, 2f, 3f);

    /// <summary>
    /// The counts follow from the construction. A bevelled cube has 6 faces and 12 edges of 2
    /// triangles each and 8 corners of one, which is 44, with 4 vertices per quad and 3 per corner,
    /// which is 96. A box shares no vertices: 12 triangles make 36. A fine ball of 12 segments and
    /// 7 rings has 2 x 12 x 6 = 144 triangles; the plain ball's 24 triangles and 72 vertices are
    /// those of 12 segments and 2 rings, although 20 and 1 are asked for.
    /// </summary>
    public static readonly TheoryData<string, int, int> Closed = new()
    {
        //  shape           vertices, triangles
        { "bevelled cube",       96,  44 },
        { "flat bevelled cube",  96,  44 },
        { "ball",                72,  24 },
        { "fine ball",          312, 144 },
        { "prism",               38,  16 },
        { "hollow slab",         64,  32 },
        { "box",                 36,  12 },
        { "turned box",          36,  12 },
        { "beam",                72,  24 },
        { "beam downwards",      60,  20 },
        { "cone",                72,  24 },
        { "crown",              126,  42 },
        { "conifer",            126,  42 },
        { "cloud puff",         240,  80 },
    };

    /// <summary>
    /// Negative sizes and radii are among the cases and must still give a closed shape that faces
    /// outwards. A name that is not listed ends up as the cloud puff. Within this class Shape means
    /// this method, which is why the engine's type is written Engine.Shape further down.
    /// </summary>
    static Mesh Shape(string name) => name switch
    {
        "bevelled cube" => Fabrica.MeshCuboBisel(1f, 1f, 1f, 0.16f),
        "flat bevelled cube" => Fabrica.MeshCuboBisel(10f, -2f, 0.5f, 0.3f),
        "ball" => Fabrica.MeshEsferaFacetada(20, 1),
        "fine ball" => Fabrica.MeshEsferaFacetada(12, 7),
        "prism" => Fabrica.MeshPrisma(5),
        "hollow slab" => Fabrica.MeshMarcoLaja(0.74f),
        "box" => Built(g => g.Box(P, new(1f, 2f, 3f), Color.White)),
        "turned box" => Built(g => g.Box(P, new(1f, 2f, 3f), Color.White, TILTED)),
        "beam" => Built(g => g.Beam(P, P + new Vector3(1f, 2f, -1f), 0.3f, Color.White, 6, -1f)),
        "beam downwards" => Built(g => g.Beam(P, P - new Vector3(0f, 2f, 0f), 0.3f, Color.White, 5, 0.1f)),
        "cone" => Built(g => g.Beam(P, P + new Vector3(0f, 0f, 4f), 0.3f, Color.White, 6, 0.05f)),
        "crown" => Built(g => g.Crown(P, new(1f, 1.2f, 0.9f), Color.White, 7, 7, false)),
        "conifer" => Built(g => g.Crown(P, new(1f, 2f, 1f), Color.White, 3, 7, true)),
        _ => Puff(),
    };

    static Mesh Puff()
    {
        var cluster = new GeneradorPueblo.Racimo();
        cluster.Elipsoide(new(0f, 3f, 0f), new(2f, 1f, 1.5f), float.NegativeInfinity, 1f);
        return cluster.Malla(Color.White, Color.White, Color.White, Color.White, 0f);
    }

    [Theory, MemberData(nameof(Closed))]
    public void Closed_shapes_have_no_holes_and_face_outwards(string name, int vertices, int triangles)
    {
        Mesh mesh = Shape(name);
        Assert.Equal((vertices, triangles), (mesh.VertexCount, mesh.TriangleCount));

        // Every edge is walked once each way, and the volume that the faces enclose is positive.
        static (int, int, int) Corner(Vector3 p) => ((int)MathF.Round(p.X * 2000f), (int)MathF.Round(p.Y * 2000f), (int)MathF.Round(p.Z * 2000f));
        // Edges are keyed by position, rounded to 1/2000, because neighbouring triangles have
        // vertices of their own. Walking a to b adds 1 to that edge and takes 1 from b to a; the
        // neighbour that walks b to a cancels both. What is left over at the end is a hole or a
        // triangle turned the wrong way.
        var edges = new Dictionary<((int, int, int), (int, int, int)), int>();
        float volume = 0f;
        for (int i = 0; i < mesh.Triangles.Length; i += 3)
        {
            Vector3 a = mesh.Positions[mesh.Triangles[i]], b = mesh.Positions[mesh.Triangles[i + 1]], c = mesh.Positions[mesh.Triangles[i + 2]];
            // This is six times the signed volume between the triangle and the origin. On a closed
            // mesh the origin cancels out, so the 1 x 2 x 3 box adds up to 36 wherever it stands,
            // and to -36 if it is inside out.
            volume += Vector3.Dot(a, Vector3.Cross(b, c));
            foreach (var (from, to) in new[] { (a, b), (b, c), (c, a) })
            {
                edges[(Corner(from), Corner(to))] = edges.GetValueOrDefault((Corner(from), Corner(to))) + 1;
                edges[(Corner(to), Corner(from))] = edges.GetValueOrDefault((Corner(to), Corner(from))) - 1;
            }
            Vector3 normal = mesh.Normals[mesh.Triangles[i]];
            Assert.True(Vector3.Dot(normal, Vector3.Cross(b - a, c - a)) > 0f, $"normal of triangle {i / 3}");
        }
        Assert.All(edges, e => Assert.Equal(0, e.Value));
        Assert.True(volume > 0f);
    }

    [Fact]
    public void A_cone_shows_both_sides_and_is_lit_from_outside()
    {
        // Four sides need five columns of two vertices, as the seam is doubled. They make 8
        // triangles, laid once for each side, which gives 16. Both sides share their vertices and
        // thus one normal, which has to point outwards.
        Mesh cone = Fabrica.Cono(1f, 0f, 2f, 4);
        Assert.Equal((10, 16), (cone.VertexCount, cone.TriangleCount));
        for (int i = 0; i < 8; i += 2) Assert.True(Vector3.Dot(cone.Normals[i], cone.Positions[i]) > 0.5f);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1753845952)]
    [InlineData(7, 344695270)]
    [InlineData(12345, 288292087)]
    [InlineData(-1, 1734902346)]
    public void Hash_of_the_kit(int x, int expected) => Assert.Equal(expected, KuvraLowPoly.Mezclar(x));

    [Theory]
    [InlineData(0, 0, 0.88019f)]
    [InlineData(1, 2, 0.31142f)]
    [InlineData(-5, 7, 0.71189f)]
    public void Hash_of_the_mountains(int a, int b, float expected) => Assert.Equal(expected, Fabrica.HashM(a, b), 1e-5f);

    /// <summary>
    /// The mesh name carries one step per axis, and the step shrinks as the axis grows: in the
    /// second case 10 m gets 1, 2 m gets 8 and half a metre gets 14. Signs are ignored, tiny boxes
    /// stop at 14 and huge ones reach 0. Boxes with equal steps get a mesh of the same name.
    /// </summary>
    [Theory]
    [InlineData(1f, 1f, 1f, 0.16f, "CuboBisel_12_12_12")]
    [InlineData(10f, 2f, 0.5f, 0.3f, "CuboBisel_1_8_14")]
    [InlineData(0.1f, -0.1f, 0.1f, 0.16f, "CuboBisel_14_14_14")]
    [InlineData(100f, 100f, 100f, 0.16f, "CuboBisel_0_0_0")]
    public void Bevels_keep_their_size_in_metres(float x, float y, float z, float bevel, string mesh) =>
        Assert.Equal(mesh, Fabrica.MeshCuboBisel(x, y, z, bevel).Name);

    [Fact]
    public void Glass_and_metal_are_found_by_their_colour()
    {
        var g = new KuvraLowPoly.Geometry { Surface = Superficie.Madera };
        g.Tri(new(1f, 2f, 3f), new(1f, 3f, 3f), new(2f, 2f, 3f), KuvraLowPoly.Glass * 0.5f);
        Assert.Equal(9f, g.surfaces[0].X);
        // The point (1, 2, 3) gives 0.42 x 1 and 0.42 x 2, the scale of Madera: the colour changes
        // what is written to surfaces, not the layout.
        Assert.Equal(new Vector2(0.42f, 0.84f), g.uv[0]);   // still laid out as wood
        Assert.Equal(Superficie.Metal, g.SuperficieDe(KuvraLowPoly.Iron * 1.5f));
        // The tint is recognised when brighter or darker, but at a tenth of its brightness it no
        // longer counts and the current surface holds. Luz holds against any such tint.
        Assert.Equal(Superficie.Madera, g.SuperficieDe(KuvraLowPoly.Glass * 0.1f));
        g.Surface = Superficie.Luz;
        Assert.Equal(Superficie.Luz, g.SuperficieDe(KuvraLowPoly.Glass));
    }

    [Theory]
    //           surface, normal along, u, v of the point (1, 2, 3)
    [InlineData(Superficie.Yeso, 'z', 0.55f, 1.10f)]
    [InlineData(Superficie.Yeso, 'x', 1.65f, 1.10f)]
    [InlineData(Superficie.Yeso, 'y', 0.55f, 1.65f)]
    [InlineData(Superficie.Roca, 'y', 0.12f, 0.36f)]
    [InlineData(Superficie.Agreste, 'y', 0.22f, 0.66f)]
    public void Patterns_lie_flat_on_every_face_at_the_size_of_their_surface(Superficie surface, char normal, float u, float v)
    {
        var g = new KuvraLowPoly.Geometry { Surface = surface };
        // The two edges are chosen so that their cross product is the wanted normal. The
        // coordinates drop the axis of that normal: along x they take z and y, along y they take x
        // and z. With Yeso at 0.55 per metre, a face along x has 0.55 x 3 = 1.65 and 0.55 x 2 =
        // 1.10.
        var (a, b) = normal switch { 'x' => (Vector3.UnitY, Vector3.UnitZ), 'y' => (Vector3.UnitZ, Vector3.UnitX), _ => (Vector3.UnitX, Vector3.UnitY) };
        g.Tri(P, P + a, P + b, Color.White);
        Assert.True(Vector2.Distance(new(u, v), g.uv[0]) < 1e-4f, $"{g.uv[0]}");
    }

    [Theory]
    [InlineData(1f)]
    [InlineData(-1f)]
    public void A_contact_shadow_lies_before_the_wall_and_fades_downwards(float side)
    {
        var g = new KuvraLowPoly.Geometry { Surface = Superficie.Roca };
        // The strip hangs from height 3 down to 2.5, and the length of the normal, here 5, must
        // not matter. It is laid out as Yeso, yet the Geometry has to be back on Roca afterwards.
        g.FranjaContacto(new(0f, 3f, 0f), new(2f, 3f, 0f), new(0f, 0f, side * 5f), 0.5f, Color.White, Superficie.Yeso, 0f, 3f, 0.6f);
        Mesh strip = g.Finish("strip");
        Assert.Equal((2, Superficie.Roca), (strip.TriangleCount, g.Surface));
        for (int i = 0; i < 6; i++)
        {
            Vector3 p = strip.Positions[i];
            Assert.Equal(0.012f * side, p.Z, 1e-5f);
            // The wall's own shade runs from 0.83 at the foot to 0.96 at 3 m. The strip's upper
            // edge is that shade times 0.6; its lower edge is the plain shade at 2.5 m, about
            // 0.938, so that it melts into the wall without a seam.
            Assert.Equal(p.Y > 2.9f ? 0.96f * 0.6f : 0.83f + 0.13f * 2.5f / 3f, strip.Colors[i].G, 1e-4f);
        }
        for (int i = 0; i < 6; i += 3)
            Assert.True(side * Vector3.Cross(strip.Positions[i + 1] - strip.Positions[i], strip.Positions[i + 2] - strip.Positions[i]).Z > 0f);
        // A strip without height and one whose normal is too short to give a direction add
        // nothing, so the six vertices of the first strip remain the total.
        g.FranjaContacto(default, Vector3.UnitX, Vector3.UnitZ, 0f, Color.White, Superficie.Yeso, 0f, 0f, 1f);
        g.FranjaContacto(default, Vector3.UnitX, new(0f, 0f, 0.0009f), 1f, Color.White, Superficie.Yeso, 0f, 0f, 1f);
        Assert.Equal(6, g.v.Count);
    }

    /// <summary>
    /// The number is the hole in steps of 0.02: 0.74 gives 37 and 0.07, at 3.5 steps, gives 4. It
    /// stops at 46, or 0.92, so that a hole of 1 still leaves a rim.
    /// </summary>
    [Theory]
    [InlineData(0.059f, "CuboBisel_12_12_12")]   // too small a hole for a frame
    [InlineData(0.06f, "MarcoLaja_3")]
    [InlineData(0.07f, "MarcoLaja_4")]
    [InlineData(0.74f, "MarcoLaja_37")]
    [InlineData(1f, "MarcoLaja_46")]
    public void Slabs_become_frames_where_the_funnel_is_hollow(float hole, string mesh)
    {
        Node slab = Fabrica.LajaEmbudo("Laja", null, null, ShadowMode.Off, default, default, Vector3.One, hole);
        Assert.Equal(mesh, slab.Get<MeshDrawer>()!.Mesh!.Name);
        slab.DestroyNow();
    }

    [Fact]
    public void Ground_is_tiled_in_metres_and_starts_at_the_edge_of_a_repeat()
    {
        Arranque.Preparar();
        Assert.True(Fabrica.TexIA("asfalto").Alive() && Fabrica.TexIA("pasto").Alive());
        Assert.Same(Fabrica.TexIA("pasto"), Fabrica.TexIA("cesped"));
        // Asphalt repeats every 10 m: -25 gives 2.5 with the sign dropped, and 7 gives 0.7, which
        // is rounded to 0.75. Grass repeats every 6 m, so 30 gives 5, and an offset of minus half
        // of that puts the edge of a repeat in the middle of the ground.
        Assert.Same(Fabrica.LitIA("asfalto", Color.White, 2.5f, 0.75f), Fabrica.LitSuelo("asfalto", Color.White, -25f, 7f));
        Assert.Same(Fabrica.LitIAOfs("pasto", Color.White, 5f, 5f, new(-2.5f, -2.5f)), Fabrica.LitSueloCentrado("pasto", Color.White, 30f));
        // Without the texture the plain colour serves.
        Assert.Same(Fabrica.Lit(Color.White), Fabrica.LitIA("no such surface", Color.White, 1f, 1f));
    }

    [Fact]
    public void Walls_darken_towards_their_foot()
    {
        Mesh wall = Built(g => g.Box(new(0f, 1.5f, 0f), new(2f, 3f, 2f), Color.White));
        for (int i = 0; i < wall.VertexCount; i++)
        {
            float expected = MathF.Abs(wall.Normals[i].Y) > 0.5f ? 1f : wall.Positions[i].Y < 0.1f ? 0.83f : 0.96f;
            Assert.Equal(expected, wall.Colors[i].G, 1e-4f);
        }
        // A box only 1 m high keeps its full colour, sides included.
        Assert.All(Built(g => g.Box(new(0f, 0.5f, 0f), new(2f, 1f, 2f), Color.White)).Colors, c => Assert.Equal(1f, c.G, 1e-4f));
    }

    [Fact]
    public void Shared_materials_are_shared_and_fresh_ones_are_not()
    {
        Assert.Same(Fabrica.Lit(new(0.1f, 0.2f, 0.3f)), Fabrica.Lit(new(0.1f, 0.2f, 0.3f)));
        Assert.NotSame(Fabrica.Lit(new(0.1f, 0.2f, 0.3f)), Fabrica.Lit(new(0.1f, 0.2f, 0.30001f)));
        // Strengths 7 and 10 both end at 6.5, and the key rounds the colour to thousandths, so the
        // two calls share one material. It keeps the exact colour of the call that made it, hence
        // 0.5001 x 6.5.
        Material glow = Fabrica.Emisivo(Color.White, new(0.5001f, 0.2f, 0.1f), 7f);
        Assert.Same(glow, Fabrica.Emisivo(Color.White, new(0.5004f, 0.2f, 0.1f), 10f));
        Assert.Equal(0.5001f * 6.5f, glow.EmissionColor.R, 1e-4f);
        Assert.NotSame(Fabrica.Solido(Color.White), Fabrica.Solido(Color.White));
        Assert.Equal(1f, Fabrica.Solido(new(1f, 1f, 1f, 0.3f)).BaseColor.A);
        Assert.True(Fabrica.Transp(new(1f, 1f, 1f, 0.5f)) is { Blends: true, Queue: 3000 });
    }

    /// <summary>
    /// Rounds to the nearest quarter and never below one: 0.3125 is 1.25 quarters and becomes 0.25,
    /// 0.375 is 1.5 quarters and becomes 0.5, and 0 becomes 0.25 so that the texture still has a
    /// size.
    /// </summary>
    [Theory]
    [InlineData(0f, 0.25f)]
    [InlineData(0.3125f, 0.25f)]
    [InlineData(0.375f, 0.5f)]
    [InlineData(2.5f, 2.5f)]
    public void Tiling_comes_in_quarters(float t, float expected) => Assert.Equal(expected, Fabrica.CuartoDeRep(t));

    [Fact]
    public void Volume_normals_point_from_the_centre_and_are_made_once_for_equal_models()
    {
        Scene.Clear();
        Node Model()
        {
            var root = new Node("model", null, new(5f, 0f, 2f)) { LocalEuler = new(0f, 70f, 0f) };
            // The part is shifted, turned and stretched inside a root that is itself moved and
            // turned. A normal worked out in the wrong space would therefore miss the direction
            // away from the centre, which is compared in world space below.
            Fabrica.Prim(Engine.Shape.Cube, "part", root, null, new(0f, 1f, 1f), new(30f, 0f, 0f), new(2f, 1f, 1f));
            Fabrica.NormalesDeVolumen(root, new(0f, 0.5f, 0f), 1f);
            return root;
        }
        Node a = Model();
        Mesh mesh = a[0].Get<MeshDrawer>()!.Mesh!;
        Assert.Same(mesh, Model()[0].Get<MeshDrawer>()!.Mesh);
        for (int i = 0; i < mesh.VertexCount; i++)
        {
            Vector3 away = a[0].PointToWorld(mesh.Positions[i]) - a.PointToWorld(new(0f, 0.5f, 0f));
            Assert.True(Calc.AngleBetween(away, a[0].DirectionToWorld(mesh.Normals[i])) < 0.1f);
        }
        Scene.Clear();
    }

    /// <summary>
    /// The count is segments x (2 x rings + 1): 18 x 19 = 342 for the near level and 10 x 9 = 90
    /// for the far one.
    /// </summary>
    [Theory]
    [InlineData(0, 342)]
    [InlineData(2, 90)]
    public void Mountains_look_up_without_folds_and_keep_their_shape(int level, int faces)
    {
        Mesh Mountain(int seed = 5) => Fabrica.MeshMontaniaNatural(seed, level == 0 ? 18 : 10, level == 0 ? 9 : 4,
            60f, 50f, new(0.5f, 0.5f, 0.5f), 1f, 0.1f, Color.White, false, default, 6f);
        Mesh m = Mountain();
        Assert.Equal(faces, m.TriangleCount);
        Assert.All(m.Normals, n => Assert.True(n.Y > 0f));
        Assert.Equal(m.Positions, Mountain().Positions);
        Assert.Equal(m.Colors, Mountain().Colors);

        // Where a slope folds over, two neighbours walk their edge the same way, and one sees through the mountain.
        for (int seed = 0; seed < 60; seed++)
        {
            Mesh other = Mountain(seed);
            // Each triangle has its own three vertices, so the corner after i is i + 1, or i - 2
            // for the third. Add returns false when the same directed edge comes up twice.
            var edges = new HashSet<(Vector3, Vector3)>();
            for (int i = 0; i < other.VertexCount; i++)
                Assert.True(edges.Add((other.Positions[i], other.Positions[i % 3 == 2 ? i - 2 : i + 1])), $"seed {seed}, corner {i}");
        }
    }

    [Fact]
    public void Decks_are_shuffled_alike_for_one_seed()
    {
        // The spread makes a copy, so the shared list keeps its order for everybody else.
        List<string> deck = [.. KuvraLowPoly.COMERCIOS_BLENDER];
        KuvraLowPoly.Barajar(deck, 60);
        Assert.Equal(["cafeteria", "heladeria", "comercio", "libreria", "farmacia", "restaurante"], deck);
    }

    /// <summary>
    /// With the world at yaw 45, a front at 225 would look straight back at the player. The quarter
    /// turns beside it are 180 and 270, and the one nearer to the wanted yaw is taken: 0 becomes
    /// 270 and 90 becomes 180. The answer is relative to the parent, so under a street at 30 it is
    /// 150, because 150 + 30 = 180.
    /// </summary>
    [Theory]
    [InlineData(0f, 1, null, 270f)]
    [InlineData(90f, 1, null, 180f)]
    [InlineData(180f, 1, 30f, 150f)]
    [InlineData(180f, 4, 30f, 180f)]    // one in four stays as the street has it
    public void Models_turn_their_front_to_the_player(float yaw, int draw, float? parentYaw, float expected)
    {
        Scene.Clear();
        CamaraKuvra.YAW_MUNDO = 45f;
        Node? parent = parentYaw is { } y ? new("street") { LocalEuler = new(0f, y, 0f) } : null;
        Assert.Equal(expected, KuvraLowPoly.GiroCamara(yaw, draw, parent), 0.01f);
        Scene.Clear();
    }
}

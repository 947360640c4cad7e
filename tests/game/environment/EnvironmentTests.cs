/*
 * Checks the surroundings of a town piece by piece: sky, clouds, lightning, falling water and the
 * hiding of distant things. No match is started; each test builds the few nodes it needs and
 * drives them with Scene.Frame, or calls the code directly. The scene, the clock and the random
 * generator are shared by the whole process, so the constructor clears the first two and Sky seeds
 * the third.
 */
using Xunit;

namespace Kuvra.Tests;

public class EnvironmentTests
{
    /// <summary>
    /// xUnit creates a new instance for each test case, so this runs before every one of them.
    /// </summary>
    public EnvironmentTests()
    {
        Scene.Clear();
        Clock.Scale = 1f;   // the test before may have left a match in its pause
    }

    static Node Sky(int seed)
    {
        var world = new Node("Pueblo");
        Rng.Seed(seed);
        GeneradorPueblo.ConstruirNubes(world);
        return world;
    }

    [Fact]
    public void The_sky_takes_the_same_draws_whether_its_meshes_exist_or_not()
    {
        // The first sky creates the meshes and the second finds them made. Ending in the same
        // random state shows that making them takes no draws, so whatever is generated after the
        // sky does not depend on it.
        Sky(5).DestroyNow();
        ulong first = Rng.State;
        long before = Rng.Draws;
        Node world = Sky(5);
        Assert.Equal(first, Rng.State);

        // Condors take six each.
        int birds = 0;
        foreach (Node n in world.Child("CieloVivo")!) if (n.Get<CondorNPC>() != null) birds++;
        // 736 draws are fixed and the birds come on top: three of them would make 754.
        Assert.Equal(736 + 6 * birds, Rng.Draws - before);
        Assert.Equal(36, GeneradorPueblo.nubesVivas.Count);
        var drawers = new List<Drawer>();
        world.CollectTree(drawers);
        Assert.All(drawers, d => Assert.Equal(0f, d.Bend));
        Scene.Clear();
    }

    [Fact]
    public void Clouds_circle_the_town_at_their_height()
    {
        Sky(1);
        Node cloud = GeneradorPueblo.nubesVivas[0];
        Vector3 before = cloud.Position;
        float speed = cloud.Get<GeneradorPueblo.NubeOrbita>()!.vel;
        // Sixty seconds are 600 of these 601 frames, and the angle below is reckoned for 600. It
        // is signed, so a cloud circling the wrong way fails too.
        for (int i = 0; i < 601; i++) Scene.Frame(0.1f);
        Assert.Equal(before.Y, cloud.Position.Y, 1e-3f);
        Assert.Equal(before.Flat().Length(), cloud.Position.Flat().Length(), 0.05f);
        Assert.Equal(speed * 60f, Calc.SignedAngle(before.Flat(), cloud.Position.Flat(), Vector3.UnitY), 0.1f);
        Scene.Clear();
    }

    /// <summary>
    /// The interval does not shrink in a straight line: between 150 and 4 a line would give 106.2
    /// at level 0.3, where 32.625 is expected.
    /// </summary>
    [Theory]
    [InlineData(0f, 150f, 320f)]
    [InlineData(0.3f, 32.625f, 73.75f)]
    [InlineData(1f, 4f, 10f)]
    public void Storms_strike_the_more_often_the_stormier(float level, float shortest, float longest)
    {
        var storm = new Node("Pueblo").Add<TormentaCielo>();
        storm.Inicializar([], level);
        storm.Intervalo(out float mn, out float mx);
        Assert.Equal((shortest, longest), (mn, mx));
        Scene.Clear();
    }

    [Fact]
    public void A_bolt_shows_outside_the_town_and_goes_out_again()
    {
        var storm = new Node("Pueblo").Add<TormentaCielo>();
        storm.Inicializar([], 0.3f);
        Scene.Frame(1f / 60f);
        storm.DispararAhora();
        MeshDrawer bolt = storm.RayoGO(0)!.Get<MeshDrawer>()!;
        Assert.True(bolt.Node.Active);
        Assert.All(bolt.Mesh!.Positions, p => Assert.True(p.Flat().Length() > GeneradorPueblo.MITAD));
        // Five seconds, far less than the 32.6 that level 0.3 leaves at least between strikes, so
        // no new bolt should light up meanwhile.
        for (int i = 0; i < 300; i++) Scene.Frame(1f / 60f);
        Assert.False(bolt.Node.Active);
        Scene.Clear();
    }

    [Fact]
    public void A_sheet_of_water_goes_on_where_the_last_one_ended()
    {
        var sheet = new CascadaAguaViva.MallaCascada();
        Vector3 right = Vector3.UnitX, down = new(0f, -8f, 0f);
        float v = sheet.Lamina(default, right, down, right + down, 1, 0.25f, 1f, 0f, Vector3.UnitZ, 0.5f);
        // The texture coordinate falls by 1 from the top edge to the bottom, 0.25 - 1 = -0.75, and
        // is returned so that the next sheet can start there.
        Assert.Equal(-0.75f, v, 1e-5f);
        Assert.Equal((4, 6), (sheet.v.Count, sheet.tri.Count));
        // A sheet without height hands the coordinate back unchanged and adds no vertices.
        Assert.Equal(v, sheet.Lamina(down, right + down, down, right + down, 0, v, 1f, 0f, Vector3.UnitZ, 0.5f));
        Assert.Equal(4, sheet.v.Count);
    }

    [Fact]
    public void Small_things_far_away_are_hidden_unless_the_player_looks_for_them()
    {
        var town = new Node("Pueblo");
        Node Thing(float size, float z, string? type)
        {
            Node n = Fabrica.Prim(Shape.Cube, "thing", town, null, new(0f, 0f, z), Vector3.Zero, new(size));
            if (type != null) n.Add<Succionable>().tipo = type;
            return n;
        }
        Node near = Thing(1.2f, 85f, null), far = Thing(1.2f, 95f, null), sought = Thing(1.2f, 95f, "Obelisco"), house = Thing(12f, 95f, null);
        Node eye = new("eye");
        eye.Add<Camera>();
        CullingProps.RegistrarPueblo(town);
        // Two of the four are registered. The sought type and the 12 m house stand as far away as
        // the hidden cube and stay visible.
        Assert.Equal(2, CullingProps.instancia!.Registrados);

        bool Seen(Node n) => n.Get<MeshDrawer>()!.Enabled;
        for (int i = 0; i < 20; i++) Scene.Frame(1f / 60f);
        Assert.Equal((true, false, true, true), (Seen(near), Seen(far), Seen(sought), Seen(house)));
        eye.Position = new(0f, 0f, 12f);    // 83 m: between the two limits nothing changes
        for (int i = 0; i < 20; i++) Scene.Frame(1f / 60f);
        Assert.False(Seen(far));
        // Now 75 m away. The cube vanished at 95, stayed hidden at 83 and returns here, while the
        // one at 85 was never hidden; the gap between the limits prevents flicker.
        eye.Position = new(0f, 0f, 20f);
        for (int i = 0; i < 20; i++) Scene.Frame(1f / 60f);
        Assert.True(Seen(far));
        // Being sought saves a small thing from hiding, but does not give it a shadow.
        Assert.Equal(ShadowMode.Off, sought.Get<MeshDrawer>()!.Shadows);
        Assert.Equal(ShadowMode.On, house.Get<MeshDrawer>()!.Shadows);
        Scene.Clear();
    }
}

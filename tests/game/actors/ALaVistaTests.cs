/*
 * Checks visibility by geometry where possible and by a pixel where not. Ground rings and walkers
 * are measured against the height of the park's slabs, a warning ring is rendered behind a wall,
 * and the storm's eyes are tested against whatever crosses the line from the camera. Most tests
 * build a PartidaDePrueba, place things by hand, let some game time pass so that camera and bodies
 * settle, and then compare world positions.
 */
using Kuvra.Tools;
using Xunit;

namespace Kuvra.Tests;

/// <summary>What a player has to see is not buried in the ground, lost in dust or hidden behind an enemy.</summary>
public class ALaVistaTests
{
    // ── the park, whose paths are the highest ground of a town ──────────────
    /// <summary>A survival town whose pieces are not merged, so that they can be measured.</summary>
    static PartidaDePrueba ConParque(out Node parque)
    {
        var partida = new PartidaDePrueba();
        // Has to be set before Cargar, which builds the town; merged pieces could no longer be
        // found by name.
        Prefs.Set("kuvra_hornear", 0);
        partida.Cargar(7);
        parque = partida.Juego.Node.Child("Pueblo")!.Child("Parque")!;
        return partida;
    }

    /// <summary>
    /// Upper side of a slab in world height, the level on which things there have to stand.
    /// </summary>
    static float Alto(Node parque, string losa) => parque.Child(losa)!.Get<MeshDrawer>()!.WorldBounds.Max.Y;

    /// <summary>
    /// Walks the tree and yields drawers whose mesh is called Anillo, whatever their node is
    /// called. Inactive branches and the town are left out with everything below them.
    /// </summary>
    static IEnumerable<MeshDrawer> Anillos(Node n) =>
        !n.Active || n.Name == "Pueblo" ? [] : n.SelectMany(Anillos).Concat(n.Get<MeshDrawer>() is { Mesh.Name: "Anillo" } d ? [d] : []);

    [Fact]
    public void Every_ring_lies_over_the_park_and_is_drawn_after_the_dust()
    {
        PartidaDePrueba partida = ConParque(out Node parque);
        KuvraMain m = partida.Juego;
        // The path serves as the measure for all rings, wherever they lie.
        float suelo = Alto(parque, "SenderoZ");
        partida.Tornado.activo = false;
        partida.Tornado.Node.Position = parque.Position;
        BateriaAntitornado.Crear(null, parque.Position + new Vector3(20f, 0f, 0f));
        CazatormentaNPC.Crear(parque.Position + new Vector3(12.5f, 0f, 0f));
        PamperoAcosador.Invocar(m);
        m.acosadorInvocado = true;

        var vistos = new HashSet<string>();
        // Steps until each of the named rings has been seen at some time, not all at once. Every
        // ring met on the way is checked, named or not: at least 2 cm above the path, and with a
        // higher queue than the dust so that it is drawn later.
        void Esperar(params string[] anillos) => partida.AvanzarHasta(() =>
        {
            partida.Sanar();
            foreach (MeshDrawer d in Scene.Roots.SelectMany(Anillos))
            {
                vistos.Add(d.Node.Name);
                Assert.True(d.WorldBounds.Min.Y > suelo + 0.02f, $"{d.Node.Name} lies at {d.WorldBounds.Min.Y}");
                Assert.True(d.Material!.Queue > partida.Tornado.polvo!.Material!.Queue, $"dust may cover {d.Node.Name}");
            }
            return vistos.IsSupersetOf(anillos);
        }, 40f);

        Esperar("AnilloAyuda0", "AnilloPeligro", "MarcaImpacto", "MarcaLockAcosador", "Anillo", "Disco", "AnilloGraciaCasazo");
        // The boss ring needs a boss, which is brought in only after the others have been seen;
        // vistos keeps its names between the two waits.
        PamperoNegro.InvocarBanda(m, 0, 1, 70f, 1.05f, 6f, 5.6f, 0, false, PamperoNegro.EN_LLAMAS);
        Esperar("AnilloRayoJefe");
    }

    [Theory]
    [InlineData(RenderPlan.Software, true)]
    [InlineData(RenderPlan.Card,     true)]
    [InlineData(RenderPlan.Software, false)]
    public void Only_a_warning_shows_through_a_house(RenderPlan plan, bool alarma)
    {
        Arranque.Preparar();
        Gui.RunFrame();                                          // or the last screen of an earlier test lies on the picture
        BentWorld.Set(Vector3.Zero, 0f, 60f);
        using var ventana = new Window("test", 96, 96, offscreen: true);
        using var pintor = new Renderer(ventana, plan);
        // From 14 up and 14 back, looking down at 45 degrees, the middle of the picture falls on
        // the origin, where the ring lies. The sight line crosses the wall's plane at z = -6 at a
        // height of 6, where the triangle still reaches about 3.4 to each side, so the wall covers
        // the ring.
        new Node("Ojo", null, new(0f, 14f, -14f)) { LocalEuler = new(45f, 0f, 0f) }.Add<Camera>().PostProcessing = false;
        var pared = new Mesh("Pared") { Positions = [new(-6f, 0f, -6f), new(0f, 14f, -6f), new(6f, 0f, -6f)], Triangles = [0, 1, 2] };
        new Node("Casa").Add<MeshDrawer>().With(pared.RecalculateNormals().RecalculateBounds(), Fabrica.Lit(Color.Black));
        AnilloSuelo.Crear("Anillo", null, new(0f, 1.5f, 24, new(1f, 0f, 0f, 0.8f), alarma));
        using var cuadro = pintor.Capture();
        var medio = cuadro.GetPixel(48, 48);
        // The wall is black, so clearly more red than blue in the middle means that the ring came
        // through. An ordinary ring must not.
        Assert.Equal(alarma, medio.Red > medio.Blue + 80);
    }

    [Theory]
    //          x    z    stands on
    [InlineData(4f,  4f,  "Cesped")]
    [InlineData(0f,  4f,  "SenderoZ")]
    [InlineData(-4f, 0f,  "SenderoX")]
    [InlineData(12f, 0f,  null)]        // the street beside it
    public void Walkers_stand_on_the_park(float x, float z, string? losa)
    {
        PartidaDePrueba partida = ConParque(out Node parque);
        // Puts the storm on the opposite side of the town's centre, away from the walkers.
        partida.Tornado.Node.Position = -parque.Position;
        var gente = new Node("Gente");
        Vector3 lugar = parque.Position + new Vector3(x, 0f, z);
        GeneradorPueblo.Persona(gente, lugar, Color.Clear);
        GeneradorPueblo.Perro(gente, lugar);
        GeneradorPueblo.Paloma(gente, lugar);
        GeneradorPueblo.Vaca(gente, lugar);
        GeneradorPueblo.Oveja(gente, lugar);
        partida.Avanzar(0.1f);
        float suelo = losa == null ? 0f : Alto(parque, losa);
        // Feet may be 1 mm too low for rounding, and up to 9.5 cm high for the hop. On the street
        // the ground is 0.
        Assert.All(gente, n => Assert.InRange(n.Position.Y - suelo, -0.001f, 0.095f));   // a dog hops
    }

    // ── the storm's own face ────────────────────────────────────────────────
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(10)]
    [InlineData(56)]
    [InlineData(1, 1)]
    [InlineData(1, 3)]   // a crane beside the plaza
    public void Nothing_stands_before_the_eyes_when_a_match_begins(int pueblo, int parada = 0)
    {
        var partida = new PartidaDePrueba(pueblo: pueblo, conPueblo: true, devastacion: parada > 0);
        // Stop 1 is where a devastation begins, so only later stops need the journey.
        if (parada > 1) Stage.TravelTo(parada, () => partida.Avanzar(PartidaDePrueba.DT));
        Tornado t = partida.Tornado;
        // Four looks, 0.3 s apart, so that something drifting in just after the start is caught
        // too. The storm itself is left out of the search, as its own body would count as cover.
        for (int vez = 0; vez < 4; vez++)
        {
            foreach (Node ojo in (Node[])[t.ojoIzq!, t.ojoDer!]) Assert.Equal((0f, null), Vista.Tapado(ojo, Scene.Roots.Where(n => n != t.Node)));
            partida.Avanzar(0.3f);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void Arcs_show_on_the_storm_and_leave_its_eyes_free(int nivel)
    {
        var partida = new PartidaDePrueba(nivel, pueblo: 9);
        Tornado t = partida.Tornado;
        t.activo = false;
        // Time for the camera and the body to settle at this level before anything is measured.
        partida.Avanzar(3f);
        int tramos = 0, vistos = 0;
        for (int cuadro = 0; cuadro < 300; cuadro++)
        {
            partida.Sanar();
            partida.Avanzar(PartidaDePrueba.DT);
            Vector3 camara = Camera.Main!.Node.Position;
            foreach (Node arco in t.arcos!.Where(a => a.Active))
                foreach (Vector3[] tramo in arco.Get<MeshDrawer>()!.Mesh!.Positions.Chunk(4).Take(10))   // without the forks
                {
                    tramos++;
                    // A piece narrower than 5 cm counts as hidden and may lie anywhere, even over
                    // an eye.
                    if (Vector3.Distance(tramo[0], tramo[1]) < 0.05f) continue;
                    vistos++;
                    // With a unit vector along the sight line, the length of the cross product is
                    // the eye's distance from that line. It must exceed 1.1 times the storm's
                    // scale: 2.2 m at scale 2.
                    Vector3 via = (arco.PointToWorld(tramo[0]) - camara).Unit();
                    foreach (Node ojo in (Node[])[t.ojoIzq!, t.ojoDer!])
                        Assert.True(Vector3.Cross(ojo.Position - camara, via).Length() > 1.1f * t.escalaActual, $"over {ojo.Name}");
                }
        }
        // Without this the test could be passed by hiding all arcs.
        Assert.True(vistos > 0.5f * tramos, $"{vistos} of {tramos} pieces show");
    }

    // ── an enemy between the camera and the player ──────────────────────────
    [Theory]
    //          player's level  enemy's size  metres before him  degrees that it leans
    [InlineData(1,              2f,           8f,                0f)]
    [InlineData(2,              2f,           14f,               16f)]
    [InlineData(5,              3.6f,         12f,               0f)]
    [InlineData(5,              3.6f,         28f,               -16f)]
    [InlineData(3,              2f,           14f,               0f)]
    [InlineData(5,              7.6f,         20f,               16f)]
    public void An_enemy_in_the_way_keeps_its_height_and_lets_the_player_be_seen(int nivel, float escala, float metros, float grados)
    {
        var partida = new PartidaDePrueba(nivel, pueblo: 9);
        Tornado jugador = partida.Tornado;
        jugador.Node.Position = Vector3.Zero;
        partida.Avanzar(3f);
        var enemigo = new Node("Enemigo") { LocalScale = new(escala) };
        var cuerpo = new CuerpoTormenta(enemigo, new("B", false, 175f, 160f), (_, _) => Color.Black);
        cuerpo.Cara(Color.White, Color.Black, Fabrica.Unlit(Color.Black), Vector3.One, 0f);
        // The player stands at the origin, so this level direction points from him to the camera;
        // a positive distance puts the enemy in between, a negative one behind him.
        Vector3 camara = Camera.Main!.Node.Position, alOjo = camara.Flat().Unit();
        Node[] Macizas(float lejos)
        {
            enemigo.Position = lejos * alOjo;
            // A second of frames lets the slabs fade and the lean build up before the solid ones
            // are collected: those still drawn with a material that does not blend.
            for (int i = 0; i < 60; i++) cuerpo.Mover(PartidaDePrueba.DT, 0.01f * alOjo, 100f * grados, 1f);
            return [.. cuerpo.conos.Where(laja => laja.Get<MeshDrawer>() is { Running: true, Material.Blends: false })];
        }

        Node[] macizas = Macizas(metros);
        Assert.Equal(Vector3.One, cuerpo.visual.LocalScale);     // so a crouch is the only thing that lowers it
        // At least one of the last four slabs must still be drawn, blended or not, so the body is
        // not simply cut off.
        Assert.Contains(cuerpo.conos[^4..], laja => laja.Get<MeshDrawer>()!.Running);
        foreach (Vector3 visto in new[] { jugador.ojoIzq!.Position, jugador.ojoDer!.Position })
            for (float t = 0f; t < 1f; t += 0.002f)
            {
                // 500 points along the line from the camera to each eye, close enough together not
                // to step over a slab.
                Vector3 p = Vector3.Lerp(camara, visto, t);
                // The picture bends the ground away with distance while the nodes stay unbent, so
                // the point is corrected before it is compared with them.
                p.Y += BentWorld.Drop(p.X, p.Z);
                // In its own space a slab is a cube from -0.5 to 0.5, so a point is inside only
                // when all three coordinates are below 0.5 in size.
                Assert.DoesNotContain(macizas, laja => Vector3.Abs(laja.PointToLocal(p)) is { X: < 0.5f, Y: < 0.5f, Z: < 0.5f });
            }
        // With no solid slab left at local height 5 or above, the face has nothing to sit on and
        // must have shrunk away.
        if (macizas.All(laja => laja.LocalPosition.Y < 5f)) Assert.True(cuerpo.ojos.LocalScale.X < 0.01f, "its brows float in the veil");
        // At scale 2 this is 12 m behind the player. Every slab must be solid again, in the same
        // order, and the face back at full size.
        Assert.Equal(cuerpo.conos, Macizas(-6f * escala));       // behind him it is whole again
        Assert.Equal(Vector3.One, cuerpo.ojos.LocalScale);
    }
}

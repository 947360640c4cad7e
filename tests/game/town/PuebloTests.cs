using Xunit;

namespace Kuvra.Tests;

/// <summary>Whole towns, built as the game builds them.</summary>
public class PuebloTests
{
    /// <param name="parada">A stop of the tour from 1 on, instead of a town of the campaign.</param>
    internal static Node Construir(int pueblo, bool deBloques = false, int parada = 0)
    {
        Scene.Clear();
        KuvraLowPoly.Activo = !deBloques;
        Campania.modoDevastacion = parada > 0;
        // Stops count from 1 here and from 0 in Campania. Without a tour parada is 0, and Max
        // keeps the index from becoming -1.
        Campania.PrepararGira(Math.Max(0, parada - 1));
        Campania.actual = pueblo - 1;
        GeneradorPueblo.VigilarEtapas = true;
        var raiz = new Node("Partida");
        // The switches go back even if the build throws, or later tests would get blocks or a
        // tour. Campania.actual stays as set, because tests read Campania.Actual for the town just
        // built.
        try { GeneradorPueblo.Construir(raiz); } finally { (KuvraLowPoly.Activo, Campania.modoDevastacion) = (true, false); }
        return raiz.Child("Pueblo")!;
    }

    [Fact]
    public void Every_jet_of_the_block_built_town_runs_into_foam()
    {
        Node pueblo = Construir(1, deBloques: true);
        List<MeshDrawer> dibujos = [];
        List<EspumaCascada> espumas = [];
        pueblo.CollectTree(dibujos);
        pueblo.CollectTree(espumas);
        // Jets and foam are linked by material: a jet counts if its material is one of the two
        // that some EspumaCascada holds. A jet with a material of its own would bring the count
        // below 24.
        HashSet<Material?> movidos = [.. espumas.SelectMany(e => new[] { e.chorroA, e.chorroB })];
        Assert.Equal(24, dibujos.Count(d => d.Node.Name == "Chorro" && movidos.Contains(d.Material)));
    }

    [Fact]
    public void Pieces_whose_pictures_are_shifted_against_each_other_are_not_merged()
    {
        // The two materials differ in their texture offset alone. Merged pieces share one
        // material, so equal signatures would draw one piece with the other's shift.
        string? Firma(float corrida) => GeneradorPueblo.FirmaHorneable(Fabrica.LitIAOfs("vereda", Color.White, 1f, 1f, new(corrida, 0f)), out _);
        Assert.NotEqual(Firma(0f), Firma(0.25f));
    }

    /// <summary>Random state and objects after every stage, then every thing to swallow with its place.</summary>
    static List<string> Huella(int pueblo, bool deBloques)
    {
        Construir(pueblo, deBloques);
        // The stages come before the prey, so the first line that differs names the stage where
        // the random draws or the object count went astray.
        List<string> lineas = [.. GeneradorPueblo.Etapas.Select(e => $"{e.Nombre}: {e.Sorteos} {e.Azar:x} {e.Objetos}")];
        lineas.AddRange(Succionable.Todos.Where(s => s.Alive()).Select(s => $"{s.tipo} {s.clase} {s.Node.Position} {s.Node.Rotation}"));
        return lineas;
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    [InlineData(11)]   // with a lake
    [InlineData(1, true)]
    [InlineData(4, true)]
    [InlineData(11, true)]
    public void A_town_is_the_same_whatever_was_built_before(int pueblo, bool deBloques = false)
    {
        List<string> primera = Huella(pueblo, deBloques);
        // Two other towns come in between, the first in the other building style: for town 1 these
        // are 5 and then 2. Anything they left behind in static state would show as a changed draw
        // or place.
        Construir(pueblo + 4, !deBloques);
        Construir(pueblo + 1, deBloques);
        Assert.Equal(primera, Huella(pueblo, deBloques));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(7)]
    [InlineData(8)]
    [InlineData(14)]
    [InlineData(23)]
    [InlineData(35)]
    [InlineData(44)]   // with a lake that runs on beyond the edge, boats and all
    [InlineData(60)]
    [InlineData(1, true)]
    [InlineData(4, true)]
    [InlineData(8, true)]
    [InlineData(14, true)]
    [InlineData(35, true)]
    public void A_town_holds_what_growth_and_goal_ask_for(int pueblo, bool deBloques = false)
    {
        Construir(pueblo, deBloques);
        ConfigPueblo c = Campania.Actual;
        // The town is square, so the larger of |X| and |Z| tells how far out a thing stands; 2 m
        // beyond MITAD are allowed.
        float borde = GeneradorPueblo.MITAD + 2f;
        Assert.DoesNotContain(Succionable.Todos, s => s.Alive() && s.EsCosaQuieta
            && MathF.Max(MathF.Abs(s.Node.Position.X), MathF.Abs(s.Node.Position.Z)) > borde);
        var hay = Succionable.Todos.Where(s => s.Alive()).CountBy(s => s.tipo).ToDictionary();
        Assert.All(hay.Keys, tipo => Assert.Contains("tipo." + tipo.ToLowerInvariant(), Idioma.Tabla((int)Idioma.Lang.ES).Keys));   // the announcer names it
        // Three sources name the types a town needs: the growth quota of its profile, its own
        // list, and the stages that ask for a type. The last two may be null.
        IEnumerable<string> pide =
            [.. Campania.TiposCuotaDe(c.perfil), .. c.listaTipos ?? [], .. (c.etapas ?? []).Where(e => e.clave == "tipo").Select(e => e.tipoObj!)];
        foreach (string tipo in pide.Distinct())
        {
            if (tipo == "Cazatormentas") continue;   // they drive in during the match
            // Growth and goal add up, so a type wanted by both has to be there in the sum of the
            // two numbers.
            int falta = Campania.CuotaTotalDe(tipo, c.radioManzanas) + Campania.DemandaObjetivoDe(c, tipo);
            // A type the town lacks altogether counts as 0 and fails with a message such as "Casa:
            // 0 of 12".
            Assert.True(hay.GetValueOrDefault(tipo) >= falta, $"{tipo}: {hay.GetValueOrDefault(tipo)} of {falta}");
        }
    }

    /// <summary>Two level surfaces at one height flicker. Pieces of one colour may overlap; nobody sees which one wins.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(5)]
    [InlineData(8)]
    [InlineData(14)]
    [InlineData(1, true)]
    [InlineData(8, true)]
    [InlineData(14, true)]
    public void No_two_floors_share_a_plane(int pueblo, bool deBloques = false)
    {
        Prefs.Set("kuvra_hornear", 0);   // merged pieces have no bounds of their own
        Node mundo = Construir(pueblo, deBloques);
        // The preference outlasts this test, so merging is switched on again as soon as the town
        // stands.
        Prefs.Set("kuvra_hornear", 1);

        var piezas = new List<MeshDrawer>();
        mundo.CollectTree(piezas);
        // Keeps visible boxes whose top lies between -0.2 and 0.4 m and whose footprint exceeds
        // 0.2 square metres, which leaves out walls, roofs and small parts.
        List<(MeshDrawer d, Bounds b)> losas = [.. piezas
            .Where(d => d.Node.ActiveInTree && d.Mesh.Alive() && (d.Mesh.Name == "Cube" || d.Mesh.Name.StartsWith("CuboSub")))
            .Select(d => (d, d.WorldBounds)).Where(p => p.WorldBounds.Max.Y is > -0.2f and < 0.4f && p.WorldBounds.Size.X * p.WorldBounds.Size.Z > 0.2f)];
        var choques = new List<string>();
        for (int i = 0; i < losas.Count; i++)
            for (int j = i + 1; j < losas.Count; j++)
            {
                var (a, b) = (losas[i], losas[j]);
                // Tops up to 1.5 mm apart count as one height: 0.050 and 0.051 clash, 0.050 and
                // 0.052 do not.
                if (MathF.Abs(a.b.Max.Y - b.b.Max.Y) > 0.0015f || a.d.Material == b.d.Material) continue;
                // The overlap is the smaller maximum less the larger minimum, and negative when
                // the boxes are apart: 0 to 4 and 3 to 9 share 1 m. Both directions need more than
                // 3 cm, so slabs laid edge to edge pass.
                float x = MathF.Min(a.b.Max.X, b.b.Max.X) - MathF.Max(a.b.Min.X, b.b.Min.X);
                float z = MathF.Min(a.b.Max.Z, b.b.Max.Z) - MathF.Max(a.b.Min.Z, b.b.Min.Z);
                if (x > 0.03f && z > 0.03f) choques.Add($"{a.d.Node.Name} and {b.d.Node.Name} at {a.b.Max.Y:0.000}, {x:0.00} x {z:0.00} m");
            }
        Assert.True(choques.Count == 0, $"{choques.Count}: " + string.Join("\n", choques.Distinct().Take(12)));
    }

    // ── water ───────────────────────────────────────────────────────────────
    [Theory]
    [InlineData(25f + 7.4f, 50f - 7.4f, true)]    // the rim still counts
    [InlineData(25f + 7.41f, 50f, false)]
    [InlineData(0f, 50f, false)]
    public void Ponds_are_water_up_to_their_rim(float x, float z, bool agua)
    {
        // With the mask gone the cells decide. Cell (1, 2) has its centre at (25, 50), 25 m per
        // cell, and its pond is a square reaching 7.4 m to each side, so even the corner at (32.4,
        // 42.6) is water.
        GeneradorPueblo.LimpiarMascaraAgua();
        GeneradorPueblo.celdasAgua.Clear();
        GeneradorPueblo.celdasAgua.Add((1, 2));
        Assert.Equal(agua, GeneradorPueblo.EsAguaEnMundo(x, z));
    }

    [Fact]
    public void In_a_lake_town_only_the_mask_tells_where_water_is()
    {
        GeneradorPueblo.MITAD = 62.5f;
        GeneradorPueblo.celdasAgua.Clear();
        GeneradorPueblo.celdasAgua.Add((1, 1));
        GeneradorPueblo.mascaraAgua = new bool[4, 4];
        // The points below fit cells of 2 m: 22.1 is 2.1 from the origin and falls in column 1,
        // 25.9 is 5.9 from it and falls in row 2, the one cell set. 24.1 is already in column 2.
        GeneradorPueblo.mascaraAgua[1, 2] = true;
        (GeneradorPueblo.origenAgua, GeneradorPueblo.mascaraNx, GeneradorPueblo.mascaraNz) = (new(20f, 0f, 20f), 4, 4);

        Assert.True(GeneradorPueblo.EsAguaEnMundo(22.1f, 25.9f));
        Assert.False(GeneradorPueblo.EsAguaEnMundo(24.1f, 25.9f));   // on the pond's cell, but the shore runs elsewhere
        Assert.False(GeneradorPueblo.EsAguaTotal(24.1f, 25.9f));     // and no hull floats there either
        Assert.False(GeneradorPueblo.EsAguaEnMundo(19.9f, 25f));     // beyond the grid
        Assert.True(GeneradorPueblo.EsAguaTotal(0f, -(62.5f + 15f)));   // the river around the town
        // The mask outlives the test and overrules the cells, so it has to go.
        GeneradorPueblo.LimpiarMascaraAgua();
    }

    // ── walkers ─────────────────────────────────────────────────────────────
    [Theory]
    [InlineData(1f, 5f, -0.5f, 5f)]       // west side is nearest
    [InlineData(9f, 5f, 10.5f, 5f)]
    [InlineData(5f, 1f, 5f, -0.5f)]
    [InlineData(5f, 9f, 5f, 10.5f)]
    [InlineData(5f, 5f, -0.5f, 5f)]       // a tie goes west
    [InlineData(10.4f, 5f, 10.5f, 5f)]    // only his shoulder is inside
    [InlineData(11f, 5f, 11f, 5f)]
    public void A_walker_leaves_a_house_by_the_nearest_side(float x, float z, float dondeX, float dondeZ)
    {
        // The block runs from 0 to 10 on both axes and grows by the walker's radius of 0.5, so he
        // is put at -0.5 or 10.5, whichever side is nearer. At 10.4 he moves 0.1 m east; at 11 he
        // is outside and stays. His height of 3 is kept.
        GeneradorPueblo.BloqueosPeaton.Clear();
        GeneradorPueblo.bloqueosDuenio.Clear();
        GeneradorPueblo.BloqueosPeaton.Add(new(0f, 0f, 10f, 10f));
        // The two lists run in parallel, one owner per block, so both have to grow together. This
        // block has no owner.
        GeneradorPueblo.bloqueosDuenio.Add(null);
        GeneradorPueblo.bloqueosFijos = 1;
        Assert.Equal(new Vector3(dondeX, 3f, dondeZ), GeneradorPueblo.ResolverBloqueoPeaton(new(x, 3f, z), 0.5f));
    }

    [Fact]
    public void People_walk_where_a_swallowed_house_stood()
    {
        Construir(1);
        Succionable casa = Succionable.Todos.First(s => s.tipo == "Casa");
        Vector3 adentro = casa.Node.Position;
        // Shows first that the house does block; without this the last check would also pass if
        // there were no block at all.
        Assert.NotEqual(adentro, GeneradorPueblo.ResolverBloqueoPeaton(adentro, 0.3f));
        casa.absorbido = true;
        // No frame runs in this test, so the upkeep that drops the block of a swallowed owner is
        // called by hand.
        GeneradorPueblo.MantenerBloqueos();
        Assert.Equal(adentro, GeneradorPueblo.ResolverBloqueoPeaton(adentro, 0.3f));
    }

    [Theory]
    //          town  boxes  tour   prey
    [InlineData(9,    false, false, false)]
    [InlineData(10,   false, false, true)]
    [InlineData(9,    false, true,  true)]
    [InlineData(9,    true,  false, false)]
    [InlineData(10,   true,  false, true)]
    [InlineData(9,    true,  true,  true)]
    public void The_obelisk_is_prey_only_where_it_is_the_goal_and_on_the_tour(int pueblo, bool deBloques, bool gira, bool presa)
    {
        Construir(pueblo, deBloques, parada: gira ? 1 : 0);
        (int, int)[] obeliscos = [.. Succionable.Todos.Where(s => s.Alive() && s.tipo == "Obelisco").Select(s => (s.clase, s.puntos))];
        // Compares the whole list: exactly one obelisk of size 6 worth 1000 points where it is
        // prey, and no entry elsewhere.
        Assert.Equal(presa ? [(6, 1000)] : [], obeliscos);
    }
}

/*
 * Pins down what the builders of town things and landscape produce, so that a change in them
 * cannot shift a town unnoticed. The table COSAS feeds one test that builds a thing under an empty
 * node and checks its prey data and its draws from Rng. Further tests fix the mesh names, angles
 * and positions that follow from place and seed, and the shared lists and counters of the
 * generator. The last ones sample the landscape mesh and compare it with HeightOnLandscape and
 * ApoyoEnLadera. Profile, town seed and light counter are static, so tests set them before
 * building.
 */
using Xunit;
using G = Kuvra.GeneradorPueblo;
using K = Kuvra.KuvraLowPoly;

namespace Kuvra.Tests;

/// <summary>What storms get out of the things of the town, and how many draws each takes from the stream that decides the town.</summary>
public class ModelosTests
{
    /// <param name="Puntos">Where one builder gives fewer than its kind does.</param>
    sealed record Cosa(string Tipo, int Sorteos, Action<Node> Hacer, int? Puntos = null);

    /// <summary>
    /// Sorteos is an exact count: one draw more or less in a builder would shift whatever is drawn
    /// after it from the same stream. A type may come twice with different builders or arguments,
    /// such as Vecino, which takes 2 draws with a clear colour and 1 with black.
    /// </summary>
    static readonly Cosa[] COSAS =
    [
        new("Casa", 0, p => G.Casa(p, default, 30f, 7)),
        new("Kiosco", 0, p => G.Kiosco(p, default, 0f)),
        new("Parada", 0, p => G.ParadaColectivo(p, default, 0f)),
        new("Cabina", 0, p => G.Cabina(p, default)),
        new("Arbol", 0, p => G.Arbol(p, default)),
        new("Farol", 0, p => G.Farol(p, default, false)),
        new("Banco", 0, p => K.Bench(p, default, 0f)),
        new("Tacho", 0, p => G.Tacho(p, default)),
        new("Buzon", 0, p => G.Buzon(p, default)),
        new("Hidrante", 0, p => G.Hidrante(p, default)),
        new("Cartel", 0, p => G.CartelCalle(p, default, 0f)),
        new("Maceta", 0, p => G.Maceta(p, default, Color.White), Puntos: 10),
        new("Cajones", 0, p => G.Cajones(p, default)),
        new("Valla", 1, p => G.Valla(p, default, 0f)),
        new("Tendedero", 3, p => G.Tendedero(p, default, 0f)),
        new("Vecino", 2, p => G.Persona(p, default, Color.Clear)),
        new("Vecino", 1, p => G.Persona(p, default, Color.Black)),
        new("Vaca", 1, p => G.Vaca(p, default)),
        new("Chancho", 1, p => G.Chancho(p, default)),
        new("Oveja", 1, p => G.Oveja(p, default)),
        new("Perrito", 2, p => G.Perro(p, default)),
        new("Paloma", 1, p => G.Paloma(p, default)),
        new("Garaje", 0, p => G.Garaje(p, default, 0f)),
        new("Silo", 0, p => G.Silo(p, default)),
        new("Galpon", 0, p => G.Galpon(p, default)),
        new("TanqueAgua", 0, p => G.TanqueAgua(p, default)),
        new("Molino", 0, p => G.Molino(p, default)),
        new("Chimenea", 0, p => G.ChimeneaFabrica(p, default, true)),
        new("Grua", 0, p => G.GruaTorre(p, default, 3)),
        new("Granero", 0, p => G.Granero(p, default, 0f, 3)),
        new("Contenedor", 0, p => G.Contenedor(p, default, 0f)),
        new("Tranquera", 0, p => G.Tranquera(p, default, 0f)),
        new("Tractor", 0, p => G.Tractor(p, default, 0f, 3)),
        new("Camion", 0, p => G.Camion(p, default, 0f)),
        new("Bote", 0, p => G.Bote(p, default, 0f, 3)),
        new("Bici", 1, p => G.BiciApoyada(p, default, 0f)),
        new("Fuente", 1, p => G.Fuente(p, default)),
        new("Estatua", 0, p => G.Estatua(p, default, 3)),
        new("Iglesia", 0, p => K.IglesiaLP(p, default)),
        new("Edificio", 0, p => G.Edificio(p, default, 12f)),
        new("Kiosco", 0, p => DecoUrbana.Comercio(p, default, 0f, 3)),
        new("Carrito", 0, p => G.CarritoHelados(p, default)),
        new("Casa", 1, p => G.Cabania(p, default, 0f, 3)),   // its smoke
    ];

    public static TheoryData<int, string> Cosas
    {
        get
        {
            var filas = new TheoryData<int, string>();
            // The index picks the row, since types repeat; the type goes along to name the case
            // and to look up its species.
            for (int i = 0; i < COSAS.Length; i++) filas.Add(i, COSAS[i].Tipo);
            return filas;
        }
    }

    [Theory, MemberData(nameof(Cosas))]
    public void Everything_has_its_worth_and_its_draws(int cual, string tipo)
    {
        Arranque.Preparar();
        Cosa cosa = COSAS[cual];
        var parcela = new Node("Parcela");
        // The counter runs on across tests, so the draws are taken as a difference around the
        // single builder call.
        long antes = Rng.Draws;
        cosa.Hacer(parcela);
        long sorteos = Rng.Draws - antes;

        var presas = new List<Succionable>();
        parcela.CollectTree(presas);
        // Exactly one prey in the whole tree: a second one on some part of the thing would count
        // twice for the storm.
        Succionable presa = Assert.Single(presas);
        Especie e = Especie.De(tipo)!;
        // Compared as one tuple, so a failure shows all five values together. Points come from the
        // species unless the row has its own, as the Maceta does with 10.
        Assert.Equal((tipo, e.clase, cosa.Puntos ?? e.puntos, e.esMovil, cosa.Sorteos), (presa.tipo, presa.clase, presa.puntos, presa.esMovil, sorteos));
        parcela.DestroyNow();
    }

    [Fact]
    public void Lamps_share_fourteen_lights()
    {
        var calle = new Node("Calle");
        // Starts one below the limit. Three calls follow, yet they leave two children and a count
        // of 14, so the one that finds the lights used up adds nothing.
        G.lucesPuntuales = 13;
        for (int i = 0; i < 2; i++) G.LuzPuntual(calle, true, default, Color.White, 7f, 1f);
        G.LuzPuntual(calle, false, default, Color.White, 7f, 1f);
        Assert.Equal((2, 14), (calle.ChildCount, G.lucesPuntuales));
        calle.DestroyNow();
    }

    // ── choices by place and seed ───────────────────────────────────────────
    [Theory]
    [InlineData(1f, 0f, 1f, 4, 37f)]
    [InlineData(1f, 1f, 0f, 2, 0f)]
    public void Trees_follow_from_place_and_town(float x, float semilla, float z, int especie, float yaw)
    {
        G.semPueblo = (int)semilla == 0 ? 1 : -32;   // sums 49 and -1 + 0
        var bosque = new Node("Bosque");
        G.Arbol(bosque, new(x, 0f, z));
        Node arbol = bosque[0];
        // The town seed shifts the sum: 31 + 17 + 1 = 49 ends in tree variant 49 & 3 = 1, and 31 -
        // 32 = -1 in variant 3. Both angles fit 37 degrees times the variant, 37 and 111; the yaw
        // of the negative case is therefore not read from its row.
        int suma = (int)(31f * x + 17f * z) + G.semPueblo;
        Assert.Equal($"LP_tree_v1_{especie}_{suma & 3}", arbol.Get<MeshDrawer>()!.Mesh!.Name);
        Assert.Equal(suma < 0 ? 111f : yaw, arbol.LocalEuler.Y, 0.01f);
        bosque.DestroyNow();
    }

    [Theory]
    [InlineData(-1, "LP_house_v3_7_sc")]   // two floors: with the shade below the eaves
    [InlineData(-5, "LP_house_v3_3")]
    [InlineData(24, "LP_house_v3_0")]
    public void Houses_follow_from_their_seed(int semilla, string malla)
    {
        G.Perfil = G.P_CLASICO;
        var parcela = new Node("Parcela");
        // The number in the name is the seed's lowest three bits, which stay within 0 to 7 for
        // negative seeds too: -1 gives 7, -5 gives 3 and 24 gives 0. The cabins of the other
        // profile use the same number.
        Assert.Equal(malla, K.House(parcela, default, 0f, semilla, 1f).Get<MeshDrawer>()!.Mesh!.Name);
        G.Perfil = G.P_LOMA;
        Assert.Equal("LP_cabana_" + (semilla & 7), K.House(parcela, default, 0f, semilla, 1f).Get<MeshDrawer>()!.Mesh!.Name);
        // The profile is static, so it is put back for whatever is built next.
        G.Perfil = G.P_CLASICO;
        parcela.DestroyNow();
    }

    [Fact]
    public void A_forest_block_is_the_same_whenever_it_is_built()
    {
        var monte = new Node("Monte");
        // Rng is not seeded here, yet fixed positions are expected, so they have to follow from
        // the place and the seed 12345 alone.
        G.ManzanaBosque(monte, new(37.5f, 0f, 12.5f), 12345, true);
        List<Node> pinos = [.. monte[0].Where(n => n.Name == "Arbol")];
        Assert.Equal(14, pinos.Count);
        Assert.True(Vector3.Distance(new(-4.2f, 0f, 1.45f), pinos[6].LocalPosition) < 0.001f);   // from -3, where the cabin is
        Node casa = monte[0].Child("Casa")!;
        Assert.Equal(90f, casa.LocalEuler.Y, 0.01f);
        Assert.All(pinos, p => Assert.False(Vector3.Distance(p.LocalPosition, casa.LocalPosition) < 4f));
        // Every third pine casts a shadow, 0, 3, 6, 9 and 12, so five of the fourteen. This relies
        // on the children keeping the order in which they were built.
        for (int i = 0; i < pinos.Count; i++)
            Assert.Equal(i % 3 == 0 ? ShadowMode.On : ShadowMode.Off, pinos[i].Get<MeshDrawer>()!.Shadows);
        monte.DestroyNow();
    }

    [Fact]
    public void Tall_things_and_their_owners_stand_in_line()
    {
        var parque = new Node("Parque");
        // The two lists are parallel: entry i of one belongs to entry i of the other. They are
        // static and may already hold things, so the checks start at the old count.
        int antes = G.Obstructores.Count;
        G.ChimeneaFabrica(parque, new(1f, 0f, 0f), false);
        G.GruaTorre(parque, new(2f, 0f, 0f), 8);
        G.Granero(parque, new(3f, 0f, 0f), 0f, 1);
        G.Edificio(parque, new(4f, 0f, 0f), 12f);
        Assert.Equal(G.Obstructores.Count, G.ObstructorDuenio.Count);
        // Tops in building order: chimney, crane at 14.85 and barn. The building comes fourth and
        // its top is not compared.
        Assert.Equal([12f, 12.35f + 2.5f, 7f], G.Obstructores.Skip(antes).Take(3).Select(o => o.Tope));
        // The things stand 1 apart, so a tolerance of 0.6 forgives an owner that is a little off
        // centre but not a swap with its neighbour.
        for (int i = 0; i < 4; i++)
            Assert.Equal(G.Obstructores[antes + i].X, G.ObstructorDuenio[antes + i].Node.Position.X, 0.6f);
        parque.DestroyNow();
    }

    // ── the landscape ───────────────────────────────────────────────────────
    [Fact]
    public void Height_of_the_hills_agrees_with_their_triangles()
    {
        var mundo = new Node("Mundo");
        K.Landscape(mundo, 34f, 1, 3, true);
        Mesh lomas = mundo.Child("LomasLowPoly")!.Get<MeshDrawer>()!.Mesh!;
        Vector3[] v = lomas.Positions;
        int[] t = lomas.Triangles;
        // Takes every 97th triangle. Steps of 3 keep i on a first corner, provided that half the
        // list is a multiple of 3 as well.
        for (int i = t.Length / 2; i < t.Length; i += 3 * 97)   // the outer half: the first slopes overhang here and there
        {
            // The average of the corners lies on the triangle itself, so its y is the height to be
            // found there.
            Vector3 medio = (v[t[i]] + v[t[i + 1]] + v[t[i + 2]]) / 3f;
            Assert.Equal(medio.Y, K.HeightOnLandscape(v, t, medio.X, medio.Z), 0.01f);
        }
        // Where no triangle lies above or below the point, the height is 0; the waterfall test
        // relies on this too.
        Assert.Equal(0f, K.HeightOnLandscape(v, t, 0f, 0f));   // the town square is free
        Assert.Equal(0f, K.HeightOnLandscape(v, t, 9999f, 0f));

        // Every tree stands on its slope, and none in a waterfall's channel.
        foreach (string cordon in (string[])["BosquesDeMontana", "BosquesDelSegundoCordon"])
            foreach (Node sector in mundo.Child(cordon)!)
            {
                Mesh arboles = sector.Get<MeshDrawer>()!.Mesh!;
                // A sample, as the trees of a sector are merged into one mesh. Any vertex may come
                // up, from root to top, hence the wide range from 6 below the slope to 60 high.
                for (int i = 0; i < arboles.VertexCount; i += 501)
                {
                    Vector3 p = arboles.Positions[i];
                    Assert.True(p.Y > K.HeightOnLandscape(v, t, p.X, p.Z) - 6f && p.Y < 60f);
                    // With a half size of 34 the channel is centred on x = 14.62 and reaches 8 to
                    // each side, for z between 55 and 80.
                    Assert.False(MathF.Abs(p.X - 0.43f * 34f) < 8f && p.Z is > 34f + 21f and < 34f + 46f, "a tree in the waterfall");
                }
            }
        mundo.DestroyNow();
    }

    [Theory]
    [InlineData(34f)]
    [InlineData(62.5f)]
    [InlineData(137.5f)]
    public void No_bank_lies_between_a_waterfall_and_the_river(float mitad)
    {
        const float ESPUMA = -0.21f;   // the foam at the foot
        var mundo = new Node("Mundo");
        K.Landscape(mundo, mitad, 1, 0, false);
        Mesh lomas = mundo.Child("LomasLowPoly")!.Get<MeshDrawer>()!.Mesh!;
        // Samples 9 by 9 points at the foot of the fall; for a half size of 34 that is z from 51.5
        // to 53.5. Both steps are exact in binary, so the end values are reached. A height must be
        // at or below the foam, or exactly 0, which means no hill there.
        for (float x = -6f; x <= 6f; x += 1.5f)
            for (float z = 17.5f; z <= 19.5f; z += 0.25f)
                Assert.True(K.HeightOnLandscape(lomas.Positions, lomas.Triangles, 0.43f * mitad + x, mitad + z) is <= ESPUMA or 0f, $"{x}, {z}");
        mundo.DestroyNow();
    }

    [Theory]
    [InlineData(3f, true)]      // too broken for a tree of size 2
    [InlineData(2.5f, false)]
    public void Trees_stand_on_the_lowest_of_their_ground(float desnivel, bool quebrado)
    {
        const float D = 1.5f;   // 0.75 of the size to each side
        Vector3[] v = [new(-9f, 0f, -9f), new(-9f, 0f, 9f), new(9f, 0f, 9f), new(9f, 0f, -9f)];
        // Tilts the square along x so that the ground rises by exactly desnivel across the 3 units
        // the tree covers.
        for (int i = 0; i < v.Length; i++) v[i].Y = 10f + v[i].X * desnivel / (2f * D);
        int[] t = [0, 1, 2, 0, 2, 3];
        float pie = K.ApoyoEnLadera(v, t, 0.3f, 0.1f, 2f);
        // NaN is the answer for "no place here" and equals nothing, itself included, so it needs
        // IsNaN. Otherwise the low edge counts: for 2.5 that is 10 + (0.3 - 1.5) * 2.5 / 3 = 9.
        if (quebrado) Assert.True(float.IsNaN(pie));
        else Assert.Equal(10f + (0.3f - D) * desnivel / (2f * D), pie, 0.001f);
    }
}

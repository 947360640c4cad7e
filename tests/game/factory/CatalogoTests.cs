/*
 * Registers small test models and pictures under asset paths and checks what the game builds out
 * of them. Apart from the material slot test, each test hands its files to archivos before the
 * Usar call that is meant to find them, and runs the game's code inside that call. Dibujos
 * flattens a node tree into its mesh drawers, and many assertions rest on the names, heights and
 * materials found there. xUnit makes a new instance for each case and disposes it afterwards, so
 * archivos lives for one case.
 */
using Xunit;

namespace Kuvra.Tests;

/// <summary>The game with files in its asset folder.</summary>
public sealed class CatalogoTests : IDisposable
{
    readonly ArchivosDePrueba archivos = new();

    public void Dispose() => archivos.Dispose();

    /// <summary>
    /// The path is relative to Modelos and goes without its extension; partes is a list of part
    /// names separated by spaces, and the rest of each name tells the game what the part is for.
    /// </summary>
    void Modelo(string ruta, string partes) => archivos.Poner($"Modelos/{ruta}.glb", ModeloDePrueba.Partes(partes));

    static List<MeshDrawer> Dibujos(Node raiz)
    {
        var todos = new List<MeshDrawer>();
        raiz.CollectTree(todos);
        return todos;
    }

    [Fact]
    public void Parts_from_several_files_stack_into_one_building()
    {
        // The numbers 0, 2 and 5 make three variants, and hotel_techo_x adds none. Variant 2 has
        // its base and floor here, but its roof in the other file.
        Modelo("Edificios/a", "hotel_unico_0 hotel_base_2 hotel_piso_2 hotel_5 hotel_techo_x");
        Modelo("Entorno/mas/b.v2", "hotel_techo_2 hotel_unico_5");
        archivos.Poner("Modelos/Edificios/notas.txt", []);
        Assert.Empty(archivos.Usar(() =>
        {
            Assert.Equal(3, KuvraLowPoly.VariantesBlender("hotel"));
            // Index 4 is past the three variants and still lands on number 2, the one with base,
            // floor and roof. With two floors that is four pieces, each 3 high with 2 triangles:
            // 12 high and 8 triangles. Index -1 gives a variant in one piece, which stays 3 high
            // although two floors are asked for.
            Mesh hotel = KuvraLowPoly.MallaApilada("hotel", 4, 2)!;
            Assert.Equal(("LP_blender_hotel_2_2", 12f, 8), (hotel.Name, hotel.Bounds.Max.Y, hotel.TriangleCount));
            Assert.Equal(3f, KuvraLowPoly.MallaApilada("hotel", -1, 2)!.Bounds.Max.Y);
        }));
    }

    [Fact]
    public void A_town_is_dressed_with_the_files_and_shows_all_of_each()
    {
        Modelo("Edificios/casas", "casa_chalet_unico_0 hotel_base_0 hotel_piso_0 hotel_techo_0");
        Modelo("Entorno/calles", "calle_recto_0 arbol_roble_unico_0");
        Modelo("Vehiculos/autos", "auto_torino_unico_0 auto_torino_rueda_0");
        Modelo("Animales/PerritoLP", "perro");
        Modelo("Botines/estatua", "heroe");
        Assert.Empty(archivos.Usar(() =>
        {
            var partida = new PartidaDePrueba(pueblo: 9, conPueblo: true);
            List<MeshDrawer> dibujos = Dibujos(partida.Juego.Node.Child("Pueblo")!);
            // Names are compared by their beginning, since a stacked mesh carries its variant and
            // floors at the end, as in LP_blender_hotel_2_2.
            foreach (string malla in "LP_blender_casa_chalet LP_blender_hotel calle_recto arbol_roble LP_blender_auto auto_torino_rueda perro heroe".Split(' '))
                Assert.True(dibujos.Exists(d => d.Mesh!.Name.StartsWith(malla)), malla);
            // A drawer has one Material plus MoreMaterials, so a mesh with more submeshes than
            // that would have a part with no material to draw it.
            Assert.DoesNotContain(dibujos, d => d.Mesh!.Submeshes.Length > 1 + d.MoreMaterials.Length);

            Node botin = GeneradorPueblo.BotinActual!.Node;
            // The height is measured from the loot's own node, so the ground it stands on doesn't
            // count. The built-in figure stays in the tree with its drawer switched off.
            Assert.Equal(6.5f, Dibujos(botin.Child("ModeloBotin")!)[0].WorldBounds.Max.Y - botin.Position.Y, 0.05f);
            Assert.False(botin.Child("Figura")!.Get<MeshDrawer>()!.Enabled);
        }));
    }

    [Fact]
    public void An_imported_house_has_one_wall_around_it()
    {
        Modelo("Edificios/casas", "casa_chalet_unico_0");
        archivos.Usar(() =>
        {
            _ = new PartidaDePrueba();
            Node suelta = new("suelta"), barrio = new("barrio");
            GeneradorPueblo.Casa(suelta, default, 0f, 1);
            // A house on its own brings one Paredon. In the block the four Lindero stand and no
            // Paredon does, so its houses must leave their own wall out.
            GeneradorPueblo.ManzanaResidencialDisenada(barrio, new(25f, 0f, 25f), 4, false);
            Assert.Equal(["Paredon"], Muros(suelta));
            Assert.Equal(["Lindero", "Lindero", "Lindero", "Lindero"], Muros(barrio));
        });

        static IEnumerable<string> Muros(Node raiz) => Dibujos(raiz).Select(d => d.Node.Name).Where(n => n is "Paredon" or "Lindero");
    }

    [Theory, InlineData("Rueda"), InlineData("RuedaMalla")]   // traffic, storm chasers
    public void Wheels_roll_forwards(string nombre)
    {
        Modelo("Vehiculos/autos", "auto_f100_unico_0 auto_f100_rueda_0");
        archivos.Usar(() =>
        {
            var partida = new PartidaDePrueba(pueblo: 3);
            Node auto = new("trafico");
            if (nombre == "Rueda") GeneradorPueblo.Auto(auto, 0, false);
            // Auto hangs the new car under the node it is given, so the car is that node's last
            // child; the storm chaser returns its own node.
            auto = nombre == "Rueda" ? auto.LastChild : CazatormentaNPC.Crear(new(12.5f, 0f, 30f)).Node;
            partida.Avanzar(1f);

            Node rueda = Dibujos(auto).First(d => d.Node.Name == nombre).Node;
            // Notes which direction of the wheel points up now. One step later that same spot must
            // lean towards the car's front: the dot product is the sine of the angle rolled, so
            // 0.05 to 0.9 allows about 3 to 64 degrees, and a wheel rolling backwards gives a
            // negative number.
            Vector3 arriba = rueda.DirectionToLocal(auto.Up);
            partida.Avanzar(PartidaDePrueba.DT);
            Assert.InRange(Vector3.Dot(rueda.DirectionToWorld(arriba), auto.Forward), 0.05f, 0.9f);
        });
    }

    [Fact]
    public void The_bridge_is_not_turned_inside_out_on_its_way_round()
    {
        var modelo = new ModeloDePrueba();
        modelo.Nodo("puente_tramo", null, modelo.Triangulo(pintado: true));
        archivos.Poner("Modelos/puente_tren.glb", modelo.Glb());
        archivos.Usar(() =>
        {
            GeneradorPueblo.MITAD = 37.5f;
            Mesh tramo = Assets.Load<Template>("Modelos/puente_tren")!.Make().GetBelow<MeshDrawer>()!.Mesh!;
            tramo.Positions[2].Z = -1f;   // leans back, so that it faces up
            tramo.RecalculateNormals();
            foreach (Mesh sector in GeneradorPueblo.HornearPuenteBlender(tramo, tramo, GeneradorPueblo.PerimetroAnilloTren()))
                Assert.All(sector.Copy("girado").RecalculateNormals().Normals.Zip(sector.Normals), n => Assert.True(Vector3.Dot(n.First, n.Second) > 0.9f));
        });
    }

    [Fact]
    public void An_empty_material_slot_stays_empty()
    {
        var plantilla = new Template("vaca", padre =>
        {
            var vaca = new Node("vaca", padre);
            vaca.Add<MeshDrawer>().With(Shapes.Of(Shape.Cube), null).MoreMaterials = [null!, Fabrica.Unlit(Color.Black)];
            return vaca;
        });
        MeshDrawer d = GeneradorPueblo.EncajarModelo(plantilla, new Node("campo"), 1f, 0f, "Cuerpo", null)!.Get<MeshDrawer>()!;
        // Both empty slots keep their place, so the third material still meets the third submesh.
        // The unlit black comes back as the shared Lit material of the same colour.
        Assert.Equal([null, null, Fabrica.Lit(Color.Black)], [d.Material, .. d.MoreMaterials]);
    }

    [Theory]
    [InlineData("pasto", "PulidoMundoV1/pasto", "Lookdev/pasto_v2", "pasto")]
    [InlineData("pasto", "Lookdev/pasto_v2", "pasto")]
    [InlineData("tierra_camino", "Lookdev/tierra_v2")]
    [InlineData("madera", "madera")]
    [InlineData("cesped", "cesped")]
    public void A_surface_comes_from_the_first_folder_that_has_it_and_ours_last(string superficie, params string[] rutas)
    {
        // With no file added, the picture found is 256 wide. Then all the paths of the case are
        // added at once and the first one listed must win, which the texture's name tells.
        archivos.Usar(() => Assert.Equal(256, Fabrica.BuscarSuperficie(superficie)!.Width));
        foreach (string ruta in rutas) archivos.Poner($"Texturas/{ruta}.png", ArchivosDePrueba.Png());
        archivos.Usar(() => Assert.Equal("Texturas/" + rutas[0], Fabrica.BuscarSuperficie(superficie)!.Name));
    }
}

/*
 * Checks how templates written as text become street furniture on a block: where pieces stand and
 * look, which are left out beside a house, and which template a block gets. GeneradorPueblo keeps
 * its profile, occupied places and counters in static fields, so Manzana has to reset them before
 * a template is placed or chosen. Leer turns a single written line into a template, so a test
 * needs no catalogue.
 */
using Xunit;
using G = Kuvra.GeneradorPueblo;

namespace Kuvra.Tests;

/// <summary>Templates of street furniture.</summary>
public class PlantillasTests
{
    /// <summary>
    /// Gives a block without children, so that ChildCount afterwards is the number of pieces
    /// placed. It also sets the classic profile; a test that wants another must set it after this
    /// call.
    /// </summary>
    static Node Manzana()
    {
        Scene.Clear();
        G.Perfil = G.P_CLASICO;
        G.EmpezarManzanaPlantilla();
        G.ReiniciarPlantillas();
        return new Node("Manzana");
    }

    static G.Plantilla Leer(string piezas) => G.ParsearCatalogo("# X | prueba\n" + piezas)[0];

    [Fact]
    public void Every_piece_of_the_built_in_templates_can_be_placed()
    {
        Assert.Equal((12, 4, 8), (G.CatalogoResidencial().Count, G.CatalogoComercial().Count, G.CatalogoEdificios().Count));
        foreach (G.Plantilla pl in (G.Plantilla[])[.. G.CatalogoResidencial(), .. G.CatalogoComercial(), .. G.CatalogoEdificios()])
        {
            Node manzana = Manzana();
            G.AplicarPlantilla(manzana, pl, 0, 1, false);
            // Both fields are bit masks with one bit per profile, and the shift binds before the
            // &. A piece is expected if its bit is set in solo and not in no; a piece that finds
            // no room makes the counts differ.
            int esperadas = pl.piezas.Count(p => (p.solo & 1 << G.P_CLASICO) != 0 && (p.no & 1 << G.P_CLASICO) == 0);
            Assert.Equal((pl.id, esperadas), (pl.id, manzana.ChildCount));
            Assert.Equal(3, pl.borde.Count);
        }
    }

    /// <summary>
    /// The word calle turns a piece outwards from the middle of the block. At (-8, -8.2) that is
    /// 180 + atan(8 / 8.2) = 224.3 degrees. At (-8.2, 0) it would be 270, but the letter box gets
    /// half a turn more and ends at 90. A quarter turn takes (2, 8.2) to (-8.2, 2), and a decimal
    /// comma is read like a point.
    /// </summary>
    [Theory]
    [InlineData("banco 2 8,2 N", 1, -8.2f, 2f, 270f)]       // turns with its block
    [InlineData("banco 2 8.2 calle", 0, 2f, 8.2f, 0f)]
    [InlineData("banco 2 -8.2 calle", 0, 2f, -8.2f, 180f)]
    [InlineData("banco -8 -8.2 calle", 0, -8f, -8.2f, 224.3f)]   // out of the corner
    [InlineData("buzon -8.2 0 calle", 0, -8.2f, 0f, 90f)]   // its model looks south by itself
    public void Pieces_stand_and_look_as_written(string linea, int cuartos, float x, float z, float grados)
    {
        Node manzana = Manzana();
        G.AplicarPlantilla(manzana, Leer(linea), cuartos, 1, false);
        Node pieza = manzana.LastChild;
        Assert.True(Vector3.Distance(new(x, 0f, z), pieza.LocalPosition) < 0.001f, $"{pieza.LocalPosition}");
        // DeltaAngle compares around the circle, so 359.99 degrees still counts as 0.
        Assert.True(MathF.Abs(Calc.DeltaAngle(grados, pieza.LocalEuler.Y)) < 0.1f, $"{pieza.LocalEuler.Y}");
    }

    [Theory]
    [InlineData("banco 0 2.4 N", false)]     // in the house
    [InlineData("banco 0 2.9 N", true)]      // under its eaves
    [InlineData("farol 0 2.9 -", false)]     // too tall for that
    [InlineData("farol 0 3.5 -", true)]
    public void Houses_keep_their_place(string linea, bool entra)
    {
        Node manzana = Manzana();
        G.OcuparCasa(0f, 0f, 1f, 0f);
        G.AplicarPlantilla(manzana, Leer(linea), 0, 1, false);
        // A piece that is refused must also be counted in piezasOmitidas, which has to start at
        // zero for each block.
        Assert.Equal((entra ? 1 : 0, entra ? 0 : 1), (manzana.ChildCount, G.piezasOmitidas));
    }

    [Theory]
    [InlineData("no=RIO", "0234567")]
    [InlineData("no=CLASICO | perfiles=clasico, rio", "01")]    // the later one counts
    [InlineData("perfiles=CLASICO,RIO | no=RIO", "0")]
    [InlineData("perfiles=LUNA", "01234567")]                   // nothing it knows
    public void Templates_are_for_their_kinds_of_town(string opciones, string perfiles)
    {
        List<G.Plantilla> catalogo = G.ParsearCatalogo("# X | prueba | " + opciones + "\nbanco 0 8 -");
        string hay = "";
        for (int perfil = 0; perfil < 8; perfil++)
        {
            // This has to come before the profile is set, because it sets the classic one itself.
            Manzana();
            G.Perfil = perfil;
            // Collects the digits of the profiles for which the only template may be chosen; null
            // means that none fits.
            if (G.ElegirPlantilla(catalogo, 0, 0, false) != null) hay += perfil;
        }
        Assert.Equal(perfiles, hay);
    }

    [Theory]
    [InlineData(G.P_CLASICO, false)]
    [InlineData(G.P_INDUSTRIAL, true)]   // three are left
    public void Neighbours_get_different_templates(int perfil, bool borde)
    {
        // Called once for the whole grid: the choice for one block depends on those made before
        // it, and a reset in between would wipe them out.
        Manzana();
        G.Perfil = perfil;
        var puestas = new Dictionary<(int, int), G.Plantilla>();
        for (int gx = -4; gx <= 4; gx++)
            for (int gz = -4; gz <= 4; gz++)
            {
                G.Plantilla pl = puestas[(gx, gz)] = G.ElegirPlantilla(G.CatalogoComercial(), gx, gz, borde)!;
                // The loops go upwards, so the neighbours at gx - 1 and gz - 1 already have their
                // template. At the rim the lookup gives null, which differs from any template.
                Assert.NotSame(pl, puestas.GetValueOrDefault((gx - 1, gz)));
                Assert.NotSame(pl, puestas.GetValueOrDefault((gx, gz - 1)));
            }
        // Avoiding neighbours must not cost variety: over the 81 blocks each template that is
        // allowed has to turn up.
        Assert.Equal(perfil == G.P_CLASICO ? 4 : 3, puestas.Values.Distinct().Count());
    }
}

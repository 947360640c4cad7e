/*
 * Builds the same town merged and unmerged and compares what the two would draw. Suma walks the
 * finished tree and adds up triangles, shadow casters, prey pieces, and the colours and world
 * positions of all triangle corners, which merging may regroup but must not change. Each Suma has
 * to be complete before the next build, because that build clears the scene.
 */
using Xunit;

namespace Kuvra.Tests;

/// <summary>Merging a town's pieces saves draws and changes nothing else.</summary>
public class HorneadoTests
{
    /// <summary>What a town draws, summed up so that it does not matter which mesh holds a triangle.</summary>
    sealed class Suma
    {
        public int Piezas, Triangulos, ConSombra, DePresas;
        public double Rojo, Verde, Azul, X, Y, Z;   // over the corners of all triangles

        public Suma(Node pueblo)
        {
            List<MeshDrawer> piezas = [];
            pueblo.CollectTree(piezas);
            // Pieces that are switched off do not count, so a hidden source piece is not added to
            // the merged mesh that replaces it.
            foreach (MeshDrawer d in piezas.Where(d => d.Enabled && d.Node.ActiveInTree && d.Mesh.Alive() && d.Material.Alive())) Sumar(d, d.Mesh!);
            foreach (Succionable presa in Succionable.Todos.Where(s => s.Alive()))
            {
                piezas.Clear();
                presa.Node.CollectTree(piezas);
                DePresas += piezas.Count;
            }
        }

        void Sumar(MeshDrawer d, Mesh malla)
        {
            Piezas++;
            Triangulos += malla.TriangleCount;
            if (d.Shadows != ShadowMode.Off) ConSombra += malla.TriangleCount;
            // Tint and vertex colour are multiplied in linear space, so the sum stays the same if
            // a tint moves from the material into the vertices.
            Color tinte = d.Material!.Has("_BaseColor") ? d.Material.BaseColor.ToLinear() : Color.White;
            Matrix4x4 lugar = d.Node.ToWorld;
            // Goes by index, so a corner used by three triangles counts three times, whether a
            // mesh shares its vertices or repeats them.
            foreach (int i in malla.Submeshes.SelectMany(indices => indices))
            {
                Color c = i < malla.Colors.Length ? malla.Colors[i] : Color.White;
                Vector3 p = Vector3.Transform(malla.Positions[i], lugar);
                (Rojo, Verde, Azul) = (Rojo + c.R * tinte.R, Verde + c.G * tinte.G, Azul + c.B * tinte.B);
                (X, Y, Z) = (X + p.X, Y + p.Y, Z + p.Z);
            }
        }
    }

    [Theory]
    [InlineData(6, false)]
    [InlineData(9, false)]
    [InlineData(6, true)]
    public void A_merged_town_has_the_same_colours_in_the_same_places_and_its_prey_is_whole(int pueblo, bool deBloques)
    {
        Arranque.Preparar();
        Prefs.Open(null);
        var junto = new Suma(PuebloTests.Construir(pueblo, deBloques));
        // The first build ran without setting this, so merging has to be the default.
        Prefs.Set("kuvra_hornear", 0);
        var suelto = new Suma(PuebloTests.Construir(pueblo, deBloques));

        Assert.InRange(junto.Piezas, 1, suelto.Piezas - 100);
        Assert.Equal((suelto.Triangulos, suelto.ConSombra, suelto.DePresas), (junto.Triangulos, junto.ConSombra, junto.DePresas));
        // Rounding differs when positions and colours are baked into a mesh, so the sums may be
        // slightly apart.
        Assert.All([junto.Rojo - suelto.Rojo, junto.Verde - suelto.Verde, junto.Azul - suelto.Azul], d => Assert.InRange(d, -1.0, 1.0));
        Assert.All([junto.X - suelto.X, junto.Y - suelto.Y, junto.Z - suelto.Z], d => Assert.InRange(d, -5.0, 5.0));
    }
}

using System.Runtime.CompilerServices;
using Xunit;

namespace Kuvra.Tests;

/// <summary>The tour has no end, so nothing of a town may stay behind; and what went comes back the same.</summary>
public class MemoriaTests
{
    const float DEL_PUEBLO = 30f;   // metres: no model is so wide

    /// <summary>Wide, and yet shared by all towns of the run.</summary>
    static readonly string[] COMUNES = ["Pradera_", "Nube_", "DiscoCurvo", "Bloques_puente_", "Bloques_marco_tunel", "LP_tunel"];

    /// <param name="parada">Of the tour, from 0.</param>
    [Theory]
    [InlineData(5, false)]   // dirt roads and what lies on them
    [InlineData(7, true)]    // tall buildings
    public void A_towns_own_meshes_go_with_it_and_are_built_again_the_same(int parada, bool deBloques)
    {
        KuvraLowPoly.Activo = !deBloques;
        try
        {
            var primera = Construir(parada);
            Construir(parada: null);
            GC.Collect();
            Assert.Empty(primera.Where(m => m.Propia && m.Malla.IsAlive).Select(m => m.Nombre).Distinct());

            Assert.Equal(primera.Select(m => (m.Nombre, m.Huella)), Construir(parada).Select(m => (m.Nombre, m.Huella)));
        }
        finally { (KuvraLowPoly.Activo, Campania.modoDevastacion) = (true, false); }
    }

    /// <param name="comun">One mesh for the whole run that each town shows in other sizes, as clouds are; else new meshes.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_town_takes_the_room_of_the_old_one_on_the_card(bool comun)
    {
        Mesh? nube = comun ? Pano() : null;
        using var ventana = new Window("test", 32, 32, offscreen: true);
        using var pintor = new Renderer(ventana, RenderPlan.Software);
        long vacio = pintor.MeshBytes;
        for (int pueblo = 0; pueblo < 4; pueblo++)
        {
            Scene.Clear();
            if (pueblo % 2 == 0) pintor.Draw();   // a loading picture; the tour has none
            Llenar(nube, pueblo);
            pintor.Draw();
            Assert.Equal(vacio, pintor.MeshBytes);
        }

        static Mesh Pano() => AguaMallas.Pano(Vector3.Zero, 1f, 0f, 29);

        // Two thirds of the vertices for which there is room at first.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static void Llenar(Mesh? nube, int pueblo)
        {
            Material agua = Assets.Load<Material>("MatsBase/base_agua")!;
            for (int i = 0; i < 400; i++)
                new Node("pieza", null, new(0f, 50f, 0f)) { LocalScale = new(30f + pueblo, 1f + i, 30f) }.Add<MeshDrawer>().With(nube ?? Pano(), agua);
        }
    }

    sealed record Vista(string Nombre, int Huella, bool Propia, WeakReference Malla);

    /// <summary>Builds a stop of the tour, or the single street of the first town, and tells of each mesh without holding on to it.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static List<Vista> Construir(int? parada)
    {
        Scene.Clear();
        Campania.actual = 0;
        Campania.modoDevastacion = parada != null;
        Campania.PrepararGira(parada ?? 0);
        GeneradorPueblo.Construir(new Node("Partida"));
        var piezas = new List<MeshDrawer>();
        Scene.CollectAll(piezas);
        return [.. piezas.Select(d => d.Mesh).OfType<Mesh>().Distinct().Select(m => new Vista(m.Name, Huella(m), EsPropia(m), new(m)))];
    }

    static bool EsPropia(Mesh m) => m.Name.StartsWith("Bloques_ed", StringComparison.Ordinal)
        || MathF.Max(m.Bounds.Size.X, m.Bounds.Size.Z) > DEL_PUEBLO && !GeneradorPueblo.EmpiezaCon(m.Name, COMUNES);

    static int Huella(Mesh m)
    {
        var huella = new HashCode();
        huella.AddBytes(System.Runtime.InteropServices.MemoryMarshal.AsBytes(m.Positions.AsSpan()));
        huella.AddBytes(System.Runtime.InteropServices.MemoryMarshal.AsBytes(m.Colors.AsSpan()));
        return huella.ToHashCode();
    }
}

using Xunit;

namespace Kuvra.Tests;

/// <summary>Who drives and flies through the town.</summary>
public class TraficoTests
{
    static List<T> Todos<T>() where T : class
    {
        var lista = new List<T>();
        Scene.CollectAll(lista);
        return lista;
    }

    [Theory]
    [InlineData(3)]
    [InlineData(5)]
    [InlineData(12)]     // a lake cuts streets and ring road
    [InlineData(35)]
    public void Vehicles_drive_on_dry_roads_and_never_stop(int pueblo)
    {
        var partida = new PartidaDePrueba(pueblo: pueblo, conPueblo: true);
        partida.Tornado.activo = false;
        partida.Tornado.Node.Position = new(0f, 900f, 900f);             // nobody is afraid
        List<AutoNPC> autos = Todos<AutoNPC>().FindAll(a => a.Running);
        Assert.NotEmpty(autos);
        var recorrido = new float[autos.Count];
        for (int s = 0; s < 400; s++)
        {
            Vector3[] antes = [.. autos.Select(a => a.Node.Position)];
            partida.Juego.tiempoRestante = partida.Juego.fuerza = 99f;
            partida.Avanzar(0.2f);
            for (int i = 0; i < autos.Count; i++)
            {
                if (!autos[i].Running) { recorrido[i] = 999f; continue; }   // another storm took it
                Vector3 p = autos[i].Node.Position;
                Assert.False(GeneradorPueblo.EsAguaEnMundo(p.X, p.Z), $"{autos[i].Node.Name} {i} in the water at {p}");
                float aLaCalle = GeneradorPueblo.CallesCoords.Min(c => MathF.Min(MathF.Abs(p.X - c), MathF.Abs(p.Z - c)));
                float alAnillo = MathF.Abs(MathF.Max(MathF.Abs(p.X), MathF.Abs(p.Z)) - GeneradorPueblo.RadioCircunvalacion);
                Assert.True(MathF.Min(aLaCalle, alAnillo) < 3.5f, $"{autos[i].Node.Name} {i} off the road at {p}");
                recorrido[i] += Vector3.Distance(antes[i], p);
            }
        }
        Assert.All(recorrido, metros => Assert.True(metros > 200f));
    }

    [Fact]
    public void A_car_too_big_for_the_storm_rolls_over_counts_once_and_drives_on()
    {
        var partida = new PartidaDePrueba(nivel: 2, pueblo: 5, conPueblo: true);
        AutoNPC auto = Todos<AutoNPC>().First(a => a.Running && !a.esColectivo);
        foreach (AutoNPC otro in Todos<AutoNPC>())
            if (otro != auto) otro.Node.Destroy();
        for (int vez = 0; vez < 2; vez++)
        {
            partida.Tornado.Node.Position = auto.Node.Position + new Vector3(2f, 0f, 0f);
            partida.Avanzar(0.6f);
            Assert.True(auto.Node.Up.Y < 0.3f);                          // on its side
            Assert.True(auto.Node.Position.Y > 0.4f);                    // and not sunk into the road
            partida.Tornado.Node.Position = auto.Node.Position.Flat() - 60f * auto.Node.Position.Flat().Unit();
            Vector3 lugar = auto.Node.Position.Flat();
            partida.Avanzar(5f);
            Assert.True(auto.Node.Up.Y > 0.99f && Calc.FlatDistance(lugar, auto.Node.Position) > 3f);
        }
        Assert.Equal(1, partida.Juego.vuelcos);
    }

    [Fact]
    public void Planes_come_one_at_a_time()
    {
        var partida = new PartidaDePrueba();
        int aviones = 0;
        AvionNPC? antes = null;
        for (float t = 0f; t < 120f; t += 0.5f)
        {
            partida.Juego.tiempoRestante = partida.Juego.fuerza = 99f;
            partida.Avanzar(0.5f);
            List<AvionNPC> arriba = Todos<AvionNPC>();
            Assert.True(arriba.Count <= 1);
            if (arriba.Count == 1 && arriba[0] != antes) { antes = arriba[0]; aviones++; }
        }
        Assert.InRange(aviones, 2, 4);
    }
}

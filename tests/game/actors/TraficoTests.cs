using Xunit;

namespace Kuvra.Tests;

/// <summary>Who drives and flies through the town.</summary>
public class TraficoTests
{
    /// <summary>
    /// Collects from the current scene at the moment of the call, so the list does not follow later
    /// spawns or removals.
    /// </summary>
    static List<T> Todos<T>() where T : class
    {
        var lista = new List<T>();
        Scene.CollectAll(lista);
        return lista;
    }

    [Theory]
    [InlineData(3)]
    [InlineData(5)]
    [InlineData(22)]     // a lake cuts the ring road
    [InlineData(35)]
    public void Vehicles_drive_on_dry_roads_keep_apart_and_never_stop(int pueblo)
    {
        var partida = new PartidaDePrueba(pueblo: pueblo, conPueblo: true);
        partida.Tornado.activo = false;
        partida.Tornado.Node.Position = new(0f, 900f, 900f);             // nobody is afraid
        // The list is fixed here, before the loop, so index i means the same vehicle in all the
        // arrays below.
        List<AutoNPC> autos = Todos<AutoNPC>().FindAll(a => a.Running);
        Assert.NotEmpty(autos);
        var recorrido = new float[autos.Count];
        int encimados = 0;
        for (int s = 0; s < 400; s++)
        {
            // Place and heading are copied before the step, because the checks compare them with
            // what the nodes show afterwards.
            Vector3[] antes = [.. autos.Select(a => a.Node.Position)], rumbo = [.. autos.Select(a => a.Node.Forward)];
            partida.Juego.tiempoRestante = partida.Juego.fuerza = 99f;
            partida.Avanzar(0.2f);
            for (int i = 0; i < autos.Count; i++)
            {
                // A swallowed vehicle gets 999 m so that the check for 200 m at the end does not
                // blame it for standing still.
                if (!autos[i].Running) { recorrido[i] = 999f; continue; }   // another storm took it
                Vector3 p = autos[i].Node.Position;
                Assert.False(GeneradorPueblo.EsAguaEnMundo(p.X, p.Z), $"{autos[i].Node.Name} {i} in the water at {p}");
                // Streets run along both axes at the same coordinates, so the nearest one is the
                // smallest gap in X or in Z to any of them.
                float aLaCalle = GeneradorPueblo.CallesCoords.Min(c => MathF.Min(MathF.Abs(p.X - c), MathF.Abs(p.Z - c)));
                // The ring road is a square: the larger of |X| and |Z| tells which square a point
                // lies on. A car 1.75 m inside the line gives 1.75, well under the 3.5 m allowed.
                float alAnillo = MathF.Abs(MathF.Max(MathF.Abs(p.X), MathF.Abs(p.Z)) - GeneradorPueblo.RadioCircunvalacion);
                Assert.True(MathF.Min(aLaCalle, alAnillo) < 3.5f, $"{autos[i].Node.Name} {i} off the road at {p}");
                // A dot product above -0.1 allows a turn of up to about 95 degrees within 0.2
                // seconds; a corner passes, an about-turn does not.
                Assert.True(Vector3.Dot(rumbo[i], autos[i].Node.Forward) > -0.1f, $"{autos[i].Node.Name} {i} turns on the spot at {p}");
                recorrido[i] += Vector3.Distance(antes[i], p);
            }
            // Encimados tests points of its first vehicle against the second, so both orders of a
            // pair are tried. A moment counts once, however many pairs overlap.
            if (autos.Exists(a => autos.Exists(b => a != b && a.Running && b.Running && Encimados(a, b)))) encimados++;
        }
        // 400 steps of 0.2 seconds are 80 seconds, so 200 m means an average of 2.5 m/s.
        Assert.All(recorrido, metros => Assert.True(metros > 200f));
        Assert.True(encimados < 20, $"In {encimados} of 400 moments one vehicle stands in another.");
    }

    /// <summary>Some point along the middle of one lies in the other.</summary>
    static bool Encimados(AutoNPC a, AutoNPC b)
    {
        static float MedioLargo(AutoNPC auto) => auto.esColectivo ? 3.2f : 1.7f;
        for (float u = -1f; u <= 1f; u += 0.2f)
        {
            // Offset from the centre of b to a point on a's long axis. With one car 3 m behind
            // another, its nose is 1.3 m from the other's centre, inside the half length of 1.7 m:
            // they overlap. At 5 m it is 3.3 m, and they do not.
            Vector3 punto = a.Node.Position + u * MedioLargo(a) * a.Node.Forward - b.Node.Position;
            if (MathF.Abs(Vector3.Dot(punto, b.Node.Forward)) < MedioLargo(b) && MathF.Abs(Vector3.Dot(punto, b.Node.Right)) < 0.8f) return true;
        }
        return false;
    }

    [Fact]
    public void A_wreck_in_the_road_holds_nobody_up_for_good()
    {
        var partida = new PartidaDePrueba(pueblo: 5, conPueblo: true);
        partida.Tornado.activo = false;
        partida.Tornado.Node.Position = new(0f, 900f, 900f);
        List<AutoNPC> autos = Todos<AutoNPC>().FindAll(a => a.Running);
        var parados = new float[autos.Count];                            // seconds
        for (float t = 0f; t < 60f; t += 0.2f)
        {
            // Vehicle 0 is put back into the same lane of the ring road before each step, so the
            // obstacle stays there for the full minute.
            autos[0].Node.Position = new(GeneradorPueblo.RadioCircunvalacion - 1.75f, 0f, 5f);
            autos[0].VolcarPorViento();                                  // again whenever it has got up
            Vector3[] antes = [.. autos.Select(a => a.Node.Position)];
            partida.Sanar();
            partida.Avanzar(0.2f);
            // Starts at 1, since vehicle 0 is the wreck itself.
            for (int i = 1; i < autos.Count; i++)
            {
                // Less than 2 cm in 0.2 seconds counts as standing. Any real movement sets the
                // counter back to zero, so only one unbroken wait can reach 25 seconds.
                parados[i] = Vector3.Distance(antes[i], autos[i].Node.Position) < 0.02f ? parados[i] + 0.2f : 0f;
                Assert.True(parados[i] < 25f, $"{autos[i].Node.Name} {i} stands since {parados[i]} seconds at {antes[i]}");
            }
        }
    }

    [Fact]
    public void A_car_too_big_for_the_storm_rolls_over_counts_once_and_drives_on()
    {
        var partida = new PartidaDePrueba(nivel: 2, pueblo: 5, conPueblo: true);
        AutoNPC auto = Todos<AutoNPC>().First(a => a.Running && !a.esColectivo);
        // With all other vehicles gone, none can block this one or add to vuelcos.
        foreach (AutoNPC otro in Todos<AutoNPC>())
            if (otro != auto) otro.Node.Destroy();
        for (int vez = 0; vez < 2; vez++)
        {
            partida.Tornado.Node.Position = auto.Node.Position + new Vector3(2f, 0f, 0f);
            partida.Avanzar(0.6f);
            Assert.True(auto.Node.Up.Y < 0.3f);                          // on its side
            Assert.True(auto.Node.Position.Y > 0.4f);                    // and not sunk into the road
            // Moves the storm 60 m from the car, through the middle of the town, so that the car
            // is left alone to get up. A car 50 m out has the storm 10 m beyond the centre.
            partida.Tornado.Node.Position = auto.Node.Position.Flat() - 60f * auto.Node.Position.Flat().Unit();
            Vector3 lugar = auto.Node.Position.Flat();
            partida.Avanzar(5f);
            Assert.True(auto.Node.Up.Y > 0.99f && Calc.FlatDistance(lugar, auto.Node.Position) > 3f);
        }
        // The same car was rolled over twice, yet the match may count it only once.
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
            // Planes are told apart by reference. The last one is remembered while the sky is
            // empty, so it is counted once for its whole flight.
            if (arriba.Count == 1 && arriba[0] != antes) { antes = arriba[0]; aviones++; }
        }
        Assert.InRange(aviones, 2, 4);
    }
}

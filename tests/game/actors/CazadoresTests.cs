/*
 * Drives storm chasers, their probes and the way finder RutaPueblo through simulated time. The
 * driving tests place trucks themselves or set calor so that the match sends them, then step on
 * and watch positions, SondaProyectil.Todas and the counter sondasTotales. The way tests run
 * without a match: Bloquear replaces the walls in the static GeneradorPueblo and lets time pass
 * before RutaPueblo is asked. Tests that need a free line of fire empty the static lists of
 * obstructors, after the match has been built.
 */
using Kuvra.Tools;
using Xunit;

namespace Kuvra.Tests;

/// <summary>Storm chasers, their ways and their probes.</summary>
public class CazadoresTests
{
    [Theory]
    [InlineData(12)]     // a lake
    [InlineData(24)]
    public void Trucks_come_near_from_any_corner_and_never_drive_on_water(int pueblo)
    {
        var partida = new PartidaDePrueba(pueblo: pueblo, conPueblo: true);
        partida.Tornado.activo = false;
        float borde = GeneradorPueblo.MITAD - 4f;
        Vector3[] esquinas = [.. new[] { (1, 1), (1, -1), (-1, 1), (-1, -1) }.Select(e => new Vector3(e.Item1 * borde, 0f, e.Item2 * borde))
            .Where(e => !GeneradorPueblo.EsAguaEnMundo(e.X, e.Z))];
        CazatormentaNPC[] todas = [.. esquinas.Select(CazatormentaNPC.Crear)];
        var masCerca = todas.Select(_ => 999f).ToArray();
        for (int s = 0; s < 600; s++)
        {
            // Topped up before each step, so that the match lasts the whole minute: 600 steps of
            // 0.1 s.
            partida.Juego.fuerza = partida.Juego.tiempoRestante = 99f;
            partida.Avanzar(0.1f);
            for (int i = 0; i < todas.Length; i++)
            {
                // A truck that is gone keeps its nearest distance and is still judged at the end.
                if (!todas[i].Alive()) continue;
                Vector3 p = todas[i].Node.Position;
                Assert.False(GeneradorPueblo.EsAguaEnMundo(p.X, p.Z), $"in the water at {p}");
                masCerca[i] = MathF.Min(masCerca[i], Calc.FlatDistance(p, partida.Tornado.Node.Position));
            }
        }
        Assert.All(masCerca, d => Assert.True(d < 30f, $"never nearer than {d} m"));
    }

    [Fact]
    public void A_probe_finds_a_running_storm_and_a_blow_sends_it_back()
    {
        var partida = new PartidaDePrueba(pueblo: 8);
        GeneradorPueblo.Obstructores.Clear();
        GeneradorPueblo.ObstructorDuenio.Clear();
        Vector3 aca = partida.Tornado.Node.Position;
        SondaProyectil.Disparar(aca + new Vector3(20f, 1.6f, 0f), Turn.Yaw(7f).Apply(-Vector3.UnitX));   // straight on it would miss
        partida.AvanzarHasta(() => SondaProyectil.Todas.Count == 0, 3f);
        Assert.Equal(1, partida.Juego.sondasTotales);

        (partida.Juego.fuerza, partida.Juego.calor) = (99f, 5f);         // somebody is sent
        // With calor at 5 one step must bring a truck, or the index below throws.
        partida.Avanzar(PartidaDePrueba.DT);
        CazatormentaNPC camioneta = partida.Juego.cazadores[0];
        SondaProyectil.Disparar(aca + new Vector3(12f, 1.6f, 0f), -Vector3.UnitX);
        partida.Avanzar(0.2f);
        partida.Pulsar(Key.Space);
        Assert.True(SondaProyectil.Todas[0].reflejada);
        Vector3 vuelve = SondaProyectil.Todas[0].vel;
        // A second reflection must leave the velocity as it is; turning it again would send the
        // probe back at the storm.
        SondaProyectil.Todas[0].Reflejar();
        Assert.Equal(vuelve, SondaProyectil.Todas[0].vel);               // once is enough
        // Two metres behind the probe's starting point and on the same line, so the returning
        // probe runs into it.
        camioneta.Node.Position = aca + new Vector3(14f, 0f, 0f);        // whoever stands where it came from
        partida.AvanzarHasta(() => partida.Juego.camionetasTragadas == 1, 3f);
        Assert.False(camioneta.Alive());
        Assert.Equal(1, partida.Juego.sondasTotales);                    // it never hurts again
    }

    [Fact]
    public void Even_in_the_last_towns_three_trucks_rarely_hit_who_keeps_an_eye_on_them()
    {
        int quieto = Aciertos(null), atento = Aciertos(new Player());
        // The floor of 20 keeps the ratio from passing on a handful of shots. With 24 hits
        // standing still, 5 while dodging pass (20 < 24) and 6 do not.
        Assert.True(quieto > 20 && 4 * atento < quieto, $"{quieto} hits on a storm that stands still, {atento} on one that dodges");

        static int Aciertos(Player? jugador)
        {
            var partida = new PartidaDePrueba(pueblo: 56);
            GeneradorPueblo.Obstructores.Clear();                        // no cover
            GeneradorPueblo.ObstructorDuenio.Clear();
            for (float t = 0f; t < 40f; t += PartidaDePrueba.DT)
            {
                partida.Sanar();
                jugador?.Steer();
                partida.Avanzar(PartidaDePrueba.DT);
                Assert.InRange(partida.Juego.cazadores.Count, 0, 3);
            }
            return partida.Juego.sondasTotales;
        }
    }

    [Fact]
    public void Trucks_that_come_in_together_part_and_fire_one_by_one()
    {
        var partida = new PartidaDePrueba(pueblo: 56);
        partida.Juego.calor = 5f;
        partida.Avanzar(PartidaDePrueba.DT);
        List<CazatormentaNPC> todas = partida.Juego.cazadores;
        Assert.Equal(3, todas.Count);
        // All on one spot is the hardest start: they have to part by themselves.
        foreach (CazatormentaNPC c in todas) c.Node.Position = todas[0].Node.Position;

        int juntas = 0;
        float ultima = 0f;
        HashSet<SondaProyectil> sondas = [];
        for (float t = 0f; t < 40f; t += PartidaDePrueba.DT)
        {
            partida.Sanar();
            partida.Juego.calor = 5f;
            partida.Avanzar(PartidaDePrueba.DT);
            // The pairs are 0-1, 1-2 and 2-0, so one frame adds up to 3; the 150 allowed below are
            // about two per cent of 7200.
            for (int i = 0; i < 3; i++)
                if (Calc.FlatDistance(todas[i].Node.Position, todas[(i + 1) % 3].Node.Position) < 3f) juntas++;
            // Add is true only for a probe not yet in the set, so this counts the new shots and
            // remembers them in one go.
            int nuevas = SondaProyectil.Todas.Count(sondas.Add);
            if (nuevas == 0) continue;
            Assert.True(nuevas == 1 && t - ultima > 0.49f, $"{nuevas} at {t} s, the last one at {ultima} s");
            ultima = t;
        }
        Assert.True(sondas.Count > 20, $"{sondas.Count} probes");
        Assert.True(juntas < 150, $"{juntas} of 7200 times two are one");
    }

    [Fact]
    public void A_truck_sent_home_leaves_the_map_without_a_shot()
    {
        var partida = new PartidaDePrueba(pueblo: 8);
        CazatormentaNPC c = CazatormentaNPC.Crear(new(0f, 0f, 20f));
        c.retirada = true;
        partida.AvanzarHasta(() => !c.Alive() || SondaProyectil.Todas.Count > 0, 20f);
        // The wait ends at a shot as well, so this is what tells a shot from a departure.
        Assert.Empty(SondaProyectil.Todas);
    }

    // ── ways ────────────────────────────────────────────────────────────────
    static void Bloquear(params RectSuelo[] muros)
    {
        GeneradorPueblo.MITAD = 30f;
        GeneradorPueblo.BloqueosPeaton.Clear();
        GeneradorPueblo.BloqueosPeaton.AddRange(muros);
        Stage.Pass(2f);                                                  // the town is looked at anew
    }

    [Fact]
    public void A_way_leads_round_a_wall_and_through_nothing()
    {
        // A wall 40 m long and 4 m deep, with 10 m free at either end before the edge of the town
        // at 30.
        Bloquear(new RectSuelo(-20f, -2f, 20f, 2f));
        Vector3 a = new(0f, 0f, -12f), b = new(0f, 0f, 12f);
        Assert.False(RutaPueblo.Despejado(a, b));
        var ruta = new List<Vector3>();
        Assert.True(RutaPueblo.Camino(a, b, ruta));
        Assert.True(Calc.FlatDistance(ruta[^1], b) < 3f);
        foreach (Vector3 p in ruta)
        {
            // Each leg is checked from the corner before it, as a moves on to p afterwards.
            Assert.True(RutaPueblo.Despejado(a, p), $"through the wall on the way to {p}");
            a = p;
        }
        Assert.InRange(ruta.Count, 2, 6);                                // only where it has to turn
    }

    [Fact]
    public void There_is_no_way_into_a_closed_yard_and_none_to_where_one_stands()
    {
        Bloquear(new(-16f, -16f, 16f, -14f), new(-16f, 14f, 16f, 16f), new(-16f, -16f, -14f, 16f), new(14f, -16f, 16f, 16f));
        // Not empty beforehand, to show that a failed search clears the list.
        List<Vector3> ruta = [Vector3.One];
        Assert.False(RutaPueblo.Camino(new(25f, 0f, 25f), Vector3.Zero, ruta));
        Assert.Empty(ruta);
        Assert.False(RutaPueblo.Camino(Vector3.Zero, new(0.1f, 0f, 0.1f), ruta));
    }
}

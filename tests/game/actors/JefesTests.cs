/*
 * Plays boss fights in a match with a parked storm: entrance, race, court, duel, fall and coins.
 * Empezar sets the scene with an obelisk at the centre, Casazo throws one house at a boss, Voltear
 * repeats that until the boss falls and is gone, and NadaEnElAire then looks for leftovers.
 * Ammunition, living bosses and the final assault are static state of PamperoNegro and
 * AsaltoFinal, so what one step leaves there is seen by the next. Time goes on through AvanzarSano
 * or repeated Sanar where the storm has to survive a long fight.
 */
using Xunit;

namespace Kuvra.Tests;

/// <summary>Boss fights from the entrance to the prize.</summary>
public class JefesTests
{
    /// <summary>Everything that bosses put into the world beside themselves.</summary>
    static readonly string[] EN_EL_AIRE =
    [
        "PamperoNegro", "CasaMunicion", "CasaProyectil", "CasazoAcosador", "SombraCasazo",
        "AnilloRayoJefe", "MarcaRayoBoss", "AurasPamperoNegro", "AsaltoFinal",
    ];

    static PartidaDePrueba Empezar(int pueblo, int nivel = 4)
    {
        var partida = new PartidaDePrueba(nivel, pueblo);
        partida.Tornado.activo = false;
        partida.Tornado.Node.Position = new(0f, 0f, 30f);
        partida.Poner(6, 1f, "Obelisco").Node.Position = Vector3.Zero;
        return partida;
    }

    /// <summary>Swallows a house, steps up to a boss and throws it.</summary>
    static void Casazo(PartidaDePrueba partida, PamperoNegro jefe)
    {
        partida.Sanar();
        PamperoNegro.CargarMunicionJugador("Casa", 4);
        // The storm stands 16 m off, on the side towards the middle of the town, so it is not put
        // beyond the edge: a boss at x = 20 is attacked from x = 4.
        Vector3 lejos = jefe.Node.Position.Flat() + new Vector3(jefe.Node.Position.X > 0f ? -16f : 16f, 0f, 0f);
        partida.Tornado.Node.Position = lejos;
        // The throw needs a direction, and the storm's velocity gives it; it is cleared once the
        // key has been pressed.
        partida.Tornado.velocidad = 5f * (jefe.Node.Position - lejos).Flat().Unit();
        // A blow still cooling down from the last throw would swallow the key press.
        partida.Juego.soplidoCooldown = 0f;
        partida.Pulsar(Key.Space);
        partida.Tornado.velocidad = default;
        partida.Avanzar(0.7f);
    }

    static void Voltear(PartidaDePrueba partida, PamperoNegro jefe, int aLoSumo)
    {
        // A phase later than the duel ends the wait, too; aLoSumo then bounds the throws, so a
        // boss that takes no damage fails the test instead of looping for ever.
        partida.AvanzarSano(() => jefe.fase >= PamperoNegro.F_DUELO, 4f);
        for (int i = 0; i < aLoSumo && jefe.fase != PamperoNegro.F_CAIDA; i++) Casazo(partida, jefe);
        Assert.Equal(PamperoNegro.F_CAIDA, jefe.fase);
        partida.AvanzarSano(() => !jefe.Alive(), 10f);
    }

    static void NadaEnElAire(PartidaDePrueba partida)
    {
        // Three seconds let whatever is still flying come down; names are compared by their
        // beginning, so a suffix does not hide a leftover.
        partida.Avanzar(3f);
        Assert.Empty(PamperoNegro.Vivos);
        Assert.Equal(0, PamperoNegro.MunicionClase);
        Assert.DoesNotContain(Scene.Roots, n => EN_EL_AIRE.Any(s => n.Name.StartsWith(s, StringComparison.Ordinal)));
    }

    static int ClaseDelObelisco => Succionable.Todos.Find(s => s.tipo == "Obelisco")!.clase;

    [Theory]
    [InlineData(10)]
    [InlineData(50)]
    public void A_guardian_locks_the_obelisk_until_houses_have_thrown_it_over_the_edge(int pueblo)
    {
        PartidaDePrueba partida = Empezar(pueblo);
        PamperoNegro.VedarObelisco();                                    // it was put there after the match had begun
        partida.Sanar();
        partida.AvanzarHasta(() => partida.Juego.boss.Alive(), 8f);
        PamperoNegro jefe = partida.Juego.boss!;
        // Locked means one class higher than the 6 that Empezar gave it; the fall of the guardian
        // must bring the 6 back.
        Assert.Equal(7, ClaseDelObelisco);
        int monedas = partida.Juego.monedasRonda;
        Voltear(partida, jefe, aLoSumo: 12);
        Assert.Equal(6, ClaseDelObelisco);
        Assert.Equal(75, partida.Juego.monedasRonda - monedas);
        NadaEnElAire(partida);
    }

    [Fact]
    public void The_last_assault_comes_in_three_waves_and_pays_at_the_end()
    {
        PartidaDePrueba partida = Empezar(60, nivel: 5);
        PamperoNegro.VedarObelisco();
        partida.Sanar();
        partida.AvanzarHasta(() => AsaltoFinal.I.Alive(), 4f);
        int monedas = partida.Juego.monedasRonda;
        foreach (int cuantos in (int[])[2, 1, 1])
        {
            // Voltear has seen the previous boss go, so a count of 1 in the third round is a new
            // wave.
            partida.AvanzarSano(() => PamperoNegro.Vivos.Count == cuantos, 4f);
            // The fraction starts at full again with each wave rather than running down over all
            // three.
            Assert.Equal(1f, AsaltoFinal.I!.FracTotal(), 0.01f);
            Assert.Equal(7, ClaseDelObelisco);
            Assert.All(partida.Juego.cazadores, c => Assert.True(c.retirada));
            foreach (PamperoNegro jefe in PamperoNegro.Vivos.ToArray())
            {
                Voltear(partida, jefe, aLoSumo: 20);
                Assert.False(partida.Juego.boss.Alive() && partida.Juego.sirenaAnunciada);   // nobody hunts beside a boss
            }
        }
        partida.Avanzar(0.1f);
        Assert.False(AsaltoFinal.I.Alive());
        Assert.Equal(6, ClaseDelObelisco);
        // Counted from before the first wave, so this is the pay for all four bosses together.
        Assert.Equal(200, partida.Juego.monedasRonda - monedas);
        NadaEnElAire(partida);
    }

    [Fact]
    public void An_assault_in_an_empty_town_rains_houses_within_reach()
    {
        PartidaDePrueba partida = Empezar(60, nivel: 5);
        // Marks the match's own boss as already called, so that it does not join the assault.
        partida.Juego.bossYaInvocado = true;
        AsaltoFinal.Iniciar(partida.Juego);
        List<Succionable> Caidas() => Succionable.Todos.FindAll(s => s.Node.Parent is { Name: "CasaMunicionCaida" });
        partida.AvanzarSano(() => Caidas().Count >= 5, 12f);
        Vector3 jugador = partida.Tornado.Node.Position;
        List<Succionable> casas = Caidas();
        Assert.All(casas, c => Assert.True(c.Node.Position.Y > 20f && Calc.FlatDistance(c.Node.Position, jugador) < 31f));
        partida.Avanzar(1.5f);
        casas.RemoveAll(c => !c.Alive() || c.absorbido);                 // the bosses want them, too
        Assert.NotEmpty(casas);
        Assert.All(casas, c => Assert.True(c.Node.Position.Y == 0f && c.clase is >= 3 and <= 5 && c.Node.Parent!.Get<CaidaCasa>() == null));
    }

    [Fact]
    public void Of_a_band_only_two_attack()
    {
        PartidaDePrueba partida = Empezar(8, nivel: 5);
        Assert.True(AsaltoFinal.IniciarGira(partida.Juego, 5, 20f, 0.8f, 8.5f, 2f, 8, true));
        // A second band is refused while the first is there; the five counted below show that it
        // added nobody.
        Assert.False(AsaltoFinal.IniciarGira(partida.Juego, 2, 20f, 0.8f, 8.5f, 2f, 8, true));
        for (int i = 0; i < 14; i++)
        {
            partida.Sanar();
            partida.Avanzar(0.5f);
        }
        Assert.Equal((5, 2), (PamperoNegro.Vivos.Count, PamperoNegro.Vivos.Count(j => j.agresivo)));
        float limite = GeneradorPueblo.MITAD;
        Assert.All(PamperoNegro.Vivos, j => Assert.True(MathF.Abs(j.Node.Position.X) < limite && MathF.Abs(j.Node.Position.Z) < limite));
    }

    [Fact]
    public void The_better_charge_stays_and_a_blow_throws_it()
    {
        PartidaDePrueba partida = Empezar(10);
        PamperoNegro jefe = PamperoNegro.InvocarMini(partida.Juego, 0);
        PamperoNegro.CargarMunicionJugador("Casa", 4);
        Assert.Equal(0, PamperoNegro.MunicionClase);                     // not while it makes its entrance
        partida.AvanzarHasta(() => jefe.fase == PamperoNegro.F_DUELO, 4f);
        partida.Tragar("Kiosco", clase: 3);
        partida.Tragar("Casa", clase: 4);
        partida.Tragar("Arbol", clase: 2);
        // Class 4 replaced the 3, and the 2 that came later did not replace the 4.
        Assert.Equal(4, PamperoNegro.MunicionClase);
        float vida = jefe.vida;
        Casazo(partida, jefe);
        // Casazo loads a house of class 4 again, which takes 12; the throw uses up the charge.
        Assert.Equal(vida - 12f, jefe.vida, 0.01f);
        Assert.Equal(0, PamperoNegro.MunicionClase);
    }

    [Fact]
    public void A_hit_tears_slabs_off()
    {
        PartidaDePrueba partida = Empezar(10);
        PamperoNegro jefe = PamperoNegro.InvocarMini(partida.Juego, 0);
        partida.AvanzarSano(() => jefe.fase == PamperoNegro.F_DUELO, 4f);
        Casazo(partida, jefe);
        Assert.Equal(["LajaB2", "LajaB6", "LajaB14", "LajaB16"], jefe.Node.Child("Visual")!.Where(n => !n.Active).Select(n => n.Name));
    }

    [Fact]
    public void Lightning_does_not_outlive_the_match()
    {
        PartidaDePrueba partida = Empezar(60, nivel: 5);
        partida.Juego.bossYaInvocado = true;
        PamperoNegro.InvocarBanda(partida.Juego, 0, 1, 70f, 1.05f, 6f, 5.6f, 0, false, PamperoNegro.EN_LLAMAS);
        int EnElCielo() => Scene.Roots.Count(n => n.Active && n.Name == "AnilloRayoJefe");
        // Waits for three rings at once, so that the defeat comes while lightning is on its way.
        partida.AvanzarSano(() => EnElCielo() == 3, 14f);
        partida.Juego.Derrotar();
        partida.Avanzar(0.1f);
        Assert.Equal(0, EnElCielo());
    }

    [Fact]
    public void The_black_storm_races_calls_its_court_and_duels()
    {
        PartidaDePrueba partida = Empezar(10, nivel: 5);
        partida.Juego.bossYaInvocado = true;
        // Fourteen houses in a row along z = -60, from x = -60 to 57, give the race something to
        // mark.
        for (int i = 0; i < 14; i++) partida.Poner(4, 1f, "Casa").Node.Position = new(-60f + 9f * i, 0f, -60f);
        PamperoNegro jefe = PamperoNegro.Invocar(partida.Juego);
        partida.AvanzarHasta(() => jefe.fase == PamperoNegro.F_CARRERA, 4f);
        for (int i = 0; i < 20 && jefe.fase == PamperoNegro.F_CARRERA; i++)
        {
            partida.Sanar();
            // One marked house a second goes to the storm, so the player wins the race; when none
            // is left the null is skipped.
            jefe.marcadas.FirstOrDefault(s => s.Alive() && !s.absorbido)?.Absorber(partida.Tornado.Node);
            partida.Avanzar(1f);
        }
        Assert.Equal((PamperoNegro.F_INVOCACION, 70f), (jefe.fase, jefe.vida));

        for (int i = 0; i < 20 && jefe.fase == PamperoNegro.F_INVOCACION; i++)
        {
            // Trucks and guns are the court; the list is copied since swallowing can change it.
            partida.Sanar();
            foreach (Succionable s in Succionable.Todos.ToArray())
                if (s.tipo is "Cazatormentas" or "Bateria") s.Absorber(partida.Tornado.Node);
            partida.Avanzar(0.5f);
        }
        Assert.Equal((PamperoNegro.F_DUELO, 30f), (jefe.fase, jefe.vida));
        // At 12 a house, three throws are enough for 30; six leave room for misses.
        Voltear(partida, jefe, aLoSumo: 6);
        NadaEnElAire(partida);
    }

    [Fact]
    public void Houses_grow_back_where_they_stood_but_not_into_each_other()
    {
        PartidaDePrueba partida = Empezar(10);
        PamperoNegro.InvocarMini(partida.Juego, 0);
        RebrotePueblo.Crear();
        Vector3 lugar = new(-50f, 0f, -50f);
        RebrotePueblo.Registrar(lugar);
        // Seventy half seconds, 35 s in all, for at least two houses to grow within 5.1 m of the
        // place.
        for (int i = 0; i < 70; i++)
        {
            partida.Sanar();
            partida.Juego.boss!.Node.Position = new(60f, 0f, 60f);       // too far to eat them
            partida.Avanzar(0.5f);
        }
        Succionable[] casas = [.. Succionable.Todos.Where(s => s.Node.Name == "CasaRebrote")];
        Assert.True(casas.Count(c => Calc.FlatDistance(c.Node.Position, lugar) < 5.1f) >= 2);
        for (int i = 0; i < casas.Length; i++)
            for (int j = 0; j < i; j++)
                Assert.True(Calc.FlatDistance(casas[i].Node.Position, casas[j].Node.Position) > 3.5f);
    }
}

using Xunit;

namespace Kuvra.Tests;

/// <summary>Blow for blow: what each attack of a boss costs the player, and each of the player's a boss.</summary>
public class DueloTests
{
    /// <summary>The tenth town, cleared, without its own guardian and without trucks.</summary>
    static PartidaDePrueba Empezar(int nivel)
    {
        var partida = new PartidaDePrueba(nivel, pueblo: 10);
        partida.Juego.drenajeMult = 0f;                          // all that is lost, the boss took
        partida.Tornado.Node.Position = Vector3.Zero;
        return partida;
    }

    static PamperoNegro EnDuelo(PartidaDePrueba partida, PamperoNegro jefe)
    {
        partida.AvanzarSano(() => jefe.fase == PamperoNegro.F_DUELO, 4f);
        return jefe;
    }

    // ── what the boss does ──────────────────────────────────────────────────
    // A charge or a thrown house costs as much as a probe: 1.5 times the town's 8.3, times the difficulty of 1.18.
    [Theory]
    //          attack    level  shield  costs   and is called
    [InlineData("charge", 4,     false,  14.69f, "main.choque")]
    [InlineData("charge", 4,     true,   0f,     "main.golpe.papelitos")]
    [InlineData("house",  4,     false,  14.69f, "main.golpe.casazo")]
    [InlineData("house",  4,     true,   0f,     "main.golpe.papelitos")]
    [InlineData("bolt",   4,     false,  16f,    "main.golpe.rayojefe")]
    [InlineData("bolt",   5,     false,  12f,    "main.golpe.rayojefe")]
    [InlineData("mortar", 4,     false,  26f,    "main.golpe.casazo")]
    [InlineData("mortar", 5,     false,  18.2f,  "main.golpe.casazo")]
    public void Each_attack_of_a_boss_costs_its_own(string ataque, int nivel, bool escudo, float cuesta, string dice)
    {
        PartidaDePrueba partida = Empezar(nivel);
        KuvraMain m = partida.Juego;
        PamperoNegro jefe = ataque is "charge" or "house"
            ? PamperoNegro.InvocarMini(m, 0)
            : PamperoNegro.InvocarBanda(m, 0, 1, 70f, 1.05f, 6f, 3f, 0, false, PamperoNegro.EN_LLAMAS);
        EnDuelo(partida, jefe).agresivo = ataque != "bolt";
        if (escudo) m.slots.Add(new() { id = "escudo", activoT = 99f });
        if (ataque is "house" or "mortar")
            for (int i = 0; i < 30; i++) partida.Poner(4, 0f, "Casa").Node.Position = new(-45f, 0f, 20f);   // it leaves those that growth asks for

        // The boss is held where only this attack reaches: a house flies some fifty metres, a charge less than twenty.
        Vector3 lugar = new(ataque switch { "charge" => -20f, "house" => -35f, _ => -45f }, 0f, 0f);
        Vector3 jugador = new(ataque == "mortar" ? 45f : 0f, 0f, 0f);
        float antes = 0f;
        bool Golpeado()
        {
            if (m.fuerza < antes || m.anuncio == Idioma.T("main.golpe.papelitos")) return true;
            antes = m.fuerza = 90f;
            m.anuncioT = 0f;
            // A storm that waits for the mortar steps out of the rings of the lightning.
            bool rayo = ataque == "mortar" && Scene.Roots.Any(n => n.Active && n.Name == "AnilloRayoJefe");
            partida.Tornado.Node.Position = rayo ? jugador + 20f * Vector3.UnitZ : jugador;
            if (ataque != "charge") jefe.Node.Position = lugar;
            return false;
        }
        jefe.Node.Position = lugar;
        partida.AvanzarHasta(Golpeado, 25f);
        Assert.Equal(Idioma.T(dice), m.anuncio);
        partida.Avanzar(0.5f);                                   // it hits once, however long the two touch
        Assert.Equal(cuesta, 90f - m.fuerza, 0.01f);
        Assert.Equal(jefe.vidaMax, jefe.vida);
    }

    // ── what the player does ────────────────────────────────────────────────
    [Theory]
    //          metres  boss loses
    [InlineData(25f,    4f)]
    [InlineData(35f,    0f)]
    public void A_blow_hurts_a_boss_within_its_reach(float metros, float pierde)
    {
        PartidaDePrueba partida = Empezar(4);
        PamperoNegro jefe = EnDuelo(partida, PamperoNegro.InvocarMini(partida.Juego, 0));
        jefe.Node.Position = new(metros, 0f, 0f);
        partida.Juego.fuerza = 50f;
        partida.Pulsar(Key.Space);
        Assert.Equal((40f - pierde, 46f), (jefe.vida, partida.Juego.fuerza));
    }

    [Fact]
    public void A_carried_house_does_not_come_along_into_the_next_match()
    {
        PartidaDePrueba partida = Empezar(4);
        EnDuelo(partida, PamperoNegro.InvocarMini(partida.Juego, 0));
        PamperoNegro.CargarMunicionJugador("Casa", 4);
        Assert.True(PamperoNegro.MunicionJugadorLista);
        partida.Cargar(10);
        Assert.False(PamperoNegro.MunicionJugadorLista);
    }

    [Theory]
    //          steers at it  gust   boss loses  player gains
    [InlineData(true,         false, 3f,         6f)]
    [InlineData(true,         true,  9f,         6f)]
    [InlineData(false,        false, 0f,         0f)]    // only a brush
    public void A_ram_hurts_a_boss_and_with_a_gust_three_times_as_much(bool apunta, bool rafaga, float pierde, float gana)
    {
        PartidaDePrueba partida = Empezar(4);
        PamperoNegro jefe = EnDuelo(partida, PamperoNegro.InvocarMini(partida.Juego, 0));
        Tornado t = partida.Tornado;
        Vector3 derecha = CamaraKuvra.GiroMundo.Apply(Vector3.UnitX);
        jefe.Node.Position = -40f * derecha;
        Input.Press(Key.Right);
        partida.Avanzar(1f);
        if (rafaga) partida.Pulsar(Key.LeftShift);
        if (!apunta) Input.Release(Key.Right);

        partida.Juego.fuerza = 50f;
        jefe.Node.Position = t.Node.Position + 8f * derecha;
        partida.Avanzar(0.5f);
        Assert.Equal((40f - pierde, 50f + gana), (jefe.vida, partida.Juego.fuerza));
    }

    [Theory]
    [InlineData(2, 5f)]
    [InlineData(3, 8f)]
    [InlineData(5, 15f)]
    public void The_larger_what_is_thrown_the_more_it_hurts(int clase, float pierde)
    {
        PartidaDePrueba partida = Empezar(5);
        PamperoNegro jefe = EnDuelo(partida, PamperoNegro.InvocarMini(partida.Juego, 0));
        PamperoNegro.CargarMunicionJugador("Casa", clase);
        jefe.Node.Position = new(30f, 0f, 0f);
        partida.Tornado.velocidad = 5f * Vector3.UnitX;
        partida.Juego.fuerza = 50f;
        partida.Pulsar(Key.Space);
        partida.Avanzar(1f);
        Assert.Equal((40f - pierde, 50f - 4f + 10f), (jefe.vida, partida.Juego.fuerza));
    }
}

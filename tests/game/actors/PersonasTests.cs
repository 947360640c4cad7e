/*
 * Checks how people, cows, sheep and pigeons move: flight from the storm, being thrown, falling
 * into a lake, blocks and pens. Most tests build a creature through GeneradorPueblo under a node
 * of their own, run the match briefly so that it is set up, then step on and watch it, some after
 * overwriting its position or fields. The gait test does without a match and drives the scene
 * frame by frame, so the figure moves only where the test puts it.
 */
using Xunit;

namespace Kuvra.Tests;

/// <summary>People and animals on the street, in a real match.</summary>
public class PersonasTests
{
    const float DT = PartidaDePrueba.DT;

    /// <summary>Somebody so many metres east of the storm.</summary>
    static PersonaNPC Vecino(PartidaDePrueba partida, float metros)
    {
        var calle = new Node("Calle");
        GeneradorPueblo.Persona(calle, partida.Tornado.Node.Position.Flat() + metros * Vector3.UnitX, Color.Clear);
        // One frame passes before the neighbour is handed out, so his first update is done before
        // a test moves or throws him.
        partida.Avanzar(DT);
        return calle[0].Get<PersonaNPC>()!;
    }

    [Fact]
    public void People_run_from_the_storm_and_calm_down_again()
    {
        var partida = new PartidaDePrueba();
        PersonaNPC vecino = Vecino(partida, 8f);
        float antes = vecino.Node.Position.X;
        partida.Avanzar(0.5f);
        Assert.True(vecino.panico);
        Assert.True(vecino.Node.Position.X > antes + 2f, "runs away");

        // Far away he strolls on, at his own height.
        vecino.Node.Position = new(partida.Tornado.Node.Position.X > 0f ? -31f : 31f, 0f, 0f);
        partida.Avanzar(0.1f);
        Assert.False(vecino.panico);
        Assert.Equal(vecino.escalaBase, vecino.Node.LocalScale);
    }

    [Fact]
    public void Who_is_thrown_flies_lies_and_gets_up()
    {
        var partida = new PartidaDePrueba();
        PersonaNPC vecino = Vecino(partida, 8f);
        vecino.SalirVolando(new(0f, 7f, 3f));
        vecino.SalirVolando(new(0f, 99f, 0f));   // does not count: he flies already
        partida.Avanzar(0.3f);
        Assert.True(vecino.volando);
        // Had the second throw counted, 99 upwards for 0.3 s would have taken him nearly 30 m
        // high.
        Assert.InRange(vecino.Node.Position.Y, 0.5f, 1.5f);

        partida.Avanzar(0.6f);
        Assert.False(vecino.volando);
        Assert.Equal(0f, vecino.Node.Position.Y);
        Assert.True(MathF.Abs(vecino.Node.Up.Y) < 0.01f, "lies flat");
        Vector3 donde = vecino.Node.Position;
        partida.Avanzar(0.2f);
        Assert.Equal(donde, vecino.Node.Position);   // even with the storm beside him

        partida.AvanzarHasta(() => vecino.tumbadoRestante <= 0f, 2.5f);
        Assert.True(vecino.Node.Up.Y > 0.9f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]                                           // past a pond that is part of the lake: elsewhere people go round it
    public void Who_is_blown_onto_a_lake_comes_back(bool estanque)
    {
        var partida = new PartidaDePrueba(pueblo: 24);
        partida.Tornado.activo = false;
        PersonaNPC vecino = Vecino(partida, 8f);
        static bool Agua(Vector3 p) => GeneradorPueblo.EsAguaEnMundo(p.X, p.Z);
        int borde = (int)GeneradorPueblo.MITAD - 10;
        // Searches the town metre by metre for a dry, unblocked point with 16 m of water straight
        // ahead along one axis, room for the throw to end in the lake. The last condition picks a
        // shore where the spot 4 m out is a block or not, as estanque asks. First throws if there
        // is no such shore.
        var (orilla, alLago) = (from x in Enumerable.Range(-borde, 2 * borde) from z in Enumerable.Range(-borde, 2 * borde)
                                from d in (Vector3[])[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ]
                                let p = new Vector3(x, 0f, z) where !Agua(p) && Enumerable.Range(1, 16).All(m => Agua(p + m * d))
                                where GeneradorPueblo.ResolverBloqueoPeaton(p, 0.5f) == p
                                where GeneradorPueblo.EnBloqueo(p.X + 4f * d.X, p.Z + 4f * d.Z, 0f) == estanque
                                select (p, d)).First();
        vecino.Node.Position = orilla;
        // The storm waits 60 m inland, about twice the distance at which people were calm above,
        // so it does not disturb the way back.
        partida.Tornado.Node.Position = orilla - 60f * alLago;
        partida.Avanzar(DT);
        vecino.SalirVolando(12f * alLago + 12f * Vector3.UnitY);
        partida.AvanzarHasta(() => !vecino.volando, 2f);
        // Makes sure that he did land in the water; otherwise the wait below would be over at
        // once.
        Assert.True(Agua(vecino.Node.Position));
        partida.AvanzarSano(() => !Agua(vecino.Node.Position), 15f);
    }

    [Fact]
    public void A_cow_turns_back_at_a_barn()
    {
        var partida = new PartidaDePrueba();
        var campo = new Node("Campo", null, new(20f, 0f, 20f));
        GeneradorPueblo.Granero(campo, new(8f, 0f, 0f), 0f, 1);
        // Blocks are registered after the barn is built, or the cow would walk through it.
        GeneradorPueblo.RegistrarBloqueos();
        GeneradorPueblo.Vaca(campo, Vector3.Zero);
        partida.Avanzar(DT);
        var vaca = campo.LastChild.Get<VacaNPC>()!;
        (vaca.dir, vaca.timer) = (Vector3.UnitX, 99f);
        // Her timer of 99 s outlasts both walks, so it is the wall and not a new choice that turns
        // her.
        partida.Avanzar(6f);
        Assert.InRange(vaca.Node.Position.X, 22.5f, 23.5f);   // the wall is at 24.3
        partida.Avanzar(6f);
        Assert.True(vaca.Node.Position.X < 22f, "and walks away");
    }

    [Fact]
    public void A_cow_gets_out_between_two_barns()
    {
        var partida = new PartidaDePrueba();
        var campo = new Node("Campo", null, new(20f, 0f, 20f));
        GeneradorPueblo.Granero(campo, Vector3.Zero, 0f, 1);
        GeneradorPueblo.RegistrarBloqueos();
        float ancho = GeneradorPueblo.BloqueosPeaton[^1].Ancho;
        // The gap between the barns is 2.8 m with the cow in its middle. For a width of 7 the
        // second barn stands at 9.8, the gap runs from 3.5 to 6.3 and the cow starts at 4.9.
        GeneradorPueblo.Granero(campo, new(ancho + 2.8f, 0f, 0f), 0f, 1);
        GeneradorPueblo.RegistrarBloqueos();
        GeneradorPueblo.Vaca(campo, new(ancho / 2f + 1.4f, 0f, 0f));
        partida.Avanzar(DT);
        var vaca = campo.LastChild.Get<VacaNPC>()!;
        (vaca.dir, vaca.timer) = (new(0.8f, 0f, 0.6f), 99f);
        partida.Avanzar(20f);
        Assert.True(vaca.Node.Position.Z > 24f);
    }

    [Fact]
    public void Legs_swing_with_the_way_that_was_walked()
    {
        var raiz = new Node("Vecino");
        KuvraLowPoly.Human(raiz, Color.White, Color.White, 0);
        // Switched off, so that he does not walk by himself and spoil the measured way.
        raiz.Get<PersonaNPC>()!.Enabled = false;
        var paso = raiz.Get<KuvraPasoLowPoly>()!;
        Scene.Frame(DT);

        raiz.Position += new Vector3(0f, 0f, 0.1f);
        Scene.Frame(DT);
        // Nine units of phase to the metre: 0.1 m gives 0.9.
        Assert.Equal(0.9f, paso.phase, 0.001f);
        float izquierda = raiz.Child("PiernaIzq")!.Forward.Y, derecha = raiz.Child("PiernaDer")!.Forward.Y;
        Assert.True(MathF.Abs(izquierda) > 0.2f);
        Assert.Equal(-izquierda, derecha, 0.001f);
        Assert.Equal(izquierda, raiz.Child("BrazoDer")!.Forward.Y, 0.001f);

        raiz.Position += new Vector3(5f, 0f, 0f);   // put elsewhere, not walked
        Scene.Frame(DT);
        // A jump of 5 m would give 45; the gait counts it as 0.2 m, which is 1.8.
        Assert.Equal(0.9f + 1.8f, paso.phase, 0.001f);
        Scene.Frame(DT);
        Assert.Equal(Quaternion.Identity, raiz.Child("PiernaIzq")!.LocalRotation);
        raiz.DestroyNow();
    }

    [Fact]
    public void Pigeons_fly_off_and_land_elsewhere()
    {
        var partida = new PartidaDePrueba();
        Vector3 tornado = partida.Tornado.Node.Position.Flat();
        var plaza = new Node("Plaza");
        GeneradorPueblo.Paloma(plaza, tornado + 10f * Vector3.UnitX);
        var paloma = plaza[0].Get<PalomaNPC>()!;
        partida.Avanzar(0.5f);
        Assert.True(paloma.volando && paloma.Node.Position.Y > 0.5f);
        partida.AvanzarHasta(() => !paloma.volando, 12f);
        Assert.True(Calc.FlatDistance(paloma.Node.Position, tornado) > 15f);
    }

    [Fact]
    public void Sheep_stay_in_their_pen()
    {
        var partida = new PartidaDePrueba();
        var campo = new Node("Campo");
        GeneradorPueblo.Oveja(campo, new(20f, 0f, -20f));
        var oveja = campo[0].Get<AnimalNPC>()!;
        partida.Avanzar(DT);
        bool paseo = false;
        for (int i = 0; i < 60; i++)
        {
            partida.Avanzar(0.5f);
            Assert.True(Calc.FlatDistance(oveja.Node.Position, oveja.corral) <= oveja.radioCorral + 0.01f);
            paseo |= Calc.FlatDistance(oveja.Node.Position, oveja.corral) > 1f;
        }
        // Without this a sheep that stands still would pass.
        Assert.True(paseo);
    }
}

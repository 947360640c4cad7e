using Kuvra.Tools;
using SkiaSharp;
using Xunit;

namespace Kuvra.Tests;

/// <summary>
/// The scripted player plays whole matches through the keys, with the interface running and a picture now and then.
/// It is about getting through without a complaint, not about luck: who loses tries again, as a person would.
/// </summary>
public sealed class JugadorTests : IDisposable
{
    const float DT = PartidaDePrueba.DT;
    const int INTENTOS = 4;
    const int CADA_CUADRO = 900;        // frames between two pictures: software OpenGL is slow
    const float MAS_LARGA = 400f;       // seconds: more than any town gives

    readonly Window ventana = new("Kuvra", 320, 180, offscreen: true);
    readonly Renderer pintor;
    readonly List<string> quejas = [];
    int cuadros;

    public JugadorTests()
    {
        Log.Written += Oir;
        pintor = new Renderer(ventana);
    }

    public void Dispose()
    {
        Log.Written -= Oir;
        Scene.Clear();
        pintor.Dispose();
        ventana.Dispose();
        (KuvraLowPoly.Activo, Campania.modoDevastacion) = (true, false);
        Assert.Empty(quejas);
    }

    static KuvraMain Juego => KuvraMain.I!;

    void Oir(string linea)
    {
        if (linea.StartsWith("Warning") || linea.StartsWith("Error")) quejas.Add(linea);
    }

    void Cuadro()
    {
        if (++cuadros % CADA_CUADRO == 0) Mirar();
        else FrameLoop.Step(DT);
    }

    /// <summary>Draws a frame: a town has to be in it, and all that stands in the town has to have a place.</summary>
    void Mirar()
    {
        FrameLoop.Step(DT, ventana, pintor);
        Assert.InRange(pintor.Stats.Triangles, 5_000, int.MaxValue);
        using SKBitmap foto = pintor.Capture();
        if (Juego.flash < 0.3f) Assert.InRange(foto.Pixels.Distinct().Count(), 1_000, int.MaxValue);   // a flash may whiten it all
        foreach (Node n in Scene.Roots.Concat(Succionable.Todos.Select(s => s.Node)))
            if (!float.IsFinite(n.Position.LengthSquared() + n.LocalScale.LengthSquared())) quejas.Add($"{n.Name} has broken numbers");
    }

    void Empezar(int pueblo, int intento, bool gira = false)
    {
        Stage.Load(pueblo, "en", startAtOnce: true, tour: gira);
        Stage.StartPlaying(Cuadro);
        Rng.Seed(intento);                                       // the same town, and other luck at every try
    }

    /// <param name="cuidado">Its strength is kept up: the hardest fights are meant to be lost now and then.</param>
    void Jugar(Func<bool> hasta, bool cuidado = false)
    {
        var jugador = new Player();
        for (float t = 0f; t < MAS_LARGA && Juego.JuegoActivo && !hasta(); t += DT)
        {
            if (cuidado) Juego.fuerza = MathF.Max(Juego.fuerza, 60f);
            jugador.Steer();
            Cuadro();
        }
        Input.Reset();
    }

    /// <summary>Plays a town until it is won, and watches the results.</summary>
    void Ganar(int pueblo, bool cuidado = false)
    {
        for (int intento = 1; intento <= INTENTOS; intento++)
        {
            Empezar(pueblo, intento);
            Mirar();
            Jugar(() => false, cuidado);
            Assert.Equal(KuvraMain.Estado.Final, Juego.estado);
            if (Juego.objetivoCumplido) break;
        }
        Assert.True(Juego.objetivoCumplido, $"lost {INTENTOS} times, at last: {KuvraMain.debugFin}");
        Stage.Pass(7f);
        Mirar();
        Assert.InRange(Campania.Estrellas(pueblo - 1), 1, 3);
        Assert.Equal(Juego.puntos, Campania.Record(pueblo - 1));
    }

    // The river runs only through a town of the tour, and the obelisk has its own tests.
    [Theory]
    [InlineData(7,  TipoObjetivo.Sobrevivir,   PerfilPueblo.Clasico)]
    [InlineData(5,  TipoObjetivo.Vehiculos,    PerfilPueblo.Loma)]
    [InlineData(6,  TipoObjetivo.Puntos,       PerfilPueblo.Costa)]
    [InlineData(9,  TipoObjetivo.GanarPampero, PerfilPueblo.Centro)]
    [InlineData(13, TipoObjetivo.Etapas,       PerfilPueblo.Rural)]
    [InlineData(23, TipoObjetivo.Lista,        PerfilPueblo.Bosque)]
    [InlineData(33, TipoObjetivo.Lista,        PerfilPueblo.Industrial)]
    public void It_wins_a_town_of_every_goal_and_every_kind(int pueblo, int objetivo, int perfil)
    {
        Ganar(pueblo);
        Assert.Equal((objetivo, perfil), (Campania.Actual.objetivo, Campania.Actual.perfil));
    }

    [Fact]
    public void It_wins_a_town_of_boxes()
    {
        KuvraLowPoly.Activo = false;
        Ganar(5);
    }

    [Fact]
    public void It_throws_a_guardian_over_the_edge_and_takes_the_obelisk()
    {
        Ganar(10);
        Assert.True(Juego.seLlevoElObelisco);
        Assert.Equal(75 + 10 * Juego.estrellasGanadas, Juego.monedasRonda - Juego.monedasBotinRonda);   // the guardian paid
    }

    [Fact]
    public void It_fights_through_the_last_town_into_the_party()
    {
        Ganar(60, cuidado: true);
        Assert.True(Juego.finFiesta);
        Assert.InRange(Juego.monedasRonda, 200, int.MaxValue);                                          // the assault paid
        Stage.Pass(15f);
        Mirar();
    }

    [Fact]
    public void On_the_tour_it_beats_a_band_and_goes_on_in_the_town_by_the_river()
    {
        Empezar(1, 1, gira: true);
        Stage.TravelTo(3, Cuadro);
        Jugar(() => PamperoNegro.Vivos.Count == 3, cuidado: true);
        Assert.Equal(3, PamperoNegro.Vivos.Count);
        Mirar();

        Juego.aspirablesIniciales = 0;                           // however much it eats, only the band's end counts
        Jugar(() => Juego.EnMudanza, cuidado: true);
        Assert.Equal((true, 0, 3), (Juego.EnMudanza, PamperoNegro.Vivos.Count, Juego.pueblosArrasados));

        Jugar(() => !Juego.EnMudanza);
        Assert.Equal((PerfilPueblo.Rio, 1), (GeneradorPueblo.Perfil, Juego.nivel));
        Jugar(() => Juego.nivel == 3, cuidado: true);
        Assert.Equal(3, Juego.nivel);
        Mirar();
    }
}

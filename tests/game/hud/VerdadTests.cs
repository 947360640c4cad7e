/*
 * Compares what the interface draws with the state of the match behind it, mostly by counting
 * pixels. Tests bring a game to a known state, then Retratista renders the interface into a Foto,
 * and Foto yields sets of pixels by colour or by difference from another photo. Bar and radar are
 * judged by differences, stars and ticks by colour, while the clock and the mission are read as
 * text. Where two photos are compared, just the thing under test should change between them.
 */
using Kuvra.Tools;
using SkiaSharp;
using Xunit;
using static Kuvra.Tests.PantallaDePrueba;

namespace Kuvra.Tests;

/// <summary>What the screen tells is read back from its picture, and has to agree with the match.</summary>
public sealed class VerdadTests(VerdadTests.Retratista retratista) : IClassFixture<VerdadTests.Retratista>
{
    const int CON_FUERZA = 4;        // a town whose storms get hungry

    // ── reading ─────────────────────────────────────────────────────────────
    public sealed class Retratista : IDisposable
    {
        /// <summary>
        /// As a class fixture, one Retratista serves all the tests here, so window and renderer are
        /// built once. The renderer is made from the window and therefore goes first in Dispose.
        /// </summary>
        readonly Window ventana = new("test", 1280, 720, offscreen: true);
        readonly Renderer pintor;

        public Retratista() => pintor = new Renderer(ventana);

        /// <summary>The interface alone, without the world behind it.</summary>
        public Foto Retratar()
        {
            Gui.RunFrame();
            // Set right before the capture: a moving world behind the interface would show up as a
            // difference between two photos.
            Gui.HidesWorld = true;
            using SKBitmap foto = pintor.Capture();
            // The colours are taken out as an array before the bitmap is disposed at the end of
            // the method.
            return new(foto.Pixels, foto.Width);
        }

        public void Dispose()
        {
            pintor.Dispose();
            ventana.Dispose();
        }
    }

    public readonly record struct Foto(SKColor[] Pixeles, int Ancho)
    {
        /// <summary>
        /// Pixels lie row by row: (3, 2) in a picture 1280 wide is index 2563. The start is cut
        /// down to a whole pixel and a begun last one counts, so 10.5 to 12.2 gives 10, 11 and 12.
        /// Nothing is clipped, so the part must lie inside the picture.
        /// </summary>
        HashSet<(int x, int y)> Puntos(Rect parte, Func<int, bool> vale)
        {
            var puntos = new HashSet<(int, int)>();
            for (int y = (int)parte.Y; y < parte.Bottom; y++)
                for (int x = (int)parte.X; x < parte.Right; x++)
                    if (vale(y * Ancho + x)) puntos.Add((x, y));
            return puntos;
        }

        /// <summary>The pixels of some colour in a part of the picture.</summary>
        public HashSet<(int x, int y)> De(Rect parte, Func<SKColor, bool> color)
        {
            // A lambda in a struct cannot capture its fields, so the array goes into a local
            // first.
            SKColor[] pixeles = Pixeles;
            return Puntos(parte, i => color(pixeles[i]));
        }

        /// <summary>The pixels in which another picture differs.</summary>
        public HashSet<(int x, int y)> Cambios(Foto otra, Rect parte)
        {
            // Compared with the sum over three channels: differences of 10, 15 and 15 make 40 and
            // do not count yet. Both photos need the same size, as one index serves for both.
            const int SE_NOTA = 40;
            SKColor[] estos = Pixeles, esos = otra.Pixeles;
            return Puntos(parte, i => estos[i] is var a && esos[i] is var b
                && Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue) > SE_NOTA);
        }
    }

    // ── in play ─────────────────────────────────────────────────────────────
    /// <summary>A match whose screen has faded in.</summary>
    static PartidaDePrueba Jugar(int pueblo = CON_FUERZA)
    {
        var partida = new PartidaDePrueba(pueblo: pueblo);
        Gui.RunFrame();
        partida.Avanzar(0.5f);
        return partida;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]                                       // something else is being said: its own row says it
    public void A_mission_is_complete_once(bool ocupado)
    {
        PartidaDePrueba partida = Jugar();
        KuvraMain m = partida.Juego;
        (m.misionActiva, m.misionActual) = (true, new(KuvraMain.TipoMision.AspirarTipo, "Cosa", 1, "main.tut.macetas"));
        // Clears whatever is being announced. In the busy case a priority message of 3 seconds
        // then outlasts the 0.2 seconds played below.
        m.anuncioT = 0f;
        if (ocupado) m.Anunciar("?", 3f, prioritario: true);
        partida.Tragar("Cosa");
        partida.Avanzar(0.2f);
        Assert.Equal(1, m.racha);
        Assert.Single(Leer().Select(t => t.Text).Distinct(), t => t.StartsWith(Idioma.T("hud.mision.cumplida")));
    }

    [Fact]
    public void The_bar_is_as_full_as_the_storm_is_strong_and_warns_only_the_weak()
    {
        PartidaDePrueba partida = Jugar();
        (Foto foto, float aviso) Con(float fuerza)
        {
            // A step may change the strength, so it is written again after each one and is exact
            // when the photo is taken.
            for (int i = 0; i < 30; i++)             // in case the bar follows slowly
            {
                partida.Avanzar(PartidaDePrueba.DT);
                partida.Juego.fuerza = fuerza;
            }
            // Find gives a default text when there is no warning, so its X of 0 means "not shown".
            return (retratista.Retratar(), Leer().Find(t => t.Text == Idioma.T("hud.fuerza.sin")).Place.X);
        }
        var (nada, cuarto, todo) = (Con(1f), Con(25f), Con(100f));
        Assert.Equal((true, false), (cuarto.aviso > 0f, todo.aviso > 0f));

        Rect barra = Donde("fuerza");
        // What changes between strength 1 and 100 is the stretch the bar can fill; its ends serve
        // as the scale for the quarter.
        var llena = nada.foto.Cambios(todo.foto, barra);
        int desde = llena.Min(p => p.x), hasta = llena.Max(p => p.x);
        Assert.True(hasta > barra.Right - 0.05f * barra.Width, "a strong storm does not fill its bar");
        var antesDelAviso = nada.foto.Cambios(cuarto.foto, barra with { Width = cuarto.aviso - barra.X });   // words would cover what is left
        // From strength 1 to 25 is 24 of 99 steps, about 0.24 of the stretch, well inside the
        // limits. With ends at 100 and 300, a fill up to 148 gives that value.
        float parte = (antesDelAviso.Max(p => p.x) - desde) / (float)(hasta - desde);
        Assert.True(parte is > 0.15f and < 0.3f, $"a quarter of the strength fills {parte:P0}");
    }

    /// <summary>
    /// Begun seconds count as whole ones: 124.5 becomes 125, or 2:05, and 59.5 becomes a full
    /// minute instead of 0:60.
    /// </summary>
    [Theory, InlineData(124.5f, "2:05"), InlineData(59.5f, "1:00")]
    public void The_clock_shows_the_time_that_is_left(float quedan, string reloj)
    {
        Jugar().Juego.tiempoRestante = quedan;
        Assert.Equal(reloj, Assert.Single(TextosEn("timer")));
    }

    /// <summary>What stands to the right of the storm stands to the right on the radar, however the world is turned.</summary>
    [Theory]
    [InlineData(0f)]
    [InlineData(45f)]
    [InlineData(200f)]
    [InlineData(0f, 14, 8)]         // what this town forbids, with so many further off
    public void The_radar_shows_a_thing_on_the_side_on_which_it_is_seen(float giro, int pueblo = CON_FUERZA, int otros = 0)
    {
        // The turn is set before the match is built, so the scene starts out with it.
        CamaraKuvra.YAW_MUNDO = giro;
        PartidaDePrueba partida = Jugar(pueblo);
        string tipo = Campania.Actual.prohibidoTipo ?? partida.Juego.CuotaTipo(0)!;
        // These stand 70 m to the west before the first photo, so they cancel out in the
        // comparison; the thing added later is nearer, at 50 m to the east.
        for (int i = 0; i < otros; i++) partida.Poner(clase: 5, metros: -70f, tipo);
        partida.Avanzar(0.5f);
        Foto sin = retratista.Retratar();
        partida.Poner(clase: 5, metros: 50f, tipo);   // due east
        partida.Avanzar(0.5f);
        Rect radar = Donde("radar");
        var punto = sin.Cambios(retratista.Retratar(), radar);
        Assert.NotEmpty(punto);

        // Offset of the dot from the middle of the radar. Picture rows count downwards, so y is
        // subtracted the other way round to make up positive.
        var dibujado = new Vector2((float)punto.Average(p => p.x) - radar.Center.X, radar.Center.Y - (float)punto.Average(p => p.y));
        Node ojo = Camera.Main!.Node;
        // East as the camera sees it: how far to the right and how far ahead. Forward is flattened
        // first, or the downward tilt would shorten it. A camera looking east gives (0, 1), so the
        // dot must stand above the middle.
        var visto = new Vector2(Vector3.Dot(Vector3.UnitX, ojo.Right), Vector3.Dot(Vector3.UnitX, (ojo.Forward with { Y = 0f }).Unit()));
        // A cosine above 0.9 allows about 25 degrees of deviation.
        Assert.True(Vector2.Dot(Vector2.Normalize(dibujado), visto) > 0.9f, $"the dot stands at {dibujado}, the thing towards {visto}");
    }

    // ── what was won and bought ─────────────────────────────────────────────
    [Theory, InlineData(1, 0.1f), InlineData(2, 0.3f)]
    public void Results_and_town_list_show_as_many_golden_stars_as_were_won(int ganadas, float sobra)
    {
        Stage.Load(1, "en", startAtOnce: true);
        Stage.StartPlaying(() => FrameLoop.Step(Stage.DT));
        KuvraMain m = KuvraMain.I!;
        (m.objetivoCumplido, m.fraccionTiempoAlObjetivo) = (true, sobra);
        m.Finalizar();
        Stage.Pass(9f);
        Assert.Equal(ganadas, Estrellas("final.estrellas"));

        HudKuvra.idiomaPedidoEstaSesion = true;
        m.IrAlMenu();
        Stage.Pass(0.5f);
        Pulsar("portada.jugar");
        Stage.Pass(1f);
        // The first button is the town just won, so the stars must have outlived the return to the
        // menu.
        Assert.Equal(ganadas, Estrellas("niveles.grilla", boton: 0));
    }

    /// <summary>Golden patches of one size: nothing else that shines in a row of stars is as large.</summary>
    int Estrellas(string pieza, int? boton = null)
    {
        var oro = retratista.Retratar().De(Donde(pieza, boton), c => c is { Red: > 215, Green: > 140, Blue: < 120 });
        var tamanios = new List<int>();
        while (oro.Count > 0)
        {
            int antes = oro.Count;
            var cola = new Stack<(int x, int y)>([oro.First()]);
            // Floods one patch through its four neighbours. Remove fails for pixels that are not
            // golden or were already taken, which stops the spread and counts each pixel once.
            while (cola.TryPop(out var p))
                if (oro.Remove(p))
                    foreach (var (dx, dy) in ((int, int)[])[(1, 0), (-1, 0), (0, 1), (0, -1)]) cola.Push((p.x + dx, p.y + dy));
            tamanios.Add(antes - oro.Count);
        }
        // Sizes 500, 490 and 30 put the limit at 400 and give 2. Without any gold the list is
        // empty, Max is not reached and the answer is 0.
        return tamanios.Count(t => t > 0.8f * tamanios.Max());
    }

    [Fact]
    public void The_workshop_ticks_what_is_owned_and_not_worn()
    {
        Stage.Load(1, "en", startAtOnce: false, "kuvra_monedas=1000");
        KuvraMain m = KuvraMain.I!;
        m.Node.Get<HudKuvra>()!.EntrarSkins(m);
        Stage.Pass(1f);
        // The steps follow two cards: trying on card 1 ticks nothing, buying it leaves card 0
        // owned but unworn, and going back to card 0 moves the tick to card 1. The saved 1000
        // coins pay for it.
        Pulsar("skins.grilla", boton: 1);
        Assert.Equal([false, false, false], Tildes());      // it is only tried on
        Pulsar("skins.comprar");
        Assert.Equal([true, false, false], Tildes());
        Pulsar("skins.grilla", boton: 0);
        Assert.Equal([false, true, false], Tildes());

        // Anything green about the first three cards: what they sell is not.
        bool[] Tildes()
        {
            Foto foto = retratista.Retratar();
            // Green must lead the stronger of the other channels by more than 60: (40, 200, 90)
            // counts. The box is widened by 8 for a tick on its edge, and up to 20 stray pixels
            // are forgiven.
            bool Tilde(int carta) => foto.De(Donde("skins.grilla", carta).Inset(-8f), c => c.Green > Math.Max(c.Red, c.Blue) + 60).Count > 20;
            return [Tilde(0), Tilde(1), Tilde(2)];
        }
    }
}

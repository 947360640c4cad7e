/*
 * Walks through the menus and checks what they do, how they fit windows of many shapes, and that
 * they make no garbage at rest. Abrir loads the scene with the menu or a town's intro, Terminar
 * takes a match to its results, and IrA reaches a screen by its name through the two tables of
 * screens. Campania, Skins, Prefs and HudKuvra are static and outlive a scene, so the constructor
 * prepares them for each test and IrA opens Prefs anew.
 */
using Xunit;
using static Kuvra.Tests.PantallaDePrueba;

namespace Kuvra.Tests;

/// <summary>Cover, level grid, intro card, results, prize and workshop: by looking and by clicking.</summary>
public sealed partial class MenusTests
{
    const float DT = PartidaDePrueba.DT;

    public MenusTests()
    {
        Arranque.Preparar();
        Prefs.Open(null);
        Skins.Olvidar();
        Pantalla(1920, 1080);
        // True, so that the menu opens on its cover; the language screen is reached by setting it
        // to false after Abrir.
        HudKuvra.idiomaPedidoEstaSesion = true;
    }

    static void Pasar(float segundos)
    {
        // Takes whole steps of DT, so a time between two steps is rounded up.
        for (float t = 0f; t < segundos; t += DT) FrameLoop.Step(DT);
    }

    /// <summary>The menu over an empty town, or a town's intro.</summary>
    static KuvraMain Abrir(bool intro = false, int pueblo = 1)
    {
        Input.Reset();
        // These are static and outlive the scene, so they are set before Scene.Load; otherwise the
        // new scene would start from what the last call left.
        Campania.actual = pueblo - 1;
        Campania.autoJugar = intro;
        Campania.modoDevastacion = KuvraMain.esReintento = false;
        Scene.Load(Arranque.Escena);
        Pasar(0.5f);
        return KuvraMain.I!;
    }

    static void Terminar(KuvraMain m, int estrellas, float segundos)
    {
        m.PedirIniciarNivel();
        while (!m.JuegoActivo) FrameLoop.Step(DT);
        m.puntos = 1234;
        m.objetivoCumplido = estrellas > 0;
        // With the goal met, 0.5 stands for three stars, 0.3 for two and 0 for one. No stars also
        // gets 0, but then objetivoCumplido is false. The fields are set before Finalizar so that
        // the result follows from them.
        m.fraccionTiempoAlObjetivo = estrellas switch { 3 => 0.5f, 2 => 0.3f, _ => 0f };
        m.Finalizar();
        Pasar(segundos);
    }

    // ── the level grid ──────────────────────────────────────────────────────
    [Fact]
    public void A_locked_town_does_not_open_however_often_it_is_clicked()
    {
        IrA("three are won");
        // Buttons count from 0, so 5 is town 6, while three won towns open no more than town 4.
        // Clicking again matters because a second click on a chosen open town starts it.
        for (int i = 0; i < 3; i++) Pulsar("niveles.grilla", boton: 5);
        Pasar(0.5f);
        Assert.True(SeVe("niveles.aviso_bloqueado"));
        Assert.Equal((KuvraMain.Estado.Menu, 0), (Juego.estado, Campania.actual));
    }

    [Theory]
    [InlineData(0, Key.Right)]
    [InlineData(12, Key.Left)]
    public void Enter_plays_the_next_open_town_whatever_page_is_shown(int ganados, Key hacia)
    {
        for (int i = 0; i < ganados; i++) Campania.GuardarEstrellas(i, 1);
        // Opened at town 3 so that the expected town cannot be a leftover. With 12 won the next is
        // index 12, town 13 on the second page, and Left turns away from it; with none won it is
        // town 1, and Right does the same.
        Abrir(pueblo: 3);
        Tecla(Key.Return);
        Tecla(hacia);
        Tecla(Key.Return);
        Assert.Equal(ganados, Campania.actual);
    }

    [Theory]
    [InlineData(1280, 720, false)]
    [InlineData(960, 1080, false)]
    [InlineData(1080, 2340, true)]
    [InlineData(2560, 1080, false)]
    public void A_chain_of_stages_can_be_read_on_the_grid(int ancho, int alto, bool telefono)
    {
        Pantalla(ancho, alto);
        Abrir();
        AjusteHud.VistaMovil = telefono;
        Tecla(Key.Return);
        Pasar(1f);
        var solapes = new Solapes(roce: 16f, MARCOS);
        for (int pueblo = 0; pueblo < Campania.CANT_PUEBLOS; pueblo++)
        {
            if (Campania.PUEBLOS[pueblo].objetivo == TipoObjetivo.Etapas)
            {
                Campania.GuardarRecord(pueblo, 94120);
                for (int idioma = 0; idioma < Lengua.TODAS.Length; idioma++)
                {
                    Idioma.Cambiar(idioma);
                    // The letters measured are those of the first text whose centre lies in the
                    // detail plate. The limit grows with the scale: at 1.5 it is 24.
                    Rect placa = solapes.Mirar($"town {pueblo + 1}, language {idioma}").Find(p => p.id == "niveles.detalle").caja;
                    var (txt, _, letra) = Leer().Find(t => placa.Contains(t.Place.Center));
                    Assert.True(letra >= 16f * Lienzo.Escala, $"{letra / Lienzo.Escala} units: {txt}");
                }
            }
            // The star comes after the look and opens the next town for the next round. Towns with
            // other goals need it too, or the chain would stop at them.
            Campania.GuardarEstrellas(pueblo, 1);
        }
        solapes.NoHayNinguno();
    }

    [Theory]
    [InlineData(5)]      // vehicles
    [InlineData(6)]      // points
    [InlineData(7)]      // survival
    [InlineData(9)]      // a race
    public void The_card_before_a_match_explains_its_goal_in_letters_that_can_be_read(int pueblo)
    {
        Abrir(intro: true, pueblo);
        foreach (var (ancho, alto, telefono) in Solapes.Ventanas.Select(fila => fila.Data))
        {
            AjusteHud.VistaMovil = telefono;
            Pantalla(ancho, alto);
            for (int idioma = 0; idioma < Lengua.TODAS.Length; idioma++)
            {
                Idioma.Cambiar(idioma);
                var textos = Leer();
                // Assert.Single wants exactly one text with these words, so a missing or doubled
                // one fails before sizes are compared.
                float LetraDe(string txt) => Assert.Single(textos, t => Seguido(t.Text) == Seguido(txt)).Size;
                float letra = LetraDe(Campania.ExplicacionDe(Campania.Actual)), deAlLado = LetraDe(Idioma.T("hud.intro.sincartas"));
                Assert.True(letra >= deAlLado, $"{ancho} x {alto}, language {idioma}: {letra} beside {deAlLado}");
            }
        }
        // Spaces go as well as line breaks, because a break may stand in the place of a space and
        // the two texts would then differ.
        static string Seguido(string txt) => txt.Replace("\n", "").Replace(" ", "");   // it may be broken into two lines
    }

    [Fact]
    public void The_intro_card_says_that_a_pack_is_too_dear()
    {
        KuvraMain m = Abrir(intro: true);
        Pasar(1f);
        // No coins were earned in this test, so the pack cannot be paid. Counting after the card
        // has settled leaves the message as the reason for more quads.
        int callada = Gui.QuadCount;
        m.ComprarSobre();
        Pasar(1f);
        Assert.True(Gui.QuadCount > callada + 20, "no letters were added");
    }

    [Fact]
    public void Each_star_of_the_results_flashes_once_whether_or_not_it_is_drawn()
    {
        KuvraMain m = Abrir(intro: true);
        Terminar(m, 2, 4f);
        int destellos = 0;
        for (float t = 0f; t < 4f; t += DT)
        {
            // Cleared before each step, so a value above zero afterwards means a new flash and not
            // one fading out. Scene.Frame moves the game on with no call to Gui.RunFrame here, so
            // the flashes cannot depend on a repaint.
            m.flash = 0f;
            Scene.Frame(DT);
            if (m.flash > 0f) destellos++;
        }
        Assert.Equal(2, destellos);
    }

    // ── the workshop ────────────────────────────────────────────────────────
    [Fact]
    public void Workshop_lets_try_everything_and_keeps_only_what_was_paid()
    {
        // Exactly the price of the fourth colour: buying it leaves 0, and the next one cannot be
        // paid.
        Skins.GanarMonedas(150);
        KuvraMain m = Abrir();
        Clic(1297f, 935f);                       // SKINS
        Assert.True(HudKuvra.EnSkins && m.tornado.Node.Active);
        Pasar(0.2f);
        Clic(1700f, 400f);                       // the fourth colour, 150 coins
        Assert.Equal(0, Skins.Equipado(Skins.CAT_COLOR));
        Clic(1440f, 960f);                       // BUY
        Assert.Equal((3, 0), (Skins.Equipado(Skins.CAT_COLOR), Skins.Monedas()));
        Clic(1130f, 600f);                       // one that is too dear now
        Clic(1440f, 960f);
        Assert.Equal(3, Skins.Equipado(Skins.CAT_COLOR));
        Clic(120f, 70f);                         // BACK
        Assert.False(HudKuvra.EnSkins || m.tornado.Node.Active);
    }

    // ── every screen ────────────────────────────────────────────────────────
    /// <summary>How to get there, and a piece that shows that one has.</summary>
    static readonly Dictionary<string, (string pieza, Action abrir)> PANTALLAS = new()
    {
        ["language"]            = ("idioma.grilla",       () => { Abrir(); HudKuvra.idiomaPedidoEstaSesion = false; }),
        ["cover"]               = ("portada.jugar",       () => Abrir()),
        ["grid"]                = ("niveles.record",      () => { Campania.GuardarRecord(0, 4120); Abrir(); Tecla(Key.Return); Pasar(1f); }),
        ["grid, second page"]   = ("niveles.flecha_izq",  () => { Abrir(); Tecla(Key.Return); Tecla(Key.Right); Pasar(1f); }),
        ["intro of a list"]     = ("intro.items",         () => Abrir(intro: true, pueblo: 11)),
        ["intro of a ban"]      = ("intro.prohibido",     () => Abrir(intro: true, pueblo: 32)),
        ["intro of stages"]     = ("intro.etapas",        () => Abrir(intro: true, pueblo: 59)),
        ["intro of an obelisk"] = ("intro.boss",
            () => { Campania.AgregarCarta("turbo"); Campania.AgregarCarta("iman"); Abrir(intro: true, pueblo: 10); }),
        ["two stars"]           = ("final.btn_siguiente", () => Terminar(Abrir(intro: true), 2, 8f)),
        ["time is up"]          = ("final.subtitulo",     () => Terminar(Abrir(intro: true), 0, 8f)),
        ["prize"]               = ("premio.tarjeta",      () => Terminar(Abrir(intro: true), 3, 9f)),
    };

    /// <summary>
    /// The language question is marked as asked because a visit to the language screen leaves it
    /// false. A name in OTRAS_PANTALLAS wins over the same one in PANTALLAS, and a name in neither
    /// throws. Entries may call IrA themselves, which opens Prefs again, so what they store belongs
    /// after that call.
    /// </summary>
    static void IrA(string pantalla)
    {
        Prefs.Open(null);
        HudKuvra.idiomaPedidoEstaSesion = true;
        if (OTRAS_PANTALLAS.TryGetValue(pantalla, out Action? abrir)) abrir(); else PANTALLAS[pantalla].abrir();
    }

    public static TheoryData<string> Pantallas => [.. PANTALLAS.Keys];

    [Theory, MemberData(nameof(Pantallas))]
    public void A_screen_at_rest_makes_no_garbage(string pantalla)
    {
        IrA(pantalla);
        // No time passes between these repaints, so nothing moves; the first hundred let the
        // screen settle before memory is noted.
        for (int i = 0; i < 100; i++) Gui.RunFrame();
        long memoria = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) Gui.RunFrame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - memoria);
    }

    // Frames that hold others, and pictures that stand on a corner.
    static readonly string[] MARCOS =
    [
        "portada.barra", "idioma.tarjeta", "intro.tarjeta", "intro.icono", "final.tarjeta", "final.icono", "premio.tarjeta", "premio.icono",
    ];

    [Theory, MemberData(nameof(Pantallas))]
    public void Nothing_of_a_menu_covers_anything_else_or_leaves_the_window(string pantalla)
    {
        IrA(pantalla);
        var solapes = new Solapes(roce: 16f, MARCOS);
        foreach (var (ancho, alto, telefono) in Solapes.Ventanas.Select(fila => fila.Data))
        {
            AjusteHud.VistaMovil = telefono;
            Pantalla(ancho, alto);
            // Proves that the right screen is there, as an empty window would have no overlaps
            // either. The screen stays open while the window changes, and solapes is asked for its
            // verdict once, after the last size.
            Assert.Contains(PANTALLAS[pantalla].pieza, solapes.Mirar($"{ancho} x {alto}, phone {telefono}").Select(p => p.id));
        }
        solapes.NoHayNinguno();
    }
}

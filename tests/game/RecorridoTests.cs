/*
 * Drives the whole game through a real SDL window: helpers push mouse and key events, step frames
 * of fixed length and wait for conditions on the running match. The constructor opens the window
 * and renderer, points the preferences at a file of its own, resets static state and loads the
 * scene; Dispose undoes this in a fixed order. An event has no effect until a frame is stepped, so
 * each helper pairs its pushes with frames. One test follows a player through victory, defeat and
 * a reopened save, the other resizes the window at each stage and watches the log.
 */
using Kuvra.Tools;
using SDL;
using Xunit;
using static SDL.SDL3;

namespace Kuvra.Tests;

/// <summary>
/// The game as a new player meets it: in a real window, with the events that mouse and keyboard send. Without a display a
/// virtual one is started.
/// </summary>
public sealed unsafe partial class RecorridoTests : IDisposable
{
    /// <summary>
    /// Waiting is counted in frames of this length and not by the wall clock, so a slow machine
    /// gives the same course of play.
    /// </summary>
    const float DT = 1f / 60f;
    const int ANCHO = 960, ALTO = 540;
    const int CADA_CUADRO = 90;      // frames between two pictures while nothing is looked at: software OpenGL is slow

    /// <summary>
    /// A fresh name for each instance, and xUnit makes one instance per test, so no test reads the
    /// progress of another.
    /// </summary>
    readonly string archivo = Path.Combine(Path.GetTempPath(), $"kuvra-{Guid.NewGuid():N}.json");
    readonly VirtualScreen? pantalla;
    readonly Window ventana;
    readonly Renderer pintor;
    int cuadros;

    public RecorridoTests()
    {
        // The display has to exist before the window is opened. Otherwise a video driver hint set
        // earlier in the process is dropped, so that the window is a real one.
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null or "") pantalla = new VirtualScreen();
        else SDL_ResetHint(SDL_HINT_VIDEO_DRIVER);
        ventana = new Window("Kuvra", ANCHO, ALTO);
        pintor = new Renderer(ventana);

        Arranque.Preparar();
        Prefs.Open(archivo);
        // Comes after Prefs.Open, as in the reopening further down, so that what Skins still holds
        // cannot stand in for what the file says.
        Skins.Olvidar();
        HudKuvra.idiomaPedidoEstaSesion = false;
        Input.Reset();
        // These are static and outlive a test, so they are put back before the scene loads and
        // reads them.
        Campania.actual = 0;
        Campania.autoJugar = Campania.modoDevastacion = KuvraMain.esReintento = false;
        Scene.Load(Arranque.Escena);
        Pasar(0.5f);
    }

    public void Dispose()
    {
        // The scene goes while renderer and window still exist, the renderer before the window it
        // was made for, and the display last. The preferences let go of the file before it is
        // deleted; File.Delete does not mind if it was never written.
        Scene.Clear();
        Prefs.Open(null);
        pintor.Dispose();
        ventana.Dispose();
        SDL_ResetHint(SDL_HINT_VIDEO_DRIVER);
        pantalla?.Dispose();
        File.Delete(archivo);
    }

    // ── hands and eyes ──────────────────────────────────────────────────────
    static KuvraMain Juego => KuvraMain.I!;

    void Cuadro(bool mirar)
    {
        // Without a renderer the frame is stepped but no picture is made, which saves most of the
        // time.
        FrameLoop.Step(DT, ventana, mirar ? pintor : null);
        cuadros++;
    }

    void Pasar(float segundos)
    {
        // Counts down to 0 inclusive, so even a wait shorter than DT steps one frame: 0.01 s gives
        // i = 0 and one frame. The last frame is drawn.
        for (int i = (int)(segundos / DT); i >= 0; i--) Cuadro(mirar: i == 0);
    }

    void PasarHasta(Func<bool> listo, float segundos, Action? antes = null)
    {
        // The condition is looked at before each frame, so one that already holds costs none. What
        // antes pushes is in the queue for the frame that follows. The limit is game time: 2
        // seconds are about 120 frames.
        for (float t = 0f; t < segundos; t += DT)
        {
            if (listo()) return;
            antes?.Invoke();
            Cuadro(mirar: cuadros % CADA_CUADRO == 0);
        }
        Assert.Fail($"Nothing came of it within {segundos} seconds.");
    }

    /// <summary>
    /// SDL copies the event into its queue, so the address of the parameter need not outlive the
    /// call. A push that is refused fails the test at once.
    /// </summary>
    static void Avisar(SDL_Event e) => Assert.True(SDL_PushEvent(&e));

    /// <summary>At a place of the interface, whose short side is 1080 units.</summary>
    void Clic(float x, float y)
    {
        // 540 / 1080 = 0.5, so Clic(960, 935) lands on pixel (480, 467.5). This holds only while
        // the window measures ANCHO by ALTO.
        float k = ALTO / 1080f;
        Avisar(new() { motion = new() { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, x = k * x, y = k * y } });
        // Motion, press and release each get a frame of their own, so the pointer is over the
        // button before it is pressed.
        Cuadro(mirar: false);
        Avisar(new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, down = true, x = k * x, y = k * y } });
        Cuadro(mirar: false);
        Avisar(new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, button = 1, x = k * x, y = k * y } });
        Pasar(0.4f);
    }

    static void Tecla(Key tecla, bool abajo)
    {
        // Letters lie in a row in both enums, so D is found as A + 3. A key that is not listed
        // throws instead of being lost silently.
        SDL_Keycode codigo = tecla switch
        {
            Key.Return => SDL_Keycode.SDLK_RETURN,
            Key.Space => SDL_Keycode.SDLK_SPACE,
            Key.LeftShift => SDL_Keycode.SDLK_LSHIFT,
            >= Key.A and <= Key.Z => SDL_Keycode.SDLK_A + (uint)(tecla - Key.A),
            _ => throw new ArgumentException(tecla.ToString()),
        };
        // Only letters carry a position on the keyboard; Return, Space and LeftShift must be
        // recognised by their key code.
        SDL_Scancode sitio = tecla is >= Key.A and <= Key.Z ? SDL_Scancode.SDL_SCANCODE_A + (tecla - Key.A) : SDL_Scancode.SDL_SCANCODE_UNKNOWN;
        SDL_EventType tipo = abajo ? SDL_EventType.SDL_EVENT_KEY_DOWN : SDL_EventType.SDL_EVENT_KEY_UP;
        Avisar(new() { key = new() { type = tipo, key = codigo, scancode = sitio, down = abajo } });
    }

    void Pulsar(Key tecla)
    {
        Tecla(tecla, abajo: true);
        Cuadro(mirar: false);
        Tecla(tecla, abajo: false);
        Pasar(0.4f);
    }

    // ── the road ────────────────────────────────────────────────────────────
    [Fact]
    public void A_new_player_finds_his_way_and_keeps_what_he_won_when_the_window_closes()
    {
        Clic(1100f, 543f);                                    // ENGLISH
        Assert.Equal((int)Idioma.Lang.EN, Idioma.Actual);
        Clic(960f, 935f);                                     // PLAY
        Clic(960f, 920f);                                     // PLAY LEVEL 1
        Assert.Equal(KuvraMain.Estado.Intro, Juego.estado);
        Empezar();

        // Given Tecla, the scripted player sends its keys through SDL like the rest of the test.
        var jugador = new Player(Tecla);
        PasarHasta(() => Juego.estado == KuvraMain.Estado.Final, 90f, jugador.Steer);
        jugador.Steer();                                      // lets go of the keys
        Assert.True(Juego.objetivoCumplido);
        // Kept for the comparison after the file is reopened. Neither the prize nor the lost match
        // may change the coins or the first town's record.
        int estrellas = Juego.estrellasGanadas, monedas = Skins.Monedas(), record = Juego.puntos;
        if (Juego.PremioPendiente)
        {
            PasarHasta(() => Juego.PremioEnPantalla, 12f);
            Pasar(0.5f);
            Clic(620f, 520f);                                 // the first card
            Assert.Single(Campania.Cartas());
        }
        PasarHasta(() => Juego.finalT > 7f, 12f);
        Clic(1290f, 935f);                                    // NEXT
        PasarHasta(() => Campania.actual == 1 && Juego.estado == KuvraMain.Estado.Intro, 2f);

        Empezar();
        Pulsar(Key.P);
        Assert.True(Juego.pausado);
        // Leaves from a paused match, so the pause has to be lifted on the way to the menu.
        Clic(960f, 637f);                                     // PICK A TOWN
        PasarHasta(() => Juego.estado == KuvraMain.Estado.Menu, 2f);
        Assert.False(Juego.pausado);

        // Another setting, a lost match, and the window is closed before the results are up.
        Clic(1725f, 150f);                                    // GRAPHICS
        Clic(960f, 935f);
        Clic(960f, 920f);                                     // PLAY LEVEL 2
        PasarHasta(() => Campania.actual == 1 && Juego.estado == KuvraMain.Estado.Intro, 2f);
        Empezar();
        Pasar(9f);                                            // hunger needs a while to begin
        // Strength is taken away by hand to bring on the defeat without waiting for real hunger.
        Juego.fuerza = 0f;
        PasarHasta(() => Juego.derrota, 1f);
        Avisar(new() { type = (uint)SDL_EventType.SDL_EVENT_QUIT });
        Cuadro(mirar: false);
        Assert.True(ventana.CloseAsked);

        // Closing, opening the same file and forgetting the skins makes the values below come from
        // disk and not from memory.
        Prefs.Close();
        Prefs.Open(archivo);
        Skins.Olvidar();
        Assert.Equal((estrellas, monedas, record), (Campania.Estrellas(0), Skins.Monedas(), Campania.Record(0)));
        // The 2 is what one click on GRAPHICS leaves, the 1 is the match just lost: it counts
        // although the results never came up.
        Assert.Equal(((int)Idioma.Lang.EN, 2, 1), (Prefs.GetInt("kuvra_idioma"), KuvraMain.Grafica, KuvraMain.DerrotasSeguidasAca));
    }

    /// <summary>Dragged to nothing, to a strip and over several screens, in the menu, in play and over the results: nobody complains.</summary>
    [Fact]
    public void The_game_goes_on_in_a_window_of_any_size()
    {
        var quejas = new List<string>();
        void Escuchar(string linea) { if (linea.StartsWith("Warning") || linea.StartsWith("Error")) quejas.Add(linea); }
        // Log.Written is static, so the handler is removed in the finally even when an assertion
        // throws; otherwise it would listen to later tests.
        Log.Written += Escuchar;
        try
        {
            Deformar();
            Clic(1100f, 543f);                                // ENGLISH
            Clic(960f, 935f);                                 // PLAY: buttons are where they were
            Deformar();
            Clic(960f, 920f);                                 // PLAY LEVEL 1
            Assert.Equal(KuvraMain.Estado.Intro, Juego.estado);
            Deformar();
            Empezar();
            Deformar();
            // Ends the match directly, since only the results screen is wanted here and not a
            // played game.
            Juego.Finalizar();
            Deformar();
        }
        finally { Log.Written -= Escuchar; }
        Assert.Empty(quejas);
    }

    /// <summary>
    /// The array from SDL_GetWindows belongs to the caller and is freed here; the window it points
    /// to stays valid. The first entry is taken, so the test's window has to be open.
    /// </summary>
    static SDL_Window* LaVentana()
    {
        int cuantas;
        SDL_Window** abiertas = SDL_GetWindows(&cuantas);
        SDL_Window* esta = abiertas[0];
        SDL_free(abiertas);
        return esta;
    }

    void Deformar()
    {
        SDL_Window* esta = LaVentana();
        // The last size is the normal one, which Clic relies on for its coordinates.
        foreach (var (ancho, alto) in new[] { (1, 1), (60, 900), (2600, 50), (2600, 1600), (ANCHO, ALTO) })
        {
            SDL_SetWindowSize(esta, ancho, alto);
            SDL_SyncWindow(esta);
            // The first frame takes in the new size without a picture, the next two are drawn at
            // it.
            for (int i = 0; i < 3; i++) Cuadro(mirar: i > 0);
        }
    }

    void Empezar()
    {
        // The intro gets a moment before Return is pressed; the match itself may take up to 5 s to
        // start.
        Pasar(0.7f);
        Pulsar(Key.Return);
        PasarHasta(() => Juego.estado == KuvraMain.Estado.Juego, 5f);
    }
}

/*
 * Plays the opening of the game by touch alone: each gesture enters SDL's queue as a finger event
 * and takes effect when the following frames are stepped. The theory resizes the window, goes
 * through language, shop, level choice and match, and asserts the game's state after the main
 * steps. Positions are asked from the screen at run time, so one script serves a wide and an
 * upright layout. Tocar makes a complete tap with one fixed finger; whatever needs a finger held
 * down sends its own Began and Ended around the frames.
 */
using Kuvra.Tools;
using SDL;
using Xunit;
using static Kuvra.Tests.PantallaDePrueba;
using static SDL.SDL3;

namespace Kuvra.Tests;

// The same road on a phone: nothing but the events of fingers, on buttons that are found where the screen says they are.
public sealed unsafe partial class RecorridoTests
{
    /// <summary>
    /// Touches with different ids can be down together. Tocar always uses INDICE, so a finger that
    /// is held while Tocar works has to be one of the thumbs.
    /// </summary>
    const int INDICE = 1, PULGAR_IZQ = 2, PULGAR_DER = 3;   // the fingers

    [Theory]
    [InlineData(936, 432)]
    [InlineData(324, 702)]
    public void Fingers_alone_win_a_town_and_find_every_screen(int ancho, int alto)
    {
        // The size goes first, since every later position depends on the layout that the scene
        // takes at this size.
        TomarElTelefono(ancho, alto);
        Tocar("idioma.grilla", boton: 1);
        Assert.Equal((int)Idioma.Lang.EN, Idioma.Actual);
        VisitarElTaller();
        Tocar("portada.jugar");
        Tocar("niveles.grilla", boton: 0);
        Tocar("niveles.jugar");
        Assert.Equal((0, KuvraMain.Estado.Intro), (Campania.actual, Juego.estado));
        // The workshop left the purse at 0, so the price of one pack has to be put in before it
        // can be bought.
        Skins.GanarMonedas(KuvraMain.PRECIO_SOBRE);
        Tocar("intro.sobre");
        Tocar("intro.iniciar");
        PasarHasta(() => Juego.JuegoActivo, 3f);
        Pasar(0.5f);

        // Each button does its own thing and no other.
        if (!Screen.Upright)
        {
            Tocar("rafaga.tactil");
            Assert.Equal((1, 0), (Juego.tornado.rafagasUsadas, Juego.contadorSoplidos));
        }
        Tocar("terremoto.tactil");
        // Lying, the gust from above still counts and the pair is (1, 1); upright no gust was made
        // and it is (0, 1).
        Assert.Equal((Screen.Upright ? 0 : 1, 1), (Juego.tornado.rafagasUsadas, Juego.contadorSoplidos));
        Tocar("poderes");
        Assert.Equal(0, Juego.slots[0].usosRestantes);
        PausarSinSoltarElMando();

        GanarConLosPulgares();
        Assert.True(Juego.objetivoCumplido);
        if (Juego.PremioPendiente)
        {
            PasarHasta(() => Juego.PremioEnPantalla, 12f);
            Pasar(1f);
            Tocar("premio.cartas", boton: 2);
            // The tap fell on index 2, so the campaign must hold that card's id and nothing else.
            Assert.Equal([KuvraMain.PODER_IDS[Juego.cartas[2]]], Campania.Cartas());
        }
        PasarHasta(() => Juego.finalT > 7f && Juego.evaporandoT <= 0f, 12f);
        Tocar("final.btn_siguiente");
        Assert.Equal((1, KuvraMain.Estado.Intro), (Campania.actual, Juego.estado));
    }

    void VisitarElTaller()
    {
        // Exactly the price of the colour below, which is why the purse must read 0 after buying.
        Skins.GanarMonedas(150);
        Tocar("portada.skins");
        Tocar("skins.grilla", boton: 3);                      // the fourth colour, 150 coins
        Tocar("skins.comprar");
        Assert.Equal((3, 0), (Skins.Equipado(Skins.CAT_COLOR), Skins.Monedas()));

        // Ten moves of 20 pixels take the finger from 100 left of the centre to 100 right of it,
        // so the drag stays around the middle of the zone.
        Vector2 dedo = HudKuvra.ZonaArrastreSkins.Center - new Vector2(100f, 0f);
        Quaternion antes = Juego.tornado.Node.Rotation;
        Dedo(INDICE, TouchPhase.Began, dedo);
        for (int i = 0; i < 10; i++)
        {
            // A frame before each move keeps the drag a series of steps instead of one jump within
            // a single frame.
            Cuadro(mirar: false);
            Dedo(INDICE, TouchPhase.Moved, dedo += new Vector2(20f, 0f));
        }
        Dedo(INDICE, TouchPhase.Ended, dedo);
        Assert.True(Turn.Angle(antes, Juego.tornado.Node.Rotation) > 45f, "the turntable does not follow the finger");
        Pasar(0.1f);
        Tocar("skins.volver");
        Assert.False(HudKuvra.EnSkins);
    }

    /// <summary>A second finger works the buttons, which sink under it; a touch that the system takes away clicks nothing.</summary>
    void PausarSinSoltarElMando()
    {
        Vector2 mando = Donde("pad").Center;
        // This thumb stays down until the end of the method, so the pause button and the cancelled
        // touch are tried with a second finger.
        Dedo(PULGAR_IZQ, TouchPhase.Began, mando);
        Cuadro(mirar: false);
        Tocar("pausa");
        Assert.True(Juego.pausado);

        Rect seguir = Donde("pausa.reanudar", boton: 0);
        // Blue values of four pixels, going down from the upper edge of the button in its middle
        // column. When the button sinks its edge leaves these rows, and a change above 20 in one
        // of them is enough.
        int[] Canto()
        {
            using var cuadro = pintor.Capture();
            return [.. Enumerable.Range((int)seguir.Y, 4).Select(y => (int)cuadro.GetPixel((int)seguir.Center.X, y).Blue)];
        }
        int[] suelto = Canto();
        Dedo(INDICE, TouchPhase.Began, seguir.Center);
        Pasar(0.3f);
        Assert.True(suelto.Zip(Canto(), (a, b) => Math.Abs(a - b)).Max() > 20, "the button does not sink");
        // Began and Cancelled at the same spot must not count as a click, so the match has to be
        // still paused; the full tap further down resumes it.
        Dedo(INDICE, TouchPhase.Cancelled, seguir.Center);
        Pasar(0.1f);
        Assert.True(Juego.pausado);

        Dedo(PULGAR_IZQ, TouchPhase.Ended, mando);
        Tocar("pausa.reanudar");
        Assert.False(Juego.pausado);
    }

    /// <summary>The scripted player thinks in keys: the left thumb turns them into the joystick, the right one into taps.</summary>
    void GanarConLosPulgares()
    {
        Vector2 mando = Donde("pad").Center, soplido = Donde("terremoto.tactil").Center;
        Vector2? rafaga = Screen.Upright ? null : Donde("rafaga.tactil").Center;
        var teclas = new HashSet<Key>();
        // Opposite keys held together cancel out: 1 - 1 = 0.
        float Eje(Key mas, Key menos) => (teclas.Contains(mas) ? 1f : 0f) - (teclas.Contains(menos) ? 1f : 0f);
        var jugador = new Player((tecla, abajo) =>
        {
            if (abajo) teclas.Add(tecla); else teclas.Remove(tecla);
            // Releases and keys without a button end here, after the set is updated. Upright,
            // rafaga is null, so LeftShift makes no tap.
            if (!abajo || (tecla == Key.Space ? soplido : tecla == Key.LeftShift ? rafaga : null) is not { } boton) return;
            // Both events go out with no frame between them, so the game has to notice a tap that
            // begins and ends within one frame.
            Dedo(PULGAR_DER, TouchPhase.Began, boton);
            Dedo(PULGAR_DER, TouchPhase.Ended, boton);
        });

        Dedo(PULGAR_IZQ, TouchPhase.Began, mando);
        Cuadro(mirar: false);
        PasarHasta(() => !Juego.JuegoActivo, 120f, () =>
        {
            jugador.Steer();
            // Sent before every frame, even with no key down, when it brings the thumb back to the
            // centre. Screen y grows downwards, hence S is positive. At a height of 432 full
            // deflection is about 52 pixels.
            Dedo(PULGAR_IZQ, TouchPhase.Moved, mando + 0.12f * Screen.Height * new Vector2(Eje(Key.D, Key.A), Eje(Key.S, Key.W)));
        });
        Dedo(PULGAR_IZQ, TouchPhase.Ended, mando);
    }

    // ── fingers ─────────────────────────────────────────────────────────────
    /// <summary>The game starts anew as with --touch, in a window of that size.</summary>
    void TomarElTelefono(int ancho, int alto)
    {
        ventana.TouchMode = true;
        SDL_SetWindowSize(LaVentana(), ancho, alto);
        // Waits for the new size to be applied, so that the scene is loaded into the final window.
        SDL_SyncWindow(LaVentana());
        Scene.Load(Arranque.Escena);
        Pasar(0.5f);
        Assert.Equal((ancho, alto), (Screen.Width, Screen.Height));
    }

    /// <summary>
    /// SDL wants finger positions as fractions of the window: pixel 468 of 936 becomes 0.5. A phase
    /// other than Began, Moved or Ended is sent as a cancelled touch.
    /// </summary>
    static void Dedo(int dedo, TouchPhase fase, Vector2 pixel)
    {
        SDL_EventType tipo = fase switch
        {
            TouchPhase.Began => SDL_EventType.SDL_EVENT_FINGER_DOWN,
            TouchPhase.Moved => SDL_EventType.SDL_EVENT_FINGER_MOTION,
            TouchPhase.Ended => SDL_EventType.SDL_EVENT_FINGER_UP,
            _ => SDL_EventType.SDL_EVENT_FINGER_CANCELED,
        };
        Avisar(new() { tfinger = new() { type = tipo, fingerID = (SDL_FingerID)dedo, x = pixel.X / Screen.Width, y = pixel.Y / Screen.Height } });
    }

    /// <summary>Aims while no finger is down, as anybody does: the screen must be the same under the finger.</summary>
    void Tocar(string pieza, int? boton = null)
    {
        Vector2 lugar = Donde(pieza, boton).Center;
        Dedo(INDICE, TouchPhase.Began, lugar);
        for (int i = 0; i < 4; i++) Cuadro(mirar: false);
        Dedo(INDICE, TouchPhase.Ended, lugar);
        // 36 frames, 0.6 s of game time, let the screen change before the caller looks at the
        // result.
        for (int i = 0; i < 36; i++) Cuadro(mirar: cuadros % CADA_CUADRO == 0);
    }
}

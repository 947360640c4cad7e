/*
 * Checks that the pictures the game asks for exist and are usable. Names are gathered from the
 * campaign, the powers and the skins and turned into asset paths, so a new town or hat is covered
 * without a change here. Another test reads the alpha of each picture in Arte.Rutas, and the last
 * follows one picture through changes of the window size.
 */
using Xunit;

namespace Kuvra.Tests;

public class ArteTests
{
    /// <summary>
    /// xUnit builds a new instance for each test, so the preparation runs before each of them.
    /// </summary>
    public ArteTests() => Arranque.Preparar();

    /// <summary>A missing icon shows as a word in a square, and nobody notices until that town is played.</summary>
    [Fact]
    public void Whatever_a_town_asks_for_has_an_icon()
    {
        var pedidos = new HashSet<string> { "Casa" };   // the boss throws houses
        for (int perfil = 0; perfil < PerfilPueblo.NOMBRES.Length; perfil++) pedidos.UnionWith(Campania.TiposCuotaDe(perfil));
        foreach (ConfigPueblo c in Campania.PUEBLOS)
        {
            pedidos.UnionWith(c.listaTipos ?? []);
            // Stages without a kind hold null there; OfType drops those.
            pedidos.UnionWith((c.etapas ?? []).Select(e => e.tipoObj).OfType<string>());
            if (c.prohibidoTipo != null) pedidos.Add(c.prohibidoTipo);
        }
        // Assert.All passes on an empty set, so this makes sure that the kinds were really
        // gathered.
        Assert.True(pedidos.Count > 20);
        Assert.All(pedidos, tipo =>
        {
            Assert.NotNull(Assets.Load<Texture>("Texturas/Iconos/icono_" + tipo.ToLowerInvariant()));
            Assert.NotNull(Arte.Juguete(tipo));
        });
    }

    [Fact]
    public void Every_power_and_every_hat_has_its_picture()
    {
        Assert.All(KuvraMain.PODER_IDS, id => Assert.NotNull(Assets.Load<Texture>("Texturas/Cartas/carta_" + id)));
        // Counting starts at 1: entry 0 of hats and accessories is not asked for a picture.
        for (int i = 1; i < Skins.SOMBREROS.Length; i++) Assert.NotNull(Assets.Load<Texture>("Texturas/Iconos/skin_sombrero_" + i));
        for (int i = 1; i < Skins.ACCESORIOS.Length; i++) Assert.NotNull(Assets.Load<Texture>("Texturas/Iconos/skin_accesorio_" + i));
    }

    /// <summary>Nothing is blank, too large for a card, or cut off at its edge.</summary>
    [Fact]
    public void Every_picture_fills_its_frame_and_stays_inside()
    {
        Assert.All(Arte.Rutas, ruta =>
        {
            Texture t = Assets.Load<Texture>(ruta)!;
            Assert.InRange(t.Width, 40, 4096);
            Assert.InRange(t.Height, 20, 4096);
            float lleno = 0f;
            // Pixels holds four bytes per pixel with alpha last, so this adds up the alpha, in
            // units of one fully opaque pixel.
            for (int i = 3; i < t.Pixels.Length; i += 4) lleno += t.Pixels[i] / 255f;
            // At least 2 % must be covered: a picture of 100 by 100 needs the worth of 200 opaque
            // pixels.
            Assert.InRange(lleno / (t.Width * t.Height), 0.02f, 1f);

            // These must be opaque all over: the sum may miss the pixel count by half a pixel at
            // most.
            if (ruta.Contains("Iconos/") || ruta.Contains("Cartas/") || ruta.Contains("caratula")) Assert.Equal(t.Width * t.Height, lleno, 0.5f);
            else if (ruta.Contains("iconos_cartoon"))
                for (int celda = 0; celda < 16; celda++) AssertFree(t, celda % 4 * t.Width / 4, celda / 4 * t.Height / 4, t.Width / 4, t.Height / 4);
            else if (!ruta.Contains("impreso")) AssertFree(t, 0, 0, t.Width, t.Height);   // the print goes from edge to edge
        });
    }

    static void AssertFree(Texture t, int x, int y, int ancho, int alto)
    {
        // Opposite edges are tested as a pair: their alpha together must stay under 0.1, which
        // still lets faint smoothing through.
        for (int i = 0; i < ancho; i++)
            Assert.True(t.Get(x + i, y).A + t.Get(x + i, y + alto - 1).A < 0.1f, $"{t.Name} touches its frame above or below {i} of {ancho}");
        for (int i = 0; i < alto; i++)
            Assert.True(t.Get(x, y + i).A + t.Get(x + ancho - 1, y + i).A < 0.1f, $"{t.Name} touches its frame beside {i} of {alto}");
    }

    [Fact]
    public void Large_pictures_follow_a_growing_window()
    {
        // The screen size is static and shared with other tests, so it is kept here and restored
        // in the finally block even when a check fails.
        var (ancho, alto) = (Screen.Width, Screen.Height);
        try
        {
            Assets.Load<Texture>("Texturas/UI/logo")!.Destroy();   // another test may have asked for a larger one
            (Screen.Width, Screen.Height) = (1280, 720);
            Texture chica = Arte.Grande("Texturas/UI/logo")!;
            (Screen.Width, Screen.Height) = (1300, 740);
            // A window only slightly larger must get the same texture back, so that dragging its
            // edge does not redraw the picture at each step.
            Assert.Same(chica, Arte.Grande("Texturas/UI/logo"));
            (Screen.Width, Screen.Height) = (2560, 1440);
            Texture grande = Arte.Grande("Texturas/UI/logo")!;
            Assert.InRange(grande.Width, 1.9f * chica.Width, 2.1f * chica.Width);
            // The smaller texture is destroyed when the larger one is made. Whoever keeps a result
            // of Arte.Grande across a resize holds a dead texture, and has to ask again.
            Assert.False(chica.Alive());
        }
        finally { (Screen.Width, Screen.Height) = (ancho, alto); }
    }
}

/*
 * Writes small JSON files for the layers, styles and places of the interface and judges them
 * mainly by counting magenta pixels in a rendered frame. Con writes a file to a temporary folder,
 * makes the three readers forget what they hold and loads them again while that folder serves as
 * the asset source; Magentas then draws a frame and counts. The readers keep their data in static
 * state, so it is dropped before each load and once more in Dispose. Warnings from the log are
 * gathered in avisos.
 */
using SkiaSharp;
using Xunit;

namespace Kuvra.Tests;

/// <summary>The optional JSON assets of the interface, judged by the picture that they give.</summary>
public sealed class ArchivosHudTests : IDisposable
{
    const string MAGENTA = """{ "r": 1, "g": 0, "b": 1, "a": 1 }""";

    readonly string carpeta = Directory.CreateTempSubdirectory("kuvra").FullName;
    readonly List<string> avisos = [];
    /// <summary>
    /// Field initialisers run from top to bottom before the constructor's body, so the window is
    /// there before the match begins and before the renderer is made for it.
    /// </summary>
    readonly Window ventana = new("test", 960, 540, offscreen: true);
    readonly Renderer pintor;
    readonly PartidaDePrueba partida = new();

    public ArchivosHudTests()
    {
        pintor = new Renderer(ventana);
        Log.Written += Anotar;
        Gui.RunFrame();
        partida.Avanzar(0.5f);   // the play screen has faded in
        partida.Tornado.Node.Active = false;   // confetti flies round it, and the tests count pink
        Foto().Dispose();        // with the game's own folder, which has the shaders
    }

    public void Dispose()
    {
        Log.Written -= Anotar;
        CullingProps.MEDIDOR = false;
        Olvidar();
        pintor.Dispose();
        ventana.Dispose();
        Directory.Delete(carpeta, recursive: true);
    }

    void Anotar(string linea) { if (linea.StartsWith("Warning")) avisos.Add(linea); }

    /// <summary>
    /// The three readers load once and then hold on to the result. Without this a new file would go
    /// unread, and one test's layers would show up in the next.
    /// </summary>
    static void Olvidar()
    {
        CapasHud.Olvidar();
        EstiloHud.Olvidar();
        AjusteHud.Olvidar();
    }

    void Con(string archivo, string texto)
    {
        File.WriteAllText(Path.Combine(carpeta, archivo + ".json"), texto);
        Olvidar();
        // The folder counts only while this callback runs, so each reader is made to load here.
        // Asking for an included value is what makes AjusteHud read its file. Frames drawn later
        // use what was kept.
        Assets.From(carpeta, () =>
        {
            CapasHud.CargarSiHaceFalta();
            EstiloHud.CargarSiHaceFalta();
            AjusteHud.ValorIncluido("");
        });
    }

    SKBitmap Foto()
    {
        Gui.RunFrame();
        return pintor.Capture();
    }

    int Magentas()
    {
        using SKBitmap foto = Foto();
        // The limits are loose, so that blended and smoothed edges count too: pure magenta passes,
        // while white and grey fail because their green is as strong as their red.
        return foto.Pixels.Count(c => c.Red > 180 && c.Green < 0.4f * c.Red && c.Blue > c.Green + 40);
    }

    /// <summary>
    /// At half scale the 200 x 100 box covers 100 x 50 = 5000 pixels, and the 200 wide circle has
    /// radius 50 and covers about 7854. A layer meant for the other layout, or one whose picture
    /// can't be found, draws nothing and gives no warning either.
    /// </summary>
    [Theory]
    [InlineData($$"""{ "col": {{MAGENTA}}, "w": 200, "h": 100, "radio": 0 }""",             4900, 5100)]   // at half the canvas's size
    [InlineData($$"""{ "col": {{MAGENTA}}, "w": 200, "h": 200, "forma": 2 }""",             7600, 8000)]
    [InlineData($$"""{ "col": {{MAGENTA}}, "layout": "m" }""",                              0, 0)]
    [InlineData($$"""null, { "col": {{MAGENTA}}, "tipo": 1, "texto": null, "tamTexto": 60 }""", 200, 2000)]   // the default text
    [InlineData($$"""{ "col": {{MAGENTA}}, "tipo": 2, "w": 200, "h": 200, "sprite": null }""",  500, 9000)]   // the default picture
    [InlineData($$"""{ "col": {{MAGENTA}}, "tipo": 2, "sprite": "no such picture" }""",     0, 0)]
    public void A_layer_shows_in_its_own_layout(string capas, int desde, int hasta)
    {
        // Every layer object gets its place and the front position here, so that the cases above
        // list only what sets them apart.
        Con("hud_capas", $$"""{ "capas": [{{capas.Replace("{ \"col\"", "{ \"frente\": true, \"x\": 600, \"y\": 500, \"col\"")}}] }""");
        Assert.InRange(Magentas(), desde, hasta);
        Assert.Empty(avisos);
    }

    [Theory]
    [InlineData("puntos", false)]
    [InlineData("terremoto", false)]
    [InlineData("terremoto", true)]
    [InlineData("rafaga", false)]
    [InlineData("rafaga", true)]
    public void An_accent_is_seen_and_the_first_record_of_an_element_holds(string id, bool telefono)
    {
        AjusteHud.VistaMovil = telefono;
        if (!telefono) partida.Juego.soplidoCooldown = partida.Tornado.rafagaCD = 1f;   // a bar shows its accent while it charges
        Assert.Equal(0, Magentas());
        // The null record and the one without an id must be passed over. The last record repeats
        // the id without an accent, so if it won over the earlier one no magenta would be left.
        Con("hud_estilos", $$"""{ "estilos": [null, { "id": null }, { "id": "{{id}}", "usarAcento": true, "acento": {{MAGENTA}} }, { "id": "{{id}}" }] }""");
        Assert.True(Magentas() > 20);
    }

    [Fact]
    public void A_place_that_comes_with_the_game_holds_until_the_player_has_his_own()
    {
        // The player's own place sits in Prefs under kuvra_hud_ plus the key used in the file. The
        // radar has both and keeps 1;2;1, while the pause button has only the file's.
        Prefs.Set("kuvra_hud_radar_p", "1;2;1");
        Con("hud_ajustes", """{ "ajustes": [null, { "clave": "pausa_p", "valor": "30;40;1.5" }, { "clave": "radar_p", "valor": "9;9;1" }] }""");
        Assert.Equal(new(30f, 40f, 1.5f), AjusteHud.De("pausa"));
        Assert.Equal(new(1f, 2f, 1f), AjusteHud.De("radar"));
    }

    [Theory]
    [InlineData("hud_capas", "CapasHud")]
    [InlineData("hud_estilos", "EstiloHud")]
    [InlineData("hud_ajustes", "AjusteHud")]
    public void A_broken_file_is_one_warning(string archivo, string lector)
    {
        Con(archivo, "{ \"capas\": [ {");
        // Con has already tried to load the file once. The frame gives the readers another chance,
        // and Single fails if a broken file is tried and reported again.
        Gui.RunFrame();
        Assert.StartsWith($"Warning: {lector}: no pude cargar (", Assert.Single(avisos));
    }

    [Fact]
    public void The_culling_meter_stands_in_the_corner_of_the_window_whatever_the_scale_of_the_interface()
    {
        using SKBitmap antes = Foto();
        CullingProps.MEDIDOR = true;
        using SKBitmap despues = Foto();
        // This is measured in pixels of the window and not in units of the canvas, so the spot
        // stays put whatever the scale. The meter's backing must take at least 40 percent off the
        // green there.
        int y = Screen.Height - 14;
        Assert.True(despues.GetPixel(330, y).Green < 0.6f * antes.GetPixel(330, y).Green);
    }
}

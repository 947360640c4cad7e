/*
 * Compares the light of a running match before and after the panel has been used. Escena takes a
 * snapshot of named values, and Cambiados lists the names whose value differs from an earlier one.
 * To move a slider, Buscar scrolls until its row is in view and a click lands on its middle. Each
 * test case gets its own match and panel, and Dispose removes the panel again.
 */
using Kuvra.Tools;
using Xunit;

namespace Kuvra.Tests;

/// <summary>The panel behind F10: from the scene to the sliders, and back.</summary>
public sealed class PanelLuzTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor body, so the match and its lights exist when
    /// Bootstrap is called.
    /// </summary>
    readonly PartidaDePrueba partida = new();
    readonly PanelLuz panel;

    public PanelLuzTests()
    {
        PanelLuz.Bootstrap();
        panel = Scene.Find<PanelLuz>()!;
    }

    public void Dispose()
    {
        panel.Node.DestroyNow();
        // A static switch, set back to true here so that later tests do not inherit what the panel
        // made of it.
        KuvraMain.RECETA_AUTO = true;
    }

    static Light Sol => PanelLuz.Buscar("Sol")!;

    /// <summary>All that the panel writes, each value with its name.</summary>
    static List<(string que, float valor)> Escena()
    {
        PostProfile post = PostVolume.Current!;
        ColorAdjustments tono = post.Get<ColorAdjustments>()!;
        // Order and length must stay the same from call to call, because Cambiados pairs two
        // snapshots by position. An effect missing from the profile therefore counts as 0 instead
        // of being left out.
        List<(string, float)> valores =
        [
            ("sun's height", Sol.Node.Euler.X), ("sun's bearing", Sol.Node.Euler.Y), ("shadows", Sol.ShadowStrength),
            ("haze from", Ambience.FogStart), ("haze to", Ambience.FogEnd),
            ("exposure", tono.Exposure.Value), ("saturation", tono.Saturation.Value), ("contrast", tono.Contrast.Value),
            ("temperature", post.Get<WhiteBalance>()?.Temperature.Value ?? 0f), ("bloom", post.Get<Bloom>()?.Intensity.Value ?? 0f),
            ("aperture", post.Get<DepthOfField>()?.Aperture.Value ?? 0f),
        ];
        void Sumar(string que, Color c) => valores.AddRange([(que + " red", c.R), (que + " green", c.G), (que + " blue", c.B)]);
        Sumar("sky", Ambience.Sky);
        Sumar("horizon", Ambience.Equator);
        Sumar("ground", Ambience.Ground);
        foreach (string nombre in (string[])["Sol", "LuzRelleno", "LuzContra", "LuzKicker", "LuzRebote"])
        {
            Light luz = PanelLuz.Buscar(nombre)!;
            // On and off become 1 and 0, so a light that is merely switched shows up as a change
            // like any other.
            valores.AddRange([(nombre, luz.Intensity), (nombre + " on", luz.Enabled ? 1f : 0f)]);
            Sumar(nombre, luz.Color);
        }
        return valores;
    }

    /// <summary>
    /// Differences up to 0.002 pass as rounding.
    /// </summary>
    static IEnumerable<string> Cambiados(List<(string que, float valor)> antes) =>
        antes.Zip(Escena()).Where(par => MathF.Abs(par.First.valor - par.Second.valor) > 0.002f).Select(par => par.First.que);

    /// <summary>Scrolls down to a slider, and gives its middle in window pixels.</summary>
    static Vector2 Buscar(string fila)
    {
        for (int vuelta = 0; vuelta < 100; vuelta++)
        {
            var textos = PantallaDePrueba.Leer();
            // A row in the lowest tenth of the window does not count as found, so the wheel turns
            // on until it stands higher.
            int i = textos.FindIndex(t => t.Text == fila && t.Place.Bottom < 0.9f * Screen.Height);
            // The text after a name is its number, and the slider lies between them: a name ending
            // at 120 and a number starting at 300 give 210.
            if (i >= 0) return new((textos[i].Place.Right + textos[i + 1].Place.X) / 2f, textos[i].Place.Center.Y);   // between name and number
            Gui.Queue(GuiEventKind.Wheel, new(100f, 300f)).Wheel = -1f;
        }
        throw new InvalidOperationException($"The panel has no slider \"{fila}\".");
    }

    [Fact]
    public void It_shows_the_light_of_the_town_and_untouched_leaves_it_as_it_is()
    {
        // Taken before F10, so that opening the panel is itself part of what must change nothing.
        var antes = Escena();
        partida.Pulsar(Key.F10);
        Stage.Pass(0.2f);
        Assert.Contains("sol: on=True int=1.65 elev=21 azim=237 color=(1.000, 0.820, 0.610) sombra=0.88", panel.Receta());
        Assert.Empty(Cambiados(antes));
    }

    /// <summary>
    /// The last column is the middle of each slider's range, where the click lands. A changed range
    /// needs a new number here.
    /// </summary>
    [Theory]
    //          slider           moves            its middle
    [InlineData("intensidad",    "Sol",           2f)]
    [InlineData("elevacion",     "sun's height",  44f)]
    [InlineData("azimut",        "sun's bearing", 180f)]
    [InlineData("fuerza sombra", "shadows",       0.5f)]
    [InlineData("contra",        "LuzContra",     1f)]
    [InlineData("contraste",     "contrast",      20f)]
    [InlineData("termina",       "haze to",       660f)]
    [InlineData("bloom",         "bloom",         1f)]
    public void A_slider_moves_its_own_value_and_it_stays_when_the_panel_closes(string fila, string mueve, float medio)
    {
        var antes = Escena();
        partida.Pulsar(Key.F10);
        Vector2 centro = Buscar(fila);
        PantallaDePrueba.Clic(centro.X / Lienzo.Escala, centro.Y / Lienzo.Escala);
        // The panel is closed before measuring, so the value has to hold without it.
        partida.Pulsar(Key.F10);
        Stage.Pass(0.2f);
        // The list must hold this one name: a slider that also moves a second value fails.
        Assert.Equal([mueve], Cambiados(antes));
        // The click may miss by 2 percent of the middle value, which is 13.2 for 660.
        Assert.Equal(medio, Escena().Find(v => v.que == mueve).valor, 0.02f * medio);
    }
}

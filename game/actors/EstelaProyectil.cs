namespace Kuvra;

/// <summary>The trail behind whatever is fired or thrown: probes, shells, houses.</summary>
static class EstelaProyectil
{
    /// <summary>Widths in metres; a place of the trail lasts so many seconds.</summary>
    public static TrailDrawer Poner(Node proyectil, float ancho, float anchoFinal, float dura, Color color, Color colorFinal)
    {
        var estela = proyectil.Add<TrailDrawer>();
        estela.Material = Fabrica.MatParticulas();
        (estela.FromWidth, estela.ToWidth, estela.Seconds) = (ancho, anchoFinal, dura);
        (estela.From, estela.To) = (color, colorFinal);
        return estela;
    }
}

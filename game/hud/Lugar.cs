namespace Kuvra;

/// <summary>Where an element of the layout editor stands before the player moves it. The default is an element that is not up.</summary>
/// <param name="caja">What its drawing is measured from.</param>
/// <param name="marco">What the editor frames, and scales about.</param>
/// <param name="visto">What it covers.</param>
readonly record struct Lugar(string id, Rect caja, Rect marco, Rect visto)
{
    public Lugar(string id, Rect caja) : this(id, caja, caja, caja) { }

    public bool Hay => id != null;

    /// <summary>What it covers where the player has put it.</summary>
    public Rect Ajustado => Hay ? AjusteHud.Ajustado(id, marco, visto) : default;

    public Tramo Abrir() => AjusteHud.Pieza(id, marco, visto);
    public Lugar Corrido(Vector2 d) => new(id, caja.Moved(d.X, d.Y), marco.Moved(d.X, d.Y), visto.Moved(d.X, d.Y));
}

namespace Kuvra;

/// <summary>
/// A finished text, kept until something behind it or the language changes: a repaint makes no string.
/// <c>if (puntosTxt.Viejo(puntos)) puntosTxt.Txt = Campania.Miles(puntos);</c>
/// </summary>
struct TextoHecho
{
    string? txt;
    (string? fuente, int, int, int, int idioma)? de;

    public string Txt { readonly get => txt ?? ""; set => txt = value; }

    /// <summary>The text must be made anew: so the caller does, at once.</summary>
    public bool Viejo(int a = 0, int b = 0, int c = 0) => Viejo(null, a, b, c);

    /// <param name="fuente">Another text that this one is made from.</param>
    public bool Viejo(string? fuente, int a = 0, int b = 0, int c = 0)
    {
        var ahora = (fuente, a, b, c, Idioma.Version);
        if (ahora == de) return false;
        de = ahora;
        return true;
    }
}

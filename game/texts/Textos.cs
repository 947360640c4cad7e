namespace Kuvra;

/// <summary>
/// Reads the text tables. A row is a key, spaces, and the text:
/// <code>
/// hud.menu.jugar    PLAY
/// hud.sep.coma      ", "         quotes keep spaces at the ends; they are not shown
/// main.poder.desc   5s at\nfull  \n breaks the line
/// maceta            POT | POTS   two texts for one key, where the table says so
/// # a remark
/// </code>
/// {0}, {1} and {2} are filled in by the game. Every language has the same keys, placeholders and line breaks.
/// WASD and [Q] stand for the keys at those places, and become the letters of the player's keyboard.
/// </summary>
static class Textos
{
    public static void Leer(Idioma.Lang lengua, string tipos, ReadOnlySpan<string> tablas, string pueblos = "")
    {
        int l = (int)lengua;
        foreach (var (tipo, texto) in Filas(tipos))
        {
            var (uno, varios) = Par(texto);
            Idioma.Registrar(l, $"tipo.{tipo}", uno);
            Idioma.Registrar(l, $"tipo.{tipo}.plural", varios);
        }
        foreach (string tabla in tablas)
            foreach (var (clave, texto) in Filas(tabla))
                Idioma.Registrar(l, clave, ConSusTeclas(texto));
        foreach (var (numero, texto) in Filas(pueblos))
        {
            var (nombre, apodo) = Par(texto);
            Idioma.Registrar(l, $"campania.pueblo.{numero}.nombre", nombre);
            Idioma.Registrar(l, $"campania.pueblo.{numero}.apodo", apodo);
        }
    }

    static string ConSusTeclas(string texto) => texto
        .Replace("WASD", Input.Label(Key.W) + Input.Label(Key.A) + Input.Label(Key.S) + Input.Label(Key.D))
        .Replace("[Q]", $"[{Input.Label(Key.Q)}]");

    static IEnumerable<(string clave, string texto)> Filas(string tabla)
    {
        foreach (string linea in tabla.Split('\n'))
        {
            string fila = linea.Trim();
            if (fila.Length == 0 || fila[0] == '#') continue;
            int hueco = fila.IndexOf(' ');
            if (hueco < 0) throw new FormatException($"no text in the row \"{fila}\"");
            string texto = fila[hueco..].TrimStart();
            if (texto.Length > 1 && texto[0] == '"' && texto[^1] == '"') texto = texto[1..^1];
            yield return (fila[..hueco], texto.Replace("\\n", "\n"));
        }
    }

    /// <summary>Languages without a plural give one text for both.</summary>
    static (string, string) Par(string texto)
    {
        int raya = texto.IndexOf('|');
        return raya < 0 ? (texto, texto) : (texto[..raya].TrimEnd(), texto[(raya + 1)..].TrimStart());
    }
}

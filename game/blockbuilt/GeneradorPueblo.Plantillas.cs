/*
 * Reads the text of the block templates into Plantilla objects and keeps the three built-in
 * catalogues after their first use. ParsearCatalogo goes line by line: a line with # opens a
 * template through LeerEncabezado, and those below it pass through LeerPieza into its piezas or,
 * after "borde:", into its borde. Words that the small readers do not know become a neutral value
 * without a warning. Lists of profiles become bit masks, which EnPerfil tests against the current
 * Perfil.
 */
using System.Globalization;

namespace Kuvra;

// Templates of street furniture: what one holds, and how it is read from its text.
public static partial class GeneradorPueblo
{
    public enum Mira { Ninguna, Calle, Adentro, N, S, E, O, Camara }

    /// <summary>One template: what it puts on a block, and where.</summary>
    public sealed class Plantilla
    {
        public string id = "", nombre = "";
        public int kioscoEsquina = SIN_DATO;   // 0 NE, 1 NW, 2 SE, 3 SW, or SIN_KIOSCO
        public float kioscoMira = SIN_RUMBO;   // degrees; without them it looks where its plot does
        /// <summary>
        /// borde stands in for piezas on the edge of town; it is not added to them.
        /// </summary>
        public readonly List<Pieza> piezas = [], borde = [];
        public bool soloInterior;              // never on the edge of town
        public int perfiles = TODOS;           // one bit for each profile
    }

    /// <summary>One line of a template.</summary>
    /// <param name="x">Metres from the middle of the block; z runs north.</param>
    /// <param name="solo">The only profiles that have it.</param>
    /// <param name="no">Profiles that do not.</param>
    public readonly record struct Pieza(string tipo, float x, float z, Mira mira, string var, int solo, int no, bool sinFlorecer);

    const int TODOS = -1;                        // as a mask of profiles
    const int SIN_KIOSCO = -1, SIN_DATO = -2;    // in place of a corner: the template wants no kiosk, or says nothing
    /// <summary>
    /// Outside the 0 to 270 that HeadingCardinal gives, so it cannot be taken for a heading.
    /// </summary>
    const float SIN_RUMBO = -1f;
    /// <summary>
    /// The position is the bit number in the masks and has to agree with the values of Perfil, so
    /// the order must not change.
    /// </summary>
    static readonly string[] NOMBRES_PERFIL = ["CLASICO", "RIO", "CENTRO", "RURAL", "COSTA", "INDUSTRIAL", "LOMA", "BOSQUE"];
    /// <summary>
    /// Degrees from north, indexed by the corner codes 0 to 3.
    /// </summary>
    static readonly float[] RUMBO_ESQUINA = [45f, 315f, 135f, 225f];

    static List<Plantilla>? catResidencial, catComercial, catEdificios;
    /// <summary>
    /// Read on the first request; later calls return the same list, so a change to it is seen by
    /// all who use it.
    /// </summary>
    public static List<Plantilla> CatalogoResidencial() => catResidencial ??= ParsearCatalogo(PLANTILLAS_RESIDENCIALES);
    public static List<Plantilla> CatalogoComercial() => catComercial ??= ParsearCatalogo(PLANTILLAS_COMERCIALES);
    public static List<Plantilla> CatalogoEdificios() => catEdificios ??= ParsearCatalogo(PLANTILLAS_EDIFICIOS);

    // ── reading ─────────────────────────────────────────────────────────────
    /// <summary>Says in the log which lines it does not understand, and leaves them out.</summary>
    public static List<Plantilla> ParsearCatalogo(string texto)
    {
        var catalogo = new List<Plantilla>();
        Plantilla? actual = null;
        // Where the next piece goes. Null until the first header, and lines before that are
        // skipped without a warning.
        List<Pieza>? lista = null;
        foreach (string cruda in texto.Split('\n'))
        {
            // Also takes off the carriage return that a Windows line ending leaves.
            string linea = cruda.Trim();
            if (linea.Length == 0 || linea.StartsWith("//", StringComparison.Ordinal)) continue;
            if (linea[0] == '#')
            {
                catalogo.Add(actual = LeerEncabezado(linea[1..]));
                // Back to the main list, or the pieces would follow the "borde:" of the template
                // before.
                lista = actual.piezas;
            }
            else if (actual == null || lista == null) continue;
            else if (linea.StartsWith("borde:", StringComparison.Ordinal)) lista = actual.borde;
            else if (linea.Split((char[])[' ', '\t'], StringSplitOptions.RemoveEmptyEntries) is { Length: >= 4 } palabras)
                lista.Add(LeerPieza(palabras));
            else Log.Warning("[PLANTILLA] linea rara en " + actual.id + ": " + linea);
        }
        return catalogo;
    }

    static Plantilla LeerEncabezado(string linea)
    {
        // "id | name | options": options count from the third field, so a header that has them
        // needs its name field too.
        string[] campos = linea.Split('|', StringSplitOptions.TrimEntries);
        var pl = new Plantilla { id = campos[0], nombre = campos.Length > 1 ? campos[1] : campos[0] };
        foreach (string opcion in campos.Skip(2))
        {
            if (Valor(opcion, "kiosco=") is { } kiosco)
            {
                // "NE:S" is corner 0 looking at 180 degrees; without the second part kioscoMira
                // stays SIN_RUMBO.
                string[] partes = kiosco.Split(':');
                pl.kioscoEsquina = EsquinaDe(partes[0]);
                if (partes.Length > 1) pl.kioscoMira = HeadingCardinal(partes[1]);
            }
            else if (opcion == "interior") pl.soloInterior = true;
            else if (Valor(opcion, "perfiles=") is { } si) pl.perfiles = MascaraPerfiles(si);
            else if (Valor(opcion, "no=") is { } no && MascaraPerfiles(no) is not TODOS and var fuera)
                pl.perfiles = (pl.perfiles == TODOS ? (1 << NOMBRES_PERFIL.Length) - 1 : pl.perfiles) & ~fuera;
        }
        return pl;
    }

    static Pieza LeerPieza(string[] palabras)
    {
        int solo = TODOS, no = 0;
        bool sinFlorecer = false;
        // Type, x, z, mira, variant, then options. The variant's place must be filled before an
        // option can follow, with "-" for none: "arbol 3 -2,5 calle - nf". A later solo= replaces
        // the earlier one, but no= adds up.
        foreach (string opcion in palabras.Skip(5))
        {
            if (Valor(opcion, "solo=") is { } si) solo = MascaraPerfiles(si);
            else if (Valor(opcion, "no=") is { } fuera) no |= MascaraPerfiles(fuera) is not TODOS and var m ? m : 0;
            else if (opcion == "nf") sinFlorecer = true;
        }
        string var = palabras.Length > 4 && palabras[4] != "-" ? palabras[4] : "";
        return new(palabras[0].ToLowerInvariant(), Num(palabras[1]), Num(palabras[2]), MiraDe(palabras[3]), var, solo, no, sinFlorecer);
    }

    /// <summary>
    /// The rest after the prefix, which may be empty; null means that it is another option. Case
    /// counts.
    /// </summary>
    static string? Valor(string opcion, string clave) => opcion.StartsWith(clave, StringComparison.Ordinal) ? opcion[clave.Length..] : null;
    /// <summary>
    /// Takes comma or point whatever the machine's culture; what is not a number becomes 0.
    /// </summary>
    static float Num(string s) => float.TryParse(s.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out float x) ? x : 0f;

    /// <summary>
    /// O is west here. "-" refuses a kiosk, whereas an unknown word counts as saying nothing.
    /// </summary>
    static int EsquinaDe(string s) => s.Trim().ToUpperInvariant() switch
    {
        "NE" => 0, "NO" => 1, "SE" => 2, "SO" => 3,
        "-" or "NINGUNO" or "NO_KIOSCO" => SIN_KIOSCO,
        _ => SIN_DATO,
    };

    static float HeadingCardinal(string s) => s.Trim().ToUpperInvariant() switch { "N" => 0f, "E" => 90f, "S" => 180f, "O" => 270f, _ => SIN_RUMBO };

    static int MascaraPerfiles(string lista)
    {
        int mascara = 0;
        foreach (string nombre in lista.Split(','))
            if (Array.IndexOf(NOMBRES_PERFIL, nombre.Trim().ToUpperInvariant()) is >= 0 and var bit) mascara |= 1 << bit;
        // A list without any known name restricts nothing. "RIO,COSTA" sets bits 1 and 4: 18.
        return mascara == 0 ? TODOS : mascara;
    }

    static Mira MiraDe(string s) => s.ToLowerInvariant() switch
    {
        "calle" => Mira.Calle,
        "adentro" => Mira.Adentro,
        "n" => Mira.N, "s" => Mira.S, "e" => Mira.E, "o" => Mira.O,
        "camara" or "cámara" => Mira.Camara,
        _ => Mira.Ninguna,
    };

    static bool EnPerfil(int mascara) => mascara == TODOS || (mascara >> Perfil & 1) != 0;
}

using static Kuvra.Idioma.Lang;

namespace Kuvra;

public static partial class Idioma
{
    /// <summary>A player's choice is stored as its number, so a new language comes last.</summary>
    public enum Lang { ES, EN, PT, ZH, IT, FR, JA }
}

/// <summary>All that the game has to know of a language, beside the folder with its texts.</summary>
/// <param name="letras">Its code, and for the fonts whose forms of the Chinese signs to draw.</param>
/// <param name="nombre">Its own name: everybody finds his language, whatever is set.</param>
/// <param name="cuenta">How many of a thing, {0}, and its name, {1}, stand in a list.</param>
/// <param name="garage">The neon sign: a word, or signs by name. <see cref="TallerSkinsRig"/> has tubes for few letters: add what yours needs.</param>
/// <param name="bandera">Colour of its flag at a point: texels from the lower left corner.</param>
public sealed record Lengua(string letras, string nombre, string cuenta, string[] garage, Func<float, float, Color> bandera, Action cargar)
{
#pragma warning disable CS8524 // Every Lang needs its row, or this does not build. A number without a name never comes here.
    static Lengua De(Idioma.Lang lengua) => lengua switch
    {
        //        letters  own name      so many    garage         flag                 texts
        ES => new("es",    "ESPAÑOL",    "{0} {1}", ["TALLER"],    HudKuvra.Espania,    Textos_ES.Cargar),
        EN => new("en",    "ENGLISH",    "{0} {1}", ["GARAGE"],    HudKuvra.ReinoUnido, Textos_EN.Cargar),
        PT => new("pt",    "PORTUGUÊS",  "{0} {1}", ["OFICINA"],   HudKuvra.Brasil,     Textos_PT.Cargar),
        ZH => new("zh-CN", "中文",       "{1}×{0}", ["CHE", "KU"], HudKuvra.China,      Textos_ZH.Cargar),   // Linux knows no "zh-Hans"
        IT => new("it",    "ITALIANO",   "{0} {1}", ["OFFICINA"],  HudKuvra.Italia,     Textos_IT.Cargar),
        FR => new("fr",    "FRANÇAIS",   "{0} {1}", ["GARAGE"],    HudKuvra.Francia,    Textos_FR.Cargar),
        JA => new("ja",    "日本語",     "{1}×{0}", ["SHA", "KO"], HudKuvra.Japon,      Textos_JA.Cargar),
    };

    public static readonly Lengua[] TODAS = Array.ConvertAll(Enum.GetValues<Idioma.Lang>(), De);

    /// <summary>"2 trees", "木×2".</summary>
    public static string Cuantos(int n, string nombre) => string.Format(TODAS[Idioma.Actual].cuenta, n, nombre);

    /// <summary>What the device and the command line call it: "fr".</summary>
    public string Codigo => letras[..2];

    /// <summary>Its place in <see cref="TODAS"/>; -1 when the game does not speak it.</summary>
    public static int Numero(string codigo) => Array.FindIndex(TODAS, l => l.Codigo == codigo);
}

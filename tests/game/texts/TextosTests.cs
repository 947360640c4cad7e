/*
 * Checks the text tables of the languages against the Spanish one and against the ways in which
 * the game uses them. The theories run once per Lang through Lenguas. Tabla gives the raw entries,
 * while T, F, Plural and Tipo answer in the language last chosen with Cambiar. That choice, the
 * key labels and Idioma.Version are static, so a test that reads through T calls Cambiar first,
 * and the checks of Version compare with a value read shortly before.
 */
using System.Text.RegularExpressions;
using Xunit;
using static Kuvra.Idioma;

namespace Kuvra.Tests;

public class TextosTests
{
    /// <summary>
    /// Taken from the enum, so a language added there is tested without a change here. Its number
    /// is also the index for Tabla and Cambiar.
    /// </summary>
    public static TheoryData<Lang> Lenguas => [.. Enum.GetValues<Lang>()];

    static IReadOnlyDictionary<string, string> Spanish => Tabla((int)Lang.ES);
    static IEnumerable<string> Shared => Spanish.Keys.Where(k => !k.StartsWith("campania.pueblo."));   // only Spanish names the towns

    [Theory, MemberData(nameof(Lenguas))]
    public void Every_language_says_the_same_things_in_the_same_shape(Lang lengua)
    {
        var tabla = Tabla((int)lengua);
        // The first check finds keys that a language lacks, the second keys that Spanish does not
        // know. Town names are left out of the first only, so a language may do without them.
        Assert.Empty(Shared.Except(tabla.Keys));
        Assert.Empty(tabla.Keys.Except(Spanish.Keys));

        // What the code fills in, breaks or colours has to be there, in whatever order the language wants it.
        string Shape(string text) => string.Join(' ', Regex.Matches(text, @"\{.*?\}|</?color.*?>|\n|\\|\|").Select(m => m.Value).Order(StringComparer.Ordinal));
        // Shape keeps just the placeholders, colour tags, line breaks, backslashes and bars,
        // sorted: "{1} of {0}" and "{0}/{1}" both give "{0} {1}", while a lost {1} or a second
        // line break differs. The lookup throws on a missing key, so the key checks come first.
        var wrong = from k in Shared where Shape(tabla[k]) != Shape(Spanish[k]) select $"{k}: {tabla[k]}";
        Assert.Empty(wrong);
    }

    [Theory, MemberData(nameof(Lenguas))]
    public void Lessons_name_the_keys_of_the_players_keyboard(Lang lengua)
    {
        Cambiar((int)lengua);
        Assert.Contains("WASD", T("tut.mover.pc"));
        int antes = Idioma.Version;
        // Only the labels change, as on a French keyboard. S and D keep theirs, so WASD becomes
        // ZQSD, and the slot on Key.Q shows A.
        Input.SetLabel(Key.W, "Z");
        Input.SetLabel(Key.A, "Q");
        Input.SetLabel(Key.Q, "A");
        // A new label changes texts just as a new language does, so Version has to move for it
        // too.
        Assert.NotEqual(antes, Idioma.Version);
        Assert.Contains("ZQSD", T("tut.mover.pc"));
        Assert.Contains("ZQSD", T("tut2.n1.mover.pc"));
        Assert.Contains("[A]", T("tut2.nx.carta.pc"));
        Assert.Equal("A", new KuvraMain.PoderSlot { tecla = Key.Q }.teclaTxt);
    }

    /// <summary>One golden word in each guided step, and nowhere else.</summary>
    [Theory, MemberData(nameof(Lenguas))]
    public void Guided_steps_have_one_golden_word(Lang lengua)
    {
        string[] steps =
        [
            "n1.aspirar", "n1.crecer", "n1.fin", "n1.mover", "n1.mover.pc", "n1.objetivo", "n1.tiempo",
            "n2.prohibido", "n2.rafaga", "n2.rafaga.pc", "n3.terremoto", "n3.terremoto.pc", "nx.carta", "nx.carta.pc",
        ];
        // A "<" stands for a tag, except in texts that begin with "< ", where it is the arrow of a
        // back button.
        var golden = from t in Tabla((int)lengua) where t.Value.Contains('<') && !t.Value.StartsWith("< ") orderby t.Key select t;
        // Full keys are compared, so a golden word outside these steps fails just as a missing one
        // does.
        Assert.Equal(steps.Select(s => "tut2." + s).Order(), golden.Select(t => t.Key).Order());
        // The pattern leaves room for a single pair of tags with something between them, and for
        // no other angle bracket.
        Assert.All(golden, t => Assert.Matches("^[^<>]*<color=#FFC726>[^<>]+</color>[^<>]*$", t.Value));
    }

    /// <summary>The game cuts texts apart and joins them, and keys have the same names on every keyboard.</summary>
    [Theory, MemberData(nameof(Lenguas))]
    public void Texts_that_the_game_takes_apart_keep_their_form(Lang lengua)
    {
        var tabla = Tabla((int)lengua);
        // Read from the lesson so that the hud.soplido entries below are held to the same word in
        // each language.
        string espacio = Regex.Match(tabla["tut2.n3.terremoto.pc"], @"\[(.+)\]").Groups[1].Value;   // as the lesson calls the key
        (string key, string form)[] forms =
        [
            ("hud.boton.volver", "^< [^<]"),                ("hud.menu.bloqueado", "★"),
            ("hud.menu.detalle", " — "),                    ("hud.skins.comprar", @"\S  \{0\}$"),
            ("hud.final.record", "^★ "),                    ("hud.fin.linea.estrellas", "^★ "),
            ("hud.fin.autor", "^(?:(?!  -  ).)+  -  (?:(?!  -  ).)+$"),
            ("hud.final.cola.record", @"^   \S"),           ("hud.final.cola.maximo", @"^   \S"),
            ("hud.final.sufijo.botintuyo", @"^ · \S"),      ("hud.final.sufijo.botinpampero", @"^ · \S"),
            ("hud.final.arrasaste.singular", @"\S\{1\}$"),  ("hud.final.arrasaste.plural", @"\S\{1\}$"),
            ("hud.final.arrasaste.ninguno", @"\S\{0\}$"),   ("hud.intro.devastacion.regla", @"\S   -   \S"),
            ("hud.intro.sobre", @"\S · \{0\}$"),            ("hud.intro.etapa", @"^\{0\}\) \{1\}$"),
            ("hud.boton.siguiente.pc", @" \(N\)$"),         ("hud.boton.reintentar.pc", @" \(R\)$"),
            ("hud.boton.menu.pc", @" \(M\)$"),              ("hud.boton.elegirpueblo.pc", @" \(M\)$"),
            ("hud.duelo.terminar.pc", @" \(T\)$"),          ("hud.rafaga.pc", @" \[SHIFT\]$"),
            ("hud.premio.sacar.1", @"^\[1\] \S"),           ("hud.premio.sacar.2", @"^\[2\] \S"),
            ("hud.intro.iniciar.pc", @"\S  \(.+\)$"),       ("hud.intro.adevastar.pc", @"\S  \(.+\)$"),
            ("main.gira.arrasado", @"\S  [(（]\+25"),       ("main.gira.volteaste", @"\S  [(（]\+25"),
            ("main.premio.mas", @"^   \+   \{0\}$"),        ("campania.encadena.sep", "^  ->  $"),
            ("tut2.n2.rafaga.pc", @"\[SHIFT\]"),            ("tut2.nx.carta.pc", @"\[Q\]"),
            ("tut2.prog", @"^\{0\} \{1\}/\{2\}$"),          ("tut2.dist", @"^\{0\} m$"),
            ("hud.soplido.pc.terremoto", @$"^{espacio} = \S"), ("hud.soplido.pc.lanzar", @$"^{espacio} = \S"),
            ("hud.soplido.pc.casazo", @$"^{espacio} = \S"),
            .. from n in Enumerable.Range(1, 5) select ($"hud.alerta.{n}", $"[^!！ ] !{{{n}}}$"),
        ];
        // The forms are searched in the raw entries, where each blank counts; ^ and $ pin the end
        // at which a text is joined or cut. For hud.alerta.3 the form becomes "[^!！ ] !{3}$": a
        // sign, one blank and exactly three exclamation marks.
        Assert.All(forms, f => Assert.Matches(f.form, tabla[f.key]));
        Assert.Equal(tabla["main.botin.disputa"], tabla["hud.botin.hero"]);   // the banner hides the announcement that equals it
        Assert.All(tabla, t => Assert.False(t.Key.StartsWith("tut2.") && t.Value.StartsWith('¿'), t.Key));   // reads as a missing shout
    }

    /// <summary>On a system with fonts for Chinese and Japanese, no text shows an empty place.</summary>
    [Theory, MemberData(nameof(Lenguas))]
    public void Every_sign_has_a_glyph(Lang lengua)
    {
        Cambiar((int)lengua);
        // Runes rather than chars, so that a sign made of two chars is looked up as one.
        var signs = Tabla((int)lengua).Values.SelectMany(t => t.EnumerateRunes()).Distinct();
        // The line break is the one sign that may lack a glyph, and it has to occur in the texts
        // for this to hold.
        Assert.Equal("\n", string.Concat(signs.Where(r => !Fonts.Has(r.Value))));
    }

    [Fact]
    public void Gaps_and_slips_never_stop_the_game()
    {
        Cambiar((int)Lang.EN);
        // English has no names for the towns, so the Spanish one is shown.
        Assert.Equal("VILLA MANSITA", T("campania.pueblo.01.nombre"));
        Assert.Equal("¿hud.nada?", T("hud.nada"));
        // Asking again for an unknown key gives the same string object and not a new one.
        Assert.Same(T("hud.nada"), T("hud.nada"));
        Assert.Equal("", T(null));
        // A placeholder without a value stays in the text, where string.Format would throw.
        Assert.Equal("LEVELS {0} - {1}", F("hud.menu.niveles", 1));   // one value too few

        Assert.Equal("WATER TANK", Tipo("TanqueAgua"));
        // Only 1 takes the singular; 0 counts as plural.
        Assert.Equal(["HOUSES", "HOUSE", "HOUSES"], new[] { 0, 1, 2 }.Select(n => Plural("Casa", n)));
        // Without texts the type's own name is put in capitals, with an S for the plural.
        Assert.Equal(["ZAPALLO", "ZAPALLOS"], new[] { 1, 3 }.Select(n => Plural("Zapallo", n)));   // a type without texts
        Assert.Equal("", Tipo(""));
    }

    [Fact]
    public void Choosing_a_language_is_remembered_and_announced()
    {
        int before = Idioma.Version;
        Cambiar((int)Lang.FR);
        // Choosing the current language again still counts as a change, hence before + 2.
        Cambiar((int)Lang.FR);
        Assert.Equal(before + 2, Idioma.Version);
        // One past the last index and -1 are ignored: neither the language nor Version moves.
        Cambiar(Lengua.TODAS.Length);
        Cambiar(-1);
        Assert.Equal((before + 2, (int)Lang.FR, true), (Idioma.Version, Actual, ElegidoPorElUsuario));
        // The number saved for French is pinned as a literal, since changing it would give saved
        // choices another meaning.
        Assert.Equal((5, 1), (Prefs.GetInt("kuvra_idioma"), Prefs.GetInt("kuvra_idioma_ok")));
    }
}

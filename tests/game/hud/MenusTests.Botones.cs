/*
 * Clicks through the buttons of the menus, the prize and the pause card from one table. A row of
 * BOTONES names a screen, a piece, a button's place in that piece and a condition; the theory goes
 * to the screen with IrA, sees that the condition fails, clicks, and sees that it holds.
 * OTRAS_PANTALLAS adds screens to those of PANTALLAS, some built on others: "two is chosen" starts
 * from "three are won". A second test compares the table with the pieces that have buttons.
 */
using System.Text.RegularExpressions;
using Xunit;
using static Kuvra.Tests.PantallaDePrueba;

namespace Kuvra.Tests;

// Every button does its own thing.
public sealed partial class MenusTests
{
    // Of whoever is about to click
    const int PUEBLO = 2, PUNTOS = 1234, MONEDAS = 1000;
    /// <summary>
    /// Graphics setting noted just before the click. The conditions in the table take no arguments,
    /// so OtraGrafica finds it here.
    /// </summary>
    static int graficaAntes;

    /// <summary>
    /// Looked up at each use because Abrir loads the scene anew; a kept reference could belong to
    /// the scene before.
    /// </summary>
    static KuvraMain Juego => KuvraMain.I!;

    /// <summary>Screens that the table in the other file lacks.</summary>
    static readonly Dictionary<string, Action> OTRAS_PANTALLAS = new()
    {
        ["play"]          = Jugar,
        ["pause"]         = () => { Jugar(); Juego.pausado = true; Pasar(0.5f); },
        ["three are won"] = () => { for (int i = 0; i < 3; i++) Campania.GuardarEstrellas(i, 1); Abrir(); Tecla(Key.Return); Pasar(1f); },
        ["two is chosen"] = () => { IrA("three are won"); Pulsar("niveles.grilla", 1); },
        ["intro"]         = () => { Skins.GanarMonedas(MONEDAS); Abrir(intro: true); Pasar(1f); },
        ["workshop"]      = () => { Skins.GanarMonedas(MONEDAS); Abrir(); Pulsar("portada.skins"); Pasar(0.5f); },
        ["first hat on"]  = () => { IrA("workshop"); Pulsar("skins.solapas", 2); Pulsar("skins.grilla", 1); },
        ["full hands"]    = () => { Campania.AgregarCarta("turbo"); Campania.AgregarCarta("iman"); Terminar(Abrir(intro: true), 3, 9f); },
        ["one must go"]   = () => { IrA("full hands"); Juego.ElegirPoder(2); Pasar(0.1f); },
    };

    static void Jugar()
    {
        // Town 2 opens once the town before it is won, and stars are stored by an index from 0: 2
        // - 2 = 0 is town 1.
        Campania.GuardarEstrellas(PUEBLO - 2, 1);
        Abrir(intro: true, PUEBLO).PedirIniciarNivel();
        while (!Juego.JuegoActivo) FrameLoop.Step(DT);
        // Set after the start and well above zero: a match that goes on keeps at least 1234
        // points, while a restarted one is back at 0, so Juega and Empieza cannot be taken for
        // each other.
        Juego.puntos = PUNTOS;
        Pasar(0.5f);
    }

    // ── what may hold ───────────────────────────────────────────────────────
    static bool Juega(bool pausado) => Juego.JuegoActivo && Juego.puntos >= PUNTOS && Juego.pausado == pausado;
    /// <summary>
    /// Towns count from 1 here and from 0 in Campania.actual, so Empieza(4) wants 3. Either the
    /// intro or the match itself will do, as long as there are no points yet.
    /// </summary>
    static bool Empieza(int pueblo) => Juego is { estado: KuvraMain.Estado.Intro or KuvraMain.Estado.Juego, puntos: 0 } && Campania.actual == pueblo - 1;
    static bool OtraGrafica => KuvraMain.Grafica != graficaAntes;
    static bool EnPortada => Juego.estado == KuvraMain.Estado.Menu && SeVe("portada.jugar");
    /// <summary>
    /// Page 2 has to name 10 * 2 - 9 = 11 and, after it, 20 in its caption. The word boundaries
    /// keep page 1, which looks for 1 and 10, from finding its 1 inside 11.
    /// </summary>
    static bool Pagina(int n) =>
        SeVe("niveles.grilla") && TextosEn("niveles.caption").Exists(t => Regex.IsMatch(t, $@"\b{10 * n - 9}\b.*\b{10 * n}\b"));
    /// <summary>
    /// Except leaves the names that are not drawn in the grid; a single one fails the check, while
    /// further texts do no harm.
    /// </summary>
    static bool Estante(Skins.Opcion[] opciones) => !opciones.Select(o => o.nombre).Except(TextosEn("skins.grilla")).Any();
    /// <summary>
    /// SequenceEqual compares the order too, so a new card must take the very place of the one
    /// given up. A prize still waiting for a choice fails at once.
    /// </summary>
    static bool Cartas(string a, string? b = null) => !Juego.PremioPendiente && Campania.Cartas().SequenceEqual(b == null ? [a] : [a, b]);
    static string Premio(int i) => KuvraMain.PODER_IDS[Juego.cartas[i]];

    /// <summary>What holds after a click, and not before. Buttons are counted within their piece, in the order of drawing.</summary>
    static readonly (string pantalla, string pieza, int boton, Func<bool> queda)[] BOTONES =
    [
        //  screen                piece                    button
        ("play",                "pausa",                 0, () => Juega(pausado: true)),
        ("pause",               "pausa.cerrar",          0, () => Juega(pausado: false)),
        ("pause",               "pausa.reanudar",        0, () => Juega(pausado: false)),
        ("pause",               "pausa.reintentar",      0, () => Empieza(PUEBLO)),
        ("pause",               "pausa.menu",            0, () => EnPortada),
        ("pause",               "pausa.graficos",        0, () => OtraGrafica && Juega(pausado: true)),

        ("language",            "idioma.grilla",         0, () => Idioma.Actual == (int)Idioma.Lang.ES && EnPortada),
        ("language",            "idioma.grilla",         1, () => Idioma.Actual == (int)Idioma.Lang.EN && EnPortada),
        ("cover",               "portada.jugar",         0, () => Pagina(1)),
        ("cover",               "portada.devastacion",   0, () => Campania.modoDevastacion && Juego.estado == KuvraMain.Estado.Intro),
        ("cover",               "portada.skins",         0, () => SeVe("skins.grilla")),
        ("cover",               "portada.idioma",        0, () => SeVe("idioma.grilla")),
        ("cover",               "portada.graficos",      0, () => OtraGrafica && EnPortada),

        ("grid",                "niveles.volver",        0, () => EnPortada),
        ("grid",                "niveles.flecha_der",    0, () => Pagina(2)),
        ("grid",                "niveles.puntos_pagina", 1, () => Pagina(2)),
        ("grid",                "niveles.puntos_pagina", 5, () => Pagina(6)),
        ("grid",                "niveles.jugar",         0, () => Empieza(1)),
        ("three are won",       "niveles.grilla",        1, () => TextosEn("niveles.jugar").Exists(t => t.Contains('2'))),
        ("three are won",       "niveles.jugar",         0, () => Empieza(4)),
        ("two is chosen",       "niveles.grilla",        1, () => Empieza(2)),
        ("grid, second page",   "niveles.flecha_izq",    0, () => Pagina(1)),
        ("grid, second page",   "niveles.puntos_pagina", 0, () => Pagina(1)),
        ("intro",               "intro.iniciar",         0, () => Juego.introListo),
        ("intro",               "intro.sobre",           0, () => Skins.Monedas() < MONEDAS && Campania.Cartas().Count == 1),

        ("two stars",           "final.btn_salir",       0, () => EnPortada),
        ("two stars",           "final.btn_reintentar",  0, () => Empieza(1)),
        ("two stars",           "final.btn_siguiente",   0, () => Empieza(2)),
        ("prize",               "premio.cartas",         0, () => Cartas(Premio(0))),
        ("prize",               "premio.cartas",         2, () => Cartas(Premio(2))),
        ("full hands",          "premio.cartas",         1, () => SeVe("premio.carta_nueva") && Juego.premioNueva == 1),
        ("full hands",          "premio.quedarme",       0, () => Cartas("turbo", "iman")),
        ("one must go",         "premio.cartas_tuyas",   0, () => Cartas(Premio(2), "iman")),
        ("one must go",         "premio.cartas_tuyas",   1, () => Cartas("turbo", Premio(2))),
        ("one must go",         "premio.botones",        0, () => SeVe("premio.cartas")),
        ("one must go",         "premio.botones",        1, () => Cartas("turbo", "iman")),

        ("workshop",            "skins.volver",          0, () => EnPortada),
        ("workshop",            "skins.solapas",         1, () => Estante(Skins.OJOS)),
        ("workshop",            "skins.solapas",         2, () => Estante(Skins.SOMBREROS)),
        ("workshop",            "skins.solapas",         3, () => Estante(Skins.ACCESORIOS)),
        ("workshop",            "skins.solapas",         4, () => Estante(Skins.ESTELAS)),
        ("workshop",            "skins.grilla",          3, () => SeVe("skins.comprar") && Skins.Monedas() == MONEDAS),
        ("first hat on",        "skins.comprar",         0, () => Skins.Equipado(Skins.CAT_SOMBRERO) == 1 && Skins.Monedas() < MONEDAS),
    ];

    /// <summary>
    /// Hands xUnit plain values that it can show and tell apart; the test uses them to find the
    /// condition, a delegate, again.
    /// </summary>
    public static TheoryData<string, string, int> Botones => [.. BOTONES.Select(b => (b.pantalla, b.pieza, b.boton))];

    [Theory, MemberData(nameof(Botones))]
    public void Every_button_does_its_own_thing(string pantalla, string pieza, int boton)
    {
        // Takes the first match, so screen, piece and button must be unique together: the
        // condition of a second such row would never run.
        Func<bool> queda = BOTONES.First(b => (b.pantalla, b.pieza, b.boton) == (pantalla, pieza, boton)).queda;
        IrA(pantalla);
        // Has to come before queda() is first called: OtraGrafica compares with it, and a value
        // from an earlier row could make it true without a click.
        graficaAntes = KuvraMain.Grafica;
        // Guards against a condition that holds anyway and would let a dead button pass.
        Assert.False(queda(), "it holds before the click");
        Pulsar(pieza, boton);
        Pasar(0.5f);
        Assert.True(queda(), "it does not hold after the click");
    }

    [Fact]
    public void No_button_is_missing_in_the_table()
    {
        var faltan = new HashSet<string>();
        // Visits the screens named in the table, so a new screen needs a row before its buttons
        // are looked for. What counts is the piece: one row covers it, however many buttons it
        // has.
        foreach (string pantalla in BOTONES.Select(b => b.pantalla).Distinct())
        {
            IrA(pantalla);
            faltan.UnionWith(PiezasConBoton());
        }
        faltan.ExceptWith(BOTONES.Select(b => b.pieza));
        Assert.Empty(faltan);
    }
}

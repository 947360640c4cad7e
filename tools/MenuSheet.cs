/*
 * Takes pictures of the screens around a match: menus, intros, results, prizes and the party at
 * the end. Each entry of Pages pairs a name with a town, stored progress and an action that leads
 * the running game to the wanted moment. Run hands the names to Pictures.Screens, whose callback
 * loads the town, starts play where the screen needs it and then runs the action. The helpers act
 * through queued input or set the match's fields directly.
 */
namespace Kuvra.Tools;

/// <summary>All screens outside play, brought up by the game's own commands.</summary>
static class MenuSheet
{
    const string PROGRESS = "kuvra3_p0=3 kuvra3_p1=3 kuvra3_p2=2 kuvra3_p3=3 kuvra3_p4=1 kuvra3_p5=2 kuvra3_hs0=4120 kuvra3_hs6=980 kuvra_monedas=1250";
    const string BOTH_HANDS = PROGRESS + " kuvra_cartas=turbo,iman";

    /// <param name="Town">1 to 60.</param>
    record Page(string Name, int Town, Action<KuvraMain> Open, bool Match = true, string Stored = PROGRESS, bool Tour = false);

    /// <summary>
    /// Run finds a page by its name, so names must differ, and the first word decides whether play
    /// is started before Open. The times given to Stage.Pass pick the moment: the party pages share
    /// one sequence and stop at 1.7, 3.9, 8.5, 13 and 17.
    /// </summary>
    static readonly Page[] Pages =
    [
        new("language",  1, m => { HudKuvra.idiomaPedidoEstaSesion = false; Stage.Pass(0.6f); }, Match: false),
        new("cover",     1, m => Stage.Pass(1f), Match: false),
        new("grid",      1, m => { Press(Key.Return); Stage.Pass(1f); }, Match: false),
        new("workshop",  1, m => { m.Node.Get<HudKuvra>()!.EntrarSkins(m); Stage.Pass(4f); }, Match: false),
        new("workshop hats", 1, TryAHat, Match: false),
        new("intro list",      1,  m => Stage.Pass(1f)),
        new("intro points",    6,  m => Stage.Pass(1f), Stored: "kuvra_monedas=900 kuvra_cartas=turbo"),
        new("intro pack",      6,  m => { Stage.Pass(1f); Skins.GanarMonedas(KuvraMain.PRECIO_SOBRE); m.ComprarSobre(); Stage.Pass(1f); }),
        new("intro no coins",  26, m => { Stage.Pass(1f); Skins.GastarMonedas(Skins.Monedas()); m.ComprarSobre(); Stage.Pass(1f); }),
        new("intro forbidden", 32, m => Stage.Pass(1f), Stored: BOTH_HANDS),
        new("intro stages",    26, m => Stage.Pass(1f)),
        new("intro obelisk",   10, m => Stage.Pass(1f), Stored: BOTH_HANDS),
        new("intro last",      60, m => Stage.Pass(1f), Stored: BOTH_HANDS),
        new("intro tour",      3,  m => Stage.Pass(1f), Tour: true),
        new("results stars",   1,  m => { End(m, 3); Stage.Pass(6.4f); }),
        new("results next",    1,  m => { End(m, 2); Stage.Pass(9f); }),
        new("results clock",   1,  m => { End(m, 0); Stage.Pass(9f); }),
        new("results defeat",  1,  m => { m.Derrotar(); Stage.Pass(9f); }),
        new("results loot",    6,  m => { (m.botinEstadoRonda, m.monedasBotinRonda) = (EstadoBotin.Nuestro, 30); End(m, 1); Stage.Pass(9f); }),
        new("results tour",    3,  m => { m.pueblosArrasados = 2; m.Derrotar(); Stage.Pass(9f); }, Tour: true),
        new("prize",           1,  m => { End(m, 3); Stage.Pass(9f); }),
        new("prize full",      1,  m => { End(m, 3); Stage.Pass(9f); }, Stored: BOTH_HANDS),
        new("prize swap",      1,  m => { End(m, 3); Stage.Pass(9f); m.ElegirPoder(0); Stage.Pass(0.2f); }, Stored: BOTH_HANDS),
        new("party begins",    60, m => { m.seLlevoElObelisco = true; End(m, 3); Stage.Pass(1.7f); }),
        new("party title",     60, m => { m.seLlevoElObelisco = true; End(m, 3); Stage.Pass(3.9f); }, Stored: "kuvra_skins_own=2:4 kuvra_skin_sombrero=4"),
        new("party lines",     60, m => { m.seLlevoElObelisco = true; End(m, 3); Stage.Pass(8.5f); }),
        new("party words",     60, m => { m.seLlevoElObelisco = true; End(m, 3); Stage.Pass(13f); }),
        new("party end",       60, m => { m.seLlevoElObelisco = true; End(m, 3); Stage.Pass(17f); }),
        new("campaign end",    60, m => { End(m, 2); Stage.Pass(9f); }),
    ];

    /// <summary>
    /// The key is filled in after the event is queued, but before the step that handles it.
    /// </summary>
    static void Press(Key key)
    {
        Gui.Queue(GuiEventKind.KeyDown, default).Key = key;
        FrameLoop.Step(Stage.DT);
    }

    static void TryAHat(KuvraMain match)
    {
        match.Node.Get<HudKuvra>()!.EntrarSkins(match);
        Stage.Pass(3f);
        // The second click needs the tab that the first one opens, so their order matters.
        Click("skins.solapas", 0.48f, 0.5f);
        Click("skins.grilla", 0.6f, 0.15f);
        Stage.Pass(1.3f);
    }

    /// <summary>At a share of a piece's width and height.</summary>
    static void Click(string piece, float x, float y)
    {
        // While this list is set, drawn pieces note their boxes in it. One step fills it, null
        // ends the noting, and the piece's place is then known without fixed pixels.
        List<Piezas.Vista> drawn = Piezas.Anotadas = [];
        FrameLoop.Step(Stage.DT);
        Piezas.Anotadas = null;
        Rect box = drawn.Find(p => p.id == piece).caja;
        var pixel = new Vector2(box.X + x * box.Width, box.Y + y * box.Height);
        Gui.Queue(GuiEventKind.MouseDown, pixel);
        // A step between press and release, so the game meets them in separate frames.
        FrameLoop.Step(Stage.DT);
        Gui.Queue(GuiEventKind.MouseUp, pixel);
        FrameLoop.Step(Stage.DT);
    }

    /// <summary>Ends the match by the clock after a moment of play, with so many stars.</summary>
    static void End(KuvraMain match, int stars)
    {
        Stage.Pass(1f);
        match.puntos = stars > 0 ? 1860 : 540;
        match.objetivoCumplido = stars > 0;
        // Stars are not handed over but follow from what is set here: 3 means the goal met with
        // 0.5, 2 with 0.3 and 1 with 0. For 0 stars the fraction is 0 as well, but the goal is not
        // met.
        match.fraccionTiempoAlObjetivo = stars switch { 3 => 0.5f, 2 => 0.3f, _ => 0f };
        match.Finalizar();
    }

    public static int Run(Options options) => Pictures.Screens(options, "menus.png", Pages.Select(p => p.Name), (name, window) =>
    {
        Page page = Pages.First(p => p.Name == name);
        // Static, so it outlives a page: the language page sets it to false, and without this line
        // the next ones would inherit that.
        HudKuvra.idiomaPedidoEstaSesion = true;
        Stage.Load(page.Town, options.Text("lang", "en"), startAtOnce: page.Match, page.Stored, page.Tour);
        AjusteHud.VistaMovil = options.Has("phone");
        if (name.Split(' ')[0] is "results" or "prize" or "party" or "campaign") Stage.StartPlaying(() => FrameLoop.Step(Stage.DT));
        // The match is looked up only now, after Stage.Load has brought up the town.
        page.Open(KuvraMain.I!);
    });
}

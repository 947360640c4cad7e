/*
 * Plays a range of towns with the scripted player and prints a table row for each match, returning
 * 1 if any match left a remark. Run repeats towns and tries, PlayOne shields the run from a
 * failing match, and Match plays it and builds the row. One list of remarks is handed down through
 * them: Count adds what the town lacks before play, LookForBrokenNumbers adds to it during play,
 * and Missing supplies what the goal still wanted.
 */
namespace Kuvra.Tools;

/// <summary>
/// The scripted player plays town after town in one run, a line each: how it went, what the town lacks, what complained,
/// and what is left in memory afterwards.
/// </summary>
static class Towns
{
    const float RESULTS = 9f;         // seconds of results, the prize among them
    const float CHECK_EVERY = 0.5f;   // seconds between two looks for broken numbers

    /// <summary>
    /// The seed of the next match, raised by one as each is seeded. With luck 1 the third match
    /// gets 3, so starting at that town with luck 3 gives it the same seed.
    /// </summary>
    static int luck;                  // every match has another

    public static int Run(Options options)
    {
        luck = options.Int("luck", 1);
        int from = options.Town("from"), to = options.Town("to", Campania.CANT_PUEBLOS);
        int times = options.Int("times", 1), tries = options.Int("tries", 1), bad = 0;
        Console.WriteLine("town goal       end       stars seconds  level after seconds 2    3    4    5  points  weakest  hits  nodes  MiB  remarks");
        for (int town = from; town <= to; town++)
            for (int i = 0; i < times; i++)
                for (int lost = 0; lost < tries; lost++)
                {
                    // Each try counts by itself: a defeat followed by a win still makes the run
                    // return 1, because the defeat left a remark.
                    if (!PlayOne(town, lost, options)) bad++;
                    // A town is tried again only until its goal is met; until then lost rises by
                    // one each time and is passed on to the game.
                    if (KuvraMain.I is { objetivoCumplido: true }) break;
                }
        return bad == 0 ? 0 : 1;
    }

    /// <param name="lost">Defeats in a row so far: they make the town easier.</param>
    static bool PlayOne(int town, int lost, Options options)
    {
        var remarks = new List<string>();
        void Hear(string line)
        {
            if (line.StartsWith("Warning:") || line.StartsWith("Error:")) remarks.Add(line);
        }

        // Kept so that the game's own output can be silenced during the match and the row still
        // printed. Warnings are heard through Log.Written either way.
        TextWriter console = Console.Out;
        Log.Written += Hear;
        if (!options.Has("log")) Console.SetOut(TextWriter.Null);
        string line;
        // An exception becomes this town's row and the run goes on. Remarks made before it
        // survive, since the list belongs to this method and not to Match.
        try { line = Match(town, lost, options, remarks); }
        catch (Exception e) { line = $"{town,4} {e}"; remarks.Add("exception"); }
        finally
        {
            Console.SetOut(console);
            // The event outlives the match; left attached, old handlers would go on filling lists
            // of matches long over.
            Log.Written -= Hear;
        }
        // Broken numbers are reported again at every look, so equal remarks are merged here.
        Console.WriteLine(line + string.Join("; ", remarks.Distinct()));
        return remarks.Count == 0;
    }

    static string Match(int town, int lost, Options options, List<string> remarks)
    {
        // One frame without a window. Input ends last, so that the keys the player has set are
        // still there for the scene and the interface.
        static void Frame()
        {
            Scene.Frame(Stage.DT);
            Gui.RunFrame();
            Input.EndFrame();
        }

        // Town 12 after two defeats is stored as index 11 and count 2.
        Stage.Load(town, "en", startAtOnce: true, $"kuvra_derrotas_idx={town - 1} kuvra_derrotas_seg={lost}");
        Stage.StartPlaying(Frame);
        KuvraMain match = KuvraMain.I!;
        ConfigPueblo config = Campania.Actual;
        // Done before the player first steers, while the storm has yet to feed on what is counted.
        Count(match, config, remarks);

        // Comes after loading, so the number steers the draws made during play and not the
        // building of this town.
        Rng.Seed(luck++);
        var player = new Player(average: options.Has("average"));
        float start = Clock.Now, next = 0f;
        while (match.JuegoActivo && Clock.Now - start < options.Float("until", 600f))
        {
            player.Steer();
            Frame();
            if (Clock.Now < next) continue;
            next = Clock.Now + CHECK_EVERY;
            LookForBrokenNumbers(remarks);
        }
        float seconds = Clock.Now - start;
        if (match.JuegoActivo) remarks.Add("does not end");
        player.Steer();                                            // lets go of the keys
        for (int i = 0; i < RESULTS / Stage.DT; i++) Frame();

        // Clears garbage first, so the MiB column shows what is still held after the match.
        GC.Collect();
        int nodes = 0;
        foreach (Node root in Scene.Roots) nodes += Nodes(root);
        // A defeat is "forbidden" when more forbidden things were swallowed than the town allows.
        // Without a defeat, the goal alone decides between "won" and "missed".
        string end = match.derrota ? match.prohibidosTragados > config.prohibidoMax ? "forbidden" : "defeat" : match.objetivoCumplido ? "won" : "missed";
        if (end is "missed" or "defeat") remarks.Add(Missing(match, config));
        // Cuts off the first four letters, so the goal's type name has to begin with "Meta" for
        // the column to read well.
        string goal = config.meta.GetType().Name["Meta".Length..];
        // Takes indexes 2 to 5, one for each level column; a level with no time above zero shows
        // as a dash.
        string levels = string.Join(' ', match.segNivelAlcanzado[2..6].Select(at => $"{(at > 0f ? at.ToString("0") : "-"),4}"));
        return $"{town,4} {goal,-10} {end,-9} {match.estrellasGanadas,5} {seconds,7:0}                     {levels} "
            + $"{match.puntos,7} {match.fuerzaMinima,8:0} {match.sondasTotales,5} {nodes,6} {GC.GetTotalMemory(false) >> 20,4}  ";
    }

    /// <summary>What the goal still asked for at the end.</summary>
    static string Missing(KuvraMain match, ConfigPueblo config) => config switch
    {
        { objetivo: TipoObjetivo.Lista } =>
            string.Join(", ", config.listaTipos!.Select((type, i) => $"{match.TragadosDe(type)}/{config.listaCants![i]} {type}")),
        { objetivo: TipoObjetivo.Etapas, etapas: { } stages } when stages[Math.Min(match.etapaActual, stages.Length - 1)] is var stage =>
            $"stage {match.etapaActual + 1}: {match.EtapaProgreso()}/{stage.cant} {stage.clave}",
        _ => $"{match.FraccionObjetivo():P0}",
    };

    /// <summary>Whatever growth and goal ask for must stand in the town, where the storm can reach it.</summary>
    static void Count(KuvraMain match, ConfigPueblo config, List<string> remarks)
    {
        // Uses the suction radius the storm has at the start, before it grows. Both X and Z must
        // lie within reach, which makes the area a square.
        float reach = GeneradorPueblo.MITAD - 2f + match.tornado.RadioSuccion;
        var there = new Dictionary<string, int>();
        foreach (Succionable thing in Succionable.Todos)
        {
            Vector3 at = thing.Node.Position;
            if (MathF.Abs(at.X) < reach && MathF.Abs(at.Z) < reach) there[thing.tipo] = there.GetValueOrDefault(thing.tipo) + 1;
        }
        // Growth, the goal's list and its stages may name the same type; Distinct below has it
        // checked once.
        string[] wanted = [.. Campania.TiposCuotaDe(config.perfil), .. config.listaTipos ?? [], .. (config.etapas ?? []).Select(e => e.tipoObj ?? "")];
        foreach (string type in wanted.Distinct())
        {
            // The two needs add up: a quota of 12 and a goal of 5 ask for 17, and with 15 in reach
            // the remark says "15 of 17".
            int needed = Campania.CuotaTotalDe(type, config.radioManzanas) + Campania.DemandaObjetivoDe(config, type);
            if (there.GetValueOrDefault(type) < needed && type != "Cazatormentas") remarks.Add($"{there.GetValueOrDefault(type)} of {needed} {type}");
        }
        // This goal names no single type, so cars and buses are added together and held against
        // its one number.
        int vehicles = there.GetValueOrDefault("Auto") + there.GetValueOrDefault("Colectivo");
        if (config.objetivo == TipoObjetivo.Vehiculos && vehicles < config.objetivoValor) remarks.Add($"{vehicles} of {config.objetivoValor} vehicles");
    }

    static void LookForBrokenNumbers(List<string> remarks)
    {
        // One test does for three numbers: a NaN or an infinity in any of them leaves the sum not
        // finite, and opposite infinities add up to NaN.
        static bool Broken(Vector3 p) => !float.IsFinite(p.X + p.Y + p.Z);
        // Looks at the roots, scale included, and then at the position of each thing that can be
        // swallowed; other child nodes are not visited.
        foreach (Node root in Scene.Roots)
            if (Broken(root.Position) || Broken(root.LocalScale)) remarks.Add($"broken numbers: {root.Name}");
        foreach (Succionable thing in Succionable.Todos)
            if (Broken(thing.Node.Position)) remarks.Add($"broken numbers: {thing.Node.Name}");
    }

    /// <summary>
    /// Counts the node itself and all below it: a root with two childless children gives 3.
    /// </summary>
    static int Nodes(Node node)
    {
        int sum = 1;
        for (int i = 0; i < node.ChildCount; i++) sum += Nodes(node[i]);
        return sum;
    }
}

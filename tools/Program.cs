/*
 * Runs one of the tools by the name in the first argument and hands its number back as the exit
 * code of the process. The table of commands ties each name to a method and to a help text, which
 * is both printed for the user and passed to Options together with the arguments. Main looks up
 * the row, answers a plain call for help, sets the global switch for the look of the models, and
 * only then starts the command. A WrongOption thrown while options are read or the command runs
 * comes back to Main, which prints it with the help of that command.
 */
namespace Kuvra.Tools;

/// <summary>One thing that this program can do: a row that explains itself.</summary>
public sealed record Command(string Name, Func<Options, int> Run, string Help);

public static class Program
{
    /// <summary>
    /// A new row is all that a new command needs here: the lookup, the list and the help read this
    /// table, and the list is printed in its order. The closing quotes of each text set how much
    /// indentation is cut, so the lines start at the left edge and Explain can indent them itself.
    /// </summary>
    static readonly Command[] Commands =
    [
        new("shot", Shot.Run, """
            one picture of the game
            --town 1 --seconds 4 --level 2 --size 1280x720 --lang en --screen play|menu|intro|results
            --eye game|above|edge|X,Y,Z --look X,Y,Z --autoplay (the scripted player steers) --stars 3 (won) --lost
            --points 1860 --results 8 (seconds of them) --bare (no interface, all sharp) --obelisk --tour
            --stop 4 (of the tour) --prefs "kuvra3_p0=3" --keys right,up --blocks
            --do "return 0.5 640x360 @10x10" (key, wait, click, point) --plan software|card --out shot.png
            """),
        new("film", Film.Run, """
            something that moves, in a series of pictures
            --of Vecino|Perrito|Paloma… --number 0 --count 12 --every 0.1 --distance 5 --up 0.5 --still (the eye stays)
            --storm METRES (that far beside it) --throw (a person), or a place: --eye X,Y,Z --look X,Y,Z; --size 420x320
            --columns 6 --town 1 --stop 4 --seconds 1 --out film.png
            """),
        new("sheet", Sheet.Run, """
            every model from two sides in one picture
            --only PREFIX,PREFIX --columns 8 --cell 220 --out sheet.png
            """),
        new("outlines", Outlines.Run, """
            how much of its outline and colours every model keeps from afar; the worst as a picture
            --only PREFIX,PREFIX --worst 40 --slow 3 (so many savings of slow machines) --out outlines.png
            """),
        new("flicker", Flicker.Run, """
            faces of models that lie in one plane and overlap
            --only PREFIX,PREFIX --lines 6, or --town 5 or --stop 4 for the ground of a town
            """),
        new("kit", KitSheet.Run, """
            every widget of the interface in one picture
            --size 1920x1080 --bricks (the block look) --out kit.png
            """),
        new("art", ArtSheet.Run, """
            every drawn picture, large and at 32 pixels
            --only PART,PART --cell 150 --columns 10 --ground 0|1|2 --screen 3840x2160 --out art.png; --live 1920x1080
            --frames 20 shows the cover instead
            """),
        new("hud", HudSheet.Run, """
            the play screen in its rare moments
            --only list,messages,cards,duel,paused… --size 1920x1080 --phone --lang en --scale 0.5 --columns 2
            --out hud.png
            """),
        new("menus", MenuSheet.Run, """
            every screen outside play
            --only cover,grid,intro,results,prize,party… --size 1920x1080 --phone --lang en --scale 0.5 --columns 2
            --out menus.png
            """),
        new("storm", StormSheet.Run, """
            the hero from its own camera
            --what levels|moods|powers|skins|effects|all|workshop --only TEXT --size 640x360 --zoom 2 --columns 5
            --town 1 --lang en --plan software|card --out storm.png
            """),
        new("town", Town.Run, """
            the stages of a town's build with random state, objects and time
            --town 1 or --stop 4 (of the tour)
            """),
        new("prints", Fingerprints.Run, """
            a fingerprint of every model, every town and some matches, to compare before and after a rework
            --only models,towns,matches; --measures tests/measures.txt renews what the tests know of models, towns and balance
            """),
        new("actors", ActorSheet.Run, """
            everybody who drives, flies or threatens, in the real match
            --only plane,rival… --at 0.5,2 (seconds) --size 960x540 --hud --lang en --plan software|card --out actors.png
            """),
        new("play", Play.Run, """
            the scripted player plays a town without a window
            --town 1 or --tour (devastation) from --stop 4, --until 160, --talk for all that it is told
            """),
        new("towns", Towns.Run, """
            the scripted player plays town after town, a line each, with what it lacks and who complained
            --from 1 --to 60 --times 1 --tries 1 (until it is won) --until 600 --luck 1 (another number, other luck) --log
            --average (a third of a second late, steers roughly, and thinks of what is forbidden only when warned)
            """),
        new("sound", Sound.Run, """
            what a match of the scripted player sounds like, as a file and in numbers
            --town 1 or --tour --until 400 --stars 3 (won by then) --obelisk --out match.wav; or every clip by itself:
            --clips FOLDER
            """),
        new("reel", Reel.Run, """
            a stretch of a match as a strip of pictures, played by the scripted player
            --town 5 --from 10 --every 0.25 --pictures 12 --columns 4 --level 3 --tour --stop 4 --size 640x360 --lang en
            --plan software|card --out reel.png; or how towns 1 to 60 begin: --openings
            """),
        new("bench", Benchmark.Run, """
            what a frame costs in two made-up towns or a real one
            --town 12 --stop 4 --heavy 30 --plan software|card --size 1280x720 --runs 5 --frames 120 --only small|largest
            --window --slow 2 (so many savings of slow machines) --out PREFIX; or memory and freezes on the way through
            --towns 120 or --stops 120, a line --every 10; or what the scripted player feels: --played 1,12,60 --seconds 60
            --slowest 15 (frames of each town)
            """),
    ];

    /// <summary>
    /// Returns 2 when the call itself was wrong and otherwise what the command returned, so a
    /// script can tell a mistyped option from, say, the 1 with which "sheet" reports that no model
    /// matched.
    /// </summary>
    public static int Main(string[] args)
    {
        // The length is tested inside the condition, so a call without arguments finds nothing
        // instead of reading past the end. Names must match exactly: "Shot" does not find "shot".
        var command = Commands.FirstOrDefault(c => args.Length > 0 && c.Name == args[0]);
        if (command == null)
        {
            Console.WriteLine("dotnet Kuvra.Tools.dll COMMAND [--option value …]\nWith --blocks every command shows the town that is built of boxes.\n");
            foreach (var c in Commands) Explain(c);
            // A bare call is a request for the list and succeeds; an unknown name such as "shoot"
            // gets the same list but counts as an error.
            return args.Length == 0 ? 0 : 2;
        }
        // Works at any place behind the name and comes before the options are read, so "shot
        // --seconds 4 --help" explains and runs nothing. As the very first argument, --help is no
        // command and ends in the list above.
        if (args.Contains("--help")) { Explain(command); return 0; }
        try
        {
            // The name of the command is cut off; a row was found, so there is at least one
            // argument. Since --blocks belongs to every command, it is added to the help text here
            // and not left to each row.
            var options = new Options(args.AsSpan(1), command.Help + " --blocks");
            // Set before the command starts, because models are made while it runs. The switch is
            // static and holds for the whole process.
            KuvraLowPoly.Activo = !options.Has("blocks");
            return command.Run(options);
        }
        catch (WrongOption e)
        {
            // Only WrongOption is treated as the user's mistake; other exceptions pass through and
            // keep their stack trace.
            Console.WriteLine(e.Message);
            Explain(command);
            return 2;
        }
    }

    /// <summary>
    /// Two spaces and a name padded to ten make twelve columns, and every line break in the help is
    /// followed by twelve spaces, so further lines begin under the first. "shot" gets six spaces
    /// behind it; a name of more than ten letters would push its first line out of place.
    /// </summary>
    static void Explain(Command command) => Console.WriteLine($"  {command.Name,-10}{command.Help.ReplaceLineEndings("\n" + new string(' ', 12))}");
}

/*
 * Photographs the storm in a list of set poses and joins the pictures into one labelled sheet.
 * Moments turns the "what" option into that list, and Run loads one town, or the workshop, and
 * goes through it in order. For each moment Pose runs the game until the storm has settled and
 * draws only the last frame, which Run captures and copies into its cell. The whole list shares
 * one running match, so whatever Pose doesn't set back carries over into the next picture.
 */
using SkiaSharp;

namespace Kuvra.Tools;

/// <summary>The hero as its own camera sees it: all levels standing and running four ways, every mood, and a gust.</summary>
static class StormSheet
{
    /// <summary>
    /// At 60 frames a second this is about 210 frames to settle and 72 to run, for each picture.
    /// </summary>
    const float SETTLE = 3.5f, RUN = 1.2f;   // seconds for the body to grow and the camera to come, and for a run

    /// <summary>Every is called in each frame, Burst once, a moment before the picture.</summary>
    record Moment(string Name, int Level, Key[] Keys, Action<KuvraMain, Tornado>? Every = null, Action<KuvraMain, Tornado>? Burst = null, float After = 0.25f);

    static readonly string[] Effects =
    [
        "Flash_round_ellow", "Flash_star_ellow_purple", "Sparkle_ellow", "Confetti_blast_multicolor",
        "Confetti_directional_multicolor", "Area_magic_multicolor", "Water_blast_blue",
    ];

    /// <summary>
    /// Five ways for each of five levels make 25 pictures, so with the default five columns each
    /// level fills one row.
    /// </summary>
    static readonly (string name, Key[] keys)[] Ways = [("stands", []), ("right", [Key.D]), ("left", [Key.A]), ("away", [Key.W]), ("towards", [Key.S])];

    /// <summary>
    /// The sections follow one another under "all". A word that matches none of them yields
    /// nothing, which Run reports as a wrong option.
    /// </summary>
    static IEnumerable<Moment> Moments(string what)
    {
        if (what is "levels" or "all")
            for (int level = 1; level <= 5; level++)
                foreach (var (name, keys) in Ways) yield return new($"{level} {name}", level, keys);
        if (what is "moods" or "all")
        {
            yield return new("Normal", 2, []);
            // The moods are set through Every, not once, because the game runs on for hundreds of
            // frames before the picture and Pose puts several of these fields back in each of
            // them.
            yield return new("Contento", 2, [], (_, t) => t.eructoCaraT = 1f);
            yield return new("Preocupado", 2, [], (m, _) => m.fuerza = 25f);
            yield return new("Enojado", 2, [], (_, t) => t.dolorT = 1f);
            yield return new("Endemoniado", 2, [], (m, _) => (m.ancestralActivo, m.ancestralRestante) = (true, 9f));
            // Differs from the one before by the storm's own flag as well as the match's; Pose
            // clears both in each frame.
            yield return new("ancestral", 2, [], (m, t) => (m.ancestralActivo, m.ancestralRestante, t.ancestral) = (true, 9f, true));
            yield return new("gust", 2, [Key.D, Key.LeftShift]);
            yield return new("wet", 2, [Key.D], (m, _) => m.mojadoT = 1f);
            yield return new("cramp", 2, [Key.D], (m, _) => m.calambreT = 1f);
            yield return new("at the edge", 2, [Key.D], (_, t) => t.bizcoT = 0.3f);
        }
        if (what is "powers" or "all")
            foreach (string id in KuvraMain.PODER_IDS)
                yield return new(id, 2, [], null, (_, t) => t.AplicarVisualPoder(id), 1f);   // they add up
        if (what is "skins" or "workshop" or "all")
        {
            // Sets one category and leaves the others at option 0, so each picture shows a single
            // change and the skin before it is taken off: category 2 with option 3 applies 0, 0,
            // 3, 0, 0. The rig is presented again only if there is one.
            Moment Wears(int category, int option, string name) => new(name, 2, [], null, (_, t) =>
            {
                int[] skin = new int[Skins.CATS];
                skin[category] = option;
                t.AplicarSkin(skin[0], skin[1], skin[2], skin[3], skin[4]);
                TallerSkins.rig?.Presentar();
            }, 1f);
            // Starts at option 1, since 0 is what the other categories wear in each picture. The
            // label is the option's key without its first six characters.
            for (int category = 0; category < Skins.CATS; category++)
                for (int option = 1; option < Skins.Opciones(category).Length; option++)
                    yield return Wears(category, option, Skins.Opciones(category)[option].clave[6..]);
        }
        // Four looks at one change from level 4 to 5. Each burst leaves the storm at 5, and Pose
        // takes it back to 4 before the next.
        if (what is "effects" or "all")
            foreach (float after in (float[])[0.05f, 0.15f, 0.3f, 0.5f])
                yield return new($"grows {after} s", 4, [], null, (_, t) => t.SubirNivel(5), after);
        // The offset is turned with the camera, so the effect appears to one side, above the storm
        // and 4 units nearer the viewer, whichever way the camera faces the town.
        if (what is "effects" or "all")
            foreach (string name in Effects)
                foreach (float after in (float[])[0.1f, 0.7f])
                    yield return new($"{name} {after} s", 2, [], null,
                        (_, t) => VfxKuvra.Soltar(name, t.Node.Position + CamaraKuvra.GiroMundo.Apply(new(9f, 4f, -4f)), 1.5f, 4f), after);
    }

    public static int Run(Options options)
    {
        var (width, height) = options.Size("size", 640, 360);
        string only = options.Text("only", "");
        Moment[] moments = [.. Moments(options.Text("what", "levels")).Where(m => m.Name.Contains(only, StringComparison.OrdinalIgnoreCase))];
        if (moments.Length == 0) throw new WrongOption("No picture has such a name.");
        // Never more columns than pictures, and rows rounded up: 7 pictures in 5 columns take (7 +
        // 4) / 5 = 2 rows.
        int columns = Math.Min(options.Int("columns", 5), moments.Length), rows = (moments.Length + columns - 1) / columns;

        using var window = new Window("Kuvra", width, height, offscreen: true);
        using var renderer = new Renderer(window, options.Plan);
        using var sheet = new SKBitmap(columns * width, rows * height);
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(SKTypeface.Default, 20f);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };

        bool workshop = options.Text("what", "levels") == "workshop";
        Stage.Load(options.Town(), options.Text("lang", "en"), startAtOnce: !workshop);
        KuvraMain.I!.Node.Get<HudKuvra>()!.Enabled = false;
        if (workshop) EnterWorkshop();
        else
        {
            Stage.StartPlaying(() => FrameLoop.Step(Stage.DT, window));
            // Has to wait until the town is loaded and the match runs, as it destroys objects
            // standing in the scene.
            ClearTheView();
        }
        for (int i = 0; i < moments.Length; i++)
        {
            Pose(moments[i], window, renderer);
            using SKBitmap picture = renderer.Capture();
            // Whole-number division picks the row: with 5 columns of 640 by 360, picture 7 goes to
            // x 1280, y 360.
            float x = i % columns * width, y = i / columns * height;
            // The crop is worked out after Pose, from where the face is in this picture, and then
            // stretched to fill the cell.
            canvas.DrawBitmap(picture, Frame(options.Float("zoom", 1f), width, height), new SKRect(x, y, x + width, y + height),
                new SKSamplingOptions(SKFilterMode.Linear));
            canvas.DrawText(moments[i].Name, x + 8f, y + 24f, SKTextAlign.Left, font, ink);
        }
        return sheet.Save(options.Text("out", "storm.png"), $"{moments.Length} pictures");
    }

    /// <summary>As the skins screen does it, without the screen.</summary>
    static void EnterWorkshop()
    {
        KuvraMain match = KuvraMain.I!;
        match.estado = KuvraMain.Estado.Menu;
        // Pose reads this flag too: while it is set, the storm keeps the place given below and its
        // level is left alone.
        HudKuvra.EnSkins = true;
        TallerSkins.Mostrar(true, match);
        match.tornado!.Node.Position = new(0f, 1.3f, -10f);
        match.tornado.Node.Active = true;
    }

    /// <summary>The part of the picture round the storm's face.</summary>
    static SKRect Frame(float zoom, int width, int height)
    {
        if (zoom <= 1f) return new(0f, 0f, width, height);
        Vector3 face = Camera.Main!.ToScreen(KuvraMain.I!.tornado!.ojos!.Position);
        float w = width / zoom, h = height / zoom;
        // Screen height counts from the bottom and the picture's from the top, hence height -
        // face.Y. The clamp keeps the crop inside the picture: at zoom 2 in 640 by 360 it is 320
        // by 180, and a face at x 100 gives -60, which becomes 0.
        float x = Calc.Clamp(face.X - w / 2f, 0f, width - w), y = Calc.Clamp(height - face.Y - h / 2f, 0f, height - h);
        return new(x, y, x + w, y + h);
    }

    /// <summary>Takes away what stands round the storm or between it and the camera.</summary>
    static void ClearTheView()
    {
        Vector3 ahead = CamaraKuvra.GiroMundo.Apply(Vector3.UnitZ);
        // Distances are measured from the origin, where Pose puts the storm. The loop walks a
        // copy, so destroying things cannot disturb it.
        foreach (Succionable thing in Succionable.Todos.ToArray())
            if (thing.Node.Position.Length() < 18f || Vector3.Dot(thing.Node.Position, ahead) < 4f) thing.Node.Destroy();
    }

    static void Pose(Moment moment, Window window, Renderer renderer)
    {
        KuvraMain match = KuvraMain.I!;
        Tornado storm = match.tornado!;
        // Lets go of the keys that the moment before still held.
        Input.Reset();
        if (!HudKuvra.EnSkins) storm.Node.Position = default;
        storm.velocidad = default;
        storm.rafagaCD = storm.rafagaT = 0f;
        if (!HudKuvra.EnSkins && (storm.nivel != moment.Level || storm.escalaObjetivo <= 1f)) storm.SubirNivel(moment.Level);
        int settle = (int)(SETTLE / Stage.DT), run = (int)(RUN / Stage.DT);
        for (int i = 0; i < settle + run; i++)
        {
            // A calm match, so that only what the moment asks for shows.
            match.fuerza = 100f;
            match.tiempoRestante = 100f;
            match.puntos = 0;
            match.tragadosPorTipo.Clear();
            match.multiplicador = 1;
            // These resets come before Every, so that a moment can override them; after it, they
            // would wipe out what it asks for.
            match.mojadoT = match.calambreT = 0f;
            match.ancestralActivo = storm.ancestral = false;
            moment.Every?.Invoke(match, storm);
            // Counts back from the last frame: with the usual 0.25 seconds the burst comes about
            // 15 frames before the picture, with 1 second about 60. An After longer than settling
            // and running together would never fire.
            if (i == settle + run - 1 - (int)(moment.After / Stage.DT)) moment.Burst?.Invoke(match, storm);
            // Keys are pressed anew in each frame of the run only, so the storm grows and the
            // camera arrives while it stands.
            if (i >= settle)
                foreach (Key key in moment.Keys) Input.Press(key);
            bool last = i == settle + run - 1;
            FrameLoop.Step(Stage.DT, window, last ? renderer : null);
        }
    }
}

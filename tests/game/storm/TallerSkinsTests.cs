/*
 * Opens and closes the skins workshop inside a loaded town and checks both what it changes and
 * what it gives back. Light, visible town nodes and the storm's turn are recorded before a visit
 * and compared after it. Further tests follow the storm's size in and out of the workshop, read
 * colours from a rendered picture and measure the turntable's speed frame by frame. All of them
 * work on the match that Stage.Load leaves in KuvraMain.I, so loading comes first.
 */
using Kuvra.Tools;
using SkiaSharp;
using Xunit;

namespace Kuvra.Tests;

/// <summary>The skins workshop in the middle of a town.</summary>
public class TallerSkinsTests
{
    /// <summary>
    /// Collects the nodes below the town that are active together with all their parents, so a
    /// hidden parent takes its children out of the set.
    /// </summary>
    static HashSet<Node> Shown()
    {
        var all = new List<Node>();
        KuvraMain.I!.Node.Child("Pueblo")!.CollectBelow(all);
        return [.. all.Where(n => n.ActiveInTree)];
    }

    [Fact]
    public void The_workshop_puts_back_what_it_borrowed()
    {
        Stage.Load(3, "en", startAtOnce: false);
        Stage.Pass(0.5f);
        KuvraMain match = KuvraMain.I!;
        Tornado storm = match.tornado!;
        Light sun = Scene.FindRoot("Sol")!.Get<Light>()!;
        PostProfile picture = Scene.FindRoot("PostFX")!.Get<PostVolume>()!.Profile;
        // Packs sun, ambient light and picture effects into one tuple. Tuples compare by value, so
        // a single assertion covers all eight settings.
        object Light() => (sun.Enabled, sun.Intensity, Ambience.Sky, Ambience.Equator, Ambience.Ground,
            picture.Get<ColorAdjustments>()?.Exposure.Value, picture.Get<Vignette>()?.Intensity.Value, picture.Get<WhiteBalance>()?.Temperature.Value);

        HashSet<Node> town = Shown();
        object light = Light();
        Quaternion turn = storm.Node.Rotation;
        // The second visit would reveal a workshop that remembers its own light as the town's, or
        // fails to restore twice.
        for (int visit = 0; visit < 2; visit++)
        {
            TallerSkins.Mostrar(true, match);
            storm.Node.Position = new(0f, 1.3f, -10f);
            storm.Node.Active = true;
            Stage.Pass(2f);
            Assert.NotEqual(light, Light());
            Assert.NotEqual(turn, storm.Node.Rotation);
            Assert.True(Shown().Count < town.Count);
            Assert.False(ScreenPasses.IsActive("MaquetaTiltShift"));   // a hat is looked at, not a miniature town

            TallerSkins.Mostrar(false, match);
            Stage.Pass(0.1f);
            Assert.Equal(light, Light());
            Assert.True(ScreenPasses.IsActive("MaquetaTiltShift"));
            Assert.Equal(turn, storm.Node.Rotation);
            // What was visible before and still exists must be visible again. Additional nodes are
            // allowed, and those destroyed meanwhile are left out.
            Assert.Superset(town.Where(n => n.Alive()).ToHashSet(), Shown());
        }
    }

    [Fact]
    public void The_grown_storm_of_the_last_town_is_small_in_the_workshop_and_only_there()
    {
        Stage.Load(60, "en", startAtOnce: false);
        KuvraMain match = KuvraMain.I!;
        var voices = new List<Voice>();
        match.Node.Collect(voices);
        Assert.Equal(2, voices.Count(v => v.Playing));   // wind and music: on the cover nobody hears how it has grown

        HudKuvra hud = match.Node.Get<HudKuvra>()!;
        hud.EntrarSkins(match);
        Stage.Pass(2f);
        // Inside the workshop the scale is 1 despite the grown storm; once play starts, level 5
        // and its full scale must be back.
        Assert.Equal(Vector3.One, match.tornado.Node.LocalScale);

        hud.SalirSkins(match);
        match.ElegirPueblo(59);
        Stage.StartPlaying(() => FrameLoop.Step(Stage.DT));
        Assert.Equal(5, match.tornado.nivel);
        Assert.Equal(Tornado.EscalaDeNivel(5), match.tornado.escalaActual, 0.1f);
    }

    [Fact]
    public void In_the_light_of_the_workshop_colours_are_what_they_are_called()
    {
        const int MINT = 9, TOP_HAT = 2, CHEF = 9;
        using var window = new Window("Kuvra", 480, 270, offscreen: true);
        using var renderer = new Renderer(window, RenderPlan.Software);
        Stage.Load(1, "en", startAtOnce: false);
        KuvraMain match = KuvraMain.I!;
        Tornado storm = match.tornado;
        match.Node.Get<HudKuvra>()!.EntrarSkins(match);

        // The middle one of each channel round a place: rubble and ribbons fly past.
        (int R, int G, int B) Seen(int hat, Func<Vector3> place)
        {
            // Only the hat changes between pictures. The wait lets the new skin settle before the
            // one step that is actually drawn.
            storm.AplicarSkin(MINT, 0, hat, 0, 0);
            Stage.Pass(0.7f);
            FrameLoop.Step(Stage.DT, window, renderer);
            using SKBitmap picture = renderer.Capture();
            Vector3 at = Camera.Main!.ToScreen(place());
            // Index 0 to 120 walks an 11 by 11 square, with offsets from -5 to 5 both ways; index
            // 60 is the centre. The height is subtracted because bitmap rows count from the top,
            // screen coordinates from the bottom.
            SKColor[] near = [.. Enumerable.Range(0, 121).Select(i => picture.GetPixel((int)at.X + i % 11 - 5, picture.Height - (int)at.Y + i / 11 - 5))];
            // Element 60 of 121 sorted values is the median, so a few stray pixels cannot shift
            // the result as they would an average.
            int Middle(Func<SKColor, int> channel) => near.Select(channel).Order().ElementAt(near.Length / 2);
            return (Middle(c => c.Red), Middle(c => c.Green), Middle(c => c.Blue));
        }
        Vector3 Hat() => storm.sombrero!.PointToWorld(new(0f, 2.8f, 0f));

        var (white, black, wall) = (Seen(CHEF, Hat), Seen(TOP_HAT, Hat), Seen(0, () => storm.Node.Position + new Vector3(0f, 12.7f, 0f)));
        var mint = Seen(0, () => storm.conos[33].Position);
        // Red and blue close together mean that the light leaves no warm or cold cast on white.
        Assert.True(white.B > 180 && Math.Abs(white.R - white.B) < 20, $"the chef's hat is {white}");
        // The wall must lie at least 80 steps from either hat, so that both stand out against it.
        Assert.True(wall.G - black.G > 80 && white.R - wall.R > 80, $"{black} and {white} stand before {wall}");
        Assert.True(mint.G > mint.R && mint.B > mint.R - 5, $"mint is {mint}");
    }

    [Fact]
    public void A_push_spins_the_turntable_and_it_calms_down()
    {
        Stage.Load(1, "en", startAtOnce: false);
        Stage.Pass(0.2f);
        KuvraMain match = KuvraMain.I!;
        Tornado storm = match.tornado!;
        match.Node.Get<HudKuvra>()!.Enabled = false;
        // With the HUD switched off, the test sets the drag zone itself, to the whole screen.
        HudKuvra.ZonaArrastreSkins = new(0f, 0f, Screen.Width, Screen.Height);
        storm.Node.Active = true;
        // Runs one frame per call, so measuring also moves time on.
        float Speed()
        {
            Quaternion before = storm.Node.Rotation;
            Stage.Pass(Stage.DT);
            return Turn.Angle(before, storm.Node.Rotation) / Stage.DT;
        }

        Input.Mouse = new(20f, 20f);
        Input.PressMouse(0);                       // held since before: no push
        TallerSkins.Mostrar(true, match);
        Stage.Pass(0.2f);
        // The turntable's own pace is 22 degrees a second; a button already down on entering must
        // not alter it.
        Assert.Equal(22f, Speed(), 1f);
        Input.ReleaseMouse(0);
        Stage.Pass(0.1f);

        Input.PressMouse(0);
        Stage.Pass(Stage.DT);
        // Six frames of 10 pixels build up the push. The release and the measurement each take a
        // frame of slowing down, hence the range below 210.
        for (int i = 0; i < 6; i++)
        {
            Input.Mouse += new Vector2(10f, 0f);
            Stage.Pass(Stage.DT);
        }
        Input.ReleaseMouse(0);
        Stage.Pass(Stage.DT);
        Assert.InRange(Speed(), 150f, 210f);       // ten pixels a frame are 210 degrees a second
        Stage.Pass(4f);
        Assert.Equal(22f, Speed(), 1f);
        TallerSkins.Mostrar(false, match);
    }
}

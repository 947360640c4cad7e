/*
 * Feeds made-up touches into a running match and checks what ControlTactil turns them into:
 * steering, a gust, a blow or nothing. Play sets the screen size and must come first, because the
 * touch positions are pixels of that screen. Frame then runs the game for one step with exactly
 * the fingers it is given. Some tests also pause the match or turn the screen upright, to see that
 * a touch has no effect where it should have none.
 */
using Kuvra.Tools;
using Xunit;

namespace Kuvra.Tests;

/// <summary>Fingers on a screen of 1280 by 720, in a real match.</summary>
public class ControlTactilTests
{
    static void Play()
    {
        (Screen.Width, Screen.Height) = (1280, 720);
        Stage.Load(1, "en", startAtOnce: true);
        Stage.StartPlaying(() => FrameLoop.Step(Stage.DT));
        KuvraMain.I!.tornado!.Node.Position = default;
    }

    /// <summary>
    /// The list is replaced before the step and emptied after it, so a finger left out of the next
    /// call has vanished without an Ended phase.
    /// </summary>
    static void Frame(params Touch[] touches)
    {
        Input.Touches.Clear();
        Input.Touches.AddRange(touches);
        FrameLoop.Step(Stage.DT);
        Input.Touches.Clear();
    }

    static Touch At(int finger, float x, float y, TouchPhase phase) => new(finger, new(x, y), phase);

    [Fact]
    public void A_finger_on_the_left_steers_and_lets_go()
    {
        Play();
        Frame(At(7, 300f, 300f, TouchPhase.Began));
        // The stick's reach is 79.2 pixels, 0.11 of the 720 high screen. The finger goes three
        // times as far, so the knob stops at 300 + 79.2 = 379.2 and the steering at length 1.
        Frame(At(7, 300f, 300f + 3f * 79.2f, TouchPhase.Moved), At(8, 200f, 200f, TouchPhase.Began));   // a second finger changes nothing
        Assert.Equal(Vector2.UnitY, ControlTactil.mov);
        Assert.Equal(new Vector2(300f, 379.2f), ControlTactil.knobPx);
        // A second of holding gives the storm time to swing into the direction, which is then
        // compared with forward in the turned world.
        for (int i = 0; i < 60; i++) Frame(At(7, 300f, 500f, TouchPhase.Stationary));
        Vector3 way = KuvraMain.I!.tornado!.velocidad.Unit();
        Assert.Equal(1f, Vector3.Dot(way, CamaraKuvra.GiroMundo.Apply(Vector3.UnitZ)), 0.01f);
        Frame();                                                                                       // the end was missed
        Assert.Equal((Vector2.Zero, false), (ControlTactil.mov, ControlTactil.arrastrando));
    }

    [Theory]
    [InlineData(800f, 300f)]    // right part
    [InlineData(300f, 30f)]     // lower edge
    [InlineData(40f, 700f)]     // pause button
    [InlineData(1100f, 100f)]   // blow button
    public void The_joystick_does_not_start_everywhere(float x, float y)
    {
        Play();
        Frame(At(1, x, y, TouchPhase.Began));
        Assert.False(ControlTactil.arrastrando);
    }

    [Theory]
    [InlineData(150f, 320f, true, false)]     // everywhere on the pad
    [InlineData(400f, 320f, true, false)]
    [InlineData(860f, 260f, false, true)]     // on the button
    [InlineData(860f, 600f, false, false)]    // beside it
    public void On_an_upright_phone_the_pad_steers_and_only_the_button_blows(float x, float y, bool steers, bool blows)
    {
        Play();
        (Screen.Width, Screen.Height) = (1080, 1920);
        // Takes away a blow left over from before, so that the later check sees only this touch.
        // The gust's cooldown is cleared for a like reason: a wrongly started gust must be able to
        // show.
        ControlTactil.ConsumirSoplido();
        KuvraMain.I!.tornado.rafagaCD = 0f;
        Frame(At(1, x, y, TouchPhase.Began));
        Assert.Equal((steers, false), (ControlTactil.arrastrando, KuvraMain.I.tornado.EnRafaga));
        // The match may already have used the blow within the frame; then no request is left, but
        // the cooldown is running.
        Assert.Equal(blows, ControlTactil.ConsumirSoplido() || KuvraMain.I.soplidoCooldown > 0f);
        // The reach goes by the shorter side, now 1080, so 118.8 pixels is full deflection.
        Frame(At(1, x, y + 0.11f * 1080f, TouchPhase.Moved));
        Assert.Equal(steers ? 1f : 0f, ControlTactil.mov.Y, 0.01f);   // the same way of the thumb as in landscape
        (Screen.Width, Screen.Height) = (1280, 720);
    }

    [Fact]
    public void A_tap_on_the_gust_button_is_one_gust()
    {
        Play();
        Rect button = ControlTactil.ZonaRafaga();
        Frame(At(1, button.Center.X, button.Center.Y, TouchPhase.Began));
        Frame(At(1, button.Center.X, button.Center.Y, TouchPhase.Ended));
        Assert.True(KuvraMain.I!.tornado!.EnRafaga);
        // The request was used up by the gust, so one tap cannot start a second.
        Assert.False(ControlTactil.ConsumirRafaga());

        // A tap during the pause must not be stored and go off on resuming.
        KuvraMain.I.pausado = true;
        Frame(At(1, button.Center.X, button.Center.Y, TouchPhase.Began));
        KuvraMain.I.pausado = false;
        Assert.False(ControlTactil.ConsumirRafaga());
    }

    [Fact]
    public void A_tap_on_the_pause_card_does_not_end_the_lesson_behind_it()
    {
        Play();
        // Ends whatever lesson the match has started, so that only the chosen one is active.
        TutorialKuvra.Abortar();
        TutorialKuvra.Activar(TutorialKuvra.DEFS[TutorialKuvra.Idx("n1.objetivo")]);
        Frame();
        Vector2 pill = TutorialKuvra.PildoraPx.Center;
        KuvraMain.I!.pausado = true;
        Frame();
        Frame(At(1, pill.X, pill.Y, TouchPhase.Began));
        Assert.True(TutorialKuvra.EsActivo("n1.objetivo"));
        KuvraMain.I.pausado = false;
        // A frame without fingers separates the two taps. The second one, at the same place, ends
        // the lesson and so proves that the first did hit the pill.
        Frame();
        Frame(At(1, pill.X, pill.Y, TouchPhase.Began));
        Assert.False(TutorialKuvra.EsActivo("n1.objetivo"));
    }
}

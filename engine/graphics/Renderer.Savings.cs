namespace Kuvra.Engine;

// What a picture gives up when its frames are slow.
public sealed partial class Renderer
{
    /// <param name="Polished">With smooth edges and the miniature blur.</param>
    readonly record struct Saving(float Scene, bool Polished = true);

    // What software OpenGL gives up when the processor is too slow: sharpness, never shape. The levels of detail follow the pixels of
    // the scene by themselves, and the interface keeps every pixel. A scene smaller still would lose legs and posts.
    //
    // Processor time that is saved, in a town of middle size:      960 x 540   1280 x 720   1920 x 1080
    //     scene at 0.8, at two thirds                               19, 31 %     23, 30 %     18, 29 %
    //     neither smooth edges nor miniature blur                     10 %         14 %         13 %
    //     the one or the other alone                                 6, 0 %       9, 3 %      4, -4 %
    // The blur spares the edges below it as much as it takes, so both go together.
    static readonly Saving[]
        SAVINGS_SMALL = [new(1f), new(1f, Polished: false), new(0.8f, Polished: false), new(TWO_THIRDS, Polished: false)],
        SAVINGS_LARGE = [new(1f), new(0.8f),                new(TWO_THIRDS),            new(TWO_THIRDS, Polished: false)];

    /// <summary>Up to so many pixels of the window each of them counts, and they are the last thing to go.</summary>
    const int SMALL = 1280 * 720;

    const float TWO_THIRDS = 2f / 3f;

    /// <summary>What a weak card gives up. It is short of pixels, not of triangles: samples go first, then the size of the scene.</summary>
    static readonly (int SamplesOver, float Scene)[] CARD_SAVINGS = [(1, 1f), (2, 1f), (4, 1f), (8, 1f), (8, 0.8f), (8, TWO_THIRDS), (8, 0.5f)];

    readonly Strain strain;
    int samplesOver = 1;
    float sceneScale = 1f;
    bool drewWorld;

    /// <summary>How many things have been given up.</summary>
    public int Savings { get => strain.GivenUp; set => strain.GivenUp = value; }

    /// <summary>Pixels and samples of the scene as it was last drawn.</summary>
    public (int Width, int Height, int Samples) SceneSize => (scene.Width, scene.Height, scene.Samples);

    // Of those that the driver can give, or the first step would change nothing on many a card.
    int Samples => plan.Multisamples ? Math.Max(1, scene.Offered(Quality.Samples) / samplesOver) : 1;

    void FitScene(int width, int height)
    {
        if (plan.OnProcessor) (sceneScale, post.Polishes) = (width * height > SMALL ? SAVINGS_LARGE : SAVINGS_SMALL)[Savings];
        else (samplesOver, sceneScale) = CARD_SAVINGS[Savings];
        float scale = Calc.Clamp(Quality.RenderScale, 0.25f, 2f) * sceneScale;
        scene.Fit((int)(width * scale), (int)(height * scale), Samples);
    }

    /// <summary>Software would finish its pixels while the picture is shown, where they cannot be told from the wait for the display.</summary>
    public void FinishWork()
    {
        if (plan.OnProcessor) gl.Finish();
    }

    /// <summary>Told of each frame of the real program: milliseconds until it was handed to the display, until that took it, and that it may take.</summary>
    public void KeepPace(double workMs, double frameMs, double allowedMs)
    {
        if (!drewWorld) return;   // a menu says nothing about the scene
        Strain.Frame verdict = cardClock == null ? Strain.InSoftware(workMs) : Strain.OnCard(frameMs, cardClock.Milliseconds, allowedMs);
        strain.After(verdict, Math.Max(frameMs, allowedMs) / 1000);
    }
}

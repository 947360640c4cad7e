namespace Kuvra.Engine;

// What a picture gives up when its frames are slow.
public sealed partial class Renderer
{
    readonly record struct Saving(float Levels, float Scene = 1f, bool Edges = true, bool Miniature = true);

    /// <summary>
    /// What software OpenGL gives up when the processor is too slow, the least visible first. A large window comes before all
    /// else: at two thirds of its size the scene is as sharp as in a small one, and the interface keeps every pixel.
    /// </summary>
    static readonly Saving[] SAVINGS =
    [
        //  levels scene
        new(1.3f),
        new(1.3f,  TWO_THIRDS),
        new(1.8f,  TWO_THIRDS),
        new(2.4f,  TWO_THIRDS),
        new(2.4f,  TWO_THIRDS, Edges: false),
        new(2.4f,  TWO_THIRDS, Edges: false, Miniature: false),
    ];

    const float TWO_THIRDS = 2f / 3f;
    const int LARGE = 1280 * 720;               // pixels; up to here a smaller scene saves little

    const double SLOW = 33, QUICK = 18;         // milliseconds of work a frame
    const int PATIENCE = 45, DOUBT = 600;       // frames until something is given up, and until it comes back
    int saving, slowFrames, quickFrames;
    float sceneScale = 1f;

    /// <summary>How many things have been given up. None ever on a card.</summary>
    public int Savings
    {
        get => saving;
        set
        {
            if (!plan.Saves) return;
            saving = Math.Clamp(value, 0, SAVINGS.Length - 1);
            (levelScale, sceneScale, post.Edges, post.Miniatures) = SAVINGS[saving];
        }
    }

    /// <summary>Told how long each frame of the real program took, without its pause.</summary>
    public void KeepPace(double ms)
    {
        slowFrames = ms > SLOW ? slowFrames + 1 : Math.Max(0, slowFrames - 1);
        quickFrames = ms < QUICK ? quickFrames + 1 : 0;
        if (slowFrames <= PATIENCE && quickFrames <= DOUBT) return;
        Savings += slowFrames > PATIENCE ? 1 : -1;
        slowFrames = quickFrames = 0;
    }
}

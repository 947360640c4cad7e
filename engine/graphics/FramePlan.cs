namespace Kuvra.Engine;

/// <summary>How a frame is drawn. Automatic asks the driver for its name.</summary>
public enum RenderPlan { Automatic, Software, Card }

/// <summary>All that software OpenGL and a graphics card do differently. Software is short of triangles and pixels, a card of calls.</summary>
sealed record FramePlan
{
    /// <summary>The word that the shaders are compiled with, if any.</summary>
    public required string ShaderWord { get; init; }
    /// <summary>Leaves out what walls hide, and then every triangle that owns no pixel. A card draws that sooner than it is found.</summary>
    public required bool FindsHidden { get; init; }
    /// <summary>How finely solid pieces are sorted near to far: steps for each doubling of the distance.</summary>
    public required float DepthSteps { get; init; }
    /// <summary>Many draws in one call, where the driver can.</summary>
    public required bool DrawsLists { get; init; }
    /// <summary>Software starts on the pixels when a batch is closed, so one is closed now and then.</summary>
    public required bool FlushesBatches { get; init; }
    /// <summary>Smooths edges with several samples a pixel.</summary>
    public required bool Multisamples { get; init; }
    /// <summary>Glass mirrors the scene; without, the computed sky alone.</summary>
    public required bool MirrorsScene { get; init; }
    /// <summary>Four soft shadow maps of the size that the game asks for; without, two small ones that store what stands still.</summary>
    public required bool FineShadows { get; init; }
    /// <summary>Reads between texels in the blur and between mip levels. That costs software two to three times as much.</summary>
    public required bool BlendsTexels { get; init; }
    /// <summary>The processor draws the pixels. That decides how slow frames are told, and what is given up for them.</summary>
    public required bool OnProcessor { get; init; }
    /// <summary>The driver's memory comes from the C library, which is told to keep it.</summary>
    public required bool KeepsMemory { get; init; }

    // Drawing a picture beside the next frame's work, in a second context, would save software a quarter of its time. But the driver
    // frees lists that the other context still reads, and crashes.
    public static readonly FramePlan Software = new()
    {
        ShaderWord = "FACE_LIGHT", FindsHidden = true,  DepthSteps = 2f,   DrawsLists = false, FlushesBatches = true,
        Multisamples = false, MirrorsScene = false, FineShadows = false, BlendsTexels = false, OnProcessor = true,  KeepsMemory = true,
    };

    public static readonly FramePlan Card = new()
    {
        ShaderWord = "",           FindsHidden = false, DepthSteps = 0.5f, DrawsLists = true,  FlushesBatches = false,
        Multisamples = true,  MirrorsScene = true,  FineShadows = true,  BlendsTexels = true,  OnProcessor = false, KeepsMemory = false,
    };

    public static FramePlan For(RenderPlan wish, string driver) =>
        (wish == RenderPlan.Automatic ? Driver.PlanFor(driver) : wish) == RenderPlan.Software ? Software : Card;
}

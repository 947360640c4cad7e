/*
 * Turns the lit scene into the finished window picture through a chain of full-screen passes.
 * Focus may replace the scene, Miniature and Glow leave their results in smaller targets, and
 * Grade joins these with the colour settings, writing to the window or to a target that the edge
 * pass reads last. The passes share the set array and the bound maps, so their order matters. An
 * effect whose program is a Stopgap is skipped, while grading is drawn in every case.
 */
using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>From the light of the scene to the picture on the window: focus, miniature blur, glow, grading, edges.</summary>
sealed class PostChain : IDisposable
{
    public const string MINIATURE = "MaquetaTiltShift";     // the one named pass
    const float CLEAR_RADIUS = 1f;      // pixels; less blur than this is not worth a pass
    const float BLUR_OF_A_LENS = 40f / 95f;     // pixels at 1080 lines for each millimetre, at f/1
    const float TONE_BEND = 0.8f;       // up to here the tone curve leaves light as it is

    readonly GL gl;
    readonly Passes passes;
    readonly ProgramStore programs;
    readonly Target focused, halfA, halfB, graded;
    readonly Target[] glow;
    readonly GpuProgram blur, grade, gradeMiniature, edges;
    /// <summary>
    /// One array serves all passes, and a slot keeps its value until it is written again. Slot 1,
    /// filled by Miniature, has to last until Grade draws, so nothing in between may touch it.
    /// </summary>
    readonly Vector4[] set = new Vector4[Shader.SET];
    static readonly PostProfile PLAIN = new();

    /// <summary>Off where the machine is too slow for them.</summary>
    public bool Edges = true, Miniatures = true;

    /// <summary>
    /// The targets get no size here; each pass calls Resize before it binds one.
    /// </summary>
    public PostChain(GL gl, Passes passes, ProgramStore programs, InternalFormat light)
    {
        this.gl = gl;
        this.passes = passes;
        this.programs = programs;
        (focused, halfA, halfB, graded) = (new(gl, light), new(gl, light), new(gl, light), new(gl, InternalFormat.Rgba8));
        glow = [new(gl, light), new(gl, light), new(gl, light), new(gl, light)];
        blur = programs.Get("screen", "BLUR");
        grade = programs.Get("screen", "GRADE");
        gradeMiniature = programs.Get("screen", "GRADE MINIATURE");
        edges = programs.Get("screen", "EDGES");
    }

    /// <summary>
    /// Depth test, blending and depth writes are switched off and not restored here, so whatever
    /// draws next must set its own.
    /// </summary>
    public void Draw(Target scene, Camera camera, int width, int height)
    {
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.Blend);
        gl.DepthMask(false);
        PostProfile profile = camera.PostProcessing ? PostVolume.Current ?? PLAIN : PLAIN;
        // 1920 by 1080 and 3840 by 2160 both give 1/1920 and 1/1080, so a blur covers the same
        // share of the picture at any resolution.
        Vector4 pixel = new(scene.Height / (float)scene.Width / 1080f, 1f / 1080f, 0f, 0f);   // of a picture of 1080 lines

        Target from = scene;
        if (profile.Get<DepthOfField>() is { On: true } focus) from = Focus(from, focus, camera, pixel);
        bool miniature = Miniatures && camera.PostProcessing && ScreenPasses.IsActive(MINIATURE) && Miniature(from, ScreenPasses.MaterialOf(MINIATURE)!, pixel);
        float glowing = profile.Get<Bloom>() is { On: true, Intensity.Shown: > 0f } bloom ? Glow(from, bloom) : 0f;

        bool smooth = Edges && camera.EdgeSmoothing && !edges.Stopgap;
        // The destination is bound only now, because Miniature and Glow bind targets of their own.
        if (smooth)
        {
            graded.Resize(width, height);
            graded.Bind();
        }
        else BindWindow(width, height);
        // Filled after Glow, which puts its own step sizes in this slot. The last value is 1 when
        // grading is the final pass and 0 when the edge pass follows.
        set[0] = new(0f, 0f, 0f, smooth ? 0f : 1f);
        Grade(from, profile, miniature, glowing);
        if (!smooth) return;
        BindWindow(width, height);
        passes.BindMap(0, graded.Color);
        set[0] = new(1f / width, 1f / height, 0f, 0f);
        passes.DrawScreen(edges, set);
    }

    void BindWindow(int width, int height)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Viewport(0, 0, (uint)width, (uint)height);
    }

    Target Focus(Target scene, DepthOfField focus, Camera camera, Vector4 pixel)
    {
        GpuProgram program = programs.Get("screen", "FOCUS");
        if (program.Stopgap) return scene;
        focused.Resize(scene.Width, scene.Height);
        focused.Bind();
        passes.BindMap(0, scene.Color);
        passes.BindMap(1, scene.Depth);
        set[0] = pixel;
        // A 50 mm lens at f/2 gives 40/95 * 50 / 2, about 10.5 pixels. The lower limit on the
        // aperture keeps the division finite.
        set[2] = new(MathF.Max(focus.FocusDistance.Shown, 0.1f), BLUR_OF_A_LENS * focus.FocalLength.Shown / MathF.Max(focus.Aperture.Shown, 0.5f), camera.Near, camera.Far);
        set[3] = new(focus.Blades, 0f, 0f, 0f);
        passes.DrawScreen(program, set);
        return focused;
    }

    /// <summary>Blurs the bands above and below the sharp middle at half size. False when nothing would be seen of it.</summary>
    bool Miniature(Target scene, Material settings, Vector4 pixel)
    {
        float center = settings.GetFloat("_Centro"), half = settings.GetFloat("_Ancho"), strength = settings.GetFloat("_Fuerza"), soft = MathF.Max(settings.GetFloat("_Suave"), 0.01f);
        set[1] = new(center, half, strength, soft);
        // At a strength of 1 or less no blur exceeds CLEAR_RADIUS, and the division below relies
        // on strength being above that.
        if (strength <= CLEAR_RADIUS || blur.Stopgap || gradeMiniature.Stopgap) return false;
        // Solves strength * ((away - half) / (0.5 - half))^soft = CLEAR_RADIUS. With half 0.25,
        // strength 2 and soft 1, away is 0.25 + 0.5 * 0.25 = 0.375.
        float away = half + MathF.Pow(CLEAR_RADIUS / strength, 1f / soft) * (0.5f - half);

        halfA.Resize(scene.Width / 2, scene.Height / 2);
        halfB.Resize(scene.Width / 2, scene.Height / 2);
        // With center 0.5, away 0.375 and 400 rows, the bands are rows 0 to 50 and 350 to 400. The
        // rows between are not drawn, so halfB holds nothing of this frame there.
        int below = (int)((center - away) * halfA.Height), above = (int)((center + away) * halfA.Height);
        set[2] = new(Shader.Keyword("MAQ_LITE") ? 4f : 8f, 0f, 0f, 0f);
        gl.Enable(EnableCap.ScissorTest);
        for (int direction = 0; direction < 2; direction++)
        {
            Target to = direction == 0 ? halfA : halfB;
            to.Bind();
            passes.BindMap(0, direction == 0 ? scene.Color : halfA.Color);
            set[0] = direction == 0 ? new(pixel.X, 0f, 0f, 0f) : new(0f, pixel.Y, 0f, 0f);
            // The second pass reads across the border of its band, so the first goes a little further.
            int more = direction == 0 ? 6 : 0;
            Band(0, below + more, to);
            Band(above - more, to.Height, to);
        }
        // Left on, the scissor would also cut the glow and grading passes that follow.
        gl.Disable(EnableCap.ScissorTest);
        return true;

        void Band(int from, int until, Target to)
        {
            from = Math.Max(from, 0);
            // A center near the rim can push a band outside the picture; its range is then empty
            // and nothing is drawn.
            until = Math.Min(until, to.Height);
            if (until <= from) return;
            gl.Scissor(0, from, (uint)to.Width, (uint)(until - from));
            passes.DrawScreen(blur, set);
        }
    }

    float Glow(Target scene, Bloom bloom)
    {
        GpuProgram program = programs.Get("screen", "GLOW");
        if (program.Stopgap) return 0f;
        uint from = scene.Color;
        int w = scene.Width, h = scene.Height;
        for (int i = 0; i < glow.Length; i++)
        {
            // One pixel of the picture being read, so it is taken before w and h are halved below.
            set[0] = new(1f / w, 1f / h, 0f, 0f);
            // Only the first step applies the threshold; later ones read light that has already
            // passed it.
            set[2] = new(i == 0 ? Color.ToLinear(bloom.Threshold.Shown) : 0f, 0f, 0f, 0f);
            glow[i].Resize(w /= 2, h /= 2);
            glow[i].Bind();
            passes.BindMap(0, from);
            passes.DrawScreen(program, set);
            from = glow[i].Color;
        }
        // A wide scatter takes the smaller, softer picture.
        passes.BindMap(2, glow[bloom.Scatter.Shown > 0.6f ? 3 : 2].Color);
        return bloom.Intensity.Shown;
    }

    void Grade(Target scene, PostProfile profile, bool miniature, float glowing)
    {
        ColorAdjustments? color = profile.Get<ColorAdjustments>();
        // Switched off counts as missing, so the fallbacks below give neutral values.
        if (color is not { On: true }) color = null;
        var vignette = profile.Get<Vignette>();
        var tones = profile.Get<ShadowsMidtonesHighlights>();
        var balance = profile.Get<WhiteBalance>();
        bool rich = vignette is { On: true, Intensity.Shown: > 0f } || tones is { On: true };

        Color filter = color?.Filter.Shown.ToLinear() ?? Color.White;
        float warm = balance is { On: true } ? balance.Temperature.Shown * 0.0025f : 0f, pink = balance is { On: true } ? balance.Tint.Shown * 0.0025f : 0f;
        // Exposure counts in stops: 1 doubles the light. Contrast 20 becomes 1.2, saturation -100
        // becomes 0.
        set[2] = new(MathF.Pow(2f, color?.Exposure.Shown ?? 0f), 1f + (color?.Contrast.Shown ?? 0f) / 100f, 1f + (color?.Saturation.Shown ?? 0f) / 100f, glowing);
        // Temperature 100 gives warm 0.25: red times 1.25, blue times 0.75. A positive tint lowers
        // green.
        set[3] = new(filter.R * (1f + warm), filter.G * (1f - pink), filter.B * (1f - warm), 0f);
        // A missing ToneCurve counts as neutral; one that is off or not neutral moves the bend out
        // of reach.
        float bend = profile.Get<ToneCurve>() is { On: true, Neutral: true } or null ? TONE_BEND : float.MaxValue;
        set[4] = vignette is { On: true } ? new(vignette.Intensity.Shown * 3f, vignette.Smoothness.Shown * 5f, bend, 0f) : new(0f, 1f, bend, 0f);
        set[8] = vignette?.Tint.Shown.ToLinear() ?? default;
        (set[5], set[6], set[7]) = tones is { On: true } ? (tones.Shadows.Shown, tones.Midtones.Shown, tones.Highlights.Shown) : (Vector4.One, Vector4.One, Vector4.One);

        passes.BindMap(0, scene.Color);
        if (miniature) passes.BindMap(1, halfB.Color);
        GpuProgram program = rich ? programs.Get("screen", miniature ? "GRADE RICH_GRADE MINIATURE" : "GRADE RICH_GRADE") : miniature ? gradeMiniature : grade;
        passes.DrawScreen(program, set);
    }

    public void Dispose()
    {
        foreach (Target t in (Target[])[focused, halfA, halfB, graded, .. glow]) t.Dispose();
    }
}

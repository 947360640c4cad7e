using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>From the light of the scene to the picture on the window: focus, miniature blur, glow, grading, edges.</summary>
sealed class PostChain : IDisposable
{
    const float LINES = 1080f;                  // of the picture in whose pixels all radii are given
    const float BLUR_OF_A_LENS = 40f / 95f;     // pixels at 1080 lines for each millimetre, at f/1
    const float TONE_BEND = 0.8f;               // up to here the tone curve leaves light as it is

    readonly GL gl;
    readonly Passes passes;
    readonly ProgramStore programs;
    readonly FramePlan plan;
    readonly Target focused, half, quarter, halfSideways, halfDone, graded;
    readonly Target[] glow;
    readonly GpuProgram copy, blur, edges, edgesMixed;
    readonly GpuProgram?[] grades = new GpuProgram?[(int)Look.All + 1];
    ScreenInputs inputs;
    static readonly PostProfile PLAIN = new();

    /// <summary>Smooth edges and the miniature blur. Off where the machine is too slow for them.</summary>
    public bool Polishes = true;

    /// <summary>What a grading pass does besides: one program each.</summary>
    [Flags]
    enum Look { Plain = 0, Rich = 1, Exact = 2, Blurred = 4, Mixed = 8, Glowing = 16, All = 31 }

    static readonly string[] LOOK_WORDS = ["RICH_GRADE", "EXACT", "BLUR", "MIXED", "GLOWING"];

    public PostChain(GL gl, Passes passes, ProgramStore programs, InternalFormat light, FramePlan plan)
    {
        this.gl = gl;
        this.passes = passes;
        this.programs = programs;
        this.plan = plan;
        bool between = plan.BlendsTexels;
        focused = new(gl, light);
        (half, quarter, halfSideways) = (new(gl, light, smooth: between), new(gl, light, smooth: between), new(gl, light, smooth: between));
        (halfDone, graded) = (new(gl, InternalFormat.Rgba8), new(gl, InternalFormat.Rgba8));
        glow = [new(gl, light), new(gl, light), new(gl, light), new(gl, light)];
        copy = Program("COPY");
        blur = Program("BLUR");
        edges = Program("EDGES");
        edgesMixed = Program("EDGES MIXED");
    }

    GpuProgram Program(string definitions) => programs.Get<ScreenInputs>("screen", definitions);
    GpuProgram Grading(Look look) => grades[(int)look] ??= MakeGrading(look);
    GpuProgram MakeGrading(Look look) => Program("GRADE " + string.Join(' ', LOOK_WORDS.Where((_, i) => ((int)look >> i & 1) != 0)));

    public void Draw(Target scene, Camera camera, int width, int height)
    {
        DrawState.Picture.Set(gl);
        PostProfile profile = camera.PostProcessing ? PostVolume.Current ?? PLAIN : PLAIN;
        Target from = scene;
        if (profile.Get<DepthOfField>() is { On: true } focus) from = Focus(from, focus, camera);
        float glowing = profile.Get<Bloom>() is { On: true, Intensity.Shown: > 0f } bloom ? Glow(from, bloom) : 0f;
        Look look = ReadGrading(profile, glowing) | (glowing > 0f ? Look.Glowing : Look.Plain);

        Bands bands = ReadBands(camera, height);
        gl.Enable(EnableCap.ScissorTest);
        if (bands.Blurred) Blur(from, look);
        if (from.Width == width && from.Height == height) look |= Look.Exact;

        bool smooth = Polishes && camera.EdgeSmoothing && !edges.Stopgap;
        if (smooth) graded.Resize(width, height);
        if (smooth && !graded.Failed)
        {
            graded.Bind();
            passes.BindMap(MapUnit.BASE, from.Color);
            inputs.Opaque = 0f;
            Rows(Grading(look), bands.MixedFrom - 1, bands.MixedUntil + 1, width, height);
            inputs.Step = new(1f / width, 1f / height);
            Show(graded, edges, edgesMixed, bands, width, height);
        }
        else
        {
            inputs.Opaque = 1f;
            Show(from, Grading(look), Grading(look | Look.Mixed), bands, width, height);
        }
        gl.Disable(EnableCap.ScissorTest);
    }

    /// <summary>Puts the bands of the picture together on the window.</summary>
    void Show(Target from, GpuProgram sharp, GpuProgram mixed, in Bands bands, int width, int height)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        passes.BindMap(MapUnit.BASE, from.Color);
        Rows(sharp, bands.SharpFrom, bands.SharpUntil, width, height);
        if (!bands.Blurred) return;
        passes.BindMap(MapUnit.OTHER, halfDone.Color);
        BothSides(mixed, bands.MixedFrom, bands.SharpFrom, bands.SharpUntil, bands.MixedUntil, width, height);
        passes.BindMap(MapUnit.BASE, halfDone.Color);
        Rows(copy, 0, bands.MixedFrom, width, height);
        Rows(copy, bands.MixedUntil, height, width, height);
    }

    /// <summary>A pass over some rows of a picture, counted from below.</summary>
    void Rows(GpuProgram program, int from, int until, int width, int height)
    {
        from = Math.Max(from, 0);
        until = Math.Min(until, height);
        if (until <= from) return;
        gl.Scissor(0, from, (uint)width, (uint)(until - from));
        passes.DrawScreen(program, PassInputs<ScreenInputs>.AsSet(inputs));
    }

    /// <summary>The same below and above the sharp middle, each with its own radius of the blur.</summary>
    void BothSides(GpuProgram program, int from, int below, int above, int until, int width, int height)
    {
        inputs.BlurRadius = blurRadius;
        Rows(program, from, below, width, height);
        inputs.BlurRadius = ABOVE * blurRadius;
        Rows(program, above, until, width, height);
    }

    Target Focus(Target scene, DepthOfField focus, Camera camera)
    {
        GpuProgram program = Program("FOCUS");
        if (program.Stopgap) return scene;
        focused.Resize(scene.Width, scene.Height);
        if (focused.Failed) return scene;
        focused.Bind();
        passes.BindMap(MapUnit.BASE, scene.Color);
        passes.BindMap(MapUnit.OTHER, scene.Depth);
        inputs.Step = new(scene.Height / (float)scene.Width / LINES, 1f / LINES);
        inputs.FocusDistance = MathF.Max(focus.FocusDistance.Shown, 0.1f);
        inputs.FocusRadius = BLUR_OF_A_LENS * focus.FocalLength.Shown / MathF.Max(focus.Aperture.Shown, 0.5f);
        (inputs.Near, inputs.Far, inputs.Blades) = (camera.Near, camera.Far, focus.Blades);
        passes.DrawScreen(program, PassInputs<ScreenInputs>.AsSet(inputs));
        return focused;
    }

    // Radius of the miniature blur, in pixels of a picture of 1080 lines, from which it is seen, and from which nothing sharp is.
    const float SEEN_FROM = 1f, ALONE_FROM = 2.2f;

    // Share of it that is left above the middle: what stands there often reaches up to the rim.
    const float ABOVE = 0.35f;

    /// <summary>
    /// Rows of the window, from below: blurred alone, then mixed with the sharp picture, sharp, mixed and blurred again. What is
    /// not seen sharp need not be graded and smoothed at full size.
    /// </summary>
    readonly record struct Bands(int MixedFrom, int SharpFrom, int SharpUntil, int MixedUntil, bool Blurred);

    float blurBelow, blurAbove;     // where the blur begins, shares of the height
    float blurRadius;               // at the lower rim

    Bands ReadBands(Camera camera, int height)
    {
        bool possible = Polishes && camera.PostProcessing && !blur.Stopgap && !copy.Stopgap;
        if (!possible || ScreenPasses.Miniature is not { } pass || !ScreenPasses.IsActive(pass.Name)) return new(0, 0, height, height, Blurred: false);
        Material settings = ScreenPasses.MaterialOf(pass.Name)!;
        float center = settings.GetFloat(pass.Center), clear = settings.GetFloat(pass.Clear);
        float soft = MathF.Max(settings.GetFloat(pass.Softness), 0.01f);
        blurRadius = settings.GetFloat(pass.Radius);
        (inputs.BandCenter, inputs.BandClear, inputs.BlurSoftness) = (center, clear, soft);
        // Between two texels a read counts for both.
        inputs.SamplesPerSide = (Shader.Keyword(pass.FewerSamples) ? 4f : 8f) * (plan.BlendsTexels ? 1f : 2f);

        float Away(float share) => share >= 1f ? 1f : clear + MathF.Pow(share, 1f / soft) * (0.5f - clear);
        int Row(float v) => (int)Calc.Clamp(v * height, 0f, height);
        float seen = SEEN_FROM / blurRadius, alone = ALONE_FROM / blurRadius;
        (blurBelow, blurAbove) = (center - Away(seen), center + Away(seen / ABOVE));
        return new(Row(center - Away(alone)), Row(blurBelow), Row(blurAbove), Row(center + Away(alone / ABOVE)), blurBelow > 0f || blurAbove < 1f);
    }

    /// <summary>Blurs what lies above and below the sharp band, and grades it: all at half size.</summary>
    void Blur(Target scene, Look look)
    {
        const int ENOUGH = 720;     // lines; more would only need more samples
        Target small = scene;
        int width, height, below, above;
        Halve(half);
        if (height > ENOUGH) Halve(quarter);
        inputs.TexelsPerPixel = height / LINES;
        inputs.Step = new(1f / width, 0f);
        Step(halfSideways, small, blur, more: 12);
        inputs.Step = new(0f, 1f / height);
        Step(halfDone, halfSideways, Grading(look | Look.Blurred), more: 0);

        void Halve(Target to)
        {
            (width, height) = (small.Width / 2, small.Height / 2);
            (below, above) = ((int)(blurBelow * height) + 1, (int)(blurAbove * height) - 1);
            Step(to, small, copy, more: 24);
            small = to;
        }

        // Each step reads across the border of the next one's rows, so it goes further.
        void Step(Target to, Target from, GpuProgram program, int more)
        {
            to.Resize(width, height);
            to.Bind();
            passes.BindMap(MapUnit.BASE, from.Color);
            BothSides(program, 0, below + more, above - more, to.Height, to.Width, to.Height);
        }
    }

    float Glow(Target scene, Bloom bloom)
    {
        GpuProgram program = Program("GLOW");
        if (program.Stopgap) return 0f;
        uint from = scene.Color;
        int w = scene.Width, h = scene.Height;
        for (int i = 0; i < glow.Length; i++)
        {
            inputs.Step = new(1f / w, 1f / h);
            inputs.GlowThreshold = i == 0 ? Color.ToLinear(bloom.Threshold.Shown) : 0f;
            glow[i].Resize(w /= 2, h /= 2);
            glow[i].Bind();
            passes.BindMap(MapUnit.BASE, from);
            passes.DrawScreen(program, PassInputs<ScreenInputs>.AsSet(inputs));
            from = glow[i].Color;
        }
        // A wide scatter takes the smaller, softer picture.
        passes.BindMap(MapUnit.GLOW, glow[bloom.Scatter.Shown > 0.6f ? 3 : 2].Color);
        return bloom.Intensity.Shown;
    }

    /// <summary>Hands the profile's colours to the grading passes.</summary>
    Look ReadGrading(PostProfile profile, float glowing)
    {
        ColorAdjustments? color = profile.Get<ColorAdjustments>();
        if (color is not { On: true }) color = null;
        var vignette = profile.Get<Vignette>();
        var tones = profile.Get<ShadowsMidtonesHighlights>();
        var balance = profile.Get<WhiteBalance>();

        inputs.Exposure = MathF.Pow(2f, color?.Exposure.Shown ?? 0f);
        inputs.Contrast = 1f + (color?.Contrast.Shown ?? 0f) / 100f;
        inputs.Saturation = 1f + (color?.Saturation.Shown ?? 0f) / 100f;
        inputs.Glow = glowing;
        inputs.ToneBend = profile.Get<ToneCurve>() is { On: true, Neutral: true } or null ? TONE_BEND : float.MaxValue;

        Color filter = color?.Filter.Shown.ToLinear() ?? Color.White;
        var (warm, pink) = balance is { On: true } ? (balance.Temperature.Shown * 0.0025f, balance.Tint.Shown * 0.0025f) : (0f, 0f);
        inputs.Filter = new(filter.R * (1f + warm), filter.G * (1f - pink), filter.B * (1f - warm));

        Color rim = vignette?.Tint.Shown.ToLinear() ?? default;
        inputs.VignetteColor = new(rim.R, rim.G, rim.B);
        (inputs.Vignette, inputs.VignetteSoftness) = vignette is { On: true } ? (vignette.Intensity.Shown * 3f, vignette.Smoothness.Shown * 5f) : (0f, 1f);
        (inputs.Shadows, inputs.Midtones, inputs.Highlights) = tones is { On: true }
            ? (tones.Shadows.Shown, tones.Midtones.Shown, tones.Highlights.Shown)
            : (Vector4.One, Vector4.One, Vector4.One);
        return vignette is { On: true, Intensity.Shown: > 0f } || tones is { On: true } ? Look.Rich : Look.Plain;
    }

    public void Dispose()
    {
        foreach (Target t in (Target[])[focused, half, quarter, halfSideways, halfDone, graded, .. glow]) t.Dispose();
    }
}

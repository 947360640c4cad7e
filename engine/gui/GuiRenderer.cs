/*
 * Turns the batches, vertices and atlas that a repaint left behind into OpenGL draws. Draw sets
 * the blend state, brings the atlas up to date, sends the vertices in one go and walks the batches
 * in order, changing just texture, texel scale and scissor between them. A batch with its own
 * texture goes through a cache stamped with the frame of last use, and Draw ends by dropping stale
 * entries. Corners, borders and softness are computed per pixel from vertex data, so GuiVertex,
 * the attribute layout in the constructor and the shader inputs must agree.
 */
using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>Puts the shapes of the last repaint onto the window. One program and one buffer serve everything.</summary>
sealed unsafe class GuiRenderer : IDisposable
{
    /// <summary>
    /// Positions count from the top left, so y is flipped for clip space. Radii and border width
    /// come in sixteenths of a pixel: 24 means 1.5. Softness comes as a byte scaled to 0..1, and
    /// times 127.5 gives half the byte: 10 means 5 pixels. Colour is multiplied by alpha here,
    /// which the blend function in Draw relies on.
    /// </summary>
    const string VERTEX = """
        #version 330 core
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 fromMiddle;
        layout(location = 2) in vec2 texel;
        layout(location = 3) in vec2 halfSides;
        layout(location = 4) in vec4 cornerRadii;
        layout(location = 5) in vec4 display;
        layout(location = 6) in float borderWidth;
        layout(location = 7) in vec4 look;    // the border's two bytes once more, textured, softness
        uniform vec2 pixel;       // 2 / window size
        uniform vec2 texelSize;
        out vec2 local, uv;
        out vec4 color;
        flat out vec2 sides;
        flat out vec3 kind;
        flat out vec4 radii;
        void main() {
            gl_Position = vec4(position.x * pixel.x - 1.0, 1.0 - position.y * pixel.y, 0.0, 1.0);
            local = fromMiddle;
            uv = texel * texelSize;
            sides = halfSides;
            kind = vec3(borderWidth / 16.0, look.z, look.w * 127.5);
            radii = cornerRadii / 16.0;
            color = vec4(display.rgb * display.a, display.a);
        }
        """;

    // Distance to the edge of a rounded rectangle, in pixels, becomes coverage; a border is the shape less a smaller one.
    const string PIXEL = """
        #version 330 core
        in vec2 local, uv;
        in vec4 color;
        flat in vec2 sides;
        flat in vec3 kind;
        flat in vec4 radii;
        uniform sampler2D sheet;
        out vec4 result;
        void main() {
            float r = local.x < 0.0 ? (local.y < 0.0 ? radii.x : radii.w) : (local.y < 0.0 ? radii.y : radii.z);
            vec2 q = abs(local) - sides + r;
            float d = min(max(q.x, q.y), 0.0) + length(max(q, 0.0)) - r;
            float cover = clamp(0.5 - d, 0.0, 1.0) - clamp(0.5 - d - kind.x, 0.0, 1.0);
            if (kind.z > 0.0) cover = 1.0 - smoothstep(-kind.z, kind.z, d);
            result = mix(vec4(1.0), texture(sheet, uv), kind.y) * color * cover;
        }
        """;

    readonly GL gl;
    readonly StreamBuffer<GuiVertex> sent;
    readonly QuadIndices quads;
    readonly uint program, vao, atlas;
    readonly int pixelPlace, texelPlace;
    /// <summary>
    /// Blend is part of the key because it changes the converted texels: one picture drawn both
    /// ways has two entries. The frame is that of the last draw.
    /// </summary>
    readonly Dictionary<(Texture texture, bool blend), (uint id, int frame)> textures = [];
    readonly List<(Texture, bool)> unused = [];
    /// <summary>
    /// The atlas width last uploaded; 0 at first, which makes the first draw send the whole atlas.
    /// </summary>
    int atlasWidth, frame;

    public GuiRenderer(GL gl, PictureRing pictures)
    {
        this.gl = gl;
        program = Linker.LinkBuiltIn(gl, VERTEX, PIXEL);
        pixelPlace = gl.GetUniformLocation(program, "pixel");
        texelPlace = gl.GetUniformLocation(program, "texelSize");

        vao = gl.GenVertexArray();
        sent = new(gl, pictures);
        quads = new(gl);
        gl.BindVertexArray(vao);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, sent.Id);
        uint offset = 0;
        // Each call starts where the one before ended, so the order must follow the fields of
        // GuiVertex. The offsets run 0, 8, 16, 24, 32, 40, then 44 for both of the last two, as
        // place 6 advances by 0.
        void Attribute(uint place, int size, VertexAttribPointerType type, bool normalized, uint bytes)
        {
            gl.EnableVertexAttribArray(place);
            gl.VertexAttribPointer(place, size, type, normalized, (uint)sizeof(GuiVertex), (void*)offset);
            offset += bytes;
        }
        for (uint place = 0; place < 4; place++) Attribute(place, 2, VertexAttribPointerType.Float, false, 8);
        Attribute(4, 4, VertexAttribPointerType.UnsignedShort, false, 8);
        Attribute(5, 4, VertexAttribPointerType.UnsignedByte, true, 4);
        Attribute(6, 1, VertexAttribPointerType.UnsignedShort, false, 0);   // both from the same word: some cards begin at whole ones only
        Attribute(7, 4, VertexAttribPointerType.UnsignedByte, true, 4);
        gl.BindVertexArray(0);

        atlas = NewTexture(mipmaps: false, repeat: false);
    }

    /// <summary>Draws over whatever the window shows.</summary>
    public void Draw(int width, int height)
    {
        // Counted even when there is nothing to draw, so cached pictures go on ageing through
        // empty frames.
        frame++;
        var batches = Gui.Batches;
        if (batches.Length == 0) return;
        gl.Viewport(0, 0, (uint)width, (uint)height);
        DrawState.Interface.Set(gl);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.ScissorTest);
        gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        // Source colours already carry their alpha, hence One: white at half alpha arrives as 0.5
        // and over black gives 0.5. SrcAlpha would darken it to 0.25.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.UseProgram(program);
        // Vertices are in Screen units while the viewport has the size passed in, so the interface
        // stretches to fill it if the two differ.
        gl.Uniform2(pixelPlace, 2f / Screen.Width, 2f / Screen.Height);
        gl.ActiveTexture(TextureUnit.Texture0);
        // A bound sampler object would override the filter and wrap settings stored in the
        // textures.
        gl.BindSampler(0, 0);
        UploadAtlas();

        gl.BindVertexArray(vao);
        int first = sent.Send(Gui.Vertices);
        quads.Bind(Gui.QuadCount);

        // Scissor boxes are in target pixels, not Screen units: a width of 2000 for a Screen.Width
        // of 1000 doubles them.
        float perUnitX = width / (float)Screen.Width, perUnitY = height / (float)Screen.Height;
        foreach (ref readonly var batch in batches)
        {
            if (batch.Texture is { } own)
            {
                gl.BindTexture(TextureTarget.Texture2D, Upload(own, batch.Blend));
                // Texture coordinates count in texels of the full picture, so this stays right
                // even if the uploaded copy is smaller.
                gl.Uniform2(texelPlace, 1f / own.Width, 1f / own.Height);
            }
            else
            {
                gl.BindTexture(TextureTarget.Texture2D, atlas);
                gl.Uniform2(texelPlace, 1f / atlasWidth, 1f / Atlas.HEIGHT);
            }
            // A clip of zero width means no clipping.
            if (batch.Clip.Width > 0f)
            {
                gl.Enable(EnableCap.ScissorTest);
                Rect clip = batch.Clip;
                // Scissor counts from the bottom: with height 600 and scale 1, a clip ending at
                // 200 from the top starts at 400.
                int left = (int)(clip.X * perUnitX), bottom = height - (int)(clip.Bottom * perUnitY);
                gl.Scissor(left, bottom, (uint)(clip.Width * perUnitX), (uint)(clip.Height * perUnitY));
            }
            else gl.Disable(EnableCap.ScissorTest);
            quads.Draw(batch.First, batch.Count, first);
        }
        gl.Disable(EnableCap.ScissorTest);
        gl.BindVertexArray(0);
        DropUnused();
    }

    void UploadAtlas()
    {
        gl.BindTexture(TextureTarget.Texture2D, atlas);
        // A new width moves the rows in memory, so everything is sent again; otherwise just the
        // changed rectangles. Either way the list is then settled and cleared.
        if (atlasWidth != Atlas.Width)
        {
            atlasWidth = Atlas.Width;
            BoundTexture.Upload<uint>(gl, atlasWidth, Atlas.HEIGHT, Atlas.Texels, mipmaps: false);
        }
        else if (Atlas.Changes.Count > 0) UploadChanges();
        Atlas.Changes.Clear();
    }

    void UploadChanges()
    {
        // Makes the card step a full atlas row between the lines of a small rectangle. It must
        // return to 0 afterwards, or later uploads with tightly packed rows would be read wrongly.
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, atlasWidth);
        for (int i = 0; i < Atlas.Changes.Count; i++)
        {
            var c = Atlas.Changes[i];
            fixed (uint* first = &Atlas.Texels[c.Y * atlasWidth + c.X])
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, c.X, c.Y, (uint)c.Width, (uint)c.Height, PixelFormat.Rgba, PixelType.UnsignedByte, first);
        }
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
    }

    /// <summary>
    /// Leaves the new texture bound; Upload counts on that when it sends the texels.
    /// </summary>
    uint NewTexture(bool mipmaps, bool repeat)
    {
        uint id = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, id);
        BoundTexture.SetReading(gl, smooth: true, repeat, mipmaps ? TextureMinFilter.LinearMipmapLinear : null);
        return id;
    }

    /// <summary>A picture too large for the atlas. Its colours are multiplied by alpha on the way.</summary>
    uint Upload(Texture texture, bool blend)
    {
        if (textures.TryGetValue((texture, blend), out var known))
        {
            // Renews the stamp, which keeps a picture in use from being dropped.
            textures[(texture, blend)] = (known.id, frame);
            return known.id;
        }
        uint id = NewTexture(mipmaps: true, texture.Repeat);
        // Runs just when the key is not cached, so later changes to the picture's texels do not
        // show while its entry lives. The swap below works in place; with an odd height the middle
        // row stays.
        var texels = Pictures.Shrink(texture, 0, blend, out int w, out int h);
        // Shrink gives the top row first; the card wants the bottom one.
        for (int y = 0; y < h / 2; y++)
            for (int x = 0; x < w; x++) (texels[y * w + x], texels[(h - 1 - y) * w + x]) = (texels[(h - 1 - y) * w + x], texels[y * w + x]);
        BoundTexture.Upload<uint>(gl, w, h, texels, mipmaps: true);
        textures[(texture, blend)] = (id, frame);
        return id;
    }

    /// <summary>Frees large pictures that have not been shown for some time, such as a title picture.</summary>
    void DropUnused()
    {
        // A picture last shown in frame 100 survives the check at 1280 (1180 frames idle) and goes
        // at 1536 (1436 idle). Destroyed ones go at the next check.
        const int EVERY = 256, PATIENCE = 1200;
        if (frame % EVERY != 0) return;
        foreach (var (key, entry) in textures)
            if (key.texture.Destroyed || frame - entry.frame > PATIENCE) unused.Add(key);
        foreach (var key in unused)
        {
            gl.DeleteTexture(textures[key].id);
            textures.Remove(key);
        }
        unused.Clear();
    }

    public void Dispose()
    {
        foreach (var (_, entry) in textures) gl.DeleteTexture(entry.id);
        textures.Clear();
        gl.DeleteTexture(atlas);
        sent.Dispose();
        quads.Dispose();
        gl.DeleteVertexArray(vao);
        gl.DeleteProgram(program);
    }
}

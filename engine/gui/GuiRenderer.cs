using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>Puts the shapes of the last repaint onto the window. One program and one buffer serve everything.</summary>
sealed unsafe class GuiRenderer : IDisposable
{
    const string VERTEX = """
        #version 330 core
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 fromMiddle;
        layout(location = 2) in vec2 texel;
        layout(location = 3) in vec2 halfSides;
        layout(location = 4) in vec4 cornerRadii;
        layout(location = 5) in vec4 display;
        layout(location = 6) in float borderWidth;
        layout(location = 7) in vec2 look;    // textured, softness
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
            kind = vec3(borderWidth / 16.0, look.x, look.y * 127.5);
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
    readonly uint program, vao, indexBuffer, atlas;
    readonly int pixelPlace, texelPlace;
    readonly Dictionary<(Texture texture, bool blend), (uint id, int frame)> textures = [];
    readonly List<(Texture, bool)> unused = [];
    int indexedQuads, atlasWidth, atlasHeight, frame;

    public GuiRenderer(GL gl, PictureRing pictures)
    {
        this.gl = gl;
        program = Link(VERTEX, PIXEL);
        pixelPlace = gl.GetUniformLocation(program, "pixel");
        texelPlace = gl.GetUniformLocation(program, "texelSize");

        vao = gl.GenVertexArray();
        sent = new(gl, pictures);
        indexBuffer = gl.GenBuffer();
        gl.BindVertexArray(vao);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, sent.Id);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        uint offset = 0;
        void Attribute(uint place, int size, VertexAttribPointerType type, bool normalized, uint bytes)
        {
            gl.EnableVertexAttribArray(place);
            gl.VertexAttribPointer(place, size, type, normalized, (uint)sizeof(GuiVertex), (void*)offset);
            offset += bytes;
        }
        for (uint place = 0; place < 4; place++) Attribute(place, 2, VertexAttribPointerType.Float, false, 8);
        Attribute(4, 4, VertexAttribPointerType.UnsignedShort, false, 8);
        Attribute(5, 4, VertexAttribPointerType.UnsignedByte, true, 4);
        Attribute(6, 1, VertexAttribPointerType.UnsignedShort, false, 2);
        Attribute(7, 2, VertexAttribPointerType.UnsignedByte, true, 2);
        gl.BindVertexArray(0);

        atlas = NewTexture(false, false);
    }

    /// <summary>Draws over whatever the window shows. Sets all the state it needs and leaves blending off.</summary>
    public void Draw(int width, int height)
    {
        frame++;
        var batches = Gui.Batches;
        if (batches.Length == 0) return;
        gl.Viewport(0, 0, (uint)width, (uint)height);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.ScissorTest);
        gl.DepthMask(false);
        gl.ColorMask(true, true, true, true);
        gl.Enable(EnableCap.Blend);
        gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.UseProgram(program);
        gl.Uniform2(pixelPlace, 2f / Screen.Width, 2f / Screen.Height);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindSampler(0, 0);
        UploadAtlas();

        gl.BindVertexArray(vao);
        int first = sent.Send(Gui.Vertices);
        MakeIndices(Gui.QuadCount);

        float perUnitX = width / (float)Screen.Width, perUnitY = height / (float)Screen.Height;
        foreach (ref readonly var batch in batches)
        {
            if (batch.Texture is { } own)
            {
                gl.BindTexture(TextureTarget.Texture2D, Upload(own, batch.Blend));
                gl.Uniform2(texelPlace, 1f / own.Width, 1f / own.Height);
            }
            else
            {
                gl.BindTexture(TextureTarget.Texture2D, atlas);
                gl.Uniform2(texelPlace, 1f / atlasWidth, 1f / atlasHeight);
            }
            if (batch.Clip.Width > 0f)
            {
                gl.Enable(EnableCap.ScissorTest);
                gl.Scissor((int)(batch.Clip.X * perUnitX), height - (int)(batch.Clip.Bottom * perUnitY), (uint)(batch.Clip.Width * perUnitX), (uint)(batch.Clip.Height * perUnitY));
            }
            else gl.Disable(EnableCap.ScissorTest);
            gl.DrawElementsBaseVertex(PrimitiveType.Triangles, (uint)batch.Count * 6, DrawElementsType.UnsignedInt, (void*)(batch.First * 6 * sizeof(uint)), first);
        }
        gl.Disable(EnableCap.ScissorTest);
        gl.Disable(EnableCap.Blend);
        gl.DepthMask(true);
        gl.BindVertexArray(0);
        DropUnused();
    }

    void MakeIndices(int quads)
    {
        if (quads <= indexedQuads) return;
        indexedQuads = Math.Max(1024, (int)BitOperations.RoundUpToPowerOf2((uint)quads));
        var indices = new uint[indexedQuads * 6];
        for (int q = 0; q < indexedQuads; q++)
        {
            uint v = (uint)q * 4;
            indices[q * 6] = v; indices[q * 6 + 1] = v + 1; indices[q * 6 + 2] = v + 2;
            indices[q * 6 + 3] = v; indices[q * 6 + 4] = v + 2; indices[q * 6 + 5] = v + 3;
        }
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
    }

    void UploadAtlas()
    {
        gl.BindTexture(TextureTarget.Texture2D, atlas);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 4);
        fixed (uint* texels = Atlas.Texels)
        {
            if (atlasWidth != Atlas.Width || atlasHeight != Atlas.Height)
            {
                (atlasWidth, atlasHeight) = (Atlas.Width, Atlas.Height);
                gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)atlasWidth, (uint)atlasHeight, 0, PixelFormat.Rgba, PixelType.UnsignedByte, texels);
            }
            else if (Atlas.Changes.Count > 0)
            {
                gl.PixelStore(PixelStoreParameter.UnpackRowLength, atlasWidth);
                for (int i = 0; i < Atlas.Changes.Count; i++)
                {
                    var c = Atlas.Changes[i];
                    gl.TexSubImage2D(TextureTarget.Texture2D, 0, c.X, c.Y, (uint)c.Width, (uint)c.Height, PixelFormat.Rgba, PixelType.UnsignedByte, texels + c.Y * atlasWidth + c.X);
                }
                gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
            }
        }
        Atlas.Changes.Clear();
    }

    uint NewTexture(bool mipmaps, bool repeat)
    {
        uint id = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, id);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)(mipmaps ? TextureMinFilter.LinearMipmapLinear : TextureMinFilter.Linear));
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        int wrap = (int)(repeat ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
        return id;
    }

    /// <summary>A picture too large for the atlas. Its colours are multiplied by alpha on the way.</summary>
    uint Upload(Texture texture, bool blend)
    {
        if (textures.TryGetValue((texture, blend), out var known))
        {
            textures[(texture, blend)] = (known.id, frame);
            return known.id;
        }
        uint id = NewTexture(true, texture.Repeat);
        gl.BindTexture(TextureTarget.Texture2D, id);
        var texels = Pictures.Shrink(texture, 0, blend, out int w, out int h);
        // Shrink gives the top row first; the card wants the bottom one.
        for (int y = 0; y < h / 2; y++)
            for (int x = 0; x < w; x++) (texels[y * w + x], texels[(h - 1 - y) * w + x]) = (texels[(h - 1 - y) * w + x], texels[y * w + x]);
        fixed (uint* t = texels)
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)w, (uint)h, 0, PixelFormat.Rgba, PixelType.UnsignedByte, t);
        gl.GenerateMipmap(TextureTarget.Texture2D);
        textures[(texture, blend)] = (id, frame);
        return id;
    }

    /// <summary>Frees large pictures that have not been shown for some time, such as the cover during a match.</summary>
    void DropUnused()
    {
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

    uint Link(string vertex, string pixel)
    {
        uint linked = gl.CreateProgram();
        uint a = Compile(ShaderType.VertexShader, vertex), b = Compile(ShaderType.FragmentShader, pixel);
        gl.AttachShader(linked, a);
        gl.AttachShader(linked, b);
        gl.LinkProgram(linked);
        if (gl.GetProgram(linked, ProgramPropertyARB.LinkStatus) == 0) throw new PlatformException("The interface's shader cannot be linked: " + gl.GetProgramInfoLog(linked));
        gl.DeleteShader(a);
        gl.DeleteShader(b);
        return linked;
    }

    uint Compile(ShaderType kind, string source)
    {
        uint shader = gl.CreateShader(kind);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0) throw new PlatformException("The interface's shader cannot be compiled: " + gl.GetShaderInfoLog(shader));
        return shader;
    }

    public void Dispose()
    {
        foreach (var (_, entry) in textures) gl.DeleteTexture(entry.id);
        textures.Clear();
        gl.DeleteTexture(atlas);
        sent.Dispose();
        gl.DeleteBuffer(indexBuffer);
        gl.DeleteVertexArray(vao);
        gl.DeleteProgram(program);
    }
}

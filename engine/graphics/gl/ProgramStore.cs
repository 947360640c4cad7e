using System.Text;
using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>A linked program with the places of its inputs, looked up once.</summary>
sealed class GpuProgram(uint handle, int setPlace, uint inputs, bool stopgap)
{
    public readonly uint Handle = handle;
    public readonly int SetPlace = setPlace;

    /// <summary>What it reads of a vertex, one bit for each place.</summary>
    public readonly uint Inputs = inputs;

    /// <summary>The real program is missing or broken; this one only keeps things visible.</summary>
    public readonly bool Stopgap = stopgap;
}

/// <summary>
/// Compiles programs from assets/shaders. A file serves several programs that differ by definitions. When one is missing
/// or broken, the log says where, and a plain program takes its place.
/// </summary>
sealed class ProgramStore(GL gl) : IDisposable
{
    readonly Dictionary<(string file, string definitions, Shader? shader), GpuProgram> made = [];
    readonly Dictionary<string, string?> texts = [];
    readonly HashSet<string> told = [];   // files and faults: one fault breaks many programs, and in common.glsl all files

    static readonly (string name, int unit)[] TEXTURE_UNITS = [("baseMap", 0), ("otherMap", 1), ("glowMap", 2), ("grassMap", 1), ("earthMap", 2), ("shadowMap", 3), ("mirrorMap", 4)];

    static ProgramStore() => Assets.RegisterReader<string>(".glsl", (_, bytes) => Encoding.UTF8.GetString(bytes));

    /// <summary>Definitions are words with blanks between them. A shader brings the names of its inputs.</summary>
    public GpuProgram Get(string file, string definitions = "", Shader? shader = null)
    {
        var key = (file, definitions, shader);
        if (made.TryGetValue(key, out GpuProgram? known)) return known;
        GpuProgram? program = Text("common") is { } common && Text(file) is { } own ? Link(file, definitions, shader?.Definitions() ?? "", common, own) : null;
        return made[key] = program ?? Stopgap(file, definitions);
    }

    string? Text(string file)
    {
        if (texts.TryGetValue(file, out string? known)) return known;
        string? text = Assets.Load<string>("shaders/" + file);
        if (text == null) Log.Error($"{Path.Combine(Assets.Folder, "shaders", file + ".glsl")} is missing. What it draws stays plain.");
        return texts[file] = text;
    }

    GpuProgram? Link(string file, string definitions, string inputs, string common, string own)
    {
        var head = new StringBuilder("#version 330 core\n");
        foreach (string word in definitions.Split(' ', StringSplitOptions.RemoveEmptyEntries)) head.Append("#define ").Append(word).Append('\n');
        head.Append(inputs);
        // Line numbers in messages: "0:12" is common.glsl, "1:12" the file itself.
        string Source(string stage) => $"{head}#define {stage}\n#line 1 0\n{common}\n#line 1 1\n{own}";

        uint program = gl.CreateProgram();
        bool ok = Attach(program, ShaderType.VertexShader, Source("VERTEX"), file, definitions) & Attach(program, ShaderType.FragmentShader, Source("PIXEL"), file, definitions);
        if (ok)
        {
            gl.LinkProgram(program);
            ok = gl.GetProgram(program, ProgramPropertyARB.LinkStatus) != 0;
            if (!ok && told.Add(file)) Log.Error($"shaders/{file}.glsl [{definitions}] does not link: {FirstError(gl.GetProgramInfoLog(program))}");
        }
        if (!ok)
        {
            gl.DeleteProgram(program);
            return null;
        }
        return Prepare(program, stopgap: false);
    }

    bool Attach(uint program, ShaderType stage, string source, string file, string definitions)
    {
        uint shader = gl.CreateShader(stage);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        bool ok = gl.GetShader(shader, ShaderParameterName.CompileStatus) != 0;
        if (!ok && FirstError(gl.GetShaderInfoLog(shader)) is var why && told.Add(file) && told.Add(why))
            Log.Error($"shaders/{file}.glsl [{definitions}] is broken (0: = common.glsl): {why}");
        gl.AttachShader(program, shader);
        gl.DeleteShader(shader);   // lives on with the program
        return ok;
    }

    /// <summary>The rest of what the driver says mostly follows from it.</summary>
    static string FirstError(string said)
    {
        string[] lines = said.Split('\n', StringSplitOptions.TrimEntries);
        return Array.Find(lines, line => line.Contains("error", StringComparison.OrdinalIgnoreCase)) ?? lines[0];
    }

    GpuProgram Prepare(uint program, bool stopgap)
    {
        uint block = gl.GetUniformBlockIndex(program, "Frame");
        if (block != uint.MaxValue) gl.UniformBlockBinding(program, block, 0);
        gl.UseProgram(program);
        foreach (var (name, unit) in TEXTURE_UNITS)
        {
            int place = gl.GetUniformLocation(program, name);
            if (place >= 0) gl.Uniform1(place, unit);
        }
        return new GpuProgram(program, gl.GetUniformLocation(program, "set"), InputsOf(program), stopgap);
    }

    uint InputsOf(uint program)
    {
        uint inputs = 0;
        for (int i = gl.GetProgram(program, ProgramPropertyARB.ActiveAttributes) - 1; i >= 0; i--)
        {
            int place = gl.GetAttribLocation(program, gl.GetActiveAttrib(program, (uint)i, out _, out _));
            if (place >= 0) inputs |= 1u << place;   // those that the driver supplies have none
        }
        return inputs;
    }

    // ── the plain program ───────────────────────────────────────────────────
    // It reads the first members of the frame's values only, so it works whatever has become of the files.
    // Colours are flat: in packed meshes only the last corner of a triangle has one.
    const string PLAIN_HEAD = "#version 330 core\nlayout(std140) uniform Frame { mat4 eye; vec4 eyePlace, eyeAhead, bend; };\n";

    const string PLAIN_PIECE = PLAIN_HEAD + """
        layout(location = 0) in vec3 position; layout(location = 1) in vec4 facing; layout(location = 2) in vec4 paint;
        layout(location = 4) in vec4 x; layout(location = 5) in vec4 y; layout(location = 6) in vec4 z;
        layout(location = 7) in vec4 tint; layout(location = 8) in vec4 shine;
        flat out vec4 color;
        void main() {
            vec4 p = vec4(position, 1); vec3 w = vec3(dot(x, p), dot(y, p), dot(z, p)); vec2 d = w.xz - bend.xy;
            w.y -= shine.w * bend.w * (1.0 - exp(-bend.z * dot(d, d) / max(bend.w, 0.001)));
            gl_Position = eye * vec4(w, 1);
            color = vec4(paint.rgb * tint.rgb * (0.65 + 0.35 * facing.y), tint.a);
        }
        """;

    const string PLAIN_SOFT = PLAIN_HEAD + """
        layout(location = 0) in vec3 position; layout(location = 1) in vec4 paint;
        flat out vec4 color;
        void main() { gl_Position = eye * vec4(position, 1); color = vec4(paint.rgb, paint.a * 0.5); }
        """;

    const string PLAIN_SCREEN = """
        #version 330 core
        out vec4 color;
        void main() { vec2 c = vec2(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0); gl_Position = vec4(c, 1, 1); color = vec4(c * 0.5 + 0.5, 0, 1); }
        """;

    const string PLAIN_COLOR = "#version 330 core\nflat in vec4 color; out vec4 result; void main() { result = color; }";
    const string PLAIN_COPY = "#version 330 core\nin vec4 color; out vec4 result; uniform sampler2D baseMap; void main() { result = vec4(pow(max(texture(baseMap, color.xy).rgb, 0.0), vec3(1.0 / 2.2)), 1); }";
    const string PLAIN_SKY = "#version 330 core\nin vec4 color; out vec4 result; void main() { result = vec4(mix(vec3(1.0, 0.62, 0.25), vec3(0.9, 0.3, 0.32), color.y), 1); }";

    GpuProgram Stopgap(string file, string definitions)
    {
        bool soft = definitions.Contains("SOFT") && !definitions.Contains("SOFT_");
        var (vertex, pixel) = file switch
        {
            "screen" => (PLAIN_SCREEN, PLAIN_COPY),
            "sky" => (PLAIN_SCREEN, PLAIN_SKY),
            _ => (soft ? PLAIN_SOFT : PLAIN_PIECE, PLAIN_COLOR),
        };
        uint program = gl.CreateProgram();
        Attach(program, ShaderType.VertexShader, vertex, "plain", file);
        Attach(program, ShaderType.FragmentShader, pixel, "plain", file);
        gl.LinkProgram(program);
        return Prepare(program, stopgap: true);
    }

    public void Dispose()
    {
        foreach (GpuProgram program in made.Values) gl.DeleteProgram(program.Handle);
        made.Clear();
    }
}

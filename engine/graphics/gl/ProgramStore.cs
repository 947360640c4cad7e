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
sealed partial class ProgramStore(GL gl) : IDisposable
{
    readonly Dictionary<(string file, string definitions, string inputs), GpuProgram> made = [];
    readonly Dictionary<string, string?> texts = [];
    readonly HashSet<string> told = [];   // files and faults: one fault breaks many programs, and in common.glsl all files

    static ProgramStore() => Assets.RegisterReader<string>(".glsl", (_, bytes) => Encoding.UTF8.GetString(bytes));

    /// <summary>Definitions are words with blanks between them. A shader brings the names of its inputs.</summary>
    public GpuProgram Get(Shader shader, string definitions) => Get(shader.Program, definitions, shader.Definitions);

    /// <summary>The program of a pass, which sees the fields of <typeparamref name="T"/> under their names.</summary>
    public GpuProgram Get<T>(string file, string definitions) where T : unmanaged => Get(file, definitions, PassInputs<T>.DEFINITIONS);

    GpuProgram Get(string file, string definitions, string inputs)
    {
        var key = (file, definitions, inputs);
        if (made.TryGetValue(key, out GpuProgram? known)) return known;
        GpuProgram? program = Text("common") is { } common && Text(file) is { } own ? Link(file, definitions, inputs, common, own) : null;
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

        uint program = Linker.Link(gl, Source("VERTEX"), Source("PIXEL"), out string? fault);
        if (fault == null) return Prepare(program, stopgap: false);
        if (told.Add(file) && told.Add(fault)) Log.Error($"shaders/{file}.glsl [{definitions}] is broken (0: = common.glsl): {fault}");
        return null;
    }

    GpuProgram Prepare(uint program, bool stopgap)
    {
        uint block = gl.GetUniformBlockIndex(program, "Frame");
        if (block != uint.MaxValue) gl.UniformBlockBinding(program, block, 0);
        gl.UseProgram(program);
        foreach (var (name, unit) in MapUnit.NAMED)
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

    public void Dispose()
    {
        foreach (GpuProgram program in made.Values) gl.DeleteProgram(program.Handle);
        made.Clear();
    }
}
